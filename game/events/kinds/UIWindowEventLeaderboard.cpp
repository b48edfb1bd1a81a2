#include "game/events/kinds/UIWindowEventLeaderboard.h"

FIELDS(UIGatherLeaders, _scroll, _userHolder, _user)
FIELDS(UIGatherTopItem, _player, _place, _value, _username, _valueIcon, _placeIcon, _bckg)
OPERATIONS(UIGatherTopItem, SetOutOfBounds, ShowInfo)
FIELDS(UIWindowEventLeaderboard, BASE(UIWindow))
FIELDS(UIEventLeaderboardView, BASE(UIView), _loadingScreen, _leaderContent, _textGather, _itemScrollRect)
OPERATIONS(UIEventLeaderboardView, LoadAndToggleContent, RefreshLeaderContent)

void UIGatherLeaders::Init(const Shared<ShowdownLeaderboardResponse>& data, Ptr<Sprite> eventIcon,
                           const Color& highlight, int userValue, const std::string& leaderboardID) {
    UNBUILT;
}
Shared<ShowdownLeaderboardResponse_Item> UIGatherLeaders::GetUserData(int val) { return UNBUILT; }

void UIGatherTopItem::Init(int place, const Shared<ShowdownLeaderboardResponse_Item>& data, Ptr<Sprite> icon,
                           const Color& highlight, const std::string& leaderboardID) {
    UNBUILT;
}
void UIGatherTopItem::ShowInfo() { UNBUILT; }

void UIWindowEventLeaderboard::Open(Ptr<GatheringEventData> eventData,
                                    const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue,
                                    PopupThemeType theme) {
    UNBUILT;
}

void UIEventLeaderboardView::Init(const Shared<ShowdownLeaderboardResponse>& preloadedData, int userValue,
                                  PopupThemeType theme) {
    UNBUILT;
}
void UIEventLeaderboardView::LoadAndToggleContent() { UNBUILT; }
void UIEventLeaderboardView::RefreshLeaderContent() { UNBUILT; }
void UIEventLeaderboardView::OnGetTopSquadsResponse(const HandledNetworkResponse& obj) { UNBUILT; }
