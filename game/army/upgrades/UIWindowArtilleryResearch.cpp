/*
 * Lists the machines the server data knows, one row for each, and fills the list on opening and on
 * request.
 */
#include "game/army/upgrades/UIWindowArtilleryResearch.h"

#include "game/army/FollowerManager.h"
#include "game/basescreens/buttons/ListItemButtons.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"

FIELDS(UIWindowArtilleryResearch, BASE(UIWindow))
FIELDS(UIArtilleryResearchView, BASE(UIView), holderForItems, itemTemplate)

void UIWindowArtilleryResearch::Refresh() {
    // Without a view there is nothing to redraw; the next opening fills the list anyway.
    if (auto view = ViewInstance<UIArtilleryResearchView>()) view->Refresh();
}
void UIArtilleryResearchView::OnOpen() {
    UIView::OnOpen();
    Refresh();
}
void UIArtilleryResearchView::Refresh() {
    // The rows are handed in through items, so that a second call can use them again instead of
    // building new ones.
    GameUtility::ShowCachedViews<UIButtonArtilleryUpgradeItem, Shared<UnitServerData>>(
        itemTemplate, holderForItems, Managers::Artillery()->ServerData, items,
        [](auto item, auto& machine) { item->Initialize(machine); });
}
