/*
 * Shows a message whose one button closes the window and restarts the game. The view's button
 * leads to its controller, the window, which does both.
 */
#include "game/hud/UIWindowSystem.h"

#include "game/boot/MainSceneHandler.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowSystem, BASE(UIWindow))
OPERATIONS(UIWindowSystem, OnButtonAccept)
FIELDS(UISystemView, BASE(UIView), HeaderText, InfoText, _buttonGoHome)
OPERATIONS(UISystemView, OnButtonAccept)

UIWindowSystem::UIWindowSystem() {
    viewAssetPath = "ui/hud/UISystemView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}

void UIWindowSystem::Open(const std::string& header, const std::string& msg) {
    Open();
    // The labels belong to the view and arrive through InitView, so they are filled after opening;
    // a missing one is skipped.
    if (HeaderText) HeaderText->SetText(header);
    if (InfoText) InfoText->SetText(msg);
}

void UIWindowSystem::InitView(Ptr<UIView> view) {
    auto shown = view->As<UISystemView>();
    HeaderText = shown->HeaderText;
    InfoText = shown->InfoText;
    _buttonGoHome = shown->_buttonGoHome;
}

void UIWindowSystem::OnButtonAccept() {
    Close();
    MainSceneHandler::RestartGameStatic();
}

void UISystemView::OnButtonAccept() { controller->As<UIWindowSystem>()->OnButtonAccept(); }
