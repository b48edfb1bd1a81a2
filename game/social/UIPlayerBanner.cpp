/*
 * Fills a banner about a person from several kinds of records: a family member, plain values, or
 * the author of a chat message. The SetUserDetails overloads share the helpers for names and
 * faces, which skip missing elements, so one class serves differently equipped layouts. Overloads
 * given an id keep it in UserId, which ShowUserInfo later needs to open the profile popup.
 * SetUserDetailsForChat builds on the chat user overload and then overwrites the family text with
 * a role.
 */
#include "game/social/UIPlayerBanner.h"

#include "engine/text/TextLayout.h"
#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/FamilyRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/MaterialDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/HoveringPopup.h"
#include "game/hud/UIAlertChatView.h"
#include "game/social/AvatarManager.h"
#include "game/social/ChatManager.h"
#include "game/ui/localization/Words.h"

FIELDS(UIPlayerBanner, username, username_Player, family, experiance, rank, userIcon, avatarFrame, infoButton,
       textSavedTime, textWhenHappened, UserId, alertChatView, assignedServerChatResponse, _data)
OPERATIONS(UIPlayerBanner, ShowUserInfo, UnblockUser)

static void Write(Ptr<Label> label, const std::string& text) {
    if (label) label->SetText(text);
}
template <class T>
static void Show(const T& part, bool shown) {
    // Components are switched through the object they sit on, scene objects directly. The choice
    // falls at compile time, so both kinds of element can be passed.
    if constexpr (requires { part->Object(); }) {
        if (part) part->Object()->SetActive(shown);
    } else if (part) {
        part->SetActive(shown);
    }
}

// Where there is one, the player's own name stands in a text of its own.
static void WriteName(UIPlayerBanner& banner, std::string name, const std::string& id, bool inFamily = false) {
    // An empty id never counts as the player's own. For the player, the current name replaces the
    // one passed in, which may be older.
    bool own = !id.empty() && Player::HasThisId(id);
    if (own) name = Player::Current()->name;
    Write(banner.username, inFamily && name.empty() ? Words("not_joined_squad") : name);
    // The common label is hidden just when the own label takes over; without that label the
    // player's name stays in the common one.
    Show(banner.username, !own || !banner.username_Player);
    Write(banner.username_Player, name);
    Show(banner.username_Player, own);
}

static void ShowFace(UIPlayerBanner& banner, const std::string& avatar, const std::string& frame, bool ofLand = false) {
    AvatarManager::OnSetAvatar(banner.userIcon, avatar);
    if (banner.avatarFrame) AvatarManager::OnSetAvatarFrame(banner.avatarFrame, frame, ofLand);
}

static Color RoleColor(int role) {
    auto colors = Database::Colors();
    switch (role) {
        case AllianceRoles::BOSS:
            return colors->socialGodfather;
        case AllianceRoles::ADVISER:
            return colors->socialCoLeader;
        case AllianceRoles::COMMANDER:
            return colors->socialElder;
        case AllianceRoles::OFFICER:
            return colors->socialOfficer;
        case AllianceRoles::SOLDIER:
            return colors->socialMember;
        default:
            // A status outside the listed roles gets half transparent white.
            return {1, 1, 1, 0.5f};
    }
}

void UIPlayerBanner::SetUserDetails(const Shared<FamilyMember>& data, RoomType) {
    for (auto& label : {family, experiance}) Show(label, bool(data));
    for (auto& picture : {userIcon, avatarFrame}) Show(picture, bool(data));
    Show(infoButton, bool(data));
    if (!data) {
        Write(username, Words("unknown"));
        Write(experiance, Words("member_gone"));
        // Otherwise an own name from an earlier use of this banner could stay beside the unknown
        // one.
        return Show(username_Player, false);
    }
    UserId = data->id;
    WriteName(*this, data->name, data->id, true);
    Write(experiance, GameUtility::PowerToString(data->power));
    Write(rank, GameUtility::PowerToString(data->rank));
    ShowFace(*this, data->avatar, data->avatarFrame, true);
    // The role colours the common name label, not the player's own label.
    if (username) username->SetColor(RoleColor(data->status));
}

void UIPlayerBanner::SetUserDetails(const std::string& name, const std::string& familyName, int64_t power,
                                    const std::string& avatar, const std::string& frame, int, bool) {
    Write(family, familyName);
    Write(experiance, GameUtility::PowerToString(power));
    // With no id the name is shown as given, even if it is the player's.
    WriteName(*this, name, "");
    ShowFace(*this, avatar, frame);
}

void UIPlayerBanner::SetUserDetails(const std::string& name, const std::string& id, const std::string& avatar,
                                    const std::string& frame, int, bool) {
    UserId = id;
    WriteName(*this, name, id);
    ShowFace(*this, avatar, frame);
}

// Without a family, or for somebody no longer in it, the frame is empty.
static std::string FrameInFamily(const std::string& id) {
    auto member = Player::Family() ? Player::Family()->GetMemberById(id) : nullptr;
    return member ? member->avatarFrame : "";
}

void UIPlayerBanner::SetUserDetails(const Shared<ServerChatResponseUser>& userData, RoomType room) {
    _data = userData;
    UserId = userData->id;
    WriteName(*this, userData->name, userData->id, room == RoomType::alliance);
    bool own = Player::HasThisId(userData->id);
    // The player's messages show the present avatar, not the one sent with them. An empty avatar
    // in the message stays empty, though, and leads to the white circle below.
    std::string avatar = own && !userData->avatar.empty() ? Player::Current()->avatar : userData->avatar;
    // In the family's room the member list decides the frame, for the player as well. Elsewhere
    // the player has the current frame and others the one sent with their message.
    ShowFace(*this, avatar,
             room == RoomType::alliance ? FrameInFamily(userData->id)
             : own                      ? Player::Current()->avatarFrame
                                        : userData->avatarFrame);
    // Has to follow ShowFace, which sets the same picture.
    if (avatar.empty() && userIcon)
        Database::Materials()->SetItemSprite("", userIcon, Database::Sprites()->whiteCircle);
    Write(experiance, GameUtility::PowerToString(int64_t(userData->power)));
    // Tags are taken out so that a family's name can't format the label.
    Write(family, userData->family ? engine::WithoutTags(userData->family->name) : "");
}

void UIPlayerBanner::SetUserDetailsForChat(const Shared<ServerChatResponse>& messageData) {
    // Kept before the return, so the banner knows its message even when a system message leaves
    // the person's fields untouched.
    assignedServerChatResponse = messageData;
    if (messageData->systemMessage) return;
    SetUserDetails(messageData->user, messageData->Room());
    if (messageData->Room() != RoomType::alliance) return;
    // The id in the user's record comes first; the message's own user_id stands in when that is
    // empty.
    std::string sender = messageData->user->id.empty() ? messageData->user_id : messageData->user->id;
    auto member = Player::Family() ? Player::Family()->GetMemberById(sender) : nullptr;
    std::string role = member ? AllianceRoles::MemberStatusToString(member->status) : Words("chat_left_family");
    // Replaces the family name just written by SetUserDetails: within the family the role says
    // more. Somebody who isn't in the member list gets the text for having left, in red.
    Write(family, member ? role : "<color=red>" + role + "</color>");
}

void UIPlayerBanner::SetHelpDetails(const std::string& savedTime, const std::string& hapenTime) {
    Write(textSavedTime, savedTime);
    Write(textWhenHappened, hapenTime);
}

void UIPlayerBanner::ShowUserInfo() {
    // There is no popup for the player's own banner or before an id is set.
    if (UserId.empty() || Player::HasThisId(UserId)) return;
    HoveringPopups::User()
        ->Init(UserId, username ? username->Text() : "", false, false)
        ->Open(Vector3{Input::PointerPosition().x, Input::PointerPosition().y, 0}, PivotPosition::center);
}

void UIPlayerBanner::UnblockUser() {
    auto text = [](const char* key) { return Words(key); };
    // The question is answered later, so the work waits in the callback. Declining changes
    // nothing; confirming unmutes the user and removes this banner. It needs _data, which the chat
    // user overload sets.
    alertChatView->Open(text("yes"), text("cancle"), text("title_confirm_unblock"),
                        Words("desc_confirm_unblock", engine::WithoutTags(_data->name)),
                        Bound(this, [this](bool confirmed) {
                            if (!confirmed) return;
                            ChatManager::Instance->SetMuted(_data, false);
                            Object()->Destroy();
                        }));
}
