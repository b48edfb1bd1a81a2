/*
 * Registers the Halloween window and view as extensions of the holiday pair, with no fields of
 * their own.
 */
#include "game/events/kinds/UIWindowHalloweenHoloEvent.h"

#include "game/events/kinds/UIWindowHolidayEvent.h"

FIELDS(UIWindowHalloweenHoloEvent, BASE(UIWindowHolidayEvent))
FIELDS(UIHalloweenHoloEventView, BASE(UIHolidayEventView))

void UIWindowHalloweenHoloEvent::Refresh(bool doAnimation) { UNBUILT; }

void UIHalloweenHoloEventView::OnButtonClaimRewards(int level, Ptr<SceneObject> animationTarget) { UNBUILT; }
