#include "game/events/kinds/UIPopupGatherEvent.h"

#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/live/LeaderboardLists.h"
#include "game/social/ChatMessage.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/ProgressBarWithReward.h"
#include "game/ui/widgets/ProgressBars.h"
#include "game/ui/windows/SimplePopups.h"

FIELDS(UIPopupGatherEvent, BASE(UIWindow))
FIELDS(UIGatherEventView, BASE(UIView), textEventDesc, textGatherHeader, textTotalGather, textEvent, iconEvent,
       iconEventUnknownHero, iconTotalGather, eventTimer, holderEventOn, holderEventOver, DefaultBack, BlueBack,
       RedBack, fadeLeft, fadeRight, fadeLooksForThisColor, stepsParent, _stepTemplate, _pimpLayoutGroup, _pimpBarRect,
       _pimpBar, listOfLeaderboardPlayers)
OPERATIONS(UIGatherEventView, Init, Refresh, OpenRewards, OnButtonGetEventLeaderboardUser)
FIELDS(UIGatherLeaders, BASE(Component), _scroll, _userHolder, _user)
FIELDS(UIGatherTopItem, BASE(Component), _player, _place, _value, _username, _valueIcon, _placeIcon, _bckg)
OPERATIONS(UIGatherTopItem, SetOutOfBounds, ShowInfo)
FIELDS(UIWindowEventLeaderboard, BASE(UIWindow))
FIELDS(UIEventLeaderboardView, BASE(UIView), _loadingScreen, _leaderContent, _textGather, _itemScrollRect)
OPERATIONS(UIEventLeaderboardView, LoadAndToggleContent, RefreshLeaderContent)

void UIPopupGatherEvent::Init(const Shared<EventDataModels_Event>& data, UIEventCard* _card) { UNBUILT; }
std::string UIPopupGatherEvent::OnCollectReward(int level) { return UNBUILT; }

void UIGatherEventView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIGatherEventView::Init() { UNBUILT; }
void UIGatherEventView::Refresh(bool doAnimation) { UNBUILT; }
void UIGatherEventView::OpenRewards() { UNBUILT; }
void UIGatherEventView::OnButtonGetEventLeaderboardUser() { UNBUILT; }
void UIGatherEventView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}

void UIGatherLeaders::Init(const Shared<ShowdownLeaderboardResponse>& data, Sprite* eventIcon, const Color& highlight,
                           int userValue, const std::string& leaderboardID) {
    UNBUILT;
}
Shared<ShowdownLeaderboardResponse_Item> UIGatherLeaders::GetUserData(int val) { return UNBUILT; }

void UIGatherTopItem::Init(int place, const Shared<ShowdownLeaderboardResponse_Item>& data, Sprite* icon,
                           const Color& highlight, const std::string& leaderboardID) {
    UNBUILT;
}
void UIGatherTopItem::ShowInfo() { UNBUILT; }

void UIWindowEventLeaderboard::Open(GatheringEventData* eventData,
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
