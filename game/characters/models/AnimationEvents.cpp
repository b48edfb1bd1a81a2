#include "game/characters/models/AnimationEvents.h"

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

void HeroAnimatorEvents::DoShootSound() { UNBUILT; }
void HeroAnimatorEvents::DoReloadSound() { UNBUILT; }
void HeroAnimatorEvents::DoWeaponHandlingSound() { UNBUILT; }
void HeroAnimatorEvents::DoCameraShake() { UNBUILT; }
void HeroAnimatorEvents::DoMarksmanStop() { UNBUILT; }
void HeroAnimatorEvents::OnCallExternal_1() { UNBUILT; }
void HeroAnimatorEvents::DoFollowerFootstepes() { UNBUILT; }
void HeroAnimatorEvents::DoCapoFootsteps1() { UNBUILT; }
void HeroAnimatorEvents::DoCapoFootsteps2() { UNBUILT; }
void HeroAnimatorEvents::DoBouncerFootsteps() { UNBUILT; }
void HeroAnimatorEvents::DoMECHfootstep() { UNBUILT; }
void HeroAnimatorEvents::DoSpiderCriterfootstep() { UNBUILT; }
void HeroAnimatorEvents::DoSplitterFoot() { UNBUILT; }
void HeroAnimatorEvents::DoShiftCannonMuzzle() { UNBUILT; }
void HeroAnimatorEvents::DoXmasSleighArrival() { UNBUILT; }
void HeroAnimatorEvents::DoXmasSleighDeparture() { UNBUILT; }
void HeroAnimatorEvents::DoXmasSleighGiftNot() { UNBUILT; }
void HeroAnimatorEvents::DoBreacherHit() { UNBUILT; }
void HeroAnimatorEvents::DoBoxerPunch() { UNBUILT; }
void HeroAnimatorEvents::DoNurseThrow() { UNBUILT; }
void HeroAnimatorEvents::DoNurseBag() { UNBUILT; }
void HeroAnimatorEvents::DoNurseDie() { UNBUILT; }
void HeroAnimatorEvents::DoMarksmanAttack() { UNBUILT; }
void HeroAnimatorEvents::DoStrongmanAttack() { UNBUILT; }
void HeroAnimatorEvents::DoGangVanExplode() { UNBUILT; }
void HeroAnimatorEvents::DoVoltaPunch() { UNBUILT; }
void HeroAnimatorEvents::DoDocPunch() { UNBUILT; }
void HeroAnimatorEvents::DoTankPunch() { UNBUILT; }
void HeroAnimatorEvents::DoReaperPunch() { UNBUILT; }
void HeroAnimatorEvents::DoProphetPunch() { UNBUILT; }
void HeroAnimatorEvents::DoKasumiPunch() { UNBUILT; }
void HeroAnimatorEvents::DoMECHhit() { UNBUILT; }
void HeroAnimatorEvents::GoonHit() { UNBUILT; }
void HeroAnimatorEvents::GoonHitVoice() { UNBUILT; }
void HeroAnimatorEvents::Gunladygunnershoot() { UNBUILT; }
void HeroAnimatorEvents::BouncerSmash() { UNBUILT; }
void HeroAnimatorEvents::PlayBoatArrive() { UNBUILT; }
void HeroAnimatorEvents::PlayBoatLeave() { UNBUILT; }
void HeroAnimatorEvents::PlayBoatGiftThrow() { UNBUILT; }
void HeroAnimatorEvents::Do1Template1() { UNBUILT; }
void HeroAnimatorEvents::Do2Template1() { UNBUILT; }
void HeroAnimatorEvents::Do1Template2() { UNBUILT; }
void HeroAnimatorEvents::Do2Template2() { UNBUILT; }
void HeroAnimatorEvents::PlayStarOne() { UNBUILT; }
void HeroAnimatorEvents::PlayStarOneZing() { UNBUILT; }
void HeroAnimatorEvents::PlayStarTwo() { UNBUILT; }
void HeroAnimatorEvents::PlayStarTwoZing() { UNBUILT; }
void HeroAnimatorEvents::PlayStarThree() { UNBUILT; }
void HeroAnimatorEvents::PlayStarThreeZing() { UNBUILT; }
void HeroAnimatorEvents::PlayWinWhoosh() { UNBUILT; }
void HeroAnimatorEvents::PlayWinDrumRoll() { UNBUILT; }
void HeroAnimatorEvents::PlayCombatBanner() { UNBUILT; }
void HeroAnimatorEvents::PlayArrowSound() { UNBUILT; }
void HeroAnimatorEvents::WeaponCraftProcess() { UNBUILT; }
void HeroAnimatorEvents::WeaponCraftProcess2() { UNBUILT; }
void HeroAnimatorEvents::WeaponCraftSuccess() { UNBUILT; }
void HeroAnimatorEvents::WeaponCraftFailure() { UNBUILT; }
void HeroAnimatorEvents::MatchpreLoadEnter() { UNBUILT; }
void HeroAnimatorEvents::MatchpreLoadExit() { UNBUILT; }
void HeroAnimatorEvents::OnFirstFrame() { UNBUILT; }
void MultiSlashFxEvent::playMultiSlashAttack(int idex) { UNBUILT; }
void MultiSlashFxEvent::playMultiSlashImpact(int idex) { UNBUILT; }
void MultiSlashFxEvent::OnFirstFrame() { UNBUILT; }
void QuickDashFxEvent::playWorldVfxByName(const std::string& nameFx) { UNBUILT; }
void QuickDashFxEvent::playLocalVfxinHipHero(const std::string& nameFx) { UNBUILT; }
void QuickDashFxEvent::ReturnPoolVfxHipHero() { UNBUILT; }
void QuickDashFxEvent::playLocalVfx(const std::string& nameFx) { UNBUILT; }
