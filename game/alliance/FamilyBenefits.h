/*
 * Declares what the client keeps of a family's benefit tree: the bought levels by id, plus a
 * record per branch with its choices, its unlock time and the benefit members work on.
 * LoadHomeData takes this state in as JSON, and the add, update and remove calls change it piece
 * by piece afterwards. The const getters turn the stored levels into percentages, counts and times
 * for other code. Bought levels and running work are separate records with separate update calls,
 * so a change to one does not by itself change the other.
 */
#pragma once
#include "game/core/events/BaseBehaviour.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/world/objects/Building.h"

struct FamilyChipsRewardData;
struct UIWindowBenefitTree_NodeData;

enum class BenefitType { leadership = 0, economy = 1, social = 2 };

struct BenefitUserItemDataNew {
    std::string id;
    int level = 0;  // how many were bought

    BenefitUserItemDataNew() = default;
    explicit BenefitUserItemDataNew(const std::string& id) : id(id) {}
};
struct BenefitUserItemData {
    std::string id;
    int contribution = 0;

    BenefitUserItemData() = default;
    explicit BenefitUserItemData(const std::string& id) : id(id) {}
};
struct BenefitUserBranchData {
    std::string category;
    // Having no list and having an empty list are two different states, so test for a value before
    // reading it.
    std::optional<List<std::string>> pool;  // to choose from
    int64_t unlockTime = 0;
    // Null in a newly made branch; test it before reading the contribution.
    Shared<BenefitUserItemData> running;  // what members work on

    BenefitUserBranchData() = default;
    explicit BenefitUserBranchData(BenefitType type);
};

// What the family has bought in its tree, and what that is worth.
class FamilyBenefits : public BaseBehaviour {
public:
    Ref<FamilyBenefitDatabase> database;

    // The order follows the numbers of BenefitType: 0, 1, 2. Like a pool, the list may be absent
    // altogether.
    std::optional<List<Shared<BenefitUserBranchData>>> branches;  // leadership, economy, social
    Map<std::string, Shared<BenefitUserItemDataNew>> benefits;

    void LoadHomeData(const Json& json, const Json& projects = {});
    // Files the record under its own id, so data must not be null and its id must be set before
    // the call.
    void AddBenefitNew(const Shared<BenefitUserItemDataNew>& data) { benefits.Add(data->id, data); }
    void UpdateBenefit(const Shared<BenefitUserItemDataNew>& data);
    // What members work on: begun, brought on to so much, and given up.
    void AddBenefit(const Shared<BenefitUserItemData>& data);
    void SetContribution(const std::string& id, int contribution);
    void RemoveBenefit(const std::string& id);
    void UpdateCooldown(const std::string& category, int64_t unlockTime);
    void UpdateCooldownFromBenefitId(const std::string& benefitId, int64_t unlockTime);
    Shared<BenefitUserBranchData> GetBranch(const std::string& type) const;
    List<std::string> GetBenefitSelection(const std::string& category) const;
    void ClearPool(const std::string& category);

    // Gives null for an id that has no entry. It looks at bought benefits, not at what a branch is
    // running.
    Shared<BenefitUserItemDataNew> GetBenefitUserData(const std::string& id) const { return benefits.Get(id, nullptr); }
    bool BenefitIsUnlocked(const std::string& id) const;
    List<Shared<BenefitUserItemDataNew>> GetBenefitList(const std::string& category) const;
    Map<std::string, Shared<UIWindowBenefitTree_NodeData>> GetTreeNodeData() const;
    int GetFinishedBenefits(BenefitActionType type) const;
    int GetTotalBenefitCompleted(BenefitActionType type, int& value1) const;
    int GetMinimumTier(const std::string& type) const;
    std::string GetBenefitId(BenefitActionType type) const;
    bool IsTargetLinkUnlocked() const { return BenefitIsUnlocked("CDA1"); }
    bool CanRequestHelp(Velmo::Building::HRProcessType type) const;
    bool GetFamilyShopItemAvailability(int id) const;

    float GetBeneftiValueNewPercent(const std::string& id) const;
    float GetBeneftiValueNewPercent(BenefitActionType type) const;
    // The text argument picks the overload that takes an id, while the next getter passes an
    // action type and picks the other one.
    float GetResourceProductionBonus() const { return GetBeneftiValueNewPercent("ALA1"); }
    float GetBuildingTimeDiscount() const { return GetBeneftiValueNewPercent(BenefitActionType::BUILD_TIME); }
    // The result is the part to subtract, not the time that remains.
    float GetBenefitValueReducedTime(BenefitActionType type, float totalTime) const;  // to take off
    void GetTotalBenefitValues(const std::string& type, float& value1, float& value2, bool& isPercentage1,
                               bool& isPercentage2, int& totalCount, std::string& summaryName) const;
    void GetTotalBenefitValues(const std::string& type, float& value1, float& value2) const;
    void GetTotalBenefitValue(BenefitActionType type, float& value1) const;
    // The type of the caller's variable picks between this and the float overload, so changing
    // that variable from int to float silently calls the other one.
    void GetTotalBenefitValue(BenefitActionType type, int& value1) const;
    int GetBonusHelpRequests() const;
    int GetBonusFamilySize() const;
    float GetBuildingTime(float baseTime) const;
    float GetHelpRequestTimeCut(float baseTime) const;
    int GetMaxContributions() const;
    Shared<BenefitLevelData> GetCurrentContributionLevel() const;
    Shared<FamilyChipsRewardData> GetChipRewardLevel() const;
    int GetDonateRewardsChips() const;
    void GetBenefitTierInfo(int& points, int& required, int& currentLevel, int& NextLevel) const;
};
