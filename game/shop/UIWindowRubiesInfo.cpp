/*
 * Shows how many rubies can still be won today and when the count resets, then tells the server
 * that the popup was seen.
 */
#include "game/shop/UIWindowRubiesInfo.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/util/TextHelpers.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/Countdowns.h"

FIELDS(UIWindowRubiesInfo_Data, amount, dailyLimit, resetIn, showPopup)
FIELDS(UIWindowRubiesInfo, BASE(UIWindow))
FIELDS(UIRubiesInfoView, BASE(UIView), textLimit, textTime)

void UIWindowRubiesInfo::Open(const Shared<UIWindowRubiesInfo_Data>& data) {
    if (!data->showPopup) return;
    Open();
    auto shown = ViewInstance<UIRubiesInfoView>();
    // With a limit of 50 and 30 won, 20 are left; from 50 won on, the text says that the limit is
    // reached.
    const int left = data->dailyLimit - data->amount;
    shown->textLimit->SetText(left > 0 ? Words("ruby_limit", ToText(left)) : Words("ruby_limit_reached"));
    shown->textTime->Initialize(TimeHelper::GameTimestamp() + data->resetIn);
    Network::Connector()->Send("MarkBattleRubyPopupSeen");
}
