#pragma once
#include "base/Dates.h"
#include "game/Game.h"

// What the chat server says, with the names that its messages use.

enum class RoomType {
    global = 0,
    alliance = 1,  // the family's
    custom = 2,    // joined by its id
    blocked = 3,   // the list of muted players
    nothingInteresting = 4,
    empty = 5
};

enum class ChatActionType {
    message = 0,
    challenge = 1,
    backup = 2,
    donate = 3,
    notice = 4,
    ban = 5,
    join = 6,
    leave = 7,
    kick = 8,
    demote = 9,
    promote = 10,
    createParty = 11,
    joinParty = 11,
    heal = 13,
    processInvite = 14,
    helpRequest = 15,
    shareReplay = 16,
    joinRequest = 17,
    markforrevenge = 18,
    updatemarkforrevenge = 19,
    unitDonationRequest = 20,
    buyfamilybenefit = 21,
    joinTournament = 22
};

// How a gap between two lines separates them.
enum class ChatMsgFakeSpacingType { None = 0, Similarity = 1, Another = 2, System = 3, Last = 4 };

struct ServerChatResponseUserLeague {
    int power = 0;
};
struct ServerChatResponseFamily {
    std::string id, name;
};
struct ServerChatResponseUser {
    std::string id, name;
    int power = 0;
    std::string avatar, avatarFrame;
    int status = 0;     // the role in the family
    int vipLevel = 57;  // 57: not said
    bool hasPremium = false;
    Shared<ServerChatResponseUserLeague> league = New<ServerChatResponseUserLeague>();
    Shared<ServerChatResponseFamily> family = New<ServerChatResponseFamily>();
};
struct ServerChatResponseMetadata {
    std::string invitationId, helpId, replyId;
    int stars = 0, percent = 0;
    std::string type;  // "defense", or an attack
    double expireAt = 0;
    int attacksRemaining = 0;
    Shared<ServerChatResponseUser> targetPlayer;
};

// One line of a chat room.
struct ServerChatResponse {
    std::string id, _id;
    std::string action;
    bool systemMessage = false;
    std::string msg;
    std::string user_id;
    int64_t time = 0;  // Unix milliseconds
    std::string room;
    Shared<ServerChatResponseUser> user = New<ServerChatResponseUser>();
    Shared<ServerChatResponseMetadata> metadata = New<ServerChatResponseMetadata>();
    ChatMsgFakeSpacingType fakeSpacingType = ChatMsgFakeSpacingType::None;

    const std::string& messageID() const { return _id.empty() ? id : _id; }
    std::string Message() const;
    void SetMessage(const std::string& text) { msg = WithTags(text); }
    bool IsThisUser() const;
    bool Repeats(const ServerChatResponse& other) const;  // the same player says the same
    RoomType Room() const;
    ChatActionType Action() const;
    // Writes out the names and descriptions of family benefits that a text names by their ids.
    static std::string WithTags(const std::string& text);
};

// A page of a room's lines.
struct ChatHistory {
    std::string room;
    int limit = 0;
    List<Shared<ServerChatResponse>> messages;

    RoomType Room() const;
};

struct MetaDataUser {
    std::string id;
    bool dismiss_squad = false;
};
struct DonationData {
    std::string donationID, user, donator;
};
struct SquadEventParameters {
    std::string SenderName, MessageText;
    ChatActionType type = ChatActionType::message;
    DateTime requestTIme;
};
