#include "game/ui/badges/NotificationTarget.h"

FIELDS(NotificationTarget, BASE(Component), NoActionRegister, DynamicRegister, isText, isSupportPluralNouns, textToFill,
       Id, extraCheck, excludeCase, ExcludeId, AnimForState, PluralNounsKey, SingularNounKey, notificationParent,
       notificationText, dontChangeTextSize)
FIELDS(NotificationEffect, BASE(Component), disableKey)

void NotificationTarget::Refresh(int amount) {
    UNBUILT;
}
void NotificationTarget::CheckForNotifsIfHas() {
    UNBUILT;
}
void NotificationTarget::RegisterWithId(const std::string& id) {
    UNBUILT;
}
void NotificationTarget::LaunchEffect() {
    UNBUILT;
}
void NotificationTarget::OnEnabled() {
    UNBUILT;
}
void NotificationTarget::OnFirstFrame() {
    UNBUILT;
}
void NotificationTarget::OnDisabled() {
    UNBUILT;
}

void NotificationEffect::SetNotificationState(const std::string& key, bool state) {
    UNBUILT;
}
void NotificationEffect::OnEnabled() {
    UNBUILT;
}
void NotificationEffect::OnFirstFrame() {
    UNBUILT;
}
void NotificationEffect::OnDisabled() {
    UNBUILT;
}
