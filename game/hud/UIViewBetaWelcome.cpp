#include "game/hud/UIViewBetaWelcome.h"

#include "game/ui/windows/UIView.h"

FIELDS(UIViewBetaWelcome, BASE(UIView), background, character, button)
OPERATIONS(UIViewBetaWelcome, Continue)
void UIViewBetaWelcome::Continue() { UNBUILT; }
void UIViewBetaWelcome::OnOpen() {
    UIView::OnOpen();
    UNBUILT;
}
