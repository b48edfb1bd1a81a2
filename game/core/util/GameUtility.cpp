/*
 * Turns ids, ranks, numbers and enum values into the sprites, names and texts that a screen shows,
 * and changes scene objects that may be missing. The functions are static and keep no changing
 * data here: they read the databases, the managers and the separators in Amounts at the time of
 * the call. Fixed item ids go through one constant table, which sprite, reward type and
 * description share. Whole numbers get their separators in InsertSpaces, and the formatting
 * functions for values, colours and ability tags build on one another above it. Most localized
 * texts start as a key put together here and end in Words.
 */
#include "game/core/util/GameUtility.h"

#include "base/Amounts.h"
#include "engine/motion/Tween.h"
#include "game/army/HeroesManager.h"
#include "game/army/heroes/HeroGear.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/AmountAbbreviations.h"
#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/CollectionDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/LeagueDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/League.h"
#include "game/economy/offers/ServerPackManager.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/rules/Leagues.h"
#include "game/rules/Prices.h"
#include "game/ui/localization/Words.h"

ENUM(ValueFormatType, Int, FloatTwoPoints, Percentage, String, Multiplier, Seconds, SecondsLong, Float)

// ---- Economy and progress -----------------------------------------------------------------------------------------

int GameUtility::ResourceToRubies(int64_t resources) { return Rules::ResourceToRubies(resources); }

// Gives a default League when the database knows no league for the rank. Otherwise the lowest rank
// of each division is collected in the order of the database, and Rules::DivisionOf works out the
// division from that list.
League GameUtility::RankToLeague(int rank) {
    auto data = Database::LeagueDatabase()->GetLeagueDataByRank(rank);
    if (!data) return League();
    List<int> lowestRanks;
    for (auto& division : data->divisions) lowestRanks.Add(division->min);
    return League(data->league, Rules::DivisionOf(rank, data->league, lowestRanks));
}

// The id alone decides what is removed; type has no influence.
void GameUtility::RemoveAttachmentById(const std::string& id, CapoAttachmentType type) {
    Managers::Attachments()->RemoveAttachmentDataByID(id);
}

// Takes a piece off its hero on both sides: the piece forgets the hero, then the hero's slot for
// that type is emptied. A piece that is unknown or belongs to nobody (assignedCapo 0) is left as
// it is.
void GameUtility::UnassignAttachmentById(const std::string& id, CapoAttachmentType type) {
    auto piece = Managers::Attachments()->GetAttachmentServerDataByID(id);
    if (!piece || piece->assignedCapo == 0) return;
    // The hero has to be looked up before the next line clears the id that leads to it.
    auto data = Managers::Heroes()->GetLocalHeroData(piece->assignedCapo);
    // Cleared before the hero is checked, so the piece becomes free even when the hero's data
    // can't be found.
    piece->assignedCapo = 0;
    auto hero = data ? data->ServerItem() : nullptr;
    if (!hero) return;
    // The caller's type picks the slot; it is not compared with the piece. With a wrong type
    // another slot would be emptied and this one would keep the id.
    if (type == CapoAttachmentType::WEAPON) hero->AssignedWeaponId = "";
    if (type == CapoAttachmentType::TORSO) hero->assignedTorsoArmor = "";
    if (type == CapoAttachmentType::LEGS) hero->assignedLegArmor = "";
    // Comes last, because the slots must already be empty when the hero is dressed again.
    HeroGear::Redress(*data);
}

// A season's word anywhere in the id is enough, so "pack_xmas_2" counts. Only ids without one are
// left to ServerPackManager.
bool GameUtility::IsSpecialPack(const std::string& packId) {
    for (auto season : {"blackfriday", "thanksgiving", "xmas", "valentine", "easter_special", "spring"})
        if (Contains(packId, season)) return true;
    return ServerPackManager::IsSpecialID(packId);
}

// Six hex digits without "#", white for the types not listed. GetColoredValue puts its colour into
// the tag as given, so a "#" has to be added before passing one of these on.
std::string GameUtility::GetColorByResourceType(ResourceType type) {
    switch (type) {
        case ResourceType::Cash:
            return "FFCF00";
        case ResourceType::Flowers:
            return "9747FF";
        case ResourceType::Shields:
            return "00AFE1";
        case ResourceType::Engineers:
            return "F6CA12";
        default:
            return "FFFFFF";
    }
}

// ---- Item ids -----------------------------------------------------------------------------------------------------

// What the fixed ids of currencies and tokens stand for.
struct FixedItem {
    // Compared as text, so "09" would not find "9".
    const char* id;
    // Empty where the id has no reward type.
    const char* rewardType;
    const char* description;  // null: the usual key
    Ref<Sprite> SpriteDatabase::*icon = nullptr;
    // -1 means none, since 0 is itself a rarity: id "9" uses it.
    int scrap = -1;        // has the icon of scrap of that rarity
    bool isToken = false;  // has the token's own icon
};
// GetKeySprite tries icon, then scrap, then isToken, so a row needs at most one of them. A row
// without any, such as "14", has a description but no sprite.
static constexpr FixedItem fixedItems[] = {
    {"2", "capoTokens", "item_capoTagDesc", &SpriteDatabase::iconCapoTokens},
    {"3", "artilleryTokens", "item_artilleryTagDesc", &SpriteDatabase::iconArtileryTokens},
    {"4", "familyTokens", "item_familyChipDesc", &SpriteDatabase::resourceFamilyTokens},
    {"5", "keys", "item_soldierTagDesc", &SpriteDatabase::followerTokenRareSmall},
    {"8", "keys", "item_capoTagRareDesc", &SpriteDatabase::skullTagSmall},
    {"9", "scrap", "item_weaponMaterialDesc", nullptr, 0},
    {"10", "keys", "item_soldierTagRareDesc", &SpriteDatabase::skullTagSmall},
    {"11", "keys", "item_artilleryTagRareDesc", &SpriteDatabase::skullTagSmall},
    {"14", "", "item_goldenTicketDesc"},
    {"18", "", "item_weaponMaterialDesc", nullptr, 1},
    {"19", "", "item_weaponMaterialDesc", nullptr, 2},
    {"20", "", "item_weaponMaterialDesc", nullptr, 3},
    {"25", "", "item_tournamentCoinDesc", nullptr, -1, true},
    {"90", "cash", "resource_Cash_info", &SpriteDatabase::resourceCash},
    {"91", "", "resource_Flowers_info", &SpriteDatabase::resourceEnergy},
    {"92", "", "item_goldDesc", &SpriteDatabase::resourceCredit},
    {"93", "", nullptr, &SpriteDatabase::resourcePower},
    {"98", "", nullptr, &SpriteDatabase::resourceFamilyCash},
    {"101", "", "item_gunsmithTokenDescription_common", nullptr, -1, true},
    {"102", "", "item_gunsmithTokenDescription_rare", nullptr, -1, true},
    {"103", "", "item_gunsmithTokenDescription_epic", nullptr, -1, true},
    {"104", "", "item_gunsmithTokenDescription_legendary", nullptr, -1, true},
    {"110", "", "item_christmas_balls_desc", nullptr, -1, true},
    {"111", "", "lucky_arcade_ticket_desc", nullptr, -1, true},
    {"112", "", "item_easter_eggs_desc", nullptr, -1, true},
    {"120", "", "item_120_desc", nullptr, -1, true},
};
// The result points into the constant table, so it stays valid for the whole run. Null means that
// the id has no row.
static Ptr<const FixedItem> FindFixedItem(const std::string& id) {
    for (auto& item : fixedItems)
        if (id == item.id) return &item;
    return nullptr;
}

Ptr<Sprite> GameUtility::GetKeySprite(const std::string& id) {
    auto item = FindFixedItem(id);
    if (!item) return nullptr;
    // The row holds a pointer to a member of SpriteDatabase, not a sprite. It is applied to the
    // database at each call, which lets the table be constant before any sprite exists.
    if (item->icon) return Database::Sprites()->*item->icon;
    if (item->scrap >= 0) return Database::Sprites()->GetScrapIconByRarity(CollectionItemRarity(item->scrap), true);
    // Only rows marked as tokens ask the collection database; a token missing there gives null,
    // like an unknown id.
    auto token = item->isToken ? Database::CollectionDatabase()->GetTokenByID(id) : nullptr;
    return token ? token->icon.Get() : nullptr;
}

// An empty text does not prove that the id is unknown: "14" has a row, but no reward type.
std::string GameUtility::GetRewardTypeByID(const std::string& id) {
    auto item = FindFixedItem(id);
    return item ? item->rewardType : "";
}

// Without a row, or with a null description, the key is made from the id in lower case: "93" gives
// "item_93_desc". The rarity does not affect the text.
std::string GameUtility::OnGetKeyDescription(const std::string& id, CollectionItemRarity rarity) {
    auto item = FindFixedItem(id);
    return Words(item && item->description ? item->description : "item_" + ToLower(id) + "_desc");
}

// Asks from the most exact source to the vaguest: the collection database, the item data of the
// manager, the fixed names of keys, and last the id itself read as the name of a type. The first
// source that knows the id decides.
CollectionItemType GameUtility::GetCollectionItemType(const std::string& id) {
    static const Set<std::string> keys{"honey",
                                       "gold",
                                       "rubies",
                                       "keys",
                                       "weapon_scraps",
                                       "capo_upgrade_tokens",
                                       "artillery_upgrade_tokens",
                                       "follower_upgrade_tokens",
                                       "capo_skull_token",
                                       "artillery_skull_token",
                                       "follower_skull_token",
                                       "gold_gunsmith_coin",
                                       "silver_gunsmith_coin"};
    CollectionItemType type;
    // An item the database knows never falls through to the later sources: an empty type becomes
    // other, an unreadable one none. So notSpecified is kept for ids that no source recognizes.
    if (auto known = Database::CollectionDatabase()->GetItemByID(id)) {
        if (known->type.empty()) return CollectionItemType::other;
        return TryParse(known->type, type) ? type : CollectionItemType::none;
    }
    if (auto item = Managers::Collection()->GetItemDataById(id)) return item->category();
    if (keys.Contains(id)) return CollectionItemType::keys;
    return TryParse(id, type, true) ? type : CollectionItemType::notSpecified;
}

// The multiplier is shown from 2 on; 1, 0 and negative ones leave just the name.
std::string GameUtility::GetTargetType(BuildingRace race, int multiplier) {
    return multiplier > 1 ? Format("{0} ({1}x)", race, multiplier) : ToText(race);
}

// "3,1,4,2" gives icon 3, color 1, border 4 and borderLevel 2. With fewer than four parts all stay
// 0, and parts after the fourth are ignored.
SquadIconParts GameUtility::SquadIconStringToData(const std::string& text) {
    auto parts = Split(text, ',');
    if (parts.Count() < 4) return {};
    // ToInt is the member of GameUtility here, so a part that can't be read as a number becomes 0.
    return {ToInt(parts[0]), ToInt(parts[1]), ToInt(parts[2]), ToInt(parts[3])};
}

std::string GameUtility::SquadTypeToName(int type) {
    // The position in the list is the type's number, so the order must not change: 2 is
    // "invite_only". Type 0 has an empty key and gives an empty text without a lookup.
    static const List<std::string> keys{"", "anyone_can_join", "invite_only", "closed"};
    std::string key = keys.Get(type);
    return key.empty() ? "" : Words(key);
}

std::string GameUtility::TournamentFrequencyToName(int frequency) {
    // Here too the position is the number, but 0 has a name of its own: 0 is "any", 3 is
    // "twice_a_week".
    static const List<std::string> keys{"any", "always", "never", "twice_a_week", "once_a_week", "rarely"};
    std::string key = keys.Get(frequency);
    return key.empty() ? "" : Words(key);
}

// ---- Things on the screen -----------------------------------------------------------------------------------------

void GameUtility::SafeActive(Ptr<SceneObject> object, bool on) {
    if (object) object->SetActive(on);
}
void GameUtility::SafeActive(Ptr<Component> component, bool on) {
    if (component) SafeActive(component->Object(), on);
}
void GameUtility::SafeActiveParent(Ptr<SceneObject> object, bool on) {
    // The parent may be null at the top of the scene; SafeActive checks for that.
    if (object) SafeActive(object->Parent(), on);
}
void GameUtility::SafeActiveParent(Ptr<Component> component, bool on) {
    if (component) SafeActiveParent(component->Object(), on);
}
void GameUtility::SafeText(Ptr<Label> label, const std::string& text) {
    if (label) label->SetText(text);
}
// Keeps the first six and the last four characters: "0x1234567890" becomes "0x1234....7890". An
// empty address shows "N/A". The lower bound of 0 keeps the second cut from starting before the
// text when it has fewer than four characters.
void GameUtility::SafeTextContract(Ptr<Label> label, const std::string& address) {
    int length = Length16(address);
    SafeText(label, length == 0 ? "N/A" : Cut16(address, 0, 6) + "...." + Cut16(address, std::max(length - 4, 0)));
}
void GameUtility::SafeTextColor(Ptr<Label> label, const Color& color) {
    if (label) label->SetColor(color);
}
void GameUtility::SafeTextColor(Ptr<Label> label, const std::string& hex) {
    SafeTextColor(label, ColorUtility::HexToColor(hex));
}
void GameUtility::SafeImgColor(Ptr<Image> image, const Color& color) {
    if (image) image->SetColor(color);
}
void GameUtility::SafeImgColor(Ptr<Image> image, const std::string& hex) {
    SafeImgColor(image, ColorUtility::HexToColor(hex));
}
// A missing sprite leaves the old picture in place, so this can't be used to clear an image.
// SafeTexture works the same way.
void GameUtility::SafeSprite(Ptr<Image> image, Ptr<Sprite> sprite) {
    if (image && sprite) image->SetSprite(sprite);
}
void GameUtility::SafeTexture(Ptr<RawImage> image, Ptr<Texture> texture) {
    if (image && texture) image->SetTexture(texture);
}

// Needs an object; it is not checked for null. The filter looks at a child's own switch, so
// children that are on are also returned when a parent is hidden.
List<SceneObject*> GameUtility::GetAllChilds(Ptr<SceneObject> object, bool takeWithChildActiveSelf) {
    auto children = object->Children();
    return takeWithChildActiveSelf ? children.Where([](Ptr<SceneObject> child) { return child->IsSelfActive(); })
                                   : children;
}

// Starts with the object's own name and puts each parent's name in front until there is no parent:
// "Canvas/Panel/Button". The object must not be null, as its name is read first.
std::string GameUtility::GetHierarchyPath(Ptr<SceneObject> object) {
    std::string path = object->name;
    while ((object = object->Parent())) path = object->name + "/" + path;
    return path;
}

static void ScaleFrame(Ptr<SceneObject> left, Ptr<SceneObject> right, Ptr<SceneObject> top, Ptr<SceneObject> bottom,
                       float to, engine::Ease ease) {
    // The left bar speaks for all four, so the bars must only be scaled together. When it already
    // has the wanted length, nothing is started, and repeated calls cost little.
    if (left->LocalScale().y == to) return;
    // Running tweens end first; otherwise growing and shrinking would both set the scale of the
    // same bar.
    for (auto bar : {left, right, top, bottom}) Tweens::Cancel(bar);
    // The side bars change their height and the other two their width, so the frame runs along its
    // edges.
    for (auto bar : {left, right}) Tweens::ScaleY(bar, to, 0.2f).Easing(ease);
    for (auto bar : {top, bottom}) Tweens::ScaleX(bar, to, 0.2f).Easing(ease);
}
void GameUtility::OnShowFrame(Ptr<SceneObject> left, Ptr<SceneObject> right, Ptr<SceneObject> top,
                              Ptr<SceneObject> bottom) {
    ScaleFrame(left, right, top, bottom, 1, engine::Ease::SineOut);
}
void GameUtility::OnHideFrame(Ptr<SceneObject> left, Ptr<SceneObject> right, Ptr<SceneObject> top,
                              Ptr<SceneObject> bottom) {
    ScaleFrame(left, right, top, bottom, 0, engine::Ease::SineIn);
}

// 5.882353 is 1 / 0.17, so with slowmoSpeed at 0.17 the product is about 1. The two numbers belong
// together: whoever changes slowmoSpeed has to change the factor too.
float GameUtility::DeltaTimescale() { return Time::Scale() > 0.5f ? 1 : slowmoSpeed * 5.882353f; }

// ---- Routines and lists -------------------------------------------------------------------------------------------

void GameUtility::StopCoroutine(Ptr<Component> component, const Routine& routine) { routine.Stop(); }

bool GameUtility::SafeCoroutineContext(Ptr<const Component> component) { return component && component->IsActive(); }

// The untyped half of ToEnum, which lets the template in the header stay a single cast.
int64_t GameUtility::ToEnumNumber(const Any& value, int64_t defaultValue, const std::type_info& type) {
    if (value.IsNone()) {
        // A missing value gives the smallest member, not defaultValue; that is used only when the
        // enum has no known names. The comparison is unsigned, so negative members rank behind the
        // positive ones.
        uint64_t first = UINT64_MAX;
        if (auto info = FindEnum(type))
            for (auto& name : info->names) first = std::min(first, uint64_t(name.value));
        return first == UINT64_MAX ? defaultValue : int64_t(first);
    }
    int64_t number;
    // Text that fits neither a name nor a number is logged and answered with the default; nothing
    // is thrown.
    if (EnumValue(type, value.Text(), true, number)) return number;
    Log::Error(Format("Cannot convert {0} to enum type {1}. Showing default value {2}.", value.Text(), TypeName(type),
                      EnumText(type, defaultValue)));
    return defaultValue;
}

// ---- Numbers and texts --------------------------------------------------------------------------------------------

std::string GameUtility::InsertSpaces(int groupSize, const std::string& text) {
    std::string grouped = text;
    // Keeps a separator from landing right behind the minus: "-123" starts at 1, which is not
    // above 1, and stays as it is.
    int first = StartsWith(text, "-") ? 1 : 0;
    // With groups of three only the group at the right end is sure to have three digits; the
    // distance between the further separators comes from Amounts.larger.
    for (int i = int(text.size()) - groupSize; i > first; i -= groupSize == 3 ? Amounts.larger : groupSize)
        grouped.insert(i, Amounts.group);
    return grouped;
}

std::string GameUtility::NumberToString(int64_t number) { return InsertSpaces(3, ToText(number)); }

std::string GameUtility::FormatNumber(float number) {
    // Whole values drop their decimals, others get two: 1234 becomes "1,234" and 1234.5
    // "1,234.50". The "::" is needed, because the member ToLong reads its number from text.
    return number == Truncate(number) ? NumberToString(::ToLong(number)) : Format("{0:N2}", number);
}
std::string GameUtility::FormatNumber(double number) {
    return number == Truncate(number) ? NumberToString(::ToLong(number)) : Format("{0:N2}", number);
}

std::string GameUtility::PowerToString(int64_t power, bool formatColor) {
    return PowerToString(ToText(power), formatColor);
}
std::string GameUtility::PowerToString(std::string power, bool formatColor) {
    // Separators already in the text are taken out first, so a power that was formatted before is
    // not grouped twice.
    std::string text = InsertSpaces(3, Replace(power, Amounts.group, ""));
    return formatColor ? "<color=#FFE200>" + text + "</color>" : text;
}

// An empty answer from Short means that the number has no short form, and it is then written out:
// 9999 gives "9,999", 10000 gives "10k".
std::string GameUtility::ShortNumber(int64_t number) {
    std::string text = AmountAbbreviations::Short(number);
    return text.empty() ? NumberToString(number) : text;
}

// The kinds that show whole numbers cut the fraction off: 1234.9 as Int is "1,234", 12.7 as
// Percentage is "12%". A percentage is not multiplied by 100, so it must come in as 12.7, not
// 0.127. FloatTwoPoints and String share the default with its two decimals.
std::string GameUtility::GetFormattedValue(float value, ValueFormatType type) {
    switch (type) {
        case ValueFormatType::Int:
            return NumberToString(::ToInt(value));
        case ValueFormatType::Percentage:
            return Format("{0}%", ::ToInt(value));
        case ValueFormatType::Multiplier:
            return Format("x{0}", ::ToInt(value));
        case ValueFormatType::Seconds:
        case ValueFormatType::SecondsLong:
            return TimeUtility::SecondsToReadableTime(::ToInt(value));
        case ValueFormatType::Float:
            return Format("{0:0.0}", value);
        default:
            return Format("{0:0.00}", value);
    }
}

// The plus is added whatever the value is, so usePositiveSign suits only values that are not
// negative. colorHex has to bring its own "#". A 5 as Multiplier with brackets shows "(+x5)" in
// its colour.
std::string GameUtility::GetColoredValue(float value, bool useBrackets, ValueFormatType valType,
                                         const std::string& colorHex, bool usePositiveSign) {
    std::string text = (usePositiveSign ? "+" : "") + GetFormattedValue(value, valType);
    return "<color=" + colorHex + ">" + (useBrackets ? "(" + text + ")" : text) + "</color>";
}

std::string GameUtility::ReplaceAbilityTag(const std::string& text, const std::string& tag, float value,
                                           ValueFormatType valueType, float actualValue,
                                           ValueFormatType actualDamageType, bool usePlusSign) {
    std::string shown = GetFormattedValue(value, valueType);
    // The second number appears only above 0, so 0 serves as "nothing to add". 3 with an actual 5
    // shows "3 (5)", the brackets in red.
    if (actualValue > 0)
        shown += std::string(" (<color=#d82f37>") + (usePlusSign ? "+" : "") +
                 GetFormattedValue(actualValue, actualDamageType) + "</color>)";
    // The nobr tag keeps both numbers on one line of the label.
    return Replace(text, tag, "<nobr>" + shown + "</nobr>");
}

// Below 1 there is no ending, and the number itself comes back as text.
std::string GameUtility::GetOrdinal(int value) {
    if (value < 1) return ToText(value);
    int last = value % 10, lastTwo = value % 100;
    // 11, 12 and 13 take "th" in spite of their last digit, in every hundred: 113 leaves 13 and
    // gets "th", while 21 leaves 21 and gets "st".
    bool teen = lastTwo >= 11 && lastTwo <= 13;
    return Words(teen        ? "ordinal_th"
                 : last == 1 ? "ordinal_st"
                 : last == 2 ? "ordinal_nd"
                 : last == 3 ? "ordinal_rd"
                             : "ordinal_th");
}

std::string GameUtility::TrimTextLengh(const std::string& text, int maxLengh) {
    // A text of exactly maxLengh characters is shortened as well: "abcdef" with 6 becomes
    // "abc...", with 7 it stays. Three places are given up for the dots, and the bound of 0 covers
    // limits below three.
    return Length16(text) < maxLengh ? text : Cut16(text, 0, std::max(maxLengh - 3, 0)) + "...";
}

std::string GameUtility::GetMonthName(int n) { return Words(Format("month_{0}", n)); }
std::string GameUtility::GetDayName(int n) { return Words(Format("day_{0}", n)); }
// Without the "::" the function would call itself.
std::string GameUtility::ToTitleCase(const std::string& text) { return ::ToTitleCase(text); }

// replaces and values are pairs by position. An empty key returns before the counts are compared,
// so only a real key can throw.
std::string GameUtility::FormatLocalize(const std::string& key, const List<std::string>& replaces,
                                        const List<std::string>& values) {
    if (key.empty()) return "";
    if (replaces.Count() != values.Count()) throw Error("Invalid replaces or values list");
    std::string text = Words(key);
    // The pairs are applied one after another to the same text, so a later one also changes what
    // an earlier one put in.
    for (int i = 0; i < replaces.Count(); i++) text = Replace(text, replaces[i], values[i]);
    return text;
}

std::string GameUtility::FormatLocalize(const std::string& key, const std::string& oldValue,
                                        const std::string& newValue) {
    return key.empty() ? "" : Replace(Words(key), oldValue, newValue);
}
