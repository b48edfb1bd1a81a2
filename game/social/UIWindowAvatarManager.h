#pragma once
#include "game/ui/windows/UIWindow.h"

class UIProgress;

// Where the player chooses the part of a picture that is sent.
class UIWindowAvatarManager : public UIWindow {
public:
    Ref<Texture> picture;

    UIWindowAvatarManager() {
        viewAssetPath = "ui/social/UIAvatarCropView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    void Open(Ref<Texture> chosen);
    void InitView(Ptr<UIView> view) override;
    void SetProgress(float value);  // of the upload; 0 to 1
};

// One finger moves the picture behind its frame, two (or the wheel) make it larger.
class UIAvatarCropView : public UIView {
public:
    static constexpr float FrameSize = 384;  // units

    Ref<Label> title;
    Ref<Image> pickedAvatarImage;
    Ref<SceneObject> accept;
    Ref<UIProgress> progress;

    void Init(Ref<Texture> picture);
    void OnAcceptImageCentring();
    void SetProgress(float value);
    engine::Bitmap Cut() const;  // what the frame shows
    void OnFrame() override;

private:
    void Move(bool begins);
    void Pinch();
    void SetScale(float scale);
    void PlaceAt(Vector2 position);

    bool imageCentring = true;
    float scale_ = 1, initialScale = 1, initialFingersDistance = 0;
    Vector2 fitted_, imagePositionStartVec, mouseStartVec;
};
