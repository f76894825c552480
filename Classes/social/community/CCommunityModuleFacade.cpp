#include "social/community/CCommunityModuleFacade.h"

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "core/feature/StartUpCommand.h"
#include "social/community/CCommunityLayer.h"

namespace {

constexpr int ShowCommunity = 0;

class CCommunityMediator : public feature::ScreenMediator {
  public:
    CCommunityMediator() : ScreenMediator("CCommunityMediator") {
        opens<CCommunityLayer>(ShowCommunity, feature::ViewSlot::Second);
    }

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_COMMUNITY_PLIST};
};

using CCommunityStartUpCommond = feature::StartUpCommand<ShowCommunity, CCommunityMediator>;

}  // namespace

const ModuleTable& CCommunityModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Community,
        .commands = {command<CCommunityStartUpCommond>(ModuleId::Community)},
        .pipes = {},
    };
    return table;
}
