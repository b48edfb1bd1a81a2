/*
 * Two components that fetch asset bundles in routines and keep their progress in public fields for
 * others to read. In the first, the labels lead to sizes, the sizes to TotalBytes, and the bytes
 * that have come in are set against that total by the small getters. Before a total is known these
 * getters answer as if nothing had to be loaded, so the size has to be asked for before they are
 * believed. The second queues banner requests and keeps lists of sprites and bundle versions
 * beside the queue.
 */
#pragma once
#include "engine/content/Catalogue.h"
#include "game/Game.h"

class UIView;

// Brings the asset bundles onto the device before the game starts, label by label. The loading screen asks for the size
// first, then starts the download and follows its bytes; failures are kept for it by state.
class AddressableFiles : public Component {
public:
    enum class AddressableFileExceptionState { CHECK_FILE_SIZE = 0, DOWNLOADING = 1, DATABASE_READY = 2, DONE = 3 };

    static Ref<AddressableFiles> instance;

    int64_t _totalDownloadedBytes = 0;
    List<std::string> _allBundles;  // labels
    List<std::string> _downloadedBundles;
    List<std::string> _startupBundles;
    List<std::string> _additionalBundles;
    Ref<UIView> _infoPopup;
    std::function<void()> _callback;
    // ClearException puts an empty list in place of the old one, so a state can be a key here
    // without any failure. Look at the list, not at the key.
    Map<AddressableFileExceptionState, List<std::string>> Exceptions;
    Map<std::string, engine::AnyAssetHandle> GetFileSizeTaskHandles;
    float FileSizeTaskProgress = 0;
    Map<std::string, int64_t> bundlesToDownload;
    Routine downloadBundlesSequenceCoroutine;
    Map<std::string, engine::AnyAssetHandle> DownloadTaskHandles;
    float DownloadTaskProgress = 0;
    bool DownloadBundlesDone = false;
    Map<std::string, engine::AnyAssetHandle> downloadTaskHandler;
    int64_t TotalBytes = 0;
    bool DownloadableAmountChecked = false;
    // Starts at -1, which no size can be, so a size of 0 can be told from one that was not set
    // yet.
    int64_t FontDownloadSize = -1;

    // A total below 1 counts as finished, which also avoids a division by zero. The cast comes
    // before the division because whole numbers would give 0 until the end: 50 of 200 bytes is
    // 0.25. The result isn't capped at 1.
    float DownloadProgress() const { return TotalBytes < 1 ? 1 : float(double(_totalDownloadedBytes) / TotalBytes); }
    int64_t TotalDownloadedBytes() const { return _totalDownloadedBytes; }
    bool DownloadRequired() const { return TotalBytes > 0; }
    // Compares the number of labels, not the labels themselves, so a label may enter
    // _downloadedBundles only once. Two empty lists count as downloaded.
    bool AllBundlesDownloaded() const { return _downloadedBundles.Count() == _allBundles.Count(); }

    void GetDownloadSize();
    void StartDownloadBundles();
    void StopDownloadBundles();
    bool GetError(AddressableFileExceptionState state);  // logs them
    void ToggleInfoPopup(bool state, std::function<void()> callback = {});
    void DownloadStartupBundles();
    void DownloadAdditionalBundles();
    Routine DownloadBundles();  // all at once
    void CheckFontAvailabe();

    void OnCreated() override;
    void OnDestroyed() override;

private:
    void AskSizes(const List<std::string>& labels);
    Routine GetFileSizeTaskUpdate();
    Routine DownloadBundlesSequence();
    Routine DownloadLabel(std::string label);
    Routine Download(List<std::string> bundles);
    Routine CheckFont();
    void OnDownloadException(const std::string& exc, const std::string& key);
    void ClearException(AddressableFileExceptionState state) { Exceptions.Set(state, {}); }
    void Record(AddressableFileExceptionState state, const std::string& text);
};

// Loads the banner of a live event from the event's own bundle, one after the other, each once a run.
class EventFiles : public Component {
public:
    struct LoadedAssets {
        std::string name;
        Ref<Sprite> sprite;
    };
    struct EventBannerLoad {
        Ref<Image> assignTo;
        std::string eventID;
        Ref<SceneObject> holderLoading;
    };
    struct EventBannerCache {
        engine::BundleVersion version;
        std::string eventID;
    };

    bool isLoadingAnything = false;
    bool didCheckCache = true;
    List<LoadedAssets> listOfLoadedSprites;
    List<EventBannerLoad> listOfBannersToLoad;
    List<EventBannerCache> listOfBannerVersions;

    void OnSetEventBanner(Ptr<Image> eventImageHolder, const std::string& eventID,
                          Ptr<SceneObject> holderLoading = nullptr);
    void OnCheckVersionCache();

private:
    void Begin(Routine work);
    void OnCheckNextLoad();
    Routine GetAssetBundle();
    Routine GetAssetBundleVersion();
};
