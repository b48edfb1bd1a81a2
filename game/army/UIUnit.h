#pragma once
#include "game/Game.h"
#include "game/combat/sim/records/UnitRecords.h"

class CharacterData;
class UIBuildingRendererUtil;
struct UserProfileData_Hero;

// The small card of a unit: portrait, level, and a badge at the last level.
class UIUnit : public Component {
public:
    Ref<SceneObject> _levelHolder;
    Ref<Label> _level;
    Ref<Image> portrait;
    Ref<Image> _background;
    Ref<SceneObject> _abilityHolder;
    Ref<Label> _abilityPointsCost;
    Ref<SceneObject> _maxLevelBadge;
    Ref<SceneObject> _maxLevelPlate;  // behind the last level, whose number is black
    Color _bgGrayScaleColor = Color::White;
    bool _isRecruitItem = false;  // it sits on a recruit button
    Ref<CharacterData> _data;

    Ptr<CharacterData> Data() const { return _data; }
    Ptr<UIUnit> Init(Ptr<CharacterData> data, bool showLevel, int forceLevel = -1);  // -1: the player's own
    void InitUser(Ptr<CharacterData> data, bool isAvailable, int levelID);
    void InitHero(Ptr<CharacterData> data, const Shared<HeroInstanceInfo>& info);
    void InitCryptoUnit(Ptr<CharacterData> data, int level, bool showLevel);
    void SetBackgroundDarken(bool isActive);
    void HandleUnitAvailabilityVisual();
    void SetActiveMaxLevelBadge(bool active);
    void OnSetAbilityCost(int value, Ptr<CharacterData> data, bool enoughTokkens);

private:
    void Show(Ptr<CharacterData> data, int level, bool showLevel);
    void ShowBadge(bool shown);

    bool isAtLastLevel_ = false;
};

// A unit at its level that turns on a stage of its own.
class UIUnitModel : public Component {
public:
    void Show(const CharacterData& data);                   // as the player's look
    void Show(const CharacterData& data, int colorScheme);  // 0: the usual one

    void OnFrame() override;
    void OnDestroyed() override;

private:
    Ref<UIBuildingRendererUtil> stage_;
};

// A card of the hero collection.
class UIUnitColelction : public Component {
public:
    Ref<UIUnit> _unit;
    Ref<SceneObject> _lockedContainer;
    Ref<Label> _lockedText;
    Ref<CharacterData> Data;

    void Init(Ptr<CharacterData> data);
    void Init(Ptr<CharacterData> data, bool isAvailable, const Shared<UserProfileData_Hero>& userData, bool isHomeUser);
};

// A stack of troops as a button.
class UIUnitInfoButton : public Component {
public:
    Ref<UIUnit> _unitIcon;
    Ref<Label> _txtAmount, _txtLevel, _textHousingSpace;
    Event<Ptr<UIUnitInfoButton>> customEvent;
    CharacterInfo Data;
    Ref<CharacterData> _charData;
    int capacityPerUnit = 0;

    void Init(const CharacterInfo& data);
    void Refresh();
    int TotalCapacity() const;
    void AddUnits(int amount);  // the last one takes the button with it
    void OnClick() { customEvent.Raise(this); }
};
