#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

struct ServerResponseInfo;

// The entrance, and the way to the shop that the start type names.
class CMallMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallMediator";
    CMallMediator();

    // Only the company's management starts the mall with its own shop.
    bool isOpenedByCompany() const { return openedByCompany_; }

  private:
    void showFirst(const CoreMVC::Notification& start);

    bool openedByCompany_ = false;
    feature::SheetGuard sheets_{Res::UI_SHEET_MALL_PLIST, Res::UI_SHEET_CBD_PLIST};
};

class CMallBusinessEquipmentShopMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallBusinessEquipmentShopMediator";
    CMallBusinessEquipmentShopMediator();
};

class CMallPlayerExperienceStoreMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallPlayerExperienceStoreMediator";
    CMallPlayerExperienceStoreMediator();
};

class CMallArmorWeaponShopMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallArmorWeaponShopMediator";
    CMallArmorWeaponShopMediator();
};

class CMallTopGradeBusinessMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallTopGradeBusinessMediator";
    CMallTopGradeBusinessMediator();
};

class CMallCommunicationGiftShopMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallCommunicationGiftShopMediator";
    CMallCommunicationGiftShopMediator();
};

class CMallHomePlaceSalesMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallHomePlaceSalesMediator";
    CMallHomePlaceSalesMediator();

  private:
    void bidAnswered(const ServerResponseInfo& result);
};

class CMallHomPlaceBuyHouseMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMallHomPlaceBuyHouseMediator";
    CMallHomPlaceBuyHouseMediator();
};
