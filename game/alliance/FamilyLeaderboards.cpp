/*
 * Binds the family leaderboard window, the top list of families and the window of best families to
 * the fields and operations they list by name. Leaderboard data is nested: success and data
 * outside, then a type with one entry for each category, then pairs of userId and value. FamilyTop
 * carries a current position and score beside its entries, while SquadTop has entries alone. Both
 * windows list UIWindow as their base, so its fields count as theirs too.
 */
#include "game/alliance/FamilyLeaderboards.h"

#include "game/alliance/FamilyInfoContainer.h"
#include "game/alliance/FamilyRecords.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/SeasonScreens.h"
#include "game/ui/widgets/UITabs.h"

// The order gives the filters their numbers, with none ahead of the real time spans. Inserting or
// moving a name changes the number of those after it, which matters wherever a filter travels as
// an int.
ENUM(LeaderboardTimeFilter, none, all_time, daily, weakly)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJsonDataUser, userId, value)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJsonData, type, family_experiance, donations, family_cash, help_requests)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJson, success, data)
FIELDS(UIwindowFamilyLeaderboard, BASE(UIWindow), memberParent, tabs, scroll, timeFilterTitle, timeFilterHolder,
       memberTemplate)
OPERATIONS(UIwindowFamilyLeaderboard, OnClickCategory, OnAddReputationMembers, OnAddRemainingMembers, OnClickTime)
FIELDS(FamilyTop, entries, currentPosition, currentScore)
FIELDS(UIFamilyTop, userItem, userItemHolder, textLocal, highlightGlobal, highlightLocal, seasonInfo, familyList)
OPERATIONS(UIFamilyTop, OnResetLeaderboard, OnShowGlobal, OnShowLocal)
FIELDS(SquadTop, entries)
FIELDS(UIWindowBestFamilies, BASE(UIWindow), itemParent, itemTemplate, familyInfoContainer)
OPERATIONS(UIWindowBestFamilies, OnButtonBestPlayers)

void UIwindowFamilyLeaderboard::Open() {
    // The base class opens first, so whatever follows works on a window that is already open.
    UIWindow::Open();
    UNBUILT;
}
void UIwindowFamilyLeaderboard::Close() {
    // Closing keeps the same order as opening: the base class goes first.
    UIWindow::Close();
    UNBUILT;
}
void UIwindowFamilyLeaderboard::OnLeaderboardRecieved(HandledNetworkResponse& answer) { UNBUILT; }
void UIwindowFamilyLeaderboard::OnShowDataByCategory(LeaderboardCategoryFilter categoryFilter, bool forceUpdate) {
    UNBUILT;
}
void UIwindowFamilyLeaderboard::OnShowDataByTime(LeaderboardTimeFilter timeFilter, bool forceUpdate) { UNBUILT; }
void UIwindowFamilyLeaderboard::SetFilterTitle(int value) { UNBUILT; }
void UIwindowFamilyLeaderboard::CleanMemory() { UNBUILT; }
void UIwindowFamilyLeaderboard::OnAddReputationMembers() { UNBUILT; }
void UIwindowFamilyLeaderboard::OnAddMember(LeaderboardCategoryFilter filter,
                                            const Shared<UIwindowFamilyLeaderboard_LeaderboardJsonDataUser>& user) {
    UNBUILT;
}
void UIwindowFamilyLeaderboard::OnAddRemainingMembers() { UNBUILT; }
void UIwindowFamilyLeaderboard::OnClickTime(int value) { UNBUILT; }

void UIFamilyTop::OnShowGlobal() { UNBUILT; }
void UIFamilyTop::OnShowLocal() { UNBUILT; }
void UIFamilyTop::Init(const Shared<FamilyTop>& data) { UNBUILT; }
void UIFamilyTop::CheckForUserEntry(const Shared<FamilyTop>& board) { UNBUILT; }
void UIFamilyTop::Refresh() { UNBUILT; }
void UIFamilyTop::OnLateFrame() { UNBUILT; }

// The method has to return a bool, so UNBUILT is used here as an expression; in the other methods
// of this file it is a statement.
bool UIWindowBestFamilies::GoBack() { return UNBUILT; }
void UIWindowBestFamilies::LoadSquadTop(const std::string& json) { UNBUILT; }
void UIWindowBestFamilies::SetSquadTopData() { UNBUILT; }
void UIWindowBestFamilies::OnSquadDataReceived(HandledNetworkResponse& answer) { UNBUILT; }
void UIWindowBestFamilies::OnButtonBestPlayers() { UNBUILT; }
