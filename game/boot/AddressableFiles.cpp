#include "game/boot/AddressableFiles.h"

#include "game/ui/windows/UIView.h"

using AddressableFileExceptionState = AddressableFiles::AddressableFileExceptionState;
ENUM(AddressableFileExceptionState, CHECK_FILE_SIZE, DOWNLOADING, DATABASE_READY, DONE)
FIELDS(AddressableFiles, _startupBundles, _additionalBundles, _infoPopup)
OPERATIONS(AddressableFiles, DownloadStartupBundles, DownloadAdditionalBundles, CheckFontAvailabe)
FIELDS(EventFiles, didCheckCache)

Ref<AddressableFiles> AddressableFiles::instance;

void AddressableFiles::GetDownloadSize() { UNBUILT; }
void AddressableFiles::StartDownloadBundles() { UNBUILT; }
void AddressableFiles::StopDownloadBundles() { UNBUILT; }
bool AddressableFiles::GetError(AddressableFileExceptionState state) { return UNBUILT; }
void AddressableFiles::ToggleInfoPopup(bool state, std::function<void()> callback) { UNBUILT; }
void AddressableFiles::DownloadStartupBundles() { UNBUILT; }
void AddressableFiles::DownloadAdditionalBundles() { UNBUILT; }
Routine AddressableFiles::DownloadBundles() { return UNBUILT; }
void AddressableFiles::CheckFontAvailabe() { UNBUILT; }
void AddressableFiles::OnCreated() { UNBUILT; }
void AddressableFiles::OnDestroyed() { UNBUILT; }
Routine AddressableFiles::GetFileSizeTaskUpdate() { return UNBUILT; }
Routine AddressableFiles::DownloadBundlesSequence() { return UNBUILT; }
Routine AddressableFiles::Download(List<std::string> bundles) { return UNBUILT; }
void AddressableFiles::OnDownloadException(const std::string& exc, const std::string& key) { UNBUILT; }
void EventFiles::OnSetEventBanner(Ptr<Image> eventImageHolder, const std::string& eventID,
                                  Ptr<SceneObject> holderLoading) {
    UNBUILT;
}
void EventFiles::OnCheckVersionCache() { UNBUILT; }
Routine EventFiles::GetAssetBundle() { return UNBUILT; }
Routine EventFiles::GetAssetBundleVersion() { return UNBUILT; }
