/*
 * Keeps which skins are worn, in three maps by item id, and changes the player's own through the
 * server. Loading replaces a whole map, while putting on or taking off goes through Update, which
 * touches the map only after the server has agreed and then raises the event of that item's type.
 * Buildings follow that event through Dress. Putting on a skin first takes off those of the same
 * type, one after another, in Exchange.
 */
#include "game/market/SkinLogic.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/market/UIWindowConfirmMarketplace.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

FIELDS(EquippedItemData, itemId, type, color, theme)
FIELDS(EquippedItemsResponse, userId, items)
FIELDS(UpdateEquippedItemResponse, equip, item)

using Items = Map<std::string, Shared<EquippedItemData>>;

// ---- Who wears what ------------------------------------------------------------------------------------------------

static Shared<EquippedItemData> Worn(const Items& items, int type) {
    // The maps are keyed by item id, so finding a type means a walk through them; null means that
    // nothing of that type is worn.
    for (auto& [id, item] : items)
        if (item->type == type) return item;
    return nullptr;
}
static void Replace(Items& items, const List<Shared<EquippedItemData>>& by) {
    items.Clear();
    for (auto& item : by) items.Set(item->itemId, item);
}

// Gives a new list, not a view of the map, so Exchange can walk it while answers take items out of
// _equippedItems.
List<Shared<EquippedItemData>> SkinLogic::GetMyEquippedItems() {
    List<Shared<EquippedItemData>> items;
    for (auto& [id, item] : _equippedItems) items.Add(item);
    return items;
}
Shared<EquippedItemData> SkinLogic::GetMyEquippedItemByType(int type) { return Worn(_equippedItems, type); }
Shared<EquippedItemData> SkinLogic::GetOtherEquippedItemByType(int type) { return Worn(otherEquippedItems, type); }
Shared<EquippedItemData> SkinLogic::GetAttackerEquippedItemByType(int type) {
    return Worn(attackerEquippedItems, type);
}
void SkinLogic::Dress(Velmo::Building& building) {
    auto worn = GetMyEquippedItemByType(building.id());
    // The present state is passed on first, as the event only reports later changes. With nothing
    // worn the building gets null and false here, whereas a later removal brings the removed item
    // with false.
    building.OnSkinChanged(worn, worn != nullptr);
    RegisterSkinEquippedChanged(building.id(), &building, &Velmo::Building::OnSkinChanged);
}
void SkinLogic::SetDefenderEquippedItems(const List<Shared<EquippedItemData>>& items) {
    Replace(otherEquippedItems, items);
}
void SkinLogic::SetAttackEquippedItems(const List<Shared<EquippedItemData>>& items) {
    Replace(attackerEquippedItems, items);
}

// ---- Loading -------------------------------------------------------------------------------------------------------

static void LogRefusal(const HandledNetworkResponse& answer) {
    Log::Error("SkinLogic: " + answer.errorCode + " " + answer.responseObject.Write());
}
// A refused answer gives an empty list, the same as a user who wears nothing; IsSuccessfull tells
// them apart.
static List<Shared<EquippedItemData>> ItemsOf(const HandledNetworkResponse& answer) {
    if (answer.IsSuccessfull) return FromJson<EquippedItemsResponse>(answer.responseObject["data"]).items;
    LogRefusal(answer);
    return {};
}

void SkinLogic::LoadMyEquippedItems() {
    IsSkinEquippedLoaded = false;
    auto take = [this](HandledNetworkResponse& answer) {
        // Set on a refusal too: it says that an answer came, not that the items are fresh. The
        // former items then stay.
        IsSkinEquippedLoaded = true;
        auto items = ItemsOf(answer);
        if (answer.IsSuccessfull) Replace(_equippedItems, items);
    };
    Network::HandledRequest()->GetCostumeByUserId("", Bound(this, take));
}
void SkinLogic::LoadOtherEquippedItems(const std::string& userId, std::function<void()> callback) {
    // Once: who went on without an answer doesn't load the world again when it comes.
    auto take = [this, callback, hasGoneOn = New<bool>()](HandledNetworkResponse& answer) {
        // Unlike the player's own, these are replaced by an empty list on a refusal, so the skins
        // of the former defender don't linger.
        SetDefenderEquippedItems(ItemsOf(answer));
        if (!std::exchange(*hasGoneOn, true) && callback) callback();
    };
    Network::HandledRequest()->GetCostumeByUserId(userId, Bound(this, take));
}

// ---- Changing ------------------------------------------------------------------------------------------------------

void SkinLogic::EquipSkin(const Shared<MarketPlaceItemData>& itemData, std::function<void()> callback) {
    auto text = [](const char* key) { return Words(key); };
    if (itemData->type == -1) return SystemMessages::AddMessage(text("coming_soon"));
    auto answer = [this, itemData, callback](bool yes) {
        if (!yes) return;
        // The callback runs after a refusal as well, but not when the player says no or the type
        // is -1.
        EquipSkin(itemData->id, itemData->type, Bound(this, [callback](HandledNetworkResponse&) {
                      if (callback) callback();
                  }));
    };
    GameUI::GetWindow<UIWindowConfirmMarketplace>()->OpenWithData(
        ConfirmMarketplaceType::Normal, text("title_market_equip_item"), {text("description_market_equip_item")},
        text("btn_equip"), text("cancel"), itemData, answer, false);
}

static void Refuse(const std::string& why, const ResponseCallback& callback) {
    Log::Error(why);
    HandledNetworkResponse answer;
    if (callback) callback(answer);
}
void SkinLogic::EquipSkin(const std::string& itemCollectionId, int itemType, ResponseCallback callback) {
    if (IsSkinEquipped(itemCollectionId))
        return Refuse("SkinLogic: EquipSkin: itemCollectionId is already equipped", callback);
    Exchange(itemCollectionId, itemType, callback).Start();
}
void SkinLogic::UnEquipSkin(const std::string& itemCollectionId, ResponseCallback callback) {
    if (!IsSkinEquipped(itemCollectionId)) return Refuse("SkinLogic: UnequipSkin: item not found", callback);
    Update(itemCollectionId, false, callback);
}

// Nobody wears two skins: what is worn goes first.
Routine SkinLogic::Exchange(std::string itemId, int itemType, ResponseCallback callback) {
    for (auto item : GetMyEquippedItems()) {
        if (item->type != itemType) continue;
        engine::Result<> answered;
        // UnEquipSkin calls back on a refusal as well, which matters here: without a call the wait
        // would not end.
        UnEquipSkin(item->itemId, Bound(this, [answered](HandledNetworkResponse&) { answered.Complete(); }));
        co_await answered;
    }
    Update(itemId, true, callback);
}
void SkinLogic::Update(const std::string& itemId, bool equip, ResponseCallback callback) {
    auto take = [this, callback](HandledNetworkResponse& answer) {
        auto change = FromJson<UpdateEquippedItemResponse>(answer.responseObject["data"]);
        // A successful answer without an item counts as refused too, but is only logged.
        if (!answer.IsSuccessfull || !change.item) {
            LogRefusal(answer);
            if (!answer.IsSuccessfull) answer.ShowErrorMessage();
        } else {
            // The flag in the server's answer decides, not the argument that was sent.
            if (change.equip)
                _equippedItems.Set(change.item->itemId, change.item);
            else
                _equippedItems.Remove(change.item->itemId);
            // Raised after the map has changed, so a listener that asks GetMyEquippedItemByType
            // sees the new state. Exchanging A for B of type 7 raises A with false, then B with
            // true, when the server grants both.
            _onSkinEquippedStatusChanged.Need(change.item->type).Raise(change.item, change.equip);
        }
        if (callback) callback(answer);
    };
    Network::HandledRequest()->UpdateCostume(itemId, equip, Bound(this, take));
}
