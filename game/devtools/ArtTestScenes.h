#pragma once
#include "game/Game.h"

enum class LandRarityType { Common = 0, Legendary = 1 };

// The scenes in which artists look at models, effects and sounds.
class ArtTestCameraDrag : public Component {
public:
    Ref<SceneObject> dragOb;
    bool isMouseDown = false;
    Vector3 cameraStartPos;
    float dragSpeed = 10;

    virtual void Drag();
    void OnFrame() override;
};

class ArtTestCameraDragLandDecor : public ArtTestCameraDrag {
public:
    void Drag() override;
};

class ArtTestCameraZoom : public Component {
public:
    Ref<SceneObject> zoomCamera;
    float zoomMin = -57;
    float zoomMax = -380;
    float zoomSpeed = 10;

    void OnFrame() override;
};

class VATPlay : public Component {
public:
    int currentIndexVATAnimation = 0;
    List<std::string> animationsList;
    bool isPlayAnimComplete = true;
    float currentAnimFrame = 1;
    Ref<Material> meshRenderer;

    void OnFrame() override;
};

class AnimPlay : public Component {
public:
    std::string animName;
    Ref<Animator> _animator;
    float animLength = -1;  // below 0: nothing played yet
    Routine corPlay;
    bool _isPlayFromStart = true;

    void Play();
    void Stop();
};

class ParticlePlay : public Component {
public:
    List<Ref<ParticleSystem>> _particleSystems;
    bool isLoop = true;
    bool isAutoPlay = true;
    std::function<void()> onDone;
    bool isBreak = false;

    void Play();
    void Stop();
};

class TestSound : public Component {
public:
    void Play();
};

class ArtTestItemLandUI : public Component {
public:
    Ref<Label> txModelName, txModelType;

    void SetInfo(const std::string& modelName, const std::string& modelType);
    std::string modelName() const;
    std::string modelType() const;
};

class ArtTestLandDecordRemoveSlotButton : public Component {
public:
    std::function<void()> onClick;
};

class ArtTestLandDecorSlot : public Component {
public:
    Ref<SceneObject> obRemove, props;
    LandRarityType _landDecorationRarityType{};
    Ref<SceneObject> _landPostion;
    std::function<void()> onClick;

    Ptr<SceneObject> currentLandChild() const;
};

class ArtTestLandDecorModel : public Component {
public:
    Ref<Material> _matLUnlit, _matRUnlit;
    Ref<SceneObject> _shadowL, _shadowR, _model;

    void SetMat(Ptr<Material> left, Ptr<Material> right);
    void SetShadow(Ptr<SceneObject> left, Ptr<SceneObject> right);
    void SetModel(Ptr<SceneObject> model);
};

class ArtTestLandDecor : public Component {
public:
    Ref<SceneObject> itemLandPref;
    Ref<ScrollView> scrollNormal, scrollLegendary;
    Ref<SceneObject> itemLandNormalParent, itemLandLegendaryParent;
    Ref<DropDown> dropDownLv, dropDownRarity;
    std::string currentRarity = "Normal";
    std::string currentLvl = "Lvl01";
    Ref<SceneObject> currentLandSelected;
    Ref<Camera> mainCamera;
    float offset = -15;
    std::string hitObName;
    int layerMaskLandDecor = 0x2000000;
    Ref<ArtTestLandDecorSlot> artTestLandDecorSlot;

    void OnFrame() override;
};

// Renders pictures of buildings into files.
class TakePhotoCtrl : public Component {
public:
    Ref<Camera> _camera;
    bool doIt = false;
    std::string pathnew = "out/buildings/";
    int currentLevel = 0;

    void OnFrame() override;
};

class TimeController : public Component {
public:
    float difference = 0.01f;

    void OnFrame() override;
};
