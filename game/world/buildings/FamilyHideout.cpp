#include "game/world/buildings/FamilyHideout.h"

FIELDS(FamilyHideout, BASE(DefenseBuilding))
FIELDS(FamilyHideoutData, BASE(DefenseBuildingData))

void FamilyHideout::OnInitRoofcampers() {
    for (auto& troop : troops)
        for (int i = 0; i < troop.amount; i++) PlaceOnRoof(troop.id, troop.level);
}
void FamilyHideout::UseTroop(const CharacterInfo& info) {
    for (auto& troop : troops)
        if (troop.CanStack(info)) troop.amount -= info.amount;
    troops.RemoveAll([&](auto& troop) { return troop.CanStack(info) && troop.amount < 1; });
}
void FamilyHideout::ToggleBrokenState(bool isRepaired) {
    _isRepaired = isRepaired;
    RefreshLevelRenderer();
}
void FamilyHideout::DebugAddTroops(int type, int level, int amount) { troops.Add({type, level, amount, true}); }

int FamilyHideout::CurrentCapacity() const { return UNBUILT; }
bool FamilyHideout::CanRequest() const { return UNBUILT; }
bool FamilyHideout::CantRequestBecauseOfCapacity() const { return UNBUILT; }
void FamilyHideout::ReceiveTroopsFromServer(const Json& json) { UNBUILT; }
void FamilyHideout::AddTroops(const CharacterInfo& donation) { UNBUILT; }
void FamilyHideout::PlaceOnRoof(int id, int lvl) { UNBUILT; }
void FamilyHideout::PlaceUnit(Ptr<Character> unit, int lvl) { UNBUILT; }
void FamilyHideout::OnClearDonatedTroops() { UNBUILT; }
void FamilyHideout::OnManageLight(bool forceHide) { UNBUILT; }
std::string FamilyHideout::Caption() const { return UNBUILT; }
void FamilyHideout::MoveRenderer(const Vector3& pos) { UNBUILT; }
