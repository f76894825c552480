/*
 * Plays the part of an SDK with an account page: requests are recorded, and the answers come from
 * what Script was told. All state but the exit callback lives in one Session. initSDK and logout
 * queue their answers for a later tick, whereas login only opens the page, and Script::login
 * closes it and calls back at once. Script::initResult has to come before initSDK, which takes the
 * code at the moment it is asked.
 */
#include "engine/sdk/CVXGameSdk.h"

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/services/Recorder.h"

namespace vxgamesdk {
namespace {

struct Answer {
    CVXGameSdk::Callback callback;
    int code;
};

struct Session {
    int initCode = 0;
    bool pageOpen = false;
    std::string sessionId;
    CVXGameSdk::Callback onLogin = nullptr, onLogout = nullptr;
    CVXGameSdk::GameUserLogin gameUserLogin = nullptr;
    std::vector<std::shared_ptr<Answer>> answers;
};

Session& session() {
    static Session current;
    return current;
}

template <class... Arguments>
void note(const char* format, Arguments&&... arguments) {
    engine::record("sdk", engine::formatText(format, arguments...));
}

const char* word(bool value) {
    return value ? "true" : "false";
}

void call(CVXGameSdk::Callback callback, int code) {
    if (callback) callback(code, "");
}

// The SDK never answers from inside a question, but at the next tick: its callbacks ask again.
void answerLater(CVXGameSdk::Callback callback, int code) {
    const auto answer = std::make_shared<Answer>(Answer{callback, code});
    session().answers.push_back(answer);
    // The listener knows its answer by address only and looks it up in the queue. If reset()
    // emptied the queue, or the answer was already given, it finds nothing and calls nobody.
    engine::Director::instance().addFrameListener(answer, [waiting = answer.get()](float) {
        auto& answers = session().answers;
        const auto found = std::find_if(answers.begin(), answers.end(),
                                        [&](const auto& candidate) { return candidate.get() == waiting; });
        if (found == answers.end()) return;
        // The answer is held here and taken off the queue before the call, because the callback
        // may ask again and so grow the vector that the iterator points into.
        const std::shared_ptr<Answer> taken = *found;
        answers.erase(found);
        call(taken->callback, taken->code);
    });
}

}  // namespace

CVXGameSdk::Callback CVXGameSdk::s_exitCallback = nullptr;

void CVXGameSdk::setLogLevel(int level) {
    note("setLogLevel %d", level);
}
void CVXGameSdk::setOrientation(int orientation) {
    note("setOrientation %d", orientation);
}

void CVXGameSdk::setLogoutCallback(Callback callback) {
    session().onLogout = callback;
    note("setLogoutCallback");
}

void CVXGameSdk::initSDK(bool debugMode, int logLevel, int cpId, int gameId, int serverId,
                         const std::string& serverName, bool enablePayHistory, bool enableLogout,
                         Callback callback) {
    note("initSDK debug=%s logLevel=%d cp=%d game=%d server=%d name=%s payHistory=%s logout=%s",
         word(debugMode), logLevel, cpId, gameId, serverId, serverName, word(enablePayHistory),
         word(enableLogout));
    answerLater(callback, session().initCode);
}

void CVXGameSdk::login(bool flag, const std::string& text, Callback callback, GameUserLogin gameUserLogin) {
    session().pageOpen = true;
    session().onLogin = callback;
    session().gameUserLogin = gameUserLogin;
    note("login flag=%s text=%s", word(flag), text);
}

std::string CVXGameSdk::getSid() {
    return session().sessionId;
}

// The callback is not kept; only the request is recorded.
void CVXGameSdk::createFloatButton(Callback) {
    note("createFloatButton");
}

void CVXGameSdk::showFloatButton(int x, int y, bool visible) {
    note("showFloatButton %d %d %s", x, y, word(visible));
}

// The answer goes to the callback set at this moment; setting another one before the next tick
// doesn't change that.
void CVXGameSdk::logout() {
    session().sessionId.clear();
    note("logout");
    answerLater(session().onLogout, 0);
}

void CVXGameSdk::submitExtendData(const std::string& name, const std::string& json) {
    note("submitExtendData %s %s", name, json);
}

void CVXGameSdk::Script::initResult(int code) {
    session().initCode = code;
}

bool CVXGameSdk::Script::login(int code, const std::string& sessionId) {
    // The page counts as closed before the callback runs, so that the callback can open it again
    // with login().
    if (!std::exchange(session().pageOpen, false)) return false;
    // This comes before the callback, which can then ask getSid(). A code other than 0 leaves the
    // earlier id in place.
    if (code == 0) session().sessionId = sessionId;
    call(session().onLogin, code);
    return true;
}

bool CVXGameSdk::Script::loginPageOpen() {
    return session().pageOpen;
}

// Gives -1 without asking when login() brought no check function. Otherwise the zero-filled buffer
// is read up to its first zero, so a function that writes nothing yields an empty id, whatever its
// code.
int CVXGameSdk::Script::gameUser(const std::string& user, const std::string& password,
                                 std::string& sessionId) {
    if (!session().gameUserLogin) return -1;
    char buffer[256] = {};
    const int code = session().gameUserLogin(user.c_str(), password.c_str(), buffer);
    sessionId.assign(buffer, std::find(buffer, std::end(buffer), '\0'));
    return code;
}

void CVXGameSdk::Script::exit(int code) {
    call(s_exitCallback, code);
}

// Emptying the queue also silences the answers still waiting. The exit callback lies outside
// Session and has to be cleared by itself.
void CVXGameSdk::Script::reset() {
    session() = {};
    s_exitCallback = nullptr;
}

}  // namespace vxgamesdk
