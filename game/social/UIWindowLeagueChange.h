#pragma once
#include "game/ui/windows/UIWindow.h"

class UIFlareFx;
class UIItemInfo;
class UILeagueBadge;

// Tells that the player has moved to another league, as soon as the home screen is free.
class UIWindowLeagueChange : public UIWindow {
public:
    std::function<void()> _callback;
    int _bestRank = 0;  // before the change: a league's prizes come only once

    UIWindowLeagueChange();
    using UIWindow::Open;
    void Open(std::function<void()> callback);
    void Close() override;
    void OnFrame() override;
};

class UILeagueChangeView : public UIView {
public:
    Ref<Image> _background;
    Ref<UILeagueBadge> _badge;
    Ref<Label> _leagueName, _rankPoints;
    Ref<SceneObject> _prizeHolder;
    List<Ref<UIFlareFx>> _flares;
    Ref<CanvasGroup> _detailsCanvas;
    Ref<UIItemInfo> _prizeTemplate;
    float _detailsDelay = 0.6f, _badgeDelay = 0.3f;
    float autoCloseTimer = 6;

    void OnOpen() override;
    void OnFrame() override;

private:
    void RevealAnimation();
    void RunFlares();
};
