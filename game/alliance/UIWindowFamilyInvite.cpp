/*
 * Shows an invitation to a family and sends the player's answer. The window keeps the family and
 * the message it was opened with, and its view reads both through the controller, so they have to
 * be set before the window opens. Accepting hands the invitation to Alliance, declining asks the
 * server and then looks for further invitations, and going back sends nothing but marks the matter
 * as put off.
 */
#include "game/alliance/UIWindowFamilyInvite.h"

#include "base/Dates.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/AllianceJoinAccept.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/time/DateText.h"
#include "game/core/util/GameUtility.h"
#include "game/hud/HoveringPopup.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/social/InboxRecords.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowFamilyInvite, BASE(UIWindow))
FIELDS(UIFamilyInviteView, BASE(UIView), details, ownerAvatar, ownerName, description, timestamp)
OPERATIONS(UIFamilyInviteView, Accept, Reject)

void UIWindowFamilyInvite::Open(const Shared<FamilyInfo>& family, const Shared<NewMessageData>& message) {
    this->family = family;
    this->message = message;
    Open();
}
bool UIWindowFamilyInvite::GoBack() {
    MessageHelper::isPutOff = true;
    return UIWindow::GoBack();
}

void UIFamilyInviteView::OnOpen() {
    UIView::OnOpen();
    HoveringPopups::CloseAll();
    auto window = As<UIWindowFamilyInvite>(controller);
    // With a family set the message is dereferenced too, so the two must be given together.
    if (window->family) Show(window->family, *window->message);
}
void UIFamilyInviteView::Show(const Shared<FamilyInfo>& family, const NewMessageData& message) {
    details->Initialize(family);
    auto boss = family->GetBoss();
    ownerName->SetText(AllianceRoles::MemberStatusToString(AllianceRoles::BOSS) + ": " +
                       (boss ? boss->name : Words("unknown")));  // who invites may be somebody else
    description->SetText(Words("invited_to_family_by", message.from->name));
    AvatarManager::OnSetAvatar(ownerAvatar, message.from->avatar);
    auto sent = DateTime::ParseIso(message.timestamp);
    // A timestamp that can't be parsed gives no date, and then the label is hidden instead of
    // showing the text of an earlier invitation.
    timestamp->Object()->SetActive(bool(sent));
    if (sent) timestamp->SetText(DateText(sent->ToLocal(), true));
}
void UIFamilyInviteView::Accept() {
    auto window = As<UIWindowFamilyInvite>(controller);
    Alliance::AcceptInvite(window->message->invitation_id, window->family->name);
}
// The next invitation follows.
void UIFamilyInviteView::Reject() {
    Ref<UIWindowFamilyInvite> window = As<UIWindowFamilyInvite>(controller);
    auto declined = [window](HandledNetworkResponse&) {
        // The window closes before the check, so that a further invitation doesn't meet the
        // answered one still open.
        window->Close();
        MessageHelper::CheckForNewInvites();
    };
    Network::HandledRequest()->RequestDeclineInvite(window->message->invitation_id, Free(declined));
}
