#include "game/alliance/UIWindowPerkDonationCooldown.h"

FIELDS(UIWindowPerkDonationCooldown_ResetDonationTimeoutResponse, status, goldToRemove, gold)
FIELDS(UIWindowPerkDonationCooldown, BASE(UIWindow), textTime, textPrice)
OPERATIONS(UIWindowPerkDonationCooldown, OnButtonLiftLimits)

void UIWindowPerkDonationCooldown::OnFrame() { UNBUILT; }
void UIWindowPerkDonationCooldown::OnButtonLiftLimits() { UNBUILT; }
void UIWindowPerkDonationCooldown::OnResponse(HandledNetworkResponse& answer) { UNBUILT; }
