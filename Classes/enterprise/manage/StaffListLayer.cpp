/*
 * Fills a staff list from the answer kept in staff_ and the skill table, and reacts to touches on
 * its rows. When a touch ends, the member is copied to selected_ and a note asks for the card.
 */
#include "enterprise/manage/StaffListLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "enterprise/manage/CManageModuleFacade.h"

bool StaffListLayer::open(const std::string& layout, int salaryFactor) {
    if (!CompanyScreen::open(layout)) return false;
    feature::fillText(this, "lab_staff_num", staff_.employee_size(), staff_.elevel());
    const QVJson skills = ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON);
    feature::fillOwnList(*this, "listView", "default_item", staff_.employee(),
                         [&](engine::Widget& row, const proto::Friends& member) {
                             const QVJson post = skills.getSubDictionary(member.skillid());
                             // A post with a salary of 100 and a factor of 7 shows 700.
                             const int salary = salaryFactor * post.getItemIntValue("salary");
                             feature::setText(&row, "staffName", member.name());
                             feature::setText(&row, "staffJob", post.getItemStringValue("name"));
                             feature::setText(&row, "staffPrice",
                                              feature::languageText("COMMON_GOLD", salary));
                             // Holds the member by reference, so the entries of staff_ must
                             // outlive the rows; staff_ is const and keeps them in place.
                             row.onTouch([this, &member](engine::Widget& sender, engine::TouchEvent event) {
                                 onCickItemEvent(sender, event, member);
                             });
                         });
    return true;
}

void StaffListLayer::onCickItemEvent(const engine::Widget& row, engine::TouchEvent event,
                                     const proto::Friends& member) {
    // Moving keeps the pressed picture. Other events bring back the normal one, but only an ended
    // touch selects.
    if (event == engine::TouchEvent::Moved) return;
    const bool held = event == engine::TouchEvent::Began;
    if (const auto background = row.find<engine::ImageView>("item_bg"))
        background->loadFrame(held ? "cm_staff_s.png" : "cm_staff_n1.png");
    if (event != engine::TouchEvent::Ended) return;
    // Copied first, because the note carries a pointer to the id inside selected_.
    selected_ = member;
    notify(ManageNote::GetStaffCard, &selected_.playerid());
}
