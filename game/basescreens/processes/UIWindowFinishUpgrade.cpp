#include "game/basescreens/processes/UIWindowFinishUpgrade.h"

FIELDS(UIWindowFinishUpgrade, BASE(UIWindow), _textTitle, _textDescription, _textPrice)
OPERATIONS(UIWindowFinishUpgrade, OnButtonOk)

bool UIWindowFinishUpgrade::Open(Ptr<Velmo::Environment> environment) { return UNBUILT; }
bool UIWindowFinishUpgrade::Open(Ptr<Velmo::Building> building) { return UNBUILT; }
void UIWindowFinishUpgrade::OnButtonOk() { UNBUILT; }
void UIWindowFinishUpgrade::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    UNBUILT;
}
void UIWindowFinishUpgrade::OnFinished(HandledNetworkResponse& response) { UNBUILT; }
void UIWindowFinishUpgrade::Close() {
    UIWindow::Close();
    UNBUILT;
}
