/*
 * Gives single kinds of buildings their own looks on top of the common renderers: a hero's
 * pedestal, smoke, a broken or a fine model, training effects by factory, the laboratory's dish
 * and glow. Effects that repeat by chance run as routines started in OnEnabled, while
 * _isResearching outlasts a time in which effects are off. The three factories share their filter
 * in FactoryRenderer and differ in the group they name.
 */
#include "game/world/buildings/KindRenderers.h"

#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/render/ui/RenderComponents.h"

FIELDS(LandPlotRenderer, BASE(BuildingRenderer))
FIELDS(GoldProductionStatueRenderer, BASE(BuildingRenderer))
FIELDS(RallyPointRenderer, BASE(BuildingRenderer))
FIELDS(PedestalToType, charcterType, Pedestal)
FIELDS(HeroPedestalRenderer, BASE(BuildingRenderer), Pedestals)
FIELDS(FamilyHideoutRenderer, BASE(DefenseBuildingRenderer), familyHolder, baseBroken, baseFine)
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
    // The loop goes on after a match, since the other pedestals have to be hidden. If no entry
    // fits, they are all off by then and the first is switched on: with entries for 5 and 6, a
    // type of 7 shows the one for 5.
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

// Plays one of them after the other, each at a place a little way from `place` when there is one. None plays in the
// rubble, since they are hidden with the building; they go on when it stands again.
static Routine PlayNowAndThen(List<Ref<MaterialTextureRunner>> runners, std::optional<Vector3> place) {
    // Both parameters are copies, as the routine lives on after its caller has returned. The list
    // mustn't be empty, or there is no index to draw.
    auto& random = Random::Shared();
    while (true) {
        auto& runner = runners[random.Range(0, runners.Count())];
        if (!runner) co_return;
        // Counted from the fixed place and not from where the runner is now, so the shifts of up
        // to 0.5 don't add up.
        if (place)
            runner->Object()->SetLocalPosition(*place +
                                               Vector3{random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f), 0});
        runner->Play(false);
        co_await Seconds(float(random.Range(1, 5)));
    }
}

void GoldStorageRenderer::OnVFXSettingChanged(bool val) {
    // Oil storages don't follow the setting; without building data the common rule holds.
    if (!BuildingData() || BuildingData()->buildingType != BuildingType::VelmoOilStorage)
        StorageRenderer::OnVFXSettingChanged(val);
}

void GoldCollectorRenderer::OnEnabled() {
    ProducerRenderer::OnEnabled();
    if (!_smoke.Empty()) StartRoutine(PlayNowAndThen(_smoke, {}));
}

bool FactoryRenderer::IsOurs(Ptr<CharacterData> unit) const { return unit->UnitFactoryGroup() == Group(); }
void FactoryRenderer::OnUnitRecruited(Ptr<CharacterData> unit) {
    if (unit && IsOurs(unit)) RecruitBuildingRenderer::OnUnitRecruited(unit);
}
void FactoryRenderer::OnRecruitmentStopped(Ptr<CharacterData> unit) {
    // A stop that names no unit concerns every factory and gets through, whereas OnUnitRecruited
    // drops a null unit.
    if (!unit || IsOurs(unit)) RecruitBuildingRenderer::OnRecruitmentStopped(unit);
}
void FactoryRenderer::OnRecruitmentStarted(Ptr<CharacterData> unit) {
    if (IsOurs(unit)) RecruitBuildingRenderer::OnRecruitmentStarted(unit);
}
UnitFactoryGroup InfantryFactoryRenderer::Group() const { return UnitFactoryGroup::Infantry; }
UnitFactoryGroup VehicleFactoryRenderer::Group() const { return UnitFactoryGroup::Vehicles; }
UnitFactoryGroup AircraftFactoryRenderer::Group() const { return UnitFactoryGroup::Aircraft; }

static void ShowState(const Ref<SceneObject>& broken, const Ref<SceneObject>& fine, bool isBroken) {
    // The models come as a pair: with no broken one nothing is switched, and with one the fine one
    // must be set too.
    if (!broken) return;
    broken->SetActive(isBroken);
    fine->SetActive(!isBroken);
}
void FamilyHideoutRenderer::OnManageState(bool broken) {
    isBroken = broken;
    ShowState(baseBroken, baseFine, isBroken);
}
void FamilyHideoutRenderer::ActivateBuildingContainer() {
    DefenseBuildingRenderer::ActivateBuildingContainer();
    // Done again after the base class has had its turn with the container, so that the model shown
    // still fits the state.
    ShowState(baseBroken, baseFine, isBroken);
}
void HeadquartersRenderer::OnManageState(bool isBroken) { ShowState(baseBroken, baseFine, isBroken); }
void HeadquartersRenderer::OnCreated() {
    BuildingRenderer::OnCreated();
    // Taken once, before the routine first shifts the runner. If it were read in OnEnabled, the
    // next time would start from a shifted place and the effect would wander off.
    if (_textureRunner) _defaultRunnerPosition = _textureRunner->Object()->LocalPosition();
}
void HeadquartersRenderer::OnEnabled() {
    BuildingRenderer::OnEnabled();
    if (_textureRunner) StartRoutine(PlayNowAndThen({_textureRunner}, _defaultRunnerPosition));
}

// ---- The laboratory

static void PlayResearch(const LaboratoryRenderer& look, bool plays) {
    for (auto& effect : {look._signalVfx, look._antenaVfx, look._fakeRoomVfx})
        if (effect) plays ? effect->Play() : effect->Stop();
}
void LaboratoryRenderer::OnResearchStarted() {
    _isResearching = true;
    // With effects off only the flag is set; OnVFXSettingChanged(true) then starts the glow if the
    // research is still going on.
    if (VFXEnabled()) PlayResearch(*this, true);
}
void LaboratoryRenderer::OnResearchFinished() {
    _isResearching = false;
    PlayResearch(*this, false);
}
void LaboratoryRenderer::OnVFXSettingChanged(bool val) {
    BuildingRenderer::OnVFXSettingChanged(val);
    PlayResearch(*this, val && _isResearching);
}
void LaboratoryRenderer::OnFrame() {
    if (!_rotatableObject || !VFXEnabled()) return;
    float end = _isIncreasing ? _maxYRotation : _minYRotation;
    // MoveToward stops exactly at the end, which is why == works here. From 87 degrees a step of 5
    // gives 90, not 92, and the next frame turns back. At 10 degrees a second the way from 0 to 90
    // takes 9 seconds.
    _currentYRotation = MoveToward(_currentYRotation, end, _rotationSpeed * Time::Delta());
    if (_currentYRotation == end) _isIncreasing = !_isIncreasing;
    _rotatableObject->SetLocalEuler({0, _currentYRotation, 0});
}
