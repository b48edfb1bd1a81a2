#include "game/gear/ui/UIBetterGearNotification.h"

#include "game/combat/sim/records/Kinds.h"

FIELDS(UIBetterGearNotification, BASE(Component), _attachmentType)

void UIBetterGearNotification::OnAttachmentAdded(const Shared<AttachmentServerData>& piece) { UNBUILT; }
bool UIBetterGearNotification::IsBetter(const Shared<AttachmentServerData>& piece) { return UNBUILT; }
void UIBetterGearNotification::Refresh(Ptr<CharacterData> hero) { UNBUILT; }
bool UIBetterGearNotification::HasBetterGear(Ptr<CharacterData> hero, CapoAttachmentType slot) { return UNBUILT; }
void UIBetterGearNotification::SetHomeNotificationPrefsState(CapoClassType heroClass, CapoAttachmentType slot,
                                                             bool state) {
    UNBUILT;
}
bool UIBetterGearNotification::GetHomeNotificationPrefsState(CapoClassType heroClass, CapoAttachmentType slot) {
    return UNBUILT;
}
void UIBetterGearNotification::OnClearAttachmentNotifications() { UNBUILT; }
bool UIBetterGearNotification::HasAnyUnclearedNotifications() { return UNBUILT; }
void UIBetterGearNotification::SetHasHomeNotification(bool value) { UNBUILT; }
