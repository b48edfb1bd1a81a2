/*
 * Defines the data of family events: the buffs that are bought into numbered spots, the prices of
 * those spots, the events themselves and the rewards by tier. The JSON structs nest as modifier,
 * spots, buffs, and a whole JSON_FamilyMod enters through FamilyEventDatabase. The buff and price
 * classes take their server values one slot at a time. Spots are counted from 1 in the server's
 * data but the price lists start at 0, so spot 1 belongs to index 0.
 */
#pragma once
#include "game/Game.h"

// ---- The server's modifiers

struct JSON_FamilyModBuff {
    std::string buff;
    List<int> values;  // the power from which each rarity begins
};
struct JSON_FamilyModSpot {
    int acquirePrice = 0;
    int rerollPrice = 0;
    int spot = 0;  // counted from 1
    List<JSON_FamilyModBuff> buffs;
};
struct JSON_FamilyMod {
    List<JSON_FamilyModSpot> spots;
};

// ---- A family event with buffs that are bought into numbered spots

class FamilyEventBuff : public DataAsset {
public:
    struct RarityList {
        List<int> list;
    };

    std::string id;
    std::string title;
    std::string desc;
    Ref<Sprite> resourceIcon;
    List<Ref<Sprite>> listOfRarityIcons;
    List<RarityList> listOfRarity;  // by spot
    List<int> listOfMaxRarity;      // sums over the spots
    bool cleanupDone = false;

    void OnParseServerData(int slot, const List<int>& thresholds);
    Ptr<Sprite> OnGetRaritySprite(int slot, int power) const;
    Ptr<Sprite> OnGetRaritySpriteByTotalPower(int power) const;
    std::string OnGetInfoText(int power) const;
};
class FamilyEventData : public DataAsset {
public:
    std::string id;
    std::string title;
    std::string desc;
    int time = 0;
    Ref<Sprite> icon;
};
class FamilyEventReward : public DataAsset {
public:
    int tier = 0;
    int pointsReq = 0;
    std::string desc;
    Ref<Sprite> icon;
};
class FamilyEventEconomic : public DataAsset {
public:
    List<int> listOfAssignPrices;  // by spot from 0
    List<int> listOfRerollPrices;

    int OnGetAssignPrice(int slot) const { return listOfAssignPrices[slot]; }
    int OnGetRerollPrice(int slot) const { return listOfRerollPrices[slot]; }
    // Overwrites an entry that must already exist; the list isn't grown here. The same holds for
    // the reroll price.
    void OnParseAssignPrice(int slot, int amount) { listOfAssignPrices[slot] = amount; }
    void OnParseRerollPrice(int slot, int amount) { listOfRerollPrices[slot] = amount; }
};

class FamilyEventDatabase : public DataAsset {
public:
    List<Ref<FamilyEventBuff>> listOfBuffs;
    List<Ref<FamilyEventData>> listOfEvents;
    List<Ref<FamilyEventReward>> listOfRewards;
    Ref<FamilyEventEconomic> economic;

    Ptr<FamilyEventBuff> OnGetBuffByID(const std::string& id) const;  // a part of the id is enough, as for the next
    Ptr<FamilyEventData> OnGetEventByID(const std::string& id) const;
    // The tier is the position in the list, counted from 0; the reward's own `tier` field isn't
    // consulted.
    Ptr<FamilyEventReward> OnGetReward(int tier) const { return listOfRewards[tier]; }
    // True once the tier is past the last reward: with 5 rewards, tier 4 gives false and tier 5
    // gives true. Check it before OnGetReward, which indexes without a test.
    bool MaxEventRewardTier(int tier) const { return tier >= listOfRewards.Count(); }
    Ptr<FamilyEventReward> OnGetRewardByPoints(int points) const;
    void OnParseServerData(const JSON_FamilyMod& configuration);
};
