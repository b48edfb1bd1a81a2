/*
 * Declares small components that are set up through their public fields and driven by engine
 * callbacks. The two fades follow a percentage from their base class, while the others act when
 * they are created or enabled, on every frame or fixed step, or when called. They do not depend on
 * each other and can be put on objects singly.
 */
#pragma once
#include "game/combat/presentation/BasePercentage.h"

// Small components that the art uses on its own objects.

class MaterialAlphaFade : public BasePercentage {
public:
    Ref<engine::MeshRenderer> _meshRenderer;

    void OnPercentageChanged(float percentage) override;
};

class MaterialPropertyFade : public BasePercentage {
public:
    std::string _property;
    // The property gets the percentage times this: with 2, a percentage of 0.5 sets it to 1.
    float _multiplier = 1;
    Ref<Material> _material;

    void OnPercentageChanged(float percentage) override;
};

class MaterialPropertySetter : public Component {
public:
    bool _overrideColor = false;
    Color _color;
    bool _overrideOffset = false;
    Vector2 _offsetSpeed;  // per fixed step
    // Set by UpdateMaterial; scrolling waits until there is one.
    Ref<Material> _material;

    void RefreshMat();
    void UpdateMaterial(Ptr<Material> material);

    void OnCreated() override;
    void OnFixedTick() override;
};

// A flip-book on a material.
class MaterialTextureRunner : public Component {
public:
    float _speed = 0;  // seconds per frame
    List<Ref<Texture>> _frames;
    Ref<Material> _material;
    Routine _runRoutine;
    // True from a successful Play until Stop; meanwhile further calls of Play are ignored.
    bool IsBusy = false;

    void Play(bool loop);
    void Stop();

    void OnCreated() override;
    void OnDisabled() override;

private:
    Routine RunFrames(bool loop);
};

enum class LodQualityEnum { None = 0, Low = 1, High = 3 };

class SceneObjectLod : public Component {
public:
    enum class LodType { SkinnedMesh = 0, Mesh = 1 };

    Ref<engine::SkinnedRenderer> _rend;
    Ref<engine::MeshRenderer> _meshRenderer;
    // Names the renderer that receives the mesh of a level; the other one is only ever emptied.
    LodType _lodType = LodType::SkinnedMesh;
    bool _useDifferentMaterials = false;
    // Empties both renderers before the high mesh is set, so that none is left in the one that
    // _lodType does not name.
    bool _disableHighRendererOnSet = false;
    Ref<engine::Mesh> High;
    Ref<Material> highMaterial;
    bool _disableLowRendererOnSet = false;
    Ref<engine::Mesh> Low;
    Ref<Material> lowMaterial;

    void OnQualityLevelChanged(LodQualityEnum level);
    void RefreshLod();
    // Takes effect at once; None goes through RefreshLod instead.
    void SetCustomLevel(LodQualityEnum level);
    void SetVisuals(Ptr<engine::Mesh> highMesh, Ptr<Material> highMaterial);  // for both levels

    void OnCreated() override;

private:
    void SetMeshes(Ptr<engine::Mesh> plain, Ptr<engine::Mesh> skinned);
};

class MeshSortingLayer : public Component {
public:
    std::string layerName = "Default";
    // Passed on to the renderer as its order within the layer.
    int layerOrder = 0;

    void OnCreated() override;
};

// Ties another object's visibility to its own.
class HackRender : public Component {
public:
    Ref<SceneObject> RenderReference;

    void OnEnabled() override;
    void OnDisabled() override;
};

// Dresses an image for the holidays.
class EventAssetOverride : public Component {
public:
    enum class EventOverrideType { Sprite = 0, Color = 1 };

    EventOverrideType type = EventOverrideType::Sprite;
    std::string id;

    void OnEnabled() override;
};

// Turns its object with the finger and with the device.
class GyroController : public Component {
public:
    // Limits of the tilt about x, compared after angles above 180 were made negative; turning
    // about y is free.
    float minX = -40, maxX = 60;  // degrees
    Vector3 initialOrientation;
    bool featureEnabled = false;
    // Where the sensor has turned the object to; taken over from the object when the finger lifts.
    Vector3 _currentOrientation;

    void OnFirstFrame() override;
    void OnFrame() override;
};

class CustomIdComponenet : public Component {
public:
    int Id = 0;
};
