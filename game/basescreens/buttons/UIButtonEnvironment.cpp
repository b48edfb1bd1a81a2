#include "game/basescreens/buttons/UIButtonEnvironment.h"

FIELDS(UIButtonEnvironment, Content)
OPERATIONS(UIButtonEnvironment, OnEvent)
FIELDS(UIButtonEnvironmentGeneric, BASE(UIButtonEnvironment), icon)
FIELDS(UIButtonArtilleryResearch, BASE(UIButtonEnvironment))
FIELDS(UIButtonBoost, BASE(UIButtonEnvironment), textHeader, textTimer, textPrice, textTime)
FIELDS(UIButtonBuilderManager, BASE(UIButtonEnvironment))
FIELDS(UIButtonCancelEnvironment, BASE(UIButtonEnvironment), iconBase)
FIELDS(UIButtonChangeLayout, BASE(UIButtonEnvironment))
FIELDS(UIButtonCollectProducer, BASE(UIButtonEnvironment), icon, label)
FIELDS(UIButtonEnvironmentFamily, BASE(UIButtonEnvironment))
FIELDS(UIButtonEnvironmentInfo, BASE(UIButtonEnvironment), label, iconHome)
FIELDS(UIButtonEnvironmentRearmAllTraps, BASE(UIButtonEnvironment), imagesToGray, stateIcon, textFixAll, textAllReady,
       textPrice)
FIELDS(UIButtonEnvironmentRearmTrap, BASE(UIButtonEnvironment), iconResource)
FIELDS(UIButtonOpenVip, BASE(UIButtonEnvironment), assets)
FIELDS(UIButtonRotate, BASE(UIButtonEnvironment))
FIELDS(UIButtonSelectRow, BASE(UIButtonEnvironment))
FIELDS(UIButtonSwitch, BASE(UIButtonEnvironment), icon, iconInfernal, spriteLayDown, spriteStandUp,
       spriteLayDownInfernalTower, spriteStandUpInfernalTower)
FIELDS(UIButtonUpgradeRow, BASE(UIButtonEnvironment), textPrice)
FIELDS(UIButtonUpgradeWeapons, BASE(UIButtonEnvironment))

void UIButtonEnvironment::Show(float delay) { UNBUILT; }
void UIButtonEnvironment::Hide() { UNBUILT; }
void UIButtonEnvironment::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }

List<Shared<EnvButtonBase>> UIButtonEnvironmentGeneric::allData;
List<Ref<UIButtonEnvironmentGeneric>> UIButtonEnvironmentGeneric::GetButtonsToShow(Ptr<Velmo::Environment> env,
                                                                                   Ptr<SceneObject> parent) {
    return UNBUILT;
}
void UIButtonEnvironmentGeneric::OnEvent() { UNBUILT; }

void UIButtonCollectProducer::SetProducer(Ptr<Velmo::Producer> producer) { UNBUILT; }
void UIButtonCollectProducer::RefreshIcon() { UNBUILT; }
void UIButtonCollectProducer::RefreshLabel() { UNBUILT; }
void UIButtonCollectProducer::OnProducerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void UIButtonCollectProducer::OnEvent() { UNBUILT; }
void UIButtonCollectProducer::OnResourcesChanged(int resourceType) { UNBUILT; }
void UIButtonCollectProducer::Hide() { UNBUILT; }
void UIButtonCollectProducer::OnDestroyed() {
    UIButtonEnvironment::OnDestroyed();
    UNBUILT;
}

void UIButtonEnvironmentInfo::OnShow() { UNBUILT; }
void UIButtonEnvironmentInfo::OnEvent() { UNBUILT; }
bool UIButtonEnvironmentInfo::ShouldShow(Ptr<Velmo::Environment> environment) { return UNBUILT; }
