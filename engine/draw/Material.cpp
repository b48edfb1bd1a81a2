/*
 * Builds the fixed table of shaders on first use, gives property names small numbers, and keeps
 * the values of a property set in short lists that are searched by those numbers. Access by name
 * goes through PropertyId, which registers an unknown name even when it is only read. Writing a
 * value, a texture or a keyword raises `version_`, so that a holder of an older number can tell
 * that something changed. The shaders, the names and the standard material live in function
 * statics and are shared by the whole program.
 */
#include "engine/draw/Material.h"

#include <algorithm>
#include <unordered_map>

namespace engine {
namespace {

struct ShaderRow {
    const char* name;
    Blend blend;
    bool castsShadow, writesDepth, twoSided;
    int queue;
    List<std::string> properties, keywords;
};

std::vector<Ref<Shader>>& Shaders() {
    static std::vector<Ref<Shader>> shaders;
    if (!shaders.empty()) return shaders;
    const List<std::string> lit = {"_Color",
                                   "_BaseColor",
                                   "_Material_Color",
                                   "_BaseMap",
                                   "_MainTex",
                                   "_BlinkColor",
                                   "_BlinkIntensity",
                                   "_BounceDirection",
                                   "_SwitchColorScheme",
                                   "_Enable_ColorScheme",
                                   "_R_Color",
                                   "_G_Color",
                                   "_B_Color",
                                   "_R_Color_Intensity",
                                   "_G_Color_Intensity",
                                   "_B_Color_Intensity",
                                   "_RimColor",
                                   "_RimPower",
                                   "_RimMultiplier",
                                   "_RelativeToDirection",
                                   "_Death_Mask",
                                   "_Death_OpacityMask",
                                   "_LerpStart",
                                   "_LerpEnd",
                                   "_displayFrame",
                                   "_FrameCount",
                                   "_B_autoPlayback",
                                   "Displacement"};
    const List<std::string> litKeywords = {"_BORDERMASK_ON", "_ENABLEGLOWINGSELECTION_ON", "_DEATHEFFECT_ON",
                                           "_DEATHEFFECT", "_DEATHEFFECT_ON_ON"};
    const List<std::string> picture = {"_Color",        "_BaseColor",  "_TintColor",   "_MainTex",   "_BaseMap",
                                       "_CurrentFrame", "_SheetWidth", "_SheetHeight", "_LerpStart", "_LerpEnd"};
    // The order of the rows matters: a row's index becomes the shader's `program`, and
    // Shader::IsPicture tests for 2 and 3, which are Sprite and Particle here. A row inserted
    // above them would shift those numbers.
    const ShaderRow rows[] = {
        {"Lit", Blend::Opaque, true, true, false, 2000, lit, litKeywords},
        {"Unlit", Blend::Opaque, false, true, false, 2000, picture, {}},
        {"Sprite", Blend::Alpha, false, false, true, 3000, picture, {}},
        {"Particle", Blend::Additive, false, false, true, 3100, picture, {}},
        {"Ground", Blend::Opaque, false, true, false, 1900, {"_Color", "_BaseColor", "_RimColor"}, litKeywords},
        {"Water", Blend::Opaque, false, true, false, 1950, {"_Color", "_BaseColor", "Displacement"}, {}},
        {"Ghost",
         Blend::Alpha,
         false,
         false,
         false,
         3000,
         {"_Color", "_BaseColor", "_RimColor", "_RimPower", "_RimMultiplier", "shield_visibility"},
         {}},
        {"Interface", Blend::Alpha, false, false, true, 3000, {"_Color", "_MainTex", "_StencilComp"}, {}},
        {"Grayscale", Blend::Alpha, false, false, true, 3000, {"_Color", "_MainTex", "_StencilComp"}, {}},
        {"Blur", Blend::Alpha, false, false, true, 3000, {"_Color", "_MainTex", "_BlurDistance"}, {}},
        {"Text",
         Blend::Alpha,
         false,
         false,
         true,
         3000,
         {"_Color", "_OutlineColor", "_OutlineWidth", "_ShadowColor", "_ShadowOffset", "_ShadowSoftness"},
         {}},
    };
    int program = 0;
    for (const ShaderRow& row : rows) {
        Ref<Shader> shader = Asset::Create<Shader>(row.properties, row.keywords);
        shader->name = row.name;
        shader->blend = row.blend;
        shader->castsShadow = row.castsShadow;
        shader->writesDepth = row.writesDepth;
        shader->twoSided = row.twoSided;
        shader->queue = row.queue;
        shader->program = program++;
        shaders.push_back(shader);
    }
    return shaders;
}

std::vector<std::string>& Names() {
    static std::vector<std::string> names;
    return names;
}

// In order of preference: Material::GetColor answers with the first of these that is both declared
// and written.
const char* const ColorNames[] = {"_BaseColor", "_Color", "_Material_Color", "_TintColor"};

}  // namespace

Ref<Shader> Shader::Find(const std::string& name) {
    for (const Ref<Shader>& shader : Shaders())
        if (shader->name == name) return shader;
    return {};
}

bool Shader::Declares(const std::string& property) const { return properties_.Contains(property); }

int PropertyId(const std::string& name) {
    static std::unordered_map<std::string, int> ids;
    // Numbers start at 1 in order of first use, and the size is read before the insertion, so the
    // first name gets 1 and the second 2. A known name keeps its number. Names() must grow in
    // step, because number n is looked up there at n - 1.
    auto [entry, isNew] = ids.try_emplace(name, int(ids.size()) + 1);
    if (isNew) Names().push_back(name);
    return entry->second;
}

const std::string& PropertyName(int id) {
    static const std::string none;
    // `id > 0` is needed besides the size check: 0 would pass the latter and then index before the
    // first name. Unknown numbers give an empty string.
    return id > 0 && size_t(id) <= Names().size() ? Names()[size_t(id) - 1] : none;
}

Ptr<const Vector4> PropertySet::Find(int id) const {
    // The result points into the vector, so it holds only until the next value is added.
    for (const Value& value : values_)
        if (value.id == id) return &value.value;
    return nullptr;
}

Ptr<const PropertySet::Slot> PropertySet::FindSlot(int id) const {
    for (const Slot& slot : textures_)
        if (slot.id == id) return &slot;
    return nullptr;
}

PropertySet::Slot& PropertySet::SlotFor(int id) {
    // Raised before the caller writes, and also when the same texture or offset is set again. A
    // new slot starts without a texture, so an offset may be set before its texture. Use the
    // returned reference at once: another new slot can move them all.
    version_++;
    for (Slot& slot : textures_)
        if (slot.id == id) return slot;
    return textures_.emplace_back(Slot{id, {}, {}});
}

void PropertySet::SetVector(int id, const Vector4& value) {
    // Floats, ints and colours end up here too, as four components. Setting an equal value still
    // counts as a change.
    version_++;
    for (Value& each : values_)
        if (each.id == id) {
            each.value = value;
            return;
        }
    values_.push_back({id, value});
}

Vector4 PropertySet::GetVector(int id) const {
    Ptr<const Vector4> value = Find(id);
    // A colour that was never set therefore reads as black with alpha 0. Where that matters, ask
    // Contains first.
    return value ? *value : Vector4();
}

void PropertySet::SetTexture(const std::string& name, Ref<Texture> texture) {
    SlotFor(PropertyId(name)).texture = texture;
}
void PropertySet::SetTextureOffset(const std::string& name, Vector2 offset) {
    SlotFor(PropertyId(name)).offset = offset;
}

Ref<Texture> PropertySet::GetTexture(const std::string& name) const {
    // FindSlot and not SlotFor, so that reading neither adds a slot nor raises the version.
    Ptr<const Slot> slot = FindSlot(PropertyId(name));
    return slot ? slot->texture : Ref<Texture>();
}
Vector2 PropertySet::GetTextureOffset(const std::string& name) const {
    Ptr<const Slot> slot = FindSlot(PropertyId(name));
    return slot ? slot->offset : Vector2();
}

Ref<Material> Material::Make(const std::string& shader, const std::string& name) {
    Ref<Shader> found = Shader::Find(shader);
    // Shader::Find answers an unknown name with an empty Ref; stopping here keeps a material
    // without a shader from being made by a misspelt name.
    if (!found) throw Error("no shader named \"" + shader + "\"");
    Ref<Material> material = Create<Material>(found);
    material->name = name.empty() ? shader : name;
    // What a fresh material answers before anybody wrote to it.
    for (const char* color : ColorNames)
        if (found->Declares(color)) material->SetColor(color, Color::White);
    // The strength is stored under the colour's name plus a suffix, "_R_Color" giving
    // "_R_Color_Intensity". Left unset it would read as 0.
    for (const char* color : {"_R_Color", "_G_Color", "_B_Color"})
        if (found->Declares(color)) {
            material->SetColor(color, Color::White);
            material->SetFloat(std::string(color) + "_Intensity", 1);
        }
    // In the table this concerns Lit and Ghost. Ground declares "_RimColor" but no "_RimPower",
    // and so gets none.
    if (found->Declares("_RimPower")) material->SetFloat("_RimPower", 3);
    return material;
}

Ref<Material> Material::Copy(const Material& from) {
    Ref<Material> copy = Create<Material>(from.shader);
    copy->name = from.name;
    copy->renderQueue = from.renderQueue;
    copy->keywords_ = from.keywords_;
    copy->values_ = from.values_;
    copy->textures_ = from.textures_;
    return copy;
}

Ref<Material> Material::Standard() {
    // Made at the first call. Everybody gets the same object, so a value written to it shows
    // wherever it is used.
    static Ref<Material> standard;
    if (!standard) standard = Make("Lit", "Standard");
    return standard;
}

void Material::EnableKeyword(const std::string& keyword) {
    // The check keeps a keyword from being listed twice, so that one DisableKeyword is enough to
    // turn it off.
    if (!keywords_.Contains(keyword)) keywords_.Add(keyword);
    version_++;
}

void Material::DisableKeyword(const std::string& keyword) {
    keywords_.Remove(keyword);
    version_++;
}

// Needs both tests: a name that is declared but unwritten would read as zero, and one that is
// written but undeclared isn't read by the shader. Without a shader Has is false for all names,
// and the answer is white.
Color Material::GetColor() const {
    for (const char* name : ColorNames)
        if (Has(name) && Contains(name)) return GetColor(name);
    return Color::White;
}

// Writes every declared name, so that they agree whichever one is read: for Sprite these are
// "_BaseColor", "_Color" and "_TintColor". If the shader declares none of them, nothing is stored.
void Material::SetColor(const Color& color) {
    for (const char* name : ColorNames)
        if (Has(name)) SetColor(name, color);
}

}  // namespace engine
