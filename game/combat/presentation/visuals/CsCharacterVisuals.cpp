#include "game/combat/presentation/visuals/CsCharacterVisuals.h"

#include "game/characters/models/VisualizationLogic.h"
#include "game/characters/scene/CharacterEffects.h"
#include "game/combat/presentation/visuals/CharacterDeathVFX.h"
#include "game/combat/sim/records/Kinds.h"
#include "game/combat/sim/records/Visuals.h"

FIELDS(CsCharacterVisuals, BASE(CsBaseVisuals), visualLogic, shadowToManage, _projectileTarget, characterEffects,
       underCircleParent, indicatorHolder, inGameHeroDialogue, characterDeathVFX)

Lasting<Event<Ptr<CsCharacterVisuals>>> CsCharacterVisuals::OnCharacterSpawned;

CharacterType CsCharacterVisuals::CharType() const { return UNBUILT; }
void CsCharacterVisuals::SetIsWalking(bool value) { UNBUILT; }
float CsCharacterVisuals::JumpHeight() const { return UNBUILT; }
bool CsCharacterVisuals::IsInvisible() const { return UNBUILT; }
void CsCharacterVisuals::SetIsInvisible(bool value) { UNBUILT; }
Ptr<::MaterialTypeSelection> CsCharacterVisuals::MaterialTypeSelection() { return UNBUILT; }
void CsCharacterVisuals::SetTargetState(InstantCharacterAnimation state, float delay) { UNBUILT; }
void CsCharacterVisuals::PlayNow(InstantCharacterAnimation anim, float normalizedTime) { UNBUILT; }
void CsCharacterVisuals::SetStateAndReset(InstantCharacterAnimation state, float delay) { UNBUILT; }
Routine CsCharacterVisuals::SetStateAndResetRoutine(InstantCharacterAnimation state, float delay) { return UNBUILT; }
void CsCharacterVisuals::PlayDeathAnimation() { UNBUILT; }
void CsCharacterVisuals::PlayAppearAnimation() { UNBUILT; }
Routine CsCharacterVisuals::IERotateToTargetInTime(Vector3 position, float duration) { return UNBUILT; }
void CsCharacterVisuals::LookAtVectorRight() { UNBUILT; }
void CsCharacterVisuals::LookAtVectorCustom(const Vector3& custom) { UNBUILT; }
void CsCharacterVisuals::SetTeam() { UNBUILT; }
void CsCharacterVisuals::SetRimState(VisualUnitEffectType type, bool state) { UNBUILT; }
void CsCharacterVisuals::SetCurrentRim(VisualUnitEffectType type) { UNBUILT; }
void CsCharacterVisuals::UseRimFromCounter() { UNBUILT; }
void CsCharacterVisuals::SetMaterialById(const std::string& matId) { UNBUILT; }
void CsCharacterVisuals::ResetMaterial() { UNBUILT; }
void CsCharacterVisuals::PlayInvisibleInTime(float timer, std::function<void(Ptr<CsCharacterVisuals>)> completedCB) {
    UNBUILT;
}
void CsCharacterVisuals::VisibleIntermediately() { UNBUILT; }
Ptr<CharacterLevelRenderer> CsCharacterVisuals::GetUnitRenderer(int id, int level, TeamType team) { return UNBUILT; }
void CsCharacterVisuals::Speak(SpeechId sound) { UNBUILT; }
void CsCharacterVisuals::Speak(Ptr<AudioData> data) { UNBUILT; }
void CsCharacterVisuals::OnShootSound() { UNBUILT; }
void CsCharacterVisuals::OnReloadSound() { UNBUILT; }
void CsCharacterVisuals::CombatFinished() { UNBUILT; }
void CsCharacterVisuals::ChunkChanged(int2 chunk) { UNBUILT; }
void CsCharacterVisuals::OnBuffActivated(CsBuffId buffId) { UNBUILT; }
void CsCharacterVisuals::OnBuffRemoved(CsBuffId buffId) { UNBUILT; }
void CsCharacterVisuals::OnVisibilityChanged(bool isInvisible) { UNBUILT; }
Vector3 CsCharacterVisuals::GetRandomBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    return UNBUILT;
}
Vector3 CsCharacterVisuals::GetBulletTargetPoint(const std::optional<Vector3>& source, Ptr<CsObject> data) {
    return UNBUILT;
}
void CsCharacterVisuals::PlayAttackAnimation(Ptr<CsBaseVisuals> target) { UNBUILT; }
void CsCharacterVisuals::PlayAttackAnimation(const Vector3& point) { UNBUILT; }
void CsCharacterVisuals::PlayAppearJumpAnimation(const Vector3& appearPoint) { UNBUILT; }
void CsCharacterVisuals::SetRogueSoloState(bool isActivated) { UNBUILT; }
void CsCharacterVisuals::CreateLevelRenderer() { UNBUILT; }
void CsCharacterVisuals::PlayAnimation(CharacterAction action) { UNBUILT; }
void CsCharacterVisuals::OnSpawn(Ptr<CsObject> data) { UNBUILT; }
void CsCharacterVisuals::RefreshOther(bool forceUpdate) { UNBUILT; }
void CsCharacterVisuals::OnDie() { UNBUILT; }
void CsCharacterVisuals::OnHeal(Ptr<CsObject> healer) { UNBUILT; }
void CsCharacterVisuals::OnEnabled() { UNBUILT; }
void CsCharacterVisuals::OnDisabled() { UNBUILT; }
void CsCharacterVisuals::OnFrame() {
    CsBaseVisuals::OnFrame();
    UNBUILT;
}
