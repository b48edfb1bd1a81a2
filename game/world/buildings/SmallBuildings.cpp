#include "game/world/buildings/SmallBuildings.h"

FIELDS(DummyBuilding, BASE(Velmo::Building))
FIELDS(Armory, BASE(Velmo::Building))
FIELDS(Decor, BASE(Velmo::Building))
FIELDS(ArtilleryBase, BASE(Velmo::Building))
FIELDS(FlagBase, BASE(Velmo::Building))
FIELDS(MissionBuilding, BASE(Velmo::Building), envType)
FIELDS(AltarDynamicSideBar, backgroundColor, bigSize, smallSize, headerObj)

void FlagBase::OnCreated() {
    isTargettable = false;
    Building::OnCreated();
}
void MissionBuilding::OnFirstFrame() {
    Building::OnFirstFrame();
    UNBUILT;
}

void AltarDynamicSideBar::Initialize(bool isGreen, bool isLong, const std::string& header, bool hideCompletely) {
    UNBUILT;
}
