/*
 * Holds a popup's frame together: its colours, its top bar and the page it shows. The bar keeps a
 * stack of back actions, and its back button is visible as long as the stack holds one; with none
 * left, going back closes the window. The switcher closes one page before it opens the next.
 */
#include "game/ui/windows/PopupFrame.h"

#include "game/alliance/UIContainerBase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/ui/windows/UIWindow.h"

FIELDS(PopupReferences, _themeType, _theme, _topBanner, _containers)
FIELDS(UIBackgroundReferences, _edge, _baseImg, _base, _gradient, _themeType, _theme)
FIELDS(UITopPopupBar, _btnExit, _btnBack, _txtTitle)
OPERATIONS(UITopPopupBar, OnButtonExit, OnButtonBack)
FIELDS(UIContainerSwitcher)
FIELDS(UIOpenable, BASE(BaseBehaviour), _content)
OPERATIONS(UIOpenable, Open, Close, Toggle)
FIELDS(UIBackground, BASE(BaseBehaviour))
FIELDS(UITemplateViewUtil, _keyToToggleState)

void PopupReferences::SetTheme(PopupThemeType theme) { _theme = Database::UI()->GetThemeByType(theme); }
bool PopupReferences::ValidateTheme(PopupThemeType theme) {
    SetTheme(theme);
    return true;
}
void PopupReferences::OnCreated() {
    _topBanner = Object()->GetBelow<UITopPopupBar>(true);
    _containers = Object()->GetBelow<UIContainerSwitcher>(true);
}

// An unknown theme leaves the colours as they were, though `_theme` is then empty. The parts are
// optional, so each is tested.
void UIBackgroundReferences::SetTheme(BackgroundThemeType theme) {
    _theme = Database::UI()->GetBackgroundThemeByType(theme);
    if (!_theme) return;
    if (_edge) _edge->SetColor(_theme->edgeColor);
    if (_baseImg) _baseImg->SetColor(_theme->baseColor);
    if (_gradient) _gradient->SetColor(_theme->gradientColor);
}
bool UIBackgroundReferences::ValidateTheme(BackgroundThemeType theme) {
    SetTheme(theme);
    return true;
}
void UIBackgroundReferences::OnFirstFrame() {
    if (_theme && _baseImg) _baseImg->SetColor(_theme->baseColor);
}

// Nothing is stored for this: whether one can exit is read from the button itself, and a bar
// without that button says no.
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
void UITopPopupBar::OnButtonExit() { Object()->GetAbove<UIWindow>()->Close(); }
void UITopPopupBar::OnButtonBack() {
    if (backActions.empty()) return;
    // The action is taken off the stack before it runs, so one that adds a further step does not
    // lose it to the `pop`. It may also destroy the bar, hence the `self` reference, asked before
    // the button is touched again.
    auto action = std::move(backActions.top());
    backActions.pop();
    Ref<UITopPopupBar> self = this;
    action();
    if (self) SetCanBack(!backActions.empty());
}
void UITopPopupBar::AddBackAction(std::function<void()> action) {
    backActions.push(std::move(action));
    SetCanBack(true);
}
void UITopPopupBar::SetBackAction(std::function<void()> action) {
    ClearBackActions();
    AddBackAction(std::move(action));
}
void UITopPopupBar::ClearBackActions() {
    backActions = {};
    SetCanBack(false);
}
bool UITopPopupBar::OnSorvikBack() {
    // Noted beforehand, as running the last action empties the stack: with one action stacked the
    // answer is still true.
    bool goesBack = !backActions.empty();
    goesBack ? OnButtonBack() : OnButtonExit();
    return goesBack;
}

void UIContainerSwitcher::Close() {
    // `_current` stays set, so a later `Refresh` still reaches the closed page.
    if (_current) _current->Close();
}
void UIContainerSwitcher::Refresh() {
    if (_current) _current->Refresh();
}
// Without a page the old one closes and none follows. Asking for the page that is shown closes it
// and opens it again.
void UIContainerSwitcher::Change(Ptr<UIContainerBase> page) {
    Close();
    _current = page;
    if (page) page->Open();
}

void UIOpenable::Open() {
    // Asks for the content's own switch, not for that of its parents, so an opening under a hidden
    // parent is kept until the parent shows.
    if (_content && !_content->IsSelfActive()) _content->SetActive(true);
}
void UIOpenable::Close() {
    if (_content && _content->IsSelfActive()) _content->SetActive(false);
}
void UIOpenable::Toggle(bool flag) { flag ? Open() : Close(); }
