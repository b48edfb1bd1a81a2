/*
 * Counts a timed process on a building down to zero and carries out its end. Start fills in the
 * fields and registers the process, OnFrame takes the time off, and at zero it goes to
 * OnNaturalFinish or, for a removal, to OnRemoveFinish. Finish gets to the natural end early for
 * gold, and Cancel stops without a result. UpgradeProcessState is the switch between them: as soon
 * as it is Normal, OnFrame does nothing, so an end isn't run twice.
 */
#include "game/world/objects/ConstructionProcess.h"

#include "game/army/FollowerManager.h"
#include "game/army/ProcessesManager.h"
#include "game/basescreens/buildings/UIWindowBuilding.h"
#include "game/basescreens/selection/EnvironmentSelectionOptions.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/Managers.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/economy/resources/CashManager.h"
#include "game/hud/HomePanels.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/localization/Words.h"
#include "game/world/objects/Building.h"

ENUM(BuildingState, NotSet, Normal, Upgrading, Removing)
FIELDS(ConstructionProcess)

bool ConstructionProcess::IsUpgrade() const { return Trim(_type) == "UPGRADE"; }
// Forget empties the type, so after an end both this and IsUpgrade are false.
bool ConstructionProcess::IsCreate() const { return Trim(_type) == "CREATE"; }

static Ptr<ProcessesManager> Registry() { return Managers::Processes(); }

// Both kinds of process start here and differ only in the state, which later decides how they end.
// workTime is the whole duration and maxSeconds what is left of it: 100 and 40 give a percentage
// of 0.4.
static void Start(ConstructionProcess& process, BuildingState state, int64_t workTime, int64_t maxSeconds,
                  Ptr<Velmo::Environment> environment, const std::string& processID, const std::string& type) {
    process.UpgradeProcessState = state;
    // No countdown from zero upwards shows -1, so the first frame reports its seconds even if they
    // are 0.
    process.lastSecond = -1;
    process._environment = As<Velmo::Building>(environment);
    process._type = type;
    process._target = environment->GetRenderer();
    process._doInstantClaim = true;
    process._timeMax = workTime;
    // A process that ran out before it was started here begins at 0 and ends on its first frame.
    process._time = float(std::max<int64_t>(maxSeconds, 0));
    // Storages are ready 1.5 seconds sooner during the tutorial. The time may drop below zero by
    // this, which just ends the process on the next frame.
    if (!Tutorial::IsDone() && environment->isStorage()) process._time -= 1.5;
    process._processID = processID;
    Registry()->AddProcess(workTime, environment->hashId(), processID, type);
    // Comes last, so that the building finds the process filled in and registered.
    if (process._environment) process._environment->OnUpgradeStarted();
}
void ConstructionProcess::Initialize(int64_t workTime, int64_t maxSeconds, Ptr<Velmo::Environment> environment,
                                     const std::string& processID, const std::string& type) {
    Start(*this, BuildingState::Upgrading, workTime, maxSeconds, environment, processID, type);
}
void ConstructionProcess::InitializeRemovingProcess(int64_t workTime, int64_t maxSeconds,
                                                    Ptr<Velmo::Environment> environment, const std::string& processID,
                                                    const std::string& type) {
    Start(*this, BuildingState::Removing, workTime, maxSeconds, environment, processID, type);
}

void ConstructionProcess::OnFrame() {
    bool isRemoval = UpgradeProcessState == BuildingState::Removing;
    if (!isRemoval && UpgradeProcessState != BuildingState::Upgrading) return;
    // Unscaled, because the server's time doesn't slow down or stop with the game's.
    _time -= Time::UnscaledDelta();
    // A process in beingStopped is set to LastMoment whenever it runs out, before the check for
    // the end below.
    if (_time <= 0 && Registry()->beingStopped.Contains(_processID)) _time = ProcessesManager::LastMoment;
    // Fractions are cut off, so listeners hear of a change once per second and not each frame: 1.9
    // and 1.1 are both 1, and 0.3 and -0.01 both 0.
    if (int seconds = ToInt(_time); seconds != lastSecond) {
        lastSecond = seconds;
        _environment->onEvent.FireEvent("PROGRESS_SECONDS_CHANGED", New<DataObject>("seconds", seconds));
    }
    if (_time > 0) return;
    if (isRemoval)
        OnRemoveFinish();
    else
        OnNaturalFinish();
}

// ---- Its end

static void LeaveSelection(Velmo::Building& building) {
    auto selected = Velmo::Environment::selected();
    if (!selected || selected->hashId() != building.hashId()) return;
    if (Velmo::Environment::IsMoving) return;  // the finger puts it down
    Velmo::Environment::Deselect(false);
    if (EnvironmentSelectionOptions::current) EnvironmentSelectionOptions::current->HideAllSlowly(true);
}
// The state changes first, so listeners no longer see a running process. They are called from a
// copy after the event is cleared, so one that a listener adds for a next process is kept.
static void TellListeners(ConstructionProcess& process) {
    process.UpgradeProcessState = BuildingState::Normal;
    auto listeners = process.OnProcessFinishedCallback;
    process.OnProcessFinishedCallback.Clear();
    listeners.Raise(true);
}
// _processID stays, because both ends still hand it to the building or the server after this. A
// _timeMax of 0 makes percentage return 0.
static void Forget(ConstructionProcess& process) {
    process._timeMax = process._time = 0;
    process._type.clear();
}
// Whether nobody has to tap the building to see what came of it.
static bool IsClaimedAtOnce(const ConstructionProcess& process) {
    if (process._doInstantClaim || !Tutorial::IsDone()) return true;
    auto level = process._environment->levelData();
    // Without level data, or with a construction time under one second, there is nothing to wait
    // for.
    if (!level || level->ConstructionTime() < 1) return true;
    auto window = GameUI::GetWindow<UIWindowBuilding>();
    return window && window->isOpen() && window->IsInstant();
}
// The order matters: the building is told first, then the listeners, and the process leaves the
// registry before the screens are refreshed.
static void Finish(ConstructionProcess& process) {
    Ref<Velmo::Building> building = process._environment;
    LeaveSelection(*building);
    building->OnUpgradeReadyToClaim();
    building->onEvent.FireEvent("BUILDING_UPGRADE_READY_TO_CLAIM", New<DataObject>("building", building.Get()));
    TellListeners(process);
    // Asked before OnUpgradeFinished, which needs the answer.
    bool isInstant = IsClaimedAtOnce(process);
    building->OnUpgradeFinished(isInstant);
    Registry()->RemoveProcessByID(process._processID);
    if (building->isHQ()) UIGamePlayer::RefreshVipAvailability();
    if (building->isAircraftFactory() || building->isVehicleFactory()) process.ArtilleryUnlock(building);
    Forget(process);
    CharacterManager::RefreshScreens();
    // The id is left with the building, and the construction stays standing until the player takes
    // the result with a tap.
    if (!isInstant) {
        building->finishBuildingProcessID = process._processID;
        building->KeepConstruction();
        return;
    }
    bool isNewAltar = building->isHeroAltar() && !building->upgraded;  // seen once its first hero has come
    // A process without an id has nothing to claim on the server.
    if (!isNewAltar && !process._processID.empty()) Network::HandledRequest()->RequestClaimBuilding(process._processID);
    building->VisualStateSetDestruct();
}
void ConstructionProcess::OnNaturalFinish() {
    // The leading :: picks the static function above; a plain Finish would mean the member with
    // three parameters.
    Guard("the end of a construction", [this] { ::Finish(*this); });
}
// The shorter end for removals: no upgrade calls on the building and no claim request. Removing
// the object is left to the listeners.
void ConstructionProcess::OnRemoveFinish() {
    Ref<Velmo::Building> building = _environment;
    LeaveSelection(*building);
    TellListeners(*this);
    Registry()->RemoveProcessByID(_processID);
    Forget(*this);
    Log::Debug("OnRemoveFinish ");
    if (!building->IsAlive()) return;  // its listener took it away
    building->finishBuildingProcessID = _processID;
    building->KeepConstruction();
    building->VisualStateSetDestruct();
}
// Ends the process now for gold, priced by the seconds left. False means CashManager did not
// agree: nothing is paid here and the countdown goes on.
bool ConstructionProcess::Finish(bool makeCostZero, Ptr<Velmo::Environment> env, bool doInstantClaim) {
    _doInstantClaim = doInstantClaim;
    int cost = makeCostZero ? 0 : TimeUtility::SecondsToGold(secondsLeft(), GoldConversionType::building);
    // Repeats the whole call, so the price is worked out again from the time left by then.
    std::function<void(bool)> retry =
        Bound(this, [=, this, env = Ref<Velmo::Environment>(env)](bool) { Finish(makeCostZero, env, doInstantClaim); });
    if (!CashManager::Agrees({.price = cost}, retry)) return false;
    CashManager::PayWithCash(cost, ResourceType::Gold, false);
    _time = 0;
    OnNaturalFinish();
    return true;
}
// Listeners of OnProcessFinishedCallback are not called, since nothing was finished. The state is
// Normal before the building hears of it, so the countdown has already stopped.
void ConstructionProcess::Cancel() {
    Registry()->RemoveProcessByID(_processID);
    UpgradeProcessState = BuildingState::Normal;
    _environment->OnUpgradeCancelled();
    _environment->onEvent.FireEvent("PROCESS_CANCELLING");
    _environment->onEvent.FireEvent("PROCESS_CANCELLED");
}

// Announces the artillery that the building's present level unlocks. An id of 0 is an empty entry,
// one without item or character data is only logged, and one not available to the user is passed
// over silently.
void ConstructionProcess::ArtilleryUnlock(Ptr<Velmo::Building> b) {
    for (int id : b->levelData()->unlockArtillery) {
        if (id == 0) continue;
        auto item = Managers::Artillery()->GetArtilleryItem(id);
        auto data = item ? Database::Characters()->GetCharacterData(id) : nullptr;
        if (!data)
            Log::Debug("Cannot show unlock  for " + ToText(id) + " because it is not finished/defined.");
        else if (data->IsAvailableForUser())
            SystemMessages::AddMessage(Words("new_artillery_unlocked", data->Name()));
    }
}
