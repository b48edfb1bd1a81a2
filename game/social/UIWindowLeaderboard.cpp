#include "game/social/UIWindowLeaderboard.h"

#include "game/events/live/LeaderboardLists.h"
#include "game/events/live/LeaderboardRows.h"
#include "game/social/UILeagues.h"
#include "game/ui/hud/UIGameBase.h"
#include "game/ui/widgets/UITabs.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(PlayerLeaderboardFamilyData, id, name, flag, level)
FIELDS(PlayerLeaderboardData, id, level, division_id, league_id, position, name, squad, attacksWon, defenseWon, power,
       stars, banner, avatar, avatarFrame, vipLevel, hasPremium, rank)
FIELDS(PlayerLeaderboard, data, currentPosition)
FIELDS(UIWindowLeaderboard, BASE(UIWindow))
OPERATIONS(UIWindowLeaderboard, RefreshPlayerContent, RefreshFamilyContent)
FIELDS(UILeaderboardView, BASE(UIView), animatedUI, tabs, _loadingScreen, _familyContent, _playerContent, _leagues,
       SectionBackgrounds)
OPERATIONS(UILeaderboardView, LoadAndToggleContent, RefreshPlayerContent, RefreshFamilyContent, ShowLoadingScreen,
           DoShow)
FIELDS(UIPlayerTop, _userEntryHolder, _userEntry, _textLocal, holderGlobalActive, holderLocalActive, _rank1, _rank2,
       _rank3, _seasonRewards, ScrollListSize, leaderFastScroll, _valueToShow, currentLeaderType)
OPERATIONS(UIPlayerTop, OnResetLeaderboard, OnShowGlobal, OnShowLocal, EnableMaxHeight)

void UIWindowLeaderboard::Open(int section) {
    Open();
    if (auto shown = ViewInstance<UILeaderboardView>()) shown->Open(section);
}
void UIWindowLeaderboard::RefreshPlayerContent(const std::string& boardType) {
    if (auto shown = ViewInstance<UILeaderboardView>()) shown->RefreshPlayerContent(boardType);
}
void UIWindowLeaderboard::RefreshFamilyContent(const std::string& boardType) {
    if (auto shown = ViewInstance<UILeaderboardView>()) shown->RefreshFamilyContent(boardType);
}
void UILeaderboardView::Open(int section) { UNBUILT; }
void UILeaderboardView::LoadAndToggleContent(int index) { UNBUILT; }
void UILeaderboardView::RefreshPlayerContent(const std::string& boardType) { UNBUILT; }
void UILeaderboardView::RefreshFamilyContent(const std::string& boardType) { UNBUILT; }
void UILeaderboardView::ShowLoadingScreen() { UNBUILT; }
void UILeaderboardView::DoShow() { UNBUILT; }
void UILeaderboardView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIPlayerTop::OnResetLeaderboard() { UNBUILT; }
void UIPlayerTop::OnShowGlobal() { UNBUILT; }
void UIPlayerTop::OnShowLocal() { UNBUILT; }
void UIPlayerTop::Init(const Shared<PlayerLeaderboard>& board, const std::string& valueToShow) { UNBUILT; }
void UIPlayerTop::CheckForUserEntry(const Shared<PlayerLeaderboard>& board) { UNBUILT; }
void UIPlayerTop::EnableMaxHeight(bool toggle) { UNBUILT; }
