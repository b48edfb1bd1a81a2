/*
 * Holds the state of the land plots around a base and carries a decoration from choice to
 * placement. Records loaded from the server or from a visited base set which plots are unlocked
 * and what stands on them. A placement starts with StartLandPlotSelection, moves with
 * SelectLandPlot and closes with EndLandPlotSelection, and the selecting fields are shared by
 * these steps, so they have a meaning only while isSelecting is true. Plots are found by id within
 * their kind, common or legendary.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/VillageRecords.h"

class LandDecorationData;
class LandPlot;
class World;
struct DecorationItem;
namespace Velmo {
class Environment;
}

struct UnlockCost {
    int gold = 0;  // for a common plot
    int ruby = 0;  // for a legendary one
};
struct UnlockCostData {
    List<Shared<UnlockCost>> common, legendary;  // the next unlock costs the next element, later ones the last
};

struct GetLandDecorationsResponse {
    std::string userId;
    List<LandPlotDataJson> landPlots;
};
struct UpgradeLandDecorationResponse {
    std::string decorationId;
    int decorationType = 0;
    int level = 0;
};
struct SetLandDecorationResponse {
    int decorationType = 0;
    int level = 0;
};

// The plots of land around the base: unlocking them, and the decorations on them.
class LandPlotManager : public Component {
public:
    inline static Ref<LandPlotManager> Instance;
    inline static Lasting<bool> EnableLandPlots = true;
    inline static Session<Shared<UnlockCostData>> unlockCostData;

    Event<> OnDecorationItemUpdated;
    List<Ref<LandPlot>> landPlots;
    List<Ref<LandPlot>> commonLandPlots, legendaryLandPlots;  // by their ids
    bool isHomeWorld = false;
    // The records of the player's own base, kept while another base is shown so that its plots can
    // be filled again on the way back.
    List<LandPlotDataJson> homeLandPlotsDatas;
    Map<std::string, Ref<LandPlot>> decorationItemIdMap;

    // ---- The choice of a plot for a decoration
    bool isSelecting = false;
    Ref<LandPlot> selectingLandPlot;
    std::string selectingItemId;
    Ref<LandDecorationData> selectingData;
    int selectingLevel = 0;
    std::function<void(bool)> onSelectionResult;
    bool isSelectingLegendary = false;

    bool IsSelecting() const { return isSelecting; }
    Ptr<LandPlot> SelectingLandPlot() const { return selectingLandPlot; }
    bool IsSelectingLegendary() const { return isSelectingLegendary; }

    Routine LoadLandDecorations(Ref<World> world, Shared<VillageBaseJson> villageData);
    void LoadLandPlots(Ptr<World> world);
    // Takes records as they come: a legendary id without a legendary plot falls back to the common
    // plot of that id, and an id that fits no plot, such as 99, must do no harm.
    void LoadLandPlotsData(const List<LandPlotDataJson>& records);
    void SaveLandPlotsData();
    void CatchUp(const List<LandPlotDataJson>& records);  // after the connection was lost
    static void LoadUnlockCostData(const std::string& json);
    Shared<UnlockCost> GetUnlockCost(Ptr<LandPlot> plot) const;
    void UnlockLandPlot(Ptr<LandPlot> plot);
    // Returns false when no unlocked plot is free. Otherwise a free plot shows the decoration at
    // once and counts as occupied before the player has confirmed, so IsOccupied alone doesn't
    // prove that a placement is final.
    bool StartLandPlotSelection(const std::string& itemId, Ptr<LandDecorationData> data, int level,
                                std::function<void(bool)> resultCallback = {});
    void SelectLandPlot(Ptr<LandPlot> plot);
    void EndLandPlotSelection(bool success);
    void RemoveLandDecoration(Ptr<LandPlot> plot, std::function<void(bool)> resultCallback = {});
    void RemoveDecorationItem(const std::string& itemId, std::function<void(bool)> resultCallback = {});
    void UpgradeLandDecoration(const Shared<DecorationItem>& decorationItem);
    Ptr<LandPlot> GetLandPlotByDecorationItemId(const std::string& itemId) const;
    bool IsDecorationItemPlaced(const std::string& itemId) const;
    bool IsDecorationTypePlaced(int decorationType) const;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;

private:
    void CollectPlots();
    void OnConfirmed(bool yes);
    void OnEnvironmentSelected(Ptr<Velmo::Environment> environment);
    void OnWorldChanged(WorldSettingsData settings);
    Routine ShowHomeAgain();
    void Forget(Ptr<LandPlot> plot);
};
