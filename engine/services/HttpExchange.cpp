#include "engine/services/HttpExchange.h"

#include <curl/curl.h>

#include <string_view>

namespace engine {
namespace {

constexpr long StalledSeconds = 30;
constexpr int WaitMilliseconds = 1000;
constexpr const char* AnyProtocol = "http,https";

void* makeMulti() {
    static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
    return started == CURLE_OK ? curl_multi_init() : nullptr;
}

std::size_t onBody(char* bytes, std::size_t, std::size_t size, void* options) {
    const auto& receive = static_cast<const HttpExchange::Options*>(options)->receive;
    return receive(bytes, size) ? size : CURL_WRITEFUNC_ERROR;
}

std::size_t onHeader(char* bytes, std::size_t, std::size_t size, void* headers) {
    const std::string_view line(bytes, size);
    auto& text = *static_cast<std::string*>(headers);
    // A redirection's headers are followed by those of the next answer.
    if (line.starts_with("HTTP/")) text.clear();
    text += line;
    return size;
}

int onProgress(void* options, curl_off_t total, curl_off_t done, curl_off_t, curl_off_t) {
    static_cast<const HttpExchange::Options*>(options)->progress(done, total);
    return 0;
}

// The body of a POST. When a connection that served before breaks, curl would send the request again by
// itself, and the server might do twice what the player asked for once. So it may go back only after an
// answer: to follow a redirection.
struct Upload {
    const std::string* body;
    std::string& answer;  // its headers
    std::size_t sent = 0;

    static std::size_t read(char* to, std::size_t, std::size_t room, void* self) {
        auto& upload = *static_cast<Upload*>(self);
        const std::size_t size = upload.body->copy(to, room, upload.sent);
        upload.sent += size;
        return size;
    }
    static int rewind(void* self, curl_off_t, int) {
        auto& upload = *static_cast<Upload*>(self);
        if (upload.answer.empty()) return CURL_SEEKFUNC_FAIL;
        upload.answer.clear();
        upload.sent = 0;
        return CURL_SEEKFUNC_OK;
    }
};

void configure(CURL* easy, const std::string& url, const HttpExchange::Options& options,
               HttpResponse& response, Upload& upload) {
    curl_easy_setopt(easy, CURLOPT_URL, url.c_str());
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, AnyProtocol);
    // What was meant to be encrypted stays so.
    curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, url.starts_with("http:") ? AnyProtocol : "https");
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(easy, CURLOPT_MAXREDIRS, 5L);
    curl_easy_setopt(easy, CURLOPT_PROXY, "");
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    // A cancelled exchange doesn't wait for the name server.
    curl_easy_setopt(easy, CURLOPT_QUICK_EXIT, 1L);
    curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT, static_cast<long>(options.connectSeconds));
    curl_easy_setopt(easy, CURLOPT_TIMEOUT, static_cast<long>(options.totalSeconds));
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_TIME, StalledSeconds);
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, onBody);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, &options);
    curl_easy_setopt(easy, CURLOPT_HEADERFUNCTION, onHeader);
    curl_easy_setopt(easy, CURLOPT_HEADERDATA, &response.headers);
    if (options.post) {
        curl_easy_setopt(easy, CURLOPT_POST, 1L);
        // Not CURLOPT_POSTFIELDS: see Upload.
        curl_easy_setopt(easy, CURLOPT_READFUNCTION, Upload::read);
        curl_easy_setopt(easy, CURLOPT_READDATA, &upload);
        curl_easy_setopt(easy, CURLOPT_SEEKFUNCTION, Upload::rewind);
        curl_easy_setopt(easy, CURLOPT_SEEKDATA, &upload);
        // Servers close idle connections, mostly after 5 seconds or more.
        curl_easy_setopt(easy, CURLOPT_MAXAGE_CONN, 4L);
        curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(options.post->size()));
    }
    if (options.progress) {
        curl_easy_setopt(easy, CURLOPT_NOPROGRESS, 0L);
        curl_easy_setopt(easy, CURLOPT_XFERINFOFUNCTION, onProgress);
        curl_easy_setopt(easy, CURLOPT_XFERINFODATA, &options);
    }
}

CURLcode perform(CURLM* multi, CURL* easy, const std::atomic<bool>& cancelled) {
    CURLcode result = CURLE_ABORTED_BY_CALLBACK;
    curl_multi_add_handle(multi, easy);
    for (int running = 1; running > 0 && !cancelled;) {
        if (curl_multi_perform(multi, &running) != CURLM_OK) break;
        if (running > 0) curl_multi_poll(multi, nullptr, 0, WaitMilliseconds, nullptr);
    }
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
        if (message->msg == CURLMSG_DONE) result = message->data.result;
    }
    curl_multi_remove_handle(multi, easy);
    return result;
}

}  // namespace

HttpExchange::HttpExchange() : multi_(makeMulti(), [](void* multi) { curl_multi_cleanup(multi); }) {}
HttpExchange::~HttpExchange() = default;

HttpResponse HttpExchange::run(const std::string& url, const Options& options) {
    HttpResponse response;
    const std::unique_ptr<CURL, void (*)(CURL*)> easy(curl_easy_init(), curl_easy_cleanup);
    if (!multi_ || !easy) {
        response.error = "HTTP is not available";
        return response;
    }
    Upload upload{options.post, response.headers};
    configure(easy.get(), url, options, response, upload);
    const CURLcode result = perform(multi_.get(), easy.get(), cancelled_);
    long status = 0;
    curl_easy_getinfo(easy.get(), CURLINFO_RESPONSE_CODE, &status);
    response.status = static_cast<int>(status);
    response.succeeded = result == CURLE_OK && status >= 200 && status < 300;
    if (result != CURLE_OK) {
        response.error = curl_easy_strerror(result);
    } else if (!response.succeeded) {
        response.error = "the server answered with status " + std::to_string(status);
    }
    return response;
}

HttpResponse HttpExchange::fetch(const std::string& url, Options options, std::size_t limit) {
    std::string body;
    options.receive = [&](const char* bytes, std::size_t size) {
        if (size > limit - body.size()) return false;
        body.append(bytes, size);
        return true;
    };
    HttpResponse response = run(url, options);
    response.body = std::move(body);
    return response;
}

void HttpExchange::cancel() {
    cancelled_ = true;
    if (multi_) curl_multi_wakeup(multi_.get());
}

}  // namespace engine
