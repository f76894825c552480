#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/constants/NetCode.h"
#include "core/modules/PipeCode.h"
#include "core/net/Holds.h"
#include "engine/base/AnyRef.h"

class CArmorChildEntity;
struct CItem;
struct RankInfo;

// What any module may ask the server about, and how the answer reaches the one who asked:
//
//   ask(Question::Weapon, weaponId, [this](const CArmorChildEntity& weapon) { openCard(weapon); });
//
// A question is open while the player waits for it. It ends with the answer, with a refusal, or with the
// screen that asked.

struct ItemListQuery {
    int slot = 0;  // bag or warehouse
    int itemType = 0;
    std::vector<int> subtypes;
};

// What the scouts found out about an opponent's attack.
struct FightRecon {
    int allAttack = 0;
    int attack_1 = 0, attack_2 = 0, attack_3 = 0;
};

namespace feature {

template <class Query, class Answer>
struct QuestionKind {
    int pipe;           // carries the query to the module that asks the server
    const char* event;  // brings the answer
};

// Hands the next event of that name to `take`, unless the wait for it or its owner ends before.
void takeAnswer(const std::weak_ptr<void>& owner, const std::string& event,
                std::function<void(engine::AnyRef)> take);
void sendQuestion(int pipe, engine::AnyRef query);

template <class Query, class Answer>
void ask(const std::weak_ptr<void>& owner, const QuestionKind<Query, Answer>& kind, const Query& query,
         std::function<void(const Answer&)> take) {
    const auto wait = holdWait();  // the question is open from here on
    takeAnswer(owner, kind.event, [take = std::move(take)](engine::AnyRef object) {
        if (const auto* answer = object.as<const Answer>()) take(*answer);
    });
    sendQuestion(kind.pipe, &query);
}

}  // namespace feature

namespace Question {

inline constexpr feature::QuestionKind<ItemListQuery, std::vector<CItem>> Items{PipeCode::P_GET_ITEM_LIST,
                                                                                NetCode::G_ITEM_LIST};
// By the id of the weapon.
inline constexpr feature::QuestionKind<std::string, CArmorChildEntity> Weapon{PipeCode::P_GET_WEAPON_INFO,
                                                                              NetCode::G_ITEM};
// By the player's name.
inline constexpr feature::QuestionKind<std::string, RankInfo> Enemy{PipeCode::P_GET_ENEMY_INFO,
                                                                    NetCode::G_ENEMY_INFO};
// By the kind of fight.
inline constexpr feature::QuestionKind<int, FightRecon> Reconnaissance{PipeCode::P_FIGHT_RECON,
                                                                       NetCode::G_RECON_REQ};

}  // namespace Question
