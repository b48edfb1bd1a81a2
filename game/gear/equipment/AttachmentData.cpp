#include "game/gear/equipment/AttachmentData.h"

#include "game/account/Audio.h"
#include "game/characters/models/ItemVisualPack.h"
#include "game/combat/sim/records/GearRecords.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/data/definitions/DefinitionKinds.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/data/definitions/ItemStatsContainer.h"

FIELDS(AttachmentData, BASE(DataAsset), _id, IncludeInLists, _attachmentType, compatibleCapoClass, _name, _description,
       _rarity, _levels, modules, subStats, archetypeDmg, archetypeHp, archetypeSpeed, _stats, visualPack, audioShoot,
       audioReload, audioUISelect)
FIELDS(AttachmentData::ArmorVisualData, icon, prefab, visualPack, _meshes)
FIELDS(AttachmentData::ArmorVisualData::Meshes, characterType, meshHigh, materialHigh, rigHigh, meshLow, materialLow,
       rigLow)
FIELDS(ArmorDatabase, BASE(DataAsset), _upgradeData, allItems)
FIELDS(WModuleTable, BASE(WModuleInfo), icon)
FIELDS(WModuleTables, module)
FIELDS(WeaponsManager, BASE(Component))

std::string AttachmentData::Name() const { return UNBUILT; }
std::string AttachmentData::Description() const { return UNBUILT; }
CollectionItemRarity AttachmentData::Rarity() const { return UNBUILT; }
std::string AttachmentData::RarityName() const { return UNBUILT; }
std::string AttachmentData::AttachmentTypeName() const { return UNBUILT; }
Ptr<Sprite> AttachmentData::Icon() const { return UNBUILT; }
Color AttachmentData::WorldColor() const { return UNBUILT; }
SpecialWeaponType AttachmentData::SpecWeaponType() const { return UNBUILT; }
engine::AssetRef<SceneObject> AttachmentData::WeaponPrefabHighPoly() const { return UNBUILT; }
Ptr<SceneObject> AttachmentData::WeaponPrefabLowPoly() const { return UNBUILT; }
engine::AssetRef<SceneObject> AttachmentData::WeaponPrefabHighUI() const { return UNBUILT; }
engine::AssetRef<SceneObject> AttachmentData::ArmorTorsoPrefabHighPoly() const { return UNBUILT; }
engine::AssetRef<SceneObject> AttachmentData::ArmorLegsPrefabHighPoly() const { return UNBUILT; }
engine::AssetRef<SceneObject> AttachmentData::WeaponPrefabUI() const { return UNBUILT; }
std::string AttachmentData::ModuleName() const { return UNBUILT; }
Ptr<Material> AttachmentData::GetCharMaterial(CapoAttachmentType slot, CharacterType heroType) const { return UNBUILT; }
void AttachmentData::UpdateAttachmentData(const AttachmentServerInfo& info, bool isWeapon) {
    _attachmentType = isWeapon                   ? CapoAttachmentType::WEAPON
                      : info.bodyPart == "torso" ? CapoAttachmentType::TORSO
                                                 : CapoAttachmentType::LEGS;
    compatibleCapoClass = CapoClassType(info.type);
    _name = info.name;
    _description = info.desc;
    _rarity = info.rarity;
    _levels = info.levels;
    for (auto& level : _levels) level.mobility /= 10;
    subStats = info.subStats;
    modules = info.mods;
    archetypeDmg = info.archetypeDmg;
    archetypeHp = info.archetypeHp;
    archetypeSpeed = info.archetypeSpeed;
}
const Map<std::string, Ref<AttachmentData>>& ArmorDatabase::Data() {
    if (_data.Empty())
        for (auto& armor : allItems)
            if (armor->IncludeInLists) _data.Add(ToText(armor->ID()), armor);
    return _data;
}
Ptr<AttachmentData> ArmorDatabase::GetArmorDataById(int id) { return Data().Get(ToText(id), nullptr); }
std::string WModuleTable::Name() const { return UNBUILT; }
std::string WModuleTable::GetDescription(const List<std::string>& args) const { return UNBUILT; }
std::string WModuleTable::GetDescription(CapoAttachmentType bodyPart, int tier) const { return UNBUILT; }
Shared<BaseModuleData> WModuleTable::CreateModule(CapoAttachmentType bodyPart, int tier) const { return UNBUILT; }
BuildingGroup WModuleTable::GetBuildingGroup() const { return UNBUILT; }
