#include "tests/support/GameTest.h"

#include <cstdlib>
#include <filesystem>

#include "engine/base/Log.h"
#include "host/driver/Describe.h"

namespace {

void expectOk(const host::Outcome& outcome) {
    EXPECT_TRUE(outcome.ok) << outcome.text;
}

}  // namespace

void GameTest::SetUp() {
    std::string folder = testing::TempDir() + "game-XXXXXX";
    ASSERT_NE(mkdtemp(folder.data()), nullptr);
    dataFolder_ = folder;
    engine::takeLog();
    launchGame();
}

void GameTest::TearDown() {
    game_.reset();
    server_.reset();
    std::error_code ignored;
    if (!dataFolder_.empty()) std::filesystem::remove_all(dataFolder_, ignored);
}

void GameTest::launchGame() {
    auto& server = this->server();
    ASSERT_TRUE(server.isRunning());
    game_ = std::make_unique<host::Game>(host::Game::Options{
        server.url(), RESOURCES_DIR, dataFolder_, {1280, 720}, [&server] { return server.busy(); }});
}

void GameTest::relaunch() {
    game_.reset();
    launchGame();
}

host::DevServer& GameTest::server() {
    if (!server_)
        server_ =
            std::make_unique<host::DevServer>(host::DevServer::Options{0, SERVER_DATA_DIR, RESOURCES_DIR});
    return *server_;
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
