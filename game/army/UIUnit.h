#pragma once
#include "game/Game.h"

class AttachmentData;
class CharacterData;
class UIImageLoader;
enum class DisplayStatType;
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

// A unit that the next level of a building unlocks.
class UIUpgradeUnlockCharacter : public Component {
public:
    Ref<UIUnit> _dummyUnit;
    Ref<Label> _name;
    Ref<Image> _icon;

    void Initialize(CharacterData* dummyData);
};

// The arrows that tell whether a grid of stats can be scrolled on.
class StatsScrollViewDragHandler : public Component, public Dragging {
public:
    bool isTopToBottom = false;
    Ref<ScrollView> scrollRect;
    Ref<UIRect> content;
    Ref<GridLayout> group;
    Ref<SceneObject> firstObj, secondObj;
    float limitFirstShowArrowRight = 0;  // items from which there are arrows
    float itemSize = 0;
    int maxCount = 0;

    void TopToBottom();
    void LeftToRight();
    void OnDrag(PointerEvent& event) override;
    void OnFirstFrame() override;
};

// ---- Notes of the screens' makers
class UnitStatsInfo : public Component {
public:
    std::string value;
    DisplayStatType statsType{};
};
class UIWeaponCreator : public Component {
public:
    Ref<AttachmentData> data;

    void AssignWeapon() {}
    void AssignArmor() {}
    void ConvertToServerData() {}
    void ConvertFromServerData() {}
};
