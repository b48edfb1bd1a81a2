#pragma once
#include "engine/ui/DropDown.h"
#include "game/Game.h"

// ---- The scenes in which artists look at models, effects and sounds

// The mouse drags the camera.
class ArtTestCameraDrag : public Component {
public:
    Ref<SceneObject> dragOb;
    bool isMouseDown = false;
    Vector2 cameraStartPos;
    float dragSpeed = 10;

    void OnFrame() override;

protected:
    virtual bool MayStart(Vector2 pointer) const { return true; }
};
// Not from the list of models, which is dragged itself, nor from the lower edge.
class ArtTestCameraDragLandDecor : public ArtTestCameraDrag {
protected:
    bool MayStart(Vector2 pointer) const override;
};

class ArtTestCameraZoom : public Component {
public:
    Ref<SceneObject> zoomCamera;
    float zoomMin = -57, zoomMax = -380;
    float zoomSpeed = 10;

    void OnFrame() override;
};

// All baked clips of a model, one after the other.
class VATPlay : public Component {
public:
    int currentIndexVATAnimation = 0;
    float currentAnimFrame = 1;

    void OnFirstFrame() override;
    void OnFixedTick() override;

private:
    void Begin(int index);
};

class AnimPlay : public Component {
public:
    std::string animName;
    float animLength = -1;  // seconds, of the clip that began last; below 0: none yet
    bool _isPlayFromStart = true;

    void Play();
    void PlayTrigger();
    void OnFirstFrame() override;

private:
    Routine Measure();
    Routine measuring_;
};

class ParticlePlay : public Component {
public:
    bool isLoop = true, isAutoPlay = true;
    bool isBreak = false;  // what plays already ends the round
    std::function<void()> onDone;

    void Play();
    void OnFirstFrame() override;

private:
    Routine Run();
    Routine running_;
};

class TestSound : public Component {
public:
    void OnFirstFrame() override;
};

// ---- Land decorations

class ArtTestItemLandUI : public Component {
public:
    Ref<Label> txModelName, txModelType;

    void SetInfo(const std::string& modelName, const std::string& modelType);
};

// A place for a decoration. Its button takes away what stands there.
class ArtTestLandDecorSlot : public Component {
public:
    Ref<SceneObject> obRemove, _landPostion;

    Ptr<SceneObject> currentLandChild() const;
};

// Lists the models: the legendary ones of the lands, and all others. The chosen one follows the pointer; a press puts
// it into the slot below, the other button drops it.
class ArtTestLandDecor : public Component {
public:
    Ref<ArtTestItemLandUI> itemLandPref;
    Ref<SceneObject> scrollNormal, scrollLegendary, itemLandNormalParent, itemLandLegendaryParent;
    Ref<engine::DropDown> dropDownLv, dropDownRarity;
    Ref<SceneObject> currentLandSelected;
    Ref<ArtTestLandDecorSlot> artTestLandDecorSlot;  // below the pointer
    float offset = 60;                               // of the chosen one from the camera

    void OnFirstFrame() override;
    void OnFrame() override;
    void OnRarity();

private:
    void Choose(const std::string& model, bool isLit);
    void LookBelowPointer();
};

// ---- Helpers

// Takes a picture of every level of every building, each into a file.
class TakePhotoCtrl : public Component {
public:
    Ref<Camera> _camera;
    std::string pathnew = "out/buildings/";

    void GoTroughAllBuildings();

private:
    Routine Run();
};

// A slows the game down, S hurries it, D puts it back.
class TimeController : public Component {
public:
    float difference = 0.01f;

    void OnFrame() override;
};
