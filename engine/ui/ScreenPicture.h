#pragma once
#include <string>

#include "base/List.h"

namespace engine {
class SceneObject;

// Draws a screen off-screen, over something like the land, into out/<name>-<size>.png. Lists that nobody has filled
// show their sample a few times. Gives the files; none when nothing can be drawn here.
List<std::string> SaveScreenPictures(const std::string& templatePath,
                                     const List<std::string>& sizes = {"1920x1080", "1080x1920"});
}  // namespace engine
