#pragma once
#include "game/market/MarketPlaceDatabase.h"

// A consumable that runs or cools down.
struct UserConsumableData {
    std::string marketId;
    int configId = -1;
    int64_t cooldownStartedAt = 0, cooldownEndAt = 0;
    int64_t durationStartedAt = 0, durationEndAt = 0;
    int type = 0;
    float valueEffect = 0;
    int level = 0;

    UserConsumableData() = default;
    // A copy that takes type, value and level from the configuration.
    explicit UserConsumableData(const Shared<UserConsumableData>& data);
    bool IsCooldown() const;
    bool IsBoosting() const;
    int64_t BoostLeft() const;
    bool IsActive() const { return IsBoosting() && IsCooldown(); }
};

class UserConsumableManager : public BaseBehaviour {
public:
    List<Shared<UserConsumableData>> UserConsumableDatas;
    std::function<void(Shared<UserConsumableData>)> BoostStart, BoostEnd;

    void AddUserConsumableData(const Shared<UserConsumableData>& data);
    void RemoveUserConsumableData(const Shared<UserConsumableData>& data);
    Shared<UserConsumableData> GetConsumableByType(MarketPlaceDatabase::ConsumableType type) const;
    // In percent; 0 while it only cools down.
    float EffectOf(MarketPlaceDatabase::ConsumableType type) const;
    Shared<UserConsumableData> GetCooldownItem(int gameConfigId) const;
    void UpdateBoostTime();

    void OnFrame() override { UpdateBoostTime(); }
};
