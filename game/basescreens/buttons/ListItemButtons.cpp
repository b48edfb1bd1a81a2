#include "game/basescreens/buttons/ListItemButtons.h"

FIELDS(UIButtonArtilleryUpgradeItem, BASE(UIGameBase), NormalContainer, normalCapoName, normalCapoLevel,
       UpgradeAvailableContainer, upgradeCapoName, upgradeCapoLevel, UpgradeAvailableIcon, LockedContainer,
       lockedCapoName, lockedDescription, capoSprite)
OPERATIONS(UIButtonArtilleryUpgradeItem, CheckInfo, CheckUpgradeInfo, OnShowUpgrade)
FIELDS(UIButtonQuickChest, iconChest, textChestName, textCashCurrent, textCashExtra, textGoldCurrent, textGoldExtra,
       textCommonCurrent, textCommonExtra, textRareCurrent, textRareExtra, textEpicCurrent, textEpicExtra,
       textLegendCurrent, textLegendExtra)
FIELDS(UIButtonSettings, BASE(UIButton), textTitle)
FIELDS(UIButtonVisualSwitcher, SwitchAActive, SwitchBActive, onAActive, onBActive)
OPERATIONS(UIButtonVisualSwitcher, SwitchA, SwitchB)
FIELDS(UIButtonHomeMessages, BASE(UIButton))
FIELDS(UIButtonOpenSettings, BASE(UIButton))

void UIButtonArtilleryUpgradeItem::Initialize(const Shared<UnitServerData>& data) { UNBUILT; }
void UIButtonArtilleryUpgradeItem::Refresh() { UNBUILT; }
void UIButtonArtilleryUpgradeItem::CheckInfo() { UNBUILT; }
void UIButtonArtilleryUpgradeItem::CheckUpgradeInfo() { UNBUILT; }
void UIButtonArtilleryUpgradeItem::OnShowUpgrade() { UNBUILT; }

void UIButtonQuickChest::OnSetName(const std::string& name) { textChestName->SetText(Replace(name, "\\n", "\n")); }

void UIButtonVisualSwitcher::SwitchA() {
    SwitchAActive->SetActive(true);
    SwitchBActive->SetActive(false);
    onAActive.Run();
}
void UIButtonVisualSwitcher::SwitchB() {
    SwitchBActive->SetActive(true);
    SwitchAActive->SetActive(false);
    onBActive.Run();
}
