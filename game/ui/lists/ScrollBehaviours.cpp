#include "game/ui/lists/ScrollBehaviours.h"

FIELDS(ScrollExtension, BASE(ScrollView))
FIELDS(ScrollRectOptimised, OnDragStarted, MomentumPreservanceRate, Content, ScrollSpeedBoost)
FIELDS(ScrollRectSnap)
FIELDS(ScrollSnapy, scrollRect, rectContent)
FIELDS(SimpleScrollEvents, OnDragStarted, OnDragEnded)
FIELDS(PixelPerfectScrollRect, BASE(ScrollView), SmoothScrolling, SmoothScrollTime)
FIELDS(DynamicHeightList, DefaultWidth, OrderFromRightSide, ElementOffset)
FIELDS(EmptyListItem, itemNr)
FIELDS(ListItemIconWithText, image, text, text2)
FIELDS(ZoomableContent, _maxScroll)

void ScrollExtension::OnDragPotential(PointerEvent& event) { UNBUILT; }
void ScrollExtension::OnDragBegin(PointerEvent& event) { UNBUILT; }
void ScrollExtension::OnDrag(PointerEvent& event) { UNBUILT; }
void ScrollExtension::OnDragEnd(PointerEvent& event) { UNBUILT; }

void ScrollRectOptimised::SetCurrentScroll(float scroll) { UNBUILT; }
void ScrollRectOptimised::Init(Ptr<IScrollContainer> container, int count) { UNBUILT; }
void ScrollRectOptimised::ResetScroll(int count) { UNBUILT; }
void ScrollRectOptimised::Reset() { UNBUILT; }
void ScrollRectOptimised::CalculateUIItem(Ptr<SceneObject> slot) { UNBUILT; }
void ScrollRectOptimised::OnDragBegin(PointerEvent& event) { UNBUILT; }
void ScrollRectOptimised::OnDrag(PointerEvent& event) { UNBUILT; }
void ScrollRectOptimised::OnDragEnd(PointerEvent& event) { _currentInertia = _potentialInertia; }
void ScrollRectOptimised::OnFrame() { UNBUILT; }

void ScrollRectSnap::Snap() { UNBUILT; }
void ScrollRectSnap::OnDragBegin(PointerEvent& event) { UNBUILT; }
void ScrollRectSnap::OnDragEnd(PointerEvent& event) { _snapInPlace = true; }
void ScrollRectSnap::OnCreated() { UNBUILT; }
void ScrollRectSnap::OnFrame() { UNBUILT; }

void ScrollSnapy::OnDragBegin(PointerEvent& event) { UNBUILT; }
void ScrollSnapy::OnDragEnd(PointerEvent& event) { UNBUILT; }

void PixelPerfectScrollRect::OnWheel(PointerEvent& event) { UNBUILT; }

void DynamicHeightList::RefreshElements(int count) { UNBUILT; }

void ListItemIconWithText::Initialize(Ptr<Sprite> sprite, const std::string& text) { Initialize(sprite, text, ""); }
void ListItemIconWithText::Initialize(Ptr<Sprite> sprite, const std::string& text, const std::string& text2) {
    if (image) image->SetSprite(sprite);
    if (this->text) this->text->SetText(text);
    if (this->text2) this->text2->SetText(text2);
}

void ZoomableContent::OnEnabled() { UNBUILT; }
void ZoomableContent::OnFrame() { UNBUILT; }
