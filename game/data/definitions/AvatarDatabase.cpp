#include "game/data/definitions/AvatarDatabase.h"

#include "game/render/quality/ColorScheme.h"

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
    return listOfAvatars.Any([&](auto& avatar) { return avatar.avatarID == avatarID; });
}
bool AvatarDatabase::IsAvatarUnitUnlocked(const std::string& avatarID) const { return UNBUILT; }
std::string AvatarDatabase::OnGetUnlockStr(const std::string& avatarID) const { return UNBUILT; }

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
