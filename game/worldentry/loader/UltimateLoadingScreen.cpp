/*
 * Puts the loading cover over the screen and takes it off again. OnStart resets the flags and
 * shows the cover; OnFinish raises shouldFinish, and OnContinueGame uses it up, fades the cover
 * out and schedules a closing step. That step sets IsLoadingComplete, for which the world loader
 * waits, and brings back music and windows if the new world is home. While the battle selection is
 * open, OnStart does nothing.
 */
#include "game/worldentry/loader/UltimateLoadingScreen.h"

#include "game/account/Audio.h"
#include "game/alliance/war/UIWindowAllianceWar.h"
#include "game/boot/SplashScreen.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/events/tournament/UISoloTournamentWindow.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

ENUM(LoadingColors, Default, Defense, Event, Tournament, SoloTournament)
FIELDS(UltimateLoadingScreen, _hintsTitle, _exitButton, _exitButtonFader, rootParent, _randomBGLoader)
OPERATIONS(UltimateLoadingScreen, OnForceExitLoading)

static void Play(Ref<AudioData> AudioDatabase::*sound) {
    if (auto audio = (Database::Audio()->*sound).Get()) audio->Play(-1);
}
static Tween Fade(Ptr<CanvasGroup> group, float alpha, float seconds) {
    // An older fade of the same group would go on pulling at its alpha.
    Tweens::Cancel(group);
    return Tweens::Alpha(group, alpha, seconds);
}
// That window searches in its own way, in sight of the player.
static bool IsSearchShown() {
    auto selection = GameUI::GetWindow<UIWindowBattleSelection>();
    return selection && selection->isOpen();
}

void UltimateLoadingScreen::OnStart(LoadingColors type, bool isMatchmaking, bool isReturnHome, float fadeDuration) {
    if (IsSearchShown()) return;
    _isMatchmaking = isMatchmaking;
    isReturnHome ? _randomBGLoader->RandomHome() : _randomBGLoader->RandomBattle();
    _hintsTitle->SetKey(isReturnHome ? "loading_base_and_troops" : "loading_base_opponent");
    Play(&AudioDatabase::MatchPreloadEnter);
    _exitButton->Object()->SetActive(false);
    _exitButton->SetInteractionState(true, 0.5f);
    Tweens::Cancel(_exitButtonFader);
    _exitButtonFader->SetAlpha(0);
    // The closing step of an earlier uncovering would report this load as complete.
    Tweens::Cancel(entering_);
    shouldFinish = false;
    IsActive = true;
    IsLoadingComplete = false;
    rootParent->Object()->SetActive(true);
    rootParent->SetAlpha(1);
    // Fade also cancels a fade-out that still runs, whose end would switch the cover off.
    Fade(rootParent, 1, fadeDuration).Unscaled();
}

void UltimateLoadingScreen::OnFinish() {
    // Nothing was covered and the search is still in sight, so there is nothing to take away.
    if (!IsActive && IsSearchShown()) return;
    shouldFinish = true;
    OnContinueGame();
}

static void TellThatWorldIsReady() { EventsManager::TellGame("WorldLoadedAndReadyForAction"); }

static void WelcomeHome(const std::function<void()>& onHome) {
    auto window = GameUI::GetCurrentOpenWindow();
    bool hasOwnMusic = As<UIWindowAllianceWar>(window) || As<SoloTournament::UISoloTournamentWindow>(window);
    if (!hasOwnMusic) MusicManager::PlayHomeMusic();
    GameUI::ReEnableSoftClosedWindows();
    if (onHome) onHome();
}

void UltimateLoadingScreen::OnContinueGame() {
    // A second call does nothing until OnFinish raises the flag again.
    if (!std::exchange(shouldFinish, false)) return;
    Play(&AudioDatabase::MatchPreloadExit);
    IsActive = false;
    Fade(_exitButtonFader, 0, 1).Unscaled();
    // The first tutorial attack is told at once, other worlds in the closing step, so one
    // uncovering doesn't tell it twice.
    bool isTold = CSimulationHacks::IsTutorialAttack1();
    if (isTold) TellThatWorldIsReady();
    auto enter = [this, isTold] {
        IsLoadingComplete = true;
        if (SimpleCamera::Instance) SimpleCamera::Instance->DoLoadZoom();
        if (!isTold) TellThatWorldIsReady();
        if (WorldSettingsData::Current().isHomeWorld) WelcomeHome(OnLoadingHomeComplete);
    };
    // The cover needs 0.75 seconds to fade, so a step after 1 second finds it gone. The tutorial's
    // defence doesn't wait for that.
    entering_ = Tweens::After(CSimulationHacks::IsTutorialDefense() ? 0 : 1, this, enter, true);
    Fade(rootParent, 0, 0.75f).Unscaled().OnComplete([this] { rootParent->Object()->SetActive(false); });
}

void UltimateLoadingScreen::ActivateButton() {
    _exitButton->Object()->SetActive(true);
    Fade(_exitButtonFader, 1, 1);
}
void UltimateLoadingScreen::OnForceExitLoading() {
    Managers::WorldLoader()->OnForceQuitMatchmakingLoop();
    _exitButton->SetInteractionState(false, 0.5f);
    Fade(_exitButtonFader, 0, 1);
}
void UltimateLoadingScreen::ToggleEditor() {
    auto root = rootParent->Object();
    // This switches the object alone; the flags of the load stay as they are.
    root->SetActive(!root->IsSelfActive());
}
