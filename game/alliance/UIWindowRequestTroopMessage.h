#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIGameButton;

// What the family is told when the player needs units. Asking again too soon costs gold.
class UIWindowRequestTroopMessage : public UIWindow {
public:
    std::function<void(std::string, int)> callback;  // the text and the price

    UIWindowRequestTroopMessage() {
        viewAssetPath = "ui/alliance/UIFamilySendUnitRequestView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    static int Price();  // gold, now
    using UIWindow::Open;
    void Open(std::function<void(std::string, int)> callback);
    void SendRequest(const std::string& text);
};

class UIFamilySendUnitRequestView : public UIView {
public:
    Ref<UIGameButton> _sendButton, _pricyButton;
    Ref<TextInput> _input;
    Ref<Label> price;
    Ref<SceneObject> cooldownParent;
    Ref<SimpleUITimer> cooldownTimer;

    int _shownPrice = -1;

    void OnOpen() override;
    void OnFrame() override;
    void OnButtonSendMessage();

private:
    void ShowPrice();
};
