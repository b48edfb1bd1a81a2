#pragma once
#include "game/Game.h"

// Opens the chat, and shows how much is unread.
class ChatButton : public Component {
public:
    Ref<SceneObject> notifBubble;
    Ref<Label> textNotifAmount;

    void OnUpdateNotification(int value);
    void OnFirstFrame() override;
};
