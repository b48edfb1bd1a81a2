/*
 * Declares the list of live events and the table of pictures and colours that stand in for others
 * by season. Parse fills in the events, and the getters find an event or an override by its id.
 */
#pragma once
#include "game/Game.h"

struct EventDataModels_Event;
class EventData;
struct HomeConfig_EventConfig;

enum class EventDatabase_OverrideType { Sprite = 0, Color = 1 };

// The kinds of live events, and what the season changes on screens.
class EventDatabase : public DataAsset {
public:
    struct EventOverrideItem {
        std::string assetId;
        EventDatabase_OverrideType type = EventDatabase_OverrideType::Sprite;
        Ref<Sprite> standardAsset;
        Ref<Sprite> halloweenAsset;
        Ref<Sprite> xmasAsset;
        Color standardAssetColor;
        Color halloweenAssetColor;
        Color xmasAssetColor;

        // The type tells which set of three fields counts, the sprites or the colours.
        bool IsSprite() const { return type == EventDatabase_OverrideType::Sprite; }
        bool IsColor() const { return type == EventDatabase_OverrideType::Color; }
    };
    struct Data {
        List<Shared<EventDataModels_Event>> items;
    };

    List<Ref<EventData>> _events;
    List<EventOverrideItem> EventAssetOverrides;

    void Parse(const List<Shared<HomeConfig_EventConfig>>& events);
    // Needs only the ids of the events, so it doesn't depend on the configuration that Parse
    // takes.
    void ParseEventTypes();
    Ptr<EventData> GetEventDataById(const std::string& id) const;
    // Null when no override has the id.
    Ptr<Sprite> GetSpriteOverrideAsset(const std::string& id) const;
    Color GetColorOverrideAsset(const std::string& id) const;  // else white
};
