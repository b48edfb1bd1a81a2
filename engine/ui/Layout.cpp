/*
 * Computes sizes and positions of UI rectangles in passes over the object tree, so that rows,
 * columns, grids and fitters follow their content. Layout::Queue finds the outermost rectangle
 * concerned, and UpdateAll works the queue off from the shallowest down. For one rectangle the
 * width is finished before the height: Measure gathers wishes from the children up, then Arrange
 * hands out sizes from the parents down. Rows and columns store what Measure found and rely on it
 * in Arrange, so the two must run in that order. While a pass runs, current marks its root, which
 * keeps the pass from queueing itself again.
 */
#include "engine/ui/Layout.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <unordered_map>

#include "engine/input/Input.h"
#include "engine/platform/Sensors.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"

namespace engine {
FIELDS(LayoutGroup, BASE(UIPart), KEY(padding_, "padding"), KEY(alignment_, "alignment"))
FIELDS(LinearLayout, BASE(LayoutGroup), KEY(spacing_, "spacing"), KEY(controlWidth_, "controlWidth"),
       KEY(controlHeight_, "controlHeight"), KEY(expandWidth_, "expandWidth"), KEY(expandHeight_, "expandHeight"),
       KEY(reversed_, "reversed"))
FIELDS(RowLayout, BASE(LinearLayout))
FIELDS(ColumnLayout, BASE(LinearLayout))
FIELDS(GridLayout, BASE(LayoutGroup), KEY(cellSize_, "cellSize"), KEY(spacing_, "spacing"), KEY(columns_, "columns"),
       KEY(rows_, "rows"), KEY(downFirst_, "downFirst"))
FIELDS(LayoutElement, BASE(UIPart), KEY(ignored_, "ignored"), KEY(minimum_, "minimum"), KEY(preferred_, "preferred"),
       KEY(flexible_, "flexible"), KEY(priority_, "priority"))
FIELDS(ContentFitter, BASE(UIPart), KEY(width_, "width"), KEY(height_, "height"))
FIELDS(SafeArea, BASE(UIPart))
FIELDS(FittingPlate, KEY(above_, "above"))
FIELDS(AspectFitter, BASE(UIPart), KEY(mode_, "mode"), KEY(ratio_, "ratio"))
ENUM(ChildAlign, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
     LowerRight)
ENUM(Fit, None, Minimum, Preferred)
ENUM(AspectMode, None, WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent)

// ---- The pass -----------------------------------------------------------------------------------------------------

namespace {
std::map<std::pair<int, int64_t>, Ptr<UIRect>> queue;  // the outer ones first, then in the order of their coming
Ptr<UIRect> current;  // what is laid out right now: changes inside it are its own doing

// Without an enabled group a rectangle is a border: Measure and Arrange don't go below it, and
// Queue doesn't climb past it.
bool ArrangesChildren(Ptr<const UIRect> rect) {
    for (auto* part : rect->Parts())
        if (part->ArrangesChildren() && part->Enabled()) return true;
    return false;
}
bool ArrangesItself(Ptr<const UIRect> rect) {
    for (auto* part : rect->Parts())
        if (part->ArrangesItself() && part->Enabled()) return true;
    return false;
}

void Measure(Ptr<UIRect> rect, Axis axis) {
    if (!ArrangesChildren(rect)) return;
    // Children come before the rectangle's own parts, because a group adds up what the parts of
    // its children answer.
    for (auto* child : rect->Object()->RawChildren())
        if (child->IsSelfActive() && child->Rect()) Measure(child->Rect(), axis);
    for (auto* part : rect->Parts())
        if (part->Enabled()) part->Measure(axis);
}

void Arrange(Ptr<UIRect> rect, Axis axis) {
    // Parts that size the rectangle itself go first, so that the groups after them divide the
    // final size. The children follow last, once they have been given their own sizes.
    for (auto* part : rect->Parts())
        if (part->ArrangesItself() && part->Enabled()) part->Arrange(axis);
    if (!ArrangesChildren(rect)) return;
    for (auto* part : rect->Parts())
        if (part->ArrangesChildren() && part->Enabled()) part->Arrange(axis);
    for (auto* child : rect->Object()->RawChildren())
        if (child->IsSelfActive() && child->Rect()) Arrange(child->Rect(), axis);
}

void LayOut(Ptr<UIRect> rect) {
    // A layout may start another one through Rebuild; the outer root is kept so that it can be put
    // back afterwards.
    Ptr<UIRect> outer = std::exchange(current, rect);
    Guard("a layout", [&] {
        // Heights may depend on widths, as with wrapped text or a grid that counts its columns
        // from its width, so X is measured and arranged before Y begins.
        for (Axis axis : {Axis::X, Axis::Y}) {
            Measure(rect, axis);
            Arrange(rect, axis);
        }
    });
    current = outer;
}

int DepthOf(Ptr<const UIRect> rect) {
    int depth = 0;
    for (auto object = rect->Object(); object; object = object->Parent()) depth++;
    return depth;
}
}  // namespace

// The scroll view that is as high as the content in it would like to be.
static Ptr<UIRect> ViewThatFollows(Ptr<UIRect> content) {
    auto view = content->ParentRect();
    // Looks at the parent and the one above it. The nearest ScrollView decides: if its upTo_ isn't
    // above 0, the search ends with nothing.
    for (int i = 0; view && i < 2; i++, view = view->ParentRect())
        if (auto scroll = view->Object()->Get<ScrollView>()) return scroll->upTo_ > 0 ? view : nullptr;
    return nullptr;
}

void Layout::Queue(Ptr<UIRect> rect) {
    // The outermost of the layouts that stand directly inside each other.
    Ptr<UIRect> root = ArrangesChildren(rect) || ArrangesItself(rect) ? rect : nullptr;
    for (Ptr<UIRect> parent = rect->ParentRect(); parent && ArrangesChildren(parent); parent = parent->ParentRect())
        root = parent;
    // Nothing to do if no layout is concerned, if the root waits already, or if the change comes
    // from the pass that is running on it.
    if (!root || root->queued_ || root == current) return;
    // Nor is a root queued that contains the rectangle being laid out, or an inner pass would call
    // up its surroundings with its own changes.
    if (current && current->Object()->IsBelow(root->Object())) return;
    Insert(root);
    if (auto view = ViewThatFollows(root)) Queue(view);
}

void Layout::Insert(Ptr<UIRect> rect) {
    static int64_t last;
    // Numbers start at 1, so 0 can mean not queued. Depth and number are kept in the rectangle
    // because Forget needs the very key it was inserted with, even if the object has moved to
    // another depth since.
    rect->queued_ = ++last;
    rect->queuedDepth_ = DepthOf(rect);
    queue[{rect->queuedDepth_, rect->queued_}] = rect;
}

void Layout::Forget(Ptr<UIRect> rect) {
    if (rect->queued_) queue.erase({rect->queuedDepth_, std::exchange(rect->queued_, 0)});
}

void Layout::UpdateAll() {
    // What changes sizes in turn is laid out too; layouts that contradict each other don't hold the frame up.
    std::unordered_map<UIRect*, int> times;
    std::vector<Ref<UIRect>> later;
    while (!queue.empty()) {
        Ptr<UIRect> rect = queue.begin()->second;
        // Taken out before it is laid out, so that a later layout that changes it can queue it
        // again.
        Forget(rect);
        if (!rect->Object()->IsActive()) continue;  // it comes again when it is switched on
        if (++times[rect] > 8)
            later.push_back(rect);
        else
            LayOut(rect);
    }
    // A rectangle can be in this list twice; the first Insert sets queued_, and the second entry
    // is passed over. What is put back here waits for the next call.
    for (auto& rect : later)
        if (rect && !rect->queued_) Insert(rect);
}

void Layout::Rebuild(Ptr<UIRect> rect) {
    if (!rect) return;
    Forget(rect);
    LayOut(rect);
    // At the top level the layouts waiting further down are done at once too, so the caller
    // needn't wait for UpdateAll. Within a running pass they stay in the queue.
    if (!current) RebuildBelow(rect);
}

void Layout::RebuildBelow(Ptr<UIRect> rect) {
    for (int count = 0; count < 100; count++) {  // layouts that contradict each other end here
        Ptr<UIRect> next = nullptr;
        // What lies below is deeper, so the shallower part of the queue can be skipped. The search
        // starts afresh after a layout, because that layout may have changed the queue.
        for (auto waiting = queue.lower_bound({DepthOf(rect), 0}); waiting != queue.end() && !next; ++waiting)
            if (waiting->second->Object()->IsBelow(rect->Object())) next = waiting->second;
        if (!next) return;
        Forget(next);
        LayOut(next);
    }
}

// The opinion of the parts with the highest priority that have one.
template <class Ask>
static float Opinion(Ptr<const UIRect> rect, Ask ask) {
    float size = -1;
    int priority = INT32_MIN;
    for (auto* part : rect->Parts()) {
        // Two parts of priority 0 that want 40 and 60 give 60; one of priority 1 that wants 50
        // then makes it 50. A negative answer leaves the priority as it was, so a silent part
        // doesn't hide the ones below it. If none has an opinion, the result is -1.
        if (!part->Enabled() || part->LayoutPriority() < priority) continue;
        float own = ask(part);
        if (own < 0) continue;
        size = part->LayoutPriority() > priority ? own : std::max(size, own);
        priority = part->LayoutPriority();
    }
    return size;
}

float Layout::Minimum(Ptr<const UIRect> rect, Axis axis) {
    return std::max(0.0f, Opinion(rect, [axis](Ptr<UIPart> part) { return part->MinimumSize(axis); }));
}
float Layout::Preferred(Ptr<const UIRect> rect, Axis axis) {
    // At least the minimum, so that a size can grow from one to the other without going backwards.
    return std::max(Minimum(rect, axis), Opinion(rect, [axis](Ptr<UIPart> part) { return part->PreferredSize(axis); }));
}
float Layout::Flexible(Ptr<const UIRect> rect, Axis axis) {
    return std::max(0.0f, Opinion(rect, [axis](Ptr<UIPart> part) { return part->FlexibleSize(axis); }));
}

// ---- Groups -------------------------------------------------------------------------------------------------------

void LayoutGroup::SetPadding(const Edges& padding) {
    padding_ = padding;
    Relayout();
}

// Children that are switched off, or have an enabled part that ignores layout, take up no room.
// The result keeps the order of the children, which decides their places.
std::vector<UIRect*> LayoutGroup::Members() const {
    std::vector<UIRect*> rows;
    for (auto* child : Object()->RawChildren()) {
        Ptr<UIRect> rect = child->Rect();
        if (!rect || !child->IsSelfActive()) continue;
        bool ignored = false;
        for (auto* part : rect->Parts()) ignored |= part->IgnoresLayout() && part->Enabled();
        if (!ignored) rows.push_back(rect);
    }
    return rows;
}

float LayoutGroup::AlignmentAlong(Axis axis) const {
    // Gives 0, 0.5 or 1, counting from the left or from the top. With the values in the order of
    // the ENUM list, LowerCenter is 7: 7 % 3 = 1 gives 0.5 across, 7 / 3 = 2 gives 1 down.
    return (axis == Axis::X ? int(alignment_) % 3 : int(alignment_) / 3) * 0.5f;
}

// Pulls the anchors of one axis together at the left or top edge and sets the position for the
// pivot. A position of 10, a size of 40 and a pivot of 0.5 give 30 across, or -30 down, since y
// grows upwards. The other axis keeps its values for its own half of the pass.
void LayoutGroup::Place(Ptr<UIRect> child, Axis axis, float position, float size) const {
    Vector2 min = child->anchorMin_, max = child->anchorMax_, place = child->position_, delta = child->size_;
    if (axis == Axis::X) {
        min.x = max.x = 0;
        delta.x = size;
        place.x = position + size * child->pivot_.x;
    } else {
        min.y = max.y = 1;
        delta.y = size;
        place.y = -position - size * (1 - child->pivot_.y);
    }
    bool resized = !(min == child->anchorMin_ && max == child->anchorMax_ && delta == child->size_);
    // Changed isn't called when nothing moved, so a layout that has settled sets off no further
    // ones.
    if (!resized && place == child->position_) return;
    child->anchorMin_ = min;
    child->anchorMax_ = max;
    child->position_ = place;
    child->size_ = delta;
    child->Changed(resized);
}

void LayoutGroup::Place(Ptr<UIRect> child, Axis axis, float position) const {
    Place(child, axis, position, Along(child->Size(), axis));
}

// ---- Rows and columns ---------------------------------------------------------------------------------------------

void LinearLayout::SetSpacing(float spacing) {
    spacing_ = spacing;
    Relayout();
}
void LinearLayout::SetControls(bool width, bool height) {
    controlWidth_ = width;
    controlHeight_ = height;
    Relayout();
}
void LinearLayout::SetExpands(bool width, bool height) {
    expandWidth_ = width;
    expandHeight_ = height;
    Relayout();
}

namespace {
struct Wish {
    float minimum, preferred, flexible;
};
Wish WishOf(Ptr<const UIRect> child, Axis axis, bool controls, bool expands) {
    Wish wish;
    if (controls) {
        wish = {Layout::Minimum(child, axis), Layout::Preferred(child, axis), Layout::Flexible(child, axis)};
    } else {
        // A child whose size isn't controlled asks for exactly what it has now, as minimum and as
        // preferred size.
        float size = Along(child->Size(), axis);
        wish = {size, size, 0};
    }
    // Expanding gives a share of 1 where no part names one. A share of 0 that a part names is an
    // opinion too and stays 0.
    if (expands && Opinion(child, [axis](Ptr<UIPart> part) { return part->FlexibleSize(axis); }) < 0) wish.flexible = 1;
    return wish;
}

// How large a share of 1 is, so that all together fill the room. Equal shares make equal sizes; who would like more
// than its share keeps what it likes.
float ShareOf(const std::vector<Wish>& wishes, float room) {
    // At first everyone with a share takes part. Those who prefer more than they would get drop
    // out, which makes the share smaller until it settles. With a room of 300 and preferred sizes
    // of 50 and 200, both with a share of 1, it goes from 150 to 100, and the sizes become 100 and
    // 200. Without a flexible child the result is 0.
    float share = INFINITY;
    while (true) {
        float left = room, shares = 0;
        for (auto& wish : wishes)
            if (wish.flexible > 0 && wish.preferred <= wish.flexible * share)
                shares += wish.flexible;
            else
                left -= wish.preferred;
        float next = shares > 0 ? std::max(left / shares, 0.0f) : 0;
        if (next >= share || shares <= 0) return std::min(share, next);
        share = next;
    }
}
}  // namespace

void LinearLayout::Measure(Axis axis) {
    float padding = padding_.Along(axis);
    Wish total{0, 0, 0};
    auto rows = Members();
    for (auto* child : rows) {
        Wish wish = WishOf(child, axis, Controls(axis), Expands(axis));
        if (axis == main_) {
            total.minimum += wish.minimum + spacing_;
            total.preferred += wish.preferred + spacing_;
            total.flexible += wish.flexible;
        } else {
            total.minimum = std::max(total.minimum, wish.minimum);
            total.preferred = std::max(total.preferred, wish.preferred);
            total.flexible = std::max(total.flexible, wish.flexible);
        }
    }
    // The loop added a spacing per child, but there is one gap fewer: three children of 50 with a
    // spacing of 10 make 170, not 180.
    if (axis == main_ && !rows.empty()) {
        total.minimum -= spacing_;
        total.preferred -= spacing_;
    }
    minimum_[int(axis)] = total.minimum + padding;
    preferred_[int(axis)] = std::max(total.minimum, total.preferred) + padding;
    flexible_[int(axis)] = total.flexible;
}

void LinearLayout::Arrange(Axis axis) {
    float size = Along(Rect()->Size(), axis), padding = padding_.Along(axis);
    float start = axis == Axis::X ? padding_.left : padding_.top;
    float align = AlignmentAlong(axis);
    bool controls = Controls(axis);
    auto rows = Members();
    if (axis != main_) {
        float inner = size - padding;
        for (auto* child : rows) {
            Wish wish = WishOf(child, axis, controls, Expands(axis));
            // With a share the child fills the inner room; without one it stops at its preferred
            // size and is aligned in what is left. The minimum holds even if the room is smaller.
            float own =
                Clamp(inner, wish.minimum,
                      wish.flexible > 0 ? std::max(size, wish.minimum) : std::max(wish.preferred, wish.minimum));
            if (controls)
                Place(child, axis, start + (inner - own) * align, own);
            else
                Place(child, axis, start + (inner - Along(child->Size(), axis)) * align);
        }
        return;
    }
    if (reversed_) std::reverse(rows.begin(), rows.end());
    std::vector<Wish> wishes;
    for (auto* child : rows) wishes.push_back(WishOf(child, axis, controls, Expands(axis)));
    // Measure must have run for this axis, as both totals come from it. They include the padding,
    // and so does size.
    float minimum = minimum_[int(axis)], preferred = preferred_[int(axis)];
    float surplus = size - preferred, position = start;
    float share =
        surplus > 0 ? ShareOf(wishes, size - padding - spacing_ * float(std::max(int(rows.size()) - 1, 0))) : 0;
    // Nobody takes the surplus, so the whole block is moved by the alignment instead.
    if (surplus > 0 && share <= 0) position += surplus * align;
    // Between the two totals the children go the same fraction of the way from minimum to
    // preferred. With totals of 100 and 200 and a size of 150 it is 0.5, so a child with 20 and 60
    // gets 40.
    float grown = preferred > minimum ? Clamp01((size - minimum) / (preferred - minimum)) : 0;
    for (size_t i = 0; i < rows.size(); i++) {
        const Wish& wish = wishes[i];
        float own = wish.minimum + (wish.preferred - wish.minimum) * grown;
        if (wish.flexible > 0) own = std::max(own, wish.flexible * share);
        // Without control the child keeps its size and is aligned inside the slot worked out for
        // it.
        if (controls)
            Place(rows[i], axis, position, own);
        else
            Place(rows[i], axis, position + (own - Along(rows[i]->Size(), axis)) * align);
        position += own + spacing_;
    }
}

// ---- Grids --------------------------------------------------------------------------------------------------------

void GridLayout::SetCellSize(Vector2 size) {
    cellSize_ = size;
    Relayout();
}
void GridLayout::SetSpacing(Vector2 spacing) {
    spacing_ = spacing;
    Relayout();
}
void GridLayout::SetColumns(int columns) {
    columns_ = columns;
    Relayout();
}
void GridLayout::SetRows(int rows) {
    rows_ = rows;
    Relayout();
}

Vector2Int GridLayout::Shape(int count) const {
    int columns = columns_;
    // Rounded up: 7 children in 3 rows need 3 columns.
    if (columns <= 0 && rows_ > 0) columns = (count + rows_ - 1) / rows_;
    if (columns <= 0) {
        // One spacing is added because the last column has none behind it. A width of 320 without
        // padding, cells of 100 and gaps of 10 give 330 / 110, so 3 columns. The 0.001 keeps
        // rounding from losing a column that just fits.
        float inner = Rect()->Width() - padding_.Along(Axis::X) + spacing_.x + 0.001f;
        columns = std::max(1, ToInt(inner / std::max(cellSize_.x + spacing_.x, 1.0f)));
    }
    columns = std::max(columns, 1);
    return {columns, (count + columns - 1) / columns};
}

void GridLayout::Measure(Axis axis) {
    int count = int(Members().size());
    // With neither columns nor rows fixed, the number of rows follows from the present width, so
    // the height can be measured once X has been arranged.
    Vector2Int shape = Shape(count);
    int cells = axis == Axis::X ? shape.x : shape.y;
    if (axis == Axis::X && columns_ <= 0 && rows_ <= 0) cells = 1;  // it may be as narrow as one cell
    float step = Along(cellSize_ + spacing_, axis);
    float size = padding_.Along(axis) + std::max(0.0f, float(cells) * step - Along(spacing_, axis));
    minimum_[int(axis)] = size;
    // With nothing fixed the grid would like to be about as many cells wide as high: 5 children
    // ask for 3 columns.
    preferred_[int(axis)] =
        axis == Axis::X && columns_ <= 0 && rows_ <= 0
            ? padding_.Along(axis) + std::ceil(std::sqrt(float(count))) * step - (count ? spacing_.x : 0)
            : size;
    flexible_[int(axis)] = 0;
}

void GridLayout::Arrange(Axis axis) {
    auto rows = Members();
    Vector2Int shape = Shape(int(rows.size()));
    int across = axis == Axis::X ? shape.x : shape.y;
    // Fewer children than columns are aligned as a block of their own width, without the empty
    // columns.
    if (axis == Axis::X) across = std::min(across, int(rows.size()));
    float cell = Along(cellSize_, axis), step = cell + Along(spacing_, axis);
    float used = std::max(0.0f, float(across) * step - Along(spacing_, axis));
    float inner = Along(Rect()->Size(), axis) - padding_.Along(axis);
    float start = (axis == Axis::X ? padding_.left : padding_.top) + (inner - used) * AlignmentAlong(axis);
    for (int i = 0; i < int(rows.size()); i++) {
        // Going down first, a column is filled before the next begins: 5 children in 2 columns
        // stand as 3 and 2.
        int column = downFirst_ ? i / std::max(shape.y, 1) : i % shape.x;
        int row = downFirst_ ? i % std::max(shape.y, 1) : i / shape.x;
        // What stands at the right stays there in a last row that isn't full.
        if (axis == Axis::X && AlignmentAlong(axis) == 1 && !downFirst_ && row == shape.y - 1)
            column += across - (int(rows.size()) - row * shape.x);
        Place(rows[i], axis, start + float(axis == Axis::X ? column : row) * step, cell);
    }
}

// ---- Elements and fitters -----------------------------------------------------------------------------------------

void LayoutElement::SetIgnored(bool ignored) {
    if (ignored == ignored_) return;
    ignored_ = ignored;
    Relayout();
}
void LayoutElement::SetMinimum(Vector2 size) {
    minimum_ = size;
    Relayout();
}
void LayoutElement::SetPreferred(Vector2 size) {
    preferred_ = size;
    Relayout();
}
void LayoutElement::SetFlexible(Vector2 share) {
    flexible_ = share;
    Relayout();
}

void ContentFitter::SetFit(Fit width, Fit height) {
    width_ = width;
    height_ = height;
    Relayout();
}

void ContentFitter::Arrange(Axis axis) {
    Fit fit = axis == Axis::X ? width_ : height_;
    if (fit == Fit::None) return;
    // If a group stands on the same rectangle, Measure has stored its wish for this axis earlier
    // in the pass.
    float size = fit == Fit::Minimum ? Layout::Minimum(Rect(), axis) : Layout::Preferred(Rect(), axis);
    Vector2 now = Rect()->Size();
    if (axis == Axis::X && now.x != size) Rect()->SetSize({size, now.y});
    if (axis == Axis::Y && now.y != size) Rect()->SetSize({now.x, size});
}

void AspectFitter::SetRatio(float ratio) {
    if (ratio == ratio_) return;
    ratio_ = ratio;
    Relayout();
}
void AspectFitter::Arrange(Axis axis) {
    if (!(ratio_ > 0)) return;
    Ptr<UIRect> rect = Rect();
    Vector2 size = rect->Size();
    // Waits for the Y half of the pass, when the width has been arranged.
    if (mode_ == AspectMode::WidthControlsHeight && axis == Axis::Y) rect->SetSize({size.x, size.x / ratio_});
    if (mode_ == AspectMode::HeightControlsWidth && axis == Axis::X) rect->SetSize({size.y * ratio_, size.y});
    if (mode_ != AspectMode::FitInParent && mode_ != AspectMode::EnvelopeParent) return;
    App::OnScreenChanged.AddOnce(this, &AspectFitter::Relayout);  // its own size says nothing of its parent's
    Ptr<UIRect> parent = rect->ParentRect();
    if (!parent) return;
    Vector2 space = parent->Size();
    // A parent of 400 by 300 and a ratio of 2: 400 / 2 = 200 is no more than 300, so fitting goes
    // by width and gives 400 by 200. Enveloping turns the choice round and gives 600 by 300.
    bool byWidth = (space.x / ratio_ <= space.y) == (mode_ == AspectMode::FitInParent);
    rect->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    rect->SetSizeDelta(byWidth ? Vector2{space.x, space.x / ratio_} : Vector2{space.y * ratio_, space.y});
    // Shifts by the pivot's distance from the middle, so the rectangle is centred whatever its
    // pivot. This comes last because Size() has to be the new one.
    rect->SetAnchoredPosition((rect->Pivot() - Vector2{0.5f, 0.5f}) * rect->Size());
}
void AspectFitter::OnResized() {}

void FittingPlate::Fit() {
    constexpr float beside = 32;  // the close button stands out so far
    auto rect = Object()->Rect();
    auto canvas = rect->GetRootCanvas();
    if (!canvas) return;
    // The gap above the plate when it stands in the middle. The plate moves down by as much as
    // above_ exceeds it: a gap of 150 and an above_ of 200 give 50, and the limit there is 150 -
    // 16 = 134.
    float free = (canvas->Rect()->Height() - rect->Height()) / 2;
    if (above_ > 0) rect->SetAnchoredPosition({0, -Clamp(above_ - free, 0.0f, std::max(free - beside / 2, 0.0f))});
    float room = canvas->Rect()->Width() - 2 * beside;
    if (room <= 0 || room == std::exchange(room_, room)) return;
    // The first width seen is kept as the wanted one, so a plate narrowed to fit a small canvas
    // grows back in a wider one.
    if (width_ == 0) width_ = rect->Width();
    rect->SetWidth(std::min(width_, room));
}

void SafeArea::OnEnabled() {
    UIPart::OnEnabled();
    // Paired with the removal in OnDisabled, so a screen change doesn't reach the part while it is
    // disabled.
    App::OnScreenChanged.Add(this, &SafeArea::Relayout);
}
void SafeArea::OnDisabled() {
    UIPart::OnDisabled();
    App::OnScreenChanged.RemoveAll(this, &SafeArea::Relayout);
}
// The axis has no name because it makes no difference: both directions are set in either half of
// the pass.
void SafeArea::Arrange(Axis) {
    ::Rect safe = Sensors::SafeArea();
    Vector2 screen = Input::ScreenSize();
    Vector2 min{safe.x / screen.x, safe.y / screen.y}, max{safe.Max().x / screen.x, safe.Max().y / screen.y};
    // A panel at one side of the screen gives room for that side alone, and its own width says nothing of the screen's.
    Ptr<UIRect> panel = Rect()->ParentRect(), canvas = nullptr;
    if (auto root = Rect()->GetRootCanvas()) canvas = root->Rect();
    // Turns fractions of the screen's width into fractions of the panel's. If 5% is cut off at the
    // left and the panel is half as wide as the canvas, min.x becomes 0.05 * 2 = 0.1.
    float part = panel && canvas && panel->Width() > 0 ? canvas->Width() / panel->Width() : 1;
    min.x *= part;
    max.x = 1 - (1 - max.x) * part;
    // On the way up to the canvas, a parent whose anchors stand off the left or right edge takes
    // away the room kept at that side.
    for (auto above = panel; above && above != canvas; above = above->ParentRect()) {
        if (above->AnchorMin().x > 0) min.x = 0;
        if (above->AnchorMax().x < 1) max.x = 1;
    }
    Rect()->SetAnchors(min, max);
    // With no extra size and no offset the rectangle covers exactly what its anchors span.
    Rect()->SetSizeDelta({});
    Rect()->SetAnchoredPosition({});
}
}  // namespace engine

using engine::Edges;

// One number stands for the four sides, and a list of four is left, right, top, bottom. Lists of
// another length and other kinds of value give false and leave the edges as they were.
bool Codec<Edges>::Read(Edges& value, const Json& json, Reading&) {
    if (json.IsNumber()) {
        float all = json.Float();
        value = {all, all, all, all};
        return true;
    }
    if (json.IsList() && json.Count() == 2) {  // beside, above and below
        value = {json[0].Float(), json[0].Float(), json[1].Float(), json[1].Float()};
        return true;
    }
    if (json.IsList() && json.Count() == 4) {
        value = {json[0].Float(), json[1].Float(), json[2].Float(), json[3].Float()};
        return true;
    }
    if (!json.IsObject()) return false;
    // A side that isn't named keeps the value it had before.
    value = {json["left"].Float(value.left), json["right"].Float(value.right), json["top"].Float(value.top),
             json["bottom"].Float(value.bottom)};
    return true;
}

// Writes the sides by name, a form that Read takes back whichever short form they came from.
Json Codec<Edges>::Write(const Edges& value) {
    return Json::Object("left", value.left, "right", value.right, "top", value.top, "bottom", value.bottom);
}
