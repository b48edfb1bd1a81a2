/*
 * Declares the window and its view, with a toggle that OnClose reads and two ways out, Link and
 * Dismiss.
 */
#pragma once
#include "game/ui/windows/UIView.h"
#include "game/ui/windows/UIWindow.h"

class UIToggle;

class UIWindowRubiesLink : public UIWindow {
public:
    UIWindowRubiesLink() { viewAssetPath = "ui/shop/UIRubiesLinkView"; }
};
class UIRubiesLinkView : public UIView {
public:
    Ref<UIToggle> toggleReminder;

    void OnClose() override;
    void Link();
    void Dismiss();
};
