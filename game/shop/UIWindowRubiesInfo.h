#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class SimpleUITimer;

struct UIWindowRubiesInfo_Data {
    int amount = 0, dailyLimit = 0;  // won today, and the most that can be won
    int64_t resetIn = 0;             // milliseconds
    bool showPopup = false;
};

// How many rubies today's battles can still bring.
class UIRubiesInfoView : public UIView {
public:
    Ref<Label> textLimit;
    Ref<SimpleUITimer> textTime;
};
class UIWindowRubiesInfo : public UIWindow {
public:
    UIWindowRubiesInfo() {
        viewAssetPath = "ui/shop/UIRubiesInfoView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    void Open(const Shared<UIWindowRubiesInfo_Data>& data);
};
