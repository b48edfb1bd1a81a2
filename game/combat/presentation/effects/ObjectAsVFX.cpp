#include "game/combat/presentation/effects/ObjectAsVFX.h"

FIELDS(ObjectAsVFX, MaterialLerpStartPropName, MaterialLerpEndPropName, ParticleClockwiseName,
       ParticleCounterClockwiseName, FadeSpeedDivider, ParticlePlayValueStart, ParticleStopValueEnd, TimeToLerp,
       StopOnPlay, TrailFadeOutTimeOnEvent, trailFadeSpeed, SceneObjectToDeactivateOnEvent)

void ObjectAsVFX::Play() { UNBUILT; }
void ObjectAsVFX::Stop() { UNBUILT; }
void ObjectAsVFX::HitEvent() { UNBUILT; }
void ObjectAsVFX::StartTrailFadeOut() { UNBUILT; }
void ObjectAsVFX::DeactivateObjects() { UNBUILT; }
void ObjectAsVFX::ClockWise(bool active) { UNBUILT; }
void ObjectAsVFX::CounterClockWise(bool active) { UNBUILT; }
void ObjectAsVFX::SetMaterialLerpStart(const List<Ref<Material>>& mats, float value) { UNBUILT; }
void ObjectAsVFX::SetMaterialLerpEnd(const List<Ref<Material>>& mats, float value) { UNBUILT; }
void ObjectAsVFX::OnCreated() { UNBUILT; }
void ObjectAsVFX::OnFrame() { UNBUILT; }
