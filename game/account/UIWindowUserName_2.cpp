/*
 * Runs the name dialog that also takes a promotion code. Typing in either field leads to Check,
 * which switches the accept button; OnAccept sends the name and SendCode the code. codeIsAsked and
 * nameWaits keep the two requests in order: an accept pressed while a code is under way is
 * remembered, and the code's answer calls OnAccept again. Answers may outlive the view, so the
 * callbacks hold a Ref and test it first.
 */
#include "game/account/UIWindowUserName_2.h"

#include "engine/platform/SignIn.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(UIUsername2View, BASE(UIView), nameInput, codeInput, titleTextUsername, textPromoCode, ButtonObj,
       ButtonPromotion)
OPERATIONS(UIUsername2View, OnAccept, FocusCode, SendCode)
FIELDS(UIWindowUserName_2, BASE(UIWindowUserName))

// The device's game service may know a name already.
static std::string KnownName() {
    auto user = engine::SignIn::Current(engine::SignInProvider::GameServices);
    return user ? Cut16(user->name, 0, 15) : "";
}

void UIUsername2View::OnOpen() {
    UIView::OnOpen();
    std::string code = Player::Current()->referral;
    codeIsAsked = false;
    nameInput->changed.Add(this, [this](const std::string&) { Check(); });
    nameInput->SetText(KnownName());
    Check();
    codeInput->changed.Add(this, [this](const std::string&) { Check(); });
    codeInput->Object()->SetActive(false);
    textPromoCode->SetText(code);
    // A player who has a code already sees it, but can't enter another.
    ButtonPromotion->SetInteractionState(code.empty(), code.empty() ? 1 : 0.5f);
    EventsManager::TellSystem("UsernameWindowOpened");
}
// Who has a name already may come for the code alone.
bool UIUsername2View::IsCodeAlone() const { return nameInput->Text().empty() && !codeInput->Text().empty(); }
void UIUsername2View::Check() {
    // A code alone is valid with the name left empty; otherwise a length mistake turns the button
    // off and goes along as the reason.
    std::string mistake = IsCodeAlone() ? "" : UIUsernameView::LengthMistake(UIUsernameView::NameIn(*nameInput));
    ButtonObj->SetInteractionState(mistake.empty(), mistake.empty() ? 1 : 0.5f, mistake);
}
void UIUsername2View::OnAccept() {
    std::string name = UIUsernameView::NameIn(*nameInput);
    std::string mistake = IsCodeAlone() ? "" : UIUsernameView::LengthMistake(name);
    if (!mistake.empty()) return SystemMessages::AddWarningMessage(mistake, true);
    bool hasCode = !Player::Current()->referral.empty();
    // SendCode sets codeIsAsked once the code has passed its checks, so a refused code ends here
    // with the window still open.
    if (IsCodeAlone() && !hasCode && !codeIsAsked) SendCode();
    nameWaits = codeIsAsked;  // the same press ended the code's field
    if (nameWaits) return;
    if (IsCodeAlone()) return hasCode ? controller->Back() : void();
    auto renamed = [view = Ref(this), name](HandledNetworkResponse& answer) {
        UIUsernameView::TakeName(answer, name);
        // By now the view may be gone or another one in front, and going back would then leave the
        // wrong screen.
        if (answer.IsSuccessfull && view && view->IsCurrent()) view->controller->Back();
    };
    Network::HandledRequest()->RequestChangeName(name, Free(renamed));
}

void UIUsername2View::FocusCode() {
    codeInput->Object()->SetActive(true);
    codeInput->Focus();
}
void UIUsername2View::SendCode() {
    std::string code = ToUpper(UIUsernameView::NameIn(*codeInput)), mistake = UIUsernameView::LengthMistake(code);
    if (code.empty()) return;  // left again: the mistake would speak of a name
    if (!mistake.empty()) return SystemMessages::AddWarningMessage(mistake, true);
    codeIsAsked = true;
    // Drops a press remembered from an earlier code that failed; OnAccept sets it again if pressed
    // during this request.
    nameWaits = false;
    auto taken = [view = Ref(this), code](HandledNetworkResponse& answer) {
        // Cleared before OnAccept is called below, which would otherwise go on waiting for this
        // code.
        if (view) view->codeIsAsked = false;
        if (!answer.IsSuccessfull) return SystemMessages::AddWarningMessage(answer.errorMessage(), true);
        Player::Current()->referral = code;
        SystemMessages::AddMessage(Words("promo_code_active"), true);
        if (!view) return;
        view->ShowTaken(code);
        bool isDone = !view->nameInput->Object()->IsActive();  // nothing else was asked for
        if (std::exchange(view->nameWaits, false) || isDone) view->OnAccept();
    };
    Network::HandledRequest()->RequestPromoCode(code, Free(taken));
}
void UIUsername2View::ShowTaken(const std::string& code) {
    textPromoCode->SetText(code);
    codeInput->Object()->SetActive(false);
    ButtonPromotion->SetInteractionState(false, 0.5f);
    if (auto& taken = controller->As<UIWindowUserName_2>()->codeTaken) taken();
}
