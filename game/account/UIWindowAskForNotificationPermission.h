/*
 * Declares the window that holds the occasion for asking about notifications, and the view that
 * shows it and takes the answer.
 */
#pragma once
#include "game/ui/windows/UIWindow.h"

// The numbers reach the analytics through int(Kind()), so a new order would change what is logged.
enum class AskForNotifDisplayType { Gifts = 0, Building = 1, Units = 2, Recruitment = 3, LoginReward = 4, BTEST = 5 };

class UIWindowAskForNotificationPermission : public UIWindow {
public:
    bool isShownInThisSession = false;
    // Set it before ShowWindow, since the view picks its text while opening; left alone, it asks
    // about Gifts.
    AskForNotifDisplayType type = AskForNotifDisplayType::Gifts;

    UIWindowAskForNotificationPermission() { viewAssetPath = "ui/account/UINotificationPermissionView"; }
    void ShowWindow();
    // The device asks by itself; the window never comes unasked.
    bool ShouldShow(bool didCollectJob) const { return false; }
    bool OnWorldReady(bool isTriggeredByJob) const { return false; }
    void OnFirstFrame() override;
};

class UINotificationPermissionView : public UIView {
public:
    Ref<Label> headerText, descriptionText, positiveButtonText, negativeButtonText;
    Ref<SceneObject> rendererObject;

    void Initialize(AskForNotifDisplayType type);
    void OnButtonAccept();
    void OnButtonDecline();
    void OnButtonCancel();
    void OnOpen() override;

private:
    AskForNotifDisplayType Kind() const;
    void Refuse();
};
