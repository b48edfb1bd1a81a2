#pragma once

struct CsBaseStats;
struct CsStats;

enum class TutorialCombatType {
    None = 0,
    TutorialAttack1 = 1,
    TutorialDefense = 2,
    TutorialAttack2 = 3,
    TutorialAttack3 = 4
};

// The mode of the tutorial's scripted battles. It changes the stats of everything made while it is set. Nothing of it
// is recorded: a replay shows the same battle only under the same mode. Every thread has its own, so that a server
// that checks battles beside the game isn't touched by the tutorial.
struct CSimulationHacks {
    static constexpr int NewCombatCapoLevel = 15;
    static constexpr int NewCombatBouncerLevel = 5;
    static constexpr int NewCombatGunnerLevel = 5;
    static constexpr int NewCombatBomberLevel = 5;
    static constexpr int NewCombatColosusLevel = 5;
    static constexpr int NewCombatDestroyerLevel = 1;

    static inline thread_local bool PreventAllDamage = false;
    static inline thread_local bool DontReportUsedUnits = false;  // This and the next are for developers.
    static inline thread_local bool DisplayDebugInfo = false;

    static TutorialCombatType TutorialType() { return _tutorialType; }
    static bool IsTutorialAttack1() { return _tutorialType == TutorialCombatType::TutorialAttack1; }
    static bool IsTutorialDefense() { return _tutorialType == TutorialCombatType::TutorialDefense; }
    static bool IsTutorialAttack2() { return _tutorialType == TutorialCombatType::TutorialAttack2; }
    static bool IsTutorialAttack3() { return _tutorialType == TutorialCombatType::TutorialAttack3; }
    static bool HasTutorialOverrides() { return _tutorialType != TutorialCombatType::None; }
    static void SetutorialOverride(TutorialCombatType type) { _tutorialType = type; }
    static void RemoveTutorialOverrides() {
        _tutorialType = TutorialCombatType::None;
        PreventAllDamage = false;
    }

    // The last step of making the stats of a building or unit.
    static void HackBuildingStats(CsBaseStats& baseStats, CsStats& stats);
    static void HackUnitStats(CsBaseStats& baseStats, CsStats& stats);

private:
    static inline thread_local TutorialCombatType _tutorialType = TutorialCombatType::None;
};
