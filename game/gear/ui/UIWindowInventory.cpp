/*
 * Fills the inventory window: a grid with sections, a tab for each section, and an info panel for
 * the chosen item. Opening, changes and returning use one refresh, which rebuilds the lists from
 * the managers, finds the chosen item again by its ids, and shows it or a neighbour. The window
 * keeps the choice and the kind filter. The view turns section numbers into grid places and back,
 * and passes its gear buttons on to the window.
 */
#include "game/gear/ui/UIWindowInventory.h"

#include "game/combat/sim/records/UnitTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/items/NewItemManager.h"
#include "game/gear/ui/GenericInventory.h"
#include "game/gear/ui/ItemButtons.h"
#include "game/gear/ui/ItemInfoPanels.h"
#include "game/gear/ui/UIAttachmentInfo.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/TuturialStepContainer.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Sliders.h"
#include "game/ui/widgets/UITabs.h"

FIELDS(InventoryContentContainer, label, icon, capoClass, itemCategorties)
FIELDS(UIInventoryView, BASE(UIView), _basicInfoPanel, _attachmentInfoPanel, _gInventory, _tabs, itemContainers)
OPERATIONS(UIInventoryView, OnButtonOpenGunsmith, OnUpgradeAttachment, OnEquipAttachment, OnDismantleAttachment)
FIELDS(UIWindowInventory, BASE(UIWindow))
OPERATIONS(UIWindowInventory, OnInventoryNeedsRefresh)

using Items = List<Shared<CollectionItem>>;
using Kind = CollectionItemType;

// ---- What a section holds

static int GroupOf(const CollectionItem& item) {
    static const Map<Kind, int> groups{{Kind::power_packs, 0}, {Kind::cash_packs, 1}, {Kind::elixir_packs, 2},
                                       {Kind::boosters, 5},    {Kind::vip_items, 6},  {Kind::gold_packs, 7},
                                       {Kind::gear_packs, 8},  {Kind::chest, 10}};
    using Booster = CollectionItem_BoosterType;
    if (item.category() == Kind::boosters && item.boostGroup == Booster::Building) return 3;
    if (item.category() == Kind::boosters && item.boostGroup == Booster::Research) return 4;
    return groups.Get(item.category(), 9);
}
static Items ItemsOf(const InventoryContentContainer& section, Kind only) {
    Items items;
    for (auto kind : section.itemCategorties)
        if (only == Kind::none || only == kind)
            items.AddRange(Managers::Collection()->GetAllItemsByCategory(kind, false));
    items.SortBy([](auto& item) {
        // Compared from left to right: rarity counts within a group, then amount, then seconds.
        // The item id comes last and gives ties a fixed order.
        return std::tuple(GroupOf(*item), item->rarity(), item->amount, item->seconds, item->itemId);
    });
    return items;
}
static Items GearOf(CapoClassType heroClass) {
    Items items;
    // Keeps the order in which the manager hands them out. Pieces without a definition have no
    // class to match and are left out.
    for (auto& piece : Managers::Attachments()->SortedData())
        if (auto gear = piece->attachmentData(); gear && gear->compatibleCapoClass == heroClass)
            items.Add(New<CollectionItem>(piece));
    return items;
}

// Two pieces of the same gear share the item id and differ in the server id, so both count.
// Pointers wouldn't do, because GearOf makes new items at each rebuild.
static bool IsSame(const CollectionItem& a, const CollectionItem& b) {
    return a.itemId == b.itemId && a.attachmentUniqueServerID == b.attachmentUniqueServerID;
}

// ---- The window

Ptr<GenericInventory> UIWindowInventory::_gInventory() {
    auto shown = ViewInstance<UIInventoryView>();
    return shown ? shown->_gInventory : nullptr;
}
void UIWindowInventory::Init(CollectionItemType type) {
    UIWindow::Open();
    auto shown = ViewInstance<UIInventoryView>();
    if (!shown) return;
    // The last kind and choice are put aside for RefreshOnBack. With the choice cleared, the
    // refresh below falls to the first tile.
    _leftType = std::exchange(_openType, type);
    leftItem = std::exchange(assignedData, nullptr);
    Player::Inventory()->SetHasNewItems(false);
    shown->Object()->Rect()->Rebuild();
    Refresh(true);
    auto news = Managers::NewItems();
    if (news && news->HasNewItems()) news->OnClearAllCounters();
    // An empty inventory makes Refresh close the window again, so the lesson has to check.
    if (isOpen()) RunLesson("Window/Inventory");
}
void UIWindowInventory::Initialize(bool resetScroll) {
    auto shown = ViewInstance<UIInventoryView>();
    auto grid = _gInventory();
    grid->extraItemAction = [this](Ptr<ButtonInventoryItem> button) {
        button->AnimateSelection(assignedData && IsSame(*button->assignedData, *assignedData));
    };
    grid->OnCategoryReached = [view = shown.Get()](int category) { view->HighlightConentTab(category); };
    shown->_tabs->OnTabChange = [view = shown.Get()](int section) { view->OnTabClick(section); };
    grid->Init();
    shown->shownContainers.Clear();
    for (int i = 0; i < shown->itemContainers.Count(); i++) {
        auto& section = *shown->itemContainers[i];
        // The kind filter applies to item sections; gear sections are listed in full whatever it
        // is.
        Items items =
            section.capoClass == CapoClassType::None ? ItemsOf(section, _openType) : GearOf(section.capoClass);
        shown->_tabs->OnManageButtonByType(i, !items.Empty());
        if (items.Empty()) continue;
        // Section numbers and grid places part ways when a section is empty. With sections 0, 1
        // and 2 and nothing in 1, this list becomes 0, 2, so tab 2 belongs to grid place 1.
        shown->shownContainers.Add(i);
        grid->AddCategoryLabel(section.label, section.icon);
        grid->AddItems(items);
    }
    grid->Refresh(resetScroll);
    if (resetScroll) shown->HighlightConentTab(0);
}
void UIWindowInventory::ShowInfo(const Shared<CollectionItem>& item) {
    assignedData = item;
    if (auto grid = _gInventory()) grid->RefreshTiles();
    if (auto shown = ViewInstance<UIInventoryView>()) shown->ShowInfo(item);
}

// What was chosen stays so. When it is used up, what stands in its place follows.
void UIWindowInventory::Refresh(bool resetScroll) {
    auto grid = isOpen() ? _gInventory() : nullptr;
    if (!grid) return;
    auto place = [&] { return grid->items.FindIndex([&](auto& each) { return IsSame(*each, *assignedData); }); };
    // Measured before the rebuild, as the old place decides which neighbour to take if the item is
    // gone. The lambda reads the chosen item, so it must not run without one.
    int before = assignedData ? place() : 0;
    Initialize(resetScroll);
    // Gear sections ignore the filter, so the grid may hold tiles even though the wanted kind has
    // run out; hence the search by category.
    bool hasAny = grid->items.Any([&](auto& item) { return item->category() == _openType; });
    if (_openType != Kind::none && !hasAny) {  // all of this kind are used up
        _openType = Kind::none;
        Initialize(true);
    }
    if (grid->items.Empty()) {
        SystemMessages::AddMessage(Words("info_inventoryEmpty"));
        return Close();
    }
    int now = assignedData ? place() : -1;
    auto shown = ViewInstance<UIInventoryView>();
    auto picker = shown->_basicInfoPanel->_amountPicker;
    // Read before ShowInfo sets up the picker for the tile to be shown. A vanished item gets the
    // highest int, so its amount isn't carried over to the neighbour.
    int held = now < 0 ? INT_MAX : picker->maxValue, amount = picker->CurrentValue();
    if (now < 0) {
        // If the last of five tiles, place 4, is used up, four remain and 4 becomes 3. A choice
        // that wasn't listed before either, at -1, becomes 0.
        now = Clamp(before, 0, grid->items.Count() - 1);
        if (assignedData) RestAfterTaps(shown->_basicInfoPanel->Object());  // one tap too many doesn't use it
    }
    ShowInfo(grid->items[now]);
    // With a maximum of 5 and 3 chosen, a refresh that still allows 5 puts the 3 back. If 2 were
    // used, the new maximum of 3 is below 5 and the picker keeps what ShowInfo gave it.
    bool isAsMany = picker->maxValue >= held;  // none was used: the chosen amount stays
    if (isAsMany) picker->SetCurrentValue(amount);
    if (!shown->shownContainers.Contains(shown->_tabs->CurrTabIndex())) grid->Reveal(now);  // its section is gone
}
// Undoes the latest Init: the grid is rebuilt if that call changed the kind, then the earlier
// choice is looked up. If it is no longer listed, the present choice stays.
void UIWindowInventory::RefreshOnBack() {
    if (_leftType != _openType) {
        _openType = _leftType;
        Refresh(true);
    }
    if (leftItem) Choose(leftItem);
}
void UIWindowInventory::Choose(const Shared<CollectionItem>& item) {
    auto grid = _gInventory();
    int place = grid->items.FindIndex([&](auto& each) { return IsSame(*each, *item); });
    if (place < 0) return;
    ShowInfo(grid->items[place]);
    ViewInstance<UIInventoryView>()->Object()->Rect()->Rebuild();  // gear leaves the list less room
    grid->Reveal(place);
}
void UIWindowInventory::Close() {
    // Asked before closing, because afterwards isOpen wouldn't tell whether the window had been
    // open. Closing it when it isn't open clears no marks.
    auto news = isOpen() ? Managers::NewItems() : nullptr;
    UIWindow::Close();
    if (!news) return;
    news->OnClearNewItems();
    Player::Inventory()->SetHasNewItems(false);  // what came meanwhile was seen, too
}
void UIWindowInventory::RunLesson(const std::string& id) {
    auto tutorial = Velmo::Game::Instance->Tutorial;
    auto lesson = tutorial ? tutorial->GetAcademyItemById(id) : nullptr;
    if (lesson && lesson->CouldRunAcademy()) lesson->RunAcademy();
}

// ---- Its view

static Ptr<UIWindowInventory> Window(UIInventoryView& view) { return view.controller->As<UIWindowInventory>(); }

// One of the two panels is shown at a time. The gear panel needs the full record, which is looked
// up by the server id that the item carries.
void UIInventoryView::ShowInfo(const Shared<CollectionItem>& item) {
    _basicInfoPanel->Object()->SetActive(!item->IsAttachment());
    _attachmentInfoPanel->Object()->SetActive(item->IsAttachment());
    if (!item->IsAttachment()) return _basicInfoPanel->Init(item);
    auto gear = Managers::Attachments();
    _attachmentInfoPanel->InitializeAttachment(gear->GetAttachmentServerDataByID(item->attachmentUniqueServerID), true);
}
void UIInventoryView::OnTabClick(int section) {
    int category = shownContainers.IndexOf(section);
    // A section that isn't shown has the place -1, and then nothing scrolls.
    if (category >= 0) _gInventory->ScrollToCategory(category);
}
void UIInventoryView::HighlightConentTab(int category) {
    // Initialize asks for place 0 even when no section has items, so the upper bound is checked
    // here.
    if (category >= shownContainers.Count()) return;
    auto scroll = std::exchange(_tabs->OnTabChange, {});  // only a finger on a tab scrolls
    _tabs->SetActiveTabByIndex(shownContainers[category]);
    _tabs->OnTabChange = scroll;
}
void UIInventoryView::OnButtonOpenGunsmith() { Window(*this)->OnButtonOpenGunsmith(); }
void UIInventoryView::OnUpgradeAttachment() { Window(*this)->OnUpgradeAttachment(); }
void UIInventoryView::OnEquipAttachment() { Window(*this)->OnEquipAttachment(); }
void UIInventoryView::OnDismantleAttachment() { Window(*this)->OnDismantleAttachment(); }
