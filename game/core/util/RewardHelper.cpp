/*
 * Turns a reward id into what a reward list shows. The daily job points are answered first,
 * without any lookup. Other ids are looked up twice: as a token, which gives the icon, and as a
 * collection item, which gives the name, rarity, picture and special value.
 */
#include "game/core/util/RewardHelper.h"

#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/ui/localization/Words.h"

// Boosters show their duration and packs their amount. Both come from the item's definition, not
// from the amount passed to ParseReward; other categories give an empty text.
static std::string SpecialValue(const CollectionItem& item) {
    switch (item.category()) {
        case CollectionItemType::boosters:
            return TimeUtility::SecondsToReadableTime(item.seconds);
        case CollectionItemType::resources:
        case CollectionItemType::cash_packs:
        case CollectionItemType::vip_items:
        case CollectionItemType::elixir_packs:
        case CollectionItemType::power_packs:
        case CollectionItemType::gold_packs:
        case CollectionItemType::gold_coin_packs:
            return CashManager::GetCashString(item.amount);
        default:
            return "";
    }
}

ParsedRewardResult RewardHelper::ParseReward(const std::string& id, int amount, int level,
                                             Ptr<Image> specialWorkaround) {
    ParsedRewardResult result;
    if (id == "dailyJobPoints") {
        result.name = Words("points");
        result.visualIcon = result.visualInventory = Database::Sprites()->dailyJobPoints;
        return result;
    }
    auto token = Database::CollectionDatabase()->GetTokenByID(id);
    // Set before the item lookup, so an id without an item still keeps its token's icon.
    if (token) result.visualIcon = token->icon;
    auto item = Managers::Collection()->GetItemDataById(id);
    if (!item) {  // newer than this build's definitions
        result.name = id;
        return result;
    }
    result.name = item->GetName();
    result.rarity = item->rarity();
    result.visualInventory = item->visual;
    result.specialValue = SpecialValue(*item);
    result.isAvatar = item->category() == CollectionItemType::avatars;
    // Without an image to draw into, an avatar is only marked by isAvatar and the caller has to
    // draw it.
    if (result.isAvatar && specialWorkaround)
        Database::Materials()->SetItemSprite(item->itemId, specialWorkaround, result.visualInventory, true);
    return result;
}
