/*
 * Lets the player write a request for help with a building that is being built or upgraded. The
 * building is stored before the window opens, because the view reads it in OnOpen. Each frame
 * updates the time left and closes the window when the work ends; a long enough message is handed
 * to the building.
 */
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
    // Makes the OnFrame call below see a change, such as 0 to 90, and fill in the time at once.
    secondsShown = 0;
    auto building = As<UIWindowRequestHelp>(controller)->selectedBuilding;
    auto work = building ? building->upgradeProcess : nullptr;
    if (!work) return;
    textBuildingDesc->SetText(
        Words(work->IsUpgrade() ? "help_upgrade" : "help_build", building->data()->Name(), building->level() + 1));
    OnFrame();
}
void UIRequestHelpView::OnFrame() {
    auto building = As<UIWindowRequestHelp>(controller)->selectedBuilding;
    auto work = building ? building->upgradeProcess : nullptr;
    int left = work ? work->secondsLeft() : 0;
    // Stores the new value and compares the old one, so the label is written only when the second
    // changes, and reaching 0 goes back once.
    if (std::exchange(secondsShown, left) == left) return;
    if (left < 1) return controller->Back();  // nobody has to help any more
    textBuildingTime->SetText(Words(work->IsUpgrade() ? "help_upgrade_time" : "help_build_time",
                                    TimeUtility::SecondsToReadableTime(left, 2)));
}
bool UIRequestHelpView::ValidateMessage() {
    // Five characters are refused, six are accepted.
    constexpr int shortest = 6;
    if (Length16(inputField->Text()) >= shortest) return true;
    SystemMessages::AddWarningMessage(Words("message_too_short"));
    return false;
}
void UIRequestHelpView::OnSendRequest() {
    if (!ValidateMessage()) return;
    // If the building is gone nothing is sent, but the window still closes.
    if (auto building = As<UIWindowRequestHelp>(controller)->selectedBuilding)
        building->OnAskForHelpRequest(inputField->Text());
    controller->Back();
}
