#pragma once
#include "game/ui/windows/UIWindow.h"

// Countries and their codes, in the order in which they are listed.
struct CountryArrays {
    static const List<std::string> availableLanguagesAbbreviations, availableLanguageNames;
    static const List<std::string> Abbreviations, Names;

    // Empty when nothing matches.
    static std::string GetNameByISO(const std::string& iso);
    static std::string GetLanguageByISO(const std::string& iso);
    static std::string GetCodeByName(const std::string& countryName);
};

enum class CountryPickerType { languageChange = 0, locationChange = 1, usersList = 2 };

class UICountryObject : public Component {
public:
    std::string _iso, _name;

    void Initialize(const std::string& iso, const std::string& name);
    void OnClick();
};

class UIWindowCountryPicker : public UIWindow {
public:
    Ref<SceneObject> CountryPrefab, parentForObjects;
    Ref<TextInput> input;
    List<Ref<UICountryObject>> AllCountries, FilteredCountries, searchArray;
    Ref<Label> header;
    std::string languageKey, locationKey;
    std::function<void(const std::string&, const std::string&)> cb;

    UIWindowCountryPicker() { viewAssetPath = "ui/account/UIWindowCountryPicker"; }
    void Init(CountryPickerType type);
    Ptr<UIWindowCountryPicker> SetCallback(std::function<void(const std::string&, const std::string&)> callback);
    void OnPick(const std::string& iso, const std::string& name);
    void OnValueChange();
};

class UILocationBrowser : public Component {
public:
    std::string selectedName = "International";
    std::string Value = "IA";
    Ref<Label> text;

    void OnPickCallback(const std::string& iso, const std::string& name);
    void OnBrowse();
};
