/*
 * Brings a won star onto the screen and runs the playback controls of a replay. The star's
 * coroutine fades and scales it in, flies it to its place and then destroys its object. The
 * playback control writes the global time scale and the listener's volume on each frame, so a
 * press has only to change the toggle or the speed index, and disabling the control puts both
 * globals back to 1. The clock derives the time left from the simulation's step.
 */
#include "game/combat/presentation/BattleReplayControls.h"

#include "engine/sound/AudioSource.h"
#include "game/account/MiddlewareAudio.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatHelper.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/combat/sim/field/CombatInstance.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/loader/WorldLoader.h"

using engine::Ease;

FIELDS(BattleStarReward, rectOfStar, textRandom, cgStar, cgBlink, cgText)
FIELDS(BattleReplay::BattleReplayTimeScale, play, timeScale, timeScales)
OPERATIONS(BattleReplay::BattleReplayTimeScale, OnSpeed, OnReplay)
FIELDS(BattleReplay::BattleReplayTime, text)
FIELDS(BattleReplay::BattleReplayResource, gold, oil)
FIELDS(BattleReplay::BattleReplayUser, avatar, avatarFrame, clanLayout, clan, clanAvatar, hqLevel, nickname)

// ---- A star is won

void BattleStarReward::OnShowStarProgress(const Vector3& targetVec, int starIndex, bool isHQ) {
    textRandom->SetText(Words("Battle_Star_" + (isHQ ? std::string("HQ") : ToText(starIndex))));
    // A run still in progress is stopped first, or it would go on beside the new one and destroy
    // the object at its own end.
    _animation.Stop();
    _animation = StartRoutine(Animate(targetVec));
    if (MiddlewareAudio::Instance) MiddlewareAudio::Instance->PlayStarGain();
}
// In real time: replays may run faster or stand still.
Routine BattleStarReward::Animate(Vector3 targetVec) {
    auto star = rectOfStar->Object();
    Tweens::Scale(textRandom->Object(), 1, 0.3f).Delay(0.1f).Easing(Ease::BackOut).Unscaled();
    Tweens::Alpha(cgText, 1, 0.1f).Delay(0.1f).Unscaled();
    Tweens::Scale(star, 1, 0.4f).Easing(Ease::BackOut).Unscaled();
    Tweens::Alpha(cgStar, 1, 0.1f).Unscaled();
    Tweens::Alpha(cgBlink, 1, 0.2f).Delay(0.25f).ThereAndBack().Unscaled();
    // Text and star have both reached full size after 0.4 s, so they stand still for about 0.2 s
    // before the flight.
    co_await RealSeconds(0.6f);
    Tweens::Alpha(cgText, 0, 0.4f).Unscaled();
    Tweens::Move(rectOfStar->Object(), targetVec, 0.5f).Easing(Ease::SineOut).Unscaled();
    Tweens::Scale(rectOfStar->Object(), {0.115f, 0.115f, 1}, 0.5f).Unscaled();
    // As long as the move and the scaling below full size take, so the object is destroyed only
    // once it has arrived.
    co_await RealSeconds(0.5f);
    OnDestroyStar();
}
void BattleStarReward::OnDestroyStar() { Object()->Destroy(); }

// ---- Replays

namespace BattleReplay {
void BattleReplayTimeScale::Refresh() {
    timeScaleIndex = 0;
    play->SetOn(true);
    timeScale->SetText(Format("{0}x", TimeScale()));
}
void BattleReplayTimeScale::OnSpeed() {
    timeScaleIndex++;
    timeScale->SetText(Format("{0}x", TimeScale()));
}
void BattleReplayTimeScale::OnReplay() {
    auto battle = Player::Combat();
    if (battle->Manager && battle->Manager->FinishingBattle()) return;
    // Back to playing at 1x, so that a paused or slowed replay does not hand its speed to the new
    // one.
    Refresh();
    if (auto combat = CSimulationWorld::CurrentCombat(); combat && combat->Logic) combat->Logic->Finish();
    auto build = [] { Player::Combat()->Helper->CreateCombatSimulationWorld(); };
    Managers::WorldLoader()->DoLoading({}, {}, build, {}, false, false, false);
}
void BattleReplayTimeScale::OnFrame() {
    engine::AudioListener::SetVolume(play->IsOn() ? 1 : 0);
    Time::SetScale(play->IsOn() ? TimeScale() : 0);
}
void BattleReplayTimeScale::OnDisabled() {
    // Both values are global and outlast this component: closing a paused replay would otherwise
    // leave the game silent and at a standstill.
    engine::AudioListener::SetVolume(1);
    Time::SetScale(1);
    Component::OnDisabled();
}

void BattleReplayTime::OnFrame() {
    if (!CSimulationWorld::Instance) return;
    auto combat = CSimulationWorld::CurrentCombat();
    int step = combat && combat->Logic ? std::max(combat->Logic->Step(), 0) : 0;  // below: it hasn't begun
    // With no running logic the step counts as 0 and the full combat time is shown.
    text->SetText(ToText(WorldSettingsData::Current().combatTime - step / CSConverter::StepsInSecond));
}
}  // namespace BattleReplay
