#include "game/basescreens/buttons/ProcessButtons.h"

FIELDS(UIButtonFinishNow, BASE(UIButtonEnvironment), textRubies, textHeader)
OPERATIONS(UIButtonFinishNow, OnInstantComplete)
FIELDS(UIButtonRegenrationTime, BASE(UIButtonEnvironment), textPrice, iconResource)

void UIButtonFinishNow::OnInstantComplete() { UNBUILT; }
void UIButtonFinishNow::SetRubies(int rubies) { UNBUILT; }
bool UIButtonFinishNow::HasFreeUpgradeCondition(Ptr<Velmo::Environment> selection) { return UNBUILT; }
void UIButtonFinishNow::Subscribe(Ptr<Velmo::Environment> environment) { UNBUILT; }
void UIButtonFinishNow::Unsubscribe() { UNBUILT; }
void UIButtonFinishNow::OnEnvironmentEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void UIButtonFinishNow::Show(float delay) { UNBUILT; }
void UIButtonFinishNow::Hide() { UNBUILT; }
void UIButtonFinishNow::OnEvent() { UNBUILT; }
void UIButtonFinishNow::OnEnabled() {
    UIButtonEnvironment::OnEnabled();
    UNBUILT;
}
void UIButtonFinishNow::OnDestroyed() {
    UIButtonEnvironment::OnDestroyed();
    UNBUILT;
}

void UIButtonRegenrationTime::UpdatePrice() { UNBUILT; }
void UIButtonRegenrationTime::OnEvent() { UNBUILT; }
bool UIButtonRegenrationTime::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }
void UIButtonRegenrationTime::OnFrame() {
    UIButtonEnvironment::OnFrame();
    UNBUILT;
}
