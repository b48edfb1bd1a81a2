/*
 * Holds the possible contents of family gifts, one list per gift type with an entry for each
 * level, beside the level thresholds and the rules for crates and gifts.
 */
#pragma once
#include "game/Game.h"

enum class GiftType { Bronze = 0, Silver = 1, Gold = 2 };

struct FamilyGiftData {
    std::string itemId;
    int quantity = 0;
    int weight = 0;  // its share of the chance
};
struct GiftRootArray {
    List<FamilyGiftData> list;
};
struct FamilyGiftLevel {
    int level = 0;
    int requiredPoints = 0;
};
struct FamilyGiftLevelBase {
    List<FamilyGiftLevel> levels;
};
struct FamilyGiftTypeCrate {
    std::string giftType;
    int requiredSpecialPoints = 0;
    int rolls = 0;
    int tier = 0;
};
struct FamilyGiftTypeGift {
    int expireHours = 0;
    int giftPoints = 0;
    int requiredValueFrom = 0;
    int requiredValueTo = 0;
    int specialGiftPoints = 0;
    std::string type;
};
struct FamilyGiftTypesBase {
    List<FamilyGiftTypeCrate> crates;
    List<FamilyGiftTypeGift> gifts;
};

// What family gifts hold, by their level.
class GiftDatabase : public DataAsset {
public:
    // The index is the level minus 1, so the items of level 3 are at index 2.
    List<GiftRootArray> BronzeItems;
    List<GiftRootArray> SilverItems;
    List<GiftRootArray> GoldItems;
    Shared<FamilyGiftLevelBase> levels;
    Shared<FamilyGiftTypesBase> types;

    // Replaces the list of the given type and leaves the other two as they are.
    void OnParseItems(const Json& gifts, GiftType type);
};
