#include "social/chat/CChatFriendListLayer.h"

#include <algorithm>

#include "core/platform/ResolutionAdapter.h"
#include "social/chat/CChatModuleFacade.h"

namespace {

// Moves a row's buttons in or out, and then shows the arrow for the way back.
void slide(const std::shared_ptr<engine::Widget>& buttons, bool in) {
    const float edge = ResolutionAdapter::getInstance().rightX;
    buttons->run(engine::sequence({engine::moveTo(0.5f, {in ? edge - buttons->size().width : edge, 0}),
                                   engine::callWithNode([in](engine::Node& moved) {
                                       feature::setShown(moved.find<engine::Widget>("btn_left"), !in);
                                       feature::setShown(moved.find<engine::Widget>("btn_right"), in);
                                   })}));
}

}  // namespace

bool CChatFriendListLayer::init() {
    sortOnlineFirst(people_);
    return PeoplePage::init() && open("ChatFriendListUI.json", "btn_bottom") && showList("friend_list");
}

void CChatFriendListLayer::showCount() {
    feature::fillText(this, "friend_count_label", std::ranges::count(people_, 1, &FriendInfo::isonline));
}

void CChatFriendListLayer::fillRow(engine::Widget& row, const FriendInfo& person) {
    if (const auto head = row.find<engine::ImageView>("head_icon")) {
        head->loadFrame(person.avatar());
        if (person.isonline() == 0) feature::setShown(head->find<engine::Widget>("offline_panel"), true);
        feature::setText(head.get(), "msgcount_label", person.msg());
        feature::setShown(head->find<engine::Widget>("msgcount_bg"), person.msg() != 0);
    }
    feature::setText(&row, "name_label", person.name());
    feature::fillText(&row, "level_label", person.level());
    feature::fillText(&row, "robot_label", person.armorlevel());
    feature::fillText(&row, "postion_label", titles_.of(person));
    bindRow(row, person);
}

void CChatFriendListLayer::bindRow(engine::Widget& row, const FriendInfo& person) {
    const auto bind = [&row](const char* name, feature::TapAction action) {
        feature::onTap(row.find<engine::Widget>(name), std::move(action));
    };
    row.onTouch([this, id = person.playerid()](engine::Widget&, engine::TouchEvent event) {
        if (event == engine::TouchEvent::Ended) notify(ChatNote::GetPlayerCard, &id);
    });
    if (const auto buttons = row.find<engine::Widget>("btn_panel")) {
        const std::weak_ptr<engine::Widget> moved = buttons;
        bind("btn_left", [moved] { slide(moved.lock(), true); });
        bind("btn_right", [moved] { slide(moved.lock(), false); });
        feature::setShown(buttons->find<engine::Widget>("btn_right"), false);
    }
    bind("btn_chat", [this, person] { notify(ChatNote::ShowChat, &person); });
    bind("btn_skill", [this, person] {
        if (!LevelOpenUtil::isShowLevelTip(ELevelOpen::TeachSkill))
            notify(ChatNote::ShowSkillTeaching, &person);
    });
    LevelOpenUtil::setLevelTipVisible(row.find<engine::Widget>("btn_skill"), lessons_);
    bind("btn_delete", [this, person] { confirmDelete(person); });
}

void CChatFriendListLayer::confirmDelete(const FriendInfo& person) {
    choose(person);
    openPopup("DelFriendUI.json").fill("info_label", person.name()).onTap("btn_confirm", [this] {
        notify(ChatNote::DeleteFriend, &chosenId());
    });
}
