/*
 * Declares the component that turns game events into offers, badges, session counts and hero
 * placement. Most static entry points forward to Instance and do nothing until it exists, so
 * callers need no check of their own. The public fields hold the progress of the starter offer and
 * of the current session.
 */
#pragma once
#include "game/core/generic/Any.h"

enum class BuildingType;
struct HandledNetworkResponse;

// The numbers are written out, so a new trigger needs its own value and the present ones can stay
// as they are.
enum class TriggerEnum {
    MissionCompleted = 0,
    MissionLost = 1,
    UpgradedBuilding = 2,
    GameSession = 3,
    BuildBuilding = 4,
    HeroUnlock = 5
};

// Turns moments of the game into what follows them.
class TriggerManager : public BaseBehaviour {
public:
    inline static bool enableDebugLog = false;
    inline static Ref<TriggerManager> Instance;

    // Both flags are set only by the id in id_specialStartOffer; the first one also stops the
    // counting of losses.
    bool completed_specialStartOffer = false, requested_specialStartOffer = false;
    std::string id_specialStartOffer = "d_starter_spec_offer";
    // Losses needed in each round; currentLoseIndex picks the entry and stays on the last one.
    List<int> lose_mission_count{1, 2, 3, 5};
    int currentLoseCount = 0, currentLoseIndex = 0;
    int session_count = 0, session_day = 0;
    // Tells OnRegisterSession that the stored counts are loaded and must not be read again.
    bool didInitSessionData = false;

    static void OnTriggerEvent(TriggerEnum trigger, const Any& valueA = {}, const Any& valueB = {},
                               const Any& valueC = {});
    static void OnRegisterSession();
    static void ResetSessions();
    static void OnFirstMessage();
    static void OnCompletedOffer(const std::string& offerId) {
        if (Instance) Instance->OnCompletedOfferTrigger(offerId);
    }
    static void RecievedOfferData(const std::string& offerId) {
        if (Instance) Instance->OnOfferRequestCompleted(offerId);
    }
    static bool isSpecialOffer(const std::string& offerId) { return bool(Instance); }

    void OnServerResponseSpecialOffer(HandledNetworkResponse& answer);
    void OnCompletedOfferTrigger(const std::string& id) {
        if (id == id_specialStartOffer) completed_specialStartOffer = true;
    }
    void OnOfferRequestCompleted(const std::string& id) {
        if (id == id_specialStartOffer) requested_specialStartOffer = true;
    }
    bool isSpecialOfferID(const std::string& id) const { return true; }
    void OnManageSpecialStartOffer() {}
    void OnBattleWin(const std::string& missionId) {}
    void OnBattelLose();
    void OnBuildingUpgrade(BuildingType type, int level);
    void OnBuildingBuilt(BuildingType type, int level, const std::string& processId);
    void OnHeroUnlocked(const std::string& heroId, const std::string& processId);

    void OnCreated() override;
};
