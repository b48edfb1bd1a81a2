/*
 * Turns the land's rarity and biome texts into enum values. Text that cannot be parsed falls back
 * to TROPICAL and F2P, and F2P counts as having no land.
 */
#include "game/worldentry/worlds/LandNFT.h"

ENUM(WorldId, none, primary, district1, district2, district3, district4, district5, district6, dynamic, AllianceWar,
     Tutorial)
ENUM(ELandBiome, Unknow, TROPICAL, SNOW, DESERT)
ENUM(ELandRarity, Unknow, F2P, COMMON, RARE, LEGENDARY)
FIELDS(LandNFT, bestRarity, bestBiome)

ELandBiome LandNFT::LandBiome() const {
    ELandBiome biome;
    return TryParse(bestBiome, biome) ? biome : ELandBiome::TROPICAL;
}
ELandRarity LandNFT::LandRarity() const {
    ELandRarity rarity;
    return TryParse(bestRarity, rarity) ? rarity : ELandRarity::F2P;
}
