#include "game/events/kinds/UIPopupGatherEvent.h"

FIELDS(UIPopupGatherEvent, BASE(UIWindow))
FIELDS(UIGatherEventView, BASE(UIView), textEventDesc, textGatherHeader, textTotalGather, textEvent, iconEvent,
       iconEventUnknownHero, iconTotalGather, eventTimer, holderEventOn, holderEventOver, DefaultBack, BlueBack,
       RedBack, fadeLeft, fadeRight, fadeLooksForThisColor, stepsParent, _stepTemplate, _pimpLayoutGroup, _pimpBarRect,
       _pimpBar, listOfLeaderboardPlayers)
OPERATIONS(UIGatherEventView, Init, Refresh, OpenRewards, OnButtonGetEventLeaderboardUser)

void UIPopupGatherEvent::Init(const Shared<EventDataModels_Event>& data, Ptr<UIEventCard> _card) { UNBUILT; }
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
