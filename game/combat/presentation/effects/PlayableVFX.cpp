#include "game/combat/presentation/effects/PlayableVFX.h"

#include "game/combat/presentation/effects/ObjectAsVFX.h"
#include "game/data/definitions/AvatarDatabase.h"
#include "game/world/objects/FloatData.h"

FIELDS(PlayableVFX, playOnEnable, delay)
FIELDS(ParticleSystemVFX, BASE(PlayableVFX), _particleSystem)
FIELDS(GroundOrAirImpactVFX, BASE(PlayableVFX), groundVFX, airVFX)
FIELDS(ClearStuffOnDisable, _trailRenderers)
FIELDS(VFXTimer, objectAsVFX, duration)
FIELDS(VerticalCurve, _speedMultiplier, _speed, _curve)
FIELDS(UnitsVfxState)

void PlayableVFX::PlayDelay(float sec) { UNBUILT; }
void PlayableVFX::OnEnabled() { UNBUILT; }
void ParticleSystemVFX::OnPlay() { UNBUILT; }
void ParticleSystemVFX::OnCreated() { UNBUILT; }
void GroundOrAirImpactVFX::OnPlay() { UNBUILT; }
void ClearStuffOnDisable::OnDisabled() { UNBUILT; }
void VFXTimer::Play(float duration) { UNBUILT; }
void VFXTimer::Stop() { UNBUILT; }
void VerticalCurve::OnCreated() { UNBUILT; }
void VerticalCurve::OnEnabled() { UNBUILT; }
void VerticalCurve::OnFrame() { UNBUILT; }
void UnitsVfxState::AttachVfx(const Shared<BuildingVfx>& entry) { UNBUILT; }
Routine UnitsVfxState::RemoveQueued(List<Shared<BuildingVfx>> entries) { return UNBUILT; }
void UnitsVfxState::OnFrame() { UNBUILT; }
