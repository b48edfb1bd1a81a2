/*
 * Offers to free a busy builder by paying to finish the first building in the player's working
 * list. Open picks that building and follows its countdown for the price; OnButtonOk pays, and
 * OnFinished applies the result. The caller learns the outcome through responseEvent: true when a
 * builder has become free, false when the window closes without that. The callback is taken out
 * before it is called, so it is told once, although several paths lead to closing.
 */
#include "game/basescreens/processes/UIWindowFinishWorker.h"

#include "game/basescreens/processes/BuilderWork.h"
#include "game/basescreens/processes/UIWindowFinishUpgrade.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"
#include "game/world/objects/ConstructionProcess.h"

FIELDS(UIWindowFinishWorker, BASE(UIWindow), _textPrice)
OPERATIONS(UIWindowFinishWorker, OnButtonOk)

void UIWindowFinishWorker::InitView(Ptr<UIView> view) {
    auto offer = view->As<UIFinishOfferView>();
    _textPrice = offer->textPrice;
    // The texts are fixed keys, as they don't depend on the building; only the price is kept for
    // updates.
    offer->textTitle->SetKey("no_builder_free");
    offer->textDescription->SetKey("no_builder_free_desc");
}

// Removes the listener and clears the target together, and does nothing more when there is no
// target, so it can be called repeatedly.
static void Forget(UIWindowFinishWorker& window) {
    if (window._targetBuildingWorker)
        window._targetBuildingWorker->onEvent.RemoveListener(&window, &UIWindowFinishWorker::OnTargetEvent);
    window._targetBuildingWorker = nullptr;
}
void UIWindowFinishWorker::Open() {
    Forget(*this);
    auto player = Player::Current();
    auto working = player->GetWorkingBuildings();
    // With no builder at work the window stays closed.
    if (player->WorkersBusy() < 1 || working.Empty()) return;
    _targetBuildingWorker = working.First();
    _targetBuildingWorker->onEvent.AddListener(this, &UIWindowFinishWorker::OnTargetEvent);
    UIWindow::Open();
    GameUtility::SafeText(_textPrice,
                          ToText(BuilderWork::PriceToFinish(_targetBuildingWorker->builderProcess()->secondsLeft())));
}
void UIWindowFinishWorker::OnTargetEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    if (eventType == "PROGRESS_SECONDS_CHANGED")
        GameUtility::SafeText(_textPrice, ToText(BuilderWork::PriceToFinish(eventData->Get<int>("seconds"))));
}
void UIWindowFinishWorker::OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    // Any upgrade finished in the home world frees a builder, not just the target's, so the offer
    // has lost its purpose.
    if (eventType == "BUILDING_UPGRADE_FINISHED" && isOpen()) GoBack();
}
void UIWindowFinishWorker::OnButtonOk() {
    if (!_targetBuildingWorker) {
        GoBack();
        return;
    }
    // The target finished by itself, so the builder is free and success is reported without
    // payment.
    if (!_targetBuildingWorker->builderProcessActive()) return Report(true);
    auto process = _targetBuildingWorker->builderProcess();
    std::function<void()> again = Bound(this, &UIWindowFinishWorker::OnButtonOk);
    if (!CashManager::Agrees({.price = BuilderWork::PriceToFinish(process->secondsLeft())}, again)) return;
    // Remembers the target that was paid for, so that OnFinished can tell whether the window still
    // shows it.
    auto answered = [this, target = _targetBuildingWorker](HandledNetworkResponse& response) {
        OnFinished(response, target);
    };
    Network::HandledRequest()->RequestEnvironmentUpgradeFinish(process->processID(), Bound(this, answered));
}
// The builder is free before anybody hears of the finished building, which closes this window.
void UIWindowFinishWorker::OnFinished(HandledNetworkResponse& response, Ptr<Velmo::Environment> target) {
    if (!response.IsSuccessfull) return SystemMessages::AddWarningMessage(response.errorMessage());
    auto building = target ? target->GetBuilding() : nullptr;
    // The building is finished in any case, since it has been paid for, but a window that has
    // moved on to another target reports nothing.
    if (target != _targetBuildingWorker) return BuilderWork::FinishPaid(building, response);  // closed meanwhile
    // FinishPaid can lead to Close, which would report false. With the callback put aside Close
    // finds none, and Report then gives true.
    auto tell = std::exchange(responseEvent, {});
    BuilderWork::FinishPaid(building, response);
    responseEvent = tell;
    Report(true);
}
void UIWindowFinishWorker::Report(bool value) {
    // Empty the callback before calling it; GoBack may end in Close, which would otherwise answer
    // a second time with false.
    if (auto tell = std::exchange(responseEvent, {})) tell(value);
    if (isOpen()) GoBack();
}
void UIWindowFinishWorker::Close() {
    if (!isOpen()) return;
    // Closing with the callback still set means that no builder was freed.
    if (auto tell = std::exchange(responseEvent, {})) tell(false);
    Forget(*this);
    UIWindow::Close();
}
void UIWindowFinishWorker::OnCreated() {
    UIWindow::OnCreated();
    viewAssetPath = "ui/basescreens/UIFinishOfferView";
    // The world listener lasts as long as the window object, unlike the one on the target, which
    // changes with each Open.
    if (auto home = Player::PrimaryWorld()) home->onEvent.AddListener(this, &UIWindowFinishWorker::OnWorldEvent);
}
void UIWindowFinishWorker::OnDestroyed() {
    if (auto home = Player::PrimaryWorld()) home->onEvent.RemoveListener(this, &UIWindowFinishWorker::OnWorldEvent);
    UIWindow::OnDestroyed();
}
