#include "game/ui/badges/NotificationRegistry.h"

#include "game/ui/badges/NotificationTarget.h"

FIELDS(NotificationSequence, sequenceId, isDynamic, NotificationIds)
FIELDS(NotificationSequenceHandler, Sequences)
FIELDS(SavedNotificationData, id, max, notifs)
FIELDS(SavedNotificationDataContainer, Notifications, decorNotifications)
FIELDS(AllianceWarNotificationStorageItem, warId, regStartedSeen, prepStartedSeen, prepSoonSeen, batStartedSeen,
       batpSoonSeen)
FIELDS(AllianceWarNotificationStorage, items)
FIELDS(ValueBundleNotificationStorage, core, storeVisit, user)
FIELDS(NotificationRegistry, BASE(Component), notificationDatabase)

Ref<NotificationRegistry> NotificationRegistry::Instance;

const NotificationSequence* NotificationSequenceHandler::Find(const std::string& sequenceId) const {
    return UNBUILT;
}
void NotificationSequenceHandler::LogSequencesContainingID(const std::string& id) const {
    for (auto& sequence : Sequences)
        if (sequence.NotificationIds.Contains(id)) Log::Debug(sequence.sequenceId);
}
SavedNotificationData& SavedNotificationDataContainer::GetFirstOrAddDefault(const std::string& id) {
    for (auto& entry : Notifications)
        if (entry.id == id) return entry;
    Notifications.Add({id});
    return Notifications.Last();
}
bool SavedNotificationDataContainer::Contains(const std::string& id) const {
    for (auto& entry : Notifications)
        if (entry.id == id) return true;
    return false;
}

void NotificationRegistry::AddToSequence(const std::string& sequenceId, int amount, int dynamicIndex,
                                         const std::string& dynamicValue, bool excludeDuplicates) {
    UNBUILT;
}
void NotificationRegistry::RemoveFromSequence(const std::string& sequenceId, int amount, int dynamicIndex,
                                              const std::string& dynamicValue) {
    UNBUILT;
}
void NotificationRegistry::RefreshSequence(const std::string& sequenceId, int dynamicIndex,
                                           const std::string& dynamicValue) {
    UNBUILT;
}
void NotificationRegistry::RegisterElement(const std::string& id, NotificationTarget* target) {
    UNBUILT;
}
void NotificationRegistry::UnregisterElement(const std::string& id, NotificationTarget* target) {
    UNBUILT;
}
NotificationTarget* NotificationRegistry::GetTargetObjectById(const std::string& id) const {
    return UNBUILT;
}
void NotificationRegistry::LogFromLibrary(const std::string& buttonId) const {
    UNBUILT;
}
void NotificationRegistry::OnCreated() {
    Instance = this;
}
