#pragma once
#include "game/ui/windows/UIWindow.h"

class UITabs;
namespace SoloTournament {
class UIRewardPercent;
struct Config_Rewards;
}  // namespace SoloTournament

namespace SoloTournament {
// The rules, and the reward of each place.
class UIInfoWindow : public UIWindow {
public:
    bool isPaid = false;  // the champions' cup

    UIInfoWindow() { viewAssetPath = "ui/events/UITournamentInfoView"; }
};

class UIInfoView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> rulesContent, rewardsContent;
    List<Ref<UIRect>> ruleImages;
    Ref<Label> tournamentName, cashLoot, energyLoot;
    Ref<UIRewardPercent> rewardPercent;  // the sample
    Vector3 fromSize, toSize;            // of the pictures, that grow
    List<Ref<UIRewardPercent>> _percentItems;

    void OnToggleSection(int section);  // 0 rules, 1 rewards

    void OnOpen() override;
};

class UIRewardPercent : public Component {
public:
    Ref<Label> place, percent, coins;
    Ref<UIRect> progressBar;
    Ref<Image> progressBarFill;
    List<Ref<SceneObject>> placeRibbon;
    List<Color> placeColor;  // the fourth is that of all further places
    int _place = 0;
    int _percent = 0;
    int _times = 1;  // the best places get their share several times

    void Initialize(const Config_Rewards& reward);
    void Animate();
};
}  // namespace SoloTournament
