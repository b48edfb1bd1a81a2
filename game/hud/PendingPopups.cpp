/*
 * Picks what the home world shows by itself: one check opens at most one thing, and only a check
 * that opens nothing sends the two requests and sets InitialPopupsClosed. Separately, ShowOnceFree
 * holds a callback back until IsPlayerFree agrees, asking once per frame.
 */
#include "game/hud/PendingPopups.h"

#include "engine/files/Settings.h"
#include "game/account/UIWindowAskForNotificationPermission.h"
#include "game/account/UIWindowAskForReview.h"
#include "game/boot/VersionManager.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/hud/UIViewBetaWelcome.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/render/camera/AdvancedCamera.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/social/UIWindowBattleLog.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/worldentry/loader/UltimateLoadingScreen.h"

static bool HasTutorialToRun() {
    auto tutorial = Tutorial::Instance();
    return tutorial && !tutorial->CheckConditionsToRunTutorial().empty();
}
static bool SomebodySpeaks() {
    auto story = Tutorial::Dialogue();
    return story && story->IsHappening();
}
// Once, and only who tries the game before everybody else.
static bool WelcomesTester() {
    constexpr const char* Welcomed = "beta_welcomed";
    // The mark is set before the window opens, so the next check passes on to what comes after the
    // welcome.
    if (VersionManager::Instance()->IsGlobalVersion || engine::Settings::Int(Welcomed)) return false;
    engine::Settings::SetInt(Welcomed, 1);
    GameUI::OpenWindow<UIWindowBetaWelcome>();
    return true;
}
void PendingPopups::CheckForPendingPopups() {
    auto hub = Velmo::Game::Instance;
    auto server = Network::Connector();  // none while the game begins anew
    if (!server || !hub->isHomeWorld || hub->IsDistrictsOpen || HasTutorialToRun() || SomebodySpeaks()) return;
    if (WelcomesTester()) return;
    if (Player::hasOfflineVisitors()) return GameUI::GetWindow<UIWindowBattleLog>()->OpenOfflineVisitors();
    // From level 4 on. The review is asked for only if the notification window returned false, so
    // the two never come from the same check.
    if (Player::HeadquarterLevel() > 3 &&
        (GameUI::GetWindow<UIWindowAskForNotificationPermission>()->OnWorldReady(false) ||
         GameUI::GetWindow<UIWindowAskForReview>()->OnWorldReady()))
        return;
    // Both are answered as pushes.
    for (auto* request : {"GetBattleRubyMeta", "GetSquadInvites"}) server->Send(request);
    InitialPopupsClosed = true;
}

bool PendingPopups::IsPlayerFree() {
    auto hub = Velmo::Game::Instance;
    // The order matters: hub and camera are each tested for null before they are used.
    return hub && hub->UISingleton->LoadingScreen()->IsLoadingComplete && hub->PossibleToShowAnythingOnMainSceen() &&
           SimpleCamera::Instance && !SimpleCamera::Instance->advanced->OperationIsRunning;
}
static Routine WaitForPlayer(std::function<void()> show) {
    while (!PendingPopups::IsPlayerFree()) co_await NextFrame();
    // No frame passes between the last test and this call, so the player is still free when it
    // runs.
    show();
}
void PendingPopups::ShowOnceFree(std::function<void()> show) {
    Velmo::Game::RunCoroutine(WaitForPlayer(std::move(show)));
}

void PendingPopups::OnParseOfflineDonations() { Velmo::Game::Instance->OnParseOfflineDonations(); }
