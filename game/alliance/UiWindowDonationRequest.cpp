#include "game/alliance/UiWindowDonationRequest.h"

FIELDS(UiWindowDonationRequest, BASE(UIWindow), itemParent, requestDonationItemTemplate)

void UiWindowDonationRequest::Open() {
    UIWindow::Open();
    UNBUILT;
}
