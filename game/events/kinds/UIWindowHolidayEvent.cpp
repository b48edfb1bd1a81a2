#include "game/events/kinds/UIWindowHolidayEvent.h"

#include "game/data/definitions/UIDatabase.h"
#include "game/events/kinds/RewardTrack.h"
#include "game/events/live/EventData.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowHolidayEvent, BASE(UIWindow))
OPERATIONS(UIWindowHolidayEvent, Refresh)
FIELDS(UIWindowHalloweenHoloEvent, BASE(UIWindowHolidayEvent))
FIELDS(UIHolidayEventView, BASE(UIView), eventHasEnded, rewardList, bigEventStatusText, purchasePremiumButton,
       _eventEndsIn, powerText, bigEventTitle, bigEventPremiumPrice, _leaders, _price, _availableBalls,
       _multiplierEffect, _redeemButton, _timeContainer, _localData, _popupTheme)
OPERATIONS(UIHolidayEventView, OpenRewards, OnRedeem, Redeem, BuyPremium, OpenLeadrboard, Refresh)
FIELDS(UIHalloweenHoloEventView, BASE(UIHolidayEventView))
FIELDS(UINewPlayerEventLeader, BASE(Component), _username, _avatar, _avatarFrame, _vipIcon, _vipValue)
OPERATIONS(UINewPlayerEventLeader, ShowDetails)
FIELDS(UIMultiplierEffect, BASE(Component), _glowCG, _text, _textCG)
OPERATIONS(UIMultiplierEffect, Init)

void UIWindowHolidayEvent::Init(const Shared<EventDataModels_Event>& event) { UNBUILT; }
void UIWindowHolidayEvent::Refresh(bool doAnimation) { UNBUILT; }

void UIWindowHalloweenHoloEvent::Refresh(bool doAnimation) { UNBUILT; }

void UIHolidayEventView::OpenRewards() { UNBUILT; }
void UIHolidayEventView::OnRedeem(int modifier) { UNBUILT; }
void UIHolidayEventView::OnButtonClaimRewards(int level, SceneObject* animationTarget) { UNBUILT; }
void UIHolidayEventView::Redeem() { UNBUILT; }
void UIHolidayEventView::BuyPremium() { UNBUILT; }
void UIHolidayEventView::OpenLeadrboard() { UNBUILT; }
void UIHolidayEventView::Refresh(bool doAnimation) { UNBUILT; }
void UIHolidayEventView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIHalloweenHoloEventView::OnButtonClaimRewards(int level, SceneObject* animationTarget) { UNBUILT; }

void UINewPlayerEventLeader::Init(const Shared<ShowdownLeaderboardResponse_Meta>& meta) { UNBUILT; }

void UIMultiplierEffect::Init(int amount) { UNBUILT; }
void UIMultiplierEffect::OnDisabled() { UNBUILT; }
