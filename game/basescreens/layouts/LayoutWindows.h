/*
 * Declares the windows around saved layouts: entering a name and level, asking about sharing or
 * removing, the welcome, the help and the editor's slots. Each window is a thin class that names
 * its view asset, and most have a matching view class for widgets and state. Arguments come in
 * through Initialize or Init, and results go back through std::function callbacks instead of
 * return values.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// UIGameButton and UiLayoutItem are used just through handles here, so their full definitions
// aren't needed at this point.
class UIGameButton;
class UiLayoutItem;
struct WorldBuilderData;

// The name and the headquarters level of a saved layout.
class UIWindowLayoutEnterInfo : public UIWindow {
public:
    // Its arguments are a text and a number, the same signature as the view's _doneCallback.
    std::function<void(std::string, int)> doneCallback;

    UIWindowLayoutEnterInfo() { viewAssetPath = "ui/basescreens/UILayoutEnterInfoView"; }
    // The three levels are plain ints side by side, so the compiler won't notice swapped
    // arguments: the order is lowest, current, highest.
    void Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas, int minLevel, int hqLevel,
                    int maxHqLevel, std::function<void(std::string, int)> doneCallback);
};

class UILayoutEnterInfoView : public UIView {
public:
    Ref<UIRect> _iconQuestion;
    Ref<TextInput> _inputCode;
    Ref<SceneObject> errObject;
    Ref<Label> _txtErr;
    Ref<UIGameButton> _btnEnterCode, _btnMinus, _btnPlus;
    std::function<void(std::string, int)> _doneCallback;
    Ref<Label> _hqLevel, _secondTitle;
    // All three are zero until set, and they are declared in another order than the parameters of
    // Initialize.
    int currentHqLevel = 0, maxHqLevel = 0, minHqLevel = 0;
    List<Shared<WorldBuilderData>> builderDatas;
    bool isActiveLayout = false;

    void Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas, int minLevel, int hqLevel,
                    int maxHqLevel, std::function<void(std::string, int)> doneCallback);
    void OnBtnEnterClicked();
    // Goes through the virtual Back, so this button and a normal step back share one path.
    void OnBtnFinishEnterCodeClicked() { Back(); }
    void Minus();
    void Plus();
    void OnInfoClick();
    void Back() override;
};

// Declared outside the popup so that UILayoutInfoView can use it without naming the window class;
// the popup offers it as Type. The values are written out, so reordering the names doesn't change
// their numbers.
enum class UIWindowLayoutInfoPopup_Type { Share = 0, Download = 1, RemoveAll = 2 };

// A question about a layout.
class UIWindowLayoutInfoPopup : public UIWindow {
public:
    using Type = UIWindowLayoutInfoPopup_Type;

    UIWindowLayoutInfoPopup() { viewAssetPath = "ui/basescreens/UILayoutInfoView"; }
    // Callbacks left out arrive as empty functions. Calling an empty std::function throws, so test
    // one before using it.
    void Initialize(const std::string& title, const std::string& info, Type type,
                    std::function<void()> cbShareAsLink = {}, std::function<void()> cbShareToAlliance = {},
                    std::function<void()> cbAction = {}, const std::string& txtBtnCancle = "",
                    const std::string& txtBtnAccept = "");
};

class UILayoutInfoView : public UIView {
public:
    Ref<Label> _title, _info, _txtBtnCancle, _txtBtnAccept;
    Ref<SceneObject> _goContent;
    Ref<UIGameButton> _buttonClose, _buttonShareAsLink, _buttonShareToAlliance, _buttonCancel, _buttonAccept;
    Ref<SceneObject> _containerRemove, _containerShare;

    // Unlike the window's version this one has no defaults, so the caller must pass every
    // argument.
    void Initialize(const std::string& title, const std::string& info, UIWindowLayoutInfoPopup_Type type,
                    std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                    std::function<void()> cbAction, const std::string& txtBtnCancle, const std::string& txtBtnAccept);
};

// Greets the player on the first visit to the layout editor.
class UIWindowLayoutWelcomeEdit : public UIWindow {
public:
    UIWindowLayoutWelcomeEdit() { viewAssetPath = "ui/basescreens/UILayoutWelcomeEdit"; }
    void Init(std::function<void()> cbClose);
};

class UILayoutWelcomeEdit : public UIView {
public:
    Ref<SceneObject> _goContent;
    // May be empty, as any std::function can, so it needs a test before a call.
    std::function<void()> callbackClose;

    void Init(std::function<void()> cbClose);
    void Close();
};

class UIWindowLayoutHelp : public UIWindow {
public:
    UIWindowLayoutHelp() { viewAssetPath = "ui/basescreens/UILayoutHelpView"; }
};
// Adds nothing to UIView beyond a type of its own.
class UILayoutHelpView : public UIView {};

// A designer's slots for layouts on this device.
class UIWindowLayoutEditor : public UIWindow {
public:
    List<Ref<UiLayoutItem>> layoutItems;

    UIWindowLayoutEditor() { viewAssetPath = "ui/windows/UIView"; }
    void Open() override;
};

class UiLayoutItem : public Component {
public:
    Ref<Label> headerText;
    std::string mapName;

    // The map name is the slot's identity; before this call it is empty.
    void Initialize(const std::string& map) { mapName = map; }
    // Does nothing, but OPERATIONS names it, so it has to exist.
    void OnLoad() {}
    void OnEdit();
    void OnSave();
};
