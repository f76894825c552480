/*
 * Plays the mailbox and the message centre against a test server: answers are prepared first, then
 * the mail module is started on one of its pages, touched, and checked by its labels and by the
 * requests that reached the server. MailTest holds the helpers for both pages, and
 * MessageCentreTest adds pushed chat lines. Prepared mails are JSON pieces that are joined into
 * one list answer. Request counts run from the sign-in unless a test clears them, so the list
 * request made on opening is part of them.
 */
#include "Mail.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "core/feature/TextLines.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/ui/Widgets.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/mail/MailRules.h"
#include "tests/support/GameTest.h"

namespace {

using Ids = std::vector<std::string>;

class MailTest : public GameTest {
  protected:
    // The player string overrides fields of the signed-in player. The push channel is opened
    // before the module starts, so that push() can reach the page. A test may call this several
    // times to come back as another player.
    void enter(int type, const std::string& player = "level: 30") {
        signIn(player);
        openPushChannel();
        start(ModuleId::Mail, type);
        settle();
    }
    // The answer has to be in place before enter(), since opening the mailbox asks for the list.
    // The argument is the inside of a JSON array, so an empty string gives an empty mailbox.
    void openMails(const std::string& mails) {
        server().answer("GetMailListRequest", "GetMailListResponse", R"({"mails": [)" + mails + "]}");
        enter(MailStart::Mailbox);
    }
    // The first panel of that name is the pattern.
    static std::string row(int number) { return "item_panel:" + std::to_string(number + 1) + "/"; }
    void touchMail(int number) { tap(row(number) + "mailinfo_bg"); }

    // Works for each request type with a repeated mails field and keeps the order in which the ids
    // were sent.
    template <class Message>
    Ids mailsOf(const std::string& name) {
        const auto message = sent<Message>(name);
        return {message.mails().begin(), message.mails().end()};
    }
    Ids deleted() { return mailsOf<proto::DelMailRequestData>("DelMailRequest"); }
    Ids taken() { return mailsOf<proto::GetMailItemRequestData>("GetMailItemRequest"); }
    // Opening the mailbox counts as one, so 2 means that the list was loaded once more.
    std::size_t lists() { return asked("GetMailListRequest"); }
};

// The ttl is one second more than a day, which shows how days are rounded. The %s in the content
// must reach the label as it stands and not be used as a format.
constexpr const char* LetterMail =
    R"({"id": "m1", "title": "Hello", "content": "100%s", "ttl": 86401, "read": 0})";
// Exactly one day is left. The second item has an id without a name, so its line reads " X 1".
constexpr const char* GiftMail =
    R"({"id": "m2", "title": "Gift", "content": "For you", "ttl": 86400, "read": 0,
    "gold": 500, "credit": 15, "items": [{"itemid": 10103, "number": 3}, {"itemid": 99999, "number": 1}]})";
// Already read, but with experience still attached, so it is both something to take and something
// to ask about before deleting.
constexpr const char* LessonMail =
    R"({"id": "m3", "title": "Well done", "content": "", "ttl": 0, "read": 1, "exp": 7})";
// The enterpriseId field carries the whole advert, separated by commas: the company, the price,
// then one piece for each offer.
constexpr const char* AdvertMail = R"({"id": "m4", "title": "Spa", "content": "", "ttl": 9, "read": 0,
    "enterpriseId": "p7:1,800,Health +12,Glamour +5"})";

// The first piece is the company, the second the price, and the rest are offers. An advert without
// a price costs "0", and one that starts with a comma has an empty company but is still parsed.
TEST(MailRules, AnAdvertNamesItsCompanyPriceAndOffers) {
    const Advert full = parseAdvert("p7:1,800,Health +12,Glamour +5");
    EXPECT_EQ(full.enterpriseId, "p7:1");
    EXPECT_EQ(full.price, "800");
    EXPECT_EQ(full.lines, (Ids{"Health +12", "Glamour +5"}));
    EXPECT_EQ(parseAdvert("p7:1").price, "0");
    EXPECT_EQ(parseAdvert(",800").enterpriseId, "");
}

TEST_F(MailTest, AnUnknownStartShowsNothing) {
    enter(0);
    EXPECT_EQ(lists(), 0u);
    EXPECT_TRUE(find("second_view")->children().empty());
}

TEST_F(MailTest, ListsTheMails) {
    openMails(joined({LetterMail, GiftMail, LessonMail, AdvertMail}));
    // Three of the four are unread; only LessonMail comes with read set to 1.
    EXPECT_EQ(text("count_label"), "3");
    // Days are rounded up: 86401 seconds are 2 days, 86400 are 1, and 0 stays 0.
    const char* days[] = {"Days left: 2", "Days left: 1", "Days left: 0"};
    for (int i = 0; i < 3; ++i) EXPECT_EQ(text(row(i + 1) + "commontime_label"), days[i]);
    // Only the plain letter goes without an icon. The advert in the last row has one too, and
    // shows its shop label in place of the days.
    const bool hasIcon[] = {false, true, true, true};
    for (int i = 0; i < 4; ++i) {
        EXPECT_EQ(shown(row(i + 1) + "file_icon"), hasIcon[i]) << i;
        EXPECT_EQ(shown(row(i + 1) + "shop_label"), i == 3) << i;
        EXPECT_EQ(shown(row(i + 1) + "commontime_label"), i != 3) << i;
    }
}

TEST_F(MailTest, ATouchOpensAMailAndTellsTheServerOnce) {
    openMails(joined({LetterMail, GiftMail}));
    touchMail(1);
    EXPECT_EQ(text("mailinfo_label"), "100%s");
    // The count drops from 2 to 1 at once, without the list being loaded again.
    EXPECT_EQ(text("count_label"), "1");
    // A second touch on an open mail closes it, and a third opens it again.
    touchMail(1);
    EXPECT_FALSE(exists("mail_detail"));
    touchMail(1);
    EXPECT_TRUE(exists("mail_detail"));
    // Nothing has settled since the touches, so the message has to be waited for. The later wait
    // for two of them also makes sure that at(0) has something to read.
    ASSERT_TRUE(server().waitFor("SetMailReadCM"));
    touchMail(2);
    EXPECT_EQ(text("mailinfo_label"), "For you");
    ASSERT_TRUE(server().waitFor("SetMailReadCM", 2));
    const auto flag = allSent<proto::SetMailReadCMData>("SetMailReadCM").at(0);
    EXPECT_EQ(flag.mailid(), "m1");
    EXPECT_EQ(flag.read(), 0);
}

TEST_F(MailTest, TakesWhatIsAttachedToOneMail) {
    openMails(joined({LetterMail, GiftMail}));
    touchMail(2);
    EXPECT_EQ(text("rewardinfo_label:2"), "Friendship card X 3");
    EXPECT_EQ(text("rewardinfo_label:3"), " X 1");
    EXPECT_EQ(text("rewardinfo_label:4"), "Gold: 500");
    EXPECT_EQ(text("rewardinfo_label:5"), "Credit: 15");

    // After a refusal the attachments must stay in the mail, so that the player can try again.
    refuse("GetMailItemRequest", 1043);
    tap("btn_getreward");
    settle();
    EXPECT_TRUE(exists("rewardinfo_label:2"));
    // Forgets the list request from the opening as well. The 0 below then shows that taking from
    // one mail does not reload the list, and the 1 at the end that deleting does.
    server().forgetRequests();
    accept("GetMailItemRequest");
    tap("btn_getreward");
    settle();
    EXPECT_EQ(taken(), Ids{"m2"});
    EXPECT_EQ(lists(), 0u);
    EXPECT_FALSE(exists("rewardinfo_label:2"));

    // The same button changes its task once the mail is emptied, so the next tap on it deletes.
    EXPECT_EQ(find<engine::Button>("btn_getreward")->title, "Delete");
    tap("btn_getreward");
    settle();
    EXPECT_EQ(deleted(), Ids{"m2"});
    EXPECT_EQ(lists(), 1u);
}

TEST_F(MailTest, TakesAllAtOnce) {
    openMails(joined({LetterMail, GiftMail, LessonMail, AdvertMail}));
    tap("btn_oneget");
    settle();
    // The letter has nothing attached, and the advert is left out although it shows an icon.
    EXPECT_EQ(taken(), (Ids{"m2", "m3"}));
    EXPECT_EQ(lists(), 2u);
}

TEST_F(MailTest, AsksBeforeItDeletesGifts) {
    openMails(joined({LetterMail, GiftMail, LessonMail}));
    // LessonMail is the only read mail and still holds experience, which is why the dialog comes
    // up.
    tap("btn_delread");
    EXPECT_TRUE(exists("delete_read_dialog"));
    // A tap on the dialog itself closes it without deleting; only the confirm button sends the
    // request.
    tap("delete_read_dialog");
    EXPECT_FALSE(exists("delete_read_dialog"));
    tap("btn_delread");
    tap("btn_confirmDel");
    settle();
    // The unread letter and the unread gift are spared.
    EXPECT_EQ(deleted(), Ids{"m3"});
    EXPECT_EQ(lists(), 2u);
}

TEST_F(MailTest, DeletesReadLettersWithoutAsking) {
    openMails(joined({LetterMail, GiftMail}));
    // Opening the letter is enough to make it count as read for the delete button. It has nothing
    // attached, so the request goes out without a dialog.
    touchMail(1);
    tap("btn_delread");
    settle();
    EXPECT_EQ(deleted(), Ids{"m1"});
}

// Both buttons must stay quiet here: a request with no mail ids in it would be pointless.
TEST_F(MailTest, AnEmptyMailboxHasNothingToTakeOrDelete) {
    openMails("");
    EXPECT_EQ(text("count_label"), "0");
    tap("btn_oneget");
    tap("btn_delread");
    settle();
    EXPECT_EQ(asked("GetMailItemRequest"), 0u);
    EXPECT_EQ(asked("DelMailRequest"), 0u);
}

TEST_F(MailTest, AnOpenedMailIsInView) {
    std::string mails = GiftMail;
    // One mail and eleven copies make twelve rows. All share the id m2, so a row can only be told
    // by its position.
    for (int i = 0; i < 11; ++i) mails += std::string(", ") + GiftMail;
    openMails(mails);
    // Goes from the last row up to the first, so the list has to scroll both to its end and back.
    // The head of the opened mail must lie within the scroll area at its lower and its upper edge.
    for (const int number : {12, 6, 1}) {
        touchMail(number);
        const auto area = find("mail_scroll")->worldBounds();
        const auto head = find(row(number) + "mailinfo_bg")->worldBounds();
        EXPECT_GE(head.origin.y, area.origin.y) << number;
        EXPECT_LE(head.origin.y + head.size.height, area.origin.y + area.size.height) << number;
    }
}

TEST_F(MailTest, ThePagesLeadOn) {
    openMails(LetterMail);
    tap("btn_right");
    EXPECT_TRUE(exists("messages_page"));
    tap("btn_left");
    settle();
    EXPECT_TRUE(exists("mail_page"));
    // Coming back must replace the page before it; a second child would mean that pages pile up.
    EXPECT_EQ(find("second_view")->children().size(), 1u);
    for (const char* page : {"mail_page", "messages_page"}) {
        EXPECT_TRUE(exists(page));
        tap("btn_back");
        EXPECT_TRUE(modules().empty());
        EXPECT_TRUE(find("second_view")->children().empty());
        // Opens the message centre for the second turn of the loop, where the same back button is
        // tried.
        start(ModuleId::Mail, MailStart::MessageCentre);
    }
}

TEST_F(MailTest, ARefusedReloadLeavesNoDeadMailbox) {
    openMails(GiftMail);
    // The mailbox is already open when its reload is refused. The old page must go rather than
    // stay on screen without a working module behind it.
    refuse("GetMailListRequest", 1043, "ErrorResponse");
    start(ModuleId::Mail, MailStart::Mailbox);  // as the top menu does
    settle();
    EXPECT_FALSE(exists("mail_page"));
}

TEST_F(MailTest, TheWayToTheFriendsMayBeRefused) {
    openMails(GiftMail);
    start(ModuleId::Chat);
    refuse("GetFriendListRequest", 1043, "ErrorResponse");
    tap("btn_left");
    settle();
    // After the refused friend list the mailbox must still react to touches.
    touchMail(1);
    EXPECT_TRUE(exists("mail_detail"));
    server().answer("GetFriendListRequest", "GetFriendListResponse", "{}");
    tap("mail_page/btn_left");
    settle();
    EXPECT_TRUE(exists("friends_page"));
    EXPECT_TRUE(modules().empty());
}

// --- message centre ---

class MessageCentreTest : public MailTest {
  protected:
    // The texts are pasted into the JSON without escaping, so they must not contain quotes or
    // backslashes. The default writer is somebody other than the player, whose id is p1.
    void push(const std::string& channel, const std::string& message, const std::string& writer = "p7") {
        server().push("SendMsgSM", R"({"title": "Ben", "id": ")" + writer + R"(", "channel": ")" + channel +
                                       R"(", "message": ")" + message + R"("})");
        settle();
    }
    int lineCount() { return rows("message_list"); }
    // Counts from 0 by position in the list, unlike row(), which counts mails from 1.
    std::string line(int index) { return text("message_list/[" + std::to_string(index) + "]/info_label"); }
};

TEST_F(MessageCentreTest, EachChannelKeepsItsLastLines) {
    enter(MailStart::MessageCentre, "assn: 3");
    push("1", "Only for us");
    for (int i = 1; i <= 21; ++i) push("0", "Line " + std::to_string(i));
    // There is no channel 7; its line must not turn up in the open one.
    push("7", "Nowhere");
    EXPECT_EQ(lineCount(), 20);
    EXPECT_EQ(line(0), "Line 2");
    EXPECT_EQ(line(19), "Line 21");
    tap("btn_news2");
    EXPECT_EQ(text("message_type_label"), "League");
    EXPECT_EQ(picture("btn_news2"), "news_s_btn.png");
    EXPECT_EQ(picture("btn_news1"), "news_n_btn.png");
    EXPECT_EQ(lineCount(), 1);
}

TEST_F(MessageCentreTest, TheLongestLineStaysInItsRow) {
    enter(MailStart::MessageCentre);
    // Wide text is the hard case for the layout: the label has to end within the row's width and,
    // if it wraps, within its height.
    push("0", std::string(feature::LongestLine, 'x'));
    const auto row = find("message_list/[0]"), words = find("message_list/[0]/info_label");
    EXPECT_LE(words->position().x + words->size().width, row->size().width);
    EXPECT_LE(words->size().height, row->size().height);
}

TEST_F(MessageCentreTest, ChannelsAreForMembers) {
    // A league id of 0 or -1 means no league. The company channel opens for work 'p7:1' or an
    // enterprise of one's own, but not for work '3'. A channel that is closed to the player leaves
    // the label at City.
    const struct {
        const char *player, *league, *company;
    } cases[] = {{"assn: 0 work: '3'", "City", "City"},
                 {"assn: -1 work: 'p7:1'", "City", "Company"},
                 {"assn: 5 enterprise: 'p1:1'", "League", "Company"}};
    for (const auto& [player, league, company] : cases) {
        enter(MailStart::MessageCentre, player);
        tap("btn_news2");
        EXPECT_EQ(text("message_type_label"), league) << player;
        // Goes back to the city first. Otherwise a refused company channel would leave League on
        // the label in the last case, and City could not be told from it.
        tap("btn_news1");
        tap("btn_news3");
        EXPECT_EQ(text("message_type_label"), company) << player;
    }
}

TEST_F(MessageCentreTest, SendsALineToTheOpenChannel) {
    enter(MailStart::MessageCentre);
    // The server takes the line but sends nothing back, so the test decides when the line returns.
    server().answer("SendMsgCM", host::Answer(std::vector<host::Reply>{}));
    tap("btn_send");  // nothing to send
    type("message_input", std::string(300, 'x'));
    EXPECT_EQ(text("message_input").size(), 200u);  // what fits into a friend's datagram
    type("message_input", "How %s are you?");
    tap("btn_send");
    EXPECT_EQ(text("message_input"), "");
    ASSERT_TRUE(server().waitFor("SendMsgCM"));
    const auto line = sent<proto::SendMsgCMData>("SendMsgCM");
    EXPECT_EQ(line.message(), "How %s are you?");
    EXPECT_EQ(line.channel(), "0");
    // The player's own line is not added on sending; it appears only when the server pushes it.
    // Adding it in both places would show it twice.
    EXPECT_EQ(lineCount(), 0);
    push("0", "How %s are you?", "p1");  // the server sends it to everybody
    EXPECT_EQ(lineCount(), 1);
    // Exactly one event: the tap with an empty input and the returning line add none of their own.
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::WroteToTheCity});
}

TEST_F(MessageCentreTest, AWriterCanBecomeAFriend) {
    enter(MailStart::MessageCentre);
    push("0", "My own", "p1");
    push("0", "Hello");
    tap("message_list/[0]/title_label");
    settle();
    // Touching one's own line must not ask for a player card.
    EXPECT_EQ(asked("GetPlayerInfoRequest"), 0u);
    tap("message_list/[1]/title_label");
    settle();
    EXPECT_EQ(text("labName"), "Ben");
    // Codes 1 and 500 have texts of their own for this request, while 1043 shows the general text
    // for its number. After each refusal the card stays open for another try.
    const std::pair<int, const char*> refusals[] = {{1, "WORK_ADD_FRIEND_RES_ERROR_TWO_INFO"},
                                                    {500, "WORK_ADD_FRIEND_RES_ERROR_ONE_INFO"},
                                                    {1043, "ERROR_1043"}};
    for (const auto& [code, told] : refusals) {
        refuse("AddFriendRequest", code);
        tap("btn_addFriend");
        settle();
        EXPECT_EQ(text("description"), feature::languageText(told));
        EXPECT_TRUE(exists("labName"));
        tick(4);
    }
    // Drops the three refused requests, so that the one read below is the accepted one.
    server().forgetRequests();
    accept("AddFriendRequest");
    tap("btn_addFriend");
    settle();
    EXPECT_EQ(sent<proto::AddFriendRequestData>("AddFriendRequest").friendid(), "p7");
    EXPECT_FALSE(exists("labName"));
    EXPECT_TRUE(exists("messages_page"));
}

TEST_F(MessageCentreTest, FriendshipOpensWithTheLevel) {
    // Overrides the level of 30 that enter() gives by default. The button can still be tapped, but
    // it shows a message and no request leaves the client.
    enter(MailStart::MessageCentre, "level: 1");
    push("0", "Hello");
    tap("message_list/[0]/title_label");
    settle();
    tap("btn_addFriend");
    settle();
    EXPECT_EQ(asked("AddFriendRequest"), 0u);
    EXPECT_TRUE(exists("description"));
}

TEST_F(MessageCentreTest, LeadsToTheCitysInhabitants) {
    enter(MailStart::MessageCentre);
    tap("btn_right");
    settle();
    EXPECT_FALSE(exists("messages_page"));
    // The mail module stays in the list beneath the social one, although its page is gone.
    EXPECT_EQ(modules(), (std::vector<int>{ModuleId::Mail, ModuleId::Social}));
}

TEST_F(MailTest, AnOfferTellsItsResultOverTheMailbox) {
    openMails(AdvertMail);
    touchMail(1);
    // The new amount of gold comes in the same answer as the result, so the panel shows the 7 that
    // is left and not the amount before the purchase. The price of 800 comes from the advert.
    server().answer(
        "ConsumePrivateEnterpriseAdRequest",
        std::vector<host::Reply>{{"ConsumePrivateEnterpriseAdResponse"}, attributeChange("gold", 7)});
    tap("btn_consume");
    settle();
    EXPECT_EQ(text("lab_itemPrice"), "800 gold");
    EXPECT_EQ(text("lab_myCashGod"), "7 gold");
    tap("root");
    settle();
    EXPECT_FALSE(exists("root"));
    EXPECT_TRUE(exists("mail_scroll"));
    EXPECT_EQ(asked("GetEnterpriseListRequest"), 0u);  // that is for the business district
}

}  // namespace
