#pragma once
#include "game/Game.h"

struct ChestItem;

enum class UIWheel_WheelType {
    Combat = 0,
    Family = 1,
    Event = 2,
    Special = 3,
    Job = 4,
    Free = 5,
    None = 6,
    Bounties = 7,
    VIP = 8
};

// One of the twelve things that a wheel shows.
class UIWheelSlot : public Component {
public:
    Ref<Image> _prize;
    Ref<SceneObject> _background, _highlight;

    std::string _prizeName;

    const std::string& prizeName() const { return _prizeName; }
    void InitializeRandom(bool briefcaseOnly);
    void Initialize(const std::string& itemId);
    void ToggleHighlight(bool state) { _highlight->SetActive(state); }
    void SpecialHighlight();
};

// A wheel of fortune. What is won stands in one of its slots, and there it stops.
class UIWheel : public Component {
public:
    using WheelType = UIWheel_WheelType;

    Ref<Label> _title;
    Ref<SceneObject> _wheelCenter, _lip;
    List<Ref<UIWheelSlot>> _wheelSlots;
    float _spinTime = 5;  // seconds

    int _currentSlotIndex = 1;  // counted from 1

    void Fill(bool briefcaseOnly);
    void Initialize(const std::string& prize, std::function<void()> done);

private:
    void Spin(int targetSlot, std::function<void()> done);
    void HighlightSlot(int slotIndex, bool special);
    void DoNormalFlick(float time);
};
