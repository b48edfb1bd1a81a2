/*
 * Turns the gift JSON of one type into one of the three item lists, with the level numbers as its
 * keys.
 */
#include "game/data/definitions/GiftDatabase.h"

ENUM(GiftType, Bronze, Silver, Gold)
FIELDS(FamilyGiftData, itemId, quantity, weight)
FIELDS(GiftRootArray, list)
FIELDS(FamilyGiftLevel, level, requiredPoints)
FIELDS(FamilyGiftLevelBase, levels)
FIELDS(FamilyGiftTypeCrate, giftType, requiredSpecialPoints, rolls, tier)
FIELDS(FamilyGiftTypeGift, expireHours, giftPoints, requiredValueFrom, requiredValueTo, specialGiftPoints, type)
FIELDS(FamilyGiftTypesBase, crates, gifts)
FIELDS(GiftDatabase, BASE(DataAsset), BronzeItems, SilverItems, GoldItems, levels, types)

void GiftDatabase::OnParseItems(const Json& gifts, GiftType type) {
    auto& items = type == GiftType::Bronze ? BronzeItems : type == GiftType::Silver ? SilverItems : GoldItems;
    items.Clear();
    // Levels must run from 1 without a gap: the keys 1, 2 and 4 give a count of 3, so level 3 is
    // asked for and throws.
    for (int level = 1; level <= gifts.Count(); level++) {
        Json list = gifts[ToText(level)];
        if (!list.IsList()) throw Error(Format("no gifts of level {0}", level));
        // Level 1 lands at index 0.
        items.Add(FromJson<GiftRootArray>(Json::Object("list", list)));
    }
}
