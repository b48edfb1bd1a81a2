#include "game/combat/sim/behaviour/Buffs.h"

namespace CSBuff {

void BuffBase::Create(ICombatField& field, CsObject& obj) {
    UNBUILT;
}

void TimedBuff::UpdateTime(ICombatField& field, const TimedBuff& data) {
    UNBUILT;
}

void TimedBuff::Create(ICombatField& field, CsObject& obj) {
    UNBUILT;
}

void TimedBuff::Stack(ICombatField& field, BuffBase& other) {
    UNBUILT;
}

bool TimedBuff::RunStep(ICombatField& field) {
    UNBUILT;
    return {};
}

void CountBuff::Create(ICombatField& field, CsObject& obj) {
    UNBUILT;
}

void CountBuff::Stack(ICombatField& field, BuffBase& other) {
    UNBUILT;
}

bool CountBuff::UnStack(ICombatField& field) {
    UNBUILT;
    return {};
}

bool CountBuff::RunStep(ICombatField& field) {
    UNBUILT;
    return {};
}

void SimpleBuff::Create(ICombatField& field, CsObject& obj) {
    UNBUILT;
}

void SimpleBuff::Stack(ICombatField& field, BuffBase& other) {
    UNBUILT;
}

bool SimpleBuff::UnStack(ICombatField& field) {
    UNBUILT;
    return {};
}

bool SimpleBuff::RunStep(ICombatField& field) {
    UNBUILT;
    return {};
}

void PhageGroup::OnAdded(ICombatField& field) {
    UNBUILT;
}

void PhageGroup::OnRemoved(ICombatField& field) {
    UNBUILT;
}

void Rage::OnAdded(ICombatField& field) {
    UNBUILT;
}

void Rage::OnRemoved(ICombatField& field) {
    UNBUILT;
}

Shared<BuffBase> Factories::HealerBuff() {
    UNBUILT;
    return {};
}

Shared<BuffBase> Factories::PhageGroupBuff() {
    UNBUILT;
    return {};
}

}  // namespace CSBuff

namespace CSAction {

void AddBuff::Execute(ICombatField& field) {
    UNBUILT;
}

void RemoveBuff::Execute(ICombatField& field) {
    UNBUILT;
}

void ResetBuff::Execute(ICombatField& field) {
    UNBUILT;
}

void SetBuff::Execute(ICombatField& field) {
    UNBUILT;
}

int ChangeStats::GetStat(const CsObject& obj, Type type) {
    UNBUILT;
    return {};
}

void ChangeStats::AddStat(CsObject& obj, Type type, int value) {
    UNBUILT;
}

void ChangeStats::Execute(ICombatField& field) {
    UNBUILT;
}

void BoostValue::Execute(ICombatField& field) {
    UNBUILT;
}

void BoostScale::Execute(ICombatField& field) {
    UNBUILT;
}

void AddRimTimed::Execute(ICombatField& field) {
    UNBUILT;
}

void AddBlinkTimed::Execute(ICombatField& field) {
    UNBUILT;
}

}  // namespace CSAction
