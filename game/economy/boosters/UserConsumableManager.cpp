#include "game/economy/boosters/UserConsumableManager.h"

FIELDS(UserConsumableData, KEY(marketId, "itemId"), configId, cooldownStartedAt, cooldownEndAt, durationStartedAt, durationEndAt, type,
       valueEffect, level)
FIELDS(UserConsumableManager, BASE(BaseBehaviour))
OPERATIONS(UserConsumableManager, UpdateBoostTime)

bool UserConsumableData::IsCooldown() const { return UNBUILT; }
bool UserConsumableData::IsBoosting() const { return UNBUILT; }
int64_t UserConsumableData::BoostLeft() const { return UNBUILT; }
void UserConsumableManager::AddUserConsumableData(const Shared<UserConsumableData>& data) { UNBUILT; }
void UserConsumableManager::RemoveUserConsumableData(const Shared<UserConsumableData>& data) { UNBUILT; }
Shared<UserConsumableData> UserConsumableManager::GetConsumableByType(MarketPlaceDatabase::ConsumableType type) const {
    return UNBUILT;
}
Shared<UserConsumableData> UserConsumableManager::GetCooldownItem(int gameConfigId) const { return UNBUILT; }
void UserConsumableManager::UpdateBoostTime() { UNBUILT; }
UserConsumableData::UserConsumableData(const Shared<UserConsumableData>& data) { UNBUILT; }
