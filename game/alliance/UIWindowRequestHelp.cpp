#include "game/alliance/UIWindowRequestHelp.h"

FIELDS(UIWindowRequestHelp, BASE(UIWindow), textBuildingDesc, textBuildingTime, inputField)
OPERATIONS(UIWindowRequestHelp, OnSendRequest)

void UIWindowRequestHelp::Open(const std::string& hashID, Ptr<Velmo::Building> building) { UNBUILT; }
bool UIWindowRequestHelp::ValidateMessage() { return UNBUILT; }
void UIWindowRequestHelp::OnSendRequest() { UNBUILT; }
