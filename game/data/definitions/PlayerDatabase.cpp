#include "game/data/definitions/PlayerDatabase.h"

#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/events/tournament/TournamentController.h"

FIELDS(PlayerDatabase::DailyRewardItem, day, week, itemName, itemId, amount, level)
FIELDS(PlayerDatabase::DailyRewards, bufferDays, items)
FIELDS(PlayerDatabase, BASE(DataAsset), contentUnlockRequirements, vipShopItems, vipData, blackData, dailyRewards,
       freeWheelInfo, paidWheelInfo, worldLayoutConfig, soloTournament, socialSubsMeta, listOfPerkIcons, VipPacks)

int PlayerDatabase::GetVipLevelByVipPoints(int points) const {
    int level = 0;
    for (int i = 0; i < vipData->levels.Count() && points >= vipData->levels[i].points; i++) level = i;
    return level;
}
int PlayerDatabase::WhatVIPLevelRequiredForBuilder() const { return UNBUILT; }
Ptr<InAppPurchaseData> PlayerDatabase::GetTreasurePackByVipLevel(int vipLevel) const {
    auto& key = paidWheelInfo->items[vipLevel]->key_android;
    Ptr<InAppPurchaseData> found = nullptr;
    for (auto& pack : VipPacks)
        if (pack->_googleId == key) found = pack;
    return found;
}
Ptr<Sprite> PlayerDatabase::OnGetPerkIcon(VipPerkEnum perk) const {
    auto icon = listOfPerkIcons.Find([perk](auto& entry) { return entry._type == perk; });
    return icon ? icon->_icon.Get() : nullptr;
}
Shared<PlayerDatabase::DailyRewardItem> PlayerDatabase::GetDailyRewardForDay(int day) const {
    for (auto& item : dailyRewards->items)
        if (item->day == day) return item;
    return nullptr;
}
