#pragma once
#include "game/combat/presentation/ActiveCombatStats.h"
#include "game/combat/sim/records/Teams.h"

class Chunk;
class DescriptionMarker;
class Hero;
class HPBar;
class WarningMarker;
class World;
enum class DebuffEnum;

// Why an object's hit points ran out. Only a death in combat enters the battle's record.
enum class ObjectDeathReason { DiedInCombat = 0, DuringInitialization = 1, DuringAnimation = 2 };

// What a hero's gear laid on an object.
struct DebuffObj {
    DebuffEnum Type{};
    float Expire = 0;  // engine time in seconds
    Ref<Hero> Source;
    int Value = 0;
    bool IsPrecent = false;
};

// A rectangle on the ground.
struct Zone {
    float zMin = 0;
    float zMax = 0;
    float xMin = 0;
    float xMax = 0;

    Zone() = default;
    Zone(float xMin, float xMax, float zMin, float zMax) : zMin(zMin), zMax(zMax), xMin(xMin), xMax(xMax) {}
};

struct BuildingException : Error {
    using Error::Error;
};
struct EnvironmentException : Error {
    using Error::Error;
};

// The base of everything with hit points on the grid of a world: what is placed, and who walks. Hits, healing and death
// pass through here and are announced on the object's dispatcher, where its world hears them too.
class WorldObject : public BaseBehaviour {
public:
    Ref<World> _world;
    Ref<HPBar> _healthBar;
    bool active = true;
    bool isTargettable = true;
    bool IsLocalObject = false;   // the server doesn't know it
    bool isTransforming = false;  // stays a target meanwhile
    ActiveCombatStats Stats;
    TeamType _teamType = TeamType::Friendly;
    List<Ref<Chunk>> _chunks;
    Ref<WorldObject> lastAttacker;
    Ref<WorldObject> _shieldField;
    bool forcedMove = false;  // the next taking of cells counts as a move
    Ref<SceneObject> _projectileTarget;
    float disableIconY = 0.5f;
    bool showHealthBar = true;
    Ref<DescriptionMarker> _d_marker;
    Ref<WarningMarker> _warningMarker;
    Ref<SceneObject> redTeamIndicator;
    List<DebuffObj> Debuffs;  // the newest last
    std::string replayID;
    DebuffEnum _debugDebuff{};
    bool localActive = false;  // not stunned
    Ref<SceneObject> currentDisableEffect;

    // ---- What the kinds fill
    virtual Vector3 healthPosition() const = 0;
    virtual Vector3 healthRotation() const = 0;
    virtual void OnFirstTimeAppear();
    virtual void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) {}
    virtual void OnHitpointsChanged(float hitpoints) {}
    virtual void OnDie(ObjectDeathReason reason);
    virtual void EnableMarker();
    virtual void DisableMarker();
    virtual bool RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                                 bool dealDamageToShield, bool rolledCrit);
    virtual void RefreshLevelRenderer() {}
    virtual void CreateLevelRenderer() {}
    virtual void CalculateCombatStats() {}
    virtual void ModifyCombatStats() {}

    // ---- Where it stands, whose it is
    Ptr<World> world() const { return _world; }
    bool isPlaced() const { return _world != nullptr; }
    void SetWorld(Ptr<World> world);
    TeamType teamType() const { return _teamType; }
    void SetTeam(TeamType team);      // shows the red marking too
    void SetTeamType(TeamType team);  // dresses the health bar too
    void ToggleRedIndicator(TeamType team);
    float DistanceFromCenter() const { return Object()->Position().Length(); }

    // ---- Hit points
    bool isAlive() const { return Stats.Hitpoints > 0; }
    bool hitpointsFull() const { return Stats.MaxHitpoints <= Stats.Hitpoints; }
    float ActualHitpoints() const;  // with the linked electricity towers, as the next
    float ActualMaxHitpoints() const;
    float hitpointPercentage() const { return ActualHitpoints() / ActualMaxHitpoints(); }
    float hitpointPercentageAfterValue(float value) const { return (ActualHitpoints() - value) / ActualMaxHitpoints(); }
    void SetHitpoints(float hitpoints, bool refreshHealth, ObjectDeathReason reason, bool isFromActualDamage);
    void ResetHitpoints(bool refreshHealth) {
        SetHitpoints(Stats.MaxHitpoints, refreshHealth, ObjectDeathReason::DuringInitialization, false);
    }
    void Die() { SetHitpoints(0, false, ObjectDeathReason::DiedInCombat, true); }
    void AddHitpoints(float amount, Ptr<WorldObject> source, bool isAbility);
    Ptr<HPBar> healthbar() const { return _healthBar; }
    void RefreshHealthbar();
    void ForceUpdateHealthPostiion();

    // ---- Combat values, with what linked electricity towers add
    float GetRangeMin() const;
    float GetRangeMax() const;
    float GetDamage() const;
    bool IsShielded() const { return _shieldField != nullptr; }

    // ---- Its cells; of a character the one it stands on
    const List<Ref<Chunk>>& Chunks() const { return _chunks; }
    Ptr<Chunk> rootChunk() const;
    Ptr<Chunk> midChunk() const;
    Ptr<Chunk> randomChunk() const;
    List<Ref<Chunk>> OutlineChunks() const;       // the border in one walk
    List<Ref<Chunk>> FrontOutlineChunks() const;  // its first half
    List<Ref<Chunk>> UpSideChunks() const;
    List<Ref<Chunk>> RightSideChunks() const;
    List<Ref<Chunk>> PathfindingChunks() const;  // those that nobody walks over
    Ptr<Chunk> randomOutlineChunk() const;
    Ptr<Chunk> RandomFrontChunk() const;
    Ptr<Chunk> GetClosestChunk(const Vector3& worldPos, float& distanceSqr) const;

    // ---- Where shots go
    Vector3 ProjectileTarget() const;  // for a shot without a source
    bool hasProjectileTarget() const { return _projectileTarget != nullptr; }
    Vector3 GetProjectileTarget(const Vector3& source) const;

    // ---- Markers and the effect of a defence that is switched off
    Ptr<DescriptionMarker> dMarker();  // made on first use, as the next
    Ptr<WarningMarker> wMarker();
    void EnableMarker(const std::string& title, int visualTemplate);  // a `DescriptionMarker::VisualTemplate`
    void ToggleWarningMarker(bool state);
    void SetActiveState(bool state, bool isProcessing);

    void OnFixedTick() override;
};
