/*
 * Lets the player enter a tournament, wait for the group to fill and go on to the board. A card
 * opens the register window and hands it Init, which runs when that window closes. The view asks
 * the server to start or leave the search and stores the outcome through SetData. The event raised
 * there brings both card and view up to date, and the view closes itself once the tournament runs.
 */
#include "game/events/tournament/UIRegisterWindow.h"

#include "game/alliance/war/PopupAllianceWarVideo.h"
#include "game/combat/sim/records/ContentUnlockRequirements.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/live/UIWindowRewards.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/TournamentController.h"
#include "game/events/tournament/UIInfoWindow.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

namespace SoloTournament {
FIELDS(UICard, title, timerLabel, timer, label, button, crown, mainContent, lockedContent, lockedReason, useEntryCost)
OPERATIONS(UICard, Open, ShowInfo)
FIELDS(UIRegisterWindow, BASE(UIWindow))
FIELDS(UIRegisterView, BASE(UIView), titleText, description, lookingTime, opponentsJoined, entryCost, registerContent,
       cancelContent, registerButton, registerPaidButton, prizes)
OPERATIONS(UIRegisterView, Register, RegisterPaid, ShowPrizes, Cancel)

using Controller = TournamentController;

// Needs a record. The start lies in the past, so the seconds until it are negative: a search begun
// 90 seconds ago gives -90, which is turned into 90.
static std::string TimeOfSearch() {
    return TimeUtility::SecondsToReadableTime(-TimeUtility::SecondsUntil(Controller::Data()->matchmakingStartedAt), 2);
}
// IsLookingForOpponents is false without a record too, so the record has to be tested as well.
static bool IsRunning() { return Controller::Data() && !Controller::IsLookingForOpponents(); }

// ---- Among the event cards -----------------------------------------------------------------------------------------

void UICard::Init() {
    title->SetKey(Controller::Name(useEntryCost));
    crown->SetActive(useEntryCost);
    auto data = Controller::Data();
    // CurrentState would call a missing record a search. None keeps the two apart.
    _tournamentState = data ? Controller::CurrentState() : State::None;
    // The free card and the one with an entry cost both exist for one record, so the time appears
    // only on the card of its kind.
    bool isTimed = data && data->paid == useEntryCost;
    timer->Object()->SetActive(isTimed);
    timerLabel->Object()->SetActive(isTimed);
    label->SetText(Words(!data ? "register" : IsRunning() ? "open" : "cancel"));
    timerLabel->SetText(Words(IsRunning() ? Controller::PhaseLabel() : "looking_for_opponents"));
    // Makes the next OnFrame write the time at once instead of up to a second later.
    _counter = 0;
    ValidateAvailability();
}
void UICard::ValidateAvailability() {
    bool isLocked = !Player::SoloTournamentsUnlocked();
    lockedContent->SetActive(isLocked);
    mainContent->SetTouchable(!isLocked);
    mainContent->SetAlpha(isLocked ? 0.5f : 1);
    lockedReason->SetText(Words("req_hq_level", ToText(Player::Unlocks()->solo_tournament_hq_requirement)));
    button->SetIsInteractable(true);
}
void UICard::OnFrame() {
    _counter -= Time::UnscaledDelta();
    auto data = Controller::Data();
    // The time is written about once a second. Without a record, or with one of the other kind,
    // the counter just runs on below zero, so the text comes at once when a fitting record
    // arrives.
    if (_counter > 0 || !data || data->paid != useEntryCost) return;
    _counter = 1;
    int64_t left = IsRunning() ? TimeUtility::SecondsUntil(Controller::PhaseEnd()) : 0;
    // The end may have passed before the record is dropped: 2 seconds too late would give -2,
    // which is shown as 0.
    timer->SetText(IsRunning() ? TimeUtility::SecondsToReadableTime(std::max<int64_t>(0, left), 2) : TimeOfSearch());
}

void UICard::FetchTournamentState(std::function<void()> callback) {
    auto next = [callback = std::move(callback)](HandledNetworkResponse& answer) {
        // The callback runs only on success. Otherwise the player sees the server's message and
        // nothing opens.
        answer.IsSuccessfull ? callback() : SystemMessages::AddWarningMessage(answer.errorMessage());
    };
    Network::Ask("SoloTournament/GetState", {}, Bound(this, next));
}
void UICard::Open() {
    // The server is asked first, so the board does not load when it refuses.
    if (IsRunning())
        return FetchTournamentState([] { BoardScene::Load(false, GameUI::GetWindow<PopupAllianceWarVideo>()); });
    // Init is run by the window's Close, which brings the card up to date after a registration or
    // a cancelled search.
    GameUI::GetWindow<UIRegisterWindow>()->Open(Bound(this, [this] { Init(); }), useEntryCost);
}
void UICard::ShowInfo() {
    auto open = [isPaid = useEntryCost] {
        // Set before opening, because the view reads it in its OnOpen.
        GameUI::GetWindow<UIInfoWindow>()->isPaid = isPaid;
        GameUI::OpenWindow<UIInfoWindow>();
    };
    // Without a running tournament the window shows rules alone, which need no answer from the
    // server.
    IsRunning() ? FetchTournamentState(open) : open();
}
void UICard::OnEnabled() {
    // All three events change something Init draws: the record, the phase label, or whether there
    // is a tournament at all. OnDisabled must name the same three.
    for (auto change : {&Controller::DataUpdateEvent, &Controller::BattlePhaseEnded, &Controller::TournamentEndedEvent})
        change->Add(this, &UICard::Init);
}
void UICard::OnDisabled() {
    for (auto change : {&Controller::DataUpdateEvent, &Controller::BattlePhaseEnded, &Controller::TournamentEndedEvent})
        change->Remove(this, &UICard::Init);
}

// ---- The search for opponents --------------------------------------------------------------------------------------

void UIRegisterWindow::Open(std::function<void()> callback, bool hasEntryCost) {
    // Both values are stored before the window opens, since the view reads hasEntryCost while
    // opening.
    _callback = std::move(callback);
    this->hasEntryCost = hasEntryCost;
    UIWindow::Open();
}
void UIRegisterWindow::Close() {
    UIWindow::Close();
    // The callback is taken out before it runs, so a second Close, even one from within it, finds
    // nothing to call.
    if (auto callback = std::exchange(_callback, {})) callback();
}

void UIRegisterView::OnOpen() {
    UIView::OnOpen();
    // Keeps the view in step while it is open, as when further opponents join. OnClose takes it
    // off again.
    Controller::DataUpdateEvent.Add(this, &UIRegisterView::SetActiveContent);
    bool hasEntryCost = controller->As<UIRegisterWindow>()->hasEntryCost;
    auto& rules = *Controller::ConfigData()->config;
    titleText->SetKey(Controller::Name(hasEntryCost));
    registerButton->Object()->SetActive(!hasEntryCost);
    registerPaidButton->Object()->SetActive(hasEntryCost);
    prizes->Object()->SetActive(hasEntryCost);
    entryCost->SetText(rules.entryTokens);
    // Having exactly the price is enough: 3 coins pay for an entry of 3.
    bool canPay = Player::Inventory()->GetItemCount(Controller::Coin) >= rules.entryTokens;
    registerPaidButton->SetInteractionState(canPay, canPay ? 1 : 0.5f, canPay ? "" : Words("champions_need_coins"));
    std::string about = Words("solo_tournament_register_descirption", ToText(rules.players));
    description->SetText(hasEntryCost ? Beside(about, Words("champions_tournament_about")) : about);
    SetActiveContent();
}
void UIRegisterView::OnClose() {
    UIView::OnClose();
    Controller::DataUpdateEvent.Remove(this, &UIRegisterView::SetActiveContent);
}

void UIRegisterView::SetActiveContent() {
    if (!IsCurrent()) return;
    // The group is full, so there is nothing left to register or cancel. Closing also runs the
    // callback of whoever opened the window.
    if (IsRunning()) return controller->Close();
    _isLookingForOpponents = Controller::IsLookingForOpponents();
    registerContent->SetActive(!_isLookingForOpponents);
    cancelContent->SetActive(_isLookingForOpponents);
    // A full second lets the next OnFrame write the search time without delay.
    _timer = 1;
    if (!_isLookingForOpponents) return;
    // The record exists here, as _isLookingForOpponents is true only with one. A userCount of 3 in
    // a group of 5 reads 3/5.
    opponentsJoined->SetText(
        Beside(Words("looking_for_players"), Format("<color=yellow>{0}/{1}</color>", Controller::Data()->userCount,
                                                    Controller::ConfigData()->config->players)));
}
void UIRegisterView::OnFrame() {
    _timer += Time::UnscaledDelta();
    // The record is tested again because it can go away between two updates, and TimeOfSearch
    // reads it directly.
    if (!_isLookingForOpponents || _timer < 1 || !Controller::Data()) return;
    _timer = 0;
    lookingTime->SetText(Beside(Words("searching"), TimeOfSearch()));
}

// Both buttons come through here and differ in the paid field. Coins and record change only after
// the server agrees, and its answer decides what is paid: with a price of 3, an answer that is not
// paid takes 0.
void UIRegisterView::RequestConsume(bool hasEntryCost, const std::string& requestId) {
    Json fields = Json::Object("paid", hasEntryCost);
    if (!requestId.empty()) fields.Set("requestId", requestId);
    auto take = [](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // A free one may have begun late; then nobody pays.
        int price = answer.responseObject["paid"].Bool() ? Controller::ConfigData()->config->entryTokens : 0;
        // Paid before SetData, so that whoever hears its event already sees the new number of
        // coins.
        Player::Inventory()->UpdateItemAmountByID(Controller::Coin, -price);
        Controller::SetData(New<TournamentModel>(answer.GetData<TournamentModel>()));
    };
    // The handler captures nothing of the view, so it can do its work without it.
    Network::Ask("SoloTournament/StartMatchmaking", fields, Free(take));
}
void UIRegisterView::ShowPrizes() {
    GameUI::GetWindow<UIWindowRewards>()->Open(Controller::ConfigData()->arenaSeason, false, false,
                                               PopupThemeType::EventYellow);
}
void UIRegisterView::Cancel() {
    auto leave = [this](HandledNetworkResponse&) {
        // A null record ends the search here: the event goes out and the view turns back to
        // registering. Then the window closes and runs its callback.
        Controller::SetData(nullptr);
        controller->Close();
    };
    Network::Ask("SoloTournament/LeaveMatchmaking", {}, Bound(this, leave));
}
}  // namespace SoloTournament
