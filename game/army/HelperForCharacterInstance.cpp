#include "game/army/HelperForCharacterInstance.h"

Ptr<AttachmentData> HelperForCharacterInstance::DataRef(
    const Shared<HeroInstanceInfo::AttachmentContainer>& container) {
    return UNBUILT;
}
Ptr<CharacterData> HelperForCharacterInstance::DataRef(const Shared<HeroInstanceInfo>& info) { return UNBUILT; }
Ptr<CharacterData> HelperForCharacterInstance::DataRef(const Shared<UnitRecruitmentCombatContainer>& container) {
    return UNBUILT;
}
SpecialWeaponType HelperForCharacterInstance::SpecialWeapon(const Shared<HeroInstanceInfo>& hero) { return UNBUILT; }
Ptr<const AttachmentServerInfo::LevelInfo> HelperForCharacterInstance::LevelData(
    const Shared<HeroInstanceInfo::AttachmentContainer>& container) {
    return UNBUILT;
}
