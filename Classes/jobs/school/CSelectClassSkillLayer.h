#pragma once

#include <optional>

#include "core/data/QVJson.h"
#include "core/feature/Screen.h"
#include "core/feature/StatusList.h"
#include "jobs/school/SchoolRules.h"

namespace engine {
class ScrollView;
}
namespace proto {
class SkillStudyResponseData;
}

// The choice of a lesson: first the class, one for each skill at the grade that the player has reached, then
// how hard to study.
class CSelectClassSkillLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

    void showResult(const proto::SkillStudyResponseData& result);

  private:
    bool showClasses();
    void addClass(engine::ScrollView& page, int type);
    void chooseClass(engine::Widget& item, const QVJson& lesson);
    void confirmClass();

    void showStatuses();
    void offerToBuy(int id);
    void study(int status, int diamonds = 0);
    void showTooFewPoints(const StudyStatus& status);
    const StudyStatus* status(int id) const;

    QVJson class_;  // the chosen row of the table of skills
    std::weak_ptr<engine::Widget> classItem_;
    std::vector<StudyStatus> statuses_;
    feature::StatusList list_;

    // The lesson that the server was asked for.
    struct Booking {
        StudyStatus status;
        int diamonds = 0;
    };
    std::optional<Booking> booked_;
};
