#include "game/events/live/EventData.h"

#include "game/data/definitions/UIDatabase.h"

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
FIELDS(RiseEventData_Data, premiumPassPrice, prizes)
FIELDS(RiseEventData, BASE(EventData), _data)
FIELDS(HolidayEventData_Chance, modifier, chance, audioFx)
FIELDS(HolidayEventData_Data, premiumPrice, prizes, chances)
FIELDS(HolidayEventData, BASE(EventData), tokenId, _data)
FIELDS(ChristmasEventData, BASE(EventData), _data)
FIELDS(AllianceWarData, BASE(EventData))

std::string EventData::Name() const { return UNBUILT; }
std::string EventData::Description() const { return UNBUILT; }

std::string ShowdownEventData_Rule::Name() const { return UNBUILT; }
std::string ShowdownEventData_Rule::Description() const { return UNBUILT; }
std::string ShowdownEventData_Rule::PointsName() const { return UNBUILT; }

Shared<ShowdownEventData_Rule> ShowdownEventData::GetRuleById(const std::string& id) const { return UNBUILT; }
void ShowdownEventData::Parse(const std::string& text) { UNBUILT; }

Shared<GemRollItem> GemRollEventData::GetGemRollItemByRoll(int roll) const { return UNBUILT; }
std::string GemRollEventData::DropChances() const { return UNBUILT; }

template <class Data>
static void ParseKind(Shared<Data>& data, const std::string& text) {
    data = New<Data>(FromJson<Data>(Json::Parse(text)));
}
void AllianceChallengeEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void DefenseEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void GatheringEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void RiseEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void HolidayEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void ChristmasEventData::Parse(const std::string& text) { ParseKind(_data, text); }
void DiceRollEventData::Parse(const std::string& text) {
    ParseKind(_data, text);
    requiredCoreLevel = _data->minHq;
}
void GemRollEventData::Parse(const std::string& text) {
    ParseKind(_data, text);
    requiredCoreLevel = _data->minHq;
}
