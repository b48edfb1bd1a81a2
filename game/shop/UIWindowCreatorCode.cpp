/*
 * Lets a player enter a creator's code, sends it to the server and shows how long it counts. The
 * window opens its view and hands it Finish as the callback. The view checks the text at every
 * change, sends it on a tap, and either shows the refusal or stores the code with the player and
 * switches to the applied panel. Leaving through Back reports the result to the window, which
 * closes and tells its caller.
 */
#include "game/shop/UIWindowCreatorCode.h"

#include "game/core/time/TimeHelper.h"
#include "game/core/time/TimeUtility.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/net/HandledNetworkAsyncRequests.h"
#include "game/net/Network.h"
#include "game/ui/localization/Languages.h"
#include "game/ui/localization/Words.h"
#include "game/ui/widgets/UIGameButton.h"

FIELDS(CreatorCode, code, startTime, expiredTime)
FIELDS(UICreatorCodeView, BASE(UIView), _objEnterCodeHolder, _inputCode, errObject, _txtErr, _btnEnterCode,
       _objAppliedCodeHolder, _txtFinishAppliedCode, _txtNoteAppliedCode)
OPERATIONS(UICreatorCodeView, OnBtnEnterClicked, OnBtnFinishEnterCodeClicked)
FIELDS(UIWindowCreatorCode, BASE(UIWindow))

bool CreatorCode::IsExpiredCode() const { return expiredTime < TimeHelper::GameTimestamp(); }

void UICreatorCodeView::Init(std::function<void(bool, bool, const std::string&)> doneCallback) {
    _doneCallback = std::move(doneCallback);
    _inputCode->SetTextSilently("");
    ShowError("");
    _btnEnterCode->SetInteractionState(false, 0.5f);
    _objEnterCodeHolder->SetActive(true);
    _objAppliedCodeHolder->SetActive(false);
    // Attached last, after the field was cleared and the error hidden, so a fresh form doesn't
    // greet the player with the error for an empty code.
    _inputCode->changed.Add(this, &UICreatorCodeView::Validate);
}

// An empty text hides the box.
void UICreatorCodeView::ShowError(const std::string& text) {
    _txtErr->SetText(text);
    errObject->SetActive(!text.empty());
}

bool UICreatorCodeView::Validate() {
    // Spaces alone count as empty. The button follows the same test, so it wakes with the first
    // real character.
    bool valid = !Trim(_inputCode->Text()).empty();
    ShowError(valid ? "" : Words("empty_creator_code_error"));
    _btnEnterCode->SetInteractionState(valid, valid ? 1 : 0.5f);
    return valid;
}

void UICreatorCodeView::OnBtnEnterClicked() {
    if (!Validate()) return;
    // The answer may come when the view is gone. The code is then still stored with the player,
    // and only the display is skipped.
    auto answered = [view = Ref(this)](HandledNetworkResponse& answer) {
        if (answer.IsSuccessfull) {
            auto applied = New<CreatorCode>(answer.GetData<CreatorCode>());
            Player::Current()->creatorCode = applied;
            if (view) view->ShowApplied(*applied);
        } else if (view) {
            view->ShowError(answer.errorMessage());
            // The refused text is still in the field, so the button sleeps until a change runs
            // Validate again.
            view->_btnEnterCode->SetInteractionState(false, 0.5f);
        }
    };
    Network::HandledRequest()->RequestAddCreatorCode(_inputCode->Text(), Free(answered));
}

void UICreatorCodeView::ShowApplied(const CreatorCode& applied) {
    // These three are kept for Back, which reports them when the player leaves.
    _isExpiredCode = applied.IsExpiredCode();
    _isAppliedCode = applied.IsAppliedCode();
    _strCode = applied.code;

    std::string finished = Words("finish_applied_creator_code");
    _txtFinishAppliedCode->SetText(Beside(finished, "<color=#0CA2DA>" + _strCode + "</color>"));
    int64_t seconds = TimeUtility::SecondsUntil(applied.expiredTime);
    _txtNoteAppliedCode->SetText(
        Words("finish_applied_creator_code_desc", TimeUtility::SecondsToReadableTime(seconds, 1, true)));
    _objAppliedCodeHolder->SetActive(true);
    _objEnterCodeHolder->SetActive(false);
}

void UICreatorCodeView::Back() {
    // Until ShowApplied has run, a new view reports false, false and an empty code, which tells
    // the caller that nothing was applied.
    if (_doneCallback) _doneCallback(_isAppliedCode, _isExpiredCode, _strCode);
    UIView::Back();
}

// ---- The window ----------------------------------------------------------------------------------------------------

UIWindowCreatorCode::UIWindowCreatorCode() {
    viewAssetPath = "ui/shop/UICreatorCodeView";
    _hierarchyPriority = 1;  // a popup
    _showResouceBar = false;
}

void UIWindowCreatorCode::Initialize(std::function<void(bool, bool, std::string)> doneCallback,
                                     std::function<void()> closeCallback) {
    this->doneCallback = std::move(doneCallback);
    this->closeCallback = std::move(closeCallback);
    // Comes before Init, which works on the view instance.
    Open();
    ViewInstance<UICreatorCodeView>()->Init(Bound(this, &UIWindowCreatorCode::Finish));
}

void UIWindowCreatorCode::Finish(bool applied, bool expired, const std::string& code) {
    // Calls the base Close on purpose: the override below would run closeCallback too, and the
    // caller would hear of one ending twice.
    UIWindow::Close();
    if (doneCallback) doneCallback(applied, expired, code);
}

void UIWindowCreatorCode::Close() {
    // Asked before closing, as the window is no longer open afterwards. A Close on a window that
    // is already shut therefore doesn't run closeCallback.
    bool wasOpen = isOpen();
    UIWindow::Close();
    if (wasOpen && closeCallback) closeCallback();
}
