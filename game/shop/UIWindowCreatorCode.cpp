#include "game/shop/UIWindowCreatorCode.h"

#include "game/core/time/TimeHelper.h"

FIELDS(CreatorCode, code, startTime, expiredTime)
FIELDS(UICreatorCodeView, BASE(UIView), _objEnterCodeHolder, _inputCode, errObject, _txtErr, _btnEnterCode,
       _objAppliedCodeHolder, _txtFinishAppliedCode, _txtNoteAppliedCode, _isAppliedCode, _isExpiredCode, _strCode)
OPERATIONS(UICreatorCodeView, OnBtnEnterClicked)

bool CreatorCode::IsExpiredCode() const { return expiredTime < TimeHelper::GameTimestamp(); }
void UICreatorCodeView::Init(std::function<void(bool, bool, const std::string&)> doneCallback) { UNBUILT; }
void UICreatorCodeView::OnBtnEnterClicked() { UNBUILT; }
void UICreatorCodeView::Back() { UNBUILT; }

FIELDS(UIWindowCreatorCode, BASE(UIWindow))

void UIWindowCreatorCode::Close() {
    UIWindow::Close();
    UNBUILT;
}
