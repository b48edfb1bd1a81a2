/*
 * Answers lookups on a gear pack: armour by slot and detail, a full skin by hero, an icon by slot,
 * and names to display. Armour and icons share one helper that maps a slot to torso or legs, and
 * the weapon takes part only in the icon lookup. Armour results point into the pack itself.
 */
#include "game/characters/models/ItemVisualPack.h"

#include "game/characters/models/VisualizationLogic.h"
#include "game/combat/sim/records/GearTypes.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/ui/localization/Words.h"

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

Ptr<const List<PartArmorPair>> PartArmorDict::TryGetValue(CharacterType id) const {
    auto hero = list.Find([&](auto& pair) { return pair.id == id; });
    // Points at the list inside the entry, so it must not be kept once the entries change.
    return hero ? &hero->parts : nullptr;
}

// What a pack holds for the slot of a piece.
template <class Part>
static Ptr<const Part> OfSlot(CapoAttachmentType slot, const Part& torso, const Part& legs) {
    // Returns the address of an argument, so callers must pass members that outlive the call, not
    // temporaries.
    return slot == CapoAttachmentType::TORSO ? &torso : slot == CapoAttachmentType::LEGS ? &legs : nullptr;
}
Ptr<const PartArmorDict> ItemVisualPack::GetArmorParts(CapoAttachmentType type, bool isHD) const {
    return isHD ? OfSlot(type, torsoPartsHD, legPartsHD) : OfSlot(type, torsoPartsLowPoly, legPartsLowPoly);
}
Ptr<SceneObject> ItemVisualPack::GetFullSkin(CharacterType hero, bool isHD) const {
    // The two lists don't back each other up: a hero listed only in low poly gets null when isHD
    // is true.
    auto skin = (isHD ? fullSetSkinHD : fullSetSkinLowPoly).Find([&](auto& pair) { return pair.hero == hero; });
    return skin ? skin->obj : nullptr;
}
Ptr<Sprite> ItemVisualPack::OnGetSprite(CapoAttachmentType type) const {
    if (type == CapoAttachmentType::WEAPON) return iconWeapon;
    auto icon = OfSlot(type, iconBody, iconLeg);
    // A null icon means an unknown slot; an unset sprite of a known slot comes back through *icon.
    return icon ? *icon : nullptr;
}
// The key is the enumerator's text in lower case, so renaming an enumerator changes which words
// are looked up.
std::string ItemVisualPack::Name() const { return Words(ToLower(ToText(_type))); }
std::string ItemVisualPack::SetName() const { return Words(itemSetName); }
std::string ItemVisualPackSet::Name() const { return Words(_id + "_name"); }
