#include "game/ui/lists/ScrollBehaviours.h"

#include "game/render/camera/SimpleCamera.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/widgets/UIGameButton.h"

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

// ---- A list inside other lists -------------------------------------------------------------------------------------

template <class Handler>
static void TellParents(ScrollExtension& view, PointerEvent& event) {
    for (auto above = view.Object()->Parent(); above; above = above->Parent())
        engine::Pointers::Send<Handler>(above, event);
}

void ScrollExtension::OnDragPotential(PointerEvent& event) {
    TellParents<engine::DragPotential>(*this, event);
    ScrollView::OnDragPotential(event);
}
void ScrollExtension::OnDragBegin(PointerEvent& event) {
    float across = std::abs(event.delta.x), along = std::abs(event.delta.y);
    routeToParent = (!IsHorizontal() && across > along) || (!IsVertical() && across < along);
    routeToParent ? TellParents<DragBegin>(*this, event) : ScrollView::OnDragBegin(event);
}
void ScrollExtension::OnDrag(PointerEvent& event) {
    routeToParent ? TellParents<Dragging>(*this, event) : ScrollView::OnDrag(event);
}
void ScrollExtension::OnDragEnd(PointerEvent& event) {
    routeToParent ? TellParents<DragEnd>(*this, event) : ScrollView::OnDragEnd(event);
    routeToParent = false;
}

// ---- The same few slots again and again ----------------------------------------------------------------------------

void ScrollRectOptimised::Init(Ptr<IScrollContainer> container, int count) {
    _dataContainer = container;
    _dataItemCount = count;
    _uiItemCount = 10;
    for (int slot = 0; slot < _uiItemCount; slot++) {
        auto made = _dataContainer->AddItemSlot(slot, Content);
        if (slot == 0) CalculateUIItem(made);
    }
    Render(0);
}
void ScrollRectOptimised::CalculateUIItem(Ptr<SceneObject> slot) {
    _uiItemSize = slot->Rect()->Height() + Content->Get<LinearLayout>()->Spacing();
    _uiItemCount = int(std::ceil(Object()->Rect()->Height() / _uiItemSize)) + 1;
}
void ScrollRectOptimised::Render(int first) {
    for (int slot = 0; slot < _uiItemCount; slot++) {
        int index = first + slot < _dataItemCount ? first + slot : -1;
        _dataContainer->UpdateItem(index, slot)->SetActive(index >= 0);
    }
}
void ScrollRectOptimised::SetCurrentScroll(float scroll) {
    float end = _uiItemSize * float(_dataItemCount - _uiItemCount + 2);
    _currentScroll = scroll < 0 ? 0 : std::min(scroll, end);
    Content->SetAnchoredPosition({0, std::fmod(_currentScroll, _uiItemSize)});
    int first = std::max(0, int(std::floor(_currentScroll / _uiItemSize)));
    if (first != std::exchange(_prevFirstItemOffset, first)) Render(first);
}
void ScrollRectOptimised::ResetScroll(int count) {
    if (count > 0) _dataItemCount = count;
    _potentialInertia = _currentInertia = 0;
    SetCurrentScroll(0);
    Render(0);
}
void ScrollRectOptimised::Reset() {
    _potentialInertia = _currentInertia = _currentScroll = 0;
    Content->SetAnchoredPosition({});
}
void ScrollRectOptimised::OnDragBegin(PointerEvent& event) {
    _potentialInertia = _currentInertia = 0;
    OnDragStarted.Run();
}
void ScrollRectOptimised::OnDrag(PointerEvent& event) {
    _potentialInertia = event.delta.y * ScrollSpeedBoost;
    SetCurrentScroll(_currentScroll + _potentialInertia);
}
void ScrollRectOptimised::OnDragEnd(PointerEvent& event) { _currentInertia = _potentialInertia; }
void ScrollRectOptimised::OnFrame() {
    if (std::abs(_currentInertia) <= 0.01f) return;
    _currentInertia *= MomentumPreservanceRate;
    SetCurrentScroll(_currentScroll + _currentInertia);
}

// ---- Pages and rows that come to rest ------------------------------------------------------------------------------

void ScrollRectSnap::OnCreated() {
    _scrollRect = Get<ScrollView>();
    _layourGroup = _scrollRect->Content()->Get<LinearLayout>();
    _size = Object()->Rect()->Size();
}
void ScrollRectSnap::OnDragBegin(PointerEvent& event) {
    _snapInPlace = false;
    Tweens::Cancel(_scrollRect->Content());
}
void ScrollRectSnap::OnDragEnd(PointerEvent& event) { _snapInPlace = true; }
void ScrollRectSnap::OnFrame() {
    Vector2 velocity = _scrollRect->Velocity();
    if (!_snapInPlace || Dot(velocity, velocity) >= 2500) return;
    _snapInPlace = false;
    Snap();
}
void ScrollRectSnap::Snap() {
    _scrollRect->Stop();
    Ptr<UIRect> content = _scrollRect->Content();
    int pages = content->Object()->ChildCount();
    if (pages == 0) return;
    _size = Object()->Rect()->Size();  // it may have been laid out, or turned, since it was made
    Vector2 at = content->AnchoredPosition(), page = _size + Vector2::One * _layourGroup->Spacing(), target;
    engine::Edges padding = _layourGroup->Padding();
    auto nearest = [](float pages, int first, int last) {
        return float(Clamp(int(RoundHalfEven(pages)), first, last));
    };
    if (_scrollRect->IsVertical())
        target.y = nearest((at.y - padding.top) / page.y, 0, pages - 1) * page.y + padding.top;
    if (_scrollRect->IsHorizontal())
        target.x = nearest((at.x + padding.left) / page.x, 1 - pages, 0) * page.x - padding.left;
    Tweens::MoveAnchored(content, target, 0.25f).Unscaled().OnComplete([this] { _scrollRect->Stop(); });
}

void ScrollSnapy::OnDragBegin(PointerEvent& event) {
    Tweens::Cancel(rectContent);
    if (!Tutorial::IsDone() || !SimpleCamera::Instance) return;
    SimpleCamera::Instance->inputAllowed = false;
    didDisableCameraInput = true;
}
void ScrollSnapy::OnDragEnd(PointerEvent& event) {
    if (std::exchange(didDisableCameraInput, false) && SimpleCamera::Instance)
        SimpleCamera::Instance->inputAllowed = true;
    constexpr float row = 110;
    float height = rectContent->SizeDelta().y, at = rectContent->AnchoredPosition().y;
    if (height <= row) return;
    scrollRect->Stop();
    float last = std::floor(height / row) - 1, chosen = std::floor(at / (row / 2));
    rectContent->SetAnchoredX(0);
    Tweens::MoveAnchoredY(rectContent, Clamp(chosen, 0, last) * row, 0.15f).Easing(engine::Ease::SineOut).Unscaled();
}

// ---- Others --------------------------------------------------------------------------------------------------------

void PixelPerfectScrollRect::OnWheel(PointerEvent& event) {
    if (!IsActive()) return;
    if (!SmoothScrolling) return ScrollView::OnWheel(event);
    Vector2 before = NormalizedPosition();
    Tweens::Complete(this);
    ScrollView::OnWheel(event);
    Vector2 after = NormalizedPosition();
    SetNormalizedPosition(before);
    Tweens::Value(before, after, SmoothScrollTime, [this](Vector2 position) { SetNormalizedPosition(position); })
        .Owner(this)
        .Unscaled();
}

void DynamicHeightList::RefreshElements(int count) {
    currentPosition = 0;
    if (count < 1) return;
    float width = Clamp(Object()->Rect()->Width() / float(count), 50, DefaultWidth);
    for (int i = 0; i < std::min(count, Object()->ChildCount()); i++) {
        Ptr<UIRect> element = Object()->Child(i)->Rect();
        element->SetAnchoredPosition({currentPosition, 0});
        element->SetSizeDelta({width, 0});
        element->Object()->SetLocalScale(width / DefaultWidth);
        currentPosition += (width + float(ElementOffset)) * (OrderFromRightSide ? -1.0f : 1.0f);
    }
}

void ListItemIconWithText::Initialize(Ptr<Sprite> sprite, const std::string& text) { Initialize(sprite, text, ""); }
void ListItemIconWithText::Initialize(Ptr<Sprite> sprite, const std::string& text, const std::string& text2) {
    if (image) image->SetSprite(sprite);
    if (this->text) this->text->SetText(text);
    if (this->text2) this->text2->SetText(text2);
}

static Routine FindSmallestScale(Ref<ZoomableContent> zoom) {
    co_await EndOfFrame();
    if (!zoom || zoom->_rt->Width() <= 0) co_return;
    Vector2 room = zoom->_parentRt->Size();
    zoom->_minScroll = std::max(room.x, room.y) / zoom->_rt->Width();
}
void ZoomableContent::OnEnabled() {
    _rt = Object()->Rect();
    _parentRt = _rt->ParentRect();
    StartRoutine(FindSmallestScale(this));
    SetCurrentScale(CurrentScale());
}
void ZoomableContent::OnFrame() {
    float step = Input::Wheel().y * 0.1f;
    if (auto& touches = Input::Touches(); touches.Count() == 2) {
        const engine::Touch &a = touches[0], &b = touches[1];
        float before = Distance(a.position - a.delta, b.position - b.delta);
        step = Clamp(Distance(a.position, b.position) - before, -10, 10) * 0.0025f;
        if (step != 0) UIGameButton::InvokedButton = nullptr;  // a thumb that rests presses nothing
    }
    if (std::abs(step) <= 0.01f) return;
    float scale = CurrentScale() + step;
    SetCurrentScale(scale < _minScroll ? _minScroll : std::min(scale, _maxScroll));
}
