#include "game/account/UIWindowLanguages.h"

#include "engine/files/Files.h"
#include "game/account/UILanguageSelect.h"
#include "game/core/hub/SystemMessages.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"

FIELDS(UIWindowLanguages, BASE(UIWindow))
OPERATIONS(UIWindowLanguages, SelectCurrentLanguage)
FIELDS(UILanguagesView, BASE(UIView), list, itemTemplate)
OPERATIONS(UILanguagesView, SelectCurrentLanguage)
void UIWindowLanguages::SelectCurrentLanguage() {
    if (auto shown = ViewInstance<UILanguagesView>()) shown->SelectCurrentLanguage();
}

// The languages that the game offers and whose texts are on the device.
static List<std::string> Languages() {
    auto offered = LocalizationManager::instance->GetListAvailableLanguageCode();
    std::string folder = engine::Files::PersistentFolder() + "/Data/localization/";
    return offered.Where([&](auto& code) { return engine::Files::Exists(folder + code + ".json"); });
}
void UILanguagesView::OnOpen() {
    UIView::OnOpen();
    for (auto& code : Languages()) {
        Ref<UILanguageItem> item = SceneObject::CopyOf(itemTemplate, list->Object());
        item->Object()->SetActive(true);
        item->Initialize(code);
        auto button = item->Get<UIGameButton>();
        button->OnClicked.Add(this, [this, item](Ptr<UIGameButton>) { OnSelectLanguage(item); });
        list->AddItem(button);
    }
    SelectCurrentLanguage();
}
void UILanguagesView::OnClose() {
    UIView::OnClose();
    list->ClearAll();
}
void UILanguagesView::SelectCurrentLanguage() {
    for (auto& button : list->Buttons()) {
        bool isCurrent = button->Get<UILanguageItem>()->LanguageIso() == LocalizationManager::CurrentLanguage();
        engine::Theme::Dress(button->Object(), isCurrent ? "primary" : "default");
    }
}
void UILanguagesView::OnSelectLanguage(Ptr<UILanguageItem> item) {
    std::string code = item->LanguageIso();
    if (!LocalizationManager::instance->AvailableLanguageCode(code))
        return SystemMessages::AddWarningMessage(LocalizationManager::GetLocalizedValue("warning_notAvailable"));
    Log::Info("language: " + code);
    LocalizationManager::instance->LoadLocalizedDictionary(code);
    Network::HandledRequest()->RequestLanguageChange(code);
    SelectCurrentLanguage();
}
