/*
 * Works out what an item is called, how it is described and which picture it has, from the type
 * and rarity it holds as text. category() and rarity() parse these texts at each call, and the
 * switches in GetName, GetDescription and GetAmountValue build on the result. Items made from an
 * owned piece or an inventory entry start with only part of their fields. FinishCollectionItemInit
 * adds what the catalogue record knows, and has to run before amounts, times and pack pictures are
 * right.
 */
#include "game/gear/items/CollectionItem.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FlagDatabase.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/resources/CashManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/windows/UIWindow.h"

ENUM(CollectionItemType, none, avatars, banners, heroes, boosters, other, resources, artillery, keys, cash_packs,
     notSpecified, scrap, cash, token_packs, golden_ticket, chest, flag, vip_items, elixir_packs, weapon, torso, legs,
     revengeCoin, power_packs, gear_packs, gold_packs, gold_coin_packs, time_boosters, avatar_frames, flags)
ENUM(CollectionItemRarity, none, common, rare, epic, legendary, exotic)
ENUM(CollectionItem_BoosterType, Research, Building, General, None, Cash, Energy, Hero, Army)
FIELDS(CollectionItem, visual, itemId, itemType, itemRarity, description, seconds, boostGroup, amount, attachmentType,
       modelType, attachmentLevel, attachmentModule, attachmentUniqueServerID, avatarGroup, gearItemId, uniqID, price,
       itemName, timeValue)

// ---- What kind of item it is

template <class Enum>
static Enum Named(const std::string& name, Enum whenEmpty, Enum otherwise) {
    // Missing and unknown text have separate fallbacks. For category(), an empty type gives other,
    // "keys" gives keys, and a word that names no kind gives none.
    Enum value;
    return name.empty() ? whenEmpty : TryParse(name, value) ? value : otherwise;
}
CollectionItemType CollectionItem::category() const {
    return Named(itemType, CollectionItemType::other, CollectionItemType::none);
}
CollectionItemRarity CollectionItem::rarity() const {
    auto named = Named(itemRarity, CollectionItemRarity::common, CollectionItemRarity::common);
    // Exotic counts as legendary because the picture tables and RarityString go no further than
    // four steps.
    return named == CollectionItemRarity::exotic ? CollectionItemRarity::legendary : named;
}
// Stored as text, so it is read back through rarity(): setting exotic and asking again gives
// legendary.
void CollectionItem::SetRarity(CollectionItemRarity rarity) { itemRarity = ToText(rarity); }

// Gives the first entry with this id, even one whose amount is 0, and null when there is none.
static Shared<PlayerInventoryItem> Held(const std::string& itemId) {
    for (auto& entry : Player::Inventory()->inventory)
        if (entry->itemId == itemId) return entry;
    return nullptr;
}
// An entry is enough, whatever its amount. This suits things that are owned once and not used up,
// such as avatars.
bool CollectionItem::isOwned() const { return bool(Held(itemId)); }
// Looks through all entries instead of using Held, because the first one may be at 0 while another
// is not. With a single entry of amount 0, isOwned() is true and this is false.
bool CollectionItem::hasAny() const {
    return Player::Inventory()->inventory.Any(
        [&](auto& entry) { return entry->itemId == itemId && entry->amount() > 0; });
}

// itemId names the model and attachmentUniqueServerID the single piece, so two pieces of one model
// differ only in the latter. The type is put in lower case because IsAttachment and the other
// checks compare with lower-case words. modelType isn't filled in; GetCategoryIcon gets the class
// from the piece instead.
CollectionItem::CollectionItem(const Shared<AttachmentServerData>& piece)
    : itemId(ToText(piece->attachmentId)),
      itemType(ToLower(piece->type)),
      itemRarity(ToText(piece->Rarity())),
      attachmentType(piece->Type()),
      attachmentLevel(piece->level),
      attachmentUniqueServerID(piece->id) {
    // Without a definition the item is still usable, but its picture stays null.
    if (auto definition = piece->attachmentData()) visual = definition->Icon();
}
// The entry gives no rarity, so rarity() answers common until one is set, and there is no picture
// yet. Here amount is the number held; for packs FinishCollectionItemInit replaces it with the
// amount in the catalogue record.
CollectionItem::CollectionItem(const Shared<PlayerInventoryItem>& entry)
    : itemId(entry->itemId),
      itemType(ToLower(ToText(entry->itemType))),
      amount(entry->amount()),
      uniqID(entry->uniqID) {}

// ---- Its texts

static std::string OfGroup(CollectionItem_BoosterType group, const std::string& prefix,
                           const std::string& suffix = "") {
    using Group = CollectionItem_BoosterType;
    // Builds text keys: Hero with "item_speed" and "Desc" gives "item_speedTimeHeroDesc", General
    // without a suffix gives "item_speedUp". None has no entry and gives an empty key.
    static const Map<Group, std::string> names = {{Group::Research, "ResearchUp"}, {Group::Building, "BuildingUp"},
                                                  {Group::General, "Up"},          {Group::Cash, "TimeCash"},
                                                  {Group::Energy, "TimeEnergy"},   {Group::Hero, "TimeHero"},
                                                  {Group::Army, "TimeArmy"}};
    auto name = names.Find(group);
    return name ? prefix + *name + suffix : "";
}

// Packs show their amount, boosters their time. All other kinds give an empty text, by which
// GetNameWithValue knows that there is no value to add.
std::string CollectionItem::GetAmountValue() const {
    switch (category()) {
        case CollectionItemType::cash_packs:
        case CollectionItemType::vip_items:
        case CollectionItemType::elixir_packs:
        case CollectionItemType::power_packs:
        case CollectionItemType::gear_packs:
        case CollectionItemType::gold_packs:
        case CollectionItemType::gold_coin_packs:
            return CashManager::GetCashString(amount);
        case CollectionItemType::boosters:
        case CollectionItemType::time_boosters:
            return TimeUtility::SecondsToReadableTime(seconds);
        default:
            return "";
    }
}
std::string CollectionItem::GetNameWithValue() const {
    // The name of a time booster already contains its time, because GetName passes it to Words.
    // Leaving the value empty keeps it from appearing twice.
    std::string value = itemType == "time_boosters" ? "" : GetAmountValue();
    if (value.empty()) return GetName();
    return Words(itemType == "boosters" ? "speedup_with_time" : "pack_with_amount", value, GetName());
}

// Weapons have their own database; torso and legs share the armor one. An itemId that isn't a
// number is looked up as 0. The result can be null.
static Ptr<AttachmentData> Definition(const CollectionItem& item) {
    int id = ParseInt(item.itemId).value_or(0);
    return item.itemType == "weapon" ? Database::Weapons()->GetWeaponDataById(id)
                                     : Database::Armor()->GetArmorDataById(id);
}

// The texts that are the same for all items of a kind.
struct KindTexts {
    // An empty name or description tells the caller to build a key from the itemId. An empty
    // category is passed on as it is.
    std::string name, description, category;
};
static const KindTexts& TextsOf(CollectionItemType kind) {
    using Kind = CollectionItemType;
    static const Map<Kind, KindTexts> texts = {
        {Kind::avatars, {"", "", "avatar"}},
        {Kind::avatar_frames, {"", "", "avatar_frame"}},
        {Kind::flags, {"", "", "flags"}},
        {Kind::boosters, {"", "", "packs"}},
        {Kind::chest, {"", "", "packs"}},
        {Kind::resources, {"item_resource", "", "resources"}},
        {Kind::keys, {"", "", "resources"}},
        {Kind::weapon, {"", "", "weapons"}},
        {Kind::torso, {"", "", "armor"}},
        {Kind::legs, {"", "", "armor"}},
        {Kind::scrap, {"item_upgradeMaterials", "item_upgradeMaterialsDesc", "resources"}},
        {Kind::revengeCoin, {"item_revengeCoin", "", ""}},
        {Kind::cash_packs, {"item_cashPack", "item_cashPackDesc", "packs"}},
        {Kind::elixir_packs, {"item_serumPack", "item_serumPackDesc", "packs"}},
        {Kind::vip_items, {"item_vipPoints", "item_vipPointsDesc", "packs"}},
        {Kind::power_packs, {"power_packs", "item_powerPackDesc", "packs"}},
        {Kind::gear_packs, {"item_gearPack", "item_gearPackDesc", "packs"}},
        {Kind::gold_packs, {"item_goldPack", "item_goldPackDesc", "packs"}},
        {Kind::gold_coin_packs, {"item_goldCoinPack", "item_goldCoinPackDesc", "packs"}}};
    // Static because a reference to it is returned; a local one would be gone by the time the
    // caller reads it.
    static const KindTexts none;
    auto found = texts.Find(kind);
    return found ? *found : none;
}

static std::string ServerName(const std::string& itemId) {
    auto record = Database::CollectionDatabase()->GetItemByID(itemId);
    if (!record) return "";
    // The name serves as key and as fallback, so a record without a translation shows its plain
    // name.
    return LocalizationManager::GetLocalizedValueWithDefaultValue(record->name, record->name);
}
// Also used for gear packs, whose material id is looked up as a key id. If no such key exists, the
// pack falls back to its fixed name from TextsOf.
static std::string KeyName(const std::string& keyId, const std::string& otherwise) {
    auto key = Database::Chests()->OnGetKeyByID(keyId);
    return Words(key ? key->name : otherwise);
}

// Kinds whose items each have a name of their own are handled first. The rest take the fixed name
// of their kind or, failing that, a key made from the itemId.
std::string CollectionItem::GetName() const {
    auto kind = category();
    switch (kind) {
        case CollectionItemType::avatars:
            return Words("item_avatar_" + itemId + "_name");
        case CollectionItemType::avatar_frames:
            return Words("item_avatar_frame_" + itemId + "_name");
        case CollectionItemType::flags:
            return ServerName(itemId);
        case CollectionItemType::boosters:
            return Words(OfGroup(boostGroup, "item_speed"));
        case CollectionItemType::time_boosters:
            return Words(OfGroup(boostGroup, "item_speed"), GetAmountValue());
        case CollectionItemType::keys:
            return KeyName(itemId, "");
        case CollectionItemType::gear_packs:
            return KeyName(ToText(gearItemId), TextsOf(kind).name);
        case CollectionItemType::chest: {
            auto chest = Database::Chests()->GetChestDataByID(itemId);
            // A chest without data still gets a key from its id: "7" leads to "chest_7_name".
            return chest ? chest->Name() : Words("chest_" + itemId + "_name");
        }
        case CollectionItemType::weapon:
        case CollectionItemType::torso:
        case CollectionItemType::legs: {
            auto definition = Definition(*this);
            // Definitions bring a finished name, so it doesn't pass through Words. An unknown
            // piece has an empty name.
            return definition ? definition->Name() : "";
        }
        default: {
            // Has to come before the table, where all resources share "item_resource" and gold
            // would lose its own name.
            if (itemId == "gold" && kind == CollectionItemType::resources) return Words("item_gold");
            auto& fixed = TextsOf(kind).name;
            // With id "77" and no fixed name the key is "item_77name". The text keys have to be
            // spelled in just this way.
            return Words(fixed.empty() ? "item_" + itemId + "name" : fixed);
        }
    }
}

std::string CollectionItem::GetDescription() const {
    auto kind = category();
    // The item's own text appears only in the window where it is chosen; elsewhere a hint takes
    // its place. Avatar "12" gives "item_avatar_12_desc" in UIWindowAvatars and
    // "hint_change_avatar" in any other window, or when no window is active.
    auto chosenIn = [&](const char* window, const std::string& key, const char* hint) {
        auto current = GameUI::GetCurrentActiveWindow();
        return Words(current && current->IsKindOf(window) ? key + itemId + "_desc" : hint);
    };
    switch (kind) {
        case CollectionItemType::avatars:
            return chosenIn("UIWindowAvatars", "item_avatar_", "hint_change_avatar");
        case CollectionItemType::avatar_frames:
            return chosenIn("UIWindowAvatars", "item_avatar_frame_", "hint_change_frame");
        case CollectionItemType::flags:
            return chosenIn("UIWindowFlag", "item_flag_", "hint_change_flag");
        case CollectionItemType::boosters:
        case CollectionItemType::time_boosters:
            // The time goes along as a value for the text, so seconds must have been filled in
            // before.
            return Words(OfGroup(boostGroup, "item_speed", "Desc"), GetAmountValue());
        case CollectionItemType::keys:
            return GameUtility::OnGetKeyDescription(itemId, rarity());
        case CollectionItemType::chest: {
            auto chest = Database::Chests()->GetChestDataByID(itemId);
            return chest ? chest->Description() : Words("chest_" + itemId + "_description");
        }
        default: {
            // A kind can have a fixed name and still no fixed description. Resources do: gold ends
            // up with the key "item_goldDesc".
            auto& fixed = TextsOf(kind).description;
            return Words(fixed.empty() ? "item_" + itemId + "Desc" : fixed);
        }
    }
}
void CollectionItem::SetDescription(Ptr<Label> textField) const { textField->SetText(GetDescription()); }

std::string CollectionItem::RarityString(CollectionItemRarity rarity) {
    // Only the four steps from common to legendary have a text. GetRarity() has already turned
    // exotic into legendary, but a direct call with exotic or none passes an empty key to Words.
    bool shown = rarity >= CollectionItemRarity::common && rarity <= CollectionItemRarity::legendary;
    return Words(shown ? ToText(rarity) : "");
}
std::string CollectionItem::GetCategory() const { return Words(TextsOf(category()).category); }
// The key is the class in lower case, so an item whose modelType was never set names the default
// class.
std::string CollectionItem::GetWeaponTypeName() const { return Words(ToLower(ToText(modelType))); }

// ---- Its picture

Ptr<Sprite> CollectionItem::GetCategoryIcon() const {
    if (!IsAttachment()) return Database::Sprites()->GetCollectionItemIcon(category(), itemId);
    // Items made from an owned piece have no modelType, so the piece itself is asked for its
    // class. Catalogue items belong to no single piece and use the modelType that was set along
    // with their definition.
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(attachmentUniqueServerID);
    return Database::Sprites()->GetAttachmentTypeIcon(piece ? piece->attachmentData()->CompatibleCapoClass()
                                                            : modelType);
}

using Sprites = SpriteDatabase;
using ByRarity = std::array<Ref<Sprite> SpriteDatabase::*, 4>;  // from common to legendary

// Holds pointers to members, not sprites, because this table is built at program start, before the
// sprite database can be relied on; Picture looks the sprite up when it is needed. The keys have a
// second use: FinishCollectionItemInit accepts a type for amount, price and picture if it is found
// here, so a new row also changes what happens to that type.
static const Map<std::string, ByRarity> PackPictures = {
    {"gold_packs",
     {&Sprites::goldPackCommon, &Sprites::goldPackRare, &Sprites::goldPackEpic, &Sprites::goldPackLegendary}},
    {"cash_packs",
     {&Sprites::cashCommonSmall, &Sprites::cashRareSmall, &Sprites::cashEpicSmall, &Sprites::cashLegendarySmall}},
    {"elixir_packs",
     {&Sprites::elixirCommonSmall, &Sprites::elixirRareSmall, &Sprites::elixirEpicSmall,
      &Sprites::elixirLegendarySmall}},
    {"vip_items",
     {&Sprites::vipCommonSmall, &Sprites::vipRareSmall, &Sprites::vipEpicSmall, &Sprites::vipLegendarySmall}},
    {"boosters",
     {&Sprites::boosterCommonSmall, &Sprites::boosterRareSmall, &Sprites::boosterEpicSmall,
      &Sprites::boosterLegendarySmall}},
    {"power_packs",
     {&Sprites::powerCommonPack, &Sprites::powerRarePack, &Sprites::powerEpicPack, &Sprites::powerLegendPack}},
    {"gold_coin_packs",
     {&Sprites::familyCashPackCommon, &Sprites::familyCashPackRare, &Sprites::familyCashPackEpic,
      &Sprites::familyCashPackLegendary}}};

// Only these four groups have timed pictures. A time booster of any other group ends up with no
// picture.
static const Map<CollectionItem_BoosterType, ByRarity> TimedBoosterPictures = {
    {CollectionItem_BoosterType::Cash,
     {&Sprites::cashBoosterCommon, &Sprites::cashBoosterRare, &Sprites::cashBoosterEpic,
      &Sprites::cashBoosterLegendary}},
    {CollectionItem_BoosterType::Energy,
     {&Sprites::energyBoosterCommon, &Sprites::energyBoosterRare, &Sprites::energyBoosterEpic,
      &Sprites::energyBoosterLegendary}},
    {CollectionItem_BoosterType::Hero,
     {&Sprites::heroBoosterCommon, &Sprites::heroBoosterRare, &Sprites::heroBoosterEpic,
      &Sprites::heroBoosterLegendary}},
    {CollectionItem_BoosterType::Army,
     {&Sprites::troopBoosterCommon, &Sprites::troopBoosterRare, &Sprites::troopBoosterEpic,
      &Sprites::troopBoosterLegendary}}};

// Two rarities meet here: the material picks the set and the item's own rarity picks the picture
// within it. Material 19 in a rare pack gives epicGearPackRare. Any id without a case uses the
// common set.
static ByRarity GearPackPictures(int materialId) {
    switch (materialId) {
        case 18:
            return {&Sprites::rareGearPackCommon, &Sprites::rareGearPackRare, &Sprites::rareGearPackEpic,
                    &Sprites::rareGearPackLegendary};
        case 19:
            return {&Sprites::epicGearPackCommon, &Sprites::epicGearPackRare, &Sprites::epicGearPackEpic,
                    &Sprites::epicGearPackLegendary};
        case 20:
            return {&Sprites::legendaryGearPackCommon, &Sprites::legendaryGearPackRare, &Sprites::legendaryGearPackEpic,
                    &Sprites::legendaryGearPackLegendary};
        default:
            return {&Sprites::commonGearPackCommon, &Sprites::commonGearPackRare, &Sprites::commonGearPackEpic,
                    &Sprites::commonGearPackLegendary};
    }
}
static Ref<Sprite> Picture(const ByRarity& pictures, CollectionItemRarity rarity) {
    // The rarity's number is the index into the array, so the arrays have to run from common at 0
    // to legendary at 3. A rarity outside that range, such as none, takes the common picture
    // instead of reading past the array.
    bool named = rarity >= CollectionItemRarity::common && rarity <= CollectionItemRarity::legendary;
    return (*Database::Sprites()).*pictures[named ? int(rarity) : 0];
}

void CollectionItem::FinishCollectionItemInit(Shared<ServerCollectionItem> serverItem, bool allAvatars) {
    // The catalogue passes its record along; for an item made elsewhere it is looked up by itemId.
    // When nothing is found, the item stays unchanged.
    if (!serverItem) serverItem = Database::CollectionDatabase()->GetItemByID(itemId);
    if (!serverItem) return;
    // The branches follow the record's type, not the item's, so OnForceType has no effect on them.
    // The rarity for the picture still comes from the item itself.
    auto& type = serverItem->type;
    if (type == "avatars" || type == "avatar_frames" || type == "flags") {
        itemName = serverItem->name;
        visual = type == "avatars"         ? Database::Sprites()->GetAvatarById(itemId)
                 : type == "avatar_frames" ? Database::Sprites()->GetAvatarFrameById(itemId)
                                           : Database::Flags()->OnGetFlagSpriteByCollectionID(itemId);
        // These are owned or not, so they get no amount, time or price here.
        return;
    }
    if (type == "boosters" || type == "time_boosters") {
        seconds = serverItem->seconds;
        // Must be settled before the pictures, because a time booster's picture is chosen by its
        // group. An unknown group counts as Research.
        if (!TryParse(serverItem->group, boostGroup, true)) boostGroup = BoosterType::Research;
    } else if (type == "gear_packs" || PackPictures.Contains(type) || (type == "keys" && itemId == "25")) {
        // Of the keys only "25" comes this way; the others go to the return below and keep the
        // picture they have.
        amount = serverItem->amount;
    } else {
        return;
    }
    // vip_items keep the price they already had, while for the other types that get here the
    // record's price replaces it.
    if (type != "vip_items") price = serverItem->price;

    if (type == "time_boosters") {
        auto pictures = TimedBoosterPictures.Find(boostGroup);
        visual = pictures ? Picture(*pictures, rarity()) : nullptr;
    } else if (type == "gear_packs") {
        visual = Picture(GearPackPictures(gearItemId), rarity());
    } else if (type == "keys") {
        auto key = Database::Chests()->OnGetKeyByID(itemId);
        // A missing key clears the picture; an earlier one isn't kept.
        visual = key ? key->icon : nullptr;
    } else {
        // Only boosters and types that Contains has found get this far, so the row is there. A new
        // type let through above needs a row or a branch of its own.
        visual = Picture(PackPictures[type], rarity());
    }
}
