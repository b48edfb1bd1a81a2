/*
 * Holds the part of NotificationRegistry for live events and alliance wars. The methods for event
 * cards and for redeeming pass their work on to AddToSequence and RemoveFromSequence, which keep
 * the counts by sequence name. The other bodies consist of UNBUILT.
 */
#include "game/ui/badges/NotificationRegistry.h"

// What waits in the live events and in alliance wars.

void NotificationRegistry::OnTimeToInitializeNotifs() { UNBUILT; }
// Adds one to the event's own entry in the shared "event_center" sequence. The id keeps the events
// apart, so one can be taken off without touching the rest.
void NotificationRegistry::AddEventCenterNotif(const std::string& id) { AddToSequence("event_center", 1, 2, id); }
// Has to name the same sequence, amount, number and id as AddEventCenterNotif; with any of them
// different it would not undo what was added.
void NotificationRegistry::RemoveEvenCenterNotif(const std::string& id) {
    RemoveFromSequence("event_center", 1, 2, id);
}
void NotificationRegistry::CheckEventNotifs() { UNBUILT; }
void NotificationRegistry::AddHolidayEventNotif(const std::string& eventId, int amount) { UNBUILT; }
// Each holiday has a sequence of its own, named after its key: "xmas_tree_event" gives
// "xmas_tree_event_redeem". One call takes off one, so 3 waiting become 2.
void NotificationRegistry::RemoveHolidayEventNotif(const std::string& eventId) {
    RemoveFromSequence(eventId + "_redeem", 1);
}
void NotificationRegistry::CheckGatherEventNotification(const Shared<EventDataModels_Event>& item) { UNBUILT; }
void NotificationRegistry::CheckDiceRollNotifs(const Shared<EventDataModels_Event>& item) { UNBUILT; }
void NotificationRegistry::OnSpinDice() { UNBUILT; }
void NotificationRegistry::CheckGemRollNotifs(const Shared<EventDataModels_Event>& ev, const Json& data) { UNBUILT; }
void NotificationRegistry::ForceGemRollNotif() { UNBUILT; }
void NotificationRegistry::ClearGemRollNotifications() { UNBUILT; }
void NotificationRegistry::CheckXmasChallangeNotifications(const Json& data) { UNBUILT; }
void NotificationRegistry::OnClaimXmasImage(int index) { UNBUILT; }
void NotificationRegistry::OnCompleXmasTask(int index, const std::string& key) { UNBUILT; }

void NotificationRegistry::EnsureKeys(const std::string& warId) { UNBUILT; }
void NotificationRegistry::CheckAllianceWarNotifications() { UNBUILT; }
void NotificationRegistry::OnOpenedAllianceWar(const std::string& warId) { UNBUILT; }
void NotificationRegistry::OnWarEnded(const std::string& warId) { UNBUILT; }
int64_t NotificationRegistry::GetRegStartDate(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetRegEndDate(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetPrepPhaseStart1HourBefore(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetPrepPhaseStart(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetPrepPhaseEnd(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetBatPhaseStart1HourBefore(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetBatPhaseStart(const WarMeta& meta) const { return UNBUILT; }
int64_t NotificationRegistry::GetBatPhaseEnd(const WarMeta& meta) const { return UNBUILT; }
