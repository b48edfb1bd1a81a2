#include "game/events/live/UIWindowBountyLeaderboard.h"

FIELDS(UIFamilyBountiesLeadersView, BASE(UIView), scroll, weeklyParent, allTimeParent, familyParent, tabs, memberTitle,
       familyTitle, weeklyLabel, itemTemplate, userScoreHolder, userScoreItem, emptyPanel, contentHolder)
OPERATIONS(UIFamilyBountiesLeadersView, OnShowDataForCategory)

void UIFamilyBountiesLeadersView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIFamilyBountiesLeadersView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIFamilyBountiesLeadersView::OnShowDataForCategory(int category) { UNBUILT; }
void UIFamilyBountiesLeadersView::ShowData() { UNBUILT; }
void UIFamilyBountiesLeadersView::UpdateData() { UNBUILT; }
void UIFamilyBountiesLeadersView::ActivateFamilyStuff(int index) { UNBUILT; }
Shared<UIWindowBountyLeaderboard_LeaderboardJsonData> UIFamilyBountiesLeadersView::GetLeaderBoardData(
    const std::string& type) const {
    return UNBUILT;
}
Shared<UIWindowBountyLeaderboard_LeaderboardFamilyJsonData> UIFamilyBountiesLeadersView::GetLeaderBoardFamilyData(
    const std::string& type) const {
    return UNBUILT;
}
void UIFamilyBountiesLeadersView::CheckIfHaveAnyRecord() { UNBUILT; }
void UIFamilyBountiesLeadersView::SetDataToItem(
    Ptr<BountyLeaderboardItem> row, const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& entry,
    int index, bool showStarted) {
    UNBUILT;
}
void UIFamilyBountiesLeadersView::SetDataToItem(
    Ptr<BountyLeaderboardItem> row, const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& entry,
    int index, bool usePlus) {
    UNBUILT;
}

FIELDS(UIWindowBountyLeaderboard_BountyLeaderboardMemberData, userId, seasy, smedium, shard, feasy, fmedium, fhard)
FIELDS(UIWindowBountyLeaderboard_BountyLeaderboardFamilyData, squadId, name, flag, seasy, smedium, shard, feasy,
       fmedium, fhard)
FIELDS(UIWindowBountyLeaderboard_LeaderboardJsonData, type, members)
FIELDS(UIWindowBountyLeaderboard_LeaderboardFamilyJsonData, type, squads)
FIELDS(UIWindowBountyLeaderboard_BountyLeaderboardJson, success, data, data_global)
FIELDS(UIWindowBountyLeaderboard, BASE(UIWindow))
OPERATIONS(UIWindowBountyLeaderboard, GetDataAsync)
FIELDS(BountyLeaderboardItem, textPosition, textUserName, textUserRankName, avatarContainer, iconAvatar,
       iconAvatarFrame, holderBadge, rankBackground, rankBadge, familyFlag, easyText, mediumText, hardText,
       flagPosition_Family, flagPosition_User)
OPERATIONS(BountyLeaderboardItem, OnUpdateRankStuff, OnClickUser)

void UIWindowBountyLeaderboard::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowBountyLeaderboard::GetDataAsync() { UNBUILT; }
void UIWindowBountyLeaderboard::RefreshForChanges() {
    UIWindow::RefreshForChanges();
    UNBUILT;
}
void UIWindowBountyLeaderboard::Close() {
    UIWindow::Close();
    UNBUILT;
}

void BountyLeaderboardItem::Initialize(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardMemberData>& d,
                                       int position, bool showStarted, bool usePlus) {
    UNBUILT;
}
void BountyLeaderboardItem::InitializeTwo(const Shared<UIWindowBountyLeaderboard_BountyLeaderboardFamilyData>& f,
                                          int position, bool usePlus) {
    UNBUILT;
}
void BountyLeaderboardItem::OnUpdateRankStuff(int rank) { UNBUILT; }
void BountyLeaderboardItem::OnClickUser() { UNBUILT; }
