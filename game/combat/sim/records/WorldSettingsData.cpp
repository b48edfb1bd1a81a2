/*
 * Keeps the one current set of world settings, announces its replacement, builds the standard
 * presets and recognises the tutorials and the defence tournament from the fields. Since Current
 * hands out a copy, changing the world means editing that copy and passing it to SetCurrent.
 */
#include "game/combat/sim/records/WorldSettingsData.h"

FIELDS(WorldSettingsData, sizeWidth, sizeHeight, mapSizeWidth, mapSizeHeight, winCondition, isHomeWorld, isBattleReplay,
       isReplay, isDefense, isVisit, isAllianceVisit, isRevenge, isAllianceWarAttack, isSoloTournamentAttack,
       isBuildMode, isMapLayout, layoutEditor, isSandbox, isBuildModeForLayout, combatType, combatTime,
       specialIdentifier, missionIndex, hasCitizens, isEvent, event_id, missionId, districtId)

Event<> WorldSettingsData::OnChanged;
Event<> WorldSettingsData::OnCameraLimits;

static WorldSettingsData& StoredCurrent() {
    // Local to the function, so it is built on first use and does not depend on the order in which
    // statics of other source files are initialised.
    static Session<WorldSettingsData> current;
    return current;
}

WorldSettingsData WorldSettingsData::Current() { return StoredCurrent(); }

void WorldSettingsData::SetCurrent(const WorldSettingsData& settings) {
    // Stored before either event is raised, so a listener that calls Current gets the new
    // settings. No comparison is made: setting equal settings raises both events again.
    StoredCurrent() = settings;
    OnChanged.Raise();
    OnCameraLimits.Raise();
}

WorldSettingsData WorldSettingsData::DefaultMultiplayer() {
    WorldSettingsData settings;
    settings.sizeWidth = settings.sizeHeight = 46;
    settings.mapSizeWidth = settings.mapSizeHeight = 170;
    settings.winCondition = CombatWinCondition::Standard;
    settings.combatType = CombatType::Multiplayer;
    settings.combatTime = 180;
    return settings;
}
WorldSettingsData WorldSettingsData::DefaultReplay() {
    WorldSettingsData settings = DefaultMultiplayer();
    settings.isReplay = true;
    return settings;
}
WorldSettingsData WorldSettingsData::DefaultSandbox() {
    WorldSettingsData settings = DefaultMultiplayer();
    settings.isSandbox = true;
    return settings;
}

bool WorldSettingsData::IsSpecialTutorial() const {
    return combatType == CombatType::Special && specialIdentifier == newTutorialId;
}
bool WorldSettingsData::IsDefenseTutorial() const {
    return combatType == CombatType::Special && specialIdentifier == defenseTutorialId;
}
bool WorldSettingsData::IsDefenseTournament() const {
    // Both flags and a full match of one tag are needed; an id such as "defense_event_2" does not
    // count.
    return isEvent && isDefense && (event_id == defense_event_tag || event_id == zombie_defense_event_tag);
}
