#pragma once
#include "game/ui/windows/UIWindow.h"

class UIButton;

class UIWindowBattleReplayId : public UIWindow {
public:
    UIWindowBattleReplayId() { viewAssetPath = "ui/social/UIBattleReplayIdView"; }
};
class UIBattleReplayIdView : public UIView {
public:
    Ref<UIButton> confirmButton;
    Ref<TextInput> idInputField;

    void OnValueChanged(const std::string& text);
    void OnConfirmButton();
    void OnCreated() override;
};
