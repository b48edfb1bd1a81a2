#pragma once
#include "game/net/Packets.h"
#include "game/ui/windows/UIWindow.h"

class UIButton;

class UIDeleteAccountView : public UIView {
public:
    Ref<TextInput> usernameInput;
    Ref<UIButton> removeButton;
    Ref<SceneObject> deleteAccountContainer, finishedDeleteContainer;
    bool _isFinishedDeleted = false;

    void OnOpen() override;
    void OnDelete();
};

class UIWindowDeleteAccount : public UIWindow {
public:
    UIWindowDeleteAccount() { viewAssetPath = "ui/account/UIDeleteAccountView"; }
    void Delete(const std::string& username, ResponseCallback callback);
};
