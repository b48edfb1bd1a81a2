#pragma once
#include "game/Game.h"

class UIGameButton;

// A question inside the chat panel.
class UIAlertChatView : public Component {
public:
    Ref<Label> _headerText, _descriptionText, _positiveText, _negativeText;
    Ref<UIGameButton> _buttonYellow, _buttonCancel;
    std::function<void(bool)> _responseCallback;

    void Open(const std::string& positiveText, const std::string& negativeText, const std::string& headerText,
              const std::string& descriptionText, std::function<void(bool)> responseCallback);
    void OnClick() { Answer(true); }
    void OnCancel() { Answer(false); }
    void OnDisabled() override { Object()->SetActive(false); }  // a chat that closes takes its question along

private:
    void Answer(bool yes);
};
