#pragma once

#include "core/feature/Screen.h"
#include "engine/services/NotificationCenter.h"
#include "residence/domicile/Home.h"

struct CItem;
struct ItemListQuery;

// A screen of the home, in front of the picture of the player's house.
class HomeScreen : public feature::Screen {
  public:
    using Screen::Screen;
    void onExit() override;

  protected:
    // Binds the layout's home button, too.
    bool init(const std::string& layout);
    Home& home() const { return *home_; }

    // Hands the next list of the player's items to `take`, unless the screen has left before.
    void askForItems(const ItemListQuery& query, std::function<void(const std::vector<CItem>&)> take);
    // The same for any event: later ones are for other screens.
    template <class Answer>
    void takeNext(const std::string& event, std::function<void(const Answer&)> take) {
        engine::NotificationCenter::instance().add(
            weak_from_this(), event, [this, event, take = std::move(take)](engine::AnyRef object) {
                const auto* answer = object.as<const Answer>();
                if (!answer) return;
                engine::NotificationCenter::instance().remove(this, event);
                take(*answer);
            });
    }

  private:
    std::shared_ptr<Home> home_;
};
