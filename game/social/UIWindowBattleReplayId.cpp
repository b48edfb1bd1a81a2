#include "game/social/UIWindowBattleReplayId.h"

FIELDS(UIWindowBattleReplayId, BASE(UIWindow))
FIELDS(UIBattleReplayIdView, BASE(UIView), confirmButton, idInputField)
OPERATIONS(UIBattleReplayIdView, OnValueChanged, OnConfirmButton)
void UIBattleReplayIdView::OnValueChanged(const std::string& text) { UNBUILT; }
void UIBattleReplayIdView::OnConfirmButton() { UNBUILT; }
void UIBattleReplayIdView::OnCreated() {
    UIView::OnCreated();
    UNBUILT;
}
