#include "game/combat/sim/behaviour/Events.h"

namespace CSEvent {

int2 SourceBase::GetRandomPos(ICombatField& field, int radius) {
    UNBUILT;
    return {};
}

void BuffCurrentTarget::Execute(ICombatField& field, CsObject& source) {
    UNBUILT;
}

void BuffCurrentTarget::Execute(ICombatField& field, CsObject& source, CsObject* target) {
    UNBUILT;
}

void BarracksSpawn::Execute(ICombatField& field, CsObject& source) {
    UNBUILT;
}

void HideoutUnitSpawn::Execute(ICombatField& field, CsObject& source) {
    UNBUILT;
}

int OnDamageShield::Modify(ICombatField& field, CsObject& target, CsObject* source, int value) {
    UNBUILT;
    return {};
}

int OnDamageStealResource::Modify(ICombatField& field, CsObject& target, CsObject* source, int value) {
    UNBUILT;
    return {};
}

}  // namespace CSEvent

namespace CSAction {

void RefreshCapacity::Execute(ICombatField& field) {
    UNBUILT;
}

}  // namespace CSAction
