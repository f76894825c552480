#include "social/mail/MailDetail.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/TextLines.h"
#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Layout.h"
#include "social/mail/MailRules.h"

using engine::ImageView;
using engine::Label;
using engine::Widget;

namespace {

constexpr float TextToRewards = 20;
constexpr float Gap = 10;  // between the lines, and between an icon and its text

// Adds lines of an icon and a text, made from the layout's patterns, from the top down.
class RewardLines {
  public:
    RewardLines(const Widget& detail, float top)
        : panel_(detail.find<Widget>("reward_panel")),
          icon_(detail.find<ImageView>("rewad_icon")),
          text_(detail.find<Label>("rewardinfo_label")),
          top_(top) {}

    // The icon that the line still needs.
    std::shared_ptr<ImageView> add(const std::string& text) {
        if (!panel_ || !icon_ || !text_) return nullptr;
        const auto icon = std::static_pointer_cast<ImageView>(icon_->clone());
        const auto label = std::static_pointer_cast<Label>(text_->clone());
        label->setText(text);
        const engine::Size size = icon->size();
        const float middle = top_ - size.height / 2;
        icon->setPosition({icon->position().x, middle});
        label->setPosition({icon->position().x + size.width / 2 + Gap, middle});
        icon->visible = label->visible = true;
        panel_->addChild(icon);
        panel_->addChild(label);
        top_ -= size.height + Gap;
        return icon;
    }
    void addAmount(int amount, const char* frame, const char* text) {
        if (amount < 1) return;
        if (const auto icon = add(feature::languageText(text, amount))) icon->loadFrame(frame);
    }

  private:
    std::shared_ptr<Widget> panel_;
    std::shared_ptr<ImageView> icon_;
    std::shared_ptr<Label> text_;
    float top_;
};

void addRewards(const proto::MailInfo& mail, RewardLines& lines) {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    for (const proto::ItemList& attached : mail.items()) {
        const QVJson item = items.getSubDictionary(attached.itemid());
        const std::string text =
            engine::formatText("%s X %d", item.getItemStringValue("name"), attached.number());
        ResourceUtil::loadImg(lines.add(text), item.getItemStringValue("ico"));
    }
    lines.addAmount(mail.gold(), Res::REWARD_GOLD_ICON, "MAIL_REWARD_MONEY_INFO");
    lines.addAmount(mail.diamond(), Res::REWARD_DIAMOND_ICON, "MAIL_REWARD_DIAMOND_INFO");
    lines.addAmount(mail.credit(), Res::REWARD_CREDIT_ICON, "MAIL_REWARD_CREDIT_INFO");
}

int rewardCount(const proto::MailInfo& mail) {
    return mail.items_size() + (mail.gold() > 0) + (mail.diamond() > 0) + (mail.credit() > 0);
}

}  // namespace

bool hasTakeButton(const proto::MailInfo& mail) {
    return rewardCount(mail) > 0;
}

std::shared_ptr<Widget> makeMailDetail(const proto::MailInfo& mail) {
    const auto detail = engine::loadLayout("MailItemCommonUI.json");
    const auto text = detail ? detail->find<Label>("mailinfo_label") : nullptr;
    const auto icon = detail ? detail->find<ImageView>("rewad_icon") : nullptr;
    const auto button = detail ? detail->find<engine::Button>("btn_getreward") : nullptr;
    if (!text || !icon || !button) return nullptr;

    constexpr int WordsPerLine = 22;
    const auto [width, lineHeight] = text->size();
    const float textHeight = lineHeight * feature::filledLines(mail.content(), WordsPerLine);
    const float rewardHeight = rewardCount(mail) * (icon->size().height + Gap);
    // The layout has room for one line of text and one of rewards.
    const float growth = textHeight - lineHeight + std::max(rewardHeight - icon->size().height - Gap, 0.f);
    detail->setSize({detail->size().width, detail->size().height + growth});

    text->setText(mail.content());
    text->setSize({width, textHeight});
    text->setPosition({text->position().x, text->position().y + growth});
    RewardLines lines(*detail, text->position().y - textHeight - TextToRewards);
    addRewards(mail, lines);
    if (!hasTakeButton(mail)) {
        button->title = feature::languageText("MAIL_DELETE");
        button->setImages("mail_delete_mail_down_btn.png", "mail_delete_mail_down_btn.png");
    }
    return detail;
}

std::shared_ptr<Widget> makeAdvertDetail(const proto::MailInfo& mail) {
    const auto detail = engine::loadLayout("MailShopInfoUI.json");
    if (!detail) return nullptr;
    const Advert advert = parseAdvert(mail.enterpriseid());
    feature::fillText(detail.get(), "price_label", advert.price);
    for (std::size_t i = 0; i < advert.lines.size(); ++i) {
        const auto line = detail->findOptional<Label>("arrt" + std::to_string(i + 1) + "_label");
        if (!line) break;
        line->setText(advert.lines[i]);
    }
    return detail;
}
