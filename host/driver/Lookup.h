#pragma once

#include <memory>
#include <string>
#include <unordered_set>

#include "engine/scene/Node.h"

namespace host {

// A node of the scene, or the reason why there is none.
struct Found {
    std::shared_ptr<engine::Node> node;
    std::string error;
};

// Finds a node by a path of names joined by "/", each found anywhere below the one before: the first that
// is shown, or else the first. "name:2" takes the second node of that name in any case, "@801" looks for a
// tag, "[3]" takes a list's item, counted from 0.
Found find(const std::shared_ptr<engine::Node>& root, const std::string& path);

// What a person gets at: all that doesn't lie behind a page. A page takes the touches of the whole screen,
// and what lies behind it is out of reach also where the layout goes on beyond the screen's edges.
std::unordered_set<const engine::Node*> withinReach(const engine::Node& scene);

// A short path that leads from the root to this node, as a person would type it; empty when there is none.
std::string pathTo(const engine::Node& root, const engine::Node& node);

}  // namespace host
