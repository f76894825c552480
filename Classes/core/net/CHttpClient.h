#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/net/CByteBuffer.h"

namespace engine {
struct HttpRequest;
struct HttpResponse;
}  // namespace engine

class CNetManager;

// Requests to the game server and their replies. A copy of each request frame is kept under the request's
// tag for as long as it may have to be sent again.
class CHttpClient {
  public:
    explicit CHttpClient(CNetManager& session) : session_(session) {}

    // The wait, if any, is held until the answer was handed to its observers. Only who waits is told of a
    // failure; the wait then lasts until the request is sent again or given up.
    void send(const std::string& url, const CByteBuffer& frame, std::shared_ptr<void> wait);
    // Hands out the frames of all requests that have failed, in the order they were sent, to be sent again.
    std::vector<CByteBuffer> takeFailedRequests();

  private:
    struct Request {
        std::string tag;
        CByteBuffer frame;
        std::shared_ptr<void> wait;
        bool failed = false;
    };

    void onHttpRequestCompleted(const engine::HttpRequest& request, const engine::HttpResponse& response);
    std::vector<Request>::iterator find(const std::string& tag);
    void reportFailure(const std::string& tag);

    CNetManager& session_;
    CByteBuffer received_;
    std::vector<Request> requests_;
    unsigned int sent_ = 0;
};
