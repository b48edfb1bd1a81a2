#pragma once
#include <cstdint>
#include <vector>

#include "base/Vector.h"

namespace engine {

class Material;
class Mesh;
class PropertySet;
class RenderTexture;
class Texture;
class UIBatch;
struct GpuTarget;
struct GpuValues;
struct Quality;

// One thing to draw with one mesh part. Equal ones are drawn together.
struct DrawItem {
    Mesh* mesh = nullptr;
    int part = -1;  // -1: the whole mesh
    Material* material = nullptr;
    const PropertySet* properties = nullptr;
    Matrix4 world;
    Color tint = Color::White;
    Texture* texture = nullptr;  // in place of the material's
    Rect uv{0, 0, 1, 1};
    float depth = 0;  // from the camera
    int sorting = 0;  // layer and order
    bool castsShadow = true, receivesShadow = true;
};

struct DrawView {
    Matrix4 view, projection;
    Vector3 position;
    Vector3 forward = Vector3::Forward;
    Rect viewport;  // in pixels of the target, from the lower left
    bool clearsColor = true, clearsDepth = true;
    Color clear;
    RenderTexture* target = nullptr;  // none: the screen

    // Light.
    Vector3 sunDirection{-0.4f, -0.8f, 0.45f};  // where the light goes
    Color sun{1, 0.95f, 0.85f, 1};
    Color sky{0.55f, 0.65f, 0.8f, 1}, ground{0.45f, 0.38f, 0.3f, 1};
    float shadowStrength = 0.6f;
    bool shadows = true;
    float shadowDistance = 60;
    Vector3 shadowCenter;  // what the shadow map is laid around
    Color fog = Color::Clear;
    float fogStart = 1000, fogEnd = 2000;
    float time = 0;
};

// The graphics card: the only place that talks to OpenGL ES. Without one every call does nothing.
class Gpu {
public:
    static bool Start();  // a context is current
    static void Stop();
    static bool On();

    static void BeginFrame(int width, int height, const Quality& quality);
    static void ClearScreen();  // to black, for what no camera fills
    static void Draw(const DrawView& view, std::vector<DrawItem>& solid, std::vector<DrawItem>& clear,
                     const std::vector<DrawItem>& casters);
    // Canvas units lead to the clip space of the current target.
    // `inScene`: hidden by what stands before it.
    static void Draw(UIBatch& batch, const Matrix4& toClip, RenderTexture* target, bool inScene);
    static std::vector<uint8_t> ReadScreen();
    static void ShowScreen();  // copies the finished frame into the window
    static std::vector<uint8_t> Read(const RenderTexture& texture);

    static void Forget(Texture& texture);
    static void ForgetTarget(RenderTexture& texture);
    static void Forget(Mesh& mesh);
    static void Forget(UIBatch& batch);

private:
    static GpuTarget& Use(RenderTexture* target);
    static uint32_t Use(Texture& texture);
    static void Use(Mesh& mesh);
    static void UseLetters();
    static void Resolve(GpuTarget& target);
    static const GpuValues& ValuesOf(const Material& material, const PropertySet* properties);
    static void DrawItems(const DrawView& view, const std::vector<DrawItem>& items, bool shadow);
    static void DrawShadows(const DrawView& view, const std::vector<DrawItem>& casters);
};

void CountCulled(int number);

}  // namespace engine
