/*
 * Runs the host program as a separate process and judges it from outside: by exit status, outputs,
 * and the folders it leaves. run() passes a script through files and waits for the end, after
 * which answers() reads the JSON lines that --json prints. openPrompt() starts the program at a
 * pseudo-terminal instead, and the test then ends it, mostly through finish(). Both ways fill the
 * same output member, but run() replaces it while openPrompt() adds to it.
 */
#include <gtest/gtest.h>
#include <json/json.h>
#include <pty.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "host/driver/Paths.h"
#include "host/server/DevServer.h"
#include "tests/support/TempFolder.h"

namespace {

namespace fs = std::filesystem;

std::string contentOf(const fs::path& file) {
    // Binary, so that no byte is changed. A file that can't be opened gives an empty string.
    std::ifstream stream(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
}

const std::string Program = std::string(host::paths::Build) + "/host";

// Where programs started meanwhile make their temporary folders.
class TemporaryFolder {
  public:
    // Changes the environment of the test process itself, which programs started later inherit.
    explicit TemporaryFolder(const fs::path& folder) { setenv("TMPDIR", folder.c_str(), 1); }
    ~TemporaryFolder() { setenv("TMPDIR", before_.c_str(), 1); }

  private:
    // Initialised before the constructor's body sets TMPDIR, so this is still the former folder.
    // The destructor sets the variable to it even if it was unset before.
    const std::string before_ = fs::temp_directory_path();
};

// The host program as a process of its own.
class HostTest : public testing::Test {
  protected:
    // Returns the exit status; the outputs are kept.
    int run(const std::string& options, const std::string& input) {
        // The unnamed stream is closed at the end of this statement, so the input is complete on
        // disk before the program starts. Binary mode lets a script hold zero bytes.
        std::ofstream(folder / "in", std::ios::binary) << input;
        const std::string at = " " + folder.string() + "/";
        const std::string command = Program + " " + options + " <" + at + "in >" + at + "out 2>" + at + "err";
        const int status = std::system(command.c_str());
        output = contentOf(folder / "out");
        errors = contentOf(folder / "err");
        // The shell hands on the program's exit status. -1 means that the shell couldn't be
        // started or didn't exit normally.
        return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }

    // Whoever opens a session must reap the child and close the terminal; finish() does both.
    struct Session {
        pid_t child;
        int terminal;
    };
    // At a terminal, with its temporary folder in ours. Returns when it waits for a command.
    Session openPrompt() {
        // Must be set before the fork, as the child takes over the environment of that moment. It
        // is restored on return, when the program has long read it.
        const TemporaryFolder ours(folder);
        int terminal = -1;
        // Returns twice: 0 in the child, whose input and outputs are now the terminal, and the
        // child's id in the test.
        const pid_t child = forkpty(&terminal, nullptr, nullptr, nullptr);
        if (child == 0) {
            execl(Program.c_str(), Program.c_str(), nullptr);
            // Reached only if execl() failed. _exit() leaves at once, so this copy of the test
            // process runs none of the exit handlers and flushes no buffers it shares with the
            // original.
            _exit(127);
        }
        // Read one at a time so that nothing after the prompt is swallowed. If the program ends
        // early, the last letter isn't '>' and the check below shows what it printed.
        char letter = 0;
        while (read(terminal, &letter, 1) == 1 && letter != '>') output += letter;
        EXPECT_EQ(letter, '>') << output;
        return {child, terminal};
    }
    // Returns how the program ended.
    static int finish(pid_t child, int terminal) {
        // Reading on until the terminal gives no more keeps the program from blocking on a full
        // buffer while it ends. The terminal is closed only after the wait: closing it earlier
        // would hang up on the program and could change the status that is returned.
        char letter = 0;
        while (read(terminal, &letter, 1) == 1) continue;
        int status = 0;
        waitpid(child, &status, 0);
        close(terminal);
        return status;
    }

    // Each line must be an object of its own.
    std::vector<Json::Value> answers() const {
        std::vector<Json::Value> values;
        std::istringstream lines(output);
        for (std::string line; std::getline(lines, line);) {
            std::istringstream text(line);
            Json::Value value;
            std::string error;
            EXPECT_TRUE(Json::parseFromStream(Json::CharReaderBuilder(), text, &value, &error)) << line;
            // isObject() has to come first, because looking up "ok" in a value such as a number or
            // string is an error in the JSON library.
            EXPECT_TRUE(value.isObject() && value["ok"].isBool()) << line;
            values.push_back(value);
        }
        return values;
    }

    // Declared before folder, which is initialised from it; members are initialised in the order
    // of their declaration.
    const TempFolder temporary;
    const fs::path folder = temporary.path();
    std::string output, errors;
};

TEST_F(HostTest, AnswersEachCommandAndGoesOnAfterBadOnes) {
    // The flag says whether the command should succeed. The bad ones include an index too large
    // for 64 bits, a line of 100,000 letters and one with a zero byte, whose length of 8 is given
    // because the literal would otherwise end at that byte. "post %s%n" succeeds: its signs are
    // plain text.
    const std::vector<std::pair<std::string, bool>> commands = {{"settle", true},
                                                                {"tree", true},
                                                                {"modules", true},
                                                                {"fly", false},
                                                                {"tick", false},
                                                                {"tick soon", false},
                                                                {"tick -1", false},
                                                                {"tick nan", false},
                                                                {"tick 0.1 0.2", false},
                                                                {"tap nothing/there", false},
                                                                {"tap \"open", false},
                                                                {"tap [99999999999999999999]", false},
                                                                {"slide @1 half", false},
                                                                {"drag @1 nowhere", false},
                                                                {"start 99", false},
                                                                {"start 1x", false},
                                                                {"sdk logout 0 s", false},
                                                                {std::string("\xff\x00\x01 %s%n", 8), false},
                                                                {std::string(100'000, 'x'), false},
                                                                {"post %s%n", true},
                                                                {"seed 7", true},
                                                                {"background", true},
                                                                {"foreground", true},
                                                                {"calls", true},
                                                                {"log", true},
                                                                {"tick 0.5", true},
                                                                {"quit", true}};
    // Neither the comment nor the blank line may produce an answer, or the count below would be
    // off.
    std::string script = "# a comment and a blank line are no commands\n\n";
    for (const auto& [command, works] : commands) script += command + "\n";
    // The tick follows "quit", so an answer to it would be one too many. Failed commands don't
    // change the exit status, which is still 0.
    EXPECT_EQ(run("--json", script + "tick 1\n"), 0) << errors;
    const auto values = answers();
    ASSERT_EQ(values.size(), commands.size());
    for (std::size_t i = 0; i < commands.size(); i++) {
        // Cut to 80 characters, since one of the commands is enormous.
        EXPECT_EQ(values[i]["ok"].asBool(), commands[i].second) << commands[i].first.substr(0, 80);
        // An error text comes with a failure and only then. A missing "error" reads as an empty
        // string.
        EXPECT_EQ(values[i]["error"].asString().empty(), commands[i].second);
    }
}

TEST_F(HostTest, RefusesWrongOptions) {
    for (const std::string options :
         {"--fast", "--frame", "--frame 0x5", "--frame 12", "--server here", "--data", "--data --json",
          "--script /nowhere/script", "--script .", "--data /dev/null/folder"}) {
        // The input holds a good command, so the empty output shows that the options are judged
        // before any command is run.
        EXPECT_EQ(run(options, "tick 1\n"), 2) << options;
        EXPECT_FALSE(errors.empty());
        EXPECT_EQ(output, "");
    }
}

TEST_F(HostTest, SaysWhenThereIsNoTemporaryFolder) {
    // The program inherits a TMPDIR that doesn't exist. It must stop with the status for wrong
    // options and point to --data as the way out.
    const TemporaryFolder nowhere("/nowhere");
    EXPECT_EQ(run("--json", "tick 1\n"), 2);
    EXPECT_NE(errors.find("--data"), std::string::npos) << errors;
}

TEST_F(HostTest, LivesWithoutAServer) {
    // With nothing listening at that port, connections fail. The program must still go on to the
    // next command and exit with 0; whether "settle" itself succeeds is left open.
    EXPECT_EQ(run("--json --server http://127.0.0.1:1", "settle\ntree\n"), 0) << errors;
    const auto values = answers();
    ASSERT_EQ(values.size(), 2U);
    EXPECT_TRUE(values[1]["ok"].asBool());
}

TEST_F(HostTest, SendsARequestAndShowsWhatTheReplyBrings) {
    // Runs inside the test process, so its record of requests can still be read after the program
    // has ended.
    host::DevServer server({0, host::paths::ServerData, host::paths::Resources});
    // The order is that of a person signing in: pass the logo, enter, then let the platform's
    // login answer. The "S1" given to "sdk login" must come out as "sid=S1" in the first request,
    // and the game's own LoginRequest follows it. The last command fails if the reply didn't bring
    // up the nickname field.
    const std::string login =
        "tick 1\ntap company_logo\nsettle\ntap btn_enter\nsdk login 0 S1\nsettle\ntree nickname_input\n";
    EXPECT_EQ(run("--json --server " + server.url(), login), 0) << errors;
    for (const auto& answer : answers()) EXPECT_TRUE(answer["ok"].asBool()) << answer;
    ASSERT_EQ(server.requests("/vx/login").size(), 1U);
    EXPECT_EQ(server.requests("/vx/login")[0].bytes, "sid=S1");
    EXPECT_EQ(server.requests("LoginRequest").size(), 1U);
}

TEST_F(HostTest, KeepsTheDataFolderItWasGiven) {
    // This folder doesn't exist yet, so the program has to make it, and it must leave it in place
    // at the end.
    const std::string data = (folder / "phone").string();
    EXPECT_EQ(run("--json --data " + data, "tick 0.1\n"), 0) << errors;
    EXPECT_TRUE(fs::exists(data + "/settings.json"));
}

TEST_F(HostTest, APersonMayTakeTheirTime) {
    const auto [child, terminal] = openPrompt();
    EXPECT_NE(output.find("[company_logo]"), std::string::npos) << output;
    EXPECT_EQ(write(terminal, "quit\n", 5), 5);
    // finish() returns the raw wait status; 0 means a normal exit with status 0.
    EXPECT_EQ(finish(child, terminal), 0);
}

// Nothing here may call run() beforehand, since it leaves its three files in the folder that is
// checked for being empty.
TEST_F(HostTest, LeavesNoFolderBehindHoweverItEnds) {
    for (const int number : {SIGINT, SIGTERM, SIGHUP}) {
        const auto [child, terminal] = openPrompt();
        EXPECT_FALSE(fs::is_empty(folder));
        kill(child, number);
        const int status = finish(child, terminal);
        // The program has to clean up and still die of the signal itself, so that whoever started
        // it sees the true cause.
        EXPECT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == number) << status;
        EXPECT_TRUE(fs::is_empty(folder)) << number;
    }
    // A closed terminal sends a signal and ends the input at the same time.
    for (int times = 0; times < 5; times++) {
        const auto [child, terminal] = openPrompt();
        const std::string toTheLogin = "tick 17\nsettle\n";
        EXPECT_EQ(write(terminal, toTheLogin.data(), toTheLogin.size()), ssize_t(toTheLogin.size()));
        char letter = 0;
        // openPrompt() has read the first prompt. Two more mean that both commands are done and
        // the program waits for input again.
        for (int prompts = 0; prompts < 2 && read(terminal, &letter, 1) == 1;) prompts += letter == '>';
        // Closed before the wait, unlike in finish(): the hang-up is what is tested.
        close(terminal);
        waitpid(child, nullptr, 0);
        EXPECT_TRUE(fs::is_empty(folder));
    }
    const TemporaryFolder here(folder / "tmp");
    fs::create_directory(folder / "tmp");
    // head leaves after one line, so the program finds its output closed while it may still be
    // writing. The status is that of grep, the last in the pipe; how the program itself fared
    // shows in the folder.
    EXPECT_EQ(std::system((Program + " </dev/null 2>/dev/null | head -n 1 | grep -q ==").c_str()), 0);
    EXPECT_TRUE(fs::is_empty(folder / "tmp"));
}

TEST_F(HostTest, TellsWhatTheLastCommandAskedOfThePhone) {
    // Answers 3 and 6 belong to the two "calls". Looking at the tree in between doesn't clear the
    // list, so the first still has entries. "post nothing" is a new action that asks nothing of
    // the phone, so the calls of the second "foreground" are gone.
    run("--json", "foreground\ntick 0.1\ntree\ncalls\nforeground\npost nothing\ncalls\n");
    const auto values = answers();
    ASSERT_EQ(values.size(), 7U);
    EXPECT_FALSE(values[3]["calls"].empty());
    EXPECT_TRUE(values[6]["calls"].empty()) << values[6];
}

TEST_F(HostTest, PlaysATourWhenNobodyAsksForAnything) {
    // With neither options nor input the program must still end by itself.
    EXPECT_EQ(run("", ""), 0) << output << errors;
    EXPECT_NE(output.find("=="), std::string::npos);
}

}  // namespace
