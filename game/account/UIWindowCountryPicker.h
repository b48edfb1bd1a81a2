#pragma once
#include "game/ui/windows/UIWindow.h"

class SpriteFlag;

// Countries and their codes, in the order in which they are listed.
struct CountryArrays {
    static const List<std::string> availableLanguagesAbbreviations, availableLanguageNames;
    static const List<std::string> Abbreviations, Names;

    // Empty when nothing matches.
    static std::string GetNameByISO(const std::string& iso);
    static std::string ShownName(const std::string& iso);  // in the player's language
    static std::string GetLanguageByISO(const std::string& iso);
    static std::string GetCodeByName(const std::string& countryName);

    // The player's: the device knows one, and the player may choose another. The server hears it at the next login.
    static std::string Own();
    static void Choose(const std::string& iso);
};

enum class CountryPickerType { languageChange = 0, locationChange = 1, usersList = 2 };

class UICountryObject : public Component {
public:
    std::string _iso, _name;
    Ref<Label> label;
    Ref<SpriteFlag> flag;

    void Initialize(const std::string& iso, const std::string& name);
};

// Lets the player choose a country, or a language.
class UIWindowCountryPicker : public UIWindow {
public:
    CountryPickerType type = CountryPickerType::locationChange;
    std::function<void(const std::string&, const std::string&)> cb;  // code and name; called once

    UIWindowCountryPicker();
    void Init(CountryPickerType pickerType);
    Ptr<UIWindowCountryPicker> SetCallback(std::function<void(const std::string&, const std::string&)> callback);
    void OnPick(const std::string& iso, const std::string& name);
};

class UICountryPickerView : public UIView {
public:
    Ref<Label> header;
    Ref<TextInput> input;
    Ref<SceneObject> nothingFound;
    Ref<UICountryObject> CountryPrefab;
    List<Ref<UICountryObject>> searchArray;

    void OnOpen() override;
    void OnValueChange();
};

// Shows a country, and lets the player choose another one.
class UILocationBrowser : public Component {
public:
    std::function<void(const std::string&)> OnPicked;  // the code
    std::string selectedName = "International";
    std::string Value = "IA";
    Ref<Label> text;
    Ref<SpriteFlag> flag;

    void OnPickCallback(const std::string& iso, const std::string& name);
    void Show(const std::string& iso);
    void OnBrowse();
};
