/*
 * Declares the overview page of the base, the lists it browses and the rows that show builders at
 * work. UIBaseList owns the grid and the choice; its two subclasses load the data and say how a
 * slot is filled and how the chosen entry is shown. The overview holds three such lists and opens
 * a chooser of colours when one of them asks through its callback. The builder rows do not depend
 * on the overview.
 */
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

// A grid of what the player has, and the details of the one that is chosen.
class UIBaseList : public UITabScrollElement {
public:
    // Fixed size of the grid: unused places get the empty sample, and entries beyond it are not
    // shown.
    static constexpr int Slots = 20;

    Ref<Label> title, level;
    Ref<UIImageLoader> imageLoader;
    Ref<UIStats> stats;
    Ref<UIGameButton> unitButton;
    Ref<SceneObject> empty;
    // Opens the chooser of colours: its kind, the panel that asks, what is to be dressed.
    std::function<void(int, Ptr<SceneObject>, Ref<Referable>)> onOpenCustomize;

    void Refresh();

protected:
    Routine MakeSlots(int count);  // a frame for each
    // Fill and Show both take the slot's number as an index into the subclass's own list, which
    // must be loaded before MakeSlots starts and keep its order afterwards.
    virtual void Fill(Ptr<UIGameButton> slot, int index) = 0;
    virtual void Show(int index) = 0;

private:
    void Choose(Ptr<UIGameButton> slot, int index);
    // Set by Choose; -1 until then, which makes Refresh do nothing.
    int chosen = -1;
};

class UIBaseBuildings : public UIBaseList {
public:
    Ref<Velmo::Building> _buildingData;

    void Details();
    void Customize();
    void OnTriggerLoadContent() override;

protected:
    void Fill(Ptr<UIGameButton> slot, int index) override;
    void Show(int index) override;

private:
    List<Ref<Velmo::Building>> buildings;
};

class UIBaseTroops : public UIBaseList {
public:
    // Which groups go into the list; includeHeroes also decides the kind passed to the chooser.
    bool includeUnits = false, includeMachinery = false, includeHeroes = false;
    Ref<CharacterData> _characterData;

    void Details();
    void Customize();
    void OnTriggerLoadContent() override;

protected:
    void Fill(Ptr<UIGameButton> slot, int index) override;
    void Show(int index) override;

private:
    List<Ref<CharacterData>> units;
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
    // One chooser for each kind, made on first use and then reused.
    Map<int, Ref<ColorSchemeUI>> activeColorSheme;

    void ShowHqInfo();
    void ShowComingSoon();
    void OpenColorScheme(int type, Ptr<SceneObject> elementBase, Ref<Referable> data);
    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;

protected:
    void OnReady() override;

private:
    List<Ref<UIBaseList>> Lists() const;
    void ShowSummary();
    void ShowCounts();
    Routine ShowTroops();
    void ShowHeroes();
    void ShowShield();
};

class UIBaseEngineerOverview : public Component {
public:
    Ref<SceneObject> _contentEngineers;
    Ref<UIEngineerOverview> _template;
    List<Ref<UIEngineerOverview>> _engineerOverviews;

    void OnFirstFrame() override;
};

// What one builder works on.
class UIEngineerOverview : public Component {
public:
    Ref<Label> _txtBuildingCooldown;
    Ref<UIImageLoader> _imageLoader;
    Ref<SceneObject> _buildingHolder, _enginnerAvailableHolder;
    Shared<EnvironmentProcessJson> _processData;

    void Initialize(const Shared<EnvironmentProcessJson>& processData);  // none: the builder is free
    void OnFrame() override;

private:
    // The second last written to the label; -1 differs from any running countdown, so the first
    // frame writes.
    int shownSeconds = -1;
};
