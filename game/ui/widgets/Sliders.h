/*
 * Gives the widgets that let a player pick a value, and those that show one as a filled bar. The
 * two pickers keep their choice in a field of their own, which setters and arrows are there to
 * move, and hold an onValueCanged list for whoever wants to hear of it. The bars are handed their
 * numbers together in one call.
 */
#pragma once
#include "game/Game.h"

class UIButton;

// A whole number between two arrows; holding one goes faster and faster.
class UIIntSlider : public Component {
public:
    int minValue = 0, maxValue = 0, DefaultValue = 0;
    int step = 1;
    Ref<Label> text;
    Ref<UIButton> left, right;
    int _currentValue = 0;
    EventList onValueCanged;
    float _holdStartTime = 0;
    int _holdStartValue = 0;
    int _holdStep = 0;
    float _arrowHeldFor = 0;  // seconds

    int CurrentValue() const { return _currentValue; }
    void SetCurrentValue(int value);
    // A number is its own id, so both pickers can be asked for their choice by the same name.
    int GetSelectedValueId() const { return _currentValue; }
    void ToLeft();
    void ToRight();
    void StartHold(int step);
    // A step of zero means that no arrow is held. Start time and start value keep their last
    // contents, so they say nothing without a step.
    void StopHold() { _holdStep = 0; }

    void OnCreated() override;
    void OnFrame() override;

private:
    void Show(int64_t value);
    void FollowArrows();
    bool RunsByArrow();
};

struct StringToId {
    int Id = 0;
    std::string Name;  // a key

    std::string LocalisedName() const;
};

// One of several named choices between two arrows.
class UIStringSlider : public Component {
public:
    List<StringToId> SliderValues;
    int DefaultIndex = 0;
    EventList onValueCanged;
    Ref<Label> text;
    Ref<Image> leftImage, rightImage;
    int _currentIndex = 0;

    int CurrentIndex() const { return _currentIndex; }
    void SetCurrentIndex(int index);
    // Nothing checks the index here: SliderValues must be filled and _currentIndex must lie within
    // it. With the Ids 10, 20, 30 and index 1 the answer is 20, not 1.
    int GetSelectedValueId() const { return SliderValues[_currentIndex].Id; }
    // Takes an Id, where SetCurrentIndex takes a place in SliderValues.
    void SetSliderById(int id);
    void ToLeft();
    void ToRight();

    void OnEnabled() override;

private:
    void Step(int by);
};

// Fills up to how much there is of what is required.
class UISlider : public Slider {
public:
    Ref<Label> current, required;

    void Initialize(float currentValue, float requiredValue, bool animate);
};

enum class UiSorvikSliderType { regular = 0, upgrade = 1, comparison = 2 };

// A stat with what an upgrade adds to it.
class UIGameSlider : public Component {
public:
    float _currentValue = 0, _maxValue = 0, _upgradeValue = 0;
    UiSorvikSliderType _type = UiSorvikSliderType::regular;
    std::string _valueType;
    Ref<Label> title;
    Ref<Slider> sliderPriamry, sliderSecondary;
    Ref<Label> progressPrimary, progressSecondary, progressMax;
    bool showAsIntegers = false;

    void Initialize(float currentValue, float maxValue, float upgradeValue, UiSorvikSliderType type,
                    const std::string& valueType = "");

private:
    void Count(float delay, float to, std::function<void(float)> step);
    void Fill(Ptr<Slider> slider, float value);
};

class UIGameSliderSimple : public Component {
public:
    Ref<Label> _valueLabel;
    Ref<UIRect> _fillerRect;
    float _value = 0;
    Color _color = Color::White;

    void SetValues(float current, float max, const std::string& label = "");
    bool SetRectSize(float value);
    // Needs _valueLabel to be set.
    void SetLabelText(const std::string& value) { _valueLabel->SetText(value); }
    bool SetRectColor(const Color& value);
};

// Something bright that runs over a widget once.
class UISweap : public Component {
public:
    Vector3 start, end;
    float time = 0;
    Ref<UIRect> rect;

    void Sweep();
    void Clear();
};
