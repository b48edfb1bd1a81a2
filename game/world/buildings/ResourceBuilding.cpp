#include "game/world/buildings/ResourceBuilding.h"

#include "game/core/hub/Game.h"
#include "game/data/definitions/BuildingData.h"
#include "game/world/grid/World.h"

FIELDS(ResourceBuilding, BASE(Velmo::Building))
FIELDS(Velmo::Storage, BASE(ResourceBuilding))
FIELDS(ResourceUpdateJson::Headquarters, honey, flowers)
FIELDS(ResourceUpdateJson::Building, uniqueId, capacity, maxCapacity)
FIELDS(WorldReward, anim, rend)
OPERATIONS(WorldReward, OnAnimationFinished)

int ResourceBuilding::maxCapacity() const {
    int capacity = levelData()->capacity;
    return !_world || _world->settings().isHomeWorld ? capacity : Truncate(stealCoeficent * capacity);
}
ResourceType ResourceBuilding::resourceType() const {
    switch (buildingData->buildingType) {
        case BuildingType::VelmoGoldStorage:
        case BuildingType::VelmoGoldCollector:
            return ResourceType::Cash;
        case BuildingType::VelmoOilStorage:
        case BuildingType::VelmoOilRig:
            return ResourceType::Flowers;
        default:
            Log::Debug("This building does not have resource type!!!");
            return ResourceType::Cash;
    }
}
void ResourceBuilding::SetCapacity(int64_t capacity) {
    // In single precision: the server counts like that, too.
    _capacity = ToLong(Clamp(float(capacity), 0.0f, float(maxCapacity())));
    OnCapacityChanged();
    onEvent.FireEvent("RESOURCE_BUILDING_AMOUNT_CHANGED",
                      New<DataObject>("resourceBuilding", this, "amount", _capacity));
}
void ResourceBuilding::AddCapacityFrom(int64_t& amount) {
    int64_t taken = std::min(amount, spaceLeft());
    AddCapacity(taken);
    amount -= taken;
}
void ResourceBuilding::RemoveCapacityFor(int64_t& amount) {
    int64_t taken = std::min(amount, _capacity);
    RemoveCapacity(taken);
    amount -= taken;
}
BuildingType ResourceBuilding::GetWarehouseType(ResourceType resource) {
    if (resource == ResourceType::Cash) return BuildingType::VelmoGoldStorage;
    if (resource == ResourceType::Flowers) return BuildingType::VelmoOilStorage;
    Log::Debug("No such resource building");
    return BuildingType::None;
}
BuildingType ResourceBuilding::GetProducerType(ResourceType resource) {
    if (resource == ResourceType::Cash) return BuildingType::VelmoGoldCollector;
    if (resource == ResourceType::Flowers) return BuildingType::VelmoOilRig;
    Log::Debug("No such resource building");
    return BuildingType::None;
}

void Velmo::Storage::EnableMarker() {
    if (isFull()) ResourceBuilding::EnableMarker();
}
void Velmo::Storage::OnCapacityChanged() {
    ResourceBuilding::OnCapacityChanged();
    InitAmountIndicator();
}
void Velmo::Storage::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    ResourceBuilding::OnEvent(eventType, eventData);
    if (eventType == "RESOURCE_BUILDING_AMOUNT_CHANGED") InitAmountIndicator();
}

static List<Velmo::Storage*> HomeStorages(ResourceType resourceType) {
    return Velmo::Game::Instance->PrimaryWorld()->GetStorages(resourceType);
}
int64_t Storages::TotalCapacity(ResourceType resourceType) {
    int64_t total = 0;
    for (auto* storage : HomeStorages(resourceType)) total += storage->capacity();
    return total;
}
int64_t Storages::TotalSpaceLeft(ResourceType resourceType) {
    int64_t total = 0;
    for (auto* storage : HomeStorages(resourceType)) total += storage->spaceLeft();
    return total;
}
int Storages::TotalMaximumCapacity(ResourceType resourceType) {
    int total = 0;
    for (auto* storage : HomeStorages(resourceType)) total += storage->levelData()->capacity;
    return total;
}
bool Storages::CanRemove(ResourceType resourceType, int64_t amount, int64_t& missing) {
    missing = std::max<int64_t>(0, amount - TotalCapacity(resourceType));
    return missing == 0;
}

ResourceUpdateJson::ResourceUpdateJson(const Json& json) {
    if (json.Has("headquarters")) headquarters = FromJson<Headquarters>(json["headquarters"]);
    ReadInto(buildings, json["buildings"]);
    auto read = [&](std::optional<int64_t>& value, const char* key) {
        if (json.Has(key)) value = FromJson<int64_t>(json[key]);
    };
    read(totalHoney, "totalHoney");
    read(totalElixir, "totalElixir");
    read(gold, "gold");
    read(power, "power");
    read(marketRuby, "market_ruby");
}

bool Storages::Add(ResourceType resourceType, int64_t& amount) { return UNBUILT; }
bool Storages::Remove(ResourceType resourceType, int64_t amount) { return UNBUILT; }
void ResourceHandler::SetResources(const Json& jsonObject) { UNBUILT; }
void WorldReward::Initialize(Ptr<Velmo::Building> b, const Shared<CollectionItem>& data, int amountOfItems) { UNBUILT; }
void WorldReward::OnAnimationFinished() { UNBUILT; }
