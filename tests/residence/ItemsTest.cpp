#include "Item.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/StartTypes.h"
#include "engine/ui/Widgets.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/items/OwnedItem.h"
#include "tests/support/GameTest.h"

namespace {

// Ann's bag has 20 places.
class ItemsTest : public GameTest {
  protected:
    void open(const std::string& button, const std::string& items, int type = 1) {
        signIn("area: 1 houses: 1 diamond: 5");
        answerBag(items);
        server().answer("GetFurnitureAndBagInfoRequest", "GetFurnitureAndBagInfoResponse", R"({"bg": 9})");
        start(ModuleId::Domicile, type);
        settle();
        if (button.empty()) return;
        tap(button);
        settle();
    }
    void answerBag(const std::string& items) {
        server().answer("GetItemListRequest", "GetItemListResponse", "{\"items\": [" + items + "]}");
    }
    void tapAndSettle(const std::string& path) {
        tap(path);
        settle();
    }
    proto::GetItemListRequestData lastQuery() {
        return lastSent<proto::GetItemListRequestData>("GetItemListRequest");
    }
};

// --- the bag ---

TEST_F(ItemsTest, TheBagShowsItemsByKind) {
    open("DepositButton", R"({"id": "a", "itemid": 10136, "count": 3}, {"id": "x", "itemid": 1},
                             {"id": "c", "itemid": 30001, "wealthAddition": 7})");
    EXPECT_EQ(text("subTitleLable"), "(9/20)");
    EXPECT_EQ(rows("list"), 2);
    EXPECT_EQ(text("list/[0]/namelTitleLable"), "Painter card");
    EXPECT_EQ(text("list/[0]/itemCountLabel"), "3");
    EXPECT_TRUE(text("list/[1]/discriptionLable").starts_with("Gold +7%\r\n"));
    EXPECT_FALSE(find<engine::Widget>("MenuButton1")->bright);

    server().interfere([](const host::Request& request) -> std::optional<host::Answer> {
        if (request.name != "GetItemListRequest") return std::nullopt;
        return host::Reply("ErrorResponse", R"({"code": 1026})");
    });
    tapAndSettle("MenuButton6");
    EXPECT_FALSE(find<engine::Widget>("MenuButton1")->bright);  // the list is still that of all items
    server().interfere({});

    struct Case {
        const char* tab;
        int type;
        std::vector<int> subtypes;
    };
    const Case cases[] = {{"MenuButton2", 1, {}}, {"MenuButton4", 3, {1}}, {"MenuButton6", 3, {0}}};
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.tab);
        tapAndSettle(entry.tab);
        const auto query = lastQuery();
        EXPECT_EQ(query.itemtype(), entry.type);
        EXPECT_EQ(std::vector<int>(query.subtype().begin(), query.subtype().end()), entry.subtypes);
        EXPECT_FALSE(find<engine::Widget>(entry.tab)->bright);
        EXPECT_TRUE(find<engine::Widget>("MenuButton1")->bright);
        tap("list/[0]");
        EXPECT_FALSE(canTouch("useButton1"));  // only from among all items
        tap("closeButton");
    }
}

TEST_F(ItemsTest, ThePiecesOfAStackAreUsedAndSold) {
    open("DepositButton", R"({"id": "a", "itemid": 10137, "count": 2}, {"id": "b", "itemid": 10103})");
    tap("list/[1]");
    EXPECT_FALSE(canTouch("useButton1"));  // is given to somebody
    EXPECT_FALSE(canTouch("useButton2"));
    tap("closeButton");

    server().disturb("UseItemRequest", host::Fault::Repeat);
    tap("list/[0]");
    tapAndSettle("useButton1");
    EXPECT_EQ(sent<proto::UseItemRequestData>("UseItemRequest").itemid(), "a");
    EXPECT_EQ(text("up_ui/label_up_text"), "Well used!");
    tap("up_ui");
    EXPECT_EQ(text("list/[0]/itemCountLabel"), "1");
    EXPECT_EQ(text("subTitleLable"), "(9/20)");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::UsedAnItem});

    refuse("SellItemRequest", 1026);
    tap("list/[0]");
    tapAndSettle("useButton3");
    EXPECT_EQ(rows("list"), 2);
    accept("SellItemRequest");
    tap("list/[0]");
    tapAndSettle("useButton3");
    EXPECT_EQ(lastSent<proto::SellItemRequestData>("SellItemRequest").id(), "a");
    EXPECT_EQ(rows("list"), 1);
    EXPECT_EQ(text("subTitleLable"), "(8/20)");
}

TEST_F(ItemsTest, WeaponsHaveACard) {
    open("DepositButton", R"({"id": "a", "itemid": 10137}, {"id": "w", "itemid": 61001})");
    tapAndSettle("list/[1]/itemBackImage");
    EXPECT_EQ(asked("GetFightEquipInfoRequest"), 1u);
    EXPECT_FALSE(canTouch("btn_change"));
    tap("btn_back");
    EXPECT_FALSE(exists("btn_change"));
}

TEST_F(ItemsTest, FromTheNeighbourhoodTheBagLeadsBackHome) {
    open("", "", DomicileStart::FromCommunity);
    tap("bag/backButton");
    EXPECT_TRUE(modules().empty());
}

// --- crystals ---

TEST(SynthesisPreviewTest, TheBestCrystalCountsMost) {
    useGameData();
    OwnedItem crystals[3];
    const int values[] = {5, 9, 7};
    for (int i = 0; i < 3; ++i) {
        crystals[i].type = 3;
        crystals[i].subType = 0;
        crystals[i].wealthAddition = values[i];
    }
    const SynthesisPreview preview = previewSynthesis(crystals[0], crystals[1], crystals[2]);
    EXPECT_NE(preview.normal.find("12%"), std::string::npos) << preview.normal;
    EXPECT_NE(preview.quantum.find("15%"), std::string::npos) << preview.quantum;
}

constexpr const char* Crystals = R"(
    {"id": "a", "itemid": 30001, "wealthAddition": 5}, {"id": "b", "itemid": 30002, "wealthAddition": 1},
    {"id": "c", "itemid": 30001, "wealthAddition": 9}, {"id": "d", "itemid": 30003, "wealthAddition": 1},
    {"id": "e", "itemid": 30001, "wealthAddition": 7})";

TEST_F(ItemsTest, ThreeEqualCrystalsBecomeOne) {
    open("DepositButton", Crystals);
    tap("list/[2]");
    tapAndSettle("useButton2");
    EXPECT_EQ(text("addItemButton1/nameLable"), "Dim crystal");
    tap("normalSynthesisButton");
    EXPECT_FALSE(exists("synthesis_question"));  // two are missing

    tap("addItemButton2");
    EXPECT_EQ(rows("itemList"), 3);
    tap("itemList/[1]/addbutton");
    tap("addItemButton3");
    tap("itemList/[0]/addbutton");
    EXPECT_EQ(text("addItemButton3/nameLable"), "Dim crystal");
    EXPECT_FALSE(shown("aImage1"));
    tap("normalSynthesisButton");
    EXPECT_FALSE(exists("synthesis_question"));  // they differ

    tap("addItemButton2");
    tap("addItemButton2");
    EXPECT_EQ(text("itemList/[0]/itemName"), "Clear crystal");  // that was just there
    tap("itemList/[1]/addbutton");
    EXPECT_TRUE(shown("aImage1"));

    tap("quantumSynthesisButton");
    EXPECT_FALSE(exists("quantum_question"));  // too dear
    tap("btn_close");
    tap("normalSynthesisButton");
    tap("confirmButton");
    tick(3.4f);
    EXPECT_EQ(asked("CompositeRequest"), 0u);
    tap("normalSynthesisButton");
    EXPECT_FALSE(exists("synthesis_question"));
    answerBag(R"({"id": "n", "itemid": 30002})");
    tick(0.2f);
    settle();
    const auto request = sent<proto::CompositeRequestData>("CompositeRequest");
    EXPECT_EQ(request.type(), 2);
    EXPECT_EQ(request.itemid(), 30001);
    EXPECT_EQ(request.ids_size(), 3);
    EXPECT_EQ(request.ids(0), "c");
    tap("crystal_made");
    tap("addItemButton1");
    EXPECT_EQ(text("itemList/[0]/itemName"), "Clear crystal");
}

TEST_F(ItemsTest, WhoLeavesTheMachineStopsIt) {
    open("EnhancedSynthesiButton", R"({"id": "a", "itemid": 30001}, {"id": "b", "itemid": 30001},
                                      {"id": "c", "itemid": 30001})");
    tapAndSettle("crystalsButton");
    for (const char* place : {"addItemButton1", "addItemButton2", "addItemButton3"}) {
        tap(place);
        tap("itemList/[0]/addbutton");
    }
    tap("normalSynthesisButton");
    tap("confirmButton");
    tap("crystal_synthesis/backButton");
    tick(4);
    settle();
    EXPECT_EQ(asked("CompositeRequest"), 0u);
    tap("synthesis_door/backButton");
    settle();
    EXPECT_TRUE(exists("room"));
}

// --- friend cards ---

std::string cards(int without) {
    std::string items = R"({"id": "gold", "itemid": 10110})";
    for (int card = 10142; card >= 10136; --card)
        if (card != without)
            items +=
                R"(, {"id": "k)" + std::to_string(card) + R"(", "itemid": )" + std::to_string(card) + "}";
    return items;
}

TEST_F(ItemsTest, SevenFriendCardsBecomeAGoldenOne) {
    open("EnhancedSynthesiButton", cards(0));
    tapAndSettle("cardButton");
    tap("aKeySynthesisButton");
    tap("aKeySynthesisButton");
    refuse("CompositeRequest", 1026, "ErrorResponse");
    tap("beginSynthesisButton");
    tick(3.6f);
    settle();
    EXPECT_FALSE(exists("card_made"));
    accept("CompositeRequest");
    tap("beginSynthesisButton");
    tap("beginSynthesisButton");
    tick(3.6f);
    settle();
    ASSERT_EQ(asked("CompositeRequest"), 2u);
    const auto request = allSent<proto::CompositeRequestData>("CompositeRequest").at(1);
    EXPECT_EQ(request.type(), 1);
    EXPECT_EQ(request.itemid(), 10110);
    EXPECT_EQ(request.ids_size(), 7);
    EXPECT_EQ(request.ids(0), "k10136");
    EXPECT_EQ(request.ids(6), "k10142");
    EXPECT_TRUE(exists("card_made"));
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::Synthesised});

    tap("card_made");
    pipe(PipeCode::P_COMPOSITE_RES);  // once more
    EXPECT_FALSE(exists("card_made"));
    tap("backButton");
    tap("synthesis_door/backButton");
    EXPECT_TRUE(taskEvents().empty());
}

TEST_F(ItemsTest, AMissingFriendCardStopsTheSynthesis) {
    open("EnhancedSynthesiButton", cards(10139));
    tapAndSettle("cardButton");
    tap("aKeySynthesisButton");
    const auto pictureOn = [this](const char* place) {
        return std::dynamic_pointer_cast<engine::ImageView>(find(place)->childByTag(100))->image();
    };
    EXPECT_NE(pictureOn("addItemButton6"), "empty_img.png");
    EXPECT_EQ(pictureOn("addItemButton7"), "empty_img.png");
    tap("beginSynthesisButton");
    tick(4);
    settle();
    EXPECT_EQ(asked("CompositeRequest"), 0u);
}

}  // namespace
