#pragma once
#include "game/ui/windows/UIWindow.h"

class UIWindowAskForReview : public UIWindow {
public:
    UIWindowAskForReview() { viewAssetPath = "ui/account/UIReviewRequestView"; }
    void Open() override;
    void GoogleReviewFlow() {}
};

class UIReviewRequestView : public UIView {
public:
    Ref<SceneObject> rendererObject;
    Ref<Label> _textTitle, _textCoreLevel;
    Ref<SceneObject> _rewardParent, _rewardItemPrefab;
    List<Ref<SceneObject>> Stars;
    bool shouldAnimate = false;
    bool canPressAnswer = false;
    Routine c;
    float appearanceLenght = 0.75f;
    float appearanceDelay = 0.4f;
    float afterDelay = 2;

    void OnOpen() override;
    void OnClose() override;
    void OnAppRated(int stars);
    void OnButtonReview();
    void OnButtonFeedback();
};
