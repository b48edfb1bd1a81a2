#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
class UIProgress;
class VendorChestState;
class VipPerkItemsCtrl;
class VipRingUI;

struct VipResponseClaimFree {
    int64_t nextCheckIn = 0;
};

// The VIP level, its free points and its wheel.
class UIWindowVIP : public UIWindow {
public:
    Ref<UIProgress> progressBar;
    Ref<UIGameButton> buttonFreePoints;
    Ref<SceneObject> holderFreeAmount, holderFreeTimer;
    Ref<Label> textFreeAmount, textFreeTimer;
    Ref<Image> vipBadge;
    Ref<VipRingUI> vipRing;
    Ref<Label> textStreak;
    Ref<VipPerkItemsCtrl> perkList;
    Ref<CanvasGroup> bottomAlpha;
    Ref<Label> textBonuses;
    Ref<VendorChestState> freeChest;
    Ref<Label> textSpinTime;
    Ref<SceneObject> holderSpinTime;

    int SelectedVIPLevel = 1;
    int lastCurrentPoints = 0, lastMinPoints = 0, lastMaxPoints = 0;

    UIWindowVIP() { viewAssetPath = "ui/shop/UIWindowVIP"; }
    void OnEnabled() override;
    void Initialize();
    void Close() override;
    void Refresh();
    void RefreshOnBack() override;
    void RefreshTitle();
    void DelayedRefresh();
    void LevelUpFinished();
    void RefreshTimers();
    void RefreshContracts() {}
    void OnFreePointsClickUI();
    void OnWheelClickUI();
    void OnAddPointsClickUI();
    void OnSwitchLeftSideUI();
    void OnSwitchRightSideUI();
    void OnFreeBriefcaseInfo();
    void OnSpecialBriefcaseInfo();
    void OnContinueFreeVIP();
    void RunAddAnimation(int value, Vector3 pos = {});
    void DebugOnFreePointsResponse();
};
