#include "Company.pb.h"
#include "Work.pb.h"
#include "tests/enterprise/ManageTest.h"

namespace {

class StaffTest : public ManageTest {
  protected:
    void openDismissals() {
        openManagement(2);
        tap("btn_2");
        tap("btn_confrimRemove");
        settle();
    }
    void touchFirst() {
        tap("listView/[0]");
        settle();
    }
};

TEST_F(StaffTest, TheListLeadsToCardsAndWeapons) {
    player().level = 50;
    openManagement(1);
    server().disturb("GetPlayerInfoRequest", host::Fault::Repeat);
    EXPECT_EQ(text("lab_staff_num"), "Staff: 2 of 5");
    EXPECT_EQ(text("listView/[0]/staffName"), "Ben");
    EXPECT_EQ(text("listView/[0]/staffJob"), "Tester");
    EXPECT_EQ(text("listView/[0]/staffPrice"), "1000 gold");  // twice the city's salary
    touchFirst();
    EXPECT_EQ(sent<proto::GetPlayerInfoRequestData>("GetPlayerInfoRequest").playerid2(), "p7");
    EXPECT_EQ(picture("listView/[0]/item_bg"), "cm_staff_n1.png");
    EXPECT_EQ(text("lab_firendNum"), "Friends: 7/20");
    tap("btn_addFriend");
    settle();
    EXPECT_EQ(sent<proto::AddFriendRequestData>("AddFriendRequest").friendid(), "p7");
    tap("btn_see");
    EXPECT_TRUE(exists("CompanyStaffWeaponInfoUI"));
    EXPECT_FALSE(exists("CompantStaffPersonalInfoUI"));
}

TEST_F(StaffTest, RecordsTellWhoCameAndWent) {
    server().answer("GetStaffRecordRequest", "GetStaffRecordResponse",
                    R"({"records": [{"name": "Mia", "value": "2"}, {"name": "%s", "value": "9"}]})");
    openManagement(1);
    server().disturb("GetStaffRecordRequest", host::Fault::Repeat);
    tap("btn_staff_dynamic");
    settle();
    EXPECT_EQ(sent<proto::GetStaffRecordRequestData>("GetStaffRecordRequest").enterpriseid(), "p1:1");
    EXPECT_EQ(text("dynamiclistView/[0]/staffName"), "Mia left the company.");
    EXPECT_EQ(text("dynamiclistView/[1]/staffName"), "error news infomation");
    tap("rootStaffDynamic/btn_back");
    EXPECT_FALSE(exists("rootStaffDynamic"));
    EXPECT_TRUE(exists("staff"));
}

TEST_F(StaffTest, ADismissalLeadsBackToTheCompany) {
    openDismissals();
    EXPECT_EQ(text("lab_my_cash_money"), "5000 gold");
    EXPECT_EQ(text("listView/[0]/staffPrice"), "500 gold");
    touchFirst();
    EXPECT_EQ(text("lab_buchang"), "1000 gold");
    refuse("ExpelEmployeeRequest", 1026);
    tap("btn_removeStaff");
    settle();
    EXPECT_TRUE(exists("dismissals"));

    accept("ExpelEmployeeRequest");
    tap("btn_removeStaff");
    settle();
    EXPECT_EQ(allSent<proto::ExpelEmployeeRequestData>("ExpelEmployeeRequest").at(1).employeeid(), "p7");
    EXPECT_TRUE(exists("company_management"));
    EXPECT_FALSE(exists("dismissals"));
}

TEST_F(StaffTest, NobodyIsDismissedTwice) {
    openDismissals();
    touchFirst();
    refuse("GetEnterpriseInfoBossRequest", 1026, "ErrorResponse");
    tap("btn_removeStaff");
    settle();
    EXPECT_FALSE(exists("dismissals"));
    EXPECT_TRUE(exists("btn_enterCompany"));
}

}  // namespace
