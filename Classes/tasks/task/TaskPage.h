#pragma once

#include "Common.pb.h"
#include "core/feature/Screen.h"

// What the board with its tasks and that with the accepted one have in common. Tips wait while either is
// open.
class TaskPage : public feature::Screen {
  public:
    TaskPage(std::weak_ptr<feature::ScreenMediator> mediator, proto::TigerTask board)
        : Screen(std::move(mediator)), board_(std::move(board)) {}
    void onEnter() override;
    void onExit() override;

  protected:
    bool open(const std::string& layout);
    void showCounts();

    proto::TigerTask board_;
};
