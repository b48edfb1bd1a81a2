#include "game/ui/widgets/UITabs.h"

FIELDS(UITabButton, BASE(UIGameButton), _background, secondaryAssets, _imgDecorTop, _icon, _highlightImg, _groupGrid,
       _noticeTab, _iconSelected, _iconDeselected, _isChangeColorIcon, _isChangeColorBackgroundPress, buttonSelected,
       buttonPassive, _styleType, offsetSelection, defaultIconPosition, iconOffsetAmount, textOffsetAmount,
       offsetAnimTime, offsetAnimCurve)
FIELDS(UITabs, tabLocation, showInactive, autoInitTabClick, _buttons, _usePanels, _hideByCanvasGroup, _panels,
       _useTitlePanels, _titlePanels, _buttonTypes, activeTabAtStart)
FIELDS(UITabGroup)
FIELDS(UITabBase, _txtTitle, _txtNum, _imgBackground, OnClickAction)
OPERATIONS(UITabBase, OnClick)

void UITabButton::ChangeStyle() { UNBUILT; }
void UITabButton::ResetStyle() { UNBUILT; }
void UITabButton::SetVisualState(ButtonState state) {
    UIGameButton::SetVisualState(state);
    SetStyle(state == ButtonState::Selected ? buttonSelected : buttonPassive);
}
bool UITabButton::ValidateStyle(TabButtonStyle_Type style) {
    SetStyle(style);
    return true;
}
void UITabButton::SetStyle(TabButtonStyle_Type styleType) { UNBUILT; }
void UITabButton::OverrideSlectionStateAssets(ButtonState state, TabButtonStyle_Type style) {
    if (state == ButtonState::Deselected) buttonPassive = style;
    if (state == ButtonState::Selected) buttonSelected = style;
}
void UITabButton::OnSetButtonVisual(TabButtonStyle_Type selectedType, TabButtonStyle_Type passiveType) {
    buttonSelected = selectedType;
    buttonPassive = passiveType;
    SetStyle(_selectedActive ? selectedType : passiveType);
}
void UITabButton::SetNoticeTabVisual(bool isActive) {
    if (_noticeTab) _noticeTab->SetActive(isActive);
}
void UITabButton::OnFirstFrame() { UNBUILT; }
void UITabButton::OnFrame() { UIGameButton::OnFrame(); }
void UITabButton::OnDestroyed() { UNBUILT; }

void UITabs::SetActiveTabByIndex(int index, bool highlightSelection) { UNBUILT; }
Ptr<UITabButton> UITabs::GetTabByIndex(int index) const {
    return index >= 0 && index < _buttons.Count() ? _buttons[index].Get() : nullptr;
}
Ptr<SceneObject> UITabs::GetActiveTabAtStart() const {
    return activeTabAtStart >= 0 && activeTabAtStart < _panels.Count() ? _panels[activeTabAtStart].Get() : nullptr;
}
void UITabs::OnManageButtonByType(int index, bool visible) { _buttons[index]->Object()->SetActive(visible); }
void UITabs::OnManageButtonByType(const std::string& type, bool visible, bool ignoreInactive) { UNBUILT; }
void UITabs::OnEnabled() { UNBUILT; }
void UITabs::OnDisabled() { UNBUILT; }
void UITabs::OnTabClicked(Ptr<UIGameButton> button) { UNBUILT; }

void UITabGroup::AddTab(int id, Ptr<IUITab> tab) { UNBUILT; }
void UITabGroup::ActivateTab(int id) { UNBUILT; }
void UITabGroup::OnActivateTab(int id) { UNBUILT; }
void UITabGroup::OnTabChanged() {
    if (OnTabActivatedAction) OnTabActivatedAction(_currentTab);
}
void UITabGroup::ClearAll() { UNBUILT; }

void UITabBase::Init(int id, const std::string& title, const std::string& num) {
    _id = id;
    _txtTitle->SetText(title);
    _txtNum->SetText(num);
}
void UITabBase::SetActiveState(bool active) {
    _imgBackground->SetAlpha(active ? 1 : 0);
    _txtTitle->SetColor(active ? Color::Black : Color::White);
}
void UITabBase::OnClick() { _parent->ActivateTab(_id); }
