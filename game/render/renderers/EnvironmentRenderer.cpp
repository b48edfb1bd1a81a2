/*
 * Keeps the look of a placed object in step with the environment it is bound to. SetHandler
 * changes the binding and listens to its events; a change of hitpoints runs through ShowHitpoints
 * to SetAlive, which shows either the content or the rubble, while a new level unbinds and
 * destroys the renderer. The remaining methods choose the ground mesh and the upgrade arrow, and
 * do nothing when the base visual is missing.
 */
#include "game/render/renderers/EnvironmentRenderer.h"

#include "game/boot/SystemController.h"
#include "game/combat/presentation/defences/WallRenderer.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/hub/Game.h"
#include "game/core/storage/SimpleUserSettingsClass.h"
#include "game/layout/BuilderManager.h"
#include "game/render/renderers/DefenseBuildingRenderer.h"
#include "game/render/renderers/EnvironmentSelectVisualizer.h"
#include "game/render/renderers/TrapRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/BuildingGenerator.h"

FIELDS(EnvironmentRenderer, BASE(QualityListener), objectsToDisableWrenRendering, _rubble, debugName, baseVisual)

Ptr<Velmo::Building> EnvironmentRenderer::building() const { return As<Velmo::Building>(_environment); }

// ---- Its meshes. Walls have hidden sides, which count too.

static List<Ref<engine::MeshRenderer>> MeshesBelow(EnvironmentRenderer& renderer, Ptr<SceneObject> root) {
    List<Ref<engine::MeshRenderer>> meshes;
    for (auto* mesh : root->GetAllBelow<engine::MeshRenderer>(As<WallRenderer>(&renderer))) meshes.Add(mesh);
    return meshes;
}
const List<Ref<engine::MeshRenderer>>& EnvironmentRenderer::meshRenderers() {
    // The list is kept once it holds something, so meshes added to the content later are not in
    // it; an empty result is searched for again on the next call.
    if (_meshRenderers.Empty() && _content) _meshRenderers = MeshesBelow(*this, _content);
    return _meshRenderers;
}
// Searched anew on each call and from the object itself, so meshes outside the content are found
// too.
List<Ref<engine::MeshRenderer>> EnvironmentRenderer::hackedMeshRenderers() { return MeshesBelow(*this, Object()); }

void EnvironmentRenderer::DisableForRenderer() {
    for (auto& object : objectsToDisableWrenRendering)
        if (object) object->SetActive(false);
}

// ---- What happens to its object

void EnvironmentRenderer::SetHandler(Ptr<Velmo::Environment> environment) {
    // The old binding has to go first, because Unsubscribe works on `_environment` and clears it.
    // A null environment leaves the renderer unbound and skips OnInitialized.
    Unsubscribe();
    _environment = environment;
    Subscribe();
    if (environment) OnInitialized(environment);
}
void EnvironmentRenderer::Subscribe() {
    if (_environment) _environment->onEvent.AddListener(this, &EnvironmentRenderer::OnHandlerEvent);
}
void EnvironmentRenderer::Unsubscribe() {
    if (_environment) _environment->onEvent.RemoveListener(this, &EnvironmentRenderer::OnHandlerEvent);
    // Cleared so that a second call does nothing, as when a level change unbinds and OnDestroyed
    // follows.
    _environment = nullptr;
}

void EnvironmentRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "HITPOINTS_CHANGED") {
        ShowHitpoints(eventData->Get<float>("hitpoints"));
    } else if (eventType == "ENVIRONMENT_SELECTED") {
        auto selector = Velmo::Game::Instance ? Velmo::Game::Instance->EnvironmentSelector() : nullptr;
        if (_content && selector) selector->Select(this);
    } else if (eventType == "BUILDING_LEVEL_SET") {
        Unsubscribe();
        BaseBehaviour::Destroy();
    }
}
void EnvironmentRenderer::ShowHitpoints(float hitpoints) {
    // A trap counts as alive even at zero hitpoints, so it keeps its content and shows no rubble.
    SetAlive(hitpoints > 0 || As<TrapRenderer>(this));
    bool isTutorialBattle =
        !Tutorial::IsDone() && CSimulationHacks::IsTutorialAttack1() && !WorldSettingsData::Current().isHomeWorld;
    // In the tutorial battle a headquarters that falls to zero is also set to level 0.
    if (hitpoints <= 0 && isTutorialBattle && _environment->isHQ()) building()->SetCustomLevel(0);
}

// ---- Whole or destroyed

void EnvironmentRenderer::SetAlive(bool isAlive) {
    ToggleContent(isAlive);
    ToggleRubble(!isAlive);
    // Runs last, when the content is already put away and the rubble is showing.
    if (!isAlive) OnBuildingDestroyed();
}
void EnvironmentRenderer::ToggleContent(bool flag) {
    if (!_content) return;
    auto asBuilding = As<BuildingRenderer>(this);
    bool hasModel = false;
    for (auto* child : _content->Children()) {
        // These children are neither switched nor counted as a model; with nothing else in the
        // content, the containers below are left alone.
        if (child->Get<BuildingDynamicBase>()) continue;
        hasModel = true;
        // The model of a destroyed building stays: only what it holds is put away.
        if (!asBuilding || flag) child->SetActive(flag);
    }
    if (!asBuilding || !hasModel) return;
    if (flag) {
        asBuilding->ActivateBuildingContainer();
        asBuilding->ActivateVfxContainer();
    } else {
        asBuilding->DeactivateBuildingContainer();
        asBuilding->DeactivateVfxContainer();
    }
}
void EnvironmentRenderer::ToggleRubble(bool flag) {
    if (!_rubble) return;
    _rubble->SetActive(flag);
    // While the rubble shows, the ground piece hangs on the object itself and so doesn't depend on
    // the content; it returns there when the object is whole. Objects without rubble don't get
    // this far.
    if (baseVisual) baseVisual->Object()->SetParent(flag ? Object() : _content.Get());
}

// ---- The ground below it

static bool HasPlainBase(EnvironmentRenderer& renderer) {
    return (renderer.environment() && renderer.environment()->IsObstacle()) || As<WallRenderer>(&renderer) ||
           As<GeneratorRenderer>(&renderer);
}
void EnvironmentRenderer::RefreshBaseMesh(Ptr<World> world, int size) {
    if (!baseVisual) return;
    // Obstacles, walls and generators take size 0, whatever world and size were asked for.
    HasPlainBase(*this) ? baseVisual->RefreshBaseMesh(0) : baseVisual->RefreshBaseMesh(world, size);
}
void EnvironmentRenderer::RefreshBaseMesh(WorldId worldId, int size) {
    if (!baseVisual) return;
    HasPlainBase(*this) ? baseVisual->RefreshBaseMesh(0) : baseVisual->RefreshBaseMesh(worldId, size);
}
void EnvironmentRenderer::RefreshBaseMesh(int size) {
    if (baseVisual) baseVisual->RefreshBaseMesh(size);
}
void EnvironmentRenderer::ForceSetBaseMesh(WorldId id, int size) {
    if (!baseVisual) return;
    // Unlike the refreshes above, this hides the ground of an obstacle, and walls and generators
    // do get the size asked for.
    if (_environment->IsObstacle())
        baseVisual->Object()->SetActive(false);
    else
        baseVisual->SetMesh(size, id);
}

static bool WantsUpgradeArrows() {
    return SystemController::Settings && SystemController::Settings->notifications.upgradeSignal == 1;
}
static bool CanHaveArrow(Velmo::Building& building) {
    return building.IsBuilt && !BuilderManager::IsWorldEditActive() && !building.maxLevelReached() &&
           !building.EnvironmentIsBroken() && !building.IsObstacle() && !building.isWall() &&
           building.buildingData->buildingType != BuildingType::VelmoEngineerHut;
}
void EnvironmentRenderer::OnCheckUpgradeArrow() {
    if (!baseVisual || !baseVisual->upgradeArrow) return;
    auto upgraded = building();
    // AnyUpgradeAvailable is asked last, only when the setting and the state of the building
    // already allow an arrow.
    baseVisual->upgradeArrow->SetActive(WantsUpgradeArrows() && CanHaveArrow(*upgraded) &&
                                        upgraded->AnyUpgradeAvailable());
}
bool EnvironmentRenderer::OnSpecialUpgradeArrowManage(bool visible) {
    if (!baseVisual || !baseVisual->upgradeArrow) return false;
    bool wasVisible = baseVisual->upgradeArrow->IsSelfActive();
    // Hiding works at once, but showing still needs the player's setting. The earlier state is
    // returned so that the caller can put it back; without an arrow that is false.
    baseVisual->upgradeArrow->SetActive(visible && WantsUpgradeArrows());
    return wasVisible;
}

// ---- Its life

void EnvironmentRenderer::OnCreated() {
    QualityListener::OnCreated();
    // Found by name, once; without such a child it stays null and ToggleContent does nothing.
    _content = Object()->FindChild("Content");
}
void EnvironmentRenderer::OnFirstFrame() {
    QualityListener::OnFirstFrame();
    if (!Velmo::Game::Instance || WorldSettingsData::Current().isHomeWorld) return;
    _defaultState.Clear();
    // Outside the home world the first materials of each mesh are noted under its object's number,
    // before later changes of look can replace them.
    for (auto& mesh : hackedMeshRenderers()) _defaultState.Set(mesh->Object()->Number(), mesh->materials);
}
void EnvironmentRenderer::OnDestroyed() {
    // The environment may outlive this renderer and must not go on sending it events.
    Unsubscribe();
    QualityListener::OnDestroyed();
}
