/*
 * Declares the status bubble over a home base building and the small widget it holds through
 * ballonStatus. The bubble is split by case: Setup methods for the things it can display, and
 * Update methods for kinds of progress that go on over time. Their common state lies in public
 * fields, such as the current process and the environment, so a change to one field can reach
 * several displays. Short notices share one path, SetupSomeText, with a fixed word as argument.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitTypes.h"

// The header names these types only inside Ptr, Ref and Shared, so declaring them is enough here.
// Code that reaches into their members has to include the full definitions itself.
class CharacterData;
class TutorialTarget;
class UIFamilyFlag;
class UIImageLoader;
struct EnvironmentProcessJson;
struct HeroServerDataItem;
struct PlayerInventoryItem;
struct UnitUpgradeData;

namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// The numbers matter as well as the names: the widget's sprite lists are ordered by them and
// SetStatusIcon takes a plain int. The six real kinds fill 0 to 5, and None comes after them. A
// new kind put in the middle would shift the pictures of those behind it.
enum class WorldBuildingInfo_ProgressType {
    Craft = 0,
    Upgrade = 1,
    Recruit = 2,
    Research = 3,
    Heal = 4,
    Remove = 5,
    None = 6
};

// The small widget inside a status bubble: what goes on, for whom, and how long.
class BallonStatusWordBuildingInfor : public Component {
public:
    Ref<Label> textTimer;
    Ref<Slider> progressbar;
    Ref<UIImageLoader> imageLoader;
    Ref<Image> imgIconBg, imgIconAnim;
    Ref<SceneObject> objContent;
    List<Ref<Sprite>> sprDisable, sprEnable;  // by ProgressType
    List<std::string> strTypeImgLoader;       // of units, of buildings

    void SetIcon(Ptr<CharacterData> data);
    void SetIcon(Ptr<Velmo::Environment> environment);
    void SetStatusIcon(int type);
    // Takes finished text and shows it unchanged, unlike SetTimerText of the bubble, which is
    // given seconds.
    void SetTimer(const std::string& time) { textTimer->SetText(time); }
    void SetAmount(float value);
    // Switches objContent alone, so the widget's own object stays as active as it was.
    void SetContent(bool isShow) { objContent->SetActive(isShow); }
};

// The status bubble over a building of the home base: progress with a timer, a prompt, the family's flag or requests, a
// hero's health. The building makes it, and fills it anew whenever something changes.
class WorldBuildingInfo : public BaseBehaviour {
public:
    using ProgressType = WorldBuildingInfo_ProgressType;
    static constexpr float minScale = 1.5f, maxScale = 2.5f;  // by the camera's zoom

    Ref<CanvasGroup> AlphaFader;
    Ref<TutorialTarget> askHelpTarget, tutorialTarget;
    Ref<SceneObject> ScalePoint;
    Ref<SceneObject> BuildingCompleteHolder, CraftingCollectHolder, HelpRequestHolder, SendHelpHolder, FlagHolder;
    Ref<UIFamilyFlag> FlagVisual;
    Ref<SceneObject> SinlgeTextPointDownHolder;
    Ref<Label> SinlgeTextPointDownText;
    Ref<SceneObject> SinlgeTextPointDownWithImageHolder;
    Ref<Label> SinlgeTextPointDownWithImageText;
    Ref<SceneObject> ProgressBarHolder;
    Ref<Label> progressBarTitle;
    Ref<SceneObject> buildingIconParent, craftingIconParent;
    Ref<Image> craftingIconResource, craftingIconResourceReward;
    Ref<SceneObject> levelParent;
    Ref<Label> levelText;
    Ref<SceneObject> _hpProgressBarHolder;
    Ref<Image> _hpProgressBarImageFill;
    Ref<Slider> _hpProgressBarSlider;
    Ref<Label> _hpProgressBarLevelText;
    Ref<BallonStatusWordBuildingInfor> ballonStatus;
    Vector3 predefinedOffset;
    Shared<EnvironmentProcessJson> _currentProcess;
    Ref<Velmo::Environment> _environment;
    // Starts at -1, so an id of 0 still differs from "not set".
    int characterId = -1;  // of the hero on an altar
    Shared<HeroServerDataItem> cInstance;
    bool foundBuildingUpgrade = false, foundObstacleRemove = false;
    CharacterGroup group = CharacterGroup::None;  // what is trained or healed here
    int lastUnitId = -1;
    double lastValue = -1;
    int lastVisibleTime = 0;
    bool shouldBeVisibleState = false, shouldRefresh = false, wasVisible = false;
    Shared<UnitUpgradeData> tempUpgradeData;
    // A flag apart from shouldRefresh above, in spite of the similar name: setting one leaves the
    // other as it is.
    bool ShouldRefreshTimers = false;

    void Initialize(Ptr<Velmo::Environment> env);
    void OnRefesh();
    void OnItemChanged(const Shared<PlayerInventoryItem>& item);
    void OnHideRequestHelp();
    void HideSendHelp();
    void OnRefreshFamilyFlag();
    void OnZoomChange(float value);
    void OnInteractButton();
    void OnInteractButtonHelpRequest();
    bool ShouldBeVisibleState() const { return shouldBeVisibleState; }
    void SetShouldBeVisibleState(bool visible);
    bool IsHelpRequestVisible() const;
    bool canUpgradeAnyUnit(Ptr<Velmo::Building> targetBuilding);
    Ptr<Sprite> GetProgressSprite(ProgressType type);

    // ---- The displays
    void SetupEmpty();
    void SetupCrafting(const Shared<EnvironmentProcessJson>& process);
    // Goes through SetupSomeText, as SetupShouldBeRecruited does, so a change to that display
    // shows up in both.
    void SetupFullCapacity() { SetupSomeText("full"); }
    void SetupUnitUpgrade();
    void SetupUnitHealing(float totalTime, const std::string& title);
    void SetupShouldBeRecruited() { SetupSomeText("recruit"); }
    void SetupCapoHealth();
    void SetupRemoveObstacle();
    void SetupReadyToClaim();
    void SetupBuildingUpgrade(bool isUpgrade);
    void SetupRequestHelp();
    void SetupSendHelp();
    void SetupFamilyFlag();
    void SetupSomeText(const std::string& text);
    void UpdateCrafting();
    void UpdateUpgrade();
    void UpdateRemove();
    void UpdateResearch();
    void UpdateRecruit();
    void SetTimerText(double seconds);
    void SetFillPercentage(float amount);

    void OnFrame() override;
};
