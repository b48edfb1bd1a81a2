/*
 * Puts textures into materials once they have loaded and chooses the materials and animations for
 * item icons. Loading starts either for all constructions marked for startup or for one asset on
 * request, and both ways end in Assign, which fills the materials later in a callback. The lookups
 * by id or name return null when nothing fits. Setting an icon's sprite also settles who animates
 * it: the avatar manager, the frame runner or nobody.
 */
#include "game/data/definitions/MaterialDatabase.h"

#include "game/boot/DataLoaders.h"
#include "game/combat/presentation/widgets/ScreenHelpers.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/social/AvatarManager.h"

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
    // The property takes four components; the last is unused by a direction and set to 0.
    block.SetVector("_RelativeToDirection", {relativeToDirection.x, relativeToDirection.y, relativeToDirection.z, 0});
    block.SetFloat("_RimMultiplier", rimMultiplier);
    return block;
}

void BundleMaterialManager::AssignAdressables() {
    // Constructions without the startup mark are skipped and get their texture only through a
    // later request.
    for (auto& construction : materialConstructions)
        if (construction->initOnStartup) Assign(construction);
}
engine::AssetHandle<Texture> BundleMaterialManager::AssignAddressbalesByType(const engine::AssetRef<Texture>& asset) {
    // Only the first construction with this asset is filled. An asset that none has gives an empty
    // handle.
    for (auto& construction : materialConstructions)
        if (construction->assetRef == asset) return Assign(construction);
    return {};
}
engine::AssetHandle<Texture> BundleMaterialManager::Assign(const Shared<MaterialConstruction>& item) {
    engine::AssetHandle<Texture> handle(AddressablesHelper::GetMainHandle(item->assetRef));
    // The lambda holds its own share of the construction, which keeps it alive until the load
    // ends, even if the list changes meanwhile.
    handle.OnDone([item](auto loaded) {
        // A load without a result leaves the materials with the textures they had.
        if (Ref<Texture> texture = loaded.Result())
            for (auto& one : item->items) one.material->SetTexture(ToText(one.target), texture);
    });
    return handle;
}
Ptr<Texture> BundleMaterialManager::GetTextureByName(const std::string& name) const {
    // A part of the file name is enough, and the first match is taken. That construction needs at
    // least one item, as the texture is read from its first material.
    for (auto& construction : materialConstructions)
        if (Contains(construction->fileName, name)) return construction->items.First().material->GetTexture("_MainTex");
    return nullptr;
}

Ptr<Material> MaterialDatabase::GetMaterialById(const std::string& id, const List<MaterialIdPair>& list) {
    if (id.empty()) return nullptr;
    // The asked id has to contain the entry's id, not the reverse: "hero_mira_2" finds the entry
    // "mira". The first hit wins, so longer ids must stand before shorter ones that they contain.
    auto pair = list.Find([&](auto& entry) { return Contains(id, entry.id); });
    return pair ? pair->material.Get() : nullptr;
}
Ptr<Material> MaterialDatabase::GetRangeMaterialByName(const std::string& name) const {
    // Unlike GetMaterialById, this wants the exact name.
    auto pair = RangeMaterials.Find([&](auto& entry) { return entry.id == name; });
    return pair ? pair->mat.Get() : nullptr;
}
void MaterialDatabase::SetItemSprite(const std::string& id, Ptr<Image> icon, Ptr<Sprite> sprite, bool canBeAvatar) {
    icon->SetSprite(sprite);
    auto runner = icon->Object()->Need<SpriteSheetRunner>();
    auto frames = Database::Sprites()->GetAnimatedSpriteFramesById(id);
    auto avatars = AvatarManager::Instance;
    // Leaving here keeps the frame code below from also driving the runner that the avatar manager
    // has been given.
    if (avatars && Database::Sprites()->IsAnimatedAvatar(id)) return avatars->OnSetAnimatedAvatar(runner, id);
    // Icons can be reused for another item, so an avatar set earlier is taken off before this
    // item's own frames start.
    if (avatars) avatars->OnRemoveAnimatedAvatar(runner);
    if (!frames.Empty())
        runner->Init(frames);
    else
        runner->runFrames = false;
}
void MaterialDatabase::SetItemGrayscale(Ptr<Image> icon, bool canBeAvatar) {
    auto sprite = icon->GetSprite();
    // 512 pixels and wider count as large, 511 does not. An icon without a sprite or texture
    // counts as small and gets the plain grey material.
    bool isLarge = sprite && sprite->texture && sprite->texture->Width() > 511;  // a sheet of an animated avatar
    icon->SetMaterial(canBeAvatar && isLarge ? AnimatedAvatarGrayscale : UIGrayscale);
}
void MaterialDatabase::SetMaterial(Ptr<SceneObject> source, Ptr<Material> material) {
    for (auto* image : source->GetAllBelow<Image>(true)) image->SetMaterial(material);
}
