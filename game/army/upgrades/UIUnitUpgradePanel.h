#pragma once
#include "game/Game.h"

class CharacterData;
class RequirementsContainer;
class UIBuildingRequirements;
class UIGameButton;
class UIProgress;
class UIWindow;

// The next level of one unit, in any window: what it costs and lacks, and while it is researched how long that takes.
class UIUnitUpgradePanel : public Component {
public:
    Ref<RequirementsContainer> requirementContainer;
    Ref<UIBuildingRequirements> buildingRequirements;  // the way to what teaches it
    Ref<Label> reason, maxLevelText;
    Ref<UIProgress> progress;
    Ref<UIGameButton> upgradeButton, instantButton;               // to start it, with its time or without
    Ref<UIGameButton> finishButton, speedUpButton, cancelButton;  // while it runs
    Ref<Label> upgradeTime, instantPrice, finishPrice;
    Ref<CharacterData> unit;
    int shownSeconds = -1;
    std::function<void()> onChange;    // a research has begun or ended
    std::function<void()> onFinished;  // the player has paid for its end

    void Show(Ptr<CharacterData> data);
    void Refresh();
    void Upgrade();
    void InstantUpgrade();
    void FinishNow();
    void SpeedUp();
    void CancelUpgrade();

    void OnFrame() override;

    List<int64_t> shownMeans;  // of the player, by which the price is payable or not
};
