#include "shopping/mall/CompanyShops.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/mvc/Facade.h"
#include "shopping/mall/CMallModuleFacade.h"
#include "shopping/mall/CompanyGear.h"
#include "shopping/mall/MallMediators.h"

using feature::setText;

namespace {

constexpr int ForCompanies = 4;  // type of item
constexpr int EquipmentSubType = 4, ActivitySubType = 5;

ShopTerms terms(Currency currency, const char* shortageText) {
    return {
        .buyNote = MallNote::Buy,
        .shortageText = shortageText,
        .row = {"item_Name", "lab_item_description", "lab_item_price", "img_item_icon", "btn_confirm_buy"},
        .currency = currency};
}

}  // namespace

bool CompanyShop::init(const std::string& layout) {
    if (!ShopScreen::init(ModuleId::Mall, layout)) return false;
    const QVJson types = ConfigManager::getInstance().getConfig(Res::DATA_CITY_ENTERPRISE_JSON);
    setText(this, "lab_myConpany_name", company_.name());
    setText(this, "lab_company_arrt",
            types.getSubDictionary(company_.skilltype()).getItemStringValue("name"));
    list_ = feature::emptyList(*this, "listView_item", "panel_item_model");
    return list_ != nullptr;
}

// Who came from the company's management goes back there.
void CompanyShop::goBack() {
    const auto mall = mediator() ? mediator()->getFacade().mediator<CMallMediator>() : nullptr;
    if (!mall || !mall->isOpenedByCompany()) return ShopScreen::goBack();
    constexpr int ShopReturn = 5;
    feature::leaveFor(shared_from_this(), ModuleId::Mall, ModuleId::Manage, ShopReturn);
}

CMallCompanBuyEquipMentLayer::CMallCompanBuyEquipMentLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                                           proto::EnterpriseInfoResponseData company)
    : CompanyShop(std::move(mediator), terms(Currency::Gold, "ERROR_1026"), std::move(company)) {}

bool CMallCompanBuyEquipMentLayer::init() {
    if (!CompanyShop::init("CMallCompanBuyEquipMentUI.json")) return false;
    onQuietTap("btn_select_activate", [this] { notify(MallNote::OpenActivities, &company_); });

    const CompanyGear gear = gearFor(StringUtil::getIntValue(company_.skilltype()));
    const std::string attribute = feature::languageText(gear.attributeText);
    for (const Goods& goods :
         loadGoods(Res::DATA_ITEM_JSON, Currency::Gold, ForCompanies, EquipmentSubType)) {
        if (!gear.has(goods.id)) continue;
        const auto row = list_->pushBackDefaultItem();
        offer(*row, goods);
        setText(row.get(), "Lab_leve_num", goods.level);
        setText(row.get(), "lab_attr", attribute);
        feature::setUsable(row->find<engine::Widget>("btn_confirm_buy"), goods.level <= company_.level());
    }
    return true;
}

CMallCompanyActiveBuinessLayer::CMallCompanyActiveBuinessLayer(
    std::weak_ptr<feature::ScreenMediator> mediator, proto::EnterpriseInfoResponseData company)
    : CompanyShop(std::move(mediator), terms(Currency::Diamonds, "MALL_BUY_FAILED_NO__DIAMOND_INFO"),
                  std::move(company)) {}

bool CMallCompanyActiveBuinessLayer::init() {
    if (!CompanyShop::init("CMallCompanActivateUI.json")) return false;
    onQuietTap("btn_select_activate", [this] { notify(MallNote::GetCompany); });
    for (const Goods& goods :
         loadGoods(Res::DATA_ITEM_JSON, Currency::Diamonds, ForCompanies, ActivitySubType)) {
        const auto row = list_->pushBackDefaultItem();
        offer(*row, goods);
        feature::fillText(row.get(), "lab_item_price", goods.price);
    }
    return true;
}

void CMallCompanyActiveBuinessLayer::showFunds() {
    setText(this, "lab_my_dima_num", fundsIn(Currency::Diamonds));
}
