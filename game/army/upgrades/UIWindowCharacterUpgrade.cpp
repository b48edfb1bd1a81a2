#include "game/army/upgrades/UIWindowCharacterUpgrade.h"

#include "game/army/UIUnit.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowCharacterUpgrade, BASE(UIWindow))
FIELDS(UIUnitUpgradeView, BASE(UIView), titleText, _instantUpgridePrice, _instantTurboUpgridePrice, _upgradeTime,
       _stats, _statsStatic, requirementContainer, _upgradeButton, _requirementObj, _titleUpgradeButton, _instantButton,
       _instantTurboButton, _cancelButton, _vipBonus, _familyBonus, _upgradeButtonObj, _instantUpgradeButtonObj,
       _finishButtonObj, _rebuildLayoutGroup, buildingRequirements, orObject, bottomGroup, _textLevel, modelParent,
       unit, imageLoader, description, preRenderVisual, inGameVisual)
OPERATIONS(UIUnitUpgradeView, Upgrade, InstantUpgrade, CancelUpgrade, ActiveInGameRender, ActivePreRender)

void UIWindowCharacterUpgrade::Open(Ptr<CharacterData> data, Ptr<Velmo::Building> building) { UNBUILT; }
void UIWindowCharacterUpgrade::OnRefreshExternal() { UNBUILT; }

void UIUnitUpgradeView::Refresh() { UNBUILT; }
bool UIUnitUpgradeView::CanUpgrade() { return UNBUILT; }
void UIUnitUpgradeView::Upgrade() { UNBUILT; }
void UIUnitUpgradeView::InstantUpgrade() { UNBUILT; }
void UIUnitUpgradeView::CancelUpgrade() { UNBUILT; }
void UIUnitUpgradeView::ActiveInGameRender() { UNBUILT; }
void UIUnitUpgradeView::ActivePreRender() { UNBUILT; }
void UIUnitUpgradeView::OnUpgradeAccepted(HandledNetworkResponse& response) { UNBUILT; }
void UIUnitUpgradeView::OnInstantUpgradeAccept(HandledNetworkResponse& response) { UNBUILT; }
void UIUnitUpgradeView::OnWaitForInstantUpdate() { UNBUILT; }
void UIUnitUpgradeView::RefreshInstantPrice() { UNBUILT; }
void UIUnitUpgradeView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUnitUpgradeView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
