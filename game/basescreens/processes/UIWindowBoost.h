/*
 * Declares a window with three labels that callers can set, and replaces the parameterless Open
 * with an empty body.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Would boost a producer; it opens nothing.
class UIWindowBoost : public UIWindow {
public:
    Ref<Label> _textTitle, _textDescription, _textPrice;

    UIWindowBoost() { viewAssetPath = "ui/basescreens/UIWindowBoost"; }
    void SetTitle(const std::string& text);
    void SetDescription(const std::string& text);
    void SetPrice(const std::string& text);
    void OnButtonOk();

    void Open() override {}
};
