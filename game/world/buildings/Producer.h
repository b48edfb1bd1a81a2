#pragma once
#include "game/world/buildings/ResourceBuilding.h"

class ResourceCollector;
enum class CollectionItem_BoosterType;

namespace Velmo {
// Makes one resource over time, while it stands in the home world. The player collects it by its badge.
class Producer : public ResourceBuilding {
public:
    bool _produce = false;
    float _production = 0;  // made, but not yet a whole unit
    Ref<ResourceCollector> _resourceCollector;
    static float CollectThreshold();  // how full it must be before the badge shows
    Ref<SceneObject> boosterInstance;
    bool _isBoosting = false;
    float boostValue = 1;
    bool _shouldPlaySound = false;
    int64_t _lastClick = 0;  // game time in milliseconds

    virtual float multiplierBonus() const { return 0; }

    Ptr<ResourceCollector> resourceCollector() const { return _resourceCollector; }
    bool produce() const { return _produce; }
    void SetProduce(bool produce) { _produce = produce; }
    bool IsBoosting() const { return _isBoosting; }
    float BoostValue() const { return boostValue; }
    Ptr<SceneObject> BoosterInstance() const { return boosterInstance; }
    int productionRate() const;  // per hour, as the next two
    int productionRateVip() const;
    int productionRateBenefits() const;
    float multiplier() const { return multiplierBonus() + (_isBoosting ? boostValue : 1); }
    float consumableBoost() const;
    float productionRatePerSecond() const;
    float GetProductedResourcesPerSecond() const { return productionRatePerSecond(); }
    bool canProduce() const;
    int OnGetTimeTillFull() const;  // seconds
    void RefreshResourceCollector();
    void RefreshResourceCollectorColor();
    void OnForceResourceCollector();
    bool CanCollectResource();
    bool Collect(bool shouldPlaySound);
    void DoCollectVisuals(int64_t amount);

    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroyed() override;
    void OnLevelChanged() override;
    void RecheckForBooster() override;
    void SetImportData(const Shared<EnvironmentImportData>& data, const std::string& uniqueId, TeamType team) override;

private:
    void OnBoosterChanged(CollectionItem_BoosterType type, float value);
    void ToggleBooster();
};
}  // namespace Velmo

struct Producers {
    static List<Velmo::Producer*> GetAllProducers(ResourceType resourceType);
    // The list that the collect request carries, and the amount of the last one in it.
    static Json GetProducersJson(ResourceType resourceType, int64_t& amount);
};
