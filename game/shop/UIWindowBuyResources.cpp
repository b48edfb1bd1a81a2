/*
 * Offers the missing part of a resource for rubies. OpenSetData works out the shortfall and its
 * price, and has to come before the window opens, because the view reads _purchaseData in OnOpen.
 * From there the player pays, goes to buy rubies, uses packs from the inventory or closes.
 * responseEvent is taken out of the member before it is called or passed on, so that one opening
 * gives at most one answer.
 */
#include "game/shop/UIWindowBuyResources.h"

#include "game/core/events/EventsManager.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/UIWindowInventory.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/UIWindowBuyRubies.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/buildings/ResourceBuilding.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowBuyResources, BASE(UIWindow), CloseAfterSuccess)
FIELDS(UIBuyResourcesView, BASE(UIView), _textTitle, _textDescription, _textPrice, buttonOpenInv)
OPERATIONS(UIBuyResourcesView, OnButtonOk, OnButtonInv)

// ---- What is missing -----------------------------------------------------------------------------------------------

UIWindowBuyResources::UIWindowBuyResources() {
    viewAssetPath = "ui/shop/UIBuyResourcesView";
    _hierarchyPriority = 1;
}
Ptr<UIWindowBuyResources> UIWindowBuyResources::OpenSetData(ResourceType resType, int64_t resAmount) {
    // With 1000 needed and 700 in stock, 300 are missing, and the price is for those 300.
    int64_t missing = resAmount - CashManager::ResorceAmount(resType);
    _purchaseData =
        New<PurchaseData>(PurchaseData{resType, resAmount, missing, GameUtility::ResourceToRubies(missing)});
    return this;
}
void UIWindowBuyResources::Open() {
    UIWindow::Open();
    // The overload with a resource and an amount calls the base Open directly, so this event isn't
    // sent for it.
    EventsManager::TellGame("UIWindowBuyResources/Opened");
}
void UIWindowBuyResources::Open(ResourceType resType, int64_t resAmount) {
    OpenSetData(resType, resAmount);
    UIWindow::Open();
}
void UIWindowBuyResources::Open(Ptr<Velmo::Environment> environment, bool fromShop) {
    if (!environment) return;
    auto building = ::As<Velmo::Building>(environment);
    if (!building) throw Error("Unknown environment.");
    auto& data = building->buildingData;
    // At level 3 the shop asks for the cost of level 3; elsewhere it is an upgrade, with the cost
    // of level 4.
    Open(data->constructionResource(), data->GetLevelData(building->level() + (fromShop ? 0 : 1))->constructionCost);
}

static CollectionItemType PacksOf(ResourceType resource) {
    // What is neither Power nor Flowers falls under cash packs.
    return resource == ResourceType::Power     ? CollectionItemType::power_packs
           : resource == ResourceType::Flowers ? CollectionItemType::elixir_packs
                                               : CollectionItemType::cash_packs;
}
void UIBuyResourcesView::OnOpen() {
    UIView::OnOpen();
    auto purchase = controller->As<UIWindowBuyResources>()->_purchaseData;
    // Opened without purchase data, the view keeps its texts.
    if (!purchase) return;
    std::string key = purchase->resourceType == ResourceType::Cash ? "w_buyResourcesCash" : "w_buyResourcesSerum";
    _textTitle->SetText(Words(key));
    _textDescription->SetText(Words(key + "Info", GameUtility::NumberToString(purchase->resources)));
    _textPrice->SetText(GameUtility::NumberToString(purchase->rubies));
    buttonOpenInv->Object()->SetActive(Player::Inventory()->HasAnyItemOfType(PacksOf(purchase->resourceType)));
}

// ---- What the player does about it ---------------------------------------------------------------------------------

void UIWindowBuyResources::Close() {
    // Emptied first and called last: a second Close finds nothing to call, and the callback meets
    // a window that is already closed and may open it again.
    auto callback = std::exchange(responseEvent, {});
    _purchaseData = nullptr;
    UIWindow::Close();
    if (callback) callback(false);
}

void UIWindowBuyResources::OnButtonOk() {
    auto purchase = _purchaseData;
    if (!purchase) return;
    // The price in rubies is checked against ResourceType::Gold.
    if (!CashManager::EnoughResources(purchase->rubies, ResourceType::Gold)) {
        auto sapphires = GameUI::GetWindow<UIWindowBuyRubies>();
        // The ruby window takes over the callback, so closing this one no longer answers false.
        sapphires->SetResponse(std::exchange(responseEvent, {}));
        return GoTo(sapphires, fallbackWindow);
    }
    // Checks whether the storages could hold resourceNeed at all. If not, a warning appears and
    // the window stays open with its callback.
    if (!Storages::HasEnoughMaxCapacity(purchase->resourceNeed, purchase->resourceType)) {
        auto storage = Database::Buildings()->GetStorageData(purchase->resourceType);
        if (storage) SystemMessages::AddWarningMessage(Words("warning_resourcesCap", storage->Name()));
        return;
    }
    Network::HandledRequest()->RequestFillStorages(purchase->resourceType, purchase->resources,
                                                   Bound(this, &UIWindowBuyResources::OnResponseGetResources));
}
void UIWindowBuyResources::OnResponseGetResources(HandledNetworkResponse& response) {
    bool success = response.IsSuccessfull;
    if (!success) response.ShowErrorMessage();
    // Taken before Close, which would otherwise answer false even after a success.
    auto callback = std::exchange(responseEvent, {});
    // Back is used after a failure, and also after a success when CloseAfterSuccess is off.
    success&& CloseAfterSuccess ? Close() : Back();
    if (callback) callback(success);
}

// The player has packs of it.
void UIWindowBuyResources::OnButtonInv() {
    // A copy, because Close clears the member and the type is still needed for the inventory.
    auto purchase = _purchaseData;
    if (!purchase) return;
    // Dropped without a call, so the Close below gives no answer when the player leaves for the
    // inventory.
    responseEvent = {};
    SystemMessages::AddWarningMessage(Words("warning_resourceAmountNeeded",
                                            GameUtility::NumberToString(purchase->resources),
                                            CashManager::GetResourceName(purchase->resourceType)));
    Close();
    GameUI::GetWindow<UIWindowInventory>()->Init(PacksOf(purchase->resourceType));
}
