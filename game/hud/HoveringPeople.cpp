/*
 * Popups about other players, their battles and their messages. The main one is a card of actions
 * on a player: Init stores who it is about, shows the buttons that apply and adds rows for
 * reporting and blocking, and Open shows the card only if something is left to offer. Most actions
 * first call Leave or Close and then hand over to a window, to Alliance or to a network request.
 * Answers arrive later, when the card may be about somebody else, so the callbacks carry their own
 * copies of the id and name.
 */
#include "game/hud/HoveringPeople.h"

#include "engine/text/TextLayout.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/combat/flow/hud/ReplayUI.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/events/tournament/BoardScene.h"
#include "game/events/tournament/UISoloTournamentWindow.h"
#include "game/hud/UIWindowOfflineReport.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/hud/UIWindowValidate.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/BattleReportMessageView.h"
#include "game/social/BattleReportRecords.h"
#include "game/social/ChatManager.h"
#include "game/social/ChatMessage.h"
#include "game/social/UIBattleLogReplay.h"
#include "game/social/UIWindowProfile.h"
#include "game/social/UIWindowSendMessage.h"
#include "game/ui/hud/HudManager.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(HoveringUserInfo, BASE(HoveringPopup), _buttonVisit, _buttonFamilyShow, _buttonInviteToFamily,
       _buttonSendMessage, _buttonProfile, _buttonDebug, _templateButton, _buttonPromote, _buttonDemote,
       _buttonGiveBossRole, toClean, _battleReportData, _chatMessageData, _familyId, _showTraps, _userId, _userName,
       closeAll)
OPERATIONS(HoveringUserInfo, Visit, ShowFamilyInfo, Invite, Report, Mute, OnButtonPromote, OnButtonDemote,
           OnButtonGiveBossRole, SendMessage, ShowProfile, OnDebugFight)
FIELDS(HoveringBattleLogUser, BASE(HoveringPopup), ui)
FIELDS(HoveringBattleLogReplay, BASE(HoveringPopup), replay)
FIELDS(HoveringReplayOptions, BASE(HoveringPopup))
OPERATIONS(HoveringReplayOptions, OnReplay)
FIELDS(HoveringMessage, BASE(HoveringPopup), header, messageView)

// ---- What to do about a player -------------------------------------------------------------------------------------

static bool CanBeVisited(const std::string& id) {
    // Not for an unknown player, not for oneself, and not while the tournament's board scene
    // exists.
    return !id.empty() && !Player::HasThisId(id) && !SoloTournament::BoardScene::Instance;
}

// Decides on the promote, demote and boss buttons. Without a member to act on, which includes the
// player's own entry, role falls back to BOSS. CanPromote and CanDemote must refuse that role,
// because family may be null and is used right after them.
static void ShowRoles(HoveringUserInfo& card, bool shown) {
    auto family = Player::Family();
    auto member = shown && family ? family->GetMemberById(card._userId) : nullptr;
    if (member && Player::HasThisId(member->id)) member = nullptr;
    int role = member ? member->status : AllianceRoles::BOSS;
    // A smaller status is a higher rank: a member with status 3 needs room at 2 to be promoted and
    // at 4 to be demoted.
    GameUtility::SafeActive(card._buttonPromote, AllianceRoles::CanPromote(role) && family->HasRoomFor(role - 1));
    GameUtility::SafeActive(card._buttonDemote, AllianceRoles::CanDemote(role) && family->HasRoomFor(role + 1));
    GameUtility::SafeActive(card._buttonGiveBossRole, member && Player::getMyStatusInFamily() == AllianceRoles::BOSS);
}
// These two buttons stay hidden for every player, whichever Init is used.
static void HideUnused(HoveringUserInfo& card) {
    for (auto& button : {card._buttonSendMessage, card._buttonDebug}) GameUtility::SafeActive(button, false);
}

Ptr<HoveringUserInfo> HoveringUserInfo::Init(const std::string& userId, const std::string& userName, bool hasSquad,
                                             bool disableInvite, bool showTraps, bool showAdmin) {
    Init(userId, "", userName, false, {}, {}, showTraps, showAdmin);
    // Comes after the other Init, which hides this button. An invitation needs a player without a
    // squad, a family of one's own, the right to answer join requests, and somebody who isn't a
    // member already.
    GameUtility::SafeActive(_buttonInviteToFamily, !disableInvite && !hasSquad && Player::hasFamily() &&
                                                       AllianceRoles::canRespondToFamilyJoinRequests() &&
                                                       !Player::ThisMemberIsParOfMySquad(userId));
    return this;
}
// Stores everything before any button is decided: AddRows reads the report and the chat message,
// ShowRoles the user id, and the handlers read the rest once the player has chosen.
Ptr<HoveringUserInfo> HoveringUserInfo::Init(const std::string& userId, const std::string& familyId,
                                             const std::string& userName, bool closeAllBeforeShowInfo,
                                             const Shared<BattleReportData>& reportData,
                                             const Shared<ServerChatResponse>& messageData, bool showTraps,
                                             bool showAdmin) {
    _userId = userId;
    _familyId = familyId;
    _userName = userName;
    closeAll = closeAllBeforeShowInfo;
    _battleReportData = reportData;
    _chatMessageData = messageData;
    _showTraps = showTraps;
    HideUnused(*this);
    GameUtility::SafeActive(_buttonInviteToFamily, false);
    GameUtility::SafeActive(_buttonVisit, CanBeVisited(userId));
    GameUtility::SafeActive(_buttonProfile, !userId.empty() && !Player::HasThisId(userId));
    GameUtility::SafeActive(_buttonFamilyShow, !familyId.empty());
    AddRows();
    ShowRoles(*this, showAdmin);
    return this;
}

void HoveringUserInfo::AddRows() {
    // Init can run twice without a Close in between, and the rows would then appear double.
    RemoveRows();
    auto writer = _chatMessageData ? _chatMessageData->user : nullptr;
    // Without a chat manager nobody counts as muted, so the row would read "block".
    bool isMuted = writer && ChatManager::Instance && ChatManager::Instance->IsMuted(writer->id);
    const ButtonStruct rows[] = {{[this] { Report(); }, "report", BattleReportData::CanReport(_battleReportData)},
                                 {[this] { Mute(); }, isMuted ? "unblock" : "block", writer && !writer->id.empty()}};
    for (auto& row : rows) {
        if (!row.show) continue;
        // The copy goes beside the template, under the same parent, and is remembered in toClean
        // so that RemoveRows can find it.
        Ref<UIGameButton> button = SceneObject::CopyOf(_templateButton, _templateButton->Object()->Parent());
        button->Object()->SetActive(true);
        button->customEvent.Add(this, row.action);
        GameUtility::SafeText(button->mainText, Words(row.name));
        toClean.Add(button->Object());
    }
}
void HoveringUserInfo::RemoveRows() {
    for (auto& row : toClean)
        if (row) row->Destroy();
    toClean.Clear();
}

// Looks at each button's own state and not at whether it can be seen, since the card itself is
// still closed when Open asks. Rows count as soon as there is one. A new button must be added to
// this list, or a card with nothing else won't open.
bool HoveringUserInfo::IsAnythingVisible() const {
    for (auto& button : {_buttonVisit, _buttonFamilyShow, _buttonInviteToFamily, _buttonSendMessage, _buttonProfile,
                         _buttonDebug, _buttonPromote, _buttonDemote, _buttonGiveBossRole})
        if (button && button->Object()->IsSelfActive()) return true;
    return !toClean.Empty();
}
void HoveringUserInfo::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot, bool showArrows) {
    // For one's own id with no family id and no rows, every button is hidden and the card simply
    // doesn't appear.
    if (IsAnythingVisible()) HoveringPopup::Open(position, pivotPosition, forceToPivot, showArrows);
}
// The rows go with the card, so it needs another Init before it is opened again; Open alone
// wouldn't bring back the report and block rows.
void HoveringUserInfo::Close() {
    HoveringPopup::Close();
    RemoveRows();
}

// A paused replay goes on, and the chat makes room.
void HoveringUserInfo::Leave() {
    if (Time::Scale() == 0) HudManager::Instance->Replay->TogglePause(false, ReplayUI::SpeedEnum::One);
    if (ChatManager::Instance) ChatManager::Instance->HideChat();
    Close();
}

void HoveringUserInfo::Visit() {
    Leave();
    auto loader = Managers::WorldLoader();
    // From the tournament window a visit takes the tournament's own route, and the offline report
    // is left alone.
    if (GameUI::GetWindow<SoloTournament::UISoloTournamentWindow>()->isOpen())
        return loader->VisitSoloTournament(_userId, true);
    loader->OnVisit(_userId, false, _showTraps);
    if (auto report = GameUI::GetWindow<UIWindowOfflineReport>(); report->isOpen()) report->Close();
}

void HoveringUserInfo::ShowFamilyInfo() {
    Leave();
    // closeAll was set in Init and tells the family window whether to close the others.
    if (!_familyId.empty()) UIWindowFamilyBasicInfo::Show(_familyId, closeAll);
}

// Opens a letter with a suggested text, and the request is sent only once the player confirms it.
// Names pass through WithoutTags, so that markup in them doesn't affect the message around them.
void HoveringUserInfo::Invite() {
    Leave();
    auto invite = [id = _userId, name = _userName](bool sent, const std::string& text) {
        if (!sent) return SystemMessages::AddMessage(Words("info_inviteCancel"));
        Network::HandledRequest()->RequestInviteToSquad(
            id, text, Free([name](HandledNetworkResponse& answer) {
                if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
                SystemMessages::AddMessage(Words("info_inviteSend", engine::WithoutTags(name)));
            }));
    };
    std::string letter = Words("w_textInputAskToJoin", engine::WithoutTags(Player::GetFamilyName()));
    GameUI::GetWindow<UIWindowTextInput>()->Open(letter, "message", "ok", invite);
}

// Asks for confirmation before anything is sent. The callback shares ownership of the battle
// report, which therefore outlives the card.
void HoveringUserInfo::Report() {
    Leave();
    auto report = [id = _userId, battle = _battleReportData](bool yes) {
        if (!yes) return;
        // Marked as soon as the player says yes, before the server has answered; a failed request
        // shows a warning and leaves the mark.
        battle->reported = true;
        Network::HandledRequest()->RequestReportReplay(
            id, battle->id, Free([](HandledNetworkResponse& answer) {
                if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
                SystemMessages::AddMessage(Words("info_reportSent"));
            }));
    };
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("report"), Words("report_for_cheating", engine::WithoutTags(_userName)), report);
}
// Switches between muted and not muted. It calls Close and not Leave, so the chat stays open and a
// paused replay stays paused. The row exists only for a message with a known writer, which is why
// the user is read here without a check.
void HoveringUserInfo::Mute() {
    auto chat = ChatManager::Instance;
    Close();
    if (chat) chat->SetMuted(_chatMessageData->user, !chat->IsMuted(_chatMessageData->user->id));
}

void HoveringUserInfo::OnButtonPromote() {
    // The family's list stays in view, so Close is enough here, and _userId is still set after it.
    Close();
    Alliance::OnButtonPromote(_userId);
}
void HoveringUserInfo::OnButtonDemote() {
    Close();
    Alliance::OnButtonDemote(_userId);
}
// Giving the family away needs a yes first. The id is copied into the callback, since the card is
// already closed when the answer comes.
void HoveringUserInfo::OnButtonGiveBossRole() {
    Close();
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("header_confirm_spend_gems"),
        Words("family_ownership_question", engine::WithoutTags(_userName)),
        [id = _userId](bool yes) {
            if (yes) Alliance::OnButtonGiveBossRole(id);
        },
        ValidationType::GiftFamilyOwnership, 0, false, ValidationFontStyle::RajdhaniBold, true);
}

void HoveringUserInfo::SendMessage() {
    Leave();
    GameUI::GetWindow<UIWindowSendMessage>()->Open(_userId, _userName, UIWindowSendMessage_MessageType::Private);
}
void HoveringUserInfo::ShowProfile() {
    Leave();
    ShowProfileOf(_userId);
}
// Works from an id alone and uses nothing of the card. The profile is fetched first and its window
// opens only when the answer is a success.
void HoveringUserInfo::ShowProfileOf(const std::string& id) {
    Network::HandledRequest()->RequestPlayerProfile(
        id, Free([](HandledNetworkResponse& answer) {
            if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
            auto profile = GameUI::GetWindow<UIWindowProfile>()->SetUserData(answer.responseObject);
            auto open = GameUI::GetCurrentActiveWindow();
            // With a window already open, the profile is reached from it; otherwise it opens by
            // itself.
            open ? open->GoTo(profile, open) : profile->Open();
        }));
}
void HoveringUserInfo::OnDebugFight() { Leave(); }

// ---- Battles -------------------------------------------------------------------------------------------------------

void HoveringBattleLogReplay::Open(const Vector3& position, PivotPosition pivotPosition, bool forceToPivot,
                                   bool showArrows) {
    HoveringPopup::Open(position, pivotPosition, forceToPivot, showArrows);
    // Done on each opening, so the entry is brought up to date even if the popup was filled
    // earlier.
    replay->Refresh();
}
Ptr<HoveringReplayOptions> HoveringReplayOptions::Initialize(const Shared<ServerChatResponse>& data) {
    assignedData = data;
    return this;
}
// Needs Initialize first, as assignedData is dereferenced. Closing the popups doesn't release the
// message, because this object shares ownership of it.
void HoveringReplayOptions::OnReplay() {
    HoveringPopups::CloseAll();
    ChatMessage::Watch(*assignedData);
}
Ptr<HoveringMessage> HoveringMessage::Init(const Shared<ServerMessageObject>& data, const std::string& inviteId) {
    // The heading tells messages of the system from those of players; the view gets the
    // invitation's id along with the message.
    header->SetKey(data->IsSystemMessage() ? "message" : "simple_message");
    messageView->OnShowMessage(data, inviteId);
    return this;
}
