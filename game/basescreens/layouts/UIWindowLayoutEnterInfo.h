/*
 * Declares the window that asks for a layout's name and level, and its view. The caller uses the
 * window's Initialize, which opens it and passes everything on to the view's own Initialize.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;
struct WorldBuilderData;

// The name and the headquarters level of a saved layout.
class UIWindowLayoutEnterInfo : public UIWindow {
public:
    // Gets the name and the level after the window has closed; may be empty.
    std::function<void(std::string, int)> doneCallback;

    UIWindowLayoutEnterInfo() { viewAssetPath = "ui/basescreens/UILayoutEnterInfoView"; }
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
    // Set by the window to close itself and pass the result on.
    std::function<void(std::string, int)> _doneCallback;
    Ref<Label> _hqLevel, _secondTitle;
    // Step keeps the current level between the other two; Initialize takes all three as given.
    int currentHqLevel = 0, maxHqLevel = 0, minHqLevel = 0;
    List<Shared<WorldBuilderData>> builderDatas;
    bool isActiveLayout = false;

    void Initialize(bool isActiveLayout, const List<Shared<WorldBuilderData>>& builderDatas, int minLevel, int hqLevel,
                    int maxHqLevel, std::function<void(std::string, int)> doneCallback);
    void OnBtnEnterClicked();
    // Confirming is the same as leaving: Back checks the name and reports it.
    void OnBtnFinishEnterCodeClicked() { Back(); }
    void Minus();
    void Plus();
    void OnInfoClick();
    void Back() override;
};
