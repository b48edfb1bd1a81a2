/*
 * Fills the window in which a player picks an item to ask the family for, with one row for each
 * hero or artillery item in the inventory, copied from a hidden template.
 */
#include "game/alliance/UiWindowDonationRequest.h"

#include "game/alliance/UnitDonations.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"

FIELDS(UiWindowDonationRequest, BASE(UIWindow))
FIELDS(UIDonationRequestView, BASE(UIView), itemParent, requestDonationItemTemplate)

void UIDonationRequestView::OnOpen() {
    UIView::OnOpen();
    requestDonationItemTemplate->Object()->SetActive(false);
    for (auto& item : Player::Inventory()->inventory) {
        auto data = Managers::Collection()->GetItemDataById(item->itemId);
        // An id that the collection doesn't know gives null data, and Initialize would have
        // nothing to show.
        if (!data || (item->itemType != CollectionItemType::heroes && item->itemType != CollectionItemType::artillery))
            continue;
        auto row = SceneObject::CopyOf(requestDonationItemTemplate, itemParent);
        row->Object()->SetActive(true);
        row->Initialize(data, item->amount());
    }
}
