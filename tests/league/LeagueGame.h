#pragma once

#include <ctime>

#include "core/data/GameClock.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/net/CNetManager.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

// A player at the entrance of the leagues.
class LeagueGame : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn(player);
        openPushChannel();
        start(ModuleId::League);
        settle();
    }
    void tapAndWait(const std::string& path) {
        tap(path);
        settle();
    }
    static void setClock(int hour, int minute, int second = 0) {
        std::tm time{
            .tm_sec = second, .tm_min = minute, .tm_hour = hour, .tm_mday = 5, .tm_mon = 4, .tm_year = 126};
        time.tm_isdst = -1;
        GameClock::getInstance().set(static_cast<double>(std::mktime(&time)));
    }
    std::size_t asked(const std::string& request) { return server().requests(request).size(); }
    template <class Message>
    Message sent(const std::string& request) {
        const auto requests = server().requests(request);
        return requests.empty() ? Message() : requests.back().as<Message>();
    }
    static CPlayer& player() { return *DataSource::getInstance().getPlayer(); }
};
