/*
 * Passes text to and from SDL's clipboard once video is running. The last text set here is also
 * kept, and is returned without video or when SDL gives nothing.
 */
#include "engine/platform/Clipboard.h"

#include <SDL2/SDL.h>

namespace engine {
namespace {
std::string buffer;
}

std::string Clipboard::Text() {
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return buffer;
    char* text = SDL_GetClipboardText();
    std::string result = text ? text : "";
    SDL_free(text);
    return result.empty() ? buffer : result;
}

void Clipboard::SetText(const std::string& text) {
    buffer = text;
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}

}  // namespace engine
