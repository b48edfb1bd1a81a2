#pragma once
#include "game/Game.h"

struct EventDataModels_Event;

struct RemoveEventResponseRewardContainerItem {
    std::string item;
    int amount = 0;
};
struct RemoveEventResponseRewardContainer {
    int level = 0;
    List<Shared<RemoveEventResponseRewardContainerItem>> items;
};
struct GameEvents_RemoveEventResponse {  // what the server granted when an event closed
    List<Shared<RemoveEventResponseRewardContainer>> rewards;
};

// The live events, from the home data and the server's pushes. Each change moves the badges and what the base and the
// open windows show of it.
struct GameEvents {
    using RemoveEventResponse = GameEvents_RemoveEventResponse;

    static Session<List<Shared<EventDataModels_Event>>> Events;
    static Session<List<int>> delayedEventIds;  // for each event's next start, and the end of those that run

    static void InitEvents(const Json& events);
    static void ReadAgain();                            // from the server: something has begun or ended
    static bool EventIsActive(const std::string& key);  // whatever its state; a part of the key is enough
    static Shared<EventDataModels_Event> FindEvent(const std::string& key);
    static List<Shared<EventDataModels_Event>> WarEvents();
    static void AddEvent(const std::string& key, const Json& data);
    static void UpdateEvent(const std::string& key, const Json& meta);
    static void RemoveEvent(const std::string& key, const Json& data);
    static void UpdateHolidayEventVisuals(const std::string& key);
};
