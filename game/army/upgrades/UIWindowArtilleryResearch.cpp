#include "game/army/upgrades/UIWindowArtilleryResearch.h"

#include "game/army/FollowerManager.h"
#include "game/basescreens/buttons/ListItemButtons.h"
#include "game/core/hub/Managers.h"

FIELDS(UIWindowArtilleryResearch, BASE(UIWindow))
FIELDS(UIArtilleryResearchView, BASE(UIView), holderForItems, itemTemplate)

void UIArtilleryResearchView::OnOpen() {
    UIView::OnOpen();
    for (auto& machine : Managers::Artillery()->ServerData) {
        auto item = SceneObject::CopyOf(itemTemplate, holderForItems);
        item->Object()->SetActive(true);
        item->Initialize(machine);
    }
}
