#pragma once

#include "core/constants/Res.h"
#include "core/feature/SheetGuard.h"
#include "shopping/shared/ShopMediator.h"

// The entrance, and the way to the shop that the start type names.
class CMallMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallMediator";
    CMallMediator();

    // Only the company's management starts the mall with its own shop.
    bool isOpenedByCompany() const { return openedByCompany_; }

  private:
    void showFirst(int startType);

    bool openedByCompany_ = false;
    feature::SheetGuard sheets_{Res::UI_SHEET_MALL_PLIST, Res::UI_SHEET_CBD_PLIST};
};

class CMallBusinessEquipmentShopMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallBusinessEquipmentShopMediator";
    CMallBusinessEquipmentShopMediator();
};

class CMallPlayerExperienceStoreMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallPlayerExperienceStoreMediator";
    CMallPlayerExperienceStoreMediator();
};

class CMallArmorWeaponShopMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallArmorWeaponShopMediator";
    CMallArmorWeaponShopMediator();
};

class CMallTopGradeBusinessMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallTopGradeBusinessMediator";
    CMallTopGradeBusinessMediator();
};

class CMallCommunicationGiftShopMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallCommunicationGiftShopMediator";
    CMallCommunicationGiftShopMediator();
};

class CMallHomePlaceSalesMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallHomePlaceSalesMediator";
    CMallHomePlaceSalesMediator();
};

class CMallHomPlaceBuyHouseMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CMallHomPlaceBuyHouseMediator";
    CMallHomPlaceBuyHouseMediator();
};
