#pragma once
#include "game/Game.h"

class UIGameButton;
class UIProgress;
struct ServerChatResponse;

// The part of a chat message that lets others give.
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
};
