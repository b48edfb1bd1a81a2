#include "game/characters/models/ItemVisualPack.h"

#include "game/characters/models/VisualizationLogic.h"
#include "game/data/definitions/DefinitionKinds.h"

FIELDS(PartArmorPair, part, armor)
FIELDS(PartArmorDict::HeroPartsPair, id, parts)
FIELDS(PartArmorDict, list)
FIELDS(CharSceneObjectPair, hero, obj)
FIELDS(ItemVisualPack::HeroMaterialPair, type, material)
FIELDS(ItemVisualPack, BASE(DataAsset), _type, itemSetName, itemSetColor, color, iconBody, armorBodyPrefabHighPoly,
       bodyMaterials, iconLeg, armorLegsPrefabHighPoly, legMaterials, torsoPartsLowPoly, torsoPartsHD, legPartsLowPoly,
       legPartsHD, fullSetSkinLowPoly, fullSetSkinHD, iconWeapon, weaponPrefabHighPoly, weaponPrefabLowPoly,
       weaponPrefabUI, weaponPrefabHighUI, specialWeaponType)
FIELDS(ItemVisualPackSet, BASE(DataAsset), _id, _sets)

Ptr<const List<PartArmorPair>> PartArmorDict::TryGetValue(CharacterType id) const { return UNBUILT; }
Ptr<const PartArmorDict> ItemVisualPack::GetArmorParts(CapoAttachmentType type, bool isHD) const { return UNBUILT; }
Ptr<SceneObject> ItemVisualPack::GetFullSkin(CharacterType hero, bool isHD) const { return UNBUILT; }
Ptr<Sprite> ItemVisualPack::OnGetSprite(CapoAttachmentType type) const { return UNBUILT; }
std::string ItemVisualPack::Name() const { return UNBUILT; }
std::string ItemVisualPack::SetName() const { return UNBUILT; }
std::string ItemVisualPackSet::Name() const { return UNBUILT; }
