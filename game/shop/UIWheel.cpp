#include "game/shop/UIWheel.h"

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

bool UIWheelSlot::PrizeIsBriefcase() const { return UNBUILT; }
void UIWheelSlot::InitializeRandom(bool briefcaseOnly) { UNBUILT; }
void UIWheelSlot::Initialize(const Shared<ChestItem>& chestItem) { UNBUILT; }
void UIWheelSlot::Initialize(const std::string& itemId) { UNBUILT; }
void UIWheelSlot::ToggleHighlight(bool state, bool instant) { UNBUILT; }
void UIWheelSlot::SpecialHighlight() { UNBUILT; }
Ptr<Sprite> UIWheelSlot::GetBackgroundSpriteByRarity(int rarity) { return UNBUILT; }

void UIWheel::Initialize(UIWheel_WheelType type, const Shared<ChestItem>& prize, bool briefcaseOnly) { UNBUILT; }
void UIWheel::OnInitBriefcase(const std::string& headerText) { UNBUILT; }
void UIWheel::Spin(int targetSlot) { UNBUILT; }
void UIWheel::HighlightSlot(int slotIndex, bool special) { UNBUILT; }
void UIWheel::DoNormalFlick(float time) { UNBUILT; }
void UIWheel::DoLastFlick() { UNBUILT; }
void UIWheel::GivePrize() { UNBUILT; }
void UIWheel::OnStartThrill() { UNBUILT; }
void UIWheel::OnEndThrill() { UNBUILT; }
int UIWheel::StopOffset() const { return UNBUILT; }
bool UIWheel::IsNormalSpin(float distanceRemaining) const { return UNBUILT; }
