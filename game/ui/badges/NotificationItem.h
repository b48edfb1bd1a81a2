/*
 * Declares one message control, a component that is filled from a RewardConstruction, and the
 * narrow interface through which other code can hold such items without knowing their class.
 * sceneObject hands out the object that the component sits on, so a holder can place it without
 * the concrete type.
 */
#pragma once
#include "game/Game.h"

struct RewardConstruction;

enum class RewardAnimationType {
    Default = 0,
    OnlyText = 1,
    RewardAmount = 2,
    RewardProgress = 3,
    ErrorText = 4,
    YellowText = 5
};

// What the stack of short messages holds.
class INotificationItem {
public:
    virtual Ptr<SceneObject> sceneObject() const = 0;
    virtual void OnForceTimeReduce() = 0;
    virtual void OnRemoveItem() = 0;

protected:
    // Protected and not virtual: nobody can delete an item through this interface, so whoever
    // holds one by it doesn't own it.
    ~INotificationItem() = default;
};

// One short message near the top of the screen: a line of information, a warning, or a reward with its picture.
class NotificationItem : public Component, public INotificationItem {
public:
    Ref<Image> _background, outline;
    Ref<UIRect> baseRect;
    Ref<CanvasGroup> baseCanvas;
    Ref<Label> textNormal, textError, textYellow;
    Ref<SceneObject> holderReward;
    Ref<Label> textRewardName, textRewardAmount, textRewardLevel;
    Ref<Image> imageReward;
    Color _infoBckgColor, _errorBckgColor, _rewardBckgColor;
    Color infoBckgAccentColor, errorBckgAccentColor, rewardBckgAccentColor;
    std::function<void()> onHideNotif;
    bool removing = false;
    float timeAlive = 3;

    Ptr<SceneObject> sceneObject() const override { return Object(); }
    void OnForceTimeReduce() override;
    void OnRemoveItem() override;
    void OnParseNotif(const Shared<RewardConstruction>& notifData);
    bool hasTheSameMessage(const std::string& textValue) const;
    void SayAgain();

    void OnLateFrame() override;
    void OnDisabled() override;

private:
    void ShowReward(const Shared<RewardConstruction>& notice);
};
