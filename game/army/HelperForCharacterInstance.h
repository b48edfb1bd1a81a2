/*
 * Declares lookups that overload on the record type, so a caller writes DataRef for gear, heroes
 * and units alike.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/GearRecords.h"
#include "game/combat/sim/records/UnitRecords.h"

class AttachmentData;
class CharacterData;
// Declared without its values, which is enough to return it; callers that name a value need the
// full definition.
enum class SpecialWeaponType;

// The definitions behind what records of heroes and units name.
struct HelperForCharacterInstance {
    static Ptr<AttachmentData> DataRef(const Shared<HeroInstanceInfo::AttachmentContainer>& container);
    static Ptr<CharacterData> DataRef(const Shared<HeroInstanceInfo>& info);
    static Ptr<CharacterData> DataRef(const Shared<UnitRecruitmentCombatContainer>& container);
    // The hero must not be null, but may carry no weapon.
    static SpecialWeaponType SpecialWeapon(const Shared<HeroInstanceInfo>& hero);
    // Null without a definition.
    static Ptr<const AttachmentServerInfo::LevelInfo> LevelData(
        const Shared<HeroInstanceInfo::AttachmentContainer>& container);
};
