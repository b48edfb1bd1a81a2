/*
 * Keeps a plot of land locked, available or occupied, puts a copy of the chosen decoration's model
 * on it and lights it up while it is selected or on offer. SetLandDecoration changes data, level,
 * state and model together and then has RefreshDefaultScenery choose which renderers count.
 * OnFrame compares the wanted highlight with wasHighlighted, so that the materials aren't touched
 * each frame.
 */
#include "game/world/buildings/LandPlot.h"

#include "engine/content/AssetStore.h"
#include "engine/draw/Renderers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/layout/LandPlotManager.h"
#include "game/worldentry/worlds/ColliderInterest.h"

using LandPlotState = LandPlot::LandPlotState;
ENUM(LandPlotState, Locked, Available, Occupied)
FIELDS(LandPlot, BASE(Velmo::Building), defaultDecoration, defaultGroundMeshRenderer, isFacingLeft, isLegendary)

Ref<LandPlot> LandPlot::lastSelectedLandPlot;

// ---- What it holds

void LandPlot::SetUnlocked(bool unlocked) {
    if (unlocked) {
        // A plot that is already unlocked keeps its state, so an occupied one doesn't lose its
        // decoration.
        if (!IsUnlocked()) landPlotState = LandPlotState::Available;
        return;
    }
    if (!IsAvailable()) SetLandDecoration(nullptr, 0);
    // Has to come last, as SetLandDecoration without data leaves the plot available.
    landPlotState = LandPlotState::Locked;
}
void LandPlot::ResetLandPlot() {
    DecorationItemId.clear();
    SetLandDecoration(nullptr, 0);
    landPlotState = LandPlotState::Locked;
}
void LandPlot::SetLandDecoration(Ptr<LandDecorationData> data, int level) {
    if (landDecorationObject) landDecorationObject->Destroy();
    landDecorationObject = nullptr;
    // Levels count from 1. With three models, level 0 or 4 gives no object, yet the plot is still
    // occupied as long as there is data.
    bool hasModel = data && level > 0 && level <= data->LevelsLeft.Count();
    if (auto sample = hasModel ? data->GetLevelPrefab(level, isFacingLeft) : nullptr)
        landDecorationObject = sample->Copy(Object());
    landDecoration = data;
    landDecorationLevel = level;
    landPlotState = data ? LandPlotState::Occupied : LandPlotState::Available;
    RefreshDefaultScenery();
}
void LandPlot::SetLandDecoration(int decorationType, int level) {
    // A negative type clears the plot; one that isn't found as a land decoration leaves everything
    // as it was.
    if (decorationType < 0) return SetLandDecoration(nullptr, 0);
    if (auto data = As<LandDecorationData>(Database::Decorations()->GetDecoration(decorationType)))
        SetLandDecoration(data, level);
}

// ---- How it looks

static List<Ref<engine::Renderer>> RenderersOf(const LandPlot& plot) {
    List<Ref<engine::Renderer>> renderers;
    for (auto* renderer : plot.Object()->GetAllBelow<engine::MeshRenderer>()) renderers.Add(renderer);
    return renderers;
}
void LandPlot::RefreshDefaultScenery() {
    if (defaultDecoration) defaultDecoration->SetActive(!IsOccupied());
    if (defaultGroundMeshRenderer) defaultGroundMeshRenderer->Object()->SetActive(!IsOccupied());
    // The glow comes off the old renderers before the lists change and goes onto the new ones
    // afterwards; otherwise plot renderers no longer in the list would keep it.
    if (wasHighlighted) DisableHighlight();
    meshRenderers = IsOccupied() ? RenderersOf(*this) : defaultMeshRenderers;
    // If the decoration brings no ground of its own by this name, the border is drawn on the
    // plot's default ground.
    auto ground = !IsOccupied() ? nullptr : meshRenderers.Find([](auto& renderer) {
        return StartsWith(renderer->Object()->name, "Land_Ground");
    });
    groundMeshRenderer = ground ? *ground : defaultGroundMeshRenderer;
    if (wasHighlighted) EnableHighlight();
}
static void Switch(Ptr<engine::Renderer> renderer, const char* keyword, bool on) {
    if (!renderer) return;
    on ? renderer->Own()->EnableKeyword(keyword) : renderer->Own()->DisableKeyword(keyword);
}
static void Highlight(LandPlot& plot, bool on) {
    Switch(plot.groundMeshRenderer, "_BORDERMASK_ON", on);
    for (auto& renderer : plot.meshRenderers) Switch(renderer, "_ENABLEGLOWINGSELECTION_ON", on);
}
void LandPlot::EnableHighlight() { Highlight(*this, true); }
void LandPlot::DisableHighlight() { Highlight(*this, false); }

static bool IsOffered(const LandPlot& plot) {
    auto manager = LandPlotManager::Instance;
    // The plot the manager is working on stays on offer even when it is occupied; others must be
    // available. Both must be of the legendary or plain kind that is being asked for.
    return manager && manager->IsSelecting() && manager->IsSelectingLegendary() == plot.IsLegendary() &&
           (plot.IsAvailable() || manager->SelectingLandPlot() == &plot);
}
void LandPlot::OnFrame() {
    Building::OnFrame();
    bool isHighlighted = isSelected() || IsOffered(*this);
    if (isHighlighted != wasHighlighted) Highlight(*this, isHighlighted);
    wasHighlighted = isHighlighted;
}

// ---- Its life

void LandPlot::Select(bool fromInput) {
    auto manager = LandPlotManager::Instance;
    // While the manager asks for a plot, a tap is the answer to it and doesn't select the
    // building.
    if (manager && manager->IsSelecting()) return manager->SelectLandPlot(this);
    Building::Select(fromInput);
}
void LandPlot::OnCreated() {
    Building::OnCreated();
    if (!LandPlotManager::EnableLandPlots) return Object()->Destroy();
    buildingData = engine::AssetStore::Get<BuildingData>("LandPlot");
    // Taken at creation, before SetLandDecoration adds a model, so that an emptied plot can go
    // back to its own renderers.
    defaultMeshRenderers = meshRenderers = RenderersOf(*this);
    groundMeshRenderer = defaultGroundMeshRenderer;
}
void LandPlot::OnEnabled() {
    Building::OnEnabled();
    RefreshDefaultScenery();
}
void LandPlot::OnFirstFrame() {
    Building::OnFirstFrame();
    if (auto tap = Get<ColliderAction>()) tap->actionCall.Add(this, [this] { Select(true); });
}
