#pragma once
#include "game/Game.h"

class AttachmentData;
struct BaseModuleData;

// The combat numbers of an object on a world, as they are now.
struct ActiveCombatStats {
    int Level = 0;
    Ref<AttachmentData> Weapon;  // of heroes, as the modules of their gear
    List<Shared<BaseModuleData>> Modules;
    int WeaponLevel = 0;
    std::string uniqueServerId;
    int64_t totalCashStolen = 0;
    float BaseDamage = 0;  // before modifiers, as the next
    float BaseMaxHitPoints = 0;
    float Damage = 0;
    float DamageRange = 0;
    float MaxHitpoints = 0;
    float Hitpoints = 0;
    float RangeMin = 0;
    float RangeMax = 0;
    float BaseMovementSpeed = 0;
    float MovementSpeed = 0;
    float AttackSpeed = 0;  // seconds between attacks
    float OriginalAttackSpeed = 0;
    float DamageResistance = 0;  // percent
    float ArmorHitpoints = 0;

    void Initialize(float damage, float hitpoints, float rangeMin, float rangeMax, float movementSpeed, float atcSpeed,
                    const std::string& name, float damageRange);
    void PreBattleRound();  // whole hit points and damage
    float HP_lost() const { return 1 - Hitpoints / MaxHitpoints; }
};
