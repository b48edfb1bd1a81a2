/*
 * Shows a family's bounty results on three tabs: its members this week, its members of all time,
 * and whole families. One server answer holds the boards of all three, so opening the view asks
 * once, and changing tabs redraws from lastJsonData. ShowData picks the tab, ShowMembers or
 * ShowFamilies fills the cached rows and returns their number, and that number decides between the
 * list and the empty panel. The player's own result is pinned in a separate row when it lies too
 * far down the list to be seen.
 */
#include "game/events/live/UIWindowBountyLeaderboard.h"

#include "game/alliance/FamilyFlag.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/util/GameUtility.h"
#include "game/data/definitions/ColorsData.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/FamilyDatabase.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/hud/HoveringPeople.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/widgets/UITabs.h"
#include "game/worldentry/selection/UILeague.h"

FIELDS(BountyCounts, seasy, smedium, shard, feasy, fmedium, fhard)
FIELDS(UIWindowBountyLeaderboard_BountyLeaderboardMemberData, BASE(BountyCounts), userId)
FIELDS(UIWindowBountyLeaderboard_BountyLeaderboardFamilyData, BASE(BountyCounts), squadId, name, flag)
FIELDS(UIWindowBountyLeaderboard_LeaderboardJsonData, type, members)
FIELDS(UIWindowBountyLeaderboard_LeaderboardFamilyJsonData, type, squads)
FIELDS(UIWindowBountyLeaderboard_BountyLeaderboardJson, data, data_global)
FIELDS(UIWindowBountyLeaderboard, BASE(UIWindow))
FIELDS(UIFamilyBountiesLeadersView, BASE(UIView), tabs, weeklyLabel, rowParent, itemTemplate, userScoreHolder,
       userScoreItem, emptyPanel, contentHolder)
FIELDS(BountyLeaderboardItem, textPosition, textUserName, textUserRankName, avatarContainer, iconAvatar,
       iconAvatarFrame, holderBadge, rankBackground, rankBadge, familyFlag, easyText, mediumText, hardText)
OPERATIONS(BountyLeaderboardItem, OnClickUser)

using MemberEntry = UIWindowBountyLeaderboard_BountyLeaderboardMemberData;
using FamilyEntry = UIWindowBountyLeaderboard_BountyLeaderboardFamilyData;

// Redraws from the answer the view already holds and sends no request. A view that does not exist
// yet, or a closed window, is left alone.
void UIWindowBountyLeaderboard::RefreshForChanges() {
    if (auto shown = ViewInstance<UIFamilyBountiesLeadersView>(); shown && isOpen()) shown->ShowData();
}

void UIFamilyBountiesLeadersView::OnOpen() {
    UIView::OnOpen();
    tabs->OnTabChange = [this](int tab) { OnShowDataForCategory(tab); };
    // Drawn before asking, so that an answer from earlier is on screen while the new one is under
    // way. Without one, the list and the empty panel both stay hidden.
    ShowData();
    Ask();
}
void UIFamilyBountiesLeadersView::Ask() {
    Network::Ask("GetBountyLeaderboard", {}, Bound(this, &UIFamilyBountiesLeadersView::OnData));
}
void UIFamilyBountiesLeadersView::OnData(HandledNetworkResponse& answer) {
    // A failed request leaves lastJsonData as it was, so boards that were already shown stay
    // usable.
    if (!answer.IsSuccessfull) return answer.ShowErrorMessage();
    lastJsonData = New<UIWindowBountyLeaderboard_BountyLeaderboardJson>(
        answer.GetData<UIWindowBountyLeaderboard_BountyLeaderboardJson>());
    ShowData();
}
void UIFamilyBountiesLeadersView::OnShowDataForCategory(int category) {
    // Stored before ShowData, which reads the tab from this field and not from a parameter.
    lastActiveTab = category;
    ShowData();
    if (!lastJsonData) Ask();  // it was refused
}
void UIFamilyBountiesLeadersView::ShowData() {
    GameUtility::SafeActive(weeklyLabel, lastActiveTab == 0);
    // Hidden on each redraw, because ShowMembers and ShowFamilies just switch it on. Without this
    // the pinned row of one tab would remain on the next.
    GameUtility::SafeActive(userScoreHolder, false);
    GameUtility::SafeActive(contentHolder, bool(lastJsonData));
    GameUtility::SafeActive(emptyPanel, false);
    if (!lastJsonData) return;
    // Tab 0 takes the members' "weekly" board, tab 1 their "all_time" board, tab 2 the families.
    int count = lastActiveTab == 2 ? ShowFamilies() : ShowMembers(lastActiveTab == 0 ? "weekly" : "all_time");
    GameUtility::SafeActive(contentHolder, count > 0);
    GameUtility::SafeActive(emptyPanel, count < 1);
}

template <class Board>
static Shared<Board> BoardOf(const List<Shared<Board>>& boards, const std::string& type) {
    // Find gives a pointer to the list's element, or null when no board has this type; callers get
    // a null Shared then and treat it as an empty board.
    auto board = boards.Find([&](auto& each) { return each->type == type; });
    return board ? *board : nullptr;
}
// Further down the player's own row is pinned below the list. Former members count, as the server lists them.
static constexpr int seenAtOnce = 8;

int UIFamilyBountiesLeadersView::ShowMembers(const std::string& type) {
    auto board = BoardOf(lastJsonData->data, type);
    // Keeps those who are in the family now. BountyLeaderboardItem::Initialize relies on this, as
    // it reads the member it looks up without testing it.
    auto isMember = [](auto& entry) { return bool(Player::Family()->GetMemberById(entry->userId)); };
    auto entries = board ? board->members.Where(isMember) : List<Shared<MemberEntry>>();
    // Numbers the rows that are shown, and ends up as their count, because it goes up once for
    // each entry. It therefore depends on ShowCachedViews calling back in list order.
    int position = 0;
    GameUtility::ShowCachedViews(itemTemplate, rowParent, entries, rows,
                                 [&](Ptr<BountyLeaderboardItem> row, auto& entry) {
                                     row->Initialize(entry, ++position, type == "weekly", false);
                                     if (entry->userId != Player::Current()->id) return;
                                     // The index comes from the unfiltered board, the position
                                     // from the filtered list. With one former member ahead, a
                                     // player at index 8 is shown as number 8 and is pinned.
                                     if (board->members.IndexOf(entry) < seenAtOnce) return;
                                     // The position was already raised for the row in the list, so
                                     // both rows carry the same number.
                                     userScoreItem->Initialize(entry, position, false, false);
                                     GameUtility::SafeActive(userScoreHolder, true);
                                 });
    return position;
}

// Adds up the finished counts alone; a family's row never shows started ones, since InitializeTwo
// passes false for showStarted.
static void Add(BountyCounts& sum, const BountyCounts& more) {
    sum.feasy += more.feasy;
    sum.fmedium += more.fmedium;
    sum.fhard += more.fhard;
}
int UIFamilyBountiesLeadersView::ShowFamilies() {
    // The place given to a family that is not on the board. With the plus it reads "101.+".
    constexpr int afterAll = 101;
    auto board = BoardOf(lastJsonData->data_global, "all_time");
    auto entries = board ? board->squads : List<Shared<FamilyEntry>>();
    // The player has to be in a family here, as the reference is taken straight from the pointer.
    auto& family = *Player::Family();
    int position = 0;
    GameUtility::ShowCachedViews(
        itemTemplate, rowParent, entries, rows,
        [&](Ptr<BountyLeaderboardItem> row, auto& entry) { row->InitializeTwo(entry, ++position, false); });
    int own = entries.FindIndex([&](auto& entry) { return entry->squadId == family.id; });
    // The own row is in sight, for example at index 7, so the holder stays hidden as ShowData left
    // it.
    if (own >= 0 && own < seenAtOnce) return position;
    GameUtility::SafeActive(userScoreHolder, true);
    if (own >= 0) {
        // Positions count from 1, so index 8 is shown as "9.".
        userScoreItem->InitializeTwo(entries[own], own + 1, false);
        return position;
    }
    // The family is missing from the global board, so its record is put together from the members'
    // all-time board. Entries are summed without the membership filter of ShowMembers, and if that
    // board is missing too, the counts stay 0.
    auto sum = New<FamilyEntry>();
    sum->squadId = family.id;
    sum->name = family.name;
    sum->flag = family.flag;
    if (auto members = BoardOf(lastJsonData->data, "all_time"))
        for (auto& member : members->members) Add(*sum, *member);
    userScoreItem->InitializeTwo(sum, afterAll, true);
    return position;
}

// ---- Rows ----------------------------------------------------------------------------------------------------------

void BountyLeaderboardItem::Initialize(const Shared<MemberEntry>& d, int position, bool showStarted, bool usePlus) {
    member = Player::Family()->GetMemberById(d->userId);
    GameUtility::SafeActive(avatarContainer, true);
    GameUtility::SafeActive(familyFlag, false);
    GameUtility::SafeActive(holderBadge, true);
    AvatarManager::OnSetAvatar(iconAvatar, member->avatar);
    AvatarManager::OnSetAvatarFrame(iconAvatarFrame, member->avatarFrame);
    holderBadge->InitByRank(int(member->rank));
    auto& role = Database::Family()->GetRoleAttributes(member->status);
    textUserName->SetText(member->name);
    GameUtility::SafeActive(textUserRankName, true);
    textUserRankName->SetText(role.Name());
    textUserRankName->SetColor(role.color);
    ShowCounts(*d, position, showStarted, usePlus);
}
void BountyLeaderboardItem::InitializeTwo(const Shared<FamilyEntry>& f, int position, bool usePlus) {
    // The row may have shown a member before. Left in place, that member would still be what
    // OnClickUser opens on a family's row.
    member = nullptr;
    _f = f;
    GameUtility::SafeActive(holderBadge, false);
    GameUtility::SafeActive(avatarContainer, false);
    GameUtility::SafeActive(familyFlag, true);
    familyFlag->Show(f->flag);
    textUserName->SetText(f->name);
    GameUtility::SafeActive(textUserRankName, false);
    ShowCounts(*f, position, false, usePlus);
}
void BountyLeaderboardItem::ShowCounts(const BountyCounts& counts, int position, bool showStarted, bool usePlus) {
    // Position 4 gives "4.", and position 101 with usePlus gives "101.+".
    textPosition->SetText(Format("{0}.{1}", position, usePlus ? "+" : ""));
    GameUtility::SafeActive(rankBackground, position <= 3);
    ShowRankBadge(rankBadge, position);
    GameUtility::SafeImgColor(rankBackground, Database::Colors()->GetRankColor(position));
    // With showStarted, 3 finished of 5 started reads "3/5", the second part in faint white;
    // otherwise the text is just "3".
    auto show = [&](Ptr<Label> label, int finished, int started) {
        label->SetText(showStarted ? Format("{0}<color=#ffffff50>/{1}</color>", finished, started) : ToText(finished));
    };
    show(easyText, counts.feasy, counts.seasy);
    show(mediumText, counts.fmedium, counts.smedium);
    show(hardText, counts.fhard, counts.shard);
}
void BountyLeaderboardItem::OnClickUser() {
    auto popup = HoveringPopups::User();
    // The member decides which popup is meant. A row that showed a family before may still hold it
    // in _f, which does no harm because member is looked at first.
    member ? popup->Init(member->id, member->name, true, true) : popup->Init("", _f->squadId, _f->name, true);
    popup->Open(HoveringPopups::Touch());
}
