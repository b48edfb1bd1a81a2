// The tweens of the interface.
#include "engine/motion/TweenState.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/UIRect.h"

namespace Tweens {
using namespace engine;

namespace {
// static_cast checks nothing at run time, so T has to be the type of the target that was handed to
// MakeTween together with the function that calls this.
template <class T>
T& TargetOf(TweenState& state) {
    return *static_cast<T*>(state.target.Get());
}

// The two accessors are template arguments, so the lambdas capture nothing and convert to the
// plain function pointers Access and Set. As ordinary parameters they would need a capture, and
// that conversion would be gone.
template <Vector2 (UIRect::*get)() const, void (UIRect::*set)(Vector2)>
Tween OfRect(Ptr<UIRect> rect, Vector2 to, float seconds) {
    return MakeTween(
        rect, seconds, 2,
        [](TweenState& state, float* values) {
            Vector2 now = (TargetOf<UIRect>(state).*get)();
            values[0] = now.x, values[1] = now.y;
        },
        [](TweenState& state, const float* values) {
            (TargetOf<UIRect>(state).*set)({values[0], values[1]});
        },
        {to.x, to.y});
}
// The same for a single float. T is named by the caller because the target's class differs; getter
// and setter must match these signatures exactly, const included.
template <class T, float (T::*get)() const, void (T::*set)(float)>
Tween OfNumber(Ptr<T> target, float to, float seconds) {
    return MakeTween(
        target, seconds, 1, [](TweenState& state, float* values) { values[0] = (TargetOf<T>(state).*get)(); },
        [](TweenState& state, const float* values) { (TargetOf<T>(state).*set)(values[0]); }, {to});
}
}  // namespace

Tween MoveAnchored(Ptr<UIRect> rect, Vector2 to, float seconds) {
    return OfRect<&UIRect::AnchoredPosition, &UIRect::SetAnchoredPosition>(rect, to, seconds);
}
// Reads and writes x alone, so a MoveAnchoredY can run on the same rect at the same time and
// neither overwrites the other's axis.
Tween MoveAnchoredX(Ptr<UIRect> rect, float to, float seconds) {
    return MakeTween(
        rect, seconds, 1,
        [](TweenState& state, float* values) { values[0] = TargetOf<UIRect>(state).AnchoredPosition().x; },
        [](TweenState& state, const float* values) { TargetOf<UIRect>(state).SetAnchoredX(values[0]); }, {to});
}
Tween MoveAnchoredY(Ptr<UIRect> rect, float to, float seconds) {
    return MakeTween(
        rect, seconds, 1,
        [](TweenState& state, float* values) { values[0] = TargetOf<UIRect>(state).AnchoredPosition().y; },
        [](TweenState& state, const float* values) { TargetOf<UIRect>(state).SetAnchoredY(values[0]); }, {to});
}
Tween Size(Ptr<UIRect> rect, Vector2 sizeDelta, float seconds) {
    return OfRect<&UIRect::SizeDelta, &UIRect::SetSizeDelta>(rect, sizeDelta, seconds);
}
Tween OffsetMin(Ptr<UIRect> rect, Vector2 to, float seconds) {
    return OfRect<&UIRect::OffsetMin, &UIRect::SetOffsetMin>(rect, to, seconds);
}
Tween OffsetMax(Ptr<UIRect> rect, Vector2 to, float seconds) {
    return OfRect<&UIRect::OffsetMax, &UIRect::SetOffsetMax>(rect, to, seconds);
}

Tween Alpha(Ptr<CanvasGroup> group, float to, float seconds) {
    return OfNumber<CanvasGroup, &CanvasGroup::Alpha, &CanvasGroup::SetAlpha>(group, to, seconds);
}
// New tweens don't cancel old ones, so a fade that still runs is ended first; otherwise both would
// write the alpha. This also ends a plain Alpha tween of the group, without its completion.
// Touchability switches at once, not at the end: a group that fades out over 0.5 s refuses touches
// from the first moment.
Tween Fade(Ptr<CanvasGroup> group, bool shown, float seconds) {
    CancelTarget(group);
    if (group) group->SetTouchable(shown);
    return Alpha(group, shown ? 1 : 0, seconds);
}
Tween Alpha(Ptr<Graphic> graphic, float to, float seconds) {
    return OfNumber<Graphic, &Graphic::Alpha, &Graphic::SetAlpha>(graphic, to, seconds);
}
// Moves all four channels, alpha too. It therefore works against an Alpha tween that runs on the
// same graphic.
Tween Colorize(Ptr<Graphic> graphic, const Color& to, float seconds) {
    return MakeTween(
        graphic, seconds, 4,
        [](TweenState& state, float* values) {
            const Color& now = TargetOf<Graphic>(state).GetColor();
            std::copy(&now.r, &now.r + 4, values);
        },
        [](TweenState& state, const float* values) {
            TargetOf<Graphic>(state).SetColor({values[0], values[1], values[2], values[3]});
        },
        {to.r, to.g, to.b, to.a});
}
Tween Fill(Ptr<Image> image, float to, float seconds) {
    return OfNumber<Image, &Image::Fill, &Image::SetFill>(image, to, seconds);
}
}  // namespace Tweens
