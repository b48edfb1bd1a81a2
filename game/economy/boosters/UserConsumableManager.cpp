/*
 * Keeps the consumables that the player has used, for as long as they work or cool down. An added
 * entry is copied and completed from the configuration, then looked up by type or configuration
 * id. UpdateBoostTime runs per frame and drops what is over, calling BoostEnd for it.
 */
#include "game/economy/boosters/UserConsumableManager.h"

#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/Database.h"

FIELDS(UserConsumableData, KEY(marketId, "itemId"), configId, cooldownStartedAt, cooldownEndAt, durationStartedAt,
       durationEndAt, type, valueEffect, level)
FIELDS(UserConsumableManager, BASE(BaseBehaviour))
OPERATIONS(UserConsumableManager, UpdateBoostTime)

UserConsumableData::UserConsumableData(const Shared<UserConsumableData>& data) {
    *this = *data;
    auto config = Database::MarketPlaceDatabase()->GetConsumableConfig(configId);
    // Without a configuration the copied type, value and level stay as they were.
    if (!config) return;
    type = int(config->ItemType);
    valueEffect = config->Value;
    level = config->ItemLevel;
}
bool UserConsumableData::IsCooldown() const { return cooldownEndAt > TimeHelper::GameTimestamp(); }
bool UserConsumableData::IsBoosting() const { return durationEndAt > TimeHelper::GameTimestamp(); }
int64_t UserConsumableData::BoostLeft() const {
    if (!IsBoosting()) return -1;
    // Rounded to whole seconds with halves going to the even number: 1,500 milliseconds give 2,
    // and so do 2,500. With 400 left the result is 0, which differs from the -1 of a boost that is
    // over.
    return ToLong(RoundHalfEven(double(durationEndAt - TimeHelper::GameTimestamp()) / 1000));
}

void UserConsumableManager::AddUserConsumableData(const Shared<UserConsumableData>& data) {
    if (!data || data->configId < 0) return;
    UserConsumableDatas.Add(New<UserConsumableData>(data));
    if (BoostStart) BoostStart(data);
}
void UserConsumableManager::RemoveUserConsumableData(const Shared<UserConsumableData>& data) {
    // Called before the removal, so a listener still finds the entry in the list.
    if (BoostEnd) BoostEnd(data);
    UserConsumableDatas.Remove(data);
}
Shared<UserConsumableData> UserConsumableManager::GetConsumableByType(MarketPlaceDatabase::ConsumableType type) const {
    for (auto& data : UserConsumableDatas)
        if (data->type == int(type)) return data;
    return nullptr;
}
float UserConsumableManager::EffectOf(MarketPlaceDatabase::ConsumableType type) const {
    auto used = GetConsumableByType(type);
    return used && used->IsBoosting() ? used->valueEffect : 0;
}
Shared<UserConsumableData> UserConsumableManager::GetCooldownItem(int gameConfigId) const {
    for (auto& data : UserConsumableDatas)
        if (data->configId == gameConfigId) return data->IsCooldown() ? data : nullptr;
    return nullptr;
}
void UserConsumableManager::UpdateBoostTime() {
    // An entry stays while either its boost or its cooldown lasts. The matches are gathered in a
    // list of their own, so removing them doesn't disturb the search.
    auto over = UserConsumableDatas.Where([](auto& data) { return !data->IsCooldown() && !data->IsBoosting(); });
    over.Reverse();
    for (auto& data : over) RemoveUserConsumableData(data);
}
