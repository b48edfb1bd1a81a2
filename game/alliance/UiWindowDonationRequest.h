#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class ButtonRequestDonation;

// An item that the player would like to have more of.
class UiWindowDonationRequest : public UIWindow {
public:
    UiWindowDonationRequest() {
        viewAssetPath = "ui/alliance/UIDonationRequestView";
        _showResouceBar = false;
    }
};

class UIDonationRequestView : public UIView {
public:
    Ref<SceneObject> itemParent;
    Ref<ButtonRequestDonation> requestDonationItemTemplate;

    void OnOpen() override;
};
