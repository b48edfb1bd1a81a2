#pragma once
#include <stack>

#include "game/Game.h"

class BackgroundTheme;
class PopupTheme;
class UIContainerBase;
class UIContainerSwitcher;
class UITopPopupBar;
enum class BackgroundThemeType;
enum class PopupThemeType;

// The frame of a popup with several pages: its top bar, the switcher of its pages, and its colours.
class PopupReferences : public Component {
public:
    PopupThemeType _themeType{};
    Ref<PopupTheme> _theme;
    Ref<UITopPopupBar> _topBanner;
    Ref<UIContainerSwitcher> _containers;

    bool UseCustomTheme() const { return !_theme; }
    Ptr<UITopPopupBar> TopBanner() const { return _topBanner; }
    Ptr<UIContainerSwitcher> Containers() const { return _containers; }
    void SetTheme(PopupThemeType theme);
    bool ValidateTheme(PopupThemeType theme);
    void RefreshDesignElements() {}
    void OnManageBackground(bool visible) {}

    void OnCreated() override;
};

// The parts of a background that take the colours of a theme.
class UIBackgroundReferences : public Component {
public:
    Ref<Image> _edge, _baseImg, _base, _gradient;
    BackgroundThemeType _themeType{};
    Ref<BackgroundTheme> _theme;

    void SetTheme(BackgroundThemeType theme);
    bool ValidateTheme(BackgroundThemeType theme);
    void RefreshDesignElements() {}

    void OnFirstFrame() override;
};

// The bar above a popup: its title, its exit, and the way back through its pages.
class UITopPopupBar : public Component {
public:
    Ref<Button> _btnExit;
    std::stack<std::function<void()>> backActions;
    Ref<Button> _btnBack;
    Ref<Label> _txtTitle;

    bool CanExit() const;
    void SetCanExit(bool can);
    bool CanBack() const;
    void SetCanBack(bool can);
    std::string Title() const;
    void SetTitle(const std::string& title);

    void OnButtonExit();
    void OnButtonBack();
    void AddBackAction(std::function<void()> action);
    void SetBackAction(std::function<void()> action);
    void ClearBackActions();
    bool OnSorvikBack();  // false when nothing was stacked and the popup closed
};

// Shows one page of a popup at a time.
class UIContainerSwitcher : public Component {
public:
    Ref<UIContainerBase> _current;

    template <class T>
    Ptr<T> GetContainer() {
        return Object()->GetBelow<T>(true);
    }
    template <class T>
    Ptr<T> Open() {
        Ptr<T> page = GetContainer<T>();
        Change(page);
        return page;
    }
    void Close();
    void Refresh();

private:
    void Change(Ptr<UIContainerBase> page);
};

// A panel that is opened and closed by switching its content on and off; subclasses may animate it.
class UIOpenable : public BaseBehaviour {
public:
    Ref<SceneObject> _content;

    Ptr<SceneObject> content() const { return _content; }
    bool isOpen() const { return _content && _content->IsActive(); }
    virtual void Open();
    virtual void Close();
    void Toggle(bool flag);
};

// Marks a background in a template.
class UIBackground : public BaseBehaviour {};

class UITemplateViewUtil : public Component {
public:
    std::string _keyToToggleState;
};
