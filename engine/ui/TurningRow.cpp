/*
 * Lays children out as a row, or as a column when the screen is upright or the row gets less width
 * than its minimum. The X axis has to be measured and arranged before Y, since both steps can set
 * isTurned_, and the Y steps choose by it.
 */
#include "engine/ui/TurningRow.h"

#include "engine/input/Input.h"
#include "engine/scene/App.h"

namespace engine {
FIELDS(TurningRow, BASE(RowLayout))

static bool IsUpright() { return Input::ScreenSize().y > Input::ScreenSize().x; }

// What a child grew by in the row, it grows by in the column.
static float ShareOf(Ptr<const UIRect> child) {
    return std::max({Layout::Flexible(child, Axis::X), Layout::Flexible(child, Axis::Y), 0.0f});
}
static float HeightOf(Ptr<const UIRect> child) {
    // A child that grows starts from its minimum and gets the rest from what is left.
    return ShareOf(child) > 0 ? Layout::Minimum(child, Axis::Y) : Layout::Preferred(child, Axis::Y);
}

void TurningRow::Measure(Axis axis) {
    if (axis == Axis::X) {
        isTurned_ = IsUpright();
        widest_ = 0;
        // The widest child, not the sum: MinimumSize gives this out, so a parent may make the row
        // too narrow, and Arrange then turns it.
        for (auto* child : Members()) widest_ = std::max(widest_, Layout::Minimum(child, axis) + padding_.Along(axis));
    }
    if (!isTurned_) return RowLayout::Measure(axis);
    float minimum = 0, preferred = 0;
    for (auto* child : Members()) {
        float least = Layout::Minimum(child, axis), liked = Layout::Preferred(child, axis);
        minimum = axis == Axis::X ? std::max(minimum, least) : minimum + least + spacing_;
        preferred = axis == Axis::X ? std::max(preferred, liked) : preferred + liked + spacing_;
    }
    float padding = padding_.Along(axis);
    minimum_[int(axis)] = minimum + padding;
    preferred_[int(axis)] = std::max(minimum, preferred) + padding;
    flexible_[int(axis)] = 1;
}

void TurningRow::Arrange(Axis axis) {
    if (axis == Axis::X && Rect()->Width() < minimum_[0] - 1) isTurned_ = true;
    if (!isTurned_) return RowLayout::Arrange(axis);
    auto children = Members();
    float inner = Along(Rect()->Size(), axis) - padding_.Along(axis);
    if (axis == Axis::X) {
        for (auto* child : children) Place(child, axis, padding_.left, inner);
        return;
    }
    // One spacing is added because the loop takes one off per child. With 300 inside, spacing 10,
    // a fixed child of 50 and a growing one of at least 40, left is 310 - 60 - 50 = 200, and the
    // second gets 240.
    float left = inner + spacing_, shares = 0, position = padding_.top;
    for (auto* child : children) {
        left -= HeightOf(child) + spacing_;
        shares += ShareOf(child);
    }
    for (auto* child : children) {
        float height = HeightOf(child) + (left > 0 && shares > 0 ? left * ShareOf(child) / shares : 0);
        Place(child, axis, position, height);
        position += height + spacing_;
    }
}

// Its own size may stay the same.
void TurningRow::OnEnabled() {
    RowLayout::OnEnabled();
    App::OnScreenChanged.Add(this, &TurningRow::Relayout);
}
void TurningRow::OnDisabled() {
    RowLayout::OnDisabled();
    App::OnScreenChanged.RemoveAll(this, &TurningRow::Relayout);
}
}  // namespace engine
