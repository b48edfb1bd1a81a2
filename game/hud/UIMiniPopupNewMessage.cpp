/*
 * Shows family invitations one at a time in a small popup where the player can join, look at the
 * family or turn invitations off. AddMessage queues an invitation, and Open takes the next one
 * when no window, tutorial or conversation is in the way. Close hides the popup and tries Open
 * again a moment later, which works the queue off one by one. The answers from the network arrive
 * on their own time, possibly after the popup has closed.
 */
#include "game/hud/UIMiniPopupNewMessage.h"

#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HomeUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/social/ChatRecords.h"
#include "game/social/InboxRecords.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(UIMiniPopupNewMessage, _txtMessage, _btnAction, _flag, _holderBonus, _textRewardAmount, _textRewardDesc,
       _textRewardAmountIcon, _toggle, _currentData, checkingFamilyInfo, rewardAmountOfGems, invitedSquadName,
       invitedSquadID, _invitationId)
OPERATIONS(UIMiniPopupNewMessage, Close, OnAction, OnShowFamilyInfo)

// Below a window nobody would see it, and it would lie over the unfolded buttons.
static bool MustWait() { return GameUI::IsAnyWindowOpened() || GameUI::Home()->ExtraButtonsVisible(); }

void UIMiniPopupNewMessage::AddMessage(const Shared<NewMessageData>& data) {
    constexpr size_t MostWaiting = 3;
    if (data->isSystem) return SystemMessages::AddMessage(Words("info_newMsgSystem"));
    std::string notice = Words("info_newMsg", data->from ? data->from->name : "");
    // What isn't an invitation, or has no squad, gets a notice only. Show reads the squad
    // unchecked and relies on this.
    if (!data->IsFamilyInvite() || !data->squad) return SystemMessages::AddMessage(notice);
    // Three may wait besides the one on show, which has already left the queue; a further one is
    // dropped here without a notice.
    if (_messageQueue.size() >= MostWaiting) return;
    _messageQueue.push_back(data);
    // When the popup can't come now the notice tells the player instead, and the invitation waits
    // in the queue.
    if (MustWait() || Object()->IsSelfActive())
        SystemMessages::AddMessage(notice);
    else
        Open();
}

// The player must have no family, be done with the tutorial, hear nobody speaking and still accept
// invitations.
static bool MayInvite() {
    bool isSpeaking = GameUI::Conversation() && GameUI::Conversation()->IsSpeakingSomething();
    return !Player::hasFamily() && Tutorial::IsDone() && !isSpeaking && Player::Current()->auto_invites;
}
// Checks every condition itself and does nothing when one fails, so callers needn't test first.
void UIMiniPopupNewMessage::Open() {
    if (_messageQueue.empty() || Object()->IsSelfActive() || MustWait() || !MayInvite()) return;
    while (!_currentData) {  // a window may have shown some of them
        if (_messageQueue.empty()) return;
        auto next = _messageQueue.front();
        _messageQueue.pop_front();
        // An invitation that Remember refuses is dropped and the next one is tried; when none is
        // left the popup stays hidden.
        if (MessageHelper::Remember(next)) _currentData = next;
    }
    Object()->SetActive(true);
    _shownSince = Time::UnscaledNow();
    Show(*_currentData);
}
void UIMiniPopupNewMessage::Show(const NewMessageData& invitation) {
    // Copied out because Close may clear _currentData, while the later requests still need the
    // name and the ids.
    invitedSquadName = invitation.squad->name;
    invitedSquadID = invitation.squad->id;
    _invitationId = invitation.invitation_id;
    if (_toggle) _toggle->SetValue(false);  // ticked for the last one
    _txtMessage->SetText(Words("got_invite_to_family", invitedSquadName));
    if (_flag) {
        _flag->Object()->SetActive(true);
        _flag->Show(invitation.squad->flag);
    }
    std::string gems = ToText(rewardAmountOfGems);
    GameUtility::SafeText(_textRewardAmountIcon, gems);
    GameUtility::SafeText(_textRewardAmount, Beside(gems, Words("resource_Gold_name")));
    GameUtility::SafeText(_textRewardDesc, Words("invite_desc"));
    // The gift is shown only as long as the player hasn't claimed it.
    GameUtility::SafeActive(_holderBonus, !Player::Current()->familyRewardClaimed);
    GameUtility::SafeText(_btnAction->mainText, Words("join"));
}

void UIMiniPopupNewMessage::Close() {
    // A second call would otherwise plan another Open.
    if (!Object()->IsSelfActive()) return;
    Object()->SetActive(false);
    if (_toggle && _toggle->Value()) {
        // Set here at once and not after the server's answer, so the Open planned below already
        // finds invitations turned off.
        Player::Current()->auto_invites = false;
        Network::Connector()->RequestInviteSwitch();
    }
    // While the family's data is on its way the invitation is kept, and Open takes no other from
    // the queue as long as it is there.
    if (!checkingFamilyInfo) _currentData = nullptr;
    Tweens::After(0.4f, this, [this] { Open(); });
}

void UIMiniPopupNewMessage::OnAction() {
    // Shown at 10.0, a tap at 10.3 is ignored and one at 10.5 counts. The clock is unscaled, so a
    // paused game doesn't stretch the wait.
    if (Time::UnscaledNow() - _shownSince < 0.5) return;  // it came under a finger that was on its way elsewhere
    if (!Alliance::HasName()) return;
    // The name is captured by value: the next invitation may have overwritten invitedSquadName
    // before the answer arrives.
    auto joined = [this, family = invitedSquadName](HandledNetworkResponse& answer) { OnJoined(answer, family); };
    Network::HandledRequest()->RequestAcceptInvite(_invitationId, Bound(this, joined));
    // Closes without waiting for the answer; a failure then shows up as a warning message.
    Close();
}
void UIMiniPopupNewMessage::OnJoined(HandledNetworkResponse& answer, const std::string& family) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    Alliance::Enter(answer.responseObject);
    SystemMessages::AddMessage(Words("info_familyJoined", family));
}

void UIMiniPopupNewMessage::OnShowFamilyInfo() {
    // Set before the request, so that a Close during the wait keeps the invitation.
    checkingFamilyInfo = true;
    Network::HandledRequest()->RequestFamilyData(invitedSquadID, Bound(this, &UIMiniPopupNewMessage::OnFamilyInfo));
}
void UIMiniPopupNewMessage::OnFamilyInfo(HandledNetworkResponse& answer) {
    if (answer.IsSuccessfull)
        UIWindowFamilyBasicInfo::Show(New<FamilyInfo>(answer.GetData<FamilyInfo>()));
    else
        SystemMessages::AddWarningMessage(answer.errorMessage());
    // Cleared after success and failure alike, and last, so the invitation is still kept if
    // showing the window closes the popup.
    checkingFamilyInfo = false;
}
