#include "game/render/renderers/DecorationMaterialSwitcher.h"

#include "game/combat/sim/records/WorldSettingsData.h"

FIELDS(MaterialPresetData, matchingLandRarity, materials)
FIELDS(DecorationMaterialSwitcher, BASE(Component), targetMeshRenderer, materialPresets)

void DecorationMaterialSwitcher::RefreshMaterials() { UNBUILT; }
void DecorationMaterialSwitcher::OnWorldChanged(WorldSettingsData settings) { UNBUILT; }
void DecorationMaterialSwitcher::SetMaterialPresetByLandRarity(ELandRarity landRarity) { UNBUILT; }
Ptr<const MaterialPresetData> DecorationMaterialSwitcher::GetMaterialPresetByLandRarity(ELandRarity landRarity) const {
    return UNBUILT;
}
void DecorationMaterialSwitcher::OnCreated() { UNBUILT; }
void DecorationMaterialSwitcher::OnEnabled() { UNBUILT; }
void DecorationMaterialSwitcher::OnDisabled() { UNBUILT; }
