#pragma once
#include "game/Game.h"

class BuildingRenderer;
class CharacterLevelRenderer;

// Switches a model between its lit material and the cheaper unlit one.
class MaterialTypeSelection : public Component {
public:
    Ref<Material> LitMaterial, UnlitMaterial;
    Ref<SceneObject> BuildingContainer, UnitContainer, WeaponContainer;  // none: the children of those names
    Ref<Material> BelowPlaneMaterialUnlit, BelowPlaneMaterialLit;
    Ref<SceneObject> BelowPlane;
    // Parts that keep their material, and parts that are skipped with all below them; by parts of their names.
    List<std::string> IgnorerChildWithName{"liquid", "glass", "ignore", "shadow", "vat_", "mesh", "vfx", "FX"};
    List<std::string> IgnorerTransformChildWithName{"Flamethrower"};
    List<Ref<SceneObject>> LitAssets, UnLitAssets;
    bool isSet = false;
    Ref<CharacterLevelRenderer> _characterLevelRenderer;
    Ref<BuildingRenderer> _buildingRenderer;
    List<Ref<SceneObject>> listOfChildren;

    void SetMaterial(bool unlit);
    void SetMaterialToObject(Ptr<Material> material);  // one for the whole model, until the next `SetMaterial`
    void AssignBodyMaterials(Ptr<Material> litMaterial, Ptr<Material> unlitMaterial);
    void AssignMaterials(Ptr<Material> litMaterial, Ptr<Material> unlitMaterial);
    void RemoveIgnoreChildWithName(const std::string& child_name);
    void InitializeCharacterLevelRenderer(Ptr<CharacterLevelRenderer> r);
    void InitializeBuildingRenderer(Ptr<BuildingRenderer> r);
    void GetChildRecursive(Ptr<SceneObject> obj);

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    Ptr<engine::Renderer> PartToDress(Ptr<SceneObject> part) const;
};

// Switches all models below it.
class MaterialTypeManager : public Component {
public:
    List<std::string> AssetsWith4x4{"Headquarter", "RallyPoint"};
    bool Unlit = false;

    void SetMaterialType();
    void SetMaterialType(bool unlit);
};

class BuildingBaseMaterials : public Component {};
