/*
 * Measures how long a list screen takes to handle a reply with a given number of rows. Each
 * benchmark fills a reply and hands it to openList, which starts a game, signs a player in, opens
 * the module and then posts the reply again and again; only the posts are timed. At the end the
 * list on the scene must hold as many items as the reply has rows, or the run is reported as an
 * error.
 */
#include <benchmark/benchmark.h>

#include <memory>
#include <string>
#include <string_view>

#include "Assn.pb.h"
#include "Chat.pb.h"
#include "SocialIntercourse.pb.h"
#include "Work.pb.h"
#include "core/constants/Res.h"
#include "core/data/LanguageManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/net/MessageWrapper.h"
#include "engine/scene/Director.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Lists.h"
#include "host/driver/Game.h"
#include "host/driver/Paths.h"

// From a reply with a list to the screen that shows it. The argument is the number of rows. A frame at 60
// frames a second has 16.7 ms.

namespace {

host::Game::Options options() {
    return {"http://127.0.0.1:1", host::paths::Resources, "", {1280, 720}, {}};
}

// Puts the signed-in state straight into the stores, without a server's reply: token, player,
// language texts and the Misc module. openList calls it once the game exists and before it opens
// the module under test.
void signIn() {
    proto::Player player;
    player.set_id("p1");
    player.set_level(30);
    DataSource& store = DataSource::getInstance();
    store.setToken("T1");
    store.selectPlayer(std::make_shared<CPlayer>(player));
    store.getPlayer()->isGuilding = true;  // the tutorial would cover the screen
    LanguageManager::getInstance().loadFile(Res::DATA_LANGUAGE_ZH_JSON);
    PipeManager& pipe = PipeManager::getInstance();
    for (const int module : {ModuleId::Load, ModuleId::Login}) pipe.removeModule(module);
    pipe.startUpModule(ModuleId::Misc);
}

// The caller must add exactly state.range(0) rows to the reply, as the final check compares the
// list's items with that number. `list` is the name by which the ListView is found on the scene.
template <class Reply>
void openList(benchmark::State& state, int module, std::string_view list, Reply reply) {
    host::Game game(options());
    signIn();
    PipeManager::getInstance().startUpModule(module);
    std::string name = reply.GetDescriptor()->name();
    // The notification is named after the message without its suffix: GetFriendListResponseData is
    // posted as GetFriendListResponse. The suffix is cut off by its length alone, so the name of
    // Reply has to end in Data.
    name.resize(name.size() - std::string_view("Data").size());
    // One wrapper owns the reply for all rounds, so building and moving the reply stays out of the
    // measured time.
    const MessageWrapper message{std::make_unique<Reply>(std::move(reply)), name};
    for (auto _ : state) engine::NotificationCenter::instance().post(name, &message);

    const auto shown = engine::Director::instance().scene()->find<engine::ListView>(list);
    // Each round brings the same rows, so the count must not grow: with 100 rows, 200 items after
    // two rounds would mean that the screen appends instead of refilling its list.
    if (!shown || shown->itemCount() != state.range(0)) state.SkipWithError("the list has other rows");
}

void friends(benchmark::State& state) {
    proto::GetFriendListResponseData reply;
    for (int i = 0; i < state.range(0); ++i) {
        auto& person = *reply.add_players();
        // Ids start at p2, because p1 is the signed-in player.
        person.set_playerid("p" + std::to_string(i + 2));
        person.set_name("Ben");
        person.set_avatar("h0_1.png");
        person.set_level(i % 60);
        person.set_logic(i);
        person.set_isonline(i % 2);
    }
    openList(state, ModuleId::Chat, "friend_list", std::move(reply));
}

void peopleToMeet(benchmark::State& state) {
    proto::GetNPCResponseData reply;
    for (int i = 0; i < state.range(0); ++i) {
        auto& npc = *reply.add_npc();
        npc.set_id("Npc:" + std::to_string(i));
        npc.set_name("Lina");
        npc.set_icon("npc_painter.png");
        npc.set_card1(10136);
        npc.set_card2(10135);
        npc.set_info("Paints the harbour on every sunny day.");
    }
    openList(state, ModuleId::Social, "npc_list", std::move(reply));
}

void leagueMarket(benchmark::State& state) {
    proto::GetConsignmentResponseData reply;
    for (int i = 0; i < state.range(0); ++i) {
        auto& offer = *reply.add_consignment();
        offer.set_id("offer" + std::to_string(i));
        offer.set_itemid(10136);
        offer.set_playername("Milo");
        offer.set_price(100 + i);
        offer.set_endtime(90'000);
    }
    openList(state, ModuleId::League, "item_list", std::move(reply));
}

void cityJobs(benchmark::State& state) {
    proto::CityWorkRecruitResponseData reply;
    for (int i = 0; i < state.range(0); ++i) {
        auto& job = *reply.add_recruitlist();
        // Ids repeat after 6 rows and skills after 40: the row with i = 6 has id 1 again, but
        // skill 7.
        job.set_id(std::to_string(i % 6 + 1));
        job.set_skillid(i % 40 + 1);
        job.set_salary(200 + i);
    }
    openList(state, ModuleId::Work, "list_job", std::move(reply));
}

}  // namespace

// Each call of a benchmark function builds its own game, so no size starts with the rows of
// another.
BENCHMARK(friends)->Arg(10)->Arg(100)->Arg(1000)->Unit(benchmark::kMillisecond);
BENCHMARK(peopleToMeet)->Arg(10)->Arg(100)->Arg(1000)->Unit(benchmark::kMillisecond);
BENCHMARK(leagueMarket)->Arg(10)->Arg(100)->Arg(1000)->Unit(benchmark::kMillisecond);
BENCHMARK(cityJobs)->Arg(10)->Arg(100)->Arg(1000)->Unit(benchmark::kMillisecond);
