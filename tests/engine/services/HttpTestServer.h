#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// A web server on the loopback for one test. It serves one connection after the other.
class HttpTestServer {
  public:
    struct Request {
        std::string method, path, body;
    };

    HttpTestServer();
    ~HttpTestServer();

    std::string url(const std::string& path) const;
    // The whole answer for a path; an empty one leaves the client waiting. Other paths answer 404. Behind a
    // "keep-alive" the next request is heard on the same connection, and its answer gets lost.
    void answerRaw(const std::string& path, std::string answer);
    void answer(const std::string& path, const std::string& body, const std::string& status = "200 OK");
    std::vector<Request> requests() const;

  private:
    void serve();
    void handle(int connection);

    int listener_ = -1, port_ = 0;
    mutable std::mutex mutex_;
    std::map<std::string, std::string> answers_;
    std::vector<Request> requests_;
    std::vector<int> waiting_;
    std::thread thread_;
};

// Calls `deliver` until `pending` says 0; false when that takes absurdly long.
bool deliverAll(const std::function<void()>& deliver, const std::function<int()>& pending);
