#pragma once
#include "base/Base.h"
#include "base/Vector.h"
#include "engine/draw/Bitmap.h"

namespace engine {

enum class GraphicsMode {
    Headless,   // nothing is drawn, every value stays readable
    Offscreen,  // pictures without any display
    Window,
};

// The screen.
class Graphics {
public:
    // A mode that can't be had falls back to the next one above it in the list, with one log line.
    static GraphicsMode Start(GraphicsMode mode, int width = 1280, int height = 720,
                              const std::string& title = "Velmo");
    static void Stop();
    static void Renew();  // the system took away what the graphics card held
    static GraphicsMode Mode();
    static bool Draws() { return Mode() != GraphicsMode::Headless; }

    // In pixels. Headless, the size is whatever was asked for.
    static int Width();
    static int Height();
    static Vector2 Size() { return {float(Width()), float(Height())}; }
    static void Resize(int width, int height);
    static float DotsPerInch();
    static std::string Card();  // its name; empty headless

    // Draws every camera and canvas, and shows the result.
    static void DrawFrame();
    static void FrameIsReady();  // draws it, but off-screen only when it is read
    // The finished frame. Headless: a blank picture of the screen's size.
    static Bitmap ReadScreen();
    static void SavePicture(const std::string& path) { ReadScreen().Save(path); }

    // Counted since the last DrawFrame began.
    struct Counts {
        int drawCalls = 0, instances = 0, triangles = 0, culled = 0;
    };
    static const Counts& FrameCounts();
};

// FXAA softens the edges of the finished picture, which costs little; TAA looks at each pixel in several places, so
// that thin things stay whole.
enum class AntiAliasing { None, FXAA, TAA };

// What the settings screen can change. Everything is stored and readable; all but the colour effects change the
// picture.
struct Quality {
    bool lit = true;           // false: a plain light from everywhere, plain ground and water, no shadows
    float renderScale = 1;     // 0.8, 0.9, 1, 1.5
    int shadowMapSize = 2048;  // 0 = no shadows; 1024, 2048, 4096
    float shadowDistance = 150;
    int triangleLimit = 280000;  // with shadows; beyond it models get coarser. 0: none
    int textureLimit = 0;        // 0 full size, 1 half, 2 a quarter
    AntiAliasing antiAliasing = AntiAliasing::TAA;
    bool bloom = false, toneMapping = true, liftGammaGain = false, shadowsMidtonesHighlights = false, vignette = false;

    static Quality& Current();
};

}  // namespace engine
