/*
 * Describes which objects are pooled and how many of each to begin with. GamePoolingData is a list
 * of containers, each pairing a prefab with an identity that is either a free name or a projectile
 * type. Id() reduces both kinds to one text, and PoolingNames keeps the names that code refers to.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/Visuals.h"

enum class PoolObjectType { generic = 0, projectile = 1 };

// `type` decides which id field counts: a generic entry is known by `genericId` and its
// `projectileId` is ignored, and the reverse holds for a projectile.
struct PoolingDataContainer {
    PoolObjectType type = PoolObjectType::generic;
    std::string genericId;
    // Has a value even in generic entries, so test `type` before reading it.
    ProjectileType projectileId = ProjectileType::Bullet;
    int initialAmount = 0;
    bool battleObject = false;
    Ref<SceneObject> Prefab;

    // An entry of type generic with genericId "SmallExplosion" yields "SmallExplosion"; a
    // projectile entry yields the text of its enum value, whatever genericId says.
    std::string Id() const { return isProjectile() ? ToText(projectileId) : genericId; }
    bool isGeneric() const { return type == PoolObjectType::generic; }
    bool isProjectile() const { return type == PoolObjectType::projectile; }
};

// What the object pools hold.
class GamePoolingData : public DataAsset {
public:
    List<PoolingDataContainer> Objects;
};

// Names of pools. An object whose pool is "NotSpecified" belongs to none.
struct PoolingNames {
    // These are plain character pointers: == between two of them compares addresses, while == with
    // a std::string compares the text.
    static constexpr const char* NotSpecified = "NotSpecified";
    static constexpr const char* CatProjectile = "CatProjectile";
    static constexpr const char* CatOnHitEffect = "CatOnHitEffect";
    static constexpr const char* SmallExplosion = "SmallExplosion";
    static constexpr const char* ArmoryAttackBasic = "ArmoryAttackBasic";
    static constexpr const char* ArmoryDefenseBasic = "ArmoryDefenseBasic";
    static constexpr const char* MultiSlash_Impact = "MultiSlash_Impact";
    static constexpr const char* FX_SmokeRun_Mira = "FX_SmokeRun_Mira";
    static constexpr const char* VFX_Multislash_Trail = "VFX_Multislash_Trail";
    static constexpr const char* FX_MiraS3_SmokeGround = "FX_MiraS3_SmokeGround";
    static constexpr const char* FX_Ground_DustGround = "FX_Ground_DustGround";
    static constexpr const char* FX_MiraS3_Charge = "FX_MiraS3_Charge";
    static constexpr const char* FX_MiraS3_DustDash = "FX_MiraS3_DustDash";
    static constexpr const char* FX_MiraS3_Impact = "FX_MiraS3_Impact";
    static constexpr const char* Character_trail = "Character_trail";
    static constexpr const char* VFX_MultiSlash_Mira_V2 = "VFX_MultiSlash_Mira_V2";
    static constexpr const char* VFX_MultiSlash_Mira5_V2 = "VFX_MultiSlash_Mira5_V2";
    static constexpr const char* VFX_MultiSlash_Mira4_V2 = "VFX_MultiSlash_Mira4_V2";
    static constexpr const char* VFX_MultiSlash_Mira3_V2 = "VFX_MultiSlash_Mira3_V2";
    static constexpr const char* VFX_MultiSlash_Mira2_V2 = "VFX_MultiSlash_Mira2_V2";
    static constexpr const char* MultiSlash_Impact_Mira5_V2 = "MultiSlash_Impact_Mira5_V2";
    static constexpr const char* MultiSlash_Impact_V2 = "MultiSlash_Impact_V2";
};
