/*
 * Answers lookups over the VIP, daily reward, wheel and perk tables held by PlayerDatabase. The
 * constructor supplies small defaults, which the setters in the header later replace with whole
 * records.
 */
#include "game/data/definitions/PlayerDatabase.h"

#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/data/config/NetworkFilesRecords.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/InAppPurchaseData.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/VipInfo.h"
#include "game/events/tournament/TournamentController.h"

FIELDS(PlayerDatabase::DailyRewardItem, day, week, itemName, itemId, amount, level)
FIELDS(PlayerDatabase::DailyRewards, bufferDays, items)
FIELDS(PlayerDatabase, BASE(DataAsset), contentUnlockRequirements, vipShopItems, vipData, blackData, dailyRewards,
       freeWheelInfo, paidWheelInfo, worldLayoutConfig, soloTournament, socialSubsMeta, listOfPerkIcons, VipPacks)

// Whom a file fails to reach still plays: with one builder, and with everything open.
PlayerDatabase::PlayerDatabase()
    : contentUnlockRequirements(New<ContentUnlockRequirements>()),
      vipData(New<ServerVipDataClass>()),
      dailyRewards(New<DailyRewards>()) {
    // Guarantees at least one level, so maxVipLevels is never below 0 here and
    // GetVipDataByLevel(0) has a row to return.
    vipData->levels.Add({.builders = 1});
}

int PlayerDatabase::GetVipLevelByVipPoints(int points) const { return Rules::VipLevel(*vipData, points); }
int PlayerDatabase::WhatVIPLevelRequiredForBuilder() const {
    int builders = GetVipDataByLevel(Player::Vip()->vipLevel).builders;
    // Scans from level 0 for the first row with more builders than the player has now. With
    // builders 1, 1, 2 and a player at level 0 the answer is 2.
    for (int level = 0; level < vipData->levels.Count(); level++)
        if (vipData->levels[level].builders > builders) return level;
    // Reached when no level offers more builders.
    return 1;
}
Ptr<InAppPurchaseData> PlayerDatabase::GetTreasurePackByVipLevel(int vipLevel) const {
    // The level is used directly as an index, without clamping, so the paid wheel must be set and
    // must have an entry for it.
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
