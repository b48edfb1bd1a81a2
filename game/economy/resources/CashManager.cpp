#include "game/economy/resources/CashManager.h"

Ptr<ValueContainer> CashManager::GoldContainer() { return UNBUILT; }
Ptr<ValueContainer> CashManager::RubiesContainer() { return UNBUILT; }
Ptr<ValueContainer> CashManager::CashContainer() { return UNBUILT; }
Ptr<ValueContainer> CashManager::EnergyContainer() { return UNBUILT; }
int64_t CashManager::ResorceAmount(ResourceType resourceType) { return UNBUILT; }
bool CashManager::EnoughResources(int64_t amount, ResourceType type) { return UNBUILT; }
bool CashManager::EnoughCash(int64_t amount, ResourceType type) { return UNBUILT; }
bool CashManager::EnoughCash(Ptr<BuildingData> data, const Shared<BuildingLevelData>& levelData) { return UNBUILT; }
bool CashManager::EnoughCash(Ptr<BuildingData> data, int level) { return UNBUILT; }
bool CashManager::SetPrice(Ptr<Label> text, int64_t price, ResourceType resource, bool addSpaces, bool formatValue) {
    return UNBUILT;
}
void CashManager::PayWithCash(int64_t count, ResourceType type, bool playSound) { UNBUILT; }
void CashManager::PayWithCash(Ptr<BuildingData> data, int level) { UNBUILT; }
void CashManager::OnAddGold(int64_t amount) { UNBUILT; }
void CashManager::OnAddResourcesToStorages(int64_t amount, ResourceType type, bool overflow) { UNBUILT; }
void CashManager::FillStorage(int64_t cashToAdd, ResourceType resType, bool overflow) { UNBUILT; }
void CashManager::OnForceSetGOLD(int64_t serverCurrentAmount, int64_t rubiesChanged) { UNBUILT; }
void CashManager::UpdateResources() { UNBUILT; }
void CashManager::UpdateResourceCollectors() { UNBUILT; }
void CashManager::RefreshResourceCollectorColors(ResourceType _resType) { UNBUILT; }
bool CashManager::PurchasePrecheck(int64_t price, std::function<void(bool)> retryCallback, ResourceType resource,
                                   Ptr<UIWindow> nextWindow, bool closeAfterSuccess,
                                   const std::string& headerTextConfirm, const std::string& descTextConfirm,
                                   const std::string& positiveTextConfirm, const std::string& negativeTextConfirm,
                                   bool showBtnWithCurrency, ValidationType validationType,
                                   ValidationFontStyle descFontStyle) {
    return UNBUILT;
}
void CashManager::ConfirmGems() { UNBUILT; }
void CashManager::ConfirmResourceSpend(bool yes, std::function<void(bool)> callback) { UNBUILT; }
void CashManager::BuyMoreResource(ResourceType resource, int64_t amount, std::function<void(bool)> callback,
                                  Ptr<UIWindow> nextWindow, bool closeAfterSuccess) {
    UNBUILT;
}
void CashManager::BuyMoreGems(int64_t amount, std::function<void(bool)> callback, Ptr<UIWindow> nextWindow) { UNBUILT; }
void CashManager::AskToBuyMoreResource(ResourceType resourceType, int64_t cost) { UNBUILT; }
std::string CashManager::GetResourceName(ResourceType resource) { return UNBUILT; }
std::string CashManager::GetCashString(double amount, bool doBeauty, int BeautyPlaces) { return UNBUILT; }
std::string CashManager::GetCashString_Proper(double Score) { return UNBUILT; }
double CashManager::ConvertResourcesToSapphire(int64_t resource, const List<int>& resourceRange,
                                               const List<int>& sapphireRange) {
    return UNBUILT;
}
