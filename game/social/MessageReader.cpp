/*
 * Ties the inbox reader, the window for writing messages and the offline visitor's card to their
 * lists of fields and operations, and holds the code that opens and hides them. Hiding a message
 * works on its content holder alone. Opening the window to write goes in two steps: the inherited
 * Open comes first, then the recipient and the kind of message pass to the view.
 */
#include "game/social/MessageReader.h"

#include "game/alliance/FamilyFlag.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/data/player/PlayerRecords.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UIWindowSendMessage_MessageType, Private, Family)
FIELDS(BattleReportMessageView, BASE(Component), data, inviteId, invitedSquadID, inviteUserID, listOfCustomImages,
       contentHolder, deleteButton, respondButton, claimButton, textSender, textTitle, textTime, textRespond, vipBadge,
       textMessage, blockButton, textBlock, iconBlock, invitationHolder, familyFlag, textInvitation, viewFamilyButton,
       messageHolder, rewardsHolder, rewardsParent, rewardTemplate, buildingTemplate, imagesHolder, scrollToClaimButton,
       contentRect, scrollRect)
OPERATIONS(BattleReportMessageView, OnHideView, OnButtonClaim, Respond, Delete, Block, OnShowFamilyInfo, OnVisit,
           OnScrollToClaim)
FIELDS(BattleReportMessageView::CustomMessageImage, img, imgName, imgURL, loaded)
FIELDS(UIWindowSendMessage, BASE(UIWindow))
FIELDS(UISendMessageView, BASE(UIView), title, userId, userName, sendButton, inputField, type, source)
OPERATIONS(UISendMessageView, ValidateInput, OnButtonSendMessage)
FIELDS(UIOfflineVisitor, BASE(Component), hqLevel, avatar, defenceIcon, shadow, attackerName, attackerFamily,
       familyColor, cashLost, serumLost, percentage, defenceStatus, powerStolen, noFamily, hasFamily, positive,
       negative, stars, lost, won, visitor)
OPERATIONS(UIOfflineVisitor, OnBtnInfoClicked)

void BattleReportMessageView::OnShowMessage(const Shared<ServerMessageObject>& message, const std::string& inviteId) {
    UNBUILT;
}
void BattleReportMessageView::OnShowRewardMessage(const Shared<ServerMessageObject>& message) { UNBUILT; }
// Only the content is switched off. The component stays active, and data and the invitation ids
// keep their values until something else sets them.
void BattleReportMessageView::OnHideView() { contentHolder->SetActive(false); }
void BattleReportMessageView::OnButtonClaim() { UNBUILT; }
void BattleReportMessageView::Respond() { UNBUILT; }
void BattleReportMessageView::Delete() { UNBUILT; }
void BattleReportMessageView::Block() { UNBUILT; }
void BattleReportMessageView::OnShowFamilyInfo() { UNBUILT; }
void BattleReportMessageView::OnVisit() { UNBUILT; }
void BattleReportMessageView::OnScrollToClaim() { UNBUILT; }
void BattleReportMessageView::OnScrollValueChanged(Vector2 position) { UNBUILT; }
// The kind of message travels with the recipient's id and name, so one window serves both Private
// and Family.
void UIWindowSendMessage::Open(const std::string& userId, const std::string& userName,
                               UIWindowSendMessage_MessageType type) {
    // This is the inherited Open without arguments. It has to come before the view is asked for,
    // since the view belongs to the opened window.
    Open();
    // Without a view of this type the step is skipped. The window keeps no copy of the recipient,
    // so the id, name and type are then lost and have to be given again with another Open.
    if (auto shown = ViewInstance<UISendMessageView>()) shown->Init(userId, userName, type);
}
void UISendMessageView::Init(const std::string& id, const std::string& name,
                             UIWindowSendMessage_MessageType messageType) {
    UNBUILT;
}
void UISendMessageView::ValidateInput() { UNBUILT; }
void UISendMessageView::OnButtonSendMessage() { UNBUILT; }
void UIOfflineVisitor::OnInit(const Shared<OfflineVisitor>& data) { UNBUILT; }
void UIOfflineVisitor::OnBtnInfoClicked() { UNBUILT; }
