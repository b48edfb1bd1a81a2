#pragma once
#include "game/ui/windows/UIWindow.h"

class UIProgress;

// Where the player crops a picture before its upload.
class UIWindowAvatarManager : public UIWindow {
public:
    struct Settings {
        Ref<SceneObject> content;
        Vector3 avatarPosition, avatarScale;
    };

    Ref<SceneObject> content;
    List<Settings> settings;
    Ref<UIRect> image;
    Ref<UIProgress> progress;
    Ref<SceneObject> closeButton, frame;
    Ref<Label> title;

    UIWindowAvatarManager() { viewAssetPath = "ui/social/UIWindowAvatarManager"; }
    void SelectContent(int index);
    void SetProgress(float value);
    void Open() override;
    void Close() override;
};
