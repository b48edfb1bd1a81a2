/*
 * Spreads the server's modifier configuration, spot by spot, over prices and buffs, and picks
 * buffs, events, rewards and rarity icons. Each buff keeps the thresholds of every slot it is
 * given and also adds them up over the slots. The icon of a single modifier comes from its slot's
 * thresholds, that of the total power from the sums.
 */
#include "game/data/definitions/FamilyEventDatabase.h"

FIELDS(JSON_FamilyModBuff, buff, values)
FIELDS(JSON_FamilyModSpot, acquirePrice, rerollPrice, spot, buffs)
FIELDS(JSON_FamilyMod, spots)
FIELDS(FamilyEventBuff, BASE(DataAsset), id, title, desc, resourceIcon, listOfRarityIcons, listOfRarity,
       listOfMaxRarity)
FIELDS(FamilyEventBuff::RarityList, list)
FIELDS(FamilyEventData, BASE(DataAsset), id, title, desc, time, icon)
FIELDS(FamilyEventReward, BASE(DataAsset), tier, pointsReq, desc, icon)
FIELDS(FamilyEventEconomic, BASE(DataAsset), listOfAssignPrices, listOfRerollPrices)
FIELDS(FamilyEventDatabase, BASE(DataAsset), listOfBuffs, listOfEvents, listOfRewards, economic)

void FamilyEventBuff::OnParseServerData(int slot, const List<int>& thresholds) {
    listOfRarity[slot].list = thresholds;
    // The sums are zeroed once, before the first slot is added, so that the following slots add
    // up: 5, 10 and then 3, 6 give 8, 16.
    if (!cleanupDone)
        for (auto& sum : listOfMaxRarity) sum = 0;
    cleanupDone = true;
    // Each slot needs at least as many thresholds as there are sums.
    for (int i = 0; i < listOfMaxRarity.Count(); i++) listOfMaxRarity[i] += thresholds[i];
}
Ptr<Sprite> FamilyEventBuff::OnGetRaritySprite(int slot, int power) const {
    auto& thresholds = listOfRarity[slot].list;
    int step = 0;
    // The last threshold reached decides: with 5, 10, 20 a power of 12 gives step 1, and a power
    // below 10 gives step 0, even if it is below 5.
    for (int i = 0; i < thresholds.Count(); i++)
        if (thresholds[i] <= power) step = i;
    return listOfRarityIcons[step];
}
Ptr<Sprite> FamilyEventBuff::OnGetRaritySpriteByTotalPower(int power) const {
    int step = 0;
    // Here reaching a sum already leads to the next icon, and the last sum isn't tested: with 8,
    // 16, 24 a power of 8 gives step 1 and 16 or more gives step 2.
    for (int i = 0; i < listOfMaxRarity.Count() - 1; i++)
        if (listOfMaxRarity[i] <= power) step = i + 1;
    return listOfRarityIcons[step];
}
std::string FamilyEventBuff::OnGetInfoText(int power) const {
    static constexpr const char* texts[][3] = {{"competitive", "+", "Event Points"},
                                               {"cooldown", "-", "Cooldown"},
                                               {"currency", "+", "Modifier Points"},
                                               {"expire_time", "+", "Expiere Time"},
                                               {"price", "-", "Contract Price"}};
    // The id must match exactly: "price" with power 10 shows "-10%" and "Contract Price". Other
    // ids get an empty text.
    for (auto& [kind, sign, text] : texts)
        if (id == kind) return Format("<b><color=#93f64e>{0}{1}%</color><b> {2}", sign, power, text);
    return "";
}

Ptr<FamilyEventBuff> FamilyEventDatabase::OnGetBuffByID(const std::string& id) const {
    // Part of an id is enough, so "price" would also find "contract_price"; the first match in the
    // list wins.
    for (auto& buff : listOfBuffs)
        if (Contains(buff->id, id)) return buff;
    return nullptr;
}
Ptr<FamilyEventData> FamilyEventDatabase::OnGetEventByID(const std::string& id) const {
    for (auto& event : listOfEvents)
        if (Contains(event->id, id)) return event;
    return nullptr;
}
Ptr<FamilyEventReward> FamilyEventDatabase::OnGetRewardByPoints(int points) const {
    // Finds the next reward still to be earned, provided that they are listed by rising points:
    // with 100, 200, 300, exactly 100 points give the second, and 300 or more the last.
    for (auto& reward : listOfRewards)
        if (reward->pointsReq > points) return reward;
    return listOfRewards.Last();
}
void FamilyEventDatabase::OnParseServerData(const JSON_FamilyMod& configuration) {
    for (auto& spot : configuration.spots) {
        // Spots count from 1 and slots from 0, so spot 1 fills index 0.
        int slot = spot.spot - 1;
        economic->OnParseAssignPrice(slot, spot.acquirePrice);
        economic->OnParseRerollPrice(slot, spot.rerollPrice);
        for (auto& entry : spot.buffs)
            if (auto buff = OnGetBuffByID(entry.buff)) buff->OnParseServerData(slot, entry.values);
    }
}
