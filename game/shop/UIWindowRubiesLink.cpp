/*
 * Leads from the ruby offer to linking an account or on to the battle selection, and on closing
 * stores a moment one week ahead if the toggle is set.
 */
#include "game/shop/UIWindowRubiesLink.h"

#include "game/account/UIWindowLinkToSocial.h"
#include "game/core/hub/GameUI.h"
#include "game/core/time/TimeHelper.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/ui/widgets/SmallButtons.h"
#include "game/worldentry/selection/UIWindowBattleSelection.h"

FIELDS(UIWindowRubiesLink, BASE(UIWindow))
FIELDS(UIRubiesLinkView, BASE(UIView), toggleReminder)
OPERATIONS(UIRubiesLinkView, Link, Dismiss)

static constexpr int64_t Week = 7 * 24 * 3600 * 1000;

void UIRubiesLinkView::OnClose() {
    UIView::OnClose();
    // Read on closing, so the toggle counts whether Link, Dismiss or something else closed the
    // view.
    if (toggleReminder->Value())
        Player::Current()->SetDynamicVariableValue("LINK_FOR_RUBIES_REMINDER",
                                                   ToText(TimeHelper::GameTimestamp() + Week));
}
void UIRubiesLinkView::Link() {
    GameUI::GetWindow<UIWindowLinkToSocial>()->Initialize(true);
    controller->Close();
}
void UIRubiesLinkView::Dismiss() {
    GameUI::OpenWindow<UIWindowBattleSelection>();
    controller->Close();
}
