/*
 * Names the fields and operations of the reward carousel, the wheel of fortune and the moving
 * previews, and defines their methods. The three previews are built alike: a scene takes a list of
 * cell data, a scroll view holds the carousel, and a cell shows one entry.
 */
#include "game/shop/Wheels.h"

#include "game/gear/ui/ItemButtons.h"

// The lists repeat names from the header, so a renamed member has to change in both. They hold
// what is set up beforehand; state such as _slots and _isMoving of the carousel, or _targetSlot
// and _prize of the wheel, is left out. The enum lists give no numbers, so they have to keep the
// order of the header, where None is 6 and stands before Bounties and VIP.
FIELDS(UICarousellSlotItem, _backLight, _pingPongGlow, _rect)
FIELDS(UICarousell, _slot, _slotHolder, _spinContainer, _rewardContainer, _rewardParent, _backGlow, _chestId,
       _rewardItem, _spinTime, _scaleUpItemTime, _hideContainerTime, _finalSlot, _speedCurves, _hide1Amount)
OPERATIONS(UICarousell, ShowRewards, OnStoppedMoving)
ENUM(UIWheel_SlotStopType, Start, Middle, End)
ENUM(UIWheel_WheelType, Combat, Family, Event, Special, Job, Free, None, Bounties, VIP)
FIELDS(UIWheel_WheelGraphics, rim, center, lipCover)
FIELDS(UIWheelSlot, _slot, _background, _backgroundCG, _prize, _highlightNew, _highlightBack, _backgroundCommon,
       _highlightCommon, _backgroundRare, _highlightRare, _backgroundEpic, _highlightEpic, _backgroundLegendary,
       _highlightLegendary)
FIELDS(UIWheel, _title, _holder, _rimGraphic, _centerGraphic, _lipCoverGraphic, _wheelCenter, _lip, _wheelSlots,
       _basicGraphics, _familyGraphics, _eventGraphics, _jobGraphics, _specialGraphics, _freeGraphics, _spinCurve,
       _spinTime, _overrideType, _overridedType)
OPERATIONS(UIWheel, OnInitBriefcase, Spin, OnStartThrill, OnEndThrill)
FIELDS(ChestShopCell, visual, desc)
FIELDS(UpgradeCell, icon, desc, level, backColor)
FIELDS(WheelCell, visual, id, effectTexture)
FIELDS(ChestShopScrollViewCell, animator, desc, icon)
OPERATIONS(ChestShopScrollViewCell, OnForceChildOrder)
FIELDS(UpgradeScrollViewCell, animator, textDesc, textLevel, icon, iconBackground)
OPERATIONS(UpgradeScrollViewCell, OnForceChildOrder)
FIELDS(WheelScrollViewCell, animator, icon, effect)
FIELDS(ChestShopScrollView, scrollPositionController, canUpdateAutoWheel, autoUpdateCooldown)
FIELDS(UpgradeScrollView, scrollPositionController, canUpdateAutoWheel, autoUpdateCooldown)
FIELDS(WheelScrollView, scrollPositionController, canUpdateAutoWheel, autoUpdateCooldown, simulatingScroll)
FIELDS(ChestShopScene, scrollView)
OPERATIONS(ChestShopScene, OnForceUpdate)
FIELDS(UpgradeScene, scrollView)
FIELDS(WheelScene, scrollView)
OPERATIONS(WheelScene, OnForceUpdate)
FIELDS(ChestWindowItem)
FIELDS(SimpleScrollItem, _level, outlineSelected, textDesc, textTime, textLevel, icon, iconBackground,
       completedContainer)

void UICarousell::Init(const List<Shared<ChestItem>>& rewards, bool checkForLootboxes) { UNBUILT; }
// The same UNBUILT is returned as a float here and as a bool, an int and a Sprite pointer further
// down, so it has to convert to each of them.
float UICarousell::TotalShowTime() const { return UNBUILT; }
void UICarousell::OnDisabled() { UNBUILT; }
void UICarousell::OnFrame() { UNBUILT; }
void UICarousell::ShowRewards() { UNBUILT; }
void UICarousell::CheckForLootbox(const Shared<ChestItem>& item) { UNBUILT; }
void UICarousell::RecheckLootboxes() { UNBUILT; }
// The amount comes before the level. Both are int, so the compiler does not notice when they are
// swapped.
void UICarousell::InitSlotData(UIItemInfo* slot, const std::string& itemId, int amount, int level) { UNBUILT; }
void UICarousell::DoMovement() { UNBUILT; }
void UICarousell::OnStoppedMoving() { UNBUILT; }
void UICarousell::ResetAll() { UNBUILT; }
void UICarousell::JustClear() { UNBUILT; }
void UICarousell::FakeInit() { UNBUILT; }

// Const, as are StopOffset and IsNormalSpin of the wheel: asking does not change the members, so
// they can be called at any step.
bool UIWheelSlot::PrizeIsBriefcase() const { return UNBUILT; }
void UIWheelSlot::InitializeRandom(bool briefcaseOnly) { UNBUILT; }
void UIWheelSlot::Initialize(const Shared<ChestItem>& chestItem) { UNBUILT; }
// Chosen by the argument: a shared ChestItem goes to the overload above, a text with an id comes
// here.
void UIWheelSlot::Initialize(const std::string& itemId) { UNBUILT; }
// Two bools side by side: first whether it is lit, then whether that happens at once.
void UIWheelSlot::ToggleHighlight(bool state, bool instant) { UNBUILT; }
void UIWheelSlot::SpecialHighlight() { UNBUILT; }
// Takes the rarity as a plain int, so a CollectionItemRarity has to be cast if it is a scoped
// enum.
Sprite* UIWheelSlot::GetBackgroundSpriteByRarity(int rarity) { return UNBUILT; }

void UIWheel::Initialize(UIWheel_WheelType type, const Shared<ChestItem>& prize, bool briefcaseOnly) { UNBUILT; }
void UIWheel::OnInitBriefcase(const std::string& headerText) { UNBUILT; }
// The target is the number of a slot, not an angle.
void UIWheel::Spin(int targetSlot) { UNBUILT; }
void UIWheel::HighlightSlot(int slotIndex, bool special) { UNBUILT; }
void UIWheel::DoNormalFlick(float time) { UNBUILT; }
void UIWheel::DoLastFlick() { UNBUILT; }
void UIWheel::GivePrize() { UNBUILT; }
void UIWheel::OnStartThrill() { UNBUILT; }
void UIWheel::OnEndThrill() { UNBUILT; }
int UIWheel::StopOffset() const { return UNBUILT; }
bool UIWheel::IsNormalSpin(float distanceRemaining) const { return UNBUILT; }

// The data belongs to the caller and is only lent for the call; a cell that needs it later has to
// keep a copy.
void ChestShopScrollViewCell::UpdateContent(const ChestShopCell& data) { UNBUILT; }
void ChestShopScrollViewCell::UpdatePosition(float position) { UNBUILT; }
void ChestShopScrollViewCell::OnForceChildOrder() { UNBUILT; }

void UpgradeScrollViewCell::UpdateContent(const UpgradeCell& data) { UNBUILT; }
void UpgradeScrollViewCell::UpdatePosition(float position) { UNBUILT; }
void UpgradeScrollViewCell::OnForceChildOrder() { UNBUILT; }

// Of the three kinds of cell, only this one has no operation for the order of its children.
void WheelScrollViewCell::UpdateContent(const WheelCell& data) { UNBUILT; }
void WheelScrollViewCell::UpdatePosition(float position) { UNBUILT; }

void ChestShopScrollView::OnFrame() { UNBUILT; }
void ChestShopScrollView::UpdateData(const List<ChestShopCell>& data) { UNBUILT; }
// The chest and the wheel previews can be updated from outside in this way; the upgrade preview
// cannot.
void ChestShopScrollView::ForceUpdate() { UNBUILT; }

void UpgradeScrollView::OnFrame() { UNBUILT; }
void UpgradeScrollView::UpdateData(const List<UpgradeCell>& data) { UNBUILT; }

void WheelScrollView::OnFrame() { UNBUILT; }
void WheelScrollView::UpdateData(const List<WheelCell>& data) { UNBUILT; }
void WheelScrollView::ForceUpdate() { UNBUILT; }

// The three scenes take lists of different cell types, so a list for one preview does not compile
// with another.
void ChestShopScene::OnInitChestPreviewItems(const List<ChestShopCell>& dataToShow) { UNBUILT; }
void ChestShopScene::OnForceUpdate() { UNBUILT; }

void UpgradeScene::OnInitPreviewItems(const List<UpgradeCell>& list) { UNBUILT; }

void WheelScene::OnInitWheelPreviewItems(const List<WheelCell>& list) { UNBUILT; }
void WheelScene::OnForceUpdate() { UNBUILT; }

// The arguments lie close in type: desc and level are both texts, and locked and highlightIndex
// turn into each other without a word. Keep to the order, as a swap would compile.
void SimpleScrollItem::OnInit(const std::string& desc, const std::string& level, Sprite* sprite, Color backColor,
                              bool locked, int highlightIndex, const std::string& time, bool completed) {
    UNBUILT;
}
