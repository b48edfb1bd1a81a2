/*
 * Follows a battle from warmup to its end and reports what was used in it. The simulation's
 * events, bound in OnEnabled, drive the phases: StartNewMatch and StartCombat change the music and
 * tell the game, and EndBattle starts one of two delayed routines that hand the battle over to
 * CSimulationWorld. _finishingBattle spans that delay and keeps a second end from being counted.
 * Beside this, characters move from PrebattleUnits to SpawnedUnits to DeadUnits, and the reports
 * of used units are read from these snapshots.
 */
#include "game/combat/flow/CombatManager.h"

#include "game/account/Analytics.h"
#include "game/account/Audio.h"
#include "game/account/MiddlewareAudio.h"
#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/boot/SystemController.h"
#include "game/characters/scene/CharacterSnapshot.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/combat/scenebattle/Infantry.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/records/VillageDocuments.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/HeroPedestal.h"
#include "game/world/grid/World.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"
#include "game/worldentry/worlds/WorldManager.h"

// Names the same values as the enum in the header, so a new phase has to be added in both places.
ENUM(MatchState, Default, Warmup, Battle, BattleFinished)
FIELDS(UniversalCombatUnitResultLol, type, id, currentHp, maxHp, unitsDeployed)
FIELDS(CombatManager, BASE(BaseBehaviour))

static Ptr<CSimulationLogic> Field() {
    // Null whenever no battle is current. State relies on that; WeakenHeadquartersForLesson and
    // RazeBuildings use the result unchecked and so need a running battle.
    auto battle = CSimulationWorld::CurrentCombat();
    return battle ? battle->Logic.get() : nullptr;
}

MatchState CombatManager::State() const {
    auto field = Field();
    // The phase is worked out anew on each call. A battle that is over still counts as Battle
    // until the simulation lets go of it; FinishingBattle tells the two apart.
    return !field ? MatchState::Default : field->IsWarmup() ? MatchState::Warmup : MatchState::Battle;
}
int CombatManager::defenseStars() const {
    if (!Settings().isDefense) return stars();
    // A defence knows no partial success: it is worth three stars or none.
    return didWinDefenseMission ? 3 : 0;
}
// In the home world the best result is no damage at all, elsewhere it is 100 percent. A total of
// 100 is thus the maximum in an attack, but not at home.
bool CombatManager::maximumDamage() const { return totalDamage() == (Settings().isHomeWorld ? 0 : 100); }

// ---- The phases ---------------------------------------------------------------------------------------------------

void CombatManager::StartNewMatch() {
    WorldSettingsData settings = Settings();
    // An alliance war goes before a solo tournament if both flags are set.
    MusicManager::PlayNewBackground(settings.isAllianceWarAttack      ? MusicType::AllianceWarPreBattle
                                    : settings.isSoloTournamentAttack ? MusicType::SoloTournamentpreBattleTheme
                                                                      : MusicType::Prebattle);
    EventsManager::TellGame("Combat/Warmup");
}

// The tutorial's first headquarters falls soon.
static void WeakenHeadquartersForLesson() {
    auto dialogue = Tutorial::Dialogue();
    auto step = dialogue ? dialogue->currentTutorial() : nullptr;
    // Any other step, or no dialogue at all, leaves the headquarters at full strength.
    if (!step || step->Id != "LEARN_TO_ATTACK") return;
    // Health and maximum are lowered together, so the building still looks unhurt: with a maximum
    // of 1000 both become 400.
    if (Ptr<CsBuilding> core = Field()->headquarters)
        core->hp = core->stats.maximumHealth = ToInt(0.4f * float(core->stats.maximumHealth));
}

// How the player does in campaign and ranked battles.
static void LogProgress(Ptr<CombatHelper> helper, const WorldSettingsData& settings, const char* ranked,
                        const std::function<void(GameplayAnalytics&, const std::string&, const std::string&)>& log) {
    // Multiplayer battles are logged under a fixed name with the text in ranked as their id,
    // missions under their district and their own id. Other combat types log nothing, nor does a
    // mission whose data is missing.
    if (!GameplayAnalytics::Instance) return;
    if (settings.combatType == CombatType::Multiplayer) log(*GameplayAnalytics::Instance, "Multiplayer", ranked);
    if (settings.combatType != CombatType::Mission) return;
    if (auto mission = helper ? helper->missionData() : nullptr)
        log(*GameplayAnalytics::Instance, mission->districtID, mission->ID);
}

void CombatManager::StartCombat() {
    Guard("the start of a battle", [&] {
        WorldSettingsData settings = Settings();
        MusicManager::PlayCombatMusic();
        // Played after the common battle music, so that the war theme is the last one asked for.
        if (settings.isAllianceWarAttack) MusicManager::PlayNewBackground(MusicType::AllianceWarBattle);
        // Done before the message goes out, so listeners to it already find the lowered health.
        WeakenHeadquartersForLesson();
        EventsManager::TellGame("Combat/Started");
        // Replays and defences get the music and the message, but aren't logged as a level the
        // player started.
        if (settings.isReplay || settings.isDefense) return;
        LogProgress(_combatHelper, settings, "0",
                    [](auto& analytics, auto& name, auto& id) { analytics.LogLevelStart(name, id); });
    });
}
void CombatManager::OnCombatFinished() {
    Guard("the end of a battle", [&] { EndBattle(false); });
}

void CombatManager::EndBattle(bool cheat) {
    WorldSettingsData settings = Settings();
    auto battle = CSimulationWorld::CurrentCombat();
    // The division drops the unfinished second. Without a battle the time is 0.
    int seconds = battle && battle->Logic ? battle->Logic->Step() / CSConverter::StepsInSecond : 0;
    // Only a tutorial that isn't done hears of the time running out, and only if the battle ended
    // in exactly the last second of combatTime.
    if (!Tutorial::IsDone() && seconds == settings.combatTime) EventsManager::TellGame("Combat/OutOfTime");

    if (settings.isReplay) {
        // A replay starts no routine and doesn't set _finishingBattle; the viewer leaves by the
        // button.
        if (!settings.isBattleReplay) HudManager::Instance->Replay->ShowFinishButton();
    } else {
        // A second end during the delay stops here, before the message and the analytics, so one
        // battle is logged once.
        if (_finishingBattle) return;
        _finishingBattle = true;
        // A troop still being dragged from the bar is let go, as the battle it was meant for is
        // over.
        if (auto bar = CombatInventory::Current()) bar->BreakDrag();
        // Needs results to call a defence lost; without them the ordinary ending is taken.
        bool isLost = settings.isDefense && battle && battle->Results && !battle->Results->wonDefenseMission;
        _finishRoutine.Stop();
        _razeRoutine.Stop();
        // The tutorial's defence ends the plain way even when lost, so its base isn't razed.
        if (isLost && !CSimulationHacks::IsTutorialDefense())
            _razeRoutine = StartRoutine(RazeBuildings());
        else
            _finishRoutine = StartRoutine(FinishAfterDelay());
    }
    // After a lost defence listeners hear this message twice: now, and again when RazeBuildings is
    // through.
    EventsManager::TellGame("Combat/Finished");
    if (settings.isReplay || !battle || !battle->Results) return;
    // One star is enough for a completed level; with none it counts as failed, whatever the
    // damage. The damage is sent either way.
    int stars = battle->Results->Stars(), damage = battle->Results->totalDamage;
    LogProgress(_combatHelper, settings, "Default", [&](auto& analytics, auto& name, auto& id) {
        stars > 0 ? analytics.LogLevelComplete(name, id, damage) : analytics.LogLevelFail(name, id, damage);
    });
}

static void HandOver() {
    if (CSimulationWorld::Instance) CSimulationWorld::Instance->FinishCombat();
}

Routine CombatManager::FinishAfterDelay() {
    co_await RealSeconds(2);
    // Released before the handover, so that an end arriving from then on isn't swallowed.
    _finishingBattle = false;
    Log::Debug("the battle has ended");
    SystemController::ForceGC();
    co_await NextFrame();
    HandOver();
}

static List<int> NearestFirst(CSimulationLogic& field) {
    // Without a headquarters the distances are measured from a default int2.
    int2 centre = field.headquarters ? field.headquarters->Position() : int2();
    List<std::pair<int64_t, int>> far;
    for (CsBuilding* building : field.Buildings()) {
        int2 way = building->Position() - centre;
        // Widened before squaring, since 50000 * 50000 is already more than a 32-bit int holds.
        // The root isn't needed for sorting: an offset of (3, 4) gives 25 and comes before (0, 6)
        // with 36.
        int64_t x = way.x, y = way.y;
        // The index is kept instead of the pointer, because RazeBuildings sleeps between its blows
        // and looks each building up again.
        far.Add({x * x + y * y, building->combatIdx});
    }
    far.SortBy([](auto& one) { return one.first; });
    List<int> order;
    for (auto& one : far) order.Add(one.second);
    return order;
}

Routine CombatManager::RazeBuildings() {
    // The order is fixed once at the start, so the destruction spreads outward from the
    // headquarters.
    List<int> order = NearestFirst(*Field());
    for (int index : order) {
        CsObject* building = Field()->GetObject(index);
        // A building may have fallen before its turn comes. Those skipped cost no time, as the
        // pause follows only a real blow: 50 standing buildings take about 1.5 seconds, and the
        // last second is added to that.
        if (!building->IsAlive() || building->baseStats.objectType == CsObjectType::Untargetable) continue;
        // There is no attacker, hence the null.
        Field()->FieldDamageSingle(nullptr, building, CSAction::SelfDestruct::BigDamage);
        co_await RealSeconds(0.03);
    }
    co_await RealSeconds(1);
    _finishingBattle = false;
    EventsManager::TellGame("Combat/Finished");
    HandOver();
    // Comes after the handover, when the battle has already been given up.
    if (auto army = Managers::Recruitment()) army->CheckBackpackTransfer();
}

// Whoever leaves a battle or begins the next one doesn't see this one's end any more.
void CombatManager::StopFinishing() {
    _finishRoutine.Stop();
    _razeRoutine.Stop();
    // The stopped routines can't reset this themselves any more; if it stayed set, EndBattle would
    // ignore the end of the next battle.
    _finishingBattle = false;
}

// Brings back the state of the home village when no simulated battle is to be finished: music,
// ambience, an emptied simulation and a scenario set to None. The primary world and the battle may
// both be missing.
void CombatManager::EndBattleWithoutCombat() {
    MusicManager::PlayHomeMusic();
    if (auto home = WorldManager::Instance ? WorldManager::Instance->GetWorldById(WorldId::primary) : nullptr)
        home->ToggleAmbience(true);
    if (auto battle = CSimulationWorld::CurrentCombat()) battle->Clear();
    if (Ptr<CombatScenario> scene = _combatScript->Scenario) scene->Initialize(CombatScenario::State::None);
}
void CombatManager::OnForceReplayExit() { _combatHelper->StopAllUnitsFromAttacking(); }
void CombatManager::OnEndBattleAfterDelay(bool cheat) {
    // The message goes out before the helper closes the mission, so listeners still run ahead of
    // that.
    EventsManager::TellGame("Combat/Finished");
    _combatHelper->OnFinishedMission(cheat);
}

// ---- The attacker's characters on the scene -----------------------------------------------------------------------

static bool IsEnemy(Character& character) {
    auto unit = As<Unit>(&character);
    // A character that isn't a Unit, or has no inData yet, doesn't count as an enemy.
    return unit && unit->inData && unit->inData->teamType == TeamType::Enemy;
}

void CombatManager::RegisterCharacterForBattle(Ptr<Character> character) {
    if (!character || IsEnemy(*character)) return;
    // The lambda is generic so that each cast below reaches the snapshot's overload for that type.
    // Removing and adding go together; otherwise a unit would be reported from two snapshots.
    auto move = [&](auto unit) {
        PrebattleUnits->Remove(unit);
        SpawnedUnits->Add(unit);
    };
    if (auto hero = As<Hero>(character)) move(hero);
    if (auto infantry = As<Infantry>(character)) move(infantry);
    if (auto machinery = As<Machinery>(character)) move(machinery);
}
void CombatManager::RegisterTroopDeath(Ptr<Character> character) {
    // Asks the character's own team as well, which catches enemies that carry no inData.
    if (!character || IsEnemy(*character) || character->teamType() == TeamType::Enemy) return;
    auto move = [&](auto unit) {
        SpawnedUnits->Remove(unit);
        DeadUnits->Add(unit);
    };
    if (auto hero = As<Hero>(character)) move(hero);
    if (auto infantry = As<Infantry>(character)) move(infantry);
    if (auto machinery = As<Machinery>(character)) move(machinery);
}

Json CombatManager::GetUsedDefenderHeroesJson() {
    Json list = Json::List();
    auto world = Velmo::Game::Instance->SecondaryWorld();
    if (!world) return list;
    // Only heroes standing on a pedestal are listed, including those who lost nothing.
    for (auto* altar : world->GetBuildingsOfType(BuildingType::VelmoHeroPedestal))
        if (auto pedestal = As<HeroPedestal>(altar); pedestal && pedestal->placedHero)
            list.Add(Json::Object("id", pedestal->placedHero->charData->id(), "hp_lost",
                                  pedestal->placedHero->Stats.HP_lost()));
    return list;
}

Json CombatManager::GetUsedHeroesJson(bool forceRemoveHP) {
    Json list = Json::List();
    auto add = [&](const CharacterSnapshot& units, const std::function<float(Hero&)>& lost) {
        for (auto& item : units.Heroes)
            if (auto hero = Pooling::GetHero(item->id); hero && !hero->IsLocalObject)
                list.Add(Json::Object("id", item->id, "hp_lost", lost(*hero)));
    };
    // The dead report their real loss even if forceRemoveHP is set; reportFullHpHeroes turns it
    // into 0 and goes before forceRemoveHP for the living too.
    add(*DeadUnits, [&](Hero& hero) { return reportFullHpHeroes ? 0 : hero.Stats.HP_lost(); });
    add(*SpawnedUnits, [&](Hero& hero) { return reportFullHpHeroes ? 0 : forceRemoveHP ? 1 : hero.Stats.HP_lost(); });
    // With forceRemoveHP even heroes who never entered the field are listed, each with a loss of
    // 1. reportFullHpHeroes doesn't change that.
    if (forceRemoveHP) add(*PrebattleUnits, [](Hero&) { return 1.0f; });
    return list;
}

using UnitList = List<Ref<Unit>> CharacterSnapshot::*;

// One entry for each kind that died, then for each that lives.
static Json CountedJson(const CombatManager& battle, UnitList kind) {
    Json list = Json::List();
    for (auto& units : {battle.DeadUnits, battle.SpawnedUnits}) {
        // A new map for each snapshot keeps the dead and the living apart: two dead and one living
        // unit of id 5 give an entry with amount 2 and another with amount 1.
        Map<int, int> amounts;
        for (auto& unit : (*units).*kind)
            if (int id = unit->charData->id(); id > 0) amounts.Need(id)++;
        for (auto& [id, amount] : amounts) list.Add(Json::Object("id", id, "amount", amount));
    }
    return list;
}
Json CombatManager::GetUsedArtilleryJson() { return CountedJson(*this, &CharacterSnapshot::MachineryList); }
Json CombatManager::GetUsedFollowersJson() { return CountedJson(*this, &CharacterSnapshot::FollowerList); }

// Unlike CountedJson this adds the dead and the living together and takes the id from inData. Two
// dead and one living unit of id 5 become a single entry with three deployed.
static List<UniversalCombatUnitResultLol> Counted(const CombatManager& battle, UnitList kind, int type) {
    List<UniversalCombatUnitResultLol> list;
    for (auto& units : {battle.DeadUnits, battle.SpawnedUnits})
        for (auto& unit : (*units).*kind) {
            int id = unit->inData ? unit->inData->id : 0;
            // Units without data got id 0 above and are passed over here.
            if (id <= 0) continue;
            if (auto known = list.Find([&](auto& one) { return one.id == id; }))
                known->AddOneToDeployed();
            else
                list.Add({type, id, 1, 0, 0});
        }
    return list;
}
List<UniversalCombatUnitResultLol> CombatManager::GetUsedSoldiers() {
    return Counted(*this, &CharacterSnapshot::FollowerList, 2);
}
List<UniversalCombatUnitResultLol> CombatManager::GetUsedMachinery() {
    return Counted(*this, &CharacterSnapshot::MachineryList, 3);
}
List<UniversalCombatUnitResultLol> CombatManager::GetUsedHeroes() {
    List<UniversalCombatUnitResultLol> list;
    // Heroes aren't counted up: each gets an entry of its own, with the hitpoints it has at the
    // time of the call.
    for (auto& units : {DeadUnits, SpawnedUnits})
        for (auto& item : units->Heroes)
            if (auto hero = Pooling::GetHero(item->id); hero && !hero->IsLocalObject)
                list.Add({1, item->id, 1, ToInt(hero->Stats.Hitpoints), ToInt(hero->Stats.MaxHitpoints)});
    return list;
}
List<UniversalCombatUnitResultLol> CombatManager::GetAllUsedUnits() {
    auto list = GetUsedHeroes();
    list.AddRange(GetUsedSoldiers());
    list.AddRange(GetUsedMachinery());
    return list;
}

void CombatManager::OnCreated() {
    BaseBehaviour::OnCreated();
    _combatScript = Get<Combat>();
    _combatHelper = Get<CombatHelper>();
    _combatDefense = Get<CombatDefense>();
    // All three exist from the start, so registering and reporting can use them without a check.
    for (auto* units : {&PrebattleUnits, &SpawnedUnits, &DeadUnits}) *units = New<CharacterSnapshot>();
}
void CombatManager::OnEnabled() {
    BaseBehaviour::OnEnabled();
    CSimulationEvents::OnMatchStarted.Add(this, &CombatManager::StartNewMatch);
    CSimulationEvents::OnCombatStarted.Add(this, &CombatManager::StartCombat);
    CSimulationEvents::OnCombatFinished.Add(this, &CombatManager::OnCombatFinished);
    // Clearing the simulation also ends a delayed finish, which would otherwise act on the next
    // battle.
    CSimulationEvents::OnClear.Add(this, &CombatManager::StopFinishing);
}
void CombatManager::OnDisabled() {
    BaseBehaviour::OnDisabled();
    // Undoes OnEnabled. Without it, enabling the object again would bind the handlers twice, and
    // each phase would run twice.
    CSimulationEvents::OnMatchStarted.RemoveOwner(this);
    CSimulationEvents::OnCombatStarted.RemoveOwner(this);
    CSimulationEvents::OnCombatFinished.RemoveOwner(this);
    CSimulationEvents::OnClear.RemoveOwner(this);
}
