/*
 * Opens ready-made windows and connects them to whoever asked for them. A view can be filled only
 * once the window is open, so callbacks are stored first, then the window opens, then its view
 * gets the content. On closing, the base class closes the window before the caller's callback
 * runs, so the callback may open something new.
 */
#include "game/ui/windows/InfoWindows.h"

#include "game/core/hub/GameUI.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIInfoView.h"
#include "game/ui/widgets/UIGameButton.h"

ENUM(UIWindowInfoPopup_Type, Default, Network, AnotherDeviceLogged, StorageOverload, UpgradeConfirmation,
     ShieldProtection)
FIELDS(UIWindowInfoPopup, BASE(UIWindow))
FIELDS(UIWindowInfoFullscreen, BASE(UIWindow))
FIELDS(UIWindowGeneric, BASE(UIWindow))
FIELDS(UITabbedWindow, BASE(UIWindow), TabsList, UNSTORED(AllTabs))
OPERATIONS(UITabbedWindow, OnTabSelected)

// ---- One thing to tell ---------------------------------------------------------------------------------------------

UIWindowInfoPopup::UIWindowInfoPopup() {
    viewAssetPath = "ui/windows/UIInfoView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

// A network message stands alone: other windows and hovering popups are closed before this one
// opens.
void UIWindowInfoPopup::Initialize(const std::string& title, const std::string& info,
                                   std::function<void()> doneCallback, std::function<void()> closeCallback, Type type,
                                   int theme) {
    if (type == Type::Network) {
        GameUI::CloseAllExceptThis(this);
        HoveringPopups::CloseAll();
    }
    this->doneCallback = std::move(doneCallback);
    callback = std::move(closeCallback);
    Open();
    if (auto shown = ViewInstance<UIInfoView>()) shown->Init(title, info, type, theme, [this] { Finish(); });
}

// Calls the base `Close` by name to pass by the override below; otherwise the button would set off
// `callback` as well as `doneCallback`.
void UIWindowInfoPopup::Finish() {
    UIWindow::Close();
    // Runs a copy, because the callback may call `Initialize` on this same window and replace the
    // member while it is running.
    if (auto done = doneCallback) done();
}

void UIWindowInfoPopup::SetUpgradeCost(int cost, const std::string& resourceType) {
    // Has an effect only after `Initialize` has opened the window, as there is no view to fill
    // before.
    if (auto shown = ViewInstance<UIInfoView>()) shown->SetUpgradeCost(cost, resourceType);
}

void UIWindowInfoPopup::Close() {
    UIWindow::Close();
    if (auto closed = callback) closed();
}

// ---- A whole screen ------------------------------------------------------------------------------------------------

UIWindowInfoFullscreen::UIWindowInfoFullscreen() { viewAssetPath = "ui/windows/UIInfoFullscreenView"; }

void UIWindowInfoFullscreen::Open(const std::string& title, const std::string& description,
                                  const std::string& description2, const std::string& imageId) {
    Open();
    if (auto shown = ViewInstance<UIInfoFullscreenView>()) shown->Init(title, description, description2, imageId);
}

// ---- A view that its owner fills -----------------------------------------------------------------------------------

void UIWindowGeneric::InitGeneric(std::function<void(UIView*)> onOpen, std::function<void(UIView*)> onClose) {
    // Handlers left from an earlier use are dropped, so the new owner alone is called.
    OnOpen.Clear();
    OnClose.Clear();
    if (onOpen) OnOpen.Add(std::move(onOpen));
    if (onClose) OnClose.Add(std::move(onClose));
}

void UIWindowGeneric::InitView(UIView* view) {
    UIWindow::InitView(view);
    currentView = view;
    // The event is emptied before it is raised. A handler therefore runs once per `InitGeneric`,
    // and one that it adds meanwhile is kept for the next time.
    std::exchange(OnOpen, {}).Raise(view);
}

void UIWindowGeneric::Close() {
    // Remembered before the base class closes, since the handlers are called afterwards and are
    // given this view.
    Ref<UIView> closed = view;
    UIWindow::Close();
    std::exchange(OnClose, {}).Raise(closed);
}

// ---- Tabs ----------------------------------------------------------------------------------------------------------

void UITabbedWindow::OnCreated() {
    UIWindow::OnCreated();
    if (!TabsList) return;
    // Children without a button, such as ornaments, are passed over, so an index in `AllTabs` need
    // not be that of the child.
    for (SceneObject* child : TabsList->Children())
        if (auto* tab = child->Get<UIGameButton>()) AllTabs.Add(tab);
}

void UITabbedWindow::Open() {
    UIWindow::Open();
    if (!AllTabs.Empty()) OnTabSelected(AllTabs[0]);
}

void UITabbedWindow::OnTabSelected(UIGameButton* button) {
    // Choosing the current tab again does nothing, so `OnButtonSelected` runs once per change.
    if (button == currentTab) return;
    currentTab = button;
    for (auto& tab : AllTabs) {
        tab->SetVisualState(tab == button ? UIGameButton::ButtonState::Selected
                                          : UIGameButton::ButtonState::Deselected);
        if (tab == button) OnButtonSelected(button);
    }
}
