#include "tests/support/GameTest.h"

#include <google/protobuf/text_format.h>

#include <cstdlib>
#include <ctime>

#include "Common.pb.h"
#include "core/constants/Res.h"
#include "core/data/GameClock.h"
#include "core/data/LanguageManager.h"
#include "core/model/CUser.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/net/CNetManager.h"
#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/Settings.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Describe.h"
#include "host/driver/Paths.h"

namespace {

void expectOk(const host::Outcome& outcome) {
    EXPECT_TRUE(outcome.ok) << outcome.text;
}

// Without these no test can go on, nor the rest of its preparation.
void require(bool fulfilled, const std::string& what) {
    if (!fulfilled) throw std::runtime_error(what);
}

}  // namespace

void useGameData() {
    engine::Files::instance().setSearchPaths({host::paths::Resources});
    LanguageManager::getInstance().loadFile(Res::DATA_LANGUAGE_ZH_JSON);
}

std::string bytes(std::initializer_list<int> values) {
    return {values.begin(), values.end()};
}

std::string joined(std::initializer_list<const char*> members) {
    std::string all;
    for (const char* member : members) all += (all.empty() ? "" : ", ") + std::string(member);
    return all;
}

host::Reply attributeChange(const std::string& attribute, int value) {
    return {"UpdateAttrResponse", R"({"id": "p1", "attr": [{"name": ")" + attribute + R"(", "value": ")" +
                                      std::to_string(value) + R"("}]})"};
}

CBuff effect(const std::string& id, const std::string& item, int seconds, const std::string& caster) {
    CBuff made;
    made.castid = caster;
    made.buffid = id;
    made.time = seconds;
    made.itemId = item;
    return made;
}

void GameTest::SetUp() {
    engine::takeLog();
    launchGame();
}

void GameTest::TearDown() {
    if (server_) {
        for (const host::Request& request : server_->requests()) {
            if (!request.message || request.message->IsInitialized()) continue;
            ADD_FAILURE() << request.name << " lacks " << request.message->InitializationErrorString();
        }
    }
    game_.reset();
    server_.reset();
}

void GameTest::launchGame() {
    auto& server = this->server();
    require(server.isRunning(), "the server doesn't run");
    game_ = std::make_unique<host::Game>(
        host::Game::Options{server.url(), host::paths::Resources, dataFolder(), {1280, 720}, [&server] {
                                return server.busy();
                            }});
}

void GameTest::relaunch() {
    game_.reset();
    launchGame();
}

host::DevServer& GameTest::server() {
    if (!server_)
        server_ = std::make_unique<host::DevServer>(
            host::DevServer::Options{0, host::paths::ServerData, host::paths::Resources});
    return *server_;
}

// A module of the test's own.
void GameTest::hearTaskEvents() {
    struct Listener : CoreMVC::Mediator {
        explicit Listener(std::shared_ptr<std::vector<TaskEvent>> heard)
            : Mediator("TaskEvents"), events(std::move(heard)) {}
        std::vector<int> listNotificationInterests() const override { return {PipeCode::P_TASK_EVENT}; }
        void handleNotification(const CoreMVC::Notification& event) override {
            events->push_back(static_cast<TaskEvent>(event.getType()));
        }
        std::shared_ptr<std::vector<TaskEvent>> events;
    };
    const auto module = CoreMVC::Facade::getInstance("TaskEvents");
    if (module->hasMediator("TaskEvents")) return;
    module->registerMediator(std::make_shared<Listener>(taskEvents_));
    PipeManager::getInstance().registerObserver(PipeCode::P_TASK_EVENT, *module);
}

void GameTest::signIn(const std::string& player) {
    proto::Player message;
    message.set_id("p1");
    google::protobuf::TextFormat::Parser parser;
    parser.AllowPartialMessage(true);
    require(parser.MergeFromString(player, &message), "no fields of a player: " + player);
    DataSource& store = DataSource::getInstance();
    store.setUser(std::make_shared<CUser>(proto::User()));
    store.setToken("T0");
    store.selectPlayer(std::make_shared<CPlayer>(message));
    // Otherwise the tutorial would begin at home and cover the screen.
    store.getPlayer()->isGuilding = !message.has_guideid();
    LanguageManager::getInstance().loadFile(Res::DATA_LANGUAGE_ZH_JSON);

    PipeManager& pipe = PipeManager::getInstance();
    for (const int module : {ModuleId::Load, ModuleId::Login}) pipe.removeModule(module);
    pipe.startUpModule(ModuleId::Misc);
    pipe.sendMessage(PipeCode::P_REMOVE_VIEWS);
    hearTaskEvents();
}

void GameTest::arriveHome(const std::string& player) {
    signIn(player);
    engine::Settings::instance().set("isPlayedAnimation", true);
    start(ModuleId::Main);
    settle();
}

std::vector<TaskEvent> GameTest::taskEvents() {
    return std::exchange(*taskEvents_, {});
}

void GameTest::openPushChannel() {
    const std::size_t before = server().requests("PlayerLiveCM").size();
    ASSERT_TRUE(CNetManager::getInstance().initSocket("127.0.0.1", server().pushPort(), "p1"));
    ASSERT_TRUE(server().waitFor("PlayerLiveCM", static_cast<int>(before) + 1));
}

host::Game& GameTest::game() {
    require(game_ != nullptr, "the game doesn't run");
    return *game_;
}

CPlayer& GameTest::player() {
    const auto player = DataSource::getInstance().getPlayer();
    require(player != nullptr, "no player is selected");
    return *player;
}

void GameTest::setClock(int hour, int minute, int second, int day) {
    std::tm time{
        .tm_sec = second, .tm_min = minute, .tm_hour = hour, .tm_mday = day, .tm_mon = 4, .tm_year = 126};
    time.tm_isdst = -1;
    GameClock::getInstance().set(static_cast<double>(std::mktime(&time)));
}

void GameTest::refuse(const std::string& request, int code, const std::string& answer) {
    server().answer(request, answer, R"({"code": )" + std::to_string(code) + "}");
}

void GameTest::settle() {
    expectOk(game().settle());
}
void GameTest::tap(const std::string& path) {
    expectOk(game().tap(path));
}
void GameTest::type(const std::string& path, const std::string& words) {
    expectOk(game().type(path, words));
}
void GameTest::slide(const std::string& path, int percent) {
    expectOk(game().slide(path, percent));
}
void GameTest::drag(const std::string& path, const std::string& to) {
    expectOk(game().drag(path, to));
}

std::string GameTest::text(const std::string& path) {
    return host::shownText(*find(path));
}
std::string GameTest::picture(const std::string& path) {
    const auto button = std::dynamic_pointer_cast<engine::Button>(find(path));
    return button ? button->normalImage : find<engine::ImageView>(path)->image();
}
bool GameTest::canTouch(const std::string& path) {
    return find<engine::Widget>(path)->acceptsTouches();
}
int GameTest::rows(const std::string& list) {
    return find<engine::ListView>(list)->itemCount();
}
