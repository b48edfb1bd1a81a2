/*
 * Fills two reusable widgets: a row for a player, who can be answered or invited, and a slot for a
 * unit. The row keeps what its buttons do in two function members, which InitAccept() and
 * InitInvite() set and the button handlers call. Requests are answered later, when the row may
 * already stand for another player, so the callbacks carry the ids they were sent with. The slot
 * has three ways in, by data, by CharacterInfo or by id, which share ShowCard() but differ in what
 * else they touch.
 */
#include "game/social/UserWidgets.h"

#include "game/alliance/FamilyOptions.h"
#include "game/army/UIUnit.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/ChatManager.h"
#include "game/social/UIPlayerBanner.h"
#include "game/social/UIWindowMessages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUserItemGeneric, _playerBanner, _txtPower, _txtRank, _btnAction, _cntChoice, allTheButtons, plus, _userName,
       _userId, _messageId, _acceptView)
OPERATIONS(UIUserItemGeneric, OnButtonAction, OnButtonChoice, OnShowPlayerOptions)
FIELDS(UIUnitSlot, amountHolder, _unit, _amount, background, _canvasGroup, _outline)
OPERATIONS(UIUnitSlot, InitById)

// ---- A player to answer or to invite -------------------------------------------------------------------------------

static void Allow(Ptr<UIGameButton> button, bool allowed) {
    button->SetInteractionState(allowed, 1, allowed ? "" : Words("error_rights1"));
}

void UIUserItemGeneric::InitAccept(const std::string& acceptId, bool disableActions,
                                   Ptr<UIContainerFamilyAccepts> view) {
    _acceptView = view;
    _messageId = acceptId;
    GameUtility::SafeActive(_cntChoice, true);
    GameUtility::SafeActive(_btnAction, false);
    for (auto& button : allTheButtons) Allow(button, !disableActions);
    // Cleared first, so a reused row can't keep the action of its former request. If actions are
    // disabled it stays empty, and OnButtonChoice() answers with a warning.
    _choiceAction = {};
    if (!disableActions) _choiceAction = [this](bool accept) { Answer(accept); };
}
void UIUserItemGeneric::Answer(bool accept) {
    RestAfterTaps(Object()->Parent());  // the next request moves up
    // The row may show somebody else by then.
    auto answered = [view = _acceptView, id = _messageId, accept](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        if (ChatManager::Instance) ChatManager::Instance->RemoveMessageById(id);
        // The family is set only when the request was accepted and the answer brings the squad's
        // data. After a refusal, or without that data, just the message and the row go away.
        if (Json squad = answer.responseObject["squadData"]; accept && squad.Present()) {
            Player::SetFamily(squad, answer.responseObject["cooldown"]);
            GameUI::GetWindow<UIWindowMessages>()->Close();
        }
        if (view) view->RemoveUser(id);
    };
    // The callback uses only its own copies and nothing of this row, so it is sent as Free(). The
    // one in Invite() captures this and is sent as Bound().
    auto network = Network::HandledRequest();
    accept ? network->RequestAcceptMember(_messageId, Free(answered))
           : network->RequestDeclineInvite(_messageId, Free(answered));
}

void UIUserItemGeneric::InitInvite(bool canSend, bool isSent, const std::string& inviteId, bool disableActions) {
    GameUtility::SafeActive(_cntChoice, false);
    _btnAction->SetStyle(ButtonStyle_Type::Yellow);
    _btnAction->Object()->SetActive(canSend);
    _messageId = inviteId;
    // The hidden button keeps its former text and action, as the lines below are for a button that
    // is seen.
    if (!canSend) return;
    GameUtility::SafeActive(plus, !isSent);
    GameUtility::SafeText(_btnAction->mainText, Words(isSent ? "sent" : "invite"));
    // An empty function makes SetAction() block the button, so an invitation that is already sent,
    // or one without the rights, can't be sent from here.
    SetAction(isSent || disableActions ? std::function<void()>() : [this] { Invite(); });
    // Has to follow SetAction(), which sets the button's state without a reason: this call adds
    // the words about missing rights. A sent invitation is left out, since rights are not why it
    // is blocked.
    if (!isSent) Allow(_btnAction, !disableActions);
}
void UIUserItemGeneric::Invite() {
    // The row may show somebody else by then.
    auto sent = [this, id = _userId, tell = _onInvited](HandledNetworkResponse& answer) {
        // The row is redrawn only if it still shows the invited player. After a failure isSent is
        // false, which brings back the text "invite" and the action for another try. The warning
        // and _onInvited come in either case.
        if (id == _userId) InitInvite(true, answer.IsSuccessfull, "", false);
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        if (tell) tell();
    };
    Network::HandledRequest()->RequestInviteToSquad(_userId, Words("got_invite_to_family", Player::GetFamilyName()),
                                                    Bound(this, sent));
    // Blocks the button until the answer comes, so a second tap can't send the same invitation
    // twice.
    SetAction({});
}

void UIUserItemGeneric::SetUser(const std::string& name, const std::string& id, const std::string& avatar,
                                const std::string& frame, int power, int ring, bool isPremium, int rank,
                                bool invitationSent) {
    _userName = name;
    _userId = id;
    _playerBanner->SetUserDetails(name, id, avatar, frame, ring, isPremium);
    auto number = [](int value) { return Format("<color=#FFE200>{0}</color>", GameUtility::NumberToString(value)); };
    GameUtility::SafeText(_txtPower, number(power));
    if (_txtPower) _txtPower->Object()->Parent()->SetActive(power > 0);  // nobody tells it of who wants to join
    GameUtility::SafeText(_txtRank, number(rank));
    // Otherwise the button is left as it was, and a reused row needs its own InitInvite(),
    // InitAccept() or SetAction() as well.
    if (invitationSent) InitInvite(true, true, "", false);
}
void UIUserItemGeneric::SetAction(std::function<void()> action) {
    _buttonAction = std::move(action);
    // Asks the member, not the parameter, which has been moved from.
    _btnAction->SetInteractionState(bool(_buttonAction), 1);
}
void UIUserItemGeneric::SetChoice(std::function<void(bool)> action) { _choiceAction = std::move(action); }
void UIUserItemGeneric::OnButtonAction() {
    // Called through a copy, because the action may replace itself: Invite() ends with
    // SetAction({}), which would destroy the function while it is still running.
    if (auto action = _buttonAction) action();
}
void UIUserItemGeneric::OnButtonChoice(bool choice) {
    if (auto action = _choiceAction) return action(choice);
    SystemMessages::AddWarningMessage(Words("choice_not_available"));
}
void UIUserItemGeneric::OnShowPlayerOptions() {
    HoveringPopups::User()->Init(_userId, "", _userName)->Open(HoveringPopups::Touch());
}

// ---- A unit --------------------------------------------------------------------------------------------------------

static void ShowAmount(UIUnitSlot& slot, int amount) {
    GameUtility::SafeText(slot._amount, Format("x{0}", amount));
    // The amount's parent is switched, so whatever frames the number goes with it. An amount of 3
    // shows "x3", and 0 shows nothing.
    GameUtility::SafeActiveParent(slot._amount, amount > 0);
}
static void ShowCard(UIUnitSlot& slot, Ptr<CharacterData> data, bool showLevel, int level) {
    slot._unit->Init(data, showLevel, level);
    GameUtility::SafeActive(slot.amountHolder, !data->IsHero());
}

void UIUnitSlot::Init(Ptr<CharacterData> data, int amount, bool isAlwaysAvailable, int level) {
    // Without data only the unit is hidden. The background, the outline and the amount keep their
    // last look.
    _unit->Object()->SetActive(bool(data));
    if (!data) return;
    // isAlwaysAvailable only makes the level show. Whether the slot is dimmed is decided by
    // SetIsAvailable(), which asks the data again and doesn't know of this flag.
    ShowCard(*this, data, isAlwaysAvailable || data->IsAvailableForUser(), level);
    ShowAmount(*this, amount);
    SetIsAvailable(data);
}
// Shows the level whether or not the player has this character, and leaves the dimming alone,
// since SetIsAvailable() is not called.
void UIUnitSlot::Init(const CharacterInfo& info) {
    auto data = Database::Characters()->GetCharacterData(info.id);
    _unit->Object()->SetActive(bool(data));
    if (!data) return;
    ShowCard(*this, data, true, info.level);
    ShowAmount(*this, info.amount);
}
void UIUnitSlot::InitById(int characterId) {
    auto data = Database::Characters()->GetCharacterData(characterId);
    // An unknown id is logged and the slot stays as it was, while the two Init() methods hide the
    // unit.
    if (!data) return ::Log::Error(Format("UIUnitSlot Not found {0}", characterId));
    ShowCard(*this, data, true, -1);
    GameUtility::SafeActive(_amount, false);
}
void UIUnitSlot::SetIsAvailable(Ptr<CharacterData> data) {
    bool available = data->IsAvailableForUser();
    if (!available) GameUtility::SafeImgColor(background, "0E1524");
    if (_canvasGroup) _canvasGroup->SetAlpha(available ? 1 : 0.3f);
    GameUtility::SafeImgColor(_outline, available ? "FFFFFF" : "617193");
}
