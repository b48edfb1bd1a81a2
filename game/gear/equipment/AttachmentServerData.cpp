#include "game/gear/equipment/AttachmentServerData.h"

#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"

FIELDS(AttachmentServerData_SubStat, key, value, rarity, newValue, oldValue, oldRarity, newRarity, rolled)
FIELDS(AttachmentServerData, id, attachmentId, level, tiers, type, assignedCapo, module, expiresAt, instantUpgrade,
       needsRecalibration, rolls, subStats)

bool AttachmentServerData_SubStat::HasMaxValue() const { return UNBUILT; }
CapoAttachmentType AttachmentServerData::Type() const {
    CapoAttachmentType slot;
    return TryParse(type, slot) ? slot : CapoAttachmentType::none;
}
Ptr<AttachmentData> AttachmentServerData::attachmentData() const {
    if (!_attachmentData) _attachmentData = Database::Gear()->GetGearDataById(attachmentId, Type());
    return _attachmentData;
}
CollectionItemRarity AttachmentServerData::Rarity() const { return UNBUILT; }
int AttachmentServerData::RarityBonus() const { return UNBUILT; }
int AttachmentServerData::TokensToGain() const { return UNBUILT; }
bool AttachmentServerData::HasPerk() const { return UNBUILT; }
bool AttachmentServerData::IsMaxLevel() const { return UNBUILT; }
float AttachmentServerData::WillBeDestroyedAfterTime() const { return UNBUILT; }
bool AttachmentServerData::CanAssignForCapo(Ptr<CharacterData> hero, std::string& reason) const { return UNBUILT; }
int AttachmentServerData::MainStatValue() const { return UNBUILT; }
int AttachmentServerData::SecondStatValue() const { return UNBUILT; }
float AttachmentServerData::valueDPS() const { return UNBUILT; }
int AttachmentServerData::OverallRating() const { return UNBUILT; }
int AttachmentServerData::MainStatUpgradeValue() const { return UNBUILT; }
int AttachmentServerData::SecondStatUpgradeValue() const { return UNBUILT; }
int AttachmentServerData::OverallRatingUpgrade() const { return UNBUILT; }
List<Shared<BaseModuleData>> AttachmentServerData::GenerateModules() const { return UNBUILT; }
std::string AttachmentServerData::ModuleDescription() const { return UNBUILT; }
void AttachmentServerData::ShowModInfo() const { UNBUILT; }
bool AttachmentServerData::AllSubstatsMaxedOut() const { return UNBUILT; }
void AttachmentServerData::SetNeedsRecalibration(bool value) { UNBUILT; }
void AttachmentServerData::AddSubStat(const Shared<AttachmentServerData_SubStat>& stat, bool fromRecalibration) {
    UNBUILT;
}
List<HeroInstanceInfo::SubStat> AttachmentServerData::ConvertSubstats() const {
    List<HeroInstanceInfo::SubStat> converted;
    for (auto& stat : subStats) converted.Add({stat->key, stat->value});
    return converted;
}
Shared<HeroInstanceInfo::AttachmentContainer> AttachmentServerData::ToContainer() const {
    auto container = New<HeroInstanceInfo::AttachmentContainer>();
    container->id = attachmentId;
    container->level = level;
    container->type = Type();
    return container;
}
std::string AttachmentServerData::RequiredUpgradeMaterial() const { return UNBUILT; }
Shared<UpgradeRequirements> AttachmentServerData::GetCraftingData() const { return UNBUILT; }
int AttachmentServerData::GetNeededGunsmithLevelForUpgrade() const { return UNBUILT; }
void AttachmentServerData::SetAttachmentData(Ptr<AttachmentData> data) { _attachmentData = data; }
