/*
 * Describes the home document as typed records: the base itself comes from VillageBaseJson, and
 * the account's goods, jobs, offers, events and timers are added to it. Larger sections hang on
 * shared pointers, so a section can be absent, and code that reads one has to expect null unless a
 * default is given here. Two small containers at the end hold the squad and the jobs by
 * themselves.
 */
#pragma once
#include "game/combat/sim/records/VillageRecords.h"
#include "game/data/player/PlayerInfo.h"

// Declared by name alone, since the structs below just point to these types. Code that looks
// inside one needs its full definition.
struct EventDataModels_Event;
struct JobContainer;
struct JobProgress;
struct UserBoosters_UserBoosterData;
namespace SoloTournament {
struct TournamentModel;
}

struct HomeDataJson_SubEventDataItem {
    int id = 0;
    bool isClaimed = false;
};
struct HomeDataJson_SubEventData {  // the social subscriptions
    bool isActive = false;
    List<Shared<HomeDataJson_SubEventDataItem>> list;

    Shared<HomeDataJson_SubEventDataItem> GetItemById(int id) const;
};
struct HomeDataJson_Tournaments {
    Shared<SoloTournament::TournamentModel> solo;
};
struct HomeDataJson_CustomData {
    // True until set otherwise, so a fresh object reports no unseen events.
    bool seenAllEvents = true;
};

// The home document: the player's base and everything that the server keeps for the account.
struct HomeDataJson : VillageBaseJson {
    using SubEventData = HomeDataJson_SubEventData;
    using SubEventDataItem = HomeDataJson_SubEventDataItem;
    using Tournaments = HomeDataJson_Tournaments;
    using TopRankData = HomeDataJson_TopRankData;
    using CustomData = HomeDataJson_CustomData;

    List<Shared<EnvironmentProcessJson>> processes;
    Shared<PlayerInfo> player;
    Shared<VipInfoStructure> vipSystem;
    Shared<FamilyInfo> squad;
    Shared<Milestones> milestones;
    List<Shared<ServerInventoryItemm>> inventory;
    Shared<Messages> messages;
    // Counters start at 0, so a value of 0 doesn't tell whether it was ever set.
    int rubies = 0;
    int marketRubies = 0;
    int64_t timestamp = 0;  // Unix milliseconds, as all times
    int troop_queue_index = 0;
    Shared<QueueBoostJson> queue_boost;
    List<int> gravestones;
    List<TroopCloning> queue_units;
    int ruby_index = 0;
    int weaponTokens = 0;
    List<Shared<AttachmentServerData>> attachments;
    int64_t shield = -1;  // when it ends; -1: none
    std::string shield_type;
    List<ShieldCooldowns> shield_cooldowns;
    List<TutorialChests> tutorialChests;
    List<Shared<ServerDynamicVariable>> dynamicVariables;
    Shared<HomeConfig> config;
    List<Shared<DailyJobServerData>> dailyJobs;
    Shared<DailyJobReward> dailyJobsReward;
    // Kept as one text, not as a list of records like the daily jobs.
    std::string achievements;
    Shared<JobContainer> jobs;
    List<Shared<UserPacks>> packs;
    List<Shared<EventDataModels_Event>> events;  // the live ones, in place of the base's
    Shared<CustomData> custom;
    // This and the purchase rewards start as real objects with their defaults, unlike the sections
    // around them, which start without one.
    Shared<DailyDelivery2020> delivery = New<DailyDelivery2020>();
    Shared<PurchaseRewards> purchaseRewards = New<PurchaseRewards>();
    List<Shared<ShopPacks_Pack>> offerPacks;
    std::string currentElement;
    List<std::string> boughtOfferPacks;
    List<std::string> expiredOfferPacks;
    Shared<TraderData> trader;
    List<Shared<UserBoosters_UserBoosterData>> boosters;
    // Starts at 0, while the shield above uses -1 for none; the two must not be tested alike.
    int64_t unitRequestExpire = 0;
    Shared<Tournaments> tournaments;
    Shared<SubEventData> subEvent;
    List<Shared<Banner>> banners;
    List<Shared<BoughtShopPacks>> boughtShopPacks;

    bool HasGunnerHouseBuilt() const;
};

struct HomeDataSquadContainer {
    Shared<FamilyInfo> squad;
};
// Here "jobs" is a plain list of progress records, whereas the field of the same name in
// HomeDataJson is a JobContainer. The two can't stand in for each other.
struct HomeDataJobsContainer {
    List<Shared<JobProgress>> jobs;
};
