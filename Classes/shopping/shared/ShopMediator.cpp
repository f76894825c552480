#include "shopping/shared/ShopMediator.h"

#include "shopping/shared/ShopScreen.h"

void ShopMediator::sells() {
    confirms(PipeCode::P_BUY_ITEM_RES, &GoodsShop::purchased);
}
