/*
 * Turns each kind of draw command into a change of the scene. Execute receives a command as a
 * variant and picks the Show overload for the type it holds; that overload resolves combat indices
 * through the field, converts field positions with CSimulationDraw::GetPos and calls the visuals,
 * a pool or the prefab database. Commands run some time after the simulation issued them, so an
 * overload may find its unit dead or its model gone, and many of them then do nothing. The
 * overloads keep no battle state of their own.
 */
#include "game/account/Audio.h"
#include "game/alliance/FamilyFlag.h"
#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/models/VisualizationLogic.h"
#include "game/combat/flow/hud/BattleMarkers.h"
#include "game/combat/flow/hud/CombatRating.h"
#include "game/combat/presentation/CSimulationDraw.h"
#include "game/combat/presentation/abilities/AbilityFields.h"
#include "game/combat/presentation/bars/HPBar.h"
#include "game/combat/presentation/effects/SmallEffects.h"
#include "game/combat/presentation/effects/Spriticle.h"
#include "game/combat/presentation/visuals/CsCharacterVisuals.h"
#include "game/combat/presentation/widgets/RangeCircles.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/ICombatField.h"
#include "game/combat/sim/objects/CsObject.h"
#include "game/core/pools/Pooling.h"
#include "game/data/definitions/AudioDatabase.h"
#include "game/data/definitions/CharacterDatabase.h"
#include "game/data/definitions/Database.h"
#include "game/data/definitions/PrefabDatabase.h"
#include "game/devtools/CombatDebugging.h"
#include "game/render/renderers/BuildingRenderer.h"

// How each draw command is shown.

namespace {
using Field = ICombatDrawField;

Ptr<CsCharacterVisuals> UnitOf(Field& field, int idx) { return As<CsCharacterVisuals>(field.GetObject(idx)); }
Ptr<CsBuildingVisuals> BuildingOf(Field& field, int idx) { return As<CsBuildingVisuals>(field.GetObject(idx)); }
// For commands that make no sense for the dead: the visuals outlive their object's death, so the
// lookup succeeds and the data has to be asked.
Ptr<CsBaseVisuals> AliveOf(Field& field, int idx) {
    auto visuals = field.GetObject(idx);
    return visuals->GetData()->IsAlive() ? visuals : nullptr;
}
// Null for an object that isn't a unit as well as for a unit without a model, so callers need a
// single test.
Ptr<CharacterLevelRenderer> ModelOf(Field& field, int idx) {
    auto unit = UnitOf(field, idx);
    return unit ? unit->LevelRenderer.Get() : nullptr;
}
Ptr<SceneObject> TakeAt(const std::string& poolId, const Vector3& place) {
    auto object = Pooling::GetObject(poolId);
    if (!object) return nullptr;
    // Placed before it is activated, so that a reused object doesn't appear where it was last
    // used.
    object->SetPosition(place);
    object->SetActive(true);
    return object;
}

// ---- Attacks and targeting

void Show(const CSDraw::Attack& attack, Field& field) {
    auto source = field.GetObject(attack.sourceId);
    auto& data = *source->GetData();
    // A trap plays its attack whatever its state; others must be alive and not stunned by the time
    // the command is shown.
    if (data.baseStats.IsTrap() || (data.IsAlive() && !data.stunned))
        source->PlayAttackAnimation(field.GetObject(attack.targetId));
}
void Show(const CSDraw::MultiAttack& attack, Field& field) {
    List<Ref<CsBaseVisuals>> targets;
    // A missing target stays in the list as null, so the others keep their positions.
    for (auto* target : attack.targets) targets.Add(target ? field.GetObject(target->combatIdx) : nullptr);
    if (auto source = AliveOf(field, attack.sourceId)) source->PlayAttackAnimation(targets);
}
void Show(const CSDraw::AttackPoint& attack, Field& field) {
    if (auto source = AliveOf(field, attack.sourceId))
        source->PlayAttackAnimation(CSimulationDraw::GetPos(attack.target));
}
void Show(const CSDraw::AirSweeperAnimation& attack, Field& field) {
    auto source = AliveOf(field, attack.sourceId);
    if (!source) return;
    // Turned first, so that the attack is played in the new direction.
    source->SetRotation(attack._angle);
    source->PlayAttackAnimation(field.GetObject(attack.targetId));
}
void Show(const CSDraw::SetNullTarget& lost, Field& field) {
    if (auto source = AliveOf(field, lost.sourceIdx)) source->RemoveAttackTargets();
}
void Show(const CSDraw::AttackTargetterVisual& aim, Field& field) {
    auto target = BuildingOf(field, aim.targetIdx);
    // The marker is taken from the pool only once the target has proved to be a building;
    // otherwise nobody would initialise it.
    auto marker = target ? Pooling::GetTargetSpotObj() : nullptr;
    if (marker) marker->Get<TargetUnitSpot>()->Initialize(field.GetObject(aim.sourceIdx), target);
}
void Show(const CSDraw::RogueSoloState& rogue, Field& field) {
    if (auto source = AliveOf(field, rogue.sourceId)) source->SetRogueSoloState(rogue.isActivated);
}
void Show(const CSDraw::JumpFromPoint& jump, Field& field) {
    if (auto unit = AliveOf(field, jump.unitId))
        unit->PlayAppearJumpAnimation(CSimulationDraw::GetPos(jump._sourcePoint));
}

// ---- Animation, state and looks of units

void Show(const CSDraw::PlayAnimation& play, Field& field) {
    field.GetObject(play.sourceId)->PlayAnimation(play.action);
}
void Show(const CSDraw::SetAnimationState& set, Field& field) {
    if (auto unit = UnitOf(field, set.sourceIdx)) unit->SetTargetState(set.state, set.delay);
}
void Show(const CSDraw::SetBusyWithAnimation& busy, Field& field) {
    if (auto unit = UnitOf(field, busy.sourceId)) unit->isBusyWithAbility = busy._state;
}
void Show(const CSDraw::SetMultiSlashState& slash, Field& field) {
    if (auto unit = UnitOf(field, slash.sourceId)) unit->SetIsMultiSlash(slash.isMultiSlash);
}
void Show(const CSDraw::PlayAbilitySkill& skill, Field& field) {
    if (auto unit = UnitOf(field, skill.sourceId))
        unit->visualLogic->PlayAbilitySkill(skill.stateAbility, skill.valAbility);
}
void Show(const CSDraw::SetTriggerAbilityState& trigger, Field& field) {
    if (auto unit = UnitOf(field, trigger.sourceId)) unit->visualLogic->SetTriggerAbilityState(trigger.state);
}
// Slides the unit to the target, or to a point 2 units short of it on the unit's side when it has
// to face it. A unit at x = 5 with its target at x = 0 has back = 5 and stops at 0 + 5 * (2 / 5) =
// 2. One that starts closer than 2 units is moved away to that distance. The length test keeps the
// division from meeting zero when the unit already stands on the target.
void Show(const CSDraw::MoveSmoothlyState& move, Field& field) {
    auto unit = UnitOf(field, move.sourceId);
    if (!unit) return;
    Vector3 end = CSimulationDraw::GetPos(move.targetPos), back = unit->Object()->Position() - end;
    if (move.isFacetoFront && back.Length() > 0.00001f) end = end + back * (2 / back.Length());
    Tweens::Move(unit->Object(), end, move.duration);
}
void Show(const CSDraw::RotateUnitInTimeState& turn, Field& field) {
    // Runs as a routine of the unit itself, so the turn goes on over later frames while this
    // command is already done.
    if (auto unit = UnitOf(field, turn.sourceId))
        unit->StartRoutine(unit->IERotateToTargetInTime(CSimulationDraw::GetPos(turn.destination), turn.duration));
}
void Show(const CSDraw::PlayVfxState& play, Field& field) {
    // Half a unit above the object's origin. The place is read once, so the effect doesn't follow
    // a moving unit.
    Vector3 place = field.GetObject(play.sourceId)->Object()->Position() + Vector3{0, 0.5f, 0};
    // Handed back to its pool with the duration as delay, not destroyed.
    if (auto effect = TakeAt(play.namePrefab, place)) Pooling::ReturnObject(effect, play.duration);
}
void Show(const CSDraw::SetInVisibleState& hide, Field& field) {
    if (auto unit = UnitOf(field, hide.source->combatIdx)) unit->PlayInvisibleInTime(hide.tInVisible);
}
void Show(const CSDraw::SetRimColor& rim, Field& field) {
    auto unit = UnitOf(field, rim.sourceId);
    if (unit && unit->LevelRenderer) unit->SetRimState(rim.type, rim.state);
}
void Show(const CSDraw::SetMaterialState& set, Field& field) {
    if (auto model = ModelOf(field, set.sourceId)) model->SetMaterial(set.state);
}
void Show(const CSDraw::SetSpecialEffectState& set, Field& field) {
    if (auto model = ModelOf(field, set.sourceId)) model->SetSpecialEffect(set.state);
}
void Show(const CSDraw::Speak& speak, Field& field) {
    if (auto unit = UnitOf(field, speak.sourceIdx)) unit->Speak(speak.id);
}
void Show(const CSDraw::CreateCharacterEffect& effect, Field& field) {
    // The effect is looked up in the unit's own database entry, so the same effect type may look
    // different from unit to unit.
    auto unit = UnitOf(field, effect.sourceIdx);
    if (unit && unit->DatabaseRef) unit->DatabaseRef->CreateCharacterEffect(effect.effectType, unit->Object());
}
void Show(const CSDraw::SetScale& change, Field& field) {
    auto object = field.GetObject(change.sourceId)->Object();
    // The value is in hundredths and is added to the present scale: 15 turns 1 into 1.15, and a
    // later -15 takes it back. Only y is read and the result is set for the whole object, so the
    // scale is expected to be uniform.
    object->SetLocalScale(object->LocalScale().y + float(change.value) * 0.01f);
}
void Show(const CSDraw::SetVisible& set, Field& field) {
    // Deactivates the whole scene object, while its entry in the field's list remains and can
    // still be found by index.
    field.GetObject(set.sourceId)->Object()->SetActive(set.state);
}

// ---- Buildings

void Show(const CSDraw::SetTrapState& set, Field& field) {
    auto building = BuildingOf(field, set.sourceId);
    if (building && building->render) building->render->SetTrapState(set.state);
}
void Show(const CSDraw::SetBlinkerState& set, Field& field) {
    auto building = BuildingOf(field, set.sourceId);
    if (!building || !building->blinker) return;
    // Activated before Play, which is called only when the blinker is switched on.
    building->blinker->Object()->SetActive(set.state);
    if (set.state) building->blinker->Play();
}
void Show(const CSDraw::SetStunState& set, Field& field) {
    if (auto building = BuildingOf(field, set.targetId)) building->SetStunnedState(set.state);
}
void Show(const CSDraw::SetEnergyBarState& set, Field& field) {
    if (auto building = BuildingOf(field, set.sourceId)) building->SetEnergyBarState(set.state);
}
void Show(const CSDraw::SetBuildingMaterial& set, Field& field) {
    if (auto building = BuildingOf(field, set.targetIdx)) building->SetMaterial(set.type);
}
void Show(const CSDraw::SetBlinkColor& blink, Field& field) {
    if (auto building = BuildingOf(field, blink.sourceId)) building->Blink(blink.type, blink.rate);
}
void Show(const CSDraw::SetCapacity& set, Field& field) {
    auto building = BuildingOf(field, set.targetIdx);
    // The command carries only the present amount; the maximum comes from the building's base
    // stats.
    if (building && building->render)
        building->render->SetCapacityAmount(set.amount, building->GetData()->baseStats.capacity, set.resource);
}

// ---- Effects at a position or on an object

void Show(const CSDraw::CreateEffect& effect, Field& field) { field.CreateEffect(effect.position, effect.objectId); }
// With onlyRadius nothing but the radius is shown. Otherwise smoke and the other parts join in,
// and rising smoke only for a blast less than 0.1 above the ground: an offset of 0.05 has it, one
// of 0.5 doesn't.
void Show(const CSDraw::CreateCustomExplosion& blast, Field&) {
    auto explosion = Database::PrefabsS()->CreateCustomExplosion(CSimulationDraw::GetPos(blast.position) +
                                                                 Vector3{0, blast.groundOffset, 0});
    if (!explosion) return;
    bool isWhole = !blast.onlyRadius;
    explosion->Init({.color = blast.color,
                     .hasSmoke = isWhole,
                     .hasOther = isWhole,
                     .hasSmokeUp = isWhole && blast.groundOffset < 0.1f,
                     .hasRadius = true,
                     .radius = blast.radius});
}
// A type without a prefab is logged and gives null, so callers just leave the effect out.
Ptr<QuickParticle> QuickParticleOf(QuickParticleType type, Ptr<SceneObject> parent) {
    auto made = Database::PrefabsS()->CreateQuickParticle(type, parent);
    if (!made) Log::Error(Format("Can't find quick particle {0}", ToText(type)));
    return made;
}
void Show(const CSDraw::QuickParticleArea& effect, Field&) {
    if (auto made = QuickParticleOf(effect.type, nullptr))
        made->Object()->SetPosition(CSimulationDraw::GetPos(effect.position));
}
// Works in two ways. Normally the particle becomes a child of the target and shares its movement,
// and nothing more is needed. With matchBuildingSize it is made without a parent, placed at the
// target and sized to the building's cells, for instance 3 by 3.
void Show(const CSDraw::CreateQuickParticle& effect, Field& field) {
    auto target = field.GetObject(effect.targetIdx);
    auto made = QuickParticleOf(effect.type, effect.matchBuildingSize ? nullptr : target->Object());
    if (!made || !effect.matchBuildingSize) return;
    auto size = target->GetData()->baseStats.size;
    made->Object()->SetPosition(target->Object()->Position());
    made->OnSetSize(float(size.x), float(size.y));
}
void Show(const CSDraw::SpawnSpriticle& effect, Field&) {
    // Lifted by 0.1 above the field's plane.
    if (auto made = Database::PrefabsS()->CreateSpriticle(effect.id))
        made->Object()->SetPosition(CSimulationDraw::GetPos(effect.position) + Vector3{0, 0.1f, 0});
}
void Show(const CSDraw::CreateBanner& banner, Field&) {
    if (banner.bannerId.empty()) return;  // whoever has left the family still has its troops
    auto flag = FamilyFlagUtil::ToData(banner.bannerId);
    auto& holder = Database::PrefabsS()->alianceFlagHolder;
    // Both are needed: a flag that can be drawn and a prefab to carry it.
    if (!flag || !holder) return;
    auto made = holder->Copy();
    made->SetPosition(CSimulationDraw::GetPos(banner.position));
    if (auto cloth = made->GetBelow<UIFamilyFlag>()) cloth->Init(flag);
    // The holder is a plain copy and not from a pool, so it is destroyed when its time is up.
    made->Destroy(float(banner.time));
}
void Show(const CSDraw::TargettingRadiusVisual& circle, Field&) {
    if (auto object = Pooling::GetObject(circle._prefabId))
        object->Get<TargettingRadius>()->Initialize(circle._radius, circle._delay,
                                                    CSimulationDraw::GetPos(circle._position));
}
void Show(const CSDraw::CreateSound& request, Field& field) {
    // Maps the simulation's names to members of the audio database, not to the sounds themselves,
    // so each request reads the database as it is then. A sound with a new name needs an entry
    // here, spelt exactly as in the command.
    static const Map<std::string, Ref<AudioData> AudioDatabase::*> names{
        {"UnknownHeroSpecialInitialize", &AudioDatabase::UnknownHeroSpecialInitialize},
        {"BjornSpecialInit", &AudioDatabase::BjornSpecialInit},
        {"BjornSpecialBoom", &AudioDatabase::BjornSpecialBoom},
        {"creeperTrapExplode", &AudioDatabase::creeperTrapExplode},
        {"AirSweeperRelease", &AudioDatabase::AirSweeperRelease}};
    Ptr<AudioData> sound = (*Database::Audio()).*names[request.audio];
    // A negative index stands for a sound without a source; it must not reach GetObject, which
    // would take it for a place in the first group.
    if (sound) sound->Play(request.sourceIdx < 0 ? nullptr : field.GetObject(request.sourceIdx)->Object());
}
void Show(const CSDraw::ProjectileSpecial& special, Field&) {
    Vector3 origin = CSimulationDraw::GetPos(special.position);
    auto projectile = Projectile::New(special.id);
    if (!projectile) return;
    projectile->Initialize(origin);
    // The origin is handed over twice, for the placing and for the ability's routine.
    projectile->RunAbilityRoutine(origin, special.data, special.index);
    // These two kinds also need the simulation's own object; for other projectiles both casts give
    // null and the fields of the command are ignored.
    if (auto shield = As<ShieldField>(projectile)) shield->obj = special.shield;
    if (auto clones = As<CloneField>(projectile)) clones->obj = special.cloneField;
}
void Show(const CSDraw::Show3DText& show, Field& field) {
    // A target takes precedence over the position and is read at the time of showing, so the text
    // appears where the target is now.
    Vector3 place = show.target ? field.GetObject(show.target->combatIdx)->Object()->Position()
                                : CSimulationDraw::GetPos(show.position);
    auto object = Pooling::GetObject("TEXT_DAMAGE");
    // A pooled object without the component is passed over, just like an empty pool.
    if (auto text = object ? object->Get<DamageText>() : nullptr) text->Show(show.value, place, show.isDamage);
}

// ---- Developer aids

void Show(const CSDraw::CreateTestEffect& test, Field&) {
    auto object = TakeAt("TEST", CSimulationDraw::GetPos(test.position));
    // Needs an object from the pool that carries the component; otherwise nothing is initialised.
    if (auto effect = object ? object->Get<CombatTestObject>() : nullptr)
        effect->Init(test._showTime, test._hasLine, test._hasDot, test._dotSize);
}
void Show(const CSDraw::DrawBlock& block, Field&) {
    // The command gives only red, green and blue; the block is always opaque.
    DebugBlock::Create(block.cell, {block.red, block.green, block.blue, 1}, block.duration, block.delay);
}
}  // namespace

// Instantiated for each type of the variant, so a new kind of command compiles only once it has
// its Show. That overload has to stand above this function, because those in the unnamed namespace
// are found only if they are declared before it.
void CSDraw::Execute(const Base& command, ICombatDrawField& field) {
    std::visit([&](const auto& shown) { Show(shown, field); }, command);
}
