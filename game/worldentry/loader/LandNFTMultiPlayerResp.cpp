/*
 * Registers the land beside the fields inherited from the village document.
 */
#include "game/worldentry/loader/LandNFTMultiPlayerResp.h"

FIELDS(LandNFTMultiPlayerResp, BASE(MultiplayerVillageDataJson), landNFT)
