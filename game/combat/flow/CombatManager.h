/*
 * Declares the manager of the current battle together with the record it gives out for each used
 * unit. The phase isn't stored but asked from the simulation, while the flags, stars and snapshots
 * of a battle are kept here as plain fields. The scene's code writes units into the snapshots
 * through the Register methods, and the GetUsed methods read them back as Json or as records.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/WorldSettingsData.h"

class Character;
class Combat;
class CombatDefense;
class CombatHelper;
class World;
struct CharacterSnapshot;
struct ChestItem;
struct ReplayDataStruct;

// State gives Default without a simulation, and otherwise Warmup or Battle. The time between the
// end and the handover is marked by _finishingBattle instead.
enum class MatchState { Default = 0, Warmup = 1, Battle = 2, BattleFinished = 3 };

// One kind of unit that was used in a battle.
struct UniversalCombatUnitResultLol {
    int type = 0;  // 1 hero, 2 follower, 3 machinery
    int id = 0;
    // Both hitpoint values are filled for heroes; followers and machinery carry 0 in them.
    int currentHp = 0;
    int maxHp = 0;
    int unitsDeployed = 0;

    UniversalCombatUnitResultLol() = default;
    // The order of the arguments differs from that of the fields: {2, 5, 1, 0, 0} is one deployed
    // follower of id 5 without hitpoints.
    UniversalCombatUnitResultLol(int type, int id, int unitsDeployed, int currentHp, int maxHp)
        : type(type), id(id), currentHp(currentHp), maxHp(maxHp), unitsDeployed(unitsDeployed) {}
    void AddOneToDeployed() { unitsDeployed++; }
};

// Knows the phase of the current battle, and turns its start and its end into music, messages and the result.
class CombatManager : public BaseBehaviour {
public:
    static inline Session<int> ActiveFriendlyUnits = 0;  // characters of the scene that fight
    static inline Session<int> ActiveEnemyUnits = 0;
    Ref<Combat> _combatScript;
    Ref<CombatHelper> _combatHelper;
    Ref<CombatDefense> _combatDefense;
    float currentTimer = 0;
    int lastTimeOnUI = 0;
    Ref<World> _world;  // the attacked base
    bool canBattleEndByTimer = true;
    bool defenderVipPremium = false;
    bool attackerVipPremium = false;
    int attackerVipLevel = 0;
    int defenderVipLevel = 0;
    int _contractsAlreadyWonInMission = 0;
    int _stars = 0;        // of battles between objects of the scene, as the next
    int _totalDamage = 0;  // percent
    int victoryRankChange = 0;
    int defeatRankChange = 0;
    int _currentCombatPoints = 0;
    bool _hasDoubleCombatPoints = false;
    int _totalBuildingsDestroyed = 0;
    // Makes GetUsedHeroesJson report a loss of 0 for fallen and fielded heroes.
    bool reportFullHpHeroes = false;
    // Decides defenseStars in a defence; _stars isn't looked at there.
    bool didWinDefenseMission = false;
    bool _hqDestroyed = false;
    bool _hqDestroyedUnderMinute = false;
    bool _25percentUnderMinute = false;
    bool _50percentUnderMinute = false;
    std::string _activeElement;
    Shared<ChestItem> item;
    // A unit that fights passes through these from left to right. PrebattleUnits may be replaced
    // as a whole by a snapshot from outside, which is then shared, not copied.
    Shared<CharacterSnapshot> PrebattleUnits, SpawnedUnits, DeadUnits;
    Shared<ReplayDataStruct> ReplayData;
    // At most one of the two runs, since EndBattle stops both before it starts either.
    Routine _finishRoutine, _razeRoutine;
    // Set by EndBattle, and cleared by whichever routine gets to its end or by StopFinishing.
    bool _finishingBattle = false;

    MatchState State() const;  // as the simulation says
    // Does nothing, as the phase follows from the simulation and can't be set from here.
    void SetState(MatchState state) {}
    // Read afresh on each call, so a method that needs the same settings throughout takes one copy
    // at its start.
    WorldSettingsData Settings() const { return WorldSettingsData::Current(); }
    int stars() const { return _stars; }
    int totalDamage() const { return _totalDamage; }
    int defenseStars() const;
    bool maximumDamage() const;
    bool HasDoublePoints() const { return _hasDoubleCombatPoints; }
    void SetHasDoublePoints(bool value) { _hasDoubleCombatPoints = value; }
    bool FinishingBattle() const { return _finishingBattle; }
    bool HqDestroyed() const { return _hqDestroyed; }
    bool HqDestroyedUnderMinute() const { return _hqDestroyedUnderMinute; }
    bool Percent25UnderMinute() const { return _25percentUnderMinute; }
    bool Percent50UnderMinute() const { return _50percentUnderMinute; }
    int contractsAlreadyWonInMission() const { return _contractsAlreadyWonInMission; }
    void SetContractsAlreadyWonInMission(int stars) { _contractsAlreadyWonInMission = stars; }
    const std::string& ActiveElement() const { return _activeElement; }
    void SetActiveElement(const std::string& element) { _activeElement = element; }
    // Any element other than grass and water, and none at all, gives 0.
    int ActiveElementType() const { return _activeElement == "grass" ? 2 : _activeElement == "water" ? 1 : 0; }

    void OnCoreDestroyed() { _hqDestroyed = true; }
    void StartNewMatch();
    void StartCombat();
    void OnCombatFinished();
    void EndBattle(bool cheat);
    void EndBattleWithoutCombat();
    void OnForceReplayExit();
    void OnEndBattleAfterDelay(bool cheat);
    Routine FinishAfterDelay();
    Routine RazeBuildings();  // what a lost defence ends with
    void StopFinishing();

    // ---- The attacker's characters on the scene
    void RegisterBattleStarpSnapShot(const Shared<CharacterSnapshot>& snapshot) { PrebattleUnits = snapshot; }
    // Ignores null and enemies, as RegisterTroopDeath does, so the snapshots hold the player's
    // side.
    void RegisterCharacterForBattle(Ptr<Character> character);
    void RegisterTroopDeath(Ptr<Character> character);
    Json GetUsedDefenderHeroesJson();
    // With forceRemoveHP the heroes still waiting are listed too.
    Json GetUsedHeroesJson(bool forceRemoveHP);
    Json GetUsedArtilleryJson();
    Json GetUsedFollowersJson();
    // Heroes come first, then soldiers, then machinery.
    List<UniversalCombatUnitResultLol> GetAllUsedUnits();
    List<UniversalCombatUnitResultLol> GetUsedHeroes();
    List<UniversalCombatUnitResultLol> GetUsedSoldiers();
    List<UniversalCombatUnitResultLol> GetUsedMachinery();

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
