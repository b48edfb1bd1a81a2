/*
 * Looks up the managers in the fields of the current hub, and the combat manager in the player's
 * running battle. Nothing is kept here, so each call gives what holds at that moment. Two searches
 * at the end go through the units' managers, one for the owner of an upgrade process and one for a
 * unit's server data.
 */
#include "game/core/hub/Managers.h"

#include "game/account/Notifications.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/GiftManager.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/army/FollowerManager.h"
#include "game/army/HeroesManager.h"
#include "game/army/ProcessesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/StatsManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/data/player/Player.h"
#include "game/economy/boosters/UserBoosters.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/economy/offers/SpecialDealManager.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/events/daily/DailyChallengeManager.h"
#include "game/events/jobs/Achievements.h"
#include "game/events/jobs/JobManager.h"
#include "game/events/tournament/TournamentController.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/NewItemManager.h"
#include "game/layout/WorldBuilder.h"
#include "game/render/ui/DayCycleManager.h"
#include "game/social/BattleLogManager.h"
#include "game/worldentry/loader/WorldLoader.h"

// Asked anew at each call, because a newer hub takes the place of the earlier one and the answers
// must then come from its fields.
static Ptr<Velmo::Game> Hub() { return Velmo::Game::Instance; }

// The only accessor that goes by the player instead of the hub. Without a battle it gives null, so
// a caller has to expect that even while the game runs.
Ptr<CombatManager> Managers::Combat() {
    auto battle = Player::Combat();
    return battle ? battle->Manager : nullptr;
}
// Null can mean that there is no hub or that the hub has no such manager. This holds for the
// accessors below as well, so check the result itself and not just the hub.
Ptr<HeroesManager> Managers::Heroes() { return Hub() ? Hub()->HeroesManager : nullptr; }
Ptr<FollowerManager> Managers::Followers() { return Hub() ? Hub()->FollowerManager : nullptr; }
Ptr<ArtilleryManager> Managers::Artillery() { return Hub() ? Hub()->ArtilleryManager : nullptr; }
Ptr<RecruitmentManager> Managers::Recruitment() { return Hub() ? Hub()->RecruitmentManager : nullptr; }
Ptr<ProcessesManager> Managers::Processes() { return Hub() ? Hub()->ProcessesManager : nullptr; }
Ptr<AttachmentManager> Managers::Attachments() { return Hub() ? Hub()->AttachmentManager : nullptr; }
Ptr<CollectionMananager> Managers::Collection() { return Hub() ? Hub()->CollectionManager : nullptr; }
Ptr<NewItemManager> Managers::NewItems() { return Hub() ? Hub()->NewItemManager : nullptr; }
Ptr<UserConsumableManager> Managers::Consumables() { return Hub() ? Hub()->UserConsumableManager : nullptr; }
Ptr<BoosterTimeManager> Managers::Boosters() { return Hub() ? Hub()->BoosterTimeManager : nullptr; }
Ptr<ChestManager> Managers::Chests() { return Hub() ? Hub()->ChestManager : nullptr; }
Ptr<SpecialDealManager> Managers::Deals() { return Hub() ? Hub()->DealManager : nullptr; }
Ptr<StatsManager> Managers::Stats() { return Hub() ? Hub()->StatsManager : nullptr; }
Ptr<EventsManager> Managers::Events() { return Hub() ? Hub()->EventsManager : nullptr; }
Ptr<JobManager> Managers::Jobs() { return Hub() ? Hub()->JobManager : nullptr; }
// The leading colons are needed because the method has the name of the class, and inside Managers
// the plain name would mean the method.
Ptr<::DailyChallengeManager> Managers::DailyChallengeManager() {
    return Hub() ? Hub()->DailyChallengeManager : nullptr;
}
Ptr<::Achievements> Managers::Achievements() { return Hub() ? Hub()->Achievements : nullptr; }
Ptr<::SoloTournament::TournamentController> Managers::SoloTournament() {
    return Hub() ? Hub()->SoloTournament : nullptr;
}
Ptr<FamilyBenefits> Managers::Benefits() { return Hub() ? Hub()->BenefitManager : nullptr; }
Ptr<GiftManager> Managers::Gifts() { return Hub() ? Hub()->GiftManager : nullptr; }
Ptr<AllianceWarManager> Managers::AllianceWars() { return Hub() ? Hub()->AllianceWarManager : nullptr; }
Ptr<BattleLogManager> Managers::BattleLog() { return Hub() ? Hub()->BattleLogManager : nullptr; }
Ptr<::WorldBuilder> Managers::WorldBuilder() { return Hub() ? Hub()->WorldBuilder : nullptr; }
Ptr<::WorldLoader> Managers::WorldLoader() { return Hub() ? Hub()->WorldLoader : nullptr; }
Ptr<DayCycleManager> Managers::DayCycle() { return Hub() ? Hub()->DayCycle : nullptr; }
Ptr<LocalNotificationManager> Managers::LocalNotifications() { return Hub() ? Hub()->LocalNotifications : nullptr; }

// Asks artillery, followers and heroes in this order and returns the first whose current upgrade
// has this process id. A manager without an upgrade is passed over, and null means that nobody has
// it. The casts give the list a single type, the common base.
Ptr<CharacterManager> Managers::GetManagerByActiveUpgradeProcessId(const std::string& id) {
    for (Ptr<CharacterManager> manager :
         {Ptr<CharacterManager>(Artillery()), Ptr<CharacterManager>(Followers()), Ptr<CharacterManager>(Heroes())})
        if (manager->currentUpgradeData && manager->currentUpgradeData->processID == id) return manager;
    return nullptr;
}
// The artillery comes first, so it would win if a follower had the same id. Going through pointers
// avoids copying the two lists. What is returned is the manager's own entry, so a change to it
// shows there too.
Shared<UnitServerData> Managers::GetServerItemById(int id) {
    for (auto* units : {&Artillery()->ServerData, &Followers()->ServerData})
        for (auto& unit : *units)
            if (unit->id == id) return unit;
    return nullptr;
}
