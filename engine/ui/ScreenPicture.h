#pragma once
#include <string>

#include "base/List.h"
#include "base/Vector.h"

namespace engine {
class SceneObject;

// How a screen looks, without the game around it.
class ScreenPicture {
public:
    // What the screen's words become: themselves, longer ones as other languages have them, or Arabic.
    enum class Words { AsTheyAre, Long, Arabic };

    // Puts a template onto a canvas of its own. Lists that nobody has filled show their samples.
    static Ptr<SceneObject> Show(const std::string& templatePath, Words words = Words::AsTheyAre);
    // Draws it off-screen, over a small base, into out/<name>-<size>.png. Gives the files; none when nothing can be
    // drawn here.
    static List<std::string> Save(const std::string& templatePath,
                                  const List<std::string>& sizes = {"1920x1080", "1080x1920"},
                                  Words words = Words::AsTheyAre);

    static Vector2Int ParseSize(const std::string& size);  // "1920x1080"
    static std::string FileOf(const std::string& screen, const std::string& size, Words words);

    // What no screen may show: words that don't fit, buttons off the screen or too small for a finger.
    static List<std::string> Faults(Ptr<SceneObject> screen);
    static void FillLists();                  // those that nobody has filled show their samples
    static void BuildLand();                  // a small base, and a camera where there is none
    static constexpr float FingerSize = 110;  // in canvas units: 7 mm on most phones
};
}  // namespace engine
