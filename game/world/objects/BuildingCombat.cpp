/*
 * Covers a building in and around a fight: its stats, the hits it takes, its fall, the show of it
 * rising again, and the report of a new position. CalculateCombatStats fills Stats from the level
 * data and the VIP bonus of the building's side. Hits enter through RemoveHitpoints and may be
 * handed to a parent building. OnDie puts out the fires and then plays the blast, which for a
 * headquarters also tells the combat manager. Restore is a routine that runs over many frames, so
 * it checks its objects again after each wait.
 */
#include "game/combat/flow/CombatManager.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/flow/hud/CombatUI.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/scenebattle/DefenceBuildings.h"
#include "game/combat/sim/field/CSimulationHacks.h"
#include "game/combat/sim/records/VillageRecords.h"
#include "game/core/events/EventsManager.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/data/player/Player.h"
#include "game/devtools/Diagnostics.h"
#include "game/economy/vip/VipInfo.h"
#include "game/layout/BuilderManager.h"
#include "game/layout/UIWindowWorldLayout.h"
#include "game/layout/WorldMoveHolder.h"
#include "game/net/Network.h"
#include "game/net/NetworkConnector.h"
#include "game/render/renderers/BuildingRenderer.h"
#include "game/tutorial/Tutorial.h"
#include "game/ui/hud/HudManager.h"
#include "game/world/buildings/FamilyHideout.h"
#include "game/world/defence/Barrier.h"
#include "game/world/defence/SpecialDefences.h"
#include "game/world/grid/World.h"

// What a building does beside growing: its combat values, its fall, and where it goes.

namespace Velmo {

// ---- Combat values

static float AttackInterval(const Building& building, const BuildingLevelData& level) {
    // Tested before DefenseBuilding, so a building that is both takes its interval from the level
    // data and not from AttackSpeed. Whatever matches none of the three types gets 1.
    if (As<const SomeDefenseBuilding>(&building) || As<const FamilyHideout>(&building)) return level.spawnInterval;
    return As<const DefenseBuilding>(&building) ? building.buildingData->AttackSpeed() : 1;
}
// What the VIP level of its side adds, as a fraction.
static float VipBonus(const Building& building, VipPerkEnum perk) {
    auto battle = Player::Combat() ? Player::Combat()->Manager : nullptr;
    // Without a battle there is no bonus, so stats worked out at home are the plain level values.
    if (!battle) return 0;
    // Enemy is the team that GetTeamTypeBySettings gives to the buildings of an attacked world,
    // hence the defender's VIP values. Buildings of another team take the attacker's.
    bool defends = building.teamType() == TeamType::Enemy;
    return VipInfo::ReturnModifierValue(perk, defends ? battle->defenderVipLevel : battle->attackerVipLevel,
                                        defends ? battle->defenderVipPremium : battle->attackerVipPremium);
}
void Building::CalculateCombatStats() {
    // Stands in when the level has no data: the building then has 1 hitpoint and 1 damage. It is
    // declared before the reference below because that reference may point to it until the end of
    // the method.
    BuildingLevelData none;
    none.hitpoints = 1;
    none.damage = 1;
    auto known = levelData();
    auto& level = known ? *known : none;
    int hitpoints = level.hitpoints;
    // Missions fought before the tutorial is done meet buildings of half strength. The division
    // drops the remainder, 75 becomes 37, and the lower limit keeps 1 from becoming 0.
    if (!Tutorial::IsDone() && WorldSettingsData::Current().combatType == CombatType::Mission)
        hitpoints = std::max(1, hitpoints / 2);
    Stats.Level = _level;
    // Both bonuses are fractions added to the base: 50 damage with 0.5 gives 75. Hitpoints are
    // rounded to a whole number with halves going to the even side, so 27 with 0.5 is 40.5 and
    // ends as 40. The tutorial halving comes before the bonus.
    Stats.Initialize(level.damage * (1 + VipBonus(*this, VipPerkEnum::DefenseDamage)),
                     RoundHalfEven(hitpoints + hitpoints * VipBonus(*this, VipPerkEnum::DefenseHP)),
                     buildingData->rangeMin(), buildingData->rangeMax(), 0, AttackInterval(*this, level), "", 0);
}
Vector3 Building::healthPosition() const { return buildingData->hitpointsOffset(); }
// All conditions must hold together. Walls pass, while traps, flags, obstacles, decor and the
// other listed types are never targets, however many hitpoints they have.
bool Building::CanBeAttacked() const {
    auto type = buildingData->buildingType;
    return _isVisible && isAlive() && !isTrap() && !EnvironmentIsBroken() && type != BuildingType::Flag &&
           type != BuildingType::RedBlock && type != BuildingType::Obstacle && type != BuildingType::Decor &&
           type != BuildingType::VelmoGoldProductionStatue;
}
BuildingRace Building::buildingRace() const {
    // The first match wins, so a building that counted as both defensive and resource would be
    // Defense.
    return isDefensiveBuilding()  ? BuildingRace::Defense
           : isResourceBuilding() ? BuildingRace::Resource
           : isWall()             ? BuildingRace::Wall
                                  : BuildingRace::None;
}
bool Building::BelongsToGroup(BuildingGroup group) const {
    switch (group) {
        case BuildingGroup::Resource:
            return isResourceBuilding();
        case BuildingGroup::Defence:
            return isDefensiveBuilding();
        case BuildingGroup::Walls:
            return isWall();
        case BuildingGroup::Army:
            return isHeroAltar() || isArtilleryBase() || isArtillery() || isVehicleFactory() || isAircraftFactory() ||
                   isLaboratory();
        case BuildingGroup::Manager:
            return isProducer();
        default:
            // A group without a case of its own matches no building, except All, which matches
            // every one.
            return group == BuildingGroup::All;
    }
}
bool Building::BelongsToRace(BuildingRace race) const {
    switch (race) {
        case BuildingRace::Defense:
            return isDefensiveBuilding();
        case BuildingRace::Resource:
            return isResourceBuilding();
        case BuildingRace::None:
        case BuildingRace::Wall:
            return isWall();
    }
    return false;
}

// ---- Hits and its fall

bool Building::RemoveHitpoints(float amount, bool doVisuals, Ptr<WorldObject> attacker, bool isAbility,
                               bool dealDamageToShield, bool rolledCrit) {
    CombatUI::MeasureHit(amount);
    // A building that is part of another passes the hit on unchanged and returns the parent's
    // answer. Its own hitpoints are not touched on this path.
    if (_ParentBuilding)
        return _ParentBuilding->RemoveHitpoints(amount, doVisuals, attacker, isAbility, dealDamageToShield, rolledCrit);
    return Environment::RemoveHitpoints(amount, doVisuals, attacker, isAbility, dealDamageToShield, rolledCrit);
}
void Building::OnHitpointsChanged(float hitpoints) {
    Environment::OnHitpointsChanged(hitpoints);
    RefreshDebris();
}
void Building::RefreshDebris() {
    // Works in both directions: the debris appears when the hitpoints are gone and disappears when
    // they come back. OnHitpointsChanged calls it after the base class has handled the new value.
    if (_wallDestruction) _wallDestruction->SetActive(!isAlive());
}
void Building::OnRemoveAllFire() {
    if (isWall()) return;
    // A fire may have ended by itself, so each entry is tested. Clearing the list afterwards lets
    // the method run again without effect.
    for (auto& fire : fireObjects)
        if (fire) fire->Destroy();
    fireObjects.Clear();
}

// Long walls burst along their side.
static Vector3 BlastScale(const Building& building) {
    if (!building.isWall()) return {1, 1, 1};
    return building.id() == 5305 ? Vector3{5, 1, 1} : building.id() == 5306 ? Vector3{1, 1, 5} : Vector3{1, 1, 1};
}
static void Explode(const Building& building) {
    // Walls burst without fire. For the others the limit lies above 3: size 3 gets the small
    // explosion, size 4 the large one.
    auto blast = Pooling::GetObject(building.isWall()                   ? "FirelessExplosion"
                                    : building.buildingData->size() > 3 ? "BuildingExplosionLarge"
                                                                        : "BuildingExplosionSmall");
    // The pool may give nothing. Then only the picture is lost, and the headquarters part below
    // still runs.
    if (blast) {
        blast->SetLocalScale(BlastScale(building));
        blast->SetPosition(building.Object()->Position() + Vector3{0, 0.25f, 0});
        blast->SetActive(true);
    }
    // From here on only the headquarters matters. Its fall is reported to the combat manager,
    // which must exist at this moment.
    if (!building.isHQ()) return;
    Game::Instance->ShakeScreen(0.5f, 0.25f, ScreenShakeOrigin::CombatAttack);
    Player::Combat()->Manager->OnCoreDestroyed();
}
void Building::OnDie(ObjectDeathReason reason) {
    Environment::OnDie(reason);
    VisualStateSetNormal();
    OnRemoveAllFire();
    // An exact type test: a class derived from Barrier does not take this path. The chunks are
    // given up before the sections are removed.
    if (typeid(*this) == typeid(Barrier)) {
        ClearChunks();
        static_cast<Barrier*>(this)->RemoveSections();
    }
    auto tower = As<ElectricityTower>(this);
    // A defence linked to a falling electricity tower has its range renderer updated here. A tower
    // without a link, or any other building, leaves target null.
    if (auto target = tower ? As<DefenseBuilding>(tower->linkTarget) : nullptr) target->UpdateRangeRenderer(false);
    if (reason == ObjectDeathReason::DiedInCombat && CSimulationHacks::IsTutorialAttack1())
        EventsManager::TellGame("BuildingDestroyed");
    // A building that is already destroyed when its world is set up falls silently: no explosion,
    // no shaking, and no OnCoreDestroyed for a headquarters.
    if (reason != ObjectDeathReason::DuringInitialization) Explode(*this);
}

// ---- What was destroyed while the player was away rises again before their eyes

static Routine Restore(Ref<Building> building, float damage) {
    auto renderer = building->_renderer;
    // The show needs rubble to rise from. If none is there it is created first, and if there is
    // still none the routine ends with the building unchanged.
    if (renderer && !renderer->rubble()) Database::PrefabsS()->CreateBuildingDestruction(building);
    if (!renderer || !renderer->rubble()) co_return;
    renderer->SetAlive(false);
    // Damage is a fraction: 0.8 leaves a health of 0.2 to start from.
    float health = 1 - damage;
    co_await Seconds(0.2f);
    // Two stages of 0.01 health every 0.1 seconds. From 0.2 it takes about 3 seconds to reach one
    // half, where the renderer is set alive, and about 5 more to fill the bar. From 0.6 the first
    // stage has no steps, so the building stands at once and only the bar goes on.
    for (float goal : {0.5f, 1.0f}) {
        // Building and renderer are tested on every step, since either may be gone after a wait.
        while (building && renderer && health < goal) {
            health += 0.01f;
            bool hasSign = building->builderProcessActive();  // of the work on it, which the bar would cover
            if (building->_healthBar && !hasSign) building->_healthBar->SetPercentage(health);
            co_await Seconds(0.1f);
        }
        if (renderer) renderer->SetAlive(true);
    }
}
void Building::SimulateRestoration() {
    // The routine receives the damage by value, so the field can be cleared right after the start.
    // A second call then finds 0 and does not start a second show.
    if (offlineDamage > 0) StartRoutine(Restore(this, offlineDamage));
    offlineDamage = 0;
}
void Building::DebugRestoration() {
    // Takes the damage from the record again, because SimulateRestoration has cleared the field.
    // That makes the show repeatable.
    offlineDamage = myJson->offlineDamage;
    SimulateRestoration();
}

// ---- Moves

void Building::OnMoved() {
    Environment::OnMoved();
    // Placements made while a layout is being switched are not reported one by one, nor are those
    // of buildings that are not synchronized.
    if (!isSynchronized() || UIWorldLayoutView::isSettingActiveLayout) return;
    int cell = rootChunk()->id();
    // One move goes to one receiver, tried in this order: the world editor, the multiple
    // selection, or the server directly. The first two collect the move instead of sending it
    // here.
    if (BuilderManager::IsWorldEditActive()) return BuilderManager::OnBuildingMoved(_hashId, cell, id());
    if (WorldMoveHolder::IsMultipleSelection()) return WorldMoveHolder::OnAddMultipleMoveData(_hashId, cell);
    auto connection = Network::Connector();
    // Without a connection the move stays local and nothing is queued.
    if (!connection) return;
    auto fields = Json::Object("object_id", _hashId, "position", cell, "data_id", id());
    connection->Send("MoveBuilding", New<DataPacket>(fields));
}
}  // namespace Velmo
