#pragma once
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/world/objects/Building.h"

struct CollectionItem;
enum class BuildingType;

// A building that holds an amount of one resource.
class ResourceBuilding : public Velmo::Building {
public:
    int64_t _capacity = 0;     // what it holds
    float stealCoeficent = 1;  // the share that counts outside the home world

    virtual void OnCapacityChanged() {}

    int64_t capacity() const { return _capacity; }
    int maxCapacity() const;
    bool isFull() const { return _capacity >= maxCapacity(); }
    bool isEmpty() const { return _capacity < 1; }
    int64_t spaceLeft() const { return maxCapacity() - _capacity; }
    float capacityPercentage() const { return float(_capacity) / maxCapacity(); }
    ResourceType resourceType() const;

    void SetCapacity(int64_t capacity);  // clamped, and announced in any case
    void AddCapacity(int64_t amount) { SetCapacity(_capacity + amount); }
    void RemoveCapacity(int64_t amount) { SetCapacity(_capacity - amount); }
    bool CanAddCapacity(int64_t amount) const { return maxCapacity() >= _capacity + amount; }
    bool CanRemoveCapacity(int64_t amount) const { return _capacity - amount >= 0; }
    void SetSecondaryWorldStealCoeficent(float stealC) { stealCoeficent = stealC; }
    static BuildingType GetWarehouseType(ResourceType resource);
    static BuildingType GetProducerType(ResourceType resource);
    void OnAssignBattleAction() {}
    void OnReplaceCashPacks(Ptr<SceneObject> targetParrent) {}
};

namespace Velmo {
class Storage : public ResourceBuilding {
public:
    using ResourceBuilding::EnableMarker;
    void EnableMarker() override;  // only when it is full
    void OnCapacityChanged() override;
    void OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
};
}  // namespace Velmo

// The storages of the home world together. The headquarters' overflow pays first.
struct Storages {
    static int64_t TotalCapacity(ResourceType resourceType);  // what they hold
    static int64_t TotalSpaceLeft(ResourceType resourceType);
    static int TotalMaximumCapacity(ResourceType resourceType);
    static bool HasEnoughMaxCapacity(int64_t price, ResourceType resource) {
        return resource == ResourceType::Gold || TotalMaximumCapacity(resource) >= price;
    }
    static bool CanAdd(ResourceType resourceType, int64_t amount) { return TotalSpaceLeft(resourceType) >= amount; }
    static bool CanRemove(ResourceType resourceType, int64_t amount) { return TotalCapacity(resourceType) >= amount; }
    static bool CanRemove(ResourceType resourceType, int64_t amount, int64_t& missing);
    static bool Add(ResourceType resourceType, int64_t& amount);  // leaves what doesn't fit
    static bool Remove(ResourceType resourceType, int64_t amount);
    static void Refresh() {}
};

// What the server says about the player's resources; each part only when it is there.
struct ResourceUpdateJson {
    struct Headquarters {
        int64_t honey = 0;
        int64_t flowers = 0;
    };
    struct Building {
        std::string uniqueId;
        int64_t capacity = 0;
        int64_t maxCapacity = 0;
    };
    std::optional<Headquarters> headquarters;
    List<Building> buildings;
    std::optional<int64_t> totalHoney;
    std::optional<int64_t> totalElixir;
    std::optional<int64_t> gold;
    std::optional<int64_t> power;
    std::optional<int64_t> marketRuby;
    std::optional<int64_t> rank;

    explicit ResourceUpdateJson(const Json& json);
};

struct ResourceHandler {
    static void SetResources(const Json& jsonObject);
};

// The picture of an item that was collected in the world.
class WorldReward : public Component {
public:
    Ref<Animator> anim;
    Ref<Velmo::Building> origin;
    Shared<CollectionItem> item;
    Ref<Image> rend;
    int amount = 0;

    void Initialize(Ptr<Velmo::Building> b, const Shared<CollectionItem>& data, int amountOfItems);
    void OnAnimationFinished();
};
