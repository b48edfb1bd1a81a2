#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// Asks for a battle that another player shared: a text with the sharer's id, "|" and the battle's.
class UIWindowBattleReplayId : public UIWindow {
public:
    UIWindowBattleReplayId() {
        viewAssetPath = "ui/social/UIBattleReplayIdView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
};
class UIBattleReplayIdView : public UIView {
public:
    Ref<UIGameButton> confirmButton;
    Ref<TextInput> idInputField;

    void OnValueChanged(const std::string& text);
    void OnConfirmButton();
    void OnCreated() override;
};
