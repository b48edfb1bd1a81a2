/*
 * Declares the window and view for the ranking of top owners; the view keeps one server answer,
 * from which its tabs take their rows.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;
struct StatisticsTopOwnerItem;
class UITabs;

class UIWindowTopOwner : public UIWindow {
public:
    UIWindowTopOwner() {
        viewAssetPath = "ui/market/UITopOwnerView";
        _showResouceBar = false;
    }
    Ptr<UIWindowTopOwner> TryOpenWithData();
};

// Who owns the most items of the market.
class UITopOwnerView : public UIView {
public:
    Ref<RecyclingList> owners;
    Ref<SceneObject> noOwner;
    Ref<UITabs> tabs;  // the first 10, 50 or 100
    // In the order of the server's answer: the owner at index 0 is shown as rank 1.
    List<Shared<StatisticsTopOwnerItem>> listTop100;

    void LoadTab(int top);
    void OnOpen() override;

private:
    void OnOwners(HandledNetworkResponse& answer);
    void ShowOwner(int index);
};
