/*
 * Declares the chat line for a unit request, whose button does nothing until Init has set an
 * action for it.
 */
#pragma once
#include "game/Game.h"

class UIGameButton;
class UIProgress;
struct ServerChatResponse;

// Somebody's request for units, that others can answer.
class UIChatRequest : public Component {
public:
    Ref<Label> _txtDescription, _txtButton;
    Ref<UIProgress> _progress;
    Ref<UIGameButton> _button;

    Shared<ServerChatResponse> _data;
    std::function<void()> onClickAction;

    void Init(const Shared<ServerChatResponse>& data);
    void OnClick() {
        if (onClickAction) onClickAction();
    }

private:
    void Donate();
};
