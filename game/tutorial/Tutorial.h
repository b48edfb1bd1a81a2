#pragma once
#include "game/Game.h"

class IDialogueContainer;
class TutorialContainer;

// How every part of the game asks for the tutorial. Before the hub exists it counts as done.
struct Tutorial {
    static constexpr const char* TUTORIAL_VERSION = "v1";
    static constexpr const char* LAST_COMPLETED_STEP = "last_completed_step";
    static constexpr const char* TUTORIAL_REQUIRED = "tutorial_required";
    static constexpr int TROOP_ID_REWARD = 9002;
    static constexpr int TROOP_AMOUNT_REWARD = 20;
    static constexpr int CASH_REWARD = 1500;
    static constexpr int OIL_REWARD = 1500;
    static constexpr int REQUIRED_UNIT_COUNT = 10;
    static constexpr int MAX_STORAGE_CAP = 3000;

    static Ptr<TutorialContainer> Instance();
    static bool IsEnabled();
    static bool IsDone();
    static std::string LastCompletedStep();
    static bool TutorialRequired();
    static bool ShouldRun();
    static bool CanInvoke(const std::string& buttonId);
    static bool LetsSpendSapphires();  // tells the player when it doesn't
    static Ptr<IDialogueContainer> Dialogue();
};
