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
class GpuModels;
struct GpuTarget;
struct Quality;

// One thing to draw with one mesh part.
struct DrawItem {
    Mesh* mesh = nullptr;
    int part = -1;  // -1: the whole mesh
    Material* material = nullptr;
    const PropertySet* properties = nullptr;
    Matrix4 world;
    const std::vector<Matrix4>* places = nullptr;  // a figure: where each part of the mesh stands
    Color tint = Color::White;
    Texture* texture = nullptr;  // in place of the material's
    Rect uv{0, 0, 1, 1};
    float depth = 0;  // from the camera
    int sorting = 0;  // layer and order
    bool castsShadow = true, receivesShadow = true;
    bool isSeen = true;  // else only its shadow may be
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
    bool plain = false;  // ground and water without a pattern
};

// The graphics card: the only place that talks to OpenGL ES. Without one every call does nothing.
class Gpu {
public:
    static bool Start();  // a context is current
    static void Stop();
    static bool On();
    static std::string Name();

    // `inWindow`: what is drawn can be seen, but not read.
    static void BeginFrame(int width, int height, const Quality& quality, bool inWindow = false);
    static void FinishPictures();  // after the last camera that draws into one
    static void FinishFrame();
    static void Draw(const DrawView& view, const std::vector<DrawItem>& items);  // solid things and their shadows
    // Over what is there already, in any order.
    static void DrawClear(const DrawView& view, const std::vector<const DrawItem*>& items);
    // Canvas units lead to the clip space of the current target.
    // `inScene`: hidden by what stands before it.
    static void Draw(UIBatch& batch, const Matrix4& toClip, RenderTexture* target, bool inScene);
    static std::vector<uint8_t> ReadScreen();
    static std::vector<uint8_t> Read(const RenderTexture& texture);

    static void Bind(Texture& texture);  // to the active unit
    // Half the size of a picture goes into a part of a texture, with a soft shadow where it stands: on the ground,
    // whose points under the picture's corners (lower left, lower right, upper left) are counted from the middle of its
    // feet.
    struct Ground {
        Vector2 corners[3], reach;  // half the feet's size
        float round = 0, soft = 0;
    };
    static void Shrink(RenderTexture& from, Texture& to, const Rect& part, const Ground& ground);
    static void Fetch(const Texture& texture);  // what was drawn into it
    static void Forget(Texture& texture);
    static void ForgetTarget(RenderTexture& texture);
    static void Forget(Mesh& mesh);
    static void Forget(UIBatch& batch);

private:
    friend class GpuModels;
    static GpuTarget& Use(RenderTexture* target);
    static void Use(Mesh& mesh);
    static void Upload(UIBatch& batch);
    static void UseLetters();
    static void PlaceShadows(const DrawView& view);
    static void DrawShadows(const GpuModels& models);
    static void DrawItems(const DrawView& view, const std::vector<const DrawItem*>& items);
};

void CountCulled(int number);

}  // namespace engine
