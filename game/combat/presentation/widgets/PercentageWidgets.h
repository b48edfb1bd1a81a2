/*
 * Declares small widgets that each turn one share from 0 to 1 into a look. Those built on
 * BasePercentage react in OnPercentageChanged and do nothing while their target reference is
 * empty. ProgressBar is a plain component with its own share, and HealthBar extends it with
 * showing, waiting and fading.
 */
#pragma once
#include "game/combat/presentation/BasePercentage.h"

class AnimationCurveData;
enum class TeamType;

// Widgets that show a share in one way each.

class TextColorFade : public BasePercentage {
public:
    Ref<engine::TextRenderer> _textComponent;

    void SetText(const std::string& text);
    void SetColor(const Color& color);
    void OnPercentageChanged(float percentage) override;
};

// The same fade as TextColorFade, but for a Label of the interface instead of a text in the world.
class UITextColorFade : public BasePercentage {
public:
    Ref<Label> _textComponent;

    void SetText(const std::string& text);
    void SetColor(const Color& color);
    void OnPercentageChanged(float percentage) override;
};

// Blends between two colours and leaves the choice of share to its base; both setters repaint at
// once.
class TextColorLerp : public BasePercentage {
public:
    Ref<engine::TextRenderer> _text;
    Color _aColor = Color::White;
    Color _bColor{0.5f, 0.5f, 0.5f, 1};

    void SetAColor(const Color& color);
    void SetBColor(const Color& color);
    void OnPercentageChanged(float percentage) override;
};

// Its colours have no setters, so a change to _a or _b is seen with the next share.
class UITextColorLerp : public BasePercentage {
public:
    Ref<Label> _text;
    Color _a = Color::White;
    Color _b{0.5f, 0.5f, 0.5f, 1};

    Ptr<Label> textComponent() const { return _text; }
    void OnPercentageChanged(float percentage) override;
};

// The share runs between the two alphas, so a panel may stay faintly visible at 0. Touches are
// accepted at exactly 1.
class UICanvasGroup : public BasePercentage {
public:
    float _minAlpha = 0;
    float _maxAlpha = 1;
    Ref<CanvasGroup> _canvasGroup;

    float maxAlpha() const { return _maxAlpha; }
    void SetMaxAlpha(float value);
    void OnPercentageChanged(float percentage) override;
};

class TransformScaler : public BasePercentage {
public:
    bool _onEnable = false;  // grows each time it is shown
    // Gives the scale for a share; without it the object keeps its size.
    Ref<AnimationCurveData> _scaleSettings;

    void OnPercentageChanged(float percentage) override;
    void OnEnabled() override;
};

class TransformCurveMotion : public BasePercentage {
public:
    Ref<AnimationCurveData> _curveData;
    // Turns the curve's value into local height: a value of 0.5 with a multiplier of 2 puts the
    // object at y 1.
    float _multiplier = 1;

    void OnPercentageChanged(float percentage) override;
};

// A bar over an object of the world.
class ProgressBar : public Component {
public:
    enum class FillType { LeftToRight = 0, RightToLeft = 1 };

    float _percentage = 1;
    FillType _fillType = FillType::LeftToRight;
    float _translateMargin = 0.5f;  // from here on it shows its best colour
    Color _colorMin{1, 0, 0, 1};
    Color _colorMax{0, 1, 0, 1};
    Ref<engine::MeshRenderer> _fillBarRenderer;
    Ref<SceneObject> _contentGo;
    Vector3 _offset;
    Ref<SceneObject> _levelBadge;
    bool _forceHideBadge = false;
    // Below 0 there is no level to show and the badge stays hidden.
    int _targetLevel = -1;

    virtual void SetPercentage(float percentage);

    float percentage() const { return _percentage; }
    void SetColor(TeamType teamType);
    void SetColor(const Color& color);
    // Seen with the next SetPercentage, which is where the direction is read.
    void SetFillType(FillType type) { _fillType = type; }
    bool forceHideBadge() const { return _forceHideBadge; }
    void SetForceHideBadge(bool value);
    int TargetLevel() const { return _targetLevel; }
    void SetTargetLevel(int level);
};

class HealthBar : public ProgressBar {
public:
    // Seconds at full strength after the last change; the multiplier below is the alpha lost per
    // second after that.
    static constexpr float FadeOutTime = 5;
    static constexpr float FadeOutMultiplier = 1;

    List<Ref<engine::MeshRenderer>> _renderers;
    float _fadeoutTimer = 0;  // seconds
    // The object is active only while this is above 0, so it should be changed through SetAlpha.
    float _alpha = 0;
    bool _alwaysOn = false;

    bool AlwaysOn() const { return _alwaysOn; }
    void SetAlwaysOn(bool value);
    void ShowBar();
    void DisableBar();
    void InstantHide();
    void OnManageMaterials(bool state);
    void SetAlpha(float alpha);
    void Step();  // while it is seen, each frame

    void SetPercentage(float percentage) override;
    void OnCreated() override;
    void OnDestroyed() override;
};
