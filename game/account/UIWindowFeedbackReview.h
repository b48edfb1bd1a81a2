#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;

class UIWindowFeedbackReview : public UIWindow {
public:
    UIWindowFeedbackReview();
};

// What the player has to say about the game.
class UIFeedbackReviewView : public UIView {
public:
    Ref<TextInput> inputField;
    Ref<Label> charCount;

    void OnOpen() override;
    void UpdateCharLimit();
    void OnSendMessage();
    void OnLaterPressed();
    void OnSendMessageResultData(HandledNetworkResponse& response);
};
