#include "social/chat/CChatApplyListLayer.h"

#include "social/chat/CChatModuleFacade.h"
#include "social/chat/CChatRequestProxy.h"

bool CChatApplyListLayer::init() {
    return PeoplePage::init() && open("ChatApplyListUI.json") && showList("apply_list");
}

void CChatApplyListLayer::showCount() {
    feature::fillText(this, "apply_count_label", people_.size());
}

void CChatApplyListLayer::fillRow(engine::Widget& row, const FriendInfo& person) {
    if (const auto head = row.find<engine::ImageView>("head_icon")) head->loadFrame(person.avatar());
    feature::setText(&row, "name_label", person.name());
    feature::fillText(&row, "level_label", person.level());
    feature::onTap(row.find<engine::Widget>("btn_accept"), [this, person] { answer(person, true); });
    feature::onTap(row.find<engine::Widget>("btn_refuse"), [this, person] { answer(person, false); });
}

void CChatApplyListLayer::answer(const FriendInfo& person, bool accepted) {
    choose(person);
    const ApplicationAnswer answer{accepted, {person.playerid()}};
    notify(ChatNote::AnswerApplication, &answer);
}
