#include "game/market/UIWindownDetailConsumable.h"

#include "game/market/MarketPlaceDatabase.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindownDetailConsumable, BASE(UIWindow), SelectedItem)
FIELDS(UIDetailConsumable, BASE(UIView), txtTitle, txtRarity, iconRarity, borderRarity, efficeRarity, iconConsumable,
       bigIconConsumable, cooldownConsumable, statConsumable, configItem, marketItem)
Ptr<UIWindownDetailConsumable> UIWindownDetailConsumable::TryOpenWithData(const Shared<MarketPlaceItemData>& item) {
    return UNBUILT;
}
void UIDetailConsumable::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
