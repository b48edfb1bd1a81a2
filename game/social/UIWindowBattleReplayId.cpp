/*
 * Turns a pasted text into a shared battle. Its second part asks the server for the battle, and a
 * good answer closes this window and opens the info window with the sharer's id and the battle.
 */
#include "game/social/UIWindowBattleReplayId.h"

#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/social/UIWindowBattleReplayInfo.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIWindowBattleReplayId, BASE(UIWindow))
FIELDS(UIBattleReplayIdView, BASE(UIView), confirmButton, idInputField)
OPERATIONS(UIBattleReplayIdView, OnConfirmButton)

void UIBattleReplayIdView::OnCreated() {
    UIView::OnCreated();
    idInputField->changed.Add(this, &UIBattleReplayIdView::OnValueChanged);
    // Nothing has been typed yet, so the handler is called by hand to start with the button
    // disabled.
    OnValueChanged("");
}
void UIBattleReplayIdView::OnValueChanged(const std::string& text) {
    confirmButton->SetInteractionState(!text.empty(), 0.5f);
}

void UIBattleReplayIdView::OnConfirmButton() {
    auto parts = Split(Trim(idInputField->Text()), '|');
    // "u1|b2" gives the sharer "u1" and the battle "b2". A text without "|" gives one part and
    // ends in the warning, with no request.
    if (parts.Count() < 2) return SystemMessages::AddWarningMessage(Words("warning_replayNope"));
    auto onAnswer = [this, sharer = parts[0]](HandledNetworkResponse& answer) {
        if (!answer.IsSuccessfull) return SystemMessages::AddMessage(answer.errorMessage());
        auto battle = New<BattleReplayInfo>(answer.GetData<BattleReplayInfo>());
        controller->Close();
        auto window = GameUI::OpenWindow<UIWindowBattleReplayInfo>();
        if (auto view = window->ViewInstance<UIBattleReplayInfoView>()) view->Show(sharer, battle);
    };
    Network::HandledRequest()->RequestReplayUrl(parts[1], Bound(this, onAnswer));
}
