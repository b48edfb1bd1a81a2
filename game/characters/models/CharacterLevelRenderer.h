/*
 * Declares the base that character models build on, itself resting on a component whose animators
 * can be rested while out of sight. GetCullableAnimators links the two: the culling class leaves
 * it pure and the renderer answers with animators(). Kinds change a model by overriding the
 * virtual hooks, several of which are empty here, while colours, materials and sound loops go
 * through non-virtual methods that the kinds share. The hooks work on common state such as the
 * spawn points and _audioLoops, so an override that doesn't call the base also loses what the base
 * does with that state.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/objects/CsEnums.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/combat/sim/records/Visuals.h"

class AudioEvent;
class CharacterData;
class ColorSchemeCollection;
class CsBaseVisuals;
class CsObject;
class CsUnit;
class SpriticleBulletData;
class ColorScheme;
struct HeroInstanceInfo;
struct RimSettings;
enum class HeroState;
enum class LodQualityEnum;

// A figure whose animators rest while nobody sees it.
class CullingAnimatorEntity : public Component {
public:
    float boundingSphereSize = 1;
    Shared<engine::CullingGroup> cullingGroup;

    virtual void OnCullGroupStateChanged(bool visible);
    // Returned by value, while animators() gives a reference, so a change to this result isn't a
    // way to edit the model's own list.
    virtual List<Ref<Animator>> GetCullableAnimators() = 0;

    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroyed() override;
};

// The model of one kind of character at one level: its looks, its shadow, and the shots that fly from it.
class CharacterLevelRenderer : public CullingAnimatorEntity {
public:
    using MaterialType = CharacterMaterialType;

    // One slot for the whole program: with several models alive it refers to just one of them, so
    // code that needs a certain model must hold its own reference.
    static Ref<CharacterLevelRenderer> Instance;  // the newest
    std::string DefaultProjectileId = "GUNNER_SHOOT";
    Ref<SpriticleBulletData> DefaultAttackVisual;
    Ref<SceneObject> TargetPoint;
    // Flying kinds fall back on ProjectileSpawnPos when they have no muzzles of their own. It can
    // be null, so they test it before they shoot.
    Ref<SceneObject> ProjectileSpawnPos, ProjectileSpawnPosExtra;
    Ref<SceneObject> unitShadow;
    List<Ref<engine::SkinnedRenderer>> charMainRenders;
    List<Ref<SceneObject>> ObjectsToDisableWhenDeath;
    float ObjectDisableWhenDeathDelay = 0;  // seconds
    CharacterGroup characterGroup = CharacterGroup::None;
    bool releaseIsGround = false;
    bool TargetIsGround = false;
    bool TargetIsProjectileStartPoint = false;
    Ref<SceneObject> bodyPoint, weaponPoint;
    Ref<CharacterData> _data;
    List<Ref<Animator>> _animators;
    Tween rimAnimation;
    // Loops that a kind starts as it spawns are added here; its death hook calls StopAudioLoops
    // before it plays the last sounds.
    List<Ref<AudioEvent>> _audioLoops;
    Ref<ColorSchemeCollection> _characterColorSchemes;
    Ref<ColorScheme> CurrentColorScheme;
    Ref<CsUnit> _csunit;
    bool isRogueSolo = false;

    // ---- What the kinds fill
    virtual void OnAnimationChanged(HeroState state) {}
    virtual void OnInstantAnimationChanged(InstantCharacterAnimation state) {}
    virtual void OnDead();
    virtual void OnManageShadow(bool visible);
    // An override that needs the spawn or body points calls this base first, as the phage does. A
    // default argument is chosen by the static type of the caller's pointer, so an override should
    // repeat the same default for info.
    virtual void Initialize(Ptr<CharacterData> data, LodQualityEnum quality, const Shared<HeroInstanceInfo>& info = {});
    virtual void InitializeFromExistence(Ptr<CharacterLevelRenderer> instance);
    virtual void InitializeCustom(const Shared<HeroInstanceInfo>& info, LodQualityEnum quality, bool forUI,
                                  Ptr<CsUnit> unit = nullptr);
    virtual void InitForCombat() {}
    // Has a body, unlike the spawn hook below: an override replaces it and must stop the loops
    // itself.
    virtual void DeathAnimationExtra() { StopAudioLoops(); }
    virtual void SpawnAnimationExtra() {}
    virtual Vector3 GetTargetPoint(Ptr<CsObject> source, Ptr<CsBaseVisuals> target);
    // A subclass that overrides one of the three overloads hides the other two from calls through
    // its own type, unless it adds a using declaration. Calls through this base still see them
    // all.
    virtual void ShootAt(const Vector3& target, float attackDelay, float projectileTime, Ptr<CsObject> source);
    virtual void ShootAt(Ptr<CsBaseVisuals> target, float attackDelay, float projectileTime, Ptr<CsObject> source,
                         Ptr<CsBaseVisuals> csSourcetBaseVisuals);
    virtual void ShootAt(const Vector3& position, float travelTime, Ptr<CsObject> source, Ptr<CsObject> target,
                         Ptr<CsBaseVisuals> csTargetBaseVisuals, Ptr<CsBaseVisuals> csSourcetBaseVisuals);
    virtual void SetSpecialEffect(bool state) {}
    virtual void OnPrepareForAttack() {}
    virtual void OnAttackBegin() {}
    virtual void OnBuffActivated(CsBuffId buffId) {}
    virtual void OnBuffRemoved(CsBuffId buffId) {}

    Ptr<CharacterData> Data() const { return _data; }
    const List<Ref<Animator>>& animators();
    const List<Ref<Animator>>& RootAnimators() { return animators(); }
    void InitOnSpawn(Ptr<CsUnit> unit);
    void InitUnitMaterial() {}
    void SetRogueSoloState(Ptr<CsUnit> unit, bool activated);
    static std::string GetDefaultProjecile(Ptr<CsUnit> unit);
    static Ptr<SpriticleBulletData> GetAttackVisual(Ptr<CsUnit> unit);

    // ---- Colours and materials
    void SetColorScheme(int colorSchemeId);
    void RefreshColorScheme();
    void SetMaterial(MaterialType type);
    void ResetMaterial();
    void SetDeathMaterial();
    void SetCloneMaterial();
    void SetDeployBoost();
    void SetOpponentMaterial();
    void SetHologramMaterial();
    void SetRimSettings(const Shared<RimSettings>& settings);
    void LerpColor(Ptr<engine::SkinnedRenderer> renderer, const Color& color, float time);

    // A routine, which the kinds hand to StartRoutine in ShootAt instead of waiting for it there.
    Routine PlayAttackSound(Ref<CsBaseVisuals> target, Ref<CsBaseVisuals> source, float travelTime);
    void StopAudioLoops();
    void FixLights();
    void InitMaterialTypeSelection();

    List<Ref<Animator>> GetCullableAnimators() override { return animators(); }
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDisabled() override;
};

// A class for each kind, so that templates and code can tell them apart.
class BillyLevel : public CharacterLevelRenderer {};
class FrankieLevel : public CharacterLevelRenderer {};
class HeroTestLevel : public CharacterLevelRenderer {};
class JackLevel : public CharacterLevelRenderer {};
class JonnyLevel : public CharacterLevelRenderer {};
class MarcoLevel : public CharacterLevelRenderer {};
class MedicLevel : public CharacterLevelRenderer {};
class SplitterLevel : public CharacterLevelRenderer {};  // shoots from two muzzles
class StrongmanLevel : public CharacterLevelRenderer {};
class TankLevel : public CharacterLevelRenderer {};
class UnitLevelRenderer : public CharacterLevelRenderer {};
