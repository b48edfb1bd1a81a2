#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

struct UIWindowRubiesInfo_Data {
    int amount = 0;
    int64_t resetIn = 0;  // milliseconds
    bool showPopup = false;
};
class UIWindowRubiesInfo : public UIWindow {
public:
    using Data = UIWindowRubiesInfo_Data;

    Shared<UIWindowRubiesInfo_Data> data;

    using UIWindow::Open;
    UIWindowRubiesInfo() { viewAssetPath = "ui/shop/UIRubiesInfoView"; }
    void Open(const Shared<UIWindowRubiesInfo_Data>& data);
};
class UIRubiesInfoView : public UIView {
public:
    Ref<Label> textLimit, textTime;

    float timeLeft = 0;  // seconds

    void OnOpen() override;
};
