/*
 * Lets traps go off when somebody comes close enough. The combat update measures each watched
 * enemy, and an armed trap within its trigger radius calls OnTrapFire, which the kinds override;
 * most start a routine that waits, disarms the trap and then picks or rechecks its victims. Since
 * troops can vanish during those waits, the routines hold references and test them again. Arming,
 * disarming and the cost of arming again are kept here too.
 */
#include "game/world/defence/Traps.h"

#include "game/account/Audio.h"
#include "game/characters/scene/CombatUtility.h"
#include "game/characters/scene/Hero.h"
#include "game/combat/sim/records/UnitRecords.h"
#include "game/core/hub/Game.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/BuildingKinds.h"
#include "game/data/definitions/CharacterData.h"
#include "game/data/definitions/Database.h"
#include "game/data/player/Player.h"
#include "game/render/renderers/TrapRenderer.h"
#include "game/world/grid/World.h"

using TrapArmedState = Trap::ArmedStateEnum;
ENUM(TrapArmedState, Armed, Triggered, Unarmed)
FIELDS(Trap, BASE(DefenseBuilding))
FIELDS(TrapSpring, BASE(Trap), _zipZapTemplate)
FIELDS(AirBomb, BASE(Trap), _airBombProjectile)
FIELDS(BarracksTrap, BASE(Trap), spawnPositions)
FIELDS(EnergyTrap, BASE(Trap), LaunchIndicator, Explosion)
FIELDS(Mine, BASE(Trap))
FIELDS(MiniNuke, BASE(Trap))

// ---- Every trap

Ptr<TrapData> Trap::data() const { return As<TrapData>(buildingData); }
void Trap::SetArmState(ArmedStateEnum armed) {
    // Indexed by the state's number, so the order must follow that of ArmedStateEnum: Unarmed, at
    // 2, fires TRAP_UNARMED.
    static constexpr const char* events[] = {"TRAP_ARMED", "TRAP_DISARMING", "TRAP_UNARMED"};
    // Set before the event, so that listeners who ask the trap already see the new state. The
    // event goes out even if the state is the same as before.
    _armedState = armed;
    bool isHome = _world && _world->settings().isHomeWorld;
    bool isProcessing = isHome ? builderProcessActive() : IsProcessingOutsidePrimaryWorld();
    onEvent.FireEvent(events[int(armed)], New<DataObject>("isProcessing", isProcessing));
}
bool Trap::Arm() {
    // An armed trap gives false and fires no event, so callers can tell whether anything changed.
    if (isArmed()) return false;
    SetArmState(ArmedStateEnum::Armed);
    return true;
}
float Trap::UpdateWatchTarget(Ptr<Character> troop) {
    // The base call comes first: it may add the troop to the attack list, and it gives the ground
    // distance used below.
    float distance = DefenseBuilding::UpdateWatchTarget(troop);
    // The radius itself counts: at 1.5, a troop at 1.5 sets it off and one at 1.6 does not. Once
    // the trap has left the armed state, further troops do not fire it.
    if (distance <= data()->triggerRadius() && isArmed() && isAlive()) OnTrapFire(troop);
    return distance;
}
void Trap::OnFirstFrame() {
    DefenseBuilding::OnFirstFrame();
    if (IsProcessingOutsidePrimaryWorld()) SetIsVisible(true);
    if (auto look = As<TrapRenderer>(_renderer)) look->OnSetRange(buildingData->rangeMax());
}

bool Traps::GetUnarmed(List<Trap*>& unarmed, int& totalArmCost) {
    return GetUnarmed(Player::PrimaryWorld()->GetTraps(), unarmed, totalArmCost);
}
bool Traps::GetUnarmed(const List<Trap*>& traps, List<Trap*>& unarmed, int& totalArmCost) {
    // Both results start afresh, whatever the caller passed in. Two unarmed traps at 100 and 250
    // give 350 and true; if all are armed, the list is empty, the cost 0 and the answer false.
    unarmed.Clear();
    totalArmCost = 0;
    for (auto* trap : traps)
        if (!trap->isArmed()) {
            unarmed.Add(trap);
            totalArmCost += trap->levelData()->armCost;
        }
    return !unarmed.Empty();
}

// ---- What they do to those who come near

static void Sound(const Trap& trap, Ptr<AudioData> sound) {
    if (sound) sound->Play(trap.Object());
}
static void GoOff(Trap& trap) {
    trap.SetArmState(Trap::ArmedStateEnum::Unarmed);
    trap.onEvent.FireEvent("TRAP_ATTACK");
}
// The defending side is TeamType::Enemy, the team in which BarracksTrap spawns its defenders, so
// anyone else is an attacker. References to vanished troops fail too.
static bool IsAttacker(const Ref<Character>& troop) { return troop && troop->teamType() != TeamType::Enemy; }

enum class ShieldDamage { First, All };  // whose shields take a hit too
// The first troop present takes the hit with hitsShield set, and the mode decides for the rest:
// three troops get true, false, false with First, and true three times with All. Empty entries are
// passed over without using up the first place.
static void Hit(Trap& trap, const List<Ref<Character>>& troops, bool isShown, ShieldDamage shields) {
    bool hitsShield = true;
    for (auto& troop : troops) {
        if (!troop) continue;
        troop->RemoveHitpoints(trap.levelData()->damage, isShown, &trap, false, hitsShield, false);
        hitsShield = shields == ShieldDamage::All;
    }
}

// ---- Into the air

void TrapSpring::OnFirstFrame() {
    Trap::OnFirstFrame();
    // The bolts are copied once and used in turn, so several troops can be struck at the same time
    // without one effect cutting off another.
    if (!_zipZapTemplate || !listOfZipZaps.Empty()) return;
    for (int i = 0; i < 5; i++) listOfZipZaps.Add(_zipZapTemplate->Copy(Object())->Get<ParticleSystem>());
    zipzapIndex = 0;
}
Ptr<ParticleSystem> TrapSpring::NextZipZap() {
    if (listOfZipZaps.Empty()) return nullptr;
    // Steps on before it picks, so the order is 1, 2, 3, 4, 0 and round again.
    zipzapIndex = (zipzapIndex + 1) % listOfZipZaps.Count();
    return listOfZipZaps[zipzapIndex];
}
// Picks whom the spring can carry, with its damage read as the total capacity it lifts. Heroes,
// fliers, the dead and troops too big on their own are left out.
List<Ref<Character>> TrapSpring::Liftable() {
    int strength = ToInt(levelData()->damage);
    auto troops = _watchList.Where([&](auto& troop) {
        return IsAttacker(troop) && !troop->isFlying && !troop->isDead && !As<Hero>(troop) &&
               troop->charData->unitCapacity <= strength;
    });
    // Smallest first, so that as many as possible fit. With a strength of 10 and capacities 5, 1,
    // 8 and 4, it takes 1, 4 and 5, which leaves 0, and stops before the 8.
    troops.SortBy([](auto& troop) { return troop->charData->unitCapacity; });
    int count = 0;
    while (count < troops.Count() && (strength -= troops[count]->charData->unitCapacity) >= 0) count++;
    troops.Resize(count);
    return troops;
}
static Routine ThrowUp(Ref<TrapSpring> trap, Ref<Character> unit) {
    unit->OnManageFlying(true);
    Tweens::MoveLocalY(unit->Object(), 2, 0.2f).Easing(engine::Ease::SineOut);
    co_await Seconds(0.15f);
    // The troop can be gone after any wait, so it is tested each time before use.
    if (!unit) co_return;
    if (auto lightning = trap->NextZipZap()) {
        lightning->Object()->SetPosition(unit->ProjectileTarget());
        lightning->Play();
    }
    co_await Seconds(0.3f);
    if (!unit) co_return;
    Tweens::MoveLocalY(unit->Object(), 0, 0.3f).Easing(engine::Ease::SineIn);
    co_await Seconds(0.3f);
    // It falls first and loses its hitpoints on landing. That may destroy it, hence the second
    // test before the flying state is taken back.
    if (unit) unit->RemoveHitpoints(999999, false, nullptr, false, true, false);
    if (unit) unit->OnManageFlying(false);
}
static Routine Spring(Ref<TrapSpring> trap) {
    co_await Seconds(trap->data()->triggerDelay());
    GoOff(*trap);
    Sound(*trap, Database::Audio()->ShockTrapExplode);
    // Chosen after the delay, so those who left the watch list in the meantime escape.
    for (auto& unit : trap->Liftable()) trap->StartRoutine(ThrowUp(trap, unit));
}
void TrapSpring::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    StartRoutine(Spring(this));
}

// ---- A bomb for the one who came

static Routine ThrowBomb(Ref<AirBomb> trap, Ref<Character> troop) {
    co_await Seconds(trap->data()->triggerDelay());
    // The trap is spent even if its target did not live through the delay.
    trap->SetArmState(Trap::ArmedStateEnum::Unarmed);
    if (!troop) co_return;
    Ref<SceneObject> bomb = trap->_airBombProjectile ? trap->_airBombProjectile->Copy() : nullptr;
    Ref<SceneObject> target = troop->Object();
    if (!target->Children().Empty()) target = target->Children()[0];
    if (bomb) {
        bomb->SetPosition(trap->Object()->Position());
        // The bomb flies to where the target stood at launch, while the blast and the damage go to
        // the troop itself, even if it has walked on.
        Tweens::Move(bomb, target->Position(), 1).Easing(engine::Ease::ExpoIn);
    }
    co_await Seconds(1);
    // Before the test of the troop, so the bomb does not stay behind when the target is gone.
    if (bomb) bomb->Destroy();
    if (!troop || !target) co_return;
    if (auto blast = Pooling::GetObject("SmallExplosion")) {
        blast->SetParent(trap->Object()->Parent());
        blast->SetPosition(target->Position());
        blast->SetActive(true);
    }
    Hit(*trap, {troop}, false, ShieldDamage::All);
}
void AirBomb::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    StartRoutine(ThrowBomb(this, troop));
}

// ---- Defenders

static constexpr int UsualDefender = 9010;

static Vector3 SpawnPlace(const BarracksTrap& trap, int number) {
    auto& places = trap.spawnPositions;
    if (!places || places->Children().Empty()) return trap.Object()->Position();
    // Goes round when there are more defenders than places: with 3 places, number 4 stands at
    // place 1.
    return places->Children()[number % places->Children().Count()]->Position();
}
static Routine LetOut(Ref<BarracksTrap> trap) {
    // One frame later the watch list walk that set off the trap is over, so the new characters do
    // not arrive in the middle of it.
    co_await NextFrame();
    GoOff(*trap);
    auto level = trap->levelData();
    // Data without a unit, meaning any number below 1, falls back to the usual defender.
    int kind = trap->buildingData->spawnUnit < 1 ? UsualDefender : trap->buildingData->spawnUnit;
    CharacterInfo defender(kind, level->spawnUnitLevel, 1, false);
    defender.type = "spawned";
    for (int i = 0; i < level->spawnUnits; i++)
        Velmo::Game::Instance->ActiveWorld()->SpawnCharacter(defender, SpawnPlace(*trap, i), TeamType::Enemy);
    // Those nearby look for their way again now that the defenders stand there. watchlist() gives
    // a copy, so changes to the real list do not disturb the loop.
    for (auto& troop : trap->watchlist())
        if (troop) troop->RegeneratePath();
}
void BarracksTrap::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    StartRoutine(LetOut(this));
}

// ---- A missile for all fliers

static void Play(const Ref<ParticleSystem>& effect) {
    if (!effect) return;
    effect->Object()->SetActive(true);
    effect->Play();
}
static Routine LaunchMissile(Ref<EnergyTrap> trap) {
    auto sounds = Database::Audio();
    co_await Seconds(trap->data()->triggerDelay());
    Play(trap->LaunchIndicator);
    Sound(*trap, sounds->MissileSiloInitiate);
    co_await Seconds(1);
    Sound(*trap, sounds->MissileSiloRelease);
    co_await Seconds(0.5f);
    Play(trap->Explosion);
    Sound(*trap, sounds->MissileSiloImapct);
    // Picked at the moment of the blast, 1.5 seconds after the trigger delay, so it hits the
    // fliers watched then and not those who set it off.
    Hit(*trap, trap->_watchList.Where([](auto& troop) { return troop && troop->charData->IsAirUnit(); }), true,
        ShieldDamage::All);
    if (trap->LaunchIndicator) trap->LaunchIndicator->Object()->SetActive(false);
}
void EnergyTrap::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    // A Colossus launches no missile, and the trap is not unarmed here.
    if (troop->charData->_id == CharacterType::Colossus) return;
    // Unarmed before the routine starts, not after its delay as with the mine, so the next troop
    // in the same update cannot launch a second missile.
    SetArmState(ArmedStateEnum::Unarmed);
    StartRoutine(LaunchMissile(this));
}

// ---- Blasts

static Routine Explode(Ref<Mine> trap) {
    co_await Seconds(trap->data()->triggerDelay());
    GoOff(*trap);
    bool hitsAir = CombatUtility::Acceptable(trap->buildingData->defenseType(), MovementType::Air);
    // Troops on the ground are hit in any case, fliers only if the building's defence type accepts
    // air.
    auto isHit = [=](auto& troop) { return IsAttacker(troop) && (hitsAir || !troop->charData->IsAirUnit()); };
    Hit(*trap, trap->_watchList.Where(isHit), true, ShieldDamage::First);
}
void Mine::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    StartRoutine(Explode(this));
}
void MiniNuke::OnTrapFire(Ptr<Character> troop) {
    Trap::OnTrapFire(troop);
    // Hits at once, without a routine, and takes fliers too. Where gives a list of its own, so
    // troops that drop off the watch list under the damage do not upset the loop in Hit;
    // UpdateWatchList, which is still walking, adjusts its index.
    Hit(*this, _watchList.Where(IsAttacker), false, ShieldDamage::First);
}
