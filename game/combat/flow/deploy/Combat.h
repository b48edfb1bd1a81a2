/*
 * Declares the scene component that stands between the card bar and the running battle.
 * CombatInventory checks the state of the match and calls PublicTouch, from which the selected
 * card reaches DeployOne. Attack requests start at RequestOnlineCombat and may return to it
 * through RequestAgain. The loot and destruction members are state shared by the methods of the
 * last group, while the three references at the top are set in OnCreated.
 */
#pragma once
#include "game/Game.h"
#include "game/combat/flow/deploy/CombatDefense.h"
#include "game/combat/sim/records/UnitRecords.h"

class Character;
class Chunk;
class CombatHelper;
class CombatInventoryHero;
class CombatInventoryItem;
class CombatManager;
class CombatScenario;
class Hero;
class Infantry;
class World;
namespace Velmo {
class Building;
}  // namespace Velmo

// Turns touches on the battlefield into deployments, opens attacks on other players, and keeps the books of battles
// between objects of the scene.
class Combat : public BaseBehaviour {
public:
    // Null until OnCreated has run, and still null afterwards if the object lacks the component,
    // so check it before use.
    Ref<CombatManager> Manager;
    Ref<CombatHelper> Helper;
    Ref<CombatScenario> Scenario;
    // The argument of the latest RequestOnlineCombat, kept for RequestAgain.
    bool lastBool = false;
    std::string attackedUserID;
    std::string attackedUserSquad = "ClubName";
    List<Shared<BuildingResourceFill>> honeyBuildings;
    List<Shared<BuildingResourceFill>> otherBuildings;
    int64_t honeyStole = 0;
    int64_t flowersStole = 0;
    int64_t mainBaseHoney = 0;
    int64_t mainBaseFlowers = 0;
    List<DestructionInfo> buildingsDestroyed;
    List<StolenBuildingRes> stolenResBuildings;
    List<CharacterInfo> defendersUsed;
    bool trapsForced = false;

    // ---- Touches
    void PublicTouch(const Vector3& position) { OnWorldTouch(position); }
    void OnWorldTouch(const Vector3& position);
    // The result doesn't tell whether something was sent: a hero or a family group that goes out
    // gives false, and a hero with a pending ability gives true without a deployment.
    bool DeployOne(const Vector3& position, Ptr<CombatInventoryItem> item);
    void SelectNextCombatInventoryItem();
    void OnWorldTouchWithAbilty(const Vector3& position, Ptr<CombatInventoryHero> hero);

    // ---- Attacks on other players
    static bool ServersStay();  // or says that they are about to close
    bool CanAttack();           // says why not
    // May end without an attack: either CanAttack refuses or the price isn't agreed to yet.
    void RequestOnlineCombat(bool isFromNextButton);
    void RequestAgain() { RequestOnlineCombat(lastBool); }
    bool IsCombat() const;
    bool IsCombatWarmUp() const;

    // ---- Characters that are put on the scene itself
    Ptr<Infantry> OnActualSquadUnitSpawn(const Vector3& position, int squadUnitType,
                                         const Shared<UnitRecruitmentCombatContainer>& invItem);
    Ptr<Character> OnActualAirUnitSpawn(const Vector3& position, int unitType,
                                        const Shared<UnitRecruitmentCombatContainer>& invItem, bool isClone);
    void OnActualHeroSpawn(Ptr<Hero> hero, const Vector3& position,
                           const Shared<UnitRecruitmentCombatContainer>& invItem);
    Ptr<Infantry> DeploySingleFollowerSafe(const Vector3& position, int squadUnitType,
                                           const Shared<UnitRecruitmentCombatContainer>& invItem, bool isClone);
    // Shows the forbidden zone when it refuses, so it suits a real attempt to deploy better than a
    // silent query.
    bool CanUseToDeploy(Ptr<Chunk> chunk);
    void OnForceSpawnWithType(const Vector3& position, int type);
    void LogUse(const char* what);                                                  // "SoldierUsed"
    static Vector3 RandomCircle(float angle, const Vector3& centre, float radius);  // degrees

    // ---- Loot, destruction and stars of the scene's battles
    void SetData(int winRankChange, int defeatRankChange);
    void OnSplitResourcesByBuildings(Ptr<World> world, int64_t total, ResourceType resource);
    void NewSplitResourcesByBuildings(Ptr<World> world, int64_t total, ResourceType resource);
    void OnAttackBuilding(int battleID, float hitValue, float totalDamage, Ptr<SceneObject> transform);
    void StealResource(int64_t amount, ResourceType type);
    void OnStealResFromBuilding(const std::string& uid, int64_t cash, int64_t flowers, float damage);
    void OnDestroyedBuilding(Ptr<Velmo::Building> building);
    void RefreshRatings();
    int GetStarCount(int damage);
    void OnForceTraps();
    void SetTotalDamage(int damage);
    void SetStarRating(int rating);
    void OnWorldEvent(const std::string& eventType, const Shared<DataObject>& eventData);
    void SubscribeWorld();
    // Runs before SubscribeWorld at a change of world and again in OnDestroyed, so it must cope
    // with having nothing to undo.
    void UnsubscribeWorld();

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnDestroyed() override;
};
