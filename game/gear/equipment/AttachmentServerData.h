/*
 * Holds one owned piece: the fields are its stored state, and the methods derive the rest from
 * them and from the definition that attachmentData() finds. Ratings, texts and upgrade needs are
 * computed anew at each call, so a change of level shows at once. Sub-stats are shared objects,
 * which recalibration changes in place.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitRecords.h"

class AttachmentData;
class CharacterData;
struct BaseModuleData;
struct UpgradeRequirements;
enum class CollectionItemRarity;

struct AttachmentServerData_SubStat {
    std::string key;
    float value = 0;  // 0.05 is 5 %
    std::string rarity;
    // AddSubStat copies newValue and newRarity into value and rarity when the stat comes from a
    // recalibration.
    float newValue = 0, oldValue = 0;  // of a recalibration
    std::string oldRarity, newRarity;
    bool rolled = false;

    bool HasMaxValue() const;
};

// One gear piece of the player, with the arithmetic of everything that screens show of it.
struct AttachmentServerData {
    using SubStat = AttachmentServerData_SubStat;

    // Names this one piece and is its key in AttachmentManager; attachmentId names the kind, which
    // many pieces can share.
    std::string id;
    int attachmentId = 0;
    int level = 0;
    // Entry i is the tier of the definition's module i, counted from 0.
    List<int> tiers;
    std::string type;
    // Above 0 it is the hero who wears the piece, 0 means nobody, and below 0 the piece cannot be
    // assigned.
    int assignedCapo = 0;
    int module = 0;
    int64_t expiresAt = 0;
    bool instantUpgrade = false, needsRecalibration = false;
    // Compared with the server's count when home data arrives; a difference brings in the server's
    // sub-stats.
    int rolls = 0;
    List<Shared<AttachmentServerData_SubStat>> subStats;
    // Mutable because the const attachmentData() fills it on first use.
    mutable Ref<AttachmentData> _attachmentData;

    AttachmentServerData() = default;
    // A piece that is only shown. It has one tier, 0, whatever the list says.
    AttachmentServerData(const std::string& id, int level, int attachmentId, int assignedCapo, const List<int>& tiers,
                         const std::string& type)
        : id(id), attachmentId(attachmentId), level(level), tiers{0}, type(type), assignedCapo(assignedCapo) {}

    CapoAttachmentType Type() const;
    Ptr<AttachmentData> attachmentData() const;
    void SetAttachmentData(Ptr<AttachmentData> data);
    CollectionItemRarity Rarity() const;
    int RarityBonus() const;
    int TokensToGain() const;
    bool HasPerk() const;
    bool IsMaxLevel() const;
    bool IsAssigned() const { return assignedCapo > 0; }
    // Just takes the piece off. To assign it, write the hero's id to assignedCapo, since true
    // alone does not say who wears it.
    void SetIsAssigned(bool assigned) {
        if (!assigned) assignedCapo = 0;
    }
    bool CanAssign() const { return assignedCapo >= 0; }
    float WillBeDestroyedAfterTime() const;
    bool IsDamaged() const { return WillBeDestroyedAfterTime() > 0; }
    bool CanAssignForCapo(Ptr<CharacterData> hero, std::string& reason) const;

    int MainStatValue() const;
    int SecondStatValue() const;
    bool HasSecondStat() const;  // worth showing: most armour deals no damage
    float valueDPS() const;
    int OverallRating() const;
    int InventoryRating() const { return OverallRating(); }
    int MainStatUpgradeValue() const;
    int SecondStatUpgradeValue() const;
    int OverallRatingUpgrade() const;

    List<Shared<BaseModuleData>> GenerateModules() const;
    std::string ModuleDescription() const;
    void ShowModInfo() const;
    void ShowPerkInfo() const;
    bool AllSubstatsMaxedOut() const;
    // The flag can stay set on a piece whose sub-stats are all at their maximum; this hides it, as
    // there is nothing left to gain.
    bool NeedsRecalibration() const { return needsRecalibration && !AllSubstatsMaxedOut(); }
    void SetNeedsRecalibration(bool value);
    void AddSubStat(const Shared<AttachmentServerData_SubStat>& stat, bool fromRecalibration);
    List<HeroInstanceInfo::SubStat> ConvertSubstats() const;
    Shared<HeroInstanceInfo::AttachmentContainer> ToContainer() const;
    std::string RequiredUpgradeMaterial() const;
    Shared<UpgradeRequirements> GetCraftingData() const;
    int GetNeededGunsmithLevelForUpgrade() const;
};
