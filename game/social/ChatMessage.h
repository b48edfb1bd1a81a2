#pragma once
#include "game/social/ChatRecords.h"

class UIChatRequest;
class UIGameButton;
class UIPlayerBanner;
struct HandledNetworkResponse;

// One line of a chat room: a bubble, a notice, or a request with buttons. Each kind has a template of its own, with
// those of the elements that it needs.
class ChatMessage : public Component {
public:
    Shared<ServerChatResponse> assignedData;
    Ref<UIPlayerBanner> playerBanner;
    Ref<Label> text, time;
    Ref<UIChatRequest> unitDonationRequest;
    Ref<UIGameButton> accept, decline;  // of who wants to join
    Ref<Label> percent;                 // of a shared battle
    List<Ref<SceneObject>> stars;
    Ref<Label> target, attacks;  // of a family's revenge
    Ref<UIGameButton> visit, avenge;

    static std::string LookOf(const ServerChatResponse& message);               // the name of its template
    void Initialize(const Shared<ServerChatResponse>& message, int times = 1);  // said so many times in a row
    static void Watch(const ServerChatResponse& message);                       // the battle that it shares
    void UpdateTime();
    void OnButtonInfo();
    void OnButtonText();
    void OnButtonAcceptJoinReq() { AnswerJoinRequest(true); }
    void OnButtonDecleJoinReq() { AnswerJoinRequest(false); }
    void OnButtonWatchReplay() { Watch(*assignedData); }
    void OnButtonReplayOptions();
    void OnButtonFamilyRevengeVisit();
    void OnButtonFamilyRevenge();

private:
    void CompleteAuthor();
    void Write(const std::string& line);
    void ShowReplay();
    void ShowRevenge();
    void AnswerJoinRequest(bool accepted);
};
