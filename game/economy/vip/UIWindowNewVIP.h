#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class InAppPurchaseData;
class InAppPurchaseSubcription;
class ProgressBarVip;
class SimpleUITimer;
class UIGameButton;
class UIProgress;
class UITabs;
class VIP_Contracts;
class VIP_Pass;
class VIP_ProgressBar;
class VIP_RewardSection;
struct ProgressRewardItem;

// The VIP window's content: contracts and milestones, or the perks.
class UIVipView : public UIView {
public:
    Ref<VIP_Contracts> vipContractSection;
    Ref<UITabs> tabs;
    Ref<SceneObject> sectionRewards, sectionPerks, holderPremiumTime;
    Ref<SimpleUITimer> timerPremium;
    Ref<VIP_RewardSection> rewardSection;
    Ref<VIP_ProgressBar> vipProgressBar;
    Ref<VIP_Pass> vipPassSection;
    Ref<Label> textHeaderVipLevel, textBuilders;
    Ref<SceneObject> useThisForThatFatHint;
    Ref<InAppPurchaseData> purchaseData;
    int currentActiveTabID = 0;
    int levelBeforePointBuy = -1, lastSavedSeconds = -1;
    List<Ref<Label>> listOfVipCounters;

    void OnOpen() override;
    void FullRefresh();
    void OnManageVIP_Background();
    void OnRefreshContracts();
    void OnRefreshVipBar();
    void OnRefreshVipPass();
    void OnRefreshRewards();
    void OnRefreshVIP_Timer();
    void OnRefreshPoints(float time);
    void OnToggleSection(int section);
    void OnShowVipBuyScreen();
    void OnShowHintAboutBuilders();
    void ShowARSInfo();
    void OnRefreshBuilders();
    bool canClaimReward(const Shared<ProgressRewardItem>& _data) const;

    void OnFrame() override;
};

// The daily tab of the jobs.
class DailyQuestView : public Component {
public:
    Ref<SceneObject> holderPremiumTime;
    Ref<SimpleUITimer> timerPremium;
    Ref<SceneObject> backgroundPremium;
    Ref<VIP_Contracts> vipContractSection;
    Ref<VIP_RewardSection> rewardSection;
    Ref<VIP_ProgressBar> vipProgressBar;
    Ref<ProgressBarVip> pointProgressBar;
    int lastSavedSeconds = -1;

    void OnShow();
    void OnManageVIP_Background();
    void OnRefreshContracts();
    void OnRefreshRewards();
    void OnRefreshVipBar();
    void OnRefreshVIP_Timer();
    void OnRefreshPoints(float time);
    void ShowARSInfo();
    void OnRefreshVipPass() {}

    void OnFrame() override;
};

class VIP_LeftSide : public Component {
public:
    Ref<SceneObject> levelPremium, levelHobo;
    Ref<Label> textVipLevel;
    Ref<UIProgress> pointProgressBar;
    Ref<Label> textBuilders;
    List<Ref<CanvasGroup>> listOfBuilders;
    Ref<CanvasGroup> premiumBuilder;
    Ref<UIGameButton> premiumButton;
    Ref<SceneObject> holderPremiumPurchase, holderPremiumActive;
    Ref<Label> textVipTime;
    Ref<Image> someSideShitAtLeftSide;
    Color colorVipActive, colorVipNothing;
    Ref<Label> priceandtime;

    void OnRefresh();
    void OnPurchasePremium();
    void OnPurchasedVIP();
};

class UIWindowNewVIP : public UIWindow {
public:
    Ref<InAppPurchaseSubcription> purchaseData;

    int currentActiveTabID = 0;

    UIWindowNewVIP() { viewAssetPath = "ui/economy/UIVipView"; }
    void Open() override;
    void FullRefresh();
    void OnRefreshVipPass();
    void OnRefreshVIP_Timer();
    void OnRefreshVipBar();
    void OnRefreshContracts();
    void OnRefreshPoints(int64_t time);
    void OnRefreshRewards();
    void OnManageVIP_Background();
    void RefreshProgressBar();
};
