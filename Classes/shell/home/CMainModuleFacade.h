#pragma once

#include "core/modules/Module.h"

// The home screen: the city between all other activities. It stays while other modules come and go.
struct CMainModuleFacade : Module<CMainModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module; requests name their bodies.
namespace MainNote {
enum {
    GetReward = 1001,      // RewardClaim
    RewardGranted = 1002,  // GrantedReward
    Trend = 1003,          // CTodayTrend
    GetTodayNews = 1005,
    TodayNews = 1006,       // std::vector<CompanyTipNewsMsg>; type 1: to be shown
    GetGiftBag = 1008,      // GiftCode
    GiftBagGranted = 1009,  // GrantedReward
    ShowArrival = 1010,
    GetSocialTips = 1011,
    SocialTips = 1012,  // std::vector<std::string>
};
}
