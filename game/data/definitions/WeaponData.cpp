/*
 * Picks the look, the level data, the type name and the rarity of a weapon from its definition.
 */
#include "game/data/definitions/WeaponData.h"

#include "game/data/definitions/ItemStatsContainer.h"
#include "game/gear/items/CollectionItem.h"

FIELDS(WeaponVisualData, skinId, material, highMesh, mediumMesh, lowMesh, cardVisual, cardVisualSmall, prefab)
FIELDS(WeaponData, BASE(AttachmentData), Id, rarity, StatsSetup, Visuals, meleeAnimationType, isEventWeapon)

WeaponVisualData WeaponData::GetWeaponVisuals(const std::string& skinId) const {
    // An empty skin id means the weapon's plain look, stored under "Stock".
    const std::string wanted = skinId.empty() ? "Stock" : skinId;
    for (const WeaponVisualData& visual : Visuals)
        if (visual.skinId == wanted) return visual;
    // An unknown skin shows the first look; a weapon without looks yields an empty one, not an
    // error.
    return Visuals.Count() ? Visuals[0] : WeaponVisualData();
}

// With 5 levels, level 4 reads index 3, while levels 5 and 9 both get the last entry.
const AttachmentServerInfo::LevelInfo& WeaponData::GetLevelData(int level) const {
    return level < _levels.Count() ? _levels[level - 1] : GetMaxLevelData();
}

std::string WeaponData::GetWeaponTypeName() const {
    switch (compatibleCapoClass) {
        case CapoClassType::Assault:
            return "Machine gun";
        case CapoClassType::Support:
            return "Sniper";
        case CapoClassType::Tank:
            return "Melee";
        default:
            return "Undefined";
    }
}

CollectionItemRarity WeaponData::GetRarity() const {
    if (rarity == "common") return CollectionItemRarity::common;
    if (rarity == "rare") return CollectionItemRarity::rare;
    if (rarity == "epic") return CollectionItemRarity::epic;
    if (rarity == "legendary") return CollectionItemRarity::legendary;
    // The match is exact, so "Rare" with a capital ends here too.
    throw Error("Undefined rarity: " + rarity);
}
