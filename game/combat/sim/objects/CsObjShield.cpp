/*
 * Runs two area abilities of a hero, a dome that hooks into the damage of its side and a field
 * that copies units. Both are started by an action that creates the object, schedules its first
 * pulse at delay 0 and hands the same object to a visual. From then on each pulse does its work
 * and schedules the next, until hit points, capacity or iterations run out. The scheduled
 * callbacks hold shared pointers, which keep the object alive between pulses.
 */
#include "game/combat/sim/objects/CsObjShield.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/behaviour/StateActions.h"
#include "game/combat/sim/behaviour/Traps.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/field/CombatHashing.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"

using CSAction::DelayedCall;

// A pulse without an interval would never end.
static int PulseSteps(float seconds) { return std::max(CSConverter::Seconds(seconds), 1); }

void CsObjShield::Create::Execute(ICombatField& field) {
    auto dome = New<CsObjShield>(*hero, position);
    field.FieldAddAction(0, DelayedCall([dome](ICombatField& field) { dome->Pulse(field); }));
    field.FieldAddVisual(
        0,
        CSDraw::ProjectileSpecial{
            .position = position, .id = ProjectileType::ShieldField, .data = hero->GetAbilityInfo(), .shield = dome});
}

// Members are initialised in the order the class declares them, so currentHp has to stay declared
// before maximumHp, which copies it.
CsObjShield::CsObjShield(const CsHero& hero, int2 position)
    : heroId(hero.baseStats.id),
      position(position),
      radius(CSConverter::Distance(hero.abilityData->radius)),
      currentHp(hero.GetAbilityLevelData().hp),
      maximumHp(currentHp),
      team(hero.team),
      pulseInterval(PulseSteps(hero.abilityData->pulseInterval)) {}

void CsObjShield::Pulse(ICombatField& field) {
    // The decay is a hundredth of the maximum, and the added 1 keeps it above zero for maximums
    // below 100. With 1000 hit points a pulse costs 11, so an unhit dome protects for 90 pulses
    // and ends on the 91st.
    currentHp -= maximumHp / 100 + 1;
    if (currentHp <= 0) return;
    Shared<CsObjShield> self(shared_from_this());
    // The damage hook gets the same interval that separates two pulses, so each pulse renews the
    // protection and takes in objects that have entered since.
    CSAction::AddOnDamageTemp protect(nullptr, New<CSEvent::OnDamageShield>(self), pulseInterval);
    field.FieldAddAction(0, CSAction::AreaAction(std::move(protect), position, radius, team));
    field.FieldAddAction(pulseInterval, DelayedCall([self](ICombatField& field) { self->Pulse(field); }));
}

void CsObjCloneField::Create::Execute(ICombatField& field) {
    auto clones = New<CsObjCloneField>(*hero, position);
    field.FieldAddAction(0, DelayedCall([clones](ICombatField& field) { clones->Pulse(field); }));
    field.FieldAddVisual(0, CSDraw::ProjectileSpecial{.position = position,
                                                      .id = ProjectileType::CloneField,
                                                      .data = hero->GetAbilityInfo(),
                                                      .cloneField = clones});
}

CsObjCloneField::CsObjCloneField(const CsHero& hero, int2 position)
    : position(position),
      currentCapacity(hero.GetAbilityLevelData().capacity),
      team(hero.team),
      pulseInterval(PulseSteps(hero.abilityData->pulseInterval)),
      abilityInfo(hero.GetAbilityInfo()) {
    float interval = hero.abilityData->pulseInterval;
    // A duration of 10 with an interval of 0.5 gives 20 pulses. The fallback interval keeps the
    // division away from zero.
    iterationsLeft = ToInt(hero.abilityData->duration / (interval > 0 ? interval : CSConverter::WorldSeconds(1)));
}

void CsObjCloneField::Pulse(ICombatField& field) {
    --iterationsLeft;
    for (CsObject* object :
         field.GetAliveObjectsInRange(position, ToInt(abilityInfo.data->radius * 100), team, false, 0)) {
        const CsBaseStats& stats = object->baseStats;
        // Capacity is tested per object, so a large unit is skipped while smaller ones after it
        // may still fit: with 10 left, units of 5, 8 and 5 give copies of the first and third.
        // Clones are excluded, or each pulse would copy earlier copies.
        if (stats.unitGroup != CharacterGroup::Hero && !stats.isClone && currentCapacity >= stats.capacity)
            CopyUnit(*object, field);
    }
    if (currentCapacity <= 0 || iterationsLeft <= 0) return;
    Shared<CsObjCloneField> self(shared_from_this());
    field.FieldAddAction(pulseInterval, DelayedCall([self](ICombatField& field) { self->Pulse(field); }));
}

void CsObjCloneField::CopyUnit(const CsObject& unit, ICombatField& field) {
    // The copy is built from id and level, so it doesn't take over the hit points the unit has
    // left.
    auto copy = CSimulationDatabase::GetUnit(unit.baseStats.id, unit.baseStats.level);
    if (!copy) return;
    // The capacity is spent before the placing, so a copy that the field doesn't place still uses
    // it up.
    currentCapacity -= copy->baseStats.capacity;
    int2 offset = GetRandomPos(field, 200);
    copy->baseStats.isClone = true;
    copy->team = TeamType::Friendly;
    copy->SetPosition(unit.MidPoint() + offset);
    CsUnit* placed = field.FieldAddUnit(std::move(copy));
    if (!placed) return;
    if (!placed->IsHealer()) field.AddExtraAliveUnit();  // Healers alone keep no battle going.
    field.FieldAddAction(CSConverter::Seconds(abilityInfo.LevelData().unitDuration),
                         CSAction::SelfDestructClone(placed));
}

int2 CsObjCloneField::GetRandomPos(ICombatField& field, int radius) {
    // Both draws advance the battle's random sequence, x before y. Changing their order or number
    // would change the outcome of a replayed battle.
    int x = field.Random().Next(-radius, radius);
    int y = field.Random().Next(-radius, radius);
    field.Hash().AddRecord(CHashType::Random, 0,
                           std::abs(x) * CombatHashing::FirstWeight + std::abs(y) * CombatHashing::SecondWeight);
    return {x, y};
}
