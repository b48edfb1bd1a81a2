#pragma once
#include "game/ui/windows/UIWindow.h"

class UILeagueBadge;
struct SeasonRewardsData;

class UIPopupEndOfSeason : public UIWindow {
public:
    Shared<SeasonRewardsData> data;

    UIPopupEndOfSeason() { viewAssetPath = "ui/events/UISeasonEndView"; }
    void OnShow(const Shared<SeasonRewardsData>& data);
    void Open() override;
    void Close() override;
};

class UISeasonEndView : public UIView {
public:
    Ref<UILeagueBadge> _leagueBadge;
    Ref<Label> _rank, _description, _localLabel;
    Ref<SceneObject> _globalSelected, _globalDeselected, _localSelected, _localDeselected;

    void Init();
    void OnShowGlobal();
    void OnShowLocal();
    void OnManageButtons(bool globalSelected);
};
