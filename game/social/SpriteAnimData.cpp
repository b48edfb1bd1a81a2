/*
 * Names the fields of two records for lookup: an animation's target and its loading state.
 */
#include "game/social/SpriteAnimData.h"

FIELDS(SpriteAnimData, target, id)
FIELDS(SpriteAsyncOperation, didCompleteLoad, id, useAmount)

void SpriteAsyncOperation::SetUseAmount(int value) { UNBUILT; }
void SpriteAsyncOperation::OnCompletedLoad(engine::AnyAssetHandle handle) { UNBUILT; }
