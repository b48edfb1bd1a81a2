#include "game/basescreens/buttons/ArmyButtons.h"

#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIButtonEnvironmentAltar, BASE(UIButtonEnvironment), icon, CapoImage, TroopImage, iconTween)
FIELDS(UIButtonEnvironmentRequestTroops, BASE(UIButtonEnvironment), buttonRequest, textCooldown, iconButton)
FIELDS(UIButtonEnvironmentRequestTroopsWithGold, BASE(UIButtonEnvironment), buttonRequest, iconButton)
FIELDS(UiButtonEnvironmentRequestHelp, BASE(UIButtonEnvironment))

void UIButtonEnvironmentAltar::Initialize(Ptr<Velmo::Environment> e) { UNBUILT; }
void UIButtonEnvironmentAltar::OnEvent() { UNBUILT; }
bool UIButtonEnvironmentAltar::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UIButtonEnvironmentRequestTroops::OnRefresh() { UNBUILT; }
void UIButtonEnvironmentRequestTroops::RefreshButtonState() { UNBUILT; }
void UIButtonEnvironmentRequestTroops::OnShow() { UNBUILT; }
void UIButtonEnvironmentRequestTroops::OnEvent() { UNBUILT; }
bool UIButtonEnvironmentRequestTroops::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }
void UIButtonEnvironmentRequestTroops::OnFrame() {
    UIButtonEnvironment::OnFrame();
    UNBUILT;
}

void UIButtonEnvironmentRequestTroopsWithGold::OnRefresh() { UNBUILT; }
void UIButtonEnvironmentRequestTroopsWithGold::RefreshButtonState() { UNBUILT; }
void UIButtonEnvironmentRequestTroopsWithGold::OnShow() { UNBUILT; }
void UIButtonEnvironmentRequestTroopsWithGold::OnEvent() { UNBUILT; }
bool UIButtonEnvironmentRequestTroopsWithGold::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }

void UiButtonEnvironmentRequestHelp::ToggleVisualState(bool enabled) { UNBUILT; }
void UiButtonEnvironmentRequestHelp::OnEvent() { UNBUILT; }
