#include "host/server/DevServer.h"

#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <list>
#include <map>
#include <mutex>
#include <thread>

#include "engine/base/Log.h"
#include "host/server/AnswerBook.h"
#include "host/server/HttpConnection.h"
#include "host/server/Package.h"
#include "host/server/PushChannel.h"
#include "host/server/Wire.h"

namespace host {
namespace {

constexpr std::size_t MostConnections = 64;
constexpr std::size_t MostRequests = 10'000;
constexpr auto LongestWait = std::chrono::seconds(5);

struct HttpAnswer {
    int status = 200;
    std::string body;
    std::size_t sent = std::string::npos;  // how much of the body, before the connection closes
};

struct Client {
    HttpConnection connection;
    std::optional<HttpAnswer> held = {};
};

// The account behind a session id of the channel: any id is welcome.
std::string channelAccount(const std::string& body) {
    const std::string key = "sid=";
    Json::Value account;
    account["code"] = "1";
    account["id"] = account["nick"] = body.starts_with(key) ? body.substr(key.size()) : "guest";
    Json::StreamWriterBuilder builder;
    builder["indentation"] = "";
    return Json::writeString(builder, account);
}

}  // namespace

struct DevServer::State {
    explicit State(const Options& options);
    ~State();

    void wake() { eventfd_write(wakeUp.get(), 1); }
    void push(const Reply& reply, std::optional<int> order);  // the mutex is locked
    void reportProblems();                                    // the mutex is locked

    // --- on the server's thread ---
    void run();
    void readDatagrams();
    void serve(Client& client);
    void answer(Client& client, const std::string& name, HttpAnswer answer);
    void sendHeld();
    HttpAnswer answerCall(const HttpCall& call, const std::string& name, const Request& request);
    std::string respond(const Request& request);
    void arrived(Request request);
    const Package& offeredPackage();

    const std::string resources;
    const Socket listener, wakeUp;
    std::list<Client> clients;
    std::optional<Package> package;
    std::atomic<bool> stopping = false;

    // --- used by all threads, under the mutex ---
    mutable std::mutex mutex;
    mutable std::condition_variable arrival;
    AnswerBook book;
    PushChannel pushes;
    std::function<std::optional<Answer>(const Request&)> interference;
    std::map<std::string, AnswerFunction> functions;
    std::map<std::string, std::string> bodies;
    std::map<std::string, std::pair<Fault, int>> disturbances;
    bool releasing = false;
    std::deque<Request> requests;

    bool running = false;
    std::thread thread;
};

DevServer::State::State(const Options& options)
    : resources(options.resources),
      listener(bindLocal(SOCK_STREAM, options.port)),
      wakeUp(eventfd(0, EFD_CLOEXEC | EFD_NONBLOCK)),
      pushes(bindLocal(SOCK_DGRAM, 0)) {
    if (!options.answers.empty()) book.read(options.answers);
    book.variables["pushPort"] = portOf(pushes.socket());
    reportProblems();
    running = listener && wakeUp && pushes.socket() && listen(listener.get(), SOMAXCONN) == 0;
    if (running) thread = std::thread(&State::run, this);
}

DevServer::State::~State() {
    stopping = true;
    wake();
    if (thread.joinable()) thread.join();
}

void DevServer::State::run() {
    while (!stopping) {
        std::vector<pollfd> waits{{wakeUp.get(), POLLIN, 0},
                                  {pushes.socket().get(), POLLIN, 0},
                                  {clients.size() < MostConnections ? listener.get() : -1, POLLIN, 0}};
        for (const auto& client : clients) {
            const short event = client.connection.isWriting() ? POLLOUT : POLLIN;
            waits.push_back({client.connection.descriptor(), event, 0});
        }
        if (poll(waits.data(), waits.size(), -1) < 0) continue;

        eventfd_t count;
        if (waits[0].revents) eventfd_read(wakeUp.get(), &count);
        if (waits[1].revents) readDatagrams();
        auto wait = waits.begin() + 3;
        for (auto& client : clients) {
            if (!(wait++)->revents) continue;
            if (client.connection.isWriting())
                client.connection.write();
            else
                serve(client);
        }
        sendHeld();
        clients.remove_if([](const Client& client) { return client.connection.isClosed(); });
        if (waits[2].revents) {
            Socket socket(accept4(listener.get(), nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC));
            if (socket) clients.push_back({HttpConnection(std::move(socket))});
        }
    }
}

void DevServer::State::readDatagrams() {
    while (true) {
        std::unique_lock lock(mutex);
        auto request = pushes.receive();
        lock.unlock();
        if (!request) return;
        arrived(*request);
        if (request->message) respond(*request);
    }
}

void DevServer::State::serve(Client& client) {
    const auto call = client.connection.read();
    if (!call) return;
    Request request;
    if (call->path == "/entry") {
        request = wire::parse(call->body);
    } else {
        request.name = call->path;
        request.bytes = call->body;
    }
    arrived(request);
    answer(client, request.name, answerCall(*call, request.name, request));
}

HttpAnswer DevServer::State::answerCall(const HttpCall& call, const std::string& name,
                                        const Request& request) {
    {
        const std::lock_guard lock(mutex);
        if (const auto body = bodies.find(name); body != bodies.end()) return {200, body->second};
    }
    if (call.path == "/entry") {
        if (!request.message) return {400, "The frame is damaged, or its message unknown\n"};
        return {200, respond(request)};
    }
    if (call.path == "/vx/login") return {200, channelAccount(call.body)};
    if (call.path == "/version.txt") return {200, offeredPackage().version};
    if (call.path == "/config.zip" && !offeredPackage().archive.empty())
        return {200, offeredPackage().archive};
    return {404, "There is nothing at " + call.path + "\n"};
}

void DevServer::State::answer(Client& client, const std::string& name, HttpAnswer answer) {
    std::optional<Fault> fault;
    {
        const std::lock_guard lock(mutex);
        const auto found = disturbances.find(name);
        if (found != disturbances.end()) {
            fault = found->second.first;
            if (--found->second.second == 0) disturbances.erase(found);
        }
    }
    if (fault == Fault::Drop) return client.connection.close();
    if (fault == Fault::Repeat) answer.body += answer.body;
    if (fault == Fault::Cut) answer.sent = answer.body.size() / 2;
    if (fault == Fault::Error) answer = {500, "Disturbed\n"};
    if (fault == Fault::Hold)
        client.held = std::move(answer);
    else
        client.connection.answer(answer.status, answer.body, answer.sent);
}

void DevServer::State::sendHeld() {
    {
        const std::lock_guard lock(mutex);
        if (!std::exchange(releasing, false)) return;
    }
    for (auto& client : clients)
        if (const auto held = std::exchange(client.held, {}))
            client.connection.answer(held->status, held->body, held->sent);
}

// Pushes what is to be pushed and returns the rest, as the body of the reply.
std::string DevServer::State::respond(const Request& request) {
    std::unique_lock lock(mutex);
    const auto own = functions.find(request.name);
    const AnswerFunction function = own == functions.end() ? nullptr : own->second;
    const auto first = interference;
    Answer answer = book.answerTo(request);  // also when it is not used: the book remembers the characters
    lock.unlock();                           // the functions may use the server
    if (const auto other = first ? first(request) : std::nullopt)
        answer = *other;
    else if (function)
        answer = function(request);
    lock.lock();
    std::string body;
    for (const auto& reply : answer.replies) {
        if (request.udp || reply.name().ends_with("SM"))
            push(reply, {});
        else if (const auto message = book.complete(reply, request.id))
            body += wire::frame(reply.name(), 0, *message);
    }
    reportProblems();
    return body;
}

void DevServer::State::push(const Reply& reply, std::optional<int> order) {
    const auto message = book.complete(reply, 0);
    if (message && order) pushes.pushAs(*order, reply.name(), *message);
    if (message && !order) pushes.push(reply.name(), *message);
    reportProblems();
}

void DevServer::State::reportProblems() {
    for (const auto& problem : book.takeProblems()) engine::log("Development server: %s", problem.c_str());
}

void DevServer::State::arrived(Request request) {
    const std::lock_guard lock(mutex);
    if (requests.size() >= MostRequests) requests.pop_front();
    requests.push_back(std::move(request));
    arrival.notify_all();
}

const Package& DevServer::State::offeredPackage() {
    if (!package) package = buildPackage(resources);
    return *package;
}

DevServer::DevServer(const Options& options) : state_(std::make_unique<State>(options)) {}
DevServer::~DevServer() = default;

bool DevServer::isRunning() const {
    return state_->running;
}
int DevServer::port() const {
    return portOf(state_->listener);
}
int DevServer::pushPort() const {
    return portOf(state_->pushes.socket());
}
std::string DevServer::url() const {
    return "http://127.0.0.1:" + std::to_string(port());
}

void DevServer::answer(const std::string& request, AnswerFunction function) {
    const std::lock_guard lock(state_->mutex);
    state_->bodies.erase(request);
    state_->functions[request] = std::move(function);
}

void DevServer::answer(const std::string& request, Answer answer) {
    this->answer(request, AnswerFunction([answer = std::move(answer)](const Request&) { return answer; }));
}

void DevServer::answer(const std::string& request, const std::string& reply, const std::string& json) {
    answer(request, Answer(Reply(reply, json)));
}

void DevServer::interfere(std::function<std::optional<Answer>(const Request&)> function) {
    const std::lock_guard lock(state_->mutex);
    state_->interference = std::move(function);
}

void DevServer::answerBytes(const std::string& request, std::string body) {
    const std::lock_guard lock(state_->mutex);
    state_->bodies[request] = std::move(body);
}

void DevServer::disturb(const std::string& request, Fault fault, int times) {
    const std::lock_guard lock(state_->mutex);
    if (times > 0)
        state_->disturbances[request] = {fault, times};
    else
        state_->disturbances.erase(request);
}

void DevServer::release() {
    {
        const std::lock_guard lock(state_->mutex);
        state_->releasing = true;
    }
    state_->wake();
}

std::string DevServer::nextToken() const {
    const std::lock_guard lock(state_->mutex);
    return state_->book.nextToken();
}

void DevServer::push(const Reply& message) {
    const std::lock_guard lock(state_->mutex);
    state_->push(message, {});
}

void DevServer::pushAs(int order, const Reply& message) {
    const std::lock_guard lock(state_->mutex);
    state_->push(message, order);
}

std::vector<Request> DevServer::requests() const {
    const std::lock_guard lock(state_->mutex);
    return {state_->requests.begin(), state_->requests.end()};
}

std::vector<Request> DevServer::requests(const std::string& name) const {
    std::vector<Request> all = requests();
    std::erase_if(all, [&](const Request& request) { return request.name != name; });
    return all;
}

bool DevServer::waitFor(const std::string& name, int count) const {
    std::unique_lock lock(state_->mutex);
    return state_->arrival.wait_for(lock, LongestWait, [&] {
        const auto& requests = state_->requests;
        return std::count_if(requests.begin(), requests.end(),
                             [&](const Request& request) { return request.name == name; }) >= count;
    });
}

void DevServer::forgetRequests() {
    const std::lock_guard lock(state_->mutex);
    state_->requests.clear();
}

bool DevServer::busy() const {
    const std::lock_guard lock(state_->mutex);
    return state_->pushes.busy();
}

}  // namespace host
