#include "game/events/kinds/UIWindowGemRollEvent.h"

#include "engine/sound/VideoPlayer.h"
#include "game/events/live/EventData.h"
#include "game/ui/widgets/Countdowns.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowGemRollEvent, BASE(UIWindow))
FIELDS(UIGemRollEventView, BASE(UIView), _localDataNormal, _title, _bestReward, _rollPrice, _remainingChances, _endTime,
       _newChanceTime, _rollButton, FreeText, ParentPriceContainer, bestRewardContainer1, bestRewardContainer2Christmas,
       _videoContainer, _videoImage, videoPlayer, _glow, _reward, _hideVideoAfter)
OPERATIONS(UIGemRollEventView, Refresh, Roll, ShowInfo, ShowChances, ReleaseCurrentTexture, OnDoTheMagic,
           HandleExternalInput)

void UIWindowGemRollEvent::Open() {
    UIWindow::Open();
    UNBUILT;
}

Ptr<GemRollEventData> UIGemRollEventView::_localData() const { return UNBUILT; }
bool UIGemRollEventView::IsSpecialEvent() const { return UNBUILT; }
std::string UIGemRollEventView::API() const { return UNBUILT; }
void UIGemRollEventView::Init(const Shared<EventDataModels_Event>& data) { UNBUILT; }
void UIGemRollEventView::Refresh() { UNBUILT; }
void UIGemRollEventView::SetRollButtonState(const Shared<GemRollItem>& rollData) { UNBUILT; }
void UIGemRollEventView::Roll() { UNBUILT; }
void UIGemRollEventView::OnGemRollResponse(const HandledNetworkResponse& obj) { UNBUILT; }
void UIGemRollEventView::ShowInfo() { UNBUILT; }
void UIGemRollEventView::ShowChances() { UNBUILT; }
void UIGemRollEventView::ReleaseCurrentTexture() { UNBUILT; }
void UIGemRollEventView::OnDoTheMagic() { UNBUILT; }
void UIGemRollEventView::HandleExternalInput(int receivedKeyCode) { UNBUILT; }
void UIGemRollEventView::OnClose() {
    UIView::OnClose();
    UNBUILT;
}
