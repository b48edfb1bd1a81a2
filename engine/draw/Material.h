#pragma once
#include "base/Base.h"
#include "base/Vector.h"
#include "engine/draw/Texture.h"

namespace engine {

struct DrawValues;

enum class Blend { Opaque, Alpha, Additive };

// A way of drawing, and the names of the values that it reads. Found by name:
//   "Lit"        low-poly models: sun, soft shadows, rim, blink, colour scheme, death
//   "Unlit"      the plain colour of texture and vertices
//   "Sprite"     pictures in space
//   "Particle"   pictures that add light
//   "Ground"     the land: meadow, paths and edges from the colours of its vertices
//   "Water"      moving, glittering water
//   "Ghost"      see-through previews
//   "Interface", "Grayscale", "Blur"  pictures of the interface
//   "Text"       letters with outline and shadow
class Shader : public Asset {
public:
    static Ref<Shader> Find(const std::string& name);  // none when unknown

    bool Declares(const std::string& property) const;
    const List<std::string>& Properties() const { return properties_; }
    const List<std::string>& Keywords() const { return keywords_; }

    Blend blend = Blend::Opaque;
    bool castsShadow = false, writesDepth = true, twoSided = false;
    int queue = 2000;  // 3000 and more is drawn after the solid things, from back to front
    int program = 0;   // the engine's number for it
    bool IsPicture() const { return program == 2 || program == 3; }  // seen through, and without light

    Shader(List<std::string> properties, List<std::string> keywords)
        : properties_(std::move(properties)), keywords_(std::move(keywords)) {}

private:
    List<std::string> properties_, keywords_;
};

// Numbers for names, so that values can be set quickly.
int PropertyId(const std::string& name);
const std::string& PropertyName(int id);

// Values by name. Whatever is written is stored and readable, also when no shader reads it.
class PropertySet {
public:
    void SetFloat(int id, float value) { SetVector(id, {value, 0, 0, 0}); }
    void SetFloat(const std::string& name, float value) { SetFloat(PropertyId(name), value); }
    void SetInt(const std::string& name, int value) { SetFloat(name, float(value)); }
    void SetColor(int id, const Color& value) { SetVector(id, {value.r, value.g, value.b, value.a}); }
    void SetColor(const std::string& name, const Color& value) { SetColor(PropertyId(name), value); }
    void SetVector(int id, const Vector4& value);
    void SetVector(const std::string& name, const Vector4& value) { SetVector(PropertyId(name), value); }
    void SetTexture(const std::string& name, Ref<Texture> texture);
    void SetTextureOffset(const std::string& name, Vector2 offset);

    float GetFloat(int id) const { return GetVector(id).x; }
    float GetFloat(const std::string& name) const { return GetFloat(PropertyId(name)); }
    int GetInt(const std::string& name) const { return int(GetFloat(name)); }
    Color GetColor(int id) const {
        Vector4 v = GetVector(id);
        return {v.x, v.y, v.z, v.w};
    }
    Color GetColor(const std::string& name) const { return GetColor(PropertyId(name)); }
    Vector4 GetVector(int id) const;  // zero when never set
    Vector4 GetVector(const std::string& name) const { return GetVector(PropertyId(name)); }
    Ref<Texture> GetTexture(const std::string& name) const;
    Vector2 GetTextureOffset(const std::string& name) const;

    bool Contains(int id) const { return Find(id) != nullptr; }
    bool Contains(const std::string& name) const { return Contains(PropertyId(name)); }
    bool IsEmpty() const { return values_.empty() && textures_.empty(); }
    uint32_t Version() const { return version_; }

protected:
    struct Value {
        int id;
        Vector4 value;
    };
    struct Slot {
        int id;
        Ref<Texture> texture;
        Vector2 offset;
    };
    Ptr<const Vector4> Find(int id) const;
    Ptr<const Slot> FindSlot(int id) const;
    Slot& SlotFor(int id);
    std::vector<Value> values_;
    std::vector<Slot> textures_;
    uint32_t version_ = 1;
    friend struct DrawValues;
};

// A shader with its values. The colour is known under several names ("_Color", "_BaseColor",
// "_Material_Color", "_TintColor"): the one that the shader declares draws.
class Material : public Asset, public PropertySet {
public:
    static Ref<Material> Make(const std::string& shader, const std::string& name = "");
    static Ref<Material> Copy(const Material& from);
    static Ref<Material> Standard();  // "Lit", shared by all models

    Ref<Shader> shader;
    int renderQueue = -1;  // -1: the shader's own

    // Whether the shader reads that name. Callers skip materials that don't have a property.
    bool Has(const std::string& name) const { return shader && shader->Declares(name); }

    void EnableKeyword(const std::string& keyword);
    void DisableKeyword(const std::string& keyword);

    Color GetColor() const;
    void SetColor(const Color& color);
    using PropertySet::GetColor;
    using PropertySet::SetColor;

    explicit Material(Ref<Shader> shader) : shader(shader) {}

private:
    List<std::string> keywords_;
    friend struct DrawValues;
    mutable std::shared_ptr<const DrawValues> values_;
    mutable uint32_t valuesVersion_ = 0;
    mutable Ptr<const Shader> valuesOf_ = nullptr;
};

}  // namespace engine
