/*
 * Drives a model's animators: lasting states go through SetCurrentState as a number and a trigger,
 * while PlayInstant and PlayByName jump straight to a named animation. Such a jump rebinds the
 * animators, which wipes their parameters, so externalUpdate starts a short countdown and OnFrame
 * then calls OnApplyDelayedSettings to write them again. Unit data comes from the Character beside
 * this component or, without one, from the battle visuals. Once the state is Death, direct jumps
 * are refused until another state is set.
 */
#include "game/characters/models/VisualizationLogic.h"

#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/presentation/effects/PlayableVFX.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/scenebattle/Machinery.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"

// The names matter beyond this code: PlayInstant looks up the animator state by the entry's text,
// and InstantSetCorrectState fires the HeroState's text as a trigger. Renaming an entry changes
// what the animators are asked for.
ENUM(InstantCharacterAnimation, None, Walk, Idle, Death_Idle, Reload, Attack_Blend, Appear, Special, PostAbillity, Jump,
     Quick_Dash_01, Multi_Slash_01)
ENUM(HeroState, Idle, Run, HomeIdle, Death, Sitting, SpecialIdle, WeaponChangeIdle)
ENUM(SpecialWeaponType, None, Dual, Glass)
FIELDS(VisualizationLogic)
FIELDS(TestVisual, BASE(VisualizationLogic))

using State = InstantCharacterAnimation;

// ---- Whose animations these are

static bool IsHome() { return Velmo::Game::Instance && Velmo::Game::Instance->isHomeWorld; }
// Looked up on first need and then kept. While there is no Character, as in a battle, each call
// searches again and returns null.
static Ptr<Character> OwnerOf(VisualizationLogic& driver) {
    if (!driver.character) driver.character = driver.Get<Character>();
    return driver.character;
}
Ptr<CsCharacterVisuals> VisualizationLogic::CharacterVisuals() {
    if (!_characterVisual) _characterVisual = Get<CsCharacterVisuals>();
    return _characterVisual;
}
// The Character's data wins over that of the battle visuals. The result is null when neither has
// any, so callers must test it.
static Ptr<CharacterData> DataOf(VisualizationLogic& driver) {
    auto owner = OwnerOf(driver);
    if (owner && owner->charData) return owner->charData;
    auto visuals = driver.CharacterVisuals();
    return visuals ? visuals->DatabaseRef.Get() : nullptr;
}
// The kind is stored at the first call that finds data and isn't read again afterwards. Until then
// the answer is None, and the next call tries anew.
CharacterType VisualizationLogic::CharType() {
    auto data = DataOf(*this);
    if (_charType == CharacterType::None && data) _charType = data->characterType();
    return _charType;
}
// Their models on the scene move by themselves.
static bool IsSilent(VisualizationLogic& driver) {
    // The flag only ever goes from false to true here. Without a Character it isn't worked out at
    // all, so in a battle these two kinds still receive triggers unless the flag was set
    // elsewhere.
    if (!driver.disableAnimatorEvents && OwnerOf(driver)) {
        auto kind = driver.CharType();
        driver.disableAnimatorEvents = kind == CharacterType::RogueSolo || kind == CharacterType::FlyingWhale;
    }
    return driver.disableAnimatorEvents;
}
// Settles the flag early if the Character and its data are already there. Otherwise a later call
// to IsSilent does it.
void VisualizationLogic::OnCreated() { IsSilent(*this); }

// The common way to the animators. Entries that are gone or have no controller are passed over, so
// callers needn't test them.
static void Each(VisualizationLogic& driver, const std::function<void(Animator&)>& call) {
    for (auto& animator : driver.AnimationController)
        if (animator && animator->HasController()) call(*animator);
}
static void Trigger(VisualizationLogic& driver, const std::string& name) {
    Each(driver, [&](Animator& animator) { animator.SetTrigger(name); });
}
// Some callers hand in a bool, which arrives as 0 or 1.
static void SetFloat(VisualizationLogic& driver, const char* name, float value) {
    Each(driver, [&](Animator& animator) { animator.SetFloat(name, value); });
}

// ---- States

static bool FollowsStates(Ptr<Character> owner) {
    // Only machinery with known data can be refused. Of its kinds the four below have states to
    // follow; for the others SetCurrentState does nothing and the stored state stays as it was.
    if (!As<Machinery>(owner) || !owner->charData) return true;
    switch (owner->charData->characterType()) {
        case CharacterType::Splitter:
        case CharacterType::SplitterMini:
        case CharacterType::Phage:
        case CharacterType::Colossus:
            return true;
        default:
            return false;
    }
}
void VisualizationLogic::SetCurrentState(HeroState state) {
    if (AnimationController.Empty() || IsFlying || !FollowsStates(OwnerOf(*this))) return;
    // Compared before the new state is stored. A changed state sends number and trigger, while a
    // repeated one sends just the number, so asking for Run each frame doesn't fire the Run
    // trigger each time.
    bool isNew = state != currentState;
    currentState = state;
    if (isNew)
        InstantSetCorrectState();
    else
        Each(*this, [&](Animator& animator) { animator.SetInt("State", int(state)); });
}
// Fires the trigger of the stored state even if nothing changed. The Reset action relies on this
// to bring the animators back to where they belong.
void VisualizationLogic::InstantSetCorrectState() {
    Each(*this, [&](Animator& animator) {
        animator.SetInt("State", int(currentState));
        animator.SetTrigger(ToText(currentState));
    });
    if (auto hero = As<Hero>(OwnerOf(*this))) hero->OnAnimationChanged(currentState);
}
void VisualizationLogic::PlayInstant(State animation, float normalizedTime) {
    if (AnimationController.Empty() || currentState == HeroState::Death) return;
    // Reload and Attack_Blend keep the tilt that PlayAttackAnimation gave the animators; any other
    // animation starts upright.
    if (animation != State::Reload && animation != State::Attack_Blend) ResetAnimatorRotation();
    PlayByName(ToText(animation), normalizedTime);
}
void VisualizationLogic::PlayByName(const std::string& name, float normalizedTime) {
    if (AnimationController.Empty() || currentState == HeroState::Death) return;
    // The animators' states are named with spaces, so Quick_Dash_01 is looked up as "Quick Dash
    // 01".
    int state = Animator::Hash(Replace(name, "_", " "));
    Each(*this, [&](Animator& animator) {
        animator.Rebind();
        animator.Play(state, -1, normalizedTime);
    });
    // One frame's time, so the wiped parameters come back almost at once. When the jump comes from
    // OnFrame, the same call subtracts this amount again and applies the settings in that very
    // frame.
    externalUpdate = Time::UnscaledDelta();
}
void VisualizationLogic::SetTargetState(State state, float delay) {
    // Asking again for the pending target changes nothing, not even its delay. A different target
    // replaces the pending one and starts a new wait.
    if (state == targetDirectState) return;
    targetDirectState = state;
    stateSwitchAt = Time::Now() + delay;
}
void VisualizationLogic::OnFrame() {
    // If the target went back to the current animation before its time came, the two are equal and
    // nothing plays.
    if (currentDirectState != targetDirectState && Time::Now() >= stateSwitchAt) {
        PlayInstant(targetDirectState, Animator::FromStart);
        currentDirectState = targetDirectState;
    }
    // Zero or less means that nothing is pending, so the settings are applied once, in the frame
    // where the countdown crosses zero. Unscaled time keeps it running while the game is slowed or
    // paused.
    if (externalUpdate <= 0) return;
    externalUpdate -= Time::UnscaledDelta();
    if (externalUpdate <= 0) OnApplyDelayedSettings();
}

void VisualizationLogic::PlayAnimation(Actions action) {
    // Undoes the tilt of an earlier attack before anything else plays. An attack sets its own tilt
    // again further down.
    ResetAnimatorRotation();
    switch (action) {
        case Actions::Reset:
            return InstantSetCorrectState();
        case Actions::Attack:
            return PlayAttackAnimation();
        case Actions::Appear:
            return PlayAppear();
        case Actions::Death:
            return SetCurrentState(HeroState::Death);
        case Actions::Special:
            return PlaySpecialAnimation(-1);
        case Actions::Idle:
            return PlayIdleAnimation();
        case Actions::PreBlink:
            return PlayPreBlinkAnimation();
        case Actions::ResetScale:
            return ResetScale();
        case Actions::Shock:
            return PlayShockAnimation();
        case Actions::Ability_QuickDash:
            return PlayInstant(State::Quick_Dash_01, Animator::FromStart);
        case Actions::Ability_MultiSlash:
            return PlayInstant(State::Multi_Slash_01, Animator::FromStart);
    }
}

// ---- What a character does

void VisualizationLogic::PlayIdleAnimation() {
    // A float and not a bool in the animators: 1 at home, 0 elsewhere. It is set ahead of the
    // state so that the idle starts with the right value.
    if (!IsSilent(*this)) SetFloat(*this, "IsHomeWorld", IsHome());
    SetCurrentState(HeroState::Idle);
}
void VisualizationLogic::PlayHomeIdle() {
    // The order inside counts. Rebinding wipes the parameters, so the weapon's settings follow it.
    // Storing Idle then makes HomeIdle a new state for SetCurrentState, and its trigger fires even
    // if the character was in HomeIdle before.
    Tweens::After(0.1f, this, [this] {
        RebindAnim();
        currentState = HeroState::Idle;  // as the animators stand now
        OnApplyDelayedSettings();
        if (As<Hero>(OwnerOf(*this)) && !IsSilent(*this)) SetFloat(*this, "IsHomeWorld", 1);
        SetCurrentState(HeroState::HomeIdle);
    });
}
void VisualizationLogic::PlayMoveAnimation() {
    Tweens::After(0.1f, this, [this] { PlayMove(false); });
}
void VisualizationLogic::PlayMove(bool campWalk) {
    // Here a Character beside this component counts as being at home, whereas PlayIdleAnimation
    // asks the game.
    bool onScene = OwnerOf(*this) != nullptr;
    // A camp walk leaves the weapon's parameters as they are. The walking pace is still set for it
    // by SetAnimatorPropFromDatabase below.
    if (onScene && !campWalk) OnApplyDelayedSettings();
    if (!IsSilent(*this)) SetFloat(*this, "IsHomeWorld", onScene);
    SetAnimatorPropFromDatabase();
    SetCurrentState(HeroState::Run);
}

// Picks the attack variant. A special weapon decides before the data does: Glass gives 3 whatever
// maxAttackAnims says. Without battle visuals a character with no special weapon gets 0.
static int AttackKind(VisualizationLogic& driver) {
    auto& random = Random::Shared();
    if (driver.specialWeaponType == SpecialWeaponType::Dual) return random.Range(1, 3);
    if (driver.specialWeaponType == SpecialWeaponType::Glass) return 3;
    auto data = driver.CharacterVisuals() ? DataOf(driver) : nullptr;
    return data ? random.Range(0, data->maxAttackAnims) : 0;
}
void VisualizationLogic::PlayAttackAnimation(float delay) {
    if (AnimationController.Empty() || IsSilent(*this)) return;
    Trigger(*this, "Shoot");
    int kind = AttackKind(*this);
    if (auto data = CharacterVisuals() ? DataOf(*this) : nullptr) {
        // A kind beyond the list keeps the rotation the animators have now.
        if (kind < data->attackAnimRotationOffsets.Count()) SetAnimatorRotation(data->attackAnimRotationOffsets[kind]);
        PlayAttackVFX(kind);
    }
    // The variants sit a quarter apart on the blend, so kind 3 becomes 0.75. RogueSolo is left out
    // because SetRogueSoloState puts its own value into the same parameter.
    if (CharType() != CharacterType::RogueSolo) SetFloat(*this, "AttackAnim", kind * 0.25f);
}
void VisualizationLogic::PlayAttackVFX(int index) {
    // Each kind's effect is made once and replayed afterwards. If the stored player no longer
    // exists, the entry is passed over and a new copy takes its place below.
    if (auto made = _runtimeAttackVFXDict.Find(index); made && *made) return (*made)->Play();
    auto data = DataOf(*this);
    auto model = Object()->GetBelow<CharacterLevelRenderer>();
    if (!data || !model || index >= data->attackVFXs.Count() || !data->attackVFXs[index].prefab) return;
    auto& looks = data->attackVFXs[index];
    // Copied under the model's object, so the offsets from the data are relative to the model and
    // the effect moves with it.
    auto effect = looks.prefab->Copy(model->Object());
    effect->SetLocalPosition(looks.localPosition);
    effect->SetLocalEuler(looks.localRotation);
    effect->SetLocalScale(looks.localScale);
    auto player = effect->Get<PlayableVFX>();
    if (!player) return;
    player->delay = looks.delay;
    player->Play();
    _runtimeAttackVFXDict.Set(index, player);
}

void VisualizationLogic::PlayAppear() {
    if (!IsSilent(*this)) Trigger(*this, "Appear");
}
// After this PlayInstant and PlayByName do nothing, so a late reload or ability can't raise the
// dead. Setting any other state lifts the block.
void VisualizationLogic::PlayDeathAnimation() {
    ResetAnimatorRotation();
    SetCurrentState(HeroState::Death);
}
void VisualizationLogic::PlaySpecialAnimation(int idleState) {
    RebindAnim();
    OnApplyDelayedSettings();
    // The trigger waits a moment after the rebind. An idleState above zero also switches to the
    // home variant, while the -1 that PlayAnimation passes leaves that parameter alone.
    Tweens::After(0.1f, this, [this, idleState] {
        if (IsSilent(*this)) return;
        if (idleState > 0) SetFloat(*this, "IsHomeWorld", 1);
        Trigger(*this, "Special");
    });
}
void VisualizationLogic::PlaySpecialIdleAnimation(int whatKind) {
    RebindAnim();
    OnApplyDelayedSettings();
    // Which idle to blend in has to be known before the state starts, and after the rebind, which
    // would wipe it.
    SetFloat(*this, "SpecialIdleBlend", float(whatKind));
    SetCurrentState(HeroState::SpecialIdle);
}
void VisualizationLogic::PlayWeaponChangeIdle() {
    SetCurrentState(HeroState::WeaponChangeIdle);
    RebindAnim();
    OnApplyDelayedSettings();
    // The rebind above has wiped the trigger that SetCurrentState may have fired, so it is fired
    // once more by name. The state's number survives because RebindAnim writes it back.
    if (!IsSilent(*this)) Trigger(*this, "WeaponChangeIdle");
}
void VisualizationLogic::PlayWeaponChange() {
    if (!IsSilent(*this)) Trigger(*this, "Change_Weapon");
}

// ---- The whole model stretches and jumps

void VisualizationLogic::PlayPreBlinkAnimation() {
    if (!ModelRotator) return;
    Tweens::CancelTarget(ModelRotator);
    Ref<SceneObject> model = ModelRotator;
    // Drawn out to a thin, tall line and then scaled to nothing, so the model stays unseen until
    // ResetScale. The callback holds the model itself and doesn't touch this component.
    Tweens::Scale(model, {0.01f, 2, 0.01f}, 0.15f).OnComplete([model] { model->SetLocalScale(0); });
}
void VisualizationLogic::ResetScale() {
    if (!ModelRotator) return;
    // The shrinking of PlayPreBlinkAnimation may still be running and would work against the
    // growth below.
    Tweens::CancelTarget(ModelRotator);
    Tweens::Scale(ModelRotator, 1, 0.03f);
    PlayInstant(State::PostAbillity, Animator::FromStart);
}
void VisualizationLogic::PlayShockAnimation() {
    Tweens::MoveLocalY(Object(), 2, 0.2f).Easing(engine::Ease::SineOut);
    // The spark appears at 0.15 s, shortly before the top of the 0.2 s rise. The fall is queued
    // then with a further 0.3 s delay, so it starts at about 0.45 s and ends at about 0.75 s, at
    // local height 0 wherever the jump began.
    Tweens::After(0.15f, this, [this] {
        if (auto zap = Database::PrefabsS()->CreateQuickParticle(QuickParticleType::ShockZap)) {
            zap->Object()->SetPosition(Object()->Position());
            if (zap->assignedParticle) zap->assignedParticle->Play();
        }
        Tweens::MoveLocalY(Object(), 0, 0.3f).Easing(engine::Ease::SineIn).Delay(0.3f);
    });
}

// ---- Parameters

void VisualizationLogic::OnSetWeapon(bool value, SpecialWeaponType specialWeapon) {
    hasWeapon = value;
    specialWeaponType = specialWeapon;
    // The animators learn of the weapon only after about four frames' time, e.g. 0.064 s at 0.016
    // s a frame. PlayByName in between shortens the wait to one frame.
    externalUpdate = Time::UnscaledDelta() * 4;
}
void VisualizationLogic::OnApplyDelayedSettings() {
    auto kind = CharType();
    bool hitsFast = !hasWeapon && (kind == CharacterType::Mira || kind == CharacterType::Spectre);
    // Having no weapon comes first: an unarmed character gets 0.5 even with Glass set. Armed, Dual
    // gives 0.5, Glass 1 and an ordinary weapon 0.
    float home = !hasWeapon || specialWeaponType == SpecialWeaponType::Dual ? 0.5f
                 : specialWeaponType == SpecialWeaponType::Glass            ? 1.0f
                                                                            : 0.0f;
    Each(*this, [&](Animator& animator) {
        animator.SetFloat("AttackBlend", hasWeapon ? 0 : 1);
        // The enum's values spread over 0 to 1: Dual gives a third and Glass 1. RogueSolo keeps
        // what SetRogueSoloState wrote.
        if (kind != CharacterType::RogueSolo) animator.SetFloat("SpecialWeapon", int(specialWeaponType) / 3.0f);
        animator.SetFloat("SpecialWeaponHome", home);
        animator.SetFloat("Speed_Attack", hitsFast ? 2.5f : 1);
    });
    SetAnimatorPropFromDatabase();
}
void VisualizationLogic::SetAnimatorPropFromDatabase() {
    auto data = DataOf(*this);
    if (!data) return;
    bool ignoresReload = data->hasReloadAnim;
    float pace = 0;
    if (IsHome()) {
        if (!OwnerOf(*this)) return;
        pace = data->CurrentLevelData()->movementSpeed * data->animationWalkSpeedFactor;
    } else {
        auto unit = CharacterVisuals() ? CharacterVisuals()->unitData.Get() : nullptr;
        if (!unit) return;
        // The flag's sense turns round between the worlds: a unit with a reload animation ignores
        // it at home and plays it in a battle.
        ignoresReload = !ignoresReload;
        // The battle's speed is in chunks per second and comes from the unit's own stats, so it is
        // converted first. At home the level's data and the walk factor are used instead.
        pace = CSConverter::MoveSpeedFromChunkPerSecond(unit->stats.movementSpeed) * data->animationRunSpeedFactor;
    }
    Each(*this, [&](Animator& animator) { animator.SetBool("IgnoreReload", ignoresReload); });
    SetWalkCycleTime(pace);
}
void VisualizationLogic::SetRogueSoloState(bool enabled) {
    // Reaches every animator below this object, not just those in AnimationController, and writes
    // the two parameters that the other methods skip for this kind.
    for (auto* animator : Object()->GetAllBelow<Animator>()) {
        animator->SetFloat("AttackAnim", enabled ? 0.25f : 0);
        animator->SetFloat("SpecialWeapon", enabled ? 0.5f : 0);
    }
}
void VisualizationLogic::SetWalkCycleTime(float time) { SetFloat(*this, "WalkCycleTime", time); }
void VisualizationLogic::SetAnimatorRotation(const Vector3& rotation) {
    for (auto& animator : AnimationController)
        if (animator && ModelRotator != animator->Object()) animator->Object()->SetLocalEuler(rotation);
}
void VisualizationLogic::PlayAbilitySkill(const std::string& parBlend, float value) {
    SetFloat(*this, parBlend.c_str(), value);
}
// Not held back by IsSilent, unlike the triggers for attacks or appearing.
void VisualizationLogic::SetTriggerAbilityState(const std::string& state) { Trigger(*this, state); }
// They forget all parameters. Where they go when their next move ends follows from the state.
void VisualizationLogic::RebindAnim() {
    Each(*this, [this](Animator& animator) {
        animator.Rebind();
        // Only the number is restored. No trigger is fired, so callers that need one send it
        // afterwards.
        animator.SetInt("State", int(currentState));
    });
}
// The length of what the first usable animator plays, in place of all of them; 0 when there is
// none.
float VisualizationLogic::GetCurrentAnimationTime() const {
    for (auto& animator : AnimationController)
        if (animator && animator->HasController()) return animator->State().length;
    return 0;
}
