#include "game/market/WindowSkinViewCollection.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(WindowSkinViewCollection, BASE(UIWindow), ListData)
FIELDS(UISkinViewCollection, BASE(UIView), SkinViewCollection, listItemData)
void WindowSkinViewCollection::TryOpenWithData(const List<Shared<MarketPlaceItemData>>& listData) { UNBUILT; }
void UISkinViewCollection::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UISkinViewCollection::Back() {
    UIView::Back();
    UNBUILT;
}
