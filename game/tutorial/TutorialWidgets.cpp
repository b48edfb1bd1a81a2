#include "game/tutorial/TutorialWidgets.h"

FIELDS(UITutorialElements, Arrow, Finger, Glow, rewards, tutorialCombatTextOverlay)
OPERATIONS(UITutorialElements, OnTutorialArrowStop, ResetPositionInLerp, ShowRewards, ShowTutorialCombatText,
           HideTutorialCombatText)
FIELDS(TutorialSkipFiller, Filler, CornerOffset, alphaGroup, maxTime)
OPERATIONS(TutorialSkipFiller, RefreshOffset, ToggleFillerOn, OnWindowChanged, StartHoldProgress, StopHoldProgress,
           FadeInFiller, FadeOutFiller)
FIELDS(TutorialProgressBar, mainCanvasGroup, progressBar, Parent, Glow, maxSteps)
OPERATIONS(TutorialProgressBar, OnReportProgress, Hide)
FIELDS(UITutorialReward, inventoryItem, unitItem)
OPERATIONS(UITutorialReward, Show, Claim)

void UITutorialElements::OnTutorialArrowStart(const std::string& id, bool showCircle) { UNBUILT; }
void UITutorialElements::OnTutorialArrowStop() { UNBUILT; }
void UITutorialElements::ResetPositionInLerp() { UNBUILT; }
void UITutorialElements::ShowRewards() { UNBUILT; }
void UITutorialElements::ShowTutorialCombatText() { UNBUILT; }
void UITutorialElements::HideTutorialCombatText() { UNBUILT; }
void UITutorialElements::OnCreated() { UNBUILT; }

void TutorialSkipFiller::RefreshOffset() { UNBUILT; }
void TutorialSkipFiller::SetOffset(bool isForHome, bool anyWindowOpen) { UNBUILT; }
void TutorialSkipFiller::ToggleFillerOn(bool state) { UNBUILT; }
void TutorialSkipFiller::OnEnabled() { UNBUILT; }
void TutorialSkipFiller::OnDisabled() { UNBUILT; }
void TutorialSkipFiller::OnFrame() { UNBUILT; }

void TutorialProgressBar::OnReportProgress(int progress) { UNBUILT; }
void TutorialProgressBar::Hide(float delay) { UNBUILT; }

void UITutorialReward::Show() { UNBUILT; }
void UITutorialReward::Claim() { UNBUILT; }
void UITutorialReward::OnDisabled() { UNBUILT; }
