/*
 * Describes the wars of a family as the server sends them, and the manager that keeps them up to
 * date. A war comes in two halves joined by warId: the event's meta holds the phases,
 * TournamentData the teams and loot. The manager owns the second half and the timer for the first.
 * AllianceWar has static look-ups for both, with lastOpenedWar as the war that WarMeta and WarData
 * mean.
 */
#pragma once
#include "game/core/events/BaseBehaviour.h"

class AllianceWarBoard;
class UIWindow;
struct EventDataModels_Event;
struct FamilyDatabase_FamilyWarsStructureData;
struct FamilyDatabase_Loot;

// ---- The phases of a war

struct AllianceWarManager_TournamentDataTimerData {
    // Milliseconds on the game clock; 0 means that no time was given.
    int64_t start = 0, end = 0;

    int64_t Start() const { return start; }
    int64_t End() const { return end; }
};
// What the event of a war says about it. Parsed anew by whoever asks.
struct AllianceWarVideoCard_AllianceWarCardMeta {
    std::string warId;
    // Each of them may be null. State treats a missing phase as one that does not run.
    Shared<AllianceWarManager_TournamentDataTimerData> registration, preparation, battle, results;
    // Zero or less means not known; NextRegistration then works it out and keeps it here, which is
    // why that method isn't const.
    int64_t nextRegistration = -1;
    bool allianceIsReg = false, playerIsReg = false, canAttack = true;
    bool tournament = false;  // held once
    std::string tournamentType;

    // Reads the clock at each call, so two calls in a row can differ. Take the text once if
    // several decisions must agree, as TimeToNextStateChange does.
    std::string State() const;
    bool IsRegistration() const { return State() == "registration"; }
    bool IsTournamentWait() const { return State() == "tournament-wait"; }
    bool IsPreparation() const { return State() == "preparation"; }
    bool IsBattle() const { return State() == "battle"; }
    bool IsResults() const { return State() == "results"; }
    bool IsInactive() const { return State() == "inactive"; }
    // Vouches for the registration alone. The other phases still need their own check for null.
    bool HasValidTimeData() const { return registration && registration->start > 0; }
    // Without a results phase a war does not count as ended.
    bool TournamentHasEndedPrescise() const;
    int64_t NextRegistration();
    // Gives a timestamp to wait for, with a few seconds added for the server.
    int64_t TimeToNextStateChange();  // 0: unknown
    std::string CurrentStateTimestampText() const;
    std::string StateName() const;
};

// ---- The two teams. Stars and destruction stand with the member who lost them.

struct AllianceWarManager_TournamentTeamData {
    std::string id, name, avatar, avatarFrame;
    // attacksMade is about the member's own attacks, unlike the stars beside it, so one battle
    // changes two members: stars of the defender, attacks of the attacker.
    int hqLevel = 0, attacksMade = 0, stars = 0;
    float percent = 0;
    // donationFull is also set on the spot after a donation, and isUnderAttack by battle messages,
    // without waiting for the next full data.
    bool donationFull = false, attacked = false, isUnderAttack = false, hasPremium = false;
    int vipLevel = 0;
};
struct AllianceWarManager_TournamentOpponentData {
    std::string name, tag, country, id, flag;  // no id: no opponent yet
    List<Shared<AllianceWarManager_TournamentTeamData>> team;
};
struct TournamentData_BonusLoot {
    int cash = 0, energy = 0;
    std::string chest;
    int amount = 0;  // of chests
};
struct TournamentData_Score {
    int stars = 0;
    float percent = 0;
};
struct AllianceWarManager_TournamentData {
    using BonusLoot = TournamentData_BonusLoot;
    using Score = TournamentData_Score;

    std::string key, warId, squadWarId, matchId;
    // May be null; DataUpdate then leaves out the loot.
    Shared<TournamentData_BonusLoot> bonusLoot;
    List<Shared<AllianceWarManager_TournamentTeamData>> team;
    // Begins as an empty object because the score and the look-ups read its team without a check.
    // An empty team gives a score of 0.
    Shared<AllianceWarManager_TournamentOpponentData> opponent = New<AllianceWarManager_TournamentOpponentData>();

    bool IsUserRegistered(const std::string& id) const;  // the player, whatever the id
    bool PlayerIsRegistered(const std::string& id) const;
    // The index is always written, with -1 if the id isn't in the team.
    Shared<AllianceWarManager_TournamentTeamData> GetPlayerTournamentTeamData(const std::string& id, int& index) const;
    Shared<AllianceWarManager_TournamentTeamData> GetOpponentPlayerData(const std::string& id, int& index) const;
    Shared<AllianceWarManager_TournamentTeamData> GetUserData(const std::string& id) const;
    TournamentData_Score GetTeamScore(const List<Shared<AllianceWarManager_TournamentTeamData>>& list) const;
    TournamentData_Score TotalAllyScore() const { return GetTeamScore(team); }  // what the opponent has won
    TournamentData_Score TotalOpponentScore() const { return GetTeamScore(opponent->team); }
    // Attacks of the player himself, not of the team.
    int AttacksMade() const;
    void DataUpdate(const Json& json);
};
struct AllianceWarManager_TournamentDataWrapper {
    List<Shared<AllianceWarManager_TournamentData>> list;
};

struct AllianceWarManager_BonusLootUpdate {
    int cash = 0, energy = 0;
};
struct AllianceWarManager_TournamentDataUpdateOpponent {
    std::string id;
    // Whole percents here, but a float with the member, where teams are averaged.
    int stars = 0, percent = 0;
};
struct AllianceWarManager_TournamentDataUpdateUser {
    std::string id;
    int attacksMade = 0;
    // Null if the battle changed no loot; the player's totals then stay.
    Shared<AllianceWarManager_BonusLootUpdate> bonusLoot;
};
struct AllianceWarManager_TournamentDataUpdate {
    // Names the defender when a battle starts. At the end the two objects below are used instead,
    // and both must be there.
    std::string userId;
    Shared<AllianceWarManager_TournamentDataUpdateOpponent> opponent;
    Shared<AllianceWarManager_TournamentDataUpdateUser> user;
};
struct AllianceWarManager_TournamentDataUpdateWrapper {
    // Other types change no member, but the board is still redrawn.
    std::string warId, type;  // "start_battle", "end_battle"
    Shared<AllianceWarManager_TournamentDataUpdate> data;
};

struct AllianceWarManager_SavedSelectionData {  // the node to select when the board is shown again
    int index = 0;
    bool ally = false;
    bool ignoreSelection = false;  // only move there
};

// The wars of the player's family.
class AllianceWarManager : public BaseBehaviour {
public:
    using TournamentDataTimerData = AllianceWarManager_TournamentDataTimerData;
    using TournamentTeamData = AllianceWarManager_TournamentTeamData;
    using TournamentOpponentData = AllianceWarManager_TournamentOpponentData;
    using TournamentData = AllianceWarManager_TournamentData;
    using TournamentDataWrapper = AllianceWarManager_TournamentDataWrapper;
    using BonusLootUpdate = AllianceWarManager_BonusLootUpdate;
    using TournamentDataUpdateOpponent = AllianceWarManager_TournamentDataUpdateOpponent;
    using TournamentDataUpdateUser = AllianceWarManager_TournamentDataUpdateUser;
    using TournamentDataUpdate = AllianceWarManager_TournamentDataUpdate;
    using TournamentDataUpdateWrapper = AllianceWarManager_TournamentDataUpdateWrapper;
    using SavedSelectionData = AllianceWarManager_SavedSelectionData;

    // Null until the first data arrives, and replaced as a whole by each OnWarDataReceived.
    Shared<AllianceWarManager_TournamentDataWrapper> Data;
    // Counts only together with timestamp_saved: OnFrame wants this flag and a moment above 0.
    bool timerActive = false;
    int64_t timestamp_saved = 0;  // the next change of phase
    static Session<Shared<AllianceWarManager_SavedSelectionData>> SavedNodeSelection;

    void OnCreated() override;
    void OnFrame() override;
    void OnWarDataReceived(const Json& json);
    // Also for events that come without war data; OnWarDataReceived calls it after storing its
    // own.
    void OnReceivedEvents();
    void Refresh();
    // There is a single timer, so a new moment replaces the old one. Refresh therefore passes the
    // earliest of all wars.
    void RunTimer(int64_t timestamp);
    void OnTimerEnded();
    void PointToWar();  // the light at the edge of the home screen, while the player can fight
    void ResetTournamentDataToNull();
};

// The war that is open, and look-ups of any.
struct AllianceWar {
    static constexpr const char* SUMMER_TOURNAMENT = "summer";
    // WarMeta and WarData follow lastOpenedWar, so changing it switches what the board's helpers
    // and the donations refer to.
    static Session<std::string> lastOpenedWar, lastReplayClicked;

    // Can be null while WarData is not, and the other way round, because events and war data are
    // looked up in different places.
    static Shared<AllianceWarVideoCard_AllianceWarCardMeta> WarMeta() { return GetAllianceWarMeta(lastOpenedWar); }
    static Shared<AllianceWarVideoCard_AllianceWarCardMeta> GetAllianceWarMeta(const std::string& warId);
    static Shared<AllianceWarManager_TournamentData> WarData() { return GetAllianceWarData(lastOpenedWar); }
    static Shared<AllianceWarManager_TournamentData> GetAllianceWarData(const std::string& id);
    // Call it only when WarData() gives a war, since the key is taken straight from it.
    static Shared<FamilyDatabase_FamilyWarsStructureData> LocalData() {
        return GetAllianceWarLocalData(WarData()->key);
    }
    static Shared<FamilyDatabase_FamilyWarsStructureData> GetAllianceWarLocalData(const std::string& key);
    static Shared<EventDataModels_Event> GetAllianceWarEventData(const std::string& warId);
    static Shared<FamilyDatabase_Loot> GetAllianceWarLootData(int level);
    static bool HasAccessToRegister();
    // Needs a repaired hideout, too; without one there is no calling war.
    static Shared<EventDataModels_Event> CallingWar();  // that the player can prepare or fight now, or none
    static bool IsCalling() { return CallingWar() != nullptr; }
    static Ptr<AllianceWarBoard> Board();
    // The window may be null if there is none to leave. The result is true in both cases.
    static bool OpenWar(Ptr<UIWindow> from);
};
