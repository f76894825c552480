#include "shell/load/CLoadLayer.h"

#include <cstdlib>
#include <filesystem>

#include "core/constants/Constants.h"
#include "core/constants/NetCode.h"
#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/NotificationCenter.h"
#include "shell/load/CLoadModuleFacade.h"

namespace {

constexpr int PersonCount = 8;
constexpr int ConnectionSeconds = 3;

void createDownloadedDir(const std::string& folder) {
    namespace fs = std::filesystem;
    std::error_code error;
    // What it holds takes the place of the game's own files, so nobody else may write there.
    if (fs::create_directories(folder, error)) fs::permissions(folder, fs::perms::owner_all, error);
    if (error) engine::log("can't make the folder %s: %s", folder.c_str(), error.message().c_str());
}

}  // namespace

bool CLoadLayer::init() {
    if (!Screen::init() || !load("LoadUI.json")) return false;
    initLoadView();
    return initUpdater();
}

void CLoadLayer::onEnter() {
    Screen::onEnter();
    updater_->update();
}

void CLoadLayer::initLoadView() {
    bar_ = find<engine::LoadingBar>("loading_bar");
    feature::setText(this, "loading_label", "0");
    for (const char* name : {"label_panel", "loadingbar_bg_img"})
        if (const auto widget = find<engine::Widget>(name)) widget->visible = false;

    person_ = static_cast<int>(lrand48() % PersonCount);
    changePerson();
    every("person", 5, [this] { changePerson(); });
    every("bar", 0.2f, [this] {
        if (bar_) bar_->image = engine::formatText("progressbar_%d.png", ++barFrame_ % 2 + 1);
    });
}

// Never to the one that is shown.
void CLoadLayer::changePerson() {
    person_ = static_cast<int>((person_ + 1 + lrand48() % (PersonCount - 1)) % PersonCount);
    if (const auto picture = find<engine::ImageView>("load_person_img"))
        picture->loadFrame(engine::formatText("load_person_%d.png", person_));
}

bool CLoadLayer::initUpdater() {
    engine::Files& files = engine::Files::instance();
    std::vector<std::string> paths = files.searchPaths();
    if (paths.empty()) {
        engine::log("the search path is error");
        return false;
    }
    const std::string folder = files.writablePath() + Constants::FileSavePath;
    createDownloadedDir(folder);
    std::erase(paths, folder);
    paths.insert(paths.begin(), folder);  // newer than what came with the game
    files.setSearchPaths(std::move(paths));

    updater_.emplace(Constants::ConfigFileUrl(), Constants::VersionUrl(), folder);
    engine::log("Res Version:%s ", updater_->installedVersion().c_str());
    updater_->setConnectionTimeout(ConnectionSeconds);
    updater_->setDelegate({.onError = [this](engine::Updater::Error error) { onError(error); },
                           .onProgress = [this](int percent) { onProgress(percent); },
                           .onSuccess = [this] { onSuccess(); }});
    onEvent(NetCode::G_DOWNLOAD_ASSETS_RETRY, [this] { updater_->update(); });
    return true;
}

void CLoadLayer::onProgress(int percent) {
    if (percent >= 1)
        for (const char* name : {"label_panel", "loadingbar_bg_img"})
            if (const auto widget = find<engine::Widget>(name)) widget->visible = true;
    feature::setText(this, "loading_label", std::to_string(percent) + "%");
    if (!bar_) return;
    bar_->percent = percent;
    if (const auto light = find<engine::ImageView>("loading_light")) {
        const float fromCentre = bar_->size().width * (percent / 100.0f - 0.5f);
        light->setPosition({bar_->position().x + fromCentre, light->position().y});
        light->visible = percent < 100;
    }
}

// Only without the network the player can't go on: any other failure leaves the files of before.
void CLoadLayer::onError(engine::Updater::Error error) {
    using Error = engine::Updater::Error;
    if (error == Error::Network) {
        engine::NotificationCenter::instance().post(NetCode::G_NET_ERROR_SHOW_DIALOG);
        return;
    }
    if (error == Error::CreateFile) engine::log("UN CREATE FILE");
    if (error == Error::Unpack) engine::log("UN COMPRESS");
    onSuccess();
}

void CLoadLayer::onSuccess() {
    engine::log("download finished...");
    notify(LoadNote::Finished);
}
