#pragma once
#include "game/ui/windows/UIWindow.h"

class UIPanelTopStatistics;
struct StatisticsTopOwnerItem;

class UIWindowTopOwner : public UIWindow {
public:
    UIWindowTopOwner() { viewAssetPath = "ui/market/UITopOwnerView"; }
    Ptr<UIWindowTopOwner> TryOpenWithData();
};

// Who owns the most items of the market.
class UITopOwnerView : public UIView {
public:
    Ref<UIPanelTopStatistics> scrollView;
    List<Shared<StatisticsTopOwnerItem>> listTop100;

    void LoadTop100();
    void LoadTab(int top);
    void OnBtnTop(int number);
    void Back() override;
    void OnOpen() override;
};
