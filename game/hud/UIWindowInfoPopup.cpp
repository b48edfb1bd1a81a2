/*
 * Tells the player one thing and reports how the popup was left. Initialize stores two callbacks,
 * opens the window and hands the view Finish as its own callback. The view's button leads through
 * Back to Finish and so to doneCallback, while other closes go through Close to callback. A cost
 * can be added afterwards for an upgrade.
 */
#include "game/hud/UIWindowInfoPopup.h"

#include "game/combat/sim/records/ResourceTypes.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/util/GameUtility.h"
#include "game/hud/HoveringPopup.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/RequirementsContainer.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIInfoView, BASE(UIView), _title, _info, _button, _upgradeButton, _closeButton, _networkGraphic, _shieldGraphic,
       _anotherDeviceLoggedGraphic, _storageOverloadGraphic, requirementContainer)
OPERATIONS(UIInfoView, Cancel)

void UIInfoView::Init(const std::string& title, const std::string& info, UIWindowInfoPopup_Type type, int theme,
                      std::function<void()> doneCallback) {
    using Type = UIWindowInfoPopup_Type;
    SetTheme(theme);
    _title->SetText(title);
    _info->SetText(info);
    _doneCallback = std::move(doneCallback);
    // At most one of the four pictures is on, since each asks for a different type; Default and
    // UpgradeConfirmation show none.
    GameUtility::SafeActive(_networkGraphic, type == Type::Network);
    GameUtility::SafeActive(_shieldGraphic, type == Type::ShieldProtection);
    GameUtility::SafeActive(_anotherDeviceLoggedGraphic, type == Type::AnotherDeviceLogged);
    GameUtility::SafeActive(_storageOverloadGraphic, type == Type::StorageOverload);

    bool upgrade = type == Type::UpgradeConfirmation;
    GameUtility::SafeActive(_button, !upgrade);
    GameUtility::SafeActive(_upgradeButton, upgrade);
    // What costs something can be declined.
    GameUtility::SafeActive(_closeButton, upgrade || type == Type::ShieldProtection);
    GameUtility::SafeActive(requirementContainer, false);  // until there is a cost
    const char* caption = type == Type::Network || type == Type::AnotherDeviceLogged ? "reload"
                          : type == Type::StorageOverload                            ? "go_to_storage"
                                                                                     : "ok";
    // Network gives "reload", StorageOverload "go_to_storage" and ShieldProtection "ok". For an
    // upgrade this button is hidden and the other one is shown.
    _button->mainText->SetText(Words(caption));
}

void UIInfoView::SetUpgradeCost(int cashReq, const std::string& resourceType) {
    // Must come after Init, which hides this container.
    requirementContainer->Object()->SetActive(true);
    requirementContainer->ClearAll();
    requirementContainer->SetOriginalTitle();
    // Just "serum" is checked against Flowers; any other name is checked against Cash.
    auto resource = resourceType == "serum" ? ResourceType::Flowers : ResourceType::Cash;
    // Exactly the cost is enough: 500 in stock covers 500. Without a running game it counts as not
    // enough.
    bool enough = Velmo::Game::Instance && Velmo::Game::Instance->GetResource(resource) >= cashReq;
    requirementContainer->ShowRequirement(resourceType, cashReq, enough);
}

void UIInfoView::Back() {
    // Doesn't close anything itself; the window's Finish does that. The copy keeps the function
    // alive if it is replaced while it runs.
    if (auto done = _doneCallback) done();
}
// Goes past the override above, so declining doesn't run _doneCallback.
void UIInfoView::Cancel() { UIView::Back(); }

ENUM(UIWindowInfoPopup_Type, Default, Network, AnotherDeviceLogged, StorageOverload, UpgradeConfirmation,
     ShieldProtection)
FIELDS(UIWindowInfoPopup, BASE(UIWindow))

UIWindowInfoPopup::UIWindowInfoPopup() {
    viewAssetPath = "ui/hud/UIInfoView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

void UIWindowInfoPopup::Initialize(const std::string& title, const std::string& info,
                                   std::function<void()> doneCallback, std::function<void()> closeCallback, Type type,
                                   int theme) {
    if (type == Type::Network) {
        // A network message stands alone: other windows and hovering popups are closed before it
        // opens.
        GameUI::CloseAllExceptThis(this);
        HoveringPopups::CloseAll();
    }
    // Both are stored before Open, so they are in place as soon as the player can press something.
    this->doneCallback = std::move(doneCallback);
    callback = std::move(closeCallback);
    Open();
    if (auto shown = ViewInstance<UIInfoView>())
        shown->Init(title, info, type, theme, Bound(this, &UIWindowInfoPopup::Finish));
}

void UIWindowInfoPopup::Finish() {
    // Names the base class on purpose: the override Close would run callback as well, and the
    // button must report through doneCallback alone.
    UIWindow::Close();
    if (auto done = doneCallback) done();
}

void UIWindowInfoPopup::SetUpgradeCost(int cost, const std::string& resourceType) {
    if (auto shown = ViewInstance<UIInfoView>()) shown->SetUpgradeCost(cost, resourceType);
}

void UIWindowInfoPopup::Close() {
    UIWindow::Close();
    // Runs after closing, so the callback may open this popup again without having it closed
    // behind it.
    if (auto closed = callback) closed();
}
