#pragma once
#include "game/Game.h"

class CharacterData;
class UIImageLoader;
struct CharacterInfo;
struct HeroInstanceInfo;
struct UserProfileData_Hero;

// The small card of a unit: portrait, level, and a badge at the last level.
class UIUnit : public Component {
public:
    Ref<SceneObject> _levelHolder;
    Ref<Label> _level;
    Ref<UIImageLoader> imageLoader;
    Ref<Image> _background;
    Ref<SceneObject> _abilityHolder;
    Ref<Label> _abilityPointsCost;
    Ref<SceneObject> _maxLevelBadge;
    Color _bgGrayScaleColor = Color::White;
    bool _isRecruitItem = false;  // it sits on a recruit button
    Ref<CharacterData> _data;

    CharacterData* Data() const { return _data; }
    UIUnit* Init(CharacterData* data, bool showLevel, int forceLevel = -1);  // -1: the player's own
    void InitUser(CharacterData* data, bool isAvailable, int levelID);
    void InitHero(CharacterData* data, const Shared<HeroInstanceInfo>& info);
    void InitCryptoUnit(CharacterData* data, int level, bool showLevel);
    void SetBackgroundDarken(bool isActive);
    void HandleUnitAvailabilityVisual();
    void SetActiveMaxLevelBadge(bool active);
    void OnSetAbilityCost(int value, CharacterData* data, bool enoughTokkens);
};

// A card of the hero collection.
class UIUnitColelction : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<SceneObject> _lockedContainer;
    Ref<Label> _lockedText;
    Ref<CharacterData> Data;

    void Init(CharacterData* data);
    void Init(CharacterData* data, bool isAvailable, const Shared<UserProfileData_Hero>& userData, bool isHomeUser);
};

// A stack of troops as a button.
class UIUnitInfoButton : public Component {
public:
    Ref<UIUnit> _unitIcon;
    Ref<Label> _txtAmount, _txtLevel, _textHousingSpace;
    Event<UIUnitInfoButton*> customEvent;
    Shared<CharacterInfo> Data;
    Ref<CharacterData> _charData;
    int capacityPerUnit = 0;

    void Init(const Shared<CharacterInfo>& data);
    void Refresh();
    int TotalCapacity() const;
    void AddUnits(int amount);  // the last one takes the button with it
    void OnClick() { customEvent.Raise(this); }
};
