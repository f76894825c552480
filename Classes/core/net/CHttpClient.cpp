#include "core/net/CHttpClient.h"

#include <algorithm>
#include <ctime>
#include <utility>

#include "core/constants/NetCode.h"
#include "core/net/CNetManager.h"
#include "core/net/MessageHandler.h"
#include "engine/base/Log.h"
#include "engine/services/HttpClient.h"
#include "engine/services/NotificationCenter.h"

void CHttpClient::send(const std::string& url, const CByteBuffer& frame, std::shared_ptr<void> wait) {
    // The number keeps the requests of one second apart.
    const std::string tag = std::to_string(std::time(nullptr)) + "-" + std::to_string(++sent_);
    requests_.push_back({.tag = tag, .frame = frame, .wait = std::move(wait)});
    engine::HttpClient::instance().send(
        {.url = url, .body = {frame.contents(), frame.size()}, .tag = tag},
        [this, session = session_.weak_from_this()](const auto& request, const auto& response) {
            if (const auto alive = session.lock()) onHttpRequestCompleted(request, response);
        });
    engine::log("RequsetTag:%s", tag.c_str());
}

std::vector<CByteBuffer> CHttpClient::takeFailedRequests() {
    std::vector<CByteBuffer> frames;
    for (const Request& request : requests_)
        if (request.failed) frames.push_back(request.frame);
    std::erase_if(requests_, [](const Request& request) { return request.failed; });
    return frames;
}

std::vector<CHttpClient::Request>::iterator CHttpClient::find(const std::string& tag) {
    return std::ranges::find(requests_, tag, &Request::tag);
}

void CHttpClient::onHttpRequestCompleted(const engine::HttpRequest& request,
                                         const engine::HttpResponse& response) {
    engine::log("some message call back...");
    engine::log("Response RequestTag:%s", request.tag.c_str());
    // A network's login page comes as a success, too.
    if (response.succeeded && (received_.size() > 0 || MessageHandler::isAnswer(response.body))) {
        std::shared_ptr<void> wait;
        if (const auto answered = find(request.tag); answered != requests_.end()) {
            wait = std::move(answered->wait);
            requests_.erase(answered);
        }
        MessageHandler::receive(received_, response.body.data(),
                                static_cast<unsigned int>(response.body.size()));
        MessageHandler::parseBuffer(received_, session_, wait);
        return;
    }
    engine::log("response failed, code=%d RequestTag:%s", response.status, request.tag.c_str());
    engine::log("error buffer: %s", response.error.c_str());
    reportFailure(request.tag);
}

void CHttpClient::reportFailure(const std::string& tag) {
    auto& center = engine::NotificationCenter::instance();
    const auto request = find(tag);
    if (request == requests_.end()) return;
    if (!request->wait || !center.hasObserver(NetCode::G_NET_ERROR)) {
        requests_.erase(request);
        return;
    }
    request->failed = true;
    center.post(NetCode::G_NET_ERROR, &tag);
}
