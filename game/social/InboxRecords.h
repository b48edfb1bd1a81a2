#pragma once
#include "game/social/ChatRecords.h"

struct ChestItem;
struct PowerContainer;

// What the server says about the player's inbox.

enum class MessageStatusActionType { Pending = 0, Accepted = 1, Declined = 2, Expired = 3 };

struct MessageSenderLeague {
    std::string id, name, image_icon;
};
struct MessageSender {
    static constexpr const char* System = "system_user";

    std::string id, name;
    int level = 0;
    std::string tag;
    Shared<PowerContainer> league;
    std::string avatar, avatarFrame;
    int vipLevel = 57;  // 57: not said
    bool isPremium = false, hasPremium = false;
    std::string flag;
    bool isSystem = false;
    Shared<MessageSenderLeague> squad;

    Shared<ServerChatResponseUser> ToChatUserData() const;
};
struct GeneralMessagesMetadata {
    std::string type;  // "invite": a family's invitation
    MessageStatusActionType status = MessageStatusActionType::Pending;
    std::string invitation_id, squad_id, flag;
};
struct ServerMessageObject {
    Shared<MessageSender> from;
    std::string title, subtitle, message;
    int64_t time = 0;
    std::string id;
    bool isRead = false;
    int hqLevel = 0;
    bool rewardClaimed = false;
    List<Shared<ChestItem>> rewards;
    List<std::string> images;
    Shared<GeneralMessagesMetadata> metadata;

    bool IsSystemMessage() const { return from->isSystem; }
    bool IsRewardMessage() const { return !rewards.Empty(); }
    bool IsOwed() const { return IsRewardMessage() && !rewardClaimed; }
    std::string Title() const;     // or else who wrote it
    std::string Subtitle() const;  // of a family's invitation: who invites
    // What the game itself says may be the key of a text; what players wrote is shown as it stands.
    std::string Words(const std::string& text) const;
};
// The messages of one kind that are here, and how far they reach.
struct ServerMessagesContainer {
    bool isSystem = false;
    int64_t oldestMessageTimestamp = 0;
    List<Shared<ServerMessageObject>> data;
    bool UpdateRequired = true;  // nothing has come yet, or something newer has
    bool isRequested = false;    // a page is on its way
    int64_t requestedFrom = 0;   // what it begins after
};
struct DeleteAllModel {
    bool isSystem = false;
    int notificationRemaining = 0;
};
struct MessageClaimResponseRewards {
    List<Shared<ChestItem>> items;
};
struct NewMessageData {
    Shared<MessageSender> from, squad;
    bool isSystem = false;
    std::string invitation_id, type, message, timestamp;

    bool IsFamilyInvite() const { return type == "invite"; }
};
