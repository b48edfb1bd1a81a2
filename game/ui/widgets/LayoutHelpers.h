#pragma once
#include "engine/platform/Sensors.h"
#include "game/Game.h"

// Watches how the device is held.
class UIOrientationListener : public Component {
public:
    static Ref<UIOrientationListener> instance;
    static Lasting<engine::ScreenOrientation> _currentOrientation;
    static Lasting<Event<>> OnOrientationChanged;

    static engine::ScreenOrientation CurrentOrientation() { return _currentOrientation; }
    static void SetCurrentOrientation(engine::ScreenOrientation orientation) { _currentOrientation = orientation; }

    void OnCreated() override;
    void OnFrame() override;
};

// Something that stands differently when the device is turned to its other side.
class UIOrientationDependency : public Component {
public:
    std::optional<engine::ScreenOrientation> _current;  // as it was applied last

    virtual void OnLandscape() {}
    virtual void OnLandscapeRight() {}

    void OnEnabled() override;
    void OnDisabled() override;

protected:
    void Apply();
};

// Keeps its distance from the side where the device has its notch.
class UIRectOffseter : public UIOrientationDependency {
public:
    enum class OffsetSide { Left = 0, Right = 1 };
    enum class OffsetType { AnchoredPosition = 0, DistanceFromSide = 1 };

    OffsetSide _side = OffsetSide::Left;
    OffsetType _type = OffsetType::AnchoredPosition;
    float _offset = 0;
    Ref<UIRect> _rectTransform;
    Vector2 _defaultPosition, _defaultOffsetMin, _defaultOffsetMax;

    void OnLandscape() override;
    void OnLandscapeRight() override;
    void OnCreated() override;

private:
    void Place(bool besideNotch);
};

// A little larger on tablets, a little smaller on long phones.
class UIRectScaler : public UIOrientationDependency {
public:
    float min = -0.2f, max = 0.2f;
    Ref<UIRect> _rectTransform;

    static Vector3 GlobalIgnoreScaleMultiplier();

    void OnLandscape() override;
    void OnLandscapeRight() override;
};

// Lays a row out anew after its contents changed.
class LayoutGroupFix : public Component {
public:
    Ref<engine::LayoutGroup> group;

    void Refresh();

    void OnEnabled() override;
    void OnDisabled() override;
};

// Puts its children side by side around its middle.
class RectTransformSpacer : public Component {
public:
    enum class SpaceDirection { Horizontal = 0, Vertical = 1 };

    bool _activeOnly = true;
    float _space = 220;
    SpaceDirection _direction = SpaceDirection::Horizontal;

    void SpaceChildren();
    void SpaceElements(const List<UIRect*>& elements);
    List<UIRect*> GetChildren() const;
};

// As large as what is in it.
class CustomContentFitter : public Component {
public:
    Vector2 _defaultSize;

    void RefreshSize();
};

// So many cells side by side, whatever the width.
class CustomGridLayoutScaler : public Component {
public:
    bool affectX = false, affectY = false;
    int itemsInRow = 0;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Refresh();
};

class SpecialAttackWindowGridScaler : public Component {
public:
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Refresh();
};

// Takes its room from another rectangle while it is shown.
class UISizeFiller : public Component {
public:
    bool Horizontal = false;
    Ref<UIRect> target;

    void SetState(bool active);
};

// Catches presses beside a popup.
class SimpleOutside : public Component, public PointerDown {
public:
    EventList callbackEvent;
    Ref<UIRect> background;

    void OnCreated() override;
    void OnPointerDown(PointerEvent& event) override { callbackEvent.Run(); }
};

class ServerWaitCtrl;
class UIFloatingResources;
class UIStory;
class UITutorialElements;

// What lies over all windows.
class UICanvasTopLayer : public Component {
public:
    Ref<UIStory> Conversation;
    Ref<ServerWaitCtrl> ServerWait;
    Ref<UITutorialElements> tutorialArrows;
    Ref<UIFloatingResources> floatingResources;
    Ref<SceneObject> tutorialProgress;

    int GetSortOrder() const;  // -1 without a canvas

    void OnCreated() override;
};
