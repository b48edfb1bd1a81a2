#include "game/tutorial/TutorialContainer.h"

FIELDS(TutorialContainer)

void TutorialContainer::UniversalEvent(const std::string& name) { UNBUILT; }
TuturialStepContainer* TutorialContainer::GetAcademyItemById(const std::string& id) { return UNBUILT; }
