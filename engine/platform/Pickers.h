#pragma once
#include <functional>
#include <string>

#include "base/Base.h"

namespace engine {

// Lets the player choose a picture or film from the device's gallery. Ask Permissions first.
// Here the gallery is a folder and its newest file is chosen.
class GalleryPicker {
public:
    inline static bool available = true;
    inline static std::string folder;  // empty: the player has nothing to choose and cancels
    // The path of the choice, empty when the player cancelled; on a later frame.
    static void Pick(std::function<void(const std::string& path)> answer);
};

// The device's dialog for choosing a file. Here the choice is set beforehand.
class FileBrowser {
public:
    inline static bool available = true;
    inline static List<std::string> choice;  // none: the player cancels
    static void Load(const std::string& title, const std::string& button,
                     std::function<void(const List<std::string>& paths)> answer);
};

}  // namespace engine
