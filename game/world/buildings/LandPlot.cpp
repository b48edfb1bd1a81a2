#include "game/world/buildings/LandPlot.h"

#include "game/data/definitions/DecorationDatabase.h"

using LandPlotState = LandPlot::LandPlotState;
ENUM(LandPlotState, Locked, Available, Occupied)
FIELDS(LandPlot, BASE(Velmo::Building), defaultDecoration, defaultGroundMeshRenderer, isFacingLeft, isLegendary)

Ref<LandPlot> LandPlot::lastSelectedLandPlot;

void LandPlot::SetUnlocked(bool unlocked) {
    if (unlocked) {
        if (!IsUnlocked()) landPlotState = LandPlotState::Available;
        return;
    }
    if (!IsAvailable()) SetLandDecoration(nullptr, 0);
    landPlotState = LandPlotState::Locked;
}
void LandPlot::ResetLandPlot() {
    DecorationItemId.clear();
    SetLandDecoration(nullptr, 0);
    landPlotState = LandPlotState::Locked;
}
void LandPlot::OnCreated() {
    Building::OnCreated();
    UNBUILT;
}
void LandPlot::OnEnabled() {
    Building::OnEnabled();
    RefreshDefaultScenery();
}
void LandPlot::OnFirstFrame() {
    Building::OnFirstFrame();
    UNBUILT;
}

void LandPlot::SetLandDecoration(Ptr<LandDecorationData> data, int level) { UNBUILT; }
void LandPlot::SetLandDecoration(int decorationType, int level) { UNBUILT; }
void LandPlot::EnableHighlight() { UNBUILT; }
void LandPlot::DisableHighlight() { UNBUILT; }
void LandPlot::Select(bool fromInput) { UNBUILT; }
void LandPlot::OnFrame() { UNBUILT; }
void LandPlot::RefreshDefaultScenery() { UNBUILT; }
