#pragma once

#include "residence/items/SynthesisScreen.h"

// Makes a stronger crystal of three equal ones, in the normal way or, for more diamonds, in the quantum way.
class CCompoundCrystalsLayer : public SynthesisScreen {
  public:
    enum class Kind { Normal = 1, Quantum = 2 };

    // The first place gets the crystal of that id, if any.
    CCompoundCrystalsLayer(std::weak_ptr<feature::ScreenMediator> mediator, std::string firstCrystal)
        : SynthesisScreen(std::move(mediator), 3), firstCrystal_(std::move(firstCrystal)) {}
    bool init() override;
    void onEnter() override;

    Kind confirmedKind() const { return kind_; }
    void onCompoundSuccess(Kind kind);

  private:
    feature::Dialog openSheet(const std::string& layout);
    void touchPlace(std::size_t place);
    void showCandidates(std::size_t place);
    void fill(std::size_t place, std::size_t candidate);
    void setInfoShown(std::size_t place, bool shown);
    bool areEqual() const;
    void showPreviews();
    void hidePreviews();
    void offer(Kind kind);
    bool checkCrystals() const;
    void confirm(Kind kind);

    const std::string firstCrystal_;
    Kind kind_ = Kind::Normal;
};
