#pragma once
#include "game/Game.h"

class UILeague;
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
    void LoadBackgroundGraphic(const std::string& id, Ptr<Image> background);
    void ClearRAM();
    Routine Focus(int focusTo, int maxElements, bool doAnimation);
    void FocusOn(int focusTo, int maxElements, bool doAnimation);
    void OnValueChanged(float val);
    void OnFrame() override;
};
