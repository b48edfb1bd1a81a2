#pragma once
#include "game/Game.h"

enum class RenderImageType;

// A small set of its own, filmed into a texture that an image of the interface shows. A finger can turn the object.
class ObjectRenderer : public Component {
public:
    enum class RenderPivotType { cameraPivot = 0, objectPivot = 1 };

    inline static Lasting<Event<RenderImageType, bool, Ptr<Texture>>>
        StateChanged;  // switched on, with its texture, or off

    bool _visible = false;
    bool _interactable = true;
    Vector2 _initialInput, _currentInput;
    float _inputVelocity = 0;  // degrees per frame
    bool _inputActive = false;
    float _xAssisRotation = 0;
    Ref<Camera> renderCamera;
    Ref<SceneObject> content, objectParent;
    Ref<SceneObject> renderCameraPivot, objectParentPivot;
    RenderPivotType renderPivotType = RenderPivotType::cameraPivot;
    bool constantRotation = false;
    bool xRotation = false;
    Vector2 targetTextureSize;
    int targetTextureDepth = 0;  // bits
    bool rotationEnabled = true;
    int activeCalls = 0;  // images that show it

    int ActiveCalls() const { return activeCalls; }
    void SetActiveCalls(int calls) { activeCalls = calls; }

    virtual void OnManageRotateState(bool enabled);
    virtual void ToggleState(bool active, bool renderTexutre);
    virtual void RemoveObject() {}
    virtual void RotateSideways() {}
    virtual void OnManageFakeShadow(bool visible) {}
    virtual void SetObjectOffset(const Vector3& offset, float time, engine::Ease easeType) {}

    void OnInputBegan();
    void OnInput();
    void OnInputEnded();
    static void FilmInto(Ptr<Camera> camera, Vector2 size, bool withDepth);
    static void ClearMemory(Ptr<Camera> camera);
    static void OverrideLayer(Ptr<SceneObject> object, int layer);
    static Vector3 GetNormalAngle(const Vector3& angles);

    void OnFrame() override;
    void OnDestroyed() override;

private:
    float _turn = 0;  // degrees
    Tween _easing;    // of the tilt, back to level
};

// Where a picture of a building is staged.
class ObjectRendererTemplate : public Component {
public:
    Ref<SceneObject> rendererParent;
};
