/*
 * Declares the window for the wait between donations, its view with time and price, and the reply
 * that names the gold to take.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct HandledNetworkResponse;

struct UIWindowPerkDonationCooldown_ResetDonationTimeoutResponse {
    int goldToRemove = 0;
};

// Who has given enough to the privileges rests, or pays to go on.
class UIWindowPerkDonationCooldown : public UIWindow {
public:
    using ResetDonationTimeoutResponse = UIWindowPerkDonationCooldown_ResetDonationTimeoutResponse;

    UIWindowPerkDonationCooldown() {
        viewAssetPath = "ui/alliance/UIDonationCooldownView";
        _hierarchyPriority = 1;
    }
};

class UIDonationCooldownView : public UIView {
public:
    Ref<Label> textTime, textPrice;

    // Time and price are refreshed together, as both depend on the seconds left.
    void OnFrame() override;
    void OnButtonLiftLimits();
};
