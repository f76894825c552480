#include "social/social/CSocialHomeLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/social/SocialMediators.h"
#include "social/social/SocialWidgets.h"

namespace {

// A level's row tells from which heat on it holds.
struct LevelRow {
    std::string relation, from, attributeMax;
    engine::Color color;
};

std::vector<LevelRow> levelRows() {
    constexpr engine::Color Colors[] = {{202, 198, 60}, {200, 179, 59}, {202, 148, 59}, {198, 132, 59},
                                        {200, 129, 60}, {202, 110, 58}, {202, 90, 59},  {199, 75, 58},
                                        {205, 53, 53},  {193, 27, 26}};
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_LEVEL_JSON);
    std::vector<LevelRow> rows;
    int from = 0;
    for (int level = 1; level <= static_cast<int>(std::size(Colors)); ++level) {
        const QVJson row = table.getSubDictionary(level);
        if (!row) continue;
        rows.push_back({row.getItemStringValue("type"), std::to_string(from),
                        std::to_string(row.getItemIntValue("attribute_max", -1)), Colors[rows.size()]});
        from = row.getItemIntValue("social_max");
    }
    return rows;
}

}  // namespace

bool CSocialHomeLayer::init() {
    if (!Screen::init() || !load("SocialFriendUI.json")) return false;
    feature::fillText(this, "friend_title_label", DataSource::getInstance().npcKeys().size());
    followPlayer([this] {
        if (findOptional("social_count_value_label"))
            social::showSocialCount(*this, "social_count_value_label");
    });
    initNpcList();
    onTap("btn_addcount", [this] { notify(SocialNote::GetSocialCountOffer); });
    onTap("btn_socialinfo", [this] { showSocialInfoView(); });
    onTap("btn_back", [] { social::leave(); });
    onTap("btn_left", [this] {
        feature::leaveFor(shared_from_this(), ModuleId::Social, ModuleId::Mail, MailStart::MessageCentre);
    });
    onTap("btn_right", [this] { feature::leaveForFriends(shared_from_this(), ModuleId::Social); });
    return true;
}

void CSocialHomeLayer::initNpcList() {
    const DataSource& store = DataSource::getInstance();
    feature::setShown(find<engine::Widget>("nonpc_info_label"), store.npcKeys().empty());
    const CNpcInfoPanel cards;
    const auto showCard = [&](engine::Widget& row, const std::string& id) {
        if (const auto npc = store.getNpc(id)) row.addChild(cards.create(*npc, actionsWith(id)));
    };
    feature::fillOwnList(*this, "npc_list", "npc_list_panel", store.npcKeys(), showCard);
}

CNpcInfoPanel::Actions CSocialHomeLayer::actionsWith(const std::string& npcId) {
    const auto whenWell = [this](std::function<void()> action) {
        return [this, action = std::move(action)] { unlessIll(action); };
    };
    return {whenWell([this, npcId] { open(npcId, NpcView::Activities); }),
            whenWell([this, npcId] { open(npcId, NpcView::CardExchange); }), whenWell([this, npcId] {
                if (const auto home = mediator<CSocialHomeMediator>()) home->chooseMarriageCard(npcId);
            })};
}

void CSocialHomeLayer::unlessIll(const std::function<void()>& action) {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->hasBuff(Effects::Ill))
        openPopup("SocialIllDialogUI.json");
    else
        action();
}

void CSocialHomeLayer::open(const std::string& npcId, NpcView view) {
    notify(SocialNote::OpenNpc, &npcId, static_cast<int>(view));
}

void CSocialHomeLayer::showSocialInfoView() {
    removeAllChildren();
    if (!load("SocialLevelInfoUI.json")) return;
    onTap("btn_back", [this] { notify(SocialNote::ShowNpcs); });
    const auto showLevel = [](engine::Widget& row, const LevelRow& level) {
        const std::pair<const char*, const std::string&> labels[] = {
            {"love_relation_label", level.relation},
            {"love_value_label", level.from},
            {"love_maxvalue_label", level.attributeMax}};
        for (const auto& [name, text] : labels) {
            feature::setText(&row, name, text);
            if (const auto label = row.find<engine::Label>(name)) label->color = level.color;
        }
    };
    feature::fillOwnList(*this, "list_socialinfo", "info_panel", levelRows(), showLevel);
}
