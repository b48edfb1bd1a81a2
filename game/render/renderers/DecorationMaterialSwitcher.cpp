/*
 * Gives one mesh the materials whose preset matches the rarity of a land. Enabling applies the
 * player's own land at once and then listens for world changes, and both routes end in the same
 * lookup by rarity. When the land, the preset or the mesh is missing, the materials stay as they
 * were. Disabling takes the listener off again.
 */
#include "game/render/renderers/DecorationMaterialSwitcher.h"

#include "game/boot/GameLogic.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/worldentry/loader/WorldLoader.h"

FIELDS(MaterialPresetData, matchingLandRarity, materials)
FIELDS(DecorationMaterialSwitcher, BASE(Component), targetMeshRenderer, materialPresets)

static Shared<LandNFT> OwnLand() {
    auto account = GameLogic::Instance()->AuthenLogic;
    return account ? account->landNFT() : nullptr;
}
void DecorationMaterialSwitcher::RefreshMaterials() {
    if (auto land = OwnLand()) SetMaterialPresetByLandRarity(land->LandRarity());
}
void DecorationMaterialSwitcher::OnWorldChanged(WorldSettingsData settings) {
    auto loader = Managers::WorldLoader();
    // A home world uses the player's own land, other worlds the land held by the loader; with no
    // loader the result is null and nothing changes.
    auto land = settings.isHomeWorld ? OwnLand() : loader ? loader->LandNFTPlayerDatas() : nullptr;
    if (land) SetMaterialPresetByLandRarity(land->LandRarity());
}
void DecorationMaterialSwitcher::SetMaterialPresetByLandRarity(ELandRarity landRarity) {
    auto preset = GetMaterialPresetByLandRarity(landRarity);
    if (preset && targetMeshRenderer) targetMeshRenderer->SetMaterials(preset->materials);
}
Ptr<const MaterialPresetData> DecorationMaterialSwitcher::GetMaterialPresetByLandRarity(ELandRarity landRarity) const {
    // The match is exact and there is no nearest or default preset, so a rarity without an entry
    // gives null.
    return materialPresets.Find([&](auto& preset) { return preset.matchingLandRarity == landRarity; });
}

void DecorationMaterialSwitcher::OnCreated() {
    if (!targetMeshRenderer) targetMeshRenderer = Get<engine::MeshRenderer>();
    if (!targetMeshRenderer) Destroy();
}
void DecorationMaterialSwitcher::OnEnabled() {
    RefreshMaterials();
    if (auto game = Velmo::Game::Instance) game->OnWorldChanged.Add(this, &DecorationMaterialSwitcher::OnWorldChanged);
}
void DecorationMaterialSwitcher::OnDisabled() {
    if (auto game = Velmo::Game::Instance)
        game->OnWorldChanged.Remove(this, &DecorationMaterialSwitcher::OnWorldChanged);
}
