#include "game/social/ChatButton.h"

FIELDS(ChatButton, notifBubble, textNotifAmount, didSubscribe)
OPERATIONS(ChatButton, OnUpdateNotification, OnShowChat)
void ChatButton::OnUpdateNotification(int value) { UNBUILT; }
void ChatButton::OnShowChat() { UNBUILT; }
void ChatButton::OnFrame() { UNBUILT; }
void ChatButton::OnDisabled() { UNBUILT; }
