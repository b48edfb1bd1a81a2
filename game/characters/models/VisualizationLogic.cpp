#include "game/characters/models/VisualizationLogic.h"

ENUM(HeroState, Idle, Run, HomeIdle, Death, Sitting, SpecialIdle, WeaponChangeIdle)
ENUM(SpecialWeaponType, None, Dual, Glass)
FIELDS(VisualizationLogic)
FIELDS(TestVisual, BASE(VisualizationLogic))

CharacterType VisualizationLogic::CharType() { return UNBUILT; }
Ptr<CsCharacterVisuals> VisualizationLogic::CharacterVisuals() { return UNBUILT; }
void VisualizationLogic::SetCurrentState(HeroState state) { UNBUILT; }
void VisualizationLogic::InstantSetCorrectState() { UNBUILT; }
void VisualizationLogic::PlayInstant(InstantCharacterAnimation animation, float normalizedTime) { UNBUILT; }
void VisualizationLogic::PlayByName(const std::string& name, float normalizedTime) { UNBUILT; }
void VisualizationLogic::SetTargetState(InstantCharacterAnimation state, float delay) { UNBUILT; }
void VisualizationLogic::PlayAnimation(Actions action) { UNBUILT; }
void VisualizationLogic::PlayIdleAnimation() { UNBUILT; }
void VisualizationLogic::PlayHomeIdle() { UNBUILT; }
void VisualizationLogic::PlayMoveAnimation() { UNBUILT; }
void VisualizationLogic::PlayMove(bool campWalk) { UNBUILT; }
void VisualizationLogic::PlayAttackAnimation(float delay) { UNBUILT; }
void VisualizationLogic::PlayAttackVFX(int index) { UNBUILT; }
void VisualizationLogic::PlayAppear() { UNBUILT; }
void VisualizationLogic::PlayDeathAnimation() { UNBUILT; }
void VisualizationLogic::PlaySpecialAnimation(int idleState) { UNBUILT; }
void VisualizationLogic::PlaySpecialIdleAnimation(int whatKind) { UNBUILT; }
void VisualizationLogic::PlayWeaponChangeIdle() { UNBUILT; }
void VisualizationLogic::PlayWeaponChange() { UNBUILT; }
void VisualizationLogic::PlayPreBlinkAnimation() { UNBUILT; }
void VisualizationLogic::ResetScale() { UNBUILT; }
void VisualizationLogic::PlayShockAnimation() { UNBUILT; }
void VisualizationLogic::OnSetWeapon(bool value, SpecialWeaponType specialWeapon) { UNBUILT; }
void VisualizationLogic::OnApplyDelayedSettings() { UNBUILT; }
void VisualizationLogic::SetAnimatorPropFromDatabase() { UNBUILT; }
void VisualizationLogic::SetRogueSoloState(bool enabled) { UNBUILT; }
void VisualizationLogic::SetWalkCycleTime(float time) { UNBUILT; }
void VisualizationLogic::SetAnimatorRotation(const Vector3& rotation) { UNBUILT; }
void VisualizationLogic::PlayAbilitySkill(const std::string& parBlend, float value) { UNBUILT; }
void VisualizationLogic::SetTriggerAbilityState(const std::string& state) { UNBUILT; }
void VisualizationLogic::RebindAnim() { UNBUILT; }
float VisualizationLogic::GetCurrentAnimationTime() const { return UNBUILT; }
void VisualizationLogic::OnCreated() { UNBUILT; }
void VisualizationLogic::OnFrame() { UNBUILT; }
