/*
 * Turns the server's records into the one item form that the screens share, and derives names,
 * picture paths, ownership and expiry from it. UpdateCollection fills in what belongs to the kind;
 * the From functions start there and then lay the holding's or the offer's own values on top. The
 * view versions of From run this over a whole answer, and only the one for listings marks its
 * items as selling, which ExpireTime depends on. The picture methods share one classification of
 * items, and the thumbnail and the big image fall back on the icon when the record names no
 * picture.
 */
#include "game/market/MarketPlaceItemData.h"

#include "base/Dates.h"
#include "game/core/util/GameUtility.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/market/MarketPlaceDatabase.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"

// A skin of this type counts as a character's before the character database is asked.
static constexpr int CitizenSkin = 9696;

FIELDS(MarketFee, ruby, sapphire)
FIELDS(MarketPlaceItemData, id, createdAt, updatedAt, collectionCreateAt, collectionUpdateAt, gameAccountId,
       walletAddress, collectionItemId, collectionId, nftAddress, chainId, name, category, type, numberId, gameImages,
       thumbnailImages, rarity, color, theme, fee, craftPrice, floorPrice, price, contractAddress, totalVolume,
       amountListed, totalOwners, totalItems, active, defaultPercentPriceChange, quantity, userName, avatar,
       availableQuantity, duration, durationUnit, level, IsSelling)
FIELDS(MarketPlaceViewData, results, offset, total)

// Numbers and names come as numbers or as texts.
static Any Loose(const Json& value) { return value.IsNone() || value.IsNull() ? Any() : Any(value.Text()); }

// Goes through the text form, so that 1 and "1" give the same number.
int MarketFee::GetSapphire() const { return GameUtility::ToInt(Loose(sapphire)); }
std::string MarketFee::Words(const Shared<MarketFee>& fee) {
    // The leading :: is needed, because plain Words would find this method itself inside the
    // struct. Without a fee both numbers are 0.
    return ::Words("fee_trade", fee ? fee->GetRuby() : 0, GameUtility::NumberToString(fee ? fee->GetSapphire() : 0));
}

// ---- From the server's records -------------------------------------------------------------------------------------

void MarketPlaceItemData::UpdateCollection(const Shared<MarketCollectionGame>& collection) {
    // The collection must not be null. Ids, owner, price and quantities of the item stay as they
    // are, so this can also refresh an item that is already on a screen.
    auto& kind = *collection;
    collectionId = kind.id;
    collectionCreateAt = kind.createdAt;
    collectionUpdateAt = kind.updatedAt;
    // Has to be set before Translate, which reads nameKey and writes name.
    nameKey = kind.name;
    Translate();
    category = GameUtility::ToEnum(Loose(kind.category), MarketItemCategory::NONE);
    type = GameUtility::ToInt(Loose(kind.type));
    numberId = kind.numberId;
    gameImages = kind.gameImages;
    thumbnailImages = kind.thumbnailImages;
    // Rarity has no NONE, so COMMON is the fallback here, unlike for colour and theme.
    rarity = GameUtility::ToEnum(Loose(kind.rarity), MarketItemRarity::COMMON);
    color = GameUtility::ToEnum(Loose(kind.color), MarketItemColor::NONE);
    theme = GameUtility::ToEnum(Loose(kind.theme), MarketItemTheme::NONE);
    // Afterwards fee is never null. MarketFee declares ruby first and MarketfeeGame sapphire
    // first, so the order of the two arguments matters: swapped, they would still compile.
    fee = kind.fee ? New<MarketFee>(MarketFee{kind.fee->ruby, kind.fee->sapphire}) : New<MarketFee>();
    craftPrice = GameUtility::ToLong(Loose(kind.craftPrice));
    floorPrice = GameUtility::ToLong(Loose(kind.floorPrice));
    contractAddress = kind.contractAddress;
    totalVolume = GameUtility::ToLong(Loose(kind.totalVolume));
    amountListed = GameUtility::ToFloat(Loose(kind.amountListed));
    totalOwners = GameUtility::ToLong(Loose(kind.totalOwners));
    totalItems = GameUtility::ToLong(Loose(kind.totalItems));
    active = kind.active;
    defaultPercentPriceChange = GameUtility::ToFloat(Loose(kind.defaultPercentPriceChange));
    level = kind.level;
}

// Starts from the key and not from the last translation, so it can be run again after a change of
// language. A key without a text is shown as it is.
void MarketPlaceItemData::Translate() {
    name = LocalizationManager::GetLocalizedValueWithDefaultValue(nameKey, nameKey);
}
// Lower case makes searching and sorting independent of capitals. Without a manager or an entry
// for the key it uses the name that Translate left.
std::string MarketPlaceItemData::WrittenName() const {
    auto texts = LocalizationManager::instance;
    return ToLower(texts ? texts->_localizedDictionary.Get(nameKey, name) : name);
}

Shared<MarketPlaceItemData> MarketPlaceItemData::From(const Shared<MarketCollectionGame>& collection) {
    auto entry = New<MarketPlaceItemData>();
    entry->UpdateCollection(collection);
    // A bare kind has no holding, so both ids are the kind's until another From replaces them.
    entry->id = entry->collectionItemId = collection->id;
    return entry;
}
Shared<MarketPlaceItemData> MarketPlaceItemData::From(const Shared<MarketCollectionItemGame>& item) {
    auto entry = From(item->collection);
    // Replaces the kind's id that the inner From put in both fields; collectionId still names the
    // kind.
    entry->id = entry->collectionItemId = item->id;
    entry->createdAt = item->createdAt;
    entry->updatedAt = item->updatedAt;
    entry->walletAddress = item->walletAddress;
    entry->availableQuantity = item->availableQuantity;
    return entry;
}
Shared<MarketPlaceItemData> MarketPlaceItemData::From(const Shared<ListingItemGame>& listing) {
    // Goes straight to the kind and skips the holding's own From, so availableQuantity stays 0 and
    // the wallet comes from the offer. Both collectionItem and its collection must be there.
    auto entry = From(listing->collectionItem->collection);
    // Here the two ids differ: id is the offer, which is what a buyer names, and collectionItemId
    // is the holding behind it.
    entry->id = listing->id;
    entry->collectionItemId = listing->collectionItem->id;
    entry->createdAt = listing->createdAt;
    entry->updatedAt = listing->updatedAt;
    entry->gameAccountId = listing->gameAccountId;
    entry->walletAddress = listing->walletAddress;
    entry->nftAddress = listing->nftAddress;
    entry->chainId = listing->chainId;
    entry->userName = ListingItemGame::NameOf(listing->gameAccountId, listing->username);
    entry->avatar = listing->avatar;
    entry->price = GameUtility::ToLong(Loose(listing->price));
    entry->quantity = GameUtility::ToLong(Loose(listing->quantity));
    entry->duration = listing->duration;
    entry->durationUnit = GameUtility::ToEnum(Loose(listing->durationUnit), MarketDurationUnit::MINUTE);
    return entry;
}

// Only results is filled; offset and total keep their 0.
Shared<MarketPlaceViewData> MarketPlaceViewData::From(const Shared<ListingItemGameResponse>& listings) {
    auto view = New<MarketPlaceViewData>();
    for (auto& listing : listings->results) {
        view->results.Add(MarketPlaceItemData::From(listing));
        // From leaves this false, and without it ExpireTime would answer 0 for an offer.
        view->results.Last()->IsSelling = true;
    }
    return view;
}
Shared<MarketPlaceViewData> MarketPlaceViewData::From(const Shared<MarketCollectionItemGameResponse>& items) {
    auto view = New<MarketPlaceViewData>();
    for (auto& item : items->results) view->results.Add(MarketPlaceItemData::From(item));
    return view;
}

// ---- What it is ----------------------------------------------------------------------------------------------------

int MarketPlaceItemData::IdItemConfig() const {
    // Whole-number division cuts the type down to its consumable kind. A type of 3001 at level 2
    // gives 3, and the config with ItemType Shield and ItemLevel 2 supplies the id.
    if (category == MarketItemCategory::CONSUMABLE)
        for (auto& config : Database::MarketPlaceDatabase()->ConsumableConfigs)
            if (int(config->ItemType) == type / 1000 && config->ItemLevel == level) return config->Id;
    // Skins and decorations use their type as it is, and so does a consumable that no config
    // matches.
    return type;
}
// The category is tested first, so a consumable or decoration whose type happens to equal a
// character's id is not taken for a skin.
bool MarketPlaceItemData::IsSkinCharacter() const {
    return category == MarketItemCategory::SKIN &&
           (type == CitizenSkin || Database::Characters()->GetCharacterData(type));
}
bool MarketPlaceItemData::IsSkinBuilding() const {
    return category == MarketItemCategory::SKIN && Database::Buildings()->GetBuildingDataById(type);
}
// A skin with a theme but no colour, or the other way round, is not a default one.
bool MarketPlaceItemData::IsDefaultSkin() const {
    return category == MarketItemCategory::SKIN && color == MarketItemColor::NONE && theme == MarketItemTheme::NONE;
}
bool MarketPlaceItemData::IsOwner() const { return ListingItemGame::IsMine(walletAddress, gameAccountId); }

// Gives 0 for what isn't for sale, -1 for an offer whose end can't be told, and otherwise Unix
// milliseconds. Callers must tell the first two apart from a real time.
int64_t MarketPlaceItemData::ExpireTime() const {
    if (!IsSelling) return 0;
    // The time runs from the last update of the offer, not from its creation.
    auto begin = DateTime::ParseIso(updatedAt);
    if (duration < 1 || !begin) return -1;
    // A duration of 7 with DAY ends 604,800,000 milliseconds after the start. What is neither
    // MINUTE nor DAY counts as months.
    DateTime end = durationUnit == MarketDurationUnit::MINUTE ? begin->AddMinutes(duration)
                   : durationUnit == MarketDurationUnit::DAY  ? begin->AddDays(duration)
                                                              : begin->AddMonths(duration);
    return end.UnixMilliseconds();
}

// ---- How it is called ----------------------------------------------------------------------------------------------

std::string MarketPlaceItemData::ColorName() const { return Words("name_color_" + ToLower(ToText(color))); }
// The enum's name in lower case ends the text key: PIRATE asks for name_theme_pirate.
std::string MarketPlaceItemData::ThemeName() const { return Words("name_theme_" + ToLower(ToText(theme))); }
// The colour comes without its #, which is added here.
static std::string Colored(const std::string& color, const std::string& text) {
    return "<color=#" + color + ">" + text + "</color>";
}
std::string MarketPlaceItemData::FullName() const {
    switch (category) {
        case MarketItemCategory::CONSUMABLE:
            // A consumable is called after its type and level; its own name isn't used. Type 3001
            // asks for the text consumable_type_3001.
            return Beside(Colored("4EECFF", Words("consumable_type_" + ToText(type))),
                          Colored("FFFFFF", Words("level_model", level)), " - ");
        case MarketItemCategory::DECORATION:
            return Colored("4EECFF", name);
        case MarketItemCategory::SKIN: {
            auto look = Database::MarketPlaceDatabase()->GetColorConfig(color);
            std::string shade = look ? ColorUtility::ColorToHex(look->NameColor) : "FFFFFF";
            return Beside(Colored(shade, Words("name_of_skin", ToTitleCase(name), ToTitleCase(ColorName()))),
                          Colored("FFFFFF", ToTitleCase(ThemeName())), " - ");
        }
        default:
            return name;
    }
}

// ---- Its pictures --------------------------------------------------------------------------------------------------

// Which of the folders is its own; they stand in this order.
enum PictureKind { ConsumablePicture, DecorationPicture, CharacterPicture, BuildingPicture, OtherSkin, NoPicture };
// The result is an index into a Folders table, so each table needs its six entries in the enum's
// order. Characters are asked before buildings, so a type known to both gets the character's
// folder.
static PictureKind KindOf(const MarketPlaceItemData& item) {
    return item.category == MarketItemCategory::CONSUMABLE   ? ConsumablePicture
           : item.category == MarketItemCategory::DECORATION ? DecorationPicture
           : item.category != MarketItemCategory::SKIN       ? NoPicture
           : item.IsSkinCharacter()                          ? CharacterPicture
           : item.IsSkinBuilding()                           ? BuildingPicture
                                                             : OtherSkin;
}
using Folders = const char* [6];
static std::pair<std::string, std::string> Picture(const std::string& place, const std::string& folder,
                                                   const std::string& name) {
    // An empty folder in a table means that this kind has no such picture. The pair is then empty
    // as a whole, never half filled.
    if (folder.empty() || name.empty()) return {};
    return {"market/" + place + "/" + folder, name};
}

std::pair<std::string, std::string> MarketPlaceItemData::GetIconItem() const {
    static constexpr Folders folders = {"consumables", "decoration", "skin", "skin-building", "", ""};
    // The name is the config id, with the level added for a decoration and the colour for a skin:
    // type 5300 in CANDY gives market/mintIcon/skin-building and 5300-candy if 5300 is a building.
    std::string name = ToText(IdItemConfig());
    if (category == MarketItemCategory::DECORATION) name += "-" + ToText(level);
    if (category == MarketItemCategory::SKIN) name += "-" + ToLower(ToText(color));
    return Picture("mintIcon", folders[KindOf(*this)], name);
}
std::pair<std::string, std::string> MarketPlaceItemData::GetThumbnailImageItem() const {
    static constexpr Folders folders = {"consumables", "decoration", "skin", "skin-building", "skin-future", ""};
    // The icon has no folder for skins of neither a character nor a building, so without a
    // thumbnail of its own such a skin has no picture.
    if (thumbnailImages.Empty()) return GetIconItem();
    return Picture("thumbnail", folders[KindOf(*this)], thumbnailImages[0]);
}
std::pair<std::string, std::string> MarketPlaceItemData::GetBigImageItem() const {
    // Named big images of skins share one folder, whereas the fallback below keeps the icon's
    // folder, such as skin-building.
    static constexpr Folders folders = {"consumables", "decoration", "skin", "skin", "skin", ""};
    if (!gameImages.Empty()) return Picture("big-images", folders[KindOf(*this)], gameImages[0]);
    auto [folder, name] = GetIconItem();  // the game has them large, too
    // Only the middle of the path changes: market/mintIcon/skin becomes market/big-images/skin. An
    // empty folder stays empty, which still means no picture.
    return {Replace(folder, "mintIcon", "big-images"), name};
}
std::pair<std::string, std::string> MarketPlaceItemData::GetBackgroundImageItem() const {
    if (category != MarketItemCategory::SKIN) return {};
    // The folder is the colour's number, not its name: CANDY with type 5300 gives market/Banner/2
    // and 5300.
    return Picture("Banner", ToText(int(color)), ToText(IdItemConfig()));
}
