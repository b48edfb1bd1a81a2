/*
 * Names the fields of the home document and its small helper types, and answers two questions
 * about them: which subscription item has a given id, and whether a certain building stands. Both
 * walk a list and stop at the first match.
 */
#include "game/data/player/HomeDataJson.h"

#include "game/alliance/FamilyInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/data/records/ShopPacks.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/equipment/AttachmentServerData.h"

// Each name has to match a member declared in the header, so renaming a member means changing it
// here as well.
FIELDS(HomeDataJson::SubEventDataItem, id, isClaimed)
FIELDS(HomeDataJson::SubEventData, isActive, list)
FIELDS(HomeDataJson::Tournaments, solo)
FIELDS(HomeDataJson::CustomData, seenAllEvents)
FIELDS(HomeDataJson, BASE(VillageBaseJson), processes, player, vipSystem, squad, milestones, inventory, messages,
       rubies, marketRubies, timestamp, troop_queue_index, queue_boost, gravestones, queue_units, ruby_index,
       weaponTokens, attachments, shield, shield_type, shield_cooldowns, tutorialChests, dynamicVariables, config,
       dailyJobs, dailyJobsReward, achievements, jobs, packs, events, custom, boosters, delivery, purchaseRewards,
       offerPacks, currentElement, boughtOfferPacks, expiredOfferPacks, trader, unitRequestExpire, tournaments,
       subEvent, banners, boughtShopPacks)
FIELDS(HomeDataSquadContainer, squad)
FIELDS(HomeDataJobsContainer, jobs)

Shared<HomeDataJson::SubEventDataItem> HomeDataJson_SubEventData::GetItemById(int id) const {
    // Gives a shared pointer to the stored item, so a change made through it shows in the list.
    for (auto& item : list)
        if (item->id == id) return item;
    return nullptr;
}
bool HomeDataJson::HasGunnerHouseBuilt() const {
    // The entry alone decides; no level or state of the building is looked at. An empty base gives
    // false.
    return buildings.Any([](auto& building) { return building.id == 5300; });
}
