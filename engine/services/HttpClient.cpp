#include "engine/services/HttpClient.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/services/HttpExchange.h"

namespace engine {
namespace {

constexpr std::size_t LargestAnswer = 16 << 20;

struct Job {
    HttpRequest request;
    HttpClient::Completion completion;  // belongs to the main thread, as what it holds does
    HttpResponse response;
};

}  // namespace

// The jobs stand in the order in which they were sent; the first `finished` of them wait for deliver(), the
// next one is with the worker. A deque's elements stay where they are while others come and go at its ends.
struct HttpClient::State {
    std::mutex mutex;
    std::condition_variable wake;
    std::deque<Job> jobs;
    std::size_t finished = 0;
    std::unique_ptr<HttpExchange> exchange;
    std::thread worker;

    void work() {
        std::unique_lock lock(mutex);
        while (true) {
            wake.wait(lock, [this] { return exchange->cancelled() || finished < jobs.size(); });
            if (exchange->cancelled()) return;
            Job& job = jobs[finished];
            lock.unlock();
            job.response = exchange->fetch(job.request.url, {.post = &job.request.body}, LargestAnswer);
            lock.lock();
            if (!exchange->cancelled()) ++finished;
        }
    }
};

HttpClient::HttpClient() : state_(std::make_unique<State>()) {}
HttpClient::~HttpClient() {
    shutdown();
}

HttpClient& HttpClient::instance() {
    static HttpClient client;
    return client;
}

void HttpClient::send(HttpRequest request, Completion completion) {
    {
        const std::lock_guard lock(state_->mutex);
        state_->jobs.push_back({std::move(request), std::move(completion), {}});
    }
    if (!state_->worker.joinable()) {
        state_->exchange = std::make_unique<HttpExchange>();
        state_->worker = std::thread([state = state_.get()] { state->work(); });
    }
    state_->wake.notify_one();
}

int HttpClient::pending() const {
    const std::lock_guard lock(state_->mutex);
    return static_cast<int>(state_->jobs.size());
}

void HttpClient::deliver() {
    std::unique_lock lock(state_->mutex);
    // What finishes meanwhile waits for the next tick. A completion may shut the client down.
    for (std::size_t left = state_->finished; left > 0 && state_->finished > 0; --left) {
        const Job job = std::move(state_->jobs.front());
        state_->jobs.pop_front();
        --state_->finished;
        lock.unlock();
        if (job.completion) job.completion(job.request, job.response);
        lock.lock();
    }
}

void HttpClient::shutdown() {
    if (state_->worker.joinable()) {
        {
            const std::lock_guard lock(state_->mutex);
            state_->exchange->cancel();
        }
        state_->wake.notify_one();
        state_->worker.join();
    }
    // What the completions hold may call the client again while it goes.
    const std::deque<Job> abandoned = std::exchange(state_->jobs, {});
    state_->finished = 0;
}

}  // namespace engine
