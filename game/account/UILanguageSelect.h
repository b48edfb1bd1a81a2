#pragma once
#include "game/Game.h"

class UISelectableList;
struct HandledNetworkResponse;

class UILanguageItem : public Component {
public:
    std::string _languageIso;
    Ref<Label> _title;

    const std::string& LanguageIso() const { return _languageIso; }
    void Initialize(const std::string& languageIso);
    // Builds the whole game anew in this language.
    void SelectLanguage();

private:
    void OnToldServer(HandledNetworkResponse& answer);
};

// The languages whose texts are on the device. A tap changes all words at once.
class UILanguageSelect : public Component {
public:
    Ref<UISelectableList> _list;
    Ref<UILanguageItem> _itemPrefab;

    void Open();  // in front of the login
    void Close();
    void SelectCurrentLanguage();
    void OnFirstFrame() override;

private:
    void Choose(const std::string& code);
};
