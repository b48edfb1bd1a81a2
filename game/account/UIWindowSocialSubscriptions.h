#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SocialSubscriptionItem;
struct HandledNetworkResponse;
struct HomeDataJson_SubEventData;
struct HomeDataJson_SubEventDataItem;
struct NetworkFiles_SocialSubsMetadataItem;

class UISocialSubscriptionsView : public UIView {
public:
    static Session<Shared<HomeDataJson_SubEventData>> Data;  // what the home data says of subscriptions

    Ref<SocialSubscriptionItem> itemPrefab;
    Ref<SceneObject> itemParent;
    List<Ref<SocialSubscriptionItem>> items;

    static void TellOfThem();  // with a badge, until the player has seen them
    void OnOpen() override;
};

class UIWindowSocialSubscriptions : public UIWindow {
public:
    UIWindowSocialSubscriptions() { viewAssetPath = "ui/account/UISocialSubscriptionsView"; }
};

// A channel of the game elsewhere, and the reward for going there.
class SocialSubscriptionItem : public Component {
public:
    Ref<Label> title, description, gemAmountText;
    Ref<Image> icon;
    Ref<SceneObject> ClaimButton, SubscribedContainer, rewardsParent, gemIcon;
    Shared<NetworkFiles_SocialSubsMetadataItem> _item;
    Shared<HomeDataJson_SubEventDataItem> _dataItem;
    bool closedForReward = false;  // the player is on the channel's page
    bool isBlocked = false;        // a claim is under way

    void Init(const Shared<NetworkFiles_SocialSubsMetadataItem>& item);
    void OnClaim();
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowState();
    void OnFocus(bool hasFocus);
};
