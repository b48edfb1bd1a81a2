#include "game/alliance/UIwindowFamilyLeaderboard.h"

ENUM(LeaderboardTimeFilter, none, all_time, daily, weakly)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJsonDataUser, userId, value)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJsonData, type, family_experiance, donations, family_cash, help_requests)
FIELDS(UIwindowFamilyLeaderboard_LeaderboardJson, success, data)
FIELDS(UIwindowFamilyLeaderboard, BASE(UIWindow), memberParent, tabs, scroll, timeFilterTitle, timeFilterHolder,
       memberTemplate)
OPERATIONS(UIwindowFamilyLeaderboard, OnClickCategory, OnAddReputationMembers, OnAddRemainingMembers, OnClickTime)

void UIwindowFamilyLeaderboard::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIwindowFamilyLeaderboard::Close() {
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
