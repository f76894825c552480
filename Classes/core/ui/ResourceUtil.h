#pragma once

#include <map>
#include <string>

#include "core/data/QVJson.h"
#include "engine/ui/Widgets.h"

// Pictures, colours and texts of items and skills. Widgets may be null: a layout need not have them all.
struct ResourceUtil {
    // A row of the item table, field by field.
    using ItemRow = std::map<std::string, std::string>;
    enum class Icon { Small, Big };

    // The icon's file, or that of the default icon.
    static std::string getItemIcon(const std::string& name);
    static std::string getItemBigIcon(const std::string& name);
    static void loadImg(const std::shared_ptr<engine::ImageView>& image, const std::string& name,
                        Icon size = Icon::Small);

    static std::string getCityAreaName(int area);
    // The colour that tells the type of a skill, by its row in the table.
    static engine::Color skillColor(const QVJson& skill);
    static void setLabelColor(const std::shared_ptr<engine::Label>& label, const std::string& skillId);

    // The field of the item's first bonus.
    static std::string geItemInfluenceProperty(const ItemRow& item);
    // A crystal is described by its bonuses, a line for each; any other item by the given text.
    static std::string geItemDescription(const ItemRow& item, const std::string& description);
};
