#include "core/ui/ResourceUtil.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "engine/services/Files.h"

namespace {

constexpr engine::Color SkillColors[] = {{255, 255, 255}, {0, 156, 255}, {42, 255, 0},
                                         {255, 150, 0},   {255, 0, 226}, {255, 171, 0}};

struct Bonus {
    const char* field;
    const char* text;
};
constexpr Bonus BonusFields[] = {
    {"tolerantAddition", "ITEM_SERPORT_DESCRIPTION"}, {"expAddition", "ITEM_EXPERIENCE_DESCRIPTION"},
    {"wealthAddition", "ITEM_GOLD_DESCRIPTION"},      {"repairAddition", "ITEM_REPAIR_DESCRIPTION"},
    {"moraleAddition", "ITEM_THEWAR_DESCRIPTION"},    {"defendAddition", "ITEM_DEFENSE_DESCRIPTION"},
    {"fightSkillRate", "ITEM_COMBAT_DESCRIPTION"},    {"attackIntensify", "ITEM_WARSMINATE_DESCRIPTION"},
    {"useAttack", "ITEM_WARCOUNT_DESCRIPTION"},
};

std::string fieldOf(const ResourceUtil::ItemRow& item, const std::string& name) {
    const auto found = item.find(name);
    return found == item.end() ? "" : found->second;
}

std::string iconOr(const std::string& file, const char* fallback) {
    return engine::Files::instance().exists(file) ? file : fallback;
}

}  // namespace

std::string ResourceUtil::getItemIcon(const std::string& name) {
    return iconOr("item/" + name + ".png", "item/default_item.png");
}

std::string ResourceUtil::getItemBigIcon(const std::string& name) {
    return iconOr("item/" + name + "_big.png", "item/default_item1.png");
}

void ResourceUtil::loadImg(const std::shared_ptr<engine::ImageView>& image, const std::string& name,
                           Icon size) {
    if (image) image->loadFile(size == Icon::Big ? getItemBigIcon(name) : getItemIcon(name));
}

std::string ResourceUtil::getCityAreaName(int area) {
    return feature::languageText("AREA_" + std::to_string(area));
}

engine::Color ResourceUtil::skillColor(const QVJson& skill) {
    const int type = skill.getItemIntValue("type");
    return SkillColors[type >= 0 && type < static_cast<int>(std::size(SkillColors)) ? type : 0];
}

void ResourceUtil::setLabelColor(const std::shared_ptr<engine::Label>& label, const std::string& skillId) {
    if (!label) return;
    const QVJson skills = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_SKILL_JSON);
    label->color = skillColor(skills.getSubDictionary(skillId));
}

std::string ResourceUtil::geItemInfluenceProperty(const ItemRow& item) {
    for (const Bonus& bonus : BonusFields)
        if (fieldOf(item, bonus.field) != "0") return bonus.field;
    return "wealthAddition";
}

std::string ResourceUtil::geItemDescription(const ItemRow& item, const std::string& description) {
    const bool isCrystal = fieldOf(item, "type") == "3" && fieldOf(item, "sub_type") == "0";
    if (!isCrystal) return description;
    std::string lines;
    for (const Bonus& bonus : BonusFields) {
        const std::string value = fieldOf(item, bonus.field);
        if (value.empty() || value == "0") continue;
        lines += feature::languageText(bonus.text, value) + "%\n";
    }
    return lines;
}
