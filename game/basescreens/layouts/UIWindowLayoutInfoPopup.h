/*
 * Declares a popup that either offers ways to share a layout or asks to confirm an action on it.
 * The type passed to Initialize decides which callbacks matter.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIGameButton;

// Share uses the two sharing callbacks, RemoveAll uses the action callback and the two button
// texts.
enum class UIWindowLayoutInfoPopup_Type { Share = 0, Download = 1, RemoveAll = 2 };

// A question about a layout.
class UIWindowLayoutInfoPopup : public UIWindow {
public:
    using Type = UIWindowLayoutInfoPopup_Type;

    UIWindowLayoutInfoPopup() {
        viewAssetPath = "ui/basescreens/UILayoutInfoView";
        _hierarchyPriority = 1;
        _showResouceBar = false;
    }
    // Opens the popup as well, so no separate call to Open is needed. Everything after the type
    // can be left out.
    void Initialize(const std::string& title, const std::string& info, Type type,
                    std::function<void()> cbShareAsLink = {}, std::function<void()> cbShareToAlliance = {},
                    std::function<void()> cbAction = {}, const std::string& txtBtnCancle = "",
                    const std::string& txtBtnAccept = "");
};

class UILayoutInfoView : public UIView {
public:
    Ref<Label> _title, _info, _txtBtnCancle, _txtBtnAccept;
    Ref<SceneObject> _goContent;
    // The first three are connected for Share, the last two for RemoveAll.
    Ref<UIGameButton> _buttonClose, _buttonShareAsLink, _buttonShareToAlliance, _buttonCancel, _buttonAccept;
    Ref<SceneObject> _containerRemove, _containerShare;

    void Initialize(const std::string& title, const std::string& info, UIWindowLayoutInfoPopup_Type type,
                    std::function<void()> cbShareAsLink, std::function<void()> cbShareToAlliance,
                    std::function<void()> cbAction, const std::string& txtBtnCancle, const std::string& txtBtnAccept);
};
