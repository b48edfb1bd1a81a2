#pragma once
#include "game/ui/windows/UIWindow.h"

class CharacterData;
class SimpleScrollItem;
class UIAbilitySlot;
class UIElementPlatformGeneric;
class UIGameButton;
class UIIconAttachment;
class UIStats;
class UITabs;
class UIUnitModel;
class UIUnitUpgradePanel;

enum class UIWindowCombatUpgrade_visibleType { Capo = 0, Follower = 1, Artillery = 2 };

// All heroes, soldiers and machines, a page each, where one unit is looked at and upgraded.
class UIWindowCombatUpgrade : public UIWindow {
public:
    using visibleType = UIWindowCombatUpgrade_visibleType;

    visibleType currentVisType = visibleType::Capo;
    Map<visibleType, int> lastSelectedIDs;  // the unit that each page showed last

    UIWindowCombatUpgrade() { viewAssetPath = "ui/army/UICombatUpgradeView"; }
    void OpenPage(visibleType kind, int unit = 0);  // 0: the one of last time
    void OpenCapo(int id = 0) { OpenPage(visibleType::Capo, id); }
    void OpenFollower(int id = 0) { OpenPage(visibleType::Follower, id); }
    void OpenArtillery(int id = 0) { OpenPage(visibleType::Artillery, id); }
    void Refresh();
};

class UICombatUpgradeView : public UIView {
public:
    Ref<UITabs> tabs;
    Ref<SceneObject> units;
    Ref<UIElementPlatformGeneric> unitTemplate;
    Ref<Label> textNameHeader, textLevelHeader;
    Ref<UIUnitModel> model;
    Ref<UIStats> stats;
    Ref<UIUnitUpgradePanel> upgrade;
    Ref<Label> upgradeTime;        // stands beside the figure, where there is room
    Ref<SceneObject> capoButtons;  // only heroes have a weapon and an ability
    Ref<UIIconAttachment> weapon;
    Ref<UIAbilitySlot> ability;
    Ref<ScrollView> steps;  // what each level adds
    Ref<SimpleScrollItem> stepTemplate;
    List<Ref<SimpleScrollItem>> stepCells;
    List<Ref<UIElementPlatformGeneric>> cards;
    Ref<CharacterData> currentCharData;
    List<int64_t> shownMeans;  // of the player, by which the cards' prices are payable or not

    void Refresh();
    void ShowPage(UIWindowCombatUpgrade::visibleType kind);
    void ShowUnit(Ptr<CharacterData> data);
    void OnChangeWeapon();  // where heroes are dressed
    void OnShowAbilityInfo();

    void OnOpen() override;
    void OnFrame() override;
};
