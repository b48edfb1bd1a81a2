/*
 * Collects the materials used by world objects and screens, and the textures that are fetched
 * later to fill some of them. MaterialDatabase is the entry point: its texture methods pass
 * straight on to the BundleMaterialManager it refers to, while lookups by id search its own lists.
 * Rim settings are kept per unit effect and turned into shader properties when needed.
 */
#pragma once
#include "game/core/generic/Collections.h"
#include "game/data/definitions/DefinitionKinds.h"

// The name of the value is itself the shader property: Assign turns it into text and sets the
// texture under it. Renaming it changes which property is filled.
enum class TextureTargetEnum { _BaseMap = 0 };

// The light around a character's edge.
struct RimSettings {
    static constexpr const char* ParamPower = "_RimPower";

    Color rimColor;
    float rimPower = 0;
    Vector3 relativeToDirection;
    float rimMultiplier = 0;
    // Stays out of the property block, so whoever makes the rim blink must read it from here.
    float blinkRate = 0;  // seconds

    engine::PropertySet GetPropertyBlock() const;
};
using RimSettingCollection = SerializableDictionary<VisualUnitEffectType, Shared<RimSettings>>;

struct TextureIdPair {
    std::string id;
    Ref<Texture> texture;
};
struct RangeRendererMaterials {
    // Compared as a whole by GetRangeMaterialByName.
    std::string id;
    Ref<Material> mat;
};

// One material that receives the loaded texture, and the property it goes to.
struct MaterialConstructionItem {
    Ref<Material> material;
    TextureTargetEnum target = TextureTargetEnum::_BaseMap;
    Color defaultColor;
};
// One texture asset with all the materials that share it, so a single load fills them together.
struct MaterialConstruction {
    bool initOnStartup = false;
    std::string fileName;
    // Also the key by which AssignAddressbalesByType finds the construction.
    engine::AssetRef<Texture> assetRef;
    List<MaterialConstructionItem> items;
};

// Textures that are loaded on demand and put into materials.
class BundleMaterialManager : public DataAsset {
public:
    List<Shared<MaterialConstruction>> materialConstructions;

    void AssignAdressables();
    engine::AssetHandle<Texture> AssignAddressbalesByType(const engine::AssetRef<Texture>& asset);
    // Returns at once with the handle; the materials change only when the load is done, so callers
    // that need the texture have to wait for it.
    engine::AssetHandle<Texture> Assign(const Shared<MaterialConstruction>& item);
    Ptr<Texture> GetTextureByName(const std::string& name) const;
};

// The materials of world and screens.
class MaterialDatabase : public DataAsset {
public:
    struct MaterialIdPair {
        Ref<Material> material;
        // A piece of text to be found inside the asked id, not necessarily the full id of an item.
        std::string id;
    };

    Ref<Material> defaultSprites, UIGrayscale, UIGrayscale_2, UIHidden, UICannotCollectProducer, UIAdditive,
        WorldObjectsOpaq, WorldObjectsOpaqRim, WorldObjectsOpaq3, WorldObjectsOpaqRim3, WorldObjectsTransparent,
        WorldObjectsSecondaryUnknownHeroTransparent, WorldObjectsNight, WorldObjectsOpaqSecondary,
        WorldObjectsTransparentSecondary, WorldObjectsOpaqTertiary, WorldObjectsGhost, smoothShadow, ChunkZone_Home,
        ChunkZone_Enemy, BuildingDefault, BuildingTargetted, TargetArrowRed, TargetArrowGreen, AnimatedAvatar,
        AnimatedAvatarGrayscale, animatedRank, PipeWorking, PipeDestroyed;
    List<Ref<Material>> WorldMapPathMaterialNormal, WorldMapPathMaterialTransparent;  // by district
    Ref<Material> WorldMapPathMaterialDefNormal, WorldMapPathMaterialDefTransparent;
    List<Ref<Material>> bulletTrailsMedium;
    List<RangeRendererMaterials> RangeMaterials;
    Ref<Material> SpriticleAlpha, SpriticleAdditive, ResearchHologram;
    RimSettingCollection rimSettings;
    // The list that the one-argument GetMaterialById searches. Its order matters, since the first
    // fitting entry is used.
    List<MaterialIdPair> miraMaterials;
    // Must be set before the texture methods below are called, as they use it without a check.
    Ref<BundleMaterialManager> materials;

    Ptr<Material> chunkzoneHome() const { return ChunkZone_Home; }
    Ptr<Material> chunkzoneEnemy() const { return ChunkZone_Enemy; }
    Ptr<Material> GetMaterialById(const std::string& id) const { return GetMaterialById(id, miraMaterials); }
    // Static and given its list, so the same matching can serve lists kept elsewhere.
    static Ptr<Material> GetMaterialById(const std::string& id, const List<MaterialIdPair>& list);
    Ptr<Material> GetRangeMaterialByName(const std::string& name) const;
    Ptr<Texture> GetTextureByName(const std::string& name) const { return materials->GetTextureByName(name); }
    void AssignAdressables() { materials->AssignAdressables(); }
    engine::AssetHandle<Texture> AssignAddressbalesByType(const engine::AssetRef<Texture>& asset) {
        return materials->AssignAddressbalesByType(asset);
    }
    engine::AssetHandle<Texture> Assign(const Shared<MaterialConstruction>& item) { return materials->Assign(item); }

    // Puts the picture on an item's icon and plays it when it is an animated avatar.
    void SetItemSprite(const std::string& id, Ptr<Image> icon, Ptr<Sprite> sprite, bool canBeAvatar = false);
    // The avatar material is used only if the flag is set and the sprite's texture is large;
    // otherwise the icon gets UIGrayscale. The sprite must therefore be set first.
    void SetItemGrayscale(Ptr<Image> icon, bool canBeAvatar = false);
    void SetMaterial(Ptr<SceneObject> source, Ptr<Material> material);  // on every image in and below it
};
