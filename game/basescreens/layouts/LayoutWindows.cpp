/*
 * Registers the fields, operations and popup types of the layout windows by name, and defines the
 * methods that their header doesn't define inline. Windows and their views are registered
 * separately, each with its base class. Where Back and Open are overridden, the base version runs
 * first.
 */
#include "game/basescreens/layouts/LayoutWindows.h"

#include "game/ui/widgets/UIGameButton.h"

// The names match the header's members exactly. Widgets are listed, while callbacks, level numbers
// and the builder data are not. OnBtnFinishEnterCodeClicked and OnLoad appear among the operations
// although their bodies sit in the header. The popup's types are listed in the order of their
// values, from Share to RemoveAll.
FIELDS(UIWindowLayoutEnterInfo, BASE(UIWindow))
FIELDS(UILayoutEnterInfoView, BASE(UIView), _iconQuestion, _inputCode, errObject, _txtErr, _btnEnterCode, _btnMinus,
       _btnPlus, _hqLevel, _secondTitle)
OPERATIONS(UILayoutEnterInfoView, OnBtnEnterClicked, OnBtnFinishEnterCodeClicked, Minus, Plus, OnInfoClick)
ENUM(UIWindowLayoutInfoPopup_Type, Share, Download, RemoveAll)
FIELDS(UIWindowLayoutInfoPopup, BASE(UIWindow))
FIELDS(UILayoutInfoView, BASE(UIView), _title, _info, _txtBtnCancle, _txtBtnAccept, _goContent, _buttonClose,
       _buttonShareAsLink, _buttonShareToAlliance, _buttonCancel, _buttonAccept, _containerRemove, _containerShare)
FIELDS(UIWindowLayoutWelcomeEdit, BASE(UIWindow))
FIELDS(UILayoutWelcomeEdit, BASE(UIView), _goContent)
OPERATIONS(UILayoutWelcomeEdit, Close)
FIELDS(UIWindowLayoutHelp, BASE(UIWindow))
FIELDS(UILayoutHelpView, BASE(UIView))
FIELDS(UIWindowLayoutEditor, BASE(UIWindow), layoutItems)
FIELDS(UiLayoutItem, BASE(Component), headerText)
OPERATIONS(UiLayoutItem, OnLoad, OnEdit, OnSave)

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
    // UIView::Back runs first. The finish button also arrives here, since
    // OnBtnFinishEnterCodeClicked just calls Back.
    UIView::Back();
    UNBUILT;
}

void UIWindowLayoutInfoPopup::Initialize(const std::string& title, const std::string& info, Type type,
                                         std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                                         std::function<void()> cbAction, const std::string& txtBtnCancle,
                                         const std::string& txtBtnAccept) {
    UNBUILT;
}

void UILayoutInfoView::Initialize(const std::string& title, const std::string& info, UIWindowLayoutInfoPopup_Type type,
                                  std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                                  std::function<void()> cbAction, const std::string& txtBtnCancle,
                                  const std::string& txtBtnAccept) {
    UNBUILT;
}

void UIWindowLayoutWelcomeEdit::Init(std::function<void()> cbClose) { UNBUILT; }

void UILayoutWelcomeEdit::Init(std::function<void()> cbClose) { UNBUILT; }
void UILayoutWelcomeEdit::Close() { UNBUILT; }

void UIWindowLayoutEditor::Open() {
    // The override keeps the normal opening of UIWindow and runs it before its own part.
    UIWindow::Open();
    UNBUILT;
}

void UiLayoutItem::OnEdit() { UNBUILT; }
void UiLayoutItem::OnSave() { UNBUILT; }
