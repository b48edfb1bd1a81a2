/*
 * Fills the sections of the build shop with a card for each building and keeps the cards current.
 * Show turns on the section of one type and refreshes it. That builds the cards from the building
 * database on first need, adds those granted by the server, and lets each card redraw itself from
 * what the player has built and owns. The cards then stay until Clear, so later changes reach them
 * through Refresh and not through a new list.
 */
#include "game/shop/ShopSections.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HoveringInfos.h"
#include "game/hud/HoveringPopup.h"
#include "game/shop/UIArmoryBuildings.h"
#include "game/shop/UIWindowArmory.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/HomeFacts.h"

ENUM(ShopSectionType, None, Resources, Army, Defenses, Decor, Traps)
FIELDS(ShopMainSectionItem, BASE(UIGamePopupBase), DescriptionText, CurrencyIcon, DescriptionText1, CurrencyIcon1,
       NotificationParent, NotificationText, BuiltAmountText, AvailableBanner, UnavailableBanner, TitleText,
       TitleImageGems, TitleImageIngameMoney, BuildingTimeText, BuildingErrorText, disableDumbResize)
FIELDS(ShopMainSectionItemReal, BASE(ShopMainSectionItem), type)
FIELDS(ShopBuildingItem, BASE(ShopMainSectionItem), outline, selectionDecors, amountBackground, imageLoader,
       notifTarget, defautlColor, selectedColor, maxBuiltColor)
OPERATIONS(ShopBuildingItem, OnClick, ShowInfo, ToggleState, OnVisitedItem)
FIELDS(ShopSection_CustomBuildingSortInfo, _data, coreLevelReq)
FIELDS(ShopSection, Type, Content, ShopItemPrefab, useServerSpecial, useCustom, customSectionItems)
OPERATIONS(ShopSection, OnReCheckSection)
FIELDS(ShopSectionMain, BASE(ShopSection))

static void Show(Ptr<SceneObject> object, bool shown) {
    if (object) object->SetActive(shown);
}
static void Picture(Ptr<Image> icon, Ptr<Sprite> sprite) {
    if (!icon) return;
    icon->SetSprite(sprite);
    // Refresh hides the currency icon when everything is built, so setting a picture has to bring
    // it back.
    icon->Object()->SetActive(true);
}
static void Write(Ptr<Label> label, const std::string& text) {
    if (label) label->SetText(text);
}

// ---- What every item shows -----------------------------------------------------------------------------------------

Ptr<ShopMainSectionItem> ShopMainSectionItem::SetBuildingAvailability(bool, int max, int current, bool) {
    // The count comes first although max is the earlier argument: max 5 and current 2 give "2/5".
    // The two flags matter only to overrides.
    Write(BuiltAmountText, Format("{0}/{1}", current, max));
    return this;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetPrice(const std::string& amount, const std::string& currency) {
    Write(DescriptionText, amount);
    Picture(CurrencyIcon, Database::Sprites()->GetCurrencySprite(currency));
    return this;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetDescription(const std::string& amount, ResourceType resource) {
    Write(DescriptionText, amount);
    Picture(CurrencyIcon, Database::Sprites()->GetResourceSprite(resource));
    return this;
}
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetTitle(const std::string& text, bool showGems, bool showGameMoney) {
    Write(TitleText, text);
    Show(TitleImageGems, showGems);
    Show(TitleImageIngameMoney, showGameMoney);
    return this;
}
// A true state means that there is an error: it shows UnavailableBanner and hides AvailableBanner.
// The text is written in both cases, so callers pass an empty one to remove an old message.
Ptr<ShopMainSectionItem> ShopMainSectionItem::SetErrorText(bool state, const std::string& error) {
    Show(UnavailableBanner, state);
    Show(AvailableBanner, !state);
    Write(BuildingErrorText, error);
    return this;
}

// ---- Buildings -----------------------------------------------------------------------------------------------------

static int Built(const BuildingData& data) { return Player::PrimaryWorld()->GetBuildingCount(&data); }
static int AllowedNow(const BuildingData& data) {
    // A headquarters level of 0 is treated as 1, so the limits of the first level apply from the
    // start.
    return data.GetAvailableCount(std::max(1, Player::HeadquarterLevel()));
}

// Granted decor is counted by the player's own records, which are keyed by the id as text. Other
// buildings are counted in the primary world.
int ShopBuildingItem::CurrentBuildingCount() const {
    return _isSpecialDecor ? Player::Current()->MaximumBuiltBuildings(ToText(_buildingData->id()))
                           : Built(*_buildingData);
}
int ShopBuildingItem::MaximumTotalBuildingCount() const {
    return _isSpecialDecor ? Player::Current()->MaximumAvailableBuildings(ToText(_buildingData->id()))
                           : _buildingData->maxAvailable();
}
int ShopBuildingItem::CurrentLevelAvailableCount() const {
    // The headquarters doesn't limit granted decor, so its present limit is its total one, and the
    // two "built" checks in the header agree for it.
    return _isSpecialDecor ? MaximumTotalBuildingCount() : AllowedNow(*_buildingData);
}
// What the shop places is new, so price and looks are taken from level 1.
Shared<BuildingLevelData> ShopBuildingItem::levelData() const { return _buildingData->GetLevelData(1); }

// Has to run before the Initialize without arguments, whose Refresh reads _buildingData at once.
// It draws nothing itself. The badge of building 7014 is registered as "BuildItem/7014".
void ShopBuildingItem::Initialize(Ptr<BuildingData> data, ShopSectionType section, bool isSpecialDecor) {
    _buildingData = data;
    typeOfSection = section;
    _isSpecialDecor = isSpecialDecor;
    if (notifTarget) notifTarget->RegisterWithId("BuildItem/" + ToText(data->id()));
}
void ShopBuildingItem::Initialize() {
    ShopMainSectionItem::Initialize();
    if (NotificationText) NotificationText->SetColor(Color::White);
    Refresh();
}

// The armory tells more about it first; from the menu it is placed at once.
void ShopBuildingItem::OnClick() {
    auto armory = GameUI::GetWindow<UIWindowArmory>();
    // The window can exist without being open, and only an open one may take the click. In the
    // other cases view is null and building starts directly.
    auto view = armory && armory->isOpen() ? armory->ViewInstance<UIViewArmory>() : nullptr;
    if (view) return view->buildings->InitBuildingDetails(_buildingData);
    UIArmoryBuildings_BuildingDetails details;
    details.Data = _buildingData;
    details.BuildWith(_buildingData->constructionResource());
}

Ptr<ShopMainSectionItem> ShopBuildingItem::SetBuildingAvailability(bool state, int max, int current,
                                                                   bool shouldGrayscale) {
    ShopMainSectionItem::SetBuildingAvailability(state, max, current, shouldGrayscale);
    // The material is set even when it is null, so that a card that was gray at the last refresh
    // doesn't keep the gray one.
    auto look = shouldGrayscale ? Database::Materials()->UIGrayscale : nullptr;
    if (imageLoader && imageLoader->RawImage) imageLoader->RawImage->SetMaterial(look);
    if (auto model = Object()->GetBelow<UIBuildingRender>()) model->Picture()->SetMaterial(look);
    // The first argument is true whatever the state is, and only the last one follows the gray
    // look. A card that can't be built now can therefore still be pressed, and OnClick decides
    // what follows.
    if (auto button = Object()->Get<UIGameButton>()) button->SetInteractionState(true, 1, "", shouldGrayscale);
    return this;
}
Ptr<ShopMainSectionItem> ShopBuildingItem::SetDescription(const std::string& amount, ResourceType resource) {
    ShopMainSectionItem::SetDescription(amount, resource);
    // Only walls whose data lets the resource be switched show a second price. The amount is the
    // same, and the second icon shows the other resource: Flowers if the first is Cash, and Cash
    // if it is Flowers.
    bool either = _buildingData->ShopSwitchResource() && _buildingData->buildingType == BuildingType::VelmoWall;
    if (DescriptionText1) DescriptionText1->Object()->SetActive(either);
    if (!either) return this;
    Write(DescriptionText1, amount);
    if (resource == ResourceType::Cash || resource == ResourceType::Flowers)
        Picture(CurrencyIcon1, Database::Sprites()->GetResourceSprite(
                                   resource == ResourceType::Cash ? ResourceType::Flowers : ResourceType::Cash));
    return this;
}

// The shop offers the hut only while none stands. Both IsLeftOut and Refresh ask this, because the
// list is built once and a hut may be placed after that.
static bool IsSecondHut(const BuildingData& data) {
    return data.buildingType == BuildingType::VelmoEngineerHut &&
           Player::PrimaryWorld()->GetBuildingCount(BuildingType::VelmoEngineerHut) > 0;
}

// The server's picture, or the model where the card has room for one.
static void ShowPicture(ShopBuildingItem& item) {
    auto& data = *item._buildingData;
    if (item.imageLoader) {
        item.imageLoader->SetType("buildings");
        // The key is the id with "-1" behind it, so building 7014 loads "7014-1".
        item.imageLoader->Load(Format("{0}-1", data.id()));
    }
    if (auto model = item.Object()->GetBelow<UIBuildingRender>())
        model->SetRenderType(data.buildingType, ToText(data.id()), data.GetLevelData(1)->visualLevel);
}

// Redraws the whole card and may run any number of times, so each part it changes is also set back
// when its reason is gone. The order matters: the price is written first and may then be recolored
// or replaced.
void ShopBuildingItem::Refresh() {
    Object()->SetActive(!IsSecondHut(*_buildingData));
    // A hidden card is left as it was. The line above asks anew on each call, so the card returns
    // once no hut stands.
    if (!Object()->IsSelfActive()) return;
    SetTitle(_buildingData->Name());
    SetDescription(GameUtility::NumberToString(levelData()->constructionCost), _buildingData->constructionResource());
    ShowPicture(*this);
    std::string why = HomeFacts::WhyNotBuild(*_buildingData);
    // A missing builder is no reason to gray the card out. Any other reason is.
    bool available = why.empty() || why == Rules::NoBuilder;
    SetBuildingAvailability(true, CurrentLevelAvailableCount(), CurrentBuildingCount(), !available);
    // A lack of resources only colors the price. The card stays available and keeps its place at
    // the front.
    bool isTooDear = available && !CashManager::EnoughResources(levelData()->constructionCost,
                                                                _buildingData->constructionResource());
    if (DescriptionText) DescriptionText->SetColor(isTooDear ? Database::Colors()->insufficientFunds() : Color::White);
    // What the headquarters doesn't allow yet says so in place of its price.
    int now = CurrentBuildingCount();
    // Locked means that more can be built in the end, but not at this headquarters. With 5 in
    // total, 2 allowed now and 2 built, the card is locked and names the level that allows a
    // third. With all 5 built it isn't locked, and the next step writes "done". Granted decor is
    // left out because no headquarters level limits it.
    bool isLocked =
        !available && !_isSpecialDecor && now < _buildingData->maxAvailable() && now >= CurrentLevelAvailableCount();
    SetErrorText(isLocked,
                 isLocked ? Words("core_lvl_req_spec", _buildingData->GetMainBaseLevelAtLargerAvaiable(now)) : "");
    // This has to come after SetDescription, which writes the price and shows the icon again.
    if (MaximumTotalBuildingCountBuilt()) {  // there is nothing left to pay for
        Write(DescriptionText, Words("done"));
        GameUtility::SafeActive(CurrencyIcon, false);
    }
    // Only the place among the siblings on screen changes, while _sectionItems keeps its order.
    // RefreshItems relies on this move for the final order.
    if (available) Object()->SetFirstSibling();
}

void ShopBuildingItem::ShowInfo() {
    HoveringPopups::BasicInfo()
        ->Init(_buildingData->Name(), UIWindowInfo::ReplaceTags(_buildingData, _buildingData->Description()))
        ->Open(Vector3{Input::PointerPosition().x, Input::PointerPosition().y, 0});
}

void ShopBuildingItem::ToggleState(bool selected) {
    Show(outline, selected);
    Show(selectionDecors, selected);
    // Full refers to what the headquarters allows now, not to the total, so the look can change
    // after an upgrade.
    bool full = MaximumBuildingCountBuilt();
    if (amountBackground) {
        // Being full wins over being selected. A card that has amountBackground must have
        // BuiltAmountText too, since only the first is checked.
        amountBackground->SetColor(full ? maxBuiltColor : selected ? Color::White : defautlColor);
        BuiltAmountText->SetColor(full || selected ? Color::Black : Color::White);
    }
    // The title of a full card isn't touched and keeps the color it had.
    if (!full && TitleText) TitleText->SetColor(selected ? selectedColor : Color::White);
}

void ShopBuildingItem::OnVisitedItem() {
    auto badges = NotificationRegistry::Instance;
    if (!badges) return;
    // A building is reported as seen by its id only when its total number stands. The visit to the
    // decorations is reported for each decor card, whatever its count.
    if (MaximumTotalBuildingCountBuilt()) badges->SeenBuildItem(_buildingData->id(), typeOfSection, _buildingData);
    if (typeOfSection == ShopSectionType::Decor) badges->OnVisitDecorations();
}
// Gives -1 for a card that has no building yet.
int ShopBuildingItem::GetBuildingID() const { return _buildingData ? _buildingData->id() : -1; }

// ---- The sections --------------------------------------------------------------------------------------------------

BuildingGroup ShopSection::ShopSectionToGroup(ShopSectionType type) {
    // The value of ShopSectionType is the index, so the entries must stay in the order of that
    // enum and a new type needs an entry here. Decor, for example, is 4 and gives Obstacle.
    static constexpr BuildingGroup groups[] = {BuildingGroup::All,     BuildingGroup::Resource, BuildingGroup::Army,
                                               BuildingGroup::Defence, BuildingGroup::Obstacle, BuildingGroup::Traps};
    return groups[int(type)];
}

List<Ref<BuildingData>> ShopSection::BuildingDatas() const {
    BuildingGroup group = ShopSectionToGroup(Type);
    List<Ref<BuildingData>> found;
    for (auto& data : Database::Buildings()->AllBuildings)
        if (data->_buildingGroup == group ||
            (group == BuildingGroup::Defence && data->_buildingGroup == BuildingGroup::Walls))
            found.Add(data);
    return found;
}

// What can be built comes first, then what a better headquarters allows, then what stands already.
static int Rank(const BuildingData& data) {
    int built = Built(data);
    if (built >= data.maxAvailable()) return 2;
    if (built < AllowedNow(data)) return 0;
    // At the highest headquarters no upgrade will allow another one, so such a building goes last,
    // even behind the complete ones.
    return Player::MaxCoreLevelReached() ? 3 : 1;
}

static bool IsLeftOut(const BuildingData& data) {
    auto flag = Database::Buildings()->GetBuildingDataById(6000);
    // Building 7014 isn't offered once a building 6000 stands. The database may not have 6000, and
    // then 7014 stays in the list.
    return (data.id() == 7014 && flag && Built(*flag) > 0) || IsSecondHut(data);
}

// Copies the prefab into Content and ties the copy to its building. The section's list must exist
// already, so InitSections has to run first. The card gets its texts and pictures later, from
// RefreshItems.
static void Add(ShopSection& section, Ptr<BuildingData> data, bool special) {
    auto item =
        As<ShopBuildingItem>(section.ShopItemPrefab->Object()->Copy(section.Content)->Get<ShopMainSectionItem>());
    // The copy is turned on explicitly, so the prefab itself may be kept switched off in the
    // scene.
    item->Object()->SetActive(true);
    item->Object()->name = "[ShopItem] " + data->Name();
    item->Initialize(data, section.Type, special);
    if (auto button = item->Object()->Get<UIGameButton>()) button->elementId = Format("Shop/Buy/{0}", data->id());
    section._sectionItems->Add(item);
}

void ShopSection::InitSections() {
    // A list that was built but came out empty counts as built too, so the work isn't repeated.
    if (_sectionItems) return;
    // The list must be created before Add puts cards into it.
    _sectionItems.emplace();
    lastItem = nullptr;
    // A custom section takes the cards it was given and doesn't look at the database. Granted
    // buildings can still be added to it.
    if (useCustom) {
        _sectionItems = customSectionItems;
        return;
    }
    auto datas = BuildingDatas();
    datas.RemoveAll([](auto& data) { return data->maxAvailable() <= 0 || IsLeftOut(*data); });
    // Sorted three times, from the least important key to the most important. This works only
    // because each sort keeps the order of equal elements. The result goes by rank, then for
    // locked buildings by the headquarters level they need, then by price. Of two locked ones that
    // need levels 4 and 5, the first leads even if it costs more.
    datas.SortBy([](auto& data) { return data->ShopPrice(); });
    datas.SortBy(
        [](auto& data) { return Rank(*data) == 1 ? data->GetMainBaseLevelAtLargerAvaiable(Built(*data)) : 0; });
    datas.SortBy([](auto& data) { return Rank(*data); });
    for (auto& data : datas) Add(*this, data, false);
}

void ShopSection::OnReCheckSection() {
    if (!useServerSpecial) return;
    for (auto& special : Player::Current()->specialBuildings) {
        auto id = ParseInt(special->id);
        auto data = id ? Database::Buildings()->GetBuildingDataById(*id) : nullptr;
        // A building that this database doesn't know is skipped without being noted, so it is
        // tried again at the next call. One already noted isn't added twice, which allows this to
        // run each time the items are asked for.
        if (!data || listOfCustomIds.Contains(special->id)) continue;
        listOfCustomIds.Add(special->id);
        Add(*this, data, true);
    }
}

List<Ref<ShopMainSectionItem>> ShopSection::SectionItems() {
    InitSections();
    OnReCheckSection();
    return *_sectionItems;
}
void ShopSection::Initialize() {
    InitSections();
    OnReCheckSection();
}
void ShopSection::Clear() {
    if (_sectionItems)
        for (auto& item : *_sectionItems)
            if (item) item->Object()->Destroy();
    // Without a list the next InitSections builds the cards anew. The noted ids have to go as
    // well, or the granted buildings would count as added and stay away.
    _sectionItems.reset();
    listOfCustomIds.Clear();
}

void ShopSection::ScrolllToItem(Ptr<ShopMainSectionItem> item) {
    lastItem = item;
    // Null forgets the last item and leaves the scroll position alone.
    if (!item) return;
    // Content has to lie inside a ScrollView.
    Content->GetAbove<ScrollView>()->Reveal(item->Object()->Rect());
}

void ShopSection::RefreshItems() {
    auto items = SectionItems();
    // Going backwards keeps the sorted order among those moved. Of A, B and C with A and C
    // available, C moves to the front first and A then goes before it, which gives A, C, B.
    for (int i = items.Count() - 1; i >= 0; i--)  // each that can be built goes to the front
        if (items[i]) items[i]->Initialize();
}
void ShopSection::OnFrame() {
    // The limits of each card depend on the headquarters level, so its growth has to redraw them
    // while the section is open.
    if (headquarters.HasGrown()) RefreshItems();
}

// Gives the section of that type, or null if there is none. Each other section is only switched
// off and keeps its cards.
Ptr<ShopSection> ShopSection::Show(const List<Ref<ShopSection>>& sections, ShopSectionType type) {
    Ptr<ShopSection> shown = nullptr;
    for (auto& section : sections) {
        section->Object()->SetActive(section->Type == type);
        if (section->Type != type) continue;
        section->RefreshItems();
        shown = section;
    }
    return shown;
}
void ShopSection::MarkSeen(const List<Ref<ShopSection>>& sections, ShopSectionType type) {
    for (auto& section : sections) {
        // Reads the list directly and not through SectionItems, so a section that was never opened
        // isn't built just to be marked.
        if (section->Type != type || !section->_sectionItems) continue;
        for (auto& item : *section->_sectionItems)
            if (auto building = As<ShopBuildingItem>(item)) building->OnVisitedItem();
    }
}
