#pragma once

#include "social/chat/ChatPage.h"
#include "social/chat/FriendInfo.h"

namespace engine {
class ListView;
}

// A page that lists other players, who leave the list once the server has done what the player asked for.
class PeoplePage : public ChatPage {
  public:
    template <class Reply>
    PeoplePage(std::weak_ptr<feature::ScreenMediator> mediator, const Reply& reply)
        : ChatPage(std::move(mediator)), people_(reply.players().begin(), reply.players().end()) {}

  protected:
    // The list's only row in the layout is the pattern for all.
    bool showList(const std::string& list);
    void removeChosen();
    void choose(const FriendInfo& person) { chosenId_ = person.playerid(); }
    const std::string& chosenId() const { return chosenId_; }

    virtual void showCount() = 0;
    virtual void fillRow(engine::Widget& row, const FriendInfo& person) = 0;

    std::vector<FriendInfo> people_;

  private:
    void showPeople();

    std::string chosenId_;
    std::weak_ptr<engine::ListView> list_;
};
