/*
 * Defines the members of the war windows: the list of wars over a film, the score panels above the
 * board, the view of a running war and the rules window. The lists at the top name, for each
 * class, its fields and the operations that can be called on it. Opening and closing run the base
 * class first and the class's own part after it. The score panels hold no pointer to their window
 * but look it up by type through GameUI.
 */
#include "game/alliance/war/AllianceWarWindows.h"

#include "game/alliance/FamilyFlag.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/core/hub/GameUI.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/SimplePopups.h"

// The names here are spelled exactly as the members in the header, so renaming a member means
// changing both places. State that only matters while running is left out of these lists: for the
// video view that is isAskingForData, _videoIsStarted, the two asset handles, _soloTournamentCard,
// _cleanOpen and _existingCards, and for the war view _warId, WarMeta and WarData. A class derived
// from a window or view names that parent with BASE.
FIELDS(AllianceWarVideoCard, _warId, _warKey, BlueButtonColor, YellowButtonColor, BlueButton, YellowButton,
       ButtonGrapics, yellow, blue, yellowPlayer, bluePlayer, asset25, asset50, assetOnlineTournament25, phaseName,
       playerCountSideLeft, playerCountSideRight, PlayerImageLeft, PlayerImageRight, MainImage, MainImageWide, timer,
       actionButton, BlueParent, PurpleParent, TournamentParent, OnlineTournamentTitle, SummerTournamentLogo,
       mainContent, lockedContent, lockedReason, joinFamilyButton)
OPERATIONS(AllianceWarVideoCard, OnActionButtonPressed, OpenInfo, JoinFamily, OnTimerEnded)
FIELDS(PopupAllianceWarVideo, BASE(UIWindow))
FIELDS(UIAllianceWarVideoView, BASE(UIView), _videoContent, _videoImage, _videoOverlay, player, IntroVideoParent,
       IntroVideoPlayer, IntroVideoReference, BackgroundVideoReference, overlayForOverLay, _loadingScreen, ListContent,
       ListContentParent, ListItemTemplate, soloTournamentCard)
OPERATIONS(UIAllianceWarVideoView, OnContinueAfterDataUpdate, OnPrepareIntroVideo, OnShowIntroVideo,
           OnIntroPrepareCompleted, OnIntroVideoFinished, OnFinishedWithIntroVideo, OnContinueToDoStuff, OnShowVideo,
           OnPrepareCompleted, OnOpenInfo)
FIELDS(UIAllianceWarScoreInfo, _allianceName, _attacksLeft, _progress, _flag, MainContent, Alternative)
FIELDS(UIAllianceWarInfo, _allyScore, _opponentScore, _stageLabel)
FIELDS(UIWindowAllianceWar, BASE(UIWindow))
FIELDS(UIAllianceWarView, BASE(UIView), _warInfo, _nodeInfo, _cashLoot, _energyLoot, _timer, lootInfo, _watchReplay,
       _portal, _portalGlow, SpectatorMode, chestAmount, _portalBlue2, _portalRed2)
OPERATIONS(UIAllianceWarView, WatchReplay, OpenInfo, Scout, NextNode, PreviousNode, ToggleNodeInfo)
FIELDS(AllianceWarInfo, BASE(UIWindow))
OPERATIONS(AllianceWarInfo, OnToggleSection)
FIELDS(UIFamilyWarInfo, BASE(UIView), tabs, ParentWar, ParentRewards, ruleImages, rewardImages, fromSize, toSize,
       toSize2)
OPERATIONS(UIFamilyWarInfo, OnToggleSection)

bool PopupAllianceWarVideo::alwaysRepeat;

void AllianceWarVideoCard::Initialize(const Shared<EventDataModels_Event>& event) { UNBUILT; }
void AllianceWarVideoCard::SetDesign(const Shared<EventDataModels_Event>& event,
                                     const Shared<AllianceWarVideoCard_AllianceWarCardMeta>& meta) {
    UNBUILT;
}
void AllianceWarVideoCard::ManageButtonColor(const Shared<EventDataModels_Event>& event,
                                             const Shared<AllianceWarVideoCard_AllianceWarCardMeta>& meta,
                                             const Shared<AllianceWarManager_TournamentData>& data) {
    UNBUILT;
}
void AllianceWarVideoCard::ValidateAvailability() { UNBUILT; }
void AllianceWarVideoCard::OnActionButtonPressed() { UNBUILT; }
void AllianceWarVideoCard::OpenInfo() { UNBUILT; }
void AllianceWarVideoCard::JoinFamily() { UNBUILT; }
void AllianceWarVideoCard::OnTimerEnded() { UNBUILT; }

void PopupAllianceWarVideo::CleanOpen() {
    // Cleared before Open, not after, so that whatever runs during opening already sees that the
    // data isn't current. Calling Open directly leaves the flag as the last use left it, so use
    // CleanOpen when old data must not count.
    IsReady = false;
    Open();
}
void PopupAllianceWarVideo::AskForDataUpdate() { UNBUILT; }
void PopupAllianceWarVideo::AskForRefresh() { UNBUILT; }

void UIAllianceWarVideoView::OnOpen() {
    // The base opens first, so the rest of this method works on a view that UIView has already
    // opened.
    UIView::OnOpen();
    UNBUILT;
}
void UIAllianceWarVideoView::OnClose() {
    // The base goes first in closing as well, so what follows runs after UIView has done its own
    // closing and can't rely on anything that closing ends.
    UIView::OnClose();
    UNBUILT;
}
void UIAllianceWarVideoView::Initialize(bool refreshData) { UNBUILT; }
void UIAllianceWarVideoView::AskForDataUpdate() { UNBUILT; }
void UIAllianceWarVideoView::TestSilentUpdate() { UNBUILT; }
void UIAllianceWarVideoView::OnContinueAfterDataUpdate() { UNBUILT; }
void UIAllianceWarVideoView::CreateEventCards() { UNBUILT; }
void UIAllianceWarVideoView::OnPrepareIntroVideo() { UNBUILT; }
void UIAllianceWarVideoView::OnShowIntroVideo() { UNBUILT; }
void UIAllianceWarVideoView::OnIntroPrepareCompleted() { UNBUILT; }
void UIAllianceWarVideoView::OnIntroVideoFinished() { UNBUILT; }
void UIAllianceWarVideoView::OnFinishedWithIntroVideo() { UNBUILT; }
void UIAllianceWarVideoView::OnContinueToDoStuff(bool fromIntro) { UNBUILT; }
void UIAllianceWarVideoView::OnShowVideo() { UNBUILT; }
void UIAllianceWarVideoView::OnPrepareCompleted() { UNBUILT; }
void UIAllianceWarVideoView::OnOpenInfo() { UNBUILT; }

void UIAllianceWarScoreInfo::InitAlly(const List<Shared<AllianceWarManager_TournamentTeamData>>& team) { UNBUILT; }
void UIAllianceWarScoreInfo::Init(const Shared<AllianceWarManager_TournamentOpponentData>& opponent) { UNBUILT; }
void UIAllianceWarScoreInfo::SetStats(const List<Shared<AllianceWarManager_TournamentTeamData>>& list,
                                      TournamentData_Score score) {
    UNBUILT;
}
// Looks the window up by its type on every call instead of keeping a pointer, so the panel has no
// reference that could go stale. The caller gets a plain pointer and doesn't own the window.
UIWindowAllianceWar* UIAllianceWarScoreInfo::WarUI() const { return GameUI::GetWindow<UIWindowAllianceWar>(); }

void UIAllianceWarInfo::Init(const Shared<AllianceWarManager_TournamentData>& data) { UNBUILT; }
// The same lookup as in UIAllianceWarScoreInfo, so both panels reach the same type of window, and
// through it the same war id.
UIWindowAllianceWar* UIAllianceWarInfo::WarUI() const { return GameUI::GetWindow<UIWindowAllianceWar>(); }

void UIAllianceWarView::OnOpen() {
    // As in the video view, the base part comes before anything that belongs to this view.
    UIView::OnOpen();
    UNBUILT;
}
void UIAllianceWarView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIAllianceWarView::Refresh() { UNBUILT; }
void UIAllianceWarView::WatchReplay() { UNBUILT; }
void UIAllianceWarView::OpenInfo() { UNBUILT; }
void UIAllianceWarView::Scout() { UNBUILT; }
void UIAllianceWarView::NextNode() { UNBUILT; }
void UIAllianceWarView::PreviousNode() { UNBUILT; }
void UIAllianceWarView::ToggleNodeInfo(bool state) { UNBUILT; }
void UIAllianceWarView::InitWarInfo() { UNBUILT; }

void AllianceWarInfo::Open() {
    // The override replaces UIWindow::Open, so this call is what actually opens the window;
    // without it only the part below would run.
    UIWindow::Open();
    UNBUILT;
}
void AllianceWarInfo::OnToggleSection(int section) { UNBUILT; }

void UIFamilyWarInfo::OnToggleSection(int section) { UNBUILT; }
