#include "host/server/Mailbox.h"

#include "Mail.pb.h"

namespace host {

void Mailbox::see(const Request& request) {
    if (request.name == "GetMailListRequest")
        reader_ = request.as<proto::GetMailListRequestData>().playerid();
    if (request.name == "SetMailReadCM") {
        const auto& flag = request.as<proto::SetMailReadCMData>();
        marks_[flag.playerid()].read.insert(flag.mailid());
    }
    if (request.name == "GetMailItemRequest") {
        const auto& wish = request.as<proto::GetMailItemRequestData>();
        marks_[wish.playerid()].emptied.insert(wish.mails().begin(), wish.mails().end());
    }
    if (request.name == "DelMailRequest") {
        const auto& wish = request.as<proto::DelMailRequestData>();
        marks_[wish.playerid()].deleted.insert(wish.mails().begin(), wish.mails().end());
    }
}

void Mailbox::update(google::protobuf::Message& reply) const {
    auto* list = dynamic_cast<proto::GetMailListResponseData*>(&reply);
    const auto marks = marks_.find(reader_);
    if (!list || marks == marks_.end()) return;
    const auto& [read, emptied, deleted] = marks->second;
    google::protobuf::RepeatedPtrField<proto::MailInfo> mails;
    mails.Swap(list->mutable_mails());
    for (proto::MailInfo& mail : mails) {
        if (deleted.contains(mail.id())) continue;
        if (emptied.contains(mail.id())) {
            mail.clear_items();
            mail.clear_gold();
            mail.clear_diamond();
            mail.clear_credit();
            mail.clear_exp();
        }
        if (read.contains(mail.id()) || emptied.contains(mail.id())) mail.set_read(1);
        *list->add_mails() = mail;
    }
}

}  // namespace host
