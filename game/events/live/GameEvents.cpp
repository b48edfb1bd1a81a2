#include "game/events/live/GameEvents.h"

FIELDS(RemoveEventResponseRewardContainerItem, item, amount)
FIELDS(RemoveEventResponseRewardContainer, level, items)
FIELDS(GameEvents_RemoveEventResponse, rewards)

Session<List<Shared<EventDataModels_Event>>> GameEvents::Events;
Session<List<Tween>> GameEvents::delayedEventIds;
void GameEvents::InitEvents(const Json& events, bool seenAllEvents) { UNBUILT; }
bool GameEvents::EventIsActive(const std::string& key) { return UNBUILT; }
List<Shared<EventDataModels_Event>> GameEvents::WarEvents() { return UNBUILT; }
void GameEvents::AddEvent(const std::string& key, const Json& data) { UNBUILT; }
void GameEvents::UpdateEvent(const std::string& key, const Json& meta) { UNBUILT; }
void GameEvents::RemoveEvent(const std::string& key, const Json& data) { UNBUILT; }
void GameEvents::UpdateHolidayEventVisuals(const std::string& key) { UNBUILT; }

Session<bool> GameEvents::_eventUpdateRequested = false;
