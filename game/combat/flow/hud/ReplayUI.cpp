/*
 * Shows whose battle a replay is, lets the viewer pause it or change its speed, and counts the
 * battle's clock. Initialize must run first, since it supplies replayData and arms the report
 * timer. Pausing and speed changes go through TogglePause, which sets the engine's time scale and
 * listener volume; both reach beyond this panel, so they are put back when it is left or disabled.
 * CombatTimeCtrl is separate: it reads the simulation's step each frame and rewrites its labels
 * when the whole second changes.
 */
#include "game/combat/flow/hud/ReplayUI.h"

#include "engine/sound/AudioSource.h"
#include "game/combat/flow/CSimulationWorld.h"
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/deploy/CombatInventory.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/sim/field/CSimulationLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/records/VillageDocuments.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

ENUM(ReplayUI::SpeedEnum, Half, One, Two, Three)
FIELDS(ReplayUI, BASE(WorldBaseUI), _textPlayerName, _textPlayerLevel, textFamilyName, enemyAvatar, enemyAvatarFrame,
       Inventory, combatRating, textTotalDamage, Fader, StandardUI, PauseIcon, ResumeIcon, _TextResume, SpeedText)
OPERATIONS(ReplayUI, OnPauseButton, OnSpeedButton, DoItAgainFromUI, OnManualReturnHome, OnButtonHome)
FIELDS(CombatTimeCtrl, _textHeader, _textTime)

// ---- Whose battle it was -------------------------------------------------------------------------------------------

void ReplayUI::Initialize(const Shared<ReplayVillageDataJson>& replay) {
    // Also runs for a second viewing through DoItAgainFromUI, so whatever the last viewing left
    // behind is reset here: rating, damage, pause, speed and the end screen.
    replayData = replay;
    combatRating->OnResetRating();
    textTotalDamage->SetText("0%");
    TogglePause(false, SpeedEnum::One);
    Guard("the opponent of a replay", [this] { ShowOpponent(); });
    Inventory->Initialize(replay->reply ? replay->reply->other.state : nullptr);
    // The fades of ShowFinishButton may still be running and would overwrite the values set below,
    // so they are cancelled first.
    Tweens::Cancel(Fader->Object());
    Tweens::Cancel(StandardUI->Object());
    Fader->Object()->SetActive(false);
    StandardUI->SetAlpha(1);
    canReportAt = Time::Now() + float(NetworkFiles::GetGeneralSetting("REPORT_TRIGGER_TIME"));
}

void ReplayUI::ShowOpponent() {
    // The panel names the other side: the attacker if the replay is of a defence, otherwise the
    // defender.
    auto& opponent = *(replayData->IsDefenseReplay() ? replayData->attacker : replayData->defender);
    _textPlayerName->SetText(opponent.name.empty() ? "Guest" : opponent.name);
    _textPlayerLevel->SetText(GameUtility::PowerToString(opponent.power));
    AvatarManager::OnSetAvatar(enemyAvatar, opponent.avatar);
    AvatarManager::OnSetAvatarFrame(enemyAvatarFrame, opponent.avatarFrame);
    const std::string family = opponent.squad ? opponent.squad->name : "";
    textFamilyName->SetText(family);
    textFamilyName->Object()->SetActive(!family.empty());
}

void ReplayUI::OnRatingUpdated() { CombatUI::ShowScore(combatRating, textTotalDamage); }

// ---- Pause and speed -----------------------------------------------------------------------------------------------

struct ReplaySpeed {
    float scale;
    const char* label;
};
static constexpr ReplaySpeed speeds[] = {{0.5f, "0.5X"}, {1, "1X"}, {2, "2X"}, {3, "3X"}};  // by `SpeedEnum`

static void Run(float speed) {
    // Sound is muted at scale 0 alone; at 0.5 or 3 the volume stays at 1.
    engine::AudioListener::SetVolume(speed > 0 ? 1 : 0);
    Time::SetScale(speed);
}
// Pause and speed are kept apart, so a speed picked during a pause changes the label but leaves
// the scale at 0. Paused at 2X, a press on the speed button shows 3X, and resuming then runs at 3.
void ReplayUI::TogglePause(bool paused, SpeedEnum speed) {
    pauseState = paused;
    this->speed = speed;
    PauseIcon->SetActive(!paused);
    ResumeIcon->SetActive(paused);
    _TextResume->SetKey(paused ? "combat_resume" : "combat_pause");
    SpeedText->SetText(speeds[int(speed)].label);
    Run(paused ? 0 : speeds[int(speed)].scale);
}
void ReplayUI::OnPauseButton() { TogglePause(!pauseState, speed); }
// Wraps around at the end of the table: from Three, (3 + 1) % 4 gives 0, which is Half.
void ReplayUI::OnSpeedButton() { TogglePause(pauseState, SpeedEnum((int(speed) + 1) % std::size(speeds))); }
void ReplayUI::OnResetPause() { TogglePause(false, SpeedEnum::One); }

// ---- The end -------------------------------------------------------------------------------------------------------

void ReplayUI::ShowFinishButton() {
    Tweens::Cancel(Fader->Object());
    Fader->Object()->SetActive(true);
    Fader->SetAlpha(0);
    // Unscaled, so the fades take the same real time whether the replay ran at half or triple
    // speed.
    Tweens::Alpha(Fader, 1, 1).Unscaled();
    Tweens::Alpha(StandardUI, 0, 0.75f).Unscaled();
}

void ReplayUI::DoItAgainFromUI() {
    CSimulationWorld::Instance->ResetCombatField();
    Initialize(replayData);
}

void ReplayUI::OnManualReturnHome() {
    Managers::Combat()->EndBattleWithoutCombat();
    Managers::WorldLoader()->DoLoading({}, {}, Bound(this, [this] { ImmidiateEnd(); }), {}, false, false, true);
    // Time is set going again here without relying on the callback, so a paused replay does not
    // leave the scale at 0 during loading.
    OnResetPause();
}
void ReplayUI::ImmidiateEnd() {
    OnButtonHome();
    Managers::WorldLoader()->SetLoadingFinished(true);
}
void ReplayUI::OnButtonHome() {
    OnResetPause();
    CombatUI::GoHome();
}

// ---- Its life ------------------------------------------------------------------------------------------------------

void ReplayUI::OnEnabled() { CSimulationResults::OnScoreUpdated.Add(this, &ReplayUI::OnRatingUpdated); }
void ReplayUI::OnDisabled() {
    CSimulationResults::OnScoreUpdated.RemoveOwner(this);
    // The time scale outlives this panel; without this, the game would go on paused or at the
    // replay's speed.
    Run(1);
}
void ReplayUI::OnFrame() {
    if (Time::Now() <= canReportAt) return;
    // Disarmed before the request, so it goes out at most once per Initialize. Infinity is also
    // the initial value, which keeps replayData from being read before it is set.
    canReportAt = INFINITY;
    if (replayData->canTriggerReport)
        Network::HandledRequest()->RequestReportTrigger(replayData->replayId, Free([](HandledNetworkResponse&) {}));
}

// ---- The timer -----------------------------------------------------------------------------------------------------

static std::string Clock(int seconds) {
    // 59 gives "59", 60 gives "1:00" and 125 gives "2:05"; there are no hours, so 3725 gives
    // "62:05".
    return seconds < 60 ? ToText(seconds) : Format("{0}:{1:00}", seconds / 60, seconds % 60);
}

void CombatTimeCtrl::SetHeader() {
    const WorldSettingsData battle = WorldSettingsData::Current();
    _textHeader->SetKey(_cachedSeconds < 0  ? "combat_startsIn"
                        : !battle.isDefense ? "combat_endsIn"
                        : battle.isEvent    ? "time_how_long_your_core_survived"
                                            : "protect_core_from_destroying");
}
void CombatTimeCtrl::ResetWorld() {
    // A value far from a real count, so the next OnFrame sees a change and writes the time anew.
    // Being negative, it also selects the header for a battle yet to start.
    _cachedSeconds = -9999;
    SetHeader();
}

// Negative while the battle waits for its start.
void CombatTimeCtrl::OnFrame() {
    auto battle = CSimulationWorld::CurrentCombat();
    const int seconds = battle && battle->Logic ? battle->Logic->Step() / 50 : 0;
    // The new value is stored before SetHeader runs below, because SetHeader chooses its text by
    // the sign of _cachedSeconds.
    const int before = std::exchange(_cachedSeconds, seconds);
    if (before == seconds) return;
    const WorldSettingsData settings = WorldSettingsData::Current();
    // Step -600 gives -12 and shows "12". With a combatTime of 180, second 55 shows the remaining
    // 125 as "2:05", while an event counts up and shows "55".
    _textTime->SetText(Clock(seconds < 0 ? -seconds : settings.isEvent ? seconds : settings.combatTime - seconds));
    if ((before < 0) != (seconds < 0)) SetHeader();
}

void CombatTimeCtrl::OnEnabled() {
    WorldSettingsData::OnChanged.Add(this, &CombatTimeCtrl::ResetWorld);
    ResetWorld();
}
void CombatTimeCtrl::OnDisabled() { WorldSettingsData::OnChanged.RemoveOwner(this); }
