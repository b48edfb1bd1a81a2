#pragma once
#include "game/data/records/VillageDocuments.h"
#include "game/worldentry/worlds/LandNFT.h"

// Another player's base with the land that it stands on.
struct LandNFTMultiPlayerResp : MultiplayerVillageDataJson {
    Shared<LandNFT> landNFT;
};
