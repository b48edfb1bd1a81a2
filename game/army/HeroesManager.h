#pragma once
#include "game/army/CharacterManager.h"

class CharacterData;
class HeroPedestal;
class Laboratory;
enum class CapoAttachmentType;
struct BuildingDataJson;
struct HandledNetworkResponse;
namespace Velmo {
class Building;
}  // namespace Velmo

// One hero as the server knows it, for every hero definition. `HeroesManager::ServerData` holds them all.
struct HeroServerDataItem {
    int id = 0;
    int abilityIndex = -1;  // -1: none
    int Level = 0;
    bool isLocalData = false;      // the tutorial's hero, of which the server doesn't know
    std::string AssignedWeaponId;  // gear by unique id; empty: none
    float time_till_recover = 0;   // seconds, runs down
    float lastMaxTimer = 0;        // the whole recovery
    int64_t recoverAt = 0;         // Unix milliseconds
    std::string assignedAltar;     // a building's `hashId`; empty: none
    bool _IsAvailable = false;
    Ref<HeroPedestal> altarBuilding;
    std::string assignedLegArmor;
    std::string assignedTorsoArmor;

    HeroServerDataItem() = default;
    HeroServerDataItem(int _id, int level, int64_t recoverEndTime, bool isAvailable, const std::string& weaponId,
                       const std::string& torsoArmorID, const std::string& legsArmorID, int ability)
        : id(_id),
          abilityIndex(ability),
          Level(level),
          AssignedWeaponId(weaponId),
          time_till_recover(recoverEndTime),
          recoverAt(recoverEndTime),
          _IsAvailable(isAvailable),
          assignedLegArmor(legsArmorID),
          assignedTorsoArmor(torsoArmorID) {}

    int TimeTillRecover() const { return std::max(0, ToInt(std::ceil(time_till_recover))); }
    float RecoveryProgress() const { return 1 - time_till_recover / lastMaxTimer; }
    bool IsRecovering() const { return TimeTillRecover() > 0; }
    bool HasRecovered() const { return !_IsAvailable || TimeTillRecover() < 1; }
    Ptr<HeroPedestal> AltarBuilding();
    bool IsAvailableForCombat();
    bool UnitsReadyToCombat();
    int AviablityStatus();  // 0: no usable altar, 1: not ready, 2: ready
    bool CanAssign() const { return assignedAltar.empty(); }
    int AbilityIndex() const { return 2; }
    std::string GetAssignedAttachment(CapoAttachmentType type) const;

    bool IsAvailable() const { return _IsAvailable; }
    void SetIsAvailable(bool available) { _IsAvailable = available; }
    void SetAssignedAltar(const std::string& altar) {
        assignedAltar = altar;
        altarBuilding = nullptr;
    }
    void SetAssignedTorsoArmorId(const std::string& id) { assignedTorsoArmor = id; }
    void SetAssignedLegArmorId(const std::string& id) { assignedLegArmor = id; }
    void SetRecovered() {
        recoverAt = 0;
        time_till_recover = 0;
    }
    void SetTimer(int current, int64_t at, int max);
};

// The answer to a hero request.
struct HeroActionServerResponse {
    bool success = false;
    int hero = 0;
    std::string message;
    std::string altar;
    int rubies = 0;  // what the server took
};

// What came of a request that is checked before it is sent.
struct HeroActionLocalResponse {
    int ErrorAction = 0;
    std::string ErrorMessage;
    bool IsSuccessfull = false;
};

// The player's heroes: on their altars, in recovery, being upgraded. One is fit for battle when it is owned, stands on
// a finished altar and has recovered.
class HeroesManager : public CharacterManager {
public:
    List<Shared<HeroServerDataItem>> ServerData;
    Shared<HeroServerDataItem> tempItem;

    // ---- Queries
    List<Ref<CharacterData>> LocalHeroData() const;
    Ptr<CharacterData> GetLocalHeroData(int heroId) const;  // null when there is none
    int OnGetHeroCooldown(int heroID) const;                // seconds
    bool isHeroOnCooldown(int heroID) const;
    List<Ref<CharacterData>> GetAvailableHeroesForBattle() const;
    bool AbilityPointsAreAvailable() const;
    static Ptr<HeroPedestal> GetAltar(const std::string& altar);
    Ptr<HeroPedestal> AltarFor(int heroId) const;                       // its own, else a free one, else the first
    Shared<HeroServerDataItem> HeroOn(const std::string& altar) const;  // none when it is empty

    // ---- Placing
    void PlaceHeroesOnAltars(bool refreshGear);
    void RefreshPlacedCapos();
    void RefreshFollowers() {}
    void RefreshFollowers(const std::string& altarId) {}
    void SetAllHeroDataFromServer() {}

    // ---- Data from the server
    void OnHomeDataReceived(const BuildingDataJson& obj);
    void TakeRecovery(const BuildingDataJson& obj);  // after a lost connection
    void OnAddTutorialUnknownHero();

    // ---- Checked requests. The callers read the answers.
    HeroActionLocalResponse RequestUpgradeHero(int type, LaterCall<HandledNetworkResponse&> action, bool instantUpgrae);
    void RecoverHero(int type, LaterCall<HandledNetworkResponse&> action);
    HeroActionLocalResponse AssignHero(int type, const std::string& altarHash,
                                       LaterCall<HandledNetworkResponse&> action);
    void AssignAbility(int characterId, int abilityIndex, LaterCall<HandledNetworkResponse&> action);
    static void OnHeroRecoverAccepted(const Shared<HeroServerDataItem>& heroData, int cost);

    // ---- Unlocks by building levels
    void OnCoreUpgraded(Ptr<Velmo::Building> core);
    void OnClubUpgraded(Ptr<Laboratory> club);
    void OnCapoUnlocked(int capoToUnlock, Ptr<Velmo::Building> b);
    void unlockCharacter(int capoToUnlock, Ptr<HeroPedestal> capoBase);

    void FinishUpgradeLogic() override;
    void OnFrame() override;

private:
    double countedAt = 0;  // until when recovery is counted: the boosters are known a while after the heroes
};
