#include "game/render/renderers/TrapRenderer.h"

#include "game/combat/presentation/effects/ParticleHelpers.h"
#include "game/core/util/SceneBehaviours.h"

FIELDS(TrapRenderer, BASE(BuildingRenderer), showOnTrigger, hideOnTrigger, armed, unarmed, attack, rangeFX)
FIELDS(CritterTrapRenderer, BASE(TrapRenderer), critterAnimator)
FIELDS(DroneTrapRenderer, BASE(TrapRenderer), rotationScript, ObjectToMove, CombatOffset, PulseGlow)
FIELDS(MiniNukeRenderer, BASE(TrapRenderer), rotationScript, ObjectToMove, CombatOffset, PulseGlow)
FIELDS(EnergyTrapRenderer, BASE(TrapRenderer))
FIELDS(MineRenderer, BASE(TrapRenderer))
FIELDS(AirBombRenderer, BASE(TrapRenderer))

void TrapRenderer::OnSetRange(float value) { UNBUILT; }
void TrapRenderer::TrapExplode(Ptr<CsBuilding> source) { UNBUILT; }
void TrapRenderer::TrapShock(Ptr<CsBuilding> source) { UNBUILT; }
void TrapRenderer::OnHandlerEvent(const std::string& eventType, const Shared<DataObject>& eventData) { UNBUILT; }
void TrapRenderer::InitForCombat(Ptr<CsBuilding> data) { UNBUILT; }
void TrapRenderer::SetTrapState(TrapState state) { UNBUILT; }
Routine TrapRenderer::AttackTarget(Ref<CsBuilding> source, Ref<CsBaseVisuals> target, float attackDelay,
                                   float projectileTime) {
    return UNBUILT;
}

void CritterTrapRenderer::SetTrapState(TrapState state) { UNBUILT; }

void DroneTrapRenderer::PlayAttackAnimation(Ptr<CsBaseVisuals> target) { UNBUILT; }
void DroneTrapRenderer::SetTrapState(TrapState state) { UNBUILT; }

void MiniNukeRenderer::PlayAttackAnimation(Ptr<CsBaseVisuals> target) { UNBUILT; }
void MiniNukeRenderer::SetTrapState(TrapState state) { UNBUILT; }
