/*
 * Registers the pool types and the fields of the pooling asset.
 */
#include "game/data/definitions/GamePoolingData.h"

ENUM(PoolObjectType, generic, projectile)
FIELDS(PoolingDataContainer, type, genericId, projectileId, initialAmount, battleObject, Prefab)
FIELDS(GamePoolingData, BASE(DataAsset), Objects)
