/*
 * Declares the carousel of rewards, the wheel of fortune with its slots, and three previews of
 * chests, upgrades and wheel prizes. In these classes the first block of fields holds widgets and
 * settings, and the later one, where there is one, what changes while it runs. Prizes come in as
 * shared ChestItem objects. Each preview is split into cell data, a cell that shows it, a scroll
 * view and a scene that takes the list.
 */
#pragma once
#include "game/Game.h"

class UIItemInfo;
struct ChestItem;

// ---- The rewards of a battle roll by

class UICarousellSlotItem : public Component {
public:
    Ref<CanvasGroup> _backLight, _pingPongGlow;
    Ref<UIRect> _rect;

    // These getters are const, yet they hand out pointers through which the caller can change the
    // widget.
    CanvasGroup* BackLight() const { return _backLight; }
    CanvasGroup* PingPongGlow() const { return _pingPongGlow; }
    UIRect* Rect() const { return _rect; }
};

// _slot and _rewardItem are single objects, while _slots and _instantiatedRewards below are lists
// of the same types.
class UICarousell : public Component {
public:
    Ref<UICarousellSlotItem> _slot;
    Ref<UIRect> _slotHolder;
    Ref<CanvasGroup> _spinContainer, _rewardContainer;
    Ref<GridLayout> _rewardParent;
    Ref<UIRect> _backGlow;
    std::string _chestId;
    Ref<UIItemInfo> _rewardItem;
    // All three are 0 until set up, so code that divides by one of them has to test it first.
    float _spinTime = 0, _scaleUpItemTime = 0, _hideContainerTime = 0;  // seconds
    int _finalSlot = 0;
    List<Curve> _speedCurves;
    bool _hide1Amount = false;

    // Not in the field list, so these begin empty and false for a new carousel.
    List<Ref<UICarousellSlotItem>> _slots;
    List<Shared<ChestItem>> _rewards;
    List<Ref<UIItemInfo>> _instantiatedRewards;
    bool _isMoving = false;
    float _parentWidth = 0;
    bool _hideCarousellWhenDone = false;
    List<Ref<UICarousellSlotItem>> _seenSlots;
    float _rectLossySize = 0;

    void Init(const List<Shared<ChestItem>>& rewards, bool checkForLootboxes);
    float TotalShowTime() const;
    void OnDisabled() override;
    void OnFrame() override;
    void ShowRewards();
    void CheckForLootbox(const Shared<ChestItem>& item);
    void RecheckLootboxes();
    void InitSlotData(UIItemInfo* slot, const std::string& itemId, int amount, int level);
    void DoMovement();
    void OnStoppedMoving();
    void ResetAll();
    void JustClear();
    void FakeInit();
};

// ---- The wheel of fortune

enum class UIWheel_SlotStopType { Start = 0, Middle = 1, End = 2 };
// The numbers are written out, so a new type can be added without moving the old ones. None is not
// the last: a loop that stops there misses Bounties and VIP. There are nine types but six sets of
// graphics in UIWheel, so not each type has a set of its own.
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
// One set of looks for a wheel. Its three sprites pair with the three images _rimGraphic,
// _centerGraphic and _lipCoverGraphic.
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
    // From here on, each rarity has a background and a highlight colour. The colour is white until
    // it is set.
    Ref<Sprite> _backgroundCommon;
    Color _highlightCommon = Color::White;
    Ref<Sprite> _backgroundRare;
    Color _highlightRare = Color::White;
    Ref<Sprite> _backgroundEpic;
    Color _highlightEpic = Color::White;
    Ref<Sprite> _backgroundLegendary;
    Color _highlightLegendary = Color::White;

    // Both are empty in a new slot, and _prizeItem is null.
    std::string _prizeName, _prizeID;
    Shared<ChestItem> _prizeItem;

    // Returns a copy, so changing the result does not rename the prize in the slot.
    std::string prizeName() const { return _prizeName; }
    bool PrizeIsBriefcase() const;
    void InitializeRandom(bool briefcaseOnly);
    void Initialize(const Shared<ChestItem>& chestItem);
    // A slot can be filled from an id alone; no ChestItem is handed over then.
    void Initialize(const std::string& itemId);
    void ToggleHighlight(bool state, bool instant);
    void SpecialHighlight();
    Sprite* GetBackgroundSpriteByRarity(int rarity);
};

// The nested names are aliases: UIWheel::WheelType and UIWheel_WheelType are one type, and either
// can be used.
class UIWheel : public Component {
public:
    using SlotStopType = UIWheel_SlotStopType;
    using WheelType = UIWheel_WheelType;
    using WheelGraphics = UIWheel_WheelGraphics;

    Ref<Label> _title;
    Ref<SceneObject> _holder;
    Ref<Image> _rimGraphic, _centerGraphic, _lipCoverGraphic;
    Ref<UIRect> _wheelCenter, _lip;
    // The slots are found by their place in this list, and each slot also carries a number of its
    // own in _slot.
    List<Ref<UIWheelSlot>> _wheelSlots;
    UIWheel_WheelGraphics _basicGraphics, _familyGraphics, _eventGraphics, _jobGraphics, _specialGraphics,
        _freeGraphics;
    Curve _spinCurve;
    float _spinTime = 0;  // seconds
    // Needed beside _overridedType, whose default, Combat, is a real type: the value alone cannot
    // say that nothing was chosen.
    bool _overrideType = false;
    UIWheel_WheelType _overridedType = UIWheel_WheelType::Combat;

    UIWheel_SlotStopType _stopType = UIWheel_SlotStopType::Start;
    bool _doLastFlick = false;
    // Whole numbers: an angle of 359.9 put in here becomes 359, so small steps have to be added up
    // elsewhere before they are stored.
    int _anglesRotated = 0, _previousAngle = 0;
    Ref<UIWheelSlot> _currentSlot;
    // The current slot starts at 1 and the target at 0, so the two differ in a new wheel.
    int _currentSlotIndex = 1, _targetSlot = 0;
    std::string _prize;

    void Initialize(UIWheel_WheelType type, const Shared<ChestItem>& prize, bool briefcaseOnly);
    void OnInitBriefcase(const std::string& headerText);
    // The slot is given by the caller; no random choice is made through this signature.
    void Spin(int targetSlot);
    void HighlightSlot(int slotIndex, bool special);
    void DoNormalFlick(float time);
    void DoLastFlick();
    void GivePrize();
    void OnStartThrill();
    void OnEndThrill();
    int StopOffset() const;
    // The distance is a float and goes in as an argument, so the answer can be asked for any point
    // of the spin.
    bool IsNormalSpin(float distanceRemaining) const;
};

// ---- Previews that move on by themselves

struct ChestShopCell {
    Ref<Sprite> visual;
    std::string desc;
};
struct UpgradeCell {
    Ref<Sprite> icon;
    std::string desc, level;
    // White until it is given, as with the highlights of the wheel slots.
    Color backColor = Color::White;
};
struct WheelCell {
    Ref<Sprite> visual;
    std::string id;
    Ref<Texture> effectTexture;
};

// Content and position come in through separate calls, so a cell can be moved without being filled
// again.
class ChestShopScrollViewCell : public Component {
public:
    Ref<Animator> animator;
    Ref<Label> desc;
    Ref<Image> icon;

    void UpdateContent(const ChestShopCell& data);
    void UpdatePosition(float position);
    void OnForceChildOrder();
};
class UpgradeScrollViewCell : public Component {
public:
    Ref<Animator> animator;
    Ref<Label> textDesc, textLevel;
    Ref<Image> icon, iconBackground;

    void UpdateContent(const UpgradeCell& data);
    void UpdatePosition(float position);
    void OnForceChildOrder();
};
class WheelScrollViewCell : public Component {
public:
    Ref<Animator> animator;
    Ref<Image> icon;
    Ref<RawImage> effect;

    std::string id;
    // Starts at 0, which is also a possible position, so 0 does not mean that the cell has not
    // moved yet.
    float lastPosition = 0;
    bool isKing = false;  // in the middle

    void UpdateContent(const WheelCell& data);
    void UpdatePosition(float position);
};

class ChestShopScrollView : public Component {
public:
    Ref<Carousel> scrollPositionController;
    // Off in a new view; moving by itself has to be allowed first.
    bool canUpdateAutoWheel = false;
    float autoUpdateCooldown = 1;

    void OnFrame() override;
    void UpdateData(const List<ChestShopCell>& data);
    void ForceUpdate();
};
class UpgradeScrollView : public Component {
public:
    Ref<Carousel> scrollPositionController;
    bool canUpdateAutoWheel = false;
    float autoUpdateCooldown = 1;

    void OnFrame() override;
    void UpdateData(const List<UpgradeCell>& data);
};
class WheelScrollView : public Component {
public:
    Ref<Carousel> scrollPositionController;
    bool canUpdateAutoWheel = false;
    float autoUpdateCooldown = 1;
    // Only the wheel preview has this; the other two views share the rest of the fields.
    bool simulatingScroll = false;

    void OnFrame() override;
    void UpdateData(const List<WheelCell>& data);
    void ForceUpdate();
};

class ChestShopScene : public Component {
public:
    Ref<ChestShopScrollView> scrollView;

    // Lets the scene tell a first list from later ones; a new scene starts without data.
    bool didInitData = false;

    void OnInitChestPreviewItems(const List<ChestShopCell>& dataToShow);
    void OnForceUpdate();
};
class UpgradeScene : public Component {
public:
    Ref<UpgradeScrollView> scrollView;

    void OnInitPreviewItems(const List<UpgradeCell>& list);
};
class WheelScene : public Component {
public:
    Ref<WheelScrollView> scrollView;

    void OnInitWheelPreviewItems(const List<WheelCell>& list);
    void OnForceUpdate();
};

// Adds nothing to Component, but can be looked up by its type.
class ChestWindowItem : public Component {};

class SimpleScrollItem : public Component {
public:
    // A number, while textLevel below shows a text that OnInit receives separately.
    int _level = 0;
    Ref<SceneObject> outlineSelected;
    Ref<Label> textDesc, textTime, textLevel;
    Ref<Image> icon, iconBackground;
    Ref<SceneObject> completedContainer;

    void OnInit(const std::string& desc, const std::string& level, Sprite* sprite, Color backColor, bool locked,
                int highlightIndex, const std::string& time, bool completed);
};
