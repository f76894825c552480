#pragma once

// What a module is started with when others choose the page that it opens on.

namespace ExploreStart {
enum { Entrance = 2000 };
}

namespace MailStart {
enum { Mailbox = 1009, MessageCentre = 1010 };
}

namespace NewsStart {
enum { Headline = 1000, Trends = 1001, Achievements = 1003 };
}

namespace PersonalStart {
enum Page { Fund = 1, Credit = 2, Status = 3, Robot = 4, Upgrade = 5, QuickView = 12 };
}

namespace SettingStart {
enum { Settings = 1000, Feedback = 1001 };
}
