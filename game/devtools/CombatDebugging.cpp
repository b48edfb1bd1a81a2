#include "game/devtools/CombatDebugging.h"

#include "game/characters/models/CharacterLevelRenderer.h"
#include "game/characters/scene/Character.h"
#include "game/combat/presentation/projectiles/ProjectileBase.h"
#include "game/combat/sim/math/int2.h"
#include "game/render/ui/RenderComponents.h"

ENUM(ProjectileBenchmark::BType, None, Pool, IProjectile, IParticle, Sprite)
FIELDS(DebugBlock, obj, showTime, duration, showed)
FIELDS(DebugUnitSpawnPanel, _isPressingDown)
FIELDS(ProjectileBenchmark, testType, perFrame, frames, projectile, impactEffect, tRunner)
OPERATIONS(ProjectileBenchmark, StartTest)
FIELDS(CombatClear)
OPERATIONS(CombatClear, Clear)
FIELDS(CharacterTestUtilty, _characters, _heroAnimators)
FIELDS(CharacterTestScript, stuffToDisable, h)
FIELDS(DebugUnitSelector)

std::function<void()> DebugUnitSpawnPanel::action, DebugUnitSpawnPanel::action2;

Ptr<DebugBlock> DebugBlock::Create(const int2& pos, const Color& color, float duration, float delay) { return UNBUILT; }
void DebugBlock::CreatePath(const List<int2>& path, const Color& color, float duration, float delay, float delaystep) {
    UNBUILT;
}
void DebugBlock::Init(const Color& color, float duration, float delay) { UNBUILT; }
void DebugBlock::OnFrame() { UNBUILT; }
void DebugUnitSpawnPanel::OnPointerDown(PointerEvent& event) { UNBUILT; }
void DebugUnitSpawnPanel::OnPointerUp(PointerEvent& event) { UNBUILT; }
void ProjectileBenchmark::StartTest() { UNBUILT; }
void CombatClear::Clear() { UNBUILT; }
