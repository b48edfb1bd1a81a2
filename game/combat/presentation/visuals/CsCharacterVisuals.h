/*
 * Ties one unit of the simulated battle to its model, animations, rim light and voice. OnSpawn
 * comes first, since the model renderer and the visual logic are there only after it. Later calls
 * such as SetIsWalking and SetRimState leave their wishes in fields, and OnFrame turns the walking
 * flag into an animation. The end comes from the unit itself: once its hp is 0, the death look
 * plays and the scene object is switched off some seconds later.
 */
#pragma once
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsEnums.h"

class AudioData;
class AudioEvent;
class CharacterData;
class CharacterEffects;
class CharacterLevelRenderer;
class CsUnit;
class InGameHeroDialogue;
class MaterialTypeSelection;
class PassiveSkill;
class VisualizationLogic;
enum class CharacterType;
namespace Characters {
class CharacterDeathVFX;
}

// A unit or a hero of the simulated battle.
class CsCharacterVisuals : public CsBaseVisuals {
public:
    using EffectType = CharacterEffectType;

    // One event shared by all characters, which is why it hands over the character concerned.
    static Lasting<Event<Ptr<CsCharacterVisuals>>> OnCharacterSpawned;

    Ref<VisualizationLogic> visualLogic;
    Ref<SceneObject> shadowToManage, _projectileTarget;
    Ref<CharacterEffects> characterEffects;
    Ref<SceneObject> underCircleParent, indicatorHolder;
    Ref<InGameHeroDialogue> inGameHeroDialogue;
    Ref<Characters::CharacterDeathVFX> characterDeathVFX;
    bool isBusyWithAbility = false;
    int2 _cachedRotation;
    Ref<CsObject> _cachedTarget;
    VisualUnitEffectType RimTestData = VisualUnitEffectType::None;
    // How many running effects ask for each light. Two Healing starts and one end leave Healing
    // lit; the second end lets another counted light through.
    Map<VisualUnitEffectType, int> rimCounter;
    Vector3 _cachedDirection;
    int _cachedStep = -1;
    bool _isWalking = false;
    Ref<AudioEvent> _voice;
    Routine animationRestRoutine;
    InstantCharacterAnimation currentAnim = InstantCharacterAnimation::Idle;
    VisualUnitEffectType currentRim = VisualUnitEffectType::None;
    bool hasAppeared = false;
    // No clock reading reaches INFINITY, so a comparison with the present time can't succeed until
    // a real time is stored.
    float jumpTime = INFINITY;  // engine time, as the next two
    float landTime = -100;
    float switchAnimAt = -1;
    InstantCharacterAnimation targetAnim = InstantCharacterAnimation::Idle;
    Ref<CsUnit> unitData;
    Ref<CharacterLevelRenderer> LevelRenderer;
    Ref<CharacterData> DatabaseRef;
    bool isRotating = false;
    bool _isMultiSlash = false;
    Routine corInvisible;
    // The leading :: is needed: the member function MaterialTypeSelection hides the type of the
    // same name inside this class.
    Ref<::MaterialTypeSelection> _typeSelection;
    std::function<void(Ptr<CsCharacterVisuals>)> _invisibleCB;
    bool _isInvisible = false;  // as it is shown; whom others can aim at is the battle's business
    float _cachedJumpHeight = 0;

    // Hands out the base type; unitData holds the CsUnit type for code that needs a unit's own
    // fields.
    Ptr<CsObject> Data() const { return _data; }
    CharacterType CharType() const;
    bool IsWalking() const { return _isWalking; }
    // A stop isn't shown at once: one frame after SetIsWalking(false) the animation is still Walk,
    // so short halts don't make the legs flicker.
    void SetIsWalking(bool value);
    float JumpHeight() const;
    // The margin keeps tiny heights from counting: 0.005 is still the ground, 0.01 is not.
    bool IsWallRiding() const { return JumpHeight() > 0.005f; }
    bool IsMultiSlash() const { return _isMultiSlash; }
    void SetIsMultiSlash(bool value) { _isMultiSlash = value; }
    bool IsInvisible() const { return _isInvisible; }
    Ptr<::MaterialTypeSelection> MaterialTypeSelection();

    // ---- Animation
    void SetTargetState(InstantCharacterAnimation state, float delay);
    void PlayNow(InstantCharacterAnimation anim, float normalizedTime);
    void SetStateAndReset(InstantCharacterAnimation state, float delay);
    Routine SetStateAndResetRoutine(InstantCharacterAnimation state, float delay);
    void PlayDeathAnimation();
    void PlayAppearAnimation();
    Routine IERotateToTargetInTime(Vector3 position, float duration);
    // Lowers the flag and does nothing else; a routine got from IERotateToTargetInTime isn't
    // stopped from here.
    void ResetRotateTargetInTIme() { isRotating = false; }
    void LookAtVectorRight();
    void LookAtVectorCustom(const Vector3& custom);

    // ---- Looks
    void SetTeam();
    // True adds one request for the light and false takes one back, so each start of an effect
    // needs its own end.
    void SetRimState(VisualUnitEffectType type, bool state);
    void SetCurrentRim(VisualUnitEffectType type);
    void UseRimFromCounter();
    void TestAddRim() { SetRimState(RimTestData, true); }
    void TestRemoveRim() { SetRimState(RimTestData, false); }
    void SetMaterialById(const std::string& matId);
    void ResetMaterial();
    // The callback may be left out. Calling an empty std::function throws, so it has to be tested
    // before use.
    void PlayInvisibleInTime(float timer, std::function<void(Ptr<CsCharacterVisuals>)> completedCB = {});
    void VisibleIntermediately();
    static Ptr<CharacterLevelRenderer> GetUnitRenderer(int id, int level, TeamType team);
    void SetUnderCircle() {}

    // ---- Voice
    void Speak(SpeechId sound);
    void Speak(Ptr<AudioData> data);
    void OnShootSound();
    void OnReloadSound();

    // ---- What it hears of its object and the battle
    void CombatFinished();
    void ChunkChanged(int2 chunk);
    void OnBuffActivated(CsBuffId buffId);
    void OnBuffRemoved(CsBuffId buffId);
    void OnVisibilityChanged(bool isInvisible);
    void PasiveConditionUnit() {}
    void OnActivationAction(PassiveSkill& skill) {}
    void OnCoolDownUpdate(PassiveSkill& skill) {}
    void OnCoolDownComplete(PassiveSkill& skill) {}

    // Default arguments follow the static type of the caller's pointer, not the override that
    // runs, so these must stay equal to those of the base class.
    Vector3 GetRandomBulletTargetPoint(const std::optional<Vector3>& source = {},
                                       Ptr<CsObject> data = nullptr) override;
    Vector3 GetBulletTargetPoint(const std::optional<Vector3>& source = {}, Ptr<CsObject> data = nullptr) override;
    using CsBaseVisuals::PlayAttackAnimation;
    // Without the using line above, these two overrides would hide the other PlayAttackAnimation
    // overloads of the base.
    void PlayAttackAnimation(Ptr<CsBaseVisuals> target) override;
    void PlayAttackAnimation(const Vector3& point) override;
    void PlayAppearJumpAnimation(const Vector3& appearPoint) override;
    void SetRogueSoloState(bool isActivated) override;
    void CreateLevelRenderer() override;
    void PlayAnimation(CharacterAction action) override;
    void OnSpawn(Ptr<CsObject> data) override;
    void RefreshOther(bool forceUpdate) override;
    // The view outlives its unit: the object must stay active while the death look plays.
    void OnDie() override;
    void OnHeal(Ptr<CsObject> healer) override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;
};
