/*
 * Brings the local data files to the state that the server's fingerprint describes. Init picks the
 * server and fetches the fingerprint; IsOld compares its hashes with the disk and queues what
 * differs. DownloadRequiredFiles then fetches the queued files one by one, or the whole bundle
 * when none is queued. Both ways end in Store, which checks the hash before writing. The queues
 * and counters feed the progress values, and failures gather in Exceptions by stage. The older
 * sequence shares all this and processes the configuration at its end.
 */
#include "game/data/config/NetworkFiles.h"

#include "base/Digest.h"
#include "engine/content/AssetStore.h"
#include "engine/files/Files.h"
#include "engine/net/Web.h"
#include "game/boot/AddressableFiles.h"
#include "game/boot/HelloServer.h"
#include "game/boot/Loading.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyBenefitDatabase.h"
#include "game/data/definitions/GiftDatabase.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/windows/SimplePopups.h"

using engine::Files, engine::WebRequest;
using Trouble = NetworkFilesExceptionState;

ENUM(NetworkFilesExceptionState, DOWNLOAD_FINGERPRINT, DOWLOAD_BUNDLE_FILE, DOWNLOAD_ADDITIONAL_FILES, FINISHED)
FIELDS(NetworkFiles, BASE(Component), retry, _retryTimeout, familyBenefitsDB, giftsDB, eventFiles, _loading)

Ref<NetworkFiles> NetworkFiles::s_Instance;
Session<Map<std::string, int>> NetworkFiles::GeneralSettings;

// ---- Its life ------------------------------------------------------------------------------------------------------

static bool IsPlaying() { return Scenes::IsLoaded("Main"); }

Ptr<NetworkFiles> NetworkFiles::Instance() {
    if (!s_Instance) {
        // Copying the prefab has to run OnCreated at once, as that is what sets s_Instance for the
        // next line.
        Database::PrefabsS()->externalFileLoad->Copy();
        // Made while the Main scene is loaded, the object gets no download from Init, which then
        // only resets its flags.
        s_Instance->startedFromMain = IsPlaying();
    }
    return s_Instance;
}

void NetworkFiles::OnCreated() {
    // A second copy removes itself before it touches any field, and the first stays in charge.
    if (s_Instance && s_Instance != this) return Object()->Destroy();
    s_Instance = this;
    Scenes::Keep(Object());
    pathToData = Files::PersistentFolder() + "/Data/";
    if (!eventFiles) eventFiles = Object()->Get<EventFiles>();
    if (!familyBenefitsDB) familyBenefitsDB = engine::AssetStore::Need<FamilyBenefitDatabase>("Benefits");
    if (!giftsDB) giftsDB = engine::AssetStore::Need<GiftDatabase>("Gifts");
}
void NetworkFiles::OnDestroyed() { StopRoutines(); }

void NetworkFiles::Init() {
    DownloadRequired = _bundleFileDownloadRequired = false;
    if (startedFromMain) return;
    if (!_loading) _loading = Loading::instance;
    // Settled before the routines start, because they put it in front of each file name.
    _url = FileServer();
    if (eventFiles) eventFiles->OnCheckVersionCache();
    SystemController::AskForAdvertPermission();
    StartDownloadFingerPrintFile();
    StartRoutine(WaitForDatabase());
}

Routine NetworkFiles::WaitForDatabase() {
    // The event belongs to the database, so there is nothing to subscribe to until that exists.
    co_await Until([] { return Database::Instance; });
    Database::Instance->OnLazyTasksFinished.AddOnce(this, &NetworkFiles::OnDatabaseReady);
}

bool NetworkFiles::CheckForSSLException() const {
    // Reads a flag kept by the SystemController and tests no connection; without a controller the
    // answer is no.
    return SystemController::Instance && SystemController::Instance->IsVPN;
}
std::string NetworkFiles::FileServer() const {
    auto& configuration = *SystemController::Instance->configuration;
    std::string usual = configuration.fileURL, fallback = configuration.fileURLFallback;
    // Whose secure line was refused is not sent to an open one.
    bool asSecure = fallback.starts_with("https:") || !usual.starts_with("https:");
    // With the flag set, a usual https address stays in use if the fallback is http, whereas a
    // usual http address gives way to either kind.
    if (!CheckForSSLException() || fallback.empty() || !asSecure) return usual;
    ::Log::Debug("[LoadingProgress]>> SSL Exception found! >> new _url = " + fallback);
    return fallback;
}

// ---- What is old ---------------------------------------------------------------------------------------------------

void NetworkFiles::StartDownloadFingerPrintFile() {
    // Ends an earlier run first, since two of them would share one request field and one retry
    // counter.
    StopDLFingerPrintFileRoutine();
    fingerprintDownloadCoroutine = StartRoutine(DownloadFingerprintFileV2());
}
void NetworkFiles::StopDLFingerPrintFileRoutine() {
    fingerprintDownloadCoroutine.Stop();
    fingerprintWebReq = nullptr;
}

Routine NetworkFiles::DownloadFingerprintFileV2() {
    ClearException(Trouble::DOWNLOAD_FINGERPRINT);
    std::string error;
    // The comparison makes retry the number of extra attempts: with 3 there are up to four
    // requests.
    for (_retryTimeoutCounter = 0; _retryTimeoutCounter <= retry; _retryTimeoutCounter++) {
        ::Log::Debug(Format("Download fingerprint file: retry = {0}, {1}", _retryTimeoutCounter, _url));
        fingerprintWebReq = WebRequest::Get(_url + FINGERPRINT_FILE);
        fingerprintWebReq->timeout = 15;
        co_await fingerprintWebReq->Send();
        error = fingerprintWebReq->Error();
        if (error.empty() && !TakeFingerprint(fingerprintWebReq->Data())) error = "the fingerprint can't be read";
        if (error.empty()) break;
        co_await RealSeconds(0.5);
    }
    fingerprintWebReq = nullptr;
    // The order counts: IsOld compares with the list that TakeFingerprint has just stored, so it
    // may only run after a success.
    if (error.empty() && IsOld()) {
        // Definitions in use can't be exchanged: the next start does it.
        if (IsPlaying()) co_return MainSceneHandler::RestartGameStatic();
        DownloadRequired = true;
        // Without the consent only the flag is set, and the download waits for another call of
        // DownloadRequiredFiles.
        if (HelloServer::PrivacyPolicyAccepted()) DownloadRequiredFiles();
    }
    DlFileSize = DownloadRequired ? masterFile.size : 0;
    if (Contains(ToLower(error), "ssl")) SystemController::Instance->MarkAsVPNUser();
    if (!error.empty()) AddException(Trouble::DOWNLOAD_FINGERPRINT, error);
    // Set last, after failures too, so that whoever waits for it finds DlFileSize and Exceptions
    // settled. The restart above leaves without setting it.
    DownloadableAmountChecked = true;
}

// False for anything but a fingerprint, such as the sign-in page of a hotel.
bool NetworkFiles::TakeFingerprint(const std::string& text) {
    auto fingerprint = FromJson<fileMasterInfo>(Json::TryParse(text));
    if (fingerprint.hash.empty()) return false;
    // Replaced only once the new one has proved to have a hash; an unreadable answer leaves the
    // earlier list as it was.
    masterFile = std::move(fingerprint);
    bool harmful = masterFile.files.RemoveAll([](auto& entry) {
        if (Files::IsSafeName(entry.file)) return false;
        ::Log::Error("the fingerprint names a file outside its folder: " + entry.file);
        return true;
    });
    if (harmful) {
        // The server's hash covers the dropped entries too and could no longer match. It is
        // rebuilt from the remaining ones in the way of GetClientMasterHash, or else the files
        // would count as old at every start.
        std::string hashes;
        for (auto& entry : masterFile.files) hashes += entry.hash;
        masterFile.hash = GetHashForBytes(hashes);
    }
    return true;
}

bool NetworkFiles::IsOld() {
    // Leaves before anything is queued, and it is the empty queue that makes DownloadRequiredFiles
    // choose the bundle.
    if (Files::FoldersIn(pathToData).Empty()) return true;
    return (ClientMasterHash.empty() ? GetClientMasterHash() : ClientMasterHash) != masterFile.hash;
}

static std::string FileOf(const std::string& language) { return "localization/" + language + ".json"; }
// Languages that nobody speaks here stay on the server.
static bool IsWanted(const std::string& path) {
    return !path.starts_with("localization/") || path == FileOf("EN") ||
           path == FileOf(LocalizationManager::CurrentLanguage());
}

// Hashes the joined hashes of the files, in the order of the fingerprint, and rebuilds both queues
// on the way. If only the second of three files differs, that one is queued and the result differs
// as well. A call during a download would wipe its bookkeeping.
std::string NetworkFiles::GetClientMasterHash() {
    _filesToDownload.Clear();
    _fileDonwloadQueue.Clear();
    std::string hashes;
    for (auto& entry : masterFile.files) {
        std::string path = GetDirectory(entry.file), hash;
        // An unwanted language counts as if it were up to date, so its absence neither changes the
        // total nor queues it. A wanted file that is missing keeps an empty hash and is queued.
        if (!IsWanted(entry.file))
            hash = entry.hash;
        else if (Files::Exists(path))
            hash = GetHashForBytes(Files::Read(path));
        hashes += hash;
        if (hash != entry.hash) Expect(entry.file);
    }
    return GetHashForBytes(hashes);
}
std::string NetworkFiles::GetHashForBytes(const std::string& bytes) { return ToHex(Sha1(bytes)); }

void NetworkFiles::Expect(const std::string& path) {
    if (_fileDonwloadQueue.Contains(path)) return;  // named twice
    // This list stays whole as the total for the progress, while the queue below shrinks with each
    // finished file.
    _filesToDownload.Add(path);
    _fileDonwloadQueue.Add(path);
}

// ---- Fetching it ---------------------------------------------------------------------------------------------------

void NetworkFiles::DownloadRequiredFiles() {
    if (!DownloadRequired) return;
    ClearException(Trouble::DOWLOAD_BUNDLE_FILE);
    ::Log::Debug(Format("diff hash >> _filesToDownload = {0} >> masterfile size = {1}", _filesToDownload.Count(),
                        masterFile.size));
    StartRoutine(_filesToDownload.Empty() ? DownloadBundleFileV2() : DownloadFileV2());
}

Routine NetworkFiles::DownloadFileV2() {
    // Walks through a copy, as the list may change between frames. Each frame starts one more file
    // without waiting for the earlier ones, so downloads overlap.
    for (auto path : List(_filesToDownload)) {
        StartRoutine(AsyncDownloadV2(path));
        co_await NextFrame();
    }
}

// The share is that of these files, so the finished ones count anew.
Routine NetworkFiles::DownloadFiles(List<std::string> list) {
    _downloadedFiles = 0;
    _filesToDownload = list;
    // A path still marked as finished would make AsyncDownload leave at once, without fetching or
    // counting it.
    for (auto& path : list) _fileFinishedQueue.Remove(path);
    for (auto path : list) {
        StartRoutine(AsyncDownload(path, false));
        co_await NextFrame();
    }
}

// Takes the path as a copy, because the routine outlives the loop variable it was started with.
Routine NetworkFiles::AsyncDownloadV2(std::string path) {
    if (_fileFinishedQueue.Contains(path)) co_return;
    for (int tries = 1;; tries++) {
        auto request = WebRequest::Get(_url + path);
        co_await request->Send();
        if (request->Succeeded() && Store(path, request->Data())) break;
        // Who answers wrongly twice won't do better: that costs this file's definitions, not the whole game.
        bool answered = request->Status() && request->Status() < 500;
        std::string error = path + ": " + (request->Succeeded() ? "its hash is wrong" : request->Error());
        // An answer below 500, even a successful one with the wrong content, ends after two tries;
        // silence or a server error ends after five.
        if (tries == (answered ? 2 : 5)) {
            answered ? ::Log::Error(error) : AddException(Trouble::DOWLOAD_BUNDLE_FILE, error);
            break;
        }
        // The pauses grow: 5, 10, 15 and 20 seconds, 50 in all before a fifth try.
        co_await RealSeconds(5 * tries);
    }
    // A file that was given up counts as well. Otherwise the progress would never reach 1 and the
    // queue would never empty, which AsyncDownload waits for.
    _downloadedFiles += 1;
    _fileFinishedQueue.Add(path);
    _fileDonwloadQueue.Remove(path);
}

Routine NetworkFiles::FetchLanguage(std::string code) {
    std::string path = FileOf(code);
    auto entry = masterFile.files.Find([&](auto& each) { return each.file == path; });
    bool isFirstStart = !Files::Exists(GetDirectory(FileOf("EN")));  // all comes together then
    // There is also nothing to fetch when the fingerprint doesn't list the language or the file on
    // disk already has the promised hash.
    if (!entry || isFirstStart || (Files::Exists(GetDirectory(path)) && GetHashForBytes(GetText(path)) == entry->hash))
        co_return;
    auto request = WebRequest::Get(_url + path);
    co_await request->Send();
    // The language may have changed during the download, so the texts are loaded again only if
    // this one is still current.
    if (!request->Succeeded() || !Store(path, request->Data()))
        ::Log::Warning(path + " will come with the next start: " + request->Error());
    else if (auto texts = LocalizationManager::instance; texts && LocalizationManager::CurrentLanguage() == code)
        texts->LoadLocalizedDictionary(code);
}

// False when it isn't what the fingerprint promised.
bool NetworkFiles::Store(const std::string& path, const std::string& text) {
    auto promised = masterFile.files.Find([&](auto& entry) { return entry.file == path; });
    if (!Files::IsSafeName(path) || (promised && promised->hash != GetHashForBytes(text))) return false;
    try {
        Files::Write(GetDirectory(path), text);
    } catch (const Error& full) {
        // The result stays true even so: the content was right, and fetching it again wouldn't
        // help the disk.
        AddException(Trouble::DOWLOAD_BUNDLE_FILE, full.what());
    }
    return true;
}

Routine NetworkFiles::DownloadBundleFileV2() {
    ::Log::Debug("Download bundle file: " + _url + BUNDLE_FILE);
    bundleFileWebReq = WebRequest::Get(_url + BUNDLE_FILE);
    co_await bundleFileWebReq->Send();
    std::string error = bundleFileWebReq->Error();
    // The processing runs under Guard, so that a bundle that doesn't parse becomes an error text
    // here.
    if (error.empty() && !Guard("the bundle", [this] { ProcessBundleV2(bundleFileWebReq->Data()); }))
        error = "the bundle can't be read";
    if (!error.empty()) AddException(Trouble::DOWLOAD_BUNDLE_FILE, error);
    // Let go only after the processing, which keeps BundleFileDownloadProgress at 0.99 or less
    // until the files are written.
    bundleFileWebReq = nullptr;
}

// What it lacks or has wrong is fetched by itself.
void NetworkFiles::ProcessBundleV2(const std::string& text) {
    // Collects what Store accepted. If the bundle brings A and a wrong B while the fingerprint
    // lists A, B and C, then B and C are queued.
    Set<std::string> stored;
    Json bundle = Json::Parse(text, BUNDLE_FILE);
    for (auto& item : bundle.Items()) {
        std::string path = item["path"].Text();
        Store(path, item["content"].RawText()) ? (void)stored.Add(path) : ::Log::Error(path + ": wrong in the bundle");
    }
    for (auto& entry : masterFile.files)
        if (!stored.Contains(entry.file) && IsWanted(entry.file)) Expect(entry.file);
    if (!_filesToDownload.Empty()) StartRoutine(DownloadFileV2());
    _bundleFileDownloadRequired = false;
    // A bundle that fails to parse never gets here, so DownloadBundleFile takes this as its sign
    // of success. Single files may still be on their way.
    DoneWithSmallFiles = true;
}

float NetworkFiles::FingerprintDownloadProgress() const {
    return fingerprintWebReq ? fingerprintWebReq->Progress() : 1;
}
float NetworkFiles::BundleFileDownloadProgress() const {  // 1 when it is stored, too
    return bundleFileWebReq ? std::min(bundleFileWebReq->Progress(), 0.99f) : DlProgress();
}
float NetworkFiles::DlProgress() const {
    // Three of four files give 0.75. With no files there is nothing to divide by, and the share is
    // 1.
    return _filesToDownload.Empty() ? 1 : std::min(_downloadedFiles / FilesToDownload(), 1.0f);
}

// ---- What went wrong -----------------------------------------------------------------------------------------------

std::string NetworkFiles::GetError(NetworkFilesExceptionState state) const {
    std::string text = Exceptions.Get(ToText(state), "");
    if (!text.empty()) ::Log::Error(Format("Exception state = {0}: {1}", state, text));
    return text;
}
void NetworkFiles::AddException(NetworkFilesExceptionState state, const std::string& text) {
    std::string earlier = Exceptions.Get(ToText(state), "");
    // Several files can fail in the same stage, so a new text is added to the earlier ones.
    Exceptions.Set(ToText(state), earlier.empty() ? text : earlier + "\n Exception: " + text);
}

// ---- The older sequence: fetch and parse in one go -----------------------------------------------------------------

Routine NetworkFiles::DownloadFingerprintFile() {
    ::Log::Debug("download fingerprint file: " + _url + FINGERPRINT_FILE);
    auto request = WebRequest::Get(_url + FINGERPRINT_FILE);
    co_await request->Send();
    if (request->Succeeded() && TakeFingerprint(request->Data()))
        CheckForDownloadPermission(masterFile.size);
    else
        ::Log::Error("no fingerprint: " + request->Error());
    co_await RealSeconds(3);
    UIGenereicPopup::SetPopupState(PopupEnum::Reconnecting, false);
}
void NetworkFiles::CheckForDownloadPermission(int64_t fileSize) {
    // Here the field holds millions of bytes, whereas DownloadFingerprintFileV2 puts the plain
    // size into it. A negative size counts as 0.
    DlFileSize = ToLong(float(std::max<int64_t>(fileSize, 0)) * 0.000001f);
    if (HelloServer::PrivacyPolicyAccepted())
        MoveForwardToDownloadStage();
    else
        HelloServer::Instance->ToggleDownlaodFilesPopup(true, Format("{0:0.00} MB", DlFileSize));
}
void NetworkFiles::OnReceivedFilesDownloadAccept() {
    didAcceptFileDownload = true;
    HelloServer::Instance->ToggleDownlaodFilesPopup(false);
    MoveForwardToDownloadStage();
}
void NetworkFiles::MoveForwardToDownloadStage() {
    Files::FoldersIn(pathToData).Empty() ? (void)StartRoutine(DownloadBundleFile()) : ProcessFingerprint();
}
void NetworkFiles::ProcessFingerprint() {
    // Besides answering, IsOld fills the queue that DownloadFile works through.
    if (!IsOld()) return ProcessAllConfigurationFiles();
    IsPlaying() ? MainSceneHandler::RestartGameStatic() : (void)StartRoutine(DownloadFile());
}
Routine NetworkFiles::DownloadFile() {
    std::string first = "items/list.json";
    // The only file that is awaited: no other starts before it is stored or given up.
    if (_filesToDownload.Contains(first)) co_await AsyncDownload(first, true);
    for (auto path : List(_filesToDownload)) {
        if (path != first) StartRoutine(AsyncDownload(path, true));
        co_await NextFrame();
    }
}
Routine NetworkFiles::AsyncDownload(std::string path, bool forceReProcessConfig) {
    if (_fileFinishedQueue.Contains(path)) co_return;
    co_await AsyncDownloadV2(path);
    // Files that end while others are still queued skip this, so the processing waits until the
    // last one is through.
    if (forceReProcessConfig && _fileDonwloadQueue.Empty()) ProcessAllConfigurationFiles();
}
Routine NetworkFiles::DownloadBundleFile() {
    _bundleFileDownloadRequired = DownloadableAmountChecked = DownloadRequired = true;
    Routine download = StartRoutine(DownloadBundleFileV2());
    // Looks in on the download each frame instead of awaiting it, to pass the progress to the
    // loading screen.
    while (download.IsRunning()) {
        if (_loading) _loading->fileLoading = BundleFileDownloadProgress();
        co_await NextFrame();
    }
    if (_loading) _loading->fileLoading = 1;
    // The bar is full after a failure too; only this flag tells whether there is something to
    // process.
    if (DoneWithSmallFiles) ProcessAllConfigurationFiles();
}
Routine NetworkFiles::FileDownloadRetry() {
    if (!_fileDonwloadQueue.Empty()) co_await Seconds(_retryTimeout);
    // Needs the copy, because each finished download removes its path from the queue.
    for (auto& path : List(_fileDonwloadQueue)) StartRoutine(AsyncDownload(path, true));
}

// ---- Paths ---------------------------------------------------------------------------------------------------------

std::string NetworkFiles::GetFullPath(const std::string& path) const {
    // Brings the spellings to one form: a backslash, a leading slash or the full path all end as
    // items/list.json, which is how the names are compared below.
    std::string name = Replace(path, "\\", "/");
    if (name.starts_with(pathToData)) name = name.substr(pathToData.size());
    // For a name without any other character the search gives npos, with which substr would throw;
    // the minimum turns that into an empty name.
    name = name.substr(std::min(name.find_first_not_of('/'), name.size()));
    if (auto login = HelloServer::Instance ? HelloServer::Instance->serverJson : nullptr)
        for (auto& [oldFile, newFile] : login->logic)
            if (oldFile == name && Files::IsSafeName(newFile) && Files::Exists(GetDirectory(newFile))) {
                // Taken over only when the new file is on disk, so until then the old name stays
                // in use. The loop ends here, so a replacement isn't replaced again.
                name = newFile;
                break;
            }
    return Files::SafePath(pathToData, name);
}
std::string NetworkFiles::LoadDeviceImage(const std::string& path) { return Files::Read(path); }
