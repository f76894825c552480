#pragma once

#include <string>

#include "core/mvc/Notification.h"

// Asking another player for friendship, wherever the two met.
namespace feature {

// False when the player's level is too low, which the player is then told.
bool mayAskForFriendship();
// Tells how the request went that pipe message P_ADD_FRIEND_RES answers.
void showFriendAnswer(const CoreMVC::Notification& notification, const std::string& name);

}  // namespace feature
