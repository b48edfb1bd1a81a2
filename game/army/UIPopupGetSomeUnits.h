/*
 * Declares the window, which keeps the callback, and its view, which shows the texts and passes
 * the button on.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// Asks the player to get more units first.
class UIPopupGetSomeUnits : public UIWindow {
public:
    // Empty again after Accept, which passes true for both values.
    std::function<void(bool, bool)> callback;

    UIPopupGetSomeUnits() {
        viewAssetPath = "ui/army/UIGetMoreUnitsView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    using UIWindow::Open;
    // The using line above keeps the base class's Open visible, which this overload would hide.
    Ptr<UIPopupGetSomeUnits> Open(const std::string& buttonText, const std::string& descriptionText,
                                  std::function<void(bool, bool)> responseCallback);
    void Accept();
};

class UIGetMoreUnitsView : public UIView {
public:
    Ref<Label> _descriptionText, _buttonText;

    void Init(const std::string& buttonText, const std::string& descriptionText);
    void OnButtonAccept();
};
