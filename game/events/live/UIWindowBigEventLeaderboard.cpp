/*
 * Lists the members of the leaderboard's records, window and row for the FIELDS macro, and the
 * methods offered by name through OPERATIONS. The records form a tree: BigEventLeaders holds one
 * list of users and one of squads, a list holds items, and an item points to its meta. Opening,
 * refreshing and closing the window start with the same step of UIWindow. Players and families
 * share one kind of row, and the type of the record picks the overload.
 */
#include "game/events/live/UIWindowBigEventLeaderboard.h"

#include "game/ui/widgets/UITabs.h"

// The names here have to match the members in the header, so a member renamed there must be
// renamed here too. State that belongs to a running window, such as memberList or lastActiveTab,
// is not listed.
FIELDS(BigEventLeadersUserListItemMeta, name, avatarId, vipLevel, hasPremium)
FIELDS(BigEventLeadersUserListItem, foreignId, value, meta)
FIELDS(BigEventLeadersUsersList, type, items)
FIELDS(BigEventLeadersSquadListItemMeta, name, flag)
FIELDS(BigEventLeadersSquadListItem, foreignId, value, meta)
FIELDS(BigEventLeadersSquadList, type, items)
FIELDS(BigEventLeaders, users, squads)
FIELDS(UIWindowBigEventLeaderboard, BASE(UIWindow), MemberListParent, FamilyListParent, tabs, scrollRect, Title1,
       Title2, FamilyMemberListItem)
OPERATIONS(UIWindowBigEventLeaderboard, OnShowDataForCategory, GetDataAsync)
FIELDS(BigEventLeaderboardItem, textPosition, textUserName, resultValue, avatarContainer, iconAvatar, _rankGlow,
       familyFlag, _vipMinIcon, _vipValue)
OPERATIONS(BigEventLeaderboardItem, OnClickUser)

Ptr<UIWindowBigEventLeaderboard> UIWindowBigEventLeaderboard::Initialize(std::function<void()> getUsersData,
                                                                         std::function<void()> getAlliansesData,
                                                                         bool getUsers, const std::string& title1_1,
                                                                         const std::string& title1_2,
                                                                         const std::string& title2) {
    return UNBUILT;
}
void UIWindowBigEventLeaderboard::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBigEventLeaderboard::OnGetLeaderboardData(const HandledNetworkResponse& response) { UNBUILT; }
void UIWindowBigEventLeaderboard::OnShowDataForCategory(int category) { UNBUILT; }
void UIWindowBigEventLeaderboard::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    UNBUILT;
}
void UIWindowBigEventLeaderboard::Close() {
    UIWindow::Close();
    UNBUILT;
}
// The record's type chooses between this overload and the next: a user's item comes here, a
// squad's item goes there.
void UIWindowBigEventLeaderboard::SetDataToItem(Ptr<BigEventLeaderboardItem> row,
                                                const Shared<BigEventLeadersUserListItem>& item, int position) {
    UNBUILT;
}
void UIWindowBigEventLeaderboard::SetDataToItem(Ptr<BigEventLeaderboardItem> row,
                                                const Shared<BigEventLeadersSquadListItem>& item, int position) {
    UNBUILT;
}

void BigEventLeaderboardItem::Initialize(const Shared<BigEventLeadersUserListItem>& d, int position) { UNBUILT; }
void BigEventLeaderboardItem::Initialize(const Shared<BigEventLeadersSquadListItem>& f, int position) { UNBUILT; }
void BigEventLeaderboardItem::OnClickUser() { UNBUILT; }
