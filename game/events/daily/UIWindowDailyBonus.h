#pragma once
#include "game/ui/windows/UIWindow.h"

class UIDailyBonusView;
class UIGameBase;
class UILoginRewardItem;
struct HandledNetworkResponse;

struct DailyBonusItemData {};
struct DailyBonusData {
    List<Shared<DailyBonusItemData>> data;
};

class UIWindowDailyBonus : public UIWindow {
public:
    UIWindowDailyBonus() { viewAssetPath = "ui/windows/UIDailyBonusView"; }
    void Open() override;
};

class UIDailyBonusView : public UIView {
public:
    List<Ref<UIGameBase>> animatedUI;
    Ref<SceneObject> content;
    Shared<DailyBonusData> dailyBonusData;

    void Open();
    void DoShow();
    void DoHide();
    void RequestData();
    void OnDailyBonusRecieved(const HandledNetworkResponse& response);

    void OnCreated() override;
    void OnClose() override;
};

// The calendar of `UIWindowLoginRewards`: 28 small days and a large one.
class UILoginRewardsView : public UIView {
public:
    Ref<UILoginRewardItem> _bigReward;
    Ref<SceneObject> _smallRewardParent;
    Ref<UILoginRewardItem> _smallReward;
    List<Ref<UILoginRewardItem>> _instantiatedItems;
    int _week = 0;

    void OpenWaponInfo();

    void OnOpen() override;
    void OnClose() override;
};
