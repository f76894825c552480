#include "host/server/HttpConnection.h"

#include <sys/socket.h>

#include <algorithm>
#include <cerrno>
#include <charconv>

namespace host {
namespace {

constexpr std::size_t MaxHeader = 16 * 1024;
constexpr std::size_t MaxBody = 128 * 1024;  // twice the largest frame

std::string lowerCase(std::string text) {
    std::transform(text.begin(), text.end(), text.begin(), [](unsigned char c) { return std::tolower(c); });
    return text;
}

// The body's length as the header tells it; none when that is no number.
std::optional<std::size_t> bodyLength(const std::string& header) {
    const std::string key = "\r\ncontent-length:";
    const auto found = lowerCase(header).find(key);
    if (found == std::string::npos) return 0;
    const auto begin = header.find_first_not_of(' ', found + key.size());
    if (begin == std::string::npos) return {};
    std::size_t length = 0;
    const auto [end, error] = std::from_chars(header.data() + begin, header.data() + header.size(), length);
    if (error != std::errc() || (end != header.data() + header.size() && *end != '\r')) return {};
    return length;
}

}  // namespace

std::optional<HttpCall> HttpConnection::read() {
    char part[16384];
    const auto count = recv(descriptor(), part, sizeof part, 0);
    if (count < 0 && (errno == EAGAIN || errno == EINTR)) return {};
    if (count <= 0) {
        close();
        return {};
    }
    if (asked_) return {};  // whatever follows a request is ignored
    input_.append(part, count);
    return parse();
}

std::optional<HttpCall> HttpConnection::parse() {
    const auto headerEnd = input_.find("\r\n\r\n");
    if (headerEnd == std::string::npos) {
        if (input_.size() > MaxHeader) answer(431, "The header is too long\n");
        return {};
    }
    const std::string header = input_.substr(0, headerEnd);
    const auto length = bodyLength(header);
    const auto pathBegin = header.find(' ') + 1;
    const auto pathEnd = header.find(' ', pathBegin);
    if (!length || pathBegin == 0 || pathEnd == std::string::npos) {
        answer(400, "This is no HTTP request\n");
        return {};
    }
    if (*length > MaxBody) {
        answer(413, "The body is too long\n");
        return {};
    }
    const auto bodyBegin = headerEnd + 4;
    if (input_.size() < bodyBegin + *length) return {};
    asked_ = true;
    const std::string target = header.substr(pathBegin, pathEnd - pathBegin);
    return HttpCall{target.substr(0, target.find('?')), input_.substr(bodyBegin, *length)};
}

void HttpConnection::answer(int status, const std::string& body, std::size_t sent) {
    output_ = "HTTP/1.1 " + std::to_string(status) + (status == 200 ? " OK" : " Refused") +
              "\r\nContent-Length: " + std::to_string(body.size()) + "\r\nConnection: close\r\n\r\n" +
              body.substr(0, sent);
}

void HttpConnection::write() {
    const auto count = send(descriptor(), output_.data(), output_.size(), MSG_NOSIGNAL);
    if (count < 0 && (errno == EAGAIN || errno == EINTR)) return;
    if (count <= 0) return close();
    output_.erase(0, count);
    if (output_.empty()) close();
}

}  // namespace host
