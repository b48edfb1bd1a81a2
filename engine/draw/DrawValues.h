#pragma once
#include "engine/draw/Material.h"

namespace engine {

// What drawing reads from a material and from a renderer's own values, by whatever names they were written.
struct DrawValues {
    Vector4 schemeR, schemeG, schemeB;  // a: how strongly
    Vector4 rim, rimMore;               // colour and power; strength and direction
    Vector4 death;                      // sweep, fading, on, selected
    Vector4 shown{1, 0, 0, 0};          // appeared, gone
    Vector4 uv{1, 1, 0, 0};             // scale and offset
    Ref<Texture> texture;
    uint64_t look = 0;  // equal for equal values above
    // Each thing has its own of these; equal things are drawn together all the same.
    Color tint;
    Vector4 blink, bounce;

    bool HasLook() const { return schemeR.w + schemeG.w + schemeB.w > 0 || rimMore.x > 0; }

    // Kept with the material until it changes.
    static std::shared_ptr<const DrawValues> Of(const Material& material, Ptr<const PropertySet> properties);

private:
    void Read(const Material& material, Ptr<const PropertySet> properties);
};

}  // namespace engine
