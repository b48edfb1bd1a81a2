/*
 * Keeps what the family has bought and is working on, and works out what it is worth. LoadHomeData
 * fills both parts: the branches, each with a running project, a pool to choose from and an unlock
 * time, and the map of benefits with their levels. Later calls change single entries. The values
 * are computed anew on each call by joining the levels with their definitions in the database, so
 * nothing needs refreshing when a level changes.
 */
#include "game/alliance/FamilyBenefits.h"

#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowBenefitTree.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/gear/items/CollectionItem.h"
#include "game/gear/items/CollectionMananager.h"
#include "game/rules/Families.h"

// The names double as keys: a branch gets its category from them as text, and GetBranch compares
// that text with the category in the definitions and the server's data.
ENUM(BenefitType, leadership, economy, social)
FIELDS(BenefitUserItemDataNew, id, level)
FIELDS(BenefitUserItemData, id, contribution)
FIELDS(BenefitUserBranchData, category, unlockTime)
FIELDS(FamilyBenefits, BASE(BaseBehaviour), database)

BenefitUserBranchData::BenefitUserBranchData(BenefitType type) : category(ToText(type)) {}

// Starts from scratch: new branches and an empty map, so nothing from an earlier load remains. The
// branches must exist before the projects are read, because each project is put into the branch of
// its category.
void FamilyBenefits::LoadHomeData(const Json& json, const Json& projects) {
    branches.emplace();
    for (auto type : {BenefitType::leadership, BenefitType::economy, BenefitType::social})
        branches->Add(New<BenefitUserBranchData>(type));
    benefits.Clear();
    for (auto& benefit : json.Items())
        UpdateBenefit(New<BenefitUserItemDataNew>(FromJson<BenefitUserItemDataNew>(benefit)));
    for (auto& project : projects.Items()) {
        auto branch = GetBranch(project["category"].Text());
        branch->pool = FromJson<List<std::string>>(project["pool"]);
        branch->unlockTime = project["unlockTime"].Long();
        // An entry without an id still brings the pool and the unlock time of its branch, but
        // nothing is running there.
        if (!project["id"].Text().empty())
            branch->running = New<BenefitUserItemData>(FromJson<BenefitUserItemData>(project));
    }
}

// ---- What members work on ------------------------------------------------------------------------------------------

static Shared<BenefitUserBranchData> BranchOf(const FamilyBenefits& model, const std::string& benefit) {
    // The branch is found through the definition, since the messages name just the benefit. Null
    // when the database isn't there, the benefit is unknown or the branches aren't loaded.
    auto definition = model.database ? model.database->GetBenefit(benefit) : nullptr;
    return definition ? model.GetBranch(definition->category) : nullptr;
}
// A branch has one running project, so a new one takes the place of the old. The pool is emptied
// because the choice has been made.
void FamilyBenefits::AddBenefit(const Shared<BenefitUserItemData>& data) {
    auto branch = BranchOf(*this, data->id);
    if (!branch) return;
    branch->running = data;
    ClearPool(branch->category);
}
void FamilyBenefits::SetContribution(const std::string& id, int contribution) {
    auto branch = BranchOf(*this, id);
    // News about a benefit that isn't the running one is ignored.
    if (!branch || !branch->running || branch->running->id != id) return;
    branch->running->contribution = contribution;
    // The database is there at this point, or BranchOf would have found nothing. With a goal of
    // 100, a contribution of 99 keeps the project running and 100 ends it. The level isn't raised
    // here; that is left to UpdateBenefit.
    if (contribution >= database->GetBenefit(id)->contributionGoal) branch->running = nullptr;
}
void FamilyBenefits::RemoveBenefit(const std::string& id) {
    auto branch = BranchOf(*this, id);
    // The id is compared so that removing one benefit can't stop another that runs in the same
    // branch.
    if (branch && branch->running && branch->running->id == id) branch->running = nullptr;
}

void FamilyBenefits::UpdateBenefit(const Shared<BenefitUserItemDataNew>& data) {
    // The level is replaced, not added to. A known entry is changed in place, and only an unknown
    // one is added.
    if (auto known = GetBenefitUserData(data->id))
        known->level = data->level;
    else
        AddBenefitNew(data);
}
void FamilyBenefits::UpdateCooldown(const std::string& category, int64_t unlockTime) {
    if (auto branch = GetBranch(category)) branch->unlockTime = unlockTime;
}
void FamilyBenefits::UpdateCooldownFromBenefitId(const std::string& benefitId, int64_t unlockTime) {
    if (auto definition = database->GetBenefit(benefitId)) UpdateCooldown(definition->category, unlockTime);
}
Shared<BenefitUserBranchData> FamilyBenefits::GetBranch(const std::string& type) const {
    // Null before the home data is loaded as well as for an unknown category, so callers have to
    // check.
    if (!branches) return nullptr;
    auto found = branches->Find([&](auto& branch) { return branch->category == type; });
    return found ? *found : nullptr;
}
List<std::string> FamilyBenefits::GetBenefitSelection(const std::string& category) const {
    auto branch = GetBranch(category);
    // A missing branch, a missing pool and an empty pool all give an empty list.
    return branch && branch->pool ? *branch->pool : List<std::string>();
}
void FamilyBenefits::ClearPool(const std::string& category) {
    if (auto branch = GetBranch(category)) branch->pool = List<std::string>();
}
bool FamilyBenefits::BenefitIsUnlocked(const std::string& id) const {
    auto data = GetBenefitUserData(id);
    // An entry in the map isn't enough, since its level may be 0.
    return data && data->level > 0;
}

// ---- What was bought -----------------------------------------------------------------------------------------------

struct BoughtBenefit {
    Shared<BenefitUserItemDataNew> data;
    Shared<BenefitItemData> definition;

    float Value() const {
        List<std::string> values;
        // The whole list of levels is passed on along with the bought level, and the rule picks
        // the value from them.
        for (auto& level : definition->levels) values.Add(level->value);
        return Rules::BenefitValue(values, data->level);
    }
};
// Benefits that nobody knows any more count for nothing.
template <class Test>
static List<BoughtBenefit> Bought(const FamilyBenefits& model, Test test) {
    List<BoughtBenefit> found;
    // Entries at level 0 are included. Whoever needs only those really bought must check the
    // level, as GetTotalBenefitValues does.
    for (auto& [id, data] : model.benefits) {
        auto definition = model.database ? model.database->GetBenefit(id) : nullptr;
        if (definition && test(*definition)) found.Add({data, definition});
    }
    return found;
}
static List<BoughtBenefit> BoughtFor(const FamilyBenefits& model, const std::string& action) {
    return Bought(model, [&](auto& definition) { return definition.actionKey == action; });
}

List<Shared<BenefitUserItemDataNew>> FamilyBenefits::GetBenefitList(const std::string& category) const {
    List<Shared<BenefitUserItemDataNew>> list;
    for (auto& one : Bought(*this, [&](auto& definition) { return definition.category == category; }))
        list.Add(one.data);
    return list;
}
Map<std::string, Shared<UIWindowBenefitTree_NodeData>> FamilyBenefits::GetTreeNodeData() const {
    Map<std::string, Shared<UIWindowBenefitTree_NodeData>> nodes;
    // Goes through the definitions and not the bought benefits, so the tree also has nodes for
    // what nobody has bought yet. Those keep the default level.
    for (auto& [id, definition] : database->benefitMap) {
        auto node = New<UIWindowBenefitTree_NodeData>();
        node->id = id;
        node->requirements = definition->prereq;
        node->category = definition->category;
        if (auto bought = GetBenefitUserData(id)) node->level = bought->level;
        node->maxLevel = definition->MaxLevel();
        nodes.Set(id, node);
    }
    return nodes;
}
int FamilyBenefits::GetFinishedBenefits(BenefitActionType type) const {
    int levels = 0;
    // Adds up levels, not benefits: two benefits at levels 2 and 3 give 5. A negative level counts
    // as 0.
    for (auto& one : BoughtFor(*this, ToText(type))) levels += std::max(0, one.data->level);
    return levels;
}
int FamilyBenefits::GetTotalBenefitCompleted(BenefitActionType type, int& value1) const {
    return value1 = GetFinishedBenefits(type);
}
int FamilyBenefits::GetMinimumTier(const std::string& type) const {
    // Stays at INT_MAX when no benefit has this action, which callers must expect.
    int lowest = INT_MAX;
    for (auto& definition : database->data.benefits)
        if (definition->actionKey == type) lowest = std::min(lowest, definition->tier);
    return lowest;
}
std::string FamilyBenefits::GetBenefitId(BenefitActionType type) const {
    if (database)
        for (auto& [id, definition] : database->benefitMap)
            if (definition->actionKey == ToText(type) && benefits.Contains(id)) return id;
    return "";
}
bool FamilyBenefits::CanRequestHelp(Velmo::Building::HRProcessType type) const {
    using Kind = Velmo::Building::HRProcessType;
    // Kinds other than buildings and troops can't ask for help at all.
    return type == Kind::Building ? BenefitIsUnlocked("ADA1") : type == Kind::Troops && BenefitIsUnlocked("AGA1");
}
bool FamilyBenefits::GetFamilyShopItemAvailability(int id) const {
    static const Map<CollectionItemType, std::string> benefitFor{{CollectionItemType::boosters, "BPB1"},
                                                                 {CollectionItemType::vip_items, "BUB1"},
                                                                 {CollectionItemType::power_packs, "BTB1"},
                                                                 {CollectionItemType::gear_packs, "BRB1"},
                                                                 {CollectionItemType::gold_packs, "BSB1"}};
    // The item must be known, and the benefit that belongs to its category must be unlocked.
    auto item = Managers::Collection()->GetItemDataById(ToText(id));
    return item && BenefitIsUnlocked(benefitFor.Get(item->category(), ""));
}

// ---- What it is worth ----------------------------------------------------------------------------------------------

float FamilyBenefits::GetBeneftiValueNewPercent(const std::string& id) const {
    auto data = GetBenefitUserData(id);
    // The definition is looked up only for a benefit the family has, so one it lacks is worth 0.
    auto definition = data && database ? database->GetBenefit(id) : nullptr;
    return definition ? BoughtBenefit{data, definition}.Value() : 0;
}
// A privilege of the same name does the same.
static float PrivilegeValue(BenefitActionType type) {
    auto privilege = Player::Family()->GetFamilyPerkById(ToText(type));
    auto definition = privilege ? Database::Family()->GetPerkDataById(privilege->id) : nullptr;
    // Turns the percentage into a share, so that it can be added to the values of the benefits.
    return definition ? definition->GetCurrentLevelData()->timeToReduceInPercents / 100 : 0;
}
float FamilyBenefits::GetBeneftiValueNewPercent(BenefitActionType type) const {
    // Without a family neither privileges nor benefits count, even if some are still loaded.
    if (!Player::hasFamily()) return 0;
    float sum = PrivilegeValue(type);
    for (auto& one : Bought(*this, [&](auto& definition) { return definition.actionType == type; })) sum += one.Value();
    return sum;
}
float FamilyBenefits::GetBenefitValueReducedTime(BenefitActionType type, float totalTime) const {
    float time = 0;
    // Each share is taken from the full time and not from what is left: 0.1 and 0.05 of 1000 give
    // 150. Privileges aren't included.
    for (auto& one : BoughtFor(*this, ToText(type))) time += one.Value() * totalTime;
    return time;
}
void FamilyBenefits::GetTotalBenefitValues(const std::string& type, float& value1, float& value2, bool& isPercentage1,
                                           bool& isPercentage2, int& totalCount, std::string& summaryName) const {
    // Everything is reset first, because the loop may find nothing and callers pass variables
    // without a value.
    value1 = value2 = 0;
    isPercentage1 = isPercentage2 = false;
    totalCount = 0;
    auto action = database->GetAction(type);
    // The name of the action stands until a bought benefit is counted; then the name of the last
    // one counted replaces it.
    summaryName = action ? action->name : "";
    for (auto& one : BoughtFor(*this, type)) {
        // Entries without a level add nothing and don't raise the count. A definition without
        // levels has nothing to read.
        if (one.data->level < 1 || one.definition->levels.Empty()) continue;
        auto next = one.definition->GetLevel(one.data->level);  // the last one once all are bought
        // A value that can't be read as a number adds 0.
        value1 = value2 = value1 + ParseFloat(next->value).value_or(0);
        isPercentage1 = next->isPercentage;
        isPercentage2 = next->secondaryIsPercentage;
        summaryName = one.definition->name;
        totalCount++;
    }
}
void FamilyBenefits::GetTotalBenefitValues(const std::string& type, float& value1, float& value2) const {
    bool isPercentage1, isPercentage2;
    int totalCount;
    std::string summaryName;
    GetTotalBenefitValues(type, value1, value2, isPercentage1, isPercentage2, totalCount, summaryName);
}
void FamilyBenefits::GetTotalBenefitValue(BenefitActionType type, float& value1) const {
    float value2;
    GetTotalBenefitValues(ToText(type), value1, value2);
}
void FamilyBenefits::GetTotalBenefitValue(BenefitActionType type, int& value1) const {
    float total;
    GetTotalBenefitValue(type, total);
    // The sum is rounded once, not each part, and halves go to the even neighbour: 2.5 gives 2 and
    // 3.5 gives 4.
    value1 = ToInt(RoundHalfEven(total));
}
template <class Value>
static Value Total(const FamilyBenefits& benefits, BenefitActionType type) {
    // Needs no start value, because both overloads write it. The type picks the overload: int
    // gives the rounded total, float the exact one.
    Value value;
    benefits.GetTotalBenefitValue(type, value);
    return value;
}

int FamilyBenefits::GetBonusHelpRequests() const { return Total<int>(*this, BenefitActionType::BUILDING_HR); }
int FamilyBenefits::GetBonusFamilySize() const { return Total<int>(*this, BenefitActionType::FAMILY_SIZE); }
float FamilyBenefits::GetBuildingTime(float baseTime) const {
    // The total is a share to take off: 0.2 turns a base time of 100 into 80.
    return (1 - Total<float>(*this, BenefitActionType::BUILD_TIME)) * baseTime;
}
float FamilyBenefits::GetHelpRequestTimeCut(float baseTime) const {
    float value1, value2;
    GetTotalBenefitValues(ToText(BenefitActionType::BUILDING_HELP_BONUS), value1, value2);
    return (1 - std::max((value1 + 1) * baseTime, value2)) * baseTime;
}
int FamilyBenefits::GetMaxContributions() const {
    return database->data.contributionLimit + Total<int>(*this, BenefitActionType::DAILY_CONTRIBUTION_LIMIT);
}
Shared<BenefitLevelData> FamilyBenefits::GetCurrentContributionLevel() const {
    // The number of finished levels picks the base entry, and the percentage benefits then raise
    // it.
    auto base = database->GetLevel(GetFinishedBenefits(BenefitActionType::CONTRIBUTIONS_SIZE));
    float more = 1 + Total<float>(*this, BenefitActionType::CONTRIBUTIONS_SIZE_PERCENT);
    // A new object is filled so that the entry in the database keeps its own numbers.
    auto level = New<BenefitLevelData>();
    // Fractions are dropped: a size of 10 with 0.25 more is 12.5 and becomes 12.
    level->contributionSize = ToInt(std::floor(more * float(base->contributionSize)));
    level->contributionValue = ToInt(std::floor(more * float(base->contributionValue)));
    return level;
}
Shared<FamilyChipsRewardData> FamilyBenefits::GetChipRewardLevel() const {
    auto server = Database::Family()->serverFamilyData;
    // The empty list has to be caught here, since the index below would become -1.
    if (!server || server->familyChips.Empty()) return New<FamilyChipsRewardData>();
    int finished = GetFinishedBenefits(BenefitActionType::FAMILY_CHIP_EARNING);
    // Levels beyond the end of the list keep the last entry: with 5 entries, 7 finished levels
    // give index 4.
    return server->familyChips[std::min(finished, server->familyChips.Count() - 1)];
}
int FamilyBenefits::GetDonateRewardsChips() const { return GetChipRewardLevel()->contributions; }

void FamilyBenefits::GetBenefitTierInfo(int& points, int& required, int& currentLevel, int& NextLevel) const {
    int score = Player::Family() ? Player::Family()->completionScore : 0;
    BenefitTierUnlocks current, next;
    // Relies on tiers sorted by rising score, because the loop stops at the first one not reached.
    // With tiers at 100 and 250 and a score of 180, current is the first and next the second,
    // which gives 80 points of 150 required.
    for (auto& tier : database->data.tierUnlocks) {
        // Set before the check, so that next holds the unreached tier when the loop stops.
        next = tier;
        if (tier.completionScore > score) break;
        current = tier;
    }
    // Past the last tier the loop ends with next already reached, so a further tier 100 points
    // higher is made up. With the last one at 250, a score of 260 gives 10 points of 100.
    if (next.completionScore <= score) next = {current.tier + 1, current.completionScore + 100};
    points = score - current.completionScore;
    required = next.completionScore - current.completionScore;
    currentLevel = current.tier;
    NextLevel = next.tier;
}
