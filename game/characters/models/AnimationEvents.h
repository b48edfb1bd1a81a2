/*
 * Gives animation clips named methods to call at their cues and turns these cues into sounds,
 * camera shakes and effects. HeroAnimatorEvents takes cues without arguments, while the slash and
 * dash classes are told by a number or a pool name which effect is meant. Hero and weapon can play
 * the same clip, so each effect class has a weapon variant that takes the same cues and does
 * nothing, which keeps an effect from showing twice.
 */
#pragma once
#include "game/Game.h"

class AudioEvent;
class Character;
class CsCharacterVisuals;

// What animation clips call at their cues, by exactly these names.
class HeroAnimatorEvents : public Component {
public:
    Ref<Character> heroFunctions;
    Ref<CsCharacterVisuals> combatCharacter;
    Ref<AudioEvent> _marksmanStop;

    // Depends on combatCharacter alone, so a model that was given no combat visuals answers false.
    bool CanPlayWorldSound() const { return combatCharacter != nullptr; }
    void DoShootSound();
    void DoReloadSound();
    void DoWeaponHandlingSound();
    void DoCameraShake();
    void DoMarksmanStop();
    void OnCallExternal_1();
    // The empty body lets a clip carry this cue without any result.
    void DoDebug() {}

    // Footsteps, in battles only
    void DoFollowerFootstepes();
    void DoCapoFootsteps1();
    void DoCapoFootsteps2();
    void DoBouncerFootsteps();
    void DoMECHfootstep();
    void DoSpiderCriterfootstep();
    void DoSplitterFoot();

    // Heard at the object
    void DoShiftCannonMuzzle();
    void DoXmasSleighArrival();
    void DoXmasSleighDeparture();
    void DoXmasSleighGiftNot();
    void DoBreacherHit();
    void DoBoxerPunch();
    void DoNurseThrow();
    void DoNurseBag();
    void DoNurseDie();
    void DoMarksmanAttack();
    void DoStrongmanAttack();
    void DoGangVanExplode();
    void DoVoltaPunch();
    void DoDocPunch();
    void DoTankPunch();
    void DoReaperPunch();
    void DoProphetPunch();
    void DoKasumiPunch();
    void DoMECHhit();
    void GoonHit();
    void GoonHitVoice();
    void Gunladygunnershoot();
    void BouncerSmash();
    void PlayBoatArrive();
    void PlayBoatLeave();
    void PlayBoatGiftThrow();

    // Heard everywhere
    void Do1Template1();
    void Do2Template1();
    void Do1Template2();
    void Do2Template2();
    void PlayStarOne();
    void PlayStarOneZing();
    void PlayStarTwo();
    void PlayStarTwoZing();
    void PlayStarThree();
    void PlayStarThreeZing();
    void PlayWinWhoosh();
    void PlayWinDrumRoll();
    void PlayCombatBanner();
    void PlayArrowSound();
    void WeaponCraftProcess();
    void WeaponCraftProcess2();
    void WeaponCraftSuccess();
    void WeaponCraftFailure();
    void MatchpreLoadEnter();
    void MatchpreLoadExit();

    void OnFirstFrame() override;
};

// The slashes of one ability, by number.
class MultiSlashFxEvent : public Component {
public:
    Ref<CsCharacterVisuals> character;

    // Virtual so that the weapon's variant can swallow the same cue; idex tells which slash of the
    // ability is meant.
    virtual void playMultiSlashAttack(int idex);
    virtual void playMultiSlashImpact(int idex);
    void OnFirstFrame() override;
};
// On the weapon's model the same clip plays without effects.
class MultiSlashWeaponFxEvent : public MultiSlashFxEvent {
public:
    // A new slash cue in the base class needs an empty override here too, or the weapon would play
    // it a second time.
    void playMultiSlashAttack(int idex) override {}
    void playMultiSlashImpact(int idex) override {}
};

// The effects of a quick dash, by the names of their pools.
class QuickDashFxEvent : public Component {
public:
    Ref<SceneObject> VfxHip;

    virtual void playWorldVfxByName(const std::string& nameFx);
    virtual void playLocalVfxinHipHero(const std::string& nameFx);
    virtual void ReturnPoolVfxHipHero();
    virtual void playLocalVfx(const std::string& nameFx);
    // Does nothing in the base class already, so the weapon variant below has no override for it.
    virtual void playWorldVfxImpact(const std::string& nameFx) {}
};
// Takes the dash cues on the weapon's model and drops them, leaving the effects to the hero's own
// component.
class QuickDashWeaponFxEvent : public QuickDashFxEvent {
public:
    void playWorldVfxByName(const std::string& nameFx) override {}
    void playLocalVfxinHipHero(const std::string& nameFx) override {}
    void ReturnPoolVfxHipHero() override {}
    void playLocalVfx(const std::string& nameFx) override {}
};
