/*
 * Compares the player's six skills with a friend's and lets the player ask for a lesson in one of
 * them. A tap on a picture calls select(), which stores the slot; learn() checks the difference
 * and sends the request. The server's confirmation leads to skillTeachRes(), which relies on slot_
 * still being set and then clears it. Slots and skill types are numbered differently, so
 * SkillTypes has to translate between them.
 */
#include "social/chat/CChatSkillTeachLayer.h"

#include <algorithm>
#include <iterator>

#include "core/data/StringUtil.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "social/chat/CChatModuleFacade.h"
#include "social/chat/CChatRequestProxy.h"

namespace {

// The skill types in the order of the layout's slots, which count from 1.
constexpr int SkillTypes[] = {1, 2, 4, 6, 3, 5};
// Follows the array, so the loops and the list of types can't drift apart.
constexpr int SlotCount = std::size(SkillTypes);

// Builds the layout's names: "img_skill" and 3 give "img_skill3".
std::string inSlot(const char* widget, int slot) {
    return widget + std::to_string(slot);
}

}  // namespace

// Without a player there is nothing to compare with, so the screen is refused before any layout is
// loaded.
bool CChatSkillTeachLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init() || !load("ChatLearnSkillUI.json")) return false;
    feature::fillText(this, "title_label", teacher_.name());
    if (const auto head = find<engine::ImageView>("head_icon")) head->loadFrame(teacher_.avatar());
    feature::setText(this, "positon_label", FriendTitles().of(teacher_));
    // The lessons left for today: 1, or 0 once the player has the TaughtToday effect.
    feature::setText(this, "count_label", player->hasBuff(Effects::TaughtToday) ? 0 : 1);

    for (int slot = 1; slot <= SlotCount; ++slot) {
        // Slot 4, for example, shows type 6. Widget names take the slot, values take the type.
        const int type = SkillTypes[slot - 1];
        feature::fillText(this, inSlot("value_skill", slot), skillValue(teacher_, type));
        feature::setText(this, inSlot("my_skill", slot), player->getSkillValue(type));
        // The slot is captured by value, since the loop variable is gone when the tap comes.
        onTap(inSlot("img_skill", slot), [this, slot] { select(slot); });
    }
    onTap("btn_learn", [this] { learn(); });
    // Asks the server for the friends again; the reply opens the list in the same view slot as
    // this screen.
    onTap("btn_back", [this] { notify(ChatNote::GetFriends); });
    bindHome(0);  // the module stays
    return true;
}

// Goes through all the slots and not just the new one, so that the slot selected before gets its
// plain look back.
void CChatSkillTeachLayer::select(int selected) {
    slot_ = selected;
    for (int slot = 1; slot <= SlotCount; ++slot) {
        const bool isSelected = slot == selected;
        if (const auto image = find<engine::ImageView>(inSlot("img_skill", slot)))
            image->loadFrame(isSelected ? "skill_s_btn.png" : "skill_n_btn.png");
        for (const char* label : {"name_skill", "value_skill"})
            if (const auto text = find<engine::Label>(inSlot(label, slot)))
                text->color = isSelected ? engine::Color{0, 0, 0} : engine::Color{255, 255, 255};
    }
}

// Does nothing until a skill is selected. The difference must be above 300: with 350 of one's own,
// a friend's 650 is not enough and 651 is. Otherwise a prompt names the skill, and no request is
// sent.
void CChatSkillTeachLayer::learn() {
    const auto player = DataSource::getInstance().getPlayer();
    if (slot_ == 0 || !player) return;
    const int type = SkillTypes[slot_ - 1];
    if (canTeach(skillValue(teacher_, type), player->getSkillValue(type))) {
        // The notification carries a pointer to this local value, so its receiver must be done
        // with it when notify() returns.
        const Lesson lesson{teacher_.playerid(), type};
        notify(ChatNote::LearnSkill, &lesson);
        return;
    }
    feature::showPrompt("CHAT_ATTR_NOENOUGH_INFO",
                        feature::languageText("CHAT_SKILL_TEACH_" + std::to_string(type)));
}

// Runs on the server's confirmation. The popup takes the skill's name from the label of the
// selected slot, so slot_ may be cleared only at the end.
void CChatSkillTeachLayer::skillTeachRes() {
    if (slot_ == 0) return;
    const auto name = find<engine::Label>(inSlot("name_skill", slot_));
    openPopup("LearnSkillFinishUI.json")
        .fill("teach_info_label", teacher_.name())
        .text("skillname_label", name ? name->text() : "");
    feature::setText(this, "count_label", 0);

    // Shown at once; the player's record follows with the server's next push.
    constexpr long long LessonGain = 200;
    // Adds to the number on the label and leaves the player's record alone: "400" becomes "600".
    if (const auto own = find<engine::Label>(inSlot("my_skill", slot_)))
        own->setText(std::to_string(StringUtil::getIntValue(own->text()) + LessonGain));
    // Another request needs a new selection first, as learn() stops at 0.
    slot_ = 0;
}
