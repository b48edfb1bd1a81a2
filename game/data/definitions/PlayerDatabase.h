/*
 * Keeps the tables that steer a player's progress and offers small queries over them. Loaders hand
 * over finished records through the Process and Parse setters, which swap the shared pointer and
 * do not merge, so a record replaces its predecessor whole. Several tables have no default from
 * the constructor and stay null until their setter runs. The VIP queries share vipData and clamp
 * high levels to its last row.
 */
#pragma once
#include "game/combat/sim/records/VipRecords.h"
#include "game/data/definitions/AvatarDatabase.h"

class InAppPurchaseData;
struct BlackMarketJSON;
struct ContentUnlockRequirements;
struct NetworkFiles_SocialSubsMetadata;
struct NetworkFiles_WorldLayoutConfig;
struct ServerVipPurchaseItems;
struct WheelPerctentageData;
namespace SoloTournament {
struct Config;
}

struct PlayerDatabase_DailyRewardItem {
    int day = 0;
    int week = 0;
    std::string itemName;
    std::string itemId;
    int amount = 0;
    int level = 0;
};
struct PlayerDatabase_DailyRewards {
    int bufferDays = 0;
    List<Shared<PlayerDatabase_DailyRewardItem>> items;
};

// The tables of the player's progress: VIP, daily rewards, wheels, and what opens when.
class PlayerDatabase : public DataAsset {
public:
    using DailyRewardItem = PlayerDatabase_DailyRewardItem;
    using DailyRewards = PlayerDatabase_DailyRewards;

    // Created by the constructor, as are vipData and dailyRewards, so these three can be read
    // before a record arrives.
    Shared<ContentUnlockRequirements> contentUnlockRequirements;
    Shared<ServerVipPurchaseItems> vipShopItems;
    Shared<ServerVipDataClass> vipData;
    Shared<BlackMarketJSON> blackData;
    Shared<DailyRewards> dailyRewards;
    Shared<WheelPerctentageData> freeWheelInfo;
    Shared<WheelPerctentageData> paidWheelInfo;
    Shared<NetworkFiles_WorldLayoutConfig> worldLayoutConfig;
    Shared<SoloTournament::Config> soloTournament;
    Shared<NetworkFiles_SocialSubsMetadata> socialSubsMeta;
    List<PerkIcon> listOfPerkIcons;
    List<Ref<InAppPurchaseData>> VipPacks;

    PlayerDatabase();

    void OnParseContentUnlockRequirements(const Shared<ContentUnlockRequirements>& record) {
        contentUnlockRequirements = record;
    }
    void ProcessVipPurchaseItems(const Shared<ServerVipPurchaseItems>& record) { vipShopItems = record; }
    void ProcessVipData(const Shared<ServerVipDataClass>& record) { vipData = record; }
    void ProcessBlackMarket(const Shared<BlackMarketJSON>& record) { blackData = record; }
    void ParseSoloTournament(const Shared<SoloTournament::Config>& record) { soloTournament = record; }
    // Both wheels are replaced together, so they come from the same delivery.
    void ProcessWheelData(const Shared<WheelPerctentageData>& free, const Shared<WheelPerctentageData>& paid) {
        freeWheelInfo = free;
        paidWheelInfo = paid;
    }
    void ParseDailyRewards(const Shared<DailyRewards>& record) { dailyRewards = record; }

    // ---- VIP levels, counted from 0; the last stands for all beyond it
    int maxVipLevels() const { return vipData->levels.Count() - 1; }
    // Also true for levels beyond the table, in keeping with the clamping below.
    bool maxVipLevel(int level) const { return level >= maxVipLevels(); }
    int GetVipLevelByVipPoints(int points) const;
    // Clamps only at the top: with five rows, level 9 reads row 4. The level must not be negative
    // and the table must not be empty. The reference points into vipData, so do not keep it across
    // ProcessVipData.
    const ServerVipDataLevels& GetVipDataByLevel(int level) const {
        return vipData->levels[std::min(level, maxVipLevels())];
    }
    int GetTargetVipPointsByLevel(int level) const { return GetVipDataByLevel(level).points; }
    int GetMinVipPointsByLevel(int level) const { return level < 0 ? 0 : vipData->levels[level - 1].points; }
    int maxVipStreak() const { return vipData->streak_bonus.Count() - 1; }
    // Clamped like the levels, so a streak longer than the table keeps its last bonus. It needs at
    // least one streak row.
    const ServerVipDataStreak& GetVipStreakData(int streak) const {
        return vipData->streak_bonus[std::min(streak, maxVipStreak())];
    }
    int WhatVIPLevelRequiredForBuilder() const;
    Ptr<InAppPurchaseData> GetTreasurePackByVipLevel(int vipLevel) const;
    Ptr<Sprite> OnGetPerkIcon(VipPerkEnum perk) const;
    Shared<DailyRewardItem> GetDailyRewardForDay(int day) const;
};
