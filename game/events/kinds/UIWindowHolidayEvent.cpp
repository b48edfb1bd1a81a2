#include "game/events/kinds/UIWindowHolidayEvent.h"

FIELDS(UIWindowHolidayEvent, BASE(UIWindow))
OPERATIONS(UIWindowHolidayEvent, Refresh)
FIELDS(UIHolidayEventView, BASE(UIView), eventHasEnded, rewardList, bigEventStatusText, purchasePremiumButton,
       _eventEndsIn, powerText, bigEventTitle, bigEventPremiumPrice, _leaders, _price, _availableBalls,
       _multiplierEffect, _redeemButton, _timeContainer, _localData, _popupTheme)
OPERATIONS(UIHolidayEventView, OpenRewards, OnRedeem, Redeem, BuyPremium, OpenLeadrboard, Refresh)
FIELDS(UIMultiplierEffect, _glowCG, _text, _textCG)
OPERATIONS(UIMultiplierEffect, Init)

void UIWindowHolidayEvent::Init(const Shared<EventDataModels_Event>& event) { UNBUILT; }
void UIWindowHolidayEvent::Refresh(bool doAnimation) { UNBUILT; }

void UIHolidayEventView::OpenRewards() { UNBUILT; }
void UIHolidayEventView::OnRedeem(int modifier) { UNBUILT; }
void UIHolidayEventView::OnButtonClaimRewards(int level, Ptr<SceneObject> animationTarget) { UNBUILT; }
void UIHolidayEventView::Redeem() { UNBUILT; }
void UIHolidayEventView::BuyPremium() { UNBUILT; }
void UIHolidayEventView::OpenLeadrboard() { UNBUILT; }
void UIHolidayEventView::Refresh(bool doAnimation) { UNBUILT; }
void UIHolidayEventView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}

void UIMultiplierEffect::Init(int amount) { UNBUILT; }
void UIMultiplierEffect::OnDisabled() { UNBUILT; }
