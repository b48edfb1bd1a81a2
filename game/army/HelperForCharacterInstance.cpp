/*
 * Turns the ids in hero, unit and gear records into their definitions, with null standing for an
 * empty gear slot.
 */
#include "game/army/HelperForCharacterInstance.h"

#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/GearDatabase.h"
#include "game/gear/equipment/AttachmentData.h"

Ptr<AttachmentData> HelperForCharacterInstance::DataRef(
    const Shared<HeroInstanceInfo::AttachmentContainer>& container) {
    // The type is needed beside the id for the lookup in the gear database.
    return container && container->id ? Database::Gear()->GetGearDataById(container->id, container->type) : nullptr;
}
Ptr<CharacterData> HelperForCharacterInstance::DataRef(const Shared<HeroInstanceInfo>& info) {
    // Unlike a gear slot, the record itself must not be null.
    return Database::Characters()->GetCharacterData(info->id);
}
Ptr<CharacterData> HelperForCharacterInstance::DataRef(const Shared<UnitRecruitmentCombatContainer>& container) {
    return Database::Characters()->GetCharacterData(container->id);
}
SpecialWeaponType HelperForCharacterInstance::SpecialWeapon(const Shared<HeroInstanceInfo>& hero) {
    auto weapon = DataRef(hero->weapon);
    // Without a weapon the result is the enumeration's zero value.
    return weapon ? weapon->SpecWeaponType() : SpecialWeaponType();
}
Ptr<const AttachmentServerInfo::LevelInfo> HelperForCharacterInstance::LevelData(
    const Shared<HeroInstanceInfo::AttachmentContainer>& container) {
    auto gear = DataRef(container);
    // The container cannot be null here, as gear was found through it. The pointer leads into the
    // definition's own data and is not a copy.
    return gear ? &gear->GetLevelData(container->level) : nullptr;
}
