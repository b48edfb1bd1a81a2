/*
 * Declares items and buttons whose labels, images and containers are filled by calls from outside.
 * The artillery item works from stored unit data, the chest item keeps nothing but its widgets,
 * and the switcher runs a list of events after each change of look.
 */
#pragma once
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/widgets/UIGameButton.h"

class CharacterData;
// A scoped enum has int underneath unless told otherwise, so this is enough to pass it by value;
// naming Info or Upgrade takes the full definition.
enum class OpenType;
struct UnitServerData;

// One unit of the artillery research window, with one of three faces.
class UIButtonArtilleryUpgradeItem : public UIGameBase {
public:
    // Set by Initialize; refreshing and clicking both read it.
    Shared<UnitServerData> assignedData;
    Ref<SceneObject> NormalContainer;
    Ref<Label> normalCapoName, normalCapoLevel;
    Ref<SceneObject> UpgradeAvailableContainer;
    Ref<Label> upgradeCapoName, upgradeCapoLevel;
    // Moves up and down while an upgrade is on offer.
    Ref<UIRect> UpgradeAvailableIcon;
    Ref<SceneObject> LockedContainer;
    Ref<Label> lockedCapoName, lockedDescription;
    Ref<Image> capoSprite;

    void Initialize(const Shared<UnitServerData>& data);
    void Refresh();
    void CheckInfo();
    // Falls back to the info window for a locked unit.
    void CheckUpgradeInfo();
    // Does nothing for a locked unit.
    void OnShowUpgrade();

private:
    void ShowLocked(const CharacterData& unit);
    void OpenInfo(OpenType type);
};

// One chest of the quick chest window: what it gives, and what more.
class UIButtonQuickChest : public Component {
public:
    Ref<Image> iconChest;
    Ref<Label> textChestName;
    Ref<Label> textCashCurrent, textCashExtra, textGoldCurrent, textGoldExtra;
    Ref<Label> textCommonCurrent, textCommonExtra, textRareCurrent, textRareExtra;
    Ref<Label> textEpicCurrent, textEpicExtra, textLegendCurrent, textLegendExtra;

    void OnSetCash(int current, int extra) { SetRow(textCashCurrent, textCashExtra, current, extra); }
    void OnSetGold(int current, int extra) { SetRow(textGoldCurrent, textGoldExtra, current, extra); }
    void OnSetCardCommon(int current, int extra) { SetRow(textCommonCurrent, textCommonExtra, current, extra); }
    void OnSetCardRare(int current, int extra) { SetRow(textRareCurrent, textRareExtra, current, extra); }
    void OnSetCardEpic(int current, int extra) { SetRow(textEpicCurrent, textEpicExtra, current, extra); }
    void OnSetCardLegend(int current, int extra) { SetRow(textLegendCurrent, textLegendExtra, current, extra); }
    void OnSetName(const std::string& name);
    void OnSetIcon(Ptr<Sprite> icon) { iconChest->SetSprite(icon); }

private:
    // With 100 and 20 the labels read 100 and +20. A zero extra is still written, as +0.
    static void SetRow(Ptr<Label> currentText, Ptr<Label> extraText, int current, int extra) {
        currentText->SetText(ToText(current));
        extraText->SetText("+" + ToText(extra));
    }
};

class UIButtonSettings : public UIButton {
public:
    Ref<Label> textTitle;

    // The label is optional; without it the call does nothing.
    void SetTitle(const std::string& text) {
        if (textTitle) textTitle->SetText(text);
    }
    void SetSprite(Ptr<Sprite> sprite) {
        if (_background) _background->SetSprite(sprite);
    }
};

// Shows one of two looks.
class UIButtonVisualSwitcher : public Component {
public:
    Ref<SceneObject> SwitchAActive, SwitchBActive;
    EventList onAActive, onBActive;

    void SwitchA();
    void SwitchB();
};

class UIButtonHomeMessages : public UIButton {};
class UIButtonOpenSettings : public UIButton {};
