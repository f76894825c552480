#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/base/AnyRef.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"

struct GuildStep;

// A step of the tutorial: a layout whose sub-steps, numbered from 1, each have a speech ("label_say1"), a
// frame around what the player is to touch ("img_frame1"), or both. "lbl_target1" names the control that the
// frame, or a mere hint ("tip_frame1"), surrounds for as long as the control can be touched.
//
// While a sub-step speaks or points, nothing but the framed control takes touches, and a touch on the speech
// skips the hint. A sub-step that does neither leaves the game free and waits for an event.
class BaseGuild : public engine::UILayer {
  public:
    explicit BaseGuild(int index);
    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(const engine::Touch& touch) override;

    // The player did what the sub-step asks.
    void guildContinue() { nextGuild(); }
    // Where the home screen shows what the present frame is for: x * 10000 + y.
    void setTempPoint(int packed);
    // On the scene.
    std::optional<engine::Point> pointedPlace() const;

  protected:
    virtual void setStepVisible();
    // What a touch does that neither a dialog over the game nor the framed control gets.
    virtual bool onTouchOutside(engine::Point point);
    virtual void updatePointer();

    void nextGuild();
    // Touches what the hand points at, so that game and tutorial stay together. Where that had no effect, or
    // nothing is there, the words go on alone: a player can't get stuck.
    void skipHint();
    int subStep() const { return subStep_; }
    int index() const { return index_; }
    bool isPointing() const { return frame_ && frame_->visible; }
    bool pointsAt(engine::Point point) const;
    bool speechCovers(engine::Point point) const;
    void hideParts();
    void showTouchFrame();
    void showNpcView();
    void setArrowShown(bool shown) { arrow_->visible = shown; }

  private:
    // The widget of that name and the present sub-step's number.
    template <class T = engine::Widget>
    std::shared_ptr<T> part(const std::string& name) const {
        return findOptional<T>(name + std::to_string(subStep_));
    }
    int numberIn(const char* label, int fallback) const;
    void addContinueSprite();
    void moveHandPosition();
    void finish();

    const GuildStep& step_;
    int index_;
    int serverGuide_ = 0;
    int subStepCount_ = 0;
    int subStep_ = 0;
    std::shared_ptr<engine::Widget> frame_, hint_;
    std::optional<engine::Point> touched_;  // by skipping the present hint
    std::shared_ptr<engine::Sprite> hand_, arrow_;
};

// Puts the player's name in the places of "{:name}".
std::string convertString(const std::string& text);
