#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/ResourceTypes.h"
#include "game/combat/sim/records/UnitRecords.h"

// The loot of one building in a battle between objects of the scene.
struct BuildingResourceFill {
    ResourceType type = ResourceType::Cash;
    int64_t maxAmount = 0;
    int64_t currentAmount = 0;
    int buildID = 0;
    float maxHP = 1;
    float currentHP = 0;
    std::string buildHashID;

    int64_t DamageAndGetResource(float hit);  // what the hit sets free
};
struct StolenBuildingRes {
    std::string uid;
    int64_t honey = 0;
    int64_t crystals = 0;
    float damage = 0;
};
struct DestructionInfo {
    int id = 0;
    std::string destroyer;  // "hero", "artillery" or "soldier"
};

// Sounds the alarm when a wave of a defence is beaten.
class CombatDefense : public Component {
public:
    void OnDoWaveSound(int completedWaves);
    void OnEnabled() override;
    void OnDisabled() override;
};

class BattleCheck : public Component {};
