#include <arpa/inet.h>
#include <google/protobuf/text_format.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <sys/socket.h>

#include <algorithm>
#include <filesystem>
#include <optional>
#include <thread>

#include "Abattoir.pb.h"
#include "Achievement.pb.h"
#include "Armor.pb.h"
#include "Assn.pb.h"
#include "Casino.pb.h"
#include "Chat.pb.h"
#include "Club.pb.h"
#include "Common.pb.h"
#include "Company.pb.h"
#include "Consume.pb.h"
#include "Explore.pb.h"
#include "Finance.pb.h"
#include "Government.pb.h"
#include "Houses.pb.h"
#include "Item.pb.h"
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
#include "tests/support/TempFolder.h"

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
    // The first T in the answer to a request with these fields.
    template <class T>
    T answer(const std::string& name, const std::string& fields) {
        const auto request = host::wire::make(name);
        google::protobuf::TextFormat::Parser parser;
        parser.AllowPartialMessage(true);
        EXPECT_TRUE(parser.MergeFromString(fields, request.get())) << fields;
        for (const ReplyFrame& frame : ask(name, *request))
            if (const auto reply = host::wire::make(frame.name); reply && dynamic_cast<T*>(reply.get())) {
                EXPECT_TRUE(reply->ParseFromString(frame.payload));
                return static_cast<const T&>(*reply);
            }
        ADD_FAILURE() << name << " brings no " << T::descriptor()->name();
        return {};
    }
    // The character who lives in the city from the start.
    proto::Player resident() {
        return answer<proto::SelectPlayerResponseData>("SelectPlayerRequest", "playerid: 'p0'").player();
    }

    host::DevServer server{{0, host::paths::ServerData, host::paths::Resources}};
};

// The phone's end of the push channel.
class PushClient {
  public:
    explicit PushClient(int port) : socket_(host::bindLocal(SOCK_DGRAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_port = htons(static_cast<std::uint16_t>(port));
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        EXPECT_EQ(connect(socket_.get(), reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
    }
    void send(const std::string& frame) { ::send(socket_.get(), frame.data(), frame.size(), 0); }
    void live(int order) {
        proto::PlayerLiveCMData live;
        live.set_playerid("p1");
        live.set_order(order);
        send(requestFrame("PlayerLiveCM", live));
    }
    ReplyFrame receive() {
        pollfd wait{socket_.get(), POLLIN, 0};
        char bytes[2048];
        const auto count = poll(&wait, 1, 5000) > 0 ? recv(socket_.get(), bytes, sizeof bytes, 0) : 0;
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

TEST_F(DevServerTest, OfTwoPricesOfACompanyTheLastCounts) {
    const auto price = [&](const std::string& request, const std::string& fields) {
        answer<proto::ServerResponseData>("TacticsDailyChangePriceRequest", "price: '3000'");
        if (!request.empty()) answer<proto::SetupCompanyResponseData>(request, fields);
        return answer<proto::GetEnterpriseInfoBossResponseData>("GetEnterpriseInfoBossRequest", "").price();
    };
    EXPECT_EQ(price("", ""), 3000);
    EXPECT_EQ(price("SetupCompanyRequest", "price: 2700"), 2700);
    EXPECT_EQ(price("", ""), 3000);
}

TEST_F(DevServerTest, GoldIsWhatThePlayerHadAndWhatCameOfIt) {
    const int before = resident().gold();
    EXPECT_EQ(resident().donation(), 0);
    const auto race = [&](const std::string& details, int result) {
        return answer<proto::GameResultResponseData>(
                   "GameResultRequest",
                   "gameid: 1 result: " + std::to_string(result) + " tmp: '" + details + "'")
            .reward()
            .gold();
    };
    EXPECT_EQ(race("5000:3:1", 0), 0);
    EXPECT_EQ(resident().gold(), before - 5000);
    const int won = race("50000:1:1", 1);
    EXPECT_GE(won, 50000);
    EXPECT_EQ(race("100000:1:1", 1), 2 * won);
    EXPECT_GT(race("50000:5:5", 1), won);  // outsiders pay more

    const int rich = resident().gold();
    answer<proto::UpdateAttrResponseData>("CharityDonateRequest", "playerid: 'p0' id: '2'");
    answer<proto::UpdateAttrResponseData>("CharityDonateRequest", "playerid: 'p0' id: '1'");
    EXPECT_EQ(resident().gold(), rich - 30000);
    EXPECT_EQ(resident().donation(), 30000);
}

TEST_F(DevServerTest, AStoreHasTheNameOfTheList) {
    const auto stores =
        answer<proto::GetThirdPartyStoreListResponseData>("GetThirdPartyStoreListRequest", "");
    for (const auto& store : stores.thirdpartystore())
        EXPECT_EQ(answer<proto::GetThirdPartyStoreInfoResponseData>("GetThirdPartyStoreInfoRequest",
                                                                    "id: '" + store.id() + "'")
                      .name(),
                  store.name());
}

TEST_F(DevServerTest, TheWorkshopWorksOnTheWeaponThatWasSent) {
    resident();
    const auto robot = [&](const std::string& request, const std::string& fields) {
        return answer<proto::ArmorEntityResponseData>(request, fields).armor();
    };
    const auto bag = [&] {
        const auto list = answer<proto::GetItemListResponseData>("GetItemListRequest", "itemType: 0");
        std::string ids;
        for (const auto& item : list.items()) ids += item.id() + " ";
        return ids;
    };
    const auto holds = [&](const std::string& id) { return bag().find(id + " ") != std::string::npos; };

    robot("EquipInterchangeRequest", "magnetic: '61007' strength: '61001' electric: '61000'");
    robot("EquipIntensifyRequest", "equipid: '61001'");
    const auto stronger = robot("EquipIntensifyRequest", "equipid: '61001'");
    EXPECT_EQ(stronger.strength().intensifycount(), 3);
    EXPECT_EQ(stronger.strength().attackintensify(), 124);
    EXPECT_EQ(stronger.magnetic().intensifycount(), 1);

    EXPECT_TRUE(holds("c1"));
    const auto set = robot("CrystalSetRequest", "equipid: '61001' crystalid: 'c1'").strength();
    ASSERT_EQ(set.item_size(), 2);
    EXPECT_EQ(set.item(1).itemid(), 30001);
    EXPECT_EQ(set.item(1).expaddition(), 2);
    EXPECT_FALSE(holds("c1"));
    EXPECT_EQ(robot("CrystalMoveRequest", "equipid: '61001' crystalid: 'c0'").strength().item_size(), 1);

    EXPECT_TRUE(holds("61006"));
    EXPECT_FALSE(holds("61001"));
    EXPECT_EQ(robot("EquipChangeRequest", "module: 3 equipid: '61006'").strength().equipitemid(), 61006);
    EXPECT_FALSE(holds("61006"));
    EXPECT_TRUE(holds("61001"));
    EXPECT_FALSE(holds("c1"));  // it went with the weapon
    const auto again = robot("EquipChangeRequest", "module: 1 equipid: '61001'").electric();
    EXPECT_EQ(again.intensifycount(), 3);
    EXPECT_EQ(again.item_size(), 1);

    const auto split = robot("EquipMoveRequest",
                             "electric: '61000' magnetic: '61006' strength: '61001' "
                             "electricValue: 30 magneticValue: 100 strengthValue: 70");
    EXPECT_EQ(split.magneticattack(), 100);
    EXPECT_EQ(split.electricattack(), 30);
    EXPECT_EQ(split.strength().equipid(), "61001");

    const auto normal = robot("ArmorUpGradeRequest", "type: 0"),
               quantum = robot("ArmorUpGradeRequest", "type: 1");
    EXPECT_EQ(quantum.level(), normal.level() + 1);
    EXPECT_EQ(quantum.attackpower(), normal.attackpower() + 10);
    EXPECT_EQ(robot("ArmorUpGradeRequest", "type: 1").attackpower(), quantum.attackpower() + 20);
}

TEST_F(DevServerTest, ThingsAreWhereThePlayerPutThem) {
    resident();
    const auto counts = [&] {
        return answer<proto::GetFurnitureAndBagInfoResponseData>("GetFurnitureAndBagInfoRequest", "");
    };
    const auto holds = [](const auto& list, const std::string& id) {
        return std::ranges::any_of(list.items(), [&](const auto& item) { return item.id() == id; });
    };
    const auto isInBag = [&](const std::string& id) {
        return holds(answer<proto::GetItemListResponseData>("GetItemListRequest", "itemType: 0"), id);
    };
    const auto isInHome = [&](const std::string& id) {
        return holds(answer<proto::GetFurnitureListResponseData>("GetFurnitureListRequest", ""), id);
    };
    const int before = counts().bg();

    answer<proto::ServerResponseData>("BuyItemRequest", "itemid: 20003");
    EXPECT_TRUE(isInBag("b1"));
    answer<proto::ServerResponseData>("UseItemRequest", "itemid: 'b1'");
    EXPECT_FALSE(isInBag("b1"));
    EXPECT_TRUE(isInHome("b1"));
    EXPECT_EQ(counts().bg(), before);
    EXPECT_EQ(counts().fu(), 3);
    answer<proto::ServerResponseData>("SendToBagRequest", "itemid: 'b1'");
    EXPECT_TRUE(isInBag("b1"));
    EXPECT_FALSE(isInHome("b1"));
    const auto offers = [&] {
        return answer<proto::GetPlayerConsignmentResponseData>("GetPlayerConsignmentRequest", "");
    };
    const int onSale = offers().consignment_size();
    answer<proto::ServerResponseData>("SetConsignmentRequest", "id: 'b1' itemid: 20003 price: 700");
    EXPECT_EQ(offers().consignment_size(), onSale + 1);
    EXPECT_FALSE(isInBag("b1"));
    answer<proto::ServerResponseData>("CancelConsignmentRequest", "id: 'b1' itemid: 20003");
    EXPECT_EQ(offers().consignment_size(), onSale);
    EXPECT_TRUE(isInBag("b1"));
    answer<proto::ServerResponseData>("SellItemRequest", "id: 'b1' count: 1");
    EXPECT_FALSE(isInBag("b1"));

    answer<proto::ServerResponseData>("SellItemRequest", "id: 'k1' count: 1");
    EXPECT_TRUE(isInBag("k1"));  // there were two
    answer<proto::ServerResponseData>("UseItemRequest", "itemid: 'k1'");
    EXPECT_FALSE(isInBag("k1"));
}

TEST_F(DevServerTest, WhatIsExchangedGoesAndWhatIsWonComes) {
    resident();
    const auto pieces = [&](int itemId, const std::string& kind = "itemType: 0") {
        int pieces = 0;
        const auto bag = answer<proto::GetItemListResponseData>("GetItemListRequest", kind);
        for (const auto& item : bag.items())
            if (item.itemid() == itemId) pieces += item.count();
        return pieces;
    };
    const int crystals = pieces(30001);
    answer<proto::ServerResponseData>("CompositeRequest", "itemid: 30001 ids: ['c1', 'c3', 'c4'] type: 2");
    EXPECT_EQ(pieces(30001), crystals - 2);
    EXPECT_EQ(pieces(30001, "itemType: 3"), crystals - 2);  // as the market asks, for weapons too
    EXPECT_EQ(pieces(61002, "itemType: 3"), 1);
    EXPECT_EQ(pieces(20003, "itemType: 3"), 0);

    const int points = resident().prizecode(), weapons = pieces(61001);
    answer<proto::PrizeExchangeResponseData>("PrizeExchangeRequest", "type: 1");
    EXPECT_EQ(resident().prizecode(), points - 50);
    EXPECT_EQ(pieces(61001), weapons + 1);

    const auto medals = [&] {
        return answer<proto::GetItemCountResponseData>("GetItemCountRequest", "itemid: 50000").count();
    };
    const int before = medals(), stones = pieces(50003);
    EXPECT_EQ(pieces(50000), before);
    answer<proto::ServerResponseData>("ItemExchangeRequest", "itemid: 50000 type: 1");
    EXPECT_EQ(medals(), before - 10);
    EXPECT_EQ(pieces(50000), before - 10);
    EXPECT_EQ(pieces(50003), stones + 1);
}

TEST_F(DevServerTest, CoinsAndSharesCountWhatWasTraded) {
    const int coins = resident().coin();
    answer<proto::ServerResponseData>("SupplementCoinRequest", "type: 2 coin: 30");
    EXPECT_EQ(resident().coin(), coins + 30);

    const auto shares = [&] {
        return answer<proto::GetMyStockListResponseData>("GetMyStockListRequest", "").stocks(0).stocknum();
    };
    const int before = shares();
    for (int sale = 1; sale <= 2; ++sale)
        answer<proto::ServerResponseData>("SellStockRequest", "enterpriseid: 'p1:1' stockNum: '300'");
    answer<proto::ServerResponseData>("BuyStockRequest", "enterpriseid: 'p1:1' stockNum: 100");
    EXPECT_EQ(shares(), before - 500);
}

TEST_F(DevServerTest, WorkAndPleasureChangeThePlayer) {
    const proto::Player before = resident();
    const auto skill = [](const std::string& value) { return std::stoi(value); };
    answer<proto::ServerResponseData>("JoinEnterpriseRequest", "enterpriseid: '3'");
    answer<proto::WorkingResponseData>("WorkingRequest", "workTypeid: '2'");
    const proto::Player worked = resident();
    EXPECT_GT(skill(worked.health()), skill(before.health()));
    EXPECT_EQ(worked.logic_attr(), before.logic_attr() - 8);

    answer<proto::SkillStudyResponseData>("SkillStudyRequest", "skillid: 66 studyStatus: 1");
    answer<proto::SkillStudyResponseData>("SkillStudyRequest", "skillid: 12 studyStatus: 1");
    const proto::Player taught = resident();
    EXPECT_EQ(skill(taught.communicate()), skill(worked.communicate()) + 5);
    EXPECT_EQ(skill(taught.logic()), skill(worked.logic()) + 5);
    EXPECT_EQ(taught.awareness_attr(), worked.awareness_attr() - 10);

    answer<proto::WinePartyResponseData>("WinePartyRequest", "");
    EXPECT_EQ(resident().logic_attr(), resident().logic_attr_max());
}

TEST_F(DevServerTest, WhoWasAcceptedIsAFriend) {
    const auto ids = [](const auto& list) {
        std::string ids;
        for (const auto& player : list.players()) ids += player.playerid() + " ";
        return ids;
    };
    const auto friends = [&](const std::string& player) {
        return ids(answer<proto::GetFriendListResponseData>("GetFriendListRequest", "playerid: " + player));
    };
    const auto applicants = [&] {
        return ids(answer<proto::GetApplyListResponseData>("GetApplyListRequest", "playerid: 'p0'"));
    };
    EXPECT_EQ(applicants(), "p9 p10 ");
    answer<proto::ServerResponseData>("AcceptApplyRequest", "playerid: 'p0' type: 1 ids: 'p9'");
    answer<proto::ServerResponseData>("AcceptApplyRequest", "playerid: 'p0' type: 0 ids: 'p10'");
    answer<proto::ServerResponseData>("DelFriendRequest", "playerid: 'p0' friendid: 'p7'");
    EXPECT_EQ(applicants(), "");
    EXPECT_EQ(friends("'p0'"), "p8 p9 ");
    EXPECT_EQ(friends("'p1'"), "p7 p8 ");
}

TEST_F(DevServerTest, WhoBeatsSomebodyTakesTheirRank) {
    resident();
    const auto ladder = [&] {
        return answer<proto::GetPlayerRankingBattleInfoResponseData>("GetPlayerRankingBattleInfoRequest", "");
    };
    const auto before = ladder();
    for (const auto& rival : before.playerlist()) {
        answer<proto::ServerResponseData>("ChallengeOKRequest", "enemyid: '" + rival.playerid() + "'");
        const auto after = ladder();
        EXPECT_EQ(after.rank(), std::min(before.rank(), rival.rank())) << rival.name();
        for (const auto& other : after.playerlist()) EXPECT_NE(other.rank(), after.rank()) << rival.name();
    }
}

TEST_F(DevServerTest, EveryExpeditionMeetsSomething) {
    resident();
    for (int trip = 0; trip < 20; ++trip) {
        const std::string event =
            answer<proto::ExploreCityResponseData>("ExploreCityRequest", "area: 1").eventid();
        EXPECT_TRUE(event >= "1" && event <= "5" && event.size() == 1) << event;
    }
}

TEST_F(DevServerTest, TheLeagueThatWasJoinedFights) {
    resident();
    for (const std::string league : {"1", "2", "3", "4", "5", "6"}) {
        answer<proto::ServerResponseData>("JoinAssnRequest", "playerid: 'p0' assn: '" + league + "'");
        const auto own = answer<proto::GetMyAssnVsInfoResponseData>("GetMyAssnVsInfoRequest", "");
        ASSERT_EQ(own.info_size(), 2);
        EXPECT_NE(own.info(0).assn(), own.info(1).assn());
        EXPECT_TRUE(own.info(0).assn() == league || own.info(1).assn() == league) << league;
    }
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

TEST_F(DevServerTest, ThePatrolFightsTheNextEnemy) {
    PushClient phone(server.pushPort());
    phone.live(1);
    const auto next = [&] {
        return answer<proto::GetConvoyProcessResponseData>("GetConvoyProcessRequest", "playerid: 'p1'")
            .count();
    };
    int order = 0;
    for (const std::string enemy :
         {"Alley thief", "Scrap robot", "Road pirate", "Tunnel gang", "Masked rider", "Alley thief"}) {
        EXPECT_EQ(next(), order % 5 + 1);
        EXPECT_EQ(next(), order % 5 + 1);  // looking changes nothing
        answer<proto::PatrolResponseData>("PatrolRequest", "playerid: 'p1'");
        proto::FightResultSMData fight;
        EXPECT_TRUE(fight.ParseFromString(phone.receive().payload));
        EXPECT_EQ(fight.enemyinfo().name(), enemy);
        proto::PlayerReceivedCMData received;
        received.set_playerid("p1");
        received.set_protocol(proto::FightResultSM);
        received.set_order(++order);
        phone.send(requestFrame("PlayerReceivedCM", received));
        EXPECT_TRUE(server.waitFor("PlayerReceivedCM", order));
    }
}

TEST_F(DevServerTest, OffersThePackageOnce) {
    const TempFolder temporary;
    const std::string folder = temporary / "package/";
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
}

}  // namespace
