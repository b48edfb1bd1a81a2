/*
 * Holds the data that says how gear looks, split by slot, hero and level of detail. A pack has
 * torso and leg armour in dictionaries keyed by hero, skins for a full set, icons and weapon
 * prefabs, and a set groups packs under one id. The accessors only read, and a slot or hero
 * without an entry gives null.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitTypes.h"

// An enum class declared without its list still has int as its underlying type, so the fields
// below can store one; their {} starts them at zero.
enum class CapoClassType;
enum class SpecialWeaponType;
enum class CapoAttachmentType;

// A piece of armour and the part of the model that wears it.
struct PartArmorPair {
    std::string part;  // the name of the model's object
    Ref<SceneObject> armor;
};
struct PartArmorDict {
    // One hero's entry. Nothing in the type keeps ids unique, so whoever fills the list must do
    // that.
    struct HeroPartsPair {
        CharacterType id = CharacterType::None;
        List<PartArmorPair> parts;
    };

    List<HeroPartsPair> list;

    Ptr<const List<PartArmorPair>> TryGetValue(CharacterType id) const;  // null when the hero has none
};
struct CharSceneObjectPair {
    CharacterType hero = CharacterType::None;
    Ref<SceneObject> obj;
};

// How a piece of gear looks on heroes and screens.
class ItemVisualPack : public DataAsset {
public:
    struct HeroMaterialPair {
        CharacterType type = CharacterType::None;
        Ref<Material> material;
    };

    CapoClassType _type{};
    std::string itemSetName;
    Color itemSetColor;
    Color color;
    Ref<Sprite> iconBody;
    engine::AssetRef<SceneObject> armorBodyPrefabHighPoly;
    List<HeroMaterialPair> bodyMaterials;
    Ref<Sprite> iconLeg;
    engine::AssetRef<SceneObject> armorLegsPrefabHighPoly;
    List<HeroMaterialPair> legMaterials;
    // GetArmorParts picks among these: LEGS with isHD true gives legPartsHD, and WEAPON gives
    // null.
    PartArmorDict torsoPartsLowPoly, torsoPartsHD, legPartsLowPoly, legPartsHD;
    List<CharSceneObjectPair> fullSetSkinLowPoly, fullSetSkinHD;
    Ref<Sprite> iconWeapon;
    engine::AssetRef<SceneObject> weaponPrefabHighPoly;
    Ref<SceneObject> weaponPrefabLowPoly;
    engine::AssetRef<SceneObject> weaponPrefabUI;
    engine::AssetRef<SceneObject> weaponPrefabHighUI;
    SpecialWeaponType specialWeaponType{};

    Ptr<const PartArmorDict> GetArmorParts(CapoAttachmentType type, bool isHD) const;
    Ptr<SceneObject> GetFullSkin(CharacterType hero, bool isHD) const;  // null when there is none
    Ptr<Sprite> OnGetSprite(CapoAttachmentType type) const;
    std::string Name() const;
    std::string SetName() const;
    Color SetColor() const { return itemSetColor; }
};

class ItemVisualPackSet : public DataAsset {
public:
    std::string _id;
    List<Ref<ItemVisualPack>> _sets;

    const List<Ref<ItemVisualPack>>& Sets() const { return _sets; }
    std::string Name() const;
};
