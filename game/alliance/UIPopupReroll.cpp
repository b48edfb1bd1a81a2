/*
 * Asks whether to pay the price of another roll and reports yes or no to a callback.
 */
#include "game/alliance/UIPopupReroll.h"

#include "game/alliance/AllianceRoles.h"
#include "game/alliance/FamilyInfo.h"
#include "game/core/util/GameUtility.h"
#include "game/data/player/Player.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIPopupReroll, BASE(UIWindow))
FIELDS(UIRerollView, BASE(UIView), why, textCost, buttonGame)
OPERATIONS(UIRerollView, OnButtonOk)

void UIPopupReroll::Open(int cost, std::function<void(bool)> callback) {
    // Stored before Open(), because OnOpen reads the cost from here.
    this->cost = cost;
    onCallback = std::move(callback);
    Open();
}
void UIPopupReroll::Answer(bool yes) {
    // Emptying the member first means that a second Answer, even one made from inside the
    // callback, finds nothing to call. UIWindow::Close is named explicitly because this class's
    // own Close leads back here.
    auto answer = std::exchange(onCallback, {});
    UIWindow::Close();
    if (answer) answer(yes);
}
void UIPopupReroll::Close() { Answer(false); }

void UIRerollView::OnOpen() {
    UIView::OnOpen();
    why->SetText(Words("roll_again_desc", GameUtility::NumberToString(Player::Family()->goldCoins)));
    textCost->SetText(GameUtility::NumberToString(As<UIPopupReroll>(controller)->cost));
    bool may = AllianceRoles::canEditFamilySettings();
    buttonGame->SetInteractionState(may, may ? 1 : 0.5f, may ? "" : Words("error_rights1"));
}
