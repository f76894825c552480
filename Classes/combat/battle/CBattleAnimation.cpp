/*
 * Replays a fight that is already decided, as a chain of steps in which each one starts the next
 * by a timer or when a figure reports its end. After the opening come the first spells; then each
 * bout goes through its spells, the climbing numbers, the defence and the bout's result. When no
 * bouts are left, the postponed spells and the result panel follow. The bouts and spells still to
 * play are used up on the way, while fight_ keeps the full result for the panel.
 */
#include "combat/battle/CBattleAnimation.h"

#include <algorithm>
#include <cstdlib>

#include "combat/battle/ArmorView.h"
#include "combat/battle/BattleResultPanel.h"
#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/WeaponModules.h"
#include "core/platform/MusicManager.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/NotificationCenter.h"

using engine::formatText;

namespace {

// These tags let the ball's push be looked up and the counting be stopped without touching other
// actions on the same node.
constexpr int BallMove = 9000, Counting = 9001;  // actions
constexpr int MostPictures = 3;                  // of bouts; later bouts take the last one

// The channel's button floats above the game.
void showFloatButton(bool shown) {
    vxgamesdk::CVXGameSdk::showFloatButton(100, 30, shown);
}

std::string ownWeaponName(int type) {
    const auto player = DataSource::getInstance().getPlayer();
    const WeaponModule* module = findWeaponModule(type);
    // The module holds a pointer to the member of the armour that contains its weapon. Without a
    // player or a matching module the name is empty.
    return player && module ? (player->armorInfo.*module->weapon).name : "";
}

}  // namespace

CBattleAnimation::CBattleAnimation(std::weak_ptr<feature::ScreenMediator> mediator, FightResultData fight)
    : Screen(std::move(mediator)), fight_(std::move(fight)) {
    // The first process is the one replayed. It is copied, because playBout removes the bouts from
    // it. Without a process there are no bouts, and the chain runs through to the result.
    if (!fight_.processes.empty()) process_ = fight_.processes.front();
}

bool CBattleAnimation::init() {
    if (!Screen::init()) return false;
    if (const auto root = load("BattleProcessNewUI.json")) root->name = "rootLayout";
    // Both tables have to be read before initInfo, which takes the background from texts_. The
    // layout comes before them all, as the figures are placed by its background.
    spellTable_ = ConfigManager::getInstance().getConfig(Res::DATA_FIGHT_SKILL_JSON);
    texts_ =
        ConfigManager::getInstance().getConfig(Res::DATA_FIGHT_DOC_JSON).getSubDictionary(fight_.fightDocKey);

    initInfo();
    addFigures();
    after(3, &CBattleAnimation::playStartBattle);
    return true;
}

// Not before: another replay may have to leave first.
void CBattleAnimation::onEnter() {
    Screen::onEnter();
    showFloatButton(false);
    MusicManager::getInstance().stopBackgroundMusic(false);
    MusicManager::getInstance().playBackgroundMusic("sound/battle_start_bg.mp3", false, false);
    // Asks every 0.02 seconds whether the opening music has ended, so that the gap before the next
    // piece stays short.
    every("music", 0.02f, [this] { playGroupBgMusic(); });
}

// Undoes what onEnter changed, so music and button are restored even if the replay is left early.
void CBattleAnimation::onExit() {
    MusicManager::getInstance().playBackgroundMusic(MusicManager::MainMusic, true, false);
    showFloatButton(true);
    Screen::onExit();
}

void CBattleAnimation::after(float seconds, Step step) {
    // One timer name is enough, since the chain waits for one step at a time.
    once("next step", seconds, [this, step] { (this->*step)(); });
}

void CBattleAnimation::initInfo() {
    const std::string background = texts_.getItemStringValue("bg");
    // If the fight names no background, the one in the layout stays.
    if (const auto image = find<engine::ImageView>("bg"); image && !background.empty())
        image->loadFile("bg/" + background);

    feature::setText(this, "label_enemy_value", fight_.enemyAttackPower);
    feature::setText(this, "label_enemy_name", fight_.enemyName);
    feature::fillText(this, "label_enemy_aura", fight_.enemyMoralePower);
    feature::fillText(this, "label_enemy_defense", fight_.enemyDefendPower);
    feature::setText(this, "label_my_value", fight_.ourAttackPower);
    feature::setText(this, "label_my_name", fight_.ourName);
    feature::fillText(this, "label_my_aura", fight_.ourMoralePower);
    feature::fillText(this, "label_my_defense", fight_.ourDefendPower);
    // These appear in the course of a bout and must not show during the opening.
    for (const char* name : {"label_turn", "my_num", "enemy_num", "img_result"}) show(name, false);
}

void CBattleAnimation::addFigures() {
    constexpr float LayoutHeight = 960;
    const auto background = find<engine::ImageView>("bg");
    const engine::Point ground = background ? background->position() : engine::Point();
    const float width = background ? background->size().width : 0;
    // The layout is drawn for a height of 960, so the ground moves with the real one: 480 on a
    // screen 1136 high becomes 568.
    const float y = ground.y * ResolutionAdapter::getInstance().topY / LayoutHeight;

    our_.figure = engine::create<ArmorView>(ArmorView::Side::Ours);
    enemy_.figure = engine::create<ArmorView>(ArmorView::Side::Enemy);
    our_.number = find<engine::Label>("my_num");
    enemy_.number = find<engine::Label>("enemy_num");
    addChild(our_.figure, 1);
    addChild(enemy_.figure, 2);
    // A figure is placed by its back, so ours stands at the left edge and the enemy's at the right
    // edge of the background.
    our_.figure->setFigurePosition({0, y});
    enemy_.figure->setFigurePosition({width, y});

    // Measured from the figure's centre, so it has to follow the placing of the figures. playBout
    // puts the ball back here, and the push is calculated from here.
    ballHome_ = {width * 0.5f, our_.figure->getFigureCenter().y - 30};
    ball_ = std::make_shared<engine::Sprite>();
    ball_->setPosition(ballHome_);
    addChild(ball_, 3);
}

// The opening music leads over to that of the fight.
void CBattleAnimation::playGroupBgMusic() {
    MusicManager& music = MusicManager::getInstance();
    if (music.isBackgroundMusicPlayingSatue()) return;
    // Without this the check would go on during the whole fight.
    cancelTimer("music");
    music.playBackgroundMusic("sound/battle_bg_group.mp3", true, false);
}

void CBattleAnimation::playStartBattle() {
    our_.figure->playStand();
    enemy_.figure->playStand();
    show("img_vs", false);
    after(1, &CBattleAnimation::playBeforeSpell);
}

void CBattleAnimation::playBeforeSpell() {
    // The spells of the process itself come before the first bout; those of a bout are loaded by
    // playBout.
    initSpellStore(process_.spells);
    playSpell();
}

void CBattleAnimation::playSpell() {
    // A spell that was started calls this method again when it ends, so the queue empties one by
    // one.
    if (cast(spells_, &CBattleAnimation::playSpell)) return;
    // Before the first bout the counter is still 0 and the spells lead to that bout. Later they
    // belong to a bout already begun, and its numbers follow.
    boutsPlayed_ == 0 ? playBout() : playAttackNum();
}

void CBattleAnimation::initSpellStore(const std::vector<CastSpell>& spells) {
    // Just the current queue is cleared. The postponed spells gather over all the bouts until
    // playAfterSpell.
    spells_.clear();
    for (const PlaySpell& spell : turnsOf(spells, fight_.ourName))
        (spell.spellId == SpellAfterFight ? spellsAfterFight_ : spells_).push_back(spell);
}

// True means that a spell is playing and `next` will be called at its end. False means that
// nothing was left, and the caller has to go on by itself.
bool CBattleAnimation::cast(SpellQueue& queue, Step next) {
    while (!queue.empty()) {
        const PlaySpell spell = queue.front();
        // Taken out before it plays, because the step after it looks at the queue again.
        queue.pop_front();
        const QVJson row = spellTable_.getSubDictionary(spell.spellId);
        // A spell without a row has nothing to play. It is passed over so that the chain doesn't
        // stop at it.
        if (!row) continue;
        const ArmorView& other = *(spell.isOurs ? enemy_ : our_).figure;
        sideOf(spell).figure->playSpell(row, other, [this, next] { (this->*next)(); });
        return true;
    }
    return false;
}

void CBattleAnimation::playBout() {
    for (const char* name : {"img_vs", "img_result", "my_num", "enemy_num"}) show(name, false);
    // The way out of the loop of bouts.
    if (process_.bouts.empty()) return playAfterSpell();

    bout_ = process_.bouts.front();
    process_.bouts.erase(process_.bouts.begin());
    // Counted before it is used, so the first bout is number 1 and matches img_result1. From the
    // fourth bout on, the last picture stays visible until the new result replaces it.
    if (++boutsPlayed_ <= MostPictures) show(boutPicture(), false);

    our_.figure->playShoot();
    enemy_.figure->playShoot();
    // The last bout left the ball moved and faded, so it goes home and fades in again.
    ball_->stopActions();
    ball_->setPosition(ballHome_);
    ball_->run(engine::sequence(
        {engine::delay(0.5f), engine::fadeIn(0.1f), engine::repeatForever(ballAnimations_.play("ball"))}));

    // Both fight with the same kind of weapon; the player knows it by the name of the own one.
    feature::setText(this, "label_turn", ownWeaponName(bout_.type));
    show("label_turn", true);
    // Filled now, because playSpell reads the queue a second later.
    initSpellStore(bout_.spells);
    after(1, &CBattleAnimation::playSpell);
}

void CBattleAnimation::playAttackNum() {
    // A negative attack counts as 0 and is done at once. If both are 0, the first beat already
    // leads on to the defence.
    our_.attack = {0, std::max(bout_.ourAttack, 0)};
    enemy_.attack = {0, std::max(bout_.enemyAttack, 0)};
    for (const Side* side : {&our_, &enemy_}) {
        if (!side->number) continue;
        side->number->setText(side->attack.text());
        side->number->visible = true;
    }
    // Not a timer: it would beat once a frame at most, and the numbers of strong robots take long enough.
    run(engine::repeatForever(
            engine::sequence({engine::delay(0.01f), engine::call([this] { updateAttackNumCallback(); })})),
        Counting);
}

// While both numbers climb they climb together; then the higher one races on and pushes the ball.
void CBattleAnimation::updateAttackNumCallback() {
    // Both are read before either side moves, so the sides are judged by the same state. If one
    // finishes in this beat, the other starts to race in the next.
    const bool ourDone = our_.attack.isDone(), enemyDone = enemy_.attack.isDone();
    if (ourDone && enemyDone) {
        // Without this the next beat would start the defence again.
        stopAction(Counting);
        playDefense();
        return;
    }
    advance(our_, enemy_, enemyDone);
    advance(enemy_, our_, ourDone);
}

void CBattleAnimation::advance(Side& side, Side& other, bool races) {
    if (side.attack.isDone()) return;
    // With targets of 300 and 500, both climb by 1 to 300. Then 200 are left for the higher one,
    // and a draw of 0 gives a step of 6. The draw is new in every beat, so the pace varies.
    const int step = races ? racingStep(side.attack, drand48()) : 1;
    // Before the number advances, since the length of the push follows from what is still left.
    if (races) playBallMoveAction(side, other, step);
    side.attack.advance(step);
    if (side.number) side.number->setText(side.attack.text());
}

void CBattleAnimation::playBallMoveAction(Side& side, Side& other, int step) {
    // Beats come much faster than a push ends, so one under way is left alone.
    if (ball_->hasAction(BallMove)) return;
    const double target = side.attack.target;
    // Targets of 500 and 300 give 2.5, which is capped at 0.5: the ball covers half the way from
    // its home to the weaker robot. The way is negative if that robot stands on the left.
    const double share = std::min(4 * target / (target + other.attack.target), 0.5);
    const float way = static_cast<float>(share * (other.figure->getFigurePosition().x - ballHome_.x));
    // The steps still needed at this pace, at 0.1 seconds each: 200 left with a step of 6 take
    // about 3.3 seconds.
    const float seconds = static_cast<float>((target - side.attack.value) / step * 0.1);
    ball_->run(engine::moveBy(seconds, {way, 0}), BallMove);

    // The stronger side comes to the front. The two depths are merely exchanged, so they keep
    // their place among the other nodes.
    const int front = std::max(side.figure->zOrder(), other.figure->zOrder());
    const int back = std::min(side.figure->zOrder(), other.figure->zOrder());
    side.figure->setZOrder(front);
    other.figure->setZOrder(back);

    // Both beams are stretched to the point where the ball will stop, in the same time, so they
    // meet at it.
    const float reached = ball_->position().x + way;
    side.figure->playShotEffectScale(seconds, reached);
    other.figure->playShotEffectScale(seconds, reached);
}

void CBattleAnimation::playDefense() {
    // Ends the ball's endless animation and a push that may still be running.
    ball_->stopActions();
    const int lead = our_.attack.target - enemy_.attack.target;
    // With equal attacks nobody has to defend. No figure reports an end here, so the result is
    // called directly.
    if (lead == 0) {
        our_.figure->playStop();
        enemy_.figure->playStop();
        ball_->run(engine::sequence({ballAnimations_.play("dispear"), engine::fadeOut(0.1f)}));
        playBoutResult();
        return;
    }
    ball_->run(engine::fadeOut(0.1f));
    const Side& attacker = lead > 0 ? our_ : enemy_;
    const Side& defender = lead > 0 ? enemy_ : our_;
    // The weaker side defends against the difference alone. With 500 against 300, a defence of 250
    // holds, while exactly 200 does not.
    const int defense = lead > 0 ? bout_.enemyDefense : bout_.ourDefense;
    attacker.figure->playAttack();
    defender.figure->playDefense(defense > std::abs(lead), [this] { playBoutResult(); });
}

void CBattleAnimation::playBoutResult() {
    struct Pictures {
        const char* bout;
        const char* result;
    };
    // Taken from the bout's own data, not worked out from the numbers shown. The winner counts
    // only if the bout isn't drawn.
    const bool isDrawn = bout_.status == 0, isOurs = bout_.winner == fight_.ourName;
    const Pictures pictures = isDrawn  ? Pictures{"battle_duel.png", "font_ping.png"}
                              : isOurs ? Pictures{"battle_win.png", "font_win.png"}
                                       : Pictures{"battle_lost.png", "font_lose.png"};
    // After a draw both robots keep the pose in which they stopped.
    if (!isDrawn) {
        (isOurs ? our_ : enemy_).figure->playWin();
        (isOurs ? enemy_ : our_).figure->playLose();
    }
    showFrame(boutPicture(), pictures.bout);
    showFrame("img_result", pictures.result);
    show("img_vs", true);
    // Leaves three seconds to see the result; playBout then finds the next bout or ends the loop.
    after(3, &CBattleAnimation::playBout);
}

void CBattleAnimation::playAfterSpell() {
    // The last bout may have left this robot in its pose of victory or defeat. The queue is read
    // before cast, which takes the spell out.
    if (!spellsAfterFight_.empty()) sideOf(spellsAfterFight_.front()).figure->playStand();
    if (!cast(spellsAfterFight_, &CBattleAnimation::playAfterSpell)) showBattleResult();
}

void CBattleAnimation::showBattleResult() {
    feature::continueGuide();
    tips_.reset();
    // Ball and figures were added beside the layout, so they are taken away before the panel
    // appears.
    ball_->removeFromParent();
    our_.figure->removeFromParent();
    enemy_.figure->removeFromParent();

    const auto panel = load("BattleResultUI.json");
    if (panel) showFightResult(*panel, fight_, texts_);
    onQuietTap("btn_back", [this] {
        // The replay leaves first, so its music and button are restored before others hear of the
        // end. After that nothing of this object is used.
        removeFromParent();
        engine::NotificationCenter::instance().post(NetCode::G_BATTLE_ANIMATION_END);
    });
}

std::string CBattleAnimation::boutPicture() const {
    // Bouts 1 and 2 have their own picture; bout 5 uses img_result3, like the third.
    return formatText("img_result%d", std::min(boutsPlayed_, MostPictures));
}

// A widget that the layout lacks is passed over, so the chain of steps doesn't depend on it.
void CBattleAnimation::show(std::string_view widget, bool shown) {
    if (const auto found = find(widget)) found->visible = shown;
}

void CBattleAnimation::showFrame(std::string_view image, const char* frame) {
    const auto found = find<engine::ImageView>(image);
    if (!found) return;
    found->loadFrame(frame);
    // playBout has hidden the picture, so a new frame alone would not be seen.
    found->visible = true;
}
