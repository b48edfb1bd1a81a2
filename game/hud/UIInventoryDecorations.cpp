/*
 * Shows the decorations the player owns as slots, with the details of the chosen one, and lets the
 * player place it or go to it. Enabling the tab requests the list, or takes the kept one when
 * skipGetData is set; RefreshDecorationItems then fills the slots and SetSelectedSlot sets
 * selectedItem and selectedData. The display and the buttons read those two, so a slot must have
 * been selected first. The list and the chosen id are static and outlast a single tab, and an
 * update from the land plots redraws the slots without a new request.
 */
#include "game/hud/UIInventoryDecorations.h"

#include "game/basescreens/buildings/BuildingRequirements.h"
#include "game/basescreens/buildings/UIWindowInfo.h"
#include "game/basescreens/layouts/UILandDecorationInfoWindow.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/DecorationDatabase.h"
#include "game/hud/UIWindowValidate.h"
#include "game/layout/LandPlotManager.h"
#include "game/market/MarketBadges.h"
#include "game/market/MarketRecords.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/hud/UIImageLoader.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/objects/Building.h"

FIELDS(DecorationItem, id, decorationType, level, maxLevel, rarity, webType)
FIELDS(GetDecorationListResponse, decorationItems)
FIELDS(UIInventoryDecorationSlot, button, levelText, placeSign, imageLoader)
FIELDS(UIInventoryDecorations, BASE(UITabScrollElement), contentGroup, emptyContentGroup, loadingContentGroup, title,
       rarity, imageLoader, placeButton, unplaceButton, slotTemplate)
OPERATIONS(UIInventoryDecorations, ShowDetails, Place, GoToDecoration)

MarketItemRarity DecorationItem::GetMarketRarity() const {
    // Matches the exact lower-case text; whatever else comes, such as "Rare" or a rarity this code
    // doesn't know, counts as COMMON.
    return rarity == "rare"        ? MarketItemRarity::RARE
           : rarity == "epic"      ? MarketItemRarity::EPIC
           : rarity == "legendary" ? MarketItemRarity::LEGENDARY
                                   : MarketItemRarity::COMMON;
}
// Asked anew each time and not kept in the item, so the slot's sign and the buttons follow what
// stands on the land now.
static bool IsPlaced(const DecorationItem& item) {
    return DecorationUtilities::IsDecorationItemPlaced(item.id, item.decorationType);
}
void UIInventoryDecorationSlot::SetData(const Shared<DecorationItem>& data) {
    item = data;
    // The theme's name is the rarity's enumerator in lower case, so renaming an enumerator also
    // changes which theme is looked for.
    engine::Theme::Dress(button->Object(), ToLower(ToText(item->GetMarketRarity())));
    imageLoader->SetType(DecorationDatabase::DecorationIconDirectory);
    imageLoader->Load(DecorationDatabase::GetImagePath(item->decorationType, item->level));
    levelText->SetText(item->level);
    placeSign->SetActive(IsPlaced(*item));
}

// ---- The list -------------------------------------------------------------------------------------------------------

void UIInventoryDecorations::RequestGetDecorationList(int decorationType,
                                                      LaterCall<Shared<GetDecorationListResponse>> callback) {
    // Static and tied to no tab: a caller whose callback uses an object has to bind it, as
    // GetDataAndRefresh does.
    Network::Handler()->StartRequest(
        "GetDecorationList", Json::Object("decorationType", decorationType).Write(),
        Free([callback](HandledNetworkResponse& answer) {
            if (answer.IsSuccessfull)
                return callback(New<GetDecorationListResponse>(answer.GetData<GetDecorationListResponse>()));
            SystemMessages::AddWarningMessage(answer.errorMessage());
            // The callback also runs after a failure, with null, so that the caller can end its
            // loading state.
            callback(nullptr);
        }));
}
// Searches the list from the last successful answer; null when the id isn't in it or no list has
// come yet.
Shared<DecorationItem> UIInventoryDecorations::GetDecorationItem(const std::string& id) {
    auto found = decorationItems.Find([&](auto& item) { return item->id == id; });
    return found ? *found : nullptr;
}
void UIInventoryDecorations::GetDataAndRefresh() {
    // Reads the flag and clears it in one step, so it saves a single request and the next call
    // asks the server again.
    if (std::exchange(skipGetData.value, false)) return RefreshDecorationItems();
    contentGroup->SetActive(false);
    emptyContentGroup->SetActive(false);
    loadingContentGroup->SetActive(true);
    RequestGetDecorationList(0, Bound(this, [this](const Shared<GetDecorationListResponse>& answer) {
                                 // After a failure the former list stays and is shown again; the
                                 // refresh runs either way because it takes the loading sign down.
                                 if (answer) decorationItems = answer->decorationItems;
                                 RefreshDecorationItems();
                             }));
}
void UIInventoryDecorations::RefreshDecorationItems() {
    // Leaves out items whose type has no definition, because selectedData would be null for them
    // and RefreshDisplay uses it unchecked.
    auto known = decorationItems.Where(
        [](auto& item) { return bool(Database::Decorations()->GetDecoration(item->decorationType)); });
    loadingContentGroup->SetActive(false);
    contentGroup->SetActive(!known.Empty());
    emptyContentGroup->SetActive(known.Empty());
    // The selection below takes slots[0] at least, so it needs one item or more.
    if (known.Empty()) return;
    GameUtility::ShowCachedViews(slotTemplate, known, slots,
                                 [this](Ptr<UIInventoryDecorationSlot> slot, const Shared<DecorationItem>& item) {
                                     slot->SetData(item);
                                     // Slots are kept and filled again on each refresh; AddOnce
                                     // keeps the click handler from piling up on them.
                                     slot->button->OnClicked.AddOnce(this, &UIInventoryDecorations::SetSelectedSlot);
                                 });
    // Finds the earlier choice by id: at index 2 it selects slot 2, and when it is gone the -1
    // becomes 0 and the first slot is taken. This relies on the slots standing in the order of
    // known.
    int chosen = known.FindIndex([](auto& item) { return item->id == std::string(selectedDecorationItemId); });
    SetSelectedSlot(slots[std::max(chosen, 0)]->button);
}
// The button must belong to one of the slots; with another one selectedItem would stay what it
// was, or null the first time.
void UIInventoryDecorations::SetSelectedSlot(Ptr<UIGameButton> chosen) {
    using State = UIGameButton::ButtonState;
    for (auto& slot : slots) {
        slot->button->SetVisualState(slot->button == chosen ? State::Selected : State::Default);
        if (slot->button == chosen) selectedItem = slot->item;
    }
    // The id is kept and not the slot, since a refresh may put another item into the same slot.
    selectedDecorationItemId = selectedItem->id;
    selectedData = Database::Decorations()->GetDecoration(selectedItem->decorationType);
    RefreshDisplay();
}
void UIInventoryDecorations::OnEnabled() {
    // Listens only while the tab is enabled; the manager may be missing, both here and in
    // OnDisabled.
    if (auto land = LandPlotManager::Instance)
        land->OnDecorationItemUpdated.AddOnce(this, &UIInventoryDecorations::RefreshDecorationItems);
    GetDataAndRefresh();
}
void UIInventoryDecorations::OnDisabled() {
    if (auto land = LandPlotManager::Instance)
        land->OnDecorationItemUpdated.Remove(this, &UIInventoryDecorations::RefreshDecorationItems);
}

// ---- The chosen one -------------------------------------------------------------------------------------------------

void UIInventoryDecorations::RefreshDisplay() {
    // Needs selectedItem and selectedData, so it is called at the end of SetSelectedSlot.
    title->SetText(selectedData->ReadableName());
    rarity->Init(selectedItem->GetMarketRarity(), selectedItem->level);
    imageLoader->SetType(DecorationDatabase::DecorationImageDirectory);
    imageLoader->Load(DecorationDatabase::GetImagePath(selectedItem->decorationType, selectedItem->level));
    // One of the two buttons is shown, depending on whether the item stands on the land.
    placeButton->Object()->SetActive(!IsPlaced(*selectedItem));
    unplaceButton->Object()->SetActive(IsPlaced(*selectedItem));
}
void UIInventoryDecorations::ShowDetails() {
    // A decoration that is a building opens the building's window at the owned level; others open
    // the decoration window.
    if (auto building = As<BuildingData>(selectedData))
        GameUI::GetWindow<UIWindowInfo>()->Open(building, selectedItem->level);
    else
        GameUI::GetWindow<UILandDecorationInfoWindow>()->Open(selectedItem);
}

// Without a place for it the player comes back to the list.
static void OnPlaced(bool placed) {
    if (placed || GameUI::TotalOpenWindows() > 0) return;
    // Set before the tab opens, because enabling it runs GetDataAndRefresh, which reads the flag.
    // The list at hand is then shown without a wait.
    UIInventoryDecorations::skipGetData = true;
    GameUI::GetWindow<UIWindowOverview>()->OpenTabAtStart(2, 1);
}
void UIInventoryDecorations::Place() {
    if (!LandPlotManager::EnableLandPlots) return SystemMessages::AddMessage(Words("coming_soon"));
    // The answer comes later, so the handler is bound to this tab.
    auto place = Bound(this, [this](bool yes) {
        // The overview closes only when TryPlace accepts the item. OnPlaced is a free function and
        // needs no tab when it hears how the placing ended.
        if (yes && selectedData->TryPlace(selectedItem->id, selectedItem->level, &OnPlaced))
            GameUI::GetWindow<UIWindowOverview>()->Close();
    });
    GameUI::GetWindow<UIWindowValidate>()->TryOpen(
        "yes", "no", Words("place_decoration_prompt_title"), Words("place_decoration_prompt_description"), place,
        ValidationType::ValidationBlueAndCloseButton, 0, false, ValidationFontStyle::RajdhaniMedium, true);
}
void UIInventoryDecorations::GoToDecoration() {
    // Nothing happens when no placed object is found for the item.
    auto placed = DecorationUtilities::GetPlacedDecoration(selectedItem->id, selectedData);
    if (placed) WayTo::Object(placed);
}
