#pragma once
#include "game/gear/equipment/AttachmentData.h"

// How a weapon looks with one skin.
struct WeaponVisualData {
    std::string skinId;  // "Stock" without one
    Ref<Material> material;
    Ref<engine::Mesh> highMesh, mediumMesh, lowMesh;
    Ref<Sprite> cardVisual, cardVisualSmall;
    Ref<SceneObject> prefab;
};

class WeaponData : public AttachmentData {
public:
    int Id = 0;
    std::string rarity;
    Ref<ItemStatsContainer> StatsSetup;
    List<WeaponVisualData> Visuals;
    MeleeAnimationType meleeAnimationType = MeleeAnimationType::none;
    bool isEventWeapon = false;

    WeaponVisualData GetWeaponVisuals(const std::string& skinId) const;
    // Levels count from 1; beyond the last there is only the last.
    const AttachmentServerInfo::LevelInfo& GetLevelData(int level) const;
    const AttachmentServerInfo::LevelInfo& GetMaxLevelData() const { return _levels.Last(); }
    std::string GetWeaponTypeName() const;
    CollectionItemRarity GetRarity() const;  // fails on a name that is none
};
