/*
 * Prepares inbox messages for display. Title and Subtitle choose what to show and send it through
 * the member Words, which treats the game's own texts and those of players differently.
 * ToChatUserData turns a sender into the chat's user record.
 */
#include "game/social/InboxRecords.h"

#include "engine/text/TextLayout.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/rewards/ChestItem.h"
#include "game/ui/localization/LocalizationManager.h"

ENUM(MessageStatusActionType, Pending, Accepted, Declined, Expired)
FIELDS(MessageSenderLeague, id, name, image_icon)
FIELDS(MessageSender, id, name, level, tag, league, avatar, avatarFrame, vipLevel, isPremium, hasPremium, flag,
       isSystem, squad)
FIELDS(GeneralMessagesMetadata, type, status, invitation_id, squad_id, flag)
FIELDS(ServerMessageObject, from, title, subtitle, message, time, id, isRead, hqLevel, rewardClaimed, rewards, images,
       metadata)
FIELDS(ServerMessagesContainer, isSystem, oldestMessageTimestamp, data)
FIELDS(DeleteAllModel, isSystem, notificationRemaining)
FIELDS(MessageClaimResponseRewards, items)
FIELDS(NewMessageData, from, squad, isSystem, invitation_id, type, message, timestamp)

std::string ServerMessageObject::Title() const { return Words(title.empty() ? from->name : title); }
std::string ServerMessageObject::Subtitle() const {
    // A subtitle that was sent wins; only an empty one is replaced by the line about who invites.
    bool isInvitation = subtitle.empty() && metadata && metadata->type == "invite";
    return isInvitation ? ::Words("invited_to_family_by", Words(from->name)) : Words(subtitle);
}
std::string ServerMessageObject::Words(const std::string& text) const {
    // The sender's id decides, not isSystem. Players' texts lose their tags and are never looked
    // up as keys.
    if (from->id != MessageSender::System) return engine::WithoutTags(text);
    return LocalizationManager::HasLocalizedValue(text) ? ::Words(text) : text;
}

Shared<ServerChatResponseUser> MessageSender::ToChatUserData() const {
    auto user = New<ServerChatResponseUser>();
    user->id = id;
    user->name = name;
    user->avatar = avatar;
    user->vipLevel = vipLevel;
    // Either flag is enough for premium.
    user->hasPremium = isPremium || hasPremium;
    // Without a squad the family keeps its default empty id and name, but is not null.
    if (squad) {
        user->family->id = squad->id;
        user->family->name = squad->name;
    }
    return user;
}
