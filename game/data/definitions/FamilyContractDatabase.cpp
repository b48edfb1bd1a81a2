/*
 * Joins the server's tables of prices, rewards and cooldowns into the contract definitions by id,
 * and counts the server's jobs by type. A contract that one of the tables lacks ends the parsing
 * with an error, whereas lookups by id answer null. The job lookups read contractData, so it has
 * to be set before them.
 */
#include "game/data/definitions/FamilyContractDatabase.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/events/jobs/JobManager.h"

FIELDS(CooldownData, id, cooldown)
FIELDS(AcquireData, id, price, currency)
FIELDS(RewardItemData, id, param, amount)
FIELDS(RewardData, id, data)
FIELDS(ContractsData, cooldowns, acquire, rewards, jobs)
FIELDS(FamilyContractData, BASE(DataAsset), cooldownTime, price, currency, cooldown, data, id, title, executionTime,
       executionTimeValue, briefcaseId, colorBar, headerSprite, rewardSprite, rewardText)
FIELDS(ContractReward, rarity, amount)
FIELDS(FamilyContractRewardTierData, BASE(DataAsset), rewardPoints, rewards, tierId, tierName, briefcaseId, rarity,
       packageSprite)
FIELDS(ContractTypeData, id, amount)
FIELDS(FamilyContractDatabase, BASE(DataAsset), contractData, availableContracts, contractRewardTiers,
       listOfContractTypes)
FIELDS(ItemIdAndAmount, itemId, amount)
FIELDS(ContractTierRewardData, tierId, rewardPoints, rewards)

ResourceType FamilyContractData::priceType() const {
    // The text "rubies" stands for ResourceType::Gold, and a currency not listed here counts as
    // Cash.
    return currency == "flowers"         ? ResourceType::Flowers
           : currency == "rubies"        ? ResourceType::Gold
           : currency == "family_tokens" ? ResourceType::FamilyToken
                                         : ResourceType::Cash;
}
std::string FamilyContractData::Reward(const std::string& kind) const {
    // The first entry of the kind counts, and its param is returned, not its amount. A missing
    // kind throws, so ask only for rewards that the contract has.
    auto reward = data.Find([&](auto& item) { return item.id == kind; });
    if (!reward) throw Error("the contract has no " + kind);
    return reward->param;
}

// Works for the three tables alike, as their entries all have an id. The reference points into the
// list, so it must not outlive it.
template <class Entry>
static const Entry& EntryOf(const List<Entry>& entries, const std::string& id) {
    auto entry = entries.Find([&](auto& one) { return one.id == id; });
    if (!entry) throw Error("the configuration lacks the contract " + id);
    return *entry;
}
void FamilyContractDatabase::OnParseServerData(const Shared<ContractsData>& data) {
    // Stored before the contracts are filled, so if an entry is missing below, the job lookups
    // already use the new tables.
    contractData = data;
    for (auto& contract : availableContracts) {
        auto& price = EntryOf(data->acquire, contract->id);
        contract->data = EntryOf(data->rewards, contract->id).data;
        contract->currency = price.currency;
        contract->price = price.price;
        contract->cooldown = EntryOf(data->cooldowns, contract->id).cooldown;
    }
    for (auto& job : data->jobs) {
        // The first job of a type adds an entry that starts at 1, and further ones raise it: from
        // an empty list, types a, b, a give 2 for a and 1 for b.
        if (auto known = listOfContractTypes.Find([&](auto& entry) { return entry.id == job->type; }))
            known->amount++;
        else
            listOfContractTypes.Add({job->type});
    }
}
int FamilyContractDatabase::OnGetContractAmountByType(const std::string& type) const {
    auto entry = listOfContractTypes.Find([&](auto& contract) { return contract.id == type; });
    return entry ? entry->amount : 0;
}
Shared<Job> FamilyContractDatabase::GetJobDataById(const std::string& id) const {
    for (auto& job : contractData->jobs)
        if (job->id == id) return job;
    return nullptr;
}
Shared<Job> FamilyContractDatabase::GetDebugJob() const { return contractData->jobs.First(); }
// Searches the asset's definitions, not the server's tables, so a contract that only the server
// knows gives null.
Ptr<FamilyContractData> FamilyContractDatabase::GetDataById(const std::string& id) const {
    for (auto& contract : availableContracts)
        if (contract->id == id) return contract;
    return nullptr;
}
