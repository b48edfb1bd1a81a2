#pragma once
#include "game/social/ChatRecords.h"

class UIGameButton;

// The last lines of the chat, on the home screen, for a while after each new one.
class UIQuickChat : public Component {
public:
    struct QuickText {
        std::string speaker, content, middle;
    };
    static constexpr int MostLines = 3;
    static constexpr float ShownFor = 8;      // seconds
    static constexpr float LeastWidth = 300;  // upright it hasn't; the chat's button shows the newest line, too

    Ref<CanvasGroup> canvasGroup;
    Ref<SceneObject> parent;
    Ref<Label> lineTemplate;
    List<Ref<Label>> lines;  // each shows the message with its number
    List<Shared<ServerChatResponse>> listOfQuickMessages;

    void AddMessage(const Shared<ServerChatResponse>& message);
    static QuickText InitText(const ServerChatResponse& message);
    static std::string GetNameColor(int status);
    void Refresh();
    void RemoveAllMessages();
    void OnToggleVisibility(bool show);
    void OnCreated() override;
};

// What to do about the author of a line.
class ChatPlayerOptionsCtrl : public Component {
public:
    Ref<Label> authorName;
    Ref<UIGameButton> buttonMute, buttonReport;
    Ref<SceneObject> container;
    Shared<ServerChatResponse> response;

    void OpenOptions(const Shared<ServerChatResponse>& message, const Vector3& position);
    void CloseOptions();
    void OnMute();
    void OnReport();
    void OnFrame() override;

private:
    Shared<ServerChatResponse> pressedAway_;  // by the finger that is down: it doesn't open it again
};
