#include "engine/services/Updater.h"

#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <mutex>
#include <optional>
#include <thread>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/HttpExchange.h"
#include "engine/services/Package.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

constexpr std::size_t LongestVersion = 1024;
constexpr long long LargestPackage = 256 << 20;

std::string trimmed(const std::string& text) {
    constexpr const char* Spaces = " \t\r\n";
    const std::size_t first = text.find_first_not_of(Spaces);
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(Spaces) - first + 1);
}

// Without this a power cut may leave the names of new files, but not their content.
bool reachedDisk(const fs::path& folder) {
    const int descriptor = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (descriptor < 0) return false;
    const bool written = ::syncfs(descriptor) == 0;
    ::close(descriptor);
    return written;
}

// The folder of the installed package and what stands beside it during an update. The version is a file in
// the folder, written last, so that package and version change places together.
struct Storage {
    fs::path current, next, previous, package;

    explicit Storage(std::string path) {
        while (path.size() > 1 && path.ends_with('/')) path.pop_back();
        current = path;
        next = path + ".next";
        previous = path + ".previous";
        package = path + ".package";
    }

    static fs::path versionFile(const fs::path& folder) { return folder / ".version"; }

    std::string version() const {
        return trimmed(Files::instance().read(fs::absolute(versionFile(current)).string()).value_or(""));
    }

    // After a crash between the steps of install() the old package is still there, beside nothing.
    void recover() const {
        std::error_code error;
        if (!fs::exists(previous, error)) return;
        if (!fs::exists(current, error) || fs::is_empty(current, error)) {
            fs::rename(previous, current, error);
            if (error) log("the old resources can't be put back: %s", error.message().c_str());
        } else {
            fs::remove_all(previous, error);
        }
    }

    bool install() const {
        std::error_code error;
        fs::remove_all(previous, error);
        if (fs::exists(current, error)) fs::rename(current, previous, error);
        if (!error) fs::rename(next, current, error);
        const bool installed = !error;
        if (!installed) log("the new resources can't be put in place: %s", error.message().c_str());
        recover();
        return installed;
    }

    void removeRemains() const {
        std::error_code error;
        fs::remove_all(next, error);
        fs::remove(package, error);
    }
};

}  // namespace

struct Updater::State {
    std::string packageUrl, versionUrl;
    Storage storage;
    int connectSeconds = 10;
    Delegate delegate;
    bool running = false;  // until the outcome was handed over

    std::unique_ptr<HttpExchange> exchange;
    std::thread worker;

    // What the worker has to say.
    std::mutex mutex;
    std::optional<int> percent;
    bool finished = false;
    std::optional<Error> error;

    State(std::string package, std::string version, std::string path)
        : packageUrl(std::move(package)), versionUrl(std::move(version)), storage(std::move(path)) {}

    // Every state that was made. An updater may outlive this list at the end of the program, so it doesn't
    // strike itself off.
    static std::vector<std::weak_ptr<State>>& all() {
        static std::vector<std::weak_ptr<State>> states;
        return states;
    }

    static std::vector<std::shared_ptr<State>> living() {
        std::vector<std::shared_ptr<State>> states;
        for (const std::weak_ptr<State>& state : all()) {
            if (std::shared_ptr<State> alive = state.lock()) states.push_back(std::move(alive));
        }
        return states;
    }

    HttpExchange::Options options() const { return {.connectSeconds = connectSeconds}; }

    void sayPercent(int value) {
        const std::lock_guard lock(mutex);
        percent = value;
    }

    std::optional<Error> download() {
        const std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(storage.package.c_str(), "wb"),
                                                                   std::fclose);
        if (!file) return Error::CreateFile;
        bool written = true;
        long long size = 0;
        int last = 0;
        HttpExchange::Options options = this->options();
        options.totalSeconds = 0;
        options.receive = [&](const char* bytes, std::size_t count) {
            size += static_cast<long long>(count);
            written = std::fwrite(bytes, 1, count, file.get()) == count;
            return written && size <= LargestPackage;
        };
        options.progress = [&](long long done, long long total) {
            const int now = total > 0 ? static_cast<int>(done * 100 / total) : 0;
            if (now != last) sayPercent(last = now);
        };
        const HttpResponse response = exchange->run(packageUrl, options);
        if (!written || std::fflush(file.get()) != 0) return Error::CreateFile;
        if (!response.succeeded) {
            log("the resources can't be downloaded: %s", response.error.c_str());
            return Error::Network;
        }
        return std::nullopt;
    }

    bool install(const std::string& version) {
        const auto goOn = [this] { return !exchange->cancelled(); };
        return unpackPackage(storage.package.string(), storage.next.string(), goOn) &&
               reachedDisk(storage.next) &&
               Files::write(Storage::versionFile(storage.next).string(), version) && goOn() &&
               storage.install();
    }

    std::optional<Error> run() {
        const HttpResponse response = exchange->fetch(versionUrl, options(), LongestVersion);
        if (!response.succeeded) {
            log("the resources' version can't be read: %s", response.error.c_str());
            return Error::Network;
        }
        const std::string version = trimmed(response.body);
        if (version.empty() || version == storage.version()) return Error::NoNewVersion;
        storage.removeRemains();
        if (const std::optional<Error> failure = download()) return failure;
        sayPercent(100);
        if (!install(version)) return Error::Unpack;
        return std::nullopt;
    }

    void work() {
        const std::optional<Error> result = run();
        storage.removeRemains();  // also those of an update that was killed
        const std::lock_guard lock(mutex);
        error = result;
        finished = true;
    }

    void start() {
        running = true;
        finished = false;
        percent.reset();
        exchange = std::make_unique<HttpExchange>();
        worker = std::thread([this] { work(); });
    }

    void giveUp() {
        if (exchange) exchange->cancel();
        if (worker.joinable()) worker.join();
        running = false;
        delegate = {};
    }

    // The callbacks may end the updater or start it again, so the outcome is settled before they are called.
    void deliver() {
        std::unique_lock lock(mutex);
        const std::optional<int> progress = std::exchange(percent, std::nullopt);
        const bool over = running && finished;
        const std::optional<Error> failure = error;
        lock.unlock();
        if (progress) call(delegate.onProgress, *progress);
        if (!over || !running) return;
        worker.join();
        running = false;
        if (failure) {
            call(delegate.onError, *failure);
        } else {
            call(delegate.onSuccess);
        }
    }

    // Takes a copy: the callback may replace the delegate.
    template <class... Arguments>
    static void call(std::function<void(Arguments...)> callback,
                     std::type_identity_t<Arguments>... arguments) {
        if (callback) callback(arguments...);
    }
};

Updater::Updater(std::string packageUrl, std::string versionUrl, std::string storagePath)
    : state_(std::make_shared<State>(std::move(packageUrl), std::move(versionUrl), std::move(storagePath))) {
    state_->storage.recover();
    std::erase_if(State::all(), [](const auto& state) { return state.expired(); });
    State::all().push_back(state_);
}

Updater::~Updater() {
    state_->giveUp();
}

void Updater::setDelegate(Delegate delegate) {
    state_->delegate = std::move(delegate);
}
void Updater::setConnectionTimeout(int seconds) {
    state_->connectSeconds = seconds;
}
std::string Updater::installedVersion() const {
    return state_->storage.version();
}

void Updater::update() {
    if (!state_->running) state_->start();
}

void Updater::deliver() {
    for (const std::shared_ptr<State>& state : State::living()) state->deliver();
}

int Updater::pending() {
    const auto states = State::living();
    return static_cast<int>(std::ranges::count_if(states, [](const auto& state) { return state->running; }));
}

}  // namespace engine
