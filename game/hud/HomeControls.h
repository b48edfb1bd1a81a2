#pragma once
#include "game/Game.h"

class SimpleCamera;
class UIGameButton;

// An arrow back to the base, once the camera has left it.
class UIReturnToBase : public Component {
public:
    Ref<Label> txtDistance;
    Ref<SceneObject> direction;
    Ref<UIGameButton> btnReturnToBase;
    float offsetExpand = 0;
    float minX = 0, maxX = 0, minZ = 0, maxZ = 0;
    Vector3 originPosition;
    Ref<SimpleCamera> gameCamera;
    Ref<SceneObject> parentCamera;

    void OnReturnToBase();
    bool CameraInsideBound() const;
    void CheckPositionCamera();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    Routine Watch();
};

// Buttons that fold out.
class UIHomeExtraButtons : public Component {
public:
    Ref<CanvasGroup> _canvasGroup;
    List<Ref<SceneObject>> _buttons;
    float _delayOnShow = 0, _delayOnHide = 0;
    bool _visible = false;

    bool IsVisible() const { return _visible; }
    void ToggleVisibility(bool show);
    void OnFrame() override;  // goes when one of them has opened something
};
class UIHomeExtraExtraButtons : public Component {
public:
    Ref<CanvasGroup> _canvasGroup;
    float _delayOnShow = 0, _delayOnHide = 0;
    bool _visible = false;

    bool IsVisible() const { return _visible; }
    void ToggleVisibility(bool show);
};

// Yes and no for an object that is being placed.
class UIHomePlacementConfirm : public Component {
public:
    static inline Ref<UIHomePlacementConfirm> instance;
    static inline Session<bool> isShown = false;
    std::function<void(bool)> onResult;

    static void Show(std::function<void(bool)> onClicked);
    static void Hide();
    static void ForceCancel();
    void Confirm();
    void Cancel();
    void OnCreated() override;
};

// The board of news beside the base.
class UINewsWorldButton : public Component {
public:
    Ref<SceneObject> _content;
    float _multiplier = 1, _minScale = 1.5f, _maxScale = 2.5f;

    void OnZoomChange(float value);
    void Open();  // the news
};
