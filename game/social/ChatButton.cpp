/*
 * Follows the chat's unread count from its first frame on and shows it in a bubble, which stays
 * hidden at 0.
 */
#include "game/social/ChatButton.h"

#include "game/social/ChatManager.h"

FIELDS(ChatButton, notifBubble, textNotifAmount)

void ChatButton::OnFirstFrame() {
    Component::OnFirstFrame();
    ChatManager::Instance->chatNotificationDelegate.Add(this, &ChatButton::OnUpdateNotification);
    OnUpdateNotification(0);
}
void ChatButton::OnUpdateNotification(int value) {
    notifBubble->SetActive(value > 0);
    textNotifAmount->SetText(ToText(value));
}
