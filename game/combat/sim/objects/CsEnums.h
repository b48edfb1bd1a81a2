/*
 * Holds the vocabulary that the simulation sorts its objects, buffs and movement by, plus two
 * compile-time helpers that flip a team and test whether an attack can reach a kind of movement.
 */
#pragma once

#include "game/combat/sim/records/Teams.h"

// Enumerations of the simulation's objects.

enum class CsObjectType {
    Empty = 0,
    None = 1,
    Resource = 2,
    Defense = 3,
    Army = 4,
    Wall = 5,
    Unit = 6,
    Untargetable = 7
};
enum class CsGroupType { AllyUnit = 0, EnemyBuilding = 1, EnemyUnit = 2, AllyHealer = 3 };
enum class CsPathSearchType { Ground = 0, Air = 1, WallSmasher = 2, NoWallGround = 3, Wreck = 4, JumpOverWall = 5 };
enum class CsBuffId { None = 0, Rage = 1, Heal = 2, HealerEfficiency = 3, Debug = 4, QuickDash = 5, PhageGroup = 6 };
enum class CsWarningType { RedZone = 0, ReplayCorrupted = 1 };

enum class AttackType { Ground = 1, Air = 2, GroundAndAir = 3 };  // What an attacker can hit, a bit set.
enum class MovementType { Ground = 1, Air = 2 };

struct EnumExtensions {
    static constexpr TeamType Oposite(TeamType team) {
        return team == TeamType::Friendly ? TeamType::Enemy : TeamType::Friendly;
    }
};
struct MovementTypeExtensions {
    // The values are bits, so a shared bit means a hit: GroundAndAir (3) & Air (2) gives 2, true,
    // while Ground (1) & Air (2) gives 0, false.
    static constexpr bool CanAttack(AttackType type, MovementType target) {
        return (static_cast<int>(type) & static_cast<int>(target)) > 0;
    }
};
