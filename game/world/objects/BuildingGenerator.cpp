#include "game/world/objects/BuildingGenerator.h"

#include "game/data/definitions/BuildingData.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(BuildingDynamicBase, upgradeArrow)
FIELDS(BuildingRenderTextureRenderer, _renderBuilding)
OPERATIONS(BuildingRenderTextureRenderer, CreateRenderBuilding)

Session<List<Ref<Velmo::Building>>> BuildingGenerator::UnbuiltStuff;

TeamType BuildingGeneratorRules::GetTeamTypeBySettings(Ptr<World> w) {
    auto& settings = w->settings();
    return settings.isHomeWorld || settings.isBuildMode || settings.isVisit ? TeamType::Friendly : TeamType::Enemy;
}
void BuildingDynamicBase::RefreshBaseMesh(int size) {
    Object()->SetActive(true);
    OnRefreshUpgradeArrwo(size);
}
void BuildingDynamicBase::OnRefreshUpgradeArrwo(int size) {
    upgradeArrow->SetLocalPosition({-size / 2.0f, 0.5f, -size / 2.0f});
    upgradeArrow->SetLocalScale(size == 1 ? 1 : 1.5f);
}

BuildingGeneratorPlaceResponse BuildingGenerator::PlaceIn(Ptr<World> world, BuildingDataJson& buildingObject) {
    return UNBUILT;
}
void BuildingGenerator::BuildWhatCouldOfNotBeenBuilt() { UNBUILT; }
bool BuildingGeneratorRules::CanPlaceInThisWorld(Ptr<World> w, Ptr<const BuildingData> data,
                                                 const BuildingDataJson& buildingObject) {
    return UNBUILT;
}
void BuildingRenderTextureRenderer::CreateRenderBuilding(int visualLvl) { UNBUILT; }
void BuildingRenderTextureRenderer::OnCreated() { UNBUILT; }

void BuildingGenerator::OnInitializeFlagBase(Ptr<World> world, Ptr<Velmo::Building> building,
                                             const BuildingDataJson& buildingObject) {
    UNBUILT;
}
