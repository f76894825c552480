#pragma once

#include <json/json.h>

#include <string>

#include "engine/scene/Node.h"

class BaseGuild;

namespace host {

// The step of the tutorial that is shown, or null.
const BaseGuild* findGuide(const engine::Node& below);

// The text that a node shows: a label's, a field's, a button's title; empty for others.
std::string shownText(const engine::Node& node);

// All that can be observed of a node and those below it.
Json::Value describe(const engine::Node& node);
// The same for a person: a line a node.
std::string describeAsText(const engine::Node& node);

// What a person sees: the visible texts and whatever can be touched, each with the path to type for it.
std::string describeScreen(const engine::Node& scene);

}  // namespace host
