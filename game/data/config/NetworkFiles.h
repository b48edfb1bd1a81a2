/*
 * Holds the state of the download and the tables parsed from the local copy, and gives other code
 * access to both. Parsing has two stages, ProcessRequiredConfigurationFiles and then
 * OnDatabaseReady, and ProcessAllConfigurationFiles runs both in that order. What is parsed goes
 * partly into fields here, which the OnGet methods search, and otherwise into the game's
 * databases. masterFile links the two halves: its hash is copied into ClientMasterHash when
 * parsing begins.
 */
#pragma once
#include "game/data/config/NetworkFilesRecords.h"

class EventFiles;
class FamilyBenefitDatabase;
class GiftDatabase;
class Loading;
namespace engine {
class WebRequest;
}

// Keeps a copy of the server's configuration files and turns it into definitions. At every start it compares the
// fingerprint with the copy, fetches what changed, and then parses everything in a fixed order.
class NetworkFiles : public Component {
public:
    static constexpr const char* FINGERPRINT_FILE = "fingerprint.json";
    static constexpr const char* BUNDLE_FILE = "bundle.json";
    // The file readers used in parsing dereference this directly instead of calling Instance(), so
    // it must be set before a parsing step runs.
    static Ref<NetworkFiles> s_Instance;
    // Filled by ParseGeneralSettings and static like GetGeneralSetting, so a setting can be read
    // without an instance at hand.
    static Session<Map<std::string, int>> GeneralSettings;

    using DeliveryData_TierPrize = NetworkFiles_DeliveryData_TierPrize;
    using DeliveryData_Tier = NetworkFiles_DeliveryData_Tier;
    using DeliverServerData = NetworkFiles_DeliverServerData;
    using DistrictGeneratorLevel = NetworkFiles_DistrictGeneratorLevel;
    using DistrictGeneratorData = NetworkFiles_DistrictGeneratorData;
    using MilestoneLevelData = NetworkFiles_MilestoneLevelData;
    using MilestoneDistrictData = NetworkFiles_MilestoneDistrictData;
    using AttackMissionData = NetworkFiles_AttackMissionData;
    using BuildingCombatConfigData = NetworkFiles_BuildingCombatConfigData;
    using LayoutEditorItemData = NetworkFiles_LayoutEditorItemData;
    using LayoutEditorConfigData = NetworkFiles_LayoutEditorConfigData;
    using WorldLayoutConfig = NetworkFiles_WorldLayoutConfig;
    using SocialSubsMetadataItem = NetworkFiles_SocialSubsMetadataItem;
    using SocialSubsMetadata = NetworkFiles_SocialSubsMetadata;
    using BasicObstacleData = NetworkFiles_BasicObstacleData;
    using FamilyBountiesPackDataBountiesList = NetworkFiles_FamilyBountiesPackDataBountiesList;
    using FamilyBountiesPackDataSettingsList = NetworkFiles_FamilyBountiesPackDataSettingsList;
    using FamilyBountiesPackData = NetworkFiles_FamilyBountiesPackData;
    using FamilyBountiesPack = NetworkFiles_FamilyBountiesPack;
    using FamilyBountiesDataContainer = NetworkFiles_FamilyBountiesDataContainer;

    List<std::string> _filesToDownload;
    int retry = 3;
    int _retryTimeoutCounter = 0;
    float _downloadedFiles = 0;
    List<std::string> _fileDonwloadQueue;
    List<std::string> _fileFinishedQueue;
    Ref<EventFiles> eventFiles;
    Ref<Loading> _loading;
    // OnParseFamilyData passes it the raw text of families/benefits.json without a null check, so
    // it has to be set before the required files are processed.
    Ref<FamilyBenefitDatabase> familyBenefitsDB;
    // OnParseGifts fills its bronze, silver and gold items, its levels and its types; like
    // familyBenefitsDB it must be set by then.
    Ref<GiftDatabase> giftsDB;
    int _retryTimeout = 30;  // seconds
    // Comes from districts/milestones.json and is searched by OnGetMilestoneData. The milestones
    // of the leagues are a different file and go to the database.
    List<Shared<MilestoneDistrictData>> districtMilestonesList;
    // Grows in step with GetEventMissionIDs: OnParseEventMissionData adds one entry to each for a
    // file it could read, so equal positions belong to the same mission.
    List<Shared<AttackMissionData>> eventMissionDataList;
    List<Shared<AttackMissionData>> missionDataList;
    bool _bundleFileDownloadRequired = false;
    std::string _url;  // ends with "/"
    std::string ClientMasterHash;
    bool didAcceptFileDownload = false;
    fileMasterInfo masterFile;
    // Has to end with a separator, because GetDirectory joins it to the path with nothing in
    // between.
    std::string pathToData;
    // Each reward stays as raw JSON, filed under its written id. OnParseOthers fills the map.
    Map<std::string, Json> PowerRewards;
    bool startedFromMain = false;
    int64_t DlFileSize = 0;
    // A field, not a method: the file names of the event missions without folder and extension.
    List<std::string> GetEventMissionIDs;
    bool DownloadableAmountChecked = false;
    bool DownloadRequired = false;
    bool DoneWithSmallFiles = false;
    Map<std::string, std::string> Exceptions;
    Shared<engine::WebRequest> fingerprintWebReq;
    Shared<engine::WebRequest> bundleFileWebReq;
    Routine fingerprintDownloadCoroutine;

    // ---- Download
    static Ptr<NetworkFiles> Instance();  // made from its template when there is none
    void Init();
    bool CheckForSSLException() const;
    void StartDownloadFingerPrintFile();
    void StopDLFingerPrintFileRoutine();
    void DownloadRequiredFiles();
    Routine DownloadFiles(List<std::string> list);
    std::string GetError(NetworkFilesExceptionState state) const;
    void AddException(NetworkFilesExceptionState state, const std::string& text);
    // Entries are removed by the text of the state, so whatever adds one has to use ToText(state)
    // as its key too.
    void ClearException(NetworkFilesExceptionState state) { Exceptions.Remove(ToText(state)); }
    std::string GetClientMasterHash();
    static std::string GetHashForBytes(const std::string& bytes);
    float FingerprintDownloadProgress() const;
    float BundleFileDownloadProgress() const;
    float FilesToDownload() const { return float(_filesToDownload.Count()); }
    float DlProgress() const;  // of the running download
    Routine DownloadFingerprintFileV2();
    Routine DownloadFileV2();
    Routine AsyncDownloadV2(std::string path);
    Routine AsyncDownload(std::string path, bool forceReProcessConfig);
    Routine FetchLanguage(std::string code);  // when it was chosen and isn't here yet
    Routine DownloadBundleFileV2();
    void ProcessBundleV2(const std::string& text);
    Routine WaitForDatabase();

    // ---- The older sequence, begun by the older loading routine and by the consent panel
    Routine DownloadFingerprintFile();
    void CheckForDownloadPermission(int64_t fileSize);
    void OnReceivedFilesDownloadAccept();
    void MoveForwardToDownloadStage();
    void ProcessFingerprint();
    Routine DownloadFile();
    Routine DownloadBundleFile();
    void ProcessBundle(const std::string& text);
    Routine FileDownloadRetry();

    // ---- Paths
    std::string GetDirectory(const std::string& path) const { return pathToData + path; }
    std::string GetFullPath(const std::string& path) const;  // also of what the login reply puts in its place
    std::string GetText(const std::string& path) const;      // fails when the file is missing
    Json GetJson(const std::string& path) const;             // fails when it is missing or broken
    template <class T>
    T GetObject(const std::string& path) const {
        // Fails in the same cases as GetJson. There is no check for an object at the top, so T may
        // also be a list.
        return FromJson<T>(GetJson(path));
    }
    static std::string LoadDeviceImage(const std::string& path);  // the file's bytes

    // ---- Parsing. Each step runs guarded; a failing one leaves its definitions as they were.
    void ProcessRequiredConfigurationFiles();
    // The second stage: gear details, dynamic packs, achievements, decorations and social data.
    void OnDatabaseReady();
    void ProcessAllConfigurationFiles();

    void OnParseBuildingData();
    void OnParseHeroData();
    void OnParseAbilityData();
    void OnParseMachineryUnits();
    void OnParseFollowerData();
    void OnParseShieldData();

    void OnParseMissionData();
    // Returns a copy of the list whose rows are still shared with districtMilestonesList, so
    // changing a row changes it for everyone. An unknown district gives an empty list.
    List<Shared<MilestoneLevelData>> OnGetMilestoneData(const std::string& districtID) const;
    bool IsMilestoneClaimed(const std::string& districtID, int level) const { return false; }
    void OnParseMilsetones();
    void OnParseEventMissionData();
    // The value is compared with the id of the mission, not with its position in the list; null
    // when none matches.
    Shared<AttackMissionData> OnGetMissionDataByIndex(int value) const;
    Shared<AttackMissionData> OnGetEventMissionDataByIndex(int value) const;

    void OnParseChestData();
    void OnParseShopPackData();
    void OnParseInventory();
    void OnParseBlackMarket();
    void ParseDynamicPacks();
    void OnParseMarket_Consumable();
    void OnParseDailyChallengePackData();
    // Takes a bare file name and looks for it in the vip_system folder.
    void ParseCustomLoginRewards(const std::string& file);
    void OnParseShopData();

    void OnParseWeaponUpgrades();
    void OnParseArmorUpgradeData();
    void OnParseUpgradeInfo();
    void OnParseWeaponsData();
    void OnParseArmorData();
    void OnParseGearSubStats();
    void OnParseGearElements();
    void OnParseModulesData();

    void OnParseFamilyData();
    void OnParseGifts();
    void OnParseFamilyBounties();
    void ParseWars();
    void ParseLeagues();
    void ParseGeneralSettings();
    void SetLanguage();
    void ParseSubtitles();
    void OnParseSoloTournament();
    void OnParseSocialData();
    void OnParseOthers();
    void OnParseLandDecorations();
    void OnParseBaseDecorations();
    // The fallback is 0, so a caller can't tell a setting that is absent from one that is set to
    // 0.
    static int GetGeneralSetting(const std::string& key) { return GeneralSettings.Get(key, 0); }
    // Lasts until OnParseOthers next reads the rewards file, which clears the map and fills it
    // again.
    void FilterOutPowerRewards(const List<std::string>& keys);
    std::string GetCurrentLanguage() const;

    void OnGetBundleForEvent() {}
    void OnQuickLoadMaterials() {}
    void OnParseEvents() {}
    void OnParseSkillData() {}

    void OnCreated() override;
    void OnDestroyed() override;

private:
    std::string FileServer() const;
    bool TakeFingerprint(const std::string& text);
    bool IsOld();
    void Expect(const std::string& path);
    bool Store(const std::string& path, const std::string& text);
};
