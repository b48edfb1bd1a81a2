#include "game/alliance/UIWindowRequestHelp.h"

#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIWindowRequestHelp, BASE(UIWindow))
FIELDS(UIRequestHelpView, BASE(UIView), textBuildingDesc, textBuildingTime, inputField)
OPERATIONS(UIRequestHelpView, OnSendRequest)

void UIWindowRequestHelp::Open(Ptr<Velmo::Building> building) {
    selectedBuilding = building;
    Open();
}

void UIRequestHelpView::OnOpen() {
    UIView::OnOpen();
    inputField->SetText(Words("help_please"));
    auto building = As<UIWindowRequestHelp>(controller)->selectedBuilding;
    auto work = building ? building->upgradeProcess : nullptr;
    if (!work) return;
    bool grows = work->IsUpgrade();
    textBuildingDesc->SetText(
        Words(grows ? "help_upgrade" : "help_build", building->data()->Name(), building->level() + 1));
    textBuildingTime->SetText(Words(grows ? "help_upgrade_time" : "help_build_time",
                                    TimeUtility::SecondsToReadableTime(work->secondsLeft(), 2)));
}
bool UIRequestHelpView::ValidateMessage() {
    constexpr int shortest = 6;
    if (Length16(inputField->Text()) >= shortest) return true;
    SystemMessages::AddWarningMessage(Words("message_too_short"));
    return false;
}
void UIRequestHelpView::OnSendRequest() {
    if (!ValidateMessage()) return;
    if (auto building = As<UIWindowRequestHelp>(controller)->selectedBuilding)
        building->OnAskForHelpRequest(inputField->Text());
    controller->Back();
}
