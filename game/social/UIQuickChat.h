#pragma once
#include "game/social/ChatRecords.h"

struct HandledNetworkResponse;

// The last lines of the chat, on the home screen.
class UIQuickChat : public Component {
public:
    struct QuickText {
        std::string speaker, content, middle;
    };
    Ref<CanvasGroup> canvasGroup;
    Ref<SceneObject> parent;
    Ref<Label> lineTemplate;
    List<Ref<SceneObject>> lines;
    int visibleStateSet = -1;  // 1 shown, 0 hidden
    List<Shared<ServerChatResponse>> listOfQuickMessages;

    void AddMessage(const Shared<ServerChatResponse>& message);
    QuickText InitText(const Shared<ServerChatResponse>& message);
    std::string GetNameColor(int status);
    void Refresh();
    void RemoveAllMessages();
    void OnToggleVisibility(bool show);
    void ToggleVisibility(bool show) {}
};

// What to do about the author of a line.
class ChatPlayerOptionsCtrl : public Component {
public:
    Ref<Label> authorName;
    Ref<SceneObject> buttonMute, buttonReport, container;
    Shared<ServerChatResponse> response;

    void OpenOptions(const Shared<ServerChatResponse>& message, const Vector3& position);
    void CloseOptions();
    void OnMute();
    void OnReport();
    void OnProfile() { CloseOptions(); }
    void OnViewSquad() { CloseOptions(); }
    void OnViewPlayerResult(HandledNetworkResponse& answer);
    void OnDataReceived(HandledNetworkResponse& answer);
};
