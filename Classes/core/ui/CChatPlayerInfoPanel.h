#pragma once

#include "Work.pb.h"
#include "core/feature/Screen.h"

// The card of another player. A touch beside its buttons closes it.
//
//   const auto card = engine::create<CChatPlayerInfoPanel>(reply);
//   card->offerFriendship([this] { askForFriendship(); });
//   addChild(card);
class CChatPlayerInfoPanel : public feature::Screen {
  public:
    explicit CChatPlayerInfoPanel(proto::GetPlayerInfoResponseData card) : card_(std::move(card)) {}
    bool init() override;

    // The buttons are only there for those who ask for them.
    void offerFriendship(std::function<void()> action);
    void offerWeapons();

  private:
    feature::Dialog openPage(const std::string& layout);
    void showPerson();
    void showWeapons();

    const proto::GetPlayerInfoResponseData card_;
};

// Fills a person's page, of this layout or one like it.
void fillPlayerCard(const engine::Node& page, const proto::GetPlayerInfoResponseData& card);
