#include "game/events/kinds/HolidayEventWorldObject.h"

#include "game/core/hub/GameUI.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(HolidayEventWorldObject, _visuals)
OPERATIONS(HolidayEventWorldObject, Open)
FIELDS(SpecialGemRoll, eventData)
OPERATIONS(SpecialGemRoll, Init, OnCoreUpgraded, OpenGemRollEvent)

void HolidayEventWorldObject::Init() {
    auto runs = [](auto& event) { return event->group == "holiday" && event->active && event->meta.IsObject(); };
    auto event = GameEvents::Events.Find(runs);
    event_ = event && Tutorial::IsDone() ? *event : nullptr;
    Object()->SetActive(bool(event_));
    for (auto& visual : _visuals) visual->SetActive(event_ && visual->name == event_->FormattedKey());
    auto holiday = event_ ? As<HolidayEventData>(event_->LocalData()) : nullptr;
    ToggleHudGlowIndicator(holiday && Player::Inventory()->GetItemCount(holiday->tokenId) > 0);
}
void HolidayEventWorldObject::Open() {
    if (event_ && PrimaryWorldIdentity::CanOpenWorldIcon()) GameUI::GetWindow<UIWindowHolidayEvent>()->Init(event_);
}
// Something waits to be redeemed.
void HolidayEventWorldObject::ToggleHudGlowIndicator(bool state) {
    auto home = GameUI::Home();
    if (home && home->holidayEventEdgeIndicator) home->holidayEventEdgeIndicator->OnManageIndicator(state);
}
