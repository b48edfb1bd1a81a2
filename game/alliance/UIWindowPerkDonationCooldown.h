#pragma once
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;

struct UIWindowPerkDonationCooldown_ResetDonationTimeoutResponse {
    bool status = false;
    int goldToRemove = 0, gold = 0;
};
class UIWindowPerkDonationCooldown : public UIWindow {
public:
    using ResetDonationTimeoutResponse = UIWindowPerkDonationCooldown_ResetDonationTimeoutResponse;

    Ref<Label> textTime, textPrice;

    UIWindowPerkDonationCooldown() { viewAssetPath = "ui/alliance/UIWindowPerkDonationCooldown"; }
    void OnFrame() override;
    void OnButtonLiftLimits();
    void OnResponse(HandledNetworkResponse& answer);
};
