#pragma once
#include "game/Game.h"

struct ChestItem;

enum class UIWheel_SlotStopType { Start = 0, Middle = 1, End = 2 };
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
struct UIWheel_WheelGraphics {
    Ref<Sprite> rim, center, lipCover;
};

class UIWheelSlot : public Component {
public:
    int _slot = 0;
    Ref<Image> _background;
    Ref<CanvasGroup> _backgroundCG;
    Ref<Image> _prize, _highlightNew;
    Ref<SceneObject> _highlightBack;
    Ref<Sprite> _backgroundCommon;
    Color _highlightCommon = Color::White;
    Ref<Sprite> _backgroundRare;
    Color _highlightRare = Color::White;
    Ref<Sprite> _backgroundEpic;
    Color _highlightEpic = Color::White;
    Ref<Sprite> _backgroundLegendary;
    Color _highlightLegendary = Color::White;

    std::string _prizeName, _prizeID;
    Shared<ChestItem> _prizeItem;

    std::string prizeName() const { return _prizeName; }
    bool PrizeIsBriefcase() const;
    void InitializeRandom(bool briefcaseOnly);
    void Initialize(const Shared<ChestItem>& chestItem);
    void Initialize(const std::string& itemId);
    void ToggleHighlight(bool state, bool instant);
    void SpecialHighlight();
    Ptr<Sprite> GetBackgroundSpriteByRarity(int rarity);
};

class UIWheel : public Component {
public:
    using SlotStopType = UIWheel_SlotStopType;
    using WheelType = UIWheel_WheelType;
    using WheelGraphics = UIWheel_WheelGraphics;

    Ref<Label> _title;
    Ref<SceneObject> _holder;
    Ref<Image> _rimGraphic, _centerGraphic, _lipCoverGraphic;
    Ref<UIRect> _wheelCenter, _lip;
    List<Ref<UIWheelSlot>> _wheelSlots;
    UIWheel_WheelGraphics _basicGraphics, _familyGraphics, _eventGraphics, _jobGraphics, _specialGraphics,
        _freeGraphics;
    Curve _spinCurve;
    float _spinTime = 0;  // seconds
    bool _overrideType = false;
    UIWheel_WheelType _overridedType = UIWheel_WheelType::Combat;

    UIWheel_SlotStopType _stopType = UIWheel_SlotStopType::Start;
    bool _doLastFlick = false;
    int _anglesRotated = 0, _previousAngle = 0;
    Ref<UIWheelSlot> _currentSlot;
    int _currentSlotIndex = 1, _targetSlot = 0;
    std::string _prize;

    void Initialize(UIWheel_WheelType type, const Shared<ChestItem>& prize, bool briefcaseOnly);
    void OnInitBriefcase(const std::string& headerText);
    void Spin(int targetSlot);
    void HighlightSlot(int slotIndex, bool special);
    void DoNormalFlick(float time);
    void DoLastFlick();
    void GivePrize();
    void OnStartThrill();
    void OnEndThrill();
    int StopOffset() const;
    bool IsNormalSpin(float distanceRemaining) const;
};
