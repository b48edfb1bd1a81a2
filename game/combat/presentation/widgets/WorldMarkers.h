/*
 * Declares the marks shown over objects of the world, and the fader that lets mesh renderers take
 * part in percentage fades. A DescriptionMarker passes each fade on to a text fader and a
 * background fader, so callers need not know the parts.
 */
#pragma once
#include "game/ui/widgets/Percentage.h"

class GraphicFader;
class TextColorFade;

// Uses the percentage directly as alpha, so 0 is invisible and 1 is opaque.
class MeshRendererFader : public Percentage {
public:
    List<Ref<engine::MeshRenderer>> _array;

    void SetAlpha(float alpha);
    void OnPercentageChanged(float percentage) override;
};

// A title over an object of the home world.
class DescriptionMarker : public Component {
public:
    enum class VisualTemplate { Info = 0, Positive = 1, Negative = 2 };

    Ref<engine::TextRenderer> _textTitle;
    Ref<GraphicFader> _textFader;
    Ref<engine::MeshRenderer> _background;
    Ref<MeshRendererFader> _backgroundFader;
    Ref<SceneObject> _pivot;

    void Init(const std::string& text, VisualTemplate template_ = VisualTemplate::Info);
    // Sets the whole local position of the pivot, so a sideways offset is lost.
    void SetHeight(float height) { _pivot->SetLocalPosition({0, height, 0}); }
    void FadeIn() { Fade(true); }
    void FadeOut() { Fade(false); }
    void Fade(bool flag);
    void FadeTitle(float alpha);
    void Hide();
    void FadeInFresh();
};

// A number that rises from what was collected.
class FloatingText : public Component {
public:
    float _fadeOutDelay = 1;  // seconds
    Ref<TextColorFade> _textFade;

    void SetText(const std::string& text);
    void SetColor(const Color& color);

    void OnFirstFrame() override;
};

// Pulses over a building that sends defenders.
class CombatWarningSign : public Component {
public:
    // This object is scaled in place of the sign itself, whose own scale stays as it was set.
    Ref<SceneObject> scaleParent;

    void Hide();

    void OnEnabled() override;
};
