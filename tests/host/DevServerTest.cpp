#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <filesystem>
#include <optional>
#include <thread>

#include "Achievement.pb.h"
#include "Common.pb.h"
#include "Company.pb.h"
#include "Login.pb.h"
#include "Mail.pb.h"
#include "Protocol.pb.h"
#include "Work.pb.h"
#include "engine/base/Log.h"
#include "engine/services/HttpClient.h"
#include "engine/services/Updater.h"
#include "host/driver/Paths.h"
#include "host/server/DevServer.h"
#include "host/server/Socket.h"
#include "host/server/Wire.h"

namespace {

std::string requestFrame(const std::string& name, const google::protobuf::Message& message) {
    std::string frame = host::wire::frame(name, 0, message);
    return frame.erase(2, 2);  // requests have no order
}

struct ReplyFrame {
    std::string name;
    int order = 0;
    std::string payload;
};

std::vector<ReplyFrame> framesOf(const std::string& body) {
    const auto number = [&](std::size_t at) {
        return static_cast<unsigned char>(body.at(at)) << 8 | static_cast<unsigned char>(body.at(at + 1));
    };
    std::vector<ReplyFrame> frames;
    for (std::size_t at = 0; at + 6 <= body.size(); at += 6 + number(at + 4))
        frames.push_back(
            {host::wire::nameOf(number(at)), number(at + 2), body.substr(at + 6, number(at + 4))});
    return frames;
}

template <class T>
T parsed(const std::vector<ReplyFrame>& frames, std::size_t index = 0) {
    T message;
    EXPECT_LT(index, frames.size());
    if (index < frames.size()) {
        EXPECT_TRUE(message.ParseFromString(frames[index].payload));
    }
    return message;
}

class DevServerTest : public testing::Test {
  protected:
    DevServerTest() { engine::takeLog(); }
    ~DevServerTest() override { engine::HttpClient::instance().shutdown(); }

    engine::HttpResponse call(const std::string& path, const std::string& body) {
        std::optional<engine::HttpResponse> answer;
        auto& client = engine::HttpClient::instance();
        client.send({server.url() + path, body, ""},
                    [&](const auto&, const auto& response) { answer = response; });
        while (!answer) {
            client.deliver();
            std::this_thread::yield();
        }
        return *answer;
    }
    std::vector<ReplyFrame> ask(const std::string& name, const google::protobuf::Message& message) {
        return framesOf(call("/entry", requestFrame(name, message)).body);
    }

    host::DevServer server{{0, host::paths::serverData, host::paths::resources}};
};

// The phone's end of the push channel.
class PushClient {
  public:
    explicit PushClient(int port) : socket_(host::bindLocal(SOCK_DGRAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_port = htons(static_cast<std::uint16_t>(port));
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        EXPECT_EQ(connect(socket_.descriptor(), reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
    }
    void send(const std::string& frame) { ::send(socket_.descriptor(), frame.data(), frame.size(), 0); }
    void live(int order) {
        proto::PlayerLiveCMData live;
        live.set_playerid("p1");
        live.set_order(order);
        send(requestFrame("PlayerLiveCM", live));
    }
    ReplyFrame receive() {
        pollfd wait{socket_.descriptor(), POLLIN, 0};
        char bytes[2048];
        const auto count = poll(&wait, 1, 5000) > 0 ? recv(socket_.descriptor(), bytes, sizeof bytes, 0) : 0;
        const auto frames = framesOf(std::string(bytes, std::max<ssize_t>(count, 0)));
        return frames.empty() ? ReplyFrame() : frames.front();
    }

  private:
    host::Socket socket_;
};

TEST_F(DevServerTest, AnswersEveryRequestOfTheSchemaWithACompleteMessage) {
    const auto* ids = proto::MessageHandler_descriptor();
    for (int i = 0; i < ids->value_count(); i++) {
        const std::string& name = ids->value(i)->name();
        if (!name.ends_with("Request")) continue;
        SCOPED_TRACE(name);
        const auto frames = ask(name, *host::wire::make(name));
        ASSERT_FALSE(frames.empty());  // what the request changes may follow the reply
        const auto reply = host::wire::make(frames[0].name);
        ASSERT_TRUE(reply);
        EXPECT_TRUE(reply->ParseFromString(frames[0].payload));
        if (frames[0].name == "ServerResponse") {
            EXPECT_EQ(parsed<proto::ServerResponseData>(frames).proto(), ids->value(i)->number());
        }
    }
    EXPECT_EQ(engine::takeLog(), std::vector<std::string>());  // nothing wrong in the files of answers
}

TEST_F(DevServerTest, RemembersTheCharactersOfAnAccount) {
    proto::LoginRequestData login;
    login.set_name("anna");
    login.set_password("x");
    const auto first = parsed<proto::LoginResponseData>(ask("LoginRequest", login));
    EXPECT_EQ(first.token(), "T1");
    EXPECT_EQ(first.user().id(), "anna");
    EXPECT_EQ(first.players_size(), 0);

    proto::AddPlayerRequestData wish;
    wish.set_userid("anna");
    wish.set_name("Kim");
    wish.set_avatar("h1_2.png");
    const auto second = parsed<proto::LoginResponseData>(ask("AddPlayerRequest", wish));
    EXPECT_EQ(second.token(), "T2");
    ASSERT_EQ(second.players_size(), 1);

    proto::SelectPlayerRequestData select;
    select.set_playerid(second.players(0).value());
    const auto game = parsed<proto::SelectPlayerResponseData>(ask("SelectPlayerRequest", select));
    EXPECT_EQ(game.player().name(), "Kim");
    EXPECT_EQ(game.player().avatar(), "h1_2.png");
    EXPECT_EQ(game.player().level(), 10);
    EXPECT_EQ(game.address(), "127.0.0.1");
    EXPECT_EQ(game.port(), server.pushPort());

    proto::JoinEnterpriseRequestData job;
    job.set_enterpriseid("2");
    ask("JoinEnterpriseRequest", job);
    EXPECT_EQ(parsed<proto::SelectPlayerResponseData>(ask("SelectPlayerRequest", select)).player().work(),
              "2");

    login.set_name("ben");
    EXPECT_EQ(parsed<proto::LoginResponseData>(ask("LoginRequest", login)).players_size(), 0);
}

TEST_F(DevServerTest, ACompanyKeepsWhatItWasFoundedWith) {
    const proto::GetEnterpriseInfoBossRequestData request;
    const auto company = [&] {
        return parsed<proto::GetEnterpriseInfoBossResponseData>(ask("GetEnterpriseInfoBossRequest", request));
    };
    EXPECT_EQ(company().name(), "Dreams");
    proto::SetupCompanyRequestData founding;
    founding.set_name("Rosas A");
    founding.set_type(5);
    founding.set_price(2700);
    ask("SetupCompanyRequest", founding);
    EXPECT_EQ(company().name(), "Rosas A");
    EXPECT_EQ(company().skilltype(), 5);
    EXPECT_EQ(company().price(), 2700);
}

TEST_F(DevServerTest, RemembersWhatAPlayerDidWithTheMails) {
    const auto mails = [&](const char* player) {
        proto::GetMailListRequestData wish;
        wish.set_playerid(player);
        return parsed<proto::GetMailListResponseData>(ask("GetMailListRequest", wish)).mails();
    };
    proto::GetMailItemRequestData take;
    take.set_playerid("p1");
    take.add_mails("m1");
    ask("GetMailItemRequest", take);
    proto::DelMailRequestData remove;
    remove.set_playerid("p1");
    remove.add_mails("m2");
    ask("DelMailRequest", remove);

    const auto others = mails("p2"), own = mails("p1");
    ASSERT_EQ(own.size(), others.size() - 1);
    EXPECT_EQ(own[0].id(), "m1");
    EXPECT_EQ(own[0].items_size() + own[0].gold() + own[0].diamond(), 0);
    EXPECT_EQ(own[0].read(), 1);
    EXPECT_EQ(own[1].id(), "m3");
    EXPECT_GT(others[0].gold(), 0);
}

TEST_F(DevServerTest, AnAchievementIsRewardedOnce) {
    const auto rewarded = [&](const char* player) {
        proto::GetAchievementRequestData wish;
        wish.set_playerid(player);
        return parsed<proto::GetAchievementResponseData>(ask("GetAchievementRequest", wish)).info(1).ok();
    };
    proto::GetAchievementRewardRequestData take;
    take.set_playerid("p1");
    take.set_type(1);
    take.set_id(2);
    ask("GetAchievementRewardRequest", take);
    EXPECT_EQ(rewarded("p1"), 1);
    EXPECT_EQ(rewarded("p2"), 0);
}

TEST_F(DevServerTest, GivesTheAnswersOfTheTest) {
    const proto::FeedBackRequestData request;
    server.answer("FeedBackRequest", "ServerResponse", R"({"code": 1026})");
    EXPECT_EQ(parsed<proto::ServerResponseData>(ask("FeedBackRequest", request)).code(), 1026);

    server.answer("FeedBackRequest", [](const host::Request& arrived) {
        proto::ErrorResponseData error;
        error.set_code(static_cast<int>(arrived.as<proto::FeedBackRequestData>().msg().size()));
        return host::Answer({host::Reply(error), host::Reply("ServerResponse")});
    });
    proto::FeedBackRequestData words;
    words.set_msg("12345");
    const auto frames = ask("FeedBackRequest", words);
    EXPECT_EQ(parsed<proto::ErrorResponseData>(frames, 0).code(), 5);
    EXPECT_EQ(parsed<proto::ServerResponseData>(frames, 1).proto(), proto::FeedBackRequest);

    server.answerBytes("FeedBackRequest", std::string("\0\1", 2));
    EXPECT_EQ(call("/entry", requestFrame("FeedBackRequest", request)).body, std::string("\0\1", 2));

    // What can't be set is said, and the rest arrives.
    server.answer("FeedBackRequest", "ServerResponse", R"({"code": "many", "colour": 1})");
    EXPECT_EQ(ask("FeedBackRequest", request).size(), 1U);
    EXPECT_EQ(engine::takeLog().size(), 2U);
}

TEST_F(DevServerTest, SaysWhatItCanNotSend) {
    server.answer("FeedBackRequest", "LoginResponse", R"({"token": ")" + std::string(70'000, 'x') + R"("})");
    ask("FeedBackRequest", proto::FeedBackRequestData());
    EXPECT_EQ(engine::takeLog().size(), 1U);
    for (int i = 0; i < 1001; i++) server.push("SysMsgSM");
    EXPECT_EQ(engine::takeLog().size(), 1U);
}

TEST_F(DevServerTest, DisturbsAnswers) {
    const std::string frame = requestFrame("FeedBackRequest", proto::FeedBackRequestData());
    const auto send = [&](host::Fault fault) {
        server.disturb("FeedBackRequest", fault);
        return call("/entry", frame);
    };
    EXPECT_FALSE(send(host::Fault::Drop).succeeded);
    EXPECT_FALSE(send(host::Fault::Cut).succeeded);
    EXPECT_EQ(send(host::Fault::Error).status, 500);
    EXPECT_EQ(framesOf(send(host::Fault::Repeat).body).size(), 2U);

    server.forgetRequests();
    server.disturb("FeedBackRequest", host::Fault::Hold);
    std::thread friendOfTheTest([&] {
        EXPECT_TRUE(server.waitFor("FeedBackRequest"));
        server.release();
    });
    EXPECT_TRUE(call("/entry", frame).succeeded);
    friendOfTheTest.join();
    EXPECT_TRUE(call("/entry", frame).succeeded);
}

TEST_F(DevServerTest, RefusesBadInputAndGoesOn) {
    EXPECT_EQ(call("/entry", "").status, 400);
    EXPECT_EQ(call("/entry", std::string("\0\x0a\xff\xff", 4)).status, 400);
    EXPECT_EQ(call("/entry", std::string("\0\x0a\0\2\xff\xff", 6)).status, 400);
    EXPECT_EQ(call("/entry", std::string("\2\x39\0\0", 4)).status, 400);  // an id without a message
    EXPECT_EQ(call("/entry", std::string(200'000, 'x')).status, 413);
    EXPECT_EQ(call("/nowhere", "").status, 404);
    EXPECT_EQ(ask("FeedBackRequest", proto::FeedBackRequestData()).size(), 1U);
}

TEST_F(DevServerTest, PushesInOrderUntilAcknowledged) {
    server.push("SysMsgSM", "{}");  // nobody is there yet
    PushClient phone(server.pushPort());
    phone.live(4);
    const auto first = phone.receive();
    EXPECT_EQ(first.name, "SysMsgSM");
    EXPECT_EQ(first.order, 4);
    EXPECT_TRUE(server.busy());
    phone.live(4);
    EXPECT_EQ(phone.receive().order, 4);

    proto::PlayerReceivedCMData received;
    received.set_playerid("p1");
    received.set_protocol(proto::SysMsgSM);
    received.set_order(4);
    phone.send(requestFrame("PlayerReceivedCM", received));
    EXPECT_TRUE(server.waitFor("PlayerReceivedCM"));
    EXPECT_FALSE(server.busy());
    server.push(host::Reply("PlayerLiveSM"));
    EXPECT_EQ(phone.receive().order, 5);
    server.pushAs(0, host::Reply("PlayerLiveSM"));
    EXPECT_EQ(phone.receive().order, 0);
}

TEST_F(DevServerTest, OffersThePackageOnce) {
    const std::string folder = testing::TempDir() + "package-" + std::to_string(getpid()) + "/";
    engine::Updater updater(server.url() + "/config.zip", server.url() + "/version.txt", folder);
    std::string outcome;
    updater.setDelegate(
        {[&](engine::Updater::Error error) { outcome = "error " + std::to_string(int(error)); }, [](int) {},
         [&] { outcome = "success"; }});
    const auto update = [&] {
        outcome.clear();
        updater.update();
        while (outcome.empty()) {
            engine::Updater::deliver();
            std::this_thread::yield();
        }
        return outcome;
    };
    EXPECT_EQ(update(), "success");
    EXPECT_TRUE(std::filesystem::exists(folder + "data/language_zh.json"));
    EXPECT_EQ(update(), "error 2");  // no new version
    std::filesystem::remove_all(folder);
}

}  // namespace
