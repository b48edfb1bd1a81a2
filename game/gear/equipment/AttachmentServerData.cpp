/*
 * Works out what a piece is worth and what can be done with it. The slot comes from the type text,
 * slot and attachmentId lead to the definition, and the definition's entry for the level gives the
 * raw numbers. Stat and Rating turn those into the whole numbers on screen, for the current level
 * or the next. Perks pair the definition's modules with the piece's tiers, while sub-stats belong
 * to the piece alone. A piece without a definition counts as common and has zeros for numbers.
 */
#include "game/gear/equipment/AttachmentServerData.h"

#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/GearModules.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/items/CollectionItem.h"
#include "game/hud/HoveringInfos.h"
#include "game/rules/Gear.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

FIELDS(AttachmentServerData_SubStat, key, value, rarity, newValue, oldValue, oldRarity, newRarity, rolled)
FIELDS(AttachmentServerData, id, attachmentId, level, tiers, type, assignedCapo, module, expiresAt, instantUpgrade,
       needsRecalibration, rolls, subStats)

// ---- What it is

CapoAttachmentType AttachmentServerData::Type() const {
    CapoAttachmentType slot;
    // Text that names no slot becomes none, for which the stats and ratings are 0.
    return TryParse(type, slot) ? slot : CapoAttachmentType::none;
}
Ptr<AttachmentData> AttachmentServerData::attachmentData() const {
    // Looked up on first use and then kept, so a later change of attachmentId or type does not
    // reach a definition already found. A failed search is not remembered and runs again on the
    // next call.
    if (!_attachmentData) _attachmentData = Database::Gear()->GetGearDataById(attachmentId, Type());
    return _attachmentData;
}
void AttachmentServerData::SetAttachmentData(Ptr<AttachmentData> data) { _attachmentData = data; }

CollectionItemRarity AttachmentServerData::Rarity() const {
    if (auto definition = attachmentData()) return definition->Rarity();
    // Logged on each call, since nothing marks the piece as reported.
    Log::Warning("Missing " + type + " " + ToText(attachmentId) + " data in database!");
    return CollectionItemRarity::common;
}
// 1 for common pieces to 4 for legendary ones.
static int Rank(const AttachmentServerData& piece) {
    int rarity = int(piece.Rarity());
    // A rarity outside the run from 0 to legendary ranks 0 and so earns no bonus, no tokens and no
    // material. Legendary ranks 4, which makes a bonus of 8 and 4 tokens.
    return rarity >= 0 && rarity <= int(CollectionItemRarity::legendary) ? rarity + 1 : 0;
}
int AttachmentServerData::RarityBonus() const { return 2 * Rank(*this); }
int AttachmentServerData::TokensToGain() const { return Rank(*this); }
bool AttachmentServerData::HasPerk() const {
    // The rarity test has to come first: a missing definition reads as common and ends the
    // expression before the pointer is used.
    return Rarity() > CollectionItemRarity::rare && attachmentData()->HasModules();
}
bool AttachmentServerData::IsMaxLevel() const {
    auto definition = attachmentData();
    // A piece without a definition counts as finished, as there is no next level to offer.
    return !definition || level == definition->Levels().Count();
}
float AttachmentServerData::WillBeDestroyedAfterTime() const { return float(TimeUtility::SecondsUntil(expiresAt)); }
bool AttachmentServerData::CanAssignForCapo(Ptr<CharacterData> hero, std::string& reason) const {
    auto definition = attachmentData();
    // The rule returns the key of a text, and an empty key means that the classes fit. Without a
    // definition there is no class to compare and this check is passed over.
    reason = definition ? Rules::WhyNotWear(int(hero->ClassType()), int(definition->compatibleCapoClass)) : "";
    if (!reason.empty()) {
        reason = Words(reason);
        return false;
    }
    auto rarity = Rarity();
    bool simple = rarity <= CollectionItemRarity::common || rarity == CollectionItemRarity::exotic;
    // Common and exotic pieces do not depend on the hero, and reason stays empty for them. For
    // other rarities the hero decides and can fill in the reason.
    return simple || hero->CanEquipAttachment(rarity, reason);
}

// ---- Its numbers. One that nobody defined has none.

using GearLevel = AttachmentServerInfo::LevelInfo;

static GearLevel LevelOf(const AttachmentServerData& piece, int level) {
    auto definition = piece.attachmentData();
    return definition && !definition->Levels().Empty() ? definition->GetLevelData(level) : GearLevel();
}
// Weapons are about damage, armour is about hit points; the other number comes second.
static int Stat(const AttachmentServerData& piece, int level, bool main) {
    auto slot = piece.Type();
    if (slot == CapoAttachmentType::none) return 0;
    GearLevel numbers = LevelOf(piece, level);
    // The comparison picks damage for a weapon's main number and for an armour's second one, and
    // hit points in the other two cases. ToInt cuts the fraction off: 33.9 hit points show as 33.
    return ToInt(main == (slot == CapoAttachmentType::WEAPON) ? numbers.Damage() : numbers.hitpoints);
}
// In single precision and by way of the attacks a minute, as the server rates them.
static int Rating(const AttachmentServerData& piece, int level) {
    int main = Stat(piece, level, true);
    // Armour is rated by its main number alone. Leaving at 0 also covers a weapon without a
    // definition, so the pointer below is not null.
    if (piece.Type() != CapoAttachmentType::WEAPON || main == 0) return main;
    // A swing adds 1 second to the fire rate, a shot half a second. An axe with 90 damage and 0.8
    // takes 1.8 seconds, and 90 / 1.8 is 50.
    float attackTime = LevelOf(piece, level).firerate + (piece.attachmentData()->isMelee() ? 1 : 0.5f);
    float attacksPerMinute = 60 / attackTime;
    // main is already cut to a whole number, and that shows: 42.7 damage over 1.3 seconds is rated
    // 42 / 1.3, or 32, where the full value would give 33. Dividing by attackTime directly could
    // round differently in some cases.
    return ToInt(RoundHalfEven(main / (60 / attacksPerMinute)));
}

int AttachmentServerData::MainStatValue() const { return Stat(*this, level, true); }
int AttachmentServerData::SecondStatValue() const { return Stat(*this, level, false); }
bool AttachmentServerData::HasSecondStat() const {
    // Looks at the next level, so armour that gains its first damage with the coming upgrade
    // already shows the number.
    return Type() != CapoAttachmentType::WEAPON && SecondStatUpgradeValue() > 0;
}
// Rounds where Stat cuts, so the two can differ by one: 42.7 is 43 here and 42 in MainStatValue.
float AttachmentServerData::valueDPS() const { return float(RoundHalfEven(LevelOf(*this, level).Damage())); }
int AttachmentServerData::OverallRating() const { return Rating(*this, level); }
// At the last level this equals MainStatValue, because the level is clamped; a screen then shows
// no gain.
int AttachmentServerData::MainStatUpgradeValue() const { return Stat(*this, level + 1, true); }
int AttachmentServerData::SecondStatUpgradeValue() const { return Stat(*this, level + 1, false); }
int AttachmentServerData::OverallRatingUpgrade() const { return Rating(*this, level + 1); }

// ---- Perks

// Each perk that the piece has, with its tier.
template <class Use>
static void ForEachPerk(const AttachmentServerData& piece, Use use) {
    auto definition = piece.attachmentData();
    // Pairs tier and module by index and stops at the shorter list: three modules with tiers {0}
    // give one perk at tier 0. An id without a table is skipped.
    int count = definition ? std::min(piece.tiers.Count(), definition->modules.Count()) : 0;
    for (int i = 0; i < count; i++)
        if (auto table = Database::Gear()->GetModule(definition->modules[i])) use(*table, piece.tiers[i]);
}
List<Shared<BaseModuleData>> AttachmentServerData::GenerateModules() const {
    List<Shared<BaseModuleData>> modules;
    ForEachPerk(*this, [&](auto& table, int tier) { modules.Add(table.CreateModule(Type(), tier)); });
    return modules;
}
std::string AttachmentServerData::ModuleDescription() const {
    List<std::string> parts;
    ForEachPerk(*this, [&](auto& table, int tier) {
        // Tiers count from 0 inside and from 1 for the player.
        parts.Add(table.GetDescription(Type(), tier) + " [Tier " + ToText(tier + 1) + "]");
    });
    return Join("\n-----\n", parts);
}
void AttachmentServerData::ShowModInfo() const {
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()->Init("", ModuleDescription(), 20)->Open({finger.x, finger.y});
}
void AttachmentServerData::ShowPerkInfo() const {
    auto definition = attachmentData();
    // Just the first module is shown. HasModules guards the index, and an empty list of tiers is
    // read as tier 0 below, so the perk can be shown where ModuleDescription would be empty.
    auto perk = definition && definition->HasModules() ? Database::Gear()->GetModule(definition->modules[0]) : nullptr;
    if (!perk) return;
    Vector2 finger = Input::PointerPosition();
    HoveringPopups::BasicInfo()
        ->Init(perk->Name(), perk->GetDescription(Type(), tiers.Empty() ? 0 : tiers[0]), 20)
        ->Open({finger.x, finger.y});
}

// ---- Sub-stats

bool AttachmentServerData_SubStat::HasMaxValue() const {
    auto definition = Database::Gear()->GetSubstatDataById(key);
    // An exact comparison: the value has to be the very number in the definition. A key without a
    // definition is not at its maximum.
    return definition && value == definition->levels.exotic;
}
bool AttachmentServerData::AllSubstatsMaxedOut() const {
    // True for an empty list, too, so a piece without sub-stats does not ask for recalibration.
    return !subStats.Any([](auto& stat) { return !stat->HasMaxValue(); });
}
void AttachmentServerData::SetNeedsRecalibration(bool value) {
    needsRecalibration = value;
    // The count starts over in both directions, while the marks on the single sub-stats are wiped
    // just when recalibration ends.
    rolls = 0;
    if (!value)
        for (auto& stat : subStats) stat->rolled = false;
}
// Merges by key, so a piece keeps one entry for each sub-stat added this way. A new key brings in
// the given object itself, as it stands. For a known key, a recalibration hands over newValue and
// newRarity and marks the entry; otherwise the value alone changes.
void AttachmentServerData::AddSubStat(const Shared<AttachmentServerData_SubStat>& stat, bool fromRecalibration) {
    auto found = subStats.Find([&](auto& own) { return own->key == stat->key; });
    if (!found) {
        subStats.Add(stat);
        return;
    }
    SubStat& own = **found;
    own.value = fromRecalibration ? stat->newValue : stat->value;
    if (!fromRecalibration) return;
    own.rarity = stat->newRarity;
    own.rolled = true;
}
List<HeroInstanceInfo::SubStat> AttachmentServerData::ConvertSubstats() const {
    List<HeroInstanceInfo::SubStat> converted;
    for (auto& stat : subStats) converted.Add({stat->key, stat->value});
    return converted;
}
Shared<HeroInstanceInfo::AttachmentContainer> AttachmentServerData::ToContainer() const {
    auto container = New<HeroInstanceInfo::AttachmentContainer>();
    // The id of the kind, not the unique id of the piece.
    container->id = attachmentId;
    container->level = level;
    container->type = Type();
    return container;
}

// ---- Upgrading it

std::string AttachmentServerData::RequiredUpgradeMaterial() const {
    int rank = Rank(*this);
    // The list starts at the common material, so rank 1 reads entry 0. Rank 0 has no entry and
    // must not reach the index.
    return rank > 0 ? Rules::GearMaterials[rank - 1] : "";
}
Shared<UpgradeRequirements> AttachmentServerData::GetCraftingData() const {
    return Database::Gear()->GetUpgradeRequirements(Type(), Rarity(), level);
}
int AttachmentServerData::GetNeededGunsmithLevelForUpgrade() const {
    auto gunsmith = AttachmentManager::Gunsmith();
    if (!gunsmith) return 0;
    // The requirement comes from the sheet of whichever building Gunsmith() found and is asked for
    // the level the piece has now.
    return Rules::GunsmithFor(*gunsmith->buildingData->sheetData, level);
}
