#include "game/tutorial/Tutorial.h"

#include "game/core/hub/Game.h"
#include "game/tutorial/TutorialContainer.h"

TutorialContainer* Tutorial::Instance() {
    return Velmo::Game::Instance ? Velmo::Game::Instance->Tutorial.Get() : nullptr;
}
bool Tutorial::IsEnabled() { return UNBUILT; }
bool Tutorial::IsDone() { return !Instance() || Instance()->tutorialIsDone(); }
std::string Tutorial::LastCompletedStep() { return UNBUILT; }
bool Tutorial::TutorialRequired() { return UNBUILT; }
bool Tutorial::ShouldRun() { return IsEnabled() && (TutorialRequired() || !LastCompletedStep().empty()); }
bool Tutorial::CanInvoke(const std::string& buttonId) { return !Instance() || Instance()->CanPress(buttonId); }
DialogueLogic* Tutorial::Dialogue() { return UNBUILT; }
