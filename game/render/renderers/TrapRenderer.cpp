/*
 * Switches a trap's parts on and off as its state changes and plays the blast or sound when it
 * goes off. Handler events, the start of combat and the attack routine all end in SetTrapState,
 * which subclasses extend after calling the base version. An attack runs through triggered, a wait
 * and unarmed before the sound or explosion. PlayAttackAnimation is a separate flight of one
 * second that carries the moving part to the target.
 */
#include "game/render/renderers/TrapRenderer.h"

#include "game/combat/presentation/effects/ParticleHelpers.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/visuals/CsBaseVisuals.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/combat/sim/records/WorldSettingsData.h"
#include "game/core/events/DataObject.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/world/grid/World.h"
#include "game/world/objects/Building.h"

FIELDS(TrapRenderer, BASE(BuildingRenderer), showOnTrigger, hideOnTrigger, armed, unarmed, attack, rangeFX)
FIELDS(CritterTrapRenderer, BASE(TrapRenderer), critterAnimator)
FIELDS(FlyingTrapRenderer, BASE(TrapRenderer), rotationScript, ObjectToMove, CombatOffset, PulseGlow)
FIELDS(MiniNukeRenderer, BASE(FlyingTrapRenderer))
FIELDS(DroneTrapRenderer, BASE(FlyingTrapRenderer))
FIELDS(EnergyTrapRenderer, BASE(TrapRenderer))
FIELDS(MineRenderer, BASE(TrapRenderer))
FIELDS(AirBombRenderer, BASE(TrapRenderer))

// ---- The states

static void Show(const Ref<SceneObject>& part, bool shown) {
    if (part) part->SetActive(shown);
}
static void Show(const List<Ref<SceneObject>>& parts, bool shown) {
    for (auto& part : parts) Show(part, shown);
}

// Sets all the parts on each call, so the result doesn't depend on the state before. In attack,
// for example, showOnTrigger, attack and hideOnTrigger are on while armed and unarmed are off; in
// hidden all five are off.
void TrapRenderer::SetTrapState(TrapState state) {
    Show(showOnTrigger, state != TrapState::hidden);
    Show(armed, state == TrapState::armed || state == TrapState::triggered);
    Show(unarmed, state == TrapState::unarmed);
    Show(attack, state == TrapState::attack);
    Show(hideOnTrigger, state == TrapState::attack);
}
void CritterTrapRenderer::SetTrapState(TrapState state) {
    TrapRenderer::SetTrapState(state);
    if (state != TrapState::triggered) return;
    bool isHome = building() && building()->world() && building()->world()->isPrimaryWorld();
    // The base call has just switched armed on for this state, so this must come after it. Outside
    // the primary world, or without a building or world, the part goes off again.
    Show(armed, isHome);
    Request(Database::Audio()->creeperTrapExplode);
}
void FlyingTrapRenderer::SetTrapState(TrapState state) {
    TrapRenderer::SetTrapState(state);
    // An attack leaves spin, glow and position alone, so a flight under way isn't disturbed.
    if (state == TrapState::attack || !ObjectToMove) return;
    bool isReady = state == TrapState::armed || state == TrapState::triggered;
    if (rotationScript) rotationScript->Speed = isReady ? 200 : 32;
    Show(PulseGlow, isReady);
    if (state != TrapState::hidden) return;
    ObjectToMove->SetLocalPosition({});
    if (CombatOffset) CombatOffset->SetEuler({});
}
void FlyingTrapRenderer::OnCreated() {
    TrapRenderer::OnCreated();
    if (!rotationScript)
        if (auto rotor = Assign("rotationScript")) rotationScript = rotor->Need<AutoRotate>();
}

void TrapRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) {
    BuildingRenderer::OnHandlerEvent(eventType, eventData);
    if (eventType == "TRAP_UNARMED") return SetTrapState(TrapState::unarmed);
    if (eventType == "TRAP_DISARMING") return SetTrapState(TrapState::triggered);
    if (eventType == "TRAP_ATTACK") return SetTrapState(TrapState::attack);
    if (eventType != "TRAP_ARMED") return;
    auto world = WorldSettingsData::Current();
    // Outside home, visits and build mode an armed trap stays hidden, unless the event data
    // carries isProcessing; null data counts as no.
    bool isSeen =
        world.isHomeWorld || world.isVisit || world.isBuildMode || (eventData && eventData->Get<bool>("isProcessing"));
    SetTrapState(isSeen ? TrapState::armed : TrapState::hidden);
}
void TrapRenderer::InitForCombat(Ptr<CsBuilding> data) {
    BuildingRenderer::InitForCombat(data);
    SetTrapState(TrapState::hidden);
}
void TrapRenderer::OnCreated() {
    BuildingRenderer::OnCreated();
    // The qualified call skips the subclass versions, which would otherwise run before their own
    // OnCreated has found parts such as rotationScript.
    TrapRenderer::SetTrapState(TrapState::armed);
}
void TrapRenderer::OnSetRange(float value) {
    if (rangeFX) rangeFX->OnSetRange(value);
}

// ---- Going off

Routine TrapRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                   float projectileTime) {
    auto kind = source->baseStats.buildingType;
    SetTrapState(TrapState::triggered);
    if (kind == BuildingType::CapoMine) Request(Database::Audio()->MineBigBombInitiate);
    if (kind == BuildingType::Mine) Request(Database::Audio()->MineExlplosiveInitiate);
    co_await Seconds(attackDelay);
    // The trap turns unarmed before its blast; energy and barracks traps then stop here, without
    // blast or sound from this routine.
    SetTrapState(TrapState::unarmed);
    if (kind == BuildingType::EnergyTrap || kind == BuildingType::BarracksTrap) co_return;
    kind == BuildingType::TrapSpring ? TrapShock(source) : TrapExplode(source);
}
void TrapRenderer::TrapShock(Ptr<CsBuilding> source) { Request(Database::Audio()->ShockTrapExplode); }
void TrapRenderer::TrapExplode(Ptr<CsBuilding> source) {
    auto kind = source->baseStats.buildingType;
    auto blast = kind == BuildingType::DroneTrap ? nullptr : Pooling::GetObject("FirelessExplosion");
    if (blast) {
        // Scale and place are set before the pooled object is switched on, so it starts at this
        // trap. A width of 2 gives a scale of 2.
        blast->SetLocalScale(float(source->baseStats.size.x));
        blast->SetPosition(Object()->Position() + Vector3{0, BlastHeight(), 0});
        blast->SetActive(true);
    }
    auto sounds = Database::Audio();
    Request(kind == BuildingType::CapoMine     ? sounds->MineBigBombExplode
            : kind == BuildingType::EnergyTrap ? sounds->MissileSiloRelease
            : kind == BuildingType::Mine       ? sounds->MineExplode
                                               : sounds->explosionSmallFireless);
}

void FlyingTrapRenderer::PlayAttackAnimation(Ptr<CsBaseVisuals> target) {
    if (!ObjectToMove) return;
    if (rotationScript) rotationScript->Speed = 200;
    Request(Database::Audio()->droneTrapRelease);
    Vector3 from = Object()->Position();
    // The start is fixed but the target's position is read at each step, so the charge follows a
    // moving target and stops where it is if the target goes. Halfway from x 2 to x 6 it is at x
    // 4, with CombatOffset raised to 1.4.
    Tweens::Value(0, 1, 1, [this, from, seen = Ref<CsBaseVisuals>(target)](float part) {
        if (!seen) return;
        Vector3 to = seen->Object()->Position();
        if (CombatOffset) CombatOffset->SetLocalPosition({0, 2.8f * part, 0});
        ObjectToMove->SetPosition({Lerp(from.x, to.x, part), 0, Lerp(from.z, to.z, part)});
        Face({to.x, 0, to.z});
    }).Owner(this);
}
void DroneTrapRenderer::Face(const Vector3& target) {
    if (!CombatOffset) return;
    CombatOffset->LookAt(target);
    // The target is given at height 0 while this part is raised, so LookAt also pitches it down.
    // Keeping only the yaw holds it level, with a fixed roll of 15 degrees.
    CombatOffset->SetEuler({0, CombatOffset->Euler().y, 15});
}
