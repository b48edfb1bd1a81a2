#include "game/account/UIWindowLanguages.h"

FIELDS(UIWindowLanguages, BASE(UIWindow))
OPERATIONS(UIWindowLanguages, SelectCurrentLanguage)
FIELDS(UILanguagesView, BASE(UIView), list, itemTemplate)
OPERATIONS(UILanguagesView, SelectCurrentLanguage)
void UIWindowLanguages::SelectCurrentLanguage() {
    if (auto shown = ViewInstance<UILanguagesView>()) shown->SelectCurrentLanguage();
}
void UILanguagesView::SelectCurrentLanguage() { UNBUILT; }
void UILanguagesView::OnSelectLanguage(const std::string& file, Ptr<UILanguageItem> item) { UNBUILT; }
void UILanguagesView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UILanguagesView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
