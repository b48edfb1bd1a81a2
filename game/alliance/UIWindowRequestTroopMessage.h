#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;
class UIGameButton;

class UIWindowRequestTroopMessage : public UIWindow {
public:
    std::function<void(std::string, int)> callback;  // the text and the price
    int _price = 0;                                  // gold

    UIWindowRequestTroopMessage() { viewAssetPath = "ui/alliance/UIFamilySendUnitRequestView"; }
    int Price() const { return _price; }
    void UpdatePrice(int price) { _price = price; }
    void Open() override;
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

    void OnOpen() override;
    void OnFrame() override;
    void ToggleButton();
    void HandleCooldown();
    void OnTimerEnded();
    void OnButtonSendMessage();
};
