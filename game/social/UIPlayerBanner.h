/*
 * Declares a banner that one of several setters fills from whatever record is at hand. The setters
 * also store what the buttons use later: ShowUserInfo needs UserId, and UnblockUser needs _data
 * and alertChatView.
 */
#pragma once
#include "game/social/ChatRecords.h"

class UIAlertChatView;
struct FamilyMember;

// Who somebody is: name, family, avatar and its frame. Every element may be missing.
class UIPlayerBanner : public Component {
public:
    Ref<Label> username, username_Player, family, experiance, rank;
    Ref<Image> userIcon, avatarFrame;
    Ref<SceneObject> infoButton;
    Ref<Label> textSavedTime, textWhenHappened;
    // While this is empty, ShowUserInfo does nothing.
    std::string UserId;
    Ref<UIAlertChatView> alertChatView;
    // Set for system messages too, which leave _data as it was.
    Shared<ServerChatResponse> assignedServerChatResponse;
    Shared<ServerChatResponseUser> _data;

    void SetUserDetails(const Shared<FamilyMember>& data, RoomType room);
    void SetUserDetails(const std::string& name, const std::string& familyName, int64_t power,
                        const std::string& avatar, const std::string& frame, int vipLevel, bool isPremium);
    // Differs from the overload above in its third argument: text picks this one, a number the one
    // with power.
    void SetUserDetails(const std::string& name, const std::string& id, const std::string& avatar,
                        const std::string& frame, int vipLevel, bool isPremium);
    void SetUserDetails(const Shared<ServerChatResponseUser>& userData, RoomType room);
    void SetUserDetailsForChat(const Shared<ServerChatResponse>& messageData);
    void SetHelpDetails(const std::string& savedTime, const std::string& hapenTime);
    void ShowUserInfo();
    void UnblockUser();
};
