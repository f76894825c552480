#pragma once

#include <functional>
#include <string>
#include <type_traits>
#include <vector>

#include "core/feature/Questions.h"
#include "core/model/DataSource.h"
#include "core/mvc/Proxy.h"
#include "core/net/MessageWrapper.h"

namespace feature {

// Takes the replies and pushes of a module. Its constructor lists the handlers; each states the message it
// takes:
//
//   CFameResponseProxy::CFameResponseProxy() : ResponseProxy(NAME) {
//       on(&CFameResponseProxy::onGetHeroRes);
//   }
//   void CFameResponseProxy::onGetHeroRes(const proto::GetHeroResponseData& reply) { ... }
//
// A reply's token becomes the session token before its handler runs.
class ResponseProxy : public CoreMVC::Proxy {
  public:
    using Proxy::Proxy;
    void onRegister() override;
    void onRemove() override;

  protected:
    // `awaited` tells whether the player waits for this very answer.
    template <class Self, class Message>
    void on(void (Self::*handler)(const Message&, bool awaited)) {
        observe(eventOf<Message>(), reader<Message>([this, handler](const Message& reply, bool awaited) {
                    (static_cast<Self*>(this)->*handler)(reply, awaited);
                }));
    }
    template <class Self, class Message>
    void on(void (Self::*handler)(const Message&)) {
        on<Message>([this, handler](const Message& reply) { (static_cast<Self*>(this)->*handler)(reply); });
    }
    template <class Message>
    void on(std::function<void(const Message&)> handler) {
        observe(eventOf<Message>(), reader<Message>(std::move(handler)));
    }
    // For a reply that several modules ask for: takes only the next one, while the player waits for it.
    template <class Self, class Message>
    void onNext(void (Self::*handler)(const Message&)) {
        takeAnswer(weak_from_this(), eventOf<Message>(),
                   reader<Message>([this, handler](const Message& reply) {
                       (static_cast<Self*>(this)->*handler)(reply);
                   }));
    }
    // For a reply that tells no more than that the request was heard.
    template <class Message>
    void expects() {
        on<Message>([](const Message&) {});
    }
    // For a reply that needs no handler of its own: hands the message on as the body of a notification.
    template <class Message>
    void relay(int notification) {
        on<Message>([this, notification](const Message& reply) { sendNotification(notification, &reply); });
    }
    // Also for the client's own events.
    void observe(std::string name, std::function<void(engine::AnyRef)> handler);

  private:
    template <class Message>
    static std::string eventOf() {
        std::string name = Message::descriptor()->name();
        name.resize(name.size() - std::string("Data").size());
        return name;
    }
    template <class Message, class Handler>
    static std::function<void(engine::AnyRef)> reader(Handler handler) {
        return [handler = std::move(handler)](engine::AnyRef object) {
            const auto* wrapper = object.as<const MessageWrapper>();
            const auto* message = wrapper ? dynamic_cast<const Message*>(wrapper->message.get()) : nullptr;
            if (!message) return;
            if constexpr (requires { message->token(); })
                DataSource::getInstance().setToken(message->token());
            if constexpr (std::is_invocable_v<Handler, const Message&, bool>)
                handler(*message, wrapper->wait != nullptr);
            else
                handler(*message);
        };
    }

    struct Observation {
        std::string name;
        std::function<void(engine::AnyRef)> handler;
    };
    std::vector<Observation> observations_;
};

}  // namespace feature
