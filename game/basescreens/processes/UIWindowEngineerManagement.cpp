#include "game/basescreens/processes/UIWindowEngineerManagement.h"

#include "game/basescreens/buildings/UIBuildingRender.h"

FIELDS(UIWindowEngineerManagement, BASE(UIWindow))
FIELDS(UIEngineerManagementView, BASE(UIView), layout, original)
FIELDS(TabBuilderManagement, BASE(BaseBehaviour), buildingRenderer, idle, progress, time, title, working, speedupBtn)
OPERATIONS(TabBuilderManagement, OnBuildClick, OnSpeedUpClick)
FIELDS(UIViewAll, busyAmount, idleAmount, itemTemplate, layout)
FIELDS(UIUpgrades, busyAmount, idleAmount, original, otherAmount, otherCount, otherLayout, suggested, suggestedAmount,
       suggestedLayout)
FIELDS(UIUpgrade, buildingName, icon, newLayout, price)
OPERATIONS(UIUpgrade, OnClick)
FIELDS(MyEngineer, fadeGroup, fadeDuration)
OPERATIONS(MyEngineer, Show, ShowImmediate, HideImmediate)
FIELDS(EngineerInfoItem, idleText, IdleContainer, WorkingContainer, workingText, upgradingIcon, buildingIcon,
       _uiBuildingRenderer, newProgressBar, timer)
OPERATIONS(EngineerInfoItem, OnClick)

void UIEngineerManagementView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}

void TabBuilderManagement::SetProcess(const Shared<EnvironmentProcessJson>& value) { UNBUILT; }
void TabBuilderManagement::OnBuildClick() { UNBUILT; }
void TabBuilderManagement::OnSpeedUpClick() { UNBUILT; }
void TabBuilderManagement::OnFrame() {
    BaseBehaviour::OnFrame();
    UNBUILT;
}

void UIViewAll::OnBuildingChanged() { UNBUILT; }
void UIViewAll::OnEnabled() { UNBUILT; }

bool UIUpgrades::CanUpgrade(Ptr<Velmo::Building> building) { return UNBUILT; }
void UIUpgrades::Refresh() { UNBUILT; }
void UIUpgrades::OnEnabled() { UNBUILT; }

void UIUpgrade::SetBuilding(Ptr<Velmo::Building> value) { UNBUILT; }
void UIUpgrade::SetBuildings(const List<Ref<Velmo::Building>>& value) { UNBUILT; }
void UIUpgrade::OnClick() { UNBUILT; }

void MyEngineer::Show() { UNBUILT; }
void MyEngineer::ShowImmediate() { UNBUILT; }
void MyEngineer::HideImmediate() { UNBUILT; }
Routine MyEngineer::Fade(float from, float to) { return UNBUILT; }
void MyEngineer::OnFrame() { UNBUILT; }

void EngineerInfoItem::Initialize(const Shared<EnvironmentProcessJson>& processData, std::function<void()> dependency) {
    UNBUILT;
}
void EngineerInfoItem::OnClick() { UNBUILT; }
void EngineerInfoItem::OnFrame() { UNBUILT; }
