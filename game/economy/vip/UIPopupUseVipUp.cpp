/*
 * Lists the items that give VIP points and lets the player use them or buy and use them at once. A
 * row passes its button press on to VipPoints, which asks the server and changes the inventory,
 * the gold and the points only after a successful answer. Inventory updates come back to the list
 * through OnItemChanged, which refreshes a row or rebuilds them all.
 */
#include "game/economy/vip/UIPopupUseVipUp.h"

#include "game/account/Audio.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/WindowHelpers.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/gear/ui/Global_Item.h"
#include "game/hud/HoveringItems.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/shop/UIWindowBuyRubies.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIListItemUseVipUp, _title, _desctiption, itemVisual, _use, _buyUse, _buyUsePrice, _ownAmount)
OPERATIONS(UIListItemUseVipUp, OnButtonUse)
FIELDS(UIUseVipUpView, BASE(UIView), itemHolder, itemPrefab)
FIELDS(UIPopupUseVipUp, BASE(UIWindow))

// ---- The list ------------------------------------------------------------------------------------------------------

void UIUseVipUpView::OnOpen() {
    UIView::OnOpen();
    ShowItems();
    InventoryInfo::InventoryUpdateEvent.AddOnce(this, &UIUseVipUpView::OnItemChanged);
}
void UIUseVipUpView::ShowItems() {
    auto items = Managers::Collection()->GetAllItemsByType(CollectionItemType::vip_items);
    items.SortBy([](auto& item) { return item->amount; });
    // Two rounds: first what the player holds, then what is for sale. An item that is both gets
    // two rows, one to use and one to buy.
    for (bool isBought : {false, true})
        for (auto& item : items) {
            // Without a price an item can't be bought here, and these two ids are kept out of the
            // buying rows even with one.
            bool isSold = item->price > 0 && item->itemId != "200" && item->itemId != "207";
            if (isBought ? !isSold : !item->hasAny()) continue;
            auto row = SceneObject::CopyOf(itemPrefab, itemHolder);
            row->Object()->SetActive(true);
            row->Initialize(item, isBought);
        }
}
// The pack of a new level, which is sold over this list, holds some.
void UIUseVipUpView::OnItemChanged(const Shared<PlayerInventoryItem>& item) {
    if (item->itemType != CollectionItemType::vip_items) return;
    // ShowItems switches its rows on, so looking at active ones leaves out a template that is
    // switched off.
    auto rows = itemHolder->GetAllBelow<UIListItemUseVipUp>().Where([](auto* row) { return row->IsActive(); });
    auto held = rows.Find([&](auto* row) { return !row->BuyUseOnly && row->_data->itemId == item->itemId; });
    // An item that already has a row for use needs just its number changed. One that is new to the
    // player has none, so the list is built again.
    if (held) return (*held)->RefreshAmount();
    for (auto* row : rows) row->Object()->Destroy();
    ShowItems();
}
// Sends the amount through the row whose button was pressed last; before any press it does
// nothing.
void UIUseVipUpView::UseVipup(int amount) {
    if (_currentSelection) _currentSelection->Use(amount);
}

// ---- An item -------------------------------------------------------------------------------------------------------

void UIListItemUseVipUp::Initialize(const Shared<CollectionItem>& item, bool buyOnly) {
    _data = item;
    BuyUseOnly = buyOnly;
    _title->SetText(item->GetNameWithValue());
    _desctiption->SetText(Words("Increase_vip_points_by", GameUtility::NumberToString(item->amount)));
    itemVisual->OnParseCollectionItem(item, 0);
    _buyUsePrice->SetText(GameUtility::NumberToString(item->price));
    _use->Object()->SetActive(!buyOnly);
    _buyUse->Object()->SetActive(buyOnly);
    RefreshAmount();
}
void UIListItemUseVipUp::RefreshAmount() {
    int held = Player::Inventory()->GetItemCount(_data->itemId);
    // A row for use goes away with its last item. Rows for buying stay, since they don't depend on
    // what is held.
    if (!BuyUseOnly && held < 1) return RemoveRow(Object());
    _ownAmount->Object()->SetActive(!BuyUseOnly);
    _ownAmount->SetText(Words("own", held));
}

// One at once; then all that are left may follow.
void UIListItemUseVipUp::OnButtonUse() {
    // Remembered so that UseVipup can reach this row when an amount is chosen later.
    Object()->GetAbove<UIUseVipUpView>()->_currentSelection = this;
    if (!BuyUseOnly) {
        // Read before the request and less the one being used, as the inventory changes only with
        // the answer. With 5 held, one is used and the popup offers 4; with 2 held, one is left
        // and no popup opens.
        int left = Player::Inventory()->GetItemCount(_data->itemId) - 1;
        Use(1);
        if (left < 2) return;
        HoveringPopups::UseAmount()
            ->Init(left, CollectionItemType::vip_items)
            ->Open(HoveringPopups::Touch(), PivotPosition::right);
        return;
    }
    auto popup = GameUI::GetWindow<UIPopupUseVipUp>();
    // With too little gold the player is sent to the ruby window and no request is made.
    if (!CashManager::EnoughResources(_data->price, ResourceType::Gold))
        return popup->GoTo(GameUI::GetWindow<UIWindowBuyRubies>(), popup);
    VipPoints::BuyAndUse(*_data);
}
void UIListItemUseVipUp::Use(int amount) { VipPoints::Use(*_data, amount); }

// ---- With the server -----------------------------------------------------------------------------------------------

// The points count when the answer comes, whether or not the list is still there.
static void AddPoints(int points) {
    if (auto sound = Database::Audio()->speedUpUse.Get()) sound->Play(-1);
    Player::Vip()->AddVipPoints(points);
}
void VipPoints::Use(const CollectionItem& item, int amount) {
    // The id and the points are copied, because the item is passed by reference and the answer
    // comes later.
    auto used = [id = item.itemId, points = item.amount](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        // What the server says it used counts, not what was asked for, and 1 if it doesn't say.
        // Three items of 50 points take 3 from the inventory and add 150.
        int count = answer.responseObject["amount"].Int(1);
        Player::Inventory()->UpdateItemAmountByID(id, -count);
        AddPoints(count * points);
    };
    Network::HandledRequest()->RequestUseInventoryItem(item.itemId, amount, Free(used));
}
// The item is used up in the same request, so the inventory isn't touched: the answer takes the
// gold and adds the points.
void VipPoints::BuyAndUse(const CollectionItem& item) {
    auto bought = [price = item.price, points = item.amount](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        CashManager::PayWithCash(price, ResourceType::Gold);
        AddPoints(points);
    };
    Network::HandledRequest()->RequestBuyAndUseItem(ParseInt(item.itemId).value_or(0), "", Free(bought));
}
// Unlike BuyAndUse this takes two requests. The first answer adds the item and takes the gold; Use
// then asks to spend it, and its answer removes the item and adds the points. If that second
// request fails, the item stays in the inventory.
void VipPoints::Buy(const Shared<CollectionItem>& item) {
    // Holding the shared pointer keeps the item alive until the answer, which still needs its id,
    // price and points.
    auto bought = [item](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
        Player::Inventory()->AddItem(item->itemId, 1, CollectionItemType::vip_items, false);
        CashManager::PayWithCash(item->price, ResourceType::Gold);
        Use(*item, 1);
    };
    Network::Ask("BuyVipPoints", Json::Object("itemId", item->itemId), Free(bought));
}
