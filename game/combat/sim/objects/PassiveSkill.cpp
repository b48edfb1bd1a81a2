/*
 * Runs the passive skills of heroes as a small state machine driven by OnUpdate, one call a step.
 * The subclasses decide when a skill starts and ends and what it does to the hero.
 */
#include "game/combat/sim/objects/PassiveSkill.h"

#include "game/combat/sim/behaviour/Events.h"
#include "game/combat/sim/field/CSConverter.h"
#include "game/combat/sim/objects/CSimulationDatabase.h"

PassiveSkill::PassiveSkill(Shared<AbilityServerData> abilityData, CsHero& hero)
    : data(std::move(abilityData)), hero(&hero) {
    ResetCooldown();
}

void PassiveSkill::ResetCooldown() { remainingCooldown = data->newCharacterAbilityData.coolDown; }

// Each call does one thing: count down, look for the end, or look for the start. The update that
// ends the cooldown therefore never activates the skill, and a new cooldown starts only after the
// skill has ended.
void PassiveSkill::OnUpdate() {
    if (remainingCooldown > 0) {
        remainingCooldown += -0.02f;
        (remainingCooldown > 0 ? OnCooldownUpdate : OnCooldownComplete).Raise(this);
    } else if (_isActive) {
        if (!CheckSkillFinish()) return;
        OnDeactivate();
        ResetCooldown();
        _isActive = false;
    } else if (CheckCondition()) {
        OnActivate();
        _isActive = true;
    }
}

bool MultiSlashPassive::CheckCondition() { return hero->IsAlive() && hero->atkCount > 4; }

void MultiSlashPassive::OnActivate() {
    hero->abilityPassive = CSimulationDatabase::GetAbilityByNameSkill(data->newCharacterAbilityData.nameSkill);
    hero->field->AddPassiveAbility(hero->Position(), *hero);
    // Without this the condition would still hold after the cooldown; now five more attacks are
    // needed.
    hero->atkCount = 0;
}

bool InvisiblePassive::CheckCondition() { return hero->IsAlive() && hero->isDamageInStep(); }

void InvisiblePassive::OnActivate() {
    hero->abilityPassive = CSimulationDatabase::GetAbilityByNameSkill(data->newCharacterAbilityData.nameSkill);
    hero->SetInvisible(true);
    // An abilityTime of 2.5 seconds ends the skill 125 steps after this one.
    _endSkillStep = hero->field->Step() + CSConverter::Seconds(data->newCharacterAbilityData.abilityTime);
}

bool InvisiblePassive::CheckSkillFinish() {
    return !hero->IsInvisible() || hero->isAttackInStep() || hero->field->Step() >= _endSkillStep;
}

void InvisiblePassive::OnDeactivate() {
    hero->SetInvisible(false);
    _endSkillStep = INT32_MAX;
}
