#include "game/basescreens/selection/EnvironmentSelectionOptions.h"

#include "game/basescreens/buttons/UIButtonEnvironment.h"
#include "game/ui/effects/GraphicEffects.h"

FIELDS(EnvironmentSelectionOptions, BASE(BaseBehaviour), tweenParent, AllButtons, buttonParent, _buttonBackground,
       _textTitle, _textTitleFader, followerHealSprite, artilleryHealSprite)
OPERATIONS(EnvironmentSelectionOptions, RefreshIfShown, ShowButtons, HideButtons)

Ref<EnvironmentSelectionOptions> EnvironmentSelectionOptions::current;
void EnvironmentSelectionOptions::Refresh() { UNBUILT; }
void EnvironmentSelectionOptions::HideAllInstantly(bool refresh) { UNBUILT; }
void EnvironmentSelectionOptions::HideAllSlowly(bool hideBottom) { UNBUILT; }
void EnvironmentSelectionOptions::OnWindowOpen() { UNBUILT; }
void EnvironmentSelectionOptions::OnWindowClosed() { UNBUILT; }
void EnvironmentSelectionOptions::OnRefreshUnitRequest() { UNBUILT; }
void EnvironmentSelectionOptions::RefreshIfShown() { UNBUILT; }
void EnvironmentSelectionOptions::ShowButtons() { UNBUILT; }
void EnvironmentSelectionOptions::HideButtons() { UNBUILT; }
void EnvironmentSelectionOptions::SetTitleText(const std::string& name) { UNBUILT; }
void EnvironmentSelectionOptions::SetTitleText(const std::string& name, int level) { UNBUILT; }
void EnvironmentSelectionOptions::RefreshTitle() { UNBUILT; }
void EnvironmentSelectionOptions::SetTitleColor() { UNBUILT; }
void EnvironmentSelectionOptions::RunHomeLogic(Ptr<Velmo::Environment> environment,
                                               List<Ref<UIButtonEnvironment>>& sortingButtons) {
    UNBUILT;
}
void EnvironmentSelectionOptions::RunMapEditorLogic(Ptr<Velmo::Environment> environment,
                                                    List<Ref<UIButtonEnvironment>>& sortingButtons) {
    UNBUILT;
}
void EnvironmentSelectionOptions::RunVisitLogic(Ptr<Velmo::Environment> environment,
                                                List<Ref<UIButtonEnvironment>>& sortingButtons) {
    UNBUILT;
}
void EnvironmentSelectionOptions::RunBuildLogic(Ptr<Velmo::Environment> environment,
                                                List<Ref<UIButtonEnvironment>>& sortingButtons) {
    UNBUILT;
}
void EnvironmentSelectionOptions::InitGeneric(Ptr<Velmo::Environment> environment,
                                              List<Ref<UIButtonEnvironment>>& sortingButtons) {
    UNBUILT;
}
void EnvironmentSelectionOptions::ClearGeneric() { UNBUILT; }
int EnvironmentSelectionOptions::SortByScore(Ptr<UIButtonEnvironment> button1, Ptr<UIButtonEnvironment> button2) {
    return UNBUILT;
}
void EnvironmentSelectionOptions::Show(List<Ref<UIButtonEnvironment>> sortingButtons) { UNBUILT; }
void EnvironmentSelectionOptions::OnSelected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void EnvironmentSelectionOptions::OnDeselected(Ptr<Velmo::Environment> environment) { UNBUILT; }
void EnvironmentSelectionOptions::UnsubscribeSelection() { UNBUILT; }
void EnvironmentSelectionOptions::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void EnvironmentSelectionOptions::OnCreated() {
    BaseBehaviour::OnCreated();
    UNBUILT;
}
void EnvironmentSelectionOptions::OnFirstFrame() {
    BaseBehaviour::OnFirstFrame();
    UNBUILT;
}
void EnvironmentSelectionOptions::OnDestroyed() {
    BaseBehaviour::OnDestroyed();
    UNBUILT;
}
