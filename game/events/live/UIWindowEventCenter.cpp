#include "game/events/live/UIWindowEventCenter.h"

#include "game/data/definitions/UIDatabase.h"
#include "game/events/live/EventDataModels.h"
#include "game/ui/badges/NotificationTarget.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowEventCenter, BASE(UIWindow), skipMusicChange)
OPERATIONS(UIWindowEventCenter, OnOnSkipMusic)
FIELDS(UIEventCenterView, BASE(UIView), _cardParent, _cardTemplate, _dailyLoginCard, _videoContent)
OPERATIONS(UIEventCenterView, Init)
FIELDS(UIEventCard, _theme, _largeBanner, _smallBanner, _background, _backgroundWidthStretch, _effectParent, _title,
       _description, _button, _buttonLabel, _infoButton, _timer, _timerLabel, _notificationTarget, _badge, _badgeText,
       _content, _locked, _lockedText)
OPERATIONS(UIEventCard, OpenInfo, ShowInfo, OnTimerEnded)
FIELDS(UIEventCardCommandCenter, isSummerCard, _badge, _badgeText)
OPERATIONS(UIEventCardCommandCenter, Open, OnClick, OnInfo)
FIELDS(EventSwitch, eventID, showOnlyOnEvent, ChangeSprite, eventSprite, ChangeString, eventString)

void UIEventCenterView::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
void UIEventCenterView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
void UIEventCenterView::Init() { UNBUILT; }

void UIEventCard::Init(const Shared<EventDataModels_Event>& event) { UNBUILT; }
void UIEventCard::OpenInfo() { UNBUILT; }
void UIEventCard::ShowInfo() { UNBUILT; }
void UIEventCard::OnTimerEnded() { UNBUILT; }
bool UIEventCard::DidWeCollect(int level) const { return UNBUILT; }
std::string UIEventCard::OnCollectReward(int level) { return UNBUILT; }
void UIEventCard::OnDestroyed() { UNBUILT; }

void UIEventCardCommandCenter::Open() { UNBUILT; }
void UIEventCardCommandCenter::OnClick() { UNBUILT; }
void UIEventCardCommandCenter::OnInfo() { UNBUILT; }

void EventSwitch::OnCreated() { UNBUILT; }

std::string UIEventCard::EventKey() const { return _data->key; }
