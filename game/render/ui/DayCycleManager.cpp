/*
 * Lists fields of DayCycleManager and its material sets for the FIELDS macro.
 */
#include "game/render/ui/DayCycleManager.h"

FIELDS(DayCycleManager, materialAssetList, _materials, _color, _time, _transitionDuration)
FIELDS(DayCycleManager::MaterialAssets, materials, dayTexture, nightTexture, alternative, alternativeDayTexture,
       alternativenNightTexture)
