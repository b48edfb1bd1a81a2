#include "game/ui/localization/LocalizationManager.h"

FIELDS(LocalizationItem, key, value)
FIELDS(LocalizationData, localizationKey, items)
FIELDS(InitialFileItem, iso, keys)
FIELDS(InitialFile, items)
FIELDS(LocalizationManager, BASE(Component), _defaultFile, _initialFile)

Ref<LocalizationManager> LocalizationManager::instance;
Event<> LocalizationManager::OnLanguageChanged;

bool LocalizationManager::HasLocalizedValue(const std::string& key) { return UNBUILT; }
std::string LocalizationManager::GetDefaultLocalizedValue(const std::string& key) { return UNBUILT; }
std::string LocalizationManager::CurrentLanguage() { return UNBUILT; }
bool LocalizationManager::HasArabicCharacters(const std::string& text) { return UNBUILT; }
void LocalizationManager::LoadLocalizedDictionary(const std::string& code) { UNBUILT; }
void LocalizationManager::ResetDefault() { UNBUILT; }
void LocalizationManager::OnCreated() { UNBUILT; }
std::string LocalizationManager::Look(const std::string& key, const std::vector<FormatArg>& args) { return UNBUILT; }

std::string LanguageHelper::Get2LetterISOCodeFromSystemLanguage() { return UNBUILT; }
std::string LanguageHelper::Get2LetterISOCodeFromSystemLanguage(const std::string& systemLanguage) { return UNBUILT; }
