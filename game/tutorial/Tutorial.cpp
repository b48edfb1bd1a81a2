/*
 * Answers questions about the tutorial from the hub's container, the configuration and the
 * player's stored variables, and lets buttons and spending through when there is no container.
 */
#include "game/tutorial/Tutorial.h"

#include "game/boot/SystemController.h"
#include "game/core/hub/Game.h"
#include "game/core/hub/GameUI.h"
#include "game/core/hub/SystemMessages.h"
#include "game/data/config/ConfigurationContainer.h"
#include "game/data/player/Player.h"
#include "game/data/player/PlayerInfo.h"
#include "game/tutorial/TutorialContainer.h"
#include "game/tutorial/dialogue/IDialogueContainer.h"
#include "game/tutorial/dialogue/UIStory.h"
#include "game/ui/localization/Words.h"

Ptr<TutorialContainer> Tutorial::Instance() {
    return Velmo::Game::Instance ? Velmo::Game::Instance->Tutorial.Get() : nullptr;
}
bool Tutorial::IsEnabled() { return SystemController::Instance->configuration->TutorialEnabled; }
bool Tutorial::IsDone() { return !Instance() || Instance()->tutorialIsDone(); }
std::string Tutorial::LastCompletedStep() { return Player::Current()->GetDynamicVariableValue(LAST_COMPLETED_STEP); }
bool Tutorial::TutorialRequired() {
    return Player::Current()->GetDynamicVariableValue(TUTORIAL_REQUIRED) == TUTORIAL_VERSION;
}
// A stored step is enough even without the mark of the current version, so a tutorial once begun
// goes on after TUTORIAL_VERSION changes.
bool Tutorial::ShouldRun() { return IsEnabled() && (TutorialRequired() || !LastCompletedStep().empty()); }
bool Tutorial::CanInvoke(const std::string& buttonId) { return !Instance() || Instance()->CanPress(buttonId); }
bool Tutorial::LetsSpendSapphires() {
    // Without a container spending is allowed, and the warning isn't reached.
    if (!Instance() || Instance()->CanSpendGold()) return true;
    SystemMessages::AddWarningMessage(Words("warning_completeJob"));
    return false;
}
Ptr<IDialogueContainer> Tutorial::Dialogue() {
    // Null while there is no conversation window.
    Ptr<UIStory> story = GameUI::Conversation();
    return story ? story->logic.Get() : nullptr;
}
