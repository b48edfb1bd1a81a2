#include "game/events/kinds/UIWindowBigEvent.h"

#include "game/data/definitions/InAppPurchaseData.h"
#include "game/events/kinds/RewardTrack.h"
#include "game/events/kinds/UIWindowHolidayEvent.h"
#include "game/events/live/EventData.h"
#include "game/events/live/EventDataModels.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(BigEventStructureUpdateStructure, key, totalValue, lastLevel, value, claimed, levels)
FIELDS(UIWindowBigEvent, BASE(UIWindow))
FIELDS(UINewPlayerEventEventView, BASE(UIView), eventHasEnded, rewardList, bigEventStatusText, purchasePremiumTitle,
       purchasePremiumButton, _eventEndsIn, powerText, bigEventTitle, bigEventPremiumPrice, _leaders, _price,
       _localData, _inAppPurchaseData)
OPERATIONS(UINewPlayerEventEventView, BuyPremium, OpenRewards, OpenLeadrboard, Refresh)
FIELDS(BigEventStructure, key, title, description, prepStartDate, startDate, endDate, removeDate, trackedValue,
       premiumPassPrice, hasPremium, totalValue, rewards)
FIELDS(UIBigEvent, BASE(UIGameButton), simpleTimer, title)
OPERATIONS(UIBigEvent, OnTimerEnded)

void UIWindowBigEvent::Init(const Shared<EventDataModels_Event>& event) { UNBUILT; }
void UIWindowBigEvent::OnUpdateReceived(const Json& json) { UNBUILT; }

void UINewPlayerEventEventView::BuyPremium() { UNBUILT; }
void UINewPlayerEventEventView::OpenRewards() { UNBUILT; }
void UINewPlayerEventEventView::OpenLeadrboard() { UNBUILT; }
void UINewPlayerEventEventView::OnButtonClaimRewards(int level, Ptr<SceneObject> target) { UNBUILT; }
void UINewPlayerEventEventView::Refresh(bool doAnimation) { UNBUILT; }
void UINewPlayerEventEventView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UINewPlayerEventEventView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UINewPlayerEventEventView::OnFrame() { UNBUILT; }

bool BigEventStructure::ShouldShowOnMainUI() const { return UNBUILT; }
bool BigEventStructure::HasStarted() const { return UNBUILT; }
bool BigEventStructure::HasEnded() const { return UNBUILT; }

void UIBigEvent::Initialize(bool state, const Shared<BigEventStructure>& bigEvent) { UNBUILT; }
void UIBigEvent::OnTimerEnded() { UNBUILT; }
