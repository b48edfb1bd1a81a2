/*
 * Looks up the display name of a stat from its localisation key at each call, so the stored data
 * holds only the key and no finished text, and lists the fields of a single stat and of the whole
 * container.
 */
#include "game/data/definitions/ItemStatsContainer.h"

#include "game/core/util/TextHelpers.h"
#include "game/ui/localization/Words.h"

ENUM(StatVisibility, Hidden, Visible, Adaptive)
FIELDS(ItemStatsContainer::SingleStatContainer, Visibility, Format, specifiedName)
FIELDS(ItemStatsContainer, BASE(DataAsset), Damage, Health, Range, MovementSpeed, SingleUnitCapacity, PowerPoints,
       FavTarget, WeaponType, recruitCost, recruitTime, targets, unitSize, dmgType, WeaponDamage, WeaponFirerate,
       WeaponRange, WeaponHandling, WeaponOverall, AbilityDamage, AbilityMovementSpeed, AbilityUnitDuration,
       AbilityRange, AbilityTime, AbilityDamageResistance, AbilitySpecialEffect, hitpoints, mobility)

std::string ItemStatsContainer_SingleStatContainer::Name() const { return Words(specifiedName); }
