#include "game/events/kinds/DiceRollBoard.h"

FIELDS(DiceSceneRewardPlaceholder, Glow, Content)
OPERATIONS(DiceSceneRewardPlaceholder, RemoveReward, Show, Hide, FixPos, OnButtonPress)
FIELDS(DiceRollEventListener)
OPERATIONS(DiceRollEventListener, OnIntroFinished, OnDiceLogoEnter, OnDiceGlitch, OnDiceTickSingle, OnMiniGameIntro)

void DiceSceneRewardPlaceholder::PlaceReward(const Shared<DiceRollEventData_RewardContainerItem>& rollResult,
                                             Ptr<SceneObject> template_, bool activated) {
    UNBUILT;
}
void DiceSceneRewardPlaceholder::RemoveReward() { UNBUILT; }
void DiceSceneRewardPlaceholder::Show() { UNBUILT; }
void DiceSceneRewardPlaceholder::Hide() { UNBUILT; }
void DiceSceneRewardPlaceholder::FixPos() { UNBUILT; }
void DiceSceneRewardPlaceholder::ToggleGlow(bool state, bool blink, int times, bool finishEnabled) { UNBUILT; }
void DiceSceneRewardPlaceholder::OnButtonPress() { UNBUILT; }

void DiceRollEventListener::OnIntroFinished() { UNBUILT; }
void DiceRollEventListener::OnDiceLogoEnter() { UNBUILT; }
void DiceRollEventListener::OnDiceGlitch() { UNBUILT; }
void DiceRollEventListener::OnDiceTickSingle() { UNBUILT; }
void DiceRollEventListener::OnMiniGameIntro() { UNBUILT; }
