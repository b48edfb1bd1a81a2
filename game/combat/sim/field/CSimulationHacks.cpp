/*
 * Rewrites the health, damage and reach of buildings and units while a tutorial mode is set, and
 * changes nothing without one. Base and current stats are handled apart, at times by different
 * factors, and some lines read a value that a neighbour changes, so their order matters.
 */
#include "game/combat/sim/field/CSimulationHacks.h"

#include "game/combat/sim/objects/CsStats.h"

// Both arguments are changed in place. Cases that multiply or divide would add up if run twice on
// the same stats.
void CSimulationHacks::HackBuildingStats(CsBaseStats& baseStats, CsStats& stats) {
    switch (_tutorialType) {
        case TutorialCombatType::TutorialAttack2:
        case TutorialCombatType::TutorialAttack3:
            switch (baseStats.buildingType) {
                case BuildingType::VelmoHeadquarters:
                    baseStats.maximumHealth = baseStats.maximumHealth / 3 * 2;
                    // Reads the base just reduced: from 900 the base becomes 600 and the current
                    // value 400.
                    stats.maximumHealth = baseStats.maximumHealth / 3 * 2;
                    break;
                case BuildingType::DumbHouse:
                    baseStats.maximumHealth = stats.maximumHealth = 10;
                    break;
                case BuildingType::Obstacle:
                case BuildingType::Decor:
                    break;
                default:
                    // Must read the base before it is halved: 800 gives 200 here and then a base
                    // of 400.
                    stats.maximumHealth = baseStats.maximumHealth / 4;
                    baseStats.maximumHealth = baseStats.maximumHealth / 2;
            }
            break;
        case TutorialCombatType::TutorialDefense:
            if (baseStats.buildingType != BuildingType::VelmoTurret) break;
            baseStats.attackRange *= 20;
            stats.attackRange *= 20;
            break;
        case TutorialCombatType::TutorialAttack1:
            baseStats.maximumHealth = stats.maximumHealth = 300;
            // All buildings get 300 health in this mode; these two kinds also hit for only 1.
            if (baseStats.buildingType == BuildingType::HiddenCannon ||
                baseStats.buildingType == BuildingType::ShiftCanon)
                baseStats.damagePerHit = stats.damagePerHit = 1;
            break;
        case TutorialCombatType::None:
            break;
    }
}

void CSimulationHacks::HackUnitStats(CsBaseStats& baseStats, CsStats& stats) {
    auto unit = static_cast<CharacterType>(baseStats.id);
    if (IsTutorialDefense() && unit == CharacterType::Viking) {
        baseStats.maximumHealth = stats.maximumHealth = 5;
        baseStats.attackPriority = CsObjectType::Defense;
    }
    // Everything below belongs to the first attack; the later attacks leave units as they are.
    if (!IsTutorialAttack1()) return;
    switch (unit) {
        case CharacterType::Helicopter:
            stats.attackRange *= 2;
            stats.damagePerHit *= 2;
            baseStats.damagePerHit *= 2;
            break;
        case CharacterType::FlyingWhale:
            // Takes a quarter before the next line halves the damage: 200 gives a base of 50 and a
            // current value of 100.
            baseStats.damagePerHit = stats.damagePerHit / 4;
            stats.damagePerHit /= 2;
            break;
        case CharacterType::Mira:
        case CharacterType::GorillaKing:
            baseStats.maximumHealth = stats.maximumHealth = 999999;
            break;
        case CharacterType::BigAxeKing:
            baseStats.maximumHealth = stats.maximumHealth = 100000;
            break;
        case CharacterType::Marine:
            baseStats.damagePerHit = stats.damagePerHit = 3;
            // Only the current reach doubles; the base keeps its value.
            stats.attackRange *= 2;
            break;
        case CharacterType::Colossus:
            stats.attackRange *= 2;
            stats.damagePerHit /= 3;
            baseStats.damagePerHit /= 3;
            stats.maximumHealth /= 3;
            baseStats.maximumHealth /= 3;
            break;
        default:
            break;
    }
}
