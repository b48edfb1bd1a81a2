/*
 * Passes changes on to the profile panel inside the view, if open.
 */
#include "game/hud/UIWindowStatistics.h"

#include "game/hud/UIProfileOverview.h"

FIELDS(UIWindowStatistics, BASE(UIWindow))

void UIWindowStatistics::RefreshForChanges() {
    if (view) view->Object()->GetBelow<UIProfileOverview>()->Refresh();
}
