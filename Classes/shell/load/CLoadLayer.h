#pragma once

#include <optional>

#include "core/feature/Screen.h"
#include "engine/services/Updater.h"

// Updates the game's files and shows how far it is.
class CLoadLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
    void onEnter() override;

  private:
    void initLoadView();
    void changePerson();
    bool initUpdater();
    void onError(engine::Updater::Error error);
    void onProgress(int percent);
    void onSuccess();

    std::optional<engine::Updater> updater_;
    std::shared_ptr<engine::LoadingBar> bar_;
    int barFrame_ = 1;
    int person_ = 0;
};
