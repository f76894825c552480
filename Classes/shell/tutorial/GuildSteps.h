#pragma once

#include <array>
#include <memory>

#include "engine/base/AnyRef.h"

class BaseGuild;
class CPlayer;

// What makes a step of the tutorial.
struct GuildStep {
    const char* layout;
    std::shared_ptr<BaseGuild> (*make)(int index);
    // Whether the player needs the step; without it everybody does.
    bool (*applies)(const CPlayer& player) = nullptr;
    // An event that the step observes besides the usual one, and what it does then.
    const char* event = nullptr;
    void (*onEvent)(BaseGuild& step, engine::AnyRef object) = nullptr;
    void (*onDone)() = nullptr;
};

extern const std::array<GuildStep, 16> GuildTable;
