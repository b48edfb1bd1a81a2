/*
 * Declares two ways to have one tab chosen among several. UITabs is a strip that matches buttons,
 * panels and type names by their index, and its UITabButton shows the state through style, icon
 * and slide. UITabGroup finds its tabs by id and knows them only through IUITab, which UITabBase
 * implements with a title, a number and a plate.
 */
#pragma once
#include "game/ui/widgets/UIGameButton.h"

struct TabButtonStyle;
enum class TabButtonStyle_Type;

// The button of one tab: its colours, and a slide of its icon and title, tell whether it is chosen.
class UITabButton : public UIGameButton {
public:
    UITabButton();

    Ref<Image> _background;
    List<Ref<Image>> secondaryAssets;
    Ref<Image> _imgDecorTop, _icon, _highlightImg;
    Ref<SceneObject> _groupGrid, _noticeTab;
    Ref<Sprite> _iconSelected, _iconDeselected;
    bool _isChangeColorIcon = true;
    bool _isChangeColorBackgroundPress = true;
    // The styles for the chosen and the passive state; the constructor gives them their defaults.
    TabButtonStyle_Type buttonSelected{}, buttonPassive{};
    TabButtonStyle_Type _styleType{};
    bool offsetSelection = false;
    // Where the icon rests while the tab is not chosen; the offsets below are added to it and to
    // the title's place for a chosen tab.
    Vector2 defaultIconPosition;
    Vector2 iconOffsetAmount{25, 0}, textOffsetAmount{75, 0};
    float offsetAnimTime = 0.5f;
    Curve offsetAnimCurve = Curve::EaseInOut();
    bool _selectedActive = false;
    Shared<TabButtonStyle> _style;
    // The unscaled time at which the slide ends, or 0 when nothing slides.
    float _offsetTimeStamp = 0;
    // The current positions are where the slide began; they stay fixed while it runs, and the
    // targets are where it ends.
    Vector2 _defaultTextPosition, _currentTextPos, _currentIconPos, _targetTextPos, _targetIconPos;

    void ChangeStyle() override;
    void ResetStyle() override;
    void SetVisualState(ButtonState state) override;
    virtual bool ValidateStyle(TabButtonStyle_Type style);
    virtual void SetStyle(TabButtonStyle_Type styleType);
    virtual void OverrideSlectionStateAssets(ButtonState state, TabButtonStyle_Type style);
    void OnSetButtonVisual(TabButtonStyle_Type selectedType, TabButtonStyle_Type passiveType);
    void SetNoticeTabVisual(bool isActive);

    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void StartSlide();
    Ref<UIRect> _textRect, _iconRect;
};

// A strip of tabs, one of them chosen, and the panel of each.
class UITabs : public Component {
public:
    std::string tabLocation;
    bool showInactive = false;     // hidden tabs stay as pale placeholders
    bool autoInitTabClick = true;  // wires the clicks itself
    List<Ref<UITabButton>> _buttons;
    bool _usePanels = true, _hideByCanvasGroup = false;
    // A panel belongs to the button with the same index; empty entries are skipped.
    List<Ref<SceneObject>> _panels;
    bool _useTitlePanels = false;
    List<Ref<SceneObject>> _titlePanels;
    // Names for the buttons, in the same order, by which OnManageButtonByType finds them.
    List<std::string> _buttonTypes;
    std::function<void(int)> OnTabChange;
    // Indices into _buttons of tabs that are hidden but still shown pale.
    List<int> listOfPlaceholders;
    int _currTabIndex = 0;
    int activeTabAtStart = 0;
    // Filled by OnEnabled, and only when _hideByCanvasGroup is set.
    Map<int, Ref<CanvasGroup>> _tabCanvasGroups;

    const List<Ref<UITabButton>>& Buttons() const { return _buttons; }
    int TabCount() const { return _buttons.Count(); }
    int CurrTabIndex() const { return _currTabIndex; }
    void SetActiveTabByIndex(int index, bool highlightSelection = false);
    Ptr<UITabButton> GetTabByIndex(int index) const;
    // Takes effect the next time the strip is enabled, not at once.
    void SetActiveTabAtStart(int index) { activeTabAtStart = index; }
    Ptr<SceneObject> GetActiveTabAtStart() const;
    void OnManageButtonByType(int index, bool visible);
    void OnManageButtonByType(const std::string& type, bool visible, bool ignoreInactive = false);
    bool IsPlaceholderTab(int index) const { return listOfPlaceholders.Contains(index); }

    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override { _buttons.Clear(); }

private:
    void ShowPanel(int index, bool shown);
    void OnTabClicked(Ptr<UIGameButton> button);
};

class UITabGroup;

// What a group needs from a tab: a way to hand it its parent, to switch it on and off, and to
// reach its scene object for destruction.
class IUITab {
public:
    virtual void SetParent(Ptr<UITabGroup> parent) = 0;
    virtual void SetActiveState(bool active) = 0;
    virtual Ptr<SceneObject> sceneObject() const = 0;

protected:
    // Protected and not virtual, so nobody can delete a tab through this interface; the group
    // destroys its scene object instead.
    ~IUITab() = default;
};

// Tabs that are told apart by ids.
class UITabGroup : public Component {
public:
    std::function<void(int)> OnTabActivatedAction;
    // Plain pointers that do not keep the tabs alive, so a tab must not be destroyed while it is
    // listed here.
    Map<int, IUITab*> _tabs;
    // The id of the chosen tab. -1 means none, so no tab may use it as its id.
    int _currentTab = -1;

    void AddTab(int id, Ptr<IUITab> tab);
    void ActivateTab(int id);
    void OnActivateTab(int id);
    void OnTabChanged();
    void ClearAll();
};

class UITabBase : public Component, public IUITab {
public:
    Ref<Label> _txtTitle, _txtNum;
    Ref<Image> _imgBackground;
    int _id = 0;
    Ref<UITabGroup> _parent;
    EventList OnClickAction;

    void Init(int id, const std::string& title, const std::string& num);
    void SetActiveState(bool active) override;
    void OnClick();
    void SetParent(Ptr<UITabGroup> parent) override { _parent = parent; }
    Ptr<SceneObject> sceneObject() const override { return Object(); }
};
