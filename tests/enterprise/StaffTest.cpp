#include "Company.pb.h"
#include "Work.pb.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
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
    DataSource::getInstance().getPlayer()->level = 50;
    openManagement(1);
    server().disturb("GetPlayerInfoRequest", host::Fault::Repeat);
    EXPECT_EQ(text("lab_staff_num"), "Staff: 2 of 5");
    EXPECT_EQ(text("listView/[0]/staffName"), "Ben");
    EXPECT_EQ(text("listView/[0]/staffJob"), "Tester");
    EXPECT_EQ(text("listView/[0]/staffPrice"), "1000 gold");  // twice the city's salary
    touchFirst();
    EXPECT_EQ(server().requests("GetPlayerInfoRequest")[0].as<proto::GetPlayerInfoRequestData>().playerid2(),
              "p7");
    EXPECT_EQ(picture("listView/[0]/item_bg"), "cm_staff_n1.png");
    EXPECT_EQ(text("lab_firendNum"), "Friends: 7/20");
    tap("btn_addFriend");
    settle();
    EXPECT_EQ(server().requests("AddFriendRequest")[0].as<proto::AddFriendRequestData>().friendid(), "p7");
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
    EXPECT_EQ(
        server().requests("GetStaffRecordRequest")[0].as<proto::GetStaffRecordRequestData>().enterpriseid(),
        "p1:1");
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
    server().answer("ExpelEmployeeRequest", "ServerResponse", R"({"proto": "$request", "code": 1026})");
    tap("btn_removeStaff");
    settle();
    EXPECT_TRUE(exists("dismissals"));

    server().answer("ExpelEmployeeRequest", "ServerResponse", R"({"proto": "$request", "code": 0})");
    tap("btn_removeStaff");
    settle();
    EXPECT_EQ(server().requests("ExpelEmployeeRequest")[1].as<proto::ExpelEmployeeRequestData>().employeeid(),
              "p7");
    EXPECT_TRUE(exists("company_management"));
    EXPECT_FALSE(exists("dismissals"));
}

TEST_F(StaffTest, NobodyIsDismissedTwice) {
    openDismissals();
    touchFirst();
    server().answer("GetEnterpriseInfoBossRequest", "ErrorResponse", R"({"code": 1026})");
    tap("btn_removeStaff");
    settle();
    EXPECT_FALSE(exists("dismissals"));
    EXPECT_TRUE(exists("btn_enterCompany"));
}

}  // namespace
