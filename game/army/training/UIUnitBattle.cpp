#include "game/army/training/UIUnitBattle.h"

#include "game/army/UIUnit.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUnitBattle, blackBackground, buttonRemove, unitVisual, textAmount, progressBarNew, queued, boostObject)
OPERATIONS(UIUnitBattle, ForceRemove, RemoveAllUnit)
FIELDS(UIRecruitBatchList, UnitTemplate, UnitParent_Waiting, UnitParent_Queue, queueLayout, unitPlaceholder)
FIELDS(UIReadyUnitsList, UnitTemplate, UnitParent, ignoreFirstElement)
OPERATIONS(UIReadyUnitsList, Edited, Save, Cancel, RemoveAllUnit)

void UIUnitBattle::OnInit(int unitID, const std::string& followID, ArmyType armyType) { UNBUILT; }
void UIUnitBattle::OnSetAmount(int amount) { UNBUILT; }
void UIUnitBattle::OnSetProgress(float timeLeft) { UNBUILT; }
void UIUnitBattle::OnWaitForProgress() { UNBUILT; }
void UIUnitBattle::OnRefreshVisual(bool unavailable) { UNBUILT; }
void UIUnitBattle::SetIsHolding(bool value) { UNBUILT; }
void UIUnitBattle::ForceRemove() { UNBUILT; }
void UIUnitBattle::RemoveAllUnit() { UNBUILT; }
void UIUnitBattle::HandOver(int amount) { UNBUILT; }
void UIUnitBattle::StartHold() { UNBUILT; }
void UIUnitBattle::StopHold() { UNBUILT; }
void UIUnitBattle::Click() { UNBUILT; }
int UIUnitBattle::GetId() const { return UNBUILT; }
void UIUnitBattle::OnCreated() { UNBUILT; }
void UIUnitBattle::OnFrame() { UNBUILT; }
void UIUnitBattle::OnDestroyed() { UNBUILT; }

void UIRecruitBatchList::RemoveAll() { UNBUILT; }
void UIRecruitBatchList::UpdateQueue() { UNBUILT; }
void UIRecruitBatchList::UpdateWaiting() { UNBUILT; }
void UIRecruitBatchList::OnEnabled() { UNBUILT; }
void UIRecruitBatchList::OnDisabled() { UNBUILT; }
void UIRecruitBatchList::OnFrame() { UNBUILT; }

const List<UnitData>& UIReadyUnitsList::Units() const { return UNBUILT; }
void UIReadyUnitsList::Save() { UNBUILT; }
void UIReadyUnitsList::Cancel() { UNBUILT; }
void UIReadyUnitsList::RemoveAllUnit() { UNBUILT; }
void UIReadyUnitsList::RemoveUnit(int id, int amount) { UNBUILT; }
void UIReadyUnitsList::Remove(int id, const std::string& uniqId, int amount) { UNBUILT; }
void UIReadyUnitsList::OnEnabled() { UNBUILT; }
void UIReadyUnitsList::OnDisabled() { UNBUILT; }
void UIReadyUnitsList::OnFrame() { UNBUILT; }
