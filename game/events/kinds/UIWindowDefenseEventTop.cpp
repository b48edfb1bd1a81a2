#include "game/events/kinds/UIWindowDefenseEventTop.h"

FIELDS(DefenseLeaderboardResponse_Meta, name, flag, avatar, avatarFrame, vipLevel)
FIELDS(DefenseLeaderboardValue, time, wave)
FIELDS(DefenseLeaderboardResponse_Item, foreignId, meta, value)
FIELDS(DefenseLeaderboardResponse, items)
FIELDS(UIWindowDefenseEventTop, BASE(UIWindow))
FIELDS(UIDefenceEventLeadersView, BASE(UIView), tabs, _loadingScreen, _leaderContent, _itemParent, _itemTemplate)
OPERATIONS(UIDefenceEventLeadersView, Open, LoadAndToggleContent, RefreshLeaderContent, ClearItems)

void UIWindowDefenseEventTop::Open(int section) { UNBUILT; }

void UIDefenceEventLeadersView::Open(int section) { UNBUILT; }
void UIDefenceEventLeadersView::LoadAndToggleContent(int index) { UNBUILT; }
void UIDefenceEventLeadersView::RefreshLeaderContent() { UNBUILT; }
void UIDefenceEventLeadersView::PrepareLeaderboard(const Shared<DefenseLeaderboardResponse>& data) { UNBUILT; }
void UIDefenceEventLeadersView::Init(const List<Shared<DefenseLeaderboardResponse_Item>>& items) { UNBUILT; }
void UIDefenceEventLeadersView::ClearItems() { UNBUILT; }
void UIDefenceEventLeadersView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
