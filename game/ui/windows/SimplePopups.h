#pragma once
#include "game/Game.h"

class ChatMessage;
class UIPlayerBanner;

// The one-button popup of the loading screen. It shows the texts as they are given.
class ConfirmationPopup : public Component {
public:
    using ConfimationPopupCallback = std::function<void()>;

    Ref<Label> _title, _descr, _btnName;
    ConfimationPopupCallback callback;
    Ref<SceneObject> _objDescWithIcon;
    Ref<Label> _descWithIcon;
    bool _canClose = false;

    void Initialize(const std::string& title, const std::string& descr, const std::string& buttonText,
                    ConfimationPopupCallback action = {}, bool canClose = true, bool descWithIcon = false);
    void OnButtonPress();

private:
    bool IsPlate() const;  // one of those that the first scene shows one at a time
};

enum class PopupLockType { Family = 0, Gunsmith = 1, Artillery = 2 };

// Says from which level of the headquarters on a feature opens.
class PopupLockedScreen : public Component {
public:
    Ref<SceneObject> holder_Family, holder_Gunsmith, holder_Artillery;
    Ref<CanvasGroup> canvasHolder;
    Ref<SceneObject> holder_Popup;  // scales
    Ref<SceneObject> referenceToActiveObject;
    bool closeInAction = false;
    std::function<void()> callbackOnClose;

    static bool TellIfLocked(PopupLockType type);
    static bool GoBack();  // whether it was there to be closed
    bool IsActionLocked(PopupLockType type);
    void OnShowPopup(PopupLockType type);
    void OnCloseButton();
};

enum class PopupEnum { None = 0, Reconnecting = 1 };

// A cover that anybody shows and hides by its kind.
class UIGenereicPopup : public Component {
public:
    PopupEnum Id = PopupEnum::None;
    Ref<CanvasGroup> cg;
    static Session<Map<PopupEnum, Ref<UIGenereicPopup>>> popups;

    static void SetPopupState(PopupEnum popup, bool enabled);

    void OnCreated() override;

private:
    void SetState(bool enabled);
};

// The small sign inside a list that waits for the server.
class UILoadingUtility : public Component {
public:
    Ref<Label> _message;

    void Show(const std::string& message);
    void Hide();
};

class UILoadingScreenLoadingBar : public Component {};

class UIWindowHelpList : public Component {
public:
    Ref<UIPlayerBanner> Banner;
    Ref<SceneObject> ItemParent, ItemPrefab;

    void Init(Ptr<ChatMessage> parent) {}
    void Close();
};
