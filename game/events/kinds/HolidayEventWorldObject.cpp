#include "game/events/kinds/HolidayEventWorldObject.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EventDatabase.h"
#include "game/data/player/Player.h"
#include "game/events/kinds/UIWindowGemRollEvent.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/events/live/GameEvents.h"
#include "game/gear/items/InventoryInfo.h"
#include "game/hud/HomeUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/tutorial/Tutorial.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/ui/badges/NotificationRegistry.h"
#include "game/ui/effects/ScreenEdge.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/worldentry/worlds/PrimaryWorldIdentity.h"

FIELDS(HolidayEventWorldObject, _visuals)
OPERATIONS(HolidayEventWorldObject, Open)
FIELDS(HalloweenGemRoll)
OPERATIONS(HalloweenGemRoll, OpenHalloweenGemRoll)
FIELDS(SpecialGemRoll, eventId, eventData)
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

// ---- Rolls for sapphires -------------------------------------------------------------------------------------------

static void AskForEvents() {
    auto take = [](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return;
        NotificationRegistry::Instance->ClearGemRollNotifications();
        GameEvents::InitEvents(answer.responseObject["items"]);
    };
    Network::HandledRequest()->Request("GetAllEvents", New<DataPacket>(), Free(take), false);
}
void HalloweenGemRoll::Init() {
    Tweens::Cancel(std::exchange(lastId, -1));
    auto runs = [](auto& event) { return event->group == "gems" && event->active && event->meta.IsObject(); };
    auto event = GameEvents::Events.Find(runs);
    event_ = event && Tutorial::IsDone() ? *event : nullptr;
    Object()->SetActive(bool(event_));
    auto definition = event_ ? event_->LocalData() : nullptr;
    bool isFree = definition && Player::HeadquarterLevel() >= definition->requiredCoreLevel &&
                  event_->GetMeta<EventDataModels::GemRollMeta>()->currentRoll == 0;
    auto home = GameUI::Home();
    if (home && home->casinoEdgeIndicator) home->casinoEdgeIndicator->OnManageIndicator(isFree);
    if (int seconds = event_ ? event_->SecondsUntilEnd() : 0; seconds > 0)
        lastId = Tweens::After(float(seconds + 1), this, [] { AskForEvents(); });
}
void HalloweenGemRoll::OpenHalloweenGemRoll() {
    auto lessons = Tutorial::Instance();
    bool isAllowed = !lessons || lessons->CanPress("WorldHalloweenGemEvent");
    if (!event_ || !isAllowed || !PrimaryWorldIdentity::CanOpenWorldIcon()) return;
    int needed = event_->LocalData()->requiredCoreLevel;
    if (Player::HeadquarterLevel() < needed)
        return SystemMessages::AddWarningMessage(LocalizationManager::GetLocalizedValue("req_hq_level", needed));
    GameUI::GetWindow<UIWindowGemRollEvent>()->Init(event_)->Open();
}

void SpecialGemRoll::Init() {
    if (!eventData) eventData = As<GemRollEventData>(Database::Events()->GetEventDataById(eventId));
    Object()->SetActive(false);
}
