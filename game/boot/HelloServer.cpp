#include "game/boot/HelloServer.h"

#include "engine/files/Settings.h"
#include "game/account/ReportBugs.h"
#include "game/boot/LoginScreens.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/ui/windows/SimplePopups.h"

using LoginMaintenanceReason = HelloServer::MaintenanceReason;
ENUM(LoginMaintenanceReason, Maintenance, NewSeason)
FIELDS(HelloServer::ServerURLS, game, chat, files, filesFallback, assets, assetsFallback)
FIELDS(HelloServer::AppURLS, ios, android)
FIELDS(HelloServer::Replacement, oldFile, newFile)
FIELDS(HelloServer::Meta, type, expiresAt, reason)
FIELDS(HelloServer::AttackerInfo::Alliance, id, name)
FIELDS(HelloServer::AttackerInfo, id, name, avatar, avatarFrame, headquarter_level, league, alliance)
FIELDS(HelloServer::Maintenance, message, time, reason)
FIELDS(HelloServer::ServerJSON, version, token, expires, expire, servers, appUrls, status, message, login_delay,
       login_delay_reason, user_id, info, expectedMaintenanceEndDate, logic, meta, attacker, maintenanceData, inReview,
       isGlobal)
FIELDS(ForceUpdateVersionPopup, _txtNewVersion, _txtOutdateVersion)
OPERATIONS(ForceUpdateVersionPopup, OnBtnUpdateClicked)
FIELDS(UIAgreePopupLoading, _title, _combinedPart, _downloadPart, _combinedText, _combinedText2)
FIELDS(HelloServer, canvasButton, canvasHolder, _popupSystemInfo, _popupPolicy, errorTitle, _errorMessage, errorImage,
       _systemInfoButton, supportButton, _holderMaintenance, _textMaintenance, _textTimeMaintenance, facebookButton,
       discordButton, _holderSeason, _holderUnderAttack, _textUnderAttack, _textUnderDescription, _textAttackerName,
       _textAttackerHQLevel, _textAttackerAlliance, _textAttackerAllianceHolder, _avatarAttacker, _avatarFrameAttacker,
       _holderDisconnect, _logout, buttonReportBug, inputBlocker, confirmationPopup, settignsParent, inviteCodeInput,
       reportBug, languageSelect, forceUpdateVersionPopup, privacyText, termsText, colorPrivacy, doShowPrompt)
OPERATIONS(HelloServer, OnPolicyAccepted, OnDownloadAdditinalFiles, OnNotDownloadAdditinalFiles, OnAcceptSettings,
           ToggleReportBug, OpenExternalLink, OnVisit_FB, OnVisit_Discord, OnVisit_Twitter, OnVisitInstangram,
           OnClickUpdate, OnRestartGame, OnReloadLoading, Restore)

Ref<HelloServer> HelloServer::Instance;
Lasting<bool> HelloServer::IsTestDevice = false;

bool HelloServer::PrivacyPolicyAccepted() { return engine::Settings::Int(_privacyAccepted) == 1; }
void HelloServer::SetPrivacyPolicyAccepted(bool accepted) { engine::Settings::SetInt(_privacyAccepted, accepted); }
Map<std::string, std::string> HelloServer::GetHeaders() {
    Map<std::string, std::string> headers;
    headers.Add("Content-Type", "application/json");
    return headers;
}
void ForceUpdateVersionPopup::OnBtnUpdateClicked() {
    if (_doneCallback) _doneCallback();
}

void ForceUpdateVersionPopup::Initialize(const std::string& strNewVersion, const std::string& strOutdateVersion,
                                         std::function<void()> doneCallback) {
    UNBUILT;
}
void UIAgreePopupLoading::Init(bool needPolicy, const std::string& downloadSize) { UNBUILT; }
std::string HelloServer::OnGetUserDeviceID() { return UNBUILT; }
void HelloServer::AuthRetry(int delay) { UNBUILT; }
void HelloServer::Restore() { UNBUILT; }
void HelloServer::OnReloadLoading() { UNBUILT; }
void HelloServer::OnParseServerInfo(const Shared<ServerJSON>& serverJson) { UNBUILT; }
void HelloServer::LogNotifications(const std::string& json) { UNBUILT; }
void HelloServer::OnShowErrorMessage(const Shared<ServerJSON>& data) { UNBUILT; }
void HelloServer::OnShowServerError(const std::string& errorCode, const List<Any>& param) { UNBUILT; }
void HelloServer::OnShowConfirmPopup(const std::string& title, const std::string& info, std::function<void()> onClose,
                                     std::function<void()> onConfirm) {
    UNBUILT;
}
void HelloServer::OnShowConfirmPopup(Ptr<UILoadingDisconnected> holder, const std::string& title,
                                     const std::string& info, const std::string& closeText,
                                     const std::string& confirmText, std::function<void()> onClose,
                                     std::function<void()> onConfirm) {
    UNBUILT;
}
void HelloServer::ForceClosePopup() { UNBUILT; }
void HelloServer::NetworkPorblemPopup(const std::string& title, const std::string& info) { UNBUILT; }
void HelloServer::OnHandleNoInternet(bool lostConnection) { UNBUILT; }
void HelloServer::OnManageUnderAttack(bool visible) { UNBUILT; }
void HelloServer::OnManageMaintenance(bool visible) { UNBUILT; }
void HelloServer::ToggleDownlaodFilesPopup(bool state, const std::string& sizeString) { UNBUILT; }
void HelloServer::OnPolicyAccepted() { UNBUILT; }
void HelloServer::OnDownloadAdditinalFiles() { UNBUILT; }
void HelloServer::OnNotDownloadAdditinalFiles() { UNBUILT; }
void HelloServer::OnAcceptSettings() { UNBUILT; }
void HelloServer::ShowButtonReportBug() { UNBUILT; }
void HelloServer::ToggleReportBug(bool visible) { UNBUILT; }
void HelloServer::SetSortOrderCanvasButton(int sortOrder) { UNBUILT; }
void HelloServer::ResetSortOrderCanvasButton() { UNBUILT; }
void HelloServer::OpenExternalLink(const std::string& linkType) { UNBUILT; }
void HelloServer::OnVisit_FB() { UNBUILT; }
void HelloServer::OnVisit_Discord() { UNBUILT; }
void HelloServer::OnVisit_Twitter() { UNBUILT; }
void HelloServer::OnVisitInstangram() { UNBUILT; }
void HelloServer::OpenStoreURL() { UNBUILT; }
void HelloServer::OnClickUpdate() { UNBUILT; }
void HelloServer::OnRestartGame() { UNBUILT; }
bool HelloServer::ForceUpdateNeeded() { return UNBUILT; }
void HelloServer::OnForceToUpdate() { UNBUILT; }
void HelloServer::OnCreated() { UNBUILT; }
void HelloServer::OnFirstFrame() { UNBUILT; }
void HelloServer::OnFrame() { UNBUILT; }
void HelloServer::OnDestroyed() { UNBUILT; }
Routine HelloServer::SayHelloToServer() { return UNBUILT; }
void HelloServer::ConnectToGameServer() { UNBUILT; }
void HelloServer::OnApplicationFocus(bool focused) { UNBUILT; }
