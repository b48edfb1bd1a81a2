#include "game/basescreens/processes/UIWindowUseSpeedup.h"

#include "game/army/UIUnit.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/gear/ui/Global_Item.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Building.h"

ENUM(SpeedUpTypeEnum, Building, Capo, Machinery, Soldier, Default)
FIELDS(UIWindowUseSpeedup, BASE(UIWindow))
FIELDS(UIUseSpeedupView, BASE(UIView), _titleSpeedup, _title, progress, progressText, _capoIconHolder, _capoIcon,
       _buildingIcon, _instantSpeedUpPrice, _buttonRequestHelp, _buttonInstantFinish, _buttonCancel, _speedUpParent,
       _notInFamilyContainer, _familyHelpAvailableConainer, _familyHelpUsedConainer, _unitInfo, _buildingRender,
       _speedUpTemplate, _buildingUnlockTemplate, _speedUpFreeTemplate, _speedupSound, _speedupSparksSound,
       freeFinishActiveTime)
OPERATIONS(UIUseSpeedupView, OnButtonInstantSpeedup, OnCancelUpgrade, OnButtonJoinFamily, OnButtonGetMore)
FIELDS(UIListItemUseSpeedUp, _title, _desctiption, itemVisual, _use, _buyUse, _useMax, _buyUsePrice, _ownAmount,
       _maxAmountLabel)
OPERATIONS(UIListItemUseSpeedUp, OnButton, OnButtonUse, UseMax)

std::string UIUseSpeedupView::GetCurrentProcessId() const { return UNBUILT; }
int UIUseSpeedupView::CurrentProcessTimeLeft() const { return UNBUILT; }
void UIUseSpeedupView::InitializeSpeedUpOptions() { UNBUILT; }
void UIUseSpeedupView::UseSpeedup(int amount) { UNBUILT; }
void UIUseSpeedupView::ConsumeSpeedup(int amountUsed) { UNBUILT; }
void UIUseSpeedupView::RemoveUsedSpeedUp() { UNBUILT; }
void UIUseSpeedupView::UseFreeFinish() { UNBUILT; }
void UIUseSpeedupView::OnButtonInstantSpeedup() { UNBUILT; }
void UIUseSpeedupView::OnCancelUpgrade() { UNBUILT; }
void UIUseSpeedupView::OnButtonJoinFamily() { UNBUILT; }
void UIUseSpeedupView::OnButtonGetMore() { UNBUILT; }
void UIUseSpeedupView::Refresh() { UNBUILT; }
void UIUseSpeedupView::RefreshProgress() { UNBUILT; }
void UIUseSpeedupView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIUseSpeedupView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIUseSpeedupView::OnFrame() {
    UIView::OnFrame();
    UNBUILT;
}

void UIListItemUseSpeedUp::Initialize(const Shared<CollectionItem>& data, bool buyUseOnly, int type) { UNBUILT; }
void UIListItemUseSpeedUp::SetBuyUseOnly(bool value) { UNBUILT; }
void UIListItemUseSpeedUp::RefreshAmount() { UNBUILT; }
void UIListItemUseSpeedUp::OnButton() { UNBUILT; }
void UIListItemUseSpeedUp::OnButtonUse() { UNBUILT; }
void UIListItemUseSpeedUp::OnBuyAndUseResponse(HandledNetworkResponse& obj) { UNBUILT; }
int UIListItemUseSpeedUp::GetMaxUseAmount() { return UNBUILT; }
void UIListItemUseSpeedUp::UseMax() { UNBUILT; }
int UIListItemUseSpeedUp::TimeLeft() { return UNBUILT; }
std::string UIListItemUseSpeedUp::ProcessId() { return UNBUILT; }
Ptr<UIWindowUseSpeedup> UIListItemUseSpeedUp::SpeedupWindow() { return UNBUILT; }

void UIWindowUseSpeedup::SetBuilding(Ptr<Velmo::Building> building) { _object = building; }
