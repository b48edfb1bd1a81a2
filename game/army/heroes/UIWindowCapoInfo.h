/*
 * Declares the window for a single hero, with its stats, weapon and ability as categories. The
 * hero, the current category and the chosen weapon button are the state its methods share, and the
 * rest are mainly references to the widgets that display it.
 */
#pragma once
#include "game/basescreens/stats/UIStat.h"
#include "game/ui/windows/UIWindow.h"

class ButtonAttachment;
class CharacterData;
class UIGameButton;
struct HandledNetworkResponse;

// Manages one hero: stats, weapon, ability, upgrade.
class UIWindowCapoInfo : public UIWindow {
public:
    // Static, so other code can reach the window without looking it up; it holds one window at a
    // time.
    static Ref<UIWindowCapoInfo> Instance;  // the newest one

    Ref<CharacterData> assignedData;
    int currentCategory = 0;  // 0: stats, 1: weapon, 2: ability
    // The button chosen in the weapon list, which is not necessarily the weapon the hero wears.
    Ref<ButtonAttachment> currentWeaponSelection;
    List<Ref<ButtonAttachment>> allInstanitatedWeapons;
    Ref<Label> _textDescription;
    Ref<SceneObject> holderDesc;
    Ref<Label> cardAmount, upgradePrice, upgradeFlowerPrice;
    Ref<SceneObject> containerUpgrade, upgradeCard;
    Ref<Image> capoBeckground, weaponBeckground;
    Ref<Label> errorLabel;
    List<Ref<SceneObject>> GrayscaleButtonElements;
    Ref<UIStats> statsCapo, statsWeapon, statsWeaponExpanded, statsAbilty, statsFollowers;
    Ref<SceneObject> containerWeaponSelection, weaponGridLayout;
    Ref<ButtonAttachment> weaponGridItem;
    Ref<Image> weaponIcon;
    Ref<Label> weaponName, weaponLevel, weaponSelectionName, weaponListTitle, weaponLevelText;
    Ref<Label> abilityName, abilityDescription;
    Ref<Image> AbilityVisual;
    List<Ref<UIGameButton>> categoryButtons;
    List<Ref<SceneObject>> categoryContents;
    OpenType _openType = OpenType::Info;

    // Set in the constructor so that the path is known before the window is first opened.
    UIWindowCapoInfo() { viewAssetPath = "ui/army/UIWindowCapoInfo"; }
    using UIWindow::Open;
    // An overload with this name hides the base class's Open. The using line above brings it back,
    // and without it a plain Open() on this type wouldn't compile.
    void Open(Ptr<CharacterData> data, OpenType openType, int openWithSection, bool withOpen);
    void Refresh();
    void Upgrade();
    void ToggleCategory(int category);
    void OnButtonSelectWeapon();
    void SetCurrentWeaponSelection();
    // Takes the button to select, while the overload above takes none.
    void SetCurrentWeaponSelection(Ptr<ButtonAttachment> button);
    void OnWeaponAssigned();
    void SetcCapoStats();
    void SetcAbilityStats();
    void SetcFollowerStats();
    void SetWeaponStats();
    void SetValues();
    void SetButtonStateValues();
    void SetDescription(const std::string& text);
    void OnUpdateStats(const std::string& activeWeaponID, const std::string& selectionWeaponID);
    void ToggleBackground(bool showCapo);
    void InitAllCapoWeapons();
    void RefreshWeaponList();
    void OnUpgradeAccepted(HandledNetworkResponse& response);

    void OnCreated() override;
    void Close() override;
};
