#pragma once
#include "game/Game.h"

// A badge: the dot or number on a button, a tab or a row. It shows the registry's count for its id and pulses while it
// is shown.
class NotificationTarget : public Component {
public:
    bool NoActionRegister = false;  // always shown, whatever is counted
    bool DynamicRegister = false;   // gets its id from `RegisterWithId`
    bool isText = false;            // shows `textToFill`
    bool isSupportPluralNouns = false;
    std::string textToFill;
    std::string Id;
    bool extraCheck = false;  // while a feature is locked, the count of `ExcludeId` is taken off
    std::string excludeCase, ExcludeId;
    Ref<engine::Animator> AnimForState;
    std::string PluralNounsKey, SingularNounKey;
    Ref<SceneObject> notificationParent;
    Ref<Label> notificationText;
    int amount = 0;
    bool dontChangeTextSize = false;

    bool notDynamic() const { return !DynamicRegister; }
    void Refresh(int amount);
    void CheckForNotifsIfHas();
    void RegisterWithId(const std::string& id);
    void LaunchEffect();
    bool IsNotifActive() const { return notificationParent && notificationParent->IsActive(); }

    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnDisabled() override;

private:
    std::string TextFor(int count) const;
    void Show(int count);
    void Hide();
    void Register();
    void ShowInNewLanguage();
};

// A pulse on a button that can be switched off for good.
class NotificationEffect : public Component {
public:
    std::string disableKey;  // a setting; when it holds 1 the effect stays off

    static void SetNotificationState(const std::string& key, bool state);

    void OnEnabled() override;
    void OnFirstFrame() override;
    void OnDisabled() override;

private:
    void Pulse();
};
