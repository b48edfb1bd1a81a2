#include "game/market/UIWindownTrainingCapsule.h"

#include "game/market/MarketPlaceItemData.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIWindownTrainingCapsule, BASE(UIWindow), ItemData)
FIELDS(PopupTrainingCapsule, BASE(UIView), txtContent, btnCancel, btnClose, btnUse, btnGoToArmy, askObj, goToArmyObj,
       itemData, isUsed)
OPERATIONS(PopupTrainingCapsule, OnUse, OnGoToArmy)
Ptr<UIWindownTrainingCapsule> UIWindownTrainingCapsule::TryOpen(const Shared<MarketPlaceItemData>& itemData,
                                                                std::function<void()> onUseItemSuccess) {
    return UNBUILT;
}
void PopupTrainingCapsule::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void PopupTrainingCapsule::OnUse() { UNBUILT; }
void PopupTrainingCapsule::OnGoToArmy() { UNBUILT; }
