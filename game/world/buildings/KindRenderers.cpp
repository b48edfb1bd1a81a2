#include "game/world/buildings/KindRenderers.h"

#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/render/ui/RenderComponents.h"

FIELDS(LandPlotRenderer, BASE(BuildingRenderer))
FIELDS(GoldProductionStatueRenderer, BASE(BuildingRenderer))
FIELDS(RallyPointRenderer, BASE(BuildingRenderer))
FIELDS(PedestalToType, charcterType, Pedestal)
FIELDS(HeroPedestalRenderer, BASE(BuildingRenderer), Pedestals)
FIELDS(FamilyHideoutRenderer, BASE(DefenseBuildingRenderer), familyHolder)
FIELDS(BuilderInfoRenderer, BASE(BuildingRenderer), vipLevelText)
FIELDS(GoldStorageRenderer, BASE(StorageRenderer))
FIELDS(GoldCollectorRenderer, BASE(ProducerRenderer), _smoke)
FIELDS(InfantryFactoryRenderer, BASE(RecruitBuildingRenderer))
FIELDS(VehicleFactoryRenderer, BASE(RecruitBuildingRenderer))
FIELDS(AircraftFactoryRenderer, BASE(RecruitBuildingRenderer))
FIELDS(LaboratoryRenderer, BASE(BuildingRenderer), _signalVfx, _antenaVfx, _fakeRoomVfx, _rotatableObject,
       _rotationSpeed, _minYRotation, _maxYRotation)
FIELDS(HeadquartersRenderer, BASE(BuildingRenderer), baseBroken, baseFine, _textureRunner)
FIELDS(FactoryRenderer, BASE(RecruitBuildingRenderer))

void HeroPedestalRenderer::SetPedastal(int characterType) {
    bool matched = false;
    for (auto& entry : Pedestals) {
        if (!entry.Pedestal) {
            Log::Error("pedastal problem");
            continue;
        }
        bool match = entry.charcterType == characterType;
        entry.Pedestal->SetActive(match);
        matched |= match;
    }
    if (matched) return;
    if (!Pedestals.Empty() && Pedestals.First().Pedestal)
        Pedestals.First().Pedestal->SetActive(true);
    else
        Log::Error("pedastal problem");
}

void BuilderInfoRenderer::OnInitialized(Ptr<Velmo::Environment> environment) { InitializeWhenRendering(); }
void BuilderInfoRenderer::InitializeWhenRendering() {
    if (vipLevelText) vipLevelText->Object()->SetActive(false);
}

void GoldStorageRenderer::OnFirstFrame() {
    StorageRenderer::OnFirstFrame();
    UNBUILT;
}
void GoldCollectorRenderer::OnFirstFrame() {
    ProducerRenderer::OnFirstFrame();
    UNBUILT;
}
void GoldCollectorRenderer::OnEnabled() {
    ProducerRenderer::OnEnabled();
    UNBUILT;
}

bool FactoryRenderer::IsOurs(Ptr<CharacterData> unit) const { return unit->UnitFactoryGroup() == Group(); }
void FactoryRenderer::OnUnitRecruited(Ptr<CharacterData> unit) {
    if (unit && IsOurs(unit)) RecruitBuildingRenderer::OnUnitRecruited(unit);
}
void FactoryRenderer::OnRecruitmentStopped(Ptr<CharacterData> unit) {
    if (!unit || IsOurs(unit)) RecruitBuildingRenderer::OnRecruitmentStopped(unit);
}
void FactoryRenderer::OnRecruitmentStarted(Ptr<CharacterData> unit) {
    if (IsOurs(unit)) RecruitBuildingRenderer::OnRecruitmentStarted(unit);
}
UnitFactoryGroup InfantryFactoryRenderer::Group() const { return UnitFactoryGroup::Infantry; }
UnitFactoryGroup VehicleFactoryRenderer::Group() const { return UnitFactoryGroup::Vehicles; }
UnitFactoryGroup AircraftFactoryRenderer::Group() const { return UnitFactoryGroup::Aircraft; }

void HeadquartersRenderer::OnManageState(bool isBroken) {
    if (!baseBroken) return;
    baseBroken->SetActive(isBroken);
    baseFine->SetActive(!isBroken);
}
void HeadquartersRenderer::OnCreated() {
    BuildingRenderer::OnCreated();
    if (_textureRunner) _defaultRunnerPosition = _textureRunner->Object()->LocalPosition();
}
void HeadquartersRenderer::OnEnabled() {
    BuildingRenderer::OnEnabled();
    UNBUILT;
}

void GoldStorageRenderer::OnVFXSettingChanged(bool val) { UNBUILT; }
void GoldCollectorRenderer::OnBuildingDestroyed() { UNBUILT; }
void LaboratoryRenderer::OnResearchStarted() { UNBUILT; }
void LaboratoryRenderer::OnResearchFinished() { UNBUILT; }
void LaboratoryRenderer::OnFrame() { UNBUILT; }
void LaboratoryRenderer::OnVFXSettingChanged(bool val) { UNBUILT; }
void HeadquartersRenderer::OnBuildingDestroyed() { UNBUILT; }
