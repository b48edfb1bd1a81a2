/*
 * Turns keys into finished texts in the current language. LoadLocalizedDictionary stores the
 * chosen language, has BuildDictionary merge its sources into one map, fills the gaps from English
 * and then refreshes what shows texts. Look and Find read that map, put arguments in and, for a
 * language written from right to left, join and turn the letters. They work through the one
 * instance that OnCreated sets; without it, Find gives the key back.
 */
#include "game/ui/localization/LocalizationManager.h"

#include <list>

#include "engine/content/Content.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Device.h"
#include "engine/text/TextLayout.h"
#include "game/core/time/TimeNames.h"
#include "game/core/util/AmountAbbreviations.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/RoomTexts.h"

using engine::Files;
using engine::Settings;

FIELDS(LocalizationItem, key, value)
FIELDS(LocalizationData, localizationKey, items)
FIELDS(InitialFileItem, iso, keys)
FIELDS(InitialFile, items)
FIELDS(LocalizationManager, BASE(Component), _defaultFile, _initialFile)

Ref<LocalizationManager> LocalizationManager::instance;
Lasting<Event<>> LocalizationManager::OnLanguageChanged;

// ---- Looking texts up ----------------------------------------------------------------------------------------------

// The text without what stands between a ">" and the next "<": tags that were turned around with the text. Pictures
// stay, for "This costs 7 and 11,000" says nothing without them.
static std::string WithoutTurnedTags(std::string text) {
    // In a turned text "<b>" reads ">b<", so a tag starts at ">" here. Read backwards,
    // ">1=etirps<" is "<sprite=1>" again and is kept, while "x>b<y" becomes "xy". The search goes
    // on behind a kept picture, or its own ">" would be taken for the next start.
    for (size_t start = 0; (start = text.find('>', start)) != text.npos;) {
        size_t end = text.find('<', start);
        if (end == text.npos) break;
        std::string tag(text.rend() - ptrdiff_t(end + 1), text.rend() - ptrdiff_t(start));
        if (!tag.starts_with("<sprite")) tag.clear();
        text.replace(start, end + 1 - start, tag);
        start += tag.size();
    }
    return text;
}

// Reports a missing text once per key for the whole run, since Add is true just the first time.
// The sign of a miss is Find's "T:" answer, which also comes for an empty text or a failed format.
// In the language "keys" that answer is wanted and nothing is logged.
std::string LocalizationManager::Look(const std::string& key, const std::vector<FormatArg>& args) {
    static Set<std::string> missed;
    std::string text = Find(key, args);
    if (instance && text == "T:" + key && CurrentLanguage() != "keys" && missed.Add(key))
        Log::Error("there is no text \"" + key + "\"");
    return text;
}

std::string WordsWith(const std::string& key, const std::vector<FormatArg>& args) {
    return LocalizationManager::Look(key, args);
}

static bool WasTurned(const std::string& text) {  // its letters are joined already
    for (char32_t c : CodePoints(text))
        if (c >= 0xFB50 && c <= 0xFEFC) return true;
    return false;
}
// As it was before it was turned around; its tags stay where they are.
static std::string TurnedBack(const std::string& text) {
    std::string whole;
    for (size_t at = 0; at < text.size();) {
        // Without another "<", both tag and end become the text's size, so the rest is turned back
        // as one piece and the loop ends. A "<" that is never closed takes the rest along as if it
        // were a tag.
        size_t tag = std::min(text.find('<', at), text.size()),
               end = std::min(text.find('>', tag), text.size() - 1) + 1;
        whole += engine::ShapeRtl(text.substr(at, tag - at));
        whole += text.substr(tag, end - tag);
        at = end;
    }
    return whole;
}
// A text within the text is turned back first, so that the whole is turned around once.
static std::string Fill(const std::string& text, std::vector<FormatArg> args) {
    // A std::list leaves its strings in place as it grows, so an argument that refers to one stays
    // valid until FormatArgs is done. In a vector they could move.
    std::list<std::string> turnedBack;
    for (auto& arg : args) {
        std::string written;
        arg.Write(written, "");
        if (WasTurned(written)) arg = FormatArg(turnedBack.emplace_back(TurnedBack(written)));
    }
    return FormatArgs(text, args.data(), args.size());
}

// Always gives something that can be shown: the key itself without a manager, "<<EmptyKey>>" for
// an empty key, and "T:" with the key when the text is absent, empty or can't be formatted.
// Arguments go in before the letters are turned, so that the sentence is turned as a whole.
std::string LocalizationManager::Find(const std::string& key, const std::vector<FormatArg>& args) {
    if (!instance) return key;
    if (key.empty()) return "<<EmptyKey>>";
    const std::string* found = instance->_localizedDictionary.Find(key);
    if (!found || found->empty()) return "T:" + key;
    std::string text = *found;
    if (!args.empty()) {
        try {
            text = Fill(text, args);
        } catch (const std::exception& failure) {
            engine::CrashReports::Report(
                "Exception: LocalizationManager String Format: " + std::string(failure.what()) + " === " + text);
            return "T:" + key;
        }
        if (text.empty()) return "T:" + key;
        // An Arabic or Hebrew name (its letters begin with D7) at the begin of a sentence doesn't turn it around.
        if (!RequiresRTL() && (HasArabicCharacters(text) || Contains(text, "\xD7"))) return "\u200E" + text;
    }
    return RequiresRTL() && HasArabicCharacters(text) ? WithoutTurnedTags(engine::ShapeRtl(text)) : text;
}

// Also true for a text that was filled in from English, and for an empty one, for which Find still
// answers "T:" and the key.
bool LocalizationManager::HasLocalizedValue(const std::string& key) {
    return !key.empty() && instance && instance->_localizedDictionary.Contains(key);
}

std::string LocalizationManager::GetDefaultLocalizedValue(const std::string& key) {
    return instance ? instance->_defaultDictionary.Get(key, key) : key;
}

// Unlike WasTurned, which looks for joined forms alone, this finds plain letters too.
bool LocalizationManager::HasArabicCharacters(const std::string& text) {
    for (char32_t c : CodePoints(text))
        if ((c >= 0x0600 && c <= 0x06FF) || (c >= 0x0750 && c <= 0x077F) || (c >= 0xFB50 && c <= 0xFC3F) ||
            (c >= 0xFE70 && c <= 0xFEFC))
            return true;
    return false;
}

// ---- The languages -------------------------------------------------------------------------------------------------

static const char* const LanguageKey = "language";

// The device's language, as the game calls it where it speaks it: "PT" is "PT_BR".
static std::string FirstLanguage() {
    // A code that isn't listed passes unchanged, even if the game has no texts for it;
    // BuildDictionary then falls back to others.
    static const Map<std::string, std::string> offered{
        {"ES", "ES_419"}, {"IN", "ID"}, {"PT", "PT_BR"}, {"ZH", "zh-Hans"}, {"zh-Hant", "zh-Hans"}};
    std::string system = LanguageHelper::Get2LetterISOCodeFromSystemLanguage();
    return offered.Get(system, system);
}

std::string LocalizationManager::CurrentLanguage() {
    std::string stored = Settings::Text(LanguageKey);
    return stored.empty() ? FirstLanguage() : stored;
}

void LocalizationManager::LoadLocalizedDictionary(const std::string& code) {
    if (Settings::Text(LanguageKey) != code) {
        Settings::SetText(LanguageKey, code);
        Settings::Save();  // a choice outlives a crash
    }
    _localizedDictionary = BuildDictionary(code);
    // English is built on the first load and replaced when English itself is loaded; other
    // languages reuse it.
    if (code == "EN" || _defaultDictionary.Empty())
        _defaultDictionary = code == "EN" ? _localizedDictionary : BuildDictionary("EN");
    // "keys" gets no English, so that its screens show the keys.
    if (code != "keys")  // what nobody has translated yet
        for (auto& [key, text] : _defaultDictionary)
            if (!_localizedDictionary.Contains(key)) _localizedDictionary.Add(key, text);
    isReady = true;
    // Asks for the language again instead of using code, because BuildDictionary may have set it
    // back to "EN". Labels and listeners come last, when the new texts and the way of writing
    // amounts are in place.
    Speak(CurrentLanguage());
    TimeAbbreviations::Refresh();
    TimeFullName::Refresh();
    AmountAbbreviations::Refresh();
    Label::TranslateAll();
    OnLanguageChanged.Raise();
}

// This stores the device's language like a choice, so a later change on the device isn't followed.
void LocalizationManager::ResetDefault() { LoadLocalizedDictionary(FirstLanguage()); }

// Where the language's file was downloaded to. Empty when there is none or the code can't be a file's name.
static std::string FindDownloaded(const std::string& code) {
    std::string path;
    Guard("the language " + code, [&] {
        path = Files::SafePath(Files::PersistentFolder() + "/Data/localization", code + ".json");
        if (!Files::Exists(path)) path.clear();
    });
    return path;
}

// None when it is missing or broken.
static std::optional<LocalizationData> ReadDownloaded(const std::string& code) {
    std::string path = FindDownloaded(code);
    if (path.empty()) return {};
    try {
        Json json = Json::Parse(Files::Read(path)), items = json["items"];
        // Runs backwards because RemoveAt shifts the entries behind i, which are done by then. An
        // entry without a text has to go, as BuildDictionary keeps the first of several with the
        // same key and would never reach the real one.
        for (int i = items.Count() - 1; i >= 0; i--)  // No text; a later one counts.
            if (!items[i]["value"].Present() || items[i]["value"].IsNull()) items.RemoveAt(i);
        if (items.IsList()) return FromJson<LocalizationData>(json);
        Log::Error("the language file " + code + " has no texts");
    } catch (const Error& failure) {
        Log::Error("the language file " + code + " can't be read: " + failure.what());
    }
    return {};
}

template <class T>
static T ReadBuiltIn(const std::string& file) {
    T data;
    Guard(file, [&] { ReadInto(data, engine::Content::ReadJson(file)); });
    return data;
}

// Changes the entry where it stands: one added at the end would lose to the earlier one, since
// BuildDictionary keeps the first.
static void Override(List<LocalizationItem>& items, const LocalizationItem& by) {
    for (auto& item : items)
        if (item.key == by.key) {
            item.value = by.value;
            return;
        }
    items.Add(by);
}

// The language's own download is used alone if it can be read. Otherwise the base is the English
// download, or the built-in default file without one, with the built-in texts of this language
// laid over it. RoomTexts add just the keys that are still absent.
Map<std::string, std::string> LocalizationManager::BuildDictionary(const std::string& code) const {
    auto data = ReadDownloaded(code);
    if (!data) {
        // ReadDownloaded gives none for a missing and for a broken file, so FindDownloaded tells
        // them apart. The setting goes back to "EN" when English was downloaded, this language has
        // no file and the game doesn't offer it. Without an English download the choice stays.
        data = ReadDownloaded("EN");
        // A language that the game offers comes with the next download, and so does a mended file.
        if (data && FindDownloaded(code).empty() && !AvailableLanguageCode(code)) Settings::SetText(LanguageKey, "EN");
        if (!data) data = ReadBuiltIn<LocalizationData>(_defaultFile);
        for (auto& language : ReadBuiltIn<InitialFile>(_initialFile).items) {
            if (language.iso != code) continue;
            for (auto& item : language.keys) Override(data->items, item);
            break;
        }
        if (code == "keys") data->items.Clear();
    }
    Map<std::string, std::string> dictionary;
    for (auto& [key, value] : data->items) {
        // The first entry of a key wins and later ones are just logged. A "~" marks where a word
        // may be divided: it becomes a soft hyphen, which shows only if the line breaks there.
        if (const std::string* known = dictionary.Find(key))
            Log::Debug("|LocalizedDictionary| Key already exists! KEY: " + key + " OLD: " + *known + " NEW: " + value);
        else
            dictionary.Add(key, Replace(value, "~", "\u00AD"));
    }
    if (code != "keys")
        for (auto& [key, value] : RoomTexts::In(code))
            if (!dictionary.Contains(key)) dictionary.Add(key, Replace(value, "~", "\u00AD"));
    return dictionary;
}

void LocalizationManager::OnCreated() {
    // A second manager goes away before it can replace the instance or load anything.
    if (instance && instance != this) return Object()->Destroy();
    instance = this;
    engine::Scenes::Keep(Object());
    // Has to be set before the load, which ends by translating all labels; Look in turn needs the
    // instance from above.
    Label::Translate = [](const std::string& key) { return Look(key, {}); };
    LoadLocalizedDictionary(CurrentLanguage());
}

// ---- The device's language -----------------------------------------------------------------------------------------

std::string LanguageHelper::Get2LetterISOCodeFromSystemLanguage() {
    return Get2LetterISOCodeFromSystemLanguage(engine::Device::Language());
}

// From the system's code ("de") or its English name ("German").
std::string LanguageHelper::Get2LetterISOCodeFromSystemLanguage(const std::string& systemLanguage) {
    struct Language {
        const char *system, *name, *code;
    };
    // The codes aren't always the system's in capitals: "he" gives "IW", "be" gives "BY", and "id"
    // gives "IN", which FirstLanguage turns into "ID".
    static constexpr Language languages[] = {
        {"af", "Afrikaans", "AF"},
        {"ar", "Arabic", "AR"},
        {"eu", "Basque", "EU"},
        {"be", "Belarusian", "BY"},
        {"bg", "Bulgarian", "BG"},
        {"ca", "Catalan", "CA"},
        {"zh", "Chinese", "ZH"},
        {"cs", "Czech", "CS"},
        {"da", "Danish", "DA"},
        {"nl", "Dutch", "NL"},
        {"en", "English", "EN"},
        {"et", "Estonian", "ET"},
        {"fo", "Faroese", "FO"},
        {"fi", "Finnish", "FI"},
        {"fr", "French", "FR"},
        {"de", "German", "DE"},
        {"el", "Greek", "EL"},
        {"he", "Hebrew", "IW"},
        {"hu", "Hungarian", "HU"},
        {"is", "Icelandic", "IS"},
        {"id", "Indonesian", "IN"},
        {"it", "Italian", "IT"},
        {"ja", "Japanese", "JA"},
        {"ko", "Korean", "KO"},
        {"lv", "Latvian", "LV"},
        {"lt", "Lithuanian", "LT"},
        {"no", "Norwegian", "NO"},
        {"pl", "Polish", "PL"},
        {"pt", "Portuguese", "PT"},
        {"ro", "Romanian", "RO"},
        {"ru", "Russian", "RU"},
        {"sh", "SerboCroatian", "SH"},
        {"sk", "Slovak", "SK"},
        {"sl", "Slovenian", "SL"},
        {"es", "Spanish", "ES"},
        {"sv", "Swedish", "SV"},
        {"th", "Thai", "TH"},
        {"tr", "Turkish", "TR"},
        {"uk", "Ukrainian", "UK"},
        {"vi", "Vietnamese", "VI"},
        {"zh-Hans", "ChineseSimplified", "zh-Hans"},
        {"zh-Hant", "ChineseTraditional", "zh-Hant"},
    };
    // The whole string has to match, in the same case: "de" and "German" give "DE", but "de-DE"
    // matches nothing and ends as "EN".
    for (auto& language : languages)
        if (systemLanguage == language.system || systemLanguage == language.name) return language.code;
    return "EN";
}
