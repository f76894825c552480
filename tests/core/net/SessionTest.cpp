#include <gtest/gtest.h>

#include <algorithm>
#include <iterator>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "Common.pb.h"
#include "Protocol.pb.h"
#include "core/constants/Deployment.h"
#include "core/constants/NetCode.h"
#include "core/net/CNetManager.h"
#include "core/net/Holds.h"
#include "engine/scene/Director.h"
#include "engine/services/HttpClient.h"
#include "engine/services/NotificationCenter.h"
#include "tests/core/net/Loopback.h"

namespace {

using Texts = std::vector<std::string>;

std::string number(int value) {
    return {static_cast<char>(value >> 8), static_cast<char>(value & 0xFF)};
}

std::string replyFrame(int id, int order, const std::string& payload) {
    return number(id) + number(order) + number(static_cast<int>(payload.size())) + payload;
}

std::string reply(int code) {
    proto::ErrorResponseData message;
    message.set_code(code);
    return replyFrame(proto::ErrorResponse, 0, message.SerializeAsString());
}

std::string push(int order, int time) {
    proto::PlayerLiveSMData message;
    message.set_time(static_cast<std::uint64_t>(time));
    return replyFrame(proto::PlayerLiveSM, order, message.SerializeAsString());
}

std::string request(int id, const google::protobuf::Message& message) {
    const std::string payload = message.SerializeAsString();
    return number(id) + number(static_cast<int>(payload.size())) + payload;
}

std::string keepAlive(const std::string& player, int order) {
    proto::PlayerLiveCMData live;
    live.set_playerid(player);
    live.set_order(order);
    return request(proto::PlayerLiveCM, live);
}

std::string acknowledgement(int order, int id = proto::PlayerLiveSM) {
    proto::PlayerReceivedCMData received;
    received.set_playerid("p1");
    received.set_protocol(id);
    received.set_order(order);
    return request(proto::PlayerReceivedCM, received);
}

class SessionTest : public testing::Test {
  protected:
    void SetUp() override {
        deployment().serverUrl = http.url();
        observe(NetCode::G_NET_WAIT_OPEN, [](engine::AnyRef) { return "wait"; });
        observe(NetCode::G_NET_WAIT_CLOSE, [](engine::AnyRef) { return "end of wait"; });
        observe(NetCode::S_ERROR_RESPONSE, [](engine::AnyRef object) {
            const auto* wrapper = object.as<MessageWrapper>();
            const auto* message = dynamic_cast<proto::ErrorResponseData*>(wrapper->message.get());
            return "reply " + std::to_string(message->code());
        });
        observe(NetCode::S_PLAYERLIVESM, [](engine::AnyRef object) {
            const auto* wrapper = object.as<MessageWrapper>();
            const auto* message = dynamic_cast<proto::PlayerLiveSMData*>(wrapper->message.get());
            return "push " + std::to_string(message->time());
        });
    }

    void TearDown() override {
        CNetManager::shutdown();
        engine::HttpClient::instance().shutdown();
        engine::NotificationCenter::instance().reset();
        engine::Director::instance().reset();
        deployment() = {};
    }

    template <class Describe>
    void observe(const char* name, Describe describe) {
        engine::NotificationCenter::instance().add(
            events, name, [this, describe](engine::AnyRef object) { events->push_back(describe(object)); });
    }

    CNetManager& session() { return CNetManager::getInstance(); }

    // What the observers heard since the last call.
    Texts heard() { return std::exchange(*events, {}); }
    Texts tick(float seconds = 0) {
        engine::Director::instance().tick(seconds);
        return heard();
    }

    // One exchange, up to the tick that hands over its answer.
    Texts exchange(const std::string& body, const std::string& status = "200 OK") {
        session().sendPostRequest(proto::GetNewsRequest, "", CNetManager::Http);
        http.serve(body, status);
        return untilDelivered();
    }
    Texts untilDelivered() {
        heard();
        while (engine::HttpClient::instance().pending() > 0) engine::Director::instance().tick(0);
        return heard();
    }

    void open(const std::string& player = "p1") {
        ASSERT_TRUE(session().initSocket("127.0.0.1", udp.port(), player));
        ASSERT_EQ(udp.receive(), keepAlive(player, 1));
    }

    std::shared_ptr<Texts> events = std::make_shared<Texts>();
    HttpPeer http;
    UdpPeer udp;
};

TEST_F(SessionTest, PostsTheFramedRequestAndOpensTheWait) {
    session().sendPostRequest(383, "\x0A\x02T0\x12\x02p1", 0);
    EXPECT_EQ(heard(), Texts{"wait"});
    EXPECT_TRUE(session().busy());
    EXPECT_EQ(http.serve(""), std::string("\x01\x7F\x00\x08\x0A\x02T0\x12\x02p1", 12));
    EXPECT_EQ(untilDelivered(), Texts{"end of wait"});
    EXPECT_FALSE(session().busy());
}

TEST_F(SessionTest, TheWaitLastsUntilTheLastReplyWasHandedOver) {
    session().sendPostRequest(proto::GetNewsRequest, "", CNetManager::Http);
    session().sendPostRequest(proto::GetNewsRequest, "", CNetManager::Background);
    session().sendPostRequest(proto::GetNewsRequest, "", CNetManager::Http);
    EXPECT_EQ(heard(), Texts{"wait"});
    for (const int code : {1, 2}) http.serve(reply(code));
    http.serve(reply(3) + reply(4));
    while (session().busy()) engine::Director::instance().tick(0);
    EXPECT_EQ(heard(), (Texts{"reply 1", "reply 2", "reply 3", "reply 4", "end of wait"}));
}

TEST_F(SessionTest, SendsNothingThatItCannotCarry) {
    session().sendPostRequest(proto::GetNewsRequest, "", 3);
    session().sendPostRequest(proto::GetNewsRequest, std::string(65536, 'x'), 0);
    session().sendPostRequest(proto::SendMsgCM, "no channel yet", 1);
    EXPECT_EQ(heard(), Texts{});
    EXPECT_FALSE(session().busy());
}

TEST_F(SessionTest, BroadcastsOneReplyAFrameAndKeepsHalfAFrame) {
    const std::string third = reply(3);
    EXPECT_EQ(exchange(reply(1) + reply(2) + third.substr(0, 7)), Texts{"reply 1"});
    EXPECT_TRUE(session().busy());
    EXPECT_EQ(tick(), (Texts{"reply 2", "end of wait"}));
    EXPECT_EQ(tick(), Texts{});
    EXPECT_EQ(exchange(third.substr(7)), (Texts{"reply 3", "end of wait"}));
}

TEST_F(SessionTest, DamagedBodiesDoNotSwallowTheRepliesBehindThem) {
    const std::string cut = reply(1).substr(0, 7);
    EXPECT_EQ(exchange(reply(2) + reply(3).substr(0, 5)), (Texts{"reply 2", "end of wait"}));
    EXPECT_EQ(exchange(reply(3).substr(5)), (Texts{"reply 3", "end of wait"}));
    EXPECT_EQ(exchange(cut), Texts{"end of wait"});
    EXPECT_EQ(exchange(reply(4)), (Texts{"reply 4", "end of wait"}));
}

TEST_F(SessionTest, WhatNobodyUnderstandsEndsTheWait) {
    const int fromANewerServer = 569;
    for (const int id : {int{proto::GetNewsResponse}, fromANewerServer})
        EXPECT_EQ(exchange(replyFrame(id, 0, "")), Texts{"end of wait"});
}

TEST_F(SessionTest, ANetworksLoginPageIsAFailure) {
    observe(NetCode::G_NET_ERROR, [](engine::AnyRef) { return "error"; });
    EXPECT_EQ(exchange("<!DOCTYPE html><html>Sign in to this network</html>"), Texts{"error"});
    EXPECT_TRUE(isWaiting());
}

TEST_F(SessionTest, RetriesAllThatFailedInTheirOrder) {
    observe(NetCode::G_NET_ERROR, [](engine::AnyRef) { return "error"; });
    for (const char* payload : {"first", "second", "third"})
        session().sendPostRequest(proto::GetNewsRequest, payload, 0);
    const std::string first = http.serve("", "500 Internal Server Error");
    http.serve(reply(2));
    const std::string third = http.serve("", "500 Internal Server Error");
    Texts outcomes = untilDelivered();
    std::ranges::sort(outcomes);  // the reply waits for the next frame, the errors don't
    EXPECT_EQ(outcomes, (Texts{"error", "error", "reply 2"}));

    session().retryFailedRequests();
    EXPECT_TRUE(isWaiting());
    EXPECT_EQ(http.serve(reply(1)), first);
    EXPECT_EQ(http.serve(reply(3)), third);
    while (session().busy()) engine::Director::instance().tick(0);
    EXPECT_EQ(heard(), (Texts{"wait", "wait", "reply 1", "reply 3", "end of wait"}));
}

// A value may come back to what it was; an answer can't come twice.
TEST_F(SessionTest, OnlyARepeatedAnswerCountsOnce) {
    observe(NetCode::S_GET_NEWS_RES, [](engine::AnyRef) { return "answer"; });
    const std::string answer = replyFrame(proto::GetNewsResponse, 0, "");
    exchange(reply(100) + reply(50) + answer + reply(100) + answer);
    Texts all{"reply 100"};
    while (session().busy()) std::ranges::copy(tick(), std::back_inserter(all));
    EXPECT_EQ(all, (Texts{"reply 100", "reply 50", "answer", "reply 100", "end of wait"}));
}

TEST_F(SessionTest, TellsTheServerEvery30SecondsWhichPushItExpects) {
    open();
    udp.send(push(1, 100));
    EXPECT_EQ(udp.receive(), acknowledgement(1));
    EXPECT_EQ(tick(29.75F), Texts{"push 100"});
    EXPECT_TRUE(udp.isSilent());
    tick(0.25F);
    EXPECT_EQ(udp.receive(), keepAlive("p1", 2));
}

TEST_F(SessionTest, ReleasesPushesInTheServersOrderOneAFrame) {
    open();
    for (const int order : {1, 3, 1}) {
        udp.send(push(order, order));
        EXPECT_EQ(udp.receive(), acknowledgement(order));
    }
    EXPECT_EQ(tick(), Texts{"push 1"});
    EXPECT_EQ(tick(), Texts{});
    EXPECT_FALSE(session().busy());
    for (const int order : {1, 2}) {
        udp.send(push(order, order));
        EXPECT_EQ(udp.receive(), acknowledgement(order));
    }
    EXPECT_EQ(tick(), Texts{"push 2"});
    EXPECT_EQ(tick(), Texts{"push 3"});
    EXPECT_EQ(tick(), Texts{});
}

TEST_F(SessionTest, StepsOverAPushThatHasNoMessage) {
    open();
    udp.send(replyFrame(proto::AddFriendSM, 1, "??") + push(2, 2));
    EXPECT_EQ(udp.receive(), acknowledgement(1, proto::AddFriendSM));
    EXPECT_EQ(udp.receive(), acknowledgement(2));
    EXPECT_EQ(tick(), Texts{"push 2"});
}

TEST_F(SessionTest, ReadsFramesAcrossDatagramsAndBehindDamagedOnes) {
    open();
    udp.send(push(1, 1).substr(0, 7));
    udp.send(push(1, 1).substr(7));
    EXPECT_EQ(udp.receive(), acknowledgement(1));
    udp.send(push(2, 2).substr(0, 7));
    udp.send(reply(5) + push(2, 3));
    EXPECT_EQ(udp.receive(), acknowledgement(2));
    EXPECT_EQ(tick(), (Texts{"push 1", "reply 5"}));
    EXPECT_EQ(tick(), Texts{"push 3"});
}

TEST_F(SessionTest, ListensToTheServerAlone) {
    open();
    const UdpPeer stranger;
    stranger.sendTo(udp.client(), push(1, 666));
    udp.send(push(1, 1));
    EXPECT_EQ(udp.receive(), acknowledgement(1));
    EXPECT_TRUE(udp.isSilent());
    EXPECT_EQ(tick(), Texts{"push 1"});
}

TEST_F(SessionTest, StartsAnewForTheNextPlayer) {
    open("p0");
    udp.send(push(1, 1) + push(2, 2) + push(3, 3).substr(0, 7));
    udp.receive();
    udp.receive();
    EXPECT_EQ(tick(), Texts{"push 1"});
    open("p1");
    EXPECT_EQ(session().getPlayerId(), "p1");
    udp.send(push(1, 10));
    EXPECT_EQ(udp.receive(), acknowledgement(1));
    EXPECT_EQ(tick(), Texts{"push 10"});
    EXPECT_EQ(tick(), Texts{});
}

TEST_F(SessionTest, SendsClientMessagesOnlyWhileTheChannelIsOpen) {
    open();
    session().sendPostRequest(proto::SendMsgCM, "hi", 1);
    EXPECT_EQ(udp.receive(), number(proto::SendMsgCM) + number(2) + "hi");
    session().closeSocket();
    session().sendPostRequest(proto::SendMsgCM, "hi", 1);
    tick(30);
    EXPECT_TRUE(udp.isSilent());
    EXPECT_EQ(heard(), Texts{});
}

TEST_F(SessionTest, OpensNothingAtAWrongAddress) {
    for (const auto& [address, port] :
         std::vector<std::pair<std::string, int>>{{"", 9000}, {"game.example", 9000}, {"127.0.0.1", 65536}}) {
        open();
        EXPECT_FALSE(session().initSocket(address, port, "p1")) << address;
        session().sendPostRequest(proto::SendMsgCM, "hi", 1);
        EXPECT_TRUE(udp.isSilent());
    }
}

}  // namespace
