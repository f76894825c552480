#include <cmath>

#include "core/constants/Res.h"
#include "core/modules/ModuleId.h"
#include "core/ui/DoorLayer.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/scene/Sprite.h"
#include "engine/services/Files.h"
#include "tests/support/GameTest.h"

namespace {

constexpr const char* Layout = R"({"panel": "door", "size": [640, 360], "children": [
    {"image": "tree_3", "z": 5},
    {"button": "btn_show", "at": [100, 300]}, {"button": "btn_hide", "at": [100, 100]},
    {"panel": "panel", "at": [0, 0], "size": [300, 200], "children": [{"button": "btn_doorLayer_back"}]}]})";

class Door : public DoorLayer {
  public:
    explicit Door(std::string layout) : layout_(std::move(layout)) {}
    bool init() override {
        if (!DoorLayer::init(ModuleId::Fame, layout_)) return false;
        onTap("btn_show", [this] { onClickRightButton(); });
        onTap("btn_hide", [this] { onClickBackButton(); });
        addShips(*this, Ships::Both, "tree_3");
        return true;
    }

  private:
    std::string layout_;
};

class DoorLayerTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        const std::string layout = dataFolder() + "/door.json";
        ASSERT_TRUE(engine::Files::write(layout, Layout));
        start(ModuleId::Fame);
        settle();
        feature::showView(engine::create<Door>(layout), feature::ViewSlot::MainWithoutNavigator);
    }
    float panelX() { return find("panel")->position().x; }
    std::shared_ptr<engine::Sprite> ship(const std::string& frame) {
        for (const auto& child : find("door")->children())
            if (const auto sprite = std::dynamic_pointer_cast<engine::Sprite>(child);
                sprite && sprite->frame() == frame)
                return sprite;
        return nullptr;
    }
};

TEST_F(DoorLayerTest, ThePanelSlidesInAndOutOnceATime) {
    constexpr float In = -1, Out = 639;
    EXPECT_EQ(panelX(), Out);
    tick(0.2f);
    EXPECT_EQ(panelX(), In);
    for (const auto& [button, expected] :
         std::vector<std::pair<std::string, float>>{{"btn_show", In}, {"btn_hide", Out}, {"btn_hide", Out}}) {
        tap(button);
        tap(button);
        tick(0.2f);
        EXPECT_EQ(panelX(), expected) << button;
    }
}

TEST_F(DoorLayerTest, TheBackButtonEndsTheModule) {
    tick(0.2f);
    tap("btn_doorLayer_back");
    EXPECT_EQ(std::ranges::count(modules(), ModuleId::Fame), 0);
}

TEST_F(DoorLayerTest, AShipPassesBehindTheTree) {
    const auto passing = ship(Res::SPACESHIP), own = ship(Res::MY_SPACESHIP);
    ASSERT_TRUE(passing && own);
    EXPECT_EQ(passing->zOrder(), 4);
    const auto isAtASide = [&] { return passing->position().x == 890 || passing->position().x == -250; };
    EXPECT_TRUE(isAtASide());
    for (const float untilTheMiddle : {4.0f, 1.5f, 1.5f}) {
        tick(untilTheMiddle);
        EXPECT_NEAR(passing->position().x, 320, 25);
        EXPECT_NEAR(passing->position().y, 30, 2);
        tick(1.5f);
        EXPECT_TRUE(isAtASide());
    }
    EXPECT_EQ(own->position(), (engine::Point{890, 90}));
}

}  // namespace
