#pragma once

#include <string>
#include <vector>

#include "Common.pb.h"

enum class MailKind { Plain, Attachment, Advert };
MailKind kindOf(const proto::MailInfo& mail);

// An advert's offer alone is nothing to take.
bool hasAttachments(const proto::MailInfo& mail);
void removeAttachments(proto::MailInfo& mail);

// Days begun count as whole ones.
int daysLeft(int seconds);

struct Advert {
    std::string enterpriseId;
    std::string price = "0";
    std::vector<std::string> lines;
};
// From the mail's field: company, price and lines of the offer, with commas between them.
Advert parseAdvert(const std::string& text);
