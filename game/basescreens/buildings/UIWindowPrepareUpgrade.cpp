/*
 * Lists buildings and units that could be upgraded now, and holds back another upgrade until the
 * player chooses to continue. GetBeforeUpgradeItemDatas collects the entries, and the window keeps
 * whatever list it is given through SetBeforeUpgradeItems. That list has to be in place before the
 * window opens, because the view makes its cards in OnOpen. Continue runs the stored callback,
 * whereas a click on a card closes the window and leads to that item's own upgrade screen.
 */
#include "game/basescreens/buildings/UIWindowPrepareUpgrade.h"

#include "game/army/RecruitmentManager.h"
#include "game/army/UIUnit.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/army/upgrades/UIWindowCharacterUpgrade.h"
#include "game/army/upgrades/UIWindowUnitResearch.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/basescreens/buttons/UpgradeButtons.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowPrepareUpgrade, BASE(UIWindow))
FIELDS(UIBuildingBeforeUpgradeView, BASE(UIView), _desc, itemTemplate)
OPERATIONS(UIBuildingBeforeUpgradeView, OnButtonContinueClick)
FIELDS(UIBeforeUpgradeItemView, _amount, _name, model, unit)
OPERATIONS(UIBeforeUpgradeItemView, OnClickItem, OnClickInfo)

UIWindowPrepareUpgrade::UIWindowPrepareUpgrade() {
    viewAssetPath = "ui/basescreens/UIBuildingBeforeUpgradeView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

// ---- What could be upgraded ----------------------------------------------------------------------------------------

bool UIWindowPrepareUpgrade::CanUpgrade(Ptr<Velmo::Building> building) {
    // Both parts are needed: a building that can go up in principle still doesn't count while a
    // requirement is unmet.
    return UIButtonUpgradeBuilding::IsUpgradable(building) && !UIBuildingRequirements::HasRequirementsNotMet(building);
}

bool UIWindowPrepareUpgrade::CanUpgrade(Ptr<CharacterData> characterData) {
    return UnitResearch::IsPossible(*characterData);
}

// Gathers buildings by kind. It reads the building of every entry already in the list, so it has
// to run before characters are added, whose entries have none.
static void AddBuildings(List<Shared<BeforeUpgradeItemData>>& items) {
    for (auto* building : Player::PrimaryWorld()->GetBuildings(true, true, true, false)) {
        // The headquarters is left out because its own upgrade is the one this list precedes. Hero
        // altars are left out too.
        bool isOffered = !building->isHQ() && !building->isHeroAltar() && UIWindowPrepareUpgrade::CanUpgrade(building);
        if (!isOffered) continue;
        // Buildings with the same definition share an entry, whatever their levels. Three
        // upgradable ones of a kind at levels 3, 4 and 5 give a single card with amount 3, and the
        // entry keeps the first one found, which is the one a click opens.
        auto known = items.Find([&](auto& item) { return item->building->buildingData == building->buildingData; });
        if (known)
            (*known)->amount++;
        else
            items.Add(New<BeforeUpgradeItemData>(BeforeUpgradeItemData{building, {}, 1}));
    }
}
List<Shared<BeforeUpgradeItemData>> UIWindowPrepareUpgrade::GetBeforeUpgradeItemDatas() {
    List<Shared<BeforeUpgradeItemData>> items;
    AddBuildings(items);
    auto add = [&](const List<Ref<CharacterData>>& kinds, auto amountOf) {
        // An amount of 0 drops the kind before the upgrade checks are made.
        for (auto& kind : kinds)
            if (int amount = amountOf(kind->id()); amount > 0 && kind->CanUpgrade() && CanUpgrade(kind))
                items.Add(New<BeforeUpgradeItemData>(BeforeUpgradeItemData{{}, kind, amount}));
    };
    auto inArmy = [](int id) {
        // Units missing from the current army count as 0, so followers and machinery the player
        // doesn't hold are not offered.
        auto held = Managers::Recruitment()->currentArmyData.units.Find([&](auto& unit) { return unit.id == id; });
        return held ? held->amount : 0;
    };
    add(Database::Characters()->GetFollowerList(), inArmy);
    add(Database::Characters()->GetMachineryList(), inArmy);
    // Heroes are not counted in the army; each enters with amount 1, and the upgrade checks alone
    // decide.
    add(Database::Characters()->GetHeroList(), [](int) { return 1; });
    return items;
}

// ---- The list ------------------------------------------------------------------------------------------------------

void UIBuildingBeforeUpgradeView::OnOpen() {
    UIView::OnOpen();
    std::string name = "<color=#FEB600>" + Player::Current()->name + "</color>";
    _desc->SetText(Words("before_you_upgrade_desc", name));
    for (auto& item : controller->As<UIWindowPrepareUpgrade>()->_beforeUpgradeItems) {
        auto card = SceneObject::CopyOf(itemTemplate, itemTemplate->Object()->Parent());
        card->Object()->SetActive(true);
        card->InitData(item);
    }
}
void UIBuildingBeforeUpgradeView::OnButtonContinueClick() {
    // The callback is moved out before closing, which leaves the window's own copy empty. It can
    // therefore run only once, and it runs after this window has closed. With no callback set, the
    // button merely closes the window.
    auto upgrade = std::exchange(controller->As<UIWindowPrepareUpgrade>()->_callbackUpgrade, {});
    controller->Close();
    if (upgrade) upgrade();
}

void UIBeforeUpgradeItemView::InitData(const Shared<BeforeUpgradeItemData>& item) {
    _data = item;
    auto& building = item->building;
    // An entry holds either a building or a character, and the missing building is what marks a
    // character. Three of a kind read "X3".
    _amount->SetText("X" + ToText(item->amount));
    _name->SetText(building ? building->buildingData->Name() : item->characterData->Name());
    // Model and unit are switched in opposite ways, since a card shows just one of them.
    GameUtility::SafeActive(model, building != nullptr);
    GameUtility::SafeActive(unit, !building);
    if (building)
        model->SetRenderType({}, ToText(building->buildingData->id()), building->levelData()->visualLevel);
    else
        unit->Init(item->characterData, true);
}

void UIBeforeUpgradeItemView::OnClickItem() {
    GameUI::GetWindow<UIWindowPrepareUpgrade>()->Close();
    auto upgrade = GameUI::GetWindow<UIWindowBuilding>();
    // A building goes straight to the building window at its current level, and the unit steps
    // below are skipped.
    if (auto building = _data->building)
        return upgrade->Open(building->buildingData, building->level(), building, false);
    // For a unit the building window is closed, in case it is still open, before the research
    // window takes over.
    upgrade->Close();
    auto research = GameUI::OpenWindow<UIWindowUnitResearch>();
    auto unitUpgrade = GameUI::GetWindow<UIWindowCharacterUpgrade>();
    research->GoTo(unitUpgrade, research);
    unitUpgrade->Open(_data->characterData);
}
// Unlike OnClickItem this leaves the list open, so the player can look something up and still
// continue.
void UIBeforeUpgradeItemView::OnClickInfo() {
    if (auto building = _data->building)
        GameUI::GetWindow<UIWindowInfo>()->Open(building->buildingData, building->level(), building);
    else
        GameUI::GetWindow<UIWindowCharacterInfo>()->Open(_data->characterData);
}
