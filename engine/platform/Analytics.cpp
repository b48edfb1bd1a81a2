/*
 * Collects events and failures in bounded lists and logs them. Attribution passes its events on to
 * Analytics::Report, so they need a successful Start and also Analytics::available.
 */
#include "engine/platform/Analytics.h"

namespace engine {

void Analytics::Report(const std::string& service, const std::string& name, const Json& parameters) {
    if (!available) return;
    // Dropping half at once spares shifting the list on every event; once full, it holds 501 to
    // 1000.
    if (events.Count() == 1000) events.RemoveRange(0, 500);
    events.Add({service, name, parameters});
    Log::Debug("Analytics: " + service + ": " + name + (parameters.Present() ? " " + parameters.Write() : ""));
}

// An empty key leaves reporting off, or turns it off again.
void Attribution::Start(const std::string& key) { started = available && !key.empty(); }

void Attribution::Report(const std::string& name, const Map<std::string, std::string>& parameters) {
    if (!started) return;
    Json json = Json::Object();
    for (auto& [key, value] : parameters) json.Set(key, value);
    Analytics::Report("attribution", name, json);
}

void CrashReports::SetUser(const std::string& id) { user = id; }
void CrashReports::SetData(const std::string& key, const std::string& value) { data.Set(key, value); }

void CrashReports::Report(const std::string& failure) {
    if (!available) return;
    if (reports.Count() == 100) reports.RemoveAt(0);
    reports.Add(failure);
    Log::Warning("Crash report: " + failure);
}

}  // namespace engine
