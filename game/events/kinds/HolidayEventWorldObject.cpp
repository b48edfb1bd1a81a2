#include "game/events/kinds/HolidayEventWorldObject.h"

#include "game/events/live/EventData.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(HolidayEventWorldObject_LevelObjectPair, level, ball, state)
FIELDS(HolidayEventWorldObject, _eventId, _timer, _explosion, _content, _progressIndicators, _visuals)
OPERATIONS(HolidayEventWorldObject, Init, InitHolidaySpecificData, Open, OnReveal, ToggleHudGlowIndicator, InitForVisit,
           SetForLevel, RevealContent)
FIELDS(AnniversaryEventWorldObject, BASE(HolidayEventWorldObject), _worldOverlay)
FIELDS(EasterEventWorldObject, BASE(HolidayEventWorldObject), _worldOverlay)
FIELDS(XmasEventWorldObject, BASE(HolidayEventWorldObject), _worldOverlay, _rotation)
FIELDS(HalloweenHolo, BASE(HolidayEventWorldObject), _worldOverlay)
FIELDS(SpecialGemRoll, eventData, target, icon)
OPERATIONS(SpecialGemRoll, Init, OnCoreUpgraded, OpenGemRollEvent)
FIELDS(HalloweenGemRoll, target, eventData)
OPERATIONS(HalloweenGemRoll, Init, OnCoreUpgraded, OpenHalloweenGemRoll)

void HolidayEventWorldObject::Init() { UNBUILT; }
void HolidayEventWorldObject::InitForVisit(int level) { UNBUILT; }
bool HolidayEventWorldObject::ReadyForInit() { return UNBUILT; }
void HolidayEventWorldObject::SetForLevel(int level) { UNBUILT; }
void HolidayEventWorldObject::RevealContent() { UNBUILT; }
bool HolidayEventWorldObject::CanBeOpened() { return UNBUILT; }

void AnniversaryEventWorldObject::Init() { UNBUILT; }
void AnniversaryEventWorldObject::InitHolidaySpecificData(int level) { UNBUILT; }
void AnniversaryEventWorldObject::Open() {
    HolidayEventWorldObject::Open();
    UNBUILT;
}
void AnniversaryEventWorldObject::OnReveal() { UNBUILT; }
void AnniversaryEventWorldObject::ToggleHudGlowIndicator(bool state) { UNBUILT; }

void EasterEventWorldObject::Init() { UNBUILT; }
void EasterEventWorldObject::InitHolidaySpecificData(int level) { UNBUILT; }
void EasterEventWorldObject::Open() {
    HolidayEventWorldObject::Open();
    UNBUILT;
}
void EasterEventWorldObject::ToggleHudGlowIndicator(bool state) { UNBUILT; }

void XmasEventWorldObject::Init() { UNBUILT; }
void XmasEventWorldObject::InitHolidaySpecificData(int level) { UNBUILT; }
void XmasEventWorldObject::Open() {
    HolidayEventWorldObject::Open();
    UNBUILT;
}
void XmasEventWorldObject::OnReveal() { UNBUILT; }
void XmasEventWorldObject::ToggleHudGlowIndicator(bool state) { UNBUILT; }

void HalloweenHolo::Init() { UNBUILT; }
void HalloweenHolo::InitHolidaySpecificData(int level) { UNBUILT; }
void HalloweenHolo::Open() {
    HolidayEventWorldObject::Open();
    UNBUILT;
}
void HalloweenHolo::OnReveal() { UNBUILT; }
void HalloweenHolo::ToggleHudGlowIndicator(bool state) { UNBUILT; }

void HalloweenGemRoll::Init() { UNBUILT; }
void HalloweenGemRoll::OpenHalloweenGemRoll() { UNBUILT; }
