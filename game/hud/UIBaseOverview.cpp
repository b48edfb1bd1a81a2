/*
 * Draws the player's base as a tab page: a summary of headquarters, shield, builders and army,
 * three lists to browse, and a chooser of colour schemes. A list builds its grid one slot a frame
 * and shows the details of the chosen slot; its customize action calls back into the overview,
 * which opens the chooser for that kind. The overview wires the callbacks in OnCreated, fills the
 * page in OnReady, redraws texts when enabled again, and reads shield and counts anew in each
 * frame. Builder rows follow their own countdowns.
 */
#include "game/hud/UIBaseOverview.h"

#include "game/army/HeroesManager.h"
#include "game/army/RecruitmentManager.h"
#include "game/army/UIWindowCharacterInfo.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/stats/UIStat.h"
#include "game/boot/GameLogic.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/HomeDataJson.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/market/ViewAll_ColorSchemeWindow.h"
#include "game/social/UserWidgets.h"
#include "game/ui/hud/OwnPictures.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIBaseList, BASE(UITabScrollElement), title, level, imageLoader, stats, unitButton, empty)
FIELDS(UIBaseBuildings, BASE(UIBaseList), _buildingData)
OPERATIONS(UIBaseBuildings, Details, Customize)
FIELDS(UIBaseTroops, BASE(UIBaseList), includeUnits, includeMachinery, includeHeroes, _characterData)
OPERATIONS(UIBaseTroops, Details, Customize)
FIELDS(UIBuildingItem, _imageLoader, _level)
FIELDS(UIBaseOverview, BASE(UITabScroll), imageLoader, hqLevel, hqLevelAlt, shieldEnabled, shieldDisabled, shieldTime,
       shieldProgress, availableEngineers, troopCapacityProgress, availableTroops, troopsList, heroesList, troopsBase,
       heroesBase, buildingBase, colorSchemeUITemplate, activeColorSheme)
OPERATIONS(UIBaseOverview, ShowHqInfo, ShowComingSoon)
FIELDS(UIBaseOverview::UnitList, item, empty)
FIELDS(UIBaseEngineerOverview, _contentEngineers, _template, _engineerOverviews)
FIELDS(UIEngineerOverview, _txtBuildingCooldown, _imageLoader, _buildingHolder, _enginnerAvailableHolder)

using Kind = ColorSchemeUI::TypeColorScheme;

static Ptr<SceneObject> AddCopy(Ptr<SceneObject> sample) {
    auto copy = sample->Copy(sample->Parent());
    copy->SetActive(true);
    return copy;
}

// ---- Buildings and units --------------------------------------------------------------------------------------------

Routine UIBaseList::MakeSlots(int count) {
    // The grid has a fixed 20 places: 7 entries give 7 buttons and 13 copies of the empty sample,
    // and entries past the twentieth get no slot. With no entries nothing is chosen.
    for (int i = 0; i < Slots; i++) {
        if (i < count) {
            Ref<UIGameButton> slot = AddCopy(unitButton->Object())->Get<UIGameButton>();
            Fill(slot, i);
            // The index is captured by value, so each button keeps its own number although the
            // loop runs on over later frames.
            slot->OnClicked.Add(this, [this, i](Ptr<UIGameButton> pressed) { Choose(pressed, i); });
            // Chosen as soon as it exists, so the details are filled on the first pass and not
            // after the whole grid.
            if (i == 0) Choose(slot, 0);
        } else {
            AddCopy(empty);
        }
        co_await NextFrame();
    }
}
void UIBaseList::Choose(Ptr<UIGameButton> slot, int index) {
    using State = UIGameButton::ButtonState;
    // Goes through the buttons under the template's parent, so the earlier choice is reset without
    // having to be remembered.
    for (auto* other : unitButton->Object()->Parent()->GetAllBelow<UIGameButton>())
        other->SetVisualState(other == slot ? State::Selected : State::Default);
    Show(chosen = index);
}
void UIBaseList::Refresh() {
    // Below zero means that no slot was chosen yet, as before loading or in an empty list.
    if (chosen >= 0) Show(chosen);
}

// Of several that are alike only the highest, in the order of their ids.
static List<Ref<Velmo::Building>> Kinds() {
    Map<int, Velmo::Building*> highest;
    for (auto* building : Player::PrimaryWorld()->GetBuildings()) {
        if (building->isHeroAltar()) continue;
        // Need hands back a reference into the map, empty if the id is new, so the assignment
        // below updates the entry itself. Levels 3, 5 and 5 of one id leave the first 5, since
        // only a strictly higher level replaces what is known.
        auto& known = highest.Need(building->buildingData->id());
        if (!known || building->level() > known->level()) known = building;
    }
    List<Ref<Velmo::Building>> kinds;
    for (auto& [id, building] : highest) kinds.Add(building);
    kinds.SortBy([](auto& building) { return building->buildingData->id(); });
    return kinds;
}
void UIBaseBuildings::OnTriggerLoadContent() {
    // The list must be complete before the routine starts, because Fill and Show look buildings up
    // by slot number.
    buildings = Kinds();
    StartRoutine(MakeSlots(buildings.Count()));
}
void UIBaseBuildings::Fill(Ptr<UIGameButton> slot, int index) { slot->Get<UIBuildingItem>()->Init(buildings[index]); }
void UIBaseBuildings::Show(int index) {
    _buildingData = buildings[index];
    auto data = _buildingData->buildingData;
    title->SetText(data->Name());
    level->SetText(Words("profile_base_level", _buildingData->level()));
    imageLoader->SetType("buildings");
    imageLoader->Load(OwnPictures::NameOf(_buildingData, false));
    stats->SetOpenType(OpenType::Info);
    stats->Open(data, {}, true, _buildingData->level(), _buildingData);
}
void UIBaseBuildings::Details() {
    GameUI::GetWindow<UIWindowInfo>()->Open(_buildingData->buildingData, _buildingData->level(), _buildingData);
}
void UIBaseBuildings::Customize() {
    if (onOpenCustomize) onOpenCustomize(int(Kind::Building), Object(), _buildingData);
}
void UIBuildingItem::Init(Ptr<Velmo::Building> building) {
    _imageLoader->SetType("buildings");
    _imageLoader->Load(OwnPictures::NameOf(building));
    _level->SetText(building->level());
}

void UIBaseTroops::OnTriggerLoadContent() {
    auto characters = Database::Characters();
    if (includeUnits) units.AddRange(characters->GetFollowerList());
    if (includeMachinery) units.AddRange(characters->GetMachineryList(true));
    if (includeHeroes) units.AddRange(characters->GetHeroList());
    // False sorts before true, so units the player can use come first. It must run before the
    // slots are made, or their numbers would point at other units.
    units.SortBy([](auto& unit) { return !unit->IsAvailableForUser(); });
    StartRoutine(MakeSlots(units.Count()));
}
void UIBaseTroops::Fill(Ptr<UIGameButton> slot, int index) { slot->Get<UIUnitSlot>()->Init(units[index]); }
void UIBaseTroops::Show(int index) {
    _characterData = units[index];
    title->SetText(_characterData->Name());
    level->SetText(Words("profile_base_level", _characterData->Level()));
    imageLoader->SetType("characters");
    imageLoader->Load(ToText(_characterData->id()));
    stats->SetOpenType(OpenType::Info);
    stats->Open(_characterData);
}
void UIBaseTroops::Details() { GameUI::GetWindow<UIWindowCharacterInfo>()->Open(_characterData); }
// A list that includes heroes asks for the heroes' chooser whichever unit is shown, since the flag
// speaks for the whole list.
void UIBaseTroops::Customize() {
    if (onOpenCustomize) onOpenCustomize(int(includeHeroes ? Kind::Heroes : Kind::Troop), Object(), _characterData);
}

// ---- The summary ----------------------------------------------------------------------------------------------------

List<Ref<UIBaseList>> UIBaseOverview::Lists() const { return {troopsBase, heroesBase, buildingBase}; }
void UIBaseOverview::OnCreated() {
    UITabScroll::OnCreated();
    for (auto& list : Lists())
        list->onOpenCustomize = [this](int type, Ptr<SceneObject> panel, Ref<Referable> data) {
            OpenColorScheme(type, panel, data);
        };
}
// Meanwhile the language may have changed on the page beside it, or a builder may be done.
void UIBaseOverview::OnEnabled() {
    UITabScroll::OnEnabled();
    // Without tab elements there is nothing to bring up to date yet; OnReady draws the summary
    // itself.
    if (_tabScrollElements.Empty()) return;
    ShowSummary();
    for (auto& list : Lists()) list->Refresh();
}
void UIBaseOverview::OnReady() {
    ShowSummary();
    ShowHeroes();
    StartRoutine(ShowTroops());
}
void UIBaseOverview::ShowSummary() {
    int headquarters = Player::HeadquarterLevel();
    imageLoader->SetType("buildings");
    // The picture follows the visual level while both labels show the real one, so the two may
    // differ.
    imageLoader->Load(Format("5000-{0}", Player::HeadquarterVisualLevel()));
    GameUtility::SafeText(hqLevel, ToText(headquarters));
    GameUtility::SafeText(hqLevelAlt, Words("profile_base_level", headquarters));
    ShowCounts();
}
void UIBaseOverview::ShowCounts() {
    auto me = Player::Current();
    int builders = me->TotalWorkers();
    availableEngineers->SetText(Format("{0}/{1}", builders - me->WorkersBusy(), builders));
    auto army = Managers::Recruitment();
    availableTroops->SetText(Format("{0}/{1}", army->CurrentArmySize(), army->TotalHousing()));
    troopCapacityProgress->Set(army->CurrentArmySize(), army->TotalHousing(), "");
}
Routine UIBaseOverview::ShowTroops() {
    constexpr int Slots = 24;
    // Units past the twenty-fourth are left out; places that stay free get the empty sample.
    for (int i = 0; i < Slots; i++) {
        // Read again on each pass, because a frame goes by between slots and the army can change
        // meanwhile.
        auto& ready = Managers::Recruitment()->currentArmyData.units;
        if (i < ready.Count())
            AddCopy(troopsList.item->Object())
                ->Get<UIUnitSlot>()
                ->Init(Database::Characters()->GetCharacterData(ready[i].id), ready[i].amount);
        else
            AddCopy(troopsList.empty);
        co_await NextFrame();
    }
}
void UIBaseOverview::ShowHeroes() {
    auto heroes = Managers::Heroes()->ServerData.Where([](auto& hero) { return !hero->assignedAltar.empty(); });
    for (int i = 0; i < 3; i++)
        if (i < heroes.Count())
            AddCopy(heroesList.item->Object())->Get<UIUnitSlot>()->InitById(heroes[i]->id);
        else
            AddCopy(heroesList.empty);
}

// Gives the full length of a shield in seconds, which ShowShield needs as the end of its bar; a
// type missing from the table counts as 4 hours.
static int DurationOf(const std::string& shield) {
    static const Map<std::string, int> hours = {
        {"bundle-shield-8h", 8}, {"bundle-shield-24h", 24}, {"bundle-shield-48h", 48}, {"bundle-shield-72h", 72}};
    return GameUtility::HoursToSeconds(hours.Get(shield, 4));
}
void UIBaseOverview::ShowShield() {
    auto home = Velmo::Game::Instance->HomeData;
    // Held at zero once the shield has run out, so that exactly one of the two views below is
    // switched on.
    int64_t left = std::max<int64_t>(TimeUtility::SecondsUntil(home->shield), 0);
    shieldEnabled->SetActive(left > 0);
    shieldDisabled->SetActive(left == 0);
    if (left == 0) return;
    shieldTime->SetText(TimeUtility::SecondsToReadableTime(left, 2));
    // The bar shows time left, not time passed: 6 hours left of a 24-hour shield set 21600 against
    // 86400.
    shieldProgress->Set(left, DurationOf(home->shield_type), "");
}
void UIBaseOverview::OnFrame() {
    UITabScroll::OnFrame();
    ShowShield();
    ShowCounts();  // a builder or a soldier may be ready
}
void UIBaseOverview::ShowHqInfo() {
    auto headquarters = Database::Buildings()->GetBuildingDataById(5000);
    if (headquarters) GameUI::GetWindow<UIWindowInfo>()->Open(headquarters, Player::HeadquarterLevel());
}
void UIBaseOverview::ShowComingSoon() { SystemMessages::AddMessage(Words("coming_soon")); }

// ---- Colours --------------------------------------------------------------------------------------------------------

// The look that everything has at first.
static Shared<MarketPlaceItemData> UsualLook(Ref<Referable> data, int level) {
    auto look = New<MarketPlaceItemData>();
    look->category = MarketItemCategory::SKIN;
    look->rarity = MarketItemRarity::COMMON;
    look->level = level;
    // The id goes into type, by which OpenColorScheme picks the skins that fit. For a building it
    // is the id of its definition, shared by all buildings of that sort.
    if (auto unit = As<CharacterData>(data)) {
        look->type = unit->id();
        look->name = unit->Name();
    } else if (auto building = As<Velmo::Building>(data)) {
        look->type = building->buildingData->id();
        look->name = building->buildingData->Name();
    }
    return look;
}
void UIBaseOverview::OpenColorScheme(int type, Ptr<SceneObject> elementBase, Ref<Referable> data) {
    // One chooser is kept for each kind, and the reference writes a new copy straight into the
    // map. Its parent is the panel of the first call; later calls of that kind reuse it whatever
    // panel they name.
    auto& chooser = activeColorSheme.Need(type);
    if (!chooser) {
        chooser = SceneObject::CopyOf(colorSchemeUITemplate, elementBase);
        chooser->Object()->SetSiblingIndex(1);  // above the list, where it is seen
    }
    chooser->Object()->SetActive(true);
    auto building = As<Velmo::Building>(data);
    chooser->isBuilding = bool(building);
    // Characters pass 1 for both levels, and so does a building without level data for the visual
    // one.
    chooser->level = building ? building->level() : 1;
    chooser->visualLevel = building && building->levelData() ? building->levelData()->visualLevel : 1;
    auto usual = UsualLook(data, chooser->level);
    auto skins =
        GameLogic::Instance()->UserMarketPlaceManager->GetAvailableMarketItemByCategory(MarketItemCategory::SKIN);
    // Narrowed to the one type first; the usual look is then put at index 0, so the chooser has an
    // entry even when no skin fits.
    skins = skins.Where([&](auto& skin) { return skin->type == usual->type; });
    skins.Insert(0, usual);
    chooser->SetRawData(skins);
}

// ---- Builders -------------------------------------------------------------------------------------------------------

void UIBaseEngineerOverview::OnFirstFrame() {
    GameUtility::ShowCachedViews(_template, _contentEngineers, BuilderWork::All(), _engineerOverviews,
                                 [](Ptr<UIEngineerOverview> row, auto& work) { row->Initialize(work); });
}
static Ptr<ConstructionProcess> Countdown(const Shared<EnvironmentProcessJson>& process) {
    auto target = process ? BuilderWork::Target(*process) : nullptr;
    return target ? BuilderWork::Countdown(target) : nullptr;
}
void UIEngineerOverview::Initialize(const Shared<EnvironmentProcessJson>& processData) {
    _processData = processData;
    _buildingHolder->SetActive(bool(processData));
    _enginnerAvailableHolder->SetActive(!processData);
    auto target = processData ? BuilderWork::Target(*processData) : nullptr;
    if (!target) return;
    auto data = target->buildingData;
    // An upgrade shows one visual level below the one it leads to: a next visual level of 4 gives
    // picture 3. Other work shows 1, and the clamp below keeps a next visual level of 1 from
    // giving 0.
    int look = processData->isBuildingUpgrade() ? data->GetLevelData(target->nextLevel())->visualLevel - 1 : 1;
    _imageLoader->SetType("buildings");
    _imageLoader->Load(data->ImagePath(std::max(look, 1), false));
}
void UIEngineerOverview::OnFrame() {
    if (!_processData) return;
    auto countdown = Countdown(_processData);
    // Initialize with null clears the process, so this happens once and later frames stop at the
    // check above.
    if (!countdown || countdown->secondsLeft() <= 0) return Initialize(nullptr);
    // exchange stores the new value and returns the old one, so the text is written only when the
    // second changes. Starting from -1, a countdown at 30 writes at once, skips the frames that
    // still read 30 and writes again at 29.
    if (std::exchange(shownSeconds, countdown->secondsLeft()) != countdown->secondsLeft())
        _txtBuildingCooldown->SetText(BuilderWork::TimeText(shownSeconds));
}
