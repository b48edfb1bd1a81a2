/*
 * Fills one chat line's template from a server record and carries out what its buttons ask. LookOf
 * names the template; Initialize then stores the record in assignedData and fills just the
 * elements that the template holds, so an unset Ref skips its step. The button handlers read
 * assignedData again, which is why Initialize has to come first. Answers to join requests go to
 * the server and, once accepted there, remove the line through ChatManager. Replays and revenge
 * hide the chat and go on to the world loader or to a window.
 */
#include "game/social/ChatMessage.h"

#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/alliance/UIChatRequest.h"
#include "game/alliance/UIWindowFamilyRevenge.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/player/Player.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/UIWindowShieldEnd.h"
#include "game/net/ChatConnector.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/ChatManager.h"
#include "game/social/UIPlayerBanner.h"
#include "game/social/UIQuickChat.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(ChatMessage, playerBanner, text, time, unitDonationRequest, accept, decline, percent, stars, target, attacks,
       visit, avenge)
OPERATIONS(ChatMessage, OnButtonInfo, OnButtonText, OnButtonAcceptJoinReq, OnButtonDecleJoinReq, OnButtonWatchReplay,
           OnButtonReplayOptions, OnButtonFamilyRevengeVisit, OnButtonFamilyRevenge)

std::string ChatMessage::LookOf(const ServerChatResponse& message) {
    // The action is looked at before systemMessage, so a join is a notice whoever sent it, while a
    // kick gets ChatNotice only as a system message and otherwise ChatOwn or ChatLine.
    switch (message.Action()) {
        case ChatActionType::processInvite:
            return "ChatJoin";
        case ChatActionType::shareReplay:
            return "ChatReplay";
        case ChatActionType::markforrevenge:
            return "ChatRevenge";
        case ChatActionType::unitDonationRequest:
            return "ChatUnits";
        case ChatActionType::join:
            return "ChatNotice";
        default:
            return message.systemMessage ? "ChatNotice" : message.IsThisUser() ? "ChatOwn" : "ChatLine";
    }
}

// ---- What it shows -------------------------------------------------------------------------------------------------

// Members are known here better than to the chat server.
void ChatMessage::CompleteAuthor() {
    auto& user = *assignedData->user;
    auto family = Player::Family();
    // Only a record without user.id is completed, with user_id as the key into the family. The
    // values go into the shared record itself, and once user.id is set a later call leaves them
    // alone.
    auto member = family && user.id.empty() ? family->GetMemberById(assignedData->user_id) : nullptr;
    if (!member) return;
    user.id = assignedData->user_id;
    user.name = member->name;
    user.avatar = member->avatar;
    user.vipLevel = member->vipLevel;
    user.hasPremium = member->hasPremium;
    user.power = int(member->power);
    user.family->id = family->id;
    user.family->name = family->name;
}

void ChatMessage::Initialize(const Shared<ServerChatResponse>& message, int times) {
    assignedData = message;
    // This comes before the banners and the revenge part, because they work from the same record
    // and need its author filled in.
    if (!message->systemMessage) CompleteAuthor();
    if (message->Action() == ChatActionType::ban) ChatConnector::instance->Disconnect();
    // Three in a row show as "text (x3)"; a single line gets no count.
    if (text) Write(message->Message() + (times > 1 ? Format(" (x{0})", times) : ""));
    UpdateTime();
    if (playerBanner) playerBanner->SetUserDetailsForChat(message);
    if (unitDonationRequest) {
        unitDonationRequest->Init(message);
        unitDonationRequest->Object()->GetBelow<UIPlayerBanner>(true)->SetUserDetailsForChat(message);
    }
    // One Ref stands for its group: accept for both answers, percent also for the stars, visit for
    // the whole revenge part. A template that has the one must have the others.
    if (accept)
        for (auto& button : {accept, decline})
            button->SetInteractionState(AllianceRoles::canRespondToFamilyJoinRequests(), 0.5f, Words("error_rights1"));
    if (percent) ShowReplay();
    if (visit) ShowRevenge();
}
// Each line begins where its script does.
void ChatMessage::Write(const std::string& line) {
    text->SetText(line);
    // A centred label keeps its alignment. Others are set to one side or the other each time, so a
    // label that is filled again does not keep the side of its former line.
    if (text->Align() == engine::TextAlign::Center) return;
    // Only the first word decides, so Arabic further on leaves a line at the left. Without a
    // space, find gives npos and substr takes the whole line.
    bool isArabic = LocalizationManager::HasArabicCharacters(line.substr(0, line.find(' ')));
    text->SetAlign(isArabic ? engine::TextAlign::Right : engine::TextAlign::Left);
}
void ChatMessage::UpdateTime() {
    // The function captures the time by value, not this or the record, so it does not depend on
    // how long either of them lives.
    if (time)
        AgeText::Show(time,
                      [sent = assignedData->time] { return TimeUtility::ReadableElapsedTimeAfterTimestamp(sent); });
}

void ChatMessage::ShowReplay() {
    auto& battle = *assignedData->metadata;
    percent->SetText(Format("{0}%", battle.percent));
    // With battle.stars at 2 and three elements, the first two are switched on and the third off.
    // The loop is bounded by the elements, so a larger number cannot index past them.
    for (int i = 0; i < stars.Count(); i++) stars[i]->SetActive(i < battle.stars);
}
void ChatMessage::ShowRevenge() {
    auto& defeat = *assignedData->metadata;
    auto family = Player::Family();
    // Showing the line also passes its record to the family, each time that the line is
    // initialized.
    if (family) family->MarkForRevenge(*assignedData);
    bool isDone = family && family->DidCurrentPlayerAlreadyAttacked(defeat.replyId);
    bool isMember = family && family->GetMemberById(assignedData->user->id);  // nobody avenges who has left
    // With attacksRemaining at 3 the buttons work if the player has not attacked yet. If he has,
    // they are off with "done", though the label still says 3. If the author is no longer a
    // member, or there is no family, left is 0 and the reason is "over".
    int left = isMember ? defeat.attacksRemaining : 0;
    target->SetText(Words("chat_revenge_target", defeat.targetPlayer ? defeat.targetPlayer->name : ""));
    attacks->SetText(Words("chat_revenge_attacks", left));
    for (auto& button : {visit, avenge})
        button->SetInteractionState(!isDone && left > 0, 0.5f,
                                    Words(isDone ? "chat_revenge_done" : "chat_revenge_over"));
}

// ---- What it does --------------------------------------------------------------------------------------------------

void ChatMessage::OnButtonInfo() {
    auto& user = *assignedData->user;
    HoveringPopups::User()
        ->Init(user.id, user.family ? user.family->id : "", user.name, false, {}, assignedData)
        ->Open(HoveringPopups::Touch());
}
void ChatMessage::OnButtonText() {
    auto options = ChatManager::Instance->Object()->GetBelow<ChatPlayerOptionsCtrl>(true);
    options->OpenOptions(assignedData, HoveringPopups::Touch());
}

void ChatMessage::AnswerJoinRequest(bool accepted) {
    RestAfterTaps(Object()->Parent());  // the next request moves up
    // The answer may come after this line is gone, so the function captures the id and not this.
    // On failure the request stays in the list and only a warning appears. The server is asked
    // with id, while the removal uses messageID(), which prefers _id.
    auto onAnswer = [id = assignedData->messageID()](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        ChatManager::Instance->RemoveMessageById(id);
    };
    Network::Ask(accepted ? "AcceptInvitation" : "DeclineInvitation", Json::Object("id", assignedData->id),
                 Free(onAnswer), false);
}

void ChatMessage::OnButtonReplayOptions() {
    HoveringPopups::ReplayOptions()->Initialize(assignedData)->Open(HoveringPopups::Touch());
}
void ChatMessage::Watch(const ServerChatResponse& message) {
    auto& battle = *message.metadata;
    // Without a replay id there is nothing to load: the player gets a warning and the chat stays
    // open.
    if (battle.replyId.empty()) return SystemMessages::AddWarningMessage(Words("warning_replayNope"));
    ChatManager::Instance->HideChat();
    Managers::WorldLoader()->RequestRepeat(battle.replyId, battle.type == "defense", false, false);
}
void ChatMessage::OnButtonFamilyRevenge() {
    // The chat is hidden before the check, so it closes even when CanAttack says no and nothing
    // else follows.
    ChatManager::Instance->HideChat();
    if (!Player::Combat()->CanAttack()) return;
    // For a line by somebody else the family's window takes over; only the player's own line goes
    // on to the direct revenge below.
    if (!Player::HasThisId(assignedData->user->id))
        return GameUI::GetWindow<UIWindowFamilyRevenge>()->Initialize(assignedData)->Open();
    // Who was attacked pays no coin, as in the battle log.
    auto defeat = assignedData->metadata;
    // The function holds its own Shared pointer to the metadata, so it can run later without this
    // component.
    UIWindowShieldEnd::AskBefore(
        [defeat] { Managers::WorldLoader()->OnRevengePlayer(defeat->replyId, defeat->targetPlayer->id); });
}
void ChatMessage::OnButtonFamilyRevengeVisit() {
    ChatManager::Instance->HideChat();
    Managers::WorldLoader()->OnVisit(assignedData->metadata->targetPlayer->id, false, false);
}
