/*
 * Gives the small building types the few behaviours they add to Building. A mission building hooks
 * into its touch collider on the first frame; from then on a tap clears the selection and fires
 * onSelected with its kind and position. The side bar takes its colour, height and header in a
 * single call.
 */
#include "game/world/buildings/SmallBuildings.h"

#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/worldentry/worlds/ColliderInterest.h"

FIELDS(DummyBuilding, BASE(Velmo::Building))
FIELDS(Armory, BASE(Velmo::Building))
FIELDS(Decor, BASE(Velmo::Building))
FIELDS(ArtilleryBase, BASE(Velmo::Building))
FIELDS(FlagBase, BASE(Velmo::Building))
FIELDS(MissionBuilding, BASE(Velmo::Building), envType)
FIELDS(AltarDynamicSideBar, backgroundColor, bigSize, smallSize, headerObj)

void FlagBase::OnCreated() {
    // Set before the base class runs, so that its creation already sees a building nobody aims at.
    isTargettable = false;
    Building::OnCreated();
}
void MissionBuilding::OnFirstFrame() {
    Building::OnFirstFrame();
    if (auto touch = Object()->Get<ColliderAction>()) touch->actionCall.Add(this, &MissionBuilding::OnTouched);
}
void MissionBuilding::OnTouched() {
    Environment::Deselect(false);
    Velmo::EnvironmentOut::onSelected.FireEvent(
        New<EnvironmentOutImportData>(EnviromentOutType(envType), Object()->Position()));
}

void AltarDynamicSideBar::Initialize(bool isGreen, bool isLong, const std::string& header, bool hideCompletely) {
    auto colors = Database::Colors();
    backgroundColor->SetColor(isGreen ? colors->UnitUpgradeColorGreen() : colors->UnitUpgradeColorRed());
    auto rect = Object()->Rect();
    rect->SetSize({rect->Size().x, isLong ? bigSize : smallSize});
    headerObj->SetText(header);
    // An empty header hides the label object itself.
    headerObj->Object()->SetActive(!header.empty());
    Object()->SetActive(!hideCompletely);
}
