#include "Chat.pb.h"
#include "Work.pb.h"
#include "core/data/GameClock.h"
#include "core/data/LanguageManager.h"
#include "core/feature/TextLines.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/ui/Lists.h"
#include "social/chat/CChatModuleFacade.h"
#include "social/chat/FriendInfo.h"
#include "tests/support/GameTest.h"

namespace {

class ChatTest : public GameTest {
  protected:
    void enter(const std::string& player = "level: 30") {
        signIn(player);
        openPushChannel();
        start(ModuleId::Chat);
    }
    void openFriends() {
        pipe(PipeCode::P_SHOW_CHAT_VIEW);
        settle();
    }
    void openRow(int row, const std::string& button) {
        const std::string path = "friend_list/[" + std::to_string(row) + "]/";
        tap(path + "btn_left");
        tick(0.6f);
        tap(path + button);
        settle();
    }
    void answerFriends(const std::string& players) {
        server().answer("GetFriendListRequest", "GetFriendListResponse", R"({"players": [)" + players + "]}");
    }
    // The texts of one side's lines, "my" or "friend", oldest first. The first widget is the pattern.
    std::vector<std::string> lines(const std::string& side, const std::string& part = "msg_label") {
        std::vector<std::string> texts;
        for (int i = 2; exists(side + "msg_bg:" + std::to_string(i)); ++i)
            texts.push_back(text(side + "msg_bg:" + std::to_string(i) + "/" + side + part));
        return texts;
    }
};

using Texts = std::vector<std::string>;
constexpr const char* Ben = R"({"playerid": "p7", "name": "Ben", "logic": 700, "health": 301, "msg": 3})";
constexpr const char* Cleo = R"({"playerid": "p8", "name": "Cleo", "isOnline": 1})";
constexpr const char* Dan = R"({"playerid": "p9", "name": "Dan", "isOnline": 2})";

// --- friends ---

TEST_F(ChatTest, TheFriendsOfARescueAreNotShownOverIt) {
    enter("level: 20 personality_attr: 30 avengeCount: 1");
    start(ModuleId::Duplicate);
    tap("global_rescue");
    settle();
    tap("checkTaskBtn");
    tap("initeBtn");
    settle();
    EXPECT_TRUE(exists("userImgBg2"));
    EXPECT_FALSE(exists("friend_list"));
    openFriends();
    EXPECT_TRUE(exists("friend_list"));
}

TEST_F(ChatTest, StartingShowsNothing) {
    enter();
    settle();
    EXPECT_EQ(asked("GetFriendListRequest"), 0u);
    EXPECT_TRUE(find("second_view")->children().empty());
}

TEST_F(ChatTest, ListsFriendsWithThoseOnlineFirst) {
    answerFriends(joined({Ben, Cleo, Dan}));
    enter();
    openFriends();
    const char* names[] = {"Cleo", "Dan", "Ben"};
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(text("friend_list/[" + std::to_string(i) + "]/name_label"), names[i]);
    EXPECT_EQ(text("friend_count_label"), "Online: 1");
    EXPECT_FALSE(shown("friend_list/[0]/offline_panel"));
    EXPECT_FALSE(shown("friend_list/[0]/msgcount_bg"));
    EXPECT_TRUE(shown("friend_list/[2]/offline_panel"));
    EXPECT_TRUE(shown("friend_list/[2]/msgcount_bg"));
    EXPECT_EQ(text("friend_list/[2]/msgcount_label"), "3");
    EXPECT_EQ(text("friend_list/[2]/postion_label"), "Works as: Engineer");  // by the best skill, logic
}

TEST_F(ChatTest, ARowsButtonsSlideInAndOut) {
    enter();
    openFriends();
    const auto panel = find("friend_list/[0]/btn_panel");
    tap("friend_list/[0]/btn_left");
    tick(0.6f);
    EXPECT_FLOAT_EQ(panel->position().x, 639 - panel->size().width);
    EXPECT_FALSE(shown("friend_list/[0]/btn_left"));
    tap("friend_list/[0]/btn_right");
    tick(0.6f);
    EXPECT_FLOAT_EQ(panel->position().x, 639);
    EXPECT_TRUE(shown("friend_list/[0]/btn_left"));
}

TEST_F(ChatTest, ShowsAFriendsCard) {
    answerFriends(joined({Ben}));
    enter();
    openFriends();
    tap("friend_list/[0]");
    settle();
    EXPECT_EQ(sent<proto::GetPlayerInfoRequestData>("GetPlayerInfoRequest").playerid2(), "p7");
    EXPECT_TRUE(exists("friends_page"));
    EXPECT_FALSE(shown("btn_addFriend"));
}

TEST_F(ChatTest, AFriendGoesWhenTheServerHasEndedTheFriendship) {
    answerFriends(joined({Ben, Cleo}));
    enter();
    openFriends();
    openRow(0, "btn_delete");
    EXPECT_EQ(text("info_label"), "End your friendship with Cleo?");
    tap("delete_friend_dialog");
    EXPECT_FALSE(exists("delete_friend_dialog"));

    tap("friend_list/[0]/btn_delete");
    refuse("DelFriendRequest", 1043, "ErrorResponse");
    tap("btn_confirm");
    settle();
    EXPECT_TRUE(exists("delete_friend_dialog"));
    EXPECT_EQ(rows("friend_list"), 2);

    server().forgetRequests();
    accept("DelFriendRequest");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(sent<proto::DelFriendRequestData>("DelFriendRequest").friendid(), "p8");
    EXPECT_FALSE(exists("delete_friend_dialog"));
    EXPECT_EQ(rows("friend_list"), 1);
    EXPECT_EQ(text("friend_list/[0]/name_label"), "Ben");
    EXPECT_EQ(text("friend_count_label"), "Online: 0");
}

TEST_F(ChatTest, ThePagesLeadToEachOtherAndToTheNeighbours) {
    enter();
    openFriends();
    tap("btn_friend");
    settle();
    tap("btn_apply");
    settle();
    EXPECT_TRUE(exists("applications_page"));
    tap("btn_invite");
    EXPECT_TRUE(exists("invitation_page"));
    tap("btn_invite");
    tap("btn_friend");
    settle();
    EXPECT_TRUE(exists("friends_page"));
    EXPECT_EQ(find("second_view")->children().size(), 1u);

    refuse("GetMailListRequest", 1043, "ErrorResponse");
    tap("btn_bottomright");
    settle();
    EXPECT_TRUE(modules().empty());
    EXPECT_TRUE(exists("friends_page"));
    server().answer("GetMailListRequest", "GetMailListResponse", "{}");
    tap("btn_bottomright");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Mail});
    EXPECT_FALSE(exists("friends_page"));
    openFriends();
    tap("btn_invite");
    tap("btn_left");
    settle();
    EXPECT_EQ(modules().back(), ModuleId::Social);
}

TEST_F(ChatTest, InvitesByMail) {
    enter();
    const std::vector<std::string> emails{"a@b.org", "c@d.org"};
    CoreMVC::Facade::getInstance("CChatModuleFacade")->sendNotification(ChatNote::Invite, &emails);
    ASSERT_TRUE(server().waitFor("InvitePlayerCM"));
    const auto invitation = sent<proto::InvitePlayerCMData>("InvitePlayerCM");
    EXPECT_EQ(invitation.playerid(), "p1");
    EXPECT_EQ(std::vector<std::string>(invitation.emails().begin(), invitation.emails().end()), emails);
}

// --- applications ---

TEST_F(ChatTest, AnAnsweredApplicationLeavesTheList) {
    server().answer("GetApplyListRequest", "GetApplyListResponse",
                    R"({"players": [)" + joined({Ben, Cleo, Dan}) + "]}");
    enter();
    openFriends();
    tap("btn_apply");
    settle();
    EXPECT_EQ(text("apply_count_label"), "Waiting for you: 3");
    tap("apply_list/[1]/btn_accept");
    settle();
    tap("apply_list/[1]/btn_refuse");
    settle();

    const auto answers = allSent<proto::AcceptApplyRequestData>("AcceptApplyRequest");
    ASSERT_EQ(answers.size(), 2u);
    const auto& accepted = answers[0];
    const auto& refused = answers[1];
    EXPECT_EQ(accepted.type(), 1);
    ASSERT_EQ(accepted.ids_size(), 1);
    EXPECT_EQ(accepted.ids(0), "p8");
    EXPECT_EQ(refused.type(), 0);
    EXPECT_EQ(refused.ids(0), "p9");
    EXPECT_EQ(text("apply_count_label"), "Waiting for you: 1");
    EXPECT_EQ(text("apply_list/[0]/name_label"), "Ben");
}

// --- lessons ---

TEST_F(ChatTest, AFriendTeachesWhatHeIsMuchBetterAt) {
    answerFriends(joined({Ben}));
    enter("level: 30 logic: '399' health: '1'");
    openFriends();
    openRow(0, "btn_skill");
    EXPECT_EQ(text("count_label"), "1");
    tap("btn_learn");  // nothing is selected yet
    tap("img_skill5");
    tap("btn_learn");  // 300 points are not enough
    settle();
    EXPECT_TRUE(exists("description"));
    EXPECT_EQ(asked("AskLearnSkillRequest"), 0u);

    tap("img_skill2");
    EXPECT_EQ(picture("img_skill2"), "skill_s_btn.png");
    EXPECT_EQ(picture("img_skill5"), "skill_n_btn.png");
    tap("btn_learn");
    settle();
    const auto lesson = sent<proto::AskLearnSkillRequestData>("AskLearnSkillRequest");
    EXPECT_EQ(lesson.teacher(), "p7");
    EXPECT_EQ(lesson.skilltype(), 2);
    EXPECT_EQ(text("skillname_label"), "Logic");
    tap("lesson_done_dialog");
    EXPECT_EQ(text("count_label"), "0");
    EXPECT_EQ(text("my_skill2"), "599");

    tap("btn_learn");  // the selection has ended
    settle();
    EXPECT_EQ(asked("AskLearnSkillRequest"), 1u);
}

TEST_F(ChatTest, LessonsOpenWithTheLevel) {
    enter("level: 1");
    openFriends();
    openRow(0, "btn_skill");
    EXPECT_TRUE(exists("description"));
    EXPECT_FALSE(exists("learn_skill_page"));
}

TEST(FriendRules, TeachingNeedsAClearLead) {
    EXPECT_TRUE(canTeach(301, 0));
    EXPECT_FALSE(canTeach(300, 0));
    EXPECT_TRUE(canTeach(2147483647, -2147483647));
}

// --- chat ---

TEST_F(ChatTest, ShowsWhatBothSidesWrite) {
    answerFriends(joined({Ben, Cleo}));
    server().answer("GetChatMsgRequest", "GetChatMsgResponse",
                    R"({"msg": [{"time": 1394010423999, "msg": "Are you there?"}]})");
    server().answer("SendChatCM", host::Answer(std::vector<host::Reply>{}));
    setenv("TZ", "UTC", 1);
    tzset();
    enter();
    server().push("SendChatSM", R"({"playerid": "p7", "message": "I'm Ben"})");  // no chat is open
    settle();
    openFriends();
    server().disturb("GetChatMsgRequest", host::Fault::Repeat);
    openRow(0, "btn_chat");
    EXPECT_EQ(sent<proto::GetChatMsgRequestData>("GetChatMsgRequest").friendid(), "p8");
    EXPECT_EQ(text("title_label"), "Chat with Cleo");
    EXPECT_EQ(lines("friend"), Texts{"Are you there?"});
    EXPECT_EQ(lines("friend", "date_label"), Texts{"2014-3-5 9:7:3"});

    GameClock::getInstance().set(1394010423);
    tap("btn_send");  // nothing to send
    type("chat_input", "How %s are you?");
    tap("btn_send");
    EXPECT_EQ(lines("my", "date_label"), Texts{"2014-03-05 09:07:03"});
    EXPECT_EQ(text("chat_input"), "");
    ASSERT_TRUE(server().waitFor("SendChatCM"));
    const auto line = sent<proto::SendChatCMData>("SendChatCM");
    EXPECT_EQ(line.message(), "How %s are you?");
    EXPECT_EQ(line.from(), "p1");
    EXPECT_EQ(line.to(), "p8");
    server().push("SendChatSM", R"({"playerid": "p8", "message": "Fine!"})");
    settle();
    EXPECT_EQ(lines("my"), Texts{"How %s are you?"});
    EXPECT_EQ(lines("friend"), (Texts{"Are you there?", "Fine!"}));

    server().answer("GetChatMsgRequest", "GetChatMsgResponse", R"({"msg": []})");
    tap("chat_page/btn_back");
    settle();
    openRow(1, "btn_chat");
    EXPECT_EQ(lines("friend"), Texts{"I'm Ben"});
}

TEST_F(ChatTest, ALineThatComesInLeavesWhatThePlayerIsWriting) {
    answerFriends(joined({Cleo}));
    enter();
    openFriends();
    openRow(0, "btn_chat");
    type("chat_input", "Well, ");
    server().push("SendChatSM", R"({"playerid": "p8", "message": "Hello?"})");
    settle();
    EXPECT_EQ(lines("friend").back(), "Hello?");
    EXPECT_EQ(text("chat_input"), "Well, ");
}

TEST_F(ChatTest, AChatCanBeLeftWhenItsLinesAreRefused) {
    refuse("GetChatMsgRequest", 1043, "ErrorResponse");
    enter();
    openFriends();
    openRow(0, "btn_chat");
    tap("return_home_btn");
    settle();
    EXPECT_FALSE(exists("chat_page"));
    EXPECT_TRUE(find("second_view")->children().empty());
    openFriends();  // the module is still there
    EXPECT_TRUE(exists("friends_page"));
}

TEST_F(ChatTest, ALongChatIsScrolledToItsEnd) {
    answerFriends(joined({Cleo}));
    server().answer("GetChatMsgRequest", "GetChatMsgResponse", R"({"msg": []})");
    enter();
    for (int i = 0; i < 10; ++i) player().addMsgInfo({"p1", "p8", std::string(i * 50, 'x'), ""});
    openFriends();
    openRow(0, "btn_chat");
    const auto area = find<engine::ScrollView>("msg_scroll");
    EXPECT_FLOAT_EQ(area->scrolled().y, 100);
    float below = area->innerSize().height;
    for (int i = 2; i <= 11; ++i) {  // none covers another
        const auto bubble = find("mymsg_bg:" + std::to_string(i));
        EXPECT_LT(bubble->position().y, below);
        below = bubble->position().y - bubble->size().height;
    }
    EXPECT_GT(below, 0);
}

TEST_F(ChatTest, LinesAreMeasuredInWords) {
    signIn();  // loads the texts: the word has four letters
    const std::pair<int, int> cases[] = {{0, 1}, {1, 2}, {47, 2}, {48, 1}, {49, 2}, {96, 2}, {97, 3}};
    for (const auto& [length, lines] : cases)
        EXPECT_EQ(feature::linesFor(std::string(length, 'x'), 12), lines) << length;
}

}  // namespace
