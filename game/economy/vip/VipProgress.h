#pragma once
#include "game/economy/vip/VipSection.h"

class UIProgress;
struct ProgressInfoData;

// The row of one VIP level.
class ProgressBarVip : public Component {
public:
    Ref<Label> textLevel;
    Ref<UIProgress> progressBar;
    Ref<SceneObject> holderGlow;  // on the player's level
    Ref<Label> textPerksNew;
    List<Shared<ProgressInfoData>> listOfPreksToShow;
    int currentLevel = 0;

    void OnInit(int level);
    void OnRefresh();
    void OnShowHint();

    static List<Shared<ProgressInfoData>> NewPerks(int level);  // what the level adds to the one before
    static void ShowPoints(Ptr<UIProgress> bar);                // the player's, towards the next level
};

// All VIP levels side by side.
class VIP_ProgressBar : public VipSection {
public:
    List<Ref<ProgressBarVip>> listOfProgressBars;
    Ref<ProgressBarVip> prefabProgressBar;
    Ref<SceneObject> transformProgressBar;
    Ref<ScrollView> levels;
    int currentLevel = -1;

    void OnRefresh() override;

private:
    Routine ShowCurrent();
};
