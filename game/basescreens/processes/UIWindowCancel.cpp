/*
 * Asks the server to stop a running process, after showing a question worded for the kind of work.
 * Open stores the process id and fills the view; the view's button leads back to the window's
 * CancelProcess, which sends the request. When the answer arrives, OnCancelled informs the unit
 * research or the building and closes the windows. The process is looked up by id at both ends,
 * because it may have gone in between.
 */
#include "game/basescreens/processes/UIWindowCancel.h"

#include "game/army/ProcessesManager.h"
#include "game/army/upgrades/UnitResearch.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/records/HomeDataRecords.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(UIWindowCancel, BASE(UIWindow))
FIELDS(UICancelProcessView, BASE(UIView), _textTitle, _textDescription)
OPERATIONS(UICancelProcessView, CancelProcess)

static Shared<EnvironmentProcessJson> FindProcess(const std::string& id) {
    return Managers::Processes()->GetProcessByID(id);
}
void UIWindowCancel::Open(const std::string& processID) {
    UIWindow::Open();
    _processID = processID;
    auto process = FindProcess(processID);
    // The base Open runs first, since the view instance is needed below and the window may not
    // have opened.
    if (!process || !isOpen()) return;
    std::string name;
    if (process->IsUnitUpgrade()) {
        auto unit = Database::Characters()->GetCharacterData(ParseInt(process->target).value_or(0));
        if (unit) name = unit->Name();
    } else if (process->isBuildingProcess()) {
        _building = Player::PrimaryWorld()->GetBuilding(process->target, true, true);
        if (_building) name = _building->buildingData->Name();
    }
    // The stem gets two endings: a unit upgrade uses w_stopResearchTitle and w_stopResearchInfo,
    // the latter with the unit's name. Whatever is neither a new building nor a unit upgrade falls
    // to w_stopUpgrade.
    std::string work = process->isBuildingBuild() ? "w_stopBuilding"
                       : process->IsUnitUpgrade() ? "w_stopResearch"
                                                  : "w_stopUpgrade";
    // Without a name the view keeps the texts it has.
    if (auto view = ViewInstance<UICancelProcessView>(); view && !name.empty()) {
        view->SetTitle(Words(work + "Title"));
        view->SetDescription(Words(work + "Info", name));
    }
}
void UIWindowCancel::CancelProcess() {
    // Copies the id, because another Open can replace _processID before the answer comes.
    auto answered = [id = _processID](HandledNetworkResponse& response) { OnCancelled(response, id); };
    Network::HandledRequest()->RequestEnvironmentCancel(_processID, Free(answered));
}
void UIWindowCancel::OnCancelled(HandledNetworkResponse& response, const std::string& id) {
    if (!response.IsSuccessfull) return SystemMessages::AddMessage(response.errorMessage());
    // If the process is already gone, both notifications are skipped, but the windows still close.
    auto process = FindProcess(id);
    if (process && process->IsUnitUpgrade()) UnitResearch::Cancelled(id);
    auto building = process && process->isBuildingProcess()
                        ? Player::PrimaryWorld()->GetBuilding(process->target, true, true)
                        : nullptr;
    if (building) building->CancelUpgrade();
    GameUI::CloseAllWindows();
}

void UICancelProcessView::CancelProcess() { controller->As<UIWindowCancel>()->CancelProcess(); }
