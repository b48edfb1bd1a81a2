/*
 * Offers to finish a building's construction at once for a price that falls as time runs. Open
 * picks the building and listens to its events, which update the price or close the window when
 * the work ends by itself. OnButtonOk asks CashManager for agreement and sends the request;
 * OnFinished applies the answer. The listener belongs to _selection, so the two have to change
 * together.
 */
#include "game/basescreens/processes/UIWindowFinishUpgrade.h"

#include "game/basescreens/processes/BuilderWork.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIWindowFinishUpgrade, BASE(UIWindow), _textTitle, _textDescription, _textPrice)
OPERATIONS(UIWindowFinishUpgrade, OnButtonOk)
FIELDS(UIFinishOfferView, BASE(UIView), textTitle, textDescription, textPrice)
OPERATIONS(UIFinishOfferView, OnButtonOk)

void UIFinishOfferView::OnButtonOk() { controller->Object()->Send("OnButtonOk"); }

// Takes over the view's labels, so that the price updates can write to them directly.
void UIWindowFinishUpgrade::InitView(Ptr<UIView> view) {
    auto offer = view->As<UIFinishOfferView>();
    _textTitle = offer->textTitle;
    _textDescription = offer->textDescription;
    _textPrice = offer->textPrice;
}

// A building without a process gives an empty text. Otherwise the kind of process picks the
// sentence, with the simple one for what is neither a creation nor an upgrade.
static std::string Question(const Velmo::Building& building) {
    auto process = building.builderProcess();
    if (!process) return "";
    std::string key = process->IsCreate()    ? "w_finishProcessBuilding"
                      : process->IsUpgrade() ? "w_finishProcessUpgrade"
                                             : "w_finishProcessSimple";
    return Words(key, building.buildingData->Name());
}

bool UIWindowFinishUpgrade::Open(Ptr<Velmo::Environment> environment) {
    return environment && Open(environment->GetBuilding());
}
bool UIWindowFinishUpgrade::Open(Ptr<Velmo::Building> building) {
    // After this test builderProcess can be read for the price.
    if (!building || !building->builderProcessActive()) return false;
    // The window may be opened for another building without having been closed; the former one
    // must no longer change the price or close it.
    if (_selection) _selection->onEvent.RemoveListener(this, &UIWindowFinishUpgrade::OnBuildingEvent);
    UIWindow::Open();
    _selection = building;
    building->onEvent.AddListener(this, &UIWindowFinishUpgrade::OnBuildingEvent);
    GameUtility::SafeText(_textDescription, Question(*building));
    GameUtility::SafeText(_textPrice, ToText(BuilderWork::PriceToFinish(building->builderProcess()->secondsLeft())));
    return isOpen();
}
void UIWindowFinishUpgrade::OnBuildingEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "BUILDING_UPGRADE_READY_TO_CLAIM" || eventType == "BUILDING_UPGRADE_FINISHED") return Close();
    // The event carries the seconds left, so the price shown follows the countdown.
    if (eventType == "PROGRESS_SECONDS_CHANGED")
        GameUtility::SafeText(_textPrice, ToText(BuilderWork::PriceToFinish(eventData->Get<int>("seconds"))));
}
void UIWindowFinishUpgrade::OnButtonOk() {
    // The work may have ended since the window opened, and then there is nothing to pay for.
    if (!_selection || !_selection->builderProcessActive()) return Close();
    auto process = _selection->builderProcess();
    // Agrees receives this whole method as its callback, so a second run checks the process again
    // and computes the price from the seconds left at that time.
    std::function<void()> again = Bound(this, &UIWindowFinishUpgrade::OnButtonOk);
    if (!CashManager::Agrees({.price = BuilderWork::PriceToFinish(process->secondsLeft())}, again)) return;
    // Holds the building itself, because Close clears _selection and the answer may come later.
    auto answered = [building = _selection](HandledNetworkResponse& response) { OnFinished(response, building); };
    Network::HandledRequest()->RequestEnvironmentUpgradeFinish(process->processID(), Free(answered));
}
void UIWindowFinishUpgrade::OnFinished(HandledNetworkResponse& response, Ptr<Velmo::Building> building) {
    // A refusal shows a warning and leaves the building as it is.
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    BuilderWork::FinishPaid(building, response);
}
void UIWindowFinishUpgrade::Close() {
    // Remove the listener while _selection still names the building it was added to.
    if (_selection) _selection->onEvent.RemoveListener(this, &UIWindowFinishUpgrade::OnBuildingEvent);
    _selection = nullptr;
    UIWindow::Close();
}
