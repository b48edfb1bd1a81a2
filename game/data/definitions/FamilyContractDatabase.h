/*
 * Describes the timed contracts of a family: the server's tables, the definitions that they are
 * merged into, the reward tiers and the database that holds them. OnParseServerData copies price,
 * currency, cooldown and rewards into each definition with the same id and leaves its other fields
 * alone. The reward getters then read the merged list.
 */
#pragma once
#include "game/Game.h"

struct Job;
enum class CollectionItemRarity;
enum class ResourceType;

// ---- Timed jobs of a family, as the server describes them

struct CooldownData {
    std::string id;
    int64_t cooldown = 0;
};
struct AcquireData {
    std::string id;
    int price = 0;
    std::string currency;
};
struct RewardItemData {
    std::string id;
    // This is what the reward getters of FamilyContractData return; they don't read amount.
    std::string param;
    int amount = 0;
};
struct RewardData {
    std::string id;
    List<RewardItemData> data;
};
struct ContractsData {
    List<CooldownData> cooldowns;
    List<AcquireData> acquire;
    List<RewardData> rewards;
    List<Shared<Job>> jobs;
};

class FamilyContractData : public DataAsset {
public:
    int cooldownTime = 0;
    int price = 0;
    std::string currency;
    // Overwritten from the server's table, unlike cooldownTime.
    int64_t cooldown = 0;
    List<RewardItemData> data;
    std::string id;
    std::string title;
    std::string executionTime;
    int executionTimeValue = 0;
    std::string briefcaseId;
    Color colorBar;
    Ref<Sprite> headerSprite;
    Ref<Sprite> rewardSprite;
    std::string rewardText;

    // Worked out from the currency text on each call, so it follows a new parse at once.
    ResourceType priceType() const;
    std::string rewardItems() const { return Reward("unlockable_item"); }
    std::string rewardPoints() const { return Reward("contract_reward_points"); }
    // Here "family_tokens" is a kind of reward; as a currency the same text means
    // ResourceType::FamilyToken in priceType.
    std::string rewardFamilyCash() const { return Reward("family_tokens"); }

private:
    // Throws when the contract lacks the kind, and so do the three getters above.
    std::string Reward(const std::string& kind) const;
};

struct ContractReward {
    std::string rarity;
    int amount = 0;
};
class FamilyContractRewardTierData : public DataAsset {
public:
    int rewardPoints = 0;
    List<ContractReward> rewards;
    int tierId = 0;
    std::string tierName;
    std::string briefcaseId;
    CollectionItemRarity rarity{};
    Ref<Sprite> packageSprite;
};

struct ContractTypeData {
    std::string id;
    // Starts at 1 because an entry is made for the first job of its type.
    int amount = 1;
};

class FamilyContractDatabase : public DataAsset {
public:
    // GetJobDataById and GetDebugJob need it set.
    Shared<ContractsData> contractData;
    List<Ref<FamilyContractData>> availableContracts;
    List<Ref<FamilyContractRewardTierData>> contractRewardTiers;
    List<ContractTypeData> listOfContractTypes;

    void OnParseServerData(const Shared<ContractsData>& data);
    int OnGetContractAmountByType(const std::string& type) const;
    Shared<Job> GetJobDataById(const std::string& id) const;
    Shared<Job> GetDebugJob() const;
    Ptr<FamilyContractData> GetDataById(const std::string& id) const;
};

// ---- Shapes that no table holds

struct ItemIdAndAmount {
    std::string itemId;
    int amount = 0;
};
struct ContractTierRewardData {
    int tierId = 0;
    int rewardPoints = 0;
    List<ItemIdAndAmount> rewards;
};
