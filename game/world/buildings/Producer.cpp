#include "game/world/buildings/Producer.h"

#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/tutorial/Tutorial.h"
#include "game/world/grid/World.h"

FIELDS(Velmo::Producer, BASE(ResourceBuilding))

float Velmo::Producer::CollectThreshold() {
    static const float threshold = Tutorial::IsDone() ? 0.015f : 0;
    return threshold;
}
int Velmo::Producer::productionRate() const { return levelData()->productionRate; }
float Velmo::Producer::productionRatePerSecond() const {
    return (multiplier() * (productionRate() + productionRateVip() + productionRateBenefits())) * consumableBoost() /
           3600;
}
int Velmo::Producer::OnGetTimeTillFull() const { return ToInt(std::floor(spaceLeft() / productionRatePerSecond())); }

void Velmo::Producer::OnFirstFrame() {
    ResourceBuilding::OnFirstFrame();
    UNBUILT;
}
void Velmo::Producer::OnDestroyed() {
    UNBUILT;
    ResourceBuilding::OnDestroyed();
}
void Velmo::Producer::SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId,
                                    TeamType team) {
    ResourceBuilding::SetImportData(data, uniqueId, team);
    UNBUILT;
}

List<Velmo::Producer*> Producers::GetAllProducers(ResourceType resourceType) {
    return Velmo::Game::Instance->PrimaryWorld()->GetProducers(resourceType);
}
Json Producers::GetProducersJson(ResourceType resourceType, int64_t& amount) {
    amount = 0;
    Json list = Json::List();
    for (auto* producer : GetAllProducers(resourceType)) {
        amount = producer->capacity();
        list.Add(Json::Object("objectId", producer->hashId(), "amount", amount));
    }
    return list;
}

namespace Velmo {
int Producer::productionRateVip() const { return UNBUILT; }
int Producer::productionRateBenefits() const { return UNBUILT; }
float Producer::consumableBoost() const { return UNBUILT; }
bool Producer::canProduce() const { return UNBUILT; }
void Producer::RefreshResourceCollector() { UNBUILT; }
void Producer::RefreshResourceCollectorColor() { UNBUILT; }
void Producer::OnForceResourceCollector() { UNBUILT; }
bool Producer::CanCollectResource() { return UNBUILT; }
bool Producer::Collect(bool shouldPlaySound) { return UNBUILT; }
void Producer::DoCollectVisuals(int64_t amount) { UNBUILT; }
void Producer::OnFrame() { UNBUILT; }
void Producer::OnLevelChanged() { UNBUILT; }
void Producer::RecheckForBooster() { UNBUILT; }
void Producer::OnBoosterChanged(CollectionItem_BoosterType type, float value) { UNBUILT; }
void Producer::ToggleBooster() { UNBUILT; }
}  // namespace Velmo
