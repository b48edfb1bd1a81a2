#include "game/basescreens/buildings/UIWindowBuilding.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/economy/vip/VipWidgets.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBuilding, BASE(UIWindow))
FIELDS(UIBuildingUpgradeView, BASE(UIView), titleText, vipBonus, familyBonus, CapoBasePerks, SoldierBasePerks,
       switchButtonIcon, holderSwitchButton, UpgradeTimeText, instantUpgradeCostText, ErrorText, _stats, _statsStatic,
       requirementContainer, resourcesRequirementContainer, currencyRequirement, buildingRequirements, visualsParent,
       reinforcements, unlockableBuildingContainer, UpgradeButton, textUpgradeButton, SuperInstantFinishButton,
       textBetweenBottomButtons, upgradeButtonsGroup, _buildingRender, unlockableBuildingItemParent, _textLevel,
       buildingScrollviewHandler, uiGrayScaleHandler, imageLoader, imageLoaderTitle, preRenderVisual, inGameVisual)
OPERATIONS(UIBuildingUpgradeView, OnSwitchCurrency, ShowToolTipResourcesRequirement, OnButtonPrepareUpgradeClick,
           OnButtonPrepareInstantFinishClick, ActiveInGameRender, ActivePreRender)
FIELDS(UIUpgradeInfo, _textUpgradeTime, _textWarning, _textTitle)
ENUM(BuildingUnlockType, unlockNew, unlockCount, unlockUpgrade)
FIELDS(UIBuildingUnlockItem, imageRender, indicatorNew, indicatorCount, indicatorUpgrade, availableCount,
       maxUpgradeLevel)
ENUM(UIBuildingScrollviewHandler::E_Building_Type, UnlockLevel, UnlockUnit, UnlockAble)
FIELDS(UIBuildingScrollviewHandler, _list, arrowLeft, arrowRight, unlockableBuildingContainer, _textUnlockCount)

void UIWindowBuilding::Open(Ptr<BuildingData> buildingData, int level, Ptr<Velmo::Building> building,
                            bool isSwitchResource) {
    UNBUILT;
}
void UIWindowBuilding::UpdateAfterFinished() { UNBUILT; }
void UIWindowBuilding::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBuilding::Close() {
    UIWindow::Close();
    UNBUILT;
}
void UIWindowBuilding::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void UIWindowBuilding::OnDestroyed() {
    UIWindow::OnDestroyed();
    UNBUILT;
}

void UIBuildingUpgradeView::Init(bool isSwitchResource) { UNBUILT; }
void UIBuildingUpgradeView::UpdateStateUpgradeButton() { UNBUILT; }
void UIBuildingUpgradeView::OnManageCurrencySwitch(bool useCash) { UNBUILT; }
void UIBuildingUpgradeView::OnSwitchCurrency() { UNBUILT; }
void UIBuildingUpgradeView::ShowToolTipResourcesRequirement() { UNBUILT; }
bool UIBuildingUpgradeView::canUpgrade() { return UNBUILT; }
void UIBuildingUpgradeView::OnButtonPrepareUpgradeClick() { UNBUILT; }
void UIBuildingUpgradeView::OnButtonUpgrade() { UNBUILT; }
void UIBuildingUpgradeView::OnButtonPrepareInstantFinishClick() { UNBUILT; }
void UIBuildingUpgradeView::OnSuperInstantFinish() { UNBUILT; }
void UIBuildingUpgradeView::DoUpgradeEffect() { UNBUILT; }
void UIBuildingUpgradeView::ActiveInGameRender() { UNBUILT; }
void UIBuildingUpgradeView::ActivePreRender() { UNBUILT; }
void UIBuildingUpgradeView::ResetListItemsUnlocksUnit() { UNBUILT; }
void UIBuildingUpgradeView::ShowUnlockables(Ptr<Velmo::Building> building) { UNBUILT; }
void UIBuildingUpgradeView::ToggleUnlockableBuildings(bool show) { UNBUILT; }
void UIBuildingUpgradeView::ToggleUnlockable() { UNBUILT; }
bool UIBuildingUpgradeView::UnlockableBuilding(BuildingType type) { return UNBUILT; }
void UIBuildingUpgradeView::InitializeCapoUnlock(Ptr<Velmo::Building> building, bool includeHeroLevels) { UNBUILT; }
void UIBuildingUpgradeView::InitializeFollowerUnlock() { UNBUILT; }
void UIBuildingUpgradeView::InitializeArtilleryUnlock() { UNBUILT; }
void UIBuildingUpgradeView::InstUnit(Ptr<CharacterData> unit, bool setAsFirst) { UNBUILT; }
void UIBuildingUpgradeView::AddUnlockLevels(const List<Ref<CharacterData>>& units) { UNBUILT; }

void UIUpgradeInfo::SetUpgradeTime(int seconds) { UNBUILT; }
void UIUpgradeInfo::SetWarning(const std::string& text) { UNBUILT; }
std::string UIUpgradeInfo::GetWarning() const { return UNBUILT; }
void UIUpgradeInfo::SetState(bool showTime) { UNBUILT; }
void UIUpgradeInfo::OnCreated() { UNBUILT; }

void UIBuildingUnlockItem::SetIndicator(BuildingUnlockType type) { UNBUILT; }

void UIBuildingScrollviewHandler::ShowScrollView(E_Building_Type type, const List<Ref<CharacterData>>& units,
                                                 const List<BuildingUnlockEntry>& entries) {
    UNBUILT;
}
void UIBuildingScrollviewHandler::ShowUnlockLevelHint(const List<Ref<CharacterData>>& units, Ptr<SceneObject> icon) {
    UNBUILT;
}
void UIBuildingScrollviewHandler::OnCreated() { UNBUILT; }
