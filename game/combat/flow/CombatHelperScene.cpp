/*
 * Gathers what happened on the field into a packet, sends it to the server and names the handler
 * for the answer. OnFinishedMission is the centre: it picks the way by the kind of battle, and the
 * packet builders read stars and damage from the CombatManager, and loot and losses from
 * Player::Combat(). Values forced for the tutorial must therefore be written there before a packet
 * is built. The rest finds a hero's deployment in a replay, and stops or cheers the units on the
 * field.
 */
#include "engine/platform/Device.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CSimulationNetwork.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/replay/ReplayDataStruct.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/field/CSimulationResults.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/player/Player.h"
#include "game/data/records/VillageDocuments.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/world/grid/World.h"

// The results of battles between objects of the scene.

static Json DestroyedBuildings() { return ToJson(Player::Combat()->buildingsDestroyed); }

// Stars, damage and loot are passed in because an early completion reports fixed values, while
// buildings and units are read from the battle. A mission ID that isn't a number is sent as 0.
static Shared<DataPacket> MissionPacket(const MissionVillageDataJson& mission, CombatManager& units, int stars,
                                        int damage, int64_t cash, int64_t flowers) {
    return New<DataPacket>(Json::Object("districtId", mission.districtID, "attackId", ParseInt(mission.ID).value_or(0),
                                        "destroyed_buildings", DestroyedBuildings(), "stars", stars, "total_progress",
                                        damage, "honey_stolen", cash, "flowers_stolen", flowers, "heroes",
                                        units.GetUsedHeroesJson(false), "artillery", units.GetUsedArtilleryJson(),
                                        "followers", units.GetUsedFollowersJson()));
}

// An event's defense belongs to no district, so that field is left out for it. The waves go out
// under two names: 7 cleared waves make both "total_progress" and "wavesCleared" 7.
static Shared<DataPacket> DefensePacket(const MissionVillageDataJson& mission, CombatManager& units, int waves) {
    Json fields = Json::Object();
    if (!mission.settings.isEvent) fields.Set("districtId", mission.districtID);
    fields.Merge(Json::Object("defenseId", ParseInt(mission.ID).value_or(0), "stars", units.defenseStars(),
                              "total_progress", waves, "wavesCleared", waves, "killedUnits",
                              ToJson(Player::Combat()->defendersUsed), "defenderHeroes",
                              units.GetUsedDefenderHeroesJson()));
    return New<DataPacket>(fields);
}

// A hero that the pool doesn't find, or one without a weapon, gets no entry, so this list can be
// shorter than that of the heroes.
static Json UsedWeapons(const CharacterSnapshot& units) {
    Json list = Json::List();
    for (auto& item : units.Heroes)
        if (auto hero = Pooling::GetHero(item->id); hero && hero->Stats.Weapon)
            list.Add(Json::Object("weaponId", hero->Stats.Weapon->_id, "uniqueWeaponId", hero->Stats.uniqueServerId,
                                  "moneyStolen", hero->Stats.totalCashStolen));
    return list;
}

// Stars and percent come from the manager, loot and fallen defenders from the battle record. The
// replay is packed as JSON text inside the packet, and is an empty text when none was recorded.
static Shared<DataPacket> AttackPacket(CombatManager& units) {
    const Combat& battle = *Player::Combat();
    Json loot = Json::List();
    for (auto& robbed : battle.stolenResBuildings)
        loot.Add(Json::Object("id", robbed.uid, "crystals", robbed.crystals, "honey", robbed.honey, "damage",
                              robbed.damage));
    Json fields = Json::Object("user", battle.attackedUserID, "percent", units.totalDamage(), "stars", units.stars(),
                               "honey_stolen", battle.honeyStole, "extra_stolen", 0, "flowers_stolen",
                               battle.flowersStole, "flowers_extra", 0, "destroyed_buildings", DestroyedBuildings(),
                               "killedUnits", ToJson(battle.defendersUsed), "isRevenge", units.Settings().isRevenge);
    fields.Merge(Json::Object("usedWeapons", UsedWeapons(*units.SpawnedUnits), "lootData", loot, "gravestones",
                              Json::List(), "traps", Json::Object(), "heroes", units.GetUsedHeroesJson(false),
                              "defenderHeroes", units.GetUsedDefenderHeroesJson(), "artillery",
                              units.GetUsedArtilleryJson(), "followers", units.GetUsedFollowersJson(), "reply",
                              units.ReplayData ? ToJson(ReplaySaveable(*units.ReplayData)).Write() : "",
                              "replayVersion", engine::Device::applicationVersion));
    return New<DataPacket>(fields);
}

// Reports a full victory, 3 stars and 100 damage with no loot, ahead of the usual end. The answer
// goes to its own handler, which opens no window.
void CombatHelper::CompleteMissionEarly() {
    auto mission = missionData();
    if (!mission) return Log::Error("there is no mission to complete");
    Network::HandledRequest()->RequestCompleteMission(MissionPacket(*mission, *Manager(), 3, 100, 0, 0),
                                                      Bound(this, &CombatHelper::OnMissionCompleteEarlyResponse));
}
void CombatHelper::OnMissionCompleteEarlyResponse(HandledNetworkResponse& answer) {
    auto result = answer.GetData<QuickCombatParseHelp>();
    // Parked for later: a deferred DoResultWindow keeps these values over its own, and
    // ReceiveManualItems hands the prizes out.
    tempRewards = result.rewards;
    tempPowerWon = result.power;
    Log::Debug("100% victory case");
}

// Reports the end of a battle by its kind. Raids stay local, defense tournaments and missions have
// ways of their own, and all other kinds go out as a player attack.
void CombatHelper::OnFinishedMission(bool cheat) {
    auto host = CSimulationWorld::Instance;
    // Once the network side has sent the end of the battle, a second report from here would repeat
    // it.
    if (host && host->network && host->network->didSendCombatEnd) return;
    CombatManager& manager = *Manager();
    const WorldSettingsData settings = manager.Settings();
    bool isFirstAttack = CSimulationHacks::IsTutorialAttack1();
    if (cheat || isFirstAttack) {
        // Written into the manager itself, because the packets below read their stars and damage
        // from there.
        manager._totalDamage = 100;
        manager._stars = 3;
    }
    auto requests = Network::HandledRequest();
    auto onMission = Bound(this, &CombatHelper::OnMissionCompleteResponse);
    if (settings.combatType == CombatType::Raid) {
        auto world = Velmo::Game::Instance->ActiveWorld();
        // A raid without an identifier is always saved, as "last". One with an identifier is saved
        // under it only up to 2 stars, so 3 stars leave its save untouched.
        if (settings.specialIdentifier.empty() || manager.stars() <= 2)
            world->SaveWorld(settings.specialIdentifier.empty() ? "last" : settings.specialIdentifier, true, false,
                             false);
        return JustShowResultWindow();
    }
    if (!settings.IsDefenseTournament() && settings.combatType != CombatType::Mission) {
        if (!Tutorial::Instance() || !Tutorial::Instance()->DesyncCombat)
            return requests->Request("BattleReply", AttackPacket(manager),
                                     Bound(this, &CombatHelper::OnPlayerAttackResponse));
        // The desync combat sends no request: the handler is called at once with a made answer,
        // and its own check of the same flag skips the booking.
        auto answer = HandledNetworkResponse::FakeResponse();
        return OnPlayerAttackResponse(answer);
    }
    // A tournament defense that ended without a win takes the answer kept by
    // OnTournamentDefenseCompleted. If none was kept, nothing is sent or shown.
    if (settings.IsDefenseTournament() && !manager.didWinDefenseMission) {
        if (_lastDefenseEventResponse) OnMissionCompleteResponse(*_lastDefenseEventResponse);
        return;
    }
    auto mission = missionData();
    if (!mission) return Log::Error("there is no mission to finish");
    // Defenses report waves instead of loot, and 0 waves if the results are gone.
    if (settings.isDefense) {
        auto results = CurrentResults();
        return requests->RequestCompleteDefenseMission(
            DefensePacket(*mission, manager, results ? results->WavesCompleted() : 0), onMission);
    }
    Combat& battle = *Player::Combat();
    // The first attack takes the mission's full prize as its loot, and this has to be set before
    // the packet below reads it.
    if (isFirstAttack) {
        battle.honeyStole = mission->honey;
        battle.flowersStole = mission->elixir;
    }
    // The stars are sent as at least 1, so a mission that ends with 0 is reported with 1.
    requests->RequestCompleteMission(MissionPacket(*mission, manager, std::max(1, manager.stars()),
                                                   manager.totalDamage(), battle.honeyStole, battle.flowersStole),
                                     onMission);
}

// The replay keeps its ids as text, so the number is turned into text to compare. Null comes back
// when the data at hand are no replay or the hero wasn't deployed in it.
Shared<ReplayDataDeploy> CombatHelper::GetCapoReplayInstance(int capoId) const {
    auto record = repeatJson() ? repeatJson()->replay : nullptr;
    auto deploy = record ? record->units.Find([&](auto& one) { return one->id == ToText(capoId); }) : nullptr;
    return deploy ? *deploy : nullptr;
}

static void ForEachUnit(const CharacterSnapshot& units, const std::function<void(Character&)>& action) {
    // Heroes are reached through a reference that may be empty, while machines and followers are
    // in their lists themselves.
    for (auto& item : units.Heroes)
        if (item->heroReference) action(*item->heroReference);
    for (auto& unit : units.MachineryList) action(*unit);
    for (auto& unit : units.FollowerList) action(*unit);
}

// Goes over the dead list too, so that paths are cleared there as well. Only units not marked dead
// are told that the battle stopped.
void CombatHelper::StopAllUnitsFromAttacking() {
    auto stop = [](Character& unit) {
        unit.ResetPath();
        if (!unit.isDead) unit.OnStoppedBattle();
    };
    ForEachUnit(*Manager()->SpawnedUnits, stop);
    ForEachUnit(*Manager()->DeadUnits, stop);
}
// Machines don't cheer, and the dead list is left out.
void CombatHelper::CheerAllUnits() {
    for (auto& item : Manager()->SpawnedUnits->Heroes)
        if (item->heroReference) item->heroReference->OnCheer();
    for (auto& unit : Manager()->SpawnedUnits->FollowerList) unit->OnCheer();
}
