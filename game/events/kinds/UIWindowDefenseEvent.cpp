#include "game/events/kinds/UIWindowDefenseEvent.h"

FIELDS(RewardResponseJson_Item, item, amount)
FIELDS(RewardResponseJson, item)
FIELDS(UIWindowDefenseEvent, BASE(UIWindow))
OPERATIONS(UIWindowDefenseEvent, ResetInit)
FIELDS(UIDefenseEventView, BASE(UIView), ClassicBackground, WideBackground, heloweenBack, defenseEventTokens, _title,
       tokenAmount, challangePrice, bestWave, timeSurvived, _progress, _timer, _timerAlternative, _freeTokenTitle,
       _freeTokenTimer, challangeButton, _allianceTop, _userAllinace, _instantiatedSteps)
OPERATIONS(UIDefenseEventView, OnChallange, OnAddToken, ShowRefill, OnRefill1, OnRefill2, OnRefill3, OnFreeTokenReady,
           ClaimReward, OpenInfo, OpenRewards, OpenLeaderboard, Refresh, RequestLeaders)
FIELDS(UIDefenseEventProgressStep, item, collectButton, _activeDot, tick, _checkpoint, target, currentColor, Back,
       itemCanvasGroup)
OPERATIONS(UIDefenseEventProgressStep, OnCollect)
FIELDS(UIDefenseTopItem, BASE(UITopItem), _waves, _avatar, _avatarFrame)

void UIWindowDefenseEvent::Init(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> localData) { UNBUILT; }
void UIWindowDefenseEvent::Open() {
    UIWindow::Open();
    UNBUILT;
}
void UIWindowDefenseEvent::OnSoftOpen() {
    UIWindow::OnSoftOpen();
    UNBUILT;
}
void UIWindowDefenseEvent::ResetInit() { UNBUILT; }

std::string UIDefenseEventView::API() const { return UNBUILT; }
void UIDefenseEventView::Init(const Shared<EventDataModels_Event>& data, Ptr<DefenseEventData> localData) { UNBUILT; }
void UIDefenseEventView::OnChallange() { UNBUILT; }
void UIDefenseEventView::OnAddToken() { UNBUILT; }
void UIDefenseEventView::ShowRefill() { UNBUILT; }
void UIDefenseEventView::OnRefill1() { UNBUILT; }
void UIDefenseEventView::OnRefill2() { UNBUILT; }
void UIDefenseEventView::OnRefill3() { UNBUILT; }
void UIDefenseEventView::OnFreeTokenReady() { UNBUILT; }
void UIDefenseEventView::ClaimReward(int wave) { UNBUILT; }
void UIDefenseEventView::OpenInfo() { UNBUILT; }
void UIDefenseEventView::OpenRewards() { UNBUILT; }
void UIDefenseEventView::OpenLeaderboard() { UNBUILT; }
void UIDefenseEventView::Refresh() { UNBUILT; }
void UIDefenseEventView::RequestLeaders() { UNBUILT; }

void UIDefenseEventProgressStep::Init(const Shared<DefenseEventRewards>& localData,
                                      const Shared<EventDataModels::DefenseEventMetaRewards>& serverData, int progress,
                                      int index) {
    UNBUILT;
}
void UIDefenseEventProgressStep::OnCollect() { UNBUILT; }

void UIDefenseTopItem::Init(int place, const std::string& title, int value, const std::string& avatar,
                            const std::string& frame, const std::string& playerId, int seconds, int waves,
                            bool usePlus) {
    UNBUILT;
}
