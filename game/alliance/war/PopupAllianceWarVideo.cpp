#include "game/alliance/war/PopupAllianceWarVideo.h"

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

Lasting<bool> PopupAllianceWarVideo::alwaysRepeat;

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
    IsReady = false;
    Open();
}
void PopupAllianceWarVideo::AskForDataUpdate() { UNBUILT; }
void PopupAllianceWarVideo::AskForRefresh() { UNBUILT; }

void UIAllianceWarVideoView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIAllianceWarVideoView::OnClose() {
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
