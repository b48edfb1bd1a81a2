/*
 * Gathers the home data from parts that arrive as separate messages. The main part starts a round:
 * it resets the flags of the other parts and starts two routines, one that waits for the parts in
 * turn and requests squad and jobs if absent, and one that restarts the first when nothing new
 * comes. After the last part the documents are merged. Outside the loading scene the server is
 * then asked for its time, and the answer corrects the clock before the main scene takes the data
 * in.
 */
#include "game/data/player/HomeDataDownloader.h"

#include "game/boot/MainSceneHandler.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"

FIELDS(HomeDataDownloader)

static constexpr float Patience = 7;  // seconds without a new part until the missing ones are asked for again

// ---- What arrives

void HomeDataDownloader::OnMainPartReceived(const Json& part) {
    homeData = part;
    mainHomeDataDownloaded = true;
    // A new document has yet to be taken in by the game, even if the one before it already was.
    isTaken = false;
    laterPushes.Clear();  // these data know of it already
    timer = 0;
    // The clock must exist before the next call, which resets the latency on it, and before
    // OnFrame counts on it.
    TimeHelper::Game = New<TimeHelper::Timestamp>(part["timestamp"].Long());
    DownloadAdditionalParts();
}
void HomeDataDownloader::OnSquadReceived(const Json& part) {
    squadData = part;
    squadDataDownloaded = true;
    timer = 0;
}
void HomeDataDownloader::OnJobsReceived(const Json& part) {
    jobsData = part;
    jobsDownloaded = true;
    timer = 0;
}
void HomeDataDownloader::OnLandDecorationsReceived(const Json& part) {
    landDecorationsData = part;
    landDecorationsDownloaded = true;
    timer = 0;
}

// ---- Collecting

void HomeDataDownloader::DownloadAdditionalParts() {
    // Parts received before the main one no longer count after this, so they have to arrive again
    // for the new round.
    squadDataDownloaded = jobsDownloaded = landDecorationsDownloaded = allDone = false;
    StopMeasuring();
    RunHomeDataRecheck();
    delayedRecheckRoutine.Stop();
    delayedRecheckRoutine = StartRoutine(DelayedRecheck());
}

void HomeDataDownloader::RunHomeDataRecheck() {
    // Two of these routines side by side would each send their requests and each finish the round.
    // The stop also ends a pending MeasureAgain, which is kept in the same variable.
    c.Stop();
    c = StartRoutine(OrderedDataRequst());
}

// Takes a frame at least: parts that come together are all in before the first is asked for.
Routine HomeDataDownloader::Arrival(bool HomeDataDownloader::*part) {
    do co_await NextFrame();
    while (!(this->*part));
}

Routine HomeDataDownloader::OrderedDataRequst() {
    co_await Arrival(&HomeDataDownloader::mainHomeDataDownloaded);
    // The flag is checked after the wait, so a restarted routine skips what has come and asks just
    // for the first part that is still absent.
    if (!squadDataDownloaded) Network::Connector()->Send("HomeDataPartSquad");
    co_await Arrival(&HomeDataDownloader::squadDataDownloaded);
    if (!jobsDownloaded) Network::Connector()->Send("HomeDataPartJobs");
    co_await Arrival(&HomeDataDownloader::jobsDownloaded);
    // No request is sent for this part; it is simply waited for.
    co_await Arrival(&HomeDataDownloader::landDecorationsDownloaded);
    // Cleared for the next round, so that a later run waits for a new main part instead of merging
    // the old ones again.
    mainHomeDataDownloaded = squadDataDownloaded = jobsDownloaded = landDecorationsDownloaded = false;
    OnAllDone();
}

Routine HomeDataDownloader::DelayedRecheck() {
    while (!allDone) {
        // Each received part sets the timer back to 0. After seven ticks of one second without
        // any, the requests start over and the count begins anew.
        if (timer >= Patience) {
            timer = 0;
            RunHomeDataRecheck();
        }
        co_await Seconds(1);
        timer += 1;
    }
}

void HomeDataDownloader::OnAllDone() {
    allDone = true;
    // A part without its key, such as an empty squad answer, leaves the main document as it is.
    auto merge = [&](const Json& part, const char* key) {
        if (part.Has(key)) homeData.Set(key, part[key]);
    };
    merge(squadData, "squad");
    merge(jobsData, "jobs");
    merge(landDecorationsData, "landPlots");
    ManageBucketTestingData(homeData);
    // The loading sequence waits for `allDone` itself.
    if (Scenes::Active()->name != "Loading") MeasureLatency();
}

void HomeDataDownloader::OnTaken() {
    isTaken = true;
    // The list is emptied before the calls run, so a push stored during one of them goes into the
    // new list and doesn't disturb this loop.
    for (auto& push : std::exchange(laterPushes, {})) push();
}

void HomeDataDownloader::ManageBucketTestingData(const Json& document) {
    Json player = document["player"];
    if (player.IsNone()) return;
    if (player.Has("bucketTesting"))
        bucketTestingData = New<BucketTestingData>(FromJson<BucketTestingData>(player["bucketTesting"]));
    // Without new test data the earlier ones stay; an empty set is made just when there were none.
    if (!bucketTestingData) bucketTestingData = New<BucketTestingData>();
}

// ---- The clock after a reconnection

void HomeDataDownloader::MeasureLatency() {
    StopMeasuring();
    _checkLatency = true;
    Network::Ask("GetServerTime", {}, Bound(this, &HomeDataDownloader::OnResponse), false);
}

void HomeDataDownloader::StopMeasuring() {
    _checkLatency = false;
    if (TimeHelper::Game) TimeHelper::Game->latency = 0;
}

void HomeDataDownloader::OnResponse(HandledNetworkResponse& response) {
    if (!_checkLatency) return;  // of an earlier measurement: the next download asks anew
    if (!response.IsSuccessfull) {
        Log::Debug("GetServerTime: " + response.errorCode);
        // Sets the latency back to 0 as well, so the two seconds until the next try aren't counted
        // into it.
        StopMeasuring();
        c = StartRoutine(MeasureAgain());
        return;
    }
    _checkLatency = false;
    // However long the question was on its way: who is ahead of the server counts what isn't there yet.
    if (int64_t now = response.responseObject["timestamp"].Long()) {
        // The time counted while waiting is removed before the clocks are compared. With the game
        // at 7000 and the server at 7300 the latency becomes 300; with the server at 6900 it
        // becomes 0.
        TimeHelper::Game->latency = 0;
        TimeHelper::Game->latency = float(std::max<int64_t>(0, now - TimeHelper::GameTimestamp()));
    }
    if (auto scene = MainSceneHandler::Instance) scene->StartRoutine(scene->InitializeHomeData());
}

Routine HomeDataDownloader::MeasureAgain() {
    co_await Seconds(2);
    MeasureLatency();
}

void HomeDataDownloader::OnFrame() {
    // Seconds to milliseconds: a frame of 0.02 s adds 20.
    if (_checkLatency) TimeHelper::Game->latency += Time::UnscaledDelta() * 1000;
}

void HomeDataDownloader::SafeStopCoroutines() {
    delayedRecheckRoutine.Stop();
    c.Stop();
}
void HomeDataDownloader::OnDisabled() { SafeStopCoroutines(); }

bool BucketTesting::IsVersionA(const std::string& test) {
    auto connector = Network::Connector();
    auto tests = connector ? connector->HomeDownloader->bucketTestingData : nullptr;
    auto found = tests ? tests->data.Find([&](auto& entry) { return entry.id == test; }) : nullptr;
    // Version A is the answer whenever nothing is known: no connector, no data yet, or a test that
    // isn't listed.
    return !found || found->Version() == "A";
}
