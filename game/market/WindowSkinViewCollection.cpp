/*
 * Hands the window's list to the skin view on opening, so ListData has to be filled before that.
 */
#include "game/market/WindowSkinViewCollection.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/market/UIMarketSkins.h"

FIELDS(WindowSkinViewCollection, BASE(UIWindow))
FIELDS(UISkinViewCollection, BASE(UIView), SkinViewCollection)

void UISkinViewCollection::OnOpen() {
    UIView::OnOpen();
    SkinViewCollection->Init(controller->As<WindowSkinViewCollection>()->ListData);
}
