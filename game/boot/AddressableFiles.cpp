/*
 * Downloads asset bundles by label and loads event banners from the web. AddressableFiles is a
 * single instance kept across scenes: it first asks how many bytes each label lacks, then
 * downloads the missing labels one after the other, while its public counters show the progress.
 * Failures are collected by state, and waiting code asks for them with GetError. The sequence
 * works from the list that the size check fills, so the check has to come first. EventFiles
 * handles a queue of banners with one request at a time and fetches the list of versions before
 * the first banner.
 */
#include "game/boot/AddressableFiles.h"

#include "engine/net/Web.h"
#include "engine/platform/Analytics.h"
#include "game/account/Analytics.h"
#include "game/boot/PromoVideo.h"
#include "game/boot/SystemController.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/ui/windows/UIView.h"

using engine::AnyAssetHandle, engine::Bundle, engine::BundleVersion, engine::Catalogue, engine::CrashReports;
using AddressableFileExceptionState = AddressableFiles::AddressableFileExceptionState;
ENUM(AddressableFileExceptionState, CHECK_FILE_SIZE, DOWNLOADING, DATABASE_READY, DONE)
FIELDS(AddressableFiles, _startupBundles, _additionalBundles, _infoPopup)
OPERATIONS(AddressableFiles, DownloadStartupBundles, DownloadAdditionalBundles, CheckFontAvailabe)
FIELDS(EventFiles, didCheckCache)

Ref<AddressableFiles> AddressableFiles::instance;

// Needs a live SystemController, so ChangeRequest tests for the instance before it gets here.
static Ptr<ConfigurationContainer> Configuration() { return SystemController::Instance->configuration; }

// Whoever comes through a VPN reaches the fallback host.
static void ChangeRequest(Catalogue::Request& request) {
    // Local files pass through the same hook but have no host to exchange.
    if (Contains(request.address, "file://")) return;
    request.expectContinue = false;
    if (!SystemController::Instance || !SystemController::Instance->IsVPN) return;
    std::string host = Configuration()->assetURLFallback;
    if (host.empty()) host = Configuration()->GetFallBackURLLastHope();
    request.address = engine::WithHostOf(request.address, host);
}

void AddressableFiles::OnCreated() {
    // A second instance destroys itself and leaves before it touches the catalogue's hooks, so the
    // first keeps its lists and downloads.
    if (instance && instance != this) return Object()->Destroy();
    instance = this;
    Scenes::Keep(Object());
    // Startup labels come first and a label in both lists is taken once: [a, b] and [b, c] give
    // [a, b, c].
    _allBundles = _startupBundles;
    for (auto& label : _additionalBundles)
        if (!_allBundles.Contains(label)) _allBundles.Add(label);
    // Both hooks are in place before Start, so the catalogue's first requests pass through them
    // too.
    Catalogue::OnRequest = ChangeRequest;
    Catalogue::OnError = [](const AnyAssetHandle&, const std::string& error) {
        Log::Error("CustomExceptionHandler: Exception = " + error);
        CrashReports::Report(error);
    };
    Catalogue::Start();
}
void AddressableFiles::OnDestroyed() { StopDownloadBundles(); }

// ---- How much is missing -------------------------------------------------------------------------------------------

static float MeanProgress(const Map<std::string, AnyAssetHandle>& handles) {
    float sum = 0;
    // Finished and invalid handles count as 1, so a failed one can't keep the waiting loops below
    // 1 forever. One finished handle and one at 0.5 give 0.75.
    for (auto& [label, handle] : handles) sum += handle.IsValid() && !handle.IsDone() ? handle.Progress() : 1;
    // An empty map counts as complete, which ends the wait at once and avoids a division by zero.
    return handles.Count() == 0 ? 1 : sum / float(handles.Count());
}

void AddressableFiles::GetDownloadSize() {
    AskSizes(_allBundles);
    StartRoutine(GetFileSizeTaskUpdate());
}

void AddressableFiles::AskSizes(const List<std::string>& labels) {
    // Queries of an earlier check are given back before their handles are dropped from the map.
    for (auto& [label, query] : GetFileSizeTaskHandles) query.Release();
    GetFileSizeTaskHandles.Clear();
    for (auto& label : labels) GetFileSizeTaskHandles.Set(label, Catalogue::MissingBytes(label));
}

Routine AddressableFiles::GetFileSizeTaskUpdate() {
    ClearException(AddressableFileExceptionState::CHECK_FILE_SIZE);
    bundlesToDownload.Clear();
    FileSizeTaskProgress = 0;
    TotalBytes = 0;
    // The progress was just reset to 0, so at least one frame passes even if there is nothing to
    // ask.
    while (FileSizeTaskProgress < 1) {
        FileSizeTaskProgress = MeanProgress(GetFileSizeTaskHandles);
        co_await NextFrame();
    }
    for (auto& [label, query] : GetFileSizeTaskHandles) {
        // A label whose size is unknown enters neither list: it isn't downloaded by the sequence
        // and doesn't count as present. The recorded error is its only trace.
        if (!query.IsValid() || query.Failed()) {
            Record(AddressableFileExceptionState::CHECK_FILE_SIZE,
                   "Get file size of bundle " + label +
                       (query.IsValid() ? ": " + query.Error() : " invalid operator handler"));
        } else if (query.Bytes() < 1) {
            // No bytes are missing, so the label is stored already and needs no download.
            _downloadedBundles.Add(label);
        } else {
            TotalBytes += query.Bytes();
            bundlesToDownload.Set(label, query.Bytes());
        }
        query.Release();
    }
    GetFileSizeTaskHandles.Clear();
    DownloadableAmountChecked = true;
}

// ---- One after the other -------------------------------------------------------------------------------------------

void AddressableFiles::StartDownloadBundles() {
    // Two sequences side by side would fetch the same labels and both write the byte counter.
    downloadBundlesSequenceCoroutine.Stop();
    downloadBundlesSequenceCoroutine = StartRoutine(DownloadBundlesSequence());
}

Routine AddressableFiles::DownloadBundlesSequence() {
    ClearException(AddressableFileExceptionState::DOWNLOADING);
    Catalogue::compressesStored = false;
    _totalDownloadedBytes = 0;
    // A copy, because a new size check may clear bundlesToDownload while this routine is suspended
    // in the loop.
    auto wanted = bundlesToDownload;
    for (auto& [label, bytes] : wanted) {
        co_await DownloadLabel(label);
        // DownloadLabel returns no result; success shows in _downloadedBundles. The first failure
        // ends the sequence, and the labels after it are not tried.
        if (!_downloadedBundles.Contains(label)) co_return;
    }
    _totalDownloadedBytes = TotalBytes;
}

// The label is taken by value because the routine goes on after the caller's expression has ended;
// a reference could dangle by then.
Routine AddressableFiles::DownloadLabel(std::string label) {
    if (auto earlier = downloadTaskHandler.Find(label)) earlier->Release();
    AnyAssetHandle download = Catalogue::Download(label);
    downloadTaskHandler.Set(label, download);
    int64_t before = _totalDownloadedBytes;
    while (download.IsValid() && !download.IsDone()) {
        // Bytes of the labels before this one plus those of the current one: with 300 done and 50
        // loaded it shows 350.
        _totalDownloadedBytes = before + download.DownloadedBytes();
        co_await NextFrame();
    }
    // A handle that became invalid also ends the loop and is reported as given up.
    if (!download.Succeeded())
        co_return OnDownloadException(
            "the bundle " + label + (download.IsValid() ? " failed: " + download.Error() : " was given up"), label);
    // The size from the check replaces the running count, so the finished labels add up to
    // TotalBytes. A label without an entry adds 0.
    _totalDownloadedBytes = before + bundlesToDownload.Get(label, 0);
    _downloadedBundles.Add(label);
    download.Release();
    downloadTaskHandler.Remove(label);
}

void AddressableFiles::OnDownloadException(const std::string& exc, const std::string& key) {
    Record(AddressableFileExceptionState::DOWNLOADING, exc);
    if (auto download = downloadTaskHandler.Find(key)) download->Release();
    downloadTaskHandler.Remove(key);
    _totalDownloadedBytes = TotalBytes;  // whoever waits goes on, and asks for errors
}

void AddressableFiles::StopDownloadBundles() {
    // The sequence is stopped before its handles are released, so it can't wake up to a released
    // download and record a failure.
    downloadBundlesSequenceCoroutine.Stop();
    for (auto* handles : {&GetFileSizeTaskHandles, &downloadTaskHandler}) {
        for (auto& [label, handle] : *handles) handle.Release();
        handles->Clear();
    }
}

void AddressableFiles::Record(AddressableFileExceptionState state, const std::string& text) {
    if (!Exceptions.Contains(state)) ClearException(state);
    Exceptions[state].Add(text);
    Log::Error(text);
    CrashReports::Report(text);
}

// False for a state that was never recorded as well as for one without failures. Asking doesn't
// clear the list, so a second call logs and returns the same.
bool AddressableFiles::GetError(AddressableFileExceptionState state) {
    auto failures = Exceptions.Find(state);
    if (!failures) return false;
    for (auto& failure : *failures)
        Log::Error(Format("AddressableFiles >> Exception state = {0}: {1}", state, failure));
    return !failures->Empty();
}

// ---- Sets of labels, all at once, the font -------------------------------------------------------------------------

void AddressableFiles::DownloadStartupBundles() {
    // Only the very first session makes do with the startup labels; later ones check the
    // additional labels too.
    StartRoutine(Download(Player::IsFirstSessionEver() ? _startupBundles : _allBundles));
}
void AddressableFiles::DownloadAdditionalBundles() { StartRoutine(Download(_additionalBundles)); }

Routine AddressableFiles::Download(List<std::string> bundles) {
    // Remove tells whether the label was in the list, so the video counts as present only if it
    // was asked for and isn't required. The list is this routine's own copy, and the member lists
    // stay whole.
    if (!PromoVideo::IsRequired() && bundles.Remove("startup video")) _downloadedBundles.Add("startup video");
    // Each step feeds the next: the queries started here are turned into bundlesToDownload by the
    // update, and the sequence loads from that.
    AskSizes(bundles);
    co_await GetFileSizeTaskUpdate();
    co_await DownloadBundlesSequence();
}

// Starts all labels at the same time, without a size check, and keeps its own handles and progress
// apart from those of the sequence. A failed label doesn't stop the others.
Routine AddressableFiles::DownloadBundles() {
    ClearException(AddressableFileExceptionState::DOWNLOADING);
    DownloadBundlesDone = false;
    DownloadTaskHandles.Clear();
    for (auto& label : _allBundles) DownloadTaskHandles.Set(label, Catalogue::Download(label));
    do {
        DownloadTaskProgress = MeanProgress(DownloadTaskHandles);
        co_await NextFrame();
    } while (DownloadTaskProgress < 1);
    for (auto& [label, download] : DownloadTaskHandles) {
        if (!download.Succeeded()) Record(AddressableFileExceptionState::DOWNLOADING, label + ": " + download.Error());
        download.Release();
    }
    bool succeeded = Exceptions[AddressableFileExceptionState::DOWNLOADING].Empty();
    if (succeeded) AnalyticsManager::Instance()->LogEvent("bundle_downloadedSuccess");
    // Set after failures too, so it means finished, not succeeded; GetError tells the difference.
    DownloadBundlesDone = true;
}

void AddressableFiles::CheckFontAvailabe() { StartRoutine(CheckFont()); }
Routine AddressableFiles::CheckFont() {
    AnyAssetHandle query = Catalogue::MissingBytes("font");
    co_await query;
    if (!query.Succeeded()) Log::Error("the font's size: " + query.Error());
    // A failed query counts as 1 missing byte, so the font is taken to be absent rather than
    // present.
    FontDownloadSize = query.Succeeded() ? query.Bytes() : 1;
    query.Release();
}

// ---- The popup while something is missing --------------------------------------------------------------------------

void AddressableFiles::ToggleInfoPopup(bool state, std::function<void()> callback) {
    // Without a popup there is nothing to wait for, and the callback runs at once in either state.
    if (!_infoPopup) return callback ? callback() : void();
    if (state) {
        // Kept until the popup is closed; the closing call runs this one and not its own argument.
        _callback = std::move(callback);
        _infoPopup->Object()->SetActive(true);
        return _infoPopup->Animate(true);
    }
    // Taken out of the member before it is run, so a second close finds nothing and returns, and
    // the callback itself may open the popup again with a new one.
    auto closed = std::exchange(_callback, {});
    if (!closed) return;
    // The lambda holds its own reference to the popup, which is switched off once the animation is
    // over; the callback below doesn't wait for that.
    _infoPopup->Animate(false, [popup = _infoPopup] { popup->Object()->SetActive(false); });
    closed();
}

// ---- Banners of events ---------------------------------------------------------------------------------------------

// Event ids come from the server and become part of an address.
static std::string BannerAddress(const std::string& eventId) {
    return Configuration()->fileURL + "assets/android/" + engine::WebAddress::Escape(eventId);
}

void EventFiles::OnSetEventBanner(Ptr<Image> eventImageHolder, const std::string& eventID,
                                  Ptr<SceneObject> holderLoading) {
    bool isKnown = listOfBannersToLoad.Find([&](auto& one) { return one.eventID == eventID; });
    if (isKnown && listOfBannersToLoad.Find([&](auto& one) { return one.assignTo == eventImageHolder; })) return;
    listOfBannersToLoad.Add({eventImageHolder, eventID, holderLoading});
    // While something loads, the new entry just waits in the queue and OnCheckNextLoad gets to it.
    // The very first start fetches the versions, and the banners follow from there.
    if (!isKnown && !isLoadingAnything) Begin(didCheckCache ? GetAssetBundle() : GetAssetBundleVersion());
}

void EventFiles::OnCheckVersionCache() {
    if (!didCheckCache) Begin(GetAssetBundleVersion());
}

void EventFiles::Begin(Routine work) {
    // Set before the routine starts: one that finishes without waiting clears the flag through
    // OnCheckNextLoad, and setting it afterwards would block the queue.
    isLoadingAnything = true;
    StartRoutine(std::move(work));
}
// Both routines end here, whether they succeeded or not; otherwise the flag would stay set and the
// queue would stand still.
void EventFiles::OnCheckNextLoad() {
    isLoadingAnything = false;
    if (!listOfBannersToLoad.Empty()) Begin(GetAssetBundle());
}

Routine EventFiles::GetAssetBundle() {
    // Copied and removed before the first wait, since the queue can change while the download
    // runs.
    EventBannerLoad wanted = listOfBannersToLoad.First();
    listOfBannersToLoad.RemoveAt(0);
    // A picture that was loaded before is used again, so several images for one event cost one
    // download.
    auto loaded = listOfLoadedSprites.Find([&](auto& one) { return one.name == wanted.eventID; });
    Ref<Sprite> picture = loaded ? loaded->sprite : nullptr;
    if (!picture) {
        auto version = listOfBannerVersions.Find([&](auto& one) { return one.eventID == wanted.eventID; });
        auto bundle = Bundle::Load(BannerAddress(wanted.eventID), version ? version->version : BundleVersion());
        co_await bundle;
        if (bundle.Succeeded() && !bundle.Result()->AssetNames().Empty()) {
            auto asset = bundle.Result()->LoadAsset<Sprite>(bundle.Result()->AssetNames().First());
            co_await asset;
            picture = asset.Result();
        }
        // Only successes are remembered, so a later request for an event that failed tries again.
        if (picture) listOfLoadedSprites.Add({wanted.eventID, picture});
    }
    // The image and the loading sign are tested after the wait. If no picture came, the loading
    // sign stays on.
    if (picture && wanted.assignTo) wanted.assignTo->SetSprite(picture);
    if (picture && wanted.holderLoading) wanted.holderLoading->SetActive(false);
    OnCheckNextLoad();
}

Routine EventFiles::GetAssetBundleVersion() {
    // Set before the outcome is known, so the list is requested once even if that fails; banners
    // then load with a default version.
    didCheckCache = true;
    auto bundle = Bundle::Load(BannerAddress("Android"));
    co_await bundle;
    if (bundle.Succeeded())
        for (auto& [name, version] : bundle.Result()->Manifest()) {
            listOfBannerVersions.Add({version, name});
            Bundle::RemoveOtherVersions(name, version);
        }
    OnCheckNextLoad();
}
