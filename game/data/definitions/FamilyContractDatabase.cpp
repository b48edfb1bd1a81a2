#include "game/data/definitions/FamilyContractDatabase.h"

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
    return currency == "flowers"         ? ResourceType::Flowers
           : currency == "rubies"        ? ResourceType::Gold
           : currency == "family_tokens" ? ResourceType::FamilyToken
                                         : ResourceType::Cash;
}
std::string FamilyContractData::Reward(const std::string& kind) const {
    auto reward = data.Find([&](auto& item) { return item.id == kind; });
    if (!reward) throw Error("the contract has no " + kind);
    return reward->param;
}

void FamilyContractDatabase::OnParseServerData(const Shared<ContractsData>& data) { UNBUILT; }
int FamilyContractDatabase::OnGetContractAmountByType(const std::string& type) const {
    auto entry = listOfContractTypes.Find([&](auto& contract) { return contract.id == type; });
    return entry ? entry->amount : 0;
}
Shared<Job> FamilyContractDatabase::GetJobDataById(const std::string& id) const { return UNBUILT; }
Shared<Job> FamilyContractDatabase::GetDebugJob() const { return contractData->jobs.First(); }
Ptr<FamilyContractData> FamilyContractDatabase::GetDataById(const std::string& id) const {
    for (auto& contract : availableContracts)
        if (contract->id == id) return contract;
    return nullptr;
}
