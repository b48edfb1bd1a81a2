#pragma once
#include "game/hud/UIWindowOverview.h"

class CharacterData;
class ColorSchemeUI;
class UIEngineerOverview;
class UIGameButton;
class UIImageLoader;
class UIProgress;
class UIStats;
class UIUnitSlot;
struct EnvironmentProcessJson;
namespace Velmo {
class Building;
}  // namespace Velmo

class UIBaseBuildings : public UITabScrollElement {
public:
    Ref<Label> title, level;
    Ref<UIImageLoader> imageLoader;
    Ref<UIStats> stats, upgradableStats;
    Ref<UIGameButton> unitButton;
    Ref<SceneObject> empty;
    Ref<Velmo::Building> _buildingData;
    std::function<void(int, Ptr<SceneObject>, Ref<Referable>)> onOpenCustomize;

    void Details();
    void Customize();
    void OnTriggerLoadContent() override;
};

class UIBaseTroops : public UITabScrollElement {
public:
    Ref<Label> title, level;
    Ref<UIImageLoader> imageLoader;
    Ref<UIStats> stats, upgradableStats;
    Ref<UIGameButton> unitButton;
    Ref<SceneObject> empty;
    bool includeUnits = false, includeMachinery = false, includeHeroes = false;
    std::function<void(int, Ptr<SceneObject>, Ref<Referable>)> onOpenCustomize;
    Ref<CharacterData> _characterData;

    void Details();
    void Customize();
    void OnTriggerLoadContent() override;
};

class UIBuildingItem : public Component {
public:
    Ref<UIImageLoader> _imageLoader;
    Ref<Label> _level;

    void Init(Ptr<Velmo::Building> building);
};

// The base at a glance: headquarters, shield, builders, army.
class UIBaseOverview : public UITabScroll {
public:
    struct UnitList {
        Ref<UIUnitSlot> item;
        Ref<SceneObject> empty;
    };

    Ref<UIImageLoader> imageLoader;
    Ref<Label> hqLevel, hqLevelAlt;
    Ref<SceneObject> shieldEnabled, shieldDisabled;
    Ref<Label> shieldTime;
    Ref<UIProgress> shieldProgress;
    Ref<Label> availableEngineers;
    Ref<UIProgress> troopCapacityProgress;
    Ref<Label> availableTroops;
    UnitList troopsList, heroesList;
    Ref<UIBaseTroops> troopsBase, heroesBase;
    Ref<UIBaseBuildings> buildingBase;
    Ref<ColorSchemeUI> colorSchemeUITemplate;
    Map<int, Ref<ColorSchemeUI>> activeColorSheme;

    void ShowHqInfo();
    void ShowComingSoon();
    void OpenColorScheme(int type, Ptr<SceneObject> elementBase, Ref<Referable> data);
    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnFrame() override;
};

class UIBaseEngineerOverview : public Component {
public:
    Ref<SceneObject> _contentEngineers;
    Ref<UIEngineerOverview> _template;
    List<Ref<UIEngineerOverview>> _engineerOverviews;

    void OnEnabled() override;
};

// What one builder works on.
class UIEngineerOverview : public Component {
public:
    Ref<Label> _txtBuildingCooldown;
    Ref<UIImageLoader> _imageLoader;
    Ref<SceneObject> _buildingHolder, _enginnerAvailableHolder;
    Shared<EnvironmentProcessJson> _processData;
    Ref<Component> _buildingTarget;  // a building or an obstacle
    Ref<SceneObject> _buildingRenderer;
    Routine _cooldown;

    void Initialize(const Shared<EnvironmentProcessJson>& processData);
    Routine YieldCooldown(Shared<EnvironmentProcessJson> processData);
};
