#include "shell/news/CNewsModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "shell/news/CNewsRequestProxy.h"
#include "shell/news/CNewsResponseProxy.h"
#include "shell/news/NewsMediators.h"

namespace {

class CNewsStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CNewsRequestProxy>());
        getFacade().registerProxy(std::make_shared<CNewsResponseProxy>());
        getFacade().registerMediator(std::make_shared<CNewsMediator>());
        getFacade().registerMediator(std::make_shared<CNewsTodayTrendsMediator>());
        getFacade().registerMediator(std::make_shared<CAchievementMediator>());
        switch (notification.getType()) {
            case NewsStart::Headline:
                sendNotification(NewsNote::GetHeadline);
                break;
            case NewsStart::Trends:
                sendNotification(NewsNote::ShowTrends);
                break;
            case NewsStart::Achievements:
                sendNotification(NewsNote::GetAchievements);
                break;
        }
    }
};

using CNewsGetNewsCommand = feature::RequestCommand<&CNewsRequestProxy::doGetNewsReq>;
using CNewsGetAchievementCommand = feature::RequestCommand<&CNewsRequestProxy::doGetAchievenmentReq>;
using CAchievementGetRewardCommand = feature::RequestCommand<&CNewsRequestProxy::doGetRewardReq>;
using CGetRedPacketCommand = feature::RequestCommand<&CNewsRequestProxy::doGetRedPacketReq>;

}  // namespace

const ModuleTable& CNewsModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::News,
        .commands = {command<CNewsStartUpCommand>(ModuleId::News),
                     command<CNewsGetNewsCommand>(NewsNote::GetHeadline),
                     command<CNewsGetAchievementCommand>(NewsNote::GetAchievements),
                     command<CAchievementGetRewardCommand>(NewsNote::ClaimAchievement),
                     command<CGetRedPacketCommand>(NewsNote::ClaimRedPacket)},
        .pipes = {},
    };
    return table;
}
