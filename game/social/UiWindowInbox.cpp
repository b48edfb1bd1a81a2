/*
 * Overrides that add nothing: each hands its call on to UIWindow.
 */
#include "game/social/UiWindowInbox.h"

FIELDS(UiWindowInbox, BASE(UIWindow))
void UiWindowInbox::Open() { UIWindow::Open(); }
void UiWindowInbox::Close() { UIWindow::Close(); }
bool UiWindowInbox::GoBack() { return UIWindow::GoBack(); }
