#include "tests/engine/services/HttpTestServer.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <sstream>

namespace {

// Reads until the headers and the body that they announce are there.
HttpTestServer::Request receive(int connection) {
    std::string text;
    std::size_t end = std::string::npos, length = 0;
    char buffer[4096];
    while (end == std::string::npos || text.size() < end + length) {
        const ssize_t size = ::recv(connection, buffer, sizeof buffer, 0);
        if (size <= 0) break;
        text.append(buffer, static_cast<std::size_t>(size));
        if (end != std::string::npos || (end = text.find("\r\n\r\n")) == std::string::npos) continue;
        end += 4;
        const std::size_t announced = text.find("Content-Length: ");
        if (announced < end) length = std::stoul(text.substr(announced + 16));
    }
    HttpTestServer::Request request;
    std::istringstream(text) >> request.method >> request.path;
    if (end != std::string::npos) request.body = text.substr(end);
    return request;
}

}  // namespace

HttpTestServer::HttpTestServer() : listener_(::socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    ::bind(listener_, reinterpret_cast<sockaddr*>(&address), size);
    ::listen(listener_, 8);
    ::getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
    thread_ = std::thread([this] { serve(); });
}

HttpTestServer::~HttpTestServer() {
    ::shutdown(listener_, SHUT_RDWR);
    thread_.join();
    ::close(listener_);
    for (const int connection : waiting_) ::close(connection);
}

std::string HttpTestServer::url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(port_) + path;
}

void HttpTestServer::answerRaw(const std::string& path, std::string answer) {
    const std::lock_guard lock(mutex_);
    answers_[path] = std::move(answer);
}

void HttpTestServer::answer(const std::string& path, const std::string& body, const std::string& status) {
    answerRaw(path, "HTTP/1.1 " + status + "\r\nConnection: close\r\nContent-Length: " +
                        std::to_string(body.size()) + "\r\n\r\n" + body);
}

std::vector<HttpTestServer::Request> HttpTestServer::requests() const {
    const std::lock_guard lock(mutex_);
    return requests_;
}

void HttpTestServer::serve() {
    for (int connection; (connection = ::accept(listener_, nullptr, nullptr)) >= 0;) handle(connection);
}

void HttpTestServer::handle(int connection) {
    Request request = receive(connection);
    const std::lock_guard lock(mutex_);
    const auto found = answers_.find(request.path);
    const std::string answer =
        found != answers_.end() ? found->second
                                : "HTTP/1.1 404 Not Found\r\nConnection: close\r\nContent-Length: 0\r\n\r\n";
    requests_.push_back(std::move(request));
    if (answer.empty()) {
        waiting_.push_back(connection);
        return;
    }
    for (std::size_t done = 0; done < answer.size();) {
        const ssize_t step = ::send(connection, answer.data() + done, answer.size() - done, MSG_NOSIGNAL);
        if (step <= 0) break;
        done += static_cast<std::size_t>(step);
    }
    if (answer.find("keep-alive") != std::string::npos) requests_.push_back(receive(connection));
    ::close(connection);
}

bool deliverAll(const std::function<void()>& deliver, const std::function<int()>& pending) {
    const auto giveUp = std::chrono::steady_clock::now() + std::chrono::minutes(1);
    while (pending() > 0 && std::chrono::steady_clock::now() < giveUp) {
        deliver();
        std::this_thread::yield();
    }
    return pending() == 0;
}
