#pragma once
#include "base/Base.h"
#include "game/combat/sim/records/Teams.h"

// What kind of world is shown or fought in. A small value that is copied, never shared; it travels as the member
// "settings" of every village document.
struct WorldSettingsData {
    int sizeWidth = 0;
    int sizeHeight = 0;
    int mapSizeWidth = 0;
    int mapSizeHeight = 0;
    CombatWinCondition winCondition = CombatWinCondition::None;
    bool isHomeWorld = false;
    bool isBattleReplay = false;
    bool isReplay = false;
    bool isDefense = false;
    bool isVisit = false;
    bool isAllianceVisit = false;
    bool isRevenge = false;
    bool isAllianceWarAttack = false;
    bool isSoloTournamentAttack = false;
    bool isBuildMode = false;
    bool isMapLayout = false;
    bool layoutEditor = false;
    bool isSandbox = false;
    bool isBuildModeForLayout = false;
    CombatType combatType = CombatType::None;
    int combatTime = 0;  // Seconds.
    std::string specialIdentifier;
    int missionIndex = 0;
    bool hasCitizens = false;
    bool isEvent = false;
    std::string event_id;
    std::string missionId;
    std::string districtId;

    static constexpr const char* newTutorialId = "NEW_TUTORIAL";
    static constexpr const char* defenseTutorialId = "DEFENSE_TUTORIAL";
    static constexpr const char* defense_event_tag = "defense_event";
    static constexpr const char* zombie_defense_event_tag = "zombie_defense_event";

    static WorldSettingsData DefaultMultiplayer();
    static WorldSettingsData DefaultReplay();
    static WorldSettingsData DefaultSandbox();

    // The settings of the world now shown; readers always get copies.
    static WorldSettingsData Current();
    static void SetCurrent(const WorldSettingsData& settings);  // Raises `OnChanged`, then `OnCameraLimits`.
    static Event<> OnChanged;
    static Event<> OnCameraLimits;  // Heard by the world manager, which moves the camera's drag limits.

    bool IsDefaultCombat() const { return !isBattleReplay && !isReplay && !isVisit && !isBuildMode && !isHomeWorld; }
    bool IsSpecialTutorial() const;
    bool IsDefenseTutorial() const;
    bool IsAttackMission() const { return combatType == CombatType::Mission && !isDefense; }
    bool IsDefenseTournament() const;
};
