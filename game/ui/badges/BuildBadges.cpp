/*
 * Holds the part of NotificationRegistry for buildings and decorations. Each body consists of
 * UNBUILT alone, which also stands as the returned value in AvailableBuildingsCount. The saved
 * state passes between these methods as a SavedNotificationDataContainer, given by value to
 * RecheckValues and by const reference to OnInitDecorationNotifications.
 */
#include "game/ui/badges/NotificationRegistry.h"

// What can newly be built, and decorations that were not looked at.

void NotificationRegistry::InitializeBuildNotifications() { UNBUILT; }
void NotificationRegistry::RecalculateBuildNotifications() { UNBUILT; }
void NotificationRegistry::RecheckValues(SavedNotificationDataContainer existingSettings, bool isRecheck) { UNBUILT; }
int NotificationRegistry::AvailableBuildingsCount(Ptr<const BuildingData> data,
                                                  Ptr<const Velmo::Building> building) const {
    return UNBUILT;
}
void NotificationRegistry::SeenBuildItem(int id, ShopSectionType typeSection, Ptr<const BuildingData> bData) {
    UNBUILT;
}
void NotificationRegistry::AddDecorationNotification(const std::string& buildingId) { UNBUILT; }
void NotificationRegistry::OnVisitDecorations() { UNBUILT; }
void NotificationRegistry::OnInitDecorationNotifications(const SavedNotificationDataContainer& settings) { UNBUILT; }
