/*
 * Declares the bar widgets, from a styled one to a row of three. Their setters write straight to
 * scene parts that are wired in as references. UIProgressBar and UIProgressSlider keep their
 * amounts, so Refresh can draw them again, whereas UIGameProgressBar and SimpleProgress hand them
 * on and keep nothing.
 */
#pragma once
#include "game/Game.h"

enum class ProgressStyleType;

// The bar of the screens, dressed in one of the progress styles.
class UIProgress : public Component {
public:
    Ref<Label> _valueLabel;
    Ref<Image> _base, _bevel, _innerShadow, _progressHolder, _progress, _progressMask, _progressHighlight,
        _progressOutline, _base2, _base2Gradient;
    // These are left out of the roundness and the redraw, but SetStyle still colours them if they
    // are among its parts.
    List<Ref<Image>> listOfIgnoreImages;
    float _value = 0;
    ProgressStyleType _styleType{};
    float _buttonRoundness = 1;
    // When set, ValidateRoundnes changes nothing and returns false.
    bool disableRoundnesslogic = false;
    // The share from the last Set; SetRectSize moves the bar without changing it.
    float _progressValue = 0;

    Ptr<Label> ValueLabel() const { return _valueLabel; }
    float Progress() const { return _progressValue; }
    void Set(double current, double max, const std::optional<std::string>& label = {});
    bool SetRectSize(float value);
    void SetStyle(ProgressStyleType styleType);
    void OnSetStyle(ProgressStyleType styleType) { SetStyle(styleType); }
    bool ValidateStyle(ProgressStyleType style);
    bool ValidateRoundnes(float roundness);
    void RefreshDesignElements();
    void OnManageHolder(bool visible);

private:
    List<Image*> OwnImages() const;
};

// A bar of whole numbers that uncovers its fill with a mask. It depends on the width of its
// holder, which is why it measures again after a turn of the screen.
class UIProgressBar : public Component {
public:
    Ref<UIRect> _fillHolder, _fillMask, _fillbar;
    Ref<Label> _txtProgress;
    bool isPercentage = false;
    float maxFill = -10;  // not measured yet
    int _value = 92, _maxValue = 100;

    void Set(int value, int maxValue);  // 0 keeps the maximum
    void Refresh();
    void AdjustSizes();

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Measure();
    void OnTurned();
};

// Follows the rules of UIProgressBar for value, maximum and text, but draws on a slider and so has
// no width to measure.
class UIProgressSlider : public Component {
public:
    Ref<Slider> _slider;
    Ref<Label> _txtValue;
    bool isPercentage = false;
    int Value = 97, MaxValue = 100;

    void Set(int value, int maxValue);
    void Refresh();
};

class UIGameProgressBar : public Component {
public:
    Ref<Slider> slider;
    Ref<Label> current, required;

    void Initialize(float currentValue, float requiredValue);
};

// A stat as bars that lie over each other: now, after an upgrade, and of another unit.
class UIGameBarFill : public Component {
public:
    // SetBar reads this, so a direct call to it moves the way the last SetBars chose.
    bool animate = false;
    Ref<UIRect> Current, Upgrade, Boost, Comparison;

    void SetBars(float currentPercentage, float upgradePercentage, float comparisonPercentage, bool needToAnimate,
                 bool negativeCurrentValue = false);
    void SetBar(Ptr<UIRect> rect, float percentage, float animationDelay = 0);
};

// Two lines measured against the same maximum, each with its own text.
class SimpleProgress : public Component {
public:
    Ref<SceneObject> ProgressLineCurrent, ProgressLineUpgrade;
    Ref<Label> ProgressTextCurrent, ProgressTextUpgrade;

    void OnSetProgress(float current, float upgrade, float max, const std::string& paramValue);
};

// Three bars in a row, or a simple one, with markers that follow the end of the fill.
class ProgressBarWithFollow : public Component {
public:
    Ref<SceneObject> Bar_1_Fill, Bar_1_Node, Bar_2_Fill, Bar_2_Node, Bar_3_Fill, Bar_3_Node, Bar_F_Fill, Bar_F_Node;
    Ref<SceneObject> FollowNodeTop, FollowNodeSmall;
    Vector2 SmallNodeMinMax{-50, 50}, TopNodeMinMax{-610, 610};
    // This and lastBarIndex tell where the fill ends; a bar that follows one not yet full leaves
    // both unchanged.
    float lastBarValue = 0;
    int lastBarIndex = 0;  // -1: the simple one

    void OnSetProgress(int barIndex, float barValue);
    void OnSetBarType(bool simpleBar);
    void OnSetFollower();
};
