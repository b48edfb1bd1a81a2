/*
 * Fills stat rows for units, heroes and gear. A handler stores its target, then GetStatContainer
 * uses statsType to pick a display entry from one of three tables, and a row without a visible
 * entry hides. Units show either words or three numbers: the value now, at the next level and at
 * the last. Weapons and armor share one path and are measured against a maximum from the stats
 * manager. The helpers read item and attachmentData, so a handler must set one and clear the other
 * before calling them.
 */
#include "game/basescreens/stats/UIStatsDynamic.h"

#include "game/army/StatsManager.h"
#include "game/core/hub/Managers.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/ItemStatsContainer.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/economy/vip/VipInfo.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/ui/localization/Words.h"

FIELDS(UIStatsDynamic, BASE(UIStat), statsType, comparisontText)
FIELDS(UIStatsWeaponOverall, BASE(UIStatsDynamic), textPrimary, textSecondary, imageIcon, _info)

using Stat = DisplayStatType;
using Entry = ItemStatsContainer_SingleStatContainer;

// The lower-cased text of the enum value is the key given to Words, so renaming a value or adding
// one changes which word is looked up.
template <class Kind>
static std::string KindText(Kind kind) {
    return Words(ToLower(ToText(kind)));
}

// ---- Whether it is shown at all, and how

static const Map<Stat, Entry ItemStatsContainer::*> unitEntries = {
    {Stat::Damage, &ItemStatsContainer::Damage},
    {Stat::Range, &ItemStatsContainer::Range},
    {Stat::MovementSpeed, &ItemStatsContainer::MovementSpeed},
    {Stat::Health, &ItemStatsContainer::Health},
    {Stat::SingleUnitCapacity, &ItemStatsContainer::SingleUnitCapacity},
    {Stat::FavouriteTarget, &ItemStatsContainer::FavTarget},
    {Stat::WeaponType, &ItemStatsContainer::WeaponType},
    {Stat::RecruitCost, &ItemStatsContainer::recruitCost},
    {Stat::RecruitTime, &ItemStatsContainer::recruitTime},
    {Stat::UnitSize, &ItemStatsContainer::unitSize},
    {Stat::Targets, &ItemStatsContainer::targets},
    {Stat::DmgType, &ItemStatsContainer::dmgType}};
// The tables hold pointers to members, not to objects, so one table serves every definition:
// GetStatContainer applies the pointer to the container of the target at hand. A stat that is
// absent from a table has no row for that kind of target; Health, for instance, finds nothing for
// a weapon.
static const Map<Stat, Entry ItemStatsContainer::*> weaponEntries = {
    {Stat::WeaponDamage, &ItemStatsContainer::WeaponDamage},
    {Stat::WeaponFireRate, &ItemStatsContainer::WeaponFirerate},
    {Stat::WeaponRange, &ItemStatsContainer::WeaponRange},
    {Stat::WeaponHandling, &ItemStatsContainer::WeaponHandling},
    {Stat::AttachmentOverall, &ItemStatsContainer::WeaponOverall}};
static const Map<Stat, Entry ItemStatsContainer::*> armorEntries = {
    {Stat::ArmorMobility, &ItemStatsContainer::mobility}, {Stat::ArmorHitpoints, &ItemStatsContainer::hitpoints}};

// Whatever is not a weapon is treated as armor by the callers, for the table, the maximum and the
// unit word alike.
static bool IsWeapon(const AttachmentServerData& gear) { return gear.Type() == CapoAttachmentType::WEAPON; }

Ptr<const Entry> UIStatsDynamic::GetStatContainer() const {
    Ptr<ItemStatsContainer> stats = nullptr;
    if (item.character) stats = item.character->StatsSetup;
    // Gear takes precedence here, while the choice of the table below puts the character first.
    // With both set, a unit's member pointer would be applied to the container of the gear, which
    // is why the handlers keep one of the two empty.
    if (attachmentData && attachmentData->attachmentData()) stats = attachmentData->attachmentData()->Stats();
    auto& entries = item.character                                ? unitEntries
                    : attachmentData && IsWeapon(*attachmentData) ? weaponEntries
                                                                  : armorEntries;
    auto entry = entries.Find(statsType);
    // Null stands for two cases that callers treat alike: the definition has no container, or the
    // table has no such stat.
    return stats && entry ? &((*stats).*(*entry)) : nullptr;
}

// ---- Units and heroes

static float AtLevel(Stat stat, const CharacterData& unit, int level) {
    // The player's VIP level and premium state enter into damage and health, so these can change
    // without a change of the unit. Range, speed and price come straight from the level's record.
    int vip = Player::Vip()->vipLevel;
    bool premium = Player::Vip()->hasPremium;
    auto data = unit.GetLevelData(level);
    switch (stat) {
        case Stat::Damage:
            return float(unit.GetDamagePerSecond(level, true, vip, premium));
        case Stat::Health:
            return float(unit.GetHitpoints(level, true, vip, premium));
        case Stat::Range:
            return data->attackRange;
        case Stat::MovementSpeed:
            return data->movementSpeed;
        case Stat::RecruitCost:
            return float(data->unitFlowerPrice);
        default:
            // Marks a stat without a number. SingleUnitCapacity ends here, as it has neither a
            // case above nor words in InWords; if its entry is Adaptive, -1 is below the threshold
            // and the row hides.
            return -1;
    }
}
// Reads item.character without a test, as do the next two, so the handler has to set it first.
float UIStatsDynamic::GetStatCurrentValue() {
    auto& unit = *item.character;
    return AtLevel(statsType, unit, unit.ServerItemLevel());
}
// The level count doubles as the number of the last level, since levels are counted from 1.
float UIStatsDynamic::GetStatCurrentMaxValue() {
    auto& unit = *item.character;
    return AtLevel(statsType, unit, unit.levelCount());
}
float UIStatsDynamic::GetStatNextValue() {
    auto& unit = *item.character;
    // Stops at the last level: with 10 levels, level 9 leads to 10, and level 10 stays at 10. The
    // upgrade then equals the current value, so no level beyond the last is ever asked for.
    int next = std::min(unit.ServerItemLevel() + 1, unit.levelCount());
    return AtLevel(statsType, unit, next);
}

static Ref<Sprite> TargetIcon(const SpriteDatabase& icons, AttackType type) {
    switch (type) {
        case AttackType::Ground:
            return icons.statTargetGround;
        case AttackType::Air:
            return icons.statTargetAir;
        case AttackType::GroundAndAir:
            return icons.statTargetAll;
        default:
            return nullptr;
    }
}
// Walls share the picture of defenses, and None has a picture of its own for units without a
// preference. Other races give null.
static Ref<Sprite> FavouriteIcon(const SpriteDatabase& icons, BuildingRace race) {
    switch (race) {
        case BuildingRace::None:
            return icons.statFaveTargetNone;
        case BuildingRace::Defense:
        case BuildingRace::Wall:
            return icons.statFaveTargetDefence;
        case BuildingRace::Resource:
            return icons.statFaveTargetResource;
        default:
            return nullptr;
    }
}
void UIStatsDynamic::SetArchetypeIcon(AttackType attackType, DamageType damageType, BuildingRace favoriteTarget,
                                      bool isHealer) {
    // The image is optional in a template; without one the row works and just has no picture.
    if (!StatImage) return;
    auto& icons = *Database::Sprites();
    bool single = damageType == DamageType::Single;
    switch (statsType) {
        case Stat::Damage:
        case Stat::DmgType:
            // A healer's damage stat stands for healing, so the picture changes together with the
            // title from TitleOf.
            if (isHealer) return StatImage->SetSprite(single ? icons.statHealTypeSingle : icons.statHealTypeArea);
            return StatImage->SetSprite(single ? icons.statDmgTypeSingle : icons.statDmgTypeArea);
        case Stat::Range:
            return StatImage->SetSprite(icons.statRange);
        case Stat::MovementSpeed:
            return StatImage->SetSprite(icons.statSpeed);
        case Stat::UnitSize:
            return StatImage->SetSprite(icons.statUnitSize);
        case Stat::FavouriteTarget:
            return StatImage->SetSprite(FavouriteIcon(icons, favoriteTarget));
        case Stat::Targets:
            return StatImage->SetSprite(TargetIcon(icons, attackType));
        default:
            return;
    }
}

// Gives an empty text when any link is missing: the unit is no hero, has no weapon, or the weapon
// has no definition. OnCharacterData hides the row for an empty text, so a hero without a weapon
// gets no weapon row.
static std::string WeaponName(const CharacterData& hero) {
    auto weapon = hero.IsHero() && hero.HasWeapon() ? hero.AssignedWeaponData() : nullptr;
    return weapon && weapon->attachmentData() ? weapon->attachmentData()->AttachmentTypeName() : "";
}
// What is said in words and has no bar; none for numbers.
static std::optional<std::string> InWords(Stat stat, const CharacterData& unit) {
    auto& priorities = unit.combatOptions().combatPrioraties();
    switch (stat) {
        case Stat::FavouriteTarget:
            // An empty text is not the same as nullopt: it hides the row, whereas nullopt would
            // send the stat on to the numbers.
            if (priorities.Empty()) return "";
            // Only the first priority is named. If its race is None, the unit goes for any target.
            return priorities[0].race() == BuildingRace::None ? Words("target_any") : KindText(priorities[0].race());
        case Stat::WeaponType:
            return WeaponName(unit);
        case Stat::UnitSize:
            return ToText(unit.unitCapacity);
        case Stat::RecruitTime:  // the same for all levels
            // Rounded up before the conversion, so 59.2 seconds counts as 60 and 0.3 as 1 instead
            // of being cut to 0.
            return TimeUtility::SecondsToReadableTime(ToLong(std::ceil(unit.GetUnitRecruitTime())));
        case Stat::Targets:
            return unit.Target();
        case Stat::DmgType:
            return KindText(unit.DmgType());
        default:
            return std::nullopt;
    }
}
// Damage and Range use fixed words and ignore the name in their entry, as does DmgType for a
// healer. Everything else takes the entry's name.
static std::string TitleOf(Stat stat, const Entry& entry, bool isHealer) {
    if (stat == Stat::Damage) return Words(isHealer ? "heal" : "damagePerSecond");
    if (stat == Stat::DmgType && isHealer) return Words("heal_type");
    return stat == Stat::Range ? Words("range") : entry.Name();
}
void UIStatsDynamic::OnCharacterData(Ptr<CharacterData> data) {
    item = data;
    // A row can be reused after showing gear; a leftover piece would make GetStatContainer read
    // the wrong container.
    attachmentData = nullptr;
    auto entry = GetStatContainer();
    if (!entry || !entry->Visible()) return Hide();
    auto& priorities = data->combatOptions().combatPrioraties();
    SetArchetypeIcon(data->attackType(), data->DmgType(),
                     priorities.Empty() ? BuildingRace::None : priorities[0].race(), data->IsHealerUnit());
    std::string title = TitleOf(statsType, *entry, data->IsHealerUnit());
    // Words are tried before numbers, because these stats have no case in AtLevel and would come
    // out as -1.
    if (auto words = InWords(statsType, *data)) {
        ShowWords(title, *words);
        return Toggle(!words->empty());
    }
    float current = GetStatCurrentValue();
    // Adaptive entries disappear when there is nothing to tell, such as the speed of a unit that
    // doesn't move. Entries with another visibility still show their 0.
    if (entry->Visibility == StatVisibility::Adaptive && current < 0.01f) return Hide();
    // A unit at level 3 of 10 passes its values at levels 3, 4 and 10, so the bar is full at the
    // unit's own last level.
    SetCurrentProgress(title, current, GetStatNextValue(), GetStatCurrentMaxValue(), false, false, "", entry->Format);
    Toggle(true);
}
void UIStatsDynamic::OnUniversalStringData(Ptr<CharacterData> data) {
    item = data;
    attachmentData = nullptr;
    auto entry = GetStatContainer();
    if (!entry || !entry->Visible()) return Hide();
    ShowWords(entry->Name(), OnGetConstantCharacterValue());
    Toggle(true);
}
// Here the favourite target is a text the unit supplies itself, not one derived from the priority
// list as in InWords. Stats other than these two have no constant text.
std::string UIStatsDynamic::OnGetConstantCharacterValue() {
    if (statsType == Stat::WeaponType) return WeaponName(*item.character);
    return statsType == Stat::FavouriteTarget ? item.character->favoriteTarget() : "";
}

// ---- Gear

static float AtLevel(Stat stat, const AttachmentData& gear, int level) {
    auto& data = gear.GetLevelData(level);
    // firerate is a time between shots, not a rate, and this pause is added to it. With a firerate
    // of 0.5, a ranged weapon makes 60 / (0.5 + 0.5) = 60 shots a minute and a melee weapon 60 /
    // 1.5 = 40 hits. The pause also keeps the divisor above zero when firerate is 0.
    float pause = gear.isMelee() ? 1 : 0.5f;
    switch (stat) {
        case Stat::WeaponDamage:
            return StatsInfo::GetWeaponDamage(data);
        case Stat::WeaponFireRate:
            return 60 / (data.firerate + pause);
        case Stat::WeaponRange:
            return data.attackRange;
        case Stat::WeaponHandling:
            return data.handling;
        case Stat::AttachmentOverall:
            // Damage per second from the same interval: 30 damage at a firerate of 0.5 gives 30
            // for a ranged weapon and 20 for a melee one.
            return StatsInfo::GetWeaponDamage(data) / (data.firerate + pause);
        case Stat::ArmorMobility:
            return data.mobility;
        // ArmorHitpoints, the one stat of the gear tables without a case of its own.
        default:
            return data.hitpoints;
    }
}
// A unit's bar ends at that unit's last level, but gear is compared with a maximum for its whole
// kind, so the bars of two weapons share one scale.
float UIStatsDynamic::GetStatMaxValue() {
    auto kind = IsWeapon(*attachmentData) ? AbsoluteMaximumStatsType::Weapon : AbsoluteMaximumStatsType::Armor;
    return Managers::Stats()->GetMaximumStatBytype(kind, statsType);
}
void UIStatsDynamic::OnWeapon(const Shared<AttachmentServerData>& weapon,
                              const Shared<AttachmentServerData>& comparisonWeapon) {
    // A character left from an earlier use would select the table of units.
    item = {};
    attachmentData = weapon;
    comparisonAttachmentData = comparisonWeapon;
    auto entry = GetStatContainer();
    if (!entry || !entry->Visible()) return Hide();
    auto& gear = *weapon->attachmentData();
    std::string title =
        statsType != Stat::WeaponFireRate ? entry->Name() : Words(gear.isMelee() ? "hitsPerMinute" : "roundsPerMinute");
    if (comparisontText) comparisontText->Object()->SetActive(false);
    SetCurrentProgress(title, AtLevel(statsType, gear, weapon->level), AtLevel(statsType, gear, weapon->level + 1),
                       GetStatMaxValue(), false, false, "", entry->Format);
    Toggle(true);
}
void UIStatsDynamic::OnArmor(const Shared<AttachmentServerData>& armor,
                             const Shared<AttachmentServerData>& comparisonArmor) {
    // The handler's name makes no difference: the type of the piece decides on table, maximum and
    // title.
    OnWeapon(armor, comparisonArmor);
}

// ---- What it has nothing to say about

void UIStatsDynamic::OnBuilding(Ptr<BuildingData> building, int level, Ptr<Velmo::Building> buildingInstance,
                                const StatTarget& targetSub) {
    // With a sub-target the row is left exactly as it is, shown or hidden.
    if (!targetSub) Hide();
}
void UIStatsDynamic::OnAbility(Ptr<CharacterAbilityData> data) { Hide(); }

// ---- The main value of gear

void UIStatsWeaponOverall::OnWeapon(const Shared<AttachmentServerData>& attachment,
                                    const Shared<AttachmentServerData>& comparisonAttachment) {
    // No entry is looked up, so the visibility settings of the definition don't apply to this row.
    attachmentData = attachment;
    comparisonAttachmentData = comparisonAttachment;
    Color color = Database::Colors()->GetTextRarityColor(attachment->Rarity());
    textPrimary->SetColor(color);
    // Only the icon is optional; the three labels must be set in the template.
    if (imageIcon) imageIcon->SetColor(color);
    textSecondary->Object()->SetActive(upgradeOpenType());
    textSecondary->SetText(ToText(attachment->MainStatValue()));
    // When upgrading, the large figure is the one to come and the secondary label holds the
    // present one: a piece at 40 that rises to 46 reads 46 and 40. On an information screen the
    // primary label reads 40 and the secondary is switched off.
    textPrimary->SetText(ToText(upgradeOpenType() ? attachment->MainStatUpgradeValue() : attachment->MainStatValue()));
    _info->SetText("(" + Words(IsWeapon(*attachment) ? "damagePerSecond" : "hitpoints") + ")");
    Toggle(true);
}
void UIStatsWeaponOverall::OnArmor(const Shared<AttachmentServerData>& attachment,
                                   const Shared<AttachmentServerData>& comparisonAttachment) {
    OnWeapon(attachment, comparisonAttachment);
}
