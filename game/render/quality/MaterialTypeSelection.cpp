#include "game/render/quality/MaterialTypeSelection.h"

FIELDS(MaterialTypeSelection, BASE(Component), LitMaterial, UnlitMaterial, BuildingContainer, UnitContainer,
       WeaponContainer, BelowPlaneMaterialUnlit, BelowPlaneMaterialLit, BelowPlane, IgnorerChildWithName,
       IgnorerTransformChildWithName, LitAssets, UnLitAssets)
FIELDS(MaterialTypeManager, BASE(Component), AssetsWith4x4, Unlit)
FIELDS(BuildingBaseMaterials, BASE(Component))

void MaterialTypeSelection::SetMaterial(bool unlit) { UNBUILT; }
void MaterialTypeSelection::SetMaterialToObject(Material* material) { UNBUILT; }
void MaterialTypeSelection::AssignBodyMaterials(Material* litMaterial, Material* unlitMaterial) { UNBUILT; }
void MaterialTypeSelection::AssignMaterials(Material* litMaterial, Material* unlitMaterial) { UNBUILT; }
void MaterialTypeSelection::RemoveIgnoreChildWithName(const std::string& child_name) { UNBUILT; }
void MaterialTypeSelection::InitializeCharacterLevelRenderer(CharacterLevelRenderer* r) { UNBUILT; }
void MaterialTypeSelection::InitializeBuildingRenderer(BuildingRenderer* r) { UNBUILT; }
void MaterialTypeSelection::GetChildRecursive(SceneObject* obj) { UNBUILT; }
void MaterialTypeSelection::OnCreated() { UNBUILT; }
void MaterialTypeSelection::OnFirstFrame() { UNBUILT; }

void MaterialTypeManager::SetMaterialType() { UNBUILT; }
void MaterialTypeManager::SetMaterialType(bool unlit) {
    Unlit = unlit;
    SetMaterialType();
}
