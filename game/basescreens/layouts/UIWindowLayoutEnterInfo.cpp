#include "game/basescreens/layouts/UIWindowLayoutEnterInfo.h"

FIELDS(UIWindowLayoutEnterInfo, BASE(UIWindow))
FIELDS(UILayoutEnterInfoView, BASE(UIView), _iconQuestion, _inputCode, errObject, _txtErr, _btnEnterCode, _btnMinus,
       _btnPlus, _hqLevel, _secondTitle)
OPERATIONS(UILayoutEnterInfoView, OnBtnEnterClicked, OnBtnFinishEnterCodeClicked, Minus, Plus, OnInfoClick)

void UIWindowLayoutEnterInfo::Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas,
                                         int minLevel, int hqLevel, int maxHqLevel,
                                         std::function<void(std::string, int)> doneCallback) {
    UNBUILT;
}

void UILayoutEnterInfoView::Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas,
                                       int minLevel, int hqLevel, int maxHqLevel,
                                       std::function<void(std::string, int)> doneCallback) {
    UNBUILT;
}
void UILayoutEnterInfoView::OnBtnEnterClicked() { UNBUILT; }
void UILayoutEnterInfoView::Minus() { UNBUILT; }
void UILayoutEnterInfoView::Plus() { UNBUILT; }
void UILayoutEnterInfoView::OnInfoClick() { UNBUILT; }
void UILayoutEnterInfoView::Back() {
    UIView::Back();
    UNBUILT;
}
