#pragma once
#include "game/ui/windows/UIWindow.h"

class UIBuyGemsView : public UIView {
public:
    void OnButtonOk();
};

class UIWindowBuyRubies : public UIWindow {
public:
    std::function<void(bool)> responseEvent;

    UIWindowBuyRubies() { viewAssetPath = "ui/shop/UIBuyGemsView"; }
    void Open() override;
    Ptr<UIWindowBuyRubies> SetResponse(std::function<void(bool)> callback) {
        responseEvent = std::move(callback);
        return this;
    }
    void Close() override;
};
