#include "game/data/definitions/MaterialDatabase.h"

ENUM(TextureTargetEnum, _BaseMap)
FIELDS(RimSettings, rimColor, rimPower, relativeToDirection, rimMultiplier, blinkRate)
FIELDS(TextureIdPair, id, texture)
FIELDS(RangeRendererMaterials, id, mat)
FIELDS(MaterialConstructionItem, material, target, defaultColor)
FIELDS(MaterialConstruction, initOnStartup, fileName, assetRef, items)
FIELDS(BundleMaterialManager, BASE(DataAsset), materialConstructions)
FIELDS(MaterialDatabase, BASE(DataAsset), defaultSprites, UIGrayscale, UIGrayscale_2, UIHidden, UICannotCollectProducer,
       UIAdditive, WorldObjectsOpaq, WorldObjectsOpaqRim, WorldObjectsOpaq3, WorldObjectsOpaqRim3,
       WorldObjectsTransparent, WorldObjectsSecondaryUnknownHeroTransparent, WorldObjectsNight,
       WorldObjectsOpaqSecondary, WorldObjectsTransparentSecondary, WorldObjectsOpaqTertiary, WorldObjectsGhost,
       smoothShadow, ChunkZone_Home, ChunkZone_Enemy, BuildingDefault, BuildingTargetted, TargetArrowRed,
       TargetArrowGreen, AnimatedAvatar, AnimatedAvatarGrayscale, animatedRank, PipeWorking, PipeDestroyed,
       WorldMapPathMaterialNormal, WorldMapPathMaterialTransparent, WorldMapPathMaterialDefNormal,
       WorldMapPathMaterialDefTransparent, bulletTrailsMedium, RangeMaterials, SpriticleAlpha, SpriticleAdditive,
       ResearchHologram, rimSettings, miraMaterials, materials)
FIELDS(MaterialDatabase::MaterialIdPair, material, id)

engine::PropertySet RimSettings::GetPropertyBlock() const {
    engine::PropertySet block;
    block.SetColor("_RimColor", rimColor);
    block.SetFloat(ParamPower, rimPower);
    block.SetVector("_RelativeToDirection", {relativeToDirection.x, relativeToDirection.y, relativeToDirection.z, 0});
    block.SetFloat("_RimMultiplier", rimMultiplier);
    return block;
}

void BundleMaterialManager::AssignAdressables() {
    for (auto& construction : materialConstructions)
        if (construction->initOnStartup) Assign(construction);
}
engine::AssetHandle<Texture> BundleMaterialManager::AssignAddressbalesByType(const engine::AssetRef<Texture>& asset) {
    for (auto& construction : materialConstructions)
        if (construction->assetRef == asset) return Assign(construction);
    return {};
}
engine::AssetHandle<Texture> BundleMaterialManager::Assign(const Shared<MaterialConstruction>& item) { return UNBUILT; }
Ptr<Texture> BundleMaterialManager::GetTextureByName(const std::string& name) const { return UNBUILT; }

Ptr<Material> MaterialDatabase::GetMaterialById(const std::string& id, const List<MaterialIdPair>& list) {
    if (id.empty()) return nullptr;
    auto pair = list.Find([&](auto& entry) { return Contains(id, entry.id); });
    return pair ? pair->material.Get() : nullptr;
}
Ptr<Material> MaterialDatabase::GetRangeMaterialByName(const std::string& name) const {
    auto pair = RangeMaterials.Find([&](auto& entry) { return entry.id == name; });
    return pair ? pair->mat.Get() : nullptr;
}
void MaterialDatabase::SetItemSprite(const std::string& id, Ptr<Image> icon, Ptr<Sprite> sprite, bool canBeAvatar) {
    UNBUILT;
}
void MaterialDatabase::SetItemGrayscale(Ptr<Image> icon, bool canBeAvatar) { UNBUILT; }
void MaterialDatabase::SetMaterial(Ptr<SceneObject> source, Ptr<Material> material) { UNBUILT; }
