#include "shopping/cbd/CCBDExpenseLayer.h"

#include "core/data/Clamped.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "shopping/cbd/CBDProxies.h"
#include "shopping/cbd/CCBDModuleFacade.h"

using feature::setText;
using feature::Sound;

namespace {

bool hasPromotion(const proto::Enterprise& company) {
    return company.tactics() == 2;
}

Business businessOf(const proto::Enterprise& company) {
    return {.id = company.id(),
            .name = company.name(),
            .price = company.price(),
            .attribute = clamped(std::int64_t{company.skilltype()} - 1),
            .gains = {company.awareness(), company.logic(), company.health(), company.personality(),
                      company.glamour(), company.communicate()}};
}

// The box around each attribute of a row is lit when a visit changes it; some only for a gain.
struct Box {
    const char* name;
    bool litByLoss;
    bool isLit(int gain) const { return gain > 0 || (gain < 0 && litByLoss); }
};
constexpr Box Boxes[AttributeCount] = {{"img_attr_1_bg", true},  {"img_attr_2_bg", false},
                                       {"img_attr_5_bg", false}, {"img_attr_3_bg", true},
                                       {"img_attr_6_bg", false}, {"img_attr_4_bg", true}};

struct PriceChoice {
    const char* image;
    std::string frame;
    int price;
};
const PriceChoice PriceChoices[] = {{"price_img_1", "cbd_cuxiao_0", 0},
                                    {"price_img_2", "cbd_cuxiao_1", 1000},
                                    {"price_img_3", "cbd_love", 1500}};

}  // namespace

bool CCBDExpenseLayer::init() {
    return BusinessScreen::init(ModuleId::CBD, "CBDExpenseUI.json", "ListView_company", firstTab_,
                                Sound::ButtonAtEnd);
}

void CCBDExpenseLayer::addRows(int tab) {
    int left = 6;
    for (const proto::Enterprise& company : companies_.enterprise()) {
        const Business business = businessOf(company);
        if (business.attribute != tab || left-- <= 0) continue;
        const auto row = addRow(business);
        for (int i = 0; i < AttributeCount; ++i)
            if (Boxes[i].isLit(business.gains[i]))
                if (const auto box = row->find<engine::ImageView>(Boxes[i].name))
                    box->loadFrame("cbd_item_attr_s.png");
        fillRow(*row, company);
    }
}

void CCBDExpenseLayer::fillRow(engine::Widget& row, const proto::Enterprise& company) {
    feature::setShown(row.find<engine::Widget>("lab_cuxiaoInfo"), hasPromotion(company));
    setText(&row, "yestody_sod_num", company.income());
    setText(&row, "tody_surplus_num", company.lastcount());
    feature::onTap(row.find<engine::Widget>("btn_confimBuy"), [this, &company] { choose(company); });
}

void CCBDExpenseLayer::choose(const proto::Enterprise& company) {
    if (company.lastcount() < 1)
        feature::showPrompt("CBD_ENOUGH_TIP_INFO");
    else if (hasPromotion(company))
        showSalesPromotion(company);
    else
        visit(company.id(), company.price());
}

void CCBDExpenseLayer::showSalesPromotion(const proto::Enterprise& company) {
    const auto dialog = openPopup("CBDSalePromotionUI.json");
    if (!dialog) return;
    agreedPrice_ = company.price();
    dialog
        .text("lab_company_name", feature::languageText("CBD_SALE_PROMOPTION_PROMOPT_TITLE", company.name()))
        .onTap("btn_confrim_buy", [this, &company] {
            closePopup();
            visit(company.id(), agreedPrice_);
        });
    for (const PriceChoice& choice : PriceChoices)
        dialog.onTap(choice.image, [this, &choice, &dialog = *dialog] { choosePrice(dialog, choice.price); });
}

void CCBDExpenseLayer::choosePrice(engine::Widget& dialog, int price) {
    agreedPrice_ = price;
    for (const PriceChoice& choice : PriceChoices)
        if (const auto image = dialog.find<engine::ImageView>(choice.image))
            image->loadFrame(choice.frame + (choice.price == price ? "_s.png" : "_n.png"));
}

void CCBDExpenseLayer::visit(const std::string& companyId, int price) {
    const ConsumeOrder order{companyId, price};
    notify(CBDNote::Consume, &order, shownTab());
}
