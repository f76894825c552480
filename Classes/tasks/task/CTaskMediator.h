#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

namespace proto {
class TigerTaskResponseData;
}

class CTaskMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTaskMediator";
    CTaskMediator();

  private:
    void showBoard(const proto::TigerTaskResponseData& reply);
    void reloadBoard();

    feature::SheetGuard sheets_{Res::UI_SHEET_TIGER_PLIST, "Animation/TaskAcceptButtonAnmation0.plist"};
};
