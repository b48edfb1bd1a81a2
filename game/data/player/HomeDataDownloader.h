#pragma once
#include "game/Game.h"

struct BucketTestingData;
struct HandledNetworkResponse;

// Collects the four parts of the home data, asks again for what stays missing, and merges them into one document.
class HomeDataDownloader : public Component {
public:
    Json homeData;  // the main part, and after the merge the whole document
    Json squadData;
    Json jobsData;
    Json landDecorationsData;
    Shared<BucketTestingData> bucketTestingData;
    bool mainHomeDataDownloaded = false;
    bool squadDataDownloaded = false;
    bool jobsDownloaded = false;
    bool landDecorationsDownloaded = false;
    bool allDone = false;
    Routine delayedRecheckRoutine;
    Routine c;
    float timer = 0;  // seconds since the last part
    bool _checkLatency = false;
    // What the server told after the home data and before the game had taken them in.
    bool isTaken = false;
    List<std::function<void()>> laterPushes;

    void OnMainPartReceived(const Json& part);
    void OnSquadReceived(const Json& part);
    void OnJobsReceived(const Json& part);
    void OnLandDecorationsReceived(const Json& part);
    void DownloadAdditionalParts();
    void RunHomeDataRecheck();
    Routine OrderedDataRequst();
    Routine DelayedRecheck();
    void OnAllDone();
    void OnTaken();
    void OnResponse(HandledNetworkResponse& response);
    void ManageBucketTestingData(const Json& document);
    void SafeStopCoroutines();

    void OnFrame() override;
    void OnDisabled() override;

private:
    Routine Arrival(bool HomeDataDownloader::*part);
    void MeasureLatency();
    void StopMeasuring();
    Routine MeasureAgain();
};

// Which form of a test the player sees.
struct BucketTesting {
    static bool IsVersionA(const std::string& test);
};
