#include "social/mail/CMailMainLayer.h"

#include <algorithm>

#include "Consume.pb.h"
#include "core/feature/Handover.h"
#include "core/modules/PipeManager.h"
#include "engine/ui/Lists.h"
#include "shopping/shared/CCBDExpenseFinishLayer.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/mail/CMailRequestProxy.h"
#include "social/mail/MailDetail.h"
#include "social/mail/MailRules.h"

using engine::Widget;

namespace {

constexpr float RowGap = 10;  // below each row

void showKind(const Widget& row, MailKind kind) {
    const bool isAdvert = kind == MailKind::Advert;
    feature::setShown(row.find<Widget>("file_icon"), kind != MailKind::Plain);
    feature::setShown(row.find<Widget>("file_label"), !isAdvert);
    feature::setShown(row.find<Widget>("shop_label"), isAdvert);
    feature::setShown(row.find<Widget>("commontime_label"), !isAdvert);
    feature::setShown(row.find<Widget>("shoptime_label"), isAdvert);
}

}  // namespace

bool CMailMainLayer::init() {
    if (!Screen::init() || !load("MailPageUI.json")) return false;
    onTap("btn_delread", [this] { deleteRead(); });
    onTap("btn_oneget", [this] { takeAll(); });
    onTap("btn_back", [] { PipeManager::getInstance().removeModule(ModuleId::Mail); });
    onTap("btn_left", [this] { feature::leaveForFriends(shared_from_this(), ModuleId::Mail); });
    onTap("btn_right", [this] { notify(MailNote::ShowMessageCentre); });
    showMails();
    return true;
}

void CMailMainLayer::showMails() {
    const auto pattern = find<Widget>("item_panel");
    if (!pattern) return;
    pattern->visible = false;
    feature::setText(this, "count_label",
                     static_cast<int>(std::ranges::count(mails_, 0, &proto::MailInfo::read)));
    for (const auto& row : rows_) row->removeFromParent();
    rows_.clear();
    for (int index = 0; index < static_cast<int>(mails_.size()); ++index)
        rows_.push_back(makeRow(*pattern, index));
    placeRows();
}

std::shared_ptr<Widget> CMailMainLayer::makeRow(const Widget& pattern, int index) {
    const proto::MailInfo& mail = mails_[index];
    const auto row = pattern.clone();
    row->visible = true;
    feature::setText(row.get(), "title_label", mail.title());
    feature::fillText(row.get(), "commontime_label", daysLeft(mail.ttl()));
    showKind(*row, kindOf(mail));
    feature::onTap(row->find<Widget>("mailinfo_bg"), [this, index] { touchMail(index); });
    if (index == selected_ && isOpen_) openDetail(*row, mail);
    return row;
}

void CMailMainLayer::openDetail(Widget& row, const proto::MailInfo& mail) {
    const bool isAdvert = kindOf(mail) == MailKind::Advert;
    const auto detail = isAdvert ? makeAdvertDetail(mail) : makeMailDetail(mail);
    const auto place = row.find<Widget>("detail_bg");
    const auto head = row.find<Widget>("mailinfo_bg");
    if (!detail || !place || !head) return;
    const float height = detail->size().height;
    place->addChild(detail);
    place->setSize(detail->size());
    head->setPosition({head->position().x, head->position().y + height});
    row.setSize({row.size().width, row.size().height + height});

    if (isAdvert) {
        feature::onTap(detail->find<Widget>("btn_consume"),
                       [this, company = parseAdvert(mail.enterpriseid()).enterpriseId] {
                           if (!company.empty()) notify(MailNote::TakeOffer, &company);
                       });
    } else {
        feature::onTap(detail->find<Widget>("btn_getreward"), [this, mail] {
            const MailIds ids{mail.id()};
            if (hasTakeButton(mail)) takenId_ = mail.id();
            notify(hasTakeButton(mail) ? MailNote::TakeItems : MailNote::Delete, &ids);
        });
    }
}

// One below the other, and the touched one in view.
void CMailMainLayer::placeRows() {
    const auto area = find<engine::ScrollView>("mail_scroll");
    const auto panel = find<Widget>("scroll_panel");
    if (!area || !panel) return;
    float total = 0;
    for (const auto& row : rows_) total += row->size().height + RowGap;
    const engine::Size shown = area->size();
    const float height = std::max(total, shown.height);
    area->setInnerSize({shown.width, height});
    panel->setSize({shown.width, height});

    float top = height, scrolled = 0;
    for (int index = 0; index < static_cast<int>(rows_.size()); ++index) {
        if (index == selected_ && height > shown.height)
            scrolled = 100 * (height - top) / (height - shown.height);
        const auto& row = rows_[index];
        row->setPosition({row->position().x, top - row->size().height});
        panel->addChild(row);
        top -= row->size().height + RowGap;
    }
    area->jumpTo(0, scrolled);
}

void CMailMainLayer::touchMail(int index) {
    isOpen_ = index != selected_ || !isOpen_;
    selected_ = index;
    proto::MailInfo& mail = mails_[index];
    if (mail.read() == 0) {
        // The server expects the flag as it was.
        const MailFlag flag{mail.id(), mail.read()};
        notify(MailNote::MarkRead, &flag);
        mail.set_read(1);
    }
    showMails();
}

void CMailMainLayer::takeAll() {
    if (mails_.empty()) return;
    MailIds ids;
    for (const proto::MailInfo& mail : mails_)
        if (hasAttachments(mail)) ids.push_back(mail.id());
    takenId_.clear();
    notify(MailNote::TakeItems, &ids);
}

void CMailMainLayer::updateMailList() {
    notify(MailNote::GetMails);
}

void CMailMainLayer::updateReceiveBtn() {
    const auto taken = std::ranges::find(mails_, takenId_, &proto::MailInfo::id);
    if (taken == mails_.end()) return updateMailList();
    removeAttachments(*taken);
    showMails();
}

void CMailMainLayer::adConsumeRes(const proto::ConsumePrivateEnterpriseAdResponseData& visit) {
    feature::showView(engine::create<CCBDExpenseFinishLayer>(ConsumeResultInfo(visit)),
                      feature::ViewSlot::Tip);
}

void CMailMainLayer::deleteRead() {
    if (mails_.empty()) return;
    MailIds ids;
    bool losesItems = false;
    for (const proto::MailInfo& mail : mails_) {
        if (mail.read() != 1) continue;
        ids.push_back(mail.id());
        losesItems |= hasAttachments(mail);
    }
    if (!losesItems) {
        notify(MailNote::Delete, &ids);
        return;
    }
    openPopup("MailDelReadDialogUI.json").onTap("btn_confirmDel", [this, ids] {
        closePopup();
        notify(MailNote::Delete, &ids);
    });
}
