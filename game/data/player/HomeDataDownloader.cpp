#include "game/data/player/HomeDataDownloader.h"

#include "game/data/player/PlayerInfo.h"

FIELDS(HomeDataDownloader, BASE(Component))

void HomeDataDownloader::OnMainPartReceived(const Json& part) { UNBUILT; }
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
void HomeDataDownloader::DownloadAdditionalParts() { UNBUILT; }
void HomeDataDownloader::RunHomeDataRecheck() { UNBUILT; }
Routine HomeDataDownloader::OrderedDataRequst() { return UNBUILT; }
Routine HomeDataDownloader::DelayedRecheck() { return UNBUILT; }
void HomeDataDownloader::OnAllDone() { UNBUILT; }
void HomeDataDownloader::OnResponse(HandledNetworkResponse& response) { UNBUILT; }
void HomeDataDownloader::ManageBucketTestingData(const Json& document) { UNBUILT; }
void HomeDataDownloader::SafeStopCoroutines() {
    delayedRecheckRoutine.Stop();
    c.Stop();
}
void HomeDataDownloader::OnFrame() { UNBUILT; }
void HomeDataDownloader::OnDisabled() { SafeStopCoroutines(); }

bool BucketTesting::IsVersionA(const std::string& test) { return UNBUILT; }
