/*
 * Fills two views that tell the player something. UIInfoView gets finished texts, and the popup
 * type picks its picture, button and caption; an upgrade cost is added by a second call after
 * Init, since Init hides the cost. UIInfoFullscreenView gets localization keys and shows its texts
 * at once, while the background follows when its load is done. Closing that view releases the
 * load.
 */
#include "game/hud/UIInfoView.h"

#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIInfoView, BASE(UIView), _title, _info, _button, _upgradeButton, _networkGraphic, _shieldGraphic,
       _anotherDeviceLoggedGraphic, _storageOverloadGraphic, requirementContainer)
FIELDS(UIInfoFullscreenView, BASE(UIView), title, description, description2, background)

void UIInfoView::Init(const std::string& title, const std::string& info, UIWindowInfoPopup_Type type, int theme,
                      std::function<void()> doneCallback) {
    using Type = UIWindowInfoPopup_Type;
    SetTheme(theme);
    _title->SetText(title);
    _info->SetText(info);
    // Init replaces the callback along with the texts, so one view can serve one message after
    // another.
    _doneCallback = std::move(doneCallback);
    GameUtility::SafeActive(_networkGraphic, type == Type::Network);
    GameUtility::SafeActive(_shieldGraphic, type == Type::ShieldProtection);
    GameUtility::SafeActive(_anotherDeviceLoggedGraphic, type == Type::AnotherDeviceLogged);
    GameUtility::SafeActive(_storageOverloadGraphic, type == Type::StorageOverload);

    // Just one of the two buttons is active: the upgrade button for UpgradeConfirmation, the plain
    // one for every other type.
    bool upgrade = type == Type::UpgradeConfirmation;
    GameUtility::SafeActive(_button, !upgrade);
    GameUtility::SafeActive(_upgradeButton, upgrade);
    GameUtility::SafeActive(requirementContainer, false);  // until there is a cost
    const char* caption = type == Type::Network || type == Type::AnotherDeviceLogged ? "reload"
                          : type == Type::StorageOverload                            ? "go_to_storage"
                                                                                     : "ok";
    _button->mainText->SetText(LocalizationManager::GetLocalizedValue(caption));
}

// Call it after Init, which switches the requirement container off again.
void UIInfoView::SetUpgradeCost(int cashReq, const std::string& resourceType) {
    requirementContainer->Object()->SetActive(true);
    requirementContainer->ClearAll();
    requirementContainer->SetOriginalTitle();
    // Without a game instance the cost counts as not met. A balance equal to the cost is enough:
    // 500 cash meets a cost of 500.
    bool enough = Velmo::Game::Instance && Velmo::Game::Instance->GetResource(ResourceType::Cash) >= cashReq;
    requirementContainer->ShowRequirement(resourceType, cashReq, enough);
}

void UIInfoView::Back() {
    // Calls a copy, so the callback may set a new _doneCallback through Init while it is still
    // running. With no callback nothing happens.
    if (auto done = _doneCallback) done();
}

void UIInfoFullscreenView::Init(const std::string& titleKey, const std::string& descriptionKey,
                                const std::string& description2Key, const std::string& imageId) {
    // An optional text without a key becomes blank and isn't looked up; the title has no such case
    // and needs its key.
    auto show = [](Label* label, const std::string& key) {
        label->SetText(key.empty() ? "" : LocalizationManager::GetLocalizedValue(key));
    };
    title->SetText(LocalizationManager::GetLocalizedValue(titleKey));
    show(description, descriptionKey);
    show(description2, description2Key);
    // Invisible until the picture is there, and it stays so when the load fails.
    background->SetColor(Color::Black.WithAlpha(0));
    _backgroundLoadOp = Database::Sprites()->GetLargeGraphicsAsset(imageId).Load();
    _backgroundLoadOp.OnDone([view = Ref(this)](engine::AnyAssetHandle loaded) {
        // The load can end after the view is gone, so the captured reference is checked before it
        // is used.
        if (!view || !loaded.Succeeded()) return;
        view->background->SetSprite(dynamic_cast<Sprite*>(loaded.AnyResult()));
        view->background->SetColor(Color::White);
    });
}

void UIInfoFullscreenView::OnClose() {
    UIView::OnClose();
    // The check covers a view that is closed before Init has started a load.
    if (_backgroundLoadOp.IsValid()) _backgroundLoadOp.Release();
}
