/*
 * Shows the device's languages as a list of buttons and switches the game to the tapped one.
 * UILanguageSelect copies a prefab item for each language code, and a tap on its button goes to
 * Choose, which loads the words, tells the server and marks the buttons anew without a restart.
 * UILanguageItem has a path of its own, SelectLanguage, which waits for the server's answer and
 * then restarts the game.
 */
#include "game/account/UILanguageSelect.h"

#include "game/boot/HelloServer.h"
#include "game/boot/MainSceneHandler.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/config/NetworkFiles.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/widgets/UISelectableList.h"

FIELDS(UILanguageItem, _languageIso, _title)
OPERATIONS(UILanguageItem, SelectLanguage)
FIELDS(UILanguageSelect, _list, _itemPrefab)
OPERATIONS(UILanguageSelect, Open, Close)

// ---- One language --------------------------------------------------------------------------------------------------

void UILanguageItem::Initialize(const std::string& languageIso) {
    // A code may come as a file name: "en.json" is kept as "en" and gives the title key "lang_en".
    _languageIso = Replace(languageIso, ".json", "");
    _title->SetText(LocalizationManager::GetDefaultLocalizedValue("lang_" + _languageIso));
}
void UILanguageItem::SelectLanguage() {
    LocalizationManager::instance->LoadLocalizedDictionary(_languageIso);
    Network::HandledRequest()->RequestLanguageChange(_languageIso, Bound(this, &UILanguageItem::OnToldServer));
}
void UILanguageItem::OnToldServer(HandledNetworkResponse& answer) {
    // A failed answer ends here with a warning, so the windows stay open and the game is not
    // restarted.
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    GameUI::CloseAllWindows();
    MainSceneHandler::RestartGameStatic();
}

// ---- All of them ---------------------------------------------------------------------------------------------------

void UILanguageSelect::OnFirstFrame() {
    for (auto& code : LocalizationManager::instance->GetListAvailableLanguageCode()) {
        Ref<UILanguageItem> item = SceneObject::CopyOf(_itemPrefab, _list->Object());
        item->Object()->SetActive(true);
        item->Initialize(code);
        auto button = item->Get<UIGameButton>();
        // The code is copied into the handler, because the loop's reference is gone by the time of
        // a tap.
        button->OnClicked.Add(this, [this, code] { Choose(code); });
        _list->AddItem(button);
    }
    SelectCurrentLanguage();
}
void UILanguageSelect::SelectCurrentLanguage() {
    // Goes over the whole list, so the button of the former language loses its "primary" look in
    // the same pass.
    for (auto& button : _list->Buttons()) {
        bool isCurrent = button->Get<UILanguageItem>()->LanguageIso() == LocalizationManager::CurrentLanguage();
        engine::Theme::Dress(button->Object(), isCurrent ? "primary" : "default");
    }
}
void UILanguageSelect::Choose(const std::string& code) {
    Log::Info("language: " + code);
    LocalizationManager::instance->LoadLocalizedDictionary(code);
    // Without a NetworkFiles instance the fetch is skipped, and the rest of the switch still
    // happens.
    if (auto files = NetworkFiles::s_Instance) files->StartRoutine(files->FetchLanguage(code));
    Network::HandledRequest()->RequestLanguageChange(code);
    SelectCurrentLanguage();
}

void UILanguageSelect::Open() { HelloServer::Instance->ShowPlate(Object()); }
void UILanguageSelect::Close() { HelloServer::Instance->ForceClosePopup(); }
