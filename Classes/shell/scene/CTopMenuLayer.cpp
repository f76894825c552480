/*
 * Loads the bar's layout and ties its widgets to actions. A tap on a tab runs through selectTab,
 * which shows one panel and swaps the tab images; a menu button closes the menu first and then
 * starts a module or sends a pipe message. selectedTab_ remembers the tab whose image is drawn as
 * selected. Notices wait in a queue, and a timer sets the next one moving when none is on its way.
 */
#include "shell/scene/CTopMenuLayer.h"

#include "core/constants/Deployment.h"
#include "core/constants/Res.h"
#include "core/data/LanguageManager.h"
#include "core/feature/TextLines.h"
#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "engine/scene/Sprite.h"
#include "engine/sdk/Java.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Settings.h"
#include "engine/ui/Layout.h"

namespace {

// The widget's name in the layout, then the frames it shows while its tab is selected and while it
// is not.
struct Tab {
    const char* image;
    const char* selected;
    const char* normal;
};
constexpr int PersonalTab = 1;
constexpr int TabCount = 4;
// Entry 0 is empty so that a tab's number is also its index; 0 stands for no tab.
constexpr Tab Tabs[TabCount + 1] = {
    {},
    {"img_personal", "persional_s_btn.png", "persional_n_btn.png"},
    {"img_social", "social_s_btn.png", "social_n_btn.png"},
    {"img_city", "city_s_btn.png", "city_n_btn.png"},
    {"img_set", "set_s_btn.png", "set_n_btn.png"},
};

// Module and type are template arguments, not captures, so that each pair becomes a plain function
// that fits the pointer in MenuButton. The same holds for send.
template <int module, int type>
void open() {
    PipeManager::getInstance().startUpModule(module, type);
}
template <int message>
void send() {
    PipeManager::getInstance().sendMessage(message);
}

bool robotCanRise() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->hasRobotUpEvent();
}
// The same button leads to the upgrade page while the player has a robot upgrade waiting, and to
// the robot page otherwise, also when there is no player. The choice is made at the tap, not when
// the bar is built.
void openRobot() {
    PipeManager::getInstance().startUpModule(ModuleId::Personal,
                                             robotCanRise() ? PersonalStart::Upgrade : PersonalStart::Robot);
}
void openGuidePage() {
    engine::Java::callStatic("com/qv/Marovine/vx/MarovineClient", "openURL", deployment().guidePageUrl);
}

// A widget's name in the layout and what a tap on it does. A new menu entry needs only a new row
// in the table below.
struct MenuButton {
    const char* name;
    void (*act)();
};
constexpr MenuButton MenuButtons[] = {
    {"btn_fund", open<ModuleId::Personal, PersonalStart::Fund>},
    {"btn_credit", open<ModuleId::Personal, PersonalStart::Credit>},
    {"btn_status", open<ModuleId::Personal, PersonalStart::Status>},
    {"btn_robot", openRobot},
    {"btn_love", open<ModuleId::Social, 0>},
    {"btn_friend", send<PipeCode::P_SHOW_CHAT_VIEW>},
    {"btn_mail", open<ModuleId::Mail, MailStart::Mailbox>},
    {"btn_chat", open<ModuleId::Mail, MailStart::MessageCentre>},
    {"btn_news", open<ModuleId::News, NewsStart::Headline>},
    {"btn_welfare", open<ModuleId::News, NewsStart::Achievements>},
    {"btn_condition", open<ModuleId::News, NewsStart::Trends>},
    {"btn_explore", open<ModuleId::Explore, ExploreStart::Entrance>},
    {"btn_strategy", openGuidePage},
    {"btn_gm", open<ModuleId::Setting, SettingStart::Feedback>},
    {"btn_game_set", open<ModuleId::Setting, SettingStart::Settings>},
    {"btn_logout", send<PipeCode::P_LOGOUT>},
};

// Long titles take more time.
float secondsToCross(const std::string& title) {
    // Each line that linesFor counts adds 15 seconds, so a title of 3 lines crosses in 45. The
    // message's length plays no part.
    return 15.0f * static_cast<float>(feature::linesFor(title, 20));
}

}  // namespace

bool CTopMenuLayer::init() {
    if (!UILayer::init()) return false;
    swallowsTouches = false;
    const auto root = engine::loadLayout("MainTopUI.json");
    if (!root) return false;
    addChild(root);
    feature::onQuietTap(root, [this] {
        // The tutorial points into the open menu.
        const auto player = DataSource::getInstance().getPlayer();
        if (!player || !player->isGuilding) closeMenu();
    });
    bindTabs();
    // Hides the four panels and tells the listeners of MenuOpen that the menu is closed, so that
    // they start from a known state.
    showNavigator(0);
    bindMenuButtons();
    showPlayer();
    welcomeOnce();
    return true;
}

void CTopMenuLayer::bindTabs() {
    for (int tab = 1; tab <= TabCount; tab++) {
        // The tab's number is captured by value, because the loop variable is gone by the time of
        // the tap.
        feature::onQuietTap(find<engine::Widget>(Tabs[tab].image), [this, tab] {
            feature::continueGuide();
            selectTab(tab);
        });
    }
}

void CTopMenuLayer::bindMenuButtons() {
    for (const MenuButton& button : MenuButtons) {
        feature::onQuietTap(find<engine::Widget>(button.name), [this, act = button.act] {
            feature::continueGuide();
            // The menu closes before the action runs, so listeners have heard that it is closed
            // when a new screen starts to open.
            closeMenu();
            act();
        });
    }
}

void CTopMenuLayer::showPlayer() {
    const auto head = find<engine::ImageView>("head_icon");
    if (!head) return;
    head->setScale(0.6f);
    if (const auto player = DataSource::getInstance().getPlayer()) head->loadFrame(player->avatar);
    feature::onQuietTap(head, [] {
        feature::continueGuide();
        open<ModuleId::News, NewsStart::Achievements>();
    });

    const auto flash = std::make_shared<engine::Sprite>("icon_flash_animation_1.png");
    flash->setScale(1.6f);
    // The flash is a child of the picture, so half the picture's size puts it in the middle.
    flash->setPosition({head->size().width / 2, head->size().height / 2});
    head->addChild(flash);
    // The empty image comes first, so the flash vanishes for a moment in each round.
    flash->run(
        engine::repeatForever(engine::animate({Res::EMPTY_IMG, "icon_flash_animation_1.png",
                                               "icon_flash_animation_2.png", "icon_flash_animation_3.png"},
                                              0.3f)));
}

void CTopMenuLayer::welcomeOnce() {
    constexpr const char* Welcomed = "wellcomenews";
    engine::Settings& settings = engine::Settings::instance();
    if (settings.getBool(Welcomed)) return;
    // The flag is stored and flushed before the notice is queued, so the welcome comes only once,
    // even if the game ends before it has scrolled by.
    settings.set(Welcomed, true);
    settings.flush();
    const LanguageManager& texts = LanguageManager::getInstance();
    sysInfoSMRes({texts.getValue("WELCOME_MESSAGE_INFO_TITLE"), texts.getValue("WELCOME_MESSAGE_INFO")});
}

void CTopMenuLayer::showNavigator(int panel) {
    for (int tab = 1; tab <= TabCount; tab++)
        feature::setShown(find<engine::Widget>("panel_" + std::to_string(tab)), tab == panel);
    const bool open = panel != 0;
    // The post hands over the address of a local variable, so listeners must read the value during
    // the call and not keep the pointer.
    engine::NotificationCenter::instance().post(MenuOpen, &open);
    // Draws the current tab again as selected. For the personal tab this also brings the robot
    // button up to date.
    if (selectedTab_ != 0) changeImg(selectedTab_, true);
}

void CTopMenuLayer::selectTab(int tab) {
    if (tab == selectedTab_) return;
    showNavigator(tab);
    // showNavigator has just drawn the old tab as selected, since selectedTab_ still names it, so
    // it is set back only now. Going from 1 to 2 draws tab 1 selected, then normal, and then tab 2
    // selected.
    if (selectedTab_ != 0) changeImg(selectedTab_, false);
    selectedTab_ = tab;
    changeImg(tab, true);
}

void CTopMenuLayer::changeImg(int tab, bool selected) {
    if (auto image = find<engine::ImageView>(Tabs[tab].image))
        image->loadFrame(selected ? Tabs[tab].selected : Tabs[tab].normal);
    // The robot button belongs to the personal tab, so its picture is chosen anew whenever that
    // tab changes, in either direction.
    if (tab != PersonalTab) return;
    if (auto robot = find<engine::Button>("btn_robot"))
        robot->normalImage = robotCanRise() ? "common_up_robot.png" : "robot_btn_bg.png";
}

// showNavigator needs the old selectedTab_ and draws that tab as selected, so the normal image and
// the reset to 0 must follow it.
void CTopMenuLayer::closeMenu() {
    showNavigator(0);
    if (selectedTab_ != 0) changeImg(selectedTab_, false);
    selectedTab_ = 0;
}

// The first notice starts a timer that looks at the queue every second; later ones only join the
// queue. The timer ends itself when the queue is empty, and the next notice starts it again. A
// notice therefore waits for a tick before it appears.
void CTopMenuLayer::sysInfoSMRes(const SystemNotice& notice) {
    constexpr const char* Timer = "notices";
    notices_.push_back(notice);
    if (hasTimer(Timer)) return;
    every(Timer, 1, [this] {
        if (notices_.empty()) {
            cancelTimer(Timer);
        } else if (!noticeMoves_) {
            sysAction();
        }
    });
}

void CTopMenuLayer::sysAction() {
    const auto pattern = find<engine::Label>("notice_label");
    const auto panel = find<engine::Widget>("notice_panel");
    if (!pattern || !panel) return;
    noticeMoves_ = true;
    const SystemNotice& notice = notices_.front();
    // The label in the layout serves only as a pattern. Each notice moves a copy, so the next one
    // starts again from the pattern's place.
    const auto shown = std::static_pointer_cast<engine::Label>(pattern->clone());
    shown->setText(notice.title + ":" + notice.msg);
    panel->addChild(shown);
    // The copy travels to minus its own width at its old height: a label 300 wide ends at x =
    // -300. Then it removes itself through removeSysInfo.
    shown->run(engine::sequence(
        {engine::moveTo(secondsToCross(notice.title), {-shown->size().width, shown->position().y}),
         engine::callWithNode([this](engine::Node& node) { removeSysInfo(node); })}));
}

// The notice leaves the queue only here, when it has crossed. Until then the queue is not empty,
// which keeps the timer running, and noticeMoves_ keeps it from starting a second one.
void CTopMenuLayer::removeSysInfo(engine::Node& shown) {
    shown.removeFromParent();
    notices_.pop_front();
    noticeMoves_ = false;
}
