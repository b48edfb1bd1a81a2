/*
 * Declares the layers of a character that stands in a world: PathAgent holds movement and stun
 * flags, Character adds targets, timers, looks and walks at home, and Unit adds a level and combat
 * stats. State sits in public fields that helpers write directly; CharacterParts, for one,
 * replaces the model and switches the target flags. charData has to be set before a model is
 * dressed or made, since both steps read it. Being in an attack has no flag of its own and follows
 * from _attackTarget.
 */
#pragma once
#include "game/combat/flow/deploy/CombatScenario.h"
#include "game/world/objects/WorldObject.h"

// Declared only, which is enough for the Ref fields and the signatures below. Code that calls into
// one of these needs its own header, as CharacterParts.cpp does for CharacterLevelRenderer and
// VisualizationLogic.
class CharacterData;
class CharacterEffects;
class CharacterLevelRenderer;
class Chunk;
class FamilyHideout;
class ProjectileBase;
class RallyPoint;
class VisualizationLogic;
enum class ProjectileType;
struct AbilityEffectContainer;
struct EquippedItemData;
struct UnitRecruitmentCombatContainer;
struct WorldSettingsData;

// Something that walks on the grid of a world.
class PathAgent : public WorldObject, public ICombatRecordable {
public:
    bool isMovingToTarget = false;
    bool isStunned = false;
    bool isFlying = false;  // thrown up by a trap
    bool isDead = false;
    bool isDeployed = false;
    bool isPaused = false;  // stands still for an animation
    bool isClone = false;
    bool showPathLines = false;
    bool manualUpdate = true;
    bool manualUpdateWait = false;
    // CharacterParts and CharacterSnapshot read the id through this without a null check, so set
    // it before handing the character to either.
    Ref<CharacterData> charData;
    Ref<VisualizationLogic> _visualLogic;
    float stunTime = 0;  // seconds

    // CombatStart, ResetPath and CombatEnded have empty bodies instead of being pure, so a
    // subclass overrides just those it needs.
    void CombatStart() override {}
    // Follows Enabled alone unless a subclass overrides it; isDead, isStunned and isPaused play no
    // part here.
    virtual bool IsActive() const { return Enabled(); }
    virtual void OnResetFlags();
    virtual void OnSpawnCompleted();
    virtual void ResetPath() {}
    void CombatEnded() override {}

    bool isManualUpdate() const { return manualUpdate; }
    // The result can be null. CharacterParts::AnimateModel checks for that and then leaves the
    // model without animation.
    Ptr<VisualizationLogic> visualLogic();
    // Drops the flag only; the waypoints in Character::_path stay as they are.
    void OnClearPath() { isMovingToTarget = false; }
    void ToggleAgentStopped(bool active) { isMovingToTarget = false; }
    void OnStunTroop(float time);
    void OnExitStun();
    void OnPushToPosition(const Vector3& pos) {}
    bool IsDefenderHero() const;
};

// A unit or a hero that stands on a world: in a camp, on an altar, or put there by a building. Battles are shown by
// `CsCharacterVisuals` instead.
class Character : public PathAgent {
public:
    // Goes together with isTargettable: CharacterParts::BecomeTarget and LeaveBattle change both,
    // while SetCanHit changes this one alone.
    bool _canHit = false;
    float _attackTimer = 0;  // seconds
    float _hitpointDecreaseTimer = 0;
    float _deployBoostTimer = 0;
    bool _deployBoostActive = false;
    Ref<Chunk> locationChunk;
    int searchPathState = 0;
    // CharacterSnapshot reads this both when a unit is added and when it is removed, so keep it
    // unchanged while the unit is listed there.
    bool isAttacker = true;
    List<Shared<AbilityEffectContainer>> activeEffects;
    // Null while the character has no model. CharacterParts::DestroyModel resets it to null, and
    // Dress does nothing without it.
    Ref<CharacterLevelRenderer> LevelRenderer;
    List<Vector3> listAttackTargetPositions;
    Ref<CharacterEffects> _characterEffects;
    bool didShowAttackSpot = false;
    bool ingoreMovementUpdate = false;
    Ref<RallyPoint> placedArmyCamp;  // where it lives, as the next
    Ref<FamilyHideout> placedHideout;
    Ref<SceneObject> shadowToManage;
    Ref<WorldObject> actualAttackObject;
    int _currentColorSchemeId = 0;  // of its skin
    bool forceWallAttack = false;
    Ref<WorldObject> _attackTarget;
    List<Vector3> _path;
    int _waypointIndex = 0;
    Ref<WorldObject> currentPriority;  // who taunted it
    Event<> LocationChanged;
    bool campWalking = false;
    // Starts at two seconds, unlike the timers above, which start at zero.
    float campWaitForMove = 2;  // seconds
    Vector3 campWalkTarget;
    bool needResetHomeVisit = false;
    Vector3 primaryWorldWalkTarget;
    bool PrimaryWorldWalk = false;
    // May be empty, as that is the default in FindPrimaryWorldPathAndGo. Test it before the call,
    // because calling an empty std::function throws.
    std::function<void(Ptr<Character>)> primaryWorldWalkFinishedCallback;

    // ---- Coming and going
    virtual void OnCharacterAddedToCombat(bool spawnFromCombatDeploy);
    void Initialize(const Shared<UnitRecruitmentCombatContainer>& originItem, bool spawnFromCombatDeploy);
    void ReplayAddSpawn(const Vector3& position, int level);
    void OnPrepareForCombat();
    virtual void OnStoppedBattle();
    void OnCheer();
    void UpdatePosition();

    // ---- Looks
    Ptr<CharacterEffects> characterEffects();
    void ReturnLevelRendererToPool();
    int currentColorSchemeId() const { return _currentColorSchemeId; }
    // Stores the id and does not touch the model. The renderer gets the color when
    // CharacterParts::Dress next runs.
    void SetColorSchema(int colorSchemaId) { _currentColorSchemeId = colorSchemaId; }
    void OnSkinChanged(const Shared<EquippedItemData>& equippedItemData, bool isEquipped);
    void RefillHealthBar();
    void OnShootSound();
    void OnReloadSound();
    void AddEffect(const Shared<AbilityEffectContainer>& effect, int abilityLevel) {}
    void RemoveEffect(const Shared<AbilityEffectContainer>& container);

    // ---- Targets
    bool canHit() const { return _canHit; }
    void SetCanHit(bool value) { _canHit = value; }
    Ptr<WorldObject> AttackTarget() const { return _attackTarget; }
    void SetAttackTargetObject(Ptr<WorldObject> target);  // and listens to what happens to it
    virtual void OnTargetReached();
    virtual void SetAttackTarget(Ptr<WorldObject> worldObject, bool overrideTargetPositions,
                                 const Vector3& overrideVec);
    void UnregisterCurrentTarget();
    void RegeneratePath();
    // This and DebugClearPath go straight to RegeneratePath, so a change there reaches their
    // callers too.
    void OnCancelWallAttack() { RegeneratePath(); }
    void DebugClearPath() { RegeneratePath(); }
    void OnTargetLocationChanged();
    void OnAttackTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    float GetAttackRangeToTarget(Ptr<WorldObject> target) const;
    float AttackDelay() const;  // seconds
    // Derived from the target, so clearing _attackTarget is what ends the attack.
    bool isAttacking() const { return _attackTarget != nullptr; }
    float pathSafeOffest() const;
    bool CanBeTaunted() const;
    void Taunt();
    bool MatchesSpecialBuildingPriority(Ptr<WorldObject> target) const;
    void RefreshAttackTimer(bool newBuilding);
    void RemoveAttackTimer() { _attackTimer = 0; }
    Vector3 _nextWaypoint() const;
    void OnManageFlying(bool value);
    void UseReplayCheckPoint(int chunkId) {}
    Ptr<ProjectileBase> MakeProjectile(ProjectileType type);
    Ptr<ProjectileBase> MakeProjectile(const std::string& id);

    // ---- Walks at home
    void FindPrimaryWorldPathAndGo(const Vector3& target, std::function<void(Ptr<Character>)> callbackOnFinish = {});
    void FinishWalk();
    void PrimaryWorldWalkFinished();
    void WorldChanged(const WorldSettingsData& newWorld);
    void ForcePlaceUnitOnCamp();
    void OnCancelMoveBecauseOfCampMove(bool forceValue);
    void OnRestorePositionInCamp();

    Vector3 healthPosition() const override;
    Vector3 healthRotation() const override;
    void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) override;
    void OnDie(ObjectDeathReason reason) override;
    void CreateLevelRenderer() override;
    // Replaces the version in PathAgent; the other overrides in this group replace methods that
    // come from further up.
    void OnSpawnCompleted() override;
    void Destroy() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDestroyed() override;
};

// Any character but a hero.
class Unit : public Character {
public:
    Shared<UnitRecruitmentCombatContainer> inData;  // none when it is made from its definition alone

    int UnitLevel() const;
    void OnFirstTimeAppear() override;
    void CalculateCombatStats() override;
    void ModifyCombatStats() override;
};

// A thing that could be attacked, and how far it is.
struct AttackTargetProperties {
    Ref<WorldObject> worldObject;
    List<Vector3> pathTo;
    float DistanceFromAttacker = 0;
    int ChunksOnLine = 0;

    // Declaring this constructor removes the default one, so an entry can't be made without an
    // object and a position. The first parameter hides the field of the same name inside the
    // constructor.
    AttackTargetProperties(Ptr<WorldObject> worldObject, const Vector3& attackerPosition);
    int ChunksOnPath() const;
};
