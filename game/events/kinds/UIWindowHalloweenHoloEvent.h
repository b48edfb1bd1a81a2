/*
 * Derives a window and a view from the holiday pair, with their own view asset and overrides for
 * refreshing and claiming.
 */
#pragma once
#include "game/events/kinds/UIWindowHolidayEvent.h"

class UIWindowHalloweenHoloEvent : public UIWindowHolidayEvent {
public:
    UIWindowHalloweenHoloEvent() { viewAssetPath = "ui/events/UIHalloweenHoloEventView"; }
    void Refresh(bool doAnimation) override;
};

class UIHalloweenHoloEventView : public UIHolidayEventView {
public:
    void OnButtonClaimRewards(int level, Ptr<SceneObject> animationTarget) override;
};
