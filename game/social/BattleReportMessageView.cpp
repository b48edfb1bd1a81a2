#include "game/social/BattleReportMessageView.h"

FIELDS(BattleReportMessageView, data, inviteId, invitedSquadID, inviteUserID, listOfCustomImages, contentHolder,
       deleteButton, respondButton, claimButton, textSender, textTitle, textTime, textRespond, vipBadge, textMessage,
       blockButton, textBlock, iconBlock, invitationHolder, familyFlag, textInvitation, viewFamilyButton, messageHolder,
       rewardsHolder, rewardsParent, rewardTemplate, buildingTemplate, imagesHolder, scrollToClaimButton, contentRect,
       scrollRect)
OPERATIONS(BattleReportMessageView, OnHideView, OnButtonClaim, Respond, Delete, Block, OnShowFamilyInfo, OnVisit,
           OnScrollToClaim)
FIELDS(BattleReportMessageView::CustomMessageImage, img, imgName, imgURL, loaded)

void BattleReportMessageView::OnShowMessage(const Shared<ServerMessageObject>& message, const std::string& inviteId) {
    UNBUILT;
}
void BattleReportMessageView::OnShowRewardMessage(const Shared<ServerMessageObject>& message) { UNBUILT; }
void BattleReportMessageView::OnHideView() { contentHolder->SetActive(false); }
void BattleReportMessageView::OnButtonClaim() { UNBUILT; }
void BattleReportMessageView::Respond() { UNBUILT; }
void BattleReportMessageView::Delete() { UNBUILT; }
void BattleReportMessageView::Block() { UNBUILT; }
void BattleReportMessageView::OnShowFamilyInfo() { UNBUILT; }
void BattleReportMessageView::OnVisit() { UNBUILT; }
void BattleReportMessageView::OnScrollToClaim() { UNBUILT; }
void BattleReportMessageView::OnScrollValueChanged(Vector2 position) { UNBUILT; }
