#include "game/army/upgrades/UIWindowArtilleryResearch.h"

FIELDS(UIWindowArtilleryResearch, BASE(UIWindow), holderForItems, itemTemplate)

Ptr<UIWindowArtilleryResearch> UIWindowArtilleryResearch::Initialize(Ptr<Velmo::Building> building) { return UNBUILT; }
void UIWindowArtilleryResearch::Refresh() { UNBUILT; }
void UIWindowArtilleryResearch::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void UIWindowArtilleryResearch::Subscribe() { UNBUILT; }
void UIWindowArtilleryResearch::Unsubcribe() { UNBUILT; }
void UIWindowArtilleryResearch::OnInit() { UNBUILT; }
void UIWindowArtilleryResearch::FadeInList() { UNBUILT; }
void UIWindowArtilleryResearch::OnCreated() {
    UIWindow::OnCreated();
    UNBUILT;
}
void UIWindowArtilleryResearch::OnDestroyed() {
    UIWindow::OnDestroyed();
    UNBUILT;
}
void UIWindowArtilleryResearch::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowArtilleryResearch::Close() {
    UIWindow::Close();
    UNBUILT;
}
