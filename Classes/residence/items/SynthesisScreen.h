#pragma once

#include <optional>

#include "residence/domicile/HomeScreen.h"
#include "residence/items/OwnedItem.h"

// The machine that makes one item of several: items from the bag fill its places, and it runs a while before
// the server is asked.
class SynthesisScreen : public HomeScreen {
  public:
    // Not while it runs, until the server's answer.
    bool isReady() const { return ready_; }

  protected:
    SynthesisScreen(std::weak_ptr<feature::ScreenMediator> mediator, std::size_t places)
        : HomeScreen(std::move(mediator)), places_(places) {}
    bool init(const std::string& layout);

    // What may be put into the machine, without what is in it.
    void setCandidates(std::vector<OwnedItem> items);
    const std::vector<OwnedItem>& candidates() const { return candidates_; }
    const std::vector<std::optional<OwnedItem>>& places() const { return places_; }
    std::shared_ptr<engine::Widget> buttonOf(std::size_t place) const;
    std::shared_ptr<engine::ImageView> pictureOf(std::size_t place) const;
    void put(std::size_t place, std::size_t candidate);
    void takeOut(std::size_t place);
    bool isFull() const;

    void start(int type, int itemId);

  private:
    void getReady();
    void turnWheel(float seconds, float degrees);

    std::vector<std::optional<OwnedItem>> places_;
    std::vector<OwnedItem> candidates_;
    bool ready_ = false;
};
