#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <string>

#include "engine/services/HttpClient.h"

namespace engine {

// Performs HTTP exchanges on the calling thread, until another thread cancels it for good.
class HttpExchange {
  public:
    struct Options {
        const std::string* post = nullptr;  // a body to POST; without one it is a GET
        int connectSeconds = 10;
        int totalSeconds = 60;  // 0: as long as bytes keep coming
        std::function<bool(const char* bytes, std::size_t size)> receive{};  // false gives the exchange up
        std::function<void(long long done, long long total)> progress{};     // may be left out
    };

    HttpExchange();
    ~HttpExchange();

    // The answer's body goes to `receive`, not to the response.
    HttpResponse run(const std::string& url, const Options& options);
    // Collects a body of at most `limit` bytes.
    HttpResponse fetch(const std::string& url, Options options, std::size_t limit);
    void cancel();
    bool cancelled() const { return cancelled_; }

  private:
    std::unique_ptr<void, void (*)(void*)> multi_;
    std::atomic<bool> cancelled_ = false;
};

}  // namespace engine
