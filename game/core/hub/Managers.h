/*
 * Gives all code static access to the game's managers without the hub's header. The types are only
 * declared here, so whoever calls a method of a manager has to include the header of that manager.
 * The struct has no state of its own, and a caller checks each result for null.
 */
#pragma once
#include "game/Game.h"

class Achievements;
class AllianceWarManager;
class ArtilleryManager;
class AttachmentManager;
class BattleLogManager;
class BoosterTimeManager;
class CharacterManager;
class ChestManager;
class CollectionMananager;
class CombatManager;
class DailyChallengeManager;
class DayCycleManager;
class EventsManager;
class FamilyBenefits;
class FollowerManager;
class GiftManager;
class HeroesManager;
class JobManager;
class LocalNotificationManager;
class NewItemManager;
class ProcessesManager;
class RecruitmentManager;
class SpecialDealManager;
class StatsManager;
class UserConsumableManager;
class WorldBuilder;
class WorldLoader;
struct UnitServerData;
namespace SoloTournament {
// Declared within its namespace, as a declaration outside would name a different class.
class TournamentController;
}

// Every manager of the main scene, for everybody; none while there is no game. What belongs to the player (power,
// campaign, family …) is asked of Player.
struct Managers {
    static Ptr<CombatManager> Combat();  // of the running battle
    static Ptr<HeroesManager> Heroes();
    static Ptr<FollowerManager> Followers();
    static Ptr<ArtilleryManager> Artillery();
    static Ptr<RecruitmentManager> Recruitment();
    static Ptr<ProcessesManager> Processes();
    static Ptr<AttachmentManager> Attachments();
    static Ptr<CollectionMananager> Collection();
    static Ptr<NewItemManager> NewItems();
    static Ptr<UserConsumableManager> Consumables();
    static Ptr<BoosterTimeManager> Boosters();
    static Ptr<ChestManager> Chests();
    static Ptr<SpecialDealManager> Deals();
    static Ptr<StatsManager> Stats();
    static Ptr<EventsManager> Events();
    static Ptr<JobManager> Jobs();
    // The colons tell the class from the method of the same name.
    static Ptr<::DailyChallengeManager> DailyChallengeManager();
    static Ptr<::Achievements> Achievements();
    static Ptr<::SoloTournament::TournamentController> SoloTournament();
    static Ptr<FamilyBenefits> Benefits();
    static Ptr<GiftManager> Gifts();
    static Ptr<AllianceWarManager> AllianceWars();
    static Ptr<BattleLogManager> BattleLog();
    static Ptr<::WorldBuilder> WorldBuilder();
    static Ptr<::WorldLoader> WorldLoader();
    static Ptr<DayCycleManager> DayCycle();
    static Ptr<LocalNotificationManager> LocalNotifications();
    // Returned as the common base, so a caller that needs to know which kind of manager it got has
    // to find out itself.
    static Ptr<CharacterManager> GetManagerByActiveUpgradeProcessId(const std::string& id);
    static Shared<UnitServerData> GetServerItemById(int id);  // no heroes
};
// Another way to the same answer; it is null outside a battle just like Managers::Combat.
struct CombatInfo {
    static Ptr<CombatManager> Manager() { return Managers::Combat(); }
};
