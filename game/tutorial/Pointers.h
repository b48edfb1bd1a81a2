/*
 * Declares the components that draw the player's eye to one spot: an arrow, a tapping finger, a
 * glow, and three ways of darkening or lighting the screen around a highlight. Arrow, finger and
 * glow are told by id what to point at, the arrow also by target and the finger also by a point in
 * the world. Each has its own hide method and hiding one doesn't reach the others, which is why
 * TutorialContainer::SkipTutorial calls all three.
 */
#pragma once
#include "game/Game.h"

class TutorialTarget;
// Declared ahead because TutorialGlow holds a reference to it before the class itself is defined
// further down.
class UIFocus;

// Flies to a target and goes on pointing at it.
class TutorialArrow : public Component {
public:
    Ref<UIRect> ArrowPivot, GlowPivot;
    Ref<SceneObject> GlowToggler;
    bool arrowIsShowing = false;
    bool animFromTop = false;
    Ref<Animator> _anim, _anim2;
    Ref<TutorialTarget> target;
    std::string nameToFindButtonIfNull;
    bool _showCircle = false;
    Ref<CanvasGroup> fingerCanvasGroup;
    engine::SoundEvent _arrowloop;
    bool lerpAlphaIn = false;
    bool didEnable = false;
    float positionInLerp = 0;
    float lerpSpeed = 0.5f;
    float standardLerpToTargetFromMid = 1.25f;
    float sizeMagnijs = 280;
    float buildingsizeConst = 0.5f;
    Routine autoRoutineInProgress;

    void ShowArrow();
    void ShowArrowNow(Ptr<TutorialTarget> target, const std::string& id, bool showCircle);
    void HideArrow();
    void ResetPositionInLerp();

    void OnFrame() override;

private:
    void ShowPivots(bool shown);
    void PointAt(Vector2 place);
    void OnLerpReachedTarget();
};

// Taps on a target or on a point of the world.
class TutorialFinger : public Component {
public:
    Ref<engine::AnimationController> DefaultAnimator, TutorialRecruit;
    Ref<SceneObject> TextCenter;
    Ref<UIRect> ArrowPivot;
    Ref<Image> handImage;
    Ref<Animator> _anim;
    Ref<CanvasGroup> mainCanvasGroup;
    Vector3 targetWorld;
    bool isWorkin = false;
    std::string buttonTarget;
    bool isDynamic = false;
    Ref<TutorialTarget> target;
    bool _doNotSpawn = false;
    Ref<SceneObject> fingerParent;
    float cooldown = 0;

    void ShowArrowNow(const std::string& id, bool doNotSpawn);
    void ShowArrowNow(const Vector3& worldPoint);
    void HideArrow();
    void ToggleFingerParent(bool state);
    // The Vector3 picks the overload for world points, so no button id takes part in this or in
    // Test2.
    void Test() { ShowArrowNow(Vector3(0, 0, 0)); }
    void Test2() { ShowArrowNow(Vector3(-5, 0, -5)); }

    void OnFrame() override;

private:
    void Begin(Ptr<engine::AnimationController> moves);
};

class TutorialGlow : public Component {
public:
    Ref<UIFocus> focus;
    Ref<UIRect> ArrowPivot, SizePivot;
    Ref<SceneObject> GlowerObject;
    std::string nameToFindButtonIfNull;
    bool shouldShow = false;
    Ref<TutorialTarget> target;

    void ShowGlow(const std::string& id);
    void HideGlow();

    void OnFrame() override;

private:
    void Attend(bool shown);
};

// Darkens the screen but for a hole.
class UIFocus : public Component {
public:
    float offset = 0;
    Ref<CanvasGroup> canvasGroup;
    Ref<UIRect> mask;
    Ref<UIRect> _background;
    Ref<UIRect> _parentRect;

    // Hands back a UIFocus, as SetSize does, so that place and size can be set in one chained
    // expression.
    Ptr<UIFocus> SetPosition(float x, float y);
    Ptr<UIFocus> SetSize(float width, float height);
    void SetState(bool active);
    Routine Reset();

    void OnFirstFrame() override;
    void OnLateFrame() override;
};

// The same from five panels.
class UIFocusMask : public Component {
public:
    Ref<Camera> uicam;
    Ref<SceneObject> ToggleParent;
    Ref<UIRect> left, right, top, bottom, middle;
    Ref<CanvasGroup> mainCanvasGroup;
    float sizeMagnijs = 280;
    float buildingsizeConst = 1;
    bool doAnimation = false;
    Ref<TutorialTarget> t;
    std::string arrow;
    float currentSize = 0, targetSize = 0;
    float speed = 0.75f;

    void FadeIn(const std::string& arrowId, bool doBlackAsDefault) {}
    void FadeOut() {}
    // Just stores the size, without limits and without a redraw; whatever depends on it has to
    // read currentSize afterwards.
    void OnValueChanged(float size) { currentSize = size; }
    Vector2 nestedRectSize() const;

    void OnFrame() override;
};

// From round on, each value is one more than the index of its sprite in highlightSprites.
// Renumbering the values or reordering that list gives a type another picture.
enum class HighLightType { none = 0, round = 1, round2 = 2, square = 3, square2 = 4 };

class BackgroundHighlightController : public Component {
public:
    bool updateInEditor = false;
    Ref<Camera> uiCamera, gameCamera;
    Vector2 highlightPosition;
    int highlightSize = 0;
    Ref<UIRect> panelBackground, panelHighlight, panelHighlightSideRight, panelHighlightSideLeft, panelHighlightSideUp;
    Ref<UIRect> panelHighlightSideBottom, trigger;
    List<Ref<Sprite>> highlightSprites;
    HighLightType highlightType = HighLightType::none;
    Ref<UIRect> arrow;
    Color bckgColor;
    Ref<UIRect> targetRect;
    Ref<SceneObject> targetObj;

    Routine DoFade(float alpha);
    Ptr<Sprite> GetHighlight(HighLightType type) const {
        // Square is 3 and so takes highlightSprites[2]. None is caught first, as it would give
        // index -1, and callers have to expect the null it returns. The list needs four entries to
        // serve all types.
        return type == HighLightType::none ? nullptr : highlightSprites[int(type) - 1].Get();
    }
    void SetPenelOffset(Ptr<UIRect> rect);

    void OnFrame() override;
};
