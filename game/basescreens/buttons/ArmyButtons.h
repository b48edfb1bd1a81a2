#pragma once
#include "game/basescreens/buttons/UIButtonEnvironment.h"

class UIGameButton;

namespace Velmo {
class Building;
class Environment;
}  // namespace Velmo

// Trains units at a factory; at a hero's altar it opens the hero's gear.
class UIButtonEnvironmentAltar : public UIButtonEnvironment {
public:
    Ref<Image> icon;
    Ref<Sprite> CapoImage, TroopImage;
    Ref<SceneObject> iconTween;  // the army has room

    void Initialize(Ptr<Velmo::Environment> e);
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// Asks the family for troops.
class UIButtonEnvironmentRequestTroops : public UIButtonEnvironment {
public:
    Ref<UIGameButton> buttonRequest;
    Ref<Label> textCooldown;
    Ref<Image> iconButton;
    bool blockedRequest = false;  // the cooldown runs
    bool allianceFull = false;
    int currentSeconds = 0;

    void OnRefresh();
    void RefreshButtonState();
    void OnShow() override;
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
    void OnFrame() override;
};

class UIButtonEnvironmentRequestTroopsWithGold : public UIButtonEnvironment {
public:
    Ref<UIGameButton> buttonRequest;
    Ref<Image> iconButton;
    bool allianceRequestCapacityIsFull = false;

    void OnRefresh();
    void RefreshButtonState();
    void OnShow() override;
    void OnEvent() override;
    bool ShouldShow(Ptr<Velmo::Environment> environment) override;
};

// Asks the family to help with a building.
class UiButtonEnvironmentRequestHelp : public UIButtonEnvironment {
public:
    Ref<Velmo::Building> selectedBuilding;

    void ToggleVisualState(bool enabled);
    void OnEvent() override;
};
