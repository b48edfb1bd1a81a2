#include "game/combat/flow/deploy/CombatInventory.h"

#include "game/army/UIUnit.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/hud/HudManager.h"

FIELDS(CombatInventory, BASE(BaseBehaviour), HeroItem, UnitItem, _templateInvGroup, inventoryItemsParentTogether,
       outlinesParent)
FIELDS(CardSelectionSettings, background, outline, text)
FIELDS(CombatInventoryItem, BASE(BaseBehaviour), _unitIcon, _unitSelectedOutline, selectedState, deselectedState,
       unavailableSatte, background, outline, text, _uiGrayScale)
FIELDS(CombatInventorySquad, BASE(CombatInventoryItem), UnitAmountText, tween)
FIELDS(CombatInventoryGroup, BASE(CombatInventoryItem), _uiFamilyFlag)
FIELDS(CombatInventoryItemChild, reference)

Ref<CombatInventory> CombatInventory::_current;
Lasting<Event<const Shared<UnitRecruitmentCombatContainer>&>> CombatInventoryItem::OnUnitDeployed;

Ptr<CombatInventory> CombatInventory::Current() {
    if (_current) return _current;
    Ptr<HudManager> hud = HudManager::Instance;
    return hud && hud->Combat ? hud->Combat->Inventory.Get() : nullptr;
}
void CombatInventory::Initialize(const Shared<CSimulationScenario::AttackerState>& state) { UNBUILT; }
void CombatInventory::PostInitItems() { UNBUILT; }
void CombatInventory::Reset() { UNBUILT; }
void CombatInventory::Disable() { UNBUILT; }
void CombatInventory::EnableInventory() { UNBUILT; }
void CombatInventory::DisableInventoryVisually() { UNBUILT; }
void CombatInventory::SetCurrentSelectedItem(Ptr<CombatInventoryItem> item) { UNBUILT; }
void CombatInventory::OnSelectItem(Ptr<CombatInventoryItem> item) { UNBUILT; }
void CombatInventory::DeselectAll() { UNBUILT; }
void CombatInventory::SelectFirstAvailable() { UNBUILT; }
void CombatInventory::OnItemActivated(Ptr<CombatInventoryItem> item) { UNBUILT; }
bool CombatInventory::HasOtherUnitsToDeploy() const { return UNBUILT; }
void CombatInventory::ShowWarningMessageWhenNoUnits(Ptr<CombatInventoryItem> item, bool canRepeat) { UNBUILT; }
void CombatInventory::AddCombatInventoryButtomDynamic(int id, int amount, int level) { UNBUILT; }
void CombatInventory::OnCobmatTokensChanged(int points) { UNBUILT; }
void CombatInventory::OnCombatStarted() { UNBUILT; }
void CombatInventory::OnControlsEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void CombatInventory::BreakDrag() { UNBUILT; }
void CombatInventory::OnEnabled() {
    BaseBehaviour::OnEnabled();
    UNBUILT;
}
void CombatInventory::OnDisabled() {
    BaseBehaviour::OnDisabled();
    UNBUILT;
}
void CombatInventory::OnFrame() { UNBUILT; }
void CombatInventoryItem::Setup() { UNBUILT; }
void CombatInventoryItem::Select() { UNBUILT; }
void CombatInventoryItem::Deselect() { UNBUILT; }
void CombatInventoryItem::OnUnitUsed(MiniCharInfo info) { UNBUILT; }
void CombatInventoryItem::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void CombatInventoryItem::OnEnabled() {
    BaseBehaviour::OnEnabled();
    UNBUILT;
}
void CombatInventoryItem::OnDisabled() {
    BaseBehaviour::OnDisabled();
    UNBUILT;
}
void CombatInventoryItem::OnDragBegin(PointerEvent& event) { UNBUILT; }
void CombatInventoryItem::OnDrag(PointerEvent& event) { UNBUILT; }
void CombatInventoryItem::OnDragEnd(PointerEvent& event) { UNBUILT; }
void CombatInventoryItem::OnPointerClick(PointerEvent& event) { UNBUILT; }
void CombatInventorySquad::SetUnit(const Shared<UnitRecruitmentCombatContainer>& unit) { UNBUILT; }
int CombatInventorySquad::TotalFighterUnits() const { return UNBUILT; }
void CombatInventorySquad::Select() { UNBUILT; }
void CombatInventorySquad::UpdateAfterUsage() { UNBUILT; }
void CombatInventorySquad::Deselect() { UNBUILT; }
void CombatInventorySquad::HandleState() { UNBUILT; }
void CombatInventoryGroup::Init(const List<Shared<UnitRecruitmentCombatContainer>>& units) { UNBUILT; }
void CombatInventoryGroup::InitFromFamilyHideout() { UNBUILT; }
void CombatInventoryGroup::DeployTroops(const Vector3& position) { UNBUILT; }
Routine CombatInventoryGroup::DeployAll(Vector3 position, List<Vector3> cells) { return UNBUILT; }
void CombatInventoryGroup::OnGroupUsed() { UNBUILT; }
int CombatInventoryGroup::TotalFighterUnits() const { return UNBUILT; }
void CombatInventoryGroup::Setup() { UNBUILT; }
void CombatInventoryGroup::Select() { UNBUILT; }
void CombatInventoryGroup::UpdateAfterUsage() { UNBUILT; }
void CombatInventoryGroup::Deselect() { UNBUILT; }
void CombatInventoryGroup::HandleState() { UNBUILT; }
void CombatInventoryGroup::OnEnabled() {
    CombatInventoryItem::OnEnabled();
    UNBUILT;
}
void CombatInventoryGroup::OnDisabled() {
    CombatInventoryItem::OnDisabled();
    UNBUILT;
}
