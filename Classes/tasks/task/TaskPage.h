#pragma once

#include "Common.pb.h"
#include "core/feature/Screen.h"
#include "core/net/Holds.h"

// What the board with its tasks and that with the accepted one have in common.
class TaskPage : public feature::Screen {
  public:
    TaskPage(std::weak_ptr<feature::ScreenMediator> mediator, proto::TigerTask board)
        : Screen(std::move(mediator)), board_(std::move(board)) {}

  protected:
    bool open(const std::string& layout);
    void showCounts();

    proto::TigerTask board_;

  private:
    const std::shared_ptr<void> tips_ = holdTips();  // they wait while a page is open
};
