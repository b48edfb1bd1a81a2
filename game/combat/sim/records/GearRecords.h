#pragma once
#include "base/Base.h"

enum class CapoAttachmentType;

// Gear pieces and weapon modules as the configuration defines them.

struct AttachmentServerInfo {
    struct LevelInfo {
        float hitpoints = 0;
        float mobility = 0;
        float damagePerHit = 0;
        float firerate = 0;
        float handling = 0;
        float attackRange = 0;
        float dps = 0;
        float projectileTime = 0;
        int energy = 0;      // Hit points of the shield that the piece's set gives.
        float regen = 0;     // Points a second.
        float cooldown = 0;  // Seconds without a hit before it regenerates.
        int barDamage = 0;

        float Damage() const { return damagePerHit > 0 ? damagePerHit : dps; }
        std::string GetMainStatString(int type) const;
        int GetDamagePerHit(bool includeVip, int vipLevel, bool hasPremium) const { return ToInt(Damage()); }
    };

    int id = 0;
    int type = 0;
    std::string bodyPart;
    std::string name;
    std::string desc;
    List<LevelInfo> levels;
    std::string rarity;
    int archetypeDmg = 0;
    int archetypeHp = 0;
    int archetypeSpeed = 0;
    List<std::string> subStats;
    List<int> mods;
};

// The effect of a weapon module for the simulation.
struct ModuleData {
    int amount = 0;
    std::string buildingGroup;
    float chance = 0;
    bool isPercent = false;
    std::string type;
};

struct WModuleInfo {
    struct Types {
        struct Tiers {
            float chance = 0;
            int amount = 0;
        };
        int type = 0;  // The body part: weapon 0, torso 1, legs 2.
        List<Tiers> tiers;
    };

    int id = 0;
    std::string name;
    std::string type;
    std::string buildingGroup;
    int isPercent = 0;
    int weapon = 0;
    std::string description;
    List<Types> types;

    int GetAmount(const std::string& bodyPart, int tier) const;
    Shared<ModuleData> GetCombatData(CapoAttachmentType bodyPart, int tier) const;
};

struct WModuleInfos {
    List<WModuleInfo> module;
};
