/*
 * Runs the building shop: Open shows one section and selects its first building,
 * InitBuildingDetails fills the side panel for that kind, and the build buttons go through
 * BuildWith to Build. The chosen kind is held in buildingDetails.Data, which the counts, buttons
 * and level list all read, so a kind must be selected before any of them is used. OnFrame fills
 * the panel again when the headquarters has grown, because the build limit depends on its level.
 */
#include "game/shop/UIArmoryBuildings.h"

#include "engine/content/AssetStore.h"
#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/processes/UIWindowActiveProcesses.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/shop/PreviewStrips.h"
#include "game/ui/effects/GraphicEffects.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UITabs.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/HomeFacts.h"

FIELDS(UIArmoryBuildings_BuildingDetails, model, buildingUIGrayScale, title, type, description, builtAmount, buildTime,
       price, price1, limitationInfo, currency, currency1, orText, buildButton, buildButton1, limitation, checkMark,
       stats, looks, levelTemplate)
FIELDS(UIArmoryBuildings, tabs, shopSections, buildingDetails, smallDetailsObjects, fullDetailsObjects)
OPERATIONS(UIArmoryBuildings, OpenResources, OpenArmy, OpenDefenses, OpenDecorations, OpenTraps, Build, Build1,
           OpenBuildingDetails, CloseBuildingDetails)

// Gold in place of oil, and the other way round.
static ResourceType Other(ResourceType resource) {
    // A resource outside the pair comes back unchanged, so Build1 then asks for the normal
    // resource and BuildWith sees no switch.
    return resource == ResourceType::Cash      ? ResourceType::Flowers
           : resource == ResourceType::Flowers ? ResourceType::Cash
                                               : resource;
}

// ---- One kind ------------------------------------------------------------------------------------------------------

// Decorations that were won: as many as the player was given.
static int Given(const BuildingData& data) { return Player::Current()->MaximumAvailableBuildings(ToText(data.id())); }

// A nonzero Given replaces the ordinary figures here and in both limits below, so that count and
// limit always come from the same source.
int UIArmoryBuildings_BuildingDetails::Built() const {
    return Given(*Data) ? Player::Current()->MaximumBuiltBuildings(ToText(Data->id())) : Data->CurrentBuildingCount();
}
int UIArmoryBuildings_BuildingDetails::LevelBuildLimit() const {
    int given = Given(*Data);
    // A headquarters level below 1 counts as 1, so the lookup never asks for level 0.
    return given ? given : Data->GetAvailableCount(std::max(1, Player::HeadquarterLevel()));
}
int UIArmoryBuildings_BuildingDetails::TotalBuildLimit() const {
    int given = Given(*Data);
    return given ? given : Data->maxAvailable();
}

// The lack of a free builder does not block the button: Build handles that case by showing the
// running processes instead. The second button and the text between the two appear only for a wall
// that can be built and accepts the other resource.
void UIArmoryBuildings_BuildingDetails::ToggleBuildButton() {
    std::string why = HomeFacts::WhyNotBuild(*Data);
    bool isComplete = Built() >= TotalBuildLimit(), canBuild = why.empty() || why == Rules::NoBuilder;
    bool either = canBuild && Data->ShopSwitchResource() && Data->buildingType == BuildingType::VelmoWall;
    buildButton->SetActive(canBuild);
    buildButton1->SetActive(either);
    orText->SetActive(either);
    limitation->SetActive(!canBuild);
    // The total limit decides the wording. With 2 built, 2 allowed at this headquarters and 5 in
    // total, isComplete is false and the player reads the explanation of why; only at 5 does the
    // final message appear.
    if (!canBuild) limitationInfo->SetText(isComplete ? Words("w_buildError1") : HomeFacts::Explain(why, *Data));
    buildingUIGrayScale->SetGrayscale(!canBuild);
}
void UIArmoryBuildings_BuildingDetails::Build(bool isSwitchResource) {
    if (!Player::Current()->HasWorkersAvailable()) {
        // Closing comes before opening, since the other order would close the processes window as
        // well.
        GameUI::CloseAllWindows();
        auto builders = GameUI::GetWindow<UIWindowActiveProcesses>();
        builders->SetResponseEvent({});
        // If Data->Build returns false, the windows stay open and the player remains in the shop.
        builders->Open();
    } else if (Data->Build(false, -1, "", "", 1, isSwitchResource)) {
        GameUI::CloseAllWindows();  // the player looks for its place
    }
}
void UIArmoryBuildings_BuildingDetails::BuildWith(ResourceType resource) {
    // The same ShopPrice is checked against whichever resource was picked. For a kind that costs
    // Cash, Build1 passes Flowers, the comparison is true and Build is told to switch; Build
    // passes Cash and gets false.
    if (CashManager::EnoughResources(Data->ShopPrice(), resource))
        return Build(resource != Data->constructionResource());
    SystemMessages::AddWarningMessage(Words("warning_resourcesNotEnough", CashManager::GetResourceName(resource)));
}

// What it becomes: its looks slide by, and each level tells what it takes.
void UIArmoryBuildings_BuildingDetails::ShowLevels() {
    List<Ref<Sprite>> pictures;
    // One picture per look, in the order of LevelPrefabRefs, so look 1 is found at index 0.
    for (auto& look : Data->LevelPrefabRefs)
        pictures.Add(engine::AssetStore::Get<Sprite>(Replace(look.key, "looks/", "models/")));
    // The highest level among the player's buildings of this kind; it stays 0 when there are none,
    // and then no level counts as reached.
    int best = 0, headquarters = std::max(1, Player::HeadquarterLevel());
    for (auto* building : Player::PrimaryWorld()->GetBuildingsById(Data->id()))
        best = std::max(best, building->level());
    List<UpgradeCell> cells;
    List<int> steps;
    for (int level = 1; level <= Data->levelCount(); level++) steps.Add(level);
    GameUtility::ShowCachedViews(levelTemplate, steps, levels, [&](Ptr<SimpleScrollItem> row, const int& level) {
        auto data = Data->GetLevelData(level);
        // Keeps look between 1 and the number of pictures. Without pictures the upper bound is
        // still 1, and the next line yields null instead of indexing an empty list.
        int look = Clamp(data->visualLevel, 1, std::max(pictures.Count(), 1));
        auto picture = pictures.Empty() ? nullptr : pictures[look - 1].Get();
        Color back = Database::Colors()->GetRarityColor(CollectionItemRarity(Clamp(look - 1, 0, 3)));
        // A cell is added only when a level brings a look beyond those already listed. Visual
        // levels 1, 1, 2, 2, 3 give cells for levels 1, 3 and 5. This counts on the levels being
        // visited in ascending order.
        if (picture && look > cells.Count()) cells.Add({picture, "", Words("core_level_short", level), back});
        // A level that needs headquarters 4 is locked at 3 and open at 4; the row names the
        // required level only while locked.
        bool isLocked = data->mainBaseReq > headquarters;
        row->OnInit(isLocked ? Words("core_level", data->mainBaseReq) : "", level, picture, back, isLocked, best,
                    TimeUtility::SecondsToReadableTime(data->ConstructionTime()), level <= best);
    });
    // Must follow the rows, because their callback is what fills cells.
    looks->OnInitPreviewItems(cells);
}

// ---- The shelf -----------------------------------------------------------------------------------------------------

void UIArmoryBuildings::OnEnabled() {
    ShowFullDetails(false);
    // Tabs count from 0 while the section types used here count from 1, hence the subtraction,
    // here and in Open.
    tabs->SetActiveTabAtStart(int(ShopSectionType::Defenses) - 1);
    Open(ShopSectionType::Defenses);
}

void UIArmoryBuildings::OnFrame() {
    // The same kind is selected again, so the amount, limit, buttons and check mark all follow the
    // new headquarters level.
    if (headquarters.HasGrown()) InitBuildingDetails(buildingDetails.Data);
}

Ptr<ShopSection> UIArmoryBuildings::Open(ShopSectionType shopSection) {
    // Marks the section being left, so it has to run before _lastSectionType is overwritten.
    ShopSection::MarkSeen(shopSections, _lastSectionType);
    _lastSectionType = shopSection;
    tabs->SetActiveTabByIndex(int(shopSection) - 1);
    auto shown = ShopSection::Show(shopSections, shopSection);
    auto items = shown->SectionItems();
    items.SortBy([](auto& item) { return item->Object()->SiblingIndex(); });  // what was won may stand first
    // An empty section, or one whose first item is not a building, leaves the details as they
    // were.
    if (auto first = items.Empty() ? nullptr : As<ShopBuildingItem>(items[0]))
        InitBuildingDetails(first->_buildingData);
    EventsManager::TellSystem("BuildWindowOpened");
    return shown;
}

void UIArmoryBuildings::InitBuildingDetails(Ptr<BuildingData> data) {
    auto& details = buildingDetails;
    // Data is set first because Built, LevelBuildLimit and ToggleBuildButton all read it; set
    // later, they would describe the previous kind.
    details.Data = data;
    auto level = data->GetLevelData(1);
    std::string price = GameUtility::NumberToString(data->ShopPrice());
    auto resource = data->constructionResource();
    int built = details.Built(), limit = details.LevelBuildLimit();
    details.model->SetRenderType({}, ToText(data->id()), level->visualLevel);
    details.title->SetText(data->Name());
    details.type->SetText(data->Type());
    details.description->SetText(data->Description());
    details.buildTime->SetText(TimeUtility::SecondsToReadableTime(level->ConstructionTime()));
    details.builtAmount->SetText(Beside(Words("built"), Format("{0}/{1}", built, limit)));
    // Both buttons show the same number; only the currency icon beside it differs.
    details.price->SetText(price);
    details.price1->SetText(price);
    details.currency->SetSprite(Database::Sprites()->GetResourceSprite(resource));
    details.currency1->SetSprite(Database::Sprites()->GetResourceSprite(Other(resource)));
    details.ToggleBuildButton();
    details.stats->SetOpenType(OpenType::Info);
    details.stats->Open(data);
    // The limit can be 0 at a low headquarters, and 0 built would then satisfy the second test, so
    // at least one must stand. The limit is the one for the current level, so the mark can vanish
    // when the headquarters grows.
    details.checkMark->SetActive(built >= 1 && built >= limit);
    // Goes through all sections, not just the open one, so that a selection made earlier elsewhere
    // is cleared. Sections without an item list are skipped.
    for (auto& section : shopSections)
        if (section->_sectionItems)
            for (auto& item : *section->_sectionItems)
                if (auto building = As<ShopBuildingItem>(item)) building->ToggleState(building->_buildingData == data);
}

void UIArmoryBuildings::Build() { buildingDetails.BuildWith(buildingDetails.Data->constructionResource()); }
void UIArmoryBuildings::Build1() { buildingDetails.BuildWith(Other(buildingDetails.Data->constructionResource())); }

// In place of the shelf there is room for everything that is known.
void UIArmoryBuildings::ShowFullDetails(bool isFull) {
    // The two groups are exact opposites, so one is shown whenever the other is hidden. The level
    // list is built only on opening the full view, for the kind in Data at that moment.
    for (auto& part : smallDetailsObjects) part->SetActive(!isFull);
    for (auto& part : fullDetailsObjects) part->SetActive(isFull);
    if (isFull) buildingDetails.ShowLevels();
}
