#include "shell/tutorial/DialogGuid.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Widgets.h"

namespace {

enum Speaker { Npc, Player };

}  // namespace

bool DialogGuid::init() {
    if (!BaseGuild::init()) return false;
    feature::setText(this, "lbl_Name", convertString("{:name}"));
    lines_ = ConfigManager::getInstance().getConfig(Res::DATA_GUILD_GUIDE_INFO_JSON);
    return true;
}

QVJson DialogGuid::lineOf(int speaker) const {
    return lines_.getSubDictionary(engine::formatText("%d_%d_%d", index(), speaker, subStep()));
}

void DialogGuid::setStepVisible() {
    hideParts();
    showTouchFrame();
    const QVJson npcLine = lineOf(Npc), playerLine = lineOf(Player);
    if (const auto npc = find<engine::ImageView>("img_npc")) {
        npc->visible = static_cast<bool>(npcLine);
        if (npcLine) npc->loadFrame(npcLine.getItemStringValue("icon"));
    }
    if (npcLine) feature::setText(this, "label_say", convertString(npcLine.getItemStringValue("text")));
    if (const auto player = find("img_Player")) player->visible = static_cast<bool>(playerLine);
    if (playerLine) feature::setText(this, "labPlayerSay", playerLine.getItemStringValue("text"));
}

void DialogGuid::updatePointer() {
    BaseGuild::updatePointer();
    setArrowShown(!isPointing());
}

bool DialogGuid::onTouchOutside(engine::Point point) {
    if (pointsAt(point)) return false;
    if (!isPointing() || speechCovers(point)) skipHint();
    return true;
}
