/*
 * Runs the window from which wars and tournaments are entered. When it opens, the view asks the
 * server for the state of the wars, unless it was asked before and no war has ended since. It then
 * makes or reuses a card for each war event, plays the intro film if it is due, and brings up the
 * list with its background film. Input is blocked while it waits, so the ways through it meet in
 * OnContinueToDoStuff, which gives input back. A card turns its event into a look, a countdown and
 * a button that leads to registration, the member list or the board.
 */
#include "game/alliance/war/PopupAllianceWarVideo.h"

#include "engine/files/Settings.h"
#include "game/account/Audio.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIPopupNewAliance.h"
#include "game/alliance/war/AllianceWarBoard.h"
#include "game/alliance/war/AllianceWarInfo.h"
#include "game/alliance/war/AllianceWarRegistration.h"
#include "game/alliance/war/PopupAllianceWarRegistrationView.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/UIRegisterWindow.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"
#include "game/world/buildings/FamilyHideout.h"

FIELDS(AllianceWarVideoCard, _warId, _warKey, BlueButtonColor, YellowButtonColor, BlueButton, YellowButton,
       ButtonGrapics, yellow, blue, yellowPlayer, bluePlayer, asset25, asset50, assetOnlineTournament25, phaseName,
       playerCountSideLeft, playerCountSideRight, PlayerImageLeft, PlayerImageRight, MainImage, MainImageWide, timer,
       actionButton, BlueParent, PurpleParent, TournamentParent, OnlineTournamentTitle, SummerTournamentLogo,
       mainContent, lockedContent, lockedReason, joinFamilyButton)
OPERATIONS(AllianceWarVideoCard, OnActionButtonPressed, OpenInfo, JoinFamily, OnTimerEnded)
FIELDS(PopupAllianceWarVideo, BASE(UIWindow))
FIELDS(UIAllianceWarVideoView, BASE(UIView), _videoContent, _videoImage, _videoOverlay, player, IntroVideoParent,
       IntroVideoPlayer, IntroVideoReference, BackgroundVideoReference, overlayForOverLay, _loadingScreen, ListContent,
       cards, ListContentParent, ListItemTemplate, soloTournamentCard)
OPERATIONS(UIAllianceWarVideoView, OnFinishedWithIntroVideo, OnOpenInfo)

Lasting<bool> PopupAllianceWarVideo::alwaysRepeat;

using WarEvent = Shared<EventDataModels_Event>;
using WarMeta = Shared<AllianceWarVideoCard_AllianceWarCardMeta>;

// Who blocks input must also give it back. Here that is done when the intro film starts, when the
// list comes up, or when the view closes while it still waits.
static void BlockInput(bool blocked) {
    if (auto wait = GameUI::ServerWait()) blocked ? wait->BlockInput() : wait->EnableInput();
}
static void PlaySound(Ptr<AudioData> sound, Ptr<SceneObject> from) {
    if (sound) sound->Play(from);
}

// ---- A war in the list ---------------------------------------------------------------------------------------------

void AllianceWarVideoCard::Initialize(const WarEvent& event) {
    // The meta data is used without a test, so only events that have it may be passed in.
    // CreateEventCards skips the others.
    auto meta = event->GetMeta<AllianceWarCardMeta>();
    _warId = meta->warId;
    _warKey = event->key;
    SetDesign(event, meta);
    ManageButtonColor(event, meta, AllianceWar::GetAllianceWarData(_warId));
    ValidateAvailability();
}

void AllianceWarVideoCard::SetDesign(const WarEvent& event, const WarMeta& meta) {
    // A card has one of three looks: a tournament has "ot_" in its key, the large war is known by
    // its full key, and whatever is left is blue.
    bool isTournament = Contains(event->key, "ot_"), isLarge = event->key == "war_50_50";
    bool isBlue = !isTournament && !isLarge, isSummer = meta->tournamentType == AllianceWar::SUMMER_TOURNAMENT;
    auto wars = Database::Family()->warsContainer;
    auto rules = wars ? wars->data.Find([&](auto& war) { return war->key == event->key; }) : nullptr;
    // Two keys have a fixed number, so "war_25_25" shows 25 even if no rules are found. Other wars
    // show the team size of their rules, or nothing if there are none with their key.
    std::string fighters = isLarge ? "50" : event->key == "war_25_25" ? "25" : rules ? ToText((*rules)->teamSize) : "";
    for (auto& count : {playerCountSideLeft, playerCountSideRight}) {
        count->SetText(fighters);
        count->SetColor(isBlue ? blue : yellow);
    }
    for (auto& side : {PlayerImageLeft, PlayerImageRight})
        GameUtility::SafeSprite(side, isBlue ? bluePlayer : yellowPlayer);
    GameUtility::SafeSprite(MainImage, isLarge ? asset50 : asset25);
    GameUtility::SafeSprite(MainImageWide, assetOnlineTournament25);
    GameUtility::SafeActive(MainImage, !isTournament);
    GameUtility::SafeActive(MainImageWide, isTournament);
    GameUtility::SafeActive(BlueParent, isBlue);
    GameUtility::SafeActive(PurpleParent, isLarge);
    GameUtility::SafeActive(TournamentParent, isTournament);
    GameUtility::SafeActive(OnlineTournamentTitle, isTournament && !isSummer);
    GameUtility::SafeActive(SummerTournamentLogo, isTournament && isSummer);

    // A tournament that is over has no next phase, so both the countdown and the name of the phase
    // are hidden.
    bool isOver = meta->tournament && meta->TournamentHasEndedPrescise();
    timer->Initialize(meta->TimeToNextStateChange());
    GameUtility::SafeActive(timer, !isOver);
    GameUtility::SafeActive(phaseName, !isOver);
    phaseName->SetText(meta->CurrentStateTimestampText());
}

// Picks the text of the button and whether it can be pressed. The cases are tried in order and the
// first that fits decides: closed, open for registration, then under way. A war in battle, for
// example, reads "war_open" if there is data of it, and a dimmed "register" if there is none.
void AllianceWarVideoCard::ManageButtonColor(const WarEvent& event, const WarMeta& meta,
                                             const Shared<AllianceWarManager_TournamentData>& data) {
    constexpr float dimmed = 0.35f;
    GameUtility::SafeSprite(ButtonGrapics, BlueButton);
    std::string state = meta->State();
    bool isFought = state == "preparation" || state == "battle" || state == "results";
    // An empty hindrance leaves the button usable at full strength. Any other text dims it and is
    // passed on as the reason.
    auto show = [&](const char* text, const char* hindrance) {
        actionButton->Title()->SetKey(text);
        actionButton->SetInteractionState(!*hindrance, *hindrance ? dimmed : 1, *hindrance ? Words(hindrance) : "");
    };
    if (state == "inactive" || meta->TournamentHasEndedPrescise() || state == "tournament-wait" || (isFought && !data))
        return show("register", "war_reg_is_closed");
    // Only a player with access to register, in a war that has no data yet, is offered
    // registration. Everyone else gets the list of members.
    if (state == "registration")
        return show(!data && AllianceWar::HasAccessToRegister() ? "register" : "tournament_watch_list", "");
    // A war being fought without data was answered above already, so the closed text here is left
    // for states that no earlier line names.
    data ? show("war_open", "") : show("register", "REGISTRATION_CLOSED");
}

// There are two hurdles, and the hideout comes first. Until it is repaired the reason is shown and
// the button to join a family stays hidden, even for a player without one. Once it is repaired, a
// player without a family gets the button instead of the reason.
void AllianceWarVideoCard::ValidateAvailability() {
    // No hideout at all counts the same as one that is not repaired.
    auto hideout = As<FamilyHideout>(FamilyInfo::Hideout());
    bool isReady = hideout && hideout->IsRepaired(), isLocked = !isReady || !Player::hasFamily();
    lockedReason->Object()->SetActive(!isReady);
    joinFamilyButton->SetActive(isReady && isLocked);
    lockedContent->SetActive(isLocked);
    mainContent->SetTouchable(!isLocked);
    mainContent->SetAlpha(isLocked ? 0.5f : 1);
    lockedReason->SetText(isLocked ? Words(isReady ? "main_chatLockedJoinFam" : "ACH_DESC_38") : "");
}

void AllianceWarVideoCard::OnActionButtonPressed() {
    // The state is asked for at the moment of the press, since the phase may have changed after
    // the button got its text.
    auto meta = GetWarMeta();
    if (!meta) return;
    auto data = AllianceWar::GetAllianceWarData(_warId);
    auto popup = GameUI::GetWindow<PopupAllianceWarVideo>();
    if (meta->IsRegistration()) {
        PlaySound(Database::Audio()->AllianceWarNodeStartRegister, Object());
        auto registered = GameUI::GetWindow<PopupAllianceWarRegistrationView>();
        auto registration = GameUI::GetWindow<AllianceWarRegistration>();
        // This is the choice ManageButtonColor makes for the text of the button. Both must change
        // together, or the button would promise one window and open the other. The id is copied
        // into the functions, so they do not depend on the card when they run.
        if (data || !AllianceWar::HasAccessToRegister())
            popup->GoTo(registered, popup, [registered, id = _warId] { registered->Initialize(id); });
        else
            popup->GoTo(registration, popup, [registration, id = _warId] { registration->Initialize(id); });
    } else if (!data) {
        SystemMessages::AddWarningMessage(Words("REGISTRATION_CLOSED"));
    } else {
        PlaySound(Database::Audio()->AllianceWarNodeEnterMapButton, Object());
        AllianceWarScene::LoadScene(_warId, false, popup);
    }
}
void AllianceWarVideoCard::OpenInfo() { GameUI::OpenWindow<AllianceWarInfo>(); }
void AllianceWarVideoCard::JoinFamily() {
    // The other windows make way first, so that the one for families is not opened on top of them.
    GameUI::CloseAllWindows(false);
    GameUI::OpenWindow<UIPopupNewAliance>();
}
// A countdown that runs out means a new phase, which the cards learn by asking the server again.
void AllianceWarVideoCard::OnTimerEnded() { GameUI::GetWindow<PopupAllianceWarVideo>()->AskForDataUpdate(); }

// ---- The list ------------------------------------------------------------------------------------------------------

void PopupAllianceWarVideo::CleanOpen() {
    // The view takes this as a sign to ask the server when it opens. With the place set to 0, no
    // former scroll position is restored either.
    IsReady = false;
    listPlace = 0;
    Open();
}
void PopupAllianceWarVideo::AskForDataUpdate() {
    if (auto view = ViewInstance<UIAllianceWarVideoView>()) view->AskForDataUpdate();
}
void PopupAllianceWarVideo::AskForRefresh() { AskForDataUpdate(); }
void PopupAllianceWarVideo::RefreshForChanges() {
    // Only the cards of solo tournaments are brought up to date here. Those of wars change with
    // the next answer of the server.
    if (auto shown = ViewInstance<UIAllianceWarVideoView>())
        for (auto& card : shown->_soloTournamentCards) card->Init();
}

// One that ended while the player was elsewhere has a successor, which only the server knows.
static bool HasEndedWars() {
    return GameEvents::WarEvents().Any([](auto& event) {
        auto meta = event->template GetMeta<AllianceWarVideoCard_AllianceWarCardMeta>();
        // Tournaments that are over do not count, as CreateEventCards simply hides their cards.
        return meta && !meta->tournament && meta->TournamentHasEndedPrescise();
    });
}
void UIAllianceWarVideoView::OnOpen() {
    UIView::OnOpen();
    ListItemTemplate->Object()->SetActive(false);
    GameUtility::SafeActive(soloTournamentCard, false);
    // IsReady is kept by the window, so opening it again shows the list without a request. A war
    // that has ended since then forces one all the same.
    Initialize(!controller->As<PopupAllianceWarVideo>()->IsReady || HasEndedWars());
    MusicManager::PlayNewBackground(MusicType::AllianceWarBall);
}
void UIAllianceWarVideoView::OnClose() {
    UIView::OnClose();
    // OnContinueToDoStuff takes the list back to this place at the next opening.
    controller->As<PopupAllianceWarVideo>()->listPlace = cards->HorizontalPosition();
    // Closing while a request or the intro film is under way must free the input here. An answer
    // that comes later is ignored because the view is no longer current, so nobody else would do
    // it.
    if (isAskingForData) BlockInput(false);
    isAskingForData = false;
    for (auto& film : {player, IntroVideoPlayer})
        if (film) film->Stop();
    // A board that was entered from here has music of its own.
    if (!AllianceWarScene::Instance && !SoloTournament::BoardScene::Instance) MusicManager::PlayHomeMusic();
}

void UIAllianceWarVideoView::Initialize(bool refreshData) {
    GameUtility::SafeActive(IntroVideoParent, false);
    if (!refreshData) return OnContinueAfterDataUpdate();
    BlockInput(true);
    // At the first loading there is nothing to show yet. Later the old cards stay visible while
    // the new state is fetched.
    if (_existingCards.Empty()) ListContent->Object()->SetActive(false);
    _loadingScreen->Show(Words("refreshingData") + "...");
    isAskingForData = true;
    // It goes on in the same way whether the request succeeded or not, so a failure cannot leave
    // the loading screen and the blocked input behind. The cards are then made from the events
    // already known.
    auto next = [this](HandledNetworkResponse&) {
        if (IsCurrent()) OnContinueAfterDataUpdate();
    };
    Network::Ask("AllianceWar/State", {}, Bound(this, next), false);
}
void UIAllianceWarVideoView::AskForDataUpdate() {
    // A request under way brings the newest state anyway, so several countdowns that run out
    // together cause only one.
    if (!isAskingForData) Initialize(true);
}
void UIAllianceWarVideoView::TestSilentUpdate() { AskForDataUpdate(); }

// It looks at the cards, not at the events, so they must have been made before. A war that shows
// its results no longer counts as on.
bool UIAllianceWarVideoView::IsAnyWarOn() const {
    return _existingCards.Any([](auto& card) {
        auto meta = card->GetWarMeta();
        return meta && (meta->IsRegistration() || meta->IsPreparation() || meta->IsBattle());
    });
}
void UIAllianceWarVideoView::OnContinueAfterDataUpdate() {
    controller->As<PopupAllianceWarVideo>()->IsReady = true;
    CreateEventCards();
    // The setting is 0 until the film has had its turn. If no war is on, it is left untouched, so
    // the film waits for a later opening.
    bool isNew = engine::Settings::Int("AW_INTRO_VIDEO", 0) == 0 || PopupAllianceWarVideo::alwaysRepeat;
    IsAnyWarOn() && isNew ? OnPrepareIntroVideo() : OnContinueToDoStuff(false);
}

// Brings the cards in line with the events: existing ones are filled anew, missing ones are copied
// from the template, and then all are put in order. It can run again at each refresh without
// making a second card for the same war.
void UIAllianceWarVideoView::CreateEventCards() {
    List<std::string> known;
    for (auto& event : GameEvents::WarEvents()) {
        auto meta = event->GetMeta<AllianceWarVideoCard_AllianceWarCardMeta>();
        if (!meta) continue;
        bool isOver = meta->tournament && meta->TournamentHasEndedPrescise();
        // The next run of a war takes the card of the one before.
        auto found =
            _existingCards.Find([&](auto& each) { return each->WarId() == meta->warId || each->Key() == event->key; });
        Ref<AllianceWarVideoCard> card = found ? *found : nullptr;
        // No card is made for a tournament that is over. One that has a card already keeps it,
        // filled but hidden.
        if (!card && !isOver) {
            card = ListItemTemplate->Object()->Copy(ListContentParent)->Get<AllianceWarVideoCard>();
            _existingCards.Add(card);
        }
        if (card) {
            card->Initialize(event);
            card->Object()->SetActive(!isOver);
        }
        NotificationRegistry::Instance->OnOpenedAllianceWar(meta->warId);
    }
    // The lowest number comes first: the war of 25, then tournaments, then the war of 50, then
    // whatever else there is.
    auto place = [](const Ref<AllianceWarVideoCard>& card) {
        return card->Key() == "war_25_25" ? 0 : Contains(card->Key(), "ot_") ? 1 : card->Key() == "war_50_50" ? 2 : 3;
    };
    _existingCards.SortBy(place);
    // Each card is moved to the very front, so the walk has to go backwards. With A, B and C,
    // first C goes to the front, then B before it, then A, which leaves A, B, C. Walking forwards
    // would turn the order round.
    for (int i = _existingCards.Count() - 1; i >= 0; i--) _existingCards[i]->Object()->SetSiblingIndex(0);
    // Made once for each view: one card with an entry cost and one without. Below they are moved
    // to the front one after the other, so the last one made, without a cost, stands first.
    if (_soloTournamentCards.Empty() && soloTournamentCard)
        for (bool hasEntryCost : {true, false}) {
            auto card = soloTournamentCard->Object()->Copy(ListContentParent)->Get<SoloTournament::UICard>();
            card->useEntryCost = hasEntryCost;
            card->Object()->SetActive(true);
            card->Init();
            _soloTournamentCards.Add(card);
        }
    // They stay in front, also when a war goes on and its cards are laid out again.
    for (auto& card : _soloTournamentCards) card->Object()->SetSiblingIndex(0);
}

// ---- Films ---------------------------------------------------------------------------------------------------------

// Once on each device, whether it can be shown or not.
void UIAllianceWarVideoView::OnPrepareIntroVideo() {
    // Saved before the film is loaded, so it counts as seen even if the player closes the window
    // halfway.
    engine::Settings::SetInt("AW_INTRO_VIDEO", 1);
    engine::Settings::Save();
    if (!IntroVideoPlayer || IntroVideoReference.empty()) return OnFinishedWithIntroVideo();
    MusicManager::StopCurrentBackgroundMusic(true);
    Tweens::Fade(overlayForOverLay, true, 0.15f);
    _loadingScreen->Show(Words("downloading_assets") + "...");
    IntroVideoPlayer->clip = IntroVideoReference;
    // The handlers are cleared before they are added, because the same player is used if the film
    // is shown again. With two sets of them, the list would be brought up twice.
    IntroVideoPlayer->OnPrepared.Clear();
    IntroVideoPlayer->OnPrepared.Add(this, [this](auto) { OnShowIntroVideo(); });
    IntroVideoPlayer->OnError.Clear();
    // A film that fails takes the same way out as one that ends, so the player still reaches the
    // list.
    IntroVideoPlayer->OnError.Add(this, [this](auto, auto&) { OnFinishedWithIntroVideo(); });
    IntroVideoPlayer->OnEnd.Clear();
    IntroVideoPlayer->OnEnd.Add(this, [this](auto) { OnFinishedWithIntroVideo(); });
    IntroVideoParent->SetActive(true);
    // This starts the loading the handlers wait for, so it comes after they are in place.
    IntroVideoPlayer->Prepare();
}
void UIAllianceWarVideoView::OnShowIntroVideo() {
    _loadingScreen->Hide();
    BlockInput(false);  // a tap skips it
    IntroVideoPlayer->Play();
    Tweens::Fade(overlayForOverLay, false, 0.25f);
}
// Reached when the film has ended, has failed or was never there, so neither the player nor the
// overlay is taken for granted.
void UIAllianceWarVideoView::OnFinishedWithIntroVideo() {
    if (IntroVideoPlayer) IntroVideoPlayer->Stop();
    if (overlayForOverLay) {
        // A fade begun earlier may still be running and would go on changing the overlay after it
        // is set to 0.
        Tweens::Cancel(overlayForOverLay->Object());
        overlayForOverLay->SetAlpha(0);
    }
    GameUtility::SafeActive(IntroVideoParent, false);
    MusicManager::PlayNewBackground(MusicType::AllianceWarBall);  // or the window would stay silent
    OnContinueToDoStuff(true);
}

// Does nothing if there is no tutorial, no such lesson or no way to run it now, so it can be
// called each time the list comes up.
static void Teach(const char* lessonId) {
    auto lessons = Tutorial::Instance();
    auto lesson = lessons ? lessons->GetAcademyItemById(lessonId) : nullptr;
    if (lesson && lesson->CouldRunAcademy()) lesson->RunAcademy();
}
// Takes back what Initialize did while waiting: the mark, the blocked input, the loading screen
// and the hidden list. Without a request these steps change nothing that matters, so both ways can
// end here.
void UIAllianceWarVideoView::OnContinueToDoStuff(bool fromIntro) {
    isAskingForData = false;
    BlockInput(false);
    _loadingScreen->Hide();
    ListContent->Object()->SetActive(true);
    // The saved place is used once and set to 0 in the same step, so a later refresh does not
    // throw the list back. 0 also means that nothing was saved, and then the list may move to the
    // war that calls.
    if (float place = std::exchange(controller->As<PopupAllianceWarVideo>()->listPlace, 0)) {
        // Cards may just have been added, so the layout is worked out first. The position would
        // otherwise be applied to a list of the old width.
        engine::Layout::UpdateAll();
        cards->SetHorizontalPosition(place);
    } else if (auto war = _videoIsStarted ? nullptr : AllianceWar::CallingWar()) {
        // Held upright, the tournaments in front of it fill the screen.
        if (auto card = _existingCards.Find([&](auto& each) { return each->Key() == war->key; }))
            cards->Reveal((*card)->Object()->Rect());
    }
    // After the film the list comes up more slowly than at a plain opening. A refresh in between
    // does not fade it at all.
    if (fromIntro || _cleanOpen) {
        ListContent->SetAlpha(0);
        Tweens::Alpha(ListContent, 1, fromIntro ? 1.25f : 0.25f);
    }
    // The film is started once and runs on through later refreshes. The same mark keeps the list
    // from moving to the calling war again while the player is looking through it.
    if (!_videoIsStarted && player && !BackgroundVideoReference.empty()) OnShowVideo();
    if (IsAnyWarOn()) Teach("Window/AW/CommanderCenter");
}
void UIAllianceWarVideoView::OnShowVideo() {
    _videoIsStarted = true;
    player->clip = BackgroundVideoReference;
    _videoContent->SetAlpha(1);
    // The overlay covers the picture until the film is ready, and fades away shortly after it has
    // begun to play.
    _videoOverlay->SetAlpha(1);
    player->OnPrepared.Clear();
    player->OnPrepared.Add(this, [this](Ptr<engine::VideoPlayer> film) {
        film->Play();
        Tweens::Alpha(_videoOverlay, 0, 0.5f).Delay(0.1f);
    });
    player->Prepare();
}
void UIAllianceWarVideoView::OnOpenInfo() { GameUI::OpenWindow<AllianceWarInfo>(); }
