#include "game/world/buildings/HeroPedestal.h"

FIELDS(HeroPedestal, BASE(DefenseBuilding), lockIcon, _charRenderer)
FIELDS(HeroPedestalData, BASE(BuildingData))

void HeroPedestal::OnFirstFrame() {
    DefenseBuilding::OnFirstFrame();
    UNBUILT;
}
void HeroPedestal::OnDestroyed() {
    DefenseBuilding::OnDestroyed();
    UNBUILT;
}
void HeroPedestal::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    DefenseBuilding::OnEvent(eventType, eventData);
    UNBUILT;
}
void HeroPedestal::OnDie(ObjectDeathReason reason) {
    DefenseBuilding::OnDie(reason);
    ActivateHero();
}
void HeroPedestal::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId,
                                 TeamType team) {
    DefenseBuilding::SetImportData(data, uniqueId, team);
    UNBUILT;
}

void HeroPedestal::PlaceHero(int id, bool walkFromCapoClub, bool tutorialCase) { UNBUILT; }
void HeroPedestal::OnWalkFinishedForHero(const Any& ob) { UNBUILT; }
void HeroPedestal::RemoveOld() { UNBUILT; }
void HeroPedestal::FinishHealing(bool withEffects) { UNBUILT; }
void HeroPedestal::InstantHealCapo(Ptr<CharacterData> data) { UNBUILT; }
void HeroPedestal::ActivateHero() { UNBUILT; }
void HeroPedestal::OnChangedBoosterState(CollectionItem_BoosterType type, float value) { UNBUILT; }
void HeroPedestal::ToggleBooster() { UNBUILT; }
void HeroPedestal::RecheckForBooster() { UNBUILT; }
void HeroPedestal::OnLevelChanged() { UNBUILT; }
void HeroPedestal::MoveRenderer(const Vector3& pos) { UNBUILT; }
