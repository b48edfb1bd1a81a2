#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class RequirementsContainer;
class TutorialTarget;
class UIGameButton;
class UIProgress;
class UIUnit;
class UIUnitResearch;
struct HandledNetworkResponse;
struct UnitUpgradeData;

// The running research, and every unit that could be next.
class UIWindowUnitResearch : public UIWindow {
public:
    UIWindowUnitResearch() { viewAssetPath = "ui/army/UIUnitResearchView"; }
    void Init();
};

class UIUnitResearchView : public UIView {
public:
    Ref<SceneObject> _selectUnit, _progressContainer;
    Ref<UIProgress> _progressBar;
    Ref<Label> _progressInfo, _progressInfoLevel;
    Ref<UIUnit> _progressUnit;
    Ref<SceneObject> _capoUnits, _soldierUnits, _artilleryUnits;
    Ref<ScrollView> _scrollRect;
    Ref<UIUnitResearch> _unitResearchTemplate;
    Ref<UIGameButton> _finishNowButton;
    Ref<Label> finishNowPrice;
    List<Ref<UIUnitResearch>> _instantiatedItems;
    Shared<UnitUpgradeData> _researchData;  // none while nothing runs
    int shownSeconds = -1;
    List<int64_t> shownMeans;  // of the player, by which prices are payable or not

    void Init();
    void SpeedUp();
    void FinishNow();

    void OnOpen() override;
    void OnFrame() override;
};

// One unit, with what its next upgrade costs or lacks.
class UIUnitResearch : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<SceneObject> _researchIndicator;
    Ref<UIGameButton> _button;
    Ref<RequirementsContainer> requirementContainer;
    Ref<Label> RequiresText, maxLevelText;
    Ref<TutorialTarget> target;
    Ref<CharacterData> Data;

    void Init(Ptr<CharacterData> data);
    void OpenUnitInfo();
};
