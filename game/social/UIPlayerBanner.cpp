#include "game/social/UIPlayerBanner.h"

FIELDS(UIPlayerBanner, username, username_Player, family, experiance, rank, userIcon, avatarFrame, infoButton,
       textSavedTime, textWhenHappened, UserId, alertChatView, assignedServerChatResponse, _data)
OPERATIONS(UIPlayerBanner, ShowUserInfo, UnblockUser)
void UIPlayerBanner::SetUserDetails(const Shared<FamilyMember>& data, RoomType room) { UNBUILT; }
void UIPlayerBanner::SetUserDetails(const std::string& name, const std::string& familyName, int64_t power,
                                    const std::string& avatar, const std::string& frame, int vipLevel, bool isPremium) {
    UNBUILT;
}
void UIPlayerBanner::SetUserDetails(const std::string& name, const std::string& id, const std::string& avatar,
                                    const std::string& frame, int vipLevel, bool isPremium) {
    UNBUILT;
}
void UIPlayerBanner::SetUserDetails(const Shared<ServerChatResponseUser>& userData, RoomType room) { UNBUILT; }
void UIPlayerBanner::SetUserDetailsForChat(const Shared<ServerChatResponse>& messageData) { UNBUILT; }
void UIPlayerBanner::SetHelpDetails(const std::string& savedTime, const std::string& hapenTime) { UNBUILT; }
void UIPlayerBanner::ShowUserInfo() { UNBUILT; }
void UIPlayerBanner::UnblockUser() { UNBUILT; }
