/*
 * Turns the configuration text of an event kind into typed data and answers questions about it.
 * The kinds with a configuration of their own override Parse, which replaces _data through one
 * shared helper. Some then pass values on: the showdown links its rules to the new data, and the
 * dice and gem rolls set requiredCoreLevel. Names and descriptions are looked up through Words by
 * key. The gem roll also finds the entry for the next roll and writes out the odds of its chest.
 */
#include "game/events/live/EventData.h"

#include "game/core/util/TextHelpers.h"
#include "game/data/definitions/ChestDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/gear/items/CollectionItem.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"

FIELDS(EventData, BASE(DataAsset), id, name, description, group, requiredCoreLevel, sortingPriority, notify, themeType,
       largeGraphic, smallGraphic, backgroundGraphics, backgroundGraphicsWidthStretch, useDynamicMetaGraphics,
       specialEffect, showInfoButtons, useCustomInfoFunction, iconOffset, smallIconOffset, disableBadge, disableTimer)
OPERATIONS(EventData, Parse)
FIELDS(ShowdownEventData_Item, itemId, amount, itemType, isPremium, gemValue)
FIELDS(ShowdownEventData_Reward, min, max, items)
FIELDS(ShowdownEventData_RuleData, bonus, points)
FIELDS(ShowdownEventData_Rule, id, icon, data)
FIELDS(ShowdownEventData_Data, bounty, battle, dailyQuest, rewards)
FIELDS(ShowdownEventData, BASE(EventData), _data, rules)
FIELDS(AllianceChallengeBonusesItem, tasks, amount, currency)
FIELDS(AllianceChallengeEventData_Data, duration, bonuses)
FIELDS(AllianceChallengeEventData, BASE(EventData), _data)
FIELDS(DefenseEventRewards, wave, itemId, amount, gemValue)
FIELDS(DefenseCoinsPriceData, amount, price)
FIELDS(DefenseEventData_DefenseCoinsData, refillTime, refillLimit, prices)
FIELDS(DefenseEventData_Data, rewards, waveRewards, missionId, coins)
FIELDS(DefenseEventData, BASE(EventData), _data)
FIELDS(DiceRollEventData_BonusCard, itemId, amount, picked, notify)
FIELDS(DiceRollEventData_RewardContainerItem, slot, itemId, amount, gemValue, discount)
FIELDS(DiceRollEventData_RewardContainer, rewards)
FIELDS(DiceRollEventData_DiceRollItemReward, item, amount)
FIELDS(DiceRollEventData_DiceRollBonusesItem, spins, itemId, amount)
FIELDS(DiceRollEventData_Data, minHq, duration, price, ticketsNeeded, doublePrice, cardsNeeded, visualIndex, rollLimit,
       limitActive, cards, basic, gold)
FIELDS(DiceRollEventData, BASE(EventData), _data)
FIELDS(GatheringEventData_Item, itemId, amount)
FIELDS(GatheringEventData_GatherData, items, level, requirement, value, claimed)
FIELDS(GatheringEventData_Data, levels, prizes)
FIELDS(GatheringEventData, BASE(EventData), _data, unknownHeroEvent, PopupTheme, ProgressBarTheme, gatherIcon)
FIELDS(GemRollItem, roll, price, best)
FIELDS(GemRollEventData_Data, minHq, maxRolls, rollReset, itemId, items)
FIELDS(GemRollEventData, BASE(EventData), _data, WorldIcon, EventAPI)
FIELDS(RiseEventData_Data, premiumPassPrice, product, prizes)
FIELDS(RiseEventData, BASE(EventData), _data)
FIELDS(HolidayEventData_Chance, modifier, chance, audioFx)
FIELDS(HolidayEventData_Data, premiumPrice, prizes, chances)
FIELDS(HolidayEventData, BASE(EventData), tokenId, _data)
FIELDS(ChristmasEventData, BASE(EventData), _data)
FIELDS(AllianceWarData, BASE(EventData))

std::string EventData::Name() const { return Words(name); }
std::string EventData::Description() const {
    // The Christmas challenge alone has its description in two entries, the second under the same
    // key with "_2" at the end. Both have to exist in the word list for the text to be whole.
    bool hasSecondPart = id == AllianceChallengeEventData::xmas_challenge_event;
    return hasSecondPart ? Beside(Words(description), Words(description + "_2"), "<br>") : Words(description);
}

// The id is part of the key, so the rule "bounty" is named by "rule_bounty_name". A new rule id
// needs its three entries, for name, description and points.
std::string ShowdownEventData_Rule::Name() const { return Words("rule_" + id + "_name"); }
std::string ShowdownEventData_Rule::Description() const { return Words("rule_" + id + "_description"); }
std::string ShowdownEventData_Rule::PointsName() const { return Words("rule_" + id + "_points"); }

Shared<ShowdownEventData_Rule> ShowdownEventData::GetRuleById(const std::string& id) const {
    // The parameter hides the event's own id, so the search goes by the rule's id. Without a match
    // the result is null, which callers have to expect.
    auto rule = rules.Find([&](auto& one) { return one->id == id; });
    return rule ? *rule : nullptr;
}

Shared<GemRollItem> GemRollEventData::GetGemRollItemByRoll(int roll) const {
    // roll counts the rolls already made, and entries are numbered from 1. With 5 entries, roll 0
    // gives entry 1, roll 4 gives entry 5, and roll 5 stays at entry 5. An empty list gives 0,
    // which finds nothing in it and ends in null.
    int next = Clamp(roll + 1, 0, _data->items.Count());
    auto item = _data->items.Find([&](auto& one) { return one->roll == next; });
    return item ? *item : nullptr;
}
std::string GemRollEventData::DropChances() const {
    auto chest = Database::Chests()->GetChestDataByID(_data->itemId);
    // The chest may be unknown or have no odds, and the text is empty then. The last test also
    // guards First() below.
    if (!chest || !chest->Data() || chest->Data()->rarity.Empty()) return "";
    auto& chances = chest->Data()->rarity.First().rarityChances;
    std::string text;
    auto add = [&](CollectionItemRarity rarity, const char* key, float chance) {
        if (chance <= 0) return;
        // The chance is already a percentage and is only rounded, with halves going to the even
        // number: 2.5 becomes 2% and 3.5 becomes 4%. The lines need not add up to 100, and a
        // chance of 0.4 still gets its line, as 0%.
        std::string line = Named(Words(key), Format("{0}%", ToInt(RoundHalfEven(chance))));
        std::string color = ColorUtility::ColorToHex(Database::Colors()->GetRarityColor(rarity));
        // The line break goes only between lines, so a rarity left out at the start leaves no
        // empty line.
        text = Beside(text, Format("<color=#{0}>{1}</color>", color, line), text.empty() ? "" : "\n");
    };
    add(CollectionItemRarity::common, "common", chances.common);
    add(CollectionItemRarity::rare, "rare", chances.rare);
    add(CollectionItemRarity::epic, "epic", chances.epic);
    add(CollectionItemRarity::legendary, "legendary", chances.legendary);
    return text;
}

template <class Data>
static void ParseKind(Shared<Data>& data, const std::string& text) {
    // Makes a new object instead of filling the old one, so nothing of an earlier configuration
    // stays. References taken before from getters such as Rewards() do not follow to the new
    // object and must be fetched again.
    data = New<Data>(FromJson<Data>(Json::Parse(text)));
}
void ShowdownEventData::Parse(const std::string& text) {
    ParseKind(_data, text);
    // The rules with their icons are not part of this text; they only get their numbers from it.
    // The links have to be set after every parse, as _data is a new object each time. A rule with
    // another id keeps the data it had.
    for (auto& rule : rules) {
        if (rule->id == "bounty") rule->data = _data->bounty;
        if (rule->id == "battle") rule->data = _data->battle;
        if (rule->id == "dailyQuest") rule->data = _data->dailyQuest;
    }
}
void AllianceChallengeEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void DefenseEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void GatheringEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void RiseEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void HolidayEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void ChristmasEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void DiceRollEventData::Parse(const std::string& text) {
    ParseKind(_data, text);
    // Read after the parse, as minHq comes from the new data. It replaces whatever level the
    // definition had before.
    requiredCoreLevel = _data->minHq;
}
void GemRollEventData::Parse(const std::string& text) {
    ParseKind(_data, text);
    requiredCoreLevel = _data->minHq;
}
