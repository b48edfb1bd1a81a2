#include "game/army/HelperForCharacterInstance.h"

AttachmentData* HelperForCharacterInstance::DataRef(const Shared<HeroInstanceInfo::AttachmentContainer>& container) {
    return UNBUILT;
}
CharacterData* HelperForCharacterInstance::DataRef(const Shared<HeroInstanceInfo>& info) { return UNBUILT; }
CharacterData* HelperForCharacterInstance::DataRef(const Shared<UnitRecruitmentCombatContainer>& container) {
    return UNBUILT;
}
SpecialWeaponType HelperForCharacterInstance::SpecialWeapon(const Shared<HeroInstanceInfo>& hero) { return UNBUILT; }
const AttachmentServerInfo::LevelInfo* HelperForCharacterInstance::LevelData(
    const Shared<HeroInstanceInfo::AttachmentContainer>& container) {
    return UNBUILT;
}
