/*
 * Paints tab buttons, switches the panels of a strip by index, and keeps one tab chosen in a group
 * that goes by ids. A click on a strip's button comes in through OnClicked; the strip then sets
 * the state of its buttons, shows the panel with the same index and tells OnTabChange. A button
 * turns its state into a style type, and SetStyle turns that into colours, icon and slide. In a
 * group, a tab's OnClick calls its parent, which switches the old tab off before the new one on.
 */
#include "game/ui/widgets/UITabs.h"

#include "engine/motion/Animator.h"
#include "engine/ui/Theme.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/UIDatabase.h"
#include "game/economy/purchases/StoreInappPurchase.h"
#include "game/tutorial/Tutorial.h"

FIELDS(UITabButton, BASE(UIGameButton), _background, secondaryAssets, _imgDecorTop, _icon, _highlightImg, _groupGrid,
       _noticeTab, _iconSelected, _iconDeselected, _isChangeColorIcon, _isChangeColorBackgroundPress, buttonSelected,
       buttonPassive, _styleType, offsetSelection, defaultIconPosition, iconOffsetAmount, textOffsetAmount,
       offsetAnimTime, offsetAnimCurve)
FIELDS(UITabs, tabLocation, showInactive, autoInitTabClick, _buttons, _usePanels, _hideByCanvasGroup, _panels,
       _useTitlePanels, _titlePanels, _buttonTypes, activeTabAtStart)
FIELDS(UITabGroup)
FIELDS(UITabBase, _txtTitle, _txtNum, _imgBackground, OnClickAction)
OPERATIONS(UITabBase, OnClick)

static void Paint(UITabButton& tab, const Color& plate, const Color& light, const Color& text) {
    if (!tab._background) return;  // the theme dresses it
    tab._background->SetColor(plate);
    if (tab._highlightImg) tab._highlightImg->SetColor(light);
    if (tab.mainText) tab.mainText->SetColor(text);
}
// Without a sprite for this state the icon keeps the picture it has.
static void ShowIcon(UITabButton& tab, bool selected) {
    Ptr<Sprite> sprite = selected ? tab._iconSelected : tab._iconDeselected;
    if (tab._icon && sprite) tab._icon->SetSprite(sprite);
}

// The header only declares the enum, so its named values can be given only here, where the
// definition is known.
UITabButton::UITabButton() {
    buttonSelected = TabButtonStyle_Type::Selected;
    buttonPassive = TabButtonStyle_Type::Deselected;
}

void UITabButton::ChangeStyle() {
    if (!_style) return;
    // The plate is about to take the outline colour, on which text of the same colour would
    // vanish; such text takes the background colour instead.
    bool hidden = _style->textColor == _style->outlineColor;
    if (_isChangeColorBackgroundPress)
        Paint(*this, _style->outlineColor, _style->backgroundColor,
              hidden ? _style->backgroundColor : _style->textColor);
    ShowIcon(*this, _style->type == buttonSelected);
}
// Undoes ChangeStyle: plate and highlight share the background colour again, which makes the
// highlight blend in.
void UITabButton::ResetStyle() {
    if (!_style) return;
    Paint(*this, _style->backgroundColor, _style->backgroundColor, _style->textColor);
    ShowIcon(*this, _style->type == buttonSelected);
}
// Default and Claimable count as passive here, just like Deselected.
void UITabButton::SetVisualState(ButtonState state) {
    UIGameButton::SetVisualState(state);
    SetStyle(state == ButtonState::Selected ? buttonSelected : buttonPassive);
}
bool UITabButton::ValidateStyle(TabButtonStyle_Type style) {
    SetStyle(style);
    if (mainText) mainText->Redraw();
    return true;
}

// Applies a style and remembers it. Without a database, or without an entry for the type, _style
// becomes null, and ChangeStyle and ResetStyle then do nothing.
void UITabButton::SetStyle(TabButtonStyle_Type styleType) {
    bool changed = styleType != _styleType;
    _styleType = styleType;
    // Derived from the type alone, so the chosen and the passive type have to differ for the two
    // states to be told apart.
    _selectedActive = styleType == buttonSelected;
    if (auto animator = changed && _icon ? _icon->Get<engine::Animator>() : nullptr)
        animator->SetInt("AnimState", styleType == TabButtonStyle_Type::Selected);

    // None is remembered as the type, but the colours and _style of the previous type stay.
    if (styleType == TabButtonStyle_Type::None) return;
    if (!_background) engine::Theme::Dress(Object(), _selectedActive ? "tabChosen" : "tab");
    Ptr<UIDatabase> styles = Database::Instance ? Database::UI() : nullptr;
    _style = styles ? styles->GetTabButtonStyleByType(styleType) : nullptr;
    if (!_style) return;
    ResetStyle();
    ShowIcon(*this, _selectedActive);
    if (_icon && _isChangeColorIcon) _icon->SetColor(_style->textColor);
    for (auto& asset : secondaryAssets)
        if (asset) asset->SetColor(_style->outlineColor);
    if (_imgDecorTop) {
        _imgDecorTop->SetColor(_selectedActive ? Color(0.055f, 0.083f, 0.141f, 0.5f)
                                               : _style->outlineColor.WithAlpha(0.4f));
        _imgDecorTop->Rect()->SetAnchoredPosition({0, _selectedActive ? 6.0f : 8.0f});
    }
    if (_groupGrid) _groupGrid->SetActive(_selectedActive);
    // The strip sets the state of its buttons at each switch; only a button whose type really
    // changed may slide.
    if (changed && offsetSelection) StartSlide();
}

// Prepares the slide that OnFrame carries out. Before the first frame the rectangles are not
// known, so a tab styled earlier does not slide.
void UITabButton::StartSlide() {
    if (!_textRect || !_iconRect) return;
    // Both ends start at the resting place, then one is moved by the offset. With an icon offset
    // of 25, a chosen tab slides from x to x + 25, and one that loses the choice from x + 25 back
    // to x.
    _currentIconPos = _targetIconPos = defaultIconPosition;
    _currentTextPos = _targetTextPos = _defaultTextPosition;
    (_selectedActive ? _targetIconPos : _currentIconPos) += iconOffsetAmount;
    (_selectedActive ? _targetTextPos : _currentTextPos) += textOffsetAmount;
    _offsetTimeStamp = Time::UnscaledNow() + offsetAnimTime;
}
void UITabButton::OnFirstFrame() {
    UIGameButton::OnFirstFrame();
    _textRect = mainText ? mainText->Rect() : nullptr;
    _iconRect = _icon ? _icon->Rect() : nullptr;
    // The text's resting place is read from the layout before any slide has moved it; the icon's
    // is a field of its own.
    if (_textRect) _defaultTextPosition = _textRect->AnchoredPosition();
}
void UITabButton::OnFrame() {
    UIGameButton::OnFrame();
    if (_offsetTimeStamp == 0 || !_textRect || !_iconRect) return;
    float left = std::max(_offsetTimeStamp - float(Time::UnscaledNow()), 0.0f);
    if (left == 0) _offsetTimeStamp = 0;  // after a long frame, too, it ends in its place
    // With a duration of 0.5 and 0.125 seconds left, the curve is read at 0.75. The clamp keeps a
    // curve that overshoots from carrying the title past its ends.
    float part = Clamp01(offsetAnimCurve.At(1 - left / offsetAnimTime));
    _textRect->SetAnchoredPosition(Lerp(_currentTextPos, _targetTextPos, part));
    _iconRect->SetAnchoredPosition(Lerp(_currentIconPos, _targetIconPos, part));
}

// Only stores the type; the button shows it at the next SetVisualState. Other states are ignored.
void UITabButton::OverrideSlectionStateAssets(ButtonState state, TabButtonStyle_Type style) {
    if (state == ButtonState::Deselected) buttonPassive = style;
    if (state == ButtonState::Selected) buttonSelected = style;
}
// Unlike OverrideSlectionStateAssets, this repaints at once, in the state the tab is in now.
void UITabButton::OnSetButtonVisual(TabButtonStyle_Type selectedType, TabButtonStyle_Type passiveType) {
    buttonSelected = selectedType;
    buttonPassive = passiveType;
    SetStyle(_selectedActive ? selectedType : passiveType);
}
void UITabButton::SetNoticeTabVisual(bool isActive) {
    if (_noticeTab) _noticeTab->SetActive(isActive);
}

// ---- The strip -----------------------------------------------------------------------------------------------------

static void ShowGroup(CanvasGroup& group, bool shown) {
    group.SetAlpha(shown ? 1 : 0);
    group.SetTouchable(shown);
}

// With canvas groups a hidden panel stays active and only turns transparent and untouchable.
// Showing it also activates it, in case it was inactive from the start.
void UITabs::ShowPanel(int index, bool shown) {
    Ptr<CanvasGroup> group = _hideByCanvasGroup ? _tabCanvasGroups.Get(index) : nullptr;
    if (group) ShowGroup(*group, shown);
    if (!_panels[index]) return;
    if (!_hideByCanvasGroup)
        _panels[index]->SetActive(shown);
    else if (shown)
        _panels[index]->SetActive(true);
}

// Choosing the current tab again repeats everything, OnTabChange included. An index that fits no
// tab, such as -1, deselects every button and hides the panels in use.
void UITabs::SetActiveTabByIndex(int index, bool highlightSelection) {
    _currTabIndex = index;
    for (int i = 0; i < _buttons.Count(); i++) {
        if (!_buttons[i]) continue;
        _buttons[i]->SetVisualState(i == index ? UIGameButton::ButtonState::Selected
                                               : UIGameButton::ButtonState::Deselected);
        // Placeholders are palest even when chosen: 0.1, against 1 for the chosen tab and 0.5 for
        // the others.
        if (highlightSelection) _buttons[i]->SetAlpha(IsPlaceholderTab(i) ? 0.1f : i == index ? 1 : 0.5f);
    }
    for (int i = 0; _usePanels && i < _panels.Count(); i++) ShowPanel(i, i == index);
    // Told last, so the listener finds buttons and panels already switched.
    if (OnTabChange) OnTabChange(_currTabIndex);
    StoreInappPurchase::TellInteraction();
}
Ptr<UITabButton> UITabs::GetTabByIndex(int index) const {
    return index >= 0 && index < _buttons.Count() ? _buttons[index].Get() : nullptr;
}
// Gives the panel, not the button. OnEnabled sets the index back to 0 after using it, so from then
// on this is the first panel.
Ptr<SceneObject> UITabs::GetActiveTabAtStart() const {
    return activeTabAtStart >= 0 && activeTabAtStart < _panels.Count() ? _panels[activeTabAtStart].Get() : nullptr;
}

// The caller must pass the index of an existing button; the overload by type checks that first.
void UITabs::OnManageButtonByType(int index, bool visible) { _buttons[index]->Object()->SetActive(visible); }
void UITabs::OnManageButtonByType(const std::string& type, bool visible, bool ignoreInactive) {
    int index = _buttonTypes.IndexOf(type);
    // Covers both an unknown type, whose index is out of range, and an empty slot.
    if (!GetTabByIndex(index)) return;
    // With showInactive a hidden tab is kept active and listed as a placeholder; ignoreInactive
    // makes it disappear for this call all the same.
    bool placeholder = showInactive && !ignoreInactive;
    if (visible)
        listOfPlaceholders.Remove(index);
    else if (placeholder && !IsPlaceholderTab(index))
        listOfPlaceholders.Add(index);
    OnManageButtonByType(index, visible || placeholder);
}

// Wires the clicks and opens the starting tab. Without autoInitTabClick none of this happens, and
// the owner has to call SetActiveTabByIndex.
void UITabs::OnEnabled() {
    if (!autoInitTabClick) return;
    for (auto& button : _buttons)
        if (button) button->OnClicked.AddOnce(this, &UITabs::OnTabClicked);
    // The groups must exist before the first switch, because ShowPanel looks them up.
    for (int i = 0; _usePanels && _hideByCanvasGroup && i < _panels.Count(); i++) {
        if (!_panels[i]) continue;
        _tabCanvasGroups.Set(i, _panels[i]->Need<CanvasGroup>());
        ShowGroup(*_tabCanvasGroups[i], false);
    }
    SetActiveTabByIndex(activeTabAtStart);
    // The starting tab counts once; the next time the strip is enabled it opens tab 0 unless
    // another is set.
    activeTabAtStart = 0;
}
void UITabs::OnDisabled() {
    for (auto& button : _buttons)
        if (button) button->OnClicked.Remove(this, &UITabs::OnTabClicked);
}
void UITabs::OnTabClicked(Ptr<UIGameButton> button) {
    // OnClicked is heard apart from the button's own action, so the tutorial is asked here as
    // well; if it refuses, the chosen tab stays.
    if (!button->IsInteractable() || !Tutorial::CanInvoke(button->elementId)) return;
    for (int i = 0; i < _buttons.Count(); i++)
        if (_buttons[i] == button) return SetActiveTabByIndex(i);
}

// ---- Tabs by id ----------------------------------------------------------------------------------------------------

void UITabGroup::AddTab(int id, Ptr<IUITab> tab) {
    // The first tab added becomes the chosen one, without a call to OnTabActivatedAction. Later
    // ones start switched off.
    _tabs.Add(id, tab);
    tab->SetActiveState(false);
    tab->SetParent(this);
    if (_currentTab != -1) return;
    _currentTab = id;
    tab->SetActiveState(true);
}
// Switches without telling the listener. The id must have been added before, or be -1 to leave no
// tab chosen.
void UITabGroup::OnActivateTab(int id) {
    if (_currentTab != -1) _tabs[_currentTab]->SetActiveState(false);
    _currentTab = id;
    if (id != -1) _tabs[id]->SetActiveState(true);
}
void UITabGroup::ActivateTab(int id) {
    OnActivateTab(id);
    OnTabChanged();
}
void UITabGroup::OnTabChanged() {
    // The copy keeps the function alive during the call, since ClearAll replaces the original.
    if (auto tell = OnTabActivatedAction) tell(_currentTab);  // it may empty the group
}
// Destroys the tabs' scene objects too. With _currentTab back at -1, the next tab added is chosen
// again.
void UITabGroup::ClearAll() {
    for (auto& [id, tab] : _tabs) tab->sceneObject()->Destroy();
    _tabs.Clear();
    OnTabActivatedAction = {};
    _currentTab = -1;
}

void UITabBase::Init(int id, const std::string& title, const std::string& num) {
    _id = id;
    _txtTitle->SetText(title);
    _txtNum->SetText(num);
}
// The title is black on the visible plate and white when the plate is transparent.
void UITabBase::SetActiveState(bool active) {
    _imgBackground->SetAlpha(active ? 1 : 0);
    _txtTitle->SetColor(active ? Color::Black : Color::White);
}
// Needs the parent that UITabGroup::AddTab sets.
void UITabBase::OnClick() { _parent->ActivateTab(_id); }
