#include "game/account/UIWindowSocialSubscriptions.h"

#include "game/data/player/HomeDataJson.h"

FIELDS(UISocialSubscriptionsView, BASE(UIView), title, descr, itemPrefab, itemParent, items)

Session<Shared<HomeDataJson_SubEventData>> UISocialSubscriptionsView::Data;
void UISocialSubscriptionsView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

FIELDS(UIWindowSocialSubscriptions, BASE(UIWindow))

FIELDS(SocialSubscriptionItem, title, description, gemAmountText, icon, ClaimButton, SubscribedContainer, rewardsParent,
       gemIcon, _item, closedForReward, closingTimestamp, isBlocked)
OPERATIONS(SocialSubscriptionItem, OnClaim, FakeFocus)
void SocialSubscriptionItem::Init(const Shared<NetworkFiles_SocialSubsMetadataItem>& item) { UNBUILT; }
void SocialSubscriptionItem::OnClaim() { UNBUILT; }
void SocialSubscriptionItem::FakeFocus() { UNBUILT; }
