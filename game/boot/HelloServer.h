#pragma once
#include "game/Game.h"

class ConfirmationPopup;
class ServerWaitCtrl;
class UIButton;
class UIInviteCodeInput;
class UILanguageSelect;
class UILoadingDisconnected;
class UIReportBugsView;
namespace engine {
class WebRequest;
}

// Shows that the game must be updated, and leads to the store.
class ForceUpdateVersionPopup : public Component {
public:
    Ref<Label> _txtNewVersion;
    Ref<Label> _txtOutdateVersion;
    std::function<void()> _doneCallback;

    void Initialize(const std::string& strNewVersion, const std::string& strOutdateVersion,
                    std::function<void()> doneCallback);
    void OnBtnUpdateClicked();
};

// Asks for the privacy policy and the download, or for the download alone.
class UIAgreePopupLoading : public Component {
public:
    Ref<Label> _title;
    Ref<SceneObject> _combinedPart;
    Ref<SceneObject> _downloadPart;
    Ref<Label> _combinedText;
    Ref<Label> _combinedText2;

    void Init(bool needPolicy, const std::string& downloadSize);
};

// The handshake with the login server: it tells who plays on what, and learns where the game's servers are, or why the
// player has to wait. It also owns the status screens of the first scene.
class HelloServer : public Component {
public:
    enum class MaintenanceReason { Maintenance = 0, NewSeason = 1 };

    struct ServerURLS {
        std::string game;
        std::string chat;
        std::string files;
        std::string filesFallback;
        std::string assets;
        std::string assetsFallback;
    };
    struct AppURLS {
        std::string ios;
        std::string android;
    };
    struct Replacement {  // a configuration file read in place of another
        std::string oldFile;
        std::string newFile;
    };
    struct Meta {
        int type = 0;           // 1: banned for a time, 2: for ever
        int64_t expiresAt = 0;  // Unix milliseconds
        std::string reason;
    };
    struct AttackerInfo {
        struct Alliance {
            std::string id;
            std::string name;
        };
        std::string id;
        std::string name;
        std::string avatar;
        std::string avatarFrame;
        int headquarter_level = 0;
        std::string league;
        Shared<Alliance> alliance;
    };
    struct Maintenance {
        std::string message;
        std::string time;
        MaintenanceReason reason = MaintenanceReason::Maintenance;
    };
    struct ServerJSON {
        std::string version;  // the lowest that the server accepts
        std::string token;
        int expires = 0;
        int64_t expire = 0;  // seconds of a personal break
        ServerURLS servers;
        AppURLS appUrls;
        std::string status;  // "maintenance", "personal_break", "banned" …; empty: come in
        std::string message;
        int login_delay = 0;             // seconds
        std::string login_delay_reason;  // "under_attack" or "scouting"
        std::string user_id;
        std::string info;
        double expectedMaintenanceEndDate = 0;
        List<Replacement> logic;
        Shared<Meta> meta;
        Shared<AttackerInfo> attacker;
        Shared<Maintenance> maintenanceData;
        bool inReview = false;
        bool isGlobal = false;
    };

    static constexpr const char* _privacyAccepted = "privacy_policy_v0.2";
    static Ref<HelloServer> Instance;
    static Lasting<bool> IsTestDevice;

    std::string userToken;
    int userTokenExp = 0;
    Ref<Canvas> canvasButton;
    Ref<Canvas> canvasHolder;
    Ref<SceneObject> _popupSystemInfo;
    Ref<UIAgreePopupLoading> _popupPolicy;
    Ref<Label> errorTitle, _errorMessage;
    Ref<Image> errorImage;
    Ref<UIButton> _systemInfoButton, supportButton;
    Ref<SceneObject> _holderMaintenance;
    Ref<Label> _textMaintenance, _textTimeMaintenance;
    Ref<SceneObject> facebookButton, discordButton;
    Ref<SceneObject> _holderSeason;
    Ref<SceneObject> _holderUnderAttack;
    Ref<Label> _textUnderAttack;
    Ref<Label> _textUnderDescription;
    Ref<SceneObject> attackerCard;
    Ref<Label> _textAttackerName, _textAttackerHQLevel, _textAttackerAlliance, _textAttackerAllianceHolder;
    Ref<Image> _avatarAttacker, _avatarFrameAttacker;
    Ref<UILoadingDisconnected> _holderDisconnect;
    Ref<SceneObject> _logout;
    Ref<UIReportBugsView> reportBug;
    Ref<SceneObject> buttonReportBug;
    Ref<ServerWaitCtrl> inputBlocker;
    Ref<UILanguageSelect> languageSelect;
    Ref<ConfirmationPopup> confirmationPopup;
    Ref<SceneObject> settignsParent;
    Ref<UIInviteCodeInput> inviteCodeInput;
    Ref<ForceUpdateVersionPopup> forceUpdateVersionPopup;
    Shared<ServerJSON> serverJson;  // the last reply
    Ref<Label> privacyText, termsText;
    List<Color> colorPrivacy;  // of a link, and of one that was opened
    Routine _authRetryRoutine;
    std::string _googlePlayStoreURL, _iosStoreURL;
    bool doShowPrompt = false;
    bool settingsAccepted = false;
    int waitForBattleEnd = -1;  // whole seconds since the start of the process
    int sortOrderCanvasButton = 0;
    Routine setAvatarCoroutine;

    // ---- The handshake
    bool IsSettingAccepted() const { return true; }
    bool ShowDevConfigOnStartup() const { return false; }
    static bool PrivacyPolicyAccepted();
    static void SetPrivacyPolicyAccepted(bool accepted);
    static std::string OnGetUserDeviceID();
    static std::string OnGetUserPlatform() { return "android"; }
    void AuthRetry(int delay);  // seconds
    void Restore();
    void OnReloadLoading();
    void OnParseServerInfo(const Shared<ServerJSON>& serverJson);
    static std::string LoginServer();  // its address, without a path
    static std::string Token();        // the signed-in player's; empty while the game restarts
    static Map<std::string, std::string> GetHeaders();
    void LogNotifications(const std::string& json);
    Ptr<Label> textUnderAttack() const { return _textUnderAttack; }

    // ---- The status screens
    void OnShowErrorMessage(const Shared<ServerJSON>& data);
    void OnShowServerError(const std::string& errorCode, const List<Any>& param = {});
    void OnShowConfirmPopup(const std::string& title, const std::string& info, std::function<void()> onClose,
                            std::function<void()> onConfirm);
    void OnShowConfirmPopup(Ptr<UILoadingDisconnected> holder, const std::string& title, const std::string& info,
                            const std::string& closeText, const std::string& confirmText, std::function<void()> onClose,
                            std::function<void()> onConfirm);
    void ForceClosePopup();
    void ShowPlate(Ptr<SceneObject> plate);
    Ptr<SceneObject> ShownPlate() const;
    static void NetworkPorblemPopup(const std::string& title, const std::string& info);
    void OnHandleNoInternet(bool lostConnection);
    void OnManageUnderAttack(bool visible);
    void OnManageMaintenance(bool visible);
    void ToggleDownlaodFilesPopup(bool state, const std::string& sizeString = "");
    void OnPolicyAccepted();
    void OnDownloadAdditinalFiles();
    void OnNotDownloadAdditinalFiles();
    void OnAcceptSettings();
    void ShowButtonReportBug();
    void ToggleReportBug(bool visible);
    bool GoBack();  // the back key: false when nothing of this lies over the game
    void SetSortOrderCanvasButton(int sortOrder);
    void ResetSortOrderCanvasButton();
    void OpenExternalLink(const std::string& linkType);  // "policy" or "terms"
    void OnVisit_FB();
    void OnVisit_Discord();
    void OnVisit_Twitter();
    void OnVisitInstangram();
    static void OpenStoreURL();
    void OnClickUpdate();
    void OnRestartGame();
    bool ForceUpdateNeeded();
    void OnForceToUpdate();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    Routine SayHelloToServer();
    void ConnectToGameServer();
    void OnLoginAnswer(const engine::WebRequest& request);
    void ShowAttacker();
    Routine ShowAttackerPictures();
    void CountDownLoginDelay();
    void OnApplicationFocus(bool focused);
    // ---- The status screens
    void ShowInfo(const std::string& title, const std::string& text);
    void Visit(const std::string& address);

    Routine handshake_;
    bool tellsLostConnection_ = false;
    Ref<SceneObject> coveredPlate_;  // by that notice
};
