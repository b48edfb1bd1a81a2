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
    void RefreshUnits();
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
    Ref<SceneObject> EmptyParent;
    Ref<Label> finishNowPrice, researchText;
    List<Ref<UIUnitResearch>> _instantiatedItems;
    Shared<UnitUpgradeData> _researchData;
    Ref<CharacterData> _unitData;
    Routine _updateInstantPriceRoutine;
    int countResearch = 0;  // price of finishing now

    void Init();
    void RefreshUnits();
    void SpeedUp();
    void InstantUpgrade();
    bool canUpgrade();
    void OnWaitForInstantUpdate();
    Routine UpdateProgress();
    void InstantiateUnits(const List<Ref<CharacterData>>& source, Ptr<SceneObject> parent);
    void OnInstantUpgradeAccept(HandledNetworkResponse& response);
    void OnUpgradeAccepted(HandledNetworkResponse& response);
    void OnReference() { Init(); }

    void OnOpen() override;
    void OnClose() override;
};

// One unit, with what its next upgrade costs or lacks.
class UIUnitResearch : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<SceneObject> _researchIndicator;
    Ref<UIGameButton> _button;
    Ref<SceneObject> _noMoneyObj;
    Ref<Label> _levelText;
    Ref<RequirementsContainer> requirementContainer;
    Ref<UIRect> originCharLoaderImageRect, normalCharLoaderImageRect, charLoaderImageRect;
    Ref<Label> RequiresText;
    Ref<Image> titleImage, outlineImage;
    Ref<SceneObject> groupTopObj, priceObj, maxLevelObj, bgMaxLevelObj, noRequires;
    Ref<UIRect> levelHolder;
    Ref<SceneObject> bgAvailableObj;
    List<Color> colorList;  // normal, blocked by a requirement, text at the last level, building missing
    Ref<TutorialTarget> target;
    Ref<CharacterData> Data;

    void Init(Ptr<CharacterData> data, bool researching);
    void Initialize(Ptr<CharacterData> data, bool canUpgrade);
    void ToggleGrayscale(bool state);
    void OpenUnitInfo();
    void OnDestroyed() override;
};
