#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;
struct StatisticsTopOwnerItem;

// One owner of the market, from the list of the largest.
class UIWindowViewProfile : public UIWindow {
public:
    Shared<StatisticsTopOwnerItem> owner;

    UIWindowViewProfile() {
        viewAssetPath = "ui/market/UIViewProfile";
        _hierarchyPriority = 1;
    }
};

class UIViewProfile : public UIView {
public:
    Ref<Image> imgIcon;
    Ref<Label> txtUsername, txtAddress, txtTotalItemOwned, txtPercent;
    Ref<Chart> chart;  // what the market traded in the last week

    void ShowChart();
    void OnCopyAddress();
    void OnOpen() override;

private:
    void OnVolume(HandledNetworkResponse& answer);
};
