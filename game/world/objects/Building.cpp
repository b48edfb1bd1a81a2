/*
 * Carries out what a building's level means for the player and the scene: which upgrades are
 * possible, which model stands there, and what scaffold and indicator go with it. A change of
 * level clamps the number, swaps the model and then informs the subclass. The model is rebuilt
 * from scratch at each swap, so pose, colours, camera target and special states have to be put
 * back afterwards. The scaffold is created when first needed and reused, and the state of the
 * upgrade process sets how high the model rises inside it.
 */
#include "game/world/objects/Building.h"

#include "base/Profile.h"
#include "game/army/HeroesManager.h"
#include "game/army/PowerLevelManager.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/vip/VipInfo.h"
#include "game/hud/HomePanels.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/market/SkinLogic.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/render/renderers/WorldObjectScafolding.h"
#include "game/ui/hud/DisplayHelpers.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/buildings/Headquarters.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/defence/Barrier.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/World.h"
#include "game/world/objects/BuildingModel.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/HomeFacts.h"
#include "game/worldentry/worlds/LandNFT.h"

using BuildingHRProcessType = Velmo::Building::HRProcessType;
ENUM(BuildingHRProcessType, None, Building, Troops)
FIELDS(Velmo::Building, BASE(Velmo::Environment), _level, _isVisible, destructionAffectTroops, destructionEffectorZone,
       shouldShowOnBattleFinish, buildingData, _wallDestruction, fireObjects, LevelIndicatorTemp)

namespace Velmo {

// ---- Level

int Building::id() const { return buildingData->id(); }
Shared<BuildingLevelData> Building::levelData() const { return buildingData->GetLevelData(level()); }
Shared<BuildingLevelData> Building::nextLevelData() const { return buildingData->GetLevelData(nextLevel()); }
Shared<BuildingLevelData> Building::maxLevelData() const { return buildingData->maxLevelData(); }
int Building::maxLevelValue() const { return buildingData->levelCount(); }
static int HighestHeadquarters() { return Player::Unlocks()->core_max_level_cap; }
int Building::maxLevelValueByHQ() const { return buildingData->MaxLevelByHQ(HighestHeadquarters()); }
int Building::upgradeMainBaseRequired() const { return buildingData->GetMainBaseRequiredLevel(nextLevel()); }
static Ptr<ValueContainer> Purse(const Building& building) {
    return Player::PrimaryWorld()->GetResourceContainer(building.buildingData->constructionResource());
}
// The next level must exist, as its cost is read without a check.
bool Building::upgradeResourceEnough() const { return Purse(*this)->CanRemove(nextLevelData()->constructionCost); }
bool Building::upgradeResourceCapacityEnough() const {
    // Asks whether the storage could ever hold the cost, not whether it does now. With room for
    // 400 and a cost of 500, saving up is no use.
    return Purse(*this)->maximum() >= nextLevelData()->constructionCost;
}
bool Building::maxLevelReached() const {
    // A running upgrade counts as one level more, so a building at level 4 on its way to 5 is
    // judged as level 5.
    return Rules::IsHighest(*buildingData->sheetData, _level + builderProcessActive(), HighestHeadquarters());
}
// The test for the highest level comes before the one for resources, which reads the cost of a
// next level.
bool Building::canUpgrade() const { return !builderProcessActive() && !maxLevelReached() && upgradeResourceEnough(); }
bool Building::AnyUpgradeAvailable() {
    if (!Player::PrimaryWorld()->GetBuilding(BuildingType::VelmoHeadquarters) || _isProcessing) return false;
    std::string why = HomeFacts::WhyNotUpgrade(*this);
    // A missing builder doesn't count against it: the upgrade is still reported as available.
    return why.empty() || why == Rules::NoBuilder;
}
bool Building::BuildingIsDoingCharacterUpgrade() {
    auto upgrade = GetUnitUpgradeData();
    return upgrade && upgrade->IsUpgradeActive();
}
std::string Building::CurrentProcessId() {
    // The building's own upgrade goes before that of a unit; with neither, the id is empty.
    if (builderProcessActive()) return upgradeProcess->processID();
    return BuildingIsDoingCharacterUpgrade() ? GetUnitUpgradeData()->processID : "";
}
bool Building::SetLevel(int level, bool updateGraphics) {
    // Out of range values are pulled in instead of refused, so with ten levels a 12 becomes 10,
    // and the result is true either way.
    _level = Clamp(level, 0, maxLevelValue());
    if (updateGraphics) RefreshLevelRenderer();
    // Comes after the new model, so that a subclass overriding it finds the renderer already
    // swapped. Without updateGraphics the old model is still there.
    OnLevelChanged();
    if (_world) _world->hasLocalChangesUnsaved = true;
    return true;
}

// ---- Its model

static int VisualLevel(const Building& building) {
    auto level = building.levelData();
    auto world = building.world();
    // In a visited world the owner's VIP level and premium state choose the look; at home, or when
    // the world carries no user data, those of the player do.
    auto owner = world && !world->settings().isHomeWorld ? As<VillageUserJSon>(world->commonJson.Get()) : nullptr;
    auto vip = Player::Vip();
    int vipLevel = owner ? owner->user->vipLevel : vip ? vip->vipLevel : 0;
    bool hasPremium = owner ? owner->user->hasPremium : vip && vip->hasPremium;
    return PlayerInfo::CheckBuildingLevelOverrides(building.buildingData->buildingType, level ? level->visualLevel : 0,
                                                   !owner, vipLevel, hasPremium);
}
bool BuildingModel::Destroy(Building& building) {
    auto camera = SimpleCamera::Instance;
    auto followed = camera && camera->advanced ? camera->Settings().followObject : nullptr;
    bool wasFollowed = false;
    for (auto* model : building.Object()->GetAllBelow<EnvironmentRenderer>(true)) {
        // Compared before the model is destroyed. The caller needs the answer to point the camera
        // at the new model.
        wasFollowed = wasFollowed || model->Object() == followed;
        model->Object()->Destroy();
    }
    return wasFollowed;
}
void BuildingModel::FollowWithCamera(Ptr<SceneObject> model) {
    // Needs a camera. RefreshLevelRenderer comes here only after Destroy found one that was
    // following the model.
    auto settings = SimpleCamera::Instance->Settings();
    settings.followObject = model;
    SimpleCamera::Instance->SetSettings(settings);
}
// Puts the model of a level below the building.
static bool TakeModel(Building& building, int visualLevel) {
    // The old reference is overwritten even when there is no prefab, so after a false the building
    // has no renderer.
    building._renderer = building.buildingData->GetPrefabInstance(visualLevel, &building);
    if (!building._renderer) return false;
    if (auto wall = As<Barrier>(&building)) wall->ClearSideIndex();
    building._renderer->SetHandler(&building);
    return true;
}
void BuildingModel::Attach(Building& building, const Vector3& position, const Quaternion& rotation) {
    auto model = building._renderer->Object();
    // Below the building the model gets a fresh local pose, so its former place in the world
    // doesn't matter.
    model->SetParent(building.Object(), /*keepPlace*/ false);
    model->SetLocalPosition(position);
    model->SetLocalRotation(rotation);
}
// Replaces the model for the current level. The pose is read before the old model goes and given
// to the new one at the end; unless the building is being dragged or several are selected, the
// model returns to the building's origin.
void Building::RefreshLevelRenderer() {
    Vector3 position;
    Quaternion rotation;
    if (_renderer && (isMoving() || WorldMoveHolder::IsMultipleSelection())) {  // the finger holds it somewhere else
        position = _renderer->Object()->LocalPosition();
        rotation = _renderer->Object()->LocalRotation();
    }
    bool wasFollowed = BuildingModel::Destroy(*this);
    // Listeners run between the two models: the old one is already destroyed and the new one not
    // yet taken. The event is sent even if no new model follows.
    onEvent.FireEvent("BUILDING_LEVEL_SET", New<DataObject>("level", _level));
    if (!TakeModel(*this, VisualLevel(*this))) return;
    _renderer->RefreshBaseMesh(_world, buildingData->size());
    _renderer->InitializeBuildingData(buildingData);
    if (!As<WallRenderer>(_renderer)) _renderer->SetColorScheme(_currentColorSchemeId);
    if (wasFollowed) BuildingModel::FollowWithCamera(_renderer->Object());
    BuildingModel::Attach(*this, position, rotation);
    // These two show a state of their own on the model, which a fresh one doesn't have yet.
    if (auto sweeper = As<AirSweeper>(this)) sweeper->UpdateRendererRotation();
    if (auto tower = As<InfernalTower>(this)) tower->UpdateRendererState();
}
// Shows a look without touching the level: _level stays, no event is sent, and the VIP overrides
// are bypassed.
void Building::SetCustomLevel(int visualLevel) {
    BuildingModel::Destroy(*this);
    if (!TakeModel(*this, visualLevel)) return;
    MarketingSetBaseMesh(WorldId::primary);
    BuildingModel::Attach(*this, {}, {});
}
void Building::ClearLevelRenderer() { Object()->DestroyChildren(); }
void Building::MarketingSetBaseMesh(WorldId worldId) { _renderer->RefreshBaseMesh(worldId, buildingData->size()); }

void Building::MoveRenderer(const Vector3& pos) {
    auto model = _renderer->Object();
    // The companions are not below the model, so they are moved by the same distance and keep
    // their offset. If the model goes from x 1 to 3, a marker at 1.5 goes to 3.5.
    Vector3 shift = pos - model->LocalPosition();
    model->SetLocalPosition(pos);
    for (auto companion : {_warningMarker ? _warningMarker->Object() : nullptr, LevelIndicatorTemp.Get(),
                           _amountIndicator ? _amountIndicator->Object() : nullptr, effectsContainer.Get()})
        if (companion) companion->SetLocalPosition(companion->LocalPosition() + shift);
}
void Building::MoveRendererG(const Vector3& pos) { MoveRenderer(Object()->ToLocal(pos)); }
void Building::MoveRendererGlobal(const Vector3& pos) { MoveRendererG(pos); }
Vector3 Building::VirtualRootChunkPosition() const {
    // The model stands in the middle of its cells, the root cell at the corner with the lowest x
    // and the highest z. For three by three that is a shift of -1 in x and +1 in z; a single cell
    // needs none.
    return _renderer->Object()->Position() +
           Vector3{(1 - buildingData->length()) * 0.5f, 0, (buildingData->size() - 1) * 0.5f};
}
void Building::SetIsVisible(bool visible) {
    _isVisible = visible;
    if (_healthBar) _healthBar->Object()->SetActive(visible);
}
void Building::OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped) {
    SetColorSchema(isEquipped ? equippedItemData->color : 0);
    // The scheme is remembered even without a model, and the next model gets it when it is set up.
    if (_renderer) _renderer->SetColorScheme(_currentColorSchemeId);
}

// ---- The scaffold, and what hovers over it

void Building::CreateConstructionProgressEffect() {
    if (_constructionProgressEffect) {
        // A scaffold left from an earlier construction is shown again and moved back to the origin
        // instead of being made anew.
        _constructionProgressEffect->SetActive(true);
        _constructionProgressEffect->SetLocalPosition({});
        return;
    }
    _constructionProgressEffect = Database::Buildings()->CreateConstructionScafolding(this, EffectsContainer());
    if (_constructionProgressEffect) _constructionProgressEffect->Get<WorldObjectScafolding>()->StartConstruction({});
}
static Ptr<WorldObjectScafolding> ScaffoldOf(const Building& building) {
    auto scaffold = building._constructionProgressEffect;
    return scaffold ? scaffold->Get<WorldObjectScafolding>() : nullptr;
}
// What is built the first time rises between the poles.
void Building::RaiseModel() {
    auto model = _renderer ? _renderer->content() : nullptr;
    if (!model) return;
    bool isNew = builderProcessActive() && upgradeProcess->IsCreate();
    // percentage() counts down what is left. With a quarter to go, the height is 0.15 + 0.85 *
    // 0.75 = 0.7875. An upgrade of a finished building keeps full height.
    float height = isNew ? Lerp(0.15f, 1, 1 - upgradeProcess->percentage()) : 1;
    // A hidden model takes its height at once; only one already in view grows by tween.
    if (!model->IsSelfActive()) model->SetLocalScale({1, height, 1});
    model->SetActive(true);
    if (model->LocalScale().y == height) return;
    // An earlier tween would otherwise go on pulling towards its old height.
    Tweens::Cancel(model);
    Tweens::ScaleY(model, height, isNew ? 1 : 0.3f);
}
void Building::VisualStateSetConstruct() {
    CreateConstructionProgressEffect();
    auto scaffold = ScaffoldOf(*this);
    // Creating the scaffold may yield nothing, and then the model is left as it is.
    if (!scaffold) return;
    scaffold->StartConstruction(this);
    RaiseModel();
}
void Building::VisualStateSetNormal() {
    auto scaffold = ScaffoldOf(*this);
    // Without a scaffold there is nothing to end, so the model's height isn't touched either.
    if (!scaffold) return;
    scaffold->StopConstruction();
    RaiseModel();
}
void Building::VisualStateSetDestruct() {
    // The scaffold is made first because VisualStateSetNormal does nothing without one. This way
    // its ending also shows on a building that had none standing.
    CreateConstructionProgressEffect();
    VisualStateSetNormal();
}
void Building::OnDestroyScafolding() {
    if (_constructionProgressEffect) _constructionProgressEffect->Destroy();
    // Cleared so that the next construction makes a new scaffold.
    _constructionProgressEffect = nullptr;
}

void Building::InitAmountIndicator() {
    ProfileScope scope("Building.InitAmountIndicator");
    if (isWall()) return;  // nothing ever goes on there
    // Other worlds and the edit mode show no indicator, and one that already exists is hidden. A
    // building without a world yet passes this test.
    if ((_world && !_world->isPrimaryWorld()) || BuilderManager::IsWorldEditActive()) return DisableIndicator();
    auto& sample = Database::Prefabs().worldBuildingInfoPrefab;
    // Copied once and kept, but initialized again on each call, so this also serves as a refresh.
    if (!_amountIndicator && sample) _amountIndicator = SceneObject::CopyOf(sample, Object());
    if (_amountIndicator) _amountIndicator->Initialize(this);
}
void Building::DisableIndicator() {
    if (_amountIndicator) _amountIndicator->Object()->SetActive(false);
}
void Building::OnRefeshAmountIndicator() {
    if (_amountIndicator) _amountIndicator->OnRefesh();
}
void Building::EnableMarker() {
    // No marker while the builder is at work here.
    if (!builderProcessActive()) Environment::EnableMarker();
}

// ---- Its life

void Building::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) {
    // The base class takes the data first, since the steps after it work on a building that is
    // already set up.
    Environment::SetImportData(data, uniqueId, team);
    SetTeamType(team);
    if (isResourceBuilding())
        onEvent.FireEvent("RESOURCE_BUILDING_AMOUNT_CHANGED", New<DataObject>("resourceBuilding", this));
    if (isHQ()) UIGamePlayer::RefreshVipAvailability();
    if (auto hideout = As<FamilyHideout>(this)) {
        hideout->ToggleBrokenState(data->isRepaired);
        hideout->OnManageLight(false);
    }
    if (auto altar = As<HeroPedestal>(this)) altar->ToggleBrokenState(data->isRepaired);
    Database::PrefabsS()->CreateBuildingDestruction(this);
    InitAmountIndicator();
}
void Building::InitFromJson(const BuildingDataJson& json) {
    // A copy of its own, so the caller's data need not outlive the call.
    myJson = New<BuildingDataJson>(json);
    offlineDamage = json.offlineDamage;
}
void Building::OnFirstFrame() {
    Environment::OnFirstFrame();
    RefreshDebris();
    SimulateRestoration();
    // A level without a prefab leaves no renderer, and then there is nothing to colour.
    if (!_renderer) return;
    _renderer->InitializeBuildingData(buildingData);
    _renderer->SetColorScheme(_currentColorSchemeId);
}
void Building::Destroy() {
    // The world is told first, while the building is still part of it; the base class then takes
    // it off its cells and lists.
    if (_world) _world->SetBuildingDirty();
    Environment::Destroy();
}
}  // namespace Velmo
