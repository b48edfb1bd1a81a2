/*
 * Shows a share by giving a bar a negative size relative to its parent and easing it there. A new
 * percentage moves either the component's own rectangle or, if separate bars are set, first the
 * base bar and then the upgrade bar.
 */
#include "game/ui/widgets/UIRectTransformFill.h"

ENUM(UIRectTransformFill::FillSide, LeftToRight, RightToLeft, TopToBottom, BottomToTop)
FIELDS(UIRectTransformFill, BASE(BasePercentage), _fillSide, baseFillBar, updateFillBar, upgradePercentage)
OPERATIONS(UIRectTransformFill, OnRestart)

void UIRectTransformFill::SetFillSide(FillSide side) {
    // The pivot is the corner that stays in place while the bar shrinks; for RightToLeft that is
    // the right edge, x = 1.
    _fillSide = side;
    static constexpr Vector2 pivots[] = {{0, 0}, {1, 0}, {0, 1}, {0, 0}};
    Object()->Rect()->SetPivot(pivots[int(side)]);
}
void UIRectTransformFill::OnRestart() { baseFillBar->SetSizeDelta({}); }

// The bars fill their parent; a smaller size leaves a part of it empty.
Vector2 UIRectTransformFill::SizeFor(float percentage) const {
    // In a parent 200 wide, 0.25 leaves 0.75 empty and gives a width of -150. Without a parent the
    // result is zero.
    Vector2 room = _parent ? _parent->Size() : Vector2();
    float empty = 1 - Clamp01(percentage);
    bool across = _fillSide == FillSide::LeftToRight || _fillSide == FillSide::RightToLeft;
    return across ? Vector2(-empty * room.x, 0) : Vector2(0, -empty * room.y);
}

static void Animate(Ptr<UIRect> bar, Vector2 to, float delay) {
    // A tween still running from an earlier change would pull the bar towards its old size.
    Tweens::CancelTarget(bar);
    bar->SetAnchoredPosition({});
    bar->SetSizeDelta({bar->SizeDelta().x, to.y});
    Tweens::Size(bar, to, 1).Delay(delay).Easing(engine::Ease::BackOut).Unscaled();
}
void UIRectTransformFill::OnPercentageChanged(float percentage) {
    BasePercentage::OnPercentageChanged(percentage);
    if (!_rectTransform) _rectTransform = Object()->Rect();
    if (!_parent) _parent = _rectTransform->ParentRect();
    if (!baseFillBar && !updateFillBar) return Animate(_rectTransform, SizeFor(percentage), 0);
    _rectTransform->SetAnchoredPosition({});
    if (_parent) _rectTransform->SetSizeDelta(_parent->SizeDelta());
    float width = _parent ? _parent->Width() : 0;
    for (auto& bar : {baseFillBar, updateFillBar}) {
        if (!bar) continue;
        // The upgrade bar shows upgradePercentage, not the argument, so that field has to be set
        // before this call.
        bool after = bar == updateFillBar;
        bar->SetSizeDelta({-width, 0});
        Animate(bar, SizeFor(after ? upgradePercentage : percentage), after ? 0.5f : 0);
    }
}
