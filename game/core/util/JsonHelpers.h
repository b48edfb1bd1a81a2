#pragma once
#include "game/Game.h"

struct HeroesSquadExtensions {
    // {"list": …}, for readers that need an object on top.
    static std::string ToJsonArray(const std::string& json, const std::string& listName = "list") {
        return "{\"" + listName + "\":" + json + "}";
    }
    static std::string ToJsonArray(const Json& json, const std::string& listName = "list") {
        return ToJsonArray(json.Write(), listName);
    }
    static List<std::string> ToStringList(const Json& json);
};
