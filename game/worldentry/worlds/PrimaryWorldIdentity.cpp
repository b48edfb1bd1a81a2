#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/events/kinds/HolidayEventWorldObject.h"
#include "game/world/objects/Environment.h"
#include "game/worldentry/districts/DeliveryArea.h"
#include "game/worldentry/districts/NewsDisplay.h"

FIELDS(PrimaryWorldIdentity, BASE(WorldIdentity), NewsObject, nightEffect, misc, dockArea, dockEnviroment, newsButton,
       newsDisplay, holidayEvent, SpecialGemRollEvent, notificationCanvases)
OPERATIONS(PrimaryWorldIdentity, OnShowDeliveryScreen, OnShowDeliveryInfo, OpenNews)
FIELDS(GroundChanger, SwapDelay, Materials, Particles, plane, PlaneWhereThereSupposedToBeAHole)

void PrimaryWorldIdentity::InitializeEvents() { UNBUILT; }
void PrimaryWorldIdentity::InitializeGemRollEvent() { UNBUILT; }
bool PrimaryWorldIdentity::SpecialGemRollIsActive(std::string& currentId) const { return UNBUILT; }
void PrimaryWorldIdentity::InitHolidayEventForVisit(int level) { UNBUILT; }
bool PrimaryWorldIdentity::CanOpenWorldIcon() { return UNBUILT; }
void PrimaryWorldIdentity::OnWorldChanged(WorldSettingsData settings) { UNBUILT; }
void PrimaryWorldIdentity::OnShowDeliveryScreen() { UNBUILT; }
void PrimaryWorldIdentity::OnShowDeliveryInfo() { UNBUILT; }
void PrimaryWorldIdentity::OpenNews() { UNBUILT; }
void PrimaryWorldIdentity::ToggleNightElements(bool active) { UNBUILT; }
void PrimaryWorldIdentity::ToggleNews(bool state) { UNBUILT; }
void PrimaryWorldIdentity::ToggleDeliveryArea(bool state) { UNBUILT; }
void PrimaryWorldIdentity::OnEnabled() {
    WorldIdentity::OnEnabled();
    UNBUILT;
}
void PrimaryWorldIdentity::OnFirstFrame() { UNBUILT; }

void GroundChanger::SetLevel(int level, bool withEffect) { UNBUILT; }
void GroundChanger::OnCreated() { _instance = this; }
