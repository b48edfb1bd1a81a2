/*
 * Works out how many buildings became possible since the last check and which given decorations
 * are unseen. The saved record holds, by building kind, the possible number at that check and how
 * many of those wait. InitializeBuildNotifications raises all that waits, as nothing is shown yet;
 * RecalculateBuildNotifications passes on just the differences, so it relies on that first run.
 */
#include "game/core/storage/FileSaveManager.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/shop/ShopSections.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

// What can newly be built, and decorations that were not looked at.

using Saved = SavedNotificationDataContainer;
static constexpr const char* File = "BuildNotifications";
static constexpr const char* Decorations = "build_decor";
static constexpr int Item = 2;  // whose badge names the building

static std::string SequenceOf(const BuildingData& kind) {
    static const Map<BuildingGroup, std::string> sequences = {
        {BuildingGroup::Resource, "build_production"}, {BuildingGroup::Manager, "build_production"},
        {BuildingGroup::Defence, "build_defenses"},    {BuildingGroup::Walls, "build_defenses"},
        {BuildingGroup::Army, "build_army"},           {BuildingGroup::Traps, "build_traps"},
    };
    return sequences.Get(kind.buildingGroup(), "");
}
// Must agree with the choice by group: RecheckValues raises a badge by the building's group and
// SeenBuildItem lowers it by shop section, so two different names would leave it standing.
static std::string SequenceOf(ShopSectionType section) {
    static const Map<ShopSectionType, std::string> sequences = {
        {ShopSectionType::Resources, "build_production"},
        {ShopSectionType::Army, "build_army"},
        {ShopSectionType::Defenses, "build_defenses"},
        {ShopSectionType::Traps, "build_traps"},
    };
    return sequences.Get(section, "");
}

// Of these one waits, however many there may be.
static bool ComesInNumbers(const BuildingData& kind) {
    return kind.buildingGroup() == BuildingGroup::Walls || kind.buildingGroup() == BuildingGroup::Traps;
}

void NotificationRegistry::InitializeBuildNotifications() {
    auto saved = FileSaveManager::LoadSettings<Saved>(File);
    OnInitDecorationNotifications(saved);
    // The record also carries the decorations, which must stay in it because RecheckValues saves
    // it whole.
    RecheckValues(saved, false);
}
void NotificationRegistry::RecalculateBuildNotifications() {
    RecheckValues(FileSaveManager::LoadSettings<Saved>(File), true);
}

int NotificationRegistry::AvailableBuildingsCount(Ptr<const BuildingData> data,
                                                  Ptr<const Velmo::Building> building) const {
    // Without headquarters the number for level 1 is taken. The result can fall below 0 when more
    // stand than are available; RecheckValues lifts it to 0.
    return data->GetAvailableCount(building ? building->level() : 1) - Player::PrimaryWorld()->GetBuildingCount(data);
}

// Each one more that can be built waits to be seen; what was built meanwhile doesn't.
static void Recount(SavedNotificationData& entry, int available) {
    // With max 3 and notifs 1, an available 5 makes 1 + 2 = 3 wait. If available then falls to 2,
    // notifs is cut to 2, since no more can wait than can be built.
    int more = available - std::exchange(entry.max, available);
    entry.notifs = more > 0 ? entry.notifs + more : Clamp(entry.notifs, 0, available);
}

void NotificationRegistry::RecheckValues(Saved existingSettings, bool isRecheck) {
    auto headquarters = Player::PrimaryWorld()->GetBuildingByType(BuildingType::VelmoHeadquarters);
    for (auto& kind : Database::Buildings()->AllBuildings) {
        if (!kind->IncludeInNotifCheck()) continue;
        SavedNotificationData& entry = existingSettings.GetFirstOrAddDefault(kind->id());
        std::string sequence = SequenceOf(*kind);
        if (sequence.empty()) continue;
        // At the start the badges are empty, so the whole number is raised; later they show what
        // the record held before this count.
        int shown = isRecheck ? entry.notifs : 0;
        int possible = std::max(AvailableBuildingsCount(kind, headquarters), 0);
        // Walls and traps go in as 0 or 1: if 10 are possible and then 25, both count as 1 and
        // nothing new is raised until the number has been 0.
        Recount(entry, ComesInNumbers(*kind) ? std::min(possible, 1) : possible);
        int change = entry.notifs - shown;
        if (change > 0) AddToSequence(sequence, change, Item, entry.id);
        if (change < 0) RemoveFromSequence(sequence, change, Item, entry.id);
    }
    FileSaveManager::SaveRecord(existingSettings, File);
}

void NotificationRegistry::SeenBuildItem(int id, ShopSectionType typeSection, Ptr<const BuildingData> bData) {
    auto saved = FileSaveManager::LoadSettings<Saved>(File);
    if (saved.Contains(ToText(id))) {
        // max stays as it is, so the same buildings aren't announced again at the next check.
        int waited = std::exchange(saved.GetFirstOrAddDefault(id).notifs, 0);
        std::string sequence = SequenceOf(typeSection);
        if (waited > 0 && !sequence.empty()) RemoveFromSequence(sequence, waited, Item, ToText(bData->id()));
    }
    FileSaveManager::SaveRecord(saved, File);
}

// ---- Decorations that the player was given -------------------------------------------------------------------------

void NotificationRegistry::AddDecorationNotification(const std::string& buildingId) {
    auto saved = FileSaveManager::LoadSettings<Saved>(File);
    saved.decorNotifications.Add(buildingId);
    AddToSequence(Decorations, 1, Item, buildingId);
    FileSaveManager::SaveRecord(saved, File);
}
void NotificationRegistry::OnVisitDecorations() {
    auto saved = FileSaveManager::LoadSettings<Saved>(File);
    // An id given twice is listed twice, and each entry takes back the 1 that it raised.
    for (auto& id : saved.decorNotifications) RemoveFromSequence(Decorations, 1, Item, id);
    saved.decorNotifications.Clear();
    FileSaveManager::SaveRecord(saved, File);
}
void NotificationRegistry::OnInitDecorationNotifications(const Saved& settings) {
    for (auto& id : settings.decorNotifications) AddToSequence(Decorations, 1, Item, id);
}
