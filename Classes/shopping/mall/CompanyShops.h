#pragma once

#include "Company.pb.h"
#include "shopping/shared/ShopScreen.h"

// A shop for the player's company.
class CompanyShop : public GoodsShop {
  public:
    CompanyShop(std::weak_ptr<feature::ScreenMediator> mediator, const ShopTerms& terms,
                proto::EnterpriseInfoResponseData company)
        : GoodsShop(std::move(mediator), terms), company_(std::move(company)) {}

  protected:
    // The list of the goods is theirs to fill.
    bool init(const std::string& layout);
    void goBack() override;

    const proto::EnterpriseInfoResponseData company_;
    std::shared_ptr<engine::ListView> list_;
};

// Equipment, which the company's level unlocks.
class CMallCompanBuyEquipMentLayer : public CompanyShop {
  public:
    CMallCompanBuyEquipMentLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                 proto::EnterpriseInfoResponseData company);
    bool init() override;
};

// Activities that make the company known, for diamonds.
class CMallCompanyActiveBuinessLayer : public CompanyShop {
  public:
    CMallCompanyActiveBuinessLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                   proto::EnterpriseInfoResponseData company);
    bool init() override;

  private:
    void showFunds() override;
};
