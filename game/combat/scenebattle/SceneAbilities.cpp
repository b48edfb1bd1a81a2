/*
 * Runs the hero abilities that are seen in the scene: areas that pulse, a shield, waves of
 * followers and a few that only show. The initiator and the range must be set before Release,
 * because Release starts the routine that reads the hero from the initiator. For a pulsing area
 * this routine calls Begin once, then Pulse until the ability ends, and DisableAndRemoveSlowly
 * takes the area away. Raid has a routine of its own and goes back to the pool by itself. Pooled
 * objects are used again, so a new run must not rely on what the last one left.
 */
#include "game/combat/scenebattle/SceneAbilities.h"

#include "game/characters/scene/CharacterEffects.h"
#include "game/characters/scene/CombatUtility.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/flow/deploy/Combat.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(PulsingArea, BASE(AbilityArea))
FIELDS(Emp, BASE(PulsingArea))
FIELDS(Shield, BASE(PulsingArea), shieldConussSystem, startColor, finishColor)
FIELDS(Transcendence, BASE(PulsingArea))
FIELDS(Raid, BASE(AbilityArea), particleGroup)
FIELDS(Explosives, BASE(ProjectileBase), rangeScaler, flyingParticle, rend, MarkObj)
FIELDS(HealShot, BASE(AbilityArea), particleParent)
FIELDS(WallSmash, BASE(AbilityArea))

// ---- What pulses as long as its hero's ability is active

Ptr<ProjectileBase> PulsingArea::Initialize(const Vector3& pointOfOrigin) {
    ProjectileBase::Initialize(pointOfOrigin);
    if (animator) {
        animator->Object()->SetActive(true);
        // Puts the animation back to its start, since a pooled object may have stopped in the
        // middle of it.
        animator->Rebind();
    }
    return this;
}
Ptr<ProjectileBase> PulsingArea::Release() {
    SetRadius(_effectRange);
    // A second Release must not leave the first routine pulsing beside the new one.
    c.Stop();
    c = StartRoutine(RunRageEffect());
    if (auto particles = Object()->Get<ParticleGroup>()) particles->Play();
    return this;
}
Routine PulsingArea::RunRageEffect() {
    Ref<Hero> hero = As<Hero>(_initiatorWorldObject);
    if (!hero) co_return;
    Begin(*hero);
    // The hero is checked again after each wait, because it can be gone by then. The first pulse
    // comes at once, so an interval of 1 gives two pulses within 1.1 seconds. The end of the loop
    // doesn't remove the area.
    while (hero && hero->AbilityLogic()->abilityIsActive) {
        Pulse(*hero);
        co_await Seconds(hero->AbilityLogic()->abilityLevelData.pulseInterval);
    }
}
void PulsingArea::Pulse(Hero& hero) {
    // One container serves all characters of this pulse.
    auto ability = New<AbilityEffectContainer>(AbilityEffectContainer{hero.AbilityLogic()->abilityData, 0, 1});
    for (auto* character : hero.world()->GetCharactersInRadius(hero.teamType(), Object()->Position(), _effectRange))
        character->AddEffect(ability, 1);
}
void PulsingArea::DisableAndRemoveSlowly() {
    ProjectileBase::DisableAndRemoveSlowly();
    Hide();
    c.Stop();
}

// ---- Electricity goes out

static bool Stands(const Ref<Velmo::Building>& building) {
    // Emp holds its list across waits, so a building may have fallen since it was added. Such a
    // building is neither switched nor hit.
    return building && building->isAlive() && building->isVisible() && building->isPlaced();
}
static void Switch(const List<Ref<Velmo::Building>>& buildings, bool on) {
    for (auto& building : buildings)
        if (Stands(building)) building->SetActiveState(on, false);
}
void Emp::Begin(Hero& hero) {
    // The list is taken once, at the start, and the same buildings are switched on again at the
    // end. One that is placed in the range later isn't affected.
    buildings.Clear();
    auto enemies = CombatUtility::OppositeTeam(hero.teamType());
    for (auto* building : hero.world()->GetBuildingsInRadius(enemies, Object()->Position(), _effectRange))
        buildings.Add(building);
    Switch(buildings, false);
}
void Emp::Pulse(Hero& hero) {
    // The level's damage is a percentage of the hero's: 250 and 20 give 50. A level without damage
    // still takes 1 for each pulse.
    float damage = std::max(hero.GetDamage() / 100 * hero.AbilityLogic()->abilityLevelData.damage, 1.0f);
    for (auto& building : buildings)
        if (Stands(building)) DealDamage(damage, building, true, true);
}
void Emp::DisableAndRemoveSlowly() {
    PulsingArea::DisableAndRemoveSlowly();
    // The pulses have stopped by now. Clearing the list afterwards keeps a second call from
    // switching on buildings that another field has turned off since.
    Switch(buildings, true);
    buildings.Clear();
}

// ---- A dome with hit points of its own

Ptr<ProjectileBase> Shield::Initialize(const Vector3& pointOfOrigin) {
    PulsingArea::Initialize(pointOfOrigin);
    IsActiveAndProtectsUnits = true;
    return this;
}
void Shield::Begin(Hero& hero) {
    // A percentage of the hero's maximum: 2000 and 25 give a shield of 500.
    SetHitpoints(hero.Stats.MaxHitpoints * hero.AbilityLogic()->abilityLevelData.special / 100);
}
void Shield::SetHitpoints(float hPoints) {
    maxHitpoints = hitpoints = hPoints;
    changedColor = false;
    if (shieldConussSystem) shieldConussSystem->SetStartColor(startColor);
}
void Shield::RemoveHitpoints(float hPoints) {
    if (hitpoints <= 0) return;
    hitpoints = std::max(hitpoints - hPoints, 0.0f);
    // Half counts as enough: of 100 points, a hit of 50 changes the colour. The exchange stands
    // before the check for particles, so the change is marked even without them and comes once
    // until SetHitpoints.
    if (hitpoints <= maxHitpoints / 2 && !std::exchange(changedColor, true) && shieldConussSystem) {
        shieldConussSystem->SetStartColor(finishColor);
        // A start colour applies to particles emitted later, so the system is started again to
        // show it.
        shieldConussSystem->Stop();
        shieldConussSystem->Play();
    }
    if (hitpoints == 0) DisableAndRemoveSlowly();
}
void Shield::WorldChanged(const WorldSettingsData&) {
    if (Object()->IsActive()) DisableAndRemove();
}
void Shield::DisableAndRemoveSlowly() {
    // The flag lets the removal begin once for each Initialize.
    if (std::exchange(IsActiveAndProtectsUnits, false)) PulsingArea::DisableAndRemoveSlowly();
}
void Shield::DisableAndRemove() {
    // During a slow removal the flag is already false, so the running coroutine is what lets an
    // immediate removal through. With neither, the shield is gone and nothing is removed twice.
    if (std::exchange(IsActiveAndProtectsUnits, false) || disableAndRemoveSlowlyCoroutine.IsRunning())
        ProjectileBase::DisableAndRemove();
}

// ---- Followers in waves

Ptr<ProjectileBase> Raid::Release() {
    SetRadius(_effectRange);
    Object()->SetPosition(_chunk->worldPosition());
    Appear();
    StartRoutine(DelayedSpawn());
    return this;
}

static List<Vector3> FreeCellsAround(const Chunk& middle) {
    List<Vector3> free;
    auto combat = Player::Combat();
    for (auto& cell : Velmo::Game::Instance->SecondaryWorld()->GetChunksInRadius(middle.localPosition(), 2))
        if (combat->CanUseToDeploy(cell)) free.Add(cell->localPosition());
    return free;
}

Routine Raid::DelayedSpawn() {
    Ref<Hero> hero = As<Hero>(_initiatorWorldObject);
    if (!hero) co_return;
    co_await Seconds(0.25);
    if (!hero) co_return;
    List<Vector3> cells = FreeCellsAround(*_chunk);
    // A copy, so the waves keep their numbers and don't need the hero any more.
    auto wave = hero->AbilityLogic()->abilityLevelData;
    int next = 0;
    // Counts at least 0.1 a round, so that an interval of 0 still comes to an end. A duration of 3
    // and an interval of 1 give three waves, each after its wait.
    for (float time = 0; time < wave.duration; time += std::max(wave.pulseInterval, 0.1f)) {
        co_await Seconds(wave.pulseInterval);
        // Cells are used in turn across the waves: with 5 cells and 4 followers a wave, the second
        // wave begins on the fifth cell. The check for an empty list also keeps the modulo from
        // dividing by zero.
        for (int i = 0; i < ToInt(wave.special) && !cells.Empty(); i++)
            SpawnSingleUnit(CharacterType::Viking, cells[next++ % cells.Count()]);
    }
    co_await Seconds(1);
    Hide();
    co_await Seconds(3);
    Pooling::ReturnObject(Object());
}

void Raid::SpawnSingleUnit(CharacterType unit, const Vector3& spawnPos) {
    if (WorldSettingsData::Current().isReplay) return;
    auto follower = New<UnitRecruitmentCombatContainer>();
    follower->id = int(unit);
    follower->level = Database::Characters()->GetFollowerData(unit)->ServerItemLevel();
    // The same id for all these followers, so it can't tell one from another.
    follower->uniqueId = "CAPO_ABILITY";
    Player::Combat()->DeploySingleFollowerSafe(spawnPos, int(unit), follower, false);
}

// ---- What only shows

Ptr<ProjectileBase> Explosives::Ready() {
    if (rangeScaler) {
        // The range is a radius and the scale a full width: a range of 3 gives 6.
        rangeScaler->SetLocalScale(2 * _effectRange);
        rangeScaler->SetActive(false);
    }
    if (MarkObj) {
        // Needs a target, which must be set before Ready if there is a mark.
        MarkObj->SetPosition(_targetWorldObject->Object()->Position() + Vector3{-1, 2, -1});
        MarkObj->SetActive(true);
    }
    if (flyingParticle) flyingParticle->SetActive(false);
    return this;
}
Ptr<ProjectileBase> HealShot::Release() {
    SetRadius(_effectRange);
    Object()->SetPosition(_initiatorWorldObject->Object()->Position());
    return this;
}
Ptr<ProjectileBase> WallSmash::Release() {
    SetRadius(_effectRange);
    Appear();
    return this;
}
