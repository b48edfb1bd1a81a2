/*
 * Ties a popup window to its patch notes view through the view's asset path.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

class UIPopupPatchNotes : public UIWindow {
public:
    UIPopupPatchNotes() { viewAssetPath = "ui/account/UIPatchNotesView"; }
};

class UIPatchNotesView : public UIView {
public:
    Ref<Label> textPatch;

    void OnOpen() override;
};
