#pragma once

// What a module is started with when others choose the page that it opens on.

namespace DomicileStart {
enum { FromCommunity = 22 };  // at the bag
}

namespace ExchangeStart {
enum { Coins = 1018, Prizes = 1019 };
}

namespace ExploreStart {
enum { Entrance = 2000 };
}

namespace LoginStart {
enum { AfterLogout = 185 };
}

namespace MailStart {
enum { Mailbox = 1009, MessageCentre = 1010 };
}

namespace MallStart {
enum { Businesses = 1, Merchants, Furniture, Gifts, CompanyEquipment, Weapons };
}

namespace NewsStart {
enum { Headline = 1000, Trends = 1001, Achievements = 1003 };
}

namespace PersonalStart {
enum Page { Fund = 1, Credit = 2, Status = 3, Robot = 4, Upgrade = 5, QuickView = 12 };
}

// What PipeCode::P_SHOW_SET_BATTLE is sent with. On the robot's own screen the split of the energy stays open
// once saved; from anywhere else it leads on to a fight, and closes.
namespace SetBattleStart {
enum { FromRobot = 1000 };
}

namespace SettingStart {
enum { Settings = 1000, Feedback = 1001 };
}
