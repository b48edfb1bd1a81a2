#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/WidgetEvent.h"

namespace engine {
enum class SliderSide { LeftToRight, RightToLeft, BottomToTop, TopToBottom };

// A value between two ends, shown by a fill and a handle. Without `interactable` it is a progress bar.
class Slider : public UIPart, public PointerDown, public DragPotential, public Dragging {
public:
    float Value() const { return value_; }
    void SetValue(float value);  // raises `changed` when it is another one
    void SetValueSilently(float value);
    float Part() const;  // of the way between the ends, 0 to 1
    void SetPart(float part) { SetValue(minimum_ + (maximum_ - minimum_) * part); }
    float Minimum() const { return minimum_; }
    float Maximum() const { return maximum_; }
    void SetRange(float minimum, float maximum);
    void SetWholeNumbers(bool whole);
    bool IsInteractable() const { return interactable_; }
    void SetInteractable(bool interactable) { interactable_ = interactable; }

    void OnPointerDown(PointerEvent& event) override;
    void OnDragPotential(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEnabled() override;
    void OnFieldsWritten() override { SetValueSilently(value_); }

    WidgetEvent<float> changed;
    Ref<UIRect> fill, handle;  // stretched, or moved, inside their parents
    float value_ = 0, minimum_ = 0, maximum_ = 1;
    bool wholeNumbers_ = false, interactable_ = true;
    SliderSide side_ = SliderSide::LeftToRight;

private:
    float Kept(float value) const;
    void Show();
    void Follow(const PointerEvent& event);
};

// On or off.
class Toggle : public PressArea {
public:
    bool IsOn() const { return on_; }
    void SetOn(bool on);  // raises `changed` when it is new
    void SetOnSilently(bool on);

    void OnPointerClick(PointerEvent& event) override;
    void OnEnabled() override;
    void OnFieldsWritten() override { Show(); }

    WidgetEvent<bool> changed;
    Ref<SceneObject> check;    // shown while it is on
    Ref<SceneObject> uncheck;  // shown while it is off
    bool on_ = false;

private:
    void Show();
};
}  // namespace engine
