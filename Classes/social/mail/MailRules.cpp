#include "social/mail/MailRules.h"

#include <algorithm>

#include "core/data/StringUtil.h"

MailKind kindOf(const proto::MailInfo& mail) {
    if (!mail.enterpriseid().empty()) return MailKind::Advert;
    return hasAttachments(mail) ? MailKind::Attachment : MailKind::Plain;
}

bool hasAttachments(const proto::MailInfo& mail) {
    return mail.items_size() > 0 || std::max({mail.gold(), mail.diamond(), mail.credit(), mail.exp()}) > 0;
}

void removeAttachments(proto::MailInfo& mail) {
    mail.clear_items();
    mail.clear_gold();
    mail.clear_diamond();
    mail.clear_credit();
    mail.clear_exp();
}

int daysLeft(int seconds) {
    constexpr int Day = 86400;
    return seconds / Day + (seconds % Day > 0 ? 1 : 0);
}

Advert parseAdvert(const std::string& text) {
    const std::vector<std::string> parts = StringUtil::splitStr(text, ",");
    Advert advert;
    if (!parts.empty()) advert.enterpriseId = parts[0];
    if (parts.size() > 1) advert.price = parts[1];
    if (parts.size() > 2) advert.lines.assign(parts.begin() + 2, parts.end());
    return advert;
}
