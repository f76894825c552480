#pragma once

#include <functional>
#include <optional>

#include "core/data/QVJson.h"
#include "core/feature/SheetGuard.h"
#include "engine/scene/Sprite.h"
#include "engine/services/Animations.h"

// One of the two robots of a fight, with its energy beam and the effects of its spells. It plays one thing
// after the other: whoever shows it waits for the end of a spell or a defence before the next.
class ArmorView : public engine::Node {
  public:
    // Ours stands on the left; the enemy's is its mirror image on the right.
    enum class Side { Ours, Enemy };
    explicit ArmorView(Side side) : side_(side) {}
    bool init() override;

    void setFigurePosition(engine::Point position) { body_->setPosition(position); }
    engine::Point getFigurePosition() const { return body_->position(); }
    engine::Point getFigureCenter() const { return pointOf(0.5f, 0.5f); }
    engine::Point getFigureTop() const { return pointOf(0.5f, 1); }

    void playStand();
    void playShoot();
    // Stretches the beam until it reaches x.
    void playShotEffectScale(float duration, float x);
    // A row of the spells' table. It may be a spell that the robot casts on itself.
    void playSpell(const QVJson& spell, const ArmorView& enemy, std::function<void()> done);
    void playAttack() { clearShootEffect(); }
    void playDefense(bool holds, std::function<void()> done);
    void playStop();
    void playWin();
    void playLose();

  private:
    std::shared_ptr<engine::Sprite> addSprite(int z, engine::Point anchor = {0.5f, 0.5f});
    engine::Point pointOf(float partOfWidth, float partOfHeight) const;
    float direction() const { return side_ == Side::Ours ? 1.0f : -1.0f; }
    void playBody(engine::ActionPtr action);
    void clearShootEffect();

    void playRage(int spellType);
    void placeBanner();
    void showMarks(const QVJson& spell, engine::Point place);

    Side side_;
    engine::Animations animations_{"effect/ani_action.plist", "effect/ani_shoot.plist"};
    std::optional<feature::SheetGuard> spellSheet_;  // while a spell is played
    std::shared_ptr<engine::Sprite> body_;
    std::shared_ptr<engine::Sprite> beam_;
    std::shared_ptr<engine::Sprite> banner_;  // a spell's name, or how a defence went
    std::shared_ptr<engine::Sprite> effect_;  // the spell itself
    std::shared_ptr<engine::Sprite> power_;   // what a spell changes ...
    std::shared_ptr<engine::Sprite> arrow_;   // ... and whether up or down
};
