/*
 * Tells a screen which stats to show, under what name and in which number format. Each stat has a
 * small record of its own in one flat container.
 */
#pragma once
#include "game/core/util/GameUtility.h"

enum class StatVisibility { Hidden = 0, Visible = 1, Adaptive = 2 };

struct ItemStatsContainer_SingleStatContainer {
    // A stat that the data does not mention stays hidden.
    StatVisibility Visibility = StatVisibility::Hidden;
    ValueFormatType Format = ValueFormatType::Int;
    std::string specifiedName;  // localisation key

    // Adaptive counts as visible too, so code that treats it differently must look at Visibility
    // itself.
    bool Visible() const { return Visibility != StatVisibility::Hidden; }
    std::string Name() const;
};

// Which stats of an item or unit are shown, and how.
class ItemStatsContainer : public DataAsset {
public:
    using SingleStatContainer = ItemStatsContainer_SingleStatContainer;

    SingleStatContainer Damage, Health, Range, MovementSpeed, SingleUnitCapacity, PowerPoints, FavTarget, WeaponType,
        recruitCost, recruitTime, targets, unitSize, dmgType, WeaponDamage, WeaponFirerate, WeaponRange, WeaponHandling,
        WeaponOverall, AbilityDamage, AbilityMovementSpeed, AbilityUnitDuration, AbilityRange, AbilityTime,
        AbilityDamageResistance, AbilitySpecialEffect, hitpoints, mobility;
};
