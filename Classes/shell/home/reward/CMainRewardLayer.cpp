#include "shell/home/reward/CMainRewardLayer.h"

#include "core/feature/Texts.h"
#include "core/feature/TipPromoptUI.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "shell/home/CMainMediator.h"
#include "shell/home/CMainModuleFacade.h"
#include "shell/home/CMainRequestProxy.h"
#include "shell/home/reward/CRewardInfoClass.h"
#include "shell/home/reward/RewardRow.h"

namespace {

constexpr const char* GiftBagBuff = "187";  // its item is the kind of gift bag that the player has had
constexpr std::size_t GiftKindLength = 3;   // the start of a code names the kind

const char* layoutOf(int kind) {
    switch (kind) {
        case RewardKind::Online:
            return "DrawRewardUI.json";
        case RewardKind::GiftCode:
            return "ExchangeRewardUI.json";
        default:
            return "LoginWinRewardUI.json";
    }
}

}  // namespace

bool CMainRewardLayer::init() {
    if (!Screen::init()) return false;
    const auto root = load(layoutOf(kind_));
    if (!root) return false;
    if (const auto player = DataSource::getInstance().getPlayer())
        for (const CRewardInfo& state : player->rewardInfos)
            if (state.type == kind_) state_ = state;

    feature::onQuietTap(root, [this] { removeFromParent(); });  // a touch beside the dialog
    if (kind_ == RewardKind::GiftCode)
        onQuietTap("btn_confirm", [this] { exchange(); });
    else if (state_.ok)
        onQuietTap("btn_confirm", [this] { collect(); });
    else
        turnConfirmIntoClose();

    if (kind_ == RewardKind::Login || kind_ == RewardKind::Win) showReward();
    const auto home = mediator<CMainMediator>();
    if (kind_ == RewardKind::Online && !state_.ok && home) showDraw(home->latestDraw);
    return true;
}

void CMainRewardLayer::turnConfirmIntoClose() {
    const auto button = find<engine::Button>("btn_confirm");
    if (!button) return;
    feature::onQuietTap(button, [this] { removeFromParent(); });
    button->title = feature::languageText("BUTTON_NAME_CLOSE");
    button->setImages("close_normal_btn.png", "close_click_btn.png");
}

void CMainRewardLayer::showDraw(const std::vector<DrawnReward>& draw) {
    for (std::size_t i = 0; i < draw.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        const auto background = find<engine::ImageView>("reward_infobg" + number);
        const auto label = find<engine::Label>("reward_info" + number);
        const auto box = find<engine::ImageView>("reward_" + number);
        if (!background || !label || !box) continue;
        background->visible = true;
        label->fontSize = 18;
        label->setText(draw[i].info);
        if (!draw[i].won) continue;
        box->loadFrame("reward_open_box.png");
        background->loadFrame("reward_open_info_bg.png");
        label->color = {255, 0, 0};
    }
}

void CMainRewardLayer::showReward() {
    const MainRewardInfo reward = CRewardInfoClass::getRewardInfo(state_.type, state_.id);
    feature::setText(this, "title_label", reward.name);
    feature::setText(
        this, "reward_info",
        feature::languageText("REWARD_INFO_" + std::to_string(kind_), reward.condition, state_.condition));
    const auto panel = find<engine::Widget>("reward_panel");
    const auto dialog = find<engine::Widget>("dialog_bg");
    if (!panel || !dialog) return;

    float y = panel->size().height / 2;
    float height = 0;
    const auto add = [&](const std::shared_ptr<engine::ImageView>& picture, const std::string& text) {
        addRewardRow(*panel, picture, text, {40, y});
        y -= picture->size().height + 10;
        height += picture->size().height;
    };
    const auto addMoney = [&](int amount, const char* picture, const char* key) {
        if (amount >= 1)
            add(std::make_shared<engine::ImageView>(picture), feature::languageText(key, amount));
    };
    addMoney(reward.gold, "dialog_gold_icon.png", "MAIL_REWARD_MONEY_INFO");
    addMoney(reward.credit, "reward_credit_icon.png", "MAIL_REWARD_CREDIT_INFO");
    addMoney(reward.diamond, "dialog_diamond_icon.png", "MAIL_REWARD_DIAMOND_INFO");
    for (const MainRewardInfo::Item& item : reward.items) {
        const auto picture = std::make_shared<engine::ImageView>();
        ResourceUtil::loadImg(picture, item.icon);
        picture->setScale(0.5f);
        add(picture, item.name + " X " + std::to_string(item.count));
    }
    dialog->setSize({dialog->size().width, dialog->size().height + height - panel->size().height});
}

void CMainRewardLayer::collect() {
    const RewardClaim claim{state_.type, state_.id, ""};
    notify(MainNote::GetReward, &claim);
}

void CMainRewardLayer::exchange() {
    const auto input = find<engine::TextField>("input_code");
    const auto player = DataSource::getInstance().getPlayer();
    if (!input || input->text().empty() || !player) return;
    if (player->hasBuff(GiftBagBuff, input->text().substr(0, GiftKindLength))) {
        feature::showPrompt("ERROR_1190");
        return;
    }
    const GiftCode gift{input->text()};
    notify(MainNote::GetGiftBag, &gift);
}
