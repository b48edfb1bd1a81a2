#pragma once
#include "game/Game.h"

class SpriteSheetRunner;

struct SpriteAnimData {
    Ref<SpriteSheetRunner> target;
    std::string id;
};
// The sheet of an animated avatar, shared by all who show it; nobody using it ends it.
struct SpriteAsyncOperation {
    bool didCompleteLoad = false;
    std::string id;
    int useAmount = 0;
    engine::AssetHandle<Texture> loadOp;
    List<Ref<Sprite>> frames;
};
