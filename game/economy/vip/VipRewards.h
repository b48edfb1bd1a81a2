#pragma once
#include "game/economy/vip/VipSection.h"

class DailyPrizeItem;
class SimpleUITimer;
class UIProgress;
class VipPerkListItem;
struct ProgressRewardItem;

// The perks of the player's VIP level, without and with premium.
class VIP_Pass : public VipSection {
public:
    Ref<Label> textVipLevel;
    List<Ref<VipPerkListItem>> listOfHobo, listOfPremium;
    Ref<CanvasGroup> canvasPremiumOutline;
    Ref<SceneObject> holderPremiumUnlockInfo;

    void OnRefresh() override;
    void FlyResource();  // premium begins: its badge flies to the level, then a hammer to the builders
};

// The day's points and the chests that they open.
class VIP_RewardSection : public VipSection {
public:
    Ref<Label> textContractsCompleted;
    Ref<SimpleUITimer> textContractTimeLeft;
    List<Ref<DailyPrizeItem>> listOfDailyItems;
    Ref<UIProgress> contractProgressBar;

    void OnRefresh() override;
    // Of the whole bar, below which each chest has a place of the same width.
    static float Fill(const List<Shared<ProgressRewardItem>>& milestones, int points);

    void OnEnabled() override;
    void OnDisabled() override;
};
