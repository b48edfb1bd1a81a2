#pragma once
#include "engine/draw/Texture.h"

namespace engine {

// Pictures of models, for tiles, buttons and portraits. Their keys work wherever a sprite is wanted:
//     "models/turret_3"   all of it            "busts/marine"   a figure's head and shoulders
//     "stage/turret_3"    large, for a picture that fills a third of the screen
// A picture is taken when the next frame is drawn; until then it is clear.
class ModelPictures {
public:
    static Ref<Sprite> Get(const std::string& key);  // none for any other key
    // By the drawing step, before anything else: at least one, and more for that many seconds.
    static void TakeWaiting(double seconds = 60);
};

}  // namespace engine
