#pragma once
#include "game/Game.h"

// The worlds of the scene.
enum class WorldId {
    none = 0,
    primary = 1,
    district1 = 2,
    district2 = 3,
    district3 = 4,
    district4 = 5,
    district5 = 6,
    district6 = 7,
    dynamic = 8,
    AllianceWar = 9,
    Tutorial = 10
};

enum class ELandBiome { Unknow = 0, TROPICAL = 1, SNOW = 2, DESERT = 3 };
enum class ELandRarity { Unknow = 0, F2P = 1, COMMON = 2, RARE = 3, LEGENDARY = 4 };

// The best land that a base's owner holds; the ground looks like it.
struct LandNFT {
    std::string bestRarity, bestBiome;

    ELandBiome LandBiome() const;
    ELandRarity LandRarity() const;
    int LandRarityID() const { return int(LandRarity()); }
    // Around the owner's face. Without such a land it is the one that he chose.
    std::string AvatarFrame(const std::string& chosen) const { return HasLandNFT() ? ToText(LandRarityID()) : chosen; }
    bool HasLandNFT() const { return LandRarity() != ELandRarity::Unknow && LandRarity() != ELandRarity::F2P; }
};
