#pragma once
#include "game/ui/windows/UIWindow.h"

class CloseFunction;
class UIEffectRenderImage;
class UIFlareFx;
class UIItemInfo;
class UILeagueBadge;

// Its view is `UILeagueChangeView`.
class UIWindowLeagueChange : public UIWindow {
public:
    std::function<void()> _callback;

    UIWindowLeagueChange() { viewAssetPath = "ui/social/UILeagueChangeView"; }
    using UIWindow::Open;
    void Open(std::function<void()> callback);
    void Close() override;
};

// Tells that the player has moved to another league.
class UILeagueChangeView : public UIView {
public:
    Ref<Image> _background;
    Ref<UIEffectRenderImage> _backgroundEffect;
    Ref<UILeagueBadge> _badge;
    Ref<Label> _leagueName, _rankPoints;
    Ref<SceneObject> _prizeHolder;
    List<Ref<UIFlareFx>> _flares;
    Ref<CanvasGroup> _detailsCanvas;
    Ref<CloseFunction> _close;
    Ref<UIItemInfo> _prizeTemplate;
    float _detailsDelay = 0, _badgeDelay = 0;
    List<Ref<SceneObject>> _instatiatedItems;
    engine::AnyAssetHandle _backgroundLoadOp;
    float autoCloseTimer = 6;

    void RevealAnimation();
    void RunFlares(int league);
    void LoadBackgroundGraphic(const std::string& id);
    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;
};
