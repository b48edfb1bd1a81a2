#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UILoginRewardItem;

// The calendar of `UIWindowLoginRewards`: 28 small days and a large one.
class UILoginRewardsView : public UIView {
public:
    Ref<UILoginRewardItem> _bigReward;
    Ref<SceneObject> _smallRewardParent;
    Ref<UILoginRewardItem> _smallReward;
    List<Ref<UILoginRewardItem>> _instantiatedItems;
    int _week = 0;

    void ShowDays();
    void OpenWaponInfo();  // of the last day's gear

    void OnOpen() override;
};

class UIWindowLoginRewards : public UIWindow {
public:
    UIWindowLoginRewards() {
        viewAssetPath = "ui/events/UILoginRewardsView";
        _showResouceBar = false;
    }
    void RefreshForChanges() override;  // the next day has begun
};
