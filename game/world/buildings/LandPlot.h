/*
 * Keeps the state of one plot: locked, free or taken, and which decoration stands there at what
 * level. One enum answers the state questions, so locked and occupied can't both be true. The last
 * selected plot is shared by the whole class, while everything else belongs to the single plot. A
 * plot refuses to be moved, unlike buildings that answer otherwise to the same question.
 */
#pragma once
#include "game/world/objects/Building.h"

class LandDecorationData;
namespace engine {
class Renderer;
}

// A piece of land around the base for one land decoration of its own rarity.
class LandPlot : public Velmo::Building {
public:
    enum class LandPlotState { Locked = 0, Available = 1, Occupied = 2 };

    static Ref<LandPlot> lastSelectedLandPlot;

    Ref<SceneObject> defaultDecoration;
    Ref<engine::Renderer> defaultGroundMeshRenderer;
    bool isFacingLeft = false;
    bool isLegendary = false;
    // A common and a legendary plot can carry the same number, so telling plots apart takes the
    // rarity too.
    int landPlotId = -1;  // counted within its rarity
    LandPlotState landPlotState = LandPlotState::Locked;
    std::string DecorationItemId;
    Ref<LandDecorationData> landDecoration;
    int landDecorationLevel = 0;
    Ref<SceneObject> landDecorationObject;
    bool wasHighlighted = false;
    List<Ref<engine::Renderer>> defaultMeshRenderers;
    List<Ref<engine::Renderer>> meshRenderers;
    Ref<engine::Renderer> groundMeshRenderer;

    static Ptr<LandPlot> LastSelectedLandPlot() { return lastSelectedLandPlot; }
    static void SetLastSelected(Ptr<LandPlot> landPlot) { lastSelectedLandPlot = landPlot; }
    bool IsLegendary() const { return isLegendary; }
    std::string Rarity() const { return isLegendary ? "legendary" : "common"; }
    int LandPlotId() const { return landPlotId; }
    // Works while the id is negative: from -1, a call with 4 stores 4, and a later call with 7
    // leaves it at 4.
    void SetLandPlotId(int id) {  // once
        if (landPlotId < 0) landPlotId = id;
    }
    LandPlotState AvailableState() const { return landPlotState; }
    // True for Occupied as well as Available, so placing a decoration doesn't lock the plot again.
    bool IsUnlocked() const { return landPlotState != LandPlotState::Locked; }
    bool IsAvailable() const { return landPlotState == LandPlotState::Available; }
    bool IsOccupied() const { return landPlotState == LandPlotState::Occupied; }
    Ptr<LandDecorationData> LandDecoration() const { return landDecoration; }
    int LandDecorationLevel() const { return landDecorationLevel; }
    void SetUnlocked(bool unlocked);
    void ResetLandPlot();
    void SetLandDecoration(Ptr<LandDecorationData> data, int level);
    void SetLandDecoration(int decorationType, int level);  // negative: none
    void EnableHighlight();
    void DisableHighlight();

    bool IsMovable() const override { return false; }
    void Select(bool fromInput) override;
    void OnCreated() override;
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void RefreshDefaultScenery();
};
