/*
 * Declares the windows around a family war: the popup that lists wars over a film, the score
 * panels and view shown over the board, and the window with rules and rewards. Windows carry
 * little state, such as a war id or a readiness flag, while the views hold the widgets and the
 * data they show. Cards and views find a war by its id, and AllianceWar supplies the card data and
 * the board. The score panels go back to UIWindowAllianceWar when they need the window itself.
 */
#pragma once
#include "engine/sound/VideoPlayer.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class AllianceWarBoard;
class SimpleUITimer;
class UIAllianceWarNodeInfo;
class UIButton;
class UIFamilyFlag;
class UILoadingUtility;
class UIProgress;
class UITabs;
// Needed although the class is defined further down, because the score panels above it already
// return a pointer to it.
class UIWindowAllianceWar;
struct EventDataModels_Event;

// A war in the list of the command center.
class AllianceWarVideoCard : public Component {
public:
    using AllianceWarCardMeta = AllianceWarVideoCard_AllianceWarCardMeta;

    std::string _warId, _warKey;
    // Both tints start out white and keep that value until they are filled in.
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
    // Looked up afresh on every call and not kept, so the result follows _warId. Set the id before
    // asking.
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
    bool IsReady = false;      // the view has current data
    // Static, so one value serves every popup and outlasts any single window. It starts out false.
    static bool alwaysRepeat;  // the first film, too

    // Opens the popup with IsReady cleared, unlike a plain Open, which keeps the flag.
    void CleanOpen();
    void AskForDataUpdate();
    void AskForRefresh();
};

class UIAllianceWarVideoView : public UIView {
public:
    Ref<CanvasGroup> _videoContent;
    Ref<RawImage> _videoImage;
    Ref<CanvasGroup> _videoOverlay;
    Ref<engine::VideoPlayer> player;
    Ref<SceneObject> IntroVideoParent;
    Ref<engine::VideoPlayer> IntroVideoPlayer;
    std::string IntroVideoReference, BackgroundVideoReference;  // assets
    Ref<CanvasGroup> overlayForOverLay;
    Ref<UILoadingUtility> _loadingScreen;
    Ref<CanvasGroup> ListContent;
    Ref<SceneObject> ListContentParent;
    Ref<AllianceWarVideoCard> ListItemTemplate;
    Ref<SceneObject> soloTournamentCard;

    bool isAskingForData = false, _videoIsStarted = false;
    AssetHandle<engine::Asset> storedBackgroundVideo, stored;
    // Differs from soloTournamentCard above only by the underscore: that one is named in the
    // class's FIELDS list, this one isn't. Take care not to swap them.
    Ref<SceneObject> _soloTournamentCard;
    // Separate from the popup's IsReady. CleanOpen clears that flag and doesn't touch this one.
    bool _cleanOpen = false;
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
    void OnIntroPrepareCompleted();
    void OnIntroVideoFinished();
    void OnFinishedWithIntroVideo();
    void OnContinueToDoStuff(bool fromIntro);
    void OnShowVideo();
    void OnPrepareCompleted();
    void OnOpenInfo();
};

// ---- Over the board

class UIAllianceWarScoreInfo : public Component {
public:
    Ref<Label> _allianceName, _attacksLeft;
    Ref<UIProgress> _progress;
    Ref<UIFamilyFlag> _flag;
    Ref<SceneObject> MainContent, Alternative;  // either may be missing

    // The two sides come in different shapes, hence two ways to fill a panel: the own team is a
    // bare list, while the opponent is an object with a team inside. SetStats takes a list and a
    // score, a form that fits either side.
    void InitAlly(const List<Shared<AllianceWarManager_TournamentTeamData>>& team);
    void Init(const Shared<AllianceWarManager_TournamentOpponentData>& opponent);
    void SetStats(const List<Shared<AllianceWarManager_TournamentTeamData>>& list, TournamentData_Score score);
    UIWindowAllianceWar* WarUI() const;
};

class UIAllianceWarInfo : public Component {
public:
    Ref<UIAllianceWarScoreInfo> _allyScore, _opponentScore;
    Ref<Label> _stageLabel;

    void Init(const Shared<AllianceWarManager_TournamentData>& data);
    UIWindowAllianceWar* WarUI() const;
};

class UIWindowAllianceWar : public UIWindow {
public:
    // Init below only stores this id. It neither opens the window nor tells the view, which has a
    // _warId of its own.
    std::string _warId;

    std::string WarId() const { return _warId; }
    void Init(const std::string& warId) { _warId = warId; }
};

class UIAllianceWarView : public UIView {
public:
    Ref<UIAllianceWarInfo> _warInfo;
    Ref<UIAllianceWarNodeInfo> _nodeInfo;
    Ref<Label> _cashLoot, _energyLoot;
    Ref<SimpleUITimer> _timer;
    Ref<SceneObject> lootInfo, _watchReplay;
    Ref<Image> _portal;
    Ref<CanvasGroup> _portalGlow;
    Ref<SceneObject> SpectatorMode;
    Ref<Label> chestAmount;
    Ref<Sprite> _portalBlue2, _portalRed2;

    std::string _warId;
    // Both are shared pointers and hold nothing until they are assigned, so check them before use.
    Shared<AllianceWarVideoCard_AllianceWarCardMeta> WarMeta;
    Shared<AllianceWarManager_TournamentData> WarData;

    // Asks AllianceWar each time instead of keeping the board. Check the result, as the test does
    // even after loading the war's scene.
    AllianceWarBoard* Board() const { return AllianceWar::Board(); }
    void OnOpen() override;
    void OnClose() override;
    void Refresh();
    void WatchReplay();
    void OpenInfo();
    void Scout();
    void NextNode();
    void PreviousNode();
    void ToggleNodeInfo(bool state);
    void InitWarInfo();
};

// The rules of a war, and its rewards.
class AllianceWarInfo : public UIWindow {
public:
    // Overrides UIWindow::Open, and calls it before anything of its own.
    void Open() override;
    void OnToggleSection(int section);
};

// Shows the rules and rewards with tabs. Its OnToggleSection has the same signature as the
// window's, so a call bound by name has to be bound to the right one of the two.
class UIFamilyWarInfo : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> ParentWar, ParentRewards;
    List<Ref<UIRect>> ruleImages, rewardImages;
    Vector2 fromSize, toSize, toSize2;

    void OnToggleSection(int section);
};
