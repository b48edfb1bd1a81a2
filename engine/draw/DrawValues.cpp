/*
 * Gathers what drawing needs from a material and a renderer's own properties into one flat
 * DrawValues. Of decides whether the copy kept with the material still holds or Read must run;
 * Read looks up the many property names, lets a renderer's own values go before the material's,
 * and works out tint, scheme, rim, texture and uv. At its end it hashes the shared part into
 * `look`, by which the renderer groups things into one draw call.
 */
#include "engine/draw/DrawValues.h"

#include <cstring>

namespace engine {
namespace {

// Hashes whole 4-byte words; a remainder of fewer than 4 bytes would be left out, so sizes must be
// multiples of 4. Bits are compared, not numbers: 0 and -0 hash differently.
void Mix(uint64_t& hash, const void* data, size_t size) {
    const uint8_t* bytes = static_cast<const uint8_t*>(data);
    for (size_t i = 0; i + 4 <= size; i += 4) {
        uint32_t word;
        std::memcpy(&word, bytes + i, 4);
        hash = (hash ^ word) * 0x100000001b3ull;
        // A multiplication carries changes upward only; this brings them back into the low bits.
        hash ^= hash >> 29;
    }
}

}  // namespace

std::shared_ptr<const DrawValues> DrawValues::Of(const Material& material, Ptr<const PropertySet> properties) {
    // Values with properties of their own are read anew on each call, since they can't be shared
    // through the material.
    if (properties && !properties->IsEmpty()) {
        auto own = std::make_shared<DrawValues>();
        own->Read(material, properties);
        return own;
    }
    auto& kept = material.values_;
    // Stale when nothing was read yet, when the material changed, or when it got another shader. A
    // fresh object is made instead of refilling the old one, because callers may still hold that.
    if (!kept || material.valuesVersion_ != material.version_ || material.valuesOf_ != material.shader.Get()) {
        auto fresh = std::make_shared<DrawValues>();
        fresh->Read(material, nullptr);
        kept = std::move(fresh);
        material.valuesVersion_ = material.version_;
        material.valuesOf_ = material.shader.Get();
    }
    return kept;
}

void DrawValues::Read(const Material& material, Ptr<const PropertySet> properties) {
    // Static, so the names are looked up once, at the first Read.
    static const struct {
        int color = PropertyId("_Color"), baseColor = PropertyId("_BaseColor"),
            materialColor = PropertyId("_Material_Color"), tint = PropertyId("_TintColor"),
            blink = PropertyId("_BlinkColor"), blinkIntensity = PropertyId("_BlinkIntensity"),
            bounce = PropertyId("_BounceDirection"), scheme = PropertyId("_SwitchColorScheme"),
            enable = PropertyId("_Enable_ColorScheme"), r = PropertyId("_R_Color"), g = PropertyId("_G_Color"),
            b = PropertyId("_B_Color"), rI = PropertyId("_R_Color_Intensity"), gI = PropertyId("_G_Color_Intensity"),
            bI = PropertyId("_B_Color_Intensity"), rim = PropertyId("_RimColor"), rimPower = PropertyId("_RimPower"),
            rimMultiplier = PropertyId("_RimMultiplier"), direction = PropertyId("_RelativeToDirection"),
            death = PropertyId("_Death_Mask"), fade = PropertyId("_Death_OpacityMask"),
            start = PropertyId("_LerpStart"), end = PropertyId("_LerpEnd"), frame = PropertyId("_CurrentFrame"),
            columns = PropertyId("_SheetWidth"), rows = PropertyId("_SheetHeight"), map = PropertyId("_BaseMap"),
            mainTex = PropertyId("_MainTex"), shield = PropertyId("shield_visibility"),
            shownFrame = PropertyId("_displayFrame"), frames = PropertyId("_FrameCount"),
            displacement = PropertyId("Displacement");
    } id;
    // The renderer's own value goes before the material's, and the fallback counts when neither
    // has one.
    auto get = [&](int name, Vector4 fallback = {}) {
        if (properties)
            if (Ptr<const Vector4> value = properties->Find(name)) return *value;
        Ptr<const Vector4> value = material.Find(name);
        return value ? *value : fallback;
    };
    auto has = [&](int name) { return (properties && properties->Find(name)) || material.Find(name); };
    const Shader& shader = *material.shader;
    Vector4 color{1, 1, 1, 1};
    // Values multiply: _BaseColor (1, 0.5, 0, 1) with _Color (0.5, 1, 1, 1) gives (0.5, 0.5, 0,
    // 1). Names the shader doesn't declare are ignored.
    for (int name : {id.baseColor, id.color, id.materialColor, id.tint})
        if (has(name) && shader.Declares(PropertyName(name))) {
            Vector4 other = get(name);  // whichever name was written, it tints
            color = {color.x * other.x, color.y * other.y, color.z * other.z, color.w * other.w};
        }
    if (has(id.shield)) color.w *= get(id.shield).x;
    tint = {color.x, color.y, color.z, color.w};
    blink = get(id.blink);
    blink.w = 0.45f * Clamp01(get(id.blinkIntensity).x);  // what blinks can still be seen
    bounce = get(id.bounce);
    // Baked movement stands in as growth: "_displayFrame" of "_FrameCount" frames.
    float frames = get(id.frames).x;
    // After 30 of 120 frames this is 0.75, and at the last one 0. Without a frame count it is 0 as
    // well.
    bounce.z = frames > 0 ? 1 - Clamp01(get(id.shownFrame).x / frames) : 0;
    bounce.w = get(id.displacement).x * 0.06f;
    // Switched off, the three schemes stay zero, which is what HasLook tests.
    if (get(id.scheme).x > 0.5f || get(id.enable).x > 0.5f) {
        schemeR = get(id.r);
        schemeG = get(id.g);
        schemeB = get(id.b);
        schemeR.w = Clamp01(get(id.rI, {1, 0, 0, 0}).x);
        schemeG.w = Clamp01(get(id.gI, {1, 0, 0, 0}).x);
        schemeB.w = Clamp01(get(id.bI, {1, 0, 0, 0}).x);
    }
    Vector4 direction = get(id.direction);
    rim = get(id.rim);
    rim.w = get(id.rimPower, {3, 0, 0, 0}).x;
    // A multiplier without a rim colour counts for nothing: the strength stays 0.
    rimMore = {has(id.rim) ? get(id.rimMultiplier, {1, 0, 0, 0}).x : 0, direction.x, direction.y, direction.z};
    bool dying = false, selected = false;
    for (const std::string& keyword : material.keywords_) {
        dying |= keyword.starts_with("_DEATHEFFECT");
        selected |= keyword == "_ENABLEGLOWINGSELECTION_ON" || keyword == "_BORDERMASK_ON";
    }
    death = {get(id.death).x, get(id.fade).x, dying ? 1.f : 0.f, selected ? 1.f : 0.f};
    shown = {get(id.start, {1, 0, 0, 0}).x, get(id.end).x, 0, 0};

    // The renderer's _MainTex comes first, then its _BaseMap, then the material's _BaseMap.
    Ptr<const PropertySet::Slot> slot = properties ? properties->FindSlot(id.mainTex) : nullptr;
    if (!slot && properties) slot = properties->FindSlot(id.map);
    if (!slot) slot = material.FindSlot(id.map);
    // The material's _MainTex steps in for a slot that is absent or has no texture, but an empty
    // one doesn't displace a slot that is there, so that one's offset survives.
    if (!slot || !slot->texture)
        if (Ptr<const PropertySet::Slot> other = material.FindSlot(id.mainTex); other && (!slot || other->texture))
            slot = other;
    if (slot) {
        texture = slot->texture;
        uv = {1, 1, slot->offset.x, slot->offset.y};
    }
    float columns = get(id.columns).x, rows = get(id.rows).x;
    if (columns >= 1 && rows >= 1) {  // a sheet of frames, read row by row from the top
        float frame = std::floor(get(id.frame).x), row = std::floor(frame / columns);
        // Frame 5 of a sheet with 4 columns and 2 rows lies in column 1, row 1: scale (0.25, 0.5),
        // offset (0.25, 0). This replaces the slot's offset.
        uv = {1 / columns, 1 / rows, std::fmod(frame, columns) / columns, 1 - (row + 1) / rows};
    }
    look = 0xcbf29ce484222325ull;
    // Covers the eight vectors from schemeR to uv, which must stay together and in front in the
    // struct; another one there needs a larger count. Tint, blink and bounce are left out because
    // they go with each instance.
    Mix(look, &schemeR, sizeof(Vector4) * 8);
    Ptr<const Texture> picture = texture.Get();
    // The texture counts by its address, not by its pixels.
    Mix(look, &picture, sizeof picture);
}

}  // namespace engine
