#pragma once

#include <string>
#include <vector>

#include "Mail.pb.h"
#include "core/feature/Screen.h"

namespace proto {
class ConsumePrivateEnterpriseAdResponseData;
}

// The mailbox. A touched mail opens below its row, one at a time.
class CMailMainLayer : public feature::Screen {
  public:
    CMailMainLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                   const proto::GetMailListResponseData& reply)
        : Screen(std::move(mediator)), mails_(reply.mails().begin(), reply.mails().end()) {}
    bool init() override;

    // The server has deleted what was asked for.
    void updateMailList();
    // The server has handed out what was asked for.
    void updateReceiveBtn();
    // Tells what an advertised offer brought.
    void adConsumeRes(const proto::ConsumePrivateEnterpriseAdResponseData& visit);

  private:
    using MailIds = std::vector<std::string>;

    void showMails();
    std::shared_ptr<engine::Widget> makeRow(const engine::Widget& pattern, int index);
    void openDetail(engine::Widget& row, const proto::MailInfo& mail);
    void placeRows();
    void touchMail(int index);
    void takeAll();
    void deleteRead();

    std::vector<proto::MailInfo> mails_;
    std::vector<std::shared_ptr<engine::Widget>> rows_;
    int selected_ = -1;
    bool isOpen_ = false;
    std::string takenId_;  // empty: that of all mails
};
