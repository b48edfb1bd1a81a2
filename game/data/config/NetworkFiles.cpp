#include "game/data/config/NetworkFiles.h"

#include "base/Digest.h"
#include "engine/files/Settings.h"
#include "engine/net/Web.h"
#include "game/boot/AddressableFiles.h"
#include "game/boot/Loading.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/GiftDatabase.h"

ENUM(NetworkFilesExceptionState, DOWNLOAD_FINGERPRINT, DOWLOAD_BUNDLE_FILE, DOWNLOAD_ADDITIONAL_FILES, FINISHED)
FIELDS(NetworkFiles, BASE(Component), retry, _retryTimeout, familyBenefitsDB, giftsDB, eventFiles, _loading)

Ref<NetworkFiles> NetworkFiles::s_Instance;
Session<Map<std::string, int>> NetworkFiles::GeneralSettings;

// ---- Download

Ptr<NetworkFiles> NetworkFiles::Instance() { return s_Instance ? s_Instance.Get() : UNBUILT; }
void NetworkFiles::Init() { UNBUILT; }
bool NetworkFiles::CheckForSSLException() const { return UNBUILT; }
void NetworkFiles::StartDownloadFingerPrintFile() { UNBUILT; }
void NetworkFiles::StopDLFingerPrintFileRoutine() { UNBUILT; }
void NetworkFiles::DownloadRequiredFiles() { UNBUILT; }
Routine NetworkFiles::DownloadFiles(List<std::string> list) { return UNBUILT; }
std::string NetworkFiles::GetError(NetworkFilesExceptionState state) const {
    std::string text = Exceptions.Get(ToText(state), "");
    if (!text.empty()) ::Log::Error(Format("Exception state = {0}: {1}", state, text));
    return text;
}
void NetworkFiles::AddException(NetworkFilesExceptionState state, const std::string& text) {
    std::string earlier = Exceptions.Get(ToText(state), "");
    Exceptions.Set(ToText(state), earlier.empty() ? text : earlier + "\n Exception: " + text);
}
std::string NetworkFiles::GetClientMasterHash() { return UNBUILT; }
std::string NetworkFiles::GetHashForBytes(const std::string& bytes) { return UNBUILT; }
float NetworkFiles::FingerprintDownloadProgress() const {
    return fingerprintWebReq ? fingerprintWebReq->Progress() : 1;
}
float NetworkFiles::BundleFileDownloadProgress() const {
    return bundleFileWebReq ? bundleFileWebReq->Progress() : DlProgress();
}
Routine NetworkFiles::DownloadFingerprintFileV2() { return UNBUILT; }
Routine NetworkFiles::DownloadFileV2() { return UNBUILT; }
Routine NetworkFiles::AsyncDownloadV2(std::string path) { return UNBUILT; }
Routine NetworkFiles::AsyncDownload(std::string path, bool forceReProcessConfig) { return UNBUILT; }
Routine NetworkFiles::DownloadBundleFileV2() { return UNBUILT; }
void NetworkFiles::ProcessBundleV2(const std::string& text) { UNBUILT; }
Routine NetworkFiles::WaitForDatabase() { return UNBUILT; }

// ---- The older sequence

Routine NetworkFiles::DownloadFingerprintFile() { return UNBUILT; }
void NetworkFiles::CheckForDownloadPermission(int64_t fileSize) { UNBUILT; }
void NetworkFiles::OnReceivedFilesDownloadAccept() { UNBUILT; }
void NetworkFiles::MoveForwardToDownloadStage() { UNBUILT; }
void NetworkFiles::ProcessFingerprint() { UNBUILT; }
Routine NetworkFiles::DownloadFile() { return UNBUILT; }
Routine NetworkFiles::DownloadBundleFile() { return UNBUILT; }
void NetworkFiles::ProcessBundle(const std::string& text) { UNBUILT; }
Routine NetworkFiles::FileDownloadRetry() { return UNBUILT; }

// ---- Paths

std::string NetworkFiles::GetFullPath(const std::string& path, bool warn) const { return UNBUILT; }
Json NetworkFiles::GetJson(const std::string& path) const { return UNBUILT; }
std::string NetworkFiles::LoadDeviceImage(const std::string& path) { return UNBUILT; }

void NetworkFiles::OnCreated() { UNBUILT; }
void NetworkFiles::OnDestroyed() { UNBUILT; }
