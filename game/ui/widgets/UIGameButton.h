#pragma once
#include "game/ui/widgets/ButtonStyles.h"

class UIGrayScale;
class MiddlewareUIButtonData;
struct ButtonStyle;
enum class ButtonStyle_Type;
enum class ResourceType;

// The button of every screen: it shrinks under the finger, sounds, asks the tutorial whether its element may be pressed
// now, and says why when it is locked. It acts when the finger is lifted.
class UIGameButton : public Component,
                     public engine::PointerDown,
                     public engine::PointerUp,
                     public engine::PointerClick,
                     public engine::PressLost {
public:
    enum class ButtonState { Default = 0, Selected = 1, Deselected = 2, Claimable = 3 };
    enum class ImpactStrength { Light = 0, Medium = 1, Heavy = 2 };
    static constexpr float HOLD_TIME = 0.65f;         // seconds
    static constexpr float MIN_DISTANCE_MOVE = 2.0f;  // pixels

    std::string elementId;  // such as "Home/Shop"
    EventList customEvent;
    bool _interactable = true;
    bool _hasActionIgnored = false;
    Ref<SceneObject> animationTarget;  // what shrinks under the finger; the button itself unless content says otherwise
    Ref<CanvasGroup> canvasGroup;
    Ref<Label> mainText;
    Ref<UIGrayScale> _grayScale;
    Ref<SceneObject> _inactiveTint;
    ImpactStrength _hapticFeedback = ImpactStrength::Light;
    bool useCustomButtonSound = false;
    Ref<MiddlewareUIButtonData> customMiddlewareButtonSound;
    bool useSelectionOutline = false;
    List<Ref<SceneObject>> outlineGraphic;
    Vector3 scaleVec = Vector3::One;
    bool isSupportPressAndHold = false;
    bool usePointerClick = false;
    std::string _uninteractableMessage;
    std::function<void()> ActionOnButtonDown, ActionStopHold;  // start and end of a hold
    engine::Tween lastScalingOperation;
    float timePressHold = 0;
    bool isPress = false, isStartPress = false, isDragging = false;
    Vector3 prevMousePos;
    static Ref<UIGameButton> InvokedButton;  // the one that was pressed last
    Event<Ptr<UIGameButton>> OnClicked;      // by every click of an unlocked button

    Ptr<Label> Title() const { return mainText; }
    bool IsInteractable() const { return _interactable; }
    void SetIsInteractable(bool interactable) { _interactable = interactable; }

    virtual void ChangeStyle() {}
    virtual void ResetStyle() {}
    virtual void SetVisualState(ButtonState state);

    void SetInteractionState(bool interactable, float transparency = 0, const std::string& message = "",
                             bool ignoreAction = false);
    void SetAlpha(float transparency);
    void SetGrayScale(bool isGray);
    void ShowTooltip(const std::string& id);
    void ShowTooltipWithDescription(const std::string& id);
    void TriggerClickEvent();
    void ToggleSpecialEffect(bool state);

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;
    void OnPressLost(PointerEvent& event) override;
    void OnFrame() override;
    void OnDisabled() override;

protected:
    void OnAttached() override;

private:
    bool AnswersTouches() const;
    void Click();
    void RefuseClick();
    void ScaleTo(float part, float seconds);
    void CancelLastScaling();
    void ShowHoveringTooltip(const std::string& title, const std::string& body);
};

// A game button with a colour style, a title that may carry a price, and a resource icon.
class UIButton : public UIGameButton {
public:
    using StyleBase = UIButton_StyleBase;
    using StyleWithGradient = UIButton_StyleWithGradient;

    Ref<Image> _background, _backgroundGradient;
    List<Ref<Image>> _accents, _accentsSecondary;
    Ref<Image> movingTop, _resourceIcon, _icon;
    Ref<SceneObject> _currencyGroup;
    Ref<Label> _textButton, _textButtonWithCurrency, _textCostCurrency;
    Ref<Image> _imageCurrency;
    Ref<SceneObject> _decor;
    List<Ref<UIRect>> _rectRebuildLayout;
    ButtonStyle_Type _styleType{};
    bool buttonStyleControlledByScript = false;
    bool useCustomSelectionStates = false;
    ButtonStyle_Type buttonDefault{}, buttonSelected{}, buttonPassive{}, buttonClaimable{};
    Shared<ButtonStyle> _style;
    Routine relayout;

    Ptr<SceneObject> Decor() const { return _decor; }
    void ChangeStyle() override;
    void ResetStyle() override;
    void SetVisualState(ButtonState state) override;
    void SetStyle(ButtonStyle_Type styleType);
    bool ValidateStyle(ButtonStyle_Type style);
    void RefreshDesignElements();
    void SetResource(ResourceType type);
    void SetButtonTitle(const std::string& title, int64_t cost = 0);
    void OnEnabled() override;
    void OnFirstFrame() override;

private:
    Routine RelayoutLater();
};
