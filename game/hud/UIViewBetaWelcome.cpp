/*
 * Lets three parts of the welcome page slide in when it opens, and closes it on Continue.
 */
#include "game/hud/UIViewBetaWelcome.h"

FIELDS(UIWindowBetaWelcome, BASE(UIWindow))
FIELDS(UIViewBetaWelcome, BASE(UIView), background, character, button)
OPERATIONS(UIViewBetaWelcome, Continue)

void UIViewBetaWelcome::Continue() { controller->Close(); }
void UIViewBetaWelcome::OnOpen() {
    UIView::OnOpen();
    auto slide = [](Ptr<UIRect> part, Vector2 from) {
        Vector2 place = part->AnchoredPosition();
        // The present place is kept as the goal before the part is moved 400 units off it.
        part->SetAnchoredPosition(place + from);
        Tweens::MoveAnchored(part, place, 0.25f).Easing(engine::Ease::BackOut);
    };
    slide(background, {0, 400});
    slide(character, {0, -400});
    slide(button, {400, 0});
}
