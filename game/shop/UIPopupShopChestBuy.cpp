#include "game/shop/UIPopupShopChestBuy.h"

FIELDS(UIPopupShopChestBuy, BASE(UIWindow), _themeRefs, _chestImage, _name, _description, _itemParent, _itemAmount,
       _item)
OPERATIONS(UIPopupShopChestBuy, OpenChanceInfo)

void UIPopupShopChestBuy::Open(Ptr<NewShopItem> item, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupShopChestBuy::Open(Ptr<ChestData> data, std::function<void(bool)> callback) { UNBUILT; }
void UIPopupShopChestBuy::OpenChanceInfo() { UNBUILT; }
