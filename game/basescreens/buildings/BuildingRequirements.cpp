/*
 * Turns what an upgrade still lacks into rows the player can press, and leads from a row to the
 * place where the missing thing can be got. For a building the rows come from Rules::Missing, for
 * a unit from the one building that teaches it; both ways clear the old rows and fill new ones
 * through Add. The flags stored in a row decide later where OnGoTo leads: to a construction site,
 * the build menu or a building that is too low. A press looks the base up anew, as it may have
 * changed since the row was made. The unlock cards at the end just fill their widgets.
 */
#include "game/basescreens/buildings/BuildingRequirements.h"

#include "game/army/upgrades/UnitResearch.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buildings/UIWindowBuild.h"
#include "game/basescreens/buildings/UIWindowInfoMini.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/devtools/TestingOpts.h"
#include "game/hud/HoveringInfos.h"
#include "game/render/camera/AdvancedCamera.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/shop/ShopSections.h"
#include "game/shop/UIArmoryBuildings.h"
#include "game/shop/UIWindowArmory.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"
#include "game/world/objects/HomeFacts.h"

FIELDS(UIBuildingRequirementItem, _name, _renderer, _preRenderer)
OPERATIONS(UIBuildingRequirementItem, OnGoTo, OnShowInfo)
FIELDS(UIBuildingRequirements, prefabItem, itemParent)
FIELDS(UiGameUnlocksBuildingTempalte, _buildingName, _name, newContainer, _amount, imageLoader)
FIELDS(UIGamePopupBase, BASE(UIGameBase))

using Velmo::Building, Velmo::Environment;

static World& Home() { return *Player::PrimaryWorld(); }
// Null and a building without a process both count as not being built. So does one that is being
// upgraded, since its process isn't a creating one.
static bool IsBeingBuilt(Ptr<Building> building) {
    auto process = building ? building->builderProcess() : nullptr;
    return process && process->IsCreate();
}

// ---- One requirement

void UIBuildingRequirementItem::Initialize(Ptr<BuildingData> b, int level, int amount, bool enoughAmount,
                                           bool enoughLevel, bool finishBuild_) {
    data = b;
    eAmount = enoughAmount;
    eLevel = enoughLevel;
    finishBuild = finishBuild_;
    reqLevel = level;
    auto levelData = b->GetLevelData(level, true);
    // Without data for that level the picture falls back to look 1.
    int look = levelData ? levelData->VisualLevel() : 1;
    if (_preRenderer) _preRenderer->Load(Format("{0}-{1}", b->id(), look));
    if (_renderer) _renderer->SetRenderType({}, ToText(b->id()), look);
    // An amount of 3 puts "3x " before the name, an amount of 1 puts nothing there.
    _name->SetText(
        Beside((amount > 1 ? Format("{0}x ", amount) : "") + b->Name(), Words("level_model", level), "<br>"));
}

// The object must exist, which OnGoTo makes sure of before it calls. Selecting comes before the
// camera check, so without a camera the object is still selected, just not flown to.
void WayTo::Object(Ptr<Environment> object) {
    GameUI::CloseAllWindows();
    object->Select(false);
    if (!SimpleCamera::Instance || !SimpleCamera::Instance->advanced) return;
    CameraMovementSettings flight;
    flight.Mode = CameraMovementSettings::CameraOperationType::FocusToSpot;
    flight.targetPosition = object->Object()->Position();
    flight.startFromCurrentPosition = flight.startFromCurrentZoom = true;
    flight.controlZoom = flight.enableInputOnFinish = true;
    // An upright part of 1 gives a zoom of 72; from 1.6 on it stays at 115.2, so that a very tall
    // screen doesn't move the camera ever further away.
    flight.finishZoom = 72 * std::min(SimpleCamera::Instance->UprightPart(), 1.6f);  // its neighbours are seen, too
    flight.time = 0.5f;
    flight.followSpeed = 1;
    SimpleCamera::Instance->advanced->Play(flight);
}
// The build menu has none.
static void ShowTrap(Ptr<BuildingData> trap) {
    auto shop = GameUI::OpenWindow<UIWindowArmory>()->ViewInstance<UIViewArmory>();
    shop->OpenBuildings();
    shop->buildings->OpenTraps();
    shop->buildings->InitBuildingDetails(trap);
}
// Offers are matched by the address of the definition, so `wanted` has to be the very object that
// the sections list. When no section offers it, the menu stays on the section that BuildMenu
// opened.
static void ShowOffer(const BuildingData& wanted) {
    auto menu = GameUI::GetWindow<UIWindowBuild>();
    for (auto& section : menu->ShopSections()) {
        if (!section->BuildingDatas().Any([&](auto& offered) { return offered == &wanted; })) continue;
        menu->Open(section->Type, false);
        for (auto& item : section->SectionItems()) {
            auto offer = As<ShopBuildingItem>(item);
            if (!offer || offer->_buildingData != &wanted) continue;
            GameUtility::SafeActive(offer->outline, true);
            section->ScrolllToItem(offer);
        }
    }
}
void WayTo::BuildMenu(Ptr<BuildingData> wanted) {
    GameUI::CloseAllWindows();
    if (wanted->buildingGroup() == BuildingGroup::Traps) return ShowTrap(wanted);
    auto menu = GameUI::GetWindow<UIWindowBuild>();
    menu->Open(ShopSectionType::Resources, true);
    // The search runs a quarter of a second after the menu opened, when this method has long
    // returned. The lambda therefore holds a Ref of its own instead of pointing to the parameter.
    Tweens::After(0.25f, menu, [wanted = Ref<BuildingData>(wanted)] { ShowOffer(*wanted); });
}
// The one that needs the fewest upgrades.
static Ptr<Building> HighestBelow(int level, const List<Building*>& buildings) {
    // For level 5 and buildings at 2, 4 and 5 the one at 4 is chosen. Of two at the same level the
    // first stays, and without one below the level the result is null.
    Ptr<Building> best;
    for (auto* building : buildings)
        if (building->level() < level && (!best || building->level() > best->level())) best = building;
    return best;
}
void UIBuildingRequirementItem::OnGoTo() {
    auto existing = Home().GetBuildingsById(data->id());
    // An unfinished building is asked for first, because neither the build menu nor an upgrade
    // would help while it is being created. If it was completed since the row was made, the press
    // leads to the first building of that id instead.
    if (finishBuild) {
        auto unfinished = existing.Find([](auto* building) { return IsBeingBuilt(building); });
        if (!existing.Empty()) WayTo::Object(unfinished ? *unfinished : existing.First());
    } else if (!eAmount) {
        WayTo::BuildMenu(data);
    } else if (!eLevel) {
        // Nothing happens when all of them have reached the level in the meantime.
        if (auto building = HighestBelow(reqLevel, existing)) WayTo::Object(building);
    }
}

void UIBuildingRequirementItem::OnShowInfo() {
    auto existing = Home().GetBuildingsById(data->id());
    // A building that stands at home is explained with its own window; for one that doesn't exist
    // yet there is just the definition, shown as a hint at the finger.
    if (!existing.Empty()) return GameUI::GetWindow<UIWindowInfoMini>()->Open(existing.First());
    HoveringPopups::BasicInfo()
        ->Init(data->Name(), UIWindowInfo::ReplaceTags(data, data->Description()))
        ->Open(HoveringPopups::Touch());
}

// ---- All that is missing

bool UIBuildingRequirements::HasEnoughBuildingsWithLevel(const List<Building*>& existingBuildings,
                                                         int requiredBuildings, int requiredLevel) {
    // With buildings at levels 3, 5 and 5, two at level 5 are enough and two at level 6 are not.
    // Higher levels count, too.
    return existingBuildings.Where([&](auto* building) { return building->level() >= requiredLevel; }).Count() >=
           requiredBuildings;
}
static List<Rules::BuildingRequirement> Missing(Ptr<Building> building) {
    // The question is about the level after the current one, measured against the base as it is at
    // this moment.
    return Rules::Missing(*building->buildingData->sheetData, building->nextLevel(), HomeFacts::Base());
}
bool UIBuildingRequirements::HasBuildingRequirement(Ptr<Building> building) { return !Missing(building).Empty(); }
bool UIBuildingRequirements::HasRequirementsNotMet(Ptr<Building> building) {
    // Tester mode lifts the block here, while HasBuildingRequirement reports what is missing in
    // that mode, too.
    return !TesterMode::IsActive() && !Missing(building).Empty();
}

void UIBuildingRequirements::Clear() {
    // A row may already be gone, so each is checked before it is destroyed. The prefab is hidden
    // as well, since it is the template of the rows and would otherwise show as one of them.
    for (auto& row : rows)
        if (row) row->Object()->Destroy();
    rows.Clear();
    prefabItem->Object()->SetActive(false);
}
void UIBuildingRequirements::Add(Ptr<BuildingData> data, int level, int amount, bool enoughAmount, bool enoughLevel,
                                 bool finishBuild) {
    rows.Add(SceneObject::CopyOf(prefabItem, itemParent));
    // The copy is made from the prefab that Clear switched off, so it has to be switched on
    // itself.
    rows.Last()->Object()->SetActive(true);
    rows.Last()->Initialize(data, level, amount, enoughAmount, enoughLevel, finishBuild);
}
void UIBuildingRequirements::Initialize(Ptr<Building> building) {
    Clear();
    for (auto& missing : Missing(building)) {
        auto existing = Home().GetBuildingsById(missing.id);
        // A building under construction counts towards the amount. If two are needed and the only
        // one is still being created, the row leads to the build menu; if there are two and one is
        // being created, it leads to that construction site. With two finished ones that are too
        // low it leads to the higher of them.
        bool isUnfinished = existing.Find([](auto* one) { return IsBeingBuilt(one); }) != nullptr;
        Add(Database::Buildings()->GetBuildingDataById(missing.id), missing.level, missing.amount,
            existing.Count() >= missing.amount, false, isUnfinished && existing.Count() >= missing.amount);
    }
}

// A unit depends on a single building, so there is at most one row. Without the building it leads
// to the build menu, with one that is too low to that building, and with an unfinished one to its
// construction site. The list stays empty when the building is finished and high enough.
void UIBuildingRequirements::Initialize(Ptr<CharacterData> unit) {
    Clear();
    auto type = UnitResearch::TeacherOf(*unit);
    int level = UnitResearch::TeacherLevel(*unit);
    auto building = Home().GetBuilding(type);
    bool isHigh = building && building->level() >= level;
    bool isUnfinished = IsBeingBuilt(building);
    if (isHigh && !isUnfinished) return;
    // A building that isn't there has no definition to give, so that is looked up by the type.
    auto data =
        building ? Ptr<BuildingData>(building->buildingData) : Database::Buildings()->GetBuildingDataByType(type);
    Add(data, level, 1, building != nullptr, isHigh, isUnfinished);
}

// ---- What an upgrade unlocks

void UiGameUnlocksBuildingTempalte::Initialize(int id, const std::string&, BuildingType type, int newItems, bool isNew,
                                               int level) {
    if (imageLoader) imageLoader->Load(Format("{0}-{1}", id, std::max(level, 1)));
    GameUtility::SafeActive(newContainer, isNew);
    if (isNew && _name) _name->SetKey("new");
    // The count can arrive as 0 or less, as when the player has already built as many as the new
    // level allows. The card then still says x1.
    GameUtility::SafeText(_amount, Format("x{0}", std::max(newItems, 1)));
    // The type is tried first and the id is the fallback; without a definition the name is left
    // blank.
    auto data = Database::Buildings()->GetBuildingDataByType(type);
    if (!data) data = Database::Buildings()->GetBuildingDataById(id);
    GameUtility::SafeText(_buildingName, data ? data->Name() : "");
}
void UiGameUnlocksBuildingTempalte::InitializeDecor(const std::string& id, int type, int level) {
    if (imageLoader) imageLoader->Load(Format("{0}-{1}", id, std::max(level, 1)));
    GameUtility::SafeActive(newContainer, false);
}
