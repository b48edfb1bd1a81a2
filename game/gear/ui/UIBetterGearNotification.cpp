/*
 * Finds out whether unworn gear would improve on what a hero wears, for a badge on a slot and one
 * on the home screen. The slot badge is worked out anew at each refresh. The home badge follows
 * events: an added piece that beats its rivals sets a stored flag for its hero class and slot, and
 * a removed piece clears that flag once no hero of the class has better gear. A session flag sums
 * up the stored ones and passes changes to the badge registry.
 */
#include "game/gear/ui/UIBetterGearNotification.h"

#include "engine/files/Settings.h"
#include "game/army/HeroesManager.h"
#include "game/core/hub/Managers.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/gear/equipment/AttachmentData.h"
#include "game/gear/equipment/AttachmentManager.h"
#include "game/gear/equipment/AttachmentServerData.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/badges/NotificationTarget.h"

FIELDS(UIBetterGearNotification, _attachmentType)

static Ptr<AttachmentManager> Gear() { return Managers::Attachments(); }

// ---- The badge of a slot

void UIBetterGearNotification::Refresh(Ptr<CharacterData> hero) {
    if (auto badge = Object()->Get<NotificationTarget>()) badge->Refresh(HasBetterGear(hero, _attachmentType));
}
// An empty slot counts as rating 0. The comparison is strict: with 120 worn, a spare piece of 120
// doesn't count, but one of 121 does, if it is unassigned and the hero may wear it. The reason
// text is dropped.
bool UIBetterGearNotification::HasBetterGear(Ptr<CharacterData> hero, CapoAttachmentType slot) {
    if (!hero->IsAvailableForUser()) return false;
    auto worn = Gear()->GetAttachmentServerDataByID(hero->ServerItem()->GetAssignedAttachment(slot));
    int rating = worn ? worn->InventoryRating() : 0;
    std::string reason;
    return Gear()->GetAviableAttachments(hero->ClassType(), slot).Any([&](auto& piece) {
        return piece->InventoryRating() > rating && !piece->IsAssigned() && piece->CanAssignForCapo(hero, reason);
    });
}

// ---- The badge of the home screen

bool UIBetterGearNotification::IsBetter(const Shared<AttachmentServerData>& piece) {
    auto definition = piece->attachmentData();
    if (!definition) return false;
    auto rivals = Gear()->GetAviableAttachments(definition->compatibleCapoClass, piece->Type());
    // Equal ratings stay as rivals: for a new piece of 50, one of 40 is dropped and another of 50
    // is kept. The piece itself is taken out by id, or it would be its own rival.
    rivals.RemoveAll(
        [&](auto& other) { return other->id == piece->id || other->InventoryRating() < piece->InventoryRating(); });
    std::string reason;
    bool fitsSomebody = false;
    for (auto& hero : Database::Characters()->GetHeroDatas(definition->compatibleCapoClass)) {
        if (!hero->IsAvailableForUser() || !piece->CanAssignForCapo(hero, reason)) continue;
        // One available hero who could wear both the piece and a rival settles it as not better,
        // even if an earlier hero had no rival for it.
        if (rivals.Any([&](auto& other) { return other->CanAssignForCapo(hero, reason); })) return false;
        fitsSomebody = true;
    }
    return fitsSomebody;
}
void UIBetterGearNotification::OnAttachmentAdded(const Shared<AttachmentServerData>& piece) {
    if (!IsBetter(piece)) return;
    SetHasHomeNotification(true);
    SetHomeNotificationPrefsState(piece->attachmentData()->compatibleCapoClass, piece->Type(), true);
}
void UIBetterGearNotification::OnAttachmentRemoved(const Shared<AttachmentServerData>& piece) {
    auto definition = piece->attachmentData();
    if (!definition) return;
    // The flag covers a whole class and slot, so one hero with something better keeps it. Other
    // pairs may still be set, hence the home flag is worked out anew at the end instead of just
    // being cleared.
    for (auto& hero : Database::Characters()->GetHeroDatas(definition->compatibleCapoClass))
        if (HasBetterGear(hero, piece->Type())) return;
    SetHomeNotificationPrefsState(definition->compatibleCapoClass, piece->Type(), false);
    UpdateHomeNotificationState();
}

static std::string Key(CapoClassType heroClass, CapoAttachmentType slot) {
    return "attachmentNotif_" + ToText(heroClass) + "_" + ToText(slot);
}
void UIBetterGearNotification::SetHomeNotificationPrefsState(CapoClassType heroClass, CapoAttachmentType slot,
                                                             bool state) {
    engine::Settings::SetInt(Key(heroClass, slot), state);
}
bool UIBetterGearNotification::GetHomeNotificationPrefsState(CapoClassType heroClass, CapoAttachmentType slot) {
    return engine::Settings::Int(Key(heroClass, slot)) == 1;
}

// Clearing and searching go through these 3 by 3 pairs. A further class or slot needs an entry
// here, or its flag could be set without being found.
static constexpr CapoClassType Classes[] = {CapoClassType::Assault, CapoClassType::Support, CapoClassType::Tank};
static constexpr CapoAttachmentType Slots[] = {CapoAttachmentType::WEAPON, CapoAttachmentType::TORSO,
                                               CapoAttachmentType::LEGS};

void UIBetterGearNotification::OnClearAttachmentNotifications() {
    for (auto heroClass : Classes)
        for (auto slot : Slots) SetHomeNotificationPrefsState(heroClass, slot, false);
}
bool UIBetterGearNotification::HasAnyUnclearedNotifications() {
    for (auto heroClass : Classes)
        for (auto slot : Slots)
            if (GetHomeNotificationPrefsState(heroClass, slot)) return true;
    return false;
}
void UIBetterGearNotification::SetHasHomeNotification(bool value) {
    // Repeated values stop here, so several better pieces in a row add 1 to the sequence once.
    if (_hasHomeNotification == value) return;
    _hasHomeNotification = value;
    auto badges = NotificationRegistry::Instance;
    if (!badges) return;
    value ? badges->AddToSequence("better_gear", 1) : badges->RemoveFromSequence("better_gear", 1);
}
