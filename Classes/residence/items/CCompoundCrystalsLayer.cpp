#include "residence/items/CCompoundCrystalsLayer.h"

#include <algorithm>

#include "core/feature/Lists.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "engine/sdk/AnalyticsSdk.h"

using feature::setText;

namespace {

constexpr float PictureScale = 0.8f;
constexpr const char* Previews[] = {"aImage1", "aImage2"};  // normal, quantum

}  // namespace

bool CCompoundCrystalsLayer::init() {
    if (!SynthesisScreen::init("SynthesisCrystalsCardLayer.json")) return false;
    for (std::size_t place = 0; place < places().size(); ++place) {
        feature::onQuietTap(buttonOf(place), [this, place] { touchPlace(place); });
        setInfoShown(place, false);
    }
    onQuietTap("UnderstandLable", [this] { openSheet("SynthesisUsefulnessLayer.json"); });
    onQuietTap("normalSynthesisButton", [this] { offer(Kind::Normal); });
    onQuietTap("quantumSynthesisButton", [this] { offer(Kind::Quantum); });
    hidePreviews();
    return true;
}

void CCompoundCrystalsLayer::onEnter() {
    SynthesisScreen::onEnter();
    ask(Question::Items, {.itemType = OwnedItem::Equipment, .subtypes = {0}},
        [this](const std::vector<CItem>& items) {
            setCandidates(OwnedItem::read(items));
            const auto first = std::ranges::find(candidates(), firstCrystal_, &OwnedItem::id);
            if (first != candidates().end()) fill(0, static_cast<std::size_t>(first - candidates().begin()));
        });
}

// Like any popup, but with buttons that lead back and home.
feature::Dialog CCompoundCrystalsLayer::openSheet(const std::string& layout) {
    return openPopup(layout).onQuietTap("backButton", [this] { closePopup(); }).onTap("return_home_btn", [] {
        feature::goHome(ModuleId::Domicile);
    });
}

void CCompoundCrystalsLayer::touchPlace(std::size_t place) {
    hidePreviews();
    if (!places()[place]) return showCandidates(place);
    takeOut(place);
    setInfoShown(place, false);
}

void CCompoundCrystalsLayer::showCandidates(std::size_t place) {
    const auto sheet = openSheet("SynthesisFriendsListLayer.json");
    if (!sheet) return;
    std::size_t index = 0;
    feature::fillOwnList(*sheet, "itemList", "defaultItem", candidates(),
                         [&](engine::Widget& row, const OwnedItem& crystal) {
                             const auto picture = row.find<engine::ImageView>("itemImg");
                             ResourceUtil::loadImg(picture, crystal.icon);
                             if (picture) picture->setScale(PictureScale);
                             setText(&row, "itemName", crystal.name);
                             setText(&row, "descriptionLable", crystal.bonuses);
                             const auto choose = [this, place, candidate = index++] {
                                 closePopup();
                                 fill(place, candidate);
                                 if (areEqual()) showPreviews();
                             };
                             feature::onQuietTap(row.find<engine::Widget>("addbutton"), choose);
                         });
}

void CCompoundCrystalsLayer::fill(std::size_t place, std::size_t candidate) {
    put(place, candidate);
    const OwnedItem& crystal = *places()[place];
    if (const auto picture = pictureOf(place)) picture->setScale(PictureScale);
    for (const char* preview : Previews)
        if (const auto panel = find(preview))
            ResourceUtil::loadImg(panel->find<engine::ImageView>("resulImage"), crystal.icon);
    const auto button = buttonOf(place);
    setText(button.get(), "nameLable", crystal.name);
    setText(button.get(), "propertyLable", crystal.description);
    setInfoShown(place, true);
}

void CCompoundCrystalsLayer::setInfoShown(std::size_t place, bool shown) {
    const auto button = buttonOf(place);
    if (!button) return;
    button->bright = !shown;
    if (const auto info = button->find("infoImg")) info->visible = shown;
}

bool CCompoundCrystalsLayer::areEqual() const {
    return isFull() && std::ranges::all_of(places(), [this](const auto& place) {
               return place->itemId == places().front()->itemId;
           });
}

void CCompoundCrystalsLayer::showPreviews() {
    const auto& crystals = places();
    const SynthesisPreview promise = previewSynthesis(*crystals[0], *crystals[1], *crystals[2]);
    const auto show = [&](const char* preview, const std::string& bonus) {
        const auto panel = find<engine::Widget>(preview);
        setText(panel.get(), "nameLable", crystals[0]->name);
        setText(panel.get(), "propertyLable", bonus);
        feature::setShown(panel, true);
    };
    show(Previews[0], promise.normal);
    show(Previews[1], promise.quantum);
}

void CCompoundCrystalsLayer::hidePreviews() {
    for (const char* preview : Previews) feature::setShown(find<engine::Widget>(preview), false);
}

void CCompoundCrystalsLayer::offer(Kind kind) {
    const bool isNormal = kind == Kind::Normal;
    const auto price =
        isNormal ? DiamondNotEnoughFeatures::NormalSynthesis : DiamondNotEnoughFeatures::QuantumSynthesis;
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(price))
        return TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, price);
    if (!isReady() || !checkCrystals()) return;
    openPopup(isNormal ? "SynthesisPromptUI4.json" : "SynthesisPromptUI6.json")
        .onQuietTap("confirmButton", [this, kind] { confirm(kind); });
}

bool CCompoundCrystalsLayer::checkCrystals() const {
    if (areEqual()) return true;
    feature::showPrompt(isFull() ? "COMPOUND_CRYSTAL_TIP_INFO" : "COMPOUND_FAILED_COMPOUND_CONTENT");
    return false;
}

void CCompoundCrystalsLayer::confirm(Kind kind) {
    constexpr int NormalSynthesis = 2, QuantumSynthesis = 3;
    closePopup();
    kind_ = kind;
    start(kind == Kind::Normal ? NormalSynthesis : QuantumSynthesis, places().front()->itemId);
}

void CCompoundCrystalsLayer::onCompoundSuccess(Kind kind) {
    const auto player = DataSource::getInstance().getPlayer();
    AnalyticsSdk::event(kind == Kind::Normal ? "BattleCrystalNormal" : "BattleCrystal",
                        {{"playname", player ? player->name : ""}});
    openPopup("SynthesisPromptUI7.json");
}
