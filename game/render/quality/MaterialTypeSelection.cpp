#include "game/render/quality/MaterialTypeSelection.h"

FIELDS(MaterialTypeSelection, BASE(Component), LitMaterial, UnlitMaterial, BuildingContainer, UnitContainer,
       WeaponContainer, BelowPlaneMaterialUnlit, BelowPlaneMaterialLit, BelowPlane, IgnorerChildWithName,
       IgnorerTransformChildWithName, LitAssets, UnLitAssets)
FIELDS(MaterialTypeManager, BASE(Component), AssetsWith4x4, Unlit)
FIELDS(BuildingBaseMaterials, BASE(Component))

void MaterialTypeSelection::SetMaterial(bool unlit) { UNBUILT; }
void MaterialTypeSelection::SetMaterialToObject(Ptr<Material> material) { UNBUILT; }
void MaterialTypeSelection::AssignBodyMaterials(Ptr<Material> litMaterial, Ptr<Material> unlitMaterial) { UNBUILT; }
void MaterialTypeSelection::AssignMaterials(Ptr<Material> litMaterial, Ptr<Material> unlitMaterial) { UNBUILT; }
void MaterialTypeSelection::RemoveIgnoreChildWithName(const std::string& child_name) { UNBUILT; }
void MaterialTypeSelection::InitializeCharacterLevelRenderer(Ptr<CharacterLevelRenderer> r) { UNBUILT; }
void MaterialTypeSelection::InitializeBuildingRenderer(Ptr<BuildingRenderer> r) { UNBUILT; }
void MaterialTypeSelection::GetChildRecursive(Ptr<SceneObject> obj) { UNBUILT; }
void MaterialTypeSelection::OnCreated() { UNBUILT; }
void MaterialTypeSelection::OnFirstFrame() { UNBUILT; }

void MaterialTypeManager::SetMaterialType() { UNBUILT; }
void MaterialTypeManager::SetMaterialType(bool unlit) {
    Unlit = unlit;
    SetMaterialType();
}
