/*
 * Declares the popup for a finished season and its view, with both board buttons leading to one
 * method that takes a flag.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UILeagueBadge;
struct SeasonRewardsData;

// What a season of the leagues has brought.
class UIPopupEndOfSeason : public UIWindow {
public:
    // The view reads this through its controller, so it has to stay set while the view is open.
    Shared<SeasonRewardsData> data;

    UIPopupEndOfSeason() {
        viewAssetPath = "ui/events/UISeasonEndView";
        // Set together with the path in the constructor, so they hold from the first opening.
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    void OnShow(const Shared<SeasonRewardsData>& data);
    void Open() override;
};

class UISeasonEndView : public UIView {
public:
    Ref<UILeagueBadge> _leagueBadge;
    Ref<Label> _rank, _description, _localLabel;
    Ref<SceneObject> _globalSelected, _localSelected;

    void OnShowGlobal() { OnManageButtons(true); }
    void OnShowLocal() { OnManageButtons(false); }
    void OnManageButtons(bool globalSelected);

    void OnOpen() override;
    void OnClose() override;
};
