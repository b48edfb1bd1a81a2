/*
 * Declares the window in which the guide asks a question, and its view, whose buttons accept,
 * decline or cancel.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

enum class UIPopupSopiButtons_SimpleNotifDisplayType { ChangeUserName = 0 };

// The guide asks something.
class UIPopupSopiButtons : public UIWindow {
public:
    using SimpleNotifDisplayType = UIPopupSopiButtons_SimpleNotifDisplayType;

    UIPopupSopiButtons() {
        // Both settings are made in the constructor so that they hold before Initialize opens the
        // window.
        viewAssetPath = "ui/tutorial/UIVoduveInfoView";
        _showResouceBar = false;
    }
    void Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type);
};

class UIVoduveInfoView : public UIView {
public:
    Ref<Label> _headerText, _descriptionText, _positiveButtonText, _negativeButtonText;
    Ref<SceneObject> rendererObject;
    UIPopupSopiButtons_SimpleNotifDisplayType currentType{};

    void Initialize(UIPopupSopiButtons_SimpleNotifDisplayType type);
    void OnButtonAccept();
    // Declining does the same as cancelling.
    void OnButtonDecline() { OnButtonCancel(); }
    void OnButtonCancel();

    void OnOpen() override;
};
