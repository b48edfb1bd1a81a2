#include "game/basescreens/processes/UIWindowActiveProcesses.h"

#include "game/basescreens/buildings/UIBuildingRender.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowActiveProcesses, BASE(UIWindow))
FIELDS(UIActiveProcessesView, BASE(UIView), txtTitle, ConstructionWorkerTemplate, GetMoreWorkersObject,
       ConstructionWorkersParent, buyWorkerParent, ConstructionExtraWorkerTemplate, buttonVIP, empty, workerRect)
OPERATIONS(UIActiveProcessesView, OnPurchasePremium)
ENUM(UIListItemConstructinCompany::BuilderVis, none, vip, work, chill)
FIELDS(UIListItemConstructinCompany, isGetMoreBuilders, holderActive, holderVip, holderFree, textVip, title,
       timeLeftText, progressBar, newProgressBar, buttonSpeedUp, buttonUseConsumable, _uiBuildingRenderer)
OPERATIONS(UIListItemConstructinCompany, OnFinishBuilderProcess, OnUseInstantConsumables, OnBuildMoreBuilders,
           OnIncreaseVip, OnBuild)
FIELDS(UIListItemGenericUser)

void UIActiveProcessesView::RefreshView() { UNBUILT; }
void UIActiveProcessesView::RefreshAfterVIP() { UNBUILT; }
void UIActiveProcessesView::RefreshUIByConsumable(bool canUse) { UNBUILT; }
void UIActiveProcessesView::OnPurchasePremium() { UNBUILT; }
void UIActiveProcessesView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIActiveProcessesView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIActiveProcessesView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}

void UIListItemConstructinCompany::Initialize(const Shared<EnvironmentProcessJson>& process) { UNBUILT; }
void UIListItemConstructinCompany::InitChill() { UNBUILT; }
void UIListItemConstructinCompany::InitUIUseConsumable(bool isAvailable) { UNBUILT; }
void UIListItemConstructinCompany::OnManageVisibility(BuilderVis value) { UNBUILT; }
void UIListItemConstructinCompany::OnFinishBuilderProcess() { UNBUILT; }
void UIListItemConstructinCompany::OnUseInstantConsumables() { UNBUILT; }
void UIListItemConstructinCompany::OnBuildMoreBuilders() { UNBUILT; }
void UIListItemConstructinCompany::OnIncreaseVip() { UNBUILT; }
void UIListItemConstructinCompany::OnBuild() { UNBUILT; }
void UIListItemConstructinCompany::OnFrame() { UNBUILT; }
