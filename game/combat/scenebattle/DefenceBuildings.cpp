/*
 * Gives defence buildings and traps their behaviour in a fight. Guns pass each attack on to their
 * renderer, which gets the target and the damage, and take a flying shot away when they die. Traps
 * push troops or drop a bomb on them. SomeDefenseBuilding sends out defenders until a cap is
 * reached and shows with a bar how near the next ones are; IsRecruiting decides for both the bar
 * and the spawning.
 */
#include "game/combat/scenebattle/DefenceBuildings.h"

#include "game/characters/scene/Character.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/defences/DefenceRenderers.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/BuildingData.h"
#include "game/data/definitions/Database.h"
#include "game/world/grid/World.h"

FIELDS(TurretData, BASE(DefenseBuildingData), _idleRotationSpeed, _attackRotationSpeed)
FIELDS(SniperTowerData, BASE(DefenseBuildingData), _attackOffset)
FIELDS(MortarData, BASE(DefenseBuildingData), _attackOffset)
FIELDS(FlameTowerData, BASE(DefenseBuildingData), _attackOffset)
FIELDS(AntiAirMissilesData, BASE(DefenseBuildingData))
FIELDS(RocketTowerData, BASE(BuildingData))
FIELDS(IceTowerData, BASE(BuildingData))
FIELDS(ExplosiveMineData, BASE(TrapData))
FIELDS(FlyingBombData, BASE(TrapData))
FIELDS(SniperTower, BASE(DefenseBuilding))
FIELDS(Mortar, BASE(DefenseBuilding))
FIELDS(FlameTower, BASE(DefenseBuilding))
FIELDS(AntiAirMissiles, BASE(DefenseBuilding))
FIELDS(RocketTower, BASE(DefenseBuilding))
FIELDS(IceTower, BASE(DefenseBuilding))
FIELDS(ExplosiveMine, BASE(Mine), _mineData)
FIELDS(FlyingBomb, BASE(Trap), _flyingBombData, _flyingBombProjectile)
FIELDS(SomeDefenseBuilding, BASE(DefenseBuilding))

// ---- Guns

static void RemoveShot(DefenseBuilding& building) {
    // Buildings whose renderer is no gun are passed over quietly.
    if (auto gun = As<ShootingRenderer>(building._renderer)) gun->OnRemoveProjectile();
}
// Those whose shots hurt all around shoot at where somebody was, too.
template <class Gun>
static void ShootAtPlace(DefenseBuilding& building, Ptr<WorldObject> troop) {
    auto gun = As<Gun>(building._renderer);
    // A shot needs somebody to hit or at least a place where somebody was seen.
    if (!gun || (!troop && !building.lastKnownTargetPosition)) return;
    // The zero vector is passed just when there is a troop but no last known place.
    gun->SetAttackTarget(troop, building.Stats.Damage, building.buildingData->splashDamageRange(),
                         building.lastKnownTargetPosition.value_or(Vector3()));
}

void SniperTower::OnDie(ObjectDeathReason reason) {
    RemoveShot(*this);
    DefenseBuilding::OnDie(reason);
}
void SniperTower::OnAttack(Ptr<WorldObject> troop) {
    // The base runs first and may change the target, so the shot is fired just if there is still
    // one afterwards.
    DefenseBuilding::OnAttack(troop);
    auto gun = As<SniperTowerRenderer>(_renderer);
    if (_attackTarget && gun) gun->SetAttackTarget(troop, Stats.Damage);
}
void SniperTower::OnEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    DefenseBuilding::OnEvent(eventType, eventData);
    if (eventType == "PROCESS_FINISHED") Tweens::After(0.25f, this, [this] { OnAssignObjects(); });
}
void Mortar::OnDie(ObjectDeathReason reason) {
    RemoveShot(*this);
    DefenseBuilding::OnDie(reason);
}
void Mortar::OnAttack(Ptr<WorldObject> troop) {
    ShootAtPlace<MortarRenderer>(*this, troop);
    DefenseBuilding::OnAttack(troop);
}
void FlameTower::OnDie(ObjectDeathReason reason) {
    DefenseBuilding::OnDie(reason);
    RemoveShot(*this);
}
void FlameTower::OnAttack(Ptr<WorldObject> troop) {
    ShootAtPlace<FlameTowerRenderer>(*this, troop);
    DefenseBuilding::OnAttack(troop);
}
void AntiAirMissiles::OnDie(ObjectDeathReason reason) {
    RemoveShot(*this);
    DefenseBuilding::OnDie(reason);
}
void AntiAirMissiles::OnAttack(Ptr<WorldObject> troop) {
    DefenseBuilding::OnAttack(troop);
    auto battery = As<AntiAirMissilesRenderer>(_renderer);
    if (_attackTarget && battery) battery->SetAttackTarget(troop, Stats.Damage);
}

// ---- Traps

Routine ExplosiveMine::PushTarget(Ref<Character> troop) {
    // Points from the troop to the mine, and the steps below subtract it, so the troop moves away.
    Vector3 way = Object()->Position() - troop->Object()->Position();
    // A troop exactly on the mine has no direction. Zero avoids dividing by a length of zero, and
    // the troop then stays in place.
    way = way.Length() > 0.00001f ? way.Normalized() : Vector3::Zero;
    co_await NextFrame();
    // Ten steps of 0.2 make 2 in all: a mine at x 0 moves a troop from 1 to 3. The troop can
    // vanish between frames, so it is checked before each step and once more at the end.
    for (int i = 0; i < 10 && troop; i++) {
        troop->OnPushToPosition(troop->Object()->Position() - way * 0.2f);
        co_await NextFrame();
    }
    // Ends the flying state, so the character no longer counts as pushed through the air.
    if (troop) troop->OnManageFlying(false);
}

static Routine Disarm(Ref<FlyingBomb> bomb) {
    // FlyingBomb has a data() of its own that hides the one of Trap, so the base has to be named
    // here.
    co_await Seconds(bomb->Trap::data()->triggerDelay());
    bomb->SetArmState(Trap::ArmedStateEnum::Unarmed);
}
void FlyingBomb::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    StartRoutine(Disarm(this));
}
void FlyingBomb::SpawnProjectile(Ptr<Character> troop) {
    if (!_flyingBombProjectile) return;
    // The field is a template that stays as it is; the copy is moved and destroyed.
    Ref<SceneObject> bomb = _flyingBombProjectile->Copy();
    bomb->SetPosition(Object()->Position());
    // Aims at the first child of the troop if it has one, otherwise at the troop itself.
    auto target = troop->Object()->ChildCount() > 0 ? troop->Object()->FirstChild() : troop->Object();
    // Runs when the fall ends. The troop is held as a Ref because it may be gone by then, in which
    // case the bomb disappears without blast or damage.
    auto land = [this, bomb, hit = Ref<Character>(troop)] {
        // Read before the bomb is destroyed, since the blast needs the place.
        Vector3 place = bomb->Position();
        bomb->Destroy();
        if (!hit) return;
        // A missing blast costs just the picture; the damage below is still dealt.
        if (auto blast = Pooling::GetObject("SmallExplosion")) {
            blast->SetParent(Object()->Parent());
            blast->SetPosition(place);
            blast->SetActive(true);
        }
        hit->RemoveHitpoints(levelData()->damage, false, this, false, true, false);
    };
    // The end point is fixed when the fall starts and does not follow the troop. The damage goes
    // to that troop all the same, wherever it has walked meanwhile.
    Tweens::Move(bomb, target->Position(), 1).Easing(engine::Ease::ExpoIn).Owner(this).OnComplete(land);
}

// ---- Guards

static constexpr int UsualDefender = 9002;

void SomeDefenseBuilding::ShowRecruitBar() {
    if (spawnBar) {
        spawnBar->SetAlwaysOn(true);
        spawnBar->SetPercentage(1);
    }
    if (auto look = As<SomeDefenseBuildingRenderer>(_renderer)) look->ToggleDoors(true);
}
void SomeDefenseBuilding::HideRecruitBar() {
    if (spawnBar) {
        spawnBar->SetAlwaysOn(false);
        spawnBar->SetPercentage(0);
    }
    if (auto look = As<SomeDefenseBuildingRenderer>(_renderer)) look->ToggleDoors(false);
}
void SomeDefenseBuilding::OnFirstTimeAppear() {
    DefenseBuilding::OnFirstTimeAppear();
    // One bar is enough for the life of the building, and without a prefab it works with none. The
    // other methods therefore check spawnBar before they use it.
    if (spawnBar || !Database::Prefabs().HPBar) return;
    Vector3 above = healthPosition() + Vector3{0, 0.5f, 0};
    spawnBar = Database::PrefabFunctions::CreateHPBar(Object(), above, TeamType::Enemy, this, true);
    HideRecruitBar();
}
void SomeDefenseBuilding::OnDie(ObjectDeathReason reason) {
    DefenseBuilding::OnDie(reason);
    HideRecruitBar();
}
static bool IsRecruiting(const SomeDefenseBuilding& building) {
    // Recruiting needs a building that was triggered, still stands and has room below its cap.
    return building.hasTrigerred && building.isAlive() && building.AliveUnits() < building.levelData()->spawnUnitsCap;
}
void SomeDefenseBuilding::OnFrame() {
    DefenseBuilding::OnFrame();
    if (spawnBar && Stats.AttackSpeed > 0 && IsRecruiting(*this))
        spawnBar->SetPercentage(1 - _attackCooldown / Stats.AttackSpeed);
}
void SomeDefenseBuilding::OnSpawnDefender() {
    auto world = Velmo::Game::Instance->ActiveWorld();
    // In a replay the building sends out nobody by itself.
    if (!IsRecruiting(*this) || !world || world->settings().isReplay) return;
    auto level = levelData();
    // A definition without a unit, which is a value below 1, falls back to the usual defender.
    int kind = buildingData->spawnUnit < 1 ? UsualDefender : buildingData->spawnUnit;
    CharacterInfo defender(kind, level->spawnUnitLevel, 1, false);
    defender.type = "spawned";
    auto& random = Random::Shared();
    // Two limits hold: the size of one wave and the cap on the whole. With waves of 3, a cap of 5
    // and 4 units out, one more comes.
    for (int i = 0; i < level->spawnUnits && AliveUnits() < level->spawnUnitsCap; i++) {
        Vector3 place = randomOutlineChunk()->localPosition();
        // A small shift keeps defenders from the same chunk from standing exactly in each other.
        place.x += random.Range(-0.1f, 0.1f);
        place.z += random.Range(-0.1f, 0.1f);
        // Just what is really a Unit joins the list and counts towards the cap.
        if (auto unit = As<Unit>(world->SpawnCharacter(defender, place, TeamType::Enemy))) spawnedUnits.Add(unit);
    }
    // No further wave is due at the cap, so bar and doors close.
    if (AliveUnits() >= level->spawnUnitsCap) HideRecruitBar();
}
