// Plays the phone: starts the game and does to it what commands say. See Options.cpp for the options.

#include <fcntl.h>
#include <unistd.h>

#include <csignal>
#include <ext/stdio_filebuf.h>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <memory>
#include <mutex>
#include <system_error>
#include <thread>

#include "host/Console.h"
#include "host/Options.h"
#include "host/Tour.h"
#include "host/driver/Paths.h"
#include "host/server/DevServer.h"

namespace {

constexpr int WrongUsage = 2;

int refuse(const std::string& message) {
    std::cerr << message << std::endl;
    return WrongUsage;
}

bool isUsableFolder(const std::string& folder) {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    return std::filesystem::is_directory(folder, error) && access(folder.c_str(), W_OK | X_OK) == 0;
}

// Keeps the signals that end a program from doing so yet, in this thread and those that it starts. What is
// ignored, as after nohup, stays ignored.
sigset_t holdEndingSignals() {
    sigset_t held;
    sigemptyset(&held);
    for (const int number : {SIGHUP, SIGINT, SIGTERM}) {
        struct sigaction present {};
        if (sigaction(number, nullptr, &present) == 0 && present.sa_handler != SIG_IGN)
            sigaddset(&held, number);
    }
    pthread_sigmask(SIG_BLOCK, &held, nullptr);
    return held;
}

// Taken by whoever ends the program, a signal or the input's end, and never given back: the game writes to
// its folder while it ends, too.
std::mutex ending;

// Lets a held signal end the program once the folder is gone.
void removeBeforeEnding(const std::string& folder, const sigset_t& held) {
    std::thread([folder, held] {
        int number = 0;
        if (sigwait(&held, &number) != 0) return;
        ending.lock();
        std::error_code ignored;
        // The game may be writing to it.
        for (int tries = 0; tries < 100 && std::filesystem::exists(folder, ignored); tries++)
            std::filesystem::remove_all(folder, ignored);
        pthread_sigmask(SIG_UNBLOCK, &held, nullptr);
        raise(number);
    }).detach();
}

int play(host::Game& game, const host::Options& options, std::istream& script, std::ostream& out) {
    using Style = host::Console::Style;
    const bool isPerson = !options.json && options.script.empty() && isatty(STDIN_FILENO);
    const Style style = options.json ? Style::Json : isPerson ? Style::Prompt : Style::Text;
    host::Interpreter interpreter(game);
    host::Console console(interpreter, style, out);
    if (!options.script.empty()) {
        console.run(script);
        return out ? 0 : 1;
    }
    const bool hadCommands = console.run(std::cin) > 0;
    if (hadCommands || style != Style::Text) return out ? 0 : 1;
    return host::playTour(game, out) ? 0 : 1;
}

}  // namespace

int main(int count, char** arguments) {
    std::string error;
    const auto options = host::parseOptions(count, arguments, error);
    if (!options) return refuse(error + "\n\n" + host::Usage);
    if (options->help) {
        std::cout << host::Usage;
        return 0;
    }
    std::ifstream script(options->script);
    if (!options->script.empty() && (!script || std::filesystem::is_directory(options->script)))
        return refuse("Can't read the script \"" + options->script + "\"");
    if (!options->dataFolder.empty() && !isUsableFolder(options->dataFolder))
        return refuse("Can't write to the folder \"" + options->dataFolder + "\"");

    // Nothing else may take the place of a closed input.
    if (fcntl(STDIN_FILENO, F_GETFD) == -1) open("/dev/null", O_RDONLY);
    // A reader that has left, such as head, is noticed by the output.
    std::signal(SIGPIPE, SIG_IGN);
    const bool hasFreshFolder = options->dataFolder.empty();
    const sigset_t held = hasFreshFolder ? holdEndingSignals() : sigset_t{};

    // Answers are alone on the standard output, whatever the game prints.
    __gnu_cxx::stdio_filebuf<char> answers(dup(STDOUT_FILENO), std::ios::out);
    std::ostream out(&answers);
    dup2(STDERR_FILENO, STDOUT_FILENO);

    std::unique_ptr<host::DevServer> server;
    host::Game::Options setup{
        options->server, host::paths::Resources, options->dataFolder, options->frame, {}};
    if (options->server.empty()) {
        server = std::make_unique<host::DevServer>(
            host::DevServer::Options{0, host::paths::ServerData, host::paths::Resources});
        if (!server->isRunning()) return refuse("The development server can't open a port");
        setup.serverUrl = server->url();
        setup.serverBusy = [&server] { return server->busy(); };
    }
    std::unique_ptr<host::Game> game;
    try {
        game = std::make_unique<host::Game>(setup);
    } catch (const std::system_error& problem) {
        return refuse(std::string("Can't make a temporary folder; --data names another: ") + problem.what());
    }
    if (hasFreshFolder) removeBeforeEnding(game->dataFolder(), held);

    const int result = play(*game, *options, script, out);
    ending.lock();
    return result;
}
