/*
 * Builds the squad of friends for a rescue by moving them between available_ and three places.
 * Touching an empty place asks for the list, whose answer comes back as an index into available_;
 * cancelling puts the friend back. Each change redraws its place and the bonus text. Confirming
 * hands the chosen friends to the run and opens the map.
 */
#include "combat/duplicate/CDuplicateInviteFriendLayer.h"

#include <algorithm>

#include "combat/duplicate/CDuplicateFriendListLayer.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/shared/PlayerCardScreen.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/Texts.h"

bool CDuplicateInviteFriendLayer::init() {
    if (!Screen::init() || !load("DuplicateGlobalInivateFrends.json")) return false;
    onTap("back_btn", [this] { notify(DuplicateNote::GetBoughtRescues); });
    bindHome(ModuleId::Duplicate);
    onTap("confirmChallenge", [this] { confirmChallenge(); });
    // The layout counts panels from 1 and the array from 0, so userImgBg1 is places_[0].
    for (int i = 0; i < static_cast<int>(places_.size()); ++i) {
        const auto panel = find<engine::Widget>("userImgBg" + std::to_string(i + 1));
        if (!panel) return false;
        places_[i].panel = panel;
        feature::onTap(panel->find<engine::Widget>("userImg"), [this, i] { addFriendEvent(i); });
        feature::onTap(panel->find<engine::Widget>("cancelButton"), [this, i] { cancelFriendEvent(i); });
        showPlace(places_[i]);
    }
    setStatusValue();
    return true;
}

void CDuplicateInviteFriendLayer::addFriendEvent(int place) {
    // Remembered now because the answer from the list names the friend but not the place.
    currentPlace_ = place;
    if (!places_[place].member) notify(DuplicateNote::ShowFriends, &available_);
}

void CDuplicateInviteFriendLayer::showFriends(const std::vector<SquadMember>& friends) {
    addChild(engine::create<CDuplicateFriendListLayer>(mediator(), friends));
}

void CDuplicateInviteFriendLayer::excuteAddFriend(const int& index) {
    Place& place = places_[currentPlace_];
    // Ignores an answer for a place that is already filled, or an index that available_ does not
    // have.
    if (place.member || index < 0 || index >= static_cast<int>(available_.size())) return;
    place.member = available_[index];
    // The friend is copied before this. From A, B, C the index 1 moves B into the place and leaves
    // A, C.
    available_.erase(available_.begin() + index);
    showPlace(place);
    setStatusValue();
}

void CDuplicateInviteFriendLayer::cancelFriendEvent(int place) {
    if (!places_[place].member) return;
    // The friend goes back to the front, not to his old position, and must be copied before
    // reset() destroys him.
    available_.insert(available_.begin(), *places_[place].member);
    places_[place].member.reset();
    showPlace(places_[place]);
    setStatusValue();
}

void CDuplicateInviteFriendLayer::showPlace(const Place& place) {
    constexpr int PortraitTag = 100;
    const engine::Widget* panel = place.panel.get();
    feature::setText(panel, "nameLable", place.member ? place.member->name : "");
    feature::setText(panel, "leavelLable", place.member ? robotLevelText(place.member->armorLevel) : "");
    feature::setShown(panel->find<engine::Widget>("cancelButton"), place.member.has_value());
    const auto image = panel->find<engine::ImageView>("userImg");
    if (!image) return;
    // The old portrait goes first, so repeated calls do not stack pictures and an empty place
    // shows none.
    image->removeChildByTag(PortraitTag);
    if (!place.member) return;
    const auto portrait = std::make_shared<engine::ImageView>(place.member->avatar);
    portrait->setScale(0.7f);
    portrait->setPosition({image->size().width / 2, image->size().height / 2});
    image->addChild(portrait, 0, PortraitTag);
}

void CDuplicateInviteFriendLayer::setStatusValue() {
    // Two invited friends give the numbers 2 and 50 for the text.
    constexpr int BonusOfAFriend = 25;  // percent
    const auto invited = static_cast<int>(
        std::ranges::count_if(places_, [](const Place& place) { return place.member.has_value(); }));
    feature::setText(
        this, "inivateFrendsNum",
        feature::languageText("CDUPLICATE_INVITE_FRIEND_CURRENT_STATUS", invited, invited * BonusOfAFriend));
}

void CDuplicateInviteFriendLayer::confirmChallenge() {
    std::vector<SquadMember> friends;
    // Empty places are skipped: with the first and third filled, the list holds two friends in
    // that order. It may also be empty.
    for (const Place& place : places_)
        if (place.member) friends.push_back(*place.member);
    // Must come before the note, as the map works from the run.
    run_->begin(friends, "GLOBALRESCUEFRIEND");
    notify(DuplicateNote::ShowMap);
}
