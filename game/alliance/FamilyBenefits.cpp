#include "game/alliance/FamilyBenefits.h"

#include "game/data/definitions/FamilyDatabase.h"

ENUM(BenefitType, leadership, economy, social)
FIELDS(BenefitUserItemDataNew, id, level)
FIELDS(BenefitUserItemData, id, contribution)
FIELDS(BenefitUserBranchData, category, unlockTime)
FIELDS(FamilyBenefits, BASE(BaseBehaviour), database)

BenefitUserBranchData::BenefitUserBranchData(BenefitType type) : category(ToText(type)) {}

void FamilyBenefits::LoadHomeData(const Json& json) { UNBUILT; }
void FamilyBenefits::UpdateBenefit(const Shared<BenefitUserItemDataNew>& data) {
    if (auto known = GetBenefitUserData(data->id))
        known->level = data->level;
    else
        AddBenefitNew(data);
}
void FamilyBenefits::UpdateCooldown(const std::string& category, int64_t unlockTime) {
    if (auto branch = GetBranch(category)) branch->unlockTime = unlockTime;
}
void FamilyBenefits::UpdateCooldownFromBenefitId(const std::string& benefitId, int64_t unlockTime) { UNBUILT; }
Shared<BenefitUserBranchData> FamilyBenefits::GetBranch(const std::string& type) const {
    if (!branches) return nullptr;
    auto found = branches->Find([&](auto& branch) { return branch->category == type; });
    return found ? *found : nullptr;
}
List<std::string> FamilyBenefits::GetBenefitSelection(const std::string& category) const {
    auto branch = GetBranch(category);
    return branch && branch->pool ? *branch->pool : List<std::string>();
}
void FamilyBenefits::ClearPool(const std::string& category) {
    if (auto branch = GetBranch(category)) branch->pool = List<std::string>();
}
bool FamilyBenefits::BenefitIsUnlocked(const std::string& id) const {
    auto data = GetBenefitUserData(id);
    return data && data->level > 0;
}
List<Shared<BenefitUserItemDataNew>> FamilyBenefits::GetBenefitList(const std::string& category) const {
    return UNBUILT;
}
Map<std::string, Shared<UIWindowBenefitTree_NodeData>> FamilyBenefits::GetTreeNodeData() const { return UNBUILT; }
int FamilyBenefits::GetFinishedBenefits(BenefitActionType type) const { return UNBUILT; }
int FamilyBenefits::GetTotalBenefitCompleted(BenefitActionType type, int& value1) const { return UNBUILT; }
int FamilyBenefits::GetMinimumTier(const std::string& type) const { return UNBUILT; }
std::string FamilyBenefits::GetBenefitId(BenefitActionType type) const { return UNBUILT; }
bool FamilyBenefits::CanRequestHelp(Velmo::Building::HRProcessType type) const {
    using Kind = Velmo::Building::HRProcessType;
    return type == Kind::Building ? BenefitIsUnlocked("ADA1") : type == Kind::Troops && BenefitIsUnlocked("AGA1");
}
bool FamilyBenefits::GetFamilyShopItemAvailability(int id) const { return UNBUILT; }
float FamilyBenefits::GetBeneftiValueNewPercent(const std::string& id) const { return UNBUILT; }
float FamilyBenefits::GetBeneftiValueNewPercent(BenefitActionType type) const { return UNBUILT; }
float FamilyBenefits::GetBenefitValueReducedTime(BenefitActionType type, float totalTime) const { return UNBUILT; }
void FamilyBenefits::GetTotalBenefitValues(const std::string& type, float& value1, float& value2, bool& isPercentage1,
                                           bool& isPercentage2, int& totalCount, std::string& summaryName) const {
    UNBUILT;
}
void FamilyBenefits::GetTotalBenefitValues(const std::string& type, float& value1, float& value2) const { UNBUILT; }
void FamilyBenefits::GetTotalBenefitValue(BenefitActionType type, float& value1) const { UNBUILT; }
void FamilyBenefits::GetTotalBenefitValue(BenefitActionType type, int& value1) const { UNBUILT; }
int FamilyBenefits::GetBonusHelpRequests() const { return UNBUILT; }
int FamilyBenefits::GetBonusFamilySize() const { return UNBUILT; }
float FamilyBenefits::GetBuildingTime(float baseTime) const { return UNBUILT; }
float FamilyBenefits::GetHelpRequestTimeCut(float baseTime) const { return UNBUILT; }
int FamilyBenefits::GetMaxContributions() const { return UNBUILT; }
Shared<BenefitLevelData> FamilyBenefits::GetCurrentContributionLevel() const { return UNBUILT; }
Shared<FamilyChipsRewardData> FamilyBenefits::GetChipRewardLevel() const { return UNBUILT; }
int FamilyBenefits::GetDonateRewardsChips() const { return GetChipRewardLevel()->contributions; }
void FamilyBenefits::GetBenefitTierInfo(int& points, int& required, int& currentLevel, int& NextLevel) const {
    UNBUILT;
}
