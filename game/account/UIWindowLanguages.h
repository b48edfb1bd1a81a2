#pragma once
#include "game/ui/windows/UIWindow.h"

class UILanguageItem;
class UISelectableList;

class UIWindowLanguages : public UIWindow {
public:
    UIWindowLanguages() { viewAssetPath = "ui/account/UILanguagesView"; }
    void SelectCurrentLanguage();
};

class UILanguagesView : public UIView {
public:
    Ref<UISelectableList> list;
    Ref<UILanguageItem> itemTemplate;

    void SelectCurrentLanguage();
    void OnSelectLanguage(Ptr<UILanguageItem> item);
    void OnOpen() override;
    void OnClose() override;
};
