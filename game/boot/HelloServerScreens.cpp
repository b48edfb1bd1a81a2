// What the first scene tells the player: why to wait, what went wrong, and the way on.
#include "engine/files/Settings.h"
#include "engine/platform/WebView.h"
#include "game/account/ReportBugs.h"
#include "game/account/UILanguageSelect.h"
#include "game/boot/HelloServer.h"
#include "game/boot/LoginScreens.h"
#include "game/boot/MainSceneHandler.h"
#include "game/boot/SystemController.h"
#include "game/boot/VersionManager.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/config/NetworkFiles.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"

// Decides what the player sees in the first scene when login stops, the connection drops, consent
// is needed or the game is too old. Screens are plates, children of canvasHolder. ShowPlate swaps
// them and ShownPlate reads the current one back from the scene, so the active flags themselves
// are the shared state. A server reply that holds the player up enters at OnShowErrorMessage,
// which fills a plate and, for some waits, schedules the next login attempt. Questions and errors
// share _holderDisconnect, whose callbacks hide the plate before they act. Web addresses leave
// through Visit.
FIELDS(ForceUpdateVersionPopup, _txtNewVersion, _txtOutdateVersion)
OPERATIONS(ForceUpdateVersionPopup, OnBtnUpdateClicked)
FIELDS(UIAgreePopupLoading, _title, _combinedPart, _downloadPart, _combinedText, _combinedText2)

// One plate at a time lies on the shade. Without one, both are gone.
void HelloServer::ShowPlate(Ptr<SceneObject> plate) {
    // A plate is found by identity among the direct children. One that sits deeper in the tree
    // would match nothing and leave the bare shade on screen. The shade itself isn't switched
    // here; it comes and goes with its parent.
    for (auto* part : canvasHolder->Object()->Children())
        if (part->name != "shade") part->SetActive(part == plate);
    canvasHolder->Object()->SetActive(plate != nullptr);
}
Ptr<SceneObject> HelloServer::ShownPlate() const {
    // After ShowPlate(nullptr) the children are switched off as well as their parent, so this
    // finds nothing and returns null.
    for (auto* part : canvasHolder->Object()->Children())
        if (part->name != "shade" && part->IsActive()) return part;
    return nullptr;
}
void HelloServer::ForceClosePopup() { ShowPlate(nullptr); }

// ---- Why the login doesn't go on -----------------------------------------------------------------------------------

// These words are shown as they stand.
static std::string WhyBanned(const Shared<HelloServer::Meta>& ban) {
    // A ban without details gives an empty text: the plate then shows its title alone.
    if (!ban) return "";
    if (ban->type == 2) return "Banned permanently because: " + ban->reason;
    if (ban->type != 1) return "";
    // A ban for a time carries its end, not its length, so the remaining time is worked out at the
    // moment of showing and doesn't count down afterwards.
    std::string time = TimeUtility::SecondsToReadableTime(TimeUtility::SecondsUntil(ban->expiresAt), 3);
    return "Banned for " + time + " because: " + ban->reason;
}

// Breaks, bans, server messages and the lost connection share this plate. Just the two labels are
// set here, so a caller has to put the picture and the support button right itself.
void HelloServer::ShowInfo(const std::string& title, const std::string& text) {
    errorTitle->SetText(title);
    _errorMessage->SetText(text);
    ShowPlate(_popupSystemInfo);
}

// Expects a reply that isn't null. Maintenance and a personal break ask again by themselves; a new
// season, a ban or another message schedules no retry here.
void HelloServer::OnShowErrorMessage(const Shared<ServerJSON>& data) {
    _systemInfoButton->SetStyle(ButtonStyle_Type::BlueLight);
    bool isBreak = data->status == "personal_break";
    // The plate is reused, so both are set for each reply: a break shows the picture and hides
    // support, any other status does the reverse.
    supportButton->Object()->SetActive(!isBreak);
    errorImage->Object()->SetActive(isBreak);

    if (data->status == "maintenance") {
        // Without details an empty Maintenance stands in: its reason is plain maintenance, its
        // empty message falls back to data->info, and its empty time hides that label.
        auto details = data->maintenanceData ? data->maintenanceData : New<Maintenance>();
        if (details->reason == MaintenanceReason::NewSeason) return ShowPlate(_holderSeason);
        _textMaintenance->SetText(details->message.empty() ? data->info : details->message);
        _textTimeMaintenance->SetText(details->time);
        _textTimeMaintenance->Object()->SetActive(!details->time.empty());
        ShowPlate(_holderMaintenance);
        for (auto& button : {facebookButton, discordButton}) button->SetActive(false);
        // The random delay, in seconds, spreads the retries, so that the many players who wait
        // don't all ask at the same moment.
        return AuthRetry(Random::Shared().Range(30, 180));
    }
    if (isBreak) {
        std::string length = TimeUtility::SecondsToReadableTime(data->expire, 3);
        ShowInfo(Words("personal_break_in"), Words("personal_break_info", length));
        // The retry doesn't depend on the length of the break: with an hour left, the server is
        // still asked after 30 seconds.
        return AuthRetry(30);
    }
    ShowInfo(Words("message"), data->status == "banned" ? WhyBanned(data->meta) : data->message);
}

// With false this clears whatever plate is up, not just its own. The same holds for maintenance
// below.
void HelloServer::OnManageUnderAttack(bool visible) { ShowPlate(visible ? _holderUnderAttack : nullptr); }
void HelloServer::OnManageMaintenance(bool visible) { ShowPlate(visible ? _holderMaintenance : nullptr); }

// ---- What went wrong -----------------------------------------------------------------------------------------------

void HelloServer::OnShowServerError(const std::string& errorCode, const List<Any>& param) {
    struct Keys {
        const char *title, *text, *close;
    };
    // Keys of the words for title, text and close button, by error code. A code that isn't listed
    // gets the general notice, which offers a reload.
    static const Map<std::string, Keys> known{
        {"WEB3AUTH_ACCOUNT_NOT_FOUND", {"account_not_found_title", "account_not_found_description", "no"}},
        {"GUEST_ALREADY_LINKED", {"error", "guest_already_linked", "close"}},
        {"WEB_USER_NOT_MATCH", {"error", "web_user_not_match", "close"}},
        {"BLOCKED_INVITE_CODE", {"error", "your account is blocked", "close"}}};
    auto keys = known.Find(errorCode);
    auto hide = [this] { ShowPlate(nullptr); };
    if (!keys) {
        _holderDisconnect->Show(
            Words("disconnected"), Words("please_restart"), Words("reload"), [this] { OnReloadLoading(); }, "", {},
            true);
    } else if (errorCode == "WEB3AUTH_ACCOUNT_NOT_FOUND" && !param.Empty()) {
        // The caller passes the linking action as first parameter, and it becomes the "yes"
        // button. Without a parameter the same text appears with the close button alone.
        auto link = param[0].As<std::function<void()>>();
        auto confirm = [this, link] {
            ShowPlate(nullptr);
            if (link) link();
        };
        _holderDisconnect->Show(Words(keys->title), Words(keys->text), Words(keys->close), hide, Words("yes"), confirm);
    } else {
        _holderDisconnect->Show(Words(keys->title), Words(keys->text), Words(keys->close), hide);
    }
    ShowPlate(_holderDisconnect->Object());
}

void HelloServer::OnShowConfirmPopup(const std::string& title, const std::string& info, std::function<void()> onClose,
                                     std::function<void()> onConfirm) {
    OnShowConfirmPopup(_holderDisconnect, title, info, Words("no"), Words("yes"), std::move(onClose),
                       std::move(onConfirm));
}

void HelloServer::OnShowConfirmPopup(Ptr<UILoadingDisconnected> holder, const std::string& title,
                                     const std::string& info, const std::string& closeText,
                                     const std::string& confirmText, std::function<void()> onClose,
                                     std::function<void()> onConfirm) {
    // Hides first and acts second, because the action may show a plate of its own, which hiding
    // afterwards would close again. An empty action just closes.
    auto hideThen = [this](std::function<void()> action) {
        return [this, action = std::move(action)] {
            ShowPlate(nullptr);
            if (action) action();
        };
    };
    holder->Show(title, info, closeText, hideThen(std::move(onClose)), confirmText, hideThen(std::move(onConfirm)));
    ShowPlate(holder->Object());
}

void HelloServer::NetworkPorblemPopup(const std::string& title, const std::string& info) {
    Log::Error("the player is told: " + info);
    // It also tells that there is no handshake.
    Ref<ConfirmationPopup> popup = Instance ? Instance->confirmationPopup : nullptr;
    // This can be called before the first scene has set Instance, or after it is gone; then a
    // popup is made from the template.
    if (!popup) popup = Templates::Make("ui/boot/Problem")->GetBelow<ConfirmationPopup>(true);
    popup->Initialize(title, info, Words("ok"), [] { MainSceneHandler::RestartGameStatic(); });
    UIGenereicPopup::SetPopupState(PopupEnum::Reconnecting, false);
}

// The notice covers what was shown until the connection is back. Who is told already why to wait isn't told of it.
void HelloServer::OnHandleNoInternet(bool lostConnection) {
    // Reports of a state that is already known change nothing. Example: the policy plate is up and
    // the connection drops, so it is remembered and covered; when the connection returns, it is
    // shown again. If nothing was up, null is remembered and the notice simply closes.
    if (lostConnection == tellsLostConnection_) return;
    auto shown = ShownPlate();
    // Leaves before the flag is set, so the later "connection is back" counts as no change and the
    // message stays.
    if (lostConnection && shown == _popupSystemInfo) return;
    tellsLostConnection_ = lostConnection;
    if (!lostConnection) {
        // If another plate has replaced the notice meanwhile, that one stays.
        if (shown == _popupSystemInfo) ShowPlate(coveredPlate_);
        return;
    }
    coveredPlate_ = shown;
    // A personal break may have left the picture on.
    errorImage->Object()->SetActive(false);
    ShowInfo(Words("reconnecting"), Words("connection_lost"));
}

// ---- Consent -------------------------------------------------------------------------------------------------------

void HelloServer::ToggleDownlaodFilesPopup(bool state, const std::string& sizeString) {
    // Once the policy has been accepted, the same call asks for the download alone.
    if (state) _popupPolicy->Init(!PrivacyPolicyAccepted(), sizeString);
    ShowPlate(state ? _popupPolicy->Object() : nullptr);
}

void UIAgreePopupLoading::Init(bool needPolicy, const std::string& downloadSize) {
    _combinedPart->SetActive(needPolicy);
    _downloadPart->SetActive(!needPolicy);
    _title->SetKey(needPolicy ? "privacy_policy" : "additionalFiles");
    // After a deleted account all files may still be there.
    std::string text = downloadSize.empty() ? Words("accept_policies") : Words("additional_info_desc", downloadSize);
    // The label of the hidden part gets the text too, which saves telling the two cases apart.
    for (auto& label : {_combinedText, _combinedText2}) label->SetText(text);
}

void HelloServer::OnPolicyAccepted() {
    ToggleDownlaodFilesPopup(false);
    SetPrivacyPolicyAccepted(true);
}
void HelloServer::OnDownloadAdditinalFiles() { NetworkFiles::Instance()->OnReceivedFilesDownloadAccept(); }
void HelloServer::OnNotDownloadAdditinalFiles() { App::Quit(); }

void HelloServer::OnAcceptSettings() {
    settingsAccepted = true;
    settignsParent->SetActive(false);
    // Closing the plates regardless would also take away a message or a consent question that the
    // player hasn't answered.
    if (!_popupSystemInfo->IsActive() && !_popupPolicy->IsActive()) ShowPlate(nullptr);
}

// ---- A newer version -----------------------------------------------------------------------------------------------

bool HelloServer::ForceUpdateNeeded() {
    // The configuration must have been loaded, as it is read without a check.
    return SystemController::Instance->configuration->targetVersion.IsHigherThan(VersionManager::Own());
}

void HelloServer::OnForceToUpdate() {
    std::string wanted = SystemController::Instance->configuration->targetVersion.GetReadableVersion();
    std::string own = VersionManager::Own().GetReadableVersion();
    forceUpdateVersionPopup->Initialize(Words("desc_new_version", wanted), Words("desc_outdate_version", own), [this] {
        // Looked up when the button is pressed: a global version leads to the store, another one
        // to the beta page.
        bool isGlobal = VersionManager::Instance()->IsGlobalVersion;
        Visit(isGlobal ? _googlePlayStoreURL : ConfigurationContainer::Link("beta"));
    });
}

void ForceUpdateVersionPopup::Initialize(const std::string& strNewVersion, const std::string& strOutdateVersion,
                                         std::function<void()> doneCallback) {
    // Needs a living HelloServer, and this popup has to be one of the plates under its
    // canvasHolder.
    HelloServer::Instance->ShowPlate(Object());
    _txtNewVersion->SetText(strNewVersion);
    _txtOutdateVersion->SetText(strOutdateVersion);
    _doneCallback = std::move(doneCallback);
}
void ForceUpdateVersionPopup::OnBtnUpdateClicked() {
    // The popup isn't closed, so a player who comes back from the store without updating still
    // faces it.
    if (_doneCallback) _doneCallback();
}

// ---- Ways out of the game ------------------------------------------------------------------------------------------

// Some of these addresses come from the server.
void HelloServer::Visit(const std::string& address) {
    // Anything without this exact prefix, an empty address included, is dropped silently.
    if (address.starts_with("https://")) engine::Browser::Open(address);
}

void HelloServer::OpenExternalLink(const std::string& linkType) {
    // An unknown type has no label to recolour and opens the "other" link.
    Ref<Label> link = linkType == "policy" ? privacyText : linkType == "terms" ? termsText : nullptr;
    if (link && colorPrivacy.Count() > 1) link->SetColor(colorPrivacy[1]);
    Visit(ConfigurationContainer::Link(link ? linkType : "other"));
}
void HelloServer::OnVisit_FB() { Visit(ConfigurationContainer::Link("facebook")); }
void HelloServer::OnVisit_Discord() { Visit(ConfigurationContainer::Link("discord")); }
void HelloServer::OnVisit_Twitter() { Visit(ConfigurationContainer::Link("twitter")); }
void HelloServer::OnVisitInstangram() { Visit(ConfigurationContainer::Link("instagram")); }
void HelloServer::OpenStoreURL() { Instance->OnClickUpdate(); }
void HelloServer::OnClickUpdate() { Visit(_googlePlayStoreURL); }
void HelloServer::OnRestartGame() { App::Quit(); }

// ---- Small things --------------------------------------------------------------------------------------------------

void HelloServer::ShowButtonReportBug() {
    if (buttonReportBug) buttonReportBug->SetActive(true);
}
void HelloServer::ToggleReportBug(bool visible) { ShowPlate(visible ? reportBug->Object() : nullptr); }
bool HelloServer::GoBack() {
    // Read once, so that a plate which opens while another closes isn't closed by the same key
    // press.
    auto shown = ShownPlate();
    // The first press closes the hint, the next one the report.
    if (shown == reportBug->Object())  // with what was written, unless only a hint lies over it
        confirmationPopup->IsActive() ? confirmationPopup->OnButtonPress() : ToggleReportBug(false);
    if (shown == languageSelect->Object()) languageSelect->Close();
    if (shown == inviteCodeInput->Object()) inviteCodeInput->OnCloseClick();
    // A notice with a single way on, such as the reload, can't be dismissed with the back key.
    if (shown == _holderDisconnect->Object() && _holderDisconnect->IsQuestion()) _holderDisconnect->OnCloseClicked();
    // True for plates that stay open as well, maintenance for example: the key press counts as
    // used and does nothing behind them.
    return bool(shown);
}
void HelloServer::SetSortOrderCanvasButton(int sortOrder) { canvasButton->SetSortingOrder(sortOrder); }
void HelloServer::ResetSortOrderCanvasButton() { canvasButton->SetSortingOrder(sortOrderCanvasButton); }
