#include "game/data/definitions/EventDatabase.h"

ENUM(EventDatabase_OverrideType, Sprite, Color)
// TODO fields: _events (EventData)
FIELDS(EventDatabase, BASE(DataAsset), EventAssetOverrides)
FIELDS(EventDatabase::EventOverrideItem, assetId, type, standardAsset, halloweenAsset, xmasAsset, standardAssetColor,
       halloweenAssetColor, xmasAssetColor)
// TODO fields: items (EventDataModels_Event)
FIELDS(EventDatabase::Data)

void EventDatabase::Parse(const List<Shared<HomeConfig_EventConfig>>& events) {
    UNBUILT;
}
void EventDatabase::ParseEventTypes() {
    UNBUILT;
}
EventData* EventDatabase::GetEventDataById(const std::string& id) const {
    return UNBUILT;
}
Sprite* EventDatabase::GetSpriteOverrideAsset(const std::string& id) const {
    auto* item = EventAssetOverrides.Find([&](auto& entry) { return entry.assetId == id; });
    return item ? item->xmasAsset.Get() : nullptr;
}
Color EventDatabase::GetColorOverrideAsset(const std::string& id) const {
    auto* item = EventAssetOverrides.Find([&](auto& entry) { return entry.assetId == id; });
    return item ? item->xmasAssetColor : Color::White;
}
