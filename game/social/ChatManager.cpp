#include "game/social/ChatManager.h"

#include "game/alliance/UnitDonations.h"
#include "game/core/hub/Game.h"
#include "game/core/runtime/Features.h"
#include "game/data/player/Player.h"
#include "game/social/SimpleChatManager.h"

FIELDS(ChatManager, BASE(BaseBehaviour), opened, roomType, roomId, _lastSection, isInit, isInitSelect, isDragging,
       sideIsVisible, isIdleInputChat, _onScreenKeyboardHeight, IsDoingCloseAnimation, allianceFull, isFirstMessage,
       GotJoinHistory, GotDonationHistory, JoinRequestsList, maxCharacters_Global, maxCharacters_Alliance,
       offSetHeightKeyBoardSystem, colorInputIdle, colorInputChatting, colorEmojiIdle, linkSocial, simpleManager,
       notif_global, notif_alliance, notif_custom_rooms, notif_donations, _mutedUsers, _refreshingMuted)
OPERATIONS(ChatManager, ShowChat, HideChat, TogglePanelState, RefreshContent, ToggleSections, OnSetSectionNames,
           OnManageSide, OnForceHideSide, OnInputChatValueChanged, SetStateInputChat, DoInputValidation, OnSendMessage,
           OnButtonChatMessage, OnFocusOnTyping, DoRemainingCharUpdate, InitializeChatHistory, RemoveMessageById,
           RemoveTournamentInvite, RefreshChatMessage, ClearFamilyChat, OnOpenSquadSection, OnOpenDonationWindow,
           OnOpenJoinFamily, RequestTroops, OnButtonRequestHealing, OnButtonRequestBackup, OnButtonFriendlyChallange,
           OpenLink, OnVisitDiscord, OnVisitFacebook, OnVisitInstagram, OnVisitTwitter, OnSetDonationAmount,
           OnToggleMuteState, RefreshMuteState)

void ChatManager::ShowChat() { UNBUILT; }
void ChatManager::HideChat() { UNBUILT; }
void ChatManager::TogglePanelState() { UNBUILT; }
void ChatManager::RefreshContent() { UNBUILT; }
int ChatManager::LastSection() {
    if (_lastSection < 0) _lastSection = Player::hasFamily() ? 1 : 0;
    return _lastSection;
}
bool ChatManager::blockedRequest() const { return UNBUILT; }
float ChatManager::ContentWidth() const { return UNBUILT; }
void ChatManager::OnSelect(Ptr<UIGameButton> tab) { UNBUILT; }
void ChatManager::ToggleSections(int section) { UNBUILT; }
void ChatManager::OnSetSectionNames() { UNBUILT; }
void ChatManager::OnJoinRoom(Ptr<ChatContainer> room) { UNBUILT; }
void ChatManager::OnLeaveRoom(Ptr<ChatContainer> room) { UNBUILT; }
void ChatManager::OnManageSide() { UNBUILT; }
void ChatManager::OnForceHideSide() {
    if (sideIsVisible) OnManageSide();
}
void ChatManager::OnInputChatValueChanged(const std::string& text) { UNBUILT; }
void ChatManager::SetStateInputChat(bool isIdle) { UNBUILT; }
void ChatManager::DoInputValidation() { UNBUILT; }
void ChatManager::OnSendMessage() { UNBUILT; }
void ChatManager::ProcessInput(bool accepted, const std::string& message) { UNBUILT; }
void ChatManager::OnButtonChatMessage() { UNBUILT; }
void ChatManager::OnFocusOnTyping() { UNBUILT; }
void ChatManager::DoRemainingCharUpdate() { UNBUILT; }
void ChatManager::InitializeChatHistory(const std::string& text) { UNBUILT; }
void ChatManager::OnAddExtraChatMessages(const Json& data) { UNBUILT; }
void ChatManager::UpdateChatMessageFromServer(const Json& data) { simpleManager->UpdateMessage(data); }
void ChatManager::RemoveChatMessageFromServer(const Json& data) { simpleManager->RemoveMessage(data["id"].Text()); }
void ChatManager::AddToChat(const Shared<ServerChatResponse>& message) { UNBUILT; }
void ChatManager::RemoveMessageById(const std::string& id) { simpleManager->RemoveMessage(id); }
void ChatManager::RemoveTournamentInvite(const std::string& id) { simpleManager->RemoveMessage(id); }
void ChatManager::RefreshChatMessage(const std::string& id) { simpleManager->UpdateMessageById(id); }
void ChatManager::ClearFamilyChat() { simpleManager->ClearRoom(RoomType::alliance); }
void ChatManager::OnJoinRequestAdd(const Shared<ServerChatResponse>& message) { UNBUILT; }
void ChatManager::OnJoinRequestRemove(const std::string& userId, bool removeChatMessage) { UNBUILT; }
void ChatManager::OnOpenSquadSection() { UNBUILT; }
void ChatManager::OnOpenDonationWindow() { UNBUILT; }
void ChatManager::OnOpenJoinFamily() { UNBUILT; }
void ChatManager::RequestTroops() { Velmo::Game::Instance->Features->AllianceUnitDonations->AskForUnits(); }
void ChatManager::OnButtonRequestHealing() { UNBUILT; }
void ChatManager::OnButtonRequestBackup() { UNBUILT; }
void ChatManager::OnButtonFriendlyChallange() { UNBUILT; }
void ChatManager::OpenLink(int type) { UNBUILT; }
void ChatManager::OnVisitDiscord() { UNBUILT; }
void ChatManager::OnVisitFacebook() { UNBUILT; }
void ChatManager::OnVisitInstagram() { UNBUILT; }
void ChatManager::OnVisitTwitter() { UNBUILT; }
void ChatManager::OnSimulateButtonDown(Ptr<SceneObject> target) { UNBUILT; }
void ChatManager::OnSimulateButtonUp(Ptr<SceneObject> target) { UNBUILT; }
void ChatManager::SetNotification(RoomType rType, int amount, const std::string& customId) { UNBUILT; }
void ChatManager::OnSetDonationAmount(int amount) {
    notif_donations = amount;
    SetNotification(RoomType::empty, 0);
}
void ChatManager::OnToggleMuteState() { UNBUILT; }
void ChatManager::RefreshMuteState() { UNBUILT; }
Set<std::string>& ChatManager::MutedUsers() { return UNBUILT; }
bool ChatManager::IsMuted(const std::string& userId) { return UNBUILT; }
void ChatManager::SetMuted(const Shared<ServerChatResponseUser>& user, bool muted) { UNBUILT; }
Routine ChatManager::LoadMutedPlayers() { return UNBUILT; }
Routine ChatManager::RefreshBlockList() { return UNBUILT; }
void ChatManager::OnCreated() {
    BaseBehaviour::OnCreated();
    Instance = this;
}
