#include "game/alliance/FamilyRows.h"

#include "game/alliance/FamilyInfo.h"
#include "game/data/player/Player.h"
#include "game/social/ChatMessage.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Environment.h"
#include "game/worldentry/selection/UILeague.h"

ENUM(LeaderboardCategoryFilter, none, reputation, donations, family_cash, help_requests, family_experiance)
FIELDS(FamilyInfoListItem, button, content, textName, avatar, avatarFrame, textPower, textRank, textRole, iconRole,
       textIndex, leagueBadge)
OPERATIONS(FamilyInfoListItem, OnInitPlaceholder, OnMangePlaceholder, ShowInfo)
FIELDS(FamilyTreeMember, buttonInfo, avatar, avatarFrame, vipIcon, title, reputation, role, roleIcon, textIndex,
       leagueBadge, onlineIcon, onlineText, onlineColor, offlineColor, sizeStatusGodfather)
OPERATIONS(FamilyTreeMember, ToggleOnlineStatusIndicators, OnButtonSelect)
FIELDS(FamilyLeaderboardItem, position, positionGlow, avatar, vipIcon, textName, textValue, iconValue)
OPERATIONS(FamilyLeaderboardItem, OnClickUser)
FIELDS(ButtonMemeberSlot, avatar, vipIcon, vipLevel, textName, selectionMark, canvasGroup)
OPERATIONS(ButtonMemeberSlot, OnRefreshSlot, OnButtonAction)
FIELDS(LeaderboardFamilyListItem, avatar, familyName, members, buttonJoin, textStatus, homeFamilyBackground,
       privacyIcon, openIcon, closedIcon, openColor, closedColor, _colorPlaceholder, _colorActive, textRank, rankBadge,
       rankBackground, minPower, totalPower)
OPERATIONS(LeaderboardFamilyListItem, OnClickedOnFamily, OnButtonJoinFamily)
FIELDS(FamilyHelpItem, userInfo, playerName, message, progressBar)

void FamilyInfoListItem::Init(const Shared<FamilyMember>& data, int index) { UNBUILT; }
void FamilyInfoListItem::OnMangePlaceholder(bool isPlaceholder) { UNBUILT; }
void FamilyInfoListItem::ShowInfo() { UNBUILT; }

void FamilyTreeMember::Initiallize(const Shared<FamilyMember>& data, int index) { UNBUILT; }
void FamilyTreeMember::ToggleOnlineStatusIndicators(bool state) { UNBUILT; }
void FamilyTreeMember::OnButtonSelect() { UNBUILT; }

void FamilyLeaderboardItem::OnInit(const Shared<FamilyMember>& member, int position, LeaderboardCategoryFilter filter,
                                   int64_t value) {
    UNBUILT;
}
void FamilyLeaderboardItem::OnClickUser() { UNBUILT; }

void ButtonMemeberSlot::OnInt(const Shared<FamilyMember>& _data, bool _selected) { UNBUILT; }
void ButtonMemeberSlot::OnRefreshSlot() { UNBUILT; }
void ButtonMemeberSlot::OnButtonAction() { UNBUILT; }

void LeaderboardFamilyListItem::Init(const Shared<FamilyDataJoinResponseData>& data, bool useForLeaderboard,
                                     int rankIndex) {
    UNBUILT;
}
void LeaderboardFamilyListItem::Init(const Shared<FamilyDataResponseData>& data, bool useForLeaderboard,
                                     int rankIndex) {
    UNBUILT;
}
void LeaderboardFamilyListItem::InitCommon(const FamilyDataBase& data, bool useForLeaderboard, int rankIndex) {
    UNBUILT;
}
void LeaderboardFamilyListItem::OnClickedOnFamily() { UNBUILT; }
void LeaderboardFamilyListItem::OnButtonJoinFamily() { UNBUILT; }
void LeaderboardFamilyListItem::ProcessInput(bool accepted, const std::string& text) { UNBUILT; }

void FamilyHelpItem::Initialize(const Shared<HelpRequest>& data) {
    if (auto member = Player::Family()->GetMemberById(data->userId)) {
        userInfo->SetUserDetails(member, RoomType::alliance);
        playerName->SetText(member->name);
    }
    auto about = data->objectMeta;
    if (!about || !about->IsBuilding())
        message->SetKey("asks_for_help");
    else if (auto building = Player::PrimaryWorld()->GetEnvironment(about->id))
        message->SetText(LocalizationManager::GetLocalizedValue("asks_for_help_building", building->Caption(),
                                                                Clamp(about->level, 1, 999)));
    progressBar->Set(data->helpers.Count(), data->helpersLimit);
    helpReqID = data->id;
}
