/*
 * Keeps small values in one JSON object in memory and writes it out as a whole on Save. Each
 * access goes through Values(), which loads the file of the current persistent folder when that
 * folder differs from the last one. Changes not saved before such a switch are lost, since the
 * object is replaced by what the new file holds.
 */
#include "engine/files/Settings.h"

#include "base/Base.h"
#include "engine/files/Files.h"
#include "engine/scene/App.h"

namespace engine {
namespace {

std::string Path() { return Files::PersistentFolder() + "/settings.json"; }

// Read at first use, and anew when the persistent folder was changed.
Json& Values() {
    static std::string path;
    static Json values;
    if (path == Path()) return values;
    // True at the first use alone, so the listeners are added once however often the folder
    // changes.
    if (path.empty()) {
        App::OnPause.Add([](bool paused) {
            if (paused) Settings::Save();
        });
        App::OnQuitting.Add([] { Settings::Save(); });
    }
    path = Path();
    // This is what remains when the file is missing or broken; the parsed object replaces it after
    // the check has passed.
    values = Json::Object();
    if (std::string text = Files::Read(path); !text.empty()) {
        bool whole = Guard("settings", [&] {
            Json read = Json::Parse(text, path);
            if (!read.IsObject()) throw Error(path + " holds no settings");
            values = read;
        });
        if (!whole) Files::Write(path + ".broken", text);  // the next Save replaces the file
    }
    return values;
}

}  // namespace

int Settings::Int(const std::string& key, int fallback) {
    Json value = Values()[key];
    // Wants exactly Kind::Int, so a text such as "12" gives the fallback.
    return value.GetKind() == Json::Kind::Int ? value.Int() : fallback;
}

float Settings::Float(const std::string& key, float fallback) {
    Json value = Values()[key];
    return value.IsNumber() ? value.Float() : fallback;
}

std::string Settings::Text(const std::string& key, const std::string& fallback) {
    Json value = Values()[key];
    return value.IsText() ? value.Text() : fallback;
}

void Settings::SetInt(const std::string& key, int value) { Values().Set(key, value); }
void Settings::SetFloat(const std::string& key, float value) { Values().Set(key, value); }
void Settings::SetText(const std::string& key, const std::string& value) { Values().Set(key, value); }
bool Settings::Has(const std::string& key) { return Values().Has(key); }
void Settings::Delete(const std::string& key) { Values().Remove(key); }
void Settings::DeleteAll() { Values() = Json::Object(); }
void Settings::Save() {
    // On a full disk the game goes on with what it has in memory.
    Guard("keeping the settings", [] { Files::WritePrivate(Path(), Values().Pretty()); });
}

}  // namespace engine
