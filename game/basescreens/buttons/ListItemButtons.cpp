/*
 * Fills the list items for artillery units and chests, answers their clicks and flips a two-way
 * visual switch. An artillery item keeps its unit data: a refresh picks one of three containers
 * from it, and the click handlers read it again to choose the info or the upgrade window, so
 * Initialize has to come first.
 */
#include "game/basescreens/buttons/ListItemButtons.h"

#include "game/army/FollowerManager.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/upgrades/UIWindowArtilleryResearch.h"
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/core/hub/GameUI.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/ui/localization/Words.h"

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

void UIButtonArtilleryUpgradeItem::Initialize(const Shared<UnitServerData>& data) {
    // The pointer is kept, so a later Refresh shows what the unit data holds by then and needs no
    // second Initialize.
    assignedData = data;
    Refresh();
}
void UIButtonArtilleryUpgradeItem::Refresh() {
    auto unit = assignedData->dataRef();
    bool isLocked = !assignedData->isAvailable;
    // Tokens count only for an available unit below its top level. With 10 required, 10 in hand
    // are enough and 9 are not.
    bool canRise = !isLocked && !unit->HasMaximumLevel() && unit->GetTokensAmount() >= unit->RequiredTokensForUpgrade();
    // canRise implies an available unit, so exactly one of the three containers ends up active.
    LockedContainer->SetActive(isLocked);
    UpgradeAvailableContainer->SetActive(canRise);
    NormalContainer->SetActive(!isLocked && !canRise);
    capoSprite->SetSprite(unit->_iconHeadToCeiling);
    capoSprite->SetMaterial(isLocked ? Database::Materials()->UIGrayscale.Get() : nullptr);
    auto button = Object()->GetBelow<UIGameButton>(true);
    if (button) button->SetInteractionState(!isLocked, 0.5f, isLocked ? Words("artillery_locked") : "");
    if (isLocked) return ShowLocked(*unit);

    (canRise ? upgradeCapoName : normalCapoName)->SetText(unit->Name());
    (canRise ? upgradeCapoLevel : normalCapoLevel)->SetText(Words("level_model", assignedData->level));
    if (!canRise) return;
    // Refresh can run while the icon still moves. Cancelling and resetting first keeps two tweens
    // off one icon and gives each the same start.
    Tweens::Cancel(UpgradeAvailableIcon->Object());
    UpgradeAvailableIcon->SetAnchoredPosition({});
    Tweens::MoveAnchoredY(UpgradeAvailableIcon, 25, 2).ThereAndBack(-1);
}
void UIButtonArtilleryUpgradeItem::ShowLocked(const CharacterData& unit) {
    lockedCapoName->SetText(unit.Name());
    auto factory = Database::Buildings()->GetBuildingDataByType(unit.FactoryType());
    // Without building data the description keeps its former text.
    if (factory) lockedDescription->SetText(Words("upgrade_to_unlock", factory->Name()));
}
void UIButtonArtilleryUpgradeItem::OpenInfo(OpenType type) {
    auto research = GameUI::GetWindow<UIWindowArtilleryResearch>();
    // Generic because the two windows differ in type but are reached the same way.
    auto lead = [&](auto window) { research->GoTo(window, research, [&] { window->Open(assignedData->dataRef()); }); };
    type == OpenType::Info ? lead(GameUI::GetWindow<UIWindowCharacterInfo>())
                           : lead(GameUI::GetWindow<UIWindowCharacterUpgrade>());
}
void UIButtonArtilleryUpgradeItem::CheckInfo() { OpenInfo(OpenType::Info); }
void UIButtonArtilleryUpgradeItem::CheckUpgradeInfo() {
    // A locked unit still has its info to show here, whereas OnShowUpgrade ignores the click.
    OpenInfo(assignedData->isAvailable ? OpenType::Upgrade : OpenType::Info);
}
void UIButtonArtilleryUpgradeItem::OnShowUpgrade() {
    if (assignedData->isAvailable) OpenInfo(OpenType::Upgrade);
}

// A backslash followed by the letter n in the name stands for a line break.
void UIButtonQuickChest::OnSetName(const std::string& name) { textChestName->SetText(Replace(name, "\\n", "\n")); }

void UIButtonVisualSwitcher::SwitchA() {
    SwitchAActive->SetActive(true);
    SwitchBActive->SetActive(false);
    // Listeners run last, so they find the containers already switched.
    onAActive.Run();
}
void UIButtonVisualSwitcher::SwitchB() {
    SwitchBActive->SetActive(true);
    SwitchAActive->SetActive(false);
    onBActive.Run();
}
