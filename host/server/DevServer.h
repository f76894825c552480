#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "host/server/Exchange.h"

namespace host {

// What may go wrong with the answer to a request.
enum class Fault {
    Drop,    // the connection closes without an answer
    Hold,    // the answer waits for release()
    Cut,     // the connection closes in the middle of the body
    Repeat,  // the body comes twice, as one
    Error    // HTTP status 500
};

// A server for development and tests, on 127.0.0.1 only and on a thread of its own. It answers every message
// of the schema with plausible values and has no game rules: what a reply contains is said by the files of
// its folder of answers (resources/server), or by the test:
//
//   server.answer("WorkingRequest", "WorkingResponse", R"({"gold": 5})");
//   server.answer("JoinEnterpriseRequest", "ServerResponse", R"({"code": 1026})");
//   server.answer("BuyItemRequest", [](const host::Request& request) { return proto::... ; });
//   server.push("SysMsgSM", R"({"msg": "hello"})");
class DevServer {
  public:
    struct Options {
        int port = 0;           // 0: any free one
        std::string answers;    // folder with the answers
        std::string resources;  // folder with the packed game data, offered as config.zip
    };
    explicit DevServer(const Options& options);
    ~DevServer();

    bool isRunning() const;  // false when the port was taken
    std::string url() const;
    int port() const;
    int pushPort() const;

    // --- answers; a later one for a request replaces that before. Functions run on the server's thread ---
    void answer(const std::string& request, AnswerFunction function);
    void answer(const std::string& request, Answer answer);
    void answer(const std::string& request, const std::string& reply, const std::string& json);
    // Is asked before all others; where it has no answer, the usual one is sent.
    void interfere(std::function<std::optional<Answer>(const Request&)> function);
    // Exactly this body, whatever it is. Also for the addresses "/vx/login", "/version.txt" and
    // "/config.zip".
    void answerBytes(const std::string& request, std::string body);
    // The next `times` answers to the request (or address) go wrong; 0 ends that.
    void disturb(const std::string& request, Fault fault, int times = 1);
    // Sends what was held.
    void release();
    // The token that the next reply carries, "T1" at first; each token given out counts on.
    std::string nextToken() const;

    // --- pushes; they wait until the client has opened its channel ---
    void push(const Reply& message);
    void push(const std::string& name, const std::string& json = "{}") { push(Reply(name, json)); }
    // With an order of the test's own choice, sent once; 0: without one.
    void pushAs(int order, const Reply& message);

    // --- what arrived, oldest first (the newest 10,000) ---
    std::vector<Request> requests() const;
    std::vector<Request> requests(const std::string& name) const;
    // Waits until `count` of them arrived in all; false after five seconds.
    bool waitFor(const std::string& name, int count = 1) const;
    void forgetRequests();

    // Whether a push was sent and may still be acknowledged. Of its requests the client itself knows which
    // have no answer yet.
    bool busy() const;

  private:
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace host
