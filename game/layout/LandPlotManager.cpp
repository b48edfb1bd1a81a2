#include "game/layout/LandPlotManager.h"

FIELDS(UnlockCost, gold, ruby)
FIELDS(UnlockCostData, common, legendary)
FIELDS(GetLandDecorationsResponse, userId, landPlots)
FIELDS(UpgradeLandDecorationResponse, decorationId, decorationType, level)
FIELDS(SetLandDecorationResponse, decorationType, level)
FIELDS(LandPlotManager)

Routine LandPlotManager::LoadLandDecorations(Ref<World> world, Shared<VillageBaseJson> villageData) { return UNBUILT; }
void LandPlotManager::LoadLandPlots(Ptr<World> world) { UNBUILT; }
void LandPlotManager::LoadLandPlotsData(const List<LandPlotDataJson>& records) { UNBUILT; }
void LandPlotManager::SaveLandPlotsData() { UNBUILT; }
void LandPlotManager::LoadUnlockCostData(const std::string& json) {
    Json prices = Json::Parse(json);
    if (prices.IsObject() || !unlockCostData) unlockCostData = New<UnlockCostData>(FromJson<UnlockCostData>(prices));
}
Shared<UnlockCost> LandPlotManager::GetUnlockCost(Ptr<LandPlot> plot) const { return UNBUILT; }
void LandPlotManager::UnlockLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
bool LandPlotManager::StartLandPlotSelection(const std::string& itemId, Ptr<LandDecorationData> data, int level,
                                             std::function<void(bool)> resultCallback) {
    return UNBUILT;
}
void LandPlotManager::SelectLandPlot(Ptr<LandPlot> plot) { UNBUILT; }
void LandPlotManager::EndLandPlotSelection(bool success) { UNBUILT; }
void LandPlotManager::RemoveLandDecoration(Ptr<LandPlot> plot, std::function<void(bool)> resultCallback) { UNBUILT; }
void LandPlotManager::RemoveDecorationItem(const std::string& itemId, std::function<void(bool)> resultCallback) {
    UNBUILT;
}
void LandPlotManager::UpgradeLandDecoration(const Shared<DecorationItem>& decorationItem) { UNBUILT; }
Ptr<LandPlot> LandPlotManager::GetLandPlotByDecorationItemId(const std::string& itemId) const { return UNBUILT; }
bool LandPlotManager::IsDecorationItemPlaced(const std::string& itemId) const { return UNBUILT; }
bool LandPlotManager::IsDecorationTypePlaced(int decorationType) const { return UNBUILT; }
void LandPlotManager::OnCreated() { UNBUILT; }
void LandPlotManager::OnDestroyed() { UNBUILT; }
