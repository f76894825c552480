/*
 * Draws one robot from six sprites and plays its moves as sequences of actions. The body, the beam
 * and the effect run their own actions, while the node itself times the sounds and the calls that
 * report the end of a spell or a defence. Stopping a shot also stops the node's actions, so
 * playAttack, playStop and playDefense must not be called while such a report is pending. init has
 * to run before anything else, since it creates the sprites.
 */
#include "combat/battle/ArmorView.h"

#include <algorithm>
#include <cmath>

#include "core/platform/MusicManager.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/base/Format.h"

using namespace engine;

namespace {

constexpr float MarkSeconds = 2;  // for which the marks of a spell fade

void showFading(Sprite& sprite, const std::string& frame, Point place) {
    // A fade still running would work against the new one, and a finished one has left the sprite
    // transparent; hence the stop here and the full opacity below.
    sprite.stopActions();
    sprite.setFrame(frame);
    sprite.setPosition(place);
    sprite.opacity = 255;
    sprite.run(fadeOut(MarkSeconds));
}

std::string numbered(const char* format, int number) {
    return formatText(format, number);
}

}  // namespace

bool ArmorView::init() {
    const bool mirrored = side_ == Side::Enemy;
    // The anchor of body and beam lies at the robot's back, 0 for ours and 1 for the enemy's, so
    // both extend towards the opponent. The banner is anchored at the opposite side.
    const float back = mirrored ? 1 : 0;
    beam_ = addSprite(1, {back, 0.5f});
    body_ = addSprite(10, {back, 0});
    banner_ = addSprite(1, {1 - back, 0.5f});
    effect_ = addSprite(11);
    power_ = addSprite(1);
    arrow_ = addSprite(1);
    body_->setFrame("half_body.png");
    // The banner and the marks aren't mirrored, so they look the same for both sides.
    for (const auto& sprite : {beam_, body_, effect_}) sprite->flipX = mirrored;
    return true;
}

std::shared_ptr<Sprite> ArmorView::addSprite(int z, Point anchor) {
    const auto sprite = std::make_shared<Sprite>();
    sprite->setAnchor(anchor);
    addChild(sprite, z);
    return sprite;
}

// Fractions count from the back of the body towards the opponent. With a body 200 wide, half the
// width is x 100 for ours standing at 0, and x 500 for an enemy standing at 600. The result
// depends on the frame shown at the moment.
Point ArmorView::pointOf(float partOfWidth, float partOfHeight) const {
    const Size size = body_->size();
    return body_->position() + Point{direction() * size.width * partOfWidth, size.height * partOfHeight};
}

void ArmorView::playBody(ActionPtr action) {
    body_->stopActions();
    body_->run(std::move(action));
}

void ArmorView::playStand() {
    body_->stopActions();
    body_->setFrame("stand.png");
}

void ArmorView::playShoot() {
    // Comes first because the beam is placed by the figure's centre, which follows from the size
    // of the current frame.
    playStand();
    beam_->visible = true;
    beam_->setPosition(getFigureCenter() + Point{20 * direction(), 20});
    playBody(animations_.play("attack"));
    // The beam waits until the arm movement is over, shoots once and then loops until
    // clearShootEffect stops it.
    beam_->run(sequence({delay(animations_.duration("attack")), animations_.play("shoot"),
                         repeatForever(animations_.play("kang"))}));
}

void ArmorView::playShotEffectScale(float duration, float x) {
    const float width = beam_->size().width;
    // The scale is distance over width: from 100 to 600 with a beam 200 wide gives 2.5. A beam
    // without a picture has no width and is left alone, which avoids a division by zero.
    if (width > 0) beam_->run(scaleTo(duration, std::abs(x - beam_->position().x) / width, 1));
}

void ArmorView::clearShootEffect() {
    // Stops the node's own actions, and with them a pending report of a spell or defence.
    stopActions();
    beam_->stopActions();
    // Without this the next shot would begin at the length of the last one.
    beam_->scaleX = 1;
    beam_->setFrame("");
}

void ArmorView::playStop() {
    clearShootEffect();
    playBody(animations_.playBackwards("attack"));
}

void ArmorView::playWin() {
    body_->stopActions();
    body_->setFrame("win.png");
}

void ArmorView::playLose() {
    playBody(animations_.play("alose"));
}

void ArmorView::playSpell(const QVJson& spell, const ArmorView& enemy, std::function<void()> done) {
    constexpr float CastSeconds = 1, FlightSeconds = 0.5f;
    const int id = spell.getItemIntValue("id");
    const bool onItself = spell.getItemIntValue("target") == 0;
    const ArmorView& target = onItself ? *this : enemy;
    // Kept in a member, because the actions go on after this method has returned; the end of the
    // effect releases it.
    spellSheet_.emplace({numbered("effect/sheet_spell_%d.plist", id)});
    const Animations pictures{numbered("effect/ani_spell_%d.plist", id)};

    playRage(spell.getItemIntValue("type"));
    placeBanner();
    showFading(*banner_, numbered("spell_%d.png", id), banner_->position());
    run(sequence({delay(CastSeconds), call([id] {
                      MusicManager::getInstance().playEffect(
                          numbered("sound/fight_skill/fighteffect_%d.mp3", id), false);
                  })}));

    // The place of the marks is taken now and copied, so the action keeps no reference to the
    // other robot. The caller hears of the end two seconds after the effect, even if the spell
    // shows no marks.
    const auto end = call([this, spell, place = target.getFigureTop(), done = std::move(done)] {
        effect_->setFrame("");
        spellSheet_.reset();
        showMarks(spell, place);
        run(sequence({delay(MarkSeconds), call(done)}));
    });
    effect_->stopActions();
    // A spell on itself plays at the robot's own centre. Any other starts above its head and flies
    // to the opponent's centre.
    effect_->setPosition(onItself ? getFigureCenter() : getFigureTop());
    if (onItself)
        effect_->run(sequence({delay(CastSeconds), pictures.play("move"), end}));
    else
        effect_->run(
            sequence({delay(CastSeconds),
                      spawn({pictures.play("move"), moveTo(FlightSeconds, target.getFigureCenter())}),
                      pictures.play("hit"), end}));
}

void ArmorView::playRage(int spellType) {
    const bool isFast = spellType == 0 || spellType == 2;
    // The quick version takes 3 frames of 0.1 seconds three times, 0.9 seconds in all, and so ends
    // within the second of casting.
    const ActionPtr rage = isFast ? repeat(animate({"rage_1.png", "rage_2.png", "rage_3.png"}, 0.1f), 3)
                                  : animate({"rage2.png"}, 1);
    body_->stopActions();
    // The frame is noted before the rage begins and put back after it, so the robot returns to the
    // pose it had.
    playBody(sequence({rage, call([this, before = body_->frame()] { body_->setFrame(before); })}));
}

// At the edge of the screen behind the other robot.
void ArmorView::placeBanner() {
    const float edge = side_ == Side::Ours ? ResolutionAdapter::getInstance().rightX : 0;
    banner_->setPosition({edge, getFigureTop().y});
}

void ArmorView::showMarks(const QVJson& spell, Point place) {
    const int changed = spell.getItemIntValue("effect_attr");
    if (changed == 0) return;
    showFading(*power_, numbered("power_%d.png", changed), place);
    // Half the width of the first mark puts the arrow at its right edge. That width is known once
    // the first mark has its frame, so the order matters.
    showFading(*arrow_, numbered("arrow_%d.png", spell.getItemIntValue("effect_way")),
               place + Point{power_->size().width * 0.5f, 0});
}

void ArmorView::playDefense(bool holds, std::function<void()> done) {
    constexpr int Rounds = 2;
    constexpr float FadeSeconds = 0.1f;
    const char* outcome = holds ? "dwin" : "dlose";
    const Animations pictures{"Animation/ani_defense.plist",
                              holds ? "Animation/ani_defense_win.plist" : "Animation/ani_defense_lose.plist"};
    const float defenseSeconds = pictures.duration("defense") * Rounds;

    // Has to come before the other actions, since it stops those of the node and starts one on the
    // body, which the defence then replaces.
    playStop();
    playBody(sequence({repeat(pictures.play("defense"), Rounds), pictures.play(outcome)}));

    placeBanner();
    banner_->stopActions();
    banner_->setFrame("arrive_defense.png");
    banner_->run(sequence(
        {fadeIn(FadeSeconds),
         animate({"arrive_defense.png", holds ? "defense_win.png" : "defense_lose.png"}, defenseSeconds),
         fadeOut(FadeSeconds)}));

    const float bodySeconds = defenseSeconds + pictures.duration(outcome);
    // The banner shows two pictures for the whole length of the defence each, plus two fades. With
    // 1.6 seconds of defence that is 3.4; if the body needs 2.6, the report comes after 3.4, when
    // both are through.
    const float bannerSeconds = 2 * defenseSeconds + 2 * FadeSeconds;
    run(sequence({delay(std::max(bodySeconds, bannerSeconds)), call(std::move(done))}));
}
