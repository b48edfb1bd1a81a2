/*
 * Declares the assets for avatars, languages, citizen colours and curves, with a few small records
 * beside them. The databases keep their entries in public lists and read those directly on each
 * call, so there is no index to update when a list changes.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitTypes.h"

class ColorScheme;
enum class VipPerkEnum;

// Avatars that come with a unit.
struct AvatarToUnit {
    std::string avatarID;
    int unitID = 0;
};
class AvatarDatabase : public DataAsset {
public:
    List<AvatarToUnit> listOfAvatars;

    bool IsAvatarWithUnit(const std::string& avatarID) const;
    bool IsAvatarUnitUnlocked(const std::string& avatarID) const;
    std::string OnGetUnlockStr(const std::string& avatarID) const;
};

struct Language {
    std::string id;
    std::string content;
};
class LanguageDatabase : public DataAsset {
public:
    List<Language> allLanguages;

    bool ExistsInDatabase(const std::string& id) const;
};

// What citizens wear.
class CitizenColorSchemeDatabase : public DataAsset {
public:
    List<Ref<ColorScheme>> CitizenColors;

    Ptr<ColorScheme> GetRandomCitizenColor() const;
    // The id is a position in CitizenColors, from 0 to the count less one, so reordering the list
    // changes which scheme an id gives.
    Ptr<ColorScheme> GetColorSchemeById(int id) const { return CitizenColors[id]; }
};

// ---- Small assets that others hold

class Animation : public DataAsset {
public:
    float _renderTime = 0.1f;

    float renderTime() const { return _renderTime; }
};
class AnimationCurveData : public DataAsset {
public:
    Curve _curve;

    float GetFloat(float percentage) const;
    Vector3 GetVector3(float percentage) const;
};

struct PerkIcon {
    Ref<Sprite> _icon;
    // The enum is only declared above, so no enumerator can be named here; the empty braces set it
    // to zero.
    VipPerkEnum _type{};
};
struct ActiveCircleToCharacter {
    CharacterType typeOfChar = CharacterType::None;
    Ref<SceneObject> parent;
};
