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
    mapRequest_[tag] = {.frame = frame, .wait = std::move(wait)};
    engine::HttpClient::instance().send(
        {.url = url, .body = {frame.contents(), frame.size()}, .tag = tag},
        [this, session = session_.weak_from_this()](const auto& request, const auto& response) {
            if (const auto alive = session.lock()) onHttpRequestCompleted(request, response);
        });
    engine::log("RequsetTag:%s", tag.c_str());
}

std::optional<CByteBuffer> CHttpClient::takeRequest(const std::string& tag) {
    if (const auto request = mapRequest_.extract(tag)) return std::move(request.mapped().frame);
    return {};
}

std::optional<CByteBuffer> CHttpClient::takeFailedRequest() {
    const auto failed =
        std::ranges::find_if(mapRequest_, [](const auto& entry) { return entry.second.failed; });
    return failed == mapRequest_.end() ? std::nullopt : takeRequest(std::string(failed->first));
}

void CHttpClient::onHttpRequestCompleted(const engine::HttpRequest& request,
                                         const engine::HttpResponse& response) {
    engine::log("some message call back...");
    engine::log("Response RequestTag:%s", request.tag.c_str());
    // A network's login page comes as a success, too.
    if (response.succeeded && (received_.size() > 0 || MessageHandler::isAnswer(response.body))) {
        const auto answered = mapRequest_.extract(request.tag);
        MessageHandler::receive(received_, response.body.data(),
                                static_cast<unsigned int>(response.body.size()));
        MessageHandler::parseBuffer(received_, session_);
        if (answered) session_.waitForReplies(std::move(answered.mapped().wait));
        return;
    }
    engine::log("response failed, code=%d RequestTag:%s", response.status, request.tag.c_str());
    engine::log("error buffer: %s", response.error.c_str());
    reportFailure(request.tag);
}

void CHttpClient::reportFailure(const std::string& tag) {
    auto& center = engine::NotificationCenter::instance();
    const auto request = mapRequest_.find(tag);
    if (request == mapRequest_.end()) return;
    if (!request->second.wait || !center.hasObserver(NetCode::G_NET_ERROR)) {
        mapRequest_.erase(request);
        return;
    }
    request->second.failed = true;
    center.post(NetCode::G_NET_ERROR, &tag);
}
