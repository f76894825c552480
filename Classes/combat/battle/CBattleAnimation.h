#pragma once

#include <functional>
#include <memory>

#include "combat/battle/BattleRules.h"
#include "core/data/QVJson.h"
#include "core/feature/Screen.h"
#include "core/feature/SheetGuard.h"
#include "core/model/FightResultData.h"
#include "core/net/Holds.h"
#include "engine/scene/Sprite.h"
#include "engine/services/Animations.h"

class ArmorView;

// Replays a fight that the server has decided: the opening spells, the bouts, the spells that were held back,
// and the result, which the player closes. Whoever sent the fight observes NetCode::G_BATTLE_ANIMATION_END to
// carry on.
class CBattleAnimation : public feature::Screen {
  public:
    CBattleAnimation(std::weak_ptr<feature::ScreenMediator> mediator, FightResultData fight);
    bool init() override;
    void onEnter() override;
    void onExit() override;

  private:
    struct Side {
        std::shared_ptr<ArmorView> figure;
        std::shared_ptr<engine::Label> number;
        AttackCounter attack;
    };
    using Step = void (CBattleAnimation::*)();

    void initInfo();
    void addFigures();
    void playGroupBgMusic();
    void after(float seconds, Step step);

    void playStartBattle();
    void playBeforeSpell();
    void playSpell();
    void playBout();
    void initSpellStore(const std::vector<CastSpell>& spells);
    void playAttackNum();
    void updateAttackNumCallback();
    void advance(Side& side, Side& other, bool races);
    void playBallMoveAction(Side& side, Side& other, int step);
    void playDefense();
    void playBoutResult();
    void playAfterSpell();
    void showBattleResult();

    // Casts the queue's first spell that the tables know, and goes on with `next` after it. False when there
    // is none.
    bool cast(SpellQueue& queue, Step next);
    Side& sideOf(const PlaySpell& spell) { return spell.isOurs ? our_ : enemy_; }
    // The picture of the present bout's result, beside those of the others.
    std::string boutPicture() const;
    void show(std::string_view widget, bool shown);
    void showFrame(std::string_view image, const char* frame);

    std::shared_ptr<void> tips_ = holdTips();  // until the result
    FightResultData fight_;
    FightProcess process_;  // its bouts are taken out as they are played
    BoutProcess bout_;
    int boutsPlayed_ = 0;
    SpellQueue spells_;
    SpellQueue spellsAfterFight_;

    feature::SheetGuard sheets_{"Animation/battle_ani.plist",
                                "Animation/battle_rage.plist",
                                "Animation/battle_defense.plist",
                                "Animation/battle_defense_win.plist",
                                "Animation/battle_defense_lose.plist",
                                "font/spell_name.plist",
                                "effect/sheet_action.plist",
                                "effect/sheet_shoot.plist",
                                "effect/sheet_ball.plist"};
    engine::Animations ballAnimations_{"effect/ani_ball.plist"};
    QVJson spellTable_;
    QVJson texts_;  // of the place that the fight happens at
    Side our_;
    Side enemy_;
    std::shared_ptr<engine::Sprite> ball_;
    engine::Point ballHome_;
};
