#pragma once

#include <functional>
#include <memory>
#include <string>

namespace engine {

// Brings a newer resource package: compares the server's version text with the one recorded, downloads the
// package, unpacks it into a new folder and puts that in the place of the old one only when it is whole. The
// version is recorded last, in the new folder, so that both change together. Entries that would leave the
// folder, links and packages of absurd size are refused. All callbacks come on the main thread, at the start
// of a tick, never from inside update().
class Updater {
  public:
    enum class Error { CreateFile = 0, Network = 1, NoNewVersion = 2, Unpack = 3 };
    struct Delegate {
        std::function<void(Error)> onError;
        std::function<void(int percent)> onProgress;
        std::function<void()> onSuccess;
    };

    Updater(std::string packageUrl, std::string versionUrl, std::string storagePath);
    ~Updater();  // gives up an update under way, without a callback

    void setDelegate(Delegate delegate);
    void setConnectionTimeout(int seconds);
    std::string installedVersion() const;
    void update();

    // Hands over what the updates under way have to say; the director calls it.
    static void deliver();
    static int pending();

  private:
    struct State;
    std::shared_ptr<State> state_;
};

}  // namespace engine
