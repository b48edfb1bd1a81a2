/*
 * Declares a window that lists wars in front of a video, the view that draws it and the card for a
 * single war. The window names the view's asset path in its constructor and carries a ready flag
 * and a list position. The view holds the video players, the cards and the loading state, and its
 * methods take the steps from intro to list. A card keeps the id of its war and looks up the rest
 * through AllianceWar.
 */
#pragma once
#include "engine/sound/VideoPlayer.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

// Forward declarations are enough for the Ref and Shared uses below; code that reaches into these
// types has to include their headers itself.
class SimpleUITimer;
class UIButton;
class UILoadingUtility;
struct EventDataModels_Event;
namespace SoloTournament {
class UICard;
}

// A war in the list of the command center.
class AllianceWarVideoCard : public Component {
public:
    using AllianceWarCardMeta = AllianceWarVideoCard_AllianceWarCardMeta;

    std::string _warId, _warKey;
    Color BlueButtonColor = Color::White, YellowButtonColor = Color::White;
    Ref<Sprite> BlueButton, YellowButton;
    Ref<Image> ButtonGrapics;
    Color yellow = Color::White, blue = Color::White;
    Ref<Sprite> yellowPlayer, bluePlayer, asset25, asset50, assetOnlineTournament25;
    Ref<Label> phaseName, playerCountSideLeft, playerCountSideRight;
    Ref<Image> PlayerImageLeft, PlayerImageRight, MainImage, MainImageWide;
    Ref<SimpleUITimer> timer;
    Ref<UIButton> actionButton;
    Ref<SceneObject> BlueParent, PurpleParent, TournamentParent;
    Ref<Label> OnlineTournamentTitle;
    Ref<SceneObject> SummerTournamentLogo;
    Ref<CanvasGroup> mainContent;
    Ref<SceneObject> lockedContent;
    Ref<Label> lockedReason;
    Ref<SceneObject> joinFamilyButton;

    std::string WarId() const { return _warId; }
    std::string Key() const { return _warKey; }
    // The card stores no meta, so each call asks AllianceWar anew. Test the result before use: the
    // war window checks the same lookup for null.
    Shared<AllianceWarVideoCard_AllianceWarCardMeta> GetWarMeta() const {
        return AllianceWar::GetAllianceWarMeta(_warId);
    }
    void Initialize(const Shared<EventDataModels_Event>& event);
    void SetDesign(const Shared<EventDataModels_Event>& event,
                   const Shared<AllianceWarVideoCard_AllianceWarCardMeta>& meta);
    void ManageButtonColor(const Shared<EventDataModels_Event>& event,
                           const Shared<AllianceWarVideoCard_AllianceWarCardMeta>& meta,
                           const Shared<AllianceWarManager_TournamentData>& data);
    void ValidateAvailability();
    void OnActionButtonPressed();
    void OpenInfo();
    void JoinFamily();
    void OnTimerEnded();
};

// The list of wars, over a film.
class PopupAllianceWarVideo : public UIWindow {
public:
    bool IsReady = false;               // the view has current data
    float listPlace = 0;                // for who comes back to it
    // Static, so one value is shared by all windows of this type, unlike the two fields above,
    // which start afresh with each window object.
    static Lasting<bool> alwaysRepeat;  // the first film, too

    PopupAllianceWarVideo() { viewAssetPath = "ui/alliance/UIAllianceWarVideoView"; }
    void CleanOpen();
    void AskForDataUpdate();
    void AskForRefresh();
    void RefreshForChanges() override;
};

// Keeps the intro apart from the film behind the list: each has its own player and its own
// reference, and the intro has a parent object too, so one can be shown or stopped without
// touching the other.
class UIAllianceWarVideoView : public UIView {
public:
    Ref<CanvasGroup> _videoContent;
    Ref<RawImage> _videoImage;
    Ref<CanvasGroup> _videoOverlay;
    Ref<engine::VideoPlayer> player;
    Ref<SceneObject> IntroVideoParent;
    Ref<engine::VideoPlayer> IntroVideoPlayer;
    std::string IntroVideoReference, BackgroundVideoReference;  // films
    Ref<CanvasGroup> overlayForOverLay;
    Ref<UILoadingUtility> _loadingScreen;
    Ref<CanvasGroup> ListContent;
    Ref<ScrollView> cards;
    Ref<SceneObject> ListContentParent;
    Ref<AllianceWarVideoCard> ListItemTemplate;
    Ref<SoloTournament::UICard> soloTournamentCard;

    bool isAskingForData = false, _videoIsStarted = false;
    List<Ref<SoloTournament::UICard>> _soloTournamentCards;  // with and without an entry cost
    bool _cleanOpen = false;                                 // the list fades in after every load
    List<Ref<AllianceWarVideoCard>> _existingCards;

    void OnOpen() override;
    void OnClose() override;
    void Initialize(bool refreshData);
    void AskForDataUpdate();
    void TestSilentUpdate();
    void OnContinueAfterDataUpdate();
    void CreateEventCards();
    void OnPrepareIntroVideo();
    void OnShowIntroVideo();
    void OnFinishedWithIntroVideo();
    void OnContinueToDoStuff(bool fromIntro);
    void OnShowVideo();
    void OnOpenInfo();

private:
    bool IsAnyWarOn() const;
};
