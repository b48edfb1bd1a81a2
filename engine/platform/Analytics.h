#pragma once
#include <string>

#include "base/Base.h"

namespace engine {

struct AnalyticsEvent {
    std::string service, name;
    Json parameters;
};

// Reports for the people who look after the game. Without their services, reports are kept in memory and written to
// the development log.
class Analytics {
public:
    inline static bool available = true;
    // service: which of the analytics services, such as "app" or "design"
    static void Report(const std::string& service, const std::string& name, const Json& parameters = {});
    inline static List<AnalyticsEvent> events;  // the latest thousand
};

// Which advertisement brought the player, and what the player did since.
class Attribution {
public:
    inline static bool available = true;
    static void Start(const std::string& key);
    static void Report(const std::string& name, const Map<std::string, std::string>& parameters = {});
    inline static bool started = false;
};

// Failures that were caught, with what was known about the player.
class CrashReports {
public:
    inline static bool available = true;
    static void SetUser(const std::string& id);
    static void SetData(const std::string& key, const std::string& value);
    static void Report(const std::string& failure);
    inline static std::string user;
    inline static Map<std::string, std::string> data;
    inline static List<std::string> reports;  // the latest hundred
};

}  // namespace engine
