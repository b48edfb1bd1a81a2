/*
 * Shows the delivery's tier and its remaining time as reported by the DeliveryArea in the scene.
 * Open hooks this window to the area's value callback, each reported value updates the timer, and
 * Close unhooks it.
 */
#include "game/basescreens/layouts/UIWindowDeliveryInfo.h"

#include "game/core/time/TimeUtility.h"
#include "game/core/util/GameUtility.h"
#include "game/ui/localization/Words.h"
#include "game/worldentry/districts/DeliveryArea.h"

FIELDS(UIWindowDeliveryInfo, BASE(UIWindow), _timerCaption, _tierCaption, _expireCaption)

void UIWindowDeliveryInfo::InitView(Ptr<UIView> view) {
    auto find = [&](const char* name) {
        auto node = view->Object()->FindBelow(name);
        // A missing node gives a null label instead of a crash.
        return node ? node->Get<Label>() : nullptr;
    };
    _timerCaption = find("timerCaption");
    _tierCaption = find("tierCaption");
    _expireCaption = find("expireCaption");
}
void UIWindowDeliveryInfo::Open(int tier) {
    auto area = SceneObject::FindAny<DeliveryArea>();
    // Without a delivery area there is nothing to count, so the window doesn't open.
    if (!area) return;
    UIWindow::Open();
    GameUtility::SafeText(_timerCaption, "");
    GameUtility::SafeText(_expireCaption, "");
    GameUtility::SafeText(_tierCaption, Words("delivery_tier", tier));
    area->OnDeliveryValueChanged = Bound(this, &UIWindowDeliveryInfo::OnTimeLeftChanged);
}
void UIWindowDeliveryInfo::OnTimeLeftChanged(float seconds) {
    // Fractions are cut off: 59.9 seconds count as 59.
    GameUtility::SafeText(_timerCaption, TimeUtility::SecondsToReadableTime(int64_t(seconds), 3));
    if (seconds <= 0) Close();
}
void UIWindowDeliveryInfo::Close() {
    // Asked before the base Close, while isOpen still tells whether this window was showing.
    // Closing a window that isn't open leaves the area's callback alone.
    if (auto area = SceneObject::FindAny<DeliveryArea>(); area && isOpen()) area->OnDeliveryValueChanged = {};
    UIWindow::Close();
}
