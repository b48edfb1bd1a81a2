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

private:
    void Check();
    void ShowFinished();
};

// Deletes the account for good. The player confirms it by typing the own name.
class UIWindowDeleteAccount : public UIWindow {
public:
    UIWindowDeleteAccount();
    bool GoBack() override;
    void Delete(const std::string& username, ResponseCallback callback);
};
