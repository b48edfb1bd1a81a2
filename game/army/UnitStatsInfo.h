#pragma once
#include "game/Game.h"

class AttachmentData;
class CharacterData;
class UIUnit;
enum class DisplayStatType;

// A unit that the next level of a building unlocks.
class UIUpgradeUnlockCharacter : public Component {
public:
    Ref<UIUnit> _dummyUnit;
    Ref<Label> _name;
    Ref<Image> _icon;

    void Initialize(Ptr<CharacterData> dummyData);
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
