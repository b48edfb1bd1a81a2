#pragma once
#include "game/Game.h"

class UIGameSliderSimple;

// A number that counts up or down to its new value.
class IntTextValue : public Component {
public:
    Ref<Label> Text;
    Ref<UIGameSliderSimple> slider;
    bool ShowPositiveSign = false;
    bool UpdateInstant = false;
    bool DoBumpScale = false;
    Ref<SceneObject> ScalingObject;
    float scalingValue = 1.3f;
    bool DoRotationBump = false;
    Ref<SceneObject> RotationObject;
    int normalRotation = 0, bumpRotation = 0;  // degrees
    Ref<Image> filler;
    bool doFilling = false;
    bool hideIfZeroOrLess = false;
    bool shrinkNumber = false;  // 12.5k in place of 12,500
    std::string construction = "{0}";
    int64_t target = 0, current = 0;
    int64_t _lastMaxValue = 0;
    int64_t lastVisualValue = -1;
    static constexpr float NeverRun = 99;
    float maxTime = NeverRun, timeCounter = 0;
    float tempValueNeedUpdate = 0;
    float maxFillingPercentage = 0;

    void Initialize(int64_t value);
    void InitializeWithSlider(int64_t value, int64_t maximum);
    // The three choices stay as they were when they aren't given.
    void Run(int64_t starting, int64_t end, float time, std::optional<bool> doInstant = {},
             std::optional<bool> doScale = {}, std::optional<bool> doRotation = {}, bool showPositiveSign = false);
    void RunTo(int64_t end, float time, std::optional<bool> doInstant = {}, std::optional<bool> doScale = {},
               std::optional<bool> doRotation = {}, bool showPositiveSign = false);
    void SetFillingMaxPercentage(float amount);

    void OnCreated() override;
    void OnFrame() override;

private:
    void SetFormattedText(int64_t value);
    void BumpScale();
    void BumpRotation();
};

// A number made of pictures.
class UISpriteNumber : public Component {
public:
    List<Ref<Image>> _images;
    List<Ref<Sprite>> _sprites;  // by digit
    Ref<Label> _text;            // in place of pictures

    Ptr<UISpriteNumber> SetValue(int value);
    void SetColor(const Color& color);
};

class TextFieldData : public Component {
public:
    Ref<Label> textField;
    Color colorBase = Color::White;
    Color colorGray{0.7f, 0.7f, 0.7f, 1};

    void OnManageGrayout(bool gray) { textField->SetColor(gray ? colorGray : colorBase); }
};

// A text that runs through its frame when it is too long for it.
class CustomAutoScrollText : public Component {
public:
    enum class ScrollDirection { LeftToRight = 0, RightToLeft = 1, TopToBottom = 2, BottomToTop = 3 };

    Ref<Label> textLabel;
    ScrollDirection scrollDirection = ScrollDirection::LeftToRight;
    bool isAutoScroll = false;
    float scrollPosition = 0;
    bool isStartScroll = false, canScroll = false;

    void StartScrolling();
    void Scroll();

    void OnEnabled() override;
};

// Marks the chosen row of an open drop-down list.
class DropdownTextColor : public Component, public PointerClick {
public:
    Ref<DropDown> dropdown;
    Color normalTextColor = Color::White, selectedTextColor = Color::White;

    void OnFirstFrame() override;
    void OnPointerClick(PointerEvent& event) override;

private:
    void Paint();
};

// Rises, fades and goes.
class AlternateFloatingText : public Component {
public:
    float _floatDistance = 30;
    float _floatTime = 0.6f;

    void OnFirstFrame() override;
};

class StarRating : public Component {
public:
    List<Ref<Image>> _stars;

    void SetRating(int stars);

protected:
    virtual void OnRatingChanged(const List<int>& ratings) {}
};

class UILevelStars : public Component {
public:
    List<Ref<SceneObject>> listOfStars;

    void OnSetLevel(int level);
};
