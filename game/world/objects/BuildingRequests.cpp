/*
 * Handles the server's answer to a purchase and the requests for help from the family. A purchase
 * is matched to its pending entry by hash; the building then receives its server id, reports a
 * move made in the meantime, and passes the work on to WorldMoveHolder. A help request is
 * described by CreateHelpRequestJSON, which also serves the checks whether asking is possible. It
 * is cached before it is sent, and the answer either turns it into an entry of the family or
 * removes it from the cache.
 */
#include "game/alliance/FamilyBenefits.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/army/CharacterManager.h"
#include "game/basescreens/selection/WorldBuildingInfo.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/records/VillageDocuments.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/render/renderers/EnvironmentImportData.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/LayoutHelpers.h"
#include "game/world/defence/Barrier.h"
#include "game/world/grid/Chunk.h"
#include "game/world/objects/ConstructionProcess.h"

// Buying a building, and asking the family to help with its work.

namespace Velmo {

// ---- The purchase

void Building::OnPurchaseResponse(HandledNetworkResponse& response) {
    // Success alone is not enough: the hash must still be among the pending purchases. An answer
    // to an unknown one is shown as not bought.
    Json answer = response.responseObject;
    if (!response.IsSuccessfull)
        SystemMessages::AddMessage(response.errorMessage());
    else if (Network::HandledRequest()->_environmentPurchases.Contains(answer["hash"].Text()))
        OnPurchaseSuccess(answer);
    else
        SystemMessages::AddMessage(Words("not_bought"));
    // The waiting screen goes away after every outcome, errors included.
    if (Game::Instance && Game::Instance->CanvasTop) Game::Instance->CanvasTop->ServerWait->Hide();
}
static void OnBought(Building& building, const std::string& uniqueId) {
    building.SetUniqueIdentifier(uniqueId);
    building.importData->isSynced = true;
    auto kind = ToText(building.id());
    // Looks for an owned special building of the same kind that is not bound to an object yet.
    // Entries with a unique id belong to another building and are passed over, so two of a kind
    // each get their own.
    auto owned = Player::Current()->specialBuildings.Find(
        [&](auto& special) { return special->id == kind && special->uniqueId.empty(); });
    if (owned) (*owned)->uniqueId = building.specID = uniqueId;
}
void Building::OnPurchaseSuccess(const Json& json) {
    auto purchase = FromJson<EnvironmentPurchaseJson>(json);
    auto& pending = Network::HandledRequest()->_environmentPurchases;
    // Building and position are read before the entry is removed, because they are reached through
    // it.
    auto bought = As<Building>(pending[purchase.hash]->environment);
    int position = pending[purchase.hash]->requestPosition;
    pending.Remove(purchase.hash);
    if (!bought) return;  // the next home data bring it
    if (!purchase.uniqueId.empty()) OnBought(*bought, purchase.uniqueId);
    // The server knows the position that was sent with the request. If the player has put the
    // building elsewhere since then, OnMoved reports the new cell, after OnBought above has set
    // the identity.
    if (bought->isPlaced() && bought->rootChunk()->id() != position) bought->OnMoved();  // while the answer was late
    shouldPlayConstructAnim = true;
    // Both times are in milliseconds: 90000 apart means 90 seconds of work.
    int seconds = ToInt((purchase.endDate - TimeHelper::GameTimestamp()) / 1000);
    WorldMoveHolder::Instance->OnServerAcceptedPurchase(purchase.process_id, purchase.worker_id, seconds);
    if (typeid(*this) != typeid(Barrier)) return;
    // Only a plain Barrier gets here. The next piece is started on the following chunk, or with -1
    // if there is none.
    auto next = static_cast<Barrier*>(this)->GetNextBarrierChunk();  // the line of walls goes on
    buildingData->Build(true, next ? next->id() : -1);
}

// ---- Help of the family

static constexpr int worthHelping = 300;  // seconds

static bool CanBeHelped(const Shared<FamilyInfo_CachedHR>& request, Building::HRProcessType type) {
    return Player::Family()->CanRequestHelpForJSON(request) && Managers::Benefits()->CanRequestHelp(type);
}
bool Building::isUpgradeHelpReqPossible() {
    // The order of the tests matters: upgradeProcess is only read once work is known to run, and
    // CreateHelpRequestJSON returns nothing without it. With 299 seconds left help is refused,
    // with 300 it is possible.
    return builderProcessActive() && upgradeProcess->secondsLeft() >= worthHelping && Player::Family() &&
           CanBeHelped(CreateHelpRequestJSON(true), HRProcessType::Building);
}
bool Building::isUnitUpgradeHelpReqPossible() {
    return BuildingIsDoingCharacterUpgrade() && GetUnitUpgradeData()->time >= worthHelping && Player::Family() &&
           CanBeHelped(CreateHelpRequestJSON(false), HRProcessType::Troops);
}
bool Building::IsHelpRequestPossible() { return isUpgradeHelpReqPossible() || isUnitUpgradeHelpReqPossible(); }

static Ptr<CharacterData> Student(Building& building) {
    // Needs a running unit upgrade. Its callers make sure of that first.
    return Database::Characters()->GetCharacterData(building.GetUnitUpgradeData()->unitID);
}
Shared<FamilyInfo_CachedHR> Building::CreateHelpRequestJSON(bool forBuilding) {
    // Without running work of the wanted sort there is nothing to describe, and the result is
    // null.
    if (forBuilding ? !builderProcessActive() : !BuildingIsDoingCharacterUpgrade()) return {};
    auto request = New<FamilyInfo_CachedHR>();
    request->id = forBuilding ? _hashId : ToText(GetUnitUpgradeData()->unitID);
    request->pID = forBuilding ? upgradeProcess->processID() : GetUnitUpgradeData()->processID;
    // The level that the work leads to. A unit of level 4 gives 5, a building that grows from 3
    // gives 4, and one that is just being constructed gives 1.
    request->level = !forBuilding ? Student(*this)->Level() + 1 : upgradeProcess->IsUpgrade() ? _level + 1 : 1;
    return request;
}
static std::string KindOf(const CharacterData& unit) {
    // The first match decides, and a unit of none of these sorts is sent as Unset.
    return unit.IsMachineryUnit() ? "artillery" : unit.IsInfantryUnit() ? "unit" : unit.IsHero() ? "capo" : "Unset";
}
static void OnHelpAnswer(Building& building, const FamilyInfo_CachedHR& asked, HandledNetworkResponse& answer) {
    if (answer.IsSuccessfull) {
        SystemMessages::AddMessage(Words("info_speedupRequested"));
        // The entry is put together here from the answer and the cached request, so the family
        // list shows it without being loaded again.
        auto request = New<HelpRequest>();
        request->id = answer.responseObject["requestId"].Text();
        request->userId = Player::Current()->id;
        request->processId = asked.pID;
        request->objectMeta = New<HelpRequestMetas>();
        request->objectMeta->id = asked.id;
        request->objectMeta->level = asked.level;
        request->helpersLimit = answer.responseObject["helpersLimit"].Int(5);
        request->createdAt = TimeHelper::GameTimestamp();
        request->message = Words("help_please");
        Player::Family()->UpdateOrAddHelpRequest(request);
    } else {
        SystemMessages::AddNetworkWarning(answer.errorCode);
        // Undoes the caching done before sending. The entry is found by comparing values, so an
        // equal one goes too.
        Player::Family()->cachedHelpRequests.RemoveAll([&](auto& sent) { return *sent == asked; });
    }
    building.RefreshHelpReqState();
}
void Building::OnAskForHelpRequest(const std::string& message) {
    // A running unit upgrade goes first. The building's own work is only considered if no help can
    // be asked for the unit.
    bool forUnit = isUnitUpgradeHelpReqPossible();
    if (!forUnit && !isUpgradeHelpReqPossible()) return;
    auto asked = CreateHelpRequestJSON(!forUnit);
    Player::Family()->cachedHelpRequests.Add(asked);
    Network::HandledRequest()->RequestHelpRequest(
        asked->id, forUnit ? KindOf(*Student(*this)) : "building", message,
        Bound(this, [=, this](HandledNetworkResponse& answer) { OnHelpAnswer(*this, *asked, answer); }));
}
void Building::RefreshHelpReqState() {
    // Only ever hides the request. Showing it is not done here.
    if (!IsHelpRequestPossible() && _amountIndicator) _amountIndicator->OnHideRequestHelp();
}
}  // namespace Velmo
