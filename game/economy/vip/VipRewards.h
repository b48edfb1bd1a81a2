#pragma once
#include "game/Game.h"

class DailyPrizeItem;
class NotificationTarget;
class TutorialTarget;
class UIItemInfo;
class UIProgress;
class VendorChestState;
class VipPerkListItem;
struct ProgressRewardItem;

// The perks of the player's VIP level, without and with premium.
class VIP_Pass : public Component {
public:
    Ref<Label> textVipLevel;
    List<Ref<VipPerkListItem>> listOfHobo, listOfPremium;
    Ref<SceneObject> holderPremiumOutline;
    Ref<CanvasGroup> canvasPremiumOutline;
    Ref<SceneObject> holderPremiumUnlockInfo;
    int currentLevel = -1, currentPoints = -1;
    bool recheckVipValues = false;
    Ref<Label> priceandtime;

    void OnRefresh();
    void OnManagePremium();
    void FlyResource();
    void OnCallFinishSound_Level();
    void OnCallFinishSound_Badge();
    void OnChangePage() {}

    void OnEnabled() override;
};

// The day's points and their milestones.
class VIP_RewardSection : public Component {
public:
    Ref<Label> textContractsCompleted, textContractTimeLeft;
    List<Ref<DailyPrizeItem>> listOfDailyItems;
    Ref<UIProgress> contractProgressBar;
    Ref<Image> colorProgressBar_A;
    Color colorProgressBar_A_Premium, colorProgressBar_A_Free;
    Ref<Image> colorProgressBar_AB;
    Color colorProgressBar_AB_Premium, colorProgressBar_AB_Free;
    Ref<Image> colorProgressBar_B;
    Color colorProgressBar_B_Premium, colorProgressBar_B_Free;
    Ref<CanvasGroup> cavnasPremiumBack;
    bool initCompleted = false;
    float expirationTime = -1;
    int timeProcessing = 0, timeCurrentLeft = 0, contractsNow = 0, contractsMax = 0;
    List<float> progressBarValues;

    void OnRefresh();
    void OnmanageProgressBarColor();
    bool canClaimReward(const Shared<ProgressRewardItem>& claim) const;

    void OnFrame() override;
};

// A milestone with a free and a premium reward.
class ItemDailyVip : public Component {
public:
    Ref<UIItemInfo> baseRewardIcon;
    Ref<Image> baseRewardResourceIcon;
    Ref<Label> baseRewardResourceValue;
    Ref<UIItemInfo> premiumRewardIcon;
    Ref<CanvasGroup> premiumRewardCanvas;
    Ref<Image> premiumRewardResourceIcon;
    Ref<Label> premiumRewardResourceValue;
    Ref<SceneObject> buttonCollect, itemCollected, itemCollected_Premium;
    Ref<Label> textPoints;
    Ref<CanvasGroup> rewardCanvas;
    Ref<TutorialTarget> vipTT;
    Ref<SceneObject> holderVipBack;
    Ref<VendorChestState> vendorCrap;
    Ref<NotificationTarget> notif;
    Ref<SceneObject> holderTargetReached, holderRewards;
    Ref<Image> colorProgressBar_A;
    Color colorProgressBar_A_Premium, colorProgressBar_A_Free;
    Ref<Image> colorProgressBar_B;
    Color colorProgressBar_B_Premium, colorProgressBar_B_Free;
    Ref<Image> colorProgressBar_C;
    Color colorProgressBar_C_Premium, colorProgressBar_C_Free;
    Shared<ProgressRewardItem> data;
    bool _isCollected = false;
    int itemIndex = 0;

    bool isCollected() const { return _isCollected; }
    int pointsRequired() const;
    bool isData(const Shared<ProgressRewardItem>& _data) const { return data == _data; }
    void OnInit(const Shared<ProgressRewardItem>& _data, bool canCollect, bool _collected, int _index);
    void OnRefresh();
    void OnManageNodeColor();
    void OnCollect();
    void OnSelect() {}
    void OnDeselect() {}
};
