/*
 * Answers questions about definition assets: whether an avatar comes with a unit and whether that
 * unit is unlocked, whether a language id is listed, which colours a random citizen wears, and
 * what a curve gives at some point. Two of the avatar questions go through UnitOf, which turns an
 * avatar id into the character definition that they then read. The methods are const and leave the
 * assets as they are.
 */
#include "game/data/definitions/AvatarDatabase.h"

#include "game/combat/sim/records/BuildingTypes.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/render/quality/ColorScheme.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(AvatarToUnit, avatarID, unitID)
FIELDS(AvatarDatabase, BASE(DataAsset), listOfAvatars)
FIELDS(Language, id, content)
FIELDS(LanguageDatabase, BASE(DataAsset), allLanguages)
FIELDS(CitizenColorSchemeDatabase, BASE(DataAsset), CitizenColors)
FIELDS(Animation, BASE(DataAsset), _renderTime)
FIELDS(AnimationCurveData, BASE(DataAsset), _curve)
FIELDS(PerkIcon, _icon, _type)
FIELDS(ActiveCircleToCharacter, typeOfChar, parent)

bool AvatarDatabase::IsAvatarWithUnit(const std::string& avatarID) const {
    // Looks at the pairing alone, so it can be true for an avatar whose unit UnitOf can't find.
    return listOfAvatars.Any([&](auto& avatar) { return avatar.avatarID == avatarID; });
}

// The first unit that brings the avatar, of those that the game knows.
static Ptr<CharacterData> UnitOf(const AvatarDatabase& avatars, const std::string& avatarID) {
    // An entry whose unit isn't found is passed over, and a later entry with the same avatar id
    // still gets its turn.
    for (auto& avatar : avatars.listOfAvatars)
        if (avatar.avatarID == avatarID)
            if (auto unit = Database::Characters()->GetCharacterData(avatar.unitID)) return unit;
    return nullptr;
}
bool AvatarDatabase::IsAvatarUnitUnlocked(const std::string& avatarID) const {
    auto unit = UnitOf(*this, avatarID);
    if (!unit || unit->GroupType() == CharacterGroup::None) return false;
    auto laboratory = Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoLaboratory);
    // Without a laboratory in the home world the unit counts as locked. A unit that unlocks at 4
    // needs a laboratory of level 4 or more.
    return laboratory && laboratory->level() >= unit->UnlocksAtLevel();
}
std::string AvatarDatabase::OnGetUnlockStr(const std::string& avatarID) const {
    auto unit = UnitOf(*this, avatarID);
    return unit ? Words("avatar_unlock_unit", unit->Name()) : "";
}

bool LanguageDatabase::ExistsInDatabase(const std::string& id) const {
    return allLanguages.Any([&](auto& language) { return language.id == id; });
}

Ptr<ColorScheme> CitizenColorSchemeDatabase::GetRandomCitizenColor() const {
    return CitizenColors[Random::Shared().Range(0, CitizenColors.Count())];
}

float AnimationCurveData::GetFloat(float percentage) const { return _curve.At(percentage); }
Vector3 AnimationCurveData::GetVector3(float percentage) const {
    float value = GetFloat(percentage);
    return {value, value, value};
}
