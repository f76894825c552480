#include "residence/domicile/FurnitureScreen.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/ui/ResourceUtil.h"

void FurnitureScreen::fillFurniture(const std::string& rowLayout, const std::string& button,
                                    const std::vector<Piece>& pieces,
                                    const std::function<void(const std::string& id)>& action) {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    feature::fillList(*this, "list", rowLayout, pieces, [&](engine::Widget& row, const Piece& piece) {
        const QVJson item = items.getSubDictionary(piece.itemId);
        if (const auto image = row.find<engine::ImageView>("itemImg")) {
            ResourceUtil::loadImg(image, item.getItemStringValue("ico"));
            image->setScale(0.7f);
        }
        feature::setText(&row, "namelTitleLable", item.getItemStringValue("name"));
        feature::setText(&row, "discriptionLable", item.getItemStringValue("description"));
        feature::onQuietTap(row.find<engine::Widget>(button), [action, id = piece.id] { action(id); });
    });
    feature::setText(this, "subTitleLable",
                     feature::languageText("HAS_PLACED_THE_NUMBER_OF_HOME", home().furniture,
                                           home().house.furniturePlaces));
}
