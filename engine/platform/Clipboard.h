#pragma once
#include <string>

namespace engine {

// The window system's clipboard; without a window a text of our own.
class Clipboard {
public:
    static std::string Text();
    static void SetText(const std::string& text);
};

}  // namespace engine
