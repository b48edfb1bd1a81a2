#pragma once
#include "game/ui/windows/UIWindow.h"

class EngineerInfoItem;
class TabBuilderManagement;
class UIBuildingRender;
class UIProgress;
class UIUpgrade;
struct EnvironmentProcessJson;

namespace Velmo {
class Building;
}

// One tab for each builder.
class UIWindowEngineerManagement : public UIWindow {
public:
    UIWindowEngineerManagement() { viewAssetPath = "ui/basescreens/UIEngineerManagementView"; }
};

class UIEngineerManagementView : public UIView {
public:
    Ref<SceneObject> layout;
    Ref<TabBuilderManagement> original;

    void OnCreated() override;
};

class TabBuilderManagement : public BaseBehaviour {
public:
    Ref<UIBuildingRender> buildingRenderer;
    Ref<Velmo::Building> target;
    Ref<SceneObject> idle, idleIcon;
    Shared<EnvironmentProcessJson> process;
    Ref<UIProgress> progress;
    Ref<Label> time, title;
    Ref<SceneObject> working, speedupBtn;

    const Shared<EnvironmentProcessJson>& Process() const { return process; }
    void SetProcess(const Shared<EnvironmentProcessJson>& value);
    void OnBuildClick();
    void OnSpeedUpClick();

    void OnFrame() override;
};

// All builders, with what they do.
class UIViewAll : public Component {
public:
    Ref<Label> busyAmount, idleAmount;
    List<Ref<EngineerInfoItem>> items;
    Ref<EngineerInfoItem> itemTemplate;
    Ref<SceneObject> layout;

    void OnBuildingChanged();
    void OnEnabled() override;
};

// What the player can upgrade now.
class UIUpgrades : public Component {
public:
    Ref<Label> busyAmount, idleAmount;
    Ref<UIUpgrade> original;
    Ref<Label> otherAmount;
    int otherCount = 0;  // rows at most
    Ref<SceneObject> other, otherLayout, suggested;
    Ref<Label> suggestedAmount;
    Ref<SceneObject> suggestedLayout;

    static bool CanUpgrade(Ptr<Velmo::Building> building);
    void Refresh();
    void OnEnabled() override;
    void OnFrame() override;

private:
    List<int64_t> means_;  // gold, oil and running processes when it was filled
};

class UIUpgrade : public Component {
public:
    Ref<Velmo::Building> building;
    Ref<Label> buildingName;
    Ref<Image> icon;
    Ref<SceneObject> newLayout;
    Ref<Label> price;

    void SetBuilding(Ptr<Velmo::Building> value);
    void SetBuildings(const List<Ref<Velmo::Building>>& value);  // of one kind and level
    void OnClick();
};

// A panel that fades in, and goes with a touch beside it.
class MyEngineer : public Component {
public:
    Ref<CanvasGroup> fadeGroup;
    Routine _fadeRoutine;
    float fadeDuration = 0;

    void Show();
    void ShowImmediate();
    void HideImmediate();
    Routine Fade(float from, float to);
    void OnFrame() override;
};

// One builder in a list: at work with a live countdown, or idle.
class EngineerInfoItem : public Component {
public:
    Ref<Label> idleText;
    Ref<SceneObject> IdleContainer, WorkingContainer;
    Ref<Label> workingText;
    Ref<SceneObject> upgradingIcon, buildingIcon;
    Ref<UIBuildingRender> _uiBuildingRenderer;
    Ref<UIProgress> newProgressBar;
    Ref<Label> timer;
    int lastSecondsLeft = -1;
    Shared<EnvironmentProcessJson> _process;
    Ref<Velmo::Building> target;
    std::function<void()> _dependency;  // when an upgrade ends

    // One row for each builder, after the hidden template.
    static void ShowAll(List<Ref<EngineerInfoItem>>& items, Ptr<EngineerInfoItem> itemTemplate, Ptr<SceneObject> parent,
                        std::function<void()> dependency);
    void Initialize(const Shared<EnvironmentProcessJson>& processData, std::function<void()> dependency);
    void OnClick();
    void OnFrame() override;
};
