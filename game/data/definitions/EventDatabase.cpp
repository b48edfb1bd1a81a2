/*
 * Fills the definitions of live events with their texts and groups, then lets each event read its
 * own settings, and finds events and their seasonal graphics by id. Parse applies the
 * configuration first and ends by calling ParseEventTypes, which reads a stored file for each
 * event. The lookups scan their lists from the front, so the first of two equal ids wins.
 */
#include "game/data/definitions/EventDatabase.h"

#include "game/data/config/DataStorageInterface.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"

ENUM(EventDatabase_OverrideType, Sprite, Color)
FIELDS(EventDatabase, BASE(DataAsset), _events, EventAssetOverrides)
FIELDS(EventDatabase::EventOverrideItem, assetId, type, standardAsset, halloweenAsset, xmasAsset, standardAssetColor,
       halloweenAssetColor, xmasAssetColor)
FIELDS(EventDatabase::Data, items)

void EventDatabase::Parse(const List<Shared<HomeConfig_EventConfig>>& events) {
    for (auto& event : _events) {
        // These derived keys stand when no configuration entry has the id as its key: an event
        // "raid" then gets "raid_name" and "raid_description" and keeps the group it had.
        event->name = event->id + "_name";
        event->description = event->id + "_description";
        auto config = events.Find([&](auto& entry) { return entry->key == event->id; });
        if (!config) continue;
        event->name = (*config)->name;
        event->description = (*config)->description;
        event->group = (*config)->group;
    }
    ParseEventTypes();
}
void EventDatabase::ParseEventTypes() {
    for (auto& event : _events)
        Guard("event " + event->id, [&] {
            // Ids with "war" anywhere in them share wars/data.json, while "raid" reads
            // events/types/raid.json.
            bool isWar = Contains(event->id, "war");
            auto text = DataStorageInterface::ReadPersistentFile(isWar ? "wars/data.json"
                                                                       : "events/types/" + event->id + ".json");
            // With an empty text the event keeps its present settings.
            if (!text.empty()) event->Parse(text);
        });
}
Ptr<EventData> EventDatabase::GetEventDataById(const std::string& id) const {
    for (auto& event : _events)
        if (event->id == id) return event;
    return nullptr;
}
Ptr<Sprite> EventDatabase::GetSpriteOverrideAsset(const std::string& id) const {
    auto item = EventAssetOverrides.Find([&](auto& entry) { return entry.assetId == id; });
    return item ? item->xmasAsset.Get() : nullptr;
}
Color EventDatabase::GetColorOverrideAsset(const std::string& id) const {
    auto item = EventAssetOverrides.Find([&](auto& entry) { return entry.assetId == id; });
    return item ? item->xmasAssetColor : Color::White;
}
