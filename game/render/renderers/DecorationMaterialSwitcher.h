#pragma once
#include "game/Game.h"
#include "game/worldentry/worlds/LandNFT.h"

struct WorldSettingsData;

struct MaterialPresetData {
    ELandRarity matchingLandRarity = ELandRarity::Unknow;
    List<Ref<Material>> materials;
};

// Gives a decoration the materials that suit the land it stands on.
class DecorationMaterialSwitcher : public Component {
public:
    Ref<engine::MeshRenderer> targetMeshRenderer;  // none: its own
    List<MaterialPresetData> materialPresets;

    void RefreshMaterials();
    void OnWorldChanged(WorldSettingsData settings);
    void SetMaterialPresetByLandRarity(ELandRarity landRarity);
    Ptr<const MaterialPresetData> GetMaterialPresetByLandRarity(ELandRarity landRarity) const;

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
};
