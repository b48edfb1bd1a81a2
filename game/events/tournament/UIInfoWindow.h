#pragma once
#include "game/ui/windows/UIWindow.h"

class UIInfoView;
class UITabs;
namespace SoloTournament {
class UIRewardPercent;
}  // namespace SoloTournament

namespace SoloTournament {
// The rules, and the reward of each place.
class UIInfoWindow : public UIWindow {
public:
    UIInfoWindow() { viewAssetPath = "ui/events/UIInfoView"; }
};

class UIInfoView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> rulesContent, rewardsContent;
    List<Ref<UIRect>> ruleImages;
    Ref<SceneObject> rewardPercentParent;
    Ref<Label> cashLoot, energyLoot;
    Ref<UIRewardPercent> rewardPercent;
    Vector3 fromSize, toSize;
    List<Ref<UIRewardPercent>> _percentItems;

    void OnToggleSection(int section);  // 0 rules, 1 rewards

    void OnOpen() override;
};

class UIRewardPercent : public Component {
public:
    Ref<Label> place, percent;
    Ref<UIRect> progressBar;
    Ref<Image> progressBarFill;
    List<Ref<SceneObject>> placeRibbon;
    List<Color> placeColor;  // the fourth is that of all further places
    int _place = 0;
    int _percent = 0;

    void Initialize(int place, int percent);
    void Animate();
};
}  // namespace SoloTournament
