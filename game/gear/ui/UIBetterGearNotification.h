/*
 * A component for the slot badge, with static functions that keep the home badge. The statics
 * share one session flag and the stored flags by class and slot; an instance adds just the slot it
 * looks at.
 */
#pragma once
#include "game/Game.h"

class CharacterData;
struct AttachmentServerData;
enum class CapoAttachmentType;
enum class CapoClassType;

// The badges that say that a hero could wear something better.
class UIBetterGearNotification : public Component {
public:
    CapoAttachmentType _attachmentType{};
    inline static Session<bool> _hasHomeNotification = false;

    static void OnAttachmentAdded(const Shared<AttachmentServerData>& piece);
    static void OnAttachmentRemoved(const Shared<AttachmentServerData>& piece);
    static bool IsBetter(const Shared<AttachmentServerData>& piece);
    void Refresh(Ptr<CharacterData> hero);
    static bool HasBetterGear(Ptr<CharacterData> hero, CapoAttachmentType slot);
    static void SetHomeNotificationPrefsState(CapoClassType heroClass, CapoAttachmentType slot, bool state);
    static bool GetHomeNotificationPrefsState(CapoClassType heroClass, CapoAttachmentType slot);
    static void OnClearAttachmentNotifications();
    static bool HasAnyUnclearedNotifications();
    // Brings the session flag in line with the stored ones, so it has to run after those have
    // changed.
    static void UpdateHomeNotificationState() { SetHasHomeNotification(HasAnyUnclearedNotifications()); }
    static bool HasHomeNotification() { return _hasHomeNotification; }
    static void SetHasHomeNotification(bool value);
};
