#include "game/ui/windows/PopupFrame.h"

#include "game/data/definitions/UIDatabase.h"
FIELDS(PopupReferences, _themeType, _theme, _topBanner, _containers)
FIELDS(UIBackgroundReferences, _edge, _baseImg, _base, _gradient, _themeType)
FIELDS(UITopPopupBar, _btnExit, _btnBack, _txtTitle)
OPERATIONS(UITopPopupBar, OnButtonExit, OnButtonBack)
FIELDS(UIContainerSwitcher)
FIELDS(UIOpenable, BASE(BaseBehaviour), _content)
OPERATIONS(UIOpenable, Open, Close, Toggle)
FIELDS(UIBackground, BASE(BaseBehaviour))
FIELDS(UITemplateViewUtil, _keyToToggleState)

void PopupReferences::SetTheme(PopupThemeType theme) { UNBUILT; }
bool PopupReferences::ValidateTheme(PopupThemeType theme) {
    SetTheme(theme);
    return true;
}
void PopupReferences::OnCreated() {
    _topBanner = Object()->GetBelow<UITopPopupBar>(true);
    _containers = Object()->GetBelow<UIContainerSwitcher>(true);
}

void UIBackgroundReferences::SetTheme(BackgroundThemeType theme) { UNBUILT; }
bool UIBackgroundReferences::ValidateTheme(BackgroundThemeType theme) {
    SetTheme(theme);
    return true;
}
void UIBackgroundReferences::OnFirstFrame() { UNBUILT; }

bool UITopPopupBar::CanExit() const { return _btnExit && _btnExit->Object()->IsActive(); }
void UITopPopupBar::SetCanExit(bool can) {
    if (_btnExit) _btnExit->Object()->SetActive(can);
}
bool UITopPopupBar::CanBack() const { return _btnBack && _btnBack->Object()->IsActive(); }
void UITopPopupBar::SetCanBack(bool can) {
    if (_btnBack) _btnBack->Object()->SetActive(can);
}
std::string UITopPopupBar::Title() const { return _txtTitle->Text(); }
void UITopPopupBar::SetTitle(const std::string& title) { _txtTitle->SetText(title); }
void UITopPopupBar::OnButtonExit() { UNBUILT; }
void UITopPopupBar::OnButtonBack() { UNBUILT; }
void UITopPopupBar::AddBackAction(std::function<void()> action) { UNBUILT; }
void UITopPopupBar::SetBackAction(std::function<void()> action) { UNBUILT; }
void UITopPopupBar::ClearBackActions() { UNBUILT; }
bool UITopPopupBar::OnSorvikBack() { return UNBUILT; }

void UIContainerSwitcher::Close() { UNBUILT; }
void UIContainerSwitcher::Refresh() { UNBUILT; }
void UIContainerSwitcher::Change(Ptr<UIContainerBase> page) { UNBUILT; }

void UIOpenable::Open() {
    if (_content && !_content->IsSelfActive()) _content->SetActive(true);
}
void UIOpenable::Close() {
    if (_content && _content->IsSelfActive()) _content->SetActive(false);
}
void UIOpenable::Toggle(bool flag) { flag ? Open() : Close(); }
