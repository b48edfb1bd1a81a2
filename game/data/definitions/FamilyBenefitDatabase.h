/*
 * Models the benefits of a family as the server describes them, together with the icons that the
 * asset supplies. OnParseServerData fills the data and the two maps, and the getters read from
 * these. Icons are independent of that parse and have a map of their own.
 */
#pragma once
#include "game/data/definitions/SpriteDatabase.h"

// A benefit's actionKey is matched with these names. The ENUM line in the source file lists them
// in the same order, so a new action belongs in both places.
enum class BenefitActionType {
    BUILDING_HR = 0,
    BUILDING_HELP_BONUS = 1,
    DAILY_CONTRIBUTION_LIMIT = 2,
    FAMILY_SIZE = 3,
    UNLOCK = 4,
    TROOP_HR_LIMIT = 5,
    TROOP_HELP_BONUS = 6,
    FAMILY_CHIP_EARNING = 7,
    BUILD_TIME = 8,
    RECRUIT_TIME = 9,
    CAPO_HEAL = 10,
    RESEARCH_TIME = 11,
    FAMILY_CASH_EARNING = 12,
    CONTRIBUTIONS_SIZE = 13,
    CONTRIBUTIONS_REFRESH_TIME = 14,
    CONTRIBUTIONS_SIZE_PERCENT = 15,
    CAPO_HELP = 16,
    TARGET_LINK = 17
};

struct BenefitItemData_Level {
    int level = 0;
    int price = 0;
    bool isPercentage = false;
    // Text rather than a number, since on a first level it can hold the id of a bounty pack, which
    // GetBenefitIdByBountyPackId compares.
    std::string value;
    bool secondaryIsPercentage = false;
    std::string secondaryValue;
};
struct BenefitItemData {
    using Level = BenefitItemData_Level;

    std::string id;
    std::string name;  // localisation keys
    int tier = 0;
    std::string description;
    std::string category;
    List<std::string> prereq;  // benefits that come first
    List<Shared<Level>> levels;
    int contributionGoal = 0;
    std::string actionKey;
    std::string effect2Name;
    std::string effect2Value;
    bool isPercentage = false;
    std::string value;
    bool secondaryIsPercentage = false;
    float secondaryValue = 0;
    // Set from actionKey after the JSON is read. BUILDING_HR also stands for an unknown key, so
    // this field alone doesn't tell the two apart.
    BenefitActionType actionType = BenefitActionType::BUILDING_HR;

    std::string Name() const;
    std::string Description() const;
    // A count, so the last index is one less.
    int MaxLevel() const { return levels.Count(); }
    Shared<Level> GetLevel(int level) const;  // from 0; an empty one below it, the last one beyond the end
};
struct BenefitActionData {
    std::string id;
    std::string name;
    std::string effect;
    std::string affectedValue;
};
struct BenefitLevelData {  // contributions, by the number of finished benefits
    int contributionSize = 0;
    int64_t cooldown = 0;
    int contributionValue = 0;
};
struct BenefitTierUnlocks {
    int tier = 0;
    int completionScore = 0;
};
struct BenefitSystemData {
    List<Shared<BenefitItemData>> benefits;
    List<Shared<BenefitActionData>> benefitActions;
    List<Shared<BenefitLevelData>> benefitLevels;
    List<BenefitTierUnlocks> tierUnlocks;
    int contributionLimit = 0;
    float familyChipsRate = 0;
    int benefitUnlock = 0;
};

// The tree of upgrades that a family buys with its members' contributions.
class FamilyBenefitDatabase : public DataAsset {
public:
    // The maps below share their records with these lists, so a change to a benefit shows in both.
    BenefitSystemData data;
    Map<std::string, Shared<BenefitItemData>> benefitMap;
    Map<std::string, Shared<BenefitActionData>> actionMap;
    Ref<Sprite> defaultGraphic;
    List<Shared<SpriteDatabase::ImageIdPair>> BenefitIcons;
    Map<std::string, Ref<Sprite>> BenefitImageData;
    // Tells that BenefitImageData is filled; being static, it is shared by all instances.
    static Session<bool> didInit;

    void OnParseServerData(const std::string& json);
    // Null for an unknown id.
    Shared<BenefitItemData> GetBenefit(const std::string& id) const { return benefitMap.Get(id, nullptr); }
    Shared<BenefitActionData> GetAction(const std::string& id) const { return actionMap.Get(id, nullptr); }
    const List<Shared<BenefitActionData>>& GetActions() const { return data.benefitActions; }
    List<Shared<BenefitItemData>> GetBenefitsByActionType(const std::string& actionType) const;
    // Takes a count of finished benefits, unlike BenefitItemData::GetLevel, and uses the nearest
    // entry when the count lies outside the list.
    Shared<BenefitLevelData> GetLevel(int finishedBenefits) const;
    std::string GetBenefitIdByBountyPackId(const std::string& packId) const;
    void InitializeBenefitImageData();
    // Not const, because the first call builds the icon map. An id without an icon is logged and
    // gets defaultGraphic.
    Ptr<Sprite> GetBenefitIcon(const std::string& benefitId);
};
