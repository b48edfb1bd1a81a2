#pragma once
#include <string>

namespace engine {

// Small values that outlive a run, by key, in "settings.json" of the persistent folder.
// A value of another kind reads as the default. Changes reach the file with Save, which the application
// also calls when it is paused or quits.
class Settings {
public:
    static int Int(const std::string& key, int fallback = 0);
    static float Float(const std::string& key, float fallback = 0);
    static std::string Text(const std::string& key, const std::string& fallback = "");
    static void SetInt(const std::string& key, int value);
    static void SetFloat(const std::string& key, float value);
    static void SetText(const std::string& key, const std::string& value);
    static bool Has(const std::string& key);
    static void Delete(const std::string& key);
    static void DeleteAll();
    static void Save();
};

}  // namespace engine
