/*
 * Plays sounds, shakes the screen and shows pooled effects for animated figures. Most sound
 * methods pass a member of AudioDatabase to one helper, either with the figure's object or with
 * none. Shots, reloads and the shake depend on characters that OnFirstFrame looks up above the
 * object. The effect methods take an object from the pool, place it and hand it to ShowFor, which
 * shows it and books its return.
 */
#include "game/characters/models/AnimationEvents.h"

#include "game/account/Audio.h"
#include "game/army/heroes/UIWindowCollection.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"

// The methods are listed by name, so renaming one means changing this list too, odd spellings
// included.
FIELDS(HeroAnimatorEvents)
OPERATIONS(HeroAnimatorEvents, DoShootSound, DoReloadSound, DoWeaponHandlingSound, DoCameraShake, DoMarksmanStop,
           OnCallExternal_1, DoDebug, DoFollowerFootstepes, DoCapoFootsteps1, DoCapoFootsteps2, DoBouncerFootsteps,
           DoMECHfootstep, DoSpiderCriterfootstep, DoSplitterFoot, DoShiftCannonMuzzle, DoXmasSleighArrival,
           DoXmasSleighDeparture, DoXmasSleighGiftNot, DoBreacherHit, DoBoxerPunch, DoNurseThrow, DoNurseBag,
           DoNurseDie, DoMarksmanAttack, DoStrongmanAttack, DoGangVanExplode, DoVoltaPunch, DoDocPunch, DoTankPunch,
           DoReaperPunch, DoProphetPunch, DoKasumiPunch, DoMECHhit, GoonHit, GoonHitVoice, Gunladygunnershoot,
           BouncerSmash, PlayBoatArrive, PlayBoatLeave, PlayBoatGiftThrow, Do1Template1, Do2Template1, Do1Template2,
           Do2Template2, PlayStarOne, PlayStarOneZing, PlayStarTwo, PlayStarTwoZing, PlayStarThree, PlayStarThreeZing,
           PlayWinWhoosh, PlayWinDrumRoll, PlayCombatBanner, PlayArrowSound, WeaponCraftProcess, WeaponCraftProcess2,
           WeaponCraftSuccess, WeaponCraftFailure, MatchpreLoadEnter, MatchpreLoadExit)
FIELDS(MultiSlashFxEvent)
OPERATIONS(MultiSlashFxEvent, playMultiSlashAttack, playMultiSlashImpact)
FIELDS(MultiSlashWeaponFxEvent, BASE(MultiSlashFxEvent))
FIELDS(QuickDashFxEvent)
OPERATIONS(QuickDashFxEvent, playWorldVfxByName, playLocalVfxinHipHero, ReturnPoolVfxHipHero, playLocalVfx,
           playWorldVfxImpact)
FIELDS(QuickDashWeaponFxEvent, BASE(QuickDashFxEvent))

// ---- What they sound like

void HeroAnimatorEvents::DoShootSound() {
    // The combat character goes first and the other is asked only in its absence, so one shot
    // never sounds twice. With neither, the figure is silent.
    if (combatCharacter)
        combatCharacter->OnShootSound();
    else if (heroFunctions)
        heroFunctions->OnShootSound();
}
void HeroAnimatorEvents::DoReloadSound() {
    if (combatCharacter)
        combatCharacter->OnReloadSound();
    else if (heroFunctions)
        heroFunctions->OnReloadSound();
}
void HeroAnimatorEvents::DoWeaponHandlingSound() {
    // Each step passes null on to the next, so a figure without data, one that is not a hero, or a
    // hero without a weapon stays silent. combatCharacter is not consulted here.
    auto data = heroFunctions ? heroFunctions->charData.Get() : nullptr;
    auto weapon = data && data->IsHero() && data->HasWeapon() ? data->AssignedWeaponData() : nullptr;
    auto sound = weapon ? weapon->attachmentData()->audioUISelect.Get() : nullptr;
    // Played with no object, unlike the punches and steps below, which pass the figure.
    if (sound) sound->Play(nullptr);
}

using Sound = Ref<AudioData> AudioDatabase::*;
// The name is a pointer to a member and is looked up at each call. A database that is not there,
// or an empty slot in it, makes the call do nothing.
static void Play(Sound name, Ptr<SceneObject> at) {
    auto sounds = Database::Audio();
    if (sounds && (*sounds).*name) ((*sounds).*name)->Play(at);
}
// Footsteps ask the figure for permission first; the other sounds go straight to Play.
static void PlayStep(const HeroAnimatorEvents& figure, Sound name) {
    if (figure.CanPlayWorldSound()) Play(name, figure.Object());
}
void HeroAnimatorEvents::DoFollowerFootstepes() { PlayStep(*this, &AudioDatabase::FollowerFootsteps); }
void HeroAnimatorEvents::DoCapoFootsteps1() { PlayStep(*this, &AudioDatabase::CapoFootsteps1); }
void HeroAnimatorEvents::DoCapoFootsteps2() { PlayStep(*this, &AudioDatabase::CapoFootsteps2); }
void HeroAnimatorEvents::DoBouncerFootsteps() { PlayStep(*this, &AudioDatabase::BouncerFootstepsHeavy); }
void HeroAnimatorEvents::DoMECHfootstep() { PlayStep(*this, &AudioDatabase::MechFootstep); }
void HeroAnimatorEvents::DoSpiderCriterfootstep() { PlayStep(*this, &AudioDatabase::SpiderCriterFootsteps); }
void HeroAnimatorEvents::DoSplitterFoot() { PlayStep(*this, &AudioDatabase::SplitterFoot); }

// From here on the sounds play at the figure without the CanPlayWorldSound test, so they are heard
// even when its footsteps are held back.
void HeroAnimatorEvents::DoShiftCannonMuzzle() { Play(&AudioDatabase::ShiftCannonMuzzle, Object()); }
void HeroAnimatorEvents::DoXmasSleighArrival() { Play(&AudioDatabase::xmasSleighArrival, Object()); }
void HeroAnimatorEvents::DoXmasSleighDeparture() { Play(&AudioDatabase::xmasSleighDeparture, Object()); }
void HeroAnimatorEvents::DoXmasSleighGiftNot() { Play(&AudioDatabase::xmasSleighGiftNotification, Object()); }
void HeroAnimatorEvents::DoBreacherHit() { Play(&AudioDatabase::BreacherHit, Object()); }
void HeroAnimatorEvents::DoBoxerPunch() { Play(&AudioDatabase::BoxerPunch, Object()); }
void HeroAnimatorEvents::DoNurseThrow() { Play(&AudioDatabase::NurseThrow, Object()); }
void HeroAnimatorEvents::DoNurseBag() { Play(&AudioDatabase::NurseBag, Object()); }
void HeroAnimatorEvents::DoNurseDie() { Play(&AudioDatabase::NurseDie, Object()); }
void HeroAnimatorEvents::DoMarksmanAttack() { Play(&AudioDatabase::MarksmanAttack, Object()); }
void HeroAnimatorEvents::DoStrongmanAttack() { Play(&AudioDatabase::StrongmanAttack, Object()); }
void HeroAnimatorEvents::DoGangVanExplode() { Play(&AudioDatabase::GangVanExplode, Object()); }
void HeroAnimatorEvents::DoVoltaPunch() { Play(&AudioDatabase::VoltaPunchBox, Object()); }
void HeroAnimatorEvents::DoDocPunch() { Play(&AudioDatabase::DoctorPunchBox, Object()); }
void HeroAnimatorEvents::DoTankPunch() { Play(&AudioDatabase::TankPunchBox, Object()); }
void HeroAnimatorEvents::DoReaperPunch() { Play(&AudioDatabase::ReaperPunchBox, Object()); }
void HeroAnimatorEvents::DoProphetPunch() { Play(&AudioDatabase::ProphetPunchBox, Object()); }
void HeroAnimatorEvents::DoKasumiPunch() { Play(&AudioDatabase::KasumiPunchBox, Object()); }
void HeroAnimatorEvents::DoMECHhit() { Play(&AudioDatabase::MechHit, Object()); }
void HeroAnimatorEvents::GoonHit() { Play(&AudioDatabase::GoonHit, Object()); }
void HeroAnimatorEvents::GoonHitVoice() { Play(&AudioDatabase::GoonHitVoice, Object()); }
void HeroAnimatorEvents::Gunladygunnershoot() { Play(&AudioDatabase::Gunladygunnershoot, Object()); }
void HeroAnimatorEvents::BouncerSmash() { Play(&AudioDatabase::BouncerSmash, Object()); }
void HeroAnimatorEvents::PlayBoatArrive() { Play(&AudioDatabase::boatArrive, Object()); }
void HeroAnimatorEvents::PlayBoatLeave() { Play(&AudioDatabase::boatLeave, Object()); }
void HeroAnimatorEvents::PlayBoatGiftThrow() { Play(&AudioDatabase::boatGift, Object()); }

// This group passes no object, so the sounds are not tied to the figure that triggers them.
void HeroAnimatorEvents::Do1Template1() { Play(&AudioDatabase::template1Sound1, nullptr); }
void HeroAnimatorEvents::Do2Template1() { Play(&AudioDatabase::template1Sound2, nullptr); }
// The member is spelled this way in AudioDatabase, so the name here has to match it.
void HeroAnimatorEvents::Do1Template2() { Play(&AudioDatabase::tempalte2Sound1, nullptr); }
void HeroAnimatorEvents::Do2Template2() { Play(&AudioDatabase::template2Sound2, nullptr); }
void HeroAnimatorEvents::PlayStarOne() { Play(&AudioDatabase::newStarCombatOne, nullptr); }
void HeroAnimatorEvents::PlayStarOneZing() { Play(&AudioDatabase::newStarZingOne, nullptr); }
void HeroAnimatorEvents::PlayStarTwo() { Play(&AudioDatabase::newStarCombatTwo, nullptr); }
void HeroAnimatorEvents::PlayStarTwoZing() { Play(&AudioDatabase::newStarZingTwo, nullptr); }
void HeroAnimatorEvents::PlayStarThree() { Play(&AudioDatabase::newStarCombatThree, nullptr); }
void HeroAnimatorEvents::PlayStarThreeZing() { Play(&AudioDatabase::newStarZingThree, nullptr); }
void HeroAnimatorEvents::PlayWinWhoosh() { Play(&AudioDatabase::winCombatWhoosh, nullptr); }
void HeroAnimatorEvents::PlayWinDrumRoll() { Play(&AudioDatabase::winCombatDrumRoll, nullptr); }
void HeroAnimatorEvents::PlayCombatBanner() { Play(&AudioDatabase::newCombatBanner, nullptr); }
void HeroAnimatorEvents::PlayArrowSound() { Play(&AudioDatabase::tutorialArrow, nullptr); }
void HeroAnimatorEvents::WeaponCraftProcess() { Play(&AudioDatabase::craftingProgress, nullptr); }
void HeroAnimatorEvents::WeaponCraftProcess2() { Play(&AudioDatabase::craftingProgress2, nullptr); }
void HeroAnimatorEvents::WeaponCraftSuccess() { Play(&AudioDatabase::craftingSuccess, nullptr); }
void HeroAnimatorEvents::WeaponCraftFailure() { Play(&AudioDatabase::craftingFailureDowngrade, nullptr); }
void HeroAnimatorEvents::MatchpreLoadEnter() { Play(&AudioDatabase::MatchPreloadEnter, nullptr); }
void HeroAnimatorEvents::MatchpreLoadExit() { Play(&AudioDatabase::MatchPreloadExit, nullptr); }

void HeroAnimatorEvents::DoMarksmanStop() {
    auto sound = Database::Audio()->MarksmanAttack.Get();
    _marksmanStop = sound ? sound->Play(Object()) : nullptr;
    if (_marksmanStop) _marksmanStop->Stop();
}

// ---- What else they do

void HeroAnimatorEvents::DoCameraShake() {
    // The cast gives null for a character that is not a hero. Together with the tests below, this
    // keeps the shake and its sound to heroes whose ability is active at that moment.
    auto hero = As<Hero>(heroFunctions);
    if (!hero || !hero->AbilityLogic() || !hero->AbilityLogic()->abilityIsActive) return;
    Velmo::Game::Instance->ShakeScreen(0.15f, 0.25f, ScreenShakeOrigin::CombatAttack);
    Play(&AudioDatabase::igorSpecialFootsteps, Object());
}
void HeroAnimatorEvents::OnCallExternal_1() {
    // The window may be absent or may hold a different view; in both cases the call ends without
    // effect.
    auto window = GameUI::GetWindow<UIWindowCollection>();
    if (auto view = window ? As<UIRodoVadavezuriView>(window->view) : nullptr) view->OnChangeCapoAttachment();
}
void HeroAnimatorEvents::OnFirstFrame() {
    // Both are looked up once and may be absent, which is why the methods above test them. A
    // figure moved under another character later keeps the old references.
    heroFunctions = Object()->GetAbove<Character>();
    combatCharacter = Object()->GetAbove<CsCharacterVisuals>();
}

// ---- Effects of abilities

// Where the figure looks, as an angle on the ground.
static float Yaw(const Component& relay) {
    // Only the turn around the vertical axis is kept, so a figure that leans forward does not tilt
    // its effects.
    return Quaternion::Look(relay.Object()->Forward(), Vector3::Up).EulerDegrees().y;
}
static Ptr<SceneObject> TakeEffect(const std::string& name) {
    // An empty name does not reach the pool, and callers handle it with the same null test as an
    // object that could not be had.
    return name.empty() ? nullptr : Pooling::GetObject(name);
}
static void ShowFor(Ptr<SceneObject> effect, float seconds) {
    // The return is booked here with a delay, so callers set parent, position and angle beforehand
    // and need not hand the effect back themselves.
    effect->SetActive(true);
    Pooling::ReturnObject(effect, seconds);
}

void MultiSlashFxEvent::playMultiSlashAttack(int idex) {
    // idex selects the effect by position: 0 takes VFX_MultiSlash_Mira_V2 and 4 takes
    // VFX_MultiSlash_Mira5_V2.
    static const List<std::string> slashes{"VFX_MultiSlash_Mira_V2", "VFX_MultiSlash_Mira2_V2",
                                           "VFX_MultiSlash_Mira3_V2", "VFX_MultiSlash_Mira4_V2",
                                           "VFX_MultiSlash_Mira5_V2"};
    auto slash = TakeEffect(slashes.Get(idex));
    if (!slash) return;
    // The parent comes first because the zero position after it is relative to the parent. Setting
    // it also clears whatever offset the pooled object had from its last use.
    slash->SetParent(Object());
    slash->SetLocalPosition({});
    slash->SetEuler({0, Yaw(*this), 0});
    ShowFor(slash, 1);
}
void MultiSlashFxEvent::playMultiSlashImpact(int idex) {
    static const List<std::string> hits{"MultiSlash_Impact_V2", "MultiSlash_Impact_Mira5_V2"};
    // Tested before the pool is touched, so a blow without a target takes no object that would
    // then have to be returned. The slash itself has no such condition.
    if (!character || !character->unitData || !character->unitData->HasTarget()) return;
    auto hit = TakeEffect(hits.Get(idex));
    if (!hit) return;
    // The hit appears two units ahead of the figure, not at the target's own position.
    hit->SetPosition(Object()->Position() + Object()->Forward() * 2);
    // The lift has to follow the world position, which would otherwise overwrite it. With no
    // parent, a figure at the origin facing (0, 0, 1) gets its hit at (0, 0.4, 2).
    hit->SetLocalPosition(hit->LocalPosition() + Vector3{0, 0.4f, 0});
    ShowFor(hit, 1);
}
// Without this character playMultiSlashImpact shows nothing, while playMultiSlashAttack works all
// the same.
void MultiSlashFxEvent::OnFirstFrame() { character = Object()->GetAbove<CsCharacterVisuals>(); }

void QuickDashFxEvent::playWorldVfxByName(const std::string& nameFx) {
    auto effect = TakeEffect(nameFx);
    if (!effect) return;
    // The position is read once and the figure is not made the parent, so the effect stays behind
    // while the figure moves on.
    effect->SetPosition(Object()->Position() + Vector3{0, 0.15f, 0});
    ShowFor(effect, 0.5f);
}
void QuickDashFxEvent::playLocalVfxinHipHero(const std::string& nameFx) {
    auto effect = TakeEffect(nameFx);
    if (!effect) return;
    // Remembered so that ReturnPoolVfxHipHero can end the effect before its 1.5 seconds are over.
    // A second call replaces the reference with the newer effect.
    VfxHip = effect;
    // The effect follows the hips, not the root of the figure, so the model needs a part with
    // exactly this name.
    effect->SetParent(Object()->FindBelow("Hips"));
    effect->SetLocalPosition({0, 0.5f, 0});
    ShowFor(effect, 1.5f);
}
void QuickDashFxEvent::ReturnPoolVfxHipHero() {
    if (VfxHip) Pooling::ReturnObject(VfxHip);
    // Cleared so that a second call does not return the same object again.
    VfxHip = nullptr;
}
void QuickDashFxEvent::playLocalVfx(const std::string& nameFx) {
    auto effect = TakeEffect(nameFx);
    if (!effect) return;
    effect->SetParent(Object());
    effect->SetLocalPosition({0, 0.4f, 0});
    // A quarter turn is added to the figure's own direction: a yaw of 30 turns the effect to 120.
    // The angle is taken once, when the effect starts.
    effect->SetEuler({0, Yaw(*this) + 90, 0});
    ShowFor(effect, 2.3f);
}
