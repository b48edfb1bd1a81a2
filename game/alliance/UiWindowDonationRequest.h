#pragma once
#include "game/ui/windows/UIWindow.h"

class ButtonRequestDonation;

class UiWindowDonationRequest : public UIWindow {
public:
    Ref<SceneObject> itemParent;
    Ref<ButtonRequestDonation> requestDonationItemTemplate;

    UiWindowDonationRequest() { viewAssetPath = "ui/alliance/UiWindowDonationRequest"; }
    void Open() override;
};
