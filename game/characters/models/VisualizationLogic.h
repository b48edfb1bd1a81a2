/*
 * Declares the component that stands between game code and a model's animators, with the state it
 * has to remember for them. Two tracks run side by side: currentState for lasting states, and the
 * direct pair with stateSwitchAt for a single animation due at a set time. OnFrame serves the
 * second track and the externalUpdate countdown, so both need the component to receive frames.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitTypes.h"
#include "game/combat/sim/records/Visuals.h"

class Character;
class CsCharacterVisuals;
class PlayableVFX;

// The values are sent to the animators as the "State" number, so they have to match the
// controllers. Nothing here uses 2; don't close the gap by renumbering.
enum class HeroState { Idle = 0, Run = 1, HomeIdle = 3, Death = 4, Sitting = 5, SpecialIdle = 6, WeaponChangeIdle = 7 };
// The value divided by 3 becomes a blend weight, so None, Dual and Glass give 0, a third and 1.
enum class SpecialWeaponType { None = 0, Dual = 1, Glass = 3 };

// Turns what a character does into parameters, triggers and states of its model's animators. It stands beside a
// `Character` at home and beside `CsCharacterVisuals` in a battle.
class VisualizationLogic : public Component {
public:
    using Actions = CharacterAction;
    Ref<SceneObject> ModelRotator;  // the model's root
    // Emptied when the model goes back to its pool. While it is empty, requests for states and
    // animations are dropped, not kept for later.
    List<Ref<Animator>> AnimationController;
    bool disableAnimatorEvents = false;
    HeroState currentState = HeroState::Idle;
    Ref<Character> character;
    // Both start as Idle, so nothing is played until SetTargetState asks for something else.
    InstantCharacterAnimation currentDirectState = InstantCharacterAnimation::Idle;
    InstantCharacterAnimation targetDirectState = InstantCharacterAnimation::Idle;
    float stateSwitchAt = -1;   // engine time
    float externalUpdate = -1;  // seconds until the weapon's parameters are set again
    bool hasWeapon = true;
    SpecialWeaponType specialWeaponType = SpecialWeaponType::None;
    // While set, SetCurrentState ignores every request.
    bool IsFlying = false;
    CharacterType _charType = CharacterType::None;
    Ref<CsCharacterVisuals> _characterVisual;
    // Keyed by the attack variant, one effect for each.
    Map<int, Ref<PlayableVFX>> _runtimeAttackVFXDict;

    CharacterType CharType();
    Ptr<CsCharacterVisuals> CharacterVisuals();
    HeroState CurrentState() const { return currentState; }
    void SetCurrentState(HeroState state);
    void InstantSetCorrectState();
    void PlayInstant(InstantCharacterAnimation animation, float normalizedTime);
    void PlayByName(const std::string& name, float normalizedTime);
    void SetTargetState(InstantCharacterAnimation state, float delay);
    void PlayAnimation(Actions action);

    void PlayIdleAnimation();
    void PlayHomeIdle();
    void PlayMoveAnimation();
    void PlayMoveAnimationInstant(bool campWalk) { PlayMove(campWalk); }
    void PlayMove(bool campWalk);
    void PlayAttackAnimation(float delay = 0);
    void PlayAttackVFX(int index);
    void PlayAppear();
    void PlayDeathAnimation();
    void PlaySpecialAnimation(int idleState);
    void PlaySpecialIdleAnimation(int whatKind);
    void PlayWeaponChangeIdle();
    void PlayWeaponChange();
    void PlayPreBlinkAnimation();
    void ResetScale();
    void PlayShockAnimation();

    void OnSetWeapon(bool value, SpecialWeaponType specialWeapon);
    void OnApplyDelayedSettings();
    void SetAnimatorPropFromDatabase();
    void SetRogueSoloState(bool enabled);
    void SetWalkCycleTime(float time);
    void SetAnimatorRotation(const Vector3& rotation);
    void ResetAnimatorRotation() { SetAnimatorRotation({}); }
    void PlayAbilitySkill(const std::string& parBlend, float value);
    void SetTriggerAbilityState(const std::string& state);
    void RebindAnim();
    float GetCurrentAnimationTime() const;

    void OnCreated() override;
    void OnFrame() override;
};

class TestVisual : public VisualizationLogic {};
