#pragma once
#include "game/combat/sim/field/CombatHashing.h"
#include "game/combat/sim/field/CombatInstance.h"
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/path/PathFinding.h"
#include "game/combat/sim/records/Teams.h"

// The field of one battle: it owns every object, and computes the battle step by step, 50 steps a second of game time.
// The order of everything here is part of the result. The operations stand in the files that the headings name.
class CSimulationLogic final : public ICombatField {
public:
    static constexpr int GroupOffset = 100000;
    static constexpr int TargetWallSyncRange = 5;
    static constexpr int WallInPathBonus = 10;
    static constexpr int MAX_HEALER_PER_TARGET = 3;

    // Like all events of the simulation they belong to the thread that runs the battle.
    static inline thread_local Event<int> OnStepReached;
    static inline thread_local Event<int, const CSDraw::Base&> OnDrawActionAdded;  // (due step, command)
    static inline thread_local Event<CsObject*, bool> OnObjectStateChanged;        // (object, added)
    static inline thread_local Event<const Map<int2, CsBuilding*>&, const Set<int2>&> OnAllBuildingsPlaced;
    static inline thread_local Event<> OnFieldInit;

    explicit CSimulationLogic(CombatInstance* combat);
    ~CSimulationLogic() override;

    CombatInstance* const combat;
    int flagsDeployed = 0;
    List<HeroInstanceInfo::SubStat> attackerSubstats;
    List<HeroInstanceInfo::SubStat> defenderSubstats;
    Map<int, Shared<HeroInstanceInfo>> attackerHeroes;  // Not yet deployed, as `attackerUnits`.
    Map<MiniCharInfo, int> attackerUnits;
    Map<int, List<std::string>> damages;  // Debug damage log by combat index.
    List<std::string> deaths;
    List<std::string> spawns;
    CsBuilding* headquarters = nullptr;

    // field/CSimulationLogic.cpp: the battle as a whole, the player's input, queries by index.
    void ResetField();
    void SetToStepZero() { ResetField(); }
    bool RunNextStep();
    bool RunUntilStep(int step);
    void RunAllSteps();
    void EnsureCombatStarted();
    void Finish() { isActive = false; }
    bool IsWarmup() const { return isWarmup; }
    bool CanEndByTime() const;

    bool AddDeploy(int2 pos, const Shared<UnitRecruitmentCombatContainer>& container, TeamType team, int delay);
    bool AddAbility(int2 pos, CsHero& hero);
    bool AddPassiveAbility(int2 pos, CsHero& hero) override;
    bool UseAttackerUnit(int id, int level, bool isDonated) override;
    bool UseAttackerHero(int id, Shared<HeroInstanceInfo>& info) override;
    bool IsRedZone(int2 pos) override;
    bool IsWalkableChunk(int2 cell) override;
    List<int2> GetDeployableChunks(int2 pos, int radius) const;
    int2 GetSorvikPos(float x, float z) const;
    void AddExtraAliveUnit() override { ++_aliveAllyUnits; }
    void OnEffectAdded(CsObject& object) override;
    void OnDisturbed(CsObject& object) override;

    CsObject* GetObject(int idx) override;
    static CsGroupType ObjectGroupType(int idx) { return static_cast<CsGroupType>(idx / GroupOffset); }
    static int GetCollectionIdx(int idx) { return idx % GroupOffset; }
    static int GetOffsetIdx(int idx, CsGroupType type) { return idx + static_cast<int>(type) * GroupOffset; }
    List<CsUnit*> Units() const;  // Healers last.
    const std::vector<CsBuilding*>& Buildings() const { return _buildings; }
    const std::vector<CsUnit*>& Defenders() const { return _defenders; }
    List<CsUnit*> GetUnits(TeamType team) const;
    CsBuilding* GetBuilding(const std::function<bool(CsBuilding&)>& test) const;

    void FieldAddVisual(int delay, const CSDraw::Base& data) override;
    void FieldApplyBuff(CsObject& target, const BuffFactory& factory) override { target.ApplyBuff(factory); }
    bool FieldRemoveAbilityPoints(int amount) override;
    CombatHashing& Hash() override { return _hash; }
    CSimulationResults* Results() override;
    std::array<int, 5> ResultHash() const;

    // field/ArmySetup.cpp: armies, placing of units, bonuses.
    void InitUnits();
    CsUnit* FieldAddUnit(std::unique_ptr<CsUnit> unit) override;
    void ApplyUnitPerks(CsUnit& unit);
    void ApplySubstats(CsUnit& unit);

    // field/Damage.cpp: every change of hit points, deaths, buildings that enter, leave or turn into ghosts.
    void FieldDoAttack(CsObject* source, CsObject* target, int damage, int radius, DamageInfo info) override;
    void RemoveHealthInArea(CsObject* source, int2 pos, int value, int radius, TeamType sourceTeam, bool targetEnemies,
                            DamageInfo info);
    void FieldDamageSingle(CsObject* source, CsObject* target, int damage) override;
    void FieldDamageSingle(CsObject* source, CsObject* target, int damage, DamageInfo info) override;
    void DebugAddDamage(CsObject* source, CsObject& target, int value, DamageInfo info) override;
    void ChangeBuilding(CsBuilding& building, bool added);
    void SetGhosted(CsBuilding& building, bool state) override;
    void FieldSetTarget(CsObject* source, CsObject* target) override;

    // path/RangeQueries.cpp: what stands where.
    CsObjectList GetAll(CsGroupType type) override;
    CsObjectList GetAllUnits(TeamType team) override;
    CsObjectList GetObjects(CsGroupType type) { return GetAll(type); }
    CsObjectList GetObjects(TeamType team);
    CsBuilding* GetBuildingAt(int2 gridPos) override { return _pathfinding->GetBuildingAt(gridPos); }
    CsBuilding* GetBlockingBuildingAt(int2 gridPos) override { return _pathfinding->GetBlockingBuildingAt(gridPos); }
    ReachabilityIdx GetReachIdx(const CsObject& object) const;
    bool CanReach(const CsObject& object, int2 cell);
    CsObjectList GetAliveObjectsInRange(int2 pos, int range, TeamType team, bool includeUntargetable,
                                        int minRange) override;
    CsObjectList GetAliveObjectsInRange(int2 pos, int range, CsGroupType filter, bool includeUntargetable,
                                        int minRange) override;
    CsObjectList GetObjectsInSquare(CsObject& target, int radius) override;

    // path/TargetSelection.cpp: what a unit, a defence or a healer acts on.
    CsTargetAndPath FindTargetAndPathForRequest(const CsPathRequest& request);
    CsTargetAndPath FindGroundTargetAndPath(const CsPathRequest& request, int targetCount);
    CsTargetAndPath FindFlyingTargetAndPath(const CsPathRequest& request);
    CsObject* FindFlyingTarget(CsObject& source) override;
    CsObject* FindBuildingTarget(CsBuilding& building);
    CsObject* FindAirSweeperTargets(CsBuilding& building);
    CsObject* FindHealerTarget(CsUnit& healer);
    CsObject* FindHealerFollowTarget(CsUnit& healer);
    CsObjectList GetClosestTargets(int2 origin, CsGroupType filter, bool includeWalls, int radius, int limit) override;
    CsObjectList GetClosestTargetsAvoidingWalls(int2 origin, CsGroupType filter, int radius, int limit,
                                                int wallDepth) override;
    static bool GoodTarget(const CsPathRequest& request, CsObject& target, bool& foundPriority);
    static bool GoodTarget(CsObject& source, CsObject& target, bool& foundPriority);

    // path/WallsInTheWay.cpp: when to break a wall instead of walking around it.
    CsTargetAndPath FindLastWallInPath(const CsPathRequest& request, CsObject& to, bool willHaveToGoThere);
    CsTargetAndPath FindFirstWallInPath(const CsPathRequest& request, CsObject& to);
    CsTargetAndPath FindPathRecursively(const CsPathRequest& request, CsTargetAndPath current, bool foundPriority);
    CsTargetAndPath FinalizePath(const CsPathRequest& request, CsTargetAndPath targetAndPath);
    int2 GetWreckerAttackPosition(CsBuilding& target, int2 originalPos);
    CsTargetAndPath FindWallToSmash(const CsPathRequest& request, CsObject& to);
    CsTargetAndPath FindWallSmasherTargetAndPath(const CsPathRequest& request, int targetCount);
    CsTargetAndPath FindPathToSpecifficTarget(const CsPathRequest& request);
    bool HasContinuousWalls(int2 origin, CsObject& to, int wallDepth);
    static bool IsAdjacent(const CsObject& a, const CsObject& b);
    bool SendToPoint(CsUnit& unit, int2 point);

    // path/PathSearchStep.cpp: all path requests of a step, answered together.
    void CalculatePathSearchStep();

    // path/BehaviourSteps.cpp: who acts in a step, on what and when.
    void CalculateUnitsStep();
    void CalculateGroundUnitStep(CsUnit& unit);
    void CalculateAirUnitStep(CsUnit& unit);
    void CalculateHealerStep();
    void CalculateDefendersStep();
    void CalculateBuildingsStep();
    void CalculateCommonStep(CsObject& object);
    void CalculateHeroSkillStep();
    void OnAttack(CsObject& object);

    // path/CombatGroups.cpp: units that fight as a pack.
    void CreateCombatGroup(int id, List<CsUnit*> units);
    void AddToCombatGroup(int id, CsUnit& unit);
    void DismissGroup(int id);
    void CalculateCombatGroupStep();

private:
    void ResetForRun();
    void SimulationStep();
    void Rest(CsUnit& unit, int steps);
    void WakeAttackersOf(const CsObject& target);
    void MeetGuards();
    int DistanceToGuards(const CsUnit& unit) const;
    void TurnToGuards(CsUnit& unit);
    void CheckGroundTarget(CsUnit& unit);
    void CalculateBuffsStep();
    void CalculateQueueStep();
    bool CalculateEndCondition();
    void PlaceBuildings();
    int2 ClampToMap(int2 pos) const;
    void RemoveHealth(CsObject* source, CsObject& target, int value);
    void Kill(CsObject* source, CsObject& target);
    void DebugOnUnitAdded(CsUnit& unit);
    template <class Action>
    void ForEachGoal(CsObjectType preferred, Action action);
    template <class Result>
    void ChooseForRequest(const CsPathRequest& request, bool& foundPriority, Result& result);

    CombatHashing _hash;
    std::unique_ptr<PathFinding> _pathfinding;
    std::vector<std::unique_ptr<CsObject>> _objects;  // Everything ever placed, in order of placing.
    std::vector<std::unique_ptr<CsObject>> _obstacles;
    std::vector<CsUnit*> _units;  // Attackers that aren't healers, heroes included.
    std::vector<CsBuilding*> _buildings;
    std::vector<CsUnit*> _defenders;
    std::vector<CsUnit*> _healers;
    std::vector<CsHero*> _heroes;     // Those of `_units`,
    std::vector<CsUnit*> _packUnits;  // and those that fight as a pack.
    std::vector<CsBuilding*> _armed;  // Buildings that can attack.
    bool _hasAirSweeper = false;
    std::vector<int> _restUntil;  // By attacking unit: nothing happens to it before this step.
    struct {
        std::vector<CsUnit*> living;
        int2 low, high;  // All stand between these.
        int speed;       // The fastest goes at most so far in a step.
        size_t known;    // How many defenders there were when it was made.
    } _guards;           // The defenders, as the attacking ground units of one step meet them.
    std::vector<std::pair<int, CsObject*>> _effects;     // Who has buffs or modifiers, in the order of the buff phase.
    Map<CsUnit*, CsBuilding*> _targetingWallDictionary;  // The wall that a unit was last sent to break.
    int _aliveAllyUnits = 0;
    int _aliveEnemyBuildings = 0;
    Set<CsBuilding*> _targetableBuildings;
    std::vector<std::pair<CsUnit*, CsPathRequest>> _pathRequests;
    Map<int, List<CsUnit*>> _combatGroups;
    int2 _mapSize;
    bool isWarmup = false;
    bool _isDefense = false;
    CombatWinCondition _winCondition = CombatWinCondition::None;
};
