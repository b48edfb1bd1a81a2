/*
 * Keeps a count for each badge id and passes it to the controls that show it. Callers name a
 * sequence, BadgesOf turns it into badge ids, and AddToSequence or RemoveFromSequence changes
 * their counts before RefreshSequence hands the new numbers to the registered controls. A raise
 * and its lowering must name the same sequence, position and value, or they reach different ids.
 * Counts don't depend on controls, so a badge may be raised before its control exists.
 */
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
FIELDS(NotificationRegistry, notificationDatabase)

Ref<NotificationRegistry> NotificationRegistry::Instance;

Ptr<const NotificationSequence> NotificationSequenceHandler::Find(const std::string& sequenceId) const {
    for (auto& sequence : Sequences)
        if (sequence.sequenceId == sequenceId) return &sequence;
    return nullptr;
}
void NotificationSequenceHandler::LogSequencesContainingID(const std::string& id) const {
    for (auto& sequence : Sequences)
        if (sequence.NotificationIds.Contains(id)) Log::Debug(sequence.sequenceId);
}

SavedNotificationData& SavedNotificationDataContainer::GetFirstOrAddDefault(const std::string& id) {
    for (auto& entry : Notifications)
        if (entry.id == id) return entry;
    // A new entry starts with max and notifs at 0, so the first count of a building takes
    // everything possible as new.
    Notifications.Add({id});
    return Notifications.Last();
}
bool SavedNotificationDataContainer::Contains(const std::string& id) const {
    return Notifications.CountOf([&](auto& entry) { return entry.id == id; }) > 0;
}

void NotificationRegistry::OnCreated() {
    if (Instance && Instance != this) Instance->Destroy();
    Instance = this;
}

// ---- Counting ------------------------------------------------------------------------------------------------------

// The badges of a sequence by name. The id at the dynamic position gets the caller's value; what that is a part of
// counts, too, such as an event's card for its levels.
List<std::string> NotificationRegistry::BadgesOf(const std::string& sequenceId, int dynamicIndex,
                                                 const std::string& dynamicValue) const {
    Ptr<const NotificationSequence> sequence = notificationDatabase ? notificationDatabase->Find(sequenceId) : nullptr;
    if (!sequence) return {};
    List<std::string> badges = sequence->NotificationIds;
    if (!sequence->isDynamic || dynamicIndex < 0 || dynamicIndex >= badges.Count()) return badges;
    // With the id "Army/{0}" and the value "5100" the position gets "Army/5100", and "Army" is
    // added at the end if it isn't listed. An id without "{0}" gives a whole equal to itself, so
    // nothing is added.
    std::string id = badges[dynamicIndex], whole = Replace(id, "/{0}", "");
    badges[dynamicIndex] = Replace(id, "{0}", dynamicValue);
    if (!badges.Contains(whole)) badges.Add(whole);
    return badges;
}

void NotificationRegistry::AddToSequence(const std::string& sequenceId, int amount, int dynamicIndex,
                                         const std::string& dynamicValue, bool excludeDuplicates) {
    List<std::string> badges = BadgesOf(sequenceId, dynamicIndex, dynamicValue);
    // Announced once is enough, even when it was seen since.
    if (excludeDuplicates && dynamicIndex >= 0 && dynamicIndex < badges.Count() &&
        NotificationLibrary.Contains(badges[dynamicIndex]))
        return;
    // The sign of amount doesn't matter, here or in RemoveFromSequence.
    for (auto& id : badges) NotificationLibrary.Need(id) += std::abs(amount);
    RefreshSequence(sequenceId, dynamicIndex, dynamicValue);
}

void NotificationRegistry::RemoveFromSequence(const std::string& sequenceId, int amount, int dynamicIndex,
                                              const std::string& dynamicValue) {
    List<std::string> badges = BadgesOf(sequenceId, dynamicIndex, dynamicValue);
    if (badges.Empty()) return;
    // No more than waits there: the buttons above count for others, too.
    bool isDynamic = dynamicIndex >= 0 && dynamicIndex < badges.Count();
    // The named badge sets the limit, or the last one of the sequence when no position is given.
    // If an item has 1 and its tab 4, lowering by 3 takes 1 from both and leaves 0 and 3, so the
    // tab keeps what other items wait for.
    int waits = NotificationLibrary.Get(isDynamic ? badges[dynamicIndex] : badges.Last(), 0);
    amount = std::min(std::abs(amount), waits);
    // An id that was never raised is not created here, and one that falls to 0 keeps its entry,
    // which is how excludeDuplicates knows that it was announced.
    for (auto& id : badges)
        if (int* count = NotificationLibrary.Find(id)) *count = std::max(*count - amount, 0);
    RefreshSequence(sequenceId, dynamicIndex, dynamicValue);
}

void NotificationRegistry::RefreshSequence(const std::string& sequenceId, int dynamicIndex,
                                           const std::string& dynamicValue) {
    for (auto& id : BadgesOf(sequenceId, dynamicIndex, dynamicValue))
        for (auto& badge : TargetsOf(id)) badge->Refresh(NotificationLibrary.Get(id, 0));
}

void NotificationRegistry::RefreshAll() {
    for (auto& [id, newest] : AllTargets)
        for (auto& badge : TargetsOf(id)) badge->CheckForNotifsIfHas();
}

// ---- The controls that show the counts -----------------------------------------------------------------------------

void NotificationRegistry::RegisterElement(const std::string& id, Ptr<NotificationTarget> target) {
    if (id.empty()) return;
    auto& newest = AllTargets.Need(id);
    auto& older = olderTargets_.Need(id);
    // Registering again must not list a control twice. After A and then B, B is the newest and A
    // is older; when A registers anew, B joins the older ones and A leaves them. The empty
    // reference that a first registration adds is dropped in the next line.
    older.Add(newest);
    older.RemoveAll([&](auto& badge) { return !badge || badge == target; });
    newest = target;
}
// Rows of a list take other ids in the course of time.
List<Ref<NotificationTarget>> NotificationRegistry::TargetsOf(const std::string& id) const {
    List<Ref<NotificationTarget>> targets = olderTargets_.Get(id);
    targets.Add(AllTargets.Get(id));
    // A control stays listed under its former id, so its present Id decides; references that have
    // become empty are left out.
    return targets.Where([&](auto& badge) { return badge && badge->Id == id; });
}
void NotificationRegistry::UnregisterElement(const std::string& id, Ptr<NotificationTarget> target) {
    AllTargets.Remove(id);
}
Ptr<NotificationTarget> NotificationRegistry::GetTargetObjectById(const std::string& id) const {
    return AllTargets.Get(id);
}
void NotificationRegistry::LogFromLibrary(const std::string& buttonId) const {
    if (const int* count = NotificationLibrary.Find(buttonId)) Log::Error(Format("LogFromLibrary: {0}", *count));
}
