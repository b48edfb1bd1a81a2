#include "game/tutorial/Pointers.h"

ENUM(HighLightType, none, round, round2, square, square2)
FIELDS(TutorialArrow, ArrowPivot, GlowPivot, GlowToggler, _anim, _anim2, fingerCanvasGroup, _arrowloop, lerpSpeed,
       standardLerpToTargetFromMid, sizeMagnijs, buildingsizeConst)
OPERATIONS(TutorialArrow, ShowArrow, HideArrow, ResetPositionInLerp)
FIELDS(TutorialFinger, DefaultAnimator, TutorialRecruit, TextCenter, ArrowPivot, handImage, _anim, mainCanvasGroup,
       fingerParent)
OPERATIONS(TutorialFinger, HideArrow, ToggleFingerParent, Test, Test2)
FIELDS(TutorialGlow, focus, ArrowPivot, SizePivot, GlowerObject)
OPERATIONS(TutorialGlow, ShowGlow, HideGlow)
FIELDS(UIFocus, offset, canvasGroup, mask)
OPERATIONS(UIFocus, SetState)
FIELDS(UIFocusMask, uicam, ToggleParent, left, right, top, bottom, middle, mainCanvasGroup, sizeMagnijs,
       buildingsizeConst, doAnimation, arrow, currentSize, targetSize, speed)
OPERATIONS(UIFocusMask, FadeOut, OnValueChanged)
FIELDS(BackgroundHighlightController, updateInEditor, uiCamera, gameCamera, highlightPosition, highlightSize,
       panelBackground, panelHighlight, panelHighlightSideRight, panelHighlightSideLeft, panelHighlightSideUp,
       panelHighlightSideBottom, trigger, highlightSprites, highlightType, arrow, bckgColor, targetRect, targetObj)

void TutorialArrow::ShowArrow() { UNBUILT; }
void TutorialArrow::ShowArrowNow(Ptr<TutorialTarget> target, const std::string& id, bool showCircle) { UNBUILT; }
void TutorialArrow::HideArrow() { UNBUILT; }
void TutorialArrow::ResetPositionInLerp() { UNBUILT; }
void TutorialArrow::OnFrame() { UNBUILT; }

void TutorialFinger::ShowArrowNow(const std::string& id, bool doNotSpawn) { UNBUILT; }
void TutorialFinger::ShowArrowNow(const Vector3& worldPoint) { UNBUILT; }
void TutorialFinger::HideArrow() { UNBUILT; }
void TutorialFinger::ToggleFingerParent(bool state) { UNBUILT; }
void TutorialFinger::OnFrame() { UNBUILT; }

void TutorialGlow::ShowGlow(const std::string& id) { UNBUILT; }
void TutorialGlow::HideGlow() { UNBUILT; }
void TutorialGlow::OnFrame() { UNBUILT; }

Ptr<UIFocus> UIFocus::SetPosition(float x, float y) { return UNBUILT; }
Ptr<UIFocus> UIFocus::SetSize(float width, float height) { return UNBUILT; }
void UIFocus::SetState(bool active) { UNBUILT; }
Routine UIFocus::Reset() {
    UNBUILT;
    co_return;
}
void UIFocus::OnFirstFrame() { UNBUILT; }
void UIFocus::OnLateFrame() { UNBUILT; }

Vector2 UIFocusMask::nestedRectSize() const { return UNBUILT; }
void UIFocusMask::OnFrame() { UNBUILT; }

Routine BackgroundHighlightController::DoFade(float alpha) {
    UNBUILT;
    co_return;
}
void BackgroundHighlightController::SetPenelOffset(Ptr<UIRect> rect) { UNBUILT; }
void BackgroundHighlightController::OnFrame() { UNBUILT; }
