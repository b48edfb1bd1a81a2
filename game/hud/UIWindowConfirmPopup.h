#pragma once
#include "game/ui/windows/UIWindow.h"

class UIButton;

namespace Velmo {
// Asks for two answers in the caller's own words. Open it first, then say what it shows; the callbacks close it.
//
//     popup->Open();
//     popup->SetTitle(title)->SetContent(text)->SetButtonText(yes, no)->SetCallback(confirm, cancel);
class UIWindowConfirmPopup : public UIWindow {
public:
    UIWindowConfirmPopup();
    Ptr<UIWindowConfirmPopup> SetTitle(const std::string& title);
    Ptr<UIWindowConfirmPopup> SetContent(const std::string& message);
    Ptr<UIWindowConfirmPopup> SetCallback(std::function<void()> onConfirm, std::function<void()> onCancel);
    Ptr<UIWindowConfirmPopup> SetButtonText(const std::string& acceptText, const std::string& denyText);
};

class UIConfirmPopupView : public UIView {
public:
    Ref<Label> textTitle, textMessage;
    Ref<UIButton> buttonAccept, buttonDeny;
    std::function<void()> _onConfirmCallback, _onDenyCallback;

    void OnAccept();
    void OnDeny();
};
}  // namespace Velmo
