/*
 * Fills the list rows and tiles that show family members, whole families and requests for help. An
 * init method takes a shared record, copies its values into the widgets and keeps what later
 * clicks need, so it has to run before the click handlers. Three static helpers give the member
 * rows the same role colours, faces and player popup. Family rows accept two kinds of record and
 * send both through one common path, which also draws the joining rule and the place in the
 * ranking.
 */
#include "game/alliance/FamilyRows.h"

#include "engine/platform/Haptics.h"
#include "engine/text/TextLayout.h"
#include "game/alliance/Alliance.h"
#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/alliance/UIWindowFamilyBasicInfo.h"
#include "game/alliance/war/AllianceWar.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/BuildingDatabase.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/EnvironmentData.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/definitions/SpriteDatabase.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/hud/HoveringFamily.h"
#include "game/hud/HoveringPeople.h"
#include "game/hud/UIWindowTextInput.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/social/ChatMessage.h"
#include "game/social/UIPlayerBanner.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/widgets/UIGameButton.h"
#include "game/worldentry/selection/UILeague.h"

// The enum's names stand in the same order as in the header, with none (-1) first. The FIELDS
// lists below name widgets and settings but leave out run-time state such as the stored member,
// the selection flag and the request id.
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

static void ShowRole(Ptr<Label> name, Ptr<Image> icon, int status) {
    // One status picks the name, icon and colour together, and the label and icon get the same
    // colour, so a role looks alike in each row that uses this helper.
    auto& role = Database::Family()->GetRoleAttributes(status);
    GameUtility::SafeText(name, role.Name());
    GameUtility::SafeTextColor(name, role.color);
    GameUtility::SafeSprite(icon, role.icon);
    GameUtility::SafeImgColor(icon, role.color);
}
// The avatar is set without a check, so a caller must supply one. Frame and vip may be null, and
// callers pass nullptr for a picture their row does not have.
static void ShowFace(const FamilyMember& member, Ptr<Image> avatar, Ptr<Image> frame, Ptr<Image> vip) {
    AvatarManager::OnSetAvatar(avatar, member.avatar);
    if (frame) AvatarManager::OnSetAvatarFrame(frame, member.avatarFrame);
    if (vip) Database::Sprites()->SetVipIcon(vip, member.vipLevel, member.hasPremium);
}
// Opens at the point of the touch. It does not test whether the member is the current player, so a
// caller that wants to leave that case out must test first, as FamilyInfoListItem::ShowInfo does.
static void ShowPlayer(const FamilyMember& member) {
    HoveringPopups::User()->Init(member.id, member.name, true, true)->Open(HoveringPopups::Touch());
}

// ---- Members -------------------------------------------------------------------------------------------------------

void FamilyInfoListItem::Init(const Shared<FamilyMember>& data, int index) {
    // Counted by Length16, not by the bytes of the string. A name of exactly 13 is shown whole,
    // while the 16 letters of Constantinopolis are cut to Constantinopo followed by three dots.
    constexpr int longest = 13;
    // Undoes an earlier OnInitPlaceholder. Without it a row that started as a placeholder would
    // stay invisible and its button would stay off.
    OnMangePlaceholder(false);
    _data = data;
    textName->SetText(Length16(data->name) > longest ? Cut16(data->name, 0, longest) + "..." : data->name);
    ShowFace(*data, avatar, avatarFrame, nullptr);
    GameUtility::SafeText(textPower, GameUtility::NumberToString(data->power));
    GameUtility::SafeText(textRank, GameUtility::NumberToString(data->rank));
    ShowRole(textRole, iconRole, data->status);
    // The index is printed as given, so the caller counts from 1 if the list is to start with
    // "1.". FamilyLeaderboardItem differs and adds the 1 itself.
    GameUtility::SafeText(textIndex, Format("{0}.", index));
    if (leagueBadge) leagueBadge->InitByRank(int(data->rank));
}
void FamilyInfoListItem::OnMangePlaceholder(bool isPlaceholder) {
    // A placeholder is made by fading the content to 0 and blocking the button. The row's object
    // itself stays active, and both widgets are optional.
    if (button) button->SetIsInteractable(!isPlaceholder);
    if (content) content->SetAlpha(isPlaceholder ? 0 : 1);
}
void FamilyInfoListItem::ShowInfo() {
    // Tapping one's own row does nothing. The stored record is read without a null check, so Init
    // must have run, and blocking the button on placeholders keeps taps away until then.
    if (!Player::HasThisId(_data->id)) ShowPlayer(*_data);
}

// The player's own row is a special case throughout: no info button, no online status, and the
// name taken from the local player instead of the family's record.
void FamilyTreeMember::Initiallize(const Shared<FamilyMember>& data, int index) {
    assignedData = data;
    bool own = Player::HasThisId(data->id);
    GameUtility::SafeActive(buttonInfo, !own);
    ShowFace(*data, avatar, avatarFrame, vipIcon);
    title->SetText(own ? Player::Current()->name : data->name);
    // The label called reputation is fed from the member's rank field, the same number that picks
    // the league badge below. FamilyInfoListItem prints that field with NumberToString instead of
    // PowerToString.
    GameUtility::SafeText(reputation, GameUtility::PowerToString(data->rank));
    ShowRole(role, roleIcon, data->status);
    GameUtility::SafeText(textIndex, Format("{0}.", index));
    if (leagueBadge) leagueBadge->InitByRank(int(data->rank));
    // Hides or shows both status widgets first. The colour and text are still set afterwards for
    // the own row, where they simply stay hidden.
    ToggleOnlineStatusIndicators(!own);
    GameUtility::SafeImgColor(onlineIcon, data->isOnline ? onlineColor : offlineColor);
    // Captures the shared record by value, not the row. The text can therefore still be worked out
    // after this method has returned, even if the row has been given another member, and it reads
    // isOnline and last_login at the moment it is called.
    auto seen = [data] {
        return data->isOnline ? Words("Online") : TimeUtility::Ago(TimeUtility::SecondsAfter(data->last_login));
    };
    if (onlineText) AgeText::Show(onlineText, seen);
}
void FamilyTreeMember::ToggleOnlineStatusIndicators(bool state) {
    // Icon and text are switched together so that neither is left showing without the other.
    GameUtility::SafeActive(onlineIcon, state);
    GameUtility::SafeActive(onlineText, state);
}
void FamilyTreeMember::OnButtonSelect() {
    // The administration popup is for acting on others, so the own row stops here. The handler
    // checks for itself and does not rely on the info button being hidden.
    if (Player::HasThisId(assignedData->id)) return;
    HoveringPopups::FamilyAdministration()->Init(assignedData)->Open(HoveringPopups::Touch());
}

// Position counts from 0 and becomes a place by adding 1: position 0 shows "1." with a glow,
// position 2 shows "3." with a glow, and position 3 shows "4." without one. The parameter hides
// the label of the same name, hence this->position for the widget. The value is passed separately
// because the filter decides which number is ranked.
void FamilyLeaderboardItem::OnInit(const Shared<FamilyMember>& member, int position, LeaderboardCategoryFilter filter,
                                   int64_t value) {
    assignedData = member;
    int place = position + 1;
    Color color = Database::Colors()->GetRankColor(place);
    this->position->SetText(Format("{0}.", place));
    this->position->SetColor(color);
    GameUtility::SafeActive(positionGlow, place <= 3);
    // The glow uses the place's colour at half opacity, behind a number in the full colour.
    GameUtility::SafeImgColor(positionGlow, color.WithAlpha(0.5f));
    ShowFace(*member, avatar, nullptr, vipIcon);
    textName->SetText(member->name);
    // Only reputation goes through PowerToString; the other categories print the number as it is.
    textValue->SetText(filter == LeaderboardCategoryFilter::reputation ? GameUtility::PowerToString(value)
                                                                       : ToText(value));
    // Built once, on the first call, and shared by all rows. Categories without an entry, such as
    // donations and family_experiance, have no icon.
    static const Map<LeaderboardCategoryFilter, const char*> icons{
        {LeaderboardCategoryFilter::reputation, "models/power"},
        {LeaderboardCategoryFilter::family_cash, "banknote"},
        {LeaderboardCategoryFilter::help_requests, "models/hammer"}};
    auto icon = icons.Find(filter);
    // Find's result is used both as a yes or no and as the way to the name. Setting the visibility
    // in both cases also hides an icon left from an earlier filter when the row is filled again.
    GameUtility::SafeActive(iconValue, icon);
    if (icon) GameUtility::SafeSprite(iconValue, engine::AssetStore::Get<Sprite>(*icon));
}
// Has no test for the current player, so tapping one's own place opens the popup too.
void FamilyLeaderboardItem::OnClickUser() { ShowPlayer(*assignedData); }

// The member is drawn but not stored. Only the selection flag stays in the slot, so the owner of
// the slots has to remember which member each one stands for.
void ButtonMemeberSlot::OnInt(const Shared<FamilyMember>& _data, bool _selected) {
    ShowFace(*_data, avatar, nullptr, vipIcon);
    GameUtility::SafeText(vipLevel, ToText(_data->vipLevel));
    textName->SetText(_data->name);
    isSelected = _selected;
    OnRefreshSlot();
}
// Draws the flag without changing it. Code that sets isSelected directly must call this
// afterwards, or the mark and the fading will show the old choice.
void ButtonMemeberSlot::OnRefreshSlot() {
    GameUtility::SafeActive(selectionMark, isSelected);
    canvasGroup->SetAlpha(isSelected ? 1 : 0.3f);
}
// Each press flips the choice, so a second press takes the first one back. There is no limit here
// on how many slots may be selected.
void ButtonMemeberSlot::OnButtonAction() {
    isSelected = !isSelected;
    OnRefreshSlot();
}

// ---- Families ------------------------------------------------------------------------------------------------------

void LeaderboardFamilyListItem::Init(const Shared<FamilyDataJoinResponseData>& data, bool useForLeaderboard,
                                     int rankIndex) {
    // Only the pointer for this record type is set, and the other keeps its earlier value. Code
    // reading either one must know which Init ran.
    assignedJoinData = data;
    InitCommon(*data, useForLeaderboard, rankIndex);
    // Must follow InitCommon, which writes "0" into the same label. In this record type power is
    // an object of its own that may be absent, and then 0 is shown.
    GameUtility::SafeText(totalPower, GameUtility::PowerToString(data->power ? data->power->current : 0));
}
void LeaderboardFamilyListItem::Init(const Shared<FamilyDataResponseData>& data, bool useForLeaderboard,
                                     int rankIndex) {
    assignedData = data;
    InitCommon(*data, useForLeaderboard, rankIndex);
    // Here power is a plain number, so no null test is needed. It also has to come after
    // InitCommon to replace the "0".
    GameUtility::SafeText(totalPower, GameUtility::PowerToString(data->power));
}
// Copies id, name and status out of the record so that the click handlers work the same whichever
// Init was used.
void LeaderboardFamilyListItem::InitCommon(const FamilyDataBase& data, bool useForLeaderboard, int rankIndex) {
    assigned_id = data.id;
    assigned_name = data.name;
    assigned_status = data.status;
    UIFamilyFlag::ShowFamily(avatar, data.flag);
    familyName->SetText(data.name);
    members->SetText(Format("{0}/{1}", data.members, data.members_max));
    GameUtility::SafeText(minPower, GameUtility::PowerToString(data.min_power) + "+");  // to be let in
    // A starting value for the total, because the base record is not asked for it. Both Init
    // methods overwrite it with the real figure.
    GameUtility::SafeText(totalPower, "0");
    // Marks the player's own family, and clears the mark when the row is filled with another one.
    GameUtility::SafeActive(homeFamilyBackground, Player::HasThisSquad(data.id));
    ShowRule(data);
    ShowPlace(useForLeaderboard, rankIndex);
}
// Two things are drawn from the status: the button, which is optional, and the status text with
// its icon. Except for the text, only open and not open are told apart.
void LeaderboardFamilyListItem::ShowRule(const FamilyDataBase& data) {
    bool open = data.status == Alliance::Open;
    if (buttonJoin) {
        buttonJoin->SetStyle(open ? ButtonStyle_Type::Yellow : ButtonStyle_Type::BlueLight);
        // The answer depends on the id, status, member count, member limit and entry power, so the
        // row has to be filled again when one of them changes.
        Alliance::Allow(buttonJoin,
                        Alliance::WhyNotJoin(data.id, data.status, data.members, data.members_max, data.min_power));
        // Anything other than Open, including Closed, gets the wording for applying.
        GameUtility::SafeText(buttonJoin->mainText, Words(open ? "join" : "apply"));
    }
    static const Map<int, const char*> rules{{Alliance::Open, "famStatus_open"},
                                             {Alliance::OnRequest, "family_private"},
                                             {Alliance::Closed, "famStatus_closed"}};
    // A status that is not in the table leaves the text as it was.
    if (auto rule = rules.Find(data.status)) GameUtility::SafeText(textStatus, Words(*rule));
    // A family that takes members on request shares the colour and icon of a closed one, and only
    // its text sets it apart.
    GameUtility::SafeTextColor(textStatus, open ? openColor : closedColor);
    GameUtility::SafeImgColor(privacyIcon, open ? openColor : closedColor);
    GameUtility::SafeSprite(privacyIcon, open ? openIcon : closedIcon);
}
// The flag governs the number alone; badge and background go by the rank. Rank 2 gives "2.", a
// badge and a background, rank 4 gives "4." and neither of the others, and rank 0 gives an empty
// number and no badge.
void LeaderboardFamilyListItem::ShowPlace(bool shown, int rank) {
    GameUtility::SafeActive(textRank, shown);
    GameUtility::SafeText(textRank, rank != 0 ? Format("{0}.", rank) : "");
    if (rankBadge) {
        bool medal = rank >= 1 && rank <= 3;
        rankBadge->Object()->SetActive(medal);
        // The sprite is looked up only for places 1 to 3, with the number as text for its id. For
        // other ranks the badge object is switched off and its old sprite does not matter.
        if (medal) rankBadge->SetSprite(Database::Sprites()->GetLeaderboardRankBadgeById(ToText(rank)));
    }
    // Unlike the badge test this has no lower bound, so rank 0 keeps the background, in the colour
    // GetRankColor gives for 0.
    GameUtility::SafeActive(rankBackground, rank < 4);
    if (rank < 4) GameUtility::SafeImgColor(rankBackground, Database::Colors()->GetRankColor(rank));
}

void LeaderboardFamilyListItem::OnClickedOnFamily() {
    engine::Haptics::Play(engine::Haptic::Light);
    // A list that sets OnSelected uses the row as a picker and receives the id. Without it, the
    // tap opens the family's own window.
    OnSelected ? OnSelected(assigned_id) : UIWindowFamilyBasicInfo::Show(assigned_id);
}

// Works from the three values copied by InitCommon, so it does not matter which record type filled
// the row.
void LeaderboardFamilyListItem::OnButtonJoinFamily() { Alliance::Join(assigned_id, assigned_name, assigned_status); }

// ---- Who needs help ------------------------------------------------------------------------------------------------

void FamilyHelpItem::Initialize(const Shared<HelpRequest>& data) {
    // If the person asking is not found among the members, the banner and name keep what they
    // showed before. The player's family itself is used without a check, so there must be one.
    if (auto member = Player::Family()->GetMemberById(data->userId)) {
        userInfo->SetUserDetails(member, RoomType::alliance);
        playerName->SetText(member->name);
    }
    auto about = data->objectMeta;
    // Testing for null first keeps IsBuilding from being called on a missing object. A known
    // building gives its name and level, the level held between 1 and 999, so 0 reads as 1. A
    // building id that is not in the database leaves the message unchanged.
    if (!about || !about->IsBuilding())
        message->SetKey("asks_for_help");
    else if (auto building = Database::Buildings()->GetBuildingDataById(about->building))
        message->SetText(Words("asks_for_help_building", building->Name(), Clamp(about->level, 1, 999)));
    // Progress counts the members who have helped so far against the limit set in the request.
    progressBar->Set(data->helpers.Count(), data->helpersLimit);
    // Only the id is kept, not the request, so later changes to the request do not show until
    // Initialize runs again.
    helpReqID = data->id;
}
