/*
 * Plays one step of the tutorial from its row in GuildTable. The step's layout holds numbered
 * sub-steps; nextGuild shows them in turn, each with a frame to touch, a speech or both, and calls
 * finish after the last. A timer keeps the frame on its control, and touches are either let
 * through to the game or held back. init must come before onEnter, since it reads the number of
 * sub-steps and creates the arrow and the hand.
 */
#include "shell/tutorial/BaseGuild.h"

#include "core/constants/NetCode.h"
#include "core/data/StringUtil.h"
#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/net/Holds.h"
#include "engine/base/Log.h"
#include "engine/scene/Touch.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"
#include "shell/tutorial/Controls.h"
#include "shell/tutorial/GuildSteps.h"

namespace {

using engine::Node;
using engine::Point;
using engine::Widget;

constexpr int BeforeAllScreens = -130;

// Stops the old pulse and restores the scale first, so that pulses do not add up or start from a
// half-grown size.
void pulse(Node& node, float factor) {
    node.stopActions();
    node.setScale(1);
    node.run(engine::repeatForever(
        engine::sequence({engine::scaleTo(0.4f, factor, factor), engine::scaleTo(0.4f, 1, 1)})));
}

// Dialogs lie beside the tutorial, over the game. They may need an answer before anything goes on.
bool dialogTakes(const Node& step, Point point) {
    const Node* tutorial = step.parent();
    const Node* overlay = tutorial ? tutorial->parent() : nullptr;
    if (!overlay) return false;
    for (const auto& dialog : overlay->children())
        if (dialog.get() != tutorial && engine::hitBelow(*dialog, point)) return true;
    return false;
}

}  // namespace

// Without a player the placeholder is replaced by nothing.
std::string convertString(const std::string& text) {
    const auto player = DataSource::getInstance().getPlayer();
    return StringUtil::m_replace(text, "{:name}", player ? player->name : "", -1);
}

BaseGuild::BaseGuild(int index) : step_(GuildTable[index]), index_(index) {
    touchPriority = BeforeAllScreens;
}

bool BaseGuild::init() {
    if (!UILayer::init()) return false;
    engine::log("file = %s ", step_.layout);
    const auto root = engine::loadLayout(step_.layout);
    if (!root) return false;
    addChild(root);
    // The layout carries its own numbers as label texts. Without them the step has no sub-steps to
    // show, and its own index serves as the guide number. hideParts below needs the count.
    subStepCount_ = numberIn("lbl_StepCount", 0);
    serverGuide_ = numberIn("lblServerGuild", index_);
    arrow_ = engine::create<engine::Sprite>("continueArrow1.png");
    hand_ = engine::create<engine::Sprite>("noticeArrow.png");
    addChild(arrow_);
    addChild(hand_);
    hideParts();
    hand_->visible = false;
    return true;
}

int BaseGuild::numberIn(const char* label, int fallback) const {
    const auto found = findOptional<engine::Label>(label);
    return found ? StringUtil::getIntValue(found->text()) : fallback;
}

void BaseGuild::onEnter() {
    UILayer::onEnter();
    auto& events = engine::NotificationCenter::instance();
    // These registrations last while the layer is on the stage; onExit removes them all.
    events.add(weak_from_this(), NetCode::G_GUILD_CONTINUE, [this](engine::AnyRef) { guildContinue(); });
    if (step_.event)
        events.add(weak_from_this(), step_.event,
                   [this](engine::AnyRef object) { step_.onEvent(*this, object); });
    once("begin", 0.1f, [this] {
        addContinueSprite();
        nextGuild();
    });
    // The control may appear, move or vanish at any time, so its place is looked up ten times a
    // second.
    every("pointer", 0.1f, [this] { updatePointer(); });
}

void BaseGuild::onExit() {
    engine::NotificationCenter::instance().removeAll(this);
    UILayer::onExit();
}

void BaseGuild::addContinueSprite() {
    const auto button = findOptional<engine::Button>("btnContinue");
    if (!button) return;
    // The button only marks a place: it is hidden, and the arrow stands there instead. The arrow
    // has another parent, hence the way through world coordinates.
    feature::setShown(button, false);
    arrow_->run(engine::repeatForever(
        engine::animate({"continueArrow1.png", "continueArrow2.png", "continueArrow3.png"}, 1.0f / 3)));
    arrow_->setPosition(button->parent()->toWorld(button->position()));
}

void BaseGuild::nextGuild() {
    subStep_++;
    // Forgets the last place touched for the player, so that the new sub-step may touch the same
    // place again.
    touched_.reset();
    if (subStep_ <= subStepCount_)
        setStepVisible();
    else
        finish();
}

// The player gets the new guide number before P_GUIDE_COMPLETE goes out, so receivers can already
// read it. G_GUILD_NEXT comes last, after the step's own onDone.
void BaseGuild::finish() {
    if (const auto player = DataSource::getInstance().getPlayer()) player->guideId = serverGuide_;
    PipeManager::getInstance().sendMessage(PipeCode::P_GUIDE_COMPLETE);
    if (step_.onDone) step_.onDone();
    engine::NotificationCenter::instance().post(NetCode::G_GUILD_NEXT);
}

void BaseGuild::setStepVisible() {
    hideParts();
    showTouchFrame();
    showNpcView();
}

// Goes through all sub-steps, not only the last one shown, and skips parts the layout lacks, as a
// sub-step need not have all three.
void BaseGuild::hideParts() {
    for (int i = 1; i <= subStepCount_; i++)
        for (const char* name : {"img_frame", "tip_frame", "label_say"})
            if (const auto found = findOptional(name + std::to_string(i))) found->visible = false;
}

void BaseGuild::showTouchFrame() {
    frame_ = part("img_frame");
    hint_ = part("tip_frame");
    for (const auto& mark : {frame_, hint_})
        if (mark) mark->visible = true;
    if (frame_) pulse(*frame_, 1.1f);
    if (hint_) pulse(*hint_, 0.9f);
    moveHandPosition();
    updatePointer();
}

// Without an lbl_target the frame stays where the layout or setTempPoint put it. Otherwise frame
// and hint surround the control, or hide while it cannot be found.
void BaseGuild::updatePointer() {
    const auto target = part<engine::Label>("lbl_target");
    if (!target) return;
    const auto control = findControl(target->text());
    // The old place and state are noted before the marks change. The hand is placed anew only if
    // they differ; otherwise its movement would start over at every tick.
    const Point before = frame_ ? frame_->position() : Point();
    const bool pointed = isPointing();
    for (const auto& mark : {frame_, hint_}) {
        if (!mark) continue;
        mark->visible = control != nullptr;
        if (control) surround(*mark, *control);
    }
    if (isPointing() != pointed || (frame_ && frame_->position() != before)) moveHandPosition();
}

// Below the frame; above it at the screen's lower edge.
void BaseGuild::moveHandPosition() {
    hand_->visible = isPointing();
    if (!isPointing()) return;
    constexpr float Gap = 15;
    const Point place = frame_->parent()->toWorld(frame_->position());
    // Distance between the two centres: a frame 100 high and a hand 50 high give 75 + 15 = 90.
    // With the frame at y = 300 the hand goes to 210; at y = 0 it goes above, to 90, and is
    // flipped.
    const float distance = (frame_->size().height + hand_->size().height) / 2 + Gap;
    const bool below = place.y > 0;
    hand_->stopActions();
    hand_->flipY = !below;
    hand_->setPosition({place.x, below ? place.y - distance : place.y + distance});
    hand_->run(engine::repeatForever(
        engine::sequence({engine::moveBy(0.4f, {0, 10}), engine::moveBy(0.4f, {0, -10})})));
}

// Takes a place packed as x * 10000 + y: 3200480 is x = 320, y = 480. It is ignored when
// lbl_target names a control, because updatePointer sets the frame then.
void BaseGuild::setTempPoint(int packed) {
    if (!frame_ || part("lbl_target")) return;
    const int x = packed / 10000, y = packed % 10000;
    frame_->setPosition({static_cast<float>(x), static_cast<float>(y)});
    moveHandPosition();
}

// The figure and the bubble are shared by all sub-steps and show only while the current one has a
// speech.
void BaseGuild::showNpcView() {
    const auto speech = part<engine::Label>("label_say");
    for (const char* name : {"img_npc", "bg_say"})
        feature::setShown(findOptional<Widget>(name), speech != nullptr);
    if (!speech) return;
    speech->visible = true;
    speech->setText(convertString(speech->format()));
}

bool BaseGuild::pointsAt(Point point) const {
    return isPointing() && frame_->worldBounds().contains(point);
}

bool BaseGuild::speechCovers(Point point) const {
    const auto bubble = findOptional("bg_say");
    return bubble && bubble->visible && bubble->worldBounds().contains(point);
}

bool BaseGuild::onTouchBegan(const engine::Touch& touch) {
    // Looks up the control first, so that the touch is judged by where it is now and not at the
    // last tick. True keeps the touch from the game; one that belongs to a dialog is let through.
    updatePointer();
    return !dialogTakes(*this, touch.position) && onTouchOutside(touch.position);
}

std::optional<Point> BaseGuild::pointedPlace() const {
    if (!isPointing()) return {};
    return frame_->parent()->toWorld(frame_->position());
}

// A tap on the speech does the pointed touch for the player. If there is nothing to point at, or
// that same place was touched already in this sub-step, it moves on to the next sub-step instead.
// So a first tap presses the control, and a second one with the hand unmoved goes on.
void BaseGuild::skipHint() {
    if (isWaiting()) return;  // the control to point at may come with the answer
    const auto hand = pointedPlace();
    if (!hand || hand == touched_) return nextGuild();
    touched_ = hand;
    once("touch", 0, [hand] {  // the player's own touch is over by then
        engine::TouchDispatcher::instance().begin(*hand);
        engine::TouchDispatcher::instance().end(*hand);
    });
}

// The speech bubble comes first and takes its touches even where it covers the frame. Touches
// inside the frame pass to the game. Elsewhere they are held back while the sub-step points or
// speaks, and pass when it does neither.
bool BaseGuild::onTouchOutside(Point point) {
    if (speechCovers(point)) {
        skipHint();
        return true;
    }
    return !pointsAt(point) && (isPointing() || part("label_say"));
}
