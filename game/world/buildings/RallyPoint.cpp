#include "game/world/buildings/RallyPoint.h"

#include "game/data/definitions/BuildingData.h"

FIELDS(RallyPoint, BASE(Velmo::Building))

int RallyPoint::FreeSpots() const { return levelData()->unitMaximumCapacity - takenSpots; }

void RallyPoint::OnFirstFrame() {
    Building::OnFirstFrame();
    UNBUILT;
}
void RallyPoint::OnDestroyed() {
    Building::OnDestroyed();
    UNBUILT;
}
void RallyPoint::OnMoved() {
    Building::OnMoved();
    UNBUILT;
}
void RallyPoint::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    Building::SetImportData(data, uniqueId, team);
    UNBUILT;
}
void RallyPoint::VisualStateSetNormal() {
    Building::VisualStateSetNormal();
    OnManageVisibleTroops(true);
}
void RallyPoint::VisualStateSetConstruct() {
    Building::VisualStateSetConstruct();
    OnManageVisibleTroops(false);
}
void RallyPoint::VisualStateSetDestruct() {
    Building::VisualStateSetDestruct();
    OnManageVisibleTroops(true);
}

void RallyPoint::SetTakenSpots(Ptr<Character> unit) { UNBUILT; }
void RallyPoint::WalkAndPlaceUnit(Ptr<Character> unit, bool instantPlace) { UNBUILT; }
void RallyPoint::PlaceUnit(Ptr<Character> unit, bool positionStays, bool isSetTakenSpots) { UNBUILT; }
void RallyPoint::OnWalkFinished(const Any& ob) { UNBUILT; }
List<Character*> RallyPoint::GetAllUnits(bool includeInactive) { return UNBUILT; }
void RallyPoint::OnRefreshUnitRenderes() { UNBUILT; }
void RallyPoint::OnManageVisibleTroops(bool _visible) { UNBUILT; }
void RallyPoint::Clear() { UNBUILT; }
void RallyPoint::OnChangedBoosterState(CollectionItem_BoosterType type, float value) { UNBUILT; }
void RallyPoint::ToggleBooster() { UNBUILT; }
void RallyPoint::OnWorldChanged(const WorldSettingsData& worldSetting) { UNBUILT; }
void RallyPoint::RecheckForBooster() { UNBUILT; }
void RallyPoint::OnLevelChanged() { UNBUILT; }
void RallyPoint::MoveRenderer(const Vector3& pos) { UNBUILT; }
