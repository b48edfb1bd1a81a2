#pragma once
#include "game/Game.h"

class UILanguageItem : public Component {
public:
    std::string _languageIso;
    Ref<Label> _title;

    const std::string& LanguageIso() const { return _languageIso; }
    void Initialize(const std::string& languageIso);
    void SelectLanguage();
};

// The language list in front of the login.
class UILanguageSelect : public Component {
public:
    static List<std::string> defaultLanguageCode;

    Ref<Component> _list;
    Ref<UILanguageItem> _itemPrefab;

    void Open();
    void SelectCurrentLanguage();
    void Close();
};
