/*
 * Shows how long the player must wait before donating again, and ends the wait for gold. Time and
 * price are worked out from the stored end date on each frame. The button first needs agreement to
 * the price, then asks the server; on success the donation record is replaced, the gold taken and
 * the donations window refreshed.
 */
#include "game/alliance/UIWindowPerkDonationCooldown.h"

#include "game/alliance/UIWindowFamilyDonations.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/data/player/PlayerRecords.h"
#include "game/economy/resources/CashManager.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/rules/Prices.h"
#include "game/ui/localization/Words.h"

FIELDS(UIWindowPerkDonationCooldown_ResetDonationTimeoutResponse, goldToRemove)
FIELDS(UIWindowPerkDonationCooldown, BASE(UIWindow))
FIELDS(UIDonationCooldownView, BASE(UIView), textTime, textPrice)
OPERATIONS(UIDonationCooldownView, OnButtonLiftLimits)

static int SecondsLeft() {
    auto given = Player::Current()->squadDonations;
    return given ? int(TimeUtility::SecondsUntil(given->timeout_end_date)) : 0;
}
static int Price() { return TimeUtility::SecondsToGold(SecondsLeft(), GoldConversionType::donationCoolDown); }

void UIDonationCooldownView::OnFrame() {
    textTime->SetText(Words("w_donationLimitTime", TimeUtility::SecondsToReadableTime(SecondsLeft())));
    textPrice->SetText(Price());
}
static void OnLifted(HandledNetworkResponse& answer) {
    if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage());
    Player::Current()->squadDonations = New<FamilyPerkDonations>();
    // The sum comes from the server's reply, as the price on screen may have changed since the
    // press.
    CashManager::PayWithCash(answer.GetData<UIWindowPerkDonationCooldown::ResetDonationTimeoutResponse>().goldToRemove,
                             ResourceType::Gold);
    GameUI::GetWindow<UIWindowFamilyDonations>()->Refresh();
}
void UIDonationCooldownView::OnButtonLiftLimits() {
    // A yes runs the whole method again, so the price is worked out anew; a no ends it.
    std::function<void(bool)> again = Bound(this, [this](bool yes) { yes ? OnButtonLiftLimits() : void(); });
    if (!CashManager::Agrees({.price = Price()}, again)) return;
    // The reply may come after the view is gone. The player's records are updated all the same,
    // but going back needs a view that is still current.
    auto lifted = [view = Ref(this)](HandledNetworkResponse& answer) {
        OnLifted(answer);
        if (answer.IsSuccessfull && view && view->IsCurrent()) view->controller->GoBack();
    };
    Network::HandledRequest()->RequestResetDonationTimeout(Free(lifted));
}
