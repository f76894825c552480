#pragma once

#include <functional>
#include <memory>
#include <string>

namespace engine {

struct HttpRequest {
    std::string url;
    std::string body;  // sent by POST
    std::string tag;
};

struct HttpResponse {
    bool succeeded = false;  // an answer with a status of 200 to 299
    int status = 0;
    std::string headers;
    std::string body;
    std::string error;
};

// Exchanges run one after the other on a worker thread; their completions run on the main thread, at the
// start of a tick.
class HttpClient {
  public:
    using Completion = std::function<void(const HttpRequest&, const HttpResponse&)>;
    static HttpClient& instance();

    void send(HttpRequest request, Completion completion);
    // Exchanges that are not yet handed over.
    int pending() const;
    // Runs the completions of what has finished; the director calls it.
    void deliver();
    // Ends the worker; exchanges under way are given up without a completion. A later send starts a new one.
    void shutdown();

  private:
    HttpClient();
    ~HttpClient();
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace engine
