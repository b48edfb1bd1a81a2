#pragma once
#include "game/ui/localization/Words.h"

struct LocalizationItem {
    std::string key, value;
};

// One language file. In a value "{0}" stands for an argument and "~" for a soft hyphen.
struct LocalizationData {
    std::string localizationKey;
    List<LocalizationItem> items;
};

// The texts that must be there before any language file was downloaded.
struct InitialFileItem {
    std::string iso;
    List<LocalizationItem> keys;
};
struct InitialFile {
    List<InitialFileItem> items;
};

// Every text that the game shows is a key, looked up in the current language and, where it is missing, in English.
class LocalizationManager : public Component {
public:
    static Ref<LocalizationManager> instance;
    static Lasting<Event<>> OnLanguageChanged;

    // Content files: English, and a few texts for each language.
    std::string _defaultFile = "config/localization/EN.json", _initialFile = "config/localization/initial.json";
    List<std::string> _availableLanguageCode{"EN", "ES_419", "DE", "FR", "zh-Hans", "JA", "VI", "PT_BR",
                                             "HI", "RU",     "ID", "NL", "TR",      "KO", "AR"};
    Map<std::string, std::string> _localizedDictionary, _defaultDictionary;
    bool isReady = false;

    // "T:" and the key where there is no text; the log tells it once.
    template <class... Args>
    static std::string GetLocalizedValue(const std::string& key, const Args&... args) {
        return Words(key, args...);
    }
    template <class... Args>
    static std::string GetLocalizedValueWithDefaultValue(const std::string& key, const std::string& defaultValue,
                                                         const Args&... args) {
        std::string value = Find(key, {FormatArg(args)...});
        return value == "T:" + key ? defaultValue : value;
    }
    static bool HasLocalizedValue(const std::string& key);
    static std::string GetDefaultLocalizedValue(const std::string& key);  // English; the key itself when missing
    static std::string CurrentLanguage();
    static bool RequiresRTL() { return CurrentLanguage() == "AR"; }
    static bool HasArabicCharacters(const std::string& text);
    static std::string Reverse(const std::string& text) { return ::Reverse(text); }

    void LoadLocalizedDictionary(const std::string& code);
    void ResetDefault();
    bool AvailableLanguageCode(const std::string& code) const { return _availableLanguageCode.Contains(code); }
    const List<std::string>& GetListAvailableLanguageCode() const { return _availableLanguageCode; }
    bool IsReady() const { return isReady; }
    static std::string Look(const std::string& key, const std::vector<FormatArg>& args);
    static std::string Find(const std::string& key, const std::vector<FormatArg>& args);  // silently

    void OnCreated() override;

private:
    Map<std::string, std::string> BuildDictionary(const std::string& code) const;
};

struct LanguageHelper {
    static std::string Get2LetterISOCodeFromSystemLanguage();
    static std::string Get2LetterISOCodeFromSystemLanguage(const std::string& systemLanguage);
};
