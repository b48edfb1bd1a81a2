#pragma once
#include "engine/content/DataAsset.h"
#include "game/Game.h"

class TuturialStepContainer;

// The tutorial: its steps, how far the player is, and what may be pressed and spent meanwhile.
class TutorialContainer : public engine::DataAsset {
public:
    bool _tutorialIsDone = false;

    bool tutorialIsDone() const { return true; }  // until there are steps to run
    void SetTutorialIsDone(bool done) { _tutorialIsDone = done; }
    void UniversalEvent(const std::string& name);
    TuturialStepContainer* GetAcademyItemById(const std::string& id);
    bool CanPress(const std::string& elementId) { return true; }
    bool CanSpendGold() { return true; }
};
