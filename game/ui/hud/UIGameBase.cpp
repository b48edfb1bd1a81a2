/*
 * Shows and hides a panel by animating the alpha of its CanvasGroup together with the position of
 * its content. IsShown changes when a fade begins, so it tells where the panel is heading and not
 * whether it has arrived. The fades stop running tweens before starting their own, and TellShown
 * and TellHidden switch touch, shimmer and the OnFadeIn and OnFadeOut hooks without waiting for
 * the animation to end.
 */
#include "game/ui/hud/UIGameBase.h"

ENUM(OrientationType, None, Top, Bottom, Left, Right)
FIELDS(UIGameBase, BASE(Component), id, _speed, appearDelay, offset, AnimationAlignment, DesignAligment, doScaleUp,
       _scaleSpeed, scaleUpBefore, scaleUpAfter, scaleTransform, hasShimmer, effectShimmer, disableOnHide,
       IgnoreFromChatToggle, IgnoreFromTutorialLogic, _contentPivot, IncludeInHomeScreen)

using engine::Ease;

Ptr<UIRect> UIGameBase::ContentPivot() {
    // Unless one was assigned, the first child is taken and remembered. A panel without children
    // has no pivot.
    if (!_contentPivot && Object()->ChildCount() > 0) _contentPivot = Object()->Child(0)->Rect();
    return _contentPivot;
}

Vector2 UIGameBase::GetOffset(OrientationType side) const {
    switch (side) {
        case OrientationType::Top:
            return {0, offset};
        case OrientationType::Bottom:
            return {0, -offset};
        case OrientationType::Left:
            return {-offset, 0};
        case OrientationType::Right:
            return {offset, 0};
        default:
            return {};
    }
}

void UIGameBase::PlaceAt(Vector2 position) {
    if (Ptr<UIRect> pivot = ContentPivot()) pivot->SetAnchoredPosition(position);
}

void UIGameBase::Stop() {
    if (ContentPivot()) Tweens::Cancel(ContentPivot()->Object());
    Tweens::Cancel(Object());
}

bool UIGameBase::Slides() const {
    return AnimationAlignment != OrientationType::None || DesignAligment != OrientationType::None;
}

void UIGameBase::PopUp() {
    if (!doScaleUp || !scaleTransform) return;
    Tweens::Cancel(scaleTransform);
    scaleTransform->SetLocalScale(scaleUpBefore);
    // With the default appearDelay of 0.1 the growth starts after 0.15 seconds, shortly after the
    // fade.
    Tweens::Scale(scaleTransform, scaleUpAfter, _scaleSpeed).Delay(1.5f * appearDelay).Easing(Ease::SineOut).Unscaled();
}

void UIGameBase::TellShown() {
    if (hasShimmer && effectShimmer) effectShimmer->Play();
    SetInteractable(true);
    OnFadeIn();
}

void UIGameBase::TellHidden() {
    if (hasShimmer && effectShimmer) effectShimmer->Stop();
    SetInteractable(false);
    OnFadeOut();
}

void UIGameBase::FadeIn() {
    Object()->SetActive(true);
    Ptr<CanvasGroup> group = Group();
    // A panel that is shown but still below 0.99 does not stop here: its fade starts over from
    // alpha 0.
    if (IsShown && group->Alpha() >= 0.99f) return;
    IsShown = true;
    Stop();
    if (Slides()) {
        PlaceAt(GetOffset(AnimationAlignment));
        Tweens::MoveAnchored(ContentPivot(), {}, _speed).Delay(appearDelay).Easing(Ease::SineOut).Unscaled();
    }
    group->SetAlpha(0);
    Tweens::Alpha(group, 1, _speed).Delay(appearDelay).Unscaled();
    PopUp();
    TellShown();
}

void UIGameBase::FadeInNoDelay() {
    static constexpr float seconds = 0.125f;
    Object()->SetActive(true);
    Ptr<CanvasGroup> group = Group();
    if (IsShown && group->Alpha() >= 0.99f) return;
    IsShown = true;
    Stop();
    PlaceAt(GetOffset(AnimationAlignment));
    Tweens::MoveAnchored(ContentPivot(), {}, seconds).Easing(Ease::SineOut).Unscaled();
    // Unlike FadeIn, this goes on from the present alpha, so a half-faded panel doesn't flash.
    Tweens::Alpha(group, 1, seconds).Unscaled();
    PopUp();
    TellShown();
}

void UIGameBase::FadeOut(std::function<void()> callback) {
    // A panel already hidden or on its way out returns here, and the callback given is never
    // called.
    if (!IsShown) return;
    IsShown = false;
    Stop();
    if (Slides()) {
        PlaceAt({});
        Tweens::MoveAnchored(ContentPivot(), GetOffset(AnimationAlignment), _speed).Easing(Ease::SineOut).Unscaled();
    }
    if (doScaleUp && scaleTransform) {
        Tweens::Cancel(scaleTransform);
        Tweens::Scale(scaleTransform, scaleUpBefore, _scaleSpeed).Easing(Ease::SineOut).Unscaled();
    }
    Tweens::Alpha(Group(), 0, _speed).Unscaled().OnComplete([this, callback = std::move(callback)] {
        // Runs before the check below, so a callback that calls FadeIn sets IsShown again and
        // keeps the object active.
        if (callback) callback();
        if (disableOnHide && !IsShown) Object()->SetActive(false);
    });
    TellHidden();
}

void UIGameBase::FadeInInstant() {
    Object()->SetActive(true);
    Stop();
    IsShown = true;
    PlaceAt({});
    Group()->SetAlpha(1);
    TellShown();
}

void UIGameBase::FadeOutInstant() {
    Stop();
    IsShown = false;
    PlaceAt({});
    Group()->SetAlpha(0);
    if (disableOnHide) Object()->SetActive(false);
    TellHidden();
}

// Sets the look at once and leaves IsShown and the hooks alone. A panel without a CanvasGroup is
// only moved.
void UIGameBase::Toggle(bool active) {
    PlaceAt(active ? Vector2() : GetOffset(AnimationAlignment));
    if (!Object()->Get<CanvasGroup>()) return;
    Group()->SetAlpha(active ? 1 : 0);
    SetInteractable(active);
}

void UIGameBase::SetInteractable(bool value) { Group()->SetTouchable(value); }
