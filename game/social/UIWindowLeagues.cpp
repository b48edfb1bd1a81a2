/*
 * Passes opening and later changes on to the UILeagues part below the view, if a view exists.
 */
#include "game/social/UIWindowLeagues.h"

#include "game/social/UILeagues.h"

FIELDS(UIWindowLeagues, BASE(UIWindow))
void UIWindowLeagues::Open() {
    UIWindow::Open();
    if (view) view->Object()->GetBelow<UILeagues>()->Init();
}
void UIWindowLeagues::RefreshForChanges() {
    if (view) view->Object()->GetBelow<UILeagues>()->Refresh();
}
