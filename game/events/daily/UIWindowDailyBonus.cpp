/*
 * Drives a view that fades in, sends its window's request and blocks input behind the server wait
 * until the answer comes. The answer ends the wait, then either shows the error or stores the
 * bonuses and reveals the content. Closing ends the wait too, and fades the parts out before the
 * base class closes.
 */
#include "game/events/daily/UIWindowDailyBonus.h"

#include "game/core/hub/GameUI.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/NetworkAsyncHandler.h"
#include "game/ui/hud/UIGameBase.h"

FIELDS(DailyBonusItemData)
FIELDS(DailyBonusData, data)
FIELDS(UIWindowDailyBonus, BASE(UIWindow))
FIELDS(UIDailyBonusView, BASE(UIView), animatedUI, content)

void UIDailyBonusView::OnCreated() {
    UIView::OnCreated();
    if (content) content->SetActive(false);
}
void UIDailyBonusView::OnOpen() {
    UIView::OnOpen();
    for (auto& part : animatedUI) part->FadeIn();
    RequestData();
}
void UIDailyBonusView::RequestData() {
    const auto& request = As<UIWindowDailyBonus>(controller)->request;
    if (!request) return;  // nothing would end the wait
    Wait(true);
    request();
}
void UIDailyBonusView::Wait(bool on) {
    // Repeated calls do nothing, so closing after the answer doesn't hide the wait a second time.
    if (isWaiting == on) return;
    isWaiting = on;
    auto wait = GameUI::ServerWait();
    if (!wait) return;
    on ? wait->Show()->BlockInput() : wait->Hide()->EnableInput();
}
void UIDailyBonusView::OnDailyBonusRecieved(const HandledNetworkResponse& response) {
    Wait(false);
    if (!response.IsSuccessfull) return response.ShowErrorMessage();
    dailyBonusData = response.GetData<DailyBonusData>();
    content->SetActive(true);
}
void UIDailyBonusView::OnClose() {
    if (isLeaving) return;
    isLeaving = true;
    Wait(false);
    // The end of the first part's fade closes the view; if that part isn't shown, the view closes
    // at once.
    bool fades = !animatedUI.Empty() && animatedUI[0]->IsShown;
    for (int i = 1; i < animatedUI.Count(); i++) animatedUI[i]->FadeOut();
    if (!fades) return UIView::OnClose();
    animatedUI[0]->FadeOut([this] { UIView::OnClose(); });
}
