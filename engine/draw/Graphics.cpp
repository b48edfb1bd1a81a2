/*
 * Opens a window or an off-screen context through SDL, closes it again and runs the frames. Start
 * tries the wanted mode and steps down until one works; the mode kept in device then steers sizes,
 * drawing and reading. FrameIsReady draws at once or, off-screen, leaves the frame to ReadScreen.
 * Closing has a fixed order: Gpu first, while its context lives, then the context, then the
 * window.
 */
#include "engine/draw/Graphics.h"

#include <SDL.h>
#include <dlfcn.h>
#include <link.h>

#include <cstring>

#include "engine/draw/Gpu.h"
#include "engine/draw/SceneDrawing.h"
#include "engine/platform/Device.h"
#include "engine/text/Font.h"

namespace engine {
namespace {

// Width and height are those asked for, within limits; with a window, the size in pixels comes
// from SDL instead.
struct Screen {
    GraphicsMode mode = GraphicsMode::Headless;
    int width = 1280, height = 720;
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
} device;

// Graphics drivers lose some memory each time they are unloaded, so they stay.
void KeepDrivers() {
    std::vector<std::string> libraries;
    // A plain function pointer can't capture, so the list comes in through the last argument.
    // Returning 0 continues the walk.
    auto note = [](dl_phdr_info* library, size_t, void* names) {
        static_cast<std::vector<std::string>*>(names)->push_back(library->dlpi_name);
        return 0;
    };
    dl_iterate_phdr(note, &libraries);
    // Opens only what is already loaded and marks it as not to be unloaded. The main program has
    // an empty name and is skipped.
    for (auto& name : libraries)
        if (!name.empty()) dlopen(name.c_str(), RTLD_LAZY | RTLD_NOLOAD | RTLD_NODELETE);
}

// Also takes a half-opened state, as a failed Open leaves it. The drivers are pinned first,
// because deleting the context may unload them.
void Close() {
    if (device.context) KeepDrivers();
    if (device.context) SDL_GL_DeleteContext(device.context);
    if (device.window) SDL_DestroyWindow(device.window);
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    device.context = nullptr;
    device.window = nullptr;
}

// The off-screen driver needs neither a display nor a graphics card.
bool Open(const char* driver, int width, int height, const std::string& title) {
    // Without a driver SDL chooses for itself, so a hint left by an earlier off-screen start has
    // to go.
    if (driver)
        SDL_SetHint(SDL_HINT_VIDEODRIVER, driver);
    else
        SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    // When a window is wanted, such a driver counts as a failure, so that Start can go on to
    // off-screen.
    for (auto* unseen : {"offscreen", "dummy", "evdev"})  // what SDL takes without a display
        if (!driver && !std::strcmp(SDL_GetCurrentVideoDriver(), unseen)) {
            SDL_SetError("there is no display");
            Close();
            return false;
        }
    // These must be set before the window is made, since SDL reads them when it creates window and
    // context.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    // The window is drawn into directly; pictures have their own memory.
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, driver ? 0 : 24);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, driver ? 0 : 8);
    Uint32 flags = SDL_WINDOW_OPENGL | (driver ? 0u : Uint32(SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI));
    if (Device::isHandheld) flags |= SDL_WINDOW_FULLSCREEN;
    device.window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
    if (device.window) device.context = SDL_GL_CreateContext(device.window);
    if (device.context && Gpu::Start()) {
        // A window waits for the display's refresh, off-screen drawing doesn't.
        SDL_GL_SetSwapInterval(driver ? 0 : 1);
        return true;
    }
    Close();
    return false;
}

}  // namespace

GraphicsMode Graphics::Start(GraphicsMode mode, int width, int height, const std::string& title) {
    Stop();
    device.width = std::clamp(width, 1, 8192);
    device.height = std::clamp(height, 1, 8192);
    // A failed window changes mode, so that the next test tries off-screen. Headless passes both
    // tests, and the caller gets back the mode that was reached.
    if (mode == GraphicsMode::Window && !Open(nullptr, device.width, device.height, title)) {
        Log::Info(std::string("no window (") + SDL_GetError() + "), drawing off-screen");
        mode = GraphicsMode::Offscreen;
    }
    if (mode == GraphicsMode::Offscreen && !Open("offscreen", device.width, device.height, title)) {
        Log::Warning(std::string("nothing can be drawn (") + SDL_GetError() + ")");
        mode = GraphicsMode::Headless;
    }
    device.mode = mode;
    SceneDrawing::patience = mode == GraphicsMode::Window ? 0.002 : 60;
    if (mode == GraphicsMode::Window) Font::OpenAll();
    return mode;
}

void Graphics::Stop() {
    if (device.context) Gpu::Stop();
    Close();
    device.mode = GraphicsMode::Headless;
}

void Graphics::Renew() {
    Gpu::Stop();
    Gpu::Start();
}

GraphicsMode Graphics::Mode() { return device.mode; }

int Graphics::Width() {
    // On a dense display the drawable can have more pixels than the size the window was asked for.
    int width = device.width, height = 0;
    if (device.mode == GraphicsMode::Window) SDL_GL_GetDrawableSize(device.window, &width, &height);
    return width;
}

int Graphics::Height() {
    int width = 0, height = device.height;
    if (device.mode == GraphicsMode::Window) SDL_GL_GetDrawableSize(device.window, &width, &height);
    return height;
}

// Without a window only the numbers change, and the next frame is begun with them.
void Graphics::Resize(int width, int height) {
    device.width = std::clamp(width, 1, 8192);
    device.height = std::clamp(height, 1, 8192);
    if (device.mode == GraphicsMode::Window) SDL_SetWindowSize(device.window, device.width, device.height);
}

std::string Graphics::Card() { return Gpu::Name(); }
float Graphics::DotsPerInch() {
    float dots = 0;
    // 160 is also the answer when SDL fails or reports zero.
    if (device.mode == GraphicsMode::Window &&
        SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(device.window), &dots, nullptr, nullptr) == 0 && dots > 0)
        return dots;
    return 160;
}

// Off-screen nobody sees a frame before it is read.
static bool undrawn;
void Graphics::FrameIsReady() {
    // Off-screen, several calls without a read between them draw nothing; the next ReadScreen
    // draws once.
    undrawn = device.mode == GraphicsMode::Offscreen;
    if (!undrawn) DrawFrame();
}

void Graphics::DrawFrame() {
    undrawn = false;
    Gpu::BeginFrame(Width(), Height(), Quality::Current(), device.mode == GraphicsMode::Window);
    SceneDrawing::DrawAll();
    if (device.mode != GraphicsMode::Window) return;
    // True when the wish and SDL's state disagree, so SDL is called only for a change.
    if (Device::keepAwake == SDL_IsScreenSaverEnabled())
        Device::keepAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    SDL_GL_SwapWindow(device.window);
}

Bitmap Graphics::ReadScreen() {
    if (undrawn) DrawFrame();
    if (device.mode == GraphicsMode::Window) {  // what went into the window can't be read: once more
        // Raised to the off-screen value for this one drawing and then put back. The result isn't
        // swapped, so the window keeps its picture.
        double patience = std::exchange(SceneDrawing::patience, 60);
        Gpu::BeginFrame(Width(), Height(), Quality::Current());
        SceneDrawing::DrawAll();
        SceneDrawing::patience = patience;
    }
    Bitmap image(Width(), Height(), 0x000000FF);
    // A result of another size, such as an empty one, is dropped, and the opaque black picture
    // stays.
    if (std::vector<uint8_t> pixels = Gpu::ReadScreen(); pixels.size() == image.pixels.size())
        image.pixels = std::move(pixels);
    return image;
}

Quality& Quality::Current() {
    // One object for the whole program; DrawFrame passes it on, so a change counts from the next
    // frame.
    static Quality quality;
    return quality;
}

}  // namespace engine
