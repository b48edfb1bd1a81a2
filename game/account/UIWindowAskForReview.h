#pragma once
#include "game/ui/windows/UIWindow.h"

// Asks for stars: many lead to the store, few to the written feedback.
class UIWindowAskForReview : public UIWindow {
public:
    static constexpr int askedInSession = 5;

    UIWindowAskForReview();
    bool OnWorldReady();  // counts this start of the game; true when it is the one in which the player is asked
    void GoogleReviewFlow();

private:
    bool _isCounted = false;
};

class UIReviewRequestView : public UIView {
public:
    Ref<Label> _textTitle;
    List<Ref<SceneObject>> Stars;  // each with a light
    bool canPressAnswer = true;
    float appearanceLenght = 0.75f, appearanceDelay = 0.4f, afterDelay = 2;  // seconds

    void OnOpen() override;
    void OnAppRated(int stars);
    void OnButtonReview();
    void OnButtonFeedback();

private:
    Routine Twinkle();
    Ptr<CanvasGroup> Light(int star) const;

    Routine twinkling_;
};
