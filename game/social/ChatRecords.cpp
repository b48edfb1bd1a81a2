/*
 * Turns the strings of the chat server's records into enum values and into text for the reader.
 * Action() is the base: Message() and Repeats() both ask it what kind of line they have. Text then
 * passes through WithTags, which cuts out each group in braces and has WithTag look it up among
 * the localized texts or the family benefits. Nothing is cached in the records, so a changed
 * action or msg counts from the next call on.
 */
#include "game/social/ChatRecords.h"

#include "engine/text/TextLayout.h"
#include "game/alliance/FamilyBenefits.h"
#include "game/core/hub/Managers.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/LocalizationManager.h"

ENUM(RoomType, global, alliance, custom, blocked, nothingInteresting, empty)
ENUM(ChatActionType, message, challenge, backup, donate, notice, ban, join, leave, kick, demote, promote, createParty,
     joinParty, heal, processInvite, helpRequest, shareReplay, joinRequest, markforrevenge, updatemarkforrevenge,
     unitDonationRequest, buyfamilybenefit, joinTournament)
ENUM(ChatMsgFakeSpacingType, None, Similarity, Another, System, Last)
FIELDS(ServerChatResponseUserLeague, power)
FIELDS(ServerChatResponseFamily, id, name)
FIELDS(ServerChatResponseUser, id, name, power, avatar, avatarFrame, status, vipLevel, hasPremium, league, family)
FIELDS(ServerChatResponseMetadata, invitationId, helpId, replyId, stars, percent, type, expireAt, attacksRemaining,
       targetPlayer)
FIELDS(ServerChatResponse, id, _id, action, systemMessage, msg, user_id, time, room, user, metadata, fakeSpacingType)
FIELDS(ChatHistory, room, limit, messages)
FIELDS(MetaDataUser, id, dismiss_squad)
FIELDS(DonationData, donationID, user, donator)
FIELDS(SquadEventParameters, SenderName, MessageText, type)

bool ServerChatResponse::IsThisUser() const { return Player::HasThisId(user->id); }
RoomType ServerChatResponse::Room() const {
    // Whatever is neither "global" nor "alliance" is taken for the id of a custom room, an empty
    // string included.
    return room == "global" ? RoomType::global : room == "alliance" ? RoomType::alliance : RoomType::custom;
}
ChatActionType ServerChatResponse::Action() const {
    // The table is built once, on the first call. Its keys are views of string literals, which
    // live as long as the program, so a key made from a temporary string must not be added.
    static const std::unordered_map<std::string_view, ChatActionType> actions{
        {"message", ChatActionType::message},
        {"challenge", ChatActionType::challenge},
        {"backup", ChatActionType::backup},
        {"donate", ChatActionType::donate},
        {"notice", ChatActionType::notice},
        {"ban", ChatActionType::ban},
        {"join-squad", ChatActionType::join},
        {"leave-squad", ChatActionType::leave},
        {"kick-member", ChatActionType::kick},
        {"demote-user", ChatActionType::demote},
        {"promote-user", ChatActionType::promote},
        {"createParty", ChatActionType::createParty},
        {"joinParty", ChatActionType::joinParty},
        {"heal", ChatActionType::heal},
        {"process-invite", ChatActionType::processInvite},
        {"helpRequest", ChatActionType::helpRequest},
        {"share-battle-reply", ChatActionType::shareReplay},
        {"join-request", ChatActionType::joinRequest},
        {"mark-for-revenge", ChatActionType::markforrevenge},
        {"update-revenge-message", ChatActionType::updatemarkforrevenge},
        {"unit-donation-request", ChatActionType::unitDonationRequest},
        {"buy-family-benefit", ChatActionType::buyfamilybenefit},
        {"join_tournament", ChatActionType::joinTournament}};
    auto found = actions.find(action);
    // Names must match exactly, hyphens and case included. An unknown or empty action counts as a
    // plain message, so a new kind of line still shows its text.
    return found == actions.end() ? ChatActionType::message : found->second;
}
bool ServerChatResponse::Repeats(const ServerChatResponse& other) const {
    // Comparing the action strings first means that testing one side's Action() is enough for
    // both. Lines without an author id never repeat, as two empty ids would otherwise look like
    // the same player.
    return !systemMessage && action == other.action && Action() == ChatActionType::message && msg == other.msg &&
           !user->id.empty() && user->id == other.user->id;
}
// What the server tells ("join-squad") is said in the reader's language; the line holds the name of whom or what.
std::string ServerChatResponse::Message() const {
    if (Action() == ChatActionType::shareReplay)
        return Beside(user->name,
                      Words(metadata->type == "defense" ? "w_shared_defense_replay" : "w_shared_attack_replay"));
    // The key is made from the raw action, as in "chat_join-squad", so an action that Action()
    // does not know can still have a text of its own.
    std::string notice = "chat_" + action;
    bool isKnown = systemMessage && LocalizationManager::HasLocalizedValue(notice);
    // Only system messages use the localized notice, with msg as its argument. Everything else
    // shows msg itself, with its tags written out.
    return isKnown ? Words(notice, WithTags(engine::WithoutTags(msg))) : WithTags(msg);
}
// "{name_ADA1}" and "{description_ADA1}", in any number of braces, and "{says_3a}" of the server's own players.
static std::string WithTag(const std::string& tag) {
    // WithTags passes only groups that contain a closing brace, so both searches find something.
    // For "{{name_ADA1}}" from is 2 and inside becomes "name_ADA1"; "{says_3a}" is looked up as
    // "neighbour_says_3a".
    size_t from = tag.find_first_not_of('{');
    std::string inside = tag.substr(from, tag.find('}') - from), said = "neighbour_" + inside;
    if (inside.starts_with("says_") && LocalizationManager::HasLocalizedValue(said)) return Words(said);
    auto parts = Split(inside, '_');
    auto benefits = Managers::Benefits() ? Managers::Benefits()->database.Get() : nullptr;
    // Only the part after the first underscore is the id, so an id cannot hold an underscore
    // itself. Without the manager or its database the benefit stays null.
    auto benefit = benefits && parts.Count() > 1 ? benefits->GetBenefit(parts[1]) : nullptr;
    if (benefit && parts[0] == "name") return "\"" + benefit->Name() + "\"";
    if (benefit && parts[0] == "description") return "\"" + benefit->Description() + "\"";
    // What is not recognized goes back with its braces, so a player's own "{hi}" shows as typed.
    return tag;
}
std::string ServerChatResponse::WithTags(const std::string& text) {
    std::string result;
    size_t at = 0;
    while (true) {
        // In "Got {name_ADA1}!" start is 4, end 14 and next 15, so "Got " and the looked-up name
        // are added and the search goes on at "!". A brace that is never closed ends the loop, and
        // the rest is copied as it is.
        size_t start = text.find('{', at), end = start == text.npos ? start : text.find('}', start);
        if (end == text.npos) return result + text.substr(at);
        // Skipping all closing braces keeps "}}" in one group. If the text ends there the search
        // gives npos, which min brings back to the size, so the last substr is valid and empty.
        size_t next = std::min(text.find_first_not_of('}', end), text.size());
        result += text.substr(at, start - at) + WithTag(text.substr(start, next - start));
        at = next;
    }
}
RoomType ChatHistory::Room() const {
    // A page is sorted by other rules than a single line: any name containing "tournament" is
    // custom, and the rest belongs to the alliance.
    if (room == "global") return RoomType::global;
    return room.find("tournament") != std::string::npos ? RoomType::custom : RoomType::alliance;
}
