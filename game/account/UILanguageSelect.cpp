#include "game/account/UILanguageSelect.h"

#include "game/ui/localization/LocalizationManager.h"

FIELDS(UILanguageItem, _languageIso, _title)
OPERATIONS(UILanguageItem, Initialize, SelectLanguage)
FIELDS(UILanguageSelect, _list, _itemPrefab)
OPERATIONS(UILanguageSelect, Open, SelectCurrentLanguage, Close)

List<std::string> UILanguageSelect::defaultLanguageCode{"EN_US", "EN", "ES_419", "DE", "FR", "zh-Hans", "zh-Hant",
                                                        "JA",    "VI", "PT",     "RU", "AR", "ES",      "ID",
                                                        "IT",    "NL", "PL",     "TH", "TR", "KO"};

void UILanguageItem::Initialize(const std::string& languageIso) {
    _languageIso = Replace(languageIso, ".json", "");
    _title->SetText(LocalizationManager::GetDefaultLocalizedValue("lang_" + _languageIso));
}
void UILanguageItem::SelectLanguage() { UNBUILT; }
void UILanguageSelect::Open() { UNBUILT; }
void UILanguageSelect::SelectCurrentLanguage() { UNBUILT; }
void UILanguageSelect::Close() { UNBUILT; }
