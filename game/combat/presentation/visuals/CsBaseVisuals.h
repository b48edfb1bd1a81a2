/*
 * Declares the visible side of a simulated object and its version for buildings. The base holds
 * the link to the simulation, the health seen last and the bars, and its refresh calls the virtual
 * methods below at spawn, damage, healing and death. Most of these are empty here, so a kind
 * overrides just what it can show.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/math/int2.h"
#include "game/combat/sim/records/Visuals.h"

class BuildingData;
class BuildingRenderer;
class CombatInstance;
class CsBuilding;
class CsObject;
class HPBarMesh;
enum class TeamType;

// An object of the simulated battle as it is seen. It follows the simulation every frame and changes nothing there.
class CsBaseVisuals : public Component {
public:
    static constexpr float HideBarCooldown = 5;
    // One event for all objects; the argument tells which one died.
    static Lasting<Event<Ptr<CsBaseVisuals>>> OnDied;

    // May be unset; the bars then hang directly under the object.
    Ref<SceneObject> IndicatorContainer;
    Ref<HPBarMesh> _healthBar;
    Ref<HPBarMesh> energyBar;
    // Negative while no hiding is planned.
    float _hideBarAt = -1;  // engine time
    int _cachedHealth = 0;
    int2 _cachedPosition;
    // Keeps the low health phrase from being spoken more than once.
    bool _lowHealthTriggered = false;
    bool _firstDamageTriggered = false;
    // Set by each health change or forced refresh that leaves the object alive, so healing and
    // spawning set it too.
    bool _damageTriggered = false;
    bool _isDead = true;  // also before it is spawned
    Ref<CsObject> _data;
    // Written with each blow and otherwise read only by DebugDraw in the base.
    Vector2 positionAttacker, positionSelf, attackdirection;

    // ---- What the kinds fill
    virtual Vector3 GetRandomBulletTargetPoint(const std::optional<Vector3>& source = {}, Ptr<CsObject> data = nullptr);
    virtual Vector3 GetBulletTargetPoint(const std::optional<Vector3>& source = {}, Ptr<CsObject> data = nullptr);
    virtual void SetRotation(int rotation) {}
    virtual void PlayAttackAnimation(Ptr<CsBaseVisuals> target) {}
    virtual void RemoveAttackTargets() {}
    virtual void PlayAttackAnimation(const List<Ref<CsBaseVisuals>>& targets) {}
    virtual void PlayAttackAnimation(const Vector3& point) {}
    virtual void PlayAppearJumpAnimation(const Vector3& appearPoint) {}
    virtual void SetRogueSoloState(bool isActivated) {}
    virtual void SetStunnedState(bool isStunned) {}
    virtual void CreateLevelRenderer() {}
    virtual void PlayAnimation(CharacterAction action) {}
    // Sets _data and ends the dead state, so an override has to call it before it relies on
    // either.
    virtual void OnSpawn(Ptr<CsObject> data);
    // Runs on each refresh of a living object, changed health or not. The base version keeps the
    // energy bar up to date.
    virtual void RefreshOther(bool forceUpdate);
    // Called once per life from OnRefresh; the base version also returns the bars to their pool,
    // which an override must not lose.
    virtual void OnDie();
    virtual void OnDamage(float damagePercent, const Vector2& damageDirection) {}
    virtual void OnHeal(Ptr<CsObject> healer) {}

    Ptr<CsObject> GetData() const { return _data; }
    Ptr<CsObject> data() const { return _data; }
    bool DamageTriggerd() const { return _damageTriggered; }
    static Ptr<CombatInstance> CurrentCombat();
    // Whose colours it wears. In a defence the player's own side is the one that is attacked.
    static TeamType SideOf(const CsObject& object);
    void OnRefresh(bool forceUpdate);
    // Needs _data when it shows a bar, since heroes are treated differently from the rest.
    void SetBarState(bool value, float amount = -1);
    Ptr<HPBarMesh> GetHealthBar();
    Ptr<HPBarMesh> GetEngeryBar();
    void SetEnergyBarState(HPBarType state);

    // For developers. The first three change the battle, so players' games do nothing here
    void DebugStun();
    void DebugUnStun();
    void DebugKill();
    void DebugEnemy();
    void DebugSelect();
    void DebugDraw();

    // Hides the bar in time and runs the refresh, so an override that leaves it out freezes the
    // health display.
    void OnFrame() override;
};

// A building, a trap or an obstacle.
class CsBuildingVisuals : public CsBaseVisuals {
public:
    using MaterialType = BuildingMaterialType;

    Ref<SceneObject> holderForAliveStuff;
    Ref<engine::TextRenderer> debugHolder;
    Ref<ParticleSystem> blinker;
    Ref<SceneObject> BoosterVisual;
    Ref<BuildingRenderer> render;  // of a wall the piece placed last
    bool idleState = false;
    Ref<BuildingData> DataRef;
    // Kept so that the running attack animation can be reached again later.
    Routine _playAttackAnimation;
    float nextIdleAnimation = 0;  // engine time

    // Differs only in its capital from data() of the base, which gives the general CsObject.
    Ptr<CsBuilding> Data() const;
    static Ptr<BuildingRenderer> GetBuildingRenderer(Ptr<CsBuilding> building, Ptr<BuildingData> buildingData);
    void CreateCustomLevelRenderer(int level);
    void WearSkin();
    void CreateBooster();
    void QuickHacks();
    // Ends the idle state as soon as the fight begins.
    void HandleCombatStarted() { idleState = false; }
    void Explosion();
    void DebugText(const std::string& text, float time, const Color& color);
    static Vector2 RoundToNearestCardinal(const Vector2& v);
    void SetMaterial(MaterialType type);
    void Blink(ColorType color, float rate);

    // Only the random variant is replaced; GetBulletTargetPoint still gives the position of the
    // object.
    Vector3 GetRandomBulletTargetPoint(const std::optional<Vector3>& source = {},
                                       Ptr<CsObject> data = nullptr) override;
    void SetRotation(int rotation) override;
    using CsBaseVisuals::PlayAttackAnimation;
    // Overriding two of the three overloads would hide the one that takes a point; the using
    // declaration above keeps it callable.
    void PlayAttackAnimation(Ptr<CsBaseVisuals> target) override;
    void RemoveAttackTargets() override;
    void PlayAttackAnimation(const List<Ref<CsBaseVisuals>>& targets) override;
    void SetStunnedState(bool isStunned) override;
    void CreateLevelRenderer() override;
    void OnSpawn(Ptr<CsObject> data) override;
    void RefreshOther(bool forceUpdate) override;
    void OnDie() override;
    void OnDamage(float damagePercent, const Vector2& damageDirection) override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
    void OnDestroyed() override;
};
