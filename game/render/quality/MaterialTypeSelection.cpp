/*
 * Puts the lit or the unlit material on the parts of a model and shows the objects that go with
 * it. Both setters gather the parts anew through GetChildRecursive, let PartToDress leave some
 * out, and change the rest with Exchange, which carries the skin's colours over. The first frame
 * applies the current quality unless SetMaterial has already done so. Assigning materials only
 * stores them; they appear with the next SetMaterial.
 */
#include "game/render/quality/MaterialTypeSelection.h"

#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/render/quality/ColorScheme.h"
#include "game/render/quality/QualityLevelManager.h"
#include "game/render/renderers/BuildingRenderer.h"

FIELDS(MaterialTypeSelection, LitMaterial, UnlitMaterial, BuildingContainer, UnitContainer, WeaponContainer,
       BelowPlaneMaterialUnlit, BelowPlaneMaterialLit, BelowPlane, IgnorerChildWithName, IgnorerTransformChildWithName,
       LitAssets, UnLitAssets)
FIELDS(MaterialTypeManager, AssetsWith4x4, Unlit)
FIELDS(BuildingBaseMaterials)

static bool ContainsAny(const std::string& name, const List<std::string>& parts) {
    // Case doesn't matter: "Roof_Mesh" contains "mesh". An empty list matches nothing.
    return parts.Find([&](auto& part) { return ContainsIgnoringCase(name, part); }) != nullptr;
}

static void Show(const List<Ref<SceneObject>>& objects, bool shown) {
    for (auto& object : objects)
        if (object) object->SetActive(shown);
}

// Gives the renderer that material and keeps the colours of its skin.
static void Exchange(engine::Renderer& renderer, Ptr<Material> material) {
    // Copied before the change, because afterwards Current() would no longer give the old colours.
    engine::PropertySet before = *renderer.Current();
    renderer.SetMaterial(material);
    if (before.GetFloat(ColorScheme::EnableColorScheme) > 0 && material->Has(ColorScheme::EnableColorScheme))
        ColorScheme::CopyValues(before, *renderer.Own());
}

void MaterialTypeSelection::SetMaterial(bool unlit) {
    // These are switched even for a model without its two materials, which stops right after.
    Show(LitAssets, !unlit);
    Show(UnLitAssets, unlit);
    if (!LitMaterial || !UnlitMaterial) return;
    // Keeps OnFirstFrame from choosing again.
    isSet = true;
    listOfChildren.Clear();
    GetChildRecursive(Object());
    for (auto& part : listOfChildren) {
        // Shadow objects show only with the unlit material. This test has to come before
        // PartToDress, whose default names include "shadow" and would pass over them.
        if (ContainsIgnoringCase(part->name, "_shadow"))
            part->SetActive(unlit);
        else if (auto renderer = PartToDress(part)) {
            // The plane has its own pair of materials and takes no skin colours.
            if (part->name == "BelowPlane")
                renderer->SetMaterial(unlit ? BelowPlaneMaterialUnlit : BelowPlaneMaterialLit);
            else
                Exchange(*renderer, unlit ? UnlitMaterial : LitMaterial);
        }
    }
}
// Leaves shadows and isSet alone, so when used before the first frame, OnFirstFrame may still
// replace this material.
void MaterialTypeSelection::SetMaterialToObject(Ptr<Material> material) {
    listOfChildren.Clear();
    GetChildRecursive(Object());
    for (auto& part : listOfChildren) {
        auto renderer = ContainsIgnoringCase(part->name, "_shadow") ? nullptr : PartToDress(part);
        if (!renderer) continue;
        if (part->name == "BelowPlane")
            renderer->SetMaterial(material);
        else
            Exchange(*renderer, material);
    }
}
// What draws the part; null when it keeps its material.
Ptr<engine::Renderer> MaterialTypeSelection::PartToDress(Ptr<SceneObject> part) const {
    // This leaves out only the part itself; its children are in the list on their own and are
    // judged by their own names.
    if (StartsWith(part->name, "DestructionSite") || ContainsAny(part->name, IgnorerChildWithName)) return nullptr;
    return part->Get<engine::Renderer>();
}

void MaterialTypeSelection::AssignBodyMaterials(Ptr<Material> litMaterial, Ptr<Material> unlitMaterial) {
    AssignMaterials(litMaterial, unlitMaterial);
    // The two renderers are known only after their Initialize calls, and either may be absent.
    if (_characterLevelRenderer) _characterLevelRenderer->RefreshColorScheme();
    if (_buildingRenderer) _buildingRenderer->RefreshColorScheme();
}
void MaterialTypeSelection::AssignMaterials(Ptr<Material> litMaterial, Ptr<Material> unlitMaterial) {
    LitMaterial = litMaterial;
    UnlitMaterial = unlitMaterial;
}
void MaterialTypeSelection::RemoveIgnoreChildWithName(const std::string& child_name) {
    // Takes the entry itself, not a part's name, and shows from the next time materials are set.
    IgnorerChildWithName.Remove(child_name);
}
void MaterialTypeSelection::InitializeCharacterLevelRenderer(Ptr<CharacterLevelRenderer> r) {
    _characterLevelRenderer = r;
}
void MaterialTypeSelection::InitializeBuildingRenderer(Ptr<BuildingRenderer> r) { _buildingRenderer = r; }

// Adds to the list without clearing it, so callers clear it first. The starting object isn't
// added. A child with its own MaterialTypeSelection is skipped with all below it, since that one
// dresses its own parts.
void MaterialTypeSelection::GetChildRecursive(Ptr<SceneObject> obj) {
    for (auto* child : obj->Children()) {
        if (child->Get<MaterialTypeSelection>() || ContainsAny(child->name, IgnorerTransformChildWithName)) continue;
        listOfChildren.Add(child);
        GetChildRecursive(child);
    }
}

void MaterialTypeSelection::OnCreated() {
    auto find = [&](Ref<SceneObject>& child, const char* name) {
        // A reference that is already set is kept; the name is only the fallback.
        if (!child) child = Object()->FindChild(name);
    };
    find(BuildingContainer, "BuildingContainer");
    find(UnitContainer, "UnitContainer");
    find(WeaponContainer, "WeaponContainer");
    find(BelowPlane, "BelowPlane");
}
void MaterialTypeSelection::OnFirstFrame() {
    // Without a quality manager the model keeps the materials it came with.
    if (!isSet && QualityLevelManager::Instance) SetMaterial(QualityLevelManager::IsUnlit());
}

// Applies the stored choice again, which also reaches models that were added below since the last
// time.
void MaterialTypeManager::SetMaterialType() {
    for (auto* selection : Object()->GetAllBelow<MaterialTypeSelection>()) selection->SetMaterial(Unlit);
}
void MaterialTypeManager::SetMaterialType(bool unlit) {
    Unlit = unlit;
    SetMaterialType();
}
