#include "shopping/shared/BusinessScreen.h"

#include "core/feature/Texts.h"
#include "core/model/DataSource.h"

using feature::setText;

bool BusinessScreen::init(int moduleId, const std::string& layout, std::string_view list, int tab,
                          feature::Sound sound) {
    if (!ShopScreen::init(moduleId, layout, sound)) return false;
    list_ = feature::emptyList(*this, list, "listView_defaultItem");
    if (!list_) return false;
    std::vector<const char*> names;
    for (const Attribute& attribute : Attributes) names.push_back(attribute.tab);
    tabs_.bind(
        *this, names, tab, [this](int touched) { showTab(touched); }, Tabs::byOpacity,
        feature::Sound::Button);
    showTab(tab);
    return true;
}

void BusinessScreen::showTab(int tab) {
    list_->removeAllItems();
    addRows(tab);
    showFunds();
}

std::shared_ptr<engine::Widget> BusinessScreen::addRow(const Business& business) {
    const auto row = list_->pushBackDefaultItem();
    setText(row.get(), "company_name", business.name);
    setText(row.get(), "company_god", amountText(business.price, Currency::Gold));
    for (int i = 0; i < AttributeCount; ++i) setText(row.get(), Attributes[i].gainLabel, business.gains[i]);
    return row;
}

void BusinessScreen::showFunds() {
    ShopScreen::showFunds();
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const Attribute& attribute = Attributes[tabs_.lit()];
    const int value = (*player).*attribute.value, most = (*player).*attribute.most;
    setText(this, "nowPlayerProperty", feature::languageText(attribute.headline));
    setText(this, "lab_maxArrtr", std::to_string(value) + "/" + std::to_string(most));
    if (const auto bar = find<engine::LoadingBar>("bar_loading"))
        bar->percent = most > 0 ? static_cast<int>(100.0 * value / most) : 0;
}
