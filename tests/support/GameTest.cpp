#include "tests/support/GameTest.h"

#include <google/protobuf/text_format.h>

#include <cstdlib>
#include <filesystem>

#include "Common.pb.h"
#include "core/constants/Res.h"
#include "core/data/LanguageManager.h"
#include "core/model/CPlayer.h"
#include "core/model/CUser.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/net/CNetManager.h"
#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/Settings.h"
#include "host/driver/Describe.h"
#include "host/driver/Paths.h"

namespace {

void expectOk(const host::Outcome& outcome) {
    EXPECT_TRUE(outcome.ok) << outcome.text;
}

}  // namespace

void useGameData() {
    engine::Files::instance().setSearchPaths({host::paths::resources});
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

void GameTest::SetUp() {
    std::string folder = testing::TempDir() + "game-XXXXXX";
    ASSERT_NE(mkdtemp(folder.data()), nullptr);
    dataFolder_ = folder;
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
    std::error_code ignored;
    if (!dataFolder_.empty()) std::filesystem::remove_all(dataFolder_, ignored);
}

void GameTest::launchGame() {
    auto& server = this->server();
    ASSERT_TRUE(server.isRunning());
    game_ = std::make_unique<host::Game>(host::Game::Options{
        server.url(), host::paths::resources, dataFolder_, {1280, 720}, [&server] { return server.busy(); }});
}

void GameTest::relaunch() {
    game_.reset();
    launchGame();
}

host::DevServer& GameTest::server() {
    if (!server_)
        server_ = std::make_unique<host::DevServer>(
            host::DevServer::Options{0, host::paths::serverData, host::paths::resources});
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
    ASSERT_TRUE(parser.MergeFromString(player, &message)) << player;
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
    const auto node = find(path);
    return node ? host::shownText(*node) : std::string();
}
