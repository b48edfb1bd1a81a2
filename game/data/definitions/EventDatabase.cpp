#include "game/data/definitions/EventDatabase.h"

#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"

ENUM(EventDatabase_OverrideType, Sprite, Color)
FIELDS(EventDatabase, BASE(DataAsset), _events, EventAssetOverrides)
FIELDS(EventDatabase::EventOverrideItem, assetId, type, standardAsset, halloweenAsset, xmasAsset, standardAssetColor,
       halloweenAssetColor, xmasAssetColor)
FIELDS(EventDatabase::Data, items)

void EventDatabase::Parse(const List<Shared<HomeConfig_EventConfig>>& events) { UNBUILT; }
void EventDatabase::ParseEventTypes() { UNBUILT; }
Ptr<EventData> EventDatabase::GetEventDataById(const std::string& id) const { return UNBUILT; }
Ptr<Sprite> EventDatabase::GetSpriteOverrideAsset(const std::string& id) const {
    auto item = EventAssetOverrides.Find([&](auto& entry) { return entry.assetId == id; });
    return item ? item->xmasAsset.Get() : nullptr;
}
Color EventDatabase::GetColorOverrideAsset(const std::string& id) const {
    auto item = EventAssetOverrides.Find([&](auto& entry) { return entry.assetId == id; });
    return item ? item->xmasAssetColor : Color::White;
}
