#include "shopping/mall/CMallMerchantLayers.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "shopping/mall/CMallModuleFacade.h"
#include "shopping/shared/Attributes.h"

using feature::setText;

bool CMallMerchantExperienceLayer::init() {
    if (!ShopScreen::init(ModuleId::Mall, "CMallMerchantExperienceUI.json")) return false;
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_THIRD_PARTY_STORE_JSON);
    feature::fillOwnList(*this, "listView_item", "item_model", stores_.thirdpartystore(),
                         [&](engine::Widget& row, const proto::ThirdPartyStore& store) {
                             fillRow(row, store, table.getSubDictionary(store.id()));
                         });
    return true;
}

void CMallMerchantExperienceLayer::fillRow(engine::Widget& row, const proto::ThirdPartyStore& store,
                                           const QVJson& known) {
    setText(&row, "shop_name", store.name());
    setText(&row, "lab_description", known.getItemStringValue("description"));
    if (const auto banner = row.find<engine::ImageView>("img_shop"))
        banner->loadFrame(known.getItemStringValue("banner"));
    feature::onQuietTap(row.find<engine::Widget>(" btn_experience"),  // the layout's editor left the blank
                        [this, id = store.id()] { notify(MallNote::GetStore, &id); });
}

bool CMallMerchantEnterShopLayer::init() {
    if (!ShopScreen::init(ModuleId::Mall, "CMallMerchantEnterShopUI.json")) return false;
    const QVJson known = ConfigManager::getInstance()
                             .getConfig(Res::DATA_THIRD_PARTY_STORE_PRODUCTION_JSON)
                             .getSubDictionary(store_.sid());
    setText(this, "lab_shop_name", store_.name());
    const auto picture = find<engine::ImageView>("img_shop_info");
    if (picture && known) picture->loadFile("bg_ext/" + known.getItemStringValue("logo"));
    return true;
}

void CMallMerchantEnterShopLayer::onEnter() {
    constexpr int Rewarded = 8;
    ShopScreen::onEnter();
    if (store_.attr() == Rewarded)
        onceAnswered([this] { showReward(); });
    else
        showCategory();
}

void CMallMerchantEnterShopLayer::goBack() {
    notify(MallNote::GetStores);
}

void CMallMerchantEnterShopLayer::showReward() {
    constexpr int Reward = 8;
    const auto player = DataSource::getInstance().getPlayer();
    const auto panel = openPopup("CMallMerchantReWordUI.json", [this] { showCategory(); });
    if (player) showGains(panel.get(), *player, {Reward, Reward, Reward, Reward, Reward, Reward});
}

void CMallMerchantEnterShopLayer::showCategory() {
    if (store_.cat() >= 1) openPopup("CMallMerchantCatUI.json");
}
