#pragma once
#include "game/economy/vip/VipSection.h"
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIGameButton;
class UIProgress;
class UITabs;

// The player's level and points, the builders that VIP gives, and premium.
class VIP_LeftSide : public VipSection {
public:
    Ref<SceneObject> levelPremium;
    Ref<Label> textVipLevel;
    Ref<UIProgress> pointProgressBar;
    Ref<Label> textBuilders;
    List<Ref<CanvasGroup>> listOfBuilders;
    Ref<CanvasGroup> premiumBuilder;
    Ref<UIGameButton> premiumButton;
    Ref<SceneObject> holderPremiumPurchase, holderPremiumActive;
    Ref<SimpleUITimer> timerPremium;
    Ref<Label> priceandtime;

    void OnRefresh() override;
    void OnPurchasePremium();
    void OnShowVipBuyScreen();
    void OnOpenGifts();  // the free points and the wheel
    void OnShowHintAboutBuilders();
    void ShowARSInfo();
};

// Stands beside the day's jobs wherever they are shown without the VIP window: the way to the next level, and premium.
class DailyQuestView : public VipSection {
public:
    Ref<Label> textVipLevel;
    Ref<UIProgress> pointProgressBar;
    Ref<SceneObject> backgroundPremium, holderPremiumTime, holderPremiumPurchase;
    Ref<SimpleUITimer> timerPremium;

    void OnRefresh() override;
    void OnOpenVip();
};

// The VIP window's content: contracts with their prizes, or the perks.
class UIVipView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> sectionRewards, sectionPerks;
    Ref<Label> textHeaderVipLevel;

    void OnToggleSection(int section);  // 0 contracts, 1 perks
    void ShowLevel();

    void OnOpen() override;
    void OnClose() override;
};

class UIWindowNewVIP : public UIWindow {
public:
    UIWindowNewVIP() { viewAssetPath = "ui/economy/UIVipView"; }
    int leftTab = 0;  // who comes back finds it again

    void Open() override;
    void RefreshOnBack() override;
};
