/*
 * Switches the game between its home screen and its windows. The first window to open stops the
 * camera and clears away hints, chat and placement; any opening sets the top bar, and one that is
 * no popup fades the home screen out. A closing gives the bar to the window behind, and the last
 * one hands camera and home screen back. The singletons asked here may be absent, so they are
 * tested before use.
 */
#include "game/ui/windows/AroundWindows.h"

#include "game/basescreens/selection/EnvironmentSelectionInfo.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/events/jobs/JobManager.h"
#include "game/hud/HomeControls.h"
#include "game/hud/HomeUI.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIGameTopBar.h"
#include "game/hud/UIMiniPopupNewMessage.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/render/camera/SimpleCamera.h"
#include "game/render/ui/EffectRenderers.h"
#include "game/shop/ShopBuildingRenderer.h"
#include "game/social/ChatManager.h"
#include "game/tutorial/TutorialWidgets.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/windows/UISingletonManager.h"
#include "game/ui/windows/UIWindow.h"

static void AllowCameraInput(bool allowed) {
    if (SimpleCamera::Instance) SimpleCamera::Instance->inputAllowed = allowed;
}

// Both panels live on the same singleton, but each may be missing on its own.
static void TellNamePlates(bool isOpen) {
    auto interface = Velmo::Game::Instance ? Velmo::Game::Instance->UISingleton.Get() : nullptr;
    if (!interface) return;
    if (auto panel = interface->environmentNameSelector) isOpen ? panel->OnWindowOpen() : panel->OnWindowClose();
    if (auto panel = interface->outsideNameSelector) isOpen ? panel->OnWindowOpen() : panel->OnWindowClose();
}

static void TellFirstOpened() {
    AllowCameraInput(false);
    HoveringPopups::CloseAll();  // what explains the home screen would lie over the window
    TellNamePlates(true);
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->OnWindowOpen();
    if (UIHomePlacementConfirm::isShown) UIHomePlacementConfirm::ForceCancel();
    // The chat offers a toggle, so it is asked first whether it is open; toggling a closed one
    // would open it.
    if (ChatManager::Instance && ChatManager::Instance->isOpen()) ChatManager::Instance->TogglePanelState();
    if (GameUI::Conversation() && GameUI::Conversation()->skipFiller)
        GameUI::Conversation()->skipFiller->OnWindowChanged();
}
static void ShowTopBar(bool shown, bool familyTokens) {
    Ptr<UIGameTopBar> bar = UIGameTopBar::instance;
    if (!bar) return;
    if (bar->moreResourcesVisible) bar->OnHideMoreResources();  // its rows would lie over the next title
    bar->OnManageVisibility(shown, familyTokens);
}

// The bar is set for each window, as two windows may want different ones, while the home screen
// stays visible behind a popup.
void AroundWindows::Opened(const UIWindow& window, bool isFirst) {
    StoreInappPurchase::TellInteraction();
    if (isFirst) TellFirstOpened();
    ShowTopBar(window.ShowResourceBar(), window.ThisIsFamilyWindow());
    if (!window.IsPopup() && GameUI::Home()) GameUI::Home()->FadeOutHome(false);
}

void AroundWindows::LastClosed() {
    AllowCameraInput(true);
    if (GameUI::Home() && GameUI::Home()->newMessage) GameUI::Home()->newMessage->Open();
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->OnWindowClosed();
    TellNamePlates(false);
    ShowTopBar(false, false);
    // While something is being built the home screen stays faded out, although no window is left.
    if (GameUI::Home() && !WorldMoveHolder::IsBuilding()) GameUI::Home()->FadeInHomeNoDelay(false);
}

// With no window behind, the bar is left alone here; `LastClosed` is what hides it. The job event
// is raised in both cases.
void AroundWindows::Closed(Ptr<const UIWindow> behind) {
    if (behind) ShowTopBar(behind->ShowResourceBar(), behind->ThisIsFamilyWindow());
    JobManager::JobProgressEvent.Raise();
}

void AroundWindows::DisableRenderers() {
    // The flag spares the call when nothing is being filmed.
    if (EffectRenderers::instance && EffectRenderers::instance->_anyRendererVisible)
        EffectRenderers::instance->DisableAll();
    if (ShopBuildingRenderer::instance && ShopBuildingRenderer::instance->_anyRendererVisible)
        ShopBuildingRenderer::instance->DisableAll();
}
