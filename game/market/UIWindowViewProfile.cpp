#include "game/market/UIWindowViewProfile.h"

#include "engine/platform/Clipboard.h"
#include "engine/ui/Chart.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/util/GameUtility.h"
#include "game/market/MarketRecords.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/AvatarManager.h"
#include "game/ui/localization/LocalizationManager.h"

FIELDS(UIWindowViewProfile, BASE(UIWindow))
FIELDS(UIViewProfile, BASE(UIView), imgIcon, txtUsername, txtAddress, txtTotalItemOwned, txtPercent, chart)
OPERATIONS(UIViewProfile, OnCopyAddress)

void UIViewProfile::OnOpen() {
    UIView::OnOpen();
    ShowChart();
    auto owner = controller->As<UIWindowViewProfile>()->owner;
    if (!owner) return;
    AvatarManager::OnSetAvatar(imgIcon, owner->avatar);
    txtUsername->SetText(owner->username);
    txtAddress->SetText(owner->walletAddress);
    txtTotalItemOwned->SetText(GameUtility::NumberToString(owner->count.Long()));
    txtPercent->SetText(Format("{0:0.##}%", owner->pc.Double()));
}
void UIViewProfile::ShowChart() {
    constexpr int Days = 7;
    Network::HandledRequest()->GetMarketStatistics("CHART_VOLUME", Days, Bound(this, &UIViewProfile::OnVolume));
}
void UIViewProfile::OnVolume(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return answer.ShowRawErrorMessage();
    auto days = answer.GetData<ChartResponse>().results;
    for (int i = 0; i < days.Count(); i++) chart->AddPoint("volume", i, double(days[i]->value));
}
void UIViewProfile::OnCopyAddress() {
    engine::Clipboard::SetText(txtAddress->Text());
    SystemMessages::AddMessage(LocalizationManager::GetLocalizedValue("copied"));
}
