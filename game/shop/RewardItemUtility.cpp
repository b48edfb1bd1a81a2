/*
 * Hands rewards to the player and finds the pictures for them. Server entries and chest items are
 * sorted into special buildings, which go to the player, gear, which goes to the attachment
 * manager, and all other goods, which go through AddToInventory. Currencies are recognised there
 * by id and only shown, not stored. The picture functions try fixed tables first and then the
 * databases, and return null when nothing fits.
 */
#include "game/shop/RewardItemUtility.h"

#include "game/alliance/UIWindowFamilyShop.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/UIFloatingResources.h"
#include "game/ui/badges/NotificationRegistry.h"

// ---- Into the player's hands

void RewardItemUtility::ReceiveItemsFromServer(const Json& json) {
    // Entries without an itemId are skipped, and the rest of the list is still handled.
    for (auto& entry : json["data"].Items()) {
        std::string id = entry["itemId"].Text();
        if (id.empty()) continue;
        // The building test comes first, so a building is not taken for gear or goods. Gear is
        // recognised by having subStats and is announced; other goods are added silently, with an
        // amount of 1 if none is given.
        if (entry["itemType"].Text() == "building")
            Player::Current()->AddSpecialBuilding(id, entry["building"]["uniqId"].Text());
        else if (entry["subStats"].Present())  // a piece of gear
            Receive(FromJson<Shared<ChestItem>>(entry), true);
        else
            AddToInventory(id, entry["amount"].Int(1));
    }
    // Once after the loop, so the shop sees the result of all entries together.
    GameUI::GetWindow<UIWindowFamilyShop>()->RefreshForChanges();  // sells for family tokens
}

// Sorts one item by its kind. The flag addToNewItems reaches only goods that go into the
// inventory; buildings and gear ignore it.
void RewardItemUtility::Receive(const Shared<ChestItem>& item, bool showNotice, bool addToNewItems) {
    // Tested on the text before GetItemType is asked. An item without building data is still
    // added, with an empty uniqId.
    if (item->itemType == "building")
        return Player::Current()->AddSpecialBuilding(item->item, item->building ? item->building->uniqId : "");
    // Gear carries two ids: item->id is the server's id for this piece, while item->item is the
    // number of its design and becomes 0 if it can't be parsed. Other goods have no starting point
    // here, so they can get a notice but do not fly.
    auto kind = item->GetItemType();
    if (kind == CollectionItemType::weapon || kind == CollectionItemType::torso || kind == CollectionItemType::legs)
        AddAttachment(item->id, item->level, item->rarity(), ParseInt(item->item).value_or(0), item->type(), showNotice,
                      item->subStats, item->element, item->needsRecalibration);
    else
        AddToInventory(item->item, item->amount, "", showNotice, false, nullptr, JobTargetCamera::ui, addToNewItems);
}

// The type picks what flies across the screen, and the text is the kind given to the notice.
struct Currency {
    ResourceType type;
    const char* notice;
};
// One currency can have several ids, a number and one or more words: "92", "rubies" and "gold" all
// lead to Gold. An id missing here is treated as an ordinary item and put into the inventory.
static const Map<std::string, Currency> Currencies = {{"92", {ResourceType::Gold, "gold"}},
                                                      {"rubies", {ResourceType::Gold, "gold"}},
                                                      {"gold", {ResourceType::Gold, "gold"}},
                                                      {"90", {ResourceType::Cash, "cash"}},
                                                      {"honey", {ResourceType::Cash, "cash"}},
                                                      {"91", {ResourceType::Flowers, "flowers"}},
                                                      {"flowers", {ResourceType::Flowers, "flowers"}},
                                                      {"93", {ResourceType::Power, "power"}}};

// Asks GameUtility first. If that knows no kind, a temporary ChestItem with only its id filled in
// works one out.
static std::string NoticeOf(const std::string& id) {
    std::string kind = GameUtility::GetRewardTypeByID(id);
    if (!kind.empty()) return kind;
    ChestItem item;
    item.item = id;
    return item.GetRewardType();
}

// Currencies are announced by kind alone: "92" with 50 gives "gold", an empty id and 50. For other
// goods the item id is passed twice, around the amount.
void RewardItemUtility::Tell(const std::string& itemId, int amount) {
    if (auto currency = Currencies.Find(itemId))
        SystemMessages::AddRewardMessage(currency->notice, "", amount, "");
    else
        SystemMessages::AddRewardMessage(NoticeOf(itemId), itemId, amount, itemId);
}
// A notice lets goods fly as well, so what flies from its place already has none.
void RewardItemUtility::AddToInventory(const std::string& itemId, int itemsAmount, const std::string& forceType,
                                       bool showRewardNotification, bool showFlyingContainer,
                                       Ptr<SceneObject> startingPoint, JobTargetCamera startingPointCamera,
                                       bool addToNewItems) {
    // Stays null unless flying is wanted and there is a place to start from. Everything below then
    // falls back to a notice, if one was asked for.
    auto flying = showFlyingContainer && startingPoint ? GameUI::FloatingResources() : nullptr;
    if (auto currency = Currencies.Find(itemId)) {  // the server tells the new amount by itself
        // Power does not fly, so it gets the notice even when a starting point is given.
        if (flying && currency->type != ResourceType::Power)
            flying->RunFloatingResourceBunch(currency->type, itemsAmount, startingPoint, startingPointCamera);
        else if (showRewardNotification)
            Tell(itemId, itemsAmount);
        // Leaves before the inventory is touched; adding the amount here would count it a second
        // time.
        return;
    }
    // Despite its name, forceType is only a fallback: it is used when the id itself gives no type.
    // If neither does, the item is added as notSpecified.
    auto type = GameUtility::GetCollectionItemType(itemId);
    if (type == CollectionItemType::notSpecified) type = GameUtility::GetCollectionItemType(forceType);
    Player::Inventory()->AddItem(itemId, itemsAmount, type, addToNewItems);
    // Comes after AddItem, so that the check can already see the new avatar. The registry may not
    // exist yet, hence the test.
    if (type == CollectionItemType::avatars && NotificationRegistry::Instance)
        NotificationRegistry::Instance->CheckAvatarNotifications(false);
    // The item is looked up only when something can fly. If the lookup finds nothing, the notice
    // takes the place of the flight.
    if (auto item = flying ? Managers::Collection()->GetItemDataById(itemId) : nullptr)
        flying->RunFloatingInventoryItem(item, itemsAmount, 0, startingPoint, startingPointCamera);
    else if (showRewardNotification)
        Tell(itemId, itemsAmount);
}
// Each id gets the full amount: three ids with an amount of 2 add six items. An id listed twice is
// added twice, and there are no notices.
void RewardItemUtility::AddToInventory(const List<std::string>& items, int itemsAmount, const std::string& forceType) {
    for (auto& id : items) AddToInventory(id, itemsAmount, forceType);
}

void RewardItemUtility::AddAttachment(const std::string& serverId, int level, const std::string& rarity,
                                      int attachmentId, const std::string& type, bool showRewardNotification,
                                      const List<Shared<AttachmentServerData_SubStat>>& subStats,
                                      const std::string& element, bool needRecalib) {
    // Text that names no known kind is logged, and nothing is added.
    CollectionItemType kind;
    if (!TryParse(type, kind)) return Log::Error("\"" + type + "\" is no kind of gear");
    // Added before the notice is considered, so the returns below skip only the message and not
    // the gear.
    Managers::Attachments()->AddAttachment(serverId, level, attachmentId, type, subStats, element, needRecalib);
    if (!showRewardNotification) return;
    static const Set<CollectionItemType> pieces{CollectionItemType::weapon, CollectionItemType::torso,
                                                CollectionItemType::legs};
    // The notice for a weapon, torso or legs refers to the piece by its server id, so without one
    // there is no message.
    if (serverId.empty() && pieces.Contains(kind)) return Log::Debug("Attachment with no Id!!");
    // The level stands where other rewards pass their amount.
    SystemMessages::AddRewardMessage(type, serverId, level, ToText(attachmentId));
}

// ---- Pictures

static const Map<std::string, Ref<Sprite> SpriteDatabase::*> Pictures = {
    {"familyTokens", &SpriteDatabase::resourceFamilyTokens},
    {"capoTokens", &SpriteDatabase::iconCapoTokens},
    {"artilleryTokens", &SpriteDatabase::iconArtileryTokens},
    {"honey", &SpriteDatabase::resourceCashInv},
    {"flowers", &SpriteDatabase::resourceEnergyInv},
    {"gems", &SpriteDatabase::resourceCreditInv},
    {"power", &SpriteDatabase::resourcePower},
    {"familyCash", &SpriteDatabase::resourceFamilyCash},
    {"contractPoints", &SpriteDatabase::iconContractRewardPoints},
    {"reward_points", &SpriteDatabase::iconRewardPoints}};
// Like the table above, this holds pointers to members and not sprites, so it can be built before
// the sprite database is loaded and reads the current sprite at each use.
static const Map<std::string, Ref<Sprite> SpriteDatabase::*> VipPictures = {
    {"201", &SpriteDatabase::vipRareSmall},
    {"206", &SpriteDatabase::vipRareSmall},
    {"202", &SpriteDatabase::vipEpicSmall},
    {"203", &SpriteDatabase::vipLegendarySmall}};

// Goes from the special types to the general ones and returns at the first that fits. The item id
// matters only for types outside the Pictures table.
Ptr<Sprite> RewardItemUtility::GetItemVisual(const std::string& itemType, const std::string& itemId) {
    // Only these types are looked up in the collection manager; any other type left over at the
    // end gives null.
    static const Set<std::string> inCatalogue{"weapon",     "torso",        "legs",     "cashPack",
                                              "cash_packs", "elixir_packs", "boosters", "vipPoints"};
    auto& sprites = *Database::Sprites();
    // Find yields a pointer to the table entry, which is itself a pointer to a member, hence the
    // two stars. The type "honey" leads to resourceCashInv.
    if (auto picture = Pictures.Find(itemType)) return sprites.**picture;
    // Gold is the only resource with a picture here; others give null instead of trying the steps
    // below.
    if (itemType == "resources") return itemId == "gold" ? sprites.resourceCreditInv.Get() : nullptr;
    // Ids missing from the table get the common picture: "203" is legendary, while "204" falls
    // back to vipCommonSmall.
    if (itemType == "vip_items") return sprites.*VipPictures.Get(itemId, &SpriteDatabase::vipCommonSmall);
    if (itemType == "flag") return Database::Flags()->OnGetFlagSpriteByCollectionID(itemId);
    // Either the chest or its look may be missing, and both cases end in null.
    if (itemType == "chest") {
        auto chest = Database::Chests()->GetChestDataByID(itemId);
        auto look = chest ? chest->ChestVisual() : nullptr;
        return look ? look->icon.Get() : nullptr;
    }
    if (itemType == "keys") {
        auto token = Database::CollectionDatabase()->GetTokenByID(itemId);
        return token ? token->icon.Get() : nullptr;
    }
    auto item = inCatalogue.Contains(itemType) ? Managers::Collection()->GetItemDataById(itemId) : nullptr;
    return item ? item->visual.Get() : nullptr;
}
// For callers that have only an id: the collection database supplies the type. An unknown id gives
// null.
Ptr<Sprite> RewardItemUtility::GetItemVisual(const std::string& id) {
    auto item = Database::CollectionDatabase()->GetItemByID(id);
    return item ? GetItemVisual(item->type, item->id) : nullptr;
}
// An unknown id gives an empty string.
std::string RewardItemUtility::GetRewardType(const std::string& id) {
    auto item = Database::CollectionDatabase()->GetItemByID(id);
    return item ? item->type : "";
}
// The database is keyed by text, so the number is converted first.
Shared<ServerCollectionItem> RewardItemUtility::GetRewardServerData(int id) {
    return Database::CollectionDatabase()->GetItemByID(ToText(id));
}
