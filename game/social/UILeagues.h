#pragma once
#include "game/ui/windows/UIWindow.h"

class CloseFunction;
class UIEffectRenderImage;
class UIFlareFx;
class UIItemInfo;
class UILeague;
class UILeagueBadge;
class UIProgress;

struct LeagueImageData {
    Ref<Image> background;
    Ref<RawImage> fx;
    bool additive = false;
};

// All leagues in a row, and how far the player has come.
class UILeagues : public Component {
public:
    Ref<SceneObject> _leagues;
    Ref<UIProgress> _progress;
    Ref<Label> _rank;
    Ref<ScrollView> _scroll;
    Ref<UILeague> _leagueTemplate;
    Ref<UIRect> _progressBarTarget, _progressBarFollower;
    Ref<Label> _progressBarText;
    List<Ref<UILeague>> _instantiatedLeagues;
    List<float> progressBarValues;
    List<Shared<LeagueImageData>> _listOfLeagueVisual;
    bool didLoadResources = false;
    List<engine::AnyAssetHandle> _backgroundLoadOps;
    int ignoreElements = 1;
    Ref<ScrollView> _targetScrollRect;
    Ref<UIRect> _targetRectTransform;

    void Init();
    void SetCustom(int rank);
    void OnScrollToPoints(int listIndex, bool doAnim);
    void OnUpdateLeagueVisual(int leagID);
    void LoadBackgroundGraphic(const std::string& id, Image* background);
    void ClearRAM();
    Routine Focus(int focusTo, int maxElements, bool doAnimation);
    void FocusOn(int focusTo, int maxElements, bool doAnimation);
    void OnValueChanged(float val);
    void OnFrame() override;
};

class UIWindowLeagues : public UIWindow {
public:
    Ref<UILeagues> _leagues;

    UIWindowLeagues() { viewAssetPath = "ui/windows/UIView"; }
    void Open() override;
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
