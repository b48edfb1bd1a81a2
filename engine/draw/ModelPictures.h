#pragma once
#include "engine/draw/Material.h"

namespace engine {

// Pictures of models, for tiles, buttons and portraits. Their keys work wherever a sprite is wanted:
//     "models/turret_3"   all of it            "busts/marine"   a figure's head and shoulders
//     "stage/turret_3"    large, for a picture that fills a third of the screen
// A picture is taken for the first frame that shows it; when there are many, some follow a few frames later. Frames
// that show none for the first time take one that was asked for, so that most are there before anybody looks.
class ModelPictures {
public:
    // None for any other key. `colors` are values for the model's material; with them each call makes a new picture.
    static Ref<Sprite> Get(const std::string& key, const PropertySet& colors = {});
    static void TakeAll();                   // also those that nobody has shown yet
    static void Show(const Sprite& sprite);  // by who draws it
    static void TakeShown(double seconds);   // by the drawing step: at least one, and more for that long
};

}  // namespace engine
