#include "game/layout/WorldComponents.h"

#include "game/worldentry/worlds/WorldScenery.h"

FIELDS(WorldCanvasUtility, BASE(Component))
FIELDS(MapLimitForPlanes, BASE(Component), listOfInsideWalls, outsideMap, insideMap)
FIELDS(MoneyArrow, BASE(Component), moneyArrow, moneyAmount_25, moneyAmount_50, moneyAmount_75, moneyAmount_100)
FIELDS(MapObjectFloater, BASE(Component), Fountain)

void WorldCanvasUtility::OnCreated() { UNBUILT; }

Vector3 MapLimitForPlanes::OnGetMapOutsideLimitVec(const Vector3& targetPosition, const Vector3& direction) const {
    return UNBUILT;
}
Vector3 MapLimitForPlanes::OnGetMapInsideLimitVec(const Vector3& targetPosition, const Vector3& direction) const {
    return UNBUILT;
}
void MapLimitForPlanes::OnSetMapSize(float mapSizeWidth, float mapSizeHeight) { UNBUILT; }

void MoneyArrow::OnAssignBuilding(Ptr<Velmo::Building> build) { UNBUILT; }
void MoneyArrow::OnFrame() { UNBUILT; }

void MapObjectFloater::Respawn() { UNBUILT; }
void MapObjectFloater::OnEnabled() { Respawn(); }
void MapObjectFloater::OnDisabled() { UNBUILT; }
