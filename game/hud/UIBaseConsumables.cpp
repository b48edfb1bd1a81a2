/*
 * Shows the player's consumables as a grid of cells, with details and a use button for the
 * selected one. InitData sorts the items, fills the cells and selects the first; SelectUnit marks
 * a cell and leaves the details to UpdateSelectedUnit. That method also runs when a cooldown ends
 * and after an item was used, so the details follow the state of selectedItem, which has to be set
 * before it or the buttons' handlers run.
 */
#include "game/hud/UIBaseConsumables.h"

#include "game/boot/GameLogic.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/economy/boosters/UserConsumableManager.h"
#include "game/market/MarketBadges.h"
#include "game/market/MarketConsumables.h"
#include "game/market/MarketPlaceItemData.h"
#include "game/market/RemoteImages.h"
#include "game/market/UIWindownDetailConsumable.h"
#include "game/market/UIWindownTrainingCapsule.h"
#include "game/market/UserMarketPlaceManager.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIBaseConsumables, mainContent, emptyContent, txtName, rarity, bigIconLoader, uiStatConsumable, btnUse,
       txtCooldown, txtBtnUse, unitTemplate, listCacheUnit, emptySlot, selectedItem)
OPERATIONS(UIBaseConsumables, UpdateSelectedUnit, OnBtnUse, OnBtnDetail)

using Item = Shared<MarketPlaceItemData>;

// Kind after kind, as they come first; each from its lowest level on.
static List<Item> InOrder(List<Item> items) {
    List<int> kinds;
    for (auto& item : items)
        if (!kinds.Contains(item->type)) kinds.Add(item->type);
    // Two sorts in a row, which needs SortBy to leave equal items in their order. Type 5 level 3,
    // type 2 level 1, type 5 level 1 becomes 5/1, 5/3, 2/1, since type 5 came first.
    items.SortBy([](auto& item) { return item->level; });
    items.SortBy([&](auto& item) { return kinds.IndexOf(item->type); });
    return items;
}
void UIBaseConsumables::InitData(const List<Item>& listData) {
    listMyConsumable = InOrder(listData);
    mainContent->SetActive(!listMyConsumable.Empty());
    emptyContent->SetActive(listMyConsumable.Empty());
    GameUtility::ShowCachedViews(unitTemplate, listMyConsumable, listCacheUnit,
                                 [this](Ptr<ConsumableUnitItem> cell, const Item& item) {
                                     cell->Init(item);
                                     // Cells are reused when InitData runs again, and AddOnce
                                     // keeps a press from being handled twice.
                                     cell->button->OnClicked.AddOnce(this, &UIBaseConsumables::SelectUnit);
                                 });
    FillUpRows();
    if (!listMyConsumable.Empty()) SelectUnit(listCacheUnit[0]->button);
}
// Empty cells show that there is room for more.
void UIBaseConsumables::FillUpRows() {
    constexpr int Row = 10;
    // The old empty cells go before the check below, so that none stay behind when the list has
    // become empty.
    for (auto& cell : std::exchange(listCacheEmptySlot, {})) cell->Destroy();
    if (listMyConsumable.Empty()) return;
    // 23 items leave 3 in the last row and get 7 empty cells; 20 items fill their rows and get a
    // whole row of 10.
    for (int i = listMyConsumable.Count() % Row; i < Row; i++) {
        listCacheEmptySlot.Add(emptySlot->Copy(emptySlot->Parent()));
        listCacheEmptySlot.Last()->SetActive(true);
    }
}
void UIBaseConsumables::SelectUnit(Ptr<UIGameButton> button) {
    using State = UIGameButton::ButtonState;
    // Goes through every cell, as the one selected before has to lose its mark.
    for (auto& cell : listCacheUnit) {
        cell->button->SetVisualState(cell->button == button ? State::Selected : State::Default);
        if (cell->button == button) selectedItem = cell;
    }
    UpdateSelectedUnit();
}

static Shared<MarketPlaceDatabase::ConsumableItemConfig> ConfigOf(const Item& item) {
    return Database::MarketPlaceDatabase()->GetConsumableConfig(item->IdItemConfig());
}
void UIBaseConsumables::UpdateSelectedUnit() {
    auto& item = selectedItem->Data;
    auto config = ConfigOf(item);
    rarity->Init(item->rarity, item->level);
    txtName->SetText(item->name);
    bigIconLoader->SetFolder("market/bigIcon/consumables");
    bigIconLoader->Load(ToText(item->IdItemConfig()));
    // Name, rarity and picture come from the item itself and are shown even without a config; only
    // the use button is switched off.
    if (!config) return btnUse->SetInteractionState(false, 0.5f);
    uiStatConsumable->Init(config);
    // Looked up by type, so another item of the same type that is running shows its cooldown here
    // as well.
    auto running = Managers::Consumables()->GetConsumableByType(config->ItemType);
    txtCooldown->Object()->SetActive(bool(running));
    GameUtility::SafeActive(txtBtnUse, !running);
    if (running) {
        // At the end of the cooldown this method runs again, finds nothing running and brings the
        // button's text back.
        txtCooldown->OnEndCooldown = Bound(this, &UIBaseConsumables::UpdateSelectedUnit);
        txtCooldown->SetCooldown(DateTime::FromUnixMilliseconds(running->cooldownEndAt));
    }
    btnUse->SetInteractionState(true);  // a press says why not, and how long it still takes
    btnUse->SetAlpha(UserMarketPlaceManager::Obstruction(*config).empty() ? 1 : 0.5f);
}
void UIBaseConsumables::OnBtnUse() {
    Item item = selectedItem->Data;
    // Runs once the item has been used. While some are left, only the cell and the details are
    // renewed; with the last one gone, the list is built again without this id and its first item
    // is selected.
    auto used = Bound(this, [this, item] {
        if (item->availableQuantity < 1)
            return InitData(listMyConsumable.Where([&](auto& other) { return other->id != item->id; }));
        selectedItem->Refresh();
        UpdateSelectedUnit();
    });
    auto config = ConfigOf(item);
    if (config && config->ItemType == MarketPlaceDatabase::ConsumableType::RecruitUnits)
        GameUI::GetWindow<UIWindownTrainingCapsule>()->TryOpen(item, used);
    else
        GameLogic::Instance()->UserMarketPlaceManager->UsingConsumable(item, "", used);
}
void UIBaseConsumables::OnBtnDetail() {
    GameUI::GetWindow<UIWindownDetailConsumable>()->TryOpenWithData(selectedItem->Data);
}
