/*
 * Adapts interface rectangles to the device's orientation, the screen's shape and their own
 * contents. The listener polls the sensor, stores the new orientation and raises an event;
 * dependents apply it then and also whenever they are enabled. The other helpers work on demand or
 * each frame: they space children, fit a parent around its contents, size grid cells or trade room
 * between two rectangles.
 */
#include "game/ui/widgets/LayoutHelpers.h"

#include "engine/draw/Graphics.h"
#include "engine/scene/Scenes.h"
#include "game/boot/SystemController.h"
#include "game/hud/UIFloatingResources.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/dialogue/UIStory.h"

FIELDS(UIOrientationListener)
FIELDS(UIOrientationDependency)
ENUM(UIRectOffseter::OffsetSide, Left, Right)
ENUM(UIRectOffseter::OffsetType, AnchoredPosition, DistanceFromSide)
FIELDS(UIRectOffseter, BASE(UIOrientationDependency), _side, _type, _offset)
FIELDS(UIRectScaler, BASE(UIOrientationDependency), min, max)
FIELDS(LayoutGroupFix, group)
OPERATIONS(LayoutGroupFix, Refresh)
ENUM(RectTransformSpacer::SpaceDirection, Horizontal, Vertical)
FIELDS(RectTransformSpacer, _activeOnly, _space, _direction)
FIELDS(CustomContentFitter, _defaultSize)
FIELDS(CustomGridLayoutScaler, affectX, affectY, itemsInRow)
FIELDS(SpecialAttackWindowGridScaler)
FIELDS(UISizeFiller, Horizontal, target)
OPERATIONS(UISizeFiller, SetState)
FIELDS(SimpleOutside, callbackEvent, background)
FIELDS(UICanvasTopLayer, Conversation, ServerWait, tutorialArrows, floatingResources, tutorialProgress)

Ref<UIOrientationListener> UIOrientationListener::instance;
Lasting<engine::ScreenOrientation> UIOrientationListener::_currentOrientation =
    engine::ScreenOrientation::LandscapeLeft;
Lasting<Event<>> UIOrientationListener::OnOrientationChanged;

void UIOrientationListener::OnCreated() {
    // This runs for a duplicate too, before it is destroyed. If the device is held otherwise, the
    // next OnFrame of the listener sees the difference and raises the event again.
    SetCurrentOrientation(engine::ScreenOrientation::LandscapeLeft);
    if (instance) return Object()->Destroy();
    instance = this;
    engine::Scenes::Keep(Object());
}
void UIOrientationListener::OnFrame() {
    if (engine::Sensors::Orientation() == CurrentOrientation()) return;
    // Stored before the event is raised, because the handlers read CurrentOrientation rather than
    // getting a value.
    SetCurrentOrientation(engine::Sensors::Orientation());
    OnOrientationChanged.Raise();
}

void UIOrientationDependency::OnEnabled() {
    // Changes made while this was disabled were not heard, so it catches up here. `_current`
    // starts empty, which makes the first Apply go through.
    Apply();
    UIOrientationListener::OnOrientationChanged.AddOnce(this, &UIOrientationDependency::Apply);
}
void UIOrientationDependency::OnDisabled() {
    UIOrientationListener::OnOrientationChanged.Remove(this, &UIOrientationDependency::Apply);
}
void UIOrientationDependency::Apply() {
    engine::ScreenOrientation now = UIOrientationListener::CurrentOrientation();
    if (_current == now) return;
    _current = now;
    // Whatever isn't LandscapeRight counts as the normal side. OnLandscape can therefore run twice
    // in a row, and overrides must give the same result when repeated.
    now == engine::ScreenOrientation::LandscapeRight ? OnLandscapeRight() : OnLandscape();
}

void UIRectOffseter::OnCreated() {
    _rectTransform = Object()->Rect();
    // Place starts from these saved values each time, so shifts don't add up over many turns. They
    // have to be read before the first Place moves the rectangle.
    _defaultPosition = _rectTransform->AnchoredPosition();
    _defaultOffsetMin = _rectTransform->OffsetMin();
    _defaultOffsetMax = _rectTransform->OffsetMax();
}
void UIRectOffseter::OnLandscape() { Place(_side == OffsetSide::Left); }
void UIRectOffseter::OnLandscapeRight() { Place(_side == OffsetSide::Right); }
void UIRectOffseter::Place(bool besideNotch) {
    bool left = _side == OffsetSide::Left;
    // With `_side` Left and an offset of 40 the shift is +40 in the normal orientation; with Right
    // it is -40, and only in LandscapeRight. In the other orientation, or when no safe area is
    // required, it is 0.
    Vector2 shift{besideNotch && SystemController::SafeAreaOffsetRequired() ? (left ? _offset : -_offset) : 0, 0};
    if (_type == OffsetType::AnchoredPosition) return _rectTransform->SetAnchoredPosition(_defaultPosition + shift);
    // Only the edge on the chosen side moves, so the rectangle gets narrower instead of sliding.
    _rectTransform->SetOffsetMin(_defaultOffsetMin + (left ? shift : Vector2()));
    _rectTransform->SetOffsetMax(_defaultOffsetMax + (left ? Vector2() : shift));
}

static float ScaleForScreen(float min, float max) {
    // With limits -0.2 and 0.2, a difference of 0.1 gives a scale of 1.1 and one of 0.35 gives
    // 1.2. `min` must not be above `max`, as std::clamp requires.
    return 1 + std::clamp<float>(SystemController::AspectDiff, min, max);
}
Vector3 UIRectScaler::GlobalIgnoreScaleMultiplier() { return Vector3::One * ScaleForScreen(-0.2f, 0.2f); }
void UIRectScaler::OnLandscape() { Object()->SetLocalScale(ScaleForScreen(min, max)); }
void UIRectScaler::OnLandscapeRight() { OnLandscape(); }

// The contents have their new sizes only after they were drawn.
static Routine RelayoutLater(Ref<UIRect> rect) {
    co_await EndOfFrame(2);
    // The rectangle may be gone after the wait.
    if (rect) rect->Rebuild();
}
void LayoutGroupFix::Refresh() {
    // A call while inactive is dropped, and OnEnabled makes up for it with its own Refresh.
    if (Object()->IsActive()) StartRoutine(RelayoutLater(Object()->Rect()));
}
void LayoutGroupFix::OnEnabled() {
    UIOrientationListener::OnOrientationChanged.AddOnce(this, &LayoutGroupFix::Refresh);
    Refresh();
}
void LayoutGroupFix::OnDisabled() {
    UIOrientationListener::OnOrientationChanged.Remove(this, &LayoutGroupFix::Refresh);
}

void RectTransformSpacer::SpaceChildren() { SpaceElements(GetChildren()); }
void RectTransformSpacer::SpaceElements(const List<UIRect*>& elements) {
    // Centres the row on 0: three elements with a space of 220 stand at -220, 0 and 220, two at
    // -110 and 110. The count covers the whole list, so with `_activeOnly` pass a list already
    // filtered, as GetChildren returns it.
    float place = _space / 2 - _space * float(elements.Count()) / 2;
    for (auto* element : elements) {
        if (_activeOnly && !element->Object()->IsSelfActive()) continue;
        _direction == SpaceDirection::Horizontal ? element->SetAnchoredX(place) : element->SetAnchoredY(place);
        place += _space;
    }
}
List<UIRect*> RectTransformSpacer::GetChildren() const {
    List<UIRect*> children;
    for (auto* child : Object()->Children())
        if (child->Rect() && (child->IsSelfActive() || !_activeOnly)) children.Add(child->Rect());
    return children;
}

// The size that holds all active children, and at least `least`.
static Vector2 SizeAround(Ptr<SceneObject> object, Vector2 least) {
    Vector2 low, high = least;
    for (auto* child : object->Children()) {
        if (!child->IsSelfActive() || !child->Rect()) continue;
        Vector2 at = child->Rect()->AnchoredPosition(), size = child->Rect()->Size();
        low = Min(low, -at);
        // Downward reach is counted as positive: a child 20 high at y -30 reaches 50.
        high = Max(high, Vector2(at.x + size.x, size.y - at.y));
    }
    return Max(high - low, least);
}
static void FitBelow(Ptr<SceneObject> object) {
    for (auto* child : object->Children()) {
        if (!child->IsSelfActive() || !child->Rect()) continue;
        // Children come first, because SizeAround measures them by their current size. Fitters
        // deeper in the tree are resized on the way, so one call at the top is enough.
        FitBelow(child);
        object->Rect()->Rebuild();
    }
    if (auto fitter = object->Get<CustomContentFitter>())
        object->Rect()->SetSize(SizeAround(object, fitter->_defaultSize));
}
void CustomContentFitter::RefreshSize() { FitBelow(Object()); }

static float CellLength(Ptr<const engine::GridLayout> grid, int cells) {
    // For two cells, a width of 1000 with spacing 20 and padding 30 gives (1000 - 20 - 30) / 2 =
    // 475.
    return (grid->Rect()->Width() - grid->Spacing().x - grid->Padding().Along(engine::Axis::X)) / float(cells);
}
void CustomGridLayoutScaler::OnCreated() { Refresh(); }
void CustomGridLayoutScaler::OnFirstFrame() { Refresh(); }
// Repeated each frame, so the cells follow a change of width without being told.
void CustomGridLayoutScaler::OnFrame() { Refresh(); }
void CustomGridLayoutScaler::Refresh() {
    auto grid = Get<engine::GridLayout>();
    // Guards the division by the number of cells.
    if (itemsInRow < 1) return;
    float length = CellLength(grid, itemsInRow);
    Vector2 size = grid->CellSize();
    // The height, if affected, is taken from the width as well, so with both flags set the cells
    // are square.
    grid->SetCellSize({affectX ? length : size.x, affectY ? length : size.y});
}

void SpecialAttackWindowGridScaler::OnCreated() { Refresh(); }
void SpecialAttackWindowGridScaler::OnFirstFrame() { Refresh(); }
void SpecialAttackWindowGridScaler::OnFrame() { Refresh(); }
void SpecialAttackWindowGridScaler::Refresh() {
    auto grid = Get<engine::GridLayout>();
    grid->SetCellSize(Vector2::One * CellLength(grid, 2));
}

void UISizeFiller::SetState(bool active) {
    // Without this a repeated call would take or return the room twice.
    if (Object()->IsSelfActive() == active) return;
    Object()->SetActive(active);
    // A filler 80 high brings a target of 300 down to 220 when shown and back to 300 when hidden.
    // This balances only if its own size is the same both times.
    Vector2 own = Object()->Rect()->Size(), taken = Horizontal ? Vector2(own.x, 0) : Vector2(0, own.y);
    target->SetSizeDelta(target->SizeDelta() + (active ? -taken : taken));
}

void SimpleOutside::OnCreated() {
    if (background) background->SetSizeDelta({float(engine::Graphics::Width()), 0});
}

int UICanvasTopLayer::GetSortOrder() const {
    Ptr<Canvas> canvas = Get<Canvas>();
    return canvas ? canvas->SortingOrder() : -1;
}
void UICanvasTopLayer::OnCreated() {
    // An assigned reference wins over the search.
    if (!tutorialArrows) tutorialArrows = Object()->GetBelow<UITutorialElements>(true);
}
