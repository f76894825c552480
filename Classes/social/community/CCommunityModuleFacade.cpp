#include "social/community/CCommunityModuleFacade.h"

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "social/community/CCommunityLayer.h"

namespace {

constexpr int ShowCommunity = 0;

class CCommunityMediator : public feature::ScreenMediator {
  public:
    CCommunityMediator() : ScreenMediator("CCommunityMediator") {}

    std::vector<int> listNotificationInterests() const override { return {ShowCommunity}; }
    void handleNotification(const CoreMVC::Notification&) override {
        show<CCommunityLayer>(feature::ViewSlot::Second);
    }

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_COMMUNITY_PLIST};
};

class CCommunityStartUpCommond : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerMediator(std::make_shared<CCommunityMediator>());
        sendNotification(ShowCommunity);
    }
};

}  // namespace

const ModuleTable& CCommunityModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Community,
        .commands = {command<CCommunityStartUpCommond>(ModuleId::Community)},
        .pipes = {},
    };
    return table;
}
