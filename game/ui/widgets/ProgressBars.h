#pragma once
#include "game/Game.h"

class CsBuilding;
enum class ProgressStyleType;

// The bar of the screens, dressed in one of the progress styles.
class UIProgress : public Component {
public:
    Ref<Label> _valueLabel;
    Ref<Image> _base, _bevel, _innerShadow, _progressHolder, _progress, _progressMask, _progressHighlight,
        _progressOutline, _base2, _base2Gradient;
    List<Ref<Image>> listOfIgnoreImages;
    float _value = 0;
    ProgressStyleType _styleType{};
    float _buttonRoundness = 1;
    bool disableRoundnesslogic = false;
    float _progressValue = 0;

    Label* ValueLabel() const { return _valueLabel; }
    float Progress() const { return _progressValue; }
    void Set(double current, double max, const std::optional<std::string>& label = {});
    bool SetRectSize(float value);
    void SetStyle(ProgressStyleType styleType);
    void OnSetStyle(ProgressStyleType styleType) { SetStyle(styleType); }
    bool ValidateStyle(ProgressStyleType style);
    bool ValidateRoundnes(float roundness);
    void RefreshDesignElements();
    void OnManageHolder(bool visible);
};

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
};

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
    bool animate = false;
    Ref<UIRect> Current, Upgrade, Boost, Comparison;
    int maxWidth = 0;

    void SetBars(float currentPercentage, float upgradePercentage, float comparisonPercentage, bool needToAnimate,
                 bool negativeCurrentValue = false);
    void SetBar(UIRect* rect, float percentage, float animationDelay = 0);
};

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
    float lastBarValue = 0;
    int lastBarIndex = 0;  // -1: the simple one

    void OnSetProgress(int barIndex, float barValue);
    void OnSetBarType(bool simpleBar);
    void OnSetFollower();
};

// Three segments that fill one after the other.
class MegaFillbarCreditsToPelleran : public Component {
public:
    List<int> values{0, 0, 0};
    bool useCustomValues = false;
    List<Ref<Image>> Fillers;
    float FillAmount = 0;

    void SetFillbarPercentage(float amount);
    void SetValues(int a, int b, int c);
};

// A bar whose colour follows its width; in a battle it can follow a building's health.
class AnotherFillbar : public Component {
public:
    Ref<UIRect> fillerParent;
    Ref<Image> fillerColor;
    float min = 0, max = 0;  // widths
    float current = 0;
    Color FullColorMain = Color::White, MinColorMain = Color::White;
    float _cachedCurrent = 0;
    CsBuilding* building = nullptr;

    void Set();

    void OnFrame() override;
};

// The round end of one step of an event's bar.
class CustomBarNode : public Component {
public:
    Ref<Image> buttonFront, buttonBack, buttonGradient;
    Ref<Label> buttonText;
    Ref<SceneObject> glowBackground;
    ProgressStyleType progressStyleBase{11};  // gold

    void OnSetDefault(ProgressStyleType style);
    void OnSetColor(ProgressStyleType style);
    void OnSetSize(float scale) { Object()->SetLocalScale(scale); }
    void OnManageGlow(bool visible);
    void OnSetText(const std::string& text) { buttonText->SetText(text); }
};

// A bar along a drawn line.
class LineRenderProgressBar : public Component {
public:
    List<List<Vector2>> listLines;  // five points each
    Ref<UIRect> rectNode, rectMask;

    void OnSetValues(float percent, int lineIndex);
    void OnSetCompleted();
    void OnSetEmpty();
    Vector3 OnGetProgressNodeVec() const;

private:
    Vector2 OnGetNodePosition(int lineIndex, float percent) const;
};
