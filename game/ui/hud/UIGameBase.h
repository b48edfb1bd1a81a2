/*
 * Declares the base for panels that fade and slide, with the settings for their movement. Derived
 * panels react through OnFadeIn and OnFadeOut, while the fades themselves are not virtual.
 */
#pragma once
#include "game/Game.h"

enum class OrientationType { None = 0, Top = 1, Bottom = 2, Left = 3, Right = 4 };

// A panel of the heads-up display: it slides in from one side of the screen while it fades in, and out the same way.
class UIGameBase : public Component {
public:
    std::string id;
    // Seconds for the fade and the slide, and also for the growth in PopUp; _scaleSpeed is used
    // only for shrinking back.
    float _speed = 0.25f;
    float appearDelay = 0.1f;
    float offset = 100;
    OrientationType AnimationAlignment = OrientationType::None;
    // Only makes Slides true. The direction comes from AnimationAlignment, so with None there the
    // panel doesn't travel.
    OrientationType DesignAligment = OrientationType::None;
    bool doScaleUp = false;
    float _scaleSpeed = 0.5f;
    float scaleUpBefore = 1;
    float scaleUpAfter = 1.05f;
    Ref<SceneObject> scaleTransform;
    bool hasShimmer = false;
    Ref<engine::ParticleSystem> effectShimmer;
    bool disableOnHide = false;
    bool IgnoreFromChatToggle = false;
    bool IgnoreFromTutorialLogic = false;
    Ref<UIRect> _contentPivot;
    bool IncludeInHomeScreen = true;
    // True from the start of a fade in to the start of a fade out.
    bool IsShown = false;

    virtual void OnFadeIn() {}
    virtual void OnFadeOut() {}

    Ptr<UIRect> ContentPivot();
    Vector2 GetOffset(OrientationType side) const;
    void FadeIn();
    void FadeInNoDelay();
    void FadeInInstant();
    void FadeOut(std::function<void()> callback = {});
    void FadeOutInstant();
    void Toggle(bool active);
    void SetInteractable(bool value);

private:
    Ptr<CanvasGroup> Group() { return Object()->Need<CanvasGroup>(); }
    void PlaceAt(Vector2 position);
    void Stop();
    bool Slides() const;
    void PopUp();
    void TellShown();
    void TellHidden();
};
