#pragma once

#include <map>
#include <memory>

#include "core/feature/Views.h"
#include "engine/scene/Node.h"

// The one scene. Every screen of every module is put into one of its containers, whose z-orders and tags are
// the same numbers.
class GameScene : public engine::Node {
  public:
    enum Container {
        MainView = 1,
        Navigator = 2,
        SecondView = 3,
        TipView = 4,
        Overlay = 11,
        SystemMessages = 12
    };
    enum Child { WaitLayer = 13, ErrorDialog = 14 };
    // A tip that must not be missed: it is shown at once, above the others, and stays until it is answered.
    static constexpr int UrgentTip = -1;

    // The scene, made on first use; the director keeps it.
    static std::shared_ptr<GameScene> getInstance();

    bool init() override;
    void onEnter() override;
    std::string kind() const override { return "scene"; }

    void showView(const std::shared_ptr<engine::Node>& view, int slot);
    // Slot 3 clears what a player who logs out leaves behind, but for the tip view.
    void removeView(int slot);
    // Whether neither the main nor the second view holds a screen.
    bool isEmpty() const;
    // Clears the tip view, which outlasts every change of the views below it.
    void closePopups();

    // Tips wait in the order of their keys, one for each key; a newer one takes the place of the tip on
    // screen.
    void showTip(const std::shared_ptr<engine::Node>& tip, int key);
    void showIntro(const std::shared_ptr<engine::Node>& introduction);
    void showGuild(const std::shared_ptr<engine::Node>& tutorial);
    void initSysMsg(const std::shared_ptr<engine::Node>& bar);
    void initNavigator(const std::shared_ptr<engine::Node>& menu);

  private:
    engine::Node& container(Container which) const { return *childByTag(which); }
    void observe();
    void openTips(bool open);
    void showNextTip();

    std::map<int, std::shared_ptr<engine::Node>> tips_;
    bool tipsOpen_ = true;
};
